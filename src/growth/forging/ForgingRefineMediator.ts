/*
 * Shows a piece's refining level, its present and next bonuses and the materials that raise it,
 * and sends the request to refine. New piece data and changes of owned goods both lead to a full
 * redraw, while choosing another material only renews the expected gain. That gain rests on the
 * missing experience, which the full redraw works out first.
 */
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes, showProgress } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { GoodsModel } from '../../items/GoodsModel';
import { refineItemUI, refineUIUI } from '../../layouts/modules/forgingUI/pages';
import { Rqst12803, type StruckEquipInfo } from '../../protocol/forging';
import { ForgingModel } from './ForgingModel';
import { celebrate, NO_EQUIP_CHOSEN, showCell, showPiece } from './showForge';

const model = ForgingModel.instance;

/** Refining: three materials fill a piece's experience, and every level adds attributes. */
export class ForgingRefineMediator extends screen(refineUIUI) {
  private _info: StruckEquipInfo | undefined;
  /** The experience that the level still lacks. */
  private _missing = 0;
  private readonly _materials = rows(
    this.view.list_item,
    rowOf(refineItemUI, (cell, { id }: { id: number }, index) => {
      cell.lb_name.text = showCell(cell.spr_item, id).data?.name ?? '';
      cell.lb_sl.text = `X${GoodsModel.install.getGoodsCount(id)}`;
      cell.selectBox_xg.visible = index === this.view.list_item.selectedIndex;
    }),
  );

  protected override subscribe() {
    this._materials.selectHandler = Handler.create(this, this._drawGain);
    this.onTap(this.view.btn_sj, this._refine);
    this.hear(EventEnum.OWNED_UPDATE, this._draw);
    // Only celebrates; the new level is drawn when the forge screen hands the piece over again.
    this.hear(EventEnum.EQUIP_REFINE, () => celebrate(this.view.spr_zb));
  }

  override flushData(equipId: string) {
    this._info = model.getEquipById(equipId);
    this._draw();
  }

  private _draw() {
    const { view, _info: info } = this;
    const { pos } = model.recordOf(info?.id ?? '');
    const level = info?.refine_lv ?? 0;
    // False without a piece and at the highest level, and either way the next bonuses and the gain
    // are hidden.
    const hasNext = !!info && level < model.equipConfigVo.enchant_max;
    // The row of the present level holds the experience that leads to the next: position 3 at
    // level 2 reads "3_2".
    const needed = model.equipRefineData.get(`${pos}_${level}`)?.exp ?? 0;
    showPiece(view.spr_zb, info?.id);
    showAttributes(view.list_sx1, model.refineBonuses(pos, level), { decimals: 1 });
    showAttributes(view.list_sx2, model.refineBonuses(pos, level + 1), { decimals: 1 });
    for (const control of [view.img_yl, view.list_sx2, view.lb_tips]) control.visible = hasNext;
    view.pgb_sj.visible = !!info;
    view.box_none.visible = !info;
    if (hasNext) showProgress(view.pgb_sj, info.refine_exp, needed);
    else showProgress(view.pgb_sj, 0, 0, '');
    view.lb_sz.visible = hasNext;
    // With 500 needed and 320 gathered, 180 are missing. Five materials of 50 then show +180 and
    // not +250, while three show +150.
    this._missing = needed - (info?.refine_exp ?? 0);
    this._materials.array = model.equipConfigVo.materials;
    // Keeps the player's material while some of it is owned, else takes the first that is, or 0 if
    // there is none.
    this._materials.selectedIndex = hasNext ? model.refineMaterial(this._materials.selectedIndex) : 0;
    // Called directly, since the missing experience can change while the same material stays
    // chosen.
    this._drawGain();
  }

  private _drawGain() {
    this.view.lb_sz.text = `+${model.refineGain(this._materials.selectedIndex, this._missing)}`;
  }

  /**
   * Checks the piece, then its level, then the material, and sends only if all three allow it. The
   * material is sent counted from 1, while the list counts from 0.
   */
  private _refine() {
    const { selectedItem, selectedIndex } = this._materials;
    if (!this._info) TipManager.install.showTip(NO_EQUIP_CHOSEN);
    else if (this._info.refine_lv >= model.equipConfigVo.enchant_max)
      TipManager.install.showTip(sharedTips.FINEST);
    else if (selectedItem && TipManager.checkGoodShowPanel(selectedItem.id, 1))
      new Rqst12803(this._info.id, selectedIndex + 1).send();
  }
}
