/*
 * Shows the player's own figure and name with the buttons that lead to the role's features. At
 * construction BUTTONS is matched with the table of functions, and the resulting list drives taps,
 * greying and red dots alike. Showing the screen draws everything once; after that the events for
 * name, look, level and dots each redraw their own part. RoleModel decides whether a tab is lit
 * for a feature, and RoleFigure draws the body.
 */
import { UserModel } from '../../account/player/UserModel';
import type { FunctionOpenVo } from '../../config/player';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { roleUIUI } from '../../layouts/modules/roleUI/roleUIUI';
import { Scene } from '../../world/Scene';
import { FASHION_TYPES } from '../fashion/FashionModel';
import { RoleFigure } from './RoleFigure';
import { RoleModel } from './RoleModel';
import { fashionTab, RoleTab as Tab } from './roleTabs';

const user = UserModel.instance;

/** Each button with the tabs that light it. Which screen it opens says the table of functions. */
const BUTTONS = [
  ['btn_sz', FASHION_TYPES.map(fashionTab)],
  ['btn_sl', [Tab.ARMS]],
  ['btn_xt', [Tab.STAR]],
  ['btn_zq', [Tab.MOUNT, Tab.MOUNT_SKILL]],
  ['btn_xy', [Tab.WING, Tab.WING_SKILL, Tab.WING_SHARPENING]],
  ['btn_lb', [Tab.TALISMAN_CHOICE, Tab.TALISMAN_POWER, Tab.TALISMAN_LEVEL]],
  ['btn_xz', [Tab.OFFICE]],
  ['btn_ch', [Tab.CONTEST_TITLE, Tab.EVENT_TITLE, Tab.BRAWL_TITLE, Tab.SPECIAL_TITLE]],
  ['btn_sh', [Tab.MIND_BUILDING, Tab.MIND_LEVEL]],
] as const;

/** The last of the role's function records that can name a button. */
const LAST_SUB = 18;
const OWN_NAME = 0;
/**
 * Tells the player that the feature is not open yet during the test period.
 */
const PAYMENT_CLOSED = '删档测试期间，功能暂未开启';

/** The player's own role, and the ways to the nine features that it grows by. */
export class RoleModule extends screen(roleUIUI) {
  private readonly _figure = this.view.spr_role.addChild(new RoleFigure());
  /**
   * A button without a record drops out here and gets no tap, no greying and no dot. The match is
   * made once, so the table of functions must be loaded before this screen is built.
   */
  private readonly _features = BUTTONS.flatMap(([name, tabs]) => {
    const record = recordOf(name);
    return record ? [{ button: this.view[name], tabs, record }] : [];
  });

  constructor() {
    super();
    this.onTap(this.view.btn_gm, this.rename);
    this.addEventBtn();
  }

  /**
   * The events report only later changes, so each part is drawn here as well.
   */
  override show() {
    super.show();
    this.updateName();
    this.updateAvatar();
    this._greyLocked();
    // The role's own name passes the filter in updateRedDot and so redraws all the buttons.
    this.updateRedDot(UIEnum.ROLE);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_MY_NAME, this.updateName);
    this.hear(EventEnum.UPDATE_ROLE, this.updateAvatar);
    this.hear(EventEnum.UPDATE_LV, this._greyLocked);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
  }

  protected override unSubscribe() {
    // The figure itself is kept; show dresses it again through updateAvatar.
    this._figure.undress();
  }

  private addEventBtn() {
    for (const { button, record } of this._features) this.onTap(button, this.funClickHandler, record);
  }

  private funClickHandler({ module }: FunctionOpenVo) {
    // While payment is closed, only the way to ARMS is barred; the other features open as usual.
    if (module === UIEnum.ARMS && GameConfig.argsformat.closePay)
      TipManager.install.showPrompt(PAYMENT_CLOSED);
    else UIManager.open(module);
  }

  /** A tap on one of them still tells the level that it needs. */
  private _greyLocked() {
    // Greyed, not disabled, so the tap still reaches funClickHandler.
    for (const { button, record } of this._features)
      button.gray = !user.checkFunctionOpenByName(record.module, 1, false);
  }

  private rename() {
    UIManager.flushdata(UIEnum.RENAME, OWN_NAME);
  }

  private updateName() {
    this.view.lb_name.text = user.userData?.nickname ?? '';
  }

  private updateAvatar() {
    // Before the player's own actor is in the scene there is nothing to copy, and the figure stays
    // as it is. The title comes after the spread, so the one in userData wins over the actor's; 0
    // stands for none.
    if (Scene.my) this._figure.dress({ ...Scene.my.struck, title_id: user.userData?.title_id ?? 0 });
  }

  private updateRedDot(name: string) {
    // Dots of features outside this screen are passed over. One that belongs here redraws all the
    // buttons, not just its own.
    if (name !== UIEnum.ROLE && !this._features.some(({ record }) => record.module === name)) return;
    // One lit tab is enough: btn_xy lights for 6, 7 or 20. Tab 15 stands under both btn_sz and
    // btn_ch, so isLit also needs the module to tell which of the two wants it.
    for (const { button, tabs, record } of this._features)
      showDot(
        button,
        tabs.some((tab) => RoleModel.instance.isLit(record.module, tab)),
      );
  }
}

/**
 * Records of the role's features share the id of the role's own record and differ in sub. The
 * first with a matching button name and a sub of at most 18 is taken; undefined means that the
 * button leads nowhere.
 */
function recordOf(button: string): FunctionOpenVo | undefined {
  const id = user.functionByModule.get(UIEnum.ROLE)?.id;
  return [...user.functionOpen.values()].find(
    (record) => record.id === id && record.sub <= LAST_SUB && record.btn === button,
  );
}
