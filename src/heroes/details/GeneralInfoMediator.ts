import { GeneralModel } from '../GeneralModel';
import { DetailsScreen } from './DetailsScreen';

/** The details of a hero of the table, whether the player owns one or not. */
export class GeneralInfoMediator extends DetailsScreen {
  override flushData(id: number) {
    const record = GeneralModel.instance.baseVos.get(id);
    if (record) this.present(record);
  }
}
