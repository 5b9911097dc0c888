import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { GainRewardModule } from './GainRewardModule';
import { PanelTipModule } from './PanelTipModule';
import { PowerupModule } from './PowerupModule';
import { RenameMediator } from './RenameMediator';
import { UserProxy } from './UserProxy';

/** Joins the player's state to the game: its screens, and the replies that it hears. */
export function joinAccount() {
  UIManager.register(UIEnum.GAINREWARD, GainRewardModule);
  UIManager.register(UIEnum.POWER_UP, PowerupModule);
  UIManager.register(UIEnum.PANEL_TIP, PanelTipModule);
  UIManager.register(UIEnum.RENAME, RenameMediator);
  UserProxy.install.init();
}
