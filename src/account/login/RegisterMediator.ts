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
import { ScenePage } from './ScenePage';

const NAME = 'registerUIUI';

const SUCCESS = 1;
const ROWS_Y = 625;
/** The one button stands in the middle of the panel. */
const BUTTON_X = 280;

const failures: Record<number, string> = {
  2: LoginFont.registertip1,
  3: LoginFont.registertip2,
  4: LoginFont.registertip3,
  5: LoginFont.registertip4,
  6: LoginFont.registertip5,
};

/** Registers a new account; the login screen comes back afterwards. */
export class RegisterMediator extends ScenePage {
  private readonly _view = build(registerUI);
  private readonly _account = new HintedField(this._view.input_srzh, 'username');
  private readonly _password = new HintedField(this._view.input_srmm, 'new-password');
  private readonly _repeated = new HintedField(this._view.input_cfmm, 'new-password');

  /** What the player has registered with, for the login that follows. */
  registered: { username: string; password: string } | undefined;

  constructor() {
    super(ROOM);
    const { btn_gb, btn_qq, btn_wx, btn_dlzh, lb_bt2, box_info, btn_zczh } = this._view;
    for (const part of [btn_qq, btn_wx, btn_dlzh, lb_bt2]) part.visible = false;
    box_info.y = ROWS_Y;
    btn_zczh.x = BUTTON_X;
    btn_zczh.listen('tap', this, this.registerHandler);
    btn_gb.skin = 'PromptUI/btn_gb.png';
    btn_gb.listen('tap', this, this.hide).minTapSize = 80;
    const { input_srzh, input_srmm, input_cfmm } = this._view;
    new AccountPanel(this._view, [input_srzh, input_srmm, input_cfmm], () => this.registerHandler());
    this.name = NAME;
  }

  override getView() {
    return this._view;
  }

  override hide() {
    super.hide();
    MessageManager.event(EventEnum.REGISTER_COMPLETE);
  }

  registerHandler() {
    const username = this._account.value;
    const password = this._password.value;
    const repassword = this._repeated.value;
    if (!username || !password || !repassword) return TipManager.showAlert(LoginFont.logintip, ONE_BUTTON);
    if (password !== repassword) return TipManager.showAlert(LoginFont.registertip4, ONE_BUTTON);
    askAccountService(GameConfig.register, { username, password, repassword }, (answer) =>
      this.registerCallBack({ username, password }, answer),
    );
  }

  registerCallBack(written: { username: string; password: string }, answer: AccountAnswer) {
    if (!this.isShow) return;
    if (answer.code === SUCCESS) {
      this.registered = written;
      GameConfig.uid = answer.username;
      this.hide();
      TipManager.showAlert(LoginFont.registertip, ONE_BUTTON);
      return;
    }
    const text = failures[answer.code];
    if (text) TipManager.showAlert(text, ONE_BUTTON);
  }

  override destory() {
    super.destory();
    FadeOut.destroy(this._view);
  }
}
