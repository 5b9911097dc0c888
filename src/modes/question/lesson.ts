/** What the two pop-ups that teach a skill have in common. */
import type { QuestionVo } from '../../config/question';
import { showShortage } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { showGoods } from '../../items/cells/strip';
import { Rqst14204 } from '../../protocol/question';
import { QuestionModel } from './QuestionModel';

type LessonView = Record<'lb_bt' | 'lb_sm' | 'lb_need', Label> & { list_item: Control };

const model = QuestionModel.instance;

export function showLesson(view: LessonView, record: QuestionVo) {
  view.lb_bt.text = record.skill_titile;
  view.lb_sm.text = record.skill_detail;
  view.lb_need.text = `需要友好度${record.lv}级`;
  showShortage(view.lb_need, (model.detailsOf(record.type)?.friendship_lv ?? 0) < record.lv);
  const costs = [record.cost_item, record.cost_money];
  // Whole, as it is paid.
  for (const cell of showGoods(view.list_item, costs, { align: 'center', gap: 40 }))
    cell.setNumLabel(cell.num, `${cell.num}`);
}

/** Asks for the level, or says what is short. Returns whether it asked. */
export function takeLesson(record: QuestionVo | undefined): boolean {
  if (!record || !model.canPay(record, true)) return false;
  new Rqst14204(record.type, record.skill_type).send();
  return true;
}
