import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { heroNeighbours } from '../../heroes/heroNeighbours';
import { SoulEquipCountChoice } from './SoulEquipCountChoice';
import { SoulEquipModel } from './SoulEquipModel';
import { SoulEquipModule } from './SoulEquipModule';
import { SoulEquipProxy } from './SoulEquipProxy';

export function join() {
  UIManager.register(UIEnum.SOULEQUIP, SoulEquipModule);
  UIManager.register(UIEnum.SOULEQUIP_COUNTCHOICE, SoulEquipCountChoice);
  SoulEquipProxy.install.init();
  addDotCheck(UIEnum.SOULEQUIP, () => SoulEquipModel.install.updateTip());
  heroNeighbours.soulEquip = SoulEquipModel.install;
}
