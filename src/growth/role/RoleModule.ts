import { UserModel } from '../../account/player/UserModel';
import type { FunctionOpenVo } from '../../config/player';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { roleUIUI } from '../../layouts/modules/roleUI/roleUIUI';
import { Scene } from '../../world/Scene';
import { FASHION_TYPES } from '../fashion/FashionModel';
import { RoleFigure } from './RoleFigure';
import { RoleModel } from './RoleModel';
import { fashionTab, RoleTab as Tab } from './roleTabs';

const user = UserModel.instance;

/** Each button with the screen whose dots it shows, and the tabs that light it. */
const BUTTONS = [
  ['btn_sz', UIEnum.FASHION, FASHION_TYPES.map(fashionTab)],
  ['btn_sl', UIEnum.ARMS, [Tab.ARMS]],
  ['btn_xt', UIEnum.STAR, [Tab.STAR]],
  ['btn_zq', UIEnum.MOUNT, [Tab.MOUNT, Tab.MOUNT_SKILL]],
  ['btn_xy', UIEnum.WING, [Tab.WING, Tab.WING_SKILL, Tab.WING_SHARPENING]],
  ['btn_lb', UIEnum.LINGBAO, [Tab.TALISMAN_CHOICE, Tab.TALISMAN_POWER, Tab.TALISMAN_LEVEL]],
  ['btn_xz', UIEnum.OFFICE, [Tab.OFFICE]],
  ['btn_ch', UIEnum.TITLE, [Tab.CONTEST_TITLE, Tab.EVENT_TITLE, Tab.BRAWL_TITLE, Tab.SPECIAL_TITLE]],
  ['btn_sh', UIEnum.MIND, [Tab.MIND_BUILDING, Tab.MIND_LEVEL]],
] as const;
const DOT = { x: 65, y: 2 };

/** The last of the role's function records that can name a button. */
const LAST_SUB = 18;
const OWN_NAME = 0;
const PAYMENT_CLOSED = '删档测试期间，功能暂未开启';

/** The player's own role, and the ways to the nine features that it grows by. */
export class RoleModule extends screen(roleUIUI) {
  private readonly _figure = this.view.spr_role.addChild(new RoleFigure());

  constructor() {
    super();
    this.onTap(this.view.btn_gm, this.rename);
    this.addEventBtn();
  }

  override show() {
    super.show();
    this.updateName();
    this.updateAvatar();
    this._greyLocked();
    this.updateRedDot(UIEnum.ROLE);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_MY_NAME, this.updateName);
    this.hear(EventEnum.UPDATE_ROLE, this.updateAvatar);
    this.hear(EventEnum.UPDATE_LV, this._greyLocked);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
  }

  protected override unSubscribe() {
    this._figure.undress();
  }

  /** The table of functions says which button opens which screen. */
  private addEventBtn() {
    const id = user.functionByModule.get(UIEnum.ROLE)?.id;
    for (let sub = 1; sub <= LAST_SUB; sub++) {
      const record = user.functionOpen.get(`${id}_${sub}`);
      const button = BUTTONS.find(([name]) => name === record?.btn);
      if (record && button) this.onTap(this.view[button[0]], this.funClickHandler, record);
    }
  }

  private funClickHandler({ module }: FunctionOpenVo) {
    if (module === UIEnum.ARMS && GameConfig.argsformat.closePay)
      TipManager.install.showPrompt(PAYMENT_CLOSED);
    else UIManager.open(module);
  }

  /** A tap on one of them still tells the level that it needs. */
  private _greyLocked() {
    for (const [button, feature] of BUTTONS)
      this.view[button].gray = !user.checkFunctionOpenByName(feature, 1, false);
  }

  private rename() {
    UIManager.flushdata(UIEnum.RENAME, OWN_NAME);
  }

  private updateName() {
    this.view.lb_name.text = user.userData?.nickname ?? '';
  }

  private updateAvatar() {
    if (Scene.my) this._figure.dress({ ...Scene.my.struck, title_id: user.userData?.title_id ?? 0 });
  }

  private updateRedDot(name: string) {
    if (name !== UIEnum.ROLE && !BUTTONS.some(([, feature]) => feature === name)) return;
    BUTTONS.forEach(([button, feature, tabs], marker) => {
      const isLit = tabs.some((tab) => RoleModel.instance.isLit(feature, tab));
      TipManager.reddot(this.view[button], `${UIEnum.ROLE}_tab_${marker}`, isLit, DOT.x, DOT.y);
    });
  }
}
