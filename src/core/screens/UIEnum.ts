import { type ScreenName, screens } from '../../config/screens';

export type { ScreenName };

type Screens = typeof screens;

/** The names of the screens: `UIManager.show(UIEnum.BAG)`. */
export const UIEnum = Object.fromEntries(
  Object.entries(screens).map(([member, { name }]) => [member, name]),
) as { readonly [M in keyof Screens]: Screens[M]['name'] };

/**
 * What `UIManager.flushdata` hands to each screen's `flushData`; a screen that isn't here takes nothing. A feature
 * adds its own, from the screen's file:
 *
 * ```ts
 * declare module '../../core/screens/UIEnum' {
 *   interface ScreenData {
 *     GAINREWARD: [rewards: StruckReward[]];
 *   }
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature adds its own screens
export interface ScreenData {}

type DataByName = {
  [M in keyof Screens as Screens[M]['name']]: M extends keyof ScreenData ? ScreenData[M] : [];
};

/** The arguments of a screen's `flushData`. */
export type DataOf<N extends ScreenName> = Extract<DataByName[N], unknown[]>;
