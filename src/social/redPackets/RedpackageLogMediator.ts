/*
 * Shows who took how much of one red packet. `flushData` fills the whole pop-up from a record and
 * opens it, but takes the totals from the stored list, which `RedPackageProxy` has updated by
 * then.
 */
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showMoney } from '../../core/screens/show';
import { grabberUI, redpocketpopUI } from '../../layouts/modules/redpocketUI/redpocketpopUI';
import type { Rspd11603, StruckRedGiftRecord } from '../../protocol/redPackets';
import { MoneyTypeEnum } from '../../protocol/things';
import { showHead } from '../showPerson';
import { RedPackageModel } from './RedPackageModel';

const GrabberRow = rowOf(grabberUI, (row, { name, num }: StruckRedGiftRecord) => {
  row.lb_wjmc.text = name;
  showMoney(row.lb_sl, MoneyTypeEnum.GOLD, num);
});

/** Who got how much of a red packet. */
export class RedpackageLogMediator extends screen(redpocketpopUI) {
  private readonly _rows = rows(this.view.list, GrabberRow);

  override flushData({ headIconId, playerName, list, redId }: Rspd11603) {
    const { view } = this;
    const model = RedPackageModel.instance;
    // The maxima depend on the listed packet's type. If the list was dropped or lacks this id,
    // both figures read `0/0`.
    const { people, gold } = model.figuresOf(model.redInfos?.list.find(({ id }) => id === redId));
    showHead(view.img_head, headIconId);
    view.lb_name.text = playerName;
    view.lb_num.text = people;
    view.lb_yb.text = gold;
    this._rows.array = list;
    this._rows.scrollTo(0);
    this.show();
  }
}
