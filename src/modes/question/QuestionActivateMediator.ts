/*
 * Shows one lesson record, draws it again when camp details arrive, and closes once `takeLesson`
 * reports success.
 */
import type { QuestionVo } from '../../config/question';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { jihuopopUI } from '../../layouts/copyUI/questionUI/popups';
import { showLesson, takeLesson } from './lesson';

/** Learns a camp's skill. */
export class QuestionActivateMediator extends screen(jihuopopUI) {
  private _record: QuestionVo | undefined;

  override flushData(record: QuestionVo) {
    this._record = record;
    this._draw();
    this.onTap(this.view.btn_jh, this._learn, record);
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.QUESTION_DETAILS, this._draw);
  }

  private _draw() {
    if (this._record) showLesson(this.view, this._record);
  }

  private _learn(record: QuestionVo) {
    // A falsy result leaves the popup open with the same record, so the player can tap again.
    if (takeLesson(record)) this.hide();
  }
}
