import { NatureEnum } from '../../core/values/NatureEnum';
import type { StruckGoodsAddInfo } from '../../protocol/records';
import { SoulEquipModel } from './SoulEquipModel';

/** Rolled percentages differ by less than a whole one. */
const DECIMALS = 1;

/** How a refined attribute is shown; without one, how the empty line is. */
export function refinedLine(line: StruckGoodsAddInfo | undefined) {
  const { natureVos, config } = SoulEquipModel.install;
  const { add_module: type = 0, add_num: amount = 0 } = line ?? {};
  const record = natureVos.get(type) ?? natureVos.get(0)!;
  const quality = record.id && record.getQuality(amount);
  return {
    record,
    quality,
    colour: config.quality[quality],
    value: NatureEnum.getNatureValue(type, amount, DECIMALS),
    /** Of the highest value that can be rolled. */
    share: record.id && amount / record.quality_5,
  };
}
