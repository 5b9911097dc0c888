/**
 * Music and sounds, synthesised, in `sound/`:
 * - `<number>.mp3`: music, by the number that maps name; every piece loops;
 * - `<number>.wav`: skills, by the number that skills name, and `preSkillEffect.wav` before a great one;
 * - `upgrade.wav` and `success.wav`: a step of growth, and a milestone;
 * - `tick.wav`, `roll.wav` and `scratch.wav`: a wheel's peg, a die and a scratch card.
 */
import { type Files, type Job, maker } from '../maker';
import { mp3 } from '../sound/mp3';
import { type Piece, play } from '../sound/music';
import { STROKES, strike } from '../sound/strokes';
import { DUEL, FIGHT, GIANT, HEIGHTS, LAMPS, RIVER, ROAD } from '../sound/themes';
import { wav } from '../sound/wav';

type Order = { music: string } | { stroke: string };

/** The keys nearest to the one that skills ring in. */
const [D, E, G] = [293.66, 329.63, 392];

export const MUSIC: Record<string, Piece> = {
  // Five stretches of the road, the last the most solemn
  1: { theme: ROAD, key: D, pace: 88, beat: 'walk', full: 0.8 },
  2: { theme: RIVER, key: G, pace: 80, beat: 'soft', full: 0.7 },
  3: { theme: HEIGHTS, key: E, pace: 80, beat: 'soft', full: 0.5 },
  4: { theme: RIVER, key: D, pace: 92, beat: 'walk', full: 1 },
  5: { theme: LAMPS, key: E, pace: 76, beat: 'soft', full: 0.9 },
  // The practice slope, the battlefield, the shooting gallery
  6: { theme: ROAD, key: E, pace: 96, beat: 'walk', full: 0.6 },
  7: { theme: FIGHT, key: G / 2, pace: 108, beat: 'fight', full: 0.5 },
  8: { theme: RIVER, key: G, pace: 116, beat: 'walk', full: 0.9 },
  // Fights, duels, bosses
  11: { theme: FIGHT, key: D, pace: 124, beat: 'fight', full: 0.8 },
  12: { theme: DUEL, key: D, pace: 116, beat: 'fight', full: 0.6 },
  13: { theme: GIANT, key: D, pace: 126, beat: 'fight', full: 1 },
  // The night on which the first lamp is lit
  14: { theme: LAMPS, key: D, pace: 66, beat: 'none', full: 0.6 },
};

export default maker<Order>({
  jobs: () => [
    ...Object.keys(MUSIC).map((music): Job<Order> => ({ name: `${music}.mp3`, args: { music } })),
    ...Object.keys(STROKES).map((stroke): Job<Order> => ({ name: `${stroke}.wav`, args: { stroke } })),
  ],

  make: async (order): Promise<Files> =>
    'music' in order
      ? { [`sound/${order.music}.mp3`]: await mp3(play(MUSIC[order.music])) }
      : { [`sound/${order.stroke}.wav`]: wav(strike(STROKES[order.stroke])) },
});
