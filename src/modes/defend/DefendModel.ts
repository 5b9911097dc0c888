import { DefendConfigVo, DefendDataVo } from '../../config/defend';
import { Tables } from '../../core/data/Tables';
import { OfficeModel } from '../../growth/office/OfficeModel';

/** The cities of the defend copy, one for each rank of office. */
export class DefendModel {
  static readonly instance = new DefendModel();

  get defendDatas() {
    return Tables.byId(DefendDataVo);
  }

  get defendConfigVo(): DefendConfigVo {
    return Tables.one(DefendConfigVo);
  }

  /** The city of the player's office; a rank may have none. */
  get ownCity(): DefendDataVo | undefined {
    return this.defendDatas.get(OfficeModel.instance.currentStep || 1);
  }

  /** The item that passes bring, as a cell takes it. */
  get donation(): [type: number, id: number] {
    const { type, id } = this.defendConfigVo.donate;
    return [type, id];
  }
}
