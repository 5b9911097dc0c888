import { EventEnum } from '../../core/EventEnum';
import { inRows, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { strengthenUIUI } from '../../layouts/modules/relicUI/relicUIUI';
import { Rqst14005 } from '../../protocol/relic';
import { RelicModel } from './RelicModel';
import { SpiritRow } from './SpiritRow';

const model = RelicModel.instance;

/** The spirits who raise the workshops' output, a grade to a tab. */
export class RelicStrengthMediator extends screen(strengthenUIUI) {
  private readonly _spirits = rows(this.view.list_lb, SpiritRow);

  constructor() {
    super();
    this.view.tab_btn.selectedIndex = 0;
    this.view.tab_btn.selectHandler = Handler.create(this, this._turn);
  }

  override layout() {
    super.layout(true);
  }

  protected override subscribe() {
    this.restDuring([Rqst14005], inRows(this._spirits, 'btn_jh', 'btn_sj'));
    this.hear(EventEnum.RELIC_INFO, this.flushData);
    this.hear(EventEnum.RELIC_STRENGTH, this.flushData);
    this.hear(EventEnum.OWNED_UPDATE, this.flushData);
    this.flushData();
  }

  private _turn() {
    this._spirits.clear();
    this.flushData();
  }

  override flushData() {
    const { items, selectedIndex } = this.view.tab_btn;
    this._spirits.array = model.efficiencyByStar(selectedIndex + 1);
    for (const [index, tab] of items.entries()) showDot(tab, model.isGradeDue(index + 1));
  }
}
