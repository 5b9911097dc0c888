/** Sees to it that every place where a feature registers itself is filled when the game has started. */
import { type ScreenEntry, screens } from './config/screens';
import { emptyPlaces } from './core/places';
import { UIManager } from './core/screens/UIManager';

/** The bars are made at the start, and never opened by name. */
const BARS: readonly ScreenEntry[] = [screens.TOPUI, screens.BOTTOMUI];

/** The screens on the stage itself belong to the login, which fetches them only when it needs them. */
const isOfGame = (screen: ScreenEntry) => screen.layer && screen.layer !== 'stage' && !BARS.includes(screen);

/** Throws when a place is left as it was declared or a screen has no class. */
export function requireAllJoined() {
  const withoutClass = Object.values<ScreenEntry>(screens)
    .filter((screen) => isOfGame(screen) && !UIManager.classes.has(screen.name))
    .map(({ name }) => name);
  const forgotten = [...emptyPlaces(), ...withoutClass];
  if (forgotten.length) throw new Error(`No feature has registered ${forgotten.join(', ')}`);
}
