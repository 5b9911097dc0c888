import { UserModel } from '../../account/player/UserModel';
import { worldIsCovered } from '../../account/player/worldIsCovered';
import { LoaderManager } from '../../core/data/LoaderManager';
import { EventEnum } from '../../core/EventEnum';
import { BloodEffect } from '../../core/effects/BloodEffect';
import { Effect } from '../../core/effects/Effect';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { Global } from '../../core/Global';
import { screen } from '../../core/screens/screen';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { hangUpUiUI } from '../../layouts/battleUI/hangUpUiUI';
import { HurtType } from '../../protocol/battle';
import { SceneModel } from '../../world/SceneModel';
import { IdleFighter, ROLE } from './IdleFighter';
import { IdleMonster } from './IdleMonster';
import { completeWave, currentStage } from './waves';

/** A block of the strip, and where its monster stands. */
const BLOCK = { width: 1008, height: 570, monsterX: 490, monsterY: 320 };
/** With the pin beyond this the far view shows its right end. */
const FAR_TURN = 500;

/** Milliseconds: between two looks at the map, at the files and at a fight that waits. */
const LOOK = 500;
const LOAD_LOOK = 1000;
const RETRY = 100;
/** Between two attacks, and from one monster to the next. */
const BREATH = 100;
const WALK = 2800;

/** The arc of the role's blow: its effect by the role's sex, and its place from the monster's feet. */
const SLASH = { effects: [61, 71], x: -70, y: -100 };
/** The number on a blow is only for show: about this part of the team's power. */
const DAMAGE = 0.1;
const LONG_NUMBER = 1_000_000;

/** An attack of the script: by the role, with the part of its life that the monster keeps, or by the monster. */
type Step = { by: 'role'; life: number } | { by: 'monster' };

const model = SceneModel.install;

/** A map's far view, and a block of its strip. */
export const picturesOf = (map: number) =>
  [0, 1].map((layer) => `${GameConfig.hangMapPath}${map}/${layer}.png`);

/** The idle screen: the role walks from monster to monster, and each that falls is a wave of the current stage. */
export class HangUpUI extends screen(hangUpUiUI) {
  protected override motion = 'none' as const;
  private readonly _role = this.view.roleView.addChild(new IdleFighter(ROLE));
  private map_id = 0;
  private _wanted = 0;
  /** The stage at which the map was entered: the pin counts from there. */
  private initStateNum = 0;
  /** The monster of the role's block, then that of the next. */
  private _monsters: IdleMonster[] = [];
  private map_block_num = 0;
  private battleList: Step[] = [];
  private _wasCovered = false;

  constructor() {
    super();
    this.view.dis_panel.clip = true;
    this.view.near_panel.clip = true;
    this.view.visible = false;
  }

  override layout() {
    super.layout(true);
  }

  protected override subscribe() {
    this.every(LOOK, this.update);
    this.hear(EventEnum.MAP_CHANGE, this._uncover);
    this.hear(EventEnum.HIDE, this._uncover);
  }

  /**
   * A return to the same map goes on where it was. Until a new one's pictures have come, the last one stays: if they were
   * lost on their way, the return from the next fight asks again.
   */
  override flushData(mapId: number) {
    this._wanted = mapId;
    if (mapId === this.map_id) return;
    if (Global.isPlot) return timer.once(RETRY, this, this.flushData, [mapId]);
    const pictures = picturesOf(mapId).map((url) => ({ url }));
    LoaderManager.load(pictures, Handler.create(this, this._setOut, [mapId]));
  }

  private _setOut(mapId: number) {
    if (mapId !== this._wanted || mapId === this.map_id) return;
    if (this.map_id && !picturesOf(mapId).every((url) => LoaderManager.getRes(url))) return;
    this.initStateNum = currentStage();
    const left = this.map_id ? picturesOf(this.map_id) : [];
    this.map_id = mapId;
    this.updateView();
    for (const url of left) LoaderManager.clearRes(url);
    this._uncover();
  }

  // ── What is seen

  /** Nothing is drawn under a page; it hides only at the second look, when the page has faded in. */
  private update() {
    const isCovered = worldIsCovered();
    this.view.visible = model.onIdleMap && this.map_id !== 0 && !(isCovered && this._wasCovered);
    this._wasCovered = isCovered;
    if (this.view.visible) this._placePin();
  }

  private _uncover() {
    if (!model.onIdleMap || !worldIsCovered()) this.update();
    else if (!this.view.visible) this._wasCovered = true;
  }

  private _placePin() {
    const { headImg, dis_view } = this.view;
    const road = model.map?.move_point ?? [];
    if (!road.length) return;
    this.initStateNum ||= currentStage();
    const [x, y] = road[Math.max(0, currentStage() - this.initStateNum) % road.length];
    headImg.pos(x, y).skin = `hangUpUI/head${roleSex()}.png`;
    dis_view.x = x > FAR_TURN ? GameConfig.gameWidth - BLOCK.width : 0;
  }

  // ── The strip

  /** Begins a map: whatever the last one was doing ends. */
  private updateView() {
    const { near_view, dis_img } = this.view;
    for (const pending of [this.checkLoad, this.playBattle]) timer.clear(this, pending);
    Tween.clearAll(near_view);
    for (const block of [...near_view.children]) removeBlock(block);
    near_view.x = 0;
    dis_img.skin = picturesOf(this.map_id)[0];
    this._monsters = [];
    this.map_block_num = 0;
    this._role.load(roleSex());
    this.createMap();
    this.createMap();
    this.startBattle();
  }

  /** Adds a block ahead. */
  private createMap() {
    const { near_view } = this.view;
    // Blocks meet without overlapping: they are partly transparent, and what is drawn twice would show as a line.
    const block = new Image().size(BLOCK.width, BLOCK.height).pos(near_view.numChildren * BLOCK.width, 0);
    block.name = `near_map_${this.map_block_num++}`;
    block.skin = picturesOf(this.map_id)[1];
    this._monsters.push(block.addChild(new IdleMonster()).pos(BLOCK.monsterX, BLOCK.monsterY));
    near_view.addChild(block);
  }

  private _walk() {
    this._role.play(SpineEnum.ROLEWALK, true);
    const arrive = Handler.create(this, this._arrive);
    Tween.to<Control>(this.view.near_view, { x: -BLOCK.width }, WALK, ease.linear, arrive);
    completeWave();
  }

  /** The strip moves back under the role, so that hours of walking don't carry it far from the origin. */
  private _arrive() {
    const { near_view } = this.view;
    removeBlock(near_view.children[0]);
    this._monsters.shift();
    near_view.x = 0;
    near_view.children[0].x = 0;
    this.createMap();
    this._role.wait();
    this.startBattle();
  }

  // ── The fight

  /** Two or three blows of the role, with the monster's answers between them. */
  private startBattle() {
    model.newWave = true;
    const blows = 2 + Math.round(Math.random());
    this.battleList = Array.from({ length: 2 * blows - 1 }, (_, index) =>
      index % 2 ? { by: 'monster' } : { by: 'role', life: 1 - (index / 2 + 1) / blows },
    );
    this.checkLoad();
  }

  private checkLoad() {
    const isLoaded = this._role.isLoaded && this._monsters[0].isLoaded;
    timer.once(LOAD_LOOK, this, isLoaded ? this.playBattle : this.checkLoad);
  }

  private playBattle() {
    if (!model.onIdleMap) return timer.once(RETRY, this, this.playBattle);
    const step = this.battleList.shift();
    if (!step) return this._walk();
    const striker = step.by === 'role' ? this._role : this._monsters[0];
    timer.once(striker.attack(() => this._land(step)) + BREATH, this, this.playBattle);
  }

  private _land(step: Step) {
    if (step.by === 'monster') return this._role.reel();
    this._monsters[0].hurt(step.life);
    if (this.view.visible) this._showBlow(step.life === 0);
  }

  private _showBlow(kills: boolean) {
    const { spr_hits, near_view } = this.view;
    const y = near_view.y + BLOCK.monsterY + SLASH.y;
    Effect.addMagic(SLASH.effects[roleSex() - 1], spr_hits, BLOCK.monsterX + SLASH.x, y, false);
    const power = UserModel.instance.userData?.power ?? 0;
    const damage = Math.ceil(power * DAMAGE * (0.8 + Math.random() * 0.4) * (kills ? 2 : 1)) || 1;
    spr_hits
      .addChild(BloodEffect.creat())
      .start(
        damage < LONG_NUMBER ? damage : MoneyUtil.formatNum(damage),
        BLOCK.monsterX - 40,
        y - 60,
        HurtType.HIT,
      );
  }
}

const roleSex = () => UserModel.instance.userData?.sex || 1;

function removeBlock(block: Control) {
  block.getChildByName('mon1')!.destroy();
  block.destroy();
}
