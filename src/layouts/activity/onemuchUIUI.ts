/** The machine with five reels. */
import { MACHINE, REELS, STRIP } from '../chanceUI/places';
import { at, button, foot, goldTitle, line, POPUP_WIDTH, picture, popup, stack, text, words } from '../kit';
import { piece } from '../kit/piece';
import { activityBanner, timeLeft } from './parts';

/**
 * The sheet names the digits in the order in which they stand in the picture. The label for the
 * highest gain uses the same order with another skin.
 */
const DIGITS = { skin: 'chanceUI/reel.png', sheet: '0123456789' };

/** A turn has eleven cells, so two zeros follow the 9; the digits before and after hide the seam. */
const TURN = '0012345678900123';
/** The 1 is the third cell, and stands in the middle of the window when the reel rests. */
const TOP = REELS.height / 2 - STRIP.rest - 2.5 * STRIP.cell;

/**
 * Builds one window from a strip that moves and a glass that stays. The index counts from 0, the
 * names from 1: reel 0 holds box_1.
 */
function reel(index: number) {
  // TOP, the strip's own STRIP.rest and two and a half cells add up to half the window, the middle
  // of the 1. Eleven cells further on is another 1, also between a 0 and a 2, so a strip can jump
  // back by a whole turn without a visible change.
  const digits = piece('FontClip', '', { ...DIGITS, value: TURN, direction: 'vertical', x: 0, y: TOP });
  const strip = piece<'Box', [`box_${number}`, 'Box']>(
    'Box',
    `box_${index + 1}`,
    { x: 0, y: STRIP.rest },
    { child: [digits] },
  );
  // It comes after the strip, so it lies over the digits.
  const glass = at(0, 0, picture('', 'chanceUI/glass.png', REELS.width, REELS.height));
  return at(
    REELS.x + index * REELS.step,
    REELS.y,
    stack({ width: REELS.width, height: REELS.height }, strip, glass),
  );
}

const best = piece<'FontClip', ['fc_num', 'FontClip']>('FontClip', 'fc_num', {
  skin: 'chanceUI/digits.png',
  sheet: DIGITS.sheet,
  spaceX: -6,
  height: 48,
});

/**
 * The reels follow the picture of the machine and so lie on it. Their places come from REELS,
 * relative to the corner of the MACHINE stack; the title at 26 and the line at 278 are set by hand
 * and must be moved with the picture.
 */
export const onemuchUIUI = popup(
  '一掷千金',
  activityBanner(
    '好运连连',
    { hour: 'night', seed: 125, lake: true, prize: 'ingots', width: POPUP_WIDTH, height: 200 },
    words('投入咒石摇一次，返还的只多不少，最高翻倍，每期可摇七次', 'light', {
      lines: 2,
      leading: 0,
      fontSize: 20,
    }),
    timeLeft(),
  ),
  stack(
    MACHINE,
    at(0, 0, picture('', 'chanceUI/machine.png', MACHINE.width, MACHINE.height)),
    at(
      0,
      26,
      line(
        { width: MACHINE.width, justify: 'center' },
        goldTitle('最高可得', 36),
        picture('img_hb2', '', 44),
        best,
      ),
    ),
    ...Array.from({ length: REELS.count }, (_, index) => reel(index)),
    at(0, 278, text('lb_yao', 'light', { width: MACHINE.width, align: 'center' })),
  ),
  line({ justify: 'center', gap: 4 }, text('lb_xy', 'name'), picture('img_hb1', '', 36)),
  foot(button('btn_buy', '摇一摇', 'grand', 'great')),
);
