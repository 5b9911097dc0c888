/** Stage one: everything up to the game itself, which it fetches once the player is in. */
import { fetchFirstFiles, readSettings } from './account/firstFiles';
import { GameLoading } from './account/GameLoading';
import { LoadingBar } from './account/LoadingBar';
import { LoginModule } from './account/LoginModule';
import { NoticeView } from './account/NoticeView';
import { SelectServer } from './account/SelectServer';
import { ServerList } from './account/ServerList';
import { ChannelFlags } from './core/ChannelFlags';
import { GameConfig } from './core/GameConfig';
import { startPage } from './core/startPage';
import { UIEnum } from './core/UIEnum';
import { UIManager } from './core/UIManager';
import { showClickEvent } from './devtools/clickLog';
import { page } from './engine/page';
import { Stage } from './engine/Stage';
import { skins } from './engine/skins';
import { looseSkins } from './layouts/loose';

const ground = '#1e0f22';

UIManager.register(UIEnum.REGISTER, LoginModule);
UIManager.register(UIEnum.LOADING_BAR, LoadingBar);
UIManager.register(UIEnum.SELECT_SERVER, SelectServer);
UIManager.register(UIEnum.SERVER_LIST, ServerList);
UIManager.register(UIEnum.NOTICE, NoticeView);

skins.loose = new Set(looseSkins);
readSettings();
const firstFiles = fetchFirstFiles();
await Stage.init({
  width: GameConfig.gameWidth,
  height: GameConfig.gameHeight,
  // The Meizu host wants to see the whole design on every screen.
  mode: ChannelFlags.isH5MeiZu ? 'all' : 'height',
  background: ground,
  inspect: page.isLocal || !!startPage.isGM,
});
showClickEvent();
GameConfig.gameLoading = new GameLoading(firstFiles, {
  // All layouts lie in one file, so that no later screen fetches its own: one of them brings all.
  layouts: () => import('./layouts/frames/popup'),
  newRole: () => import('./account/newRole'),
  game: () => import('./main'),
});
