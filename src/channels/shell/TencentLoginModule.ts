/*
 * Asks the player to choose between two ways of logging in and passes the choice to the native
 * shell. It borrows the registration form's layout, hides what it has no use for and centres the
 * two remaining buttons. `PlatformMBEnum` registers the screen and shows it when the shell calls
 * for a login. The choice goes back through the handle on `PlatformEnum`, and the account itself
 * arrives later at the callback there, which also destroys this screen.
 */
import { AccountPanel, ROOM } from '../../account/login/accountPanel';
import { ScenePage } from '../../account/login/ScenePage';
import { LoaderManager } from '../../core/data/LoaderManager';
import { EventEnum } from '../../core/EventEnum';
import type { NativeClass } from '../../core/host/appShell';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build } from '../../engine/build';
import { FadeOut } from '../../engine/FadeOut';
import { registerUI } from '../../layouts/registerUI';

/**
 * The shell's codes for the two ways, sent as text.
 */
const QQ = '0';
const WECHAT = '1';

/** Of the panel: two buttons need less room than fields. */
const HEIGHT = 220;

/** The pages that go on opening while the player chooses. */
const BENEATH: readonly string[] = [UIEnum.LOADING_BAR, UIEnum.SELECT_SERVER];

/** The Tencent shell's question: log in with QQ or with WeChat? */
export class TencentLoginModule extends ScenePage {
  private readonly _view = build(registerUI);

  constructor() {
    super(ROOM);
    const { btn_dlzh, btn_zczh, box_info, box_test, btn_gb, lb_bt1, btn_qq, btn_wx, img_tc } = this._view;
    for (const part of [btn_dlzh, btn_zczh, box_info, box_test, btn_gb, lb_bt1]) part.visible = false;
    img_tc.height = HEIGHT;
    // Relies on the height set just above. A button 60 high lands (220 - 60) / 2 + 16 = 96 below
    // the panel's top; both take their place from the height of `btn_qq`.
    btn_qq.y = btn_wx.y = img_tc.y + (img_tc.height - btn_qq.height) / 2 + 16;
    btn_qq.listen('tap', this, this._choose, [QQ]);
    btn_wx.listen('tap', this, this._choose, [WECHAT]);
    new AccountPanel(this._view, [], () => {});
  }

  override getView() {
    return this._view;
  }

  /**
   * Listens while the screen is shown; `unSubscribe` has to name the same event, object and method
   * to undo it.
   */
  protected override subscribe() {
    MessageManager.on(EventEnum.SHOW, this, this._stayAbove);
  }

  protected override unSubscribe() {
    MessageManager.off(EventEnum.SHOW, this, this._stayAbove);
  }

  private _stayAbove(screen: UIBase) {
    if (BENEATH.includes(screen.name))
      this.container.setChildIndex(this._view, this.container.numChildren - 1);
  }

  private _choose(way: string) {
    // Hidden before the shell takes over. Without a handle no choice is sent.
    this.hide();
    (PlatformEnum.gamegd as NativeClass | undefined)?.callWithBack(() => {}, 'loginpChoose', way);
  }

  override destory() {
    super.destory();
    // This class built the view itself, so it also disposes of it, together with the atlas
    // registered for the screen.
    FadeOut.destroy(this._view);
    LoaderManager.clearRes(UIManager.atlasOf(UIEnum.TENCENT_LOGIN));
  }
}
