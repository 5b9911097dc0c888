/*
 * Lists the fragments given and received. Opening the screen listens for the log and then asks for
 * it; the reply goes straight to flushData, which fills the rows.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { giftLogRowUI, givelogUIUI } from '../../layouts/modules/jigsawUI/jigsawUIUI';
import { GiftWay, Rqst14104, type Rspd14104, type StruckDebrisLog } from '../../protocol/travel';
import { TravelModel } from './TravelModel';

const texts = { RECEIVED: 256, GIVEN: 257 };

const model = TravelModel.instance;

const LogRow = rowOf(
  giftLogRowUI,
  (row, { type, spliceType, spliceId, time, playerName }: StruckDebrisLog) => {
    // Whatever is not GIVEN reads as received, and the two images follow the same test, so exactly
    // one of them is visible.
    const line = type === GiftWay.GIVEN ? texts.GIVEN : texts.RECEIVED;
    row.img_given.visible = type === GiftWay.GIVEN;
    row.img_received.visible = !row.img_given.visible;
    row.img_icon.skin = model.getSpliceIcon(spliceType, spliceId);
    // The fragment is named by its map's name with its number behind it.
    row.lb_nr.text = LanguageManager.getLang(line, playerName, model.getSpliceName(spliceType) + spliceId);
    // The record's time is in seconds and the formatter gets milliseconds.
    row.lb_time.text = DateUtils.dateFormat('Y-M-D  h:m', time * 1000);
  },
);

/** The fragments that were given and received. */
export class TreasurelogMediator extends screen(givelogUIUI) {
  private readonly _gifts = rows(this.view.list_nr, LogRow);

  protected override subscribe() {
    this.hear(EventEnum.TRAVEL_LOG, this.flushData);
    new Rqst14104().send();
  }

  override flushData({ records }: Rspd14104) {
    this._gifts.array = records;
  }
}
