import { LanguageManager } from '../../core/data/LanguageManager';
import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { SPINE_X, SPINE_Y, SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { Global } from '../../core/Global';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build } from '../../engine/build';
import { device } from '../../engine/input/device';
import { createUIUI } from '../../layouts/createUIUI';
import { nameWidth, WIDEST_NAME } from '../../protocol/nameWidth';
import { ScenePage } from './ScenePage';

const sexes = { MALE: 1, FEMALE: 2 };

/** A phone's keyboard covers the lower half: the name field moves up while it is written in. */
const WRITING_Y = 115;

const ROOM = 600;

/** The figure stands on the platform of the backdrop. */
const FIGURE_SCALE = 1.5;
const FIGURE_DOWN = 142;

/** Makes the player's role: its sex and its name. The first hero is chosen on top of this page. */
export class CreatRole extends ScenePage {
  /** It ends beneath the hero choice, and would flash up over it if it faded. */
  protected override motion = 'none' as const;
  private readonly _view = build(createUIUI);
  private readonly _inputY = this._view.input_mz.y;
  private readonly _man = figure(sexes.MALE);
  private readonly _woman = figure(sexes.FEMALE);
  private _sex = sexes.MALE;

  constructor() {
    super(ROOM);
    const { cb_nan, cb_nv, btn_sj, btn_cj, input_mz, spr_role } = this._view;
    cb_nan.listen('tap', this, this.onSexHandler, [sexes.MALE]);
    cb_nv.listen('tap', this, this.onSexHandler, [sexes.FEMALE]);
    btn_sj.listen('tap', this, this.randomHandler);
    btn_cj.listen('tap', this, this.creatHandler);
    input_mz.listen('focus', this, this.onFocusInHandler).listen('blur', this, this.onBlurHandler);
    input_mz.listen('confirm', this, this.creatHandler);
    spr_role.addChildren(this._man, this._woman);
    Global.isPlot = true;
  }

  override getView() {
    return this._view;
  }

  override show() {
    super.show();
    this._view.input_mz.y = this._inputY;
    this._rest(false);
    this.onSexHandler(Math.random() < 0.5 ? sexes.MALE : sexes.FEMALE);
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(7, '进入创角界面');
  }

  /** Shows the chosen sex and proposes a name for it. */
  onSexHandler(sex: number) {
    this._sex = sex;
    this._view.cb_nan.selected = sex === sexes.MALE;
    this._view.cb_nv.selected = sex === sexes.FEMALE;
    this.randomHandler();
    this._man.visible = sex === sexes.MALE;
    this._woman.visible = sex === sexes.FEMALE;
  }

  randomHandler() {
    this._view.input_mz.text = LanguageManager.randomName(this._sex);
  }

  onFocusInHandler() {
    const { input_mz, btn_sj } = this._view;
    input_mz.text = '';
    if (!device.mobile) return;
    input_mz.y = WRITING_Y;
    btn_sj.visible = false;
  }

  onBlurHandler() {
    this._view.input_mz.y = this._inputY;
    this._view.btn_sj.visible = true;
  }

  isLegal(name: string): boolean {
    if (nameWidth(name) <= WIDEST_NAME) return name.length > 0;
    TipManager.showAlert(LoginFont.creatfail4, ONE_BUTTON);
    return false;
  }

  creatHandler() {
    const name = this._view.input_mz.text;
    if (!this.isLegal(name)) return;
    GameConfig.roleName = name;
    GameConfig.roleSex = this._sex;
    this._rest(true);
    UIManager.show(UIEnum.CHOICE_GENERAL);
    UIManager.after(UIEnum.CHOICE_GENERAL, () => this._rest(false));
  }

  /** Until the heroes are there, the form stays as the role will be made. */
  private _rest(isResting: boolean) {
    const { cb_nan, cb_nv, btn_sj, btn_cj, input_mz } = this._view;
    input_mz.blur();
    for (const control of [cb_nan, cb_nv, btn_sj, btn_cj, input_mz]) control.resting = isResting;
  }

  override destory() {
    super.destory();
    this._view.destroy();
    LoaderManager.clearRes(`${GameConfig.uiPath}${this.name}.atlas`);
  }
}

function figure(sex: number): SpineBase {
  const made = SpineBase.create();
  made.loadActionByName(`${GameConfig.roleSpinePath}${sex}.sk`, SpineEnum.ROLEWAIT);
  made.pos(SPINE_X, SPINE_Y + FIGURE_DOWN).scale(FIGURE_SCALE);
  return made;
}
