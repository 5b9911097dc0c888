/*
 * Connects the server's forge replies to the model and to the screens. Nothing is heard until init
 * has registered the handlers. Where a reply changes the model, that comes before the event,
 * because listeners read the model as soon as they hear it.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import {
  Rqst12800,
  Rspd12800,
  Rspd12801,
  Rspd12802,
  Rspd12803,
  Rspd12804,
  Rspd12805,
  Rspd12806,
  Rspd12810,
  Rspd12811,
  Rspd12812,
} from '../../protocol/forging';
import { ForgingModel } from './ForgingModel';

/**
 * Adds the arguments of three events to the shared type, so that raising and hearing them is
 * type-checked.
 */
declare module '../../core/EventEnum' {
  interface EventArgs {
    RUNE_INFO: [rune: Rspd12806];
    RUNE_BAG: [bag: Rspd12811];
    EQUIP_RUNE_DETAIL: [runes: Rspd12812];
  }
}

const model = ForgingModel.instance;

/** Hears the forge's replies: each changes the model, and then raises one event. */
export class ForgingProxy {
  static readonly instance = new ForgingProxy();

  init() {
    ClientSocket.addRspd(Rspd12800, this, this.onRspd12800);
    ClientSocket.addRspd(Rspd12801, this, this.onRspd12801);
    ClientSocket.addRspd(Rspd12802, this, this.onRspd12802);
    ClientSocket.addRspd(Rspd12803, this, this.onRspd12803);
    ClientSocket.addRspd(Rspd12804, this, this.onRspd12804);
    ClientSocket.addRspd(Rspd12805, this, this.onRspd12805);
    ClientSocket.addRspd(Rspd12806, this, this.onRspd12806);
    ClientSocket.addRspd(Rspd12810, this, this.onRspd12810);
    ClientSocket.addRspd(Rspd12811, this, this.onRspd12811);
    ClientSocket.addRspd(Rspd12812, this, this.onRspd12812);
  }

  onRspd12800(rspd: Rspd12800) {
    model.updateEquipInfo(rspd);
    MessageManager.event(EventEnum.EQUIP_DATA, rspd.general_id);
    // A hero has no dot until the pieces arrive, so it is worked out again here.
    model.checkRedDot();
  }

  onRspd12801({ equip_list }: Rspd12801) {
    model.updateEquipStrength(equip_list);
    MessageManager.event(EventEnum.EQUIP_STRENGTH);
  }

  onRspd12802(rspd: Rspd12802) {
    model.updateGeneralEquip(rspd);
    MessageManager.event(EventEnum.EQUIP_UPDATE);
    // The new pieces may have no forge records yet. This asks directly and not through the model,
    // so it goes out even while an earlier request is unanswered.
    new Rqst12800(rspd.general).send();
  }

  onRspd12803(rspd: Rspd12803) {
    model.updateEquipRefine(rspd);
    MessageManager.event(EventEnum.EQUIP_REFINE);
  }

  onRspd12804(rspd: Rspd12804) {
    model.updateEquipInlay(rspd);
    MessageManager.event(EventEnum.EQUIP_INLAY);
  }

  onRspd12805(rspd: Rspd12805) {
    // The model adds one hole per reply, so a reply must be handled only once.
    model.addRuneHole(rspd);
    MessageManager.event(EventEnum.RUNE_STATE);
  }

  onRspd12806(rspd: Rspd12806) {
    // Also rearranges the reply's own list by position, so listeners receive it in that order.
    model.addRuneInfo(rspd);
    MessageManager.event(EventEnum.RUNE_INFO, rspd);
  }

  onRspd12810(rspd: Rspd12810) {
    model.updateRuneInfo(rspd);
    MessageManager.event(EventEnum.RUNE_STATE);
  }

  onRspd12811(rspd: Rspd12811) {
    // The model keeps nothing of this reply; listeners get it whole.
    MessageManager.event(EventEnum.RUNE_BAG, rspd);
  }

  onRspd12812(rspd: Rspd12812) {
    MessageManager.event(EventEnum.EQUIP_RUNE_DETAIL, rspd);
  }
}
