/** Sees to it that every place where a feature registers itself is filled when the game has started. */
import { GameLoading } from './account/login/GameLoading';
import { neighbours } from './account/player/neighbours';
import { GeneralAvatar } from './battle/figures/GeneralAvatar';
import { celebration } from './battle/stages/celebration';
import { game } from './channels/game';
import { type ScreenEntry, screens } from './config/screens';
import { BloodBar } from './core/effects/BloodBar';
import { Global } from './core/Global';
import { UIBase } from './core/screens/UIBase';
import { UIManager } from './core/screens/UIManager';
import { goods } from './core/values/goods';
import { heroNeighbours } from './heroes/heroNeighbours';
import { barNeighbours } from './hud/barNeighbours';
import { GoodsTool } from './items/GoodsTool';
import { sceneNeighbours } from './world/sceneNeighbours';

/** What stands in each place now. */
const places = (): Record<string, unknown> => ({
  ...within({ neighbours, heroNeighbours, sceneNeighbours, barNeighbours, game }),
  'goods.count': goods.count,
  'goods.showPath': goods.showPath,
  'celebration.streakReward': celebration.streakReward,
  'celebration.sutraBonus': celebration.sutraBonus,
  'BloodBar.titleOf': BloodBar.titleOf,
  'GameLoading.timeHeard': GameLoading.timeHeard,
  'GeneralAvatar.talismanOf': GeneralAvatar.talismanOf,
  'Global.enterScene': Global.enterScene,
  'GoodsTool.popups': GoodsTool.popups,
  'UIBase.guide': UIBase.guide,
});

const within = (owners: Record<string, object>) =>
  Object.fromEntries(
    Object.entries(owners).flatMap(([owner, own]) =>
      Object.entries(own).map(([name, value]) => [`${owner}.${name}`, value]),
    ),
  );

/** The bars are made at the start, and never opened by name. */
const BARS: readonly ScreenEntry[] = [screens.TOPUI, screens.BOTTOMUI];

/** The screens on the stage itself belong to the login, which fetches them only when it needs them. */
const isOfGame = (screen: ScreenEntry) => screen.layer && screen.layer !== 'stage' && !BARS.includes(screen);

/** Lets the features join, and throws when a place is left as it was or a screen has no class. */
export function requireAllJoined(join: () => void) {
  const before = places();
  join();
  const after = places();
  const forgotten = [
    ...Object.keys(before).filter((name) => after[name] === before[name]),
    ...Object.values<ScreenEntry>(screens)
      .filter((screen) => isOfGame(screen) && !UIManager.classes.has(screen.name))
      .map(({ name }) => name),
  ];
  if (forgotten.length) throw new Error(`No feature has registered ${forgotten.join(', ')}`);
}
