import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { QuestionModel } from './QuestionModel';
import { QuestionModule } from './QuestionModule';
import { QuestionProxy } from './QuestionProxy';

export function join() {
  QuestionProxy.instance.init();
  UIManager.register(UIEnum.QUESTION, QuestionModule);
  addDotCheck(UIEnum.QUESTION, () => QuestionModel.instance.updateRedDot());
}
