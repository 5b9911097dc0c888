import type { QuestionVo } from '../../config/question';
import { screen } from '../../core/screens/screen';
import { jihuopopUI } from '../../layouts/copyUI/questionUI/popups';
import { showLesson, takeLesson } from './lesson';

/** Learns a camp's skill. */
export class QuestionActivateMediator extends screen(jihuopopUI) {
  override flushData(record: QuestionVo) {
    showLesson(this.view, record);
    this.onTap(this.view.btn_jh, this._learn, record);
    this.show();
  }

  private _learn(record: QuestionVo) {
    if (takeLesson(record)) this.hide();
  }
}
