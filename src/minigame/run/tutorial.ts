/** The stages of the guided first run: panels that wait for the player, and ways to run between them. */

/** Seconds for which a new panel takes no answer, so that nobody taps it away unread. */
export const PANEL_WAIT = 0.5;

/** Messages by stage, for fingers and for keys. */
export const PANELS = new Map<number, { mobile: number; other: number }>([
  [1, { mobile: 0, other: 0 }],
  [2, { mobile: 1, other: 1 }],
  [3, { mobile: 2, other: 3 }],
  [5, { mobile: 4, other: 5 }],
  [7, { mobile: 6, other: 7 }],
  [9, { mobile: 8, other: 9 }],
  [11, { mobile: 10, other: 11 }],
  [13, { mobile: 12, other: 12 }],
]);

/** Distance at which the road stops again, by stage. */
export const STOPS = new Map<number, number>([
  [4, 14],
  [6, 33.5],
  [8, 38],
  [10, 43],
  [12, 62],
]);

/** Stages left by a tap on the panel. */
export const TAPPED_STAGES = [0, 1, 2, 13];

/** Which move each stage teaches. */
export const HINTS = new Map<number, 'jump' | 'right' | 'left' | 'slide'>([
  [3, 'jump'],
  [5, 'right'],
  [7, 'left'],
  [9, 'left'],
  [11, 'slide'],
]);
