/** Fights: what surrounds a fighter. */
import { standingRing } from '../parts/ring';
import { meter, type Picture, type Pictures } from '../picture';

const ring = (colour: `#${string}`): Picture => ({
  width: 128,
  height: 40,
  draw: (ctx, { width, height }) => standingRing(ctx, width / 2, height / 2, colour),
});

export default {
  'battleUI/img_jdt1.png': meter('anger', 108, 8),
  'battleUI/img_jdt2.png': meter('life', 108, 13),
  'battleUI/img_jdt3.png': meter('enemy', 108, 13),
  'battleUI/ring_own.png': ring('#6FD0E8'),
  'battleUI/ring_foe.png': ring('#F0705A'),
} satisfies Pictures;
