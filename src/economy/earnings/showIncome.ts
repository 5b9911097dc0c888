import type { PrivilegeVo } from '../../config/cards';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import type { offlineUIUI } from '../../layouts/modules/earningsUI/earningsUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { PrivilegeModel } from '../cards/PrivilegeModel';

type IncomeView = Pick<
  LayoutOf<typeof offlineUIUI>,
  'img_exp' | 'lb_sl1' | 'img_yl' | 'lb_sl2' | 'img_tq1' | 'img_tq2'
>;

const cards = PrivilegeModel.instance;

/** Shows two amounts, and the cards that raise them: grey while they aren't held. */
export function showIncome(view: IncomeView, { exp, coin }: { exp: number; coin: number }) {
  view.img_exp.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.EXP);
  view.img_yl.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.COIN);
  view.lb_sl1.text = exp;
  view.lb_sl2.text = coin;
  showBadge(view.img_tq1, cards.monthPrivilegeVo);
  showBadge(view.img_tq2, cards.superPrivilegeVo);
}

function showBadge(badge: Control, card: PrivilegeVo) {
  badge.gray = !cards.holds(card.id);
  badge.getChildByName<Label>('lb_state')!.text = badge.gray ? '未开通' : '已生效';
}
