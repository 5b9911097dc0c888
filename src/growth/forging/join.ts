import { addDotCheck } from '../../account/player/dotChecks';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { heroNeighbours } from '../../heroes/heroNeighbours';
import { Rqst12801, Rqst12802, Strengthen, UNUSED, Wear } from '../../protocol/forging';
import { ForgingEquipModule } from './equipment/ForgingEquipModule';
import { pickEquip } from './equipment/pickEquip';
import { ForgingModel } from './ForgingModel';
import { ForgingModule } from './ForgingModule';
import { ForgingProxy } from './ForgingProxy';

const model = ForgingModel.instance;

export function join() {
  ForgingProxy.instance.init();
  UIManager.register(UIEnum.FORGE, ForgingModule);
  UIManager.register(UIEnum.FORGE_EQUIPMENT, ForgingEquipModule);
  addDotCheck(UIEnum.FORGE, () => model.checkRedDot());
  heroNeighbours.forge = {
    rqstGeneralEquips: (heroId) => model.rqstGeneralEquips(heroId),
    checkEquipRed: (piece) => model.checkEquipRed(piece),
    openSlot(hero, index, piece) {
      if (piece) UIManager.flushdata(UIEnum.FORGE_EQUIPMENT, [hero.id, index]);
      else pickEquip(hero.id, index);
    },
    equipAll: (heroId) => new Rqst12802(Wear.BEST, UNUSED, heroId, UNUSED).send(),
    strengthenAll: (heroId) => new Rqst12801(Strengthen.ALL_WORN, heroId).send(),
  };
  // These two also happen on the lineup's screen.
  for (const event of [EventEnum.EQUIP_UPDATE, EventEnum.EQUIP_STRENGTH])
    MessageManager.on(event, model, () => SoundManager.playCue('upgrade'));
}
