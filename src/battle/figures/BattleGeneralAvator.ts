import { clamp } from '../../basics/numbers';
import { GeneralBaseVo } from '../../config/heroes';
import { MagicPointEnum } from '../../config/magic';
import { MonsterBaseVo } from '../../config/world';
import { Effect } from '../../core/effects/Effect';
import { PartBase } from '../../core/effects/PartBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { rowOf, rows } from '../../core/screens/rows';
import { build } from '../../engine/build';
import { Sprite } from '../../engine/controls/Sprite';
import { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { timer } from '../../engine/time/time';
import { CardGeneralRender, type CardRecord } from '../../heroes/CardGeneralRender';
import { qualityInk } from '../../layouts/kit/look';
import { buffCellUI, cardUIUI, sideLooks } from '../../layouts/modules/battleUI/cardUIUI';
import { FULL, HurtType, REVIVE, type StruckHurt_Info } from '../../protocol/battle';
import { ActionEnum } from '../../world/actors/ActionEnum';
import { BattleModel, type Fighter } from '../BattleModel';
import { effectOf, isRage } from '../field';
import { buffOf, CardBuffs, type ShownBuff } from './CardBuffs';
import { fightPoint } from './fightPoints';
import { GeneralBase } from './GeneralBase';

const POOL = 'BattleGeneralAvator';

/** In the card's own pixels: the point that its place names, where the frames of coming and going stand, and the glow. */
const ANCHOR = { x: 75, y: 175 };
const BODY_Y = 150;
const FURY_Y = 31;
const FIGURE_SCALE = 0.4;
const HEIGHT = 175;
const BOSS_HEIGHT = 250;
/** A boss is drawn this many times as large as a hero. */
const BOSS_SIZE = 1.9;
/** Pixels from the feet up to the bars. */
const BARS_ABOVE = 125;
/** Buff effects stand at this share of the height from the top, or this far above the anchor. */
const CHEST = 0.3;
const FEET = 33;
const BODY_POINTS = ['1', '2', '3', '4', '5', '6'];
const MOST_ICONS = 4;
/** Pixels: the middle of the field, how far beyond it the other side's ground begins, and a weapon's length. */
const MIDDLE = 362;
const OPEN_GROUND = 15;
const REACH = 70;

/** Milliseconds that a beaten fighter takes to fall. */
const FALLS = 800;
/** By this much a frame it returns to its size after a rage skill. */
const SHRINKS = 0.03;

const FURY = 'generals_fury';
const [APPEARS, DIES] = ['generals_add', 'generals_die'].map(
  (name) => `${GameConfig.effectPath}${name}.atlas`,
);
/** What every fight needs for its cards. */
export const cardAtlases = [APPEARS, DIES, `${GameConfig.effectPath}${FURY}.atlas`];

const BuffCell = rowOf(buffCellUI, (cell, { id, stacks, number }: ShownBuff) => {
  cell.img_buff.skin = `${GameConfig.iconPath}skill/${buffOf(id)?.icon}.png`;
  cell.lb_sl.text = String(stacks > 1 ? stacks : number);
});

/** A hero or a monster in a fight: its figure, its name, bars for life and anger, and its buffs. */
export class BattleGeneralAvator extends GeneralBase {
  private readonly _view = this.addChildAt(build(cardUIUI), 0);
  private readonly _card = new CardGeneralRender().standOn(this._view.box_figure, FIGURE_SCALE);
  private readonly _icons = rows(this._view.list_buff, BuffCell);
  private readonly _buffEffects = this.addChild(new Sprite());
  private readonly _buffs = new CardBuffs();
  private _isFallen = false;

  static create(): BattleGeneralAvator {
    return Pool.take(POOL, () => new BattleGeneralAvator());
  }

  constructor() {
    super();
    this.pivotX = ANCHOR.x;
    this.pivotY = ANCHOR.y;
    this.mouseEnabled = false;
    this._body.pos(ANCHOR.x, BODY_Y);
  }

  override init(struck: Fighter) {
    super.init(struck);
    this._standUp();
    this.setAction(ActionEnum.WAIT);
    this.updateView();
    this.updatePos();
    this._showSurroundings();
    if (struck.aloneAdd) this.addIntoEffect();
    else this.updateDie();
  }

  get base(): CardRecord | undefined {
    return this._card.data;
  }

  override get isBoss(): boolean {
    return this.base instanceof MonsterBaseVo && this.base.is_boss !== 0;
  }

  override get realHeight(): number {
    return this.isBoss ? BOSS_HEIGHT : HEIGHT;
  }

  override get ownSkill(): number {
    const { base } = this;
    if (!(base instanceof GeneralBaseVo)) return 0;
    return this.mp >= FULL ? base.skill_id : base.skill;
  }

  updateView() {
    const { _view: view, _baseData: struck } = this;
    this._card.dataSource = struck;
    if (!struck) return;
    const look = this.isAttacker() ? sideLooks.own : sideLooks.foe;
    view.lb_name.text = this.base?.name ?? '';
    view.lb_name.color = qualityInk[(this.base?.cardStar ?? 1) - 1] ?? qualityInk[0];
    view.pgb_hp.skin = look.life;
    view.img_ring.skin = look.ring;
    view.list_buff.x = look.buffsX;
    const size = this.isBoss ? BOSS_SIZE : 1;
    view.box_figure.scale(this.isAttacker() ? size : -size, size);
    view.box_bars.y = (1 - size) * BARS_ABOVE;
    this.hp = struck.hp;
    this.mp = struck.anger;
  }

  // ── Life and anger, in percent

  override get hp(): number {
    return super.hp;
  }

  override set hp(value: number) {
    if (this._baseData) this._baseData.hp = value;
    this._view.pgb_hp.value = value / FULL;
    if (value > 0 && this._isFallen) this._standUp();
  }

  override get mp(): number {
    return this._baseData?.anger ?? 0;
  }

  override set mp(value: number) {
    if (this._baseData) this._baseData.anger = value;
    const holder = this._view.box_fury;
    this._view.pgb_nq.value = value / FULL;
    if (value >= FULL && !this.isDie) Effect.addEffect(FURY, holder, ANCHOR.x, FURY_Y);
    else Effect.removeEffect(FURY, holder);
  }

  /** Without life it falls, and leaves a little lamp where it stood. */
  updateDie() {
    if (!this.isDie || this._isFallen) return;
    this._card.changePlay(SpineEnum.DIE, false);
    this._isFallen = true;
    timer.once(FALLS, this, this._leave);
  }

  addIntoEffect() {
    this._showFrames(APPEARS);
    this._body.listen('end', this, this._showCard);
  }

  // ── Buffs

  updateBuff(buffdata: StruckHurt_Info) {
    if (buffdata.type <= HurtType.PRESSURE || (this.isDie && buffdata.type !== REVIVE)) return;
    const change = this._buffs.take(buffdata);
    const buff = buffOf(buffdata.type);
    const magic = buff?.res ? effectOf(buff.res) : undefined;
    this._icons.array = this._buffs.getBuffArr().slice(0, MOST_ICONS);
    if (!buff || !magic) return;
    if (change === 'lifted' && buff.continued) Effect.removeMagic(magic.res, this._buffEffects);
    const y = buffHeight(magic.firstPoint);
    if (change === 'laid' && y)
      Effect.addMagic(magic.res, this._buffEffects, ANCHOR.x, y, buff.continued !== 0);
  }

  removeBuffAll() {
    this._buffs.clear();
    this._icons.array = [];
    for (const effect of [...this._buffEffects.children]) if (effect instanceof PartBase) effect.recovery();
  }

  // ── For motions and effects

  /** The fallen stay down, whatever motion they still finish. */
  override changePlay(playName: string, loop: boolean) {
    if (!this._isFallen) this._card.changePlay(playName, loop);
  }

  /** Winces, unless it is busy with a motion; the shake that follows ends in its waiting pose. */
  flinch() {
    if (this._act === ActionEnum.WAIT) this.changePlay(SpineEnum.BYATTACK, false);
  }

  override getPlayTime(): number {
    return this._card.getPlayTime();
  }

  override get_attack_effect_delay_time(skillId: number): number {
    const { battleTest, battleDelayTime } = BattleModel.install;
    if (battleTest) return battleDelayTime;
    return (isRage(skillId) ? this.base?.skill_min_sec : this.base?.normal_min_sec) ?? 0;
  }

  override getMagicPoint(point: string) {
    const found = fightPoint(point, this, this._baseData?.pos ?? 1);
    if (found) [this._magicPoint.x, this._magicPoint.y] = found;
    return this._magicPoint;
  }

  override update(tick: number) {
    super.update(tick);
    this._showSurroundings();
    this.pivotX = ANCHOR.x + this._standsBack;
    if (this.scaleX !== 1 && !this.isMoving) this.scale(Math.max(1, this.scaleX - SHRINKS));
  }

  override recovery() {
    super.recovery();
    this._standUp();
    this._card.dataSource = undefined;
    this.mp = 0;
  }

  override destory() {
    super.destory();
    Pool.give(POOL, this);
  }

  /** Its cell is so near its target's that the two would cover each other: it is drawn a weapon's length back. */
  private get _standsBack(): number {
    const forward = this.isAttacker() ? 1 : -1;
    const beyond = forward * (this.x - MIDDLE) - OPEN_GROUND;
    return forward * clamp(beyond, 0, REACH);
  }

  /** Name, bars and ring come with the figure; a fight that has begun waits for no file that is missing. */
  private _showSurroundings() {
    const { box_bars, img_ring } = this._view;
    const isSeen = this._card.hasArrived || BattleModel.install.phase === 'playing';
    box_bars.visible = isSeen;
    img_ring.visible = isSeen;
  }

  /** Whole again, and without the buffs that it fell with. */
  private _standUp() {
    timer.clear(this, this._leave);
    this._isFallen = false;
    this.removeBuffAll();
    this._showCard();
    this.changePlay(SpineEnum.WAIT, true);
  }

  private _leave() {
    this.removeBuffAll();
    this.mp = 0;
    this._showFrames(DIES);
  }

  /** They play once, in the card's place, and stay on their last picture. */
  private _showFrames(atlas: string) {
    const body = this._body;
    this._view.visible = false;
    body.visible = true;
    body.unlistenAll();
    body.loadAction(atlas, 1, true, Handler.create(body, playOnce));
  }

  private _showCard() {
    this._view.visible = true;
    this._body.visible = false;
    this._body.clear();
  }
}

function playOnce(this: PartBase) {
  this.loop = false;
}

function buffHeight(point: string): number | undefined {
  if (point === MagicPointEnum.BOTTOM_FRONT) return HEIGHT - FEET;
  return BODY_POINTS.includes(point) ? CHEST * HEIGHT : undefined;
}
