import type { ArmsVo } from '../../config/arms';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { Purchase } from '../../economy/vip/Purchase';
import { Handler } from '../../engine/Handler';
import { armsCellUI, armsUIUI } from '../../layouts/modules/roleUI/armsUIUI';
import { Rqst12900 } from '../../protocol/arms';
import { showTotals } from '../role/showTotals';
import { ArmsModel } from './ArmsModel';

const captions = { BOUGHT: 311, NOT_BOUGHT: 312 };

const model = ArmsModel.instance;

const skinOf = (tier: ArmsVo) => `${GameConfig.iconPath}arms/${tier.type_num}.png`;

const ArmsCell = rowOf(armsCellUI, (cell, tier: ArmsVo) => {
  cell.img_icon.skin = skinOf(tier);
  cell.lb_name.text = tier.lv_name;
  cell.img_yjh.visible = model.owns(tier);
});

/** The emblems, which are bought in order through the channel's payment. */
export class ArmsModule extends screen(armsUIUI) {
  private readonly _purchase = new Purchase(this.view, () => this._ask());
  private readonly _tiers = rows(this.view.list_icon, ArmsCell);

  constructor() {
    super();
    this._tiers.selectEnable = true;
    this._tiers.selectHandler = Handler.create(this, this.onSelectHandler);
    this.onTap(this.view.btn_1, this.onPageHandler, 1);
    this.onTap(this.view.btn_2, this.onPageHandler, 2);
    this.onTap(this.view.btn_jh, this.activeArms);
  }

  protected override subscribe() {
    this.hear(EventEnum.ARMS_INFO, this._answered);
    this.hear(EventEnum.PAID, this._ask);
    model.clearDot();
    this._draw();
    this._ask();
  }

  private _ask() {
    new Rqst12900(0).send();
  }

  private _answered() {
    this._draw();
    this._purchase.answered(model.next?.payid);
  }

  /** An answer that brings nothing new leaves the player at the tier that they look at. */
  private _draw() {
    showTotals(this.view.list_zsx, model.natures);
    this.moveOnce(model.currentId, () => this.onPageHandler(model.currentPage));
  }

  private onPageHandler(page: number) {
    [this.view.btn_1, this.view.btn_2].forEach((button, index) => {
      button.selected = index + 1 === page;
    });
    this._tiers.array = model.getArmsDatasByIdx(page);
    this._tiers.selectedIndex = model.selectIndex(page);
    this.onSelectHandler();
  }

  private onSelectHandler() {
    const tier = this._tiers.selectedItem;
    if (!tier) return;
    const { lb_wz, list_sx, lb_je, btn_jh } = this.view;
    const isBought = model.owns(tier);
    this.view.img_chosen.skin = skinOf(tier);
    lb_wz.text = tier.lv_name;
    list_sx.text = tier.getNatures().join('\n');
    lb_je.text = `${tier.cost}元`;
    lb_je.visible = !isBought;
    btn_jh.label = LanguageManager.getLang(isBought ? captions.BOUGHT : captions.NOT_BOUGHT);
    btn_jh.disabled = isBought;
  }

  private activeArms() {
    const tier = this._tiers.selectedItem;
    // Real money: nothing is paid before it is known what comes next.
    if (!tier || model.currentId === undefined) return;
    const { next } = model;
    if (tier === next) this._purchase.begin(tier.payid);
    else if (next) TipManager.install.showTip(sharedTips.ANOTHER_FIRST, undefined, `${next.lv_name}纹章`);
  }
}
