/*
 * Connects the question mode to the program: its message handlers, its screen, a check that works
 * out the camp dots again, and a reset of gifts and bouts each new day.
 */
import { addDotCheck } from '../../account/player/dotChecks';
import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { QuestionModel } from './QuestionModel';
import { QuestionModule } from './QuestionModule';
import { QuestionProxy } from './QuestionProxy';

export function join() {
  const model = QuestionModel.instance;
  QuestionProxy.instance.init();
  UIManager.register(UIEnum.QUESTION, QuestionModule);
  addDotCheck(UIEnum.QUESTION, () => model.updateCampDots());
  moments.newDay.push(() => model.beginDay());
}
