/*
 * Offers the level after a given record and requests it on a tap. New camp details move the popup
 * on to the following level, and it hides when there is none.
 */
import type { QuestionVo } from '../../config/question';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { shengjipopUI } from '../../layouts/copyUI/questionUI/popups';
import { Rqst14204 } from '../../protocol/question';
import { showLesson, takeLesson } from './lesson';
import { QuestionModel } from './QuestionModel';

const model = QuestionModel.instance;

/** Raises a skill level by level. It stays open, always with the price of the next one. */
export class QuestionUpgradeSkillMediator extends screen(shengjipopUI) {
  private _next: QuestionVo | undefined;

  override flushData(record: QuestionVo) {
    // A record of level 3 leads to the offer of level 4.
    this._next = model.after(record);
    if (!this._next) return this.hide();
    showLesson(this.view, this._next);
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.QUESTION_DETAILS, this._refill);
    this.restDuring([Rqst14204], [this.view.btn_sj]);
    this.onTap(this.view.btn_sj, this._raise);
  }

  private _refill() {
    // Without details the skill would count as unlearned, and `skillAt` would fall back to level 1
    // and wrongly offer level 2.
    if (!this._next || !model.detailsOf(this._next.type)) return;
    const reached = model.skillAt(this._next.type, this._next.skill_type);
    if (reached) this.flushData(reached);
  }

  private _raise() {
    takeLesson(this._next);
  }
}
