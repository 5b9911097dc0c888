import { looks, UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { clamp } from '../../basics/numbers';
import { LanguageManager } from '../../core/data/LanguageManager';
import { BloodBar } from '../../core/effects/BloodBar';
import { Effect } from '../../core/effects/Effect';
import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { Pool } from '../../engine/Pool';
import { ink } from '../../layouts/kit/look';
import type { StruckSceneUser } from '../../protocol/records';
import { LookKind } from '../../protocol/scene';
import { SceneModel } from '../SceneModel';
import { ActionEnum } from './ActionEnum';
import { ActionProxy } from './ActionProxy';
import { Companion, type CompanionPlace } from './Companion';
import { hasGuard, hasMount } from './looks';
import { Mount } from './Mount';

const POOL = 'PlayerAvatar';
/** Where the skeleton's feet stand, and the area that takes taps. */
const FEET = { x: 5, y: 25 };
const TAP_AREA = { x: -45, y: -135, width: 90, height: 160 };
/** The skeleton is drawn for cards; in the world it is as tall as the monsters. */
const BODY_SCALE = 0.5;
/** Wings are drawn to fit the body: from the same feet and at the same scale. */
const WING: CompanionPlace = { name: 'wing', x: 0, y: FEET.y, scale: BODY_SCALE, sway: 10 };
const GUARD: CompanionPlace = { name: 'guard', x: -105, y: -10, scale: 0.35, sway: -10 };
/** The mark of who is in a fight, and how far its middle is above the name. */
const IN_FIGHT = 'zdz';
const MARK_ABOVE = 56;
/** The arrow of whoever aims circles the chest, this far above the feet and this far out. */
const AIM = { skin: 'FPSUI/aim.png', above: 60, size: 36, radius: 92 };
const colors = { bar: '#00ff00', own: ink.light, other: '#ff9a80' };
/** Others walk at half their speed, so that they don't stop between two reports of the server. */
const STROLL = 0.5;
const HURRY = 1.5;
/** Steps to go from which a figure that has fallen behind hurries, and those that bring it to its full speed. */
const BEHIND = { from: 2, full: 4 };
/** The text by which the battlefield names everybody else. */
const STRANGER = 331;

const model = SceneModel.install;

/** A player on the map: a skeleton under a name and a title, with mount, wing and guard. */
export class PlayerAvatar extends ActionProxy<StruckSceneUser> {
  struck!: StruckSceneUser;
  isMountMove = true;
  /** Only the skeleton is seen. */
  isHiddenOther = false;
  private readonly _spine = this.addChild(new SpineBase()).pos(FEET.x, FEET.y).scale(BODY_SCALE);
  /** What is written above the head. */
  private readonly _signs = this.addChild(new Sprite());
  private readonly _bar = this._signs.addChild(new BloodBar());
  private _mount: Mount | undefined;
  private _wing: Companion | undefined;
  private _guard: Companion | undefined;
  /** False on idle maps, where the figure only holds its record. */
  private _isDrawn = false;
  private _dir = 2;
  private _aim: Image | undefined;

  static create(): PlayerAvatar {
    return Pool.take(POOL, () => new PlayerAvatar());
  }

  override init(struck: StruckSceneUser, isMountMove = true, isForceShow = false, isHiddenOther = false) {
    super.init(struck);
    this.struck = struck;
    this.isMountMove = isMountMove;
    this.isHiddenOther = isHiddenOther;
    this.undress();
    this._isDrawn = isForceShow || !model.onIdleMap;
    if (!this._isDrawn) return;
    assign(this._rect, TAP_AREA);
    this._signs.y = -this.realHeight;
    this._bar.visible = !isHiddenOther;
    this.updateName();
    this._bar.updateNameColor(this.isMy ? colors.own : colors.other);
    this.updatePos();
    this.updateMount();
    this.updateWing();
    this.updateTitle();
    this.updateRunningState();
    this.updateGuard();
    this.setAction(ActionEnum.WAIT, true);
    this.gray = this.isDie;
  }

  override get isMy(): boolean {
    return this.struck.playerid === model.playerID;
  }

  /** Nobody dies off the battlefield. */
  override get hp(): number {
    return model.battlefieldRuns ? this.struck.hp : 1;
  }

  override get speed(): number {
    const sprints =
      model.onBattlefield && model.allPlayer.get(this.struck.playerid)?.state === LookKind.SPRINTING;
    return this.speedValue * (sprints ? 2 : 1);
  }

  override get pace(): number {
    if (this.isMy) return 1;
    return clamp((this._queue.length - BEHIND.from) / BEHIND.full, STROLL, HURRY);
  }

  override get dir(): number {
    return this._dir;
  }

  /** The figure looks left or right, and keeps its side on the way up or down. What is written stays readable. */
  override set dir(value: number) {
    this._dir = value;
    if (value % 4 === 0) return;
    const side = value < 4 ? 1 : -1;
    this.scaleX = Math.abs(this.scaleX) * side;
    this._signs.scaleX = side;
  }

  /** Where it aims in the shooter, in degrees clockwise from up. The figure stays upright, and an arrow shows it. */
  get bearing(): number {
    return Math.round(this._aim?.rotation ?? 0);
  }

  set bearing(degrees: number) {
    this._aim ??= assign(this._signs.addChild(new Image()), {
      skin: AIM.skin,
      y: this.realHeight - AIM.above,
      pivotX: AIM.size / 2,
      pivotY: AIM.radius,
    });
    this._aim.rotation = degrees;
    this.dir = degrees < 180 ? 2 : 6;
  }

  override headFor(x: number, y: number) {
    this.struck.x = x;
    this.struck.y = y;
  }

  override setAction(act: string, force = false) {
    if (act === this._act && !force) return;
    this._act = act;
    if (!this._isDrawn) return;
    const motion = act === ActionEnum.MOVE ? SpineEnum.ROLEWALK : SpineEnum.ROLEWAIT;
    this._spine.loadActionByPlay(`${GameConfig.roleSpinePath}${this.struck.sex}.sk`, motion);
  }

  /** After a change of the body's look. */
  refreshAction() {
    this.updateGuard();
    this.setAction(this._act, true);
  }

  override update(tick: number) {
    if (!this.visible && !this.isMy) return;
    super.update(tick);
    this._mount?.roam(tick);
  }

  /** The fallen have no colours until they are back: nobody can attack them. */
  override updateHP() {
    this.gray = this.isDie;
    if (!this.isDie) return;
    this.clearAllAction();
    this.setAction(ActionEnum.WAIT, true);
    this.updateRunningState();
  }

  /** The bar keeps its name when it begins anew without one: that of the player whom the figure showed before. */
  updateName() {
    this._bar.init(colors.bar, this._shownName);
    this._bar.updateName(this._shownName);
  }

  updateTitle() {
    if (model.onBattlefield || !this._isDrawn) this._bar.clearTitle();
    else this._bar.updateTitle(this.struck.title_id);
  }

  updateMount() {
    const res = hasMount(this.struck.month_state) && this._look(this.struck.month_state, looks.MOUNT);
    if (res) {
      this._mount ??= new Mount(this, this.isMountMove);
      this._mount.wear(res);
    } else {
      this._mount?.destory();
      this._mount = undefined;
    }
  }

  updateWing() {
    const res = this.struck.wing_stage > 0 && this._look(this.struck.wing_stage, looks.WING);
    this._wing = this._accompany(this._wing, WING, res ? `${GameConfig.wingPath}${res}_ui.atlas` : '');
  }

  updateGuard() {
    const { skin } = this.struck;
    const res = hasGuard(skin) && this._look(skin, looks.BODY);
    this._guard = this._accompany(this._guard, GUARD, res ? `${GameConfig.playerPath}${res}_ui.atlas` : '');
  }

  /** The mark over whoever is in a fight. */
  updateRunningState() {
    const isFighting = this._isDrawn && this.struck.state === LookKind.FIGHTING && !this.isDie;
    if (isFighting) Effect.addEffect(IN_FIGHT, this._signs, 0, this._bar.titley - MARK_ABOVE);
    else Effect.removeEffect(IN_FIGHT, this._signs);
  }

  /** Leaves the layer with all that follows it about. */
  override recovery() {
    super.recovery();
    this.undress();
  }

  override destory() {
    super.destory();
    this.rotation = 0;
    this.scale(1).dir = 2;
    Pool.give(POOL, this);
  }

  private get _shownName(): string {
    return model.onBattlefield && !this.isMy ? LanguageManager.getLang(STRANGER) : this.struck.nickname;
  }

  /** The number of a look's pictures; 0 where none is to be seen. */
  private _look(id: number, kind: number): number {
    return this._isDrawn && !this.isHiddenOther
      ? UserModel.instance.getUserSkin(id, kind, this.struck.sex)
      : 0;
  }

  private _accompany(
    known: Companion | undefined,
    place: CompanionPlace,
    atlas: string,
  ): Companion | undefined {
    if (!atlas) {
      known?.destory();
      return undefined;
    }
    const companion = known ?? this.addChildAt(new Companion(place), 0);
    companion.wear(atlas);
    return companion;
  }

  protected undress() {
    for (const part of [this._mount, this._wing, this._guard]) part?.destory();
    this._mount = undefined;
    this._wing = undefined;
    this._guard = undefined;
    this._aim?.destroy();
    this._aim = undefined;
    this._bar.clearTitle();
    Effect.removeEffect(IN_FIGHT, this._signs);
  }
}
