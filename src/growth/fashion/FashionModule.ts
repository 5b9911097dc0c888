/*
 * Lets the player browse one type of fashion, and activate or wear the selected one. Choosing a
 * type only sends a request; the list is drawn when FASHION_INFO names that type. The selection
 * then decides the attributes, the button's caption, the picture and the price. Pressing the
 * button sends Rqst11006, and its outcome comes back through events, after which the screen reads
 * the state from the shared FashionModel.
 */
import { UserModel } from '../../account/player/UserModel';
import type { Base_fashionVo } from '../../config/fashion';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes, showDot, showShortage } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { goods } from '../../core/values/goods';
import { Handler } from '../../engine/Handler';
import { fashionCellUI, fashionUIUI } from '../../layouts/modules/roleUI/fashionUIUI';
import { FashionAction, Rqst11004, Rqst11005, Rqst11006 } from '../../protocol/fashion';
import { LookKind } from '../../protocol/scene';
import { RoleModel } from '../role/RoleModel';
import { fashionTab } from '../role/roleTabs';
import { showTotals } from '../role/showTotals';
import { FashionModel } from './FashionModel';

const captions = { ACTIVATE: 62, WEAR: 63, WORN: 64 };

/** Each type with the ending of its controls' names. */
const TYPES = [
  [LookKind.BODY, 'pf'],
  [LookKind.WING, 'xy'],
  [LookKind.MOUNT, 'zq'],
] as const;

const model = FashionModel.instance;
const user = UserModel.instance;
const ownSex = () => user.userData?.sex ?? 1;

/**
 * Body icons have the sex in front of the id: fashion 12 for sex 1 is 112.png, while a wing or
 * mount 12 is plain 12.png.
 */
const FashionCell = rowOf(fashionCellUI, (cell, fashion: Base_fashionVo) => {
  const sex = fashion.type === LookKind.BODY ? ownSex() : '';
  cell.icon_item.skin = `${GameConfig.iconPath}fashion/${sex}${fashion.id}.png`;
  showDot(cell, model.canActivate(fashion));
});

/** The wardrobe: fashions of one type at a time, to try on, activate and wear. */
export class FashionModule extends screen(fashionUIUI) {
  private readonly _strip = rows(this.view.list_icon, FashionCell);
  private readonly _body = this.view.spr_role.addChild(new PartBase());
  /** The type that was asked for, and the one whose list is shown. */
  private _chosen = 0;
  /**
   * 0 while no list is shown, which makes the next reply count as a new type.
   */
  private _type = 0;

  constructor() {
    super();
    const { view } = this;
    this._strip.selectEnable = true;
    this._strip.selectHandler = Handler.create(this, this.onSelectFashionHandler);
    for (const [type, name] of TYPES)
      for (const button of [view[`btn_${name}`], view[`selectBox_${name}`]])
        this.onTap(button, this.onSelectHandler, type);
    this.onTap(view.btn_zuo, this._step, -1);
    this.onTap(view.btn_you, this._step, 1);
    this.onTap(view.btn_jh, this.btn_jh_Handler);
  }

  protected override subscribe() {
    this.hear(EventEnum.FASHION_NATURE, this.updateView);
    this.restDuring([Rqst11006], [this.view.btn_jh]);
    this.hear(EventEnum.FASHION_ACTIVE_DATA, this.addFashionCondition);
    this.hear(EventEnum.FASHION_INFO, this._showType);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.hear(EventEnum.OWNED_UPDATE, this._ownedChanged);
    this._strip.selectedIndex = 0;
    this.keepAsking(() => new Rqst11004().send());
    // Asks after the listeners above are in place, so that the reply finds them.
    this.onSelectHandler(LookKind.BODY);
    this.updateRedDot(UIEnum.FASHION);
  }

  private onSelectHandler(chosen: number) {
    // The old list goes at once, so nothing of the former type can be pressed while the reply is
    // under way. Choosing the shown type again keeps its list and merely asks anew.
    if (chosen !== this._type) {
      this._strip.clear();
      this._type = 0;
    }
    this._chosen = chosen;
    for (const [type, name] of TYPES) {
      this.view[`btn_${name}`].visible = type !== chosen;
      this.view[`selectBox_${name}`].visible = type === chosen;
    }
    new Rqst11005(chosen).send();
  }

  private _showType(type: number) {
    // The red dots ask for all types.
    if (type !== this._chosen) return;
    const fashions = model.getfashionVosByType(type) ?? [];
    const isNew = type !== this._type;
    this._type = type;
    // Only a new type is sorted, so that no fashion jumps away as it is activated.
    if (isNew) fashions.sort((a, b) => b.state - a.state);
    // Found after the sorting, because it is a position in the sorted list. A repeated reply keeps
    // the player's selection.
    const index = isNew ? this.getActiveIndex(type, fashions) : this._strip.selectedIndex;
    this._strip.array = fashions;
    this._strip.selectedIndex = index;
    // Called outright, so that the details are redrawn even if the index is the same as before, as
    // after an activation.
    this.onSelectFashionHandler();
  }

  /** Where a type opens: at what its red dot is lit for, else at the first. */
  private getActiveIndex(type: number, fashions: Base_fashionVo[]): number {
    if (!RoleModel.instance.isLit(UIEnum.FASHION, fashionTab(type))) return 0;
    // findIndex gives -1 if nothing can be activated, and the first fashion is taken instead.
    return Math.max(
      0,
      fashions.findIndex((one) => model.canActivate(one)),
    );
  }

  private _step(by: number) {
    const { length, selectedIndex } = this._strip;
    // Forwards it wraps, backwards it stops: of 5 fashions, 4 + 1 leads to 5 % 5 = 0, while 0 - 1
    // is held at 0. An empty list is left out, as a remainder by 0 is NaN.
    if (length) this._strip.selectedIndex = Math.max(0, selectedIndex + by) % length;
  }

  private onSelectFashionHandler() {
    const fashion = this._strip.selectedItem;
    if (!fashion) return;
    const { list_sx2, btn_jh } = this.view;
    // Lines are parted by '|' and name from value by '+': 'a+1|b+2' becomes ['a', '1'] and ['b',
    // '2'].
    const lines = fashion.instruction.split('|').map((line) => line.split('+') as [string, string]);
    showAttributes(list_sx2, lines, { sign: '+' });
    const isWorn = fashion.state === 1 && user.getFashionIdByPos(fashion.type) === fashion.id;
    btn_jh.label = LanguageManager.getLang(
      isWorn ? captions.WORN : fashion.state ? captions.WEAR : captions.ACTIVATE,
    );
    btn_jh.disabled = isWorn;
    // One before the selected, so that its left neighbour stays in reach: index 4 scrolls to 3,
    // index 0 to 0.
    this._strip.scrollTo(Math.max(0, this._strip.selectedIndex - 1));
    this.addFashionImage(fashion);
    this.addFashionCondition();
  }

  private addFashionImage({ id, type }: Base_fashionVo) {
    // Indexed by type - 1, so the order of the folders must follow the type numbers: type 2 takes
    // the wing's.
    const folder = [GameConfig.playerPath, GameConfig.wingPath, GameConfig.mountPath][type - 1];
    this._body.loadAction(`${folder}${user.getUserSkin(id, type, ownSex())}_ui.atlas`);
  }

  private addFashionCondition() {
    const fashion = this._strip.selectedItem;
    const { box_xh, img_icon, lb_sx } = this.view;
    // Set before the return below, so that the price is hidden without a selection too; an
    // activated fashion has none to show.
    box_xh.visible = fashion?.state === 0;
    if (!fashion) return;
    img_icon.skin = goods.icon(fashion.price);
    lb_sx.text = `X ${fashion.prop_num}`;
    showShortage(lb_sx, !model.canPay(fashion));
  }

  private _ownedChanged() {
    // The cells' dots depend on what the player can pay, so they are redrawn along with the price.
    this._strip.refresh();
    this.addFashionCondition();
  }

  private btn_jh_Handler() {
    const fashion = this._strip.selectedItem;
    // An activated fashion passes without a look at its price; for another, canPay tells what is
    // short and nothing is sent.
    if (!fashion || !(fashion.state || model.canPay(fashion, true))) return;
    new Rqst11006(fashion.state ? FashionAction.WEAR : FashionAction.ACTIVATE, fashion.id).send();
  }

  private updateView() {
    showTotals(this.view.list_sx1, model.allNatures);
    this.addFashionCondition();
  }

  private updateRedDot(module: string) {
    if (module !== UIEnum.FASHION && module !== UIEnum.ROLE) return;
    for (const [type, name] of TYPES)
      showDot(this.view[`box_${name}`], RoleModel.instance.isLit(UIEnum.FASHION, fashionTab(type)));
  }
}
