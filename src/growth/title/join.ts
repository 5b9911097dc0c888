import { neighbours } from '../../account/player/neighbours';
import { BloodBar } from '../../core/effects/BloodBar';
import { TitleModel } from './TitleModel';

export function join() {
  const model = TitleModel.instance;
  neighbours.titles = model;
  BloodBar.titleOf = (id) => model.titleDatas.get(id);
}
