import type { MonsterBaseVo } from '../../config/world';
import { BloodBar } from '../../core/effects/BloodBar';
import { Effect } from '../../core/effects/Effect';
import { GameConfig } from '../../core/GameConfig';
import { Pool } from '../../engine/Pool';
import { MonsterKind, type StruckSceneMon } from '../../protocol/scene';
import { GameMap } from '../map/GameMap';
import { SceneModel } from '../SceneModel';
import { ActionEnum } from './ActionEnum';
import { ActionProxy } from './ActionProxy';

const POOL = 'MonsterAvatar';
const LIFE_COLOR = '#CA0000';
/** The mark over a boss, and how far its middle is above the name. */
const DARE = 'fight';
const DARE_ABOVE = 40;

/** A monster on the map. Its bar shows from the first blow on; that of a boss at once, under a mark. */
export class MonsterAvatar extends ActionProxy<StruckSceneMon> {
  struck!: StruckSceneMon;
  base: Pick<MonsterBaseVo, 'name' | 'res' | 'is_boss'> | undefined;
  protected readonly pool: string = POOL;
  private _bar: BloodBar | undefined;

  static create(): MonsterAvatar {
    return Pool.take(POOL, () => new MonsterAvatar());
  }

  constructor() {
    super(true, true);
  }

  override init(struck: StruckSceneMon) {
    super.init(struck);
    this.struck = struck;
    this.base = SceneModel.install.monsterBaseVos.get(struck.prototype_id);
    this.setAction(ActionEnum.WAIT, true);
    this.updatePos();
  }

  override isMonster(): this is MonsterAvatar {
    return true;
  }

  override get hp(): number {
    return this.struck.hp;
  }

  override set hp(value: number) {
    this.struck.hp = value;
  }

  /** As tall as its picture, once that is there. */
  override get realHeight(): number {
    return this._rect.height || super.realHeight;
  }

  override get actionPath(): string {
    if (!this.base) return '';
    const act = this.struck.mon_type === MonsterKind.STILL ? ActionEnum.WAIT : this._act;
    return GameMap.instance.use(`${GameConfig.monsterPath}${this.base.res}_${act}.atlas`);
  }

  override headFor(x: number, y: number) {
    this.struck.x = x;
    this.struck.y = y;
  }

  override updateHP() {
    const { hp, hp_lim, mon_type } = this.struck;
    if (this._bar?.parent) this._bar.update(hp, hp_lim, mon_type !== MonsterKind.STILL);
    else this.showBar();
  }

  showBar() {
    if (this._bar?.parent) return;
    this._bar = this.addChild(new BloodBar()).pos(0, -this.realHeight);
    this._bar.init(LIFE_COLOR, this.base?.name);
    this.updateHP();
  }

  hideBar() {
    this._bar?.destroy();
    this._bar = undefined;
  }

  override destory() {
    this.hideBar();
    Effect.removeEffect(DARE, this);
    super.destory();
    this._body.reset();
    this.addChild(this._body);
    Pool.give(this.pool, this);
  }

  /** What stands above it keeps its place from the first picture on: those of its other actions are lower or taller. */
  protected override bodyComplete() {
    const isFirst = !this._rect.height;
    super.bodyComplete();
    if (!isFirst) return;
    // A blow may have shown it before the picture was there.
    this._bar?.pos(0, -this.realHeight);
    if (this.base?.is_boss !== 1) return;
    this.showBar();
    Effect.addEffect(DARE, this, 0, -this.realHeight + (this._bar?.titley ?? 0) - DARE_ABOVE);
  }
}
