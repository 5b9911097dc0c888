import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { BattlePanelMediator } from './BattlePanelMediator';
import { FightResultFailModule } from './FightResultFailModule';
import { FightResultWinModule } from './FightResultWinModule';

export function join() {
  UIManager.register(UIEnum.BATTLE_PANEL, BattlePanelMediator);
  UIManager.register(UIEnum.FIGHTRESULT_WIN, FightResultWinModule);
  UIManager.register(UIEnum.FIGHTRESULT_FAIL, FightResultFailModule);
}
