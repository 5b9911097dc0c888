import { EventEnum } from '../../core/EventEnum';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import { Tools } from '../../core/values/Tools';
import type { Touch } from '../../engine/controls/Control';
import { type Key, Keys } from '../../engine/input/Keys';
import { Stage } from '../../engine/Stage';
import { frameTimer, time } from '../../engine/time/time';
import { FPSUIUI, fpsSupplyUI, fpsWeaponUI } from '../../layouts/copyUI/FPSUI/FPSUIUI';
import { FULL_HEALTH } from '../../protocol/battlefield';
import type { StruckNatureVo } from '../../protocol/records';
import {
  FISTS,
  Handling,
  MEDICINE,
  Rqst10500,
  Rqst10504,
  Rqst10505,
  Rqst10508,
} from '../../protocol/shooter';
import { Assist } from '../../world/Assist';
import { GameMap } from '../../world/map/GameMap';
import { Scene } from '../../world/Scene';
import { myMove } from '../../world/walking';
import { RunningProxy } from '../battlefield/RunningProxy';
import { DEGREES, FpsAttackCmd, targetAt } from './FpsAttackCmd';
import { FpsModel, NOT_HELD } from './FpsModel';
import { padWay, stepOf, type Way } from './steering';

const NO_AMMUNITION = 59;
/** Degrees by which the aim must turn before the others are told. */
const TURN = 10;
/** Milliseconds by which the bar of picking up outlasts the server's wait. */
const PICK_LAG = 100;
/** Milliseconds after a question in which an arrival is its answer, and no new life. */
const ANSWERED = 3000;

const model = FpsModel.install;

/** Lies over the shooter's map, and is all its controls: walking, aiming, firing, loading and picking up. */
export class FpsModule extends screen(FPSUIUI) {
  private readonly _weapons = rows(
    this.view.list_wq,
    rowOf(fpsWeaponUI, (cell, { type, value }: StruckNatureVo) => {
      const weapon = model.baseVos.get(type);
      cell.img_zb.skin = weapon?.skin ?? '';
      cell.selectBox_xz.visible = type === model.curArms;
      cell.disabled = value === NOT_HELD;
      cell.lb_zds.text = value === NOT_HELD || type === FISTS ? '' : `${value}/${weapon?.ammunition}`;
      cell.listen('tap', this, this.onArmsSelectHandler, [type]);
    }),
  );
  private readonly _supplies = rows(
    this.view.list_dy,
    rowOf(fpsSupplyUI, (cell, supply: StruckNatureVo) => {
      cell.img_zd.skin = `FPSUI/zd${supply.type}.png`;
      cell.lb_sl.text = supply.value;
      cell.listen('tap', this, this.onSelectHandler, [supply]);
    }),
  );
  /** The cell that is aimed at. */
  private _mousePos = { x: 0, y: 0 };
  /** The pad: its way, and whether it is pressed. */
  private _mouseDown: Way | undefined;
  private _mouseDowning = false;
  /** The aim that the others know. */
  private _rotation = -1;
  private _askedAt = -ANSWERED;
  /** Milliseconds since the last loading. */
  private _getBullet = 0;
  /** Milliseconds of picking up: passed and needed. */
  private _collect: { passed: number; needed: number } | undefined;

  constructor() {
    super();
    const { btn_fx, btn_sq, btn_tp } = this.view;
    btn_fx.visible = btn_sq.visible = !ChannelFlags.isPc;
    btn_fx
      .listen('press', this, this.onMoveHandler, [true])
      .listen('move', this, this.onMoveHandler, [false]);
    btn_fx.listen('release', this, this.onMoveOverHandler).listen('leave', this, this.onMoveOverHandler);
    btn_sq.listen('tap', this, (touch) => {
      touch.stop();
      this._pickUp();
    });
    btn_tp.listen('tap', this, (touch) => {
      touch.stop();
      RunningProxy.instance.leave();
    });
  }

  /** Also while it is shown, for a new life: it forgets all, and the server tells what is held. */
  override show() {
    if (!model.isOnMap) return;
    super.show();
    model.initInfo();
    this._collect = undefined;
    this.flushData();
    this.updateHp();
    this.updateRole(1);
    if (time.now() - this._askedAt < ANSWERED) return;
    this._askedAt = time.now();
    new Rqst10500().sendCross();
  }

  protected override subscribe() {
    this.hear(EventEnum.FPS_HP_UPDATE, this.updateHp);
    this.hear(EventEnum.FPS_COLLECT_UPDATE, this.updatecollect);
    this.hear(EventEnum.FPS_COUNT_UPDATE, this.updateRole);
    for (const change of [EventEnum.FPS_GOODS_UPDATE, EventEnum.UPDATE_BODY, EventEnum.MY_PLAYER_INIT])
      this.hear(change, this.flushData);
    frameTimer.frameLoop(1, this, this.onLoop);
    Stage.root.listen('move', this, this.directionHandler).listen('tap', this, this.onAttackHandler);
    Keys.onDown(this, this.onKeyDownHandler);
  }

  protected override unSubscribe() {
    frameTimer.clear(this, this.onLoop);
    Stage.root.unlistenAll(this);
    Keys.offDown(this, this.onKeyDownHandler);
    this.onMoveOverHandler();
  }

  // ── What it shows

  override flushData() {
    this._weapons.array = model.armsList;
    this._supplies.array = model.bulletList;
  }

  private updateHp() {
    showProgress(this.view.pgb_hp, model.curHp, FULL_HEALTH);
  }

  private updateRole(count: number) {
    this.view.lb_hp.text = count;
  }

  private updatecollect() {
    this._collect = undefined;
  }

  // ── Walking and aiming

  private onLoop() {
    const { my } = Scene;
    const { pgb_jd } = this.view;
    pgb_jd.visible = !!this._collect && model.curHp > 0;
    if (!my || !model.curHp) return;
    const [dx, dy] = stepOf((way) => this._mouseDown === way || Keys.isDown(`Key${way.toUpperCase()}`));
    if ((dx || dy) && GameMap.instance.walkabel(my.posX + dx, my.posY + dy))
      myMove(my.posX + dx, my.posY + dy);
    this._getBullet += frameTimer.delta;
    if (this._collect) {
      this._collect.passed += frameTimer.delta;
      pgb_jd.value = Math.min(1, this._collect.passed / this._collect.needed);
    }
    if (Math.abs(my.bearing - this._rotation) <= TURN) return;
    this._rotation = my.bearing;
    new Rqst10508(my.bearing).sendCross();
  }

  /** Aims at whoever is pointed at: behind a chest or a head lies the ground of another cell. */
  private directionHandler(touch: Touch) {
    const { my } = Scene;
    const point = Layers.sceneContainer.fromStage(touch.x, touch.y);
    const target = my && targetAt(my.struck.playerid, point);
    const [x, y] = target ? [target.posX, target.posY] : GameMap.instance.cellAt(touch.x, touch.y);
    this._mousePos = { x: Math.max(0, x), y: Math.max(0, y) };
    if (my) my.bearing = Tools.getDirByPoint(my.posX, my.posY, x, y, DEGREES);
  }

  private onMoveHandler(isPress: boolean, touch: Touch) {
    this._mouseDowning ||= isPress;
    const { x, y } = this.view.btn_fx.fromStage(touch.x, touch.y);
    if (this._mouseDowning) this._mouseDown = padWay(x, y);
  }

  private onMoveOverHandler() {
    this._mouseDowning = false;
    this._mouseDown = undefined;
  }

  // ── Firing and handling

  private onAttackHandler(touch: Touch) {
    const { my } = Scene;
    const { curArms, bulletCount } = model;
    // A tap on an alert or on the top bar is no shot.
    if (!my || (touch.target !== Stage.root && !this.view.contains(touch.target))) return;
    // A finger doesn't hover: its tap aims too.
    this.directionHandler(touch);
    if (curArms !== FISTS && !bulletCount) this._load(curArms);
    else my.addAction(FpsAttackCmd.creat().init(my, this._mousePos, curArms, bulletCount), false, true);
  }

  private _load(weapon: number) {
    if (!model.bulletList[weapon - 1]?.value) return TipManager.install.showTip(NO_AMMUNITION);
    if (this._getBullet < (model.baseVos.get(weapon)?.time ?? 0))
      return TipManager.install.showPrompt('装弹中....');
    this._getBullet = 0;
    new Rqst10505(Handling.USE, 0).sendCross();
  }

  private onArmsSelectHandler(weapon: number, touch: Touch) {
    if (weapon === model.curArms) return;
    touch.stop();
    new Rqst10505(Handling.WIELD, weapon).sendCross();
  }

  private onSelectHandler({ type, value }: StruckNatureVo, touch: Touch) {
    if (type !== MEDICINE || !value) return;
    touch.stop();
    new Rqst10505(Handling.USE, MEDICINE).sendCross();
  }

  private onKeyDownHandler({ code }: Key) {
    if (code === 'Space') this._pickUp();
  }

  private _pickUp() {
    const { my } = Scene;
    const find = Assist.findMonster();
    if (!my || !find || Tools.getDistance(my.posX, my.posY, find.x, find.y) > 1) return;
    new Rqst10504(find.id).sendCross();
    this._collect = { passed: 0, needed: (model.collectVos.get(find.prototype_id)?.time ?? 0) + PICK_LAG };
  }
}
