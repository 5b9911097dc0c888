/** The three free VIP levels: a crown over the level's name. */
import { placed } from '../kit/brush';
import { font } from '../kit/fonts';
import { writeGold } from '../kit/text';
import type { Hour } from '../land/backdrop';
import type { Pictures } from '../picture';
import { poster } from '../scenes/poster';
import { prizes } from '../scenes/prizes';

const offer = (level: number, hour: Hour) =>
  poster(
    { hour, seed: 40 + level, lake: true },
    300,
    (ctx, x, y) => {
      placed(ctx, { x, y: y + 16, stretchX: 0.85 }, prizes.crown);
      // In the title face the I reads as an l.
      writeGold(ctx, `VIP${level}`, x, y + 79, 72, { align: 'center', face: font.bold });
    },
    0.5,
  );

export default {
  'presentvipUI/VIP1.png': offer(1, 'dawn'),
  'presentvipUI/VIP2.png': offer(2, 'dusk'),
  'presentvipUI/VIP3.png': offer(3, 'night'),
} satisfies Pictures;
