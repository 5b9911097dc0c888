/*
 * Draws a hero's line in the bag from its entry and its table record. Where the hero stands in the
 * team decides which one of three marks can be seen. The button and the tap on the line send the
 * same request with the entry's id; only the purpose differs.
 */
import type { GeneralBaseVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { GameConfig } from '../../core/GameConfig';
import { build, type LayoutOf } from '../../engine/build';
import { generalUIUI } from '../../layouts/modules/bagUI/rows';
import { HeroPurpose, Rqst10902 } from '../../protocol/heroes';
import { GoodsModel } from '../GoodsModel';
import { Standing, standingOf } from '../Team';
import { BagRow } from './BagRow';

const texts = { POWER: 27, TRAIN: 52 };

/** A hero: a tap shows its details, the button leads to its training. */
export class BagGeneralRender extends BagRow<LayoutOf<typeof generalUIUI>, GeneralBaseVo> {
  protected readonly canAct = true;

  constructor() {
    const view = build(generalUIUI);
    super(view, view.btn_yc, LanguageManager.getLang(texts.TRAIN));
    this.cell.enabledTip(false);
  }

  protected updateView() {
    const { view, entry, record } = this;
    const { team } = GoodsModel.install;
    // Slot 9 gives `ASSIST`; slot 0, or no team yet, gives `BENCH`.
    const standing = standingOf(team, entry.id);
    view.lb_lv.text = `Lv.${entry.lv}`;
    view.lb_zdl.text = LanguageManager.getLang(texts.POWER) + entry.pow;
    view.img_sx.skin = `${GameConfig.iconPath}general/sx${record.faction}.png`;
    view.img_zy.skin = `${GameConfig.iconPath}general/zy${record.career}.png`;
    view.img_zt.visible = standing === Standing.LINEUP;
    view.img_xz.visible = standing === Standing.ASSIST;
    // This reads the bonds that `setNeedCurKarmaIdArr` collected, so `BagModule` calls that before
    // it fills the list.
    view.lb_xz.visible = standing === Standing.BENCH && !!team?.isNeedKarmaByGoodsid(record.id);
  }

  protected override act() {
    new Rqst10902(this.entry.id, HeroPurpose.TRAINING).send();
  }

  protected override open() {
    new Rqst10902(this.entry.id, HeroPurpose.DETAILS).send();
  }
}
