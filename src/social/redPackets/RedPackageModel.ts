import { sumOf } from '../../basics/numbers';
import { RedPackageConfigVo, RedPackageVo } from '../../config/redPackets';
import { Tables } from '../../core/data/Tables';
import { GoodsModel } from '../../items/GoodsModel';
import {
  PACKET_ITEM,
  type Rspd11600,
  type Rspd11601,
  type Rspd11603,
  type StruckRedList,
} from '../../protocol/redPackets';

/** The red packets on offer. */
export class RedPackageModel {
  static readonly instance = new RedPackageModel();

  /** The last list, while its screen is open. */
  redInfos: Rspd11600 | undefined;

  get redPackageDatas(): ReadonlyMap<number, RedPackageVo> {
    return Tables.byId(RedPackageVo);
  }

  get redPackageConfig(): RedPackageConfigVo {
    return Tables.one(RedPackageConfigVo);
  }

  /** How many the player has in the bag to send. */
  get owned(): number {
    const goods = GoodsModel.install;
    const items = [...goods.baseItem.values()].filter(({ type }) => type === PACKET_ITEM);
    return sumOf(items, ({ id }) => goods.getGoodsCount(id));
  }

  /** Whether any packet has a share left, for whomever. */
  getHasTip({ list }: Rspd11600): boolean {
    return list.some(({ type, count }) => count < (this.redPackageDatas.get(type)?.num_max ?? 0));
  }

  /** Those who have grabbed a packet and the gold that is left in it, each against its whole. */
  figuresOf(packet: StruckRedList | undefined): { people: string; gold: string } {
    const type = packet && this.redPackageDatas.get(packet.type);
    return {
      people: `${packet?.count ?? 0}/${type?.num_max ?? 0}`,
      gold: `${packet?.surplus ?? 0}/${type?.yb_max ?? 0}`,
    };
  }

  /** A packet's record is newer than the list: others have grabbed since. */
  recorded({ redId, list }: Rspd11603) {
    for (const packet of this.redInfos?.list.filter(({ id }) => id === redId) ?? []) {
      const whole = this.redPackageDatas.get(packet.type)?.yb_max ?? 0;
      packet.count = list.length;
      packet.surplus = Math.max(0, whole - sumOf(list, ({ num }) => num));
    }
  }

  grabbed({ id, num }: Rspd11601) {
    if (!this.redInfos) return;
    this.redInfos.gain++;
    for (const packet of this.redInfos.list.filter((one) => one.id === id)) {
      packet.count++;
      packet.isGet = 1;
      packet.surplus -= num;
    }
  }
}
