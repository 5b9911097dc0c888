/*
 * Wires training up: the socket replies are bound first, then the two screens are registered under
 * the ids by which UIManager knows them.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { GeneralTrainModule } from './GeneralTrainModule';
import { TrainingProxy } from './TrainingProxy';
import { UpgradePanelMoudle } from './UpgradePanelMoudle';

export function join() {
  TrainingProxy.instance.init();
  UIManager.register(UIEnum.GENERAL_TRAIN, GeneralTrainModule);
  UIManager.register(UIEnum.UPGRADE_PANEL, UpgradePanelMoudle);
}
