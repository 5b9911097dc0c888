/** What the summoning tab and the result screens both know of a `SummonType`. */
import { ShopModel, SummonType } from '../../economy/mall/ShopModel';
import { GoodsModel } from '../../items/GoodsModel';
import { Rqst11103 } from '../../protocol/mall';

const model = ShopModel.instance;

export function freeSummons(type: number): number {
  if (type === SummonType.NORMAL) return model.normalTimes;
  return type === SummonType.SENIOR ? model.seniorTimes : 0;
}

export const ticketsFor = (type: number): number =>
  GoodsModel.install.getGoodsCount(model.shopPubBase.get(type)?.item_id ?? 0);

export function sendSummons(type: number) {
  model.recruitType = type;
  new Rqst11103(type, 0).send();
}
