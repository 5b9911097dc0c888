/** Stage one: everything up to the game itself, which it fetches once the player is in. */
import { ChoiceGeneral } from './account/ChoiceGeneral';
import { CreatRole } from './account/CreatRole';
import { GameLoading } from './account/GameLoading';
import { LoadingBar } from './account/LoadingBar';
import { LoginModule } from './account/LoginModule';
import { NoticeView } from './account/NoticeView';
import { SelectServer } from './account/SelectServer';
import { ServerList } from './account/ServerList';
import { GameConfig } from './core/GameConfig';
import { startPage } from './core/startPage';
import { UIEnum } from './core/UIEnum';
import { UIManager } from './core/UIManager';
import { page } from './engine/page';
import { Stage } from './engine/Stage';
import { skins } from './engine/skins';
import { looseSkins } from './layouts/loose';

/** The host that wants to see the whole design on every screen. */
const SHOW_ALL = 8903;

const ground = '#1e0f22';

UIManager.register(UIEnum.REGISTER, LoginModule);
UIManager.register(UIEnum.LOADING_BAR, LoadingBar);
UIManager.register(UIEnum.SELECT_SERVER, SelectServer);
UIManager.register(UIEnum.SERVER_LIST, ServerList);
UIManager.register(UIEnum.NOTICE, NoticeView);
UIManager.register(UIEnum.CREATE_ROLE, CreatRole);
UIManager.register(UIEnum.CHOICE_GENERAL, ChoiceGeneral);

skins.loose = new Set(looseSkins);
await Stage.init({
  width: GameConfig.gameWidth,
  height: GameConfig.gameHeight,
  mode: Number(startPage.partid) === SHOW_ALL ? 'all' : 'height',
  background: ground,
  inspect: page.isLocal || !!startPage.isGM,
});
GameConfig.gameLoading = new GameLoading(() => import('./main'));
