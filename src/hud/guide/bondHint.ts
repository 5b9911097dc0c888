import { TaskModel } from '../../account/player/TaskModel';
import { assign } from '../../basics/assign';
import { GeneralBaseVo } from '../../config/heroes';
import { GuideStep, type GuideVo } from '../../config/tasks';
import { Tables } from '../../core/data/Tables';
import { TraceUtils } from '../../core/TraceUtils';
import { GeneralModel } from '../../heroes/GeneralModel';

const NO_TEXT = ['-1', '0'];

/** Puts the names of a hero and its friend into a step's text, for the step that shows it once both fight. */
export function handOverHint(step: GuideVo) {
  const { promptVos, guideVos } = TaskModel.instance;
  const prompt = promptVos.get(step.id);
  const carrier = guideVos.get(GuideStep.HINT);
  if (step.isPopup || NO_TEXT.includes(step.content) || !prompt || !carrier) return;
  const heroes = GeneralModel.instance;
  const lines = heroes.generalArr.flatMap((hero) => heroes.recordOf(hero)?.reborn ?? []);
  const content = prompt.getContent(
    step.content,
    lines,
    (id) => Tables.byId(GeneralBaseVo).get(id)?.name ?? '',
  );
  assign(carrier, { content, contentID: step.id, isPopup: false });
  step.isPopup = true;
  TraceUtils.log(content, step.id);
}
