import { GeneralBaseVo } from '../../config/heroes';
import { MonsterBaseVo } from '../../config/world';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { mustBeFilled } from '../../core/places';
import { Pool } from '../../engine/Pool';
import { FighterType, StruckBattleArrayInfo } from '../../protocol/battle';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { GeneralBase } from './GeneralBase';

const POOL = 'GeneralAvatar';

/** What a figure needs of a talisman's record. */
export interface TalismanLook {
  readonly res: number;
  readonly skill: number;
}

type Shown = GeneralBaseVo | MonsterBaseVo | TalismanLook;

/** A talisman, a hero or a monster as a frame animation: the talismans of a fight, and previews on screens. */
export class GeneralAvatar extends GeneralBase {
  /** The talismans put their table here. */
  static talismanOf: (id: number) => TalismanLook | undefined = () => undefined;
  static {
    mustBeFilled({ GeneralAvatar }, 'talismanOf');
  }

  base: Shown | undefined;

  static create(): GeneralAvatar {
    return Pool.take(POOL, () => new GeneralAvatar());
  }

  /** A fighter stands on its cell; a record, or a kind and an id, is placed by the screen that shows it. */
  override init(shown: StruckBattleArrayInfo | readonly [type: number, id: number] | Shown) {
    const isFighter = shown instanceof StruckBattleArrayInfo;
    super.init(isFighter ? shown : new StruckBattleArrayInfo());
    if (isFighter) this.base = recordOf(shown.type, shown.mod_id);
    else this.base = 'res' in shown ? shown : recordOf(...shown);
    this._body.reset();
    this.addChild(this._body).listen('end', this, this._rest);
    this.setAction(ActionEnum.WAIT, true);
    this.updatePos();
  }

  override get lingBaoSkillID(): number {
    return this._talisman?.skill ?? 0;
  }

  override get realHeight(): number {
    return this._rect.height;
  }

  /** Only a talisman has a picture for each action, and it doesn't walk. */
  override get actionPath(): string {
    const { base } = this;
    if (!base) return '';
    if (hasOnePicture(base)) return base.actionPath;
    const act = this._act === ActionEnum.ATTACK ? this._act : ActionEnum.WAIT;
    return `${GameConfig.generalPath}${base.res}_${act}.atlas`;
  }

  override destory() {
    super.destory();
    this._body.reset();
    this.base = undefined;
    this.mouseEnabled = undefined;
    this.pivotY = 0;
    Pool.give(POOL, this);
  }

  /** Heroes and monsters stand on the origin, whatever offset their file has. */
  protected override bodyComplete() {
    super.bodyComplete();
    const body = this._body;
    if (!this._talisman) body.pos(body.pivotX - body.rect.width / 2, body.pivotY - body.rect.height);
  }

  private get _talisman(): TalismanLook | undefined {
    return this.base && !hasOnePicture(this.base) ? this.base : undefined;
  }

  /** An attack plays once. */
  private _rest() {
    if (this._act === ActionEnum.ATTACK) this.setAction(ActionEnum.WAIT);
  }
}

const hasOnePicture = (base: Shown) => base instanceof GeneralBaseVo || base instanceof MonsterBaseVo;

function recordOf(type: number, id: number): Shown | undefined {
  if (type === FighterType.HERO) return Tables.byId(GeneralBaseVo).get(id);
  if (type === FighterType.MONSTER) return Tables.byId(MonsterBaseVo).get(id);
  return type === FighterType.TALISMAN ? GeneralAvatar.talismanOf(id) : undefined;
}
