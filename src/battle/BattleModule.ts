import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { screen } from '../core/screens/screen';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { session } from '../core/session';
import { waitSign } from '../engine/browser/waitSign';
import { Stage } from '../engine/Stage';
import { SCREEN } from '../layouts/kit/look';
import { battlestageUI } from '../layouts/modules/battleUI/battlestageUI';
import { MagicManager } from '../skills/MagicManager';
import { BattleFiles, backgroundPath } from './BattleFiles';
import { BattleModel } from './BattleModel';
import { Playback } from './Playback';
import { SkillHerald } from './SkillHerald';

const model = BattleModel.install;

/** The field on which a report is played: its backdrop, the fighters, and above them effects and numbers. */
export class BattleModule extends screen(battlestageUI) {
  private readonly _herald = this.view.box_herald.addChild(new SkillHerald(this.view.img_dusk));
  private readonly _playback = new Playback(this._herald);
  private readonly _files = new BattleFiles();
  /** The files that the fight still waits for. */
  private _loading: Promise<unknown> | undefined;

  constructor() {
    super(Layers.topContainer);
    this.showBg = true;
    this.motion = 'page';
    this.view.box_field.addChildren(Layers.fightContainer, Layers.effectContainer);
    MagicManager.skillMask = this._herald.skillMask;
  }

  /** Also while it is shown: a new report begins at once. */
  override show() {
    super.show();
    this.cutscenes();
  }

  override hide() {
    this._stop();
    model.phase = 'none';
    this.view.img_bg.skin = '';
    Global.isPlot = false;
    super.hide();
  }

  /** On a tall stage the backdrop grows to its height; beside it, on a wide one, lies the common ground. */
  override layout() {
    super.layout();
    const { img_bg, img_dusk, scaleY } = this.view;
    for (const cover of [img_bg, img_dusk]) cover.scale(Math.max(1, Stage.height / scaleY / SCREEN.height));
  }

  private cutscenes() {
    this._stop();
    model.phase = 'intro';
    this.view.img_bg.skin = backgroundPath(model.rspd.map);
    this._playback.addGeneral();
    UIManager.show(UIEnum.BATTLE_PANEL);
    UIManager.show(UIEnum.CUTSCENES);
    // Only now: the intro's first end has passed, and its second leaves a moment to see who stands there.
    MessageManager.on(EventEnum.BATTLE_CUTSCENES_END, this, this.isCanStart);
    const loading = this._files.fetch();
    this._loading = loading;
    if (loading) waitSign.begin(this._files);
    loading?.then(() => {
      if (this._loading === loading) this.loadComplete();
    });
  }

  private loadComplete() {
    this._endLoading();
    if (model.phase === 'ready') this.isCanStart();
  }

  private isCanStart() {
    if (model.phase !== 'intro' && model.phase !== 'ready') return;
    model.phase = 'ready';
    // On the battlefield the dice first say who begins; their screen ends the intro again.
    if (GameConfig.isNeedFirst) return MessageManager.event(EventEnum.RUNNING_FIRST);
    if (!this._loading) this._playback.start();
  }

  private _stop() {
    MessageManager.off(EventEnum.BATTLE_CUTSCENES_END, this, this.isCanStart);
    this._playback.stop();
    this._endLoading();
  }

  private _endLoading() {
    this._loading = undefined;
    waitSign.end(this._files);
    // The next fight may begin before the scene has come back.
    waitSign.end(session);
  }
}
