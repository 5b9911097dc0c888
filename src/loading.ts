/** Stage one: everything up to the game itself, which it fetches once the player is in. */
import { fetchFirstFiles, readSettings } from './account/login/firstFiles';
import { GameLoading } from './account/login/GameLoading';
import { LoadingBar } from './account/login/LoadingBar';
import { LoginModule } from './account/login/LoginModule';
import { NoticeView } from './account/login/NoticeView';
import { SelectServer } from './account/login/SelectServer';
import { ServerList } from './account/login/ServerList';
import { fetchChannel, isMiniGame } from './channels/fetchChannel';
import { GameConfig } from './core/GameConfig';
import { ChannelFlags } from './core/host/ChannelFlags';
import { startPage } from './core/host/startPage';
import { looseSkins } from './core/screens/looseSkins';
import { UIEnum } from './core/screens/UIEnum';
import { UIManager } from './core/screens/UIManager';
import { showClickEvent } from './devtools/clickLog';
import { page } from './engine/browser/page';
import { canRunTexts, runModule } from './engine/browser/runModule';
import { skins } from './engine/pictures/skins';
import { Stage } from './engine/Stage';

const ground = '#1e0f22';

// As the start page says of browsers that can't even read this. Safari wouldn't tell it of an error here.
if (!Array.prototype.findLast) {
  page.splash = '这个浏览器太旧了，请更新或换一个浏览器';
  throw new Error('This browser is too old');
}

UIManager.register(UIEnum.REGISTER, LoginModule);
UIManager.register(UIEnum.LOADING_BAR, LoadingBar);
UIManager.register(UIEnum.SELECT_SERVER, SelectServer);
UIManager.register(UIEnum.SERVER_LIST, ServerList);
UIManager.register(UIEnum.NOTICE, NoticeView);

skins.loose = looseSkins;
if (import.meta.hot) await (await import('./devtools/comeBack')).comeBack(import.meta.hot);
readSettings();
const channel = fetchChannel();
const firstFiles = isMiniGame() ? undefined : fetchFirstFiles();
await Stage.init({
  width: GameConfig.gameWidth,
  height: GameConfig.gameHeight,
  // The Meizu host wants to see the whole design on every screen.
  mode: ChannelFlags.isH5MeiZu ? 'all' : 'height',
  background: ground,
  inspect: page.isLocal || !!startPage.isGM,
}).catch((error) => {
  page.splash = '这个浏览器显示不了游戏，请开启硬件加速，或换一个浏览器';
  throw error;
});
showClickEvent();
const folder = import.meta.url.replace(/[^/]*$/, '');
const loader = new GameLoading({
  // All layouts lie in one file, so that no later screen fetches its own: one of them brings all.
  layouts: () => import('./layouts/mainUI/topUIUI'),
  newRole: () => import('./account/login/newRole'),
  game: async (text) => (text && (await canRunTexts()) ? runModule(text, folder) : import('./main')),
  // The build puts the file's name here.
  gameFile: import.meta.hot ? '' : 'GAME_FILE',
});
GameConfig.gameLoading = loader;
// Not awaited here: the adapter's file may itself wait for this one to end.
channel.then((miniGame) => (miniGame ? miniGame.start(loader) : loader.init(firstFiles)));
