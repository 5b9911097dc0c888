/*
 * Takes the server's answers about the beasts, brings the model up to date and passes the news on
 * as events. The model is changed before an event goes out, because the screens read it when they
 * hear one. Where red dots are worked out again, that comes last. Details and rolls are not stored
 * here but handed straight to the listening screens.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import type { StruckGoods } from '../../protocol/records';
import {
  Rspd12700,
  Rspd12701,
  Rspd12702,
  Rspd12703,
  Rspd12704,
  Rspd12705,
  StruckArtifactInfo,
} from '../../protocol/soulEquip';
import { SoulEquipModel } from './SoulEquipModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    SOULEQUIP_ONE_UPDATE: [reply: Rspd12700];
    SOULEQUIP_LEVEL_UPDATE: [reply: Rspd12701];
    SOULEQUIP_NATURE_UPDATE: [reply: Rspd12702];
    /** A material was picked, or left out. */
    SOULEQUIP_COUNT_UPDATE: [entry?: StruckGoods];
  }
}

const model = SoulEquipModel.install;

/** Hears of the beasts. */
export class SoulEquipProxy extends ProxyBase {
  static readonly install = new SoulEquipProxy();

  init() {
    ClientSocket.addRspd(Rspd12700, this, this.onRspd12700);
    ClientSocket.addRspd(Rspd12701, this, this.onRspd12701);
    ClientSocket.addRspd(Rspd12702, this, this.onRspd12702);
    ClientSocket.addRspd(Rspd12703, this, this.onRspd12703);
    ClientSocket.addRspd(Rspd12704, this, this.onRspd12704);
    ClientSocket.addRspd(Rspd12705, this, this.onRspd12705);
  }

  onRspd12700(reply: Rspd12700) {
    this.sendNotification(EventEnum.SOULEQUIP_ONE_UPDATE, reply);
  }

  onRspd12701(reply: Rspd12701) {
    const entry = model.getInfoByID(reply.type);
    // Without an entry there is no level to update, so the answer is dropped.
    if (!entry) return;
    // The header shows the level but not the experience, so it is told only when the level has
    // changed.
    if (entry.lv !== reply.lv) {
      entry.lv = reply.lv;
      this.sendNotification(EventEnum.SOULEQUIP_INFO_UPDATE);
    }
    this.sendNotification(EventEnum.SOULEQUIP_LEVEL_UPDATE, reply);
    model.updateTip();
  }

  onRspd12702(reply: Rspd12702) {
    this.sendNotification(EventEnum.SOULEQUIP_NATURE_UPDATE, reply);
  }

  onRspd12703({ type, general_id }: Rspd12703) {
    const entry = model.getInfoByID(type);
    if (!entry) return;
    entry.general = general_id;
    this.sendNotification(EventEnum.SOULEQUIP_INFO_UPDATE);
  }

  onRspd12704({ list }: Rspd12704) {
    // The list replaces the whole map, so a beast missing from it counts as not activated.
    model.info = new Map(list.map((entry) => [entry.type, entry]));
    this.sendNotification(EventEnum.SOULEQUIP_INFO_UPDATE);
    model.updateTip();
  }

  onRspd12705({ type, lv }: Rspd12705) {
    // Until the list has come, a map with this beast alone would pass for the full list.
    if (!model.info) return;
    model.info.set(type, new StruckArtifactInfo({ type, lv }));
    this.sendNotification(EventEnum.SOULEQUIP_ACTIVE_UPDATE);
    model.updateTip();
  }
}
