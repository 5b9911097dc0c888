/*
 * Runs the treasure hunt on the chase of DrawPage, but with requests and replies of its own. The
 * server tells how many hunts are left, both when asked and with each result; that count goes into
 * _time before the tickets and the dot are brought up to date. The ids that were won then go to
 * reveal, which starts the chase for a single prize.
 */
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { showItemCost } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { showGoods } from '../../items/cells/strip';
import { treasureUIUI } from '../../layouts/actdailyUI/drawPages';
import { HUNT_CORNERS, huntPlaces } from '../../layouts/chanceUI/places';
import { Rqst14310, type Rspd14310 } from '../../protocol/activities';
import { DrawType, draws, Rqst14311, type Rspd14311 } from '../../protocol/chance';
import { ActivityModel } from '../activity/ActivityModel';
import { DrawPage } from './DrawPage';
import { PrizeCell } from './GamePage';

/** The treasure hunt: a ring of prizes around a winged chest, and a few hunts a day. */
export class DailyTreaMediator extends DrawPage<typeof treasureUIUI> {
  protected readonly _buttons = [this.view.btn_xb, this.view.btn_dcxb] as const;
  private readonly _body = this.view.spr_show.addChild(PartBase.create());
  /** Hunts left today. */
  private _time = 0;

  constructor(container: Control) {
    // Here the light runs from cell to cell. From the 121st step on it stops as soon as it meets
    // its target, which takes one more round at most.
    super(treasureUIUI, container, { cells: huntPlaces.length, turn: 60, end: 120 });
    this._body.loadAction(`${GameConfig.wingPath}3103_ui.atlas`);
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.TREA_INFO, this.update);
    this.hear(EventEnum.TREA_RESULT, this._hunted);
    // Prizes beyond the ring are left out, as there is no holder for them. The index starts at 0
    // but cells at 1, hence the + 1; corner cells take another form.
    for (const [index, { reward }] of this._prizes.slice(0, huntPlaces.length).entries())
      showGoods(
        this.holderOf(index + 1),
        [reward],
        HUNT_CORNERS.includes(index + 1) ? { form: PrizeCell } : {},
      );
  }

  protected override ask() {
    new Rqst14310().send();
  }

  protected override draw(type: number) {
    // If this check fails, no request is sent and no game begins.
    if (TipManager.checkGoodShowPanel(this._config.cost.id, draws[type].tickets))
      this.play(new Rqst14311(type));
  }

  protected holderOf(cell: number) {
    return this.view[`spr_${cell}`];
  }

  protected light(cell: number) {
    // Place 0 belongs to cell 1.
    this.view.img_xzk.pos(...huntPlaces[cell - 1]).visible = true;
  }

  protected updateNum() {
    showItemCost(this.view.lb_xb, this._config.cost.id, draws[DrawType.ONCE].tickets);
    showItemCost(this.view.lb_xb10, this._config.cost.id, draws[DrawType.TEN].tickets);
    // _time is 0 until the first reply, so the dot stays off at first even when there are tickets.
    this.setDot(this._tickets > 0 && this._time > 0);
  }

  private update({ surpuls }: Rspd14310) {
    // Goes first because updateNum reads _time for the dot.
    this._showLeft(surpuls);
    this.updateNum();
  }

  private _hunted({ surplus, id_list }: Rspd14311) {
    ActivityModel.instance.treatime = surplus;
    // Has to precede reveal, which calls updateNum and would otherwise set the dot by the old
    // count.
    this._showLeft(surplus);
    this.reveal(id_list);
  }

  private _showLeft(hunts: number) {
    this._time = hunts;
    this.view.lb_num.text = `${hunts}/${this._config.count_limit}`;
  }
}
