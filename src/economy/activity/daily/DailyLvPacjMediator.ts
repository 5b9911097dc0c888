/*
 * Sells level packs through OfferPage, which gets its list from the UPGRADE_REWARD reply. One
 * packet serves both needs: with INFO it asks for the list, with a pack's id it buys that pack.
 */
import type { ServiceMallVo } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import type { Control } from '../../../engine/controls/Control';
import { lvpackageUI } from '../../../layouts/actdailyUI/claimPages';
import { INFO, Rqst14306, type Rspd14306 } from '../../../protocol/activities';
import { type Offer, OfferPage, type OfferRow } from '../OfferPage';

const AT_LEVEL = 285;

/** Packs that are sold once, each from its level on. */
export class DailyLvPacjMediator extends OfferPage<typeof lvpackageUI> {
  constructor(container: Control) {
    super(lvpackageUI, container);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPGRADE_REWARD, this.updateView);
    this.setDot(false);
  }

  protected override ask() {
    new Rqst14306(INFO).send();
  }

  protected override buy({ id }: ServiceMallVo) {
    new Rqst14306(id).send();
  }

  /**
   * The caption is set after the shared drawing, so that the level is what remains in lb_bt
   * whatever was written there before.
   */
  protected override drawOffer(row: OfferRow, offer: Offer) {
    super.drawOffer(row, offer);
    row.lb_bt.text = LanguageManager.getLang(AT_LEVEL, offer.vo.lv);
  }

  private updateView({ list }: Rspd14306) {
    this.showOffers(list);
  }
}
