import { LoaderManager } from '../../core/data/LoaderManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { Handler } from '../../engine/Handler';
import { SceneModel } from '../SceneModel';

/** The skill effects of the opening story's fight. */
const MAGIC = [23211, 23212, 24310, 23410];
/** Makes the loading screen speak of the story. */
const STORY = 0;

/** What the story's first picture needs. */
export function storyFiles(...more: string[]) {
  const { uiPath, magicPath, otherPath } = GameConfig;
  const files = [
    ...more,
    `${uiPath}dialogueUI.atlas`,
    ...MAGIC.map((res) => `${magicPath}${res}.atlas`),
    `${otherPath}${SceneModel.install.plotConfigVo.map}.jpg`,
    `${uiPath}battleUI.atlas`,
  ];
  return files.filter(LoaderManager.exists).map((url) => ({ url }));
}

/** A new role begins with the story instead of a map: fetches what its fight shows, behind the loading screen. */
export function loadStoryFiles(preview: string) {
  UIManager.show(UIEnum.LOADING_BAR);
  firstProgress(0);
  LoaderManager.load(
    storyFiles(preview),
    Handler.create(undefined, firstComplete),
    Handler.create(undefined, firstProgress, [], false),
  );
}

function firstProgress(fraction: number) {
  TraceUtils.log(`加载剧情：${fraction}`);
  MessageManager.event(EventEnum.LOAD_PROGRESS, [fraction, STORY]);
}

function firstComplete() {
  TraceUtils.log('加载剧情完成');
  UIManager.hide(UIEnum.LOADING_BAR);
}
