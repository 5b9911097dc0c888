/** Fights: what surrounds a fighter, and the panel over the field. */
import { dusk, headRing, roundShield, sideBanner, skipButton, speedButton } from '../parts/fightPanel';
import { standingRing } from '../parts/ring';
import { digits, meter, type Picture, type Pictures } from '../picture';

/**
 * Only the colour differs between the two sides. The size is fixed here, and the ring is centred
 * from the size handed to the drawing.
 */
const ring = (colour: `#${string}`): Picture => ({
  width: 128,
  height: 40,
  draw: (ctx, { width, height }) => standingRing(ctx, width / 2, height / 2, colour),
});

/**
 * The number in a speed button's name is its position, not its speed: btn_js3 is drawn with 4. The
 * anger meter is 8 high against 13 for life and enemy, so these are not interchangeable.
 */
export default {
  'battleUI/img_jdt1.png': meter('anger', 108, 8),
  'battleUI/img_jdt2.png': meter('life', 108, 13),
  'battleUI/img_jdt3.png': meter('enemy', 108, 13),
  'battleUI/ring_own.png': ring('#6FD0E8'),
  'battleUI/ring_foe.png': ring('#F0705A'),
  'battleUI/d1.png': roundShield,
  'battleUI/d2.png': dusk,
  'battleUI/d3.png': sideBanner(['#2E6E9A', '#2A4A7A', '#2A2A54']),
  'battleUI/d4.png': sideBanner(['#B83A34', '#862638', '#4A1A38'], true),
  'battleUI/head.png': headRing,
  'battleUI/xz.png': digits('gold', { glyphs: '0123456789', cell: 36, height: 56 }),
  'battleUI/btn_js1.png': speedButton(1),
  'battleUI/btn_js2.png': speedButton(2),
  'battleUI/btn_js3.png': speedButton(4),
  'battleUI/btn_tg.png': skipButton,
} satisfies Pictures;
