/*
 * Presents a single hero from the queue and picks buttons and headings by where that hero came
 * from. RecruitModel's type must still be set when the screen subscribes, since it decides between
 * the summon-again box and a plain confirm button, and the count and the repeated request read it
 * too. HeroArrival runs the presentation on this view; it is started once the listeners are in
 * place and stopped when the screen lets go.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { recruitshowUI } from '../../layouts/popupUI/recruitUI/results';
import { Rqst11103 } from '../../protocol/mall';
import { GREAT, HeroArrival } from './HeroArrival';
import { RecruitModel, ResultType } from './RecruitModel';
import { freeSummons, sendSummons, ticketsFor } from './summons';

const SUMMONS_LEFT = 141;

const model = RecruitModel.instance;

/** One hero who has come. After a single summons the next can be called from here. */
export class RecruitGodMediator extends screen(recruitshowUI) {
  private readonly _arrival = new HeroArrival(this.view);

  protected override subscribe() {
    const { btn_qd, btn_fh, btn_zc, box_btn, img_bt, box_great, box_came } = this.view;
    // NORMAL (1) and SENIOR (2) lie below TEN (3) and count as single; TAVERN (4) and REWARD (6)
    // do not. The order of the numbers in ResultType matters here.
    const isSingle = model.type < ResultType.TEN;
    btn_qd.visible = !isSingle;
    box_btn.visible = isSingle;
    for (const closer of [btn_qd, btn_fh]) this.onTap(closer, () => UIManager.hide(UIEnum.RECRUIT));
    this.onTap(btn_zc, () => sendSummons(model.type));
    this.restDuring([Rqst11103], [btn_zc]);
    // Free summons and tickets change by different events, and the label shows their sum, so both
    // redraw it.
    this.hear(EventEnum.SHOP_TIME_UPDATE, this._drawCount);
    this.hear(EventEnum.OWNED_UPDATE, this._drawCount);
    this._drawCount();
    // This must come before the next two lines, which read box_great.visible. One heading of the
    // three is shown: the great one from GREAT stars up, else img_bt for a single summons or
    // box_came for the rest. No hero counts as zero stars.
    box_great.visible = (this._arrival.start()?.star ?? 0) >= GREAT;
    img_bt.visible = isSingle && !box_great.visible;
    box_came.visible = !isSingle && !box_great.visible;
  }

  protected override unSubscribe() {
    this._arrival.stop();
  }

  private _drawCount() {
    // With 3 tickets and 1 free summons the label says 4.
    this.view.lb_sl.text = LanguageManager.getLang(
      SUMMONS_LEFT,
      ticketsFor(model.type) + freeSummons(model.type),
    );
  }
}
