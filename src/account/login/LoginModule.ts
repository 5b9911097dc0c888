import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { build } from '../../engine/build';
import { FadeOut } from '../../engine/FadeOut';
import { registerUI } from '../../layouts/registerUI';
import { type AccountAnswer, AccountPanel, askAccountService, ROOM } from './accountPanel';
import { HintedField } from './HintedField';
import { RegisterMediator } from './RegisterMediator';
import { ScenePage } from './ScenePage';

declare module '../../core/EventEnum' {
  interface EventArgs {
    REGISTER_COMPLETE: [];
  }
}

const SUCCESS = 1;
const ROWS_Y = 655;

const failures: Record<number, string> = {
  2: LoginFont.logintip1,
  3: LoginFont.logintip2,
  4: LoginFont.logintip3,
};

/** Logs a player in by name and password, for editions with accounts of their own. */
export class LoginModule extends ScenePage {
  private readonly _view = build(registerUI);
  private readonly _account = new HintedField(this._view.input_srzh, 'username');
  private readonly _password = new HintedField(this._view.input_srmm, 'current-password');
  private _register: RegisterMediator | undefined;

  constructor() {
    super(ROOM);
    const { btn_gb, box_test, btn_qq, btn_wx, lb_bt1, box_info, btn_dlzh, btn_zczh } = this._view;
    for (const part of [box_test, btn_qq, btn_wx, lb_bt1, btn_gb]) part.visible = false;
    box_info.y = ROWS_Y;
    btn_dlzh.listen('tap', this, this.loginHandler);
    btn_zczh.listen('tap', this, this.registerHandler);
    new AccountPanel(this._view, [this._view.input_srzh, this._view.input_srmm], () => this.loginHandler());
    MessageManager.on(EventEnum.REGISTER_COMPLETE, this, this._registered);
  }

  override getView() {
    return this._view;
  }

  loginHandler() {
    const username = this._account.value;
    const password = this._password.value;
    if (!username || !password) return TipManager.showAlert(LoginFont.logintip, ONE_BUTTON);
    askAccountService(GameConfig.login, { username, password }, (answer) => this.loginCallBack(answer));
  }

  loginCallBack(answer: AccountAnswer) {
    // Two presses have two answers.
    if (!this.isShow) return;
    if (answer.code !== SUCCESS) {
      const text = failures[answer.code];
      if (text) TipManager.showAlert(text, ONE_BUTTON);
      return;
    }
    GameConfig.ftime = answer.ftime;
    GameConfig.sign = answer.sign;
    GameConfig.uid = answer.username;
    MessageManager.event(EventEnum.LOGIN_COMPLETE);
  }

  registerHandler() {
    this._register ??= new RegisterMediator();
    this._register.registered = undefined;
    this._register.show();
    this.hide();
  }

  /** Whoever has just registered needn't write it all again. */
  private _registered() {
    const registered = this._register?.registered;
    if (registered) {
      this._account.value = registered.username;
      this._password.value = registered.password;
    }
    this.show();
  }

  override destory() {
    MessageManager.off(EventEnum.REGISTER_COMPLETE, this, this._registered);
    this._register?.destory();
    super.destory();
    FadeOut.destroy(this._view);
    LoaderManager.clearRes(`${GameConfig.uiPath}${this.name}.atlas`);
  }
}
