/** The tavern: its room, the page with the cards, and the page on which a hero is sealed and stored. */
import type { Entry } from '../../../formats/layout';
import { places } from '../../generalUI/parts';
import {
  at,
  button,
  change,
  column,
  cost,
  foot,
  goldTitle,
  hidden,
  holder,
  line,
  PAGE_WIDTH,
  page,
  part,
  picture,
  row,
  SCREEN,
  stack,
  strip,
  text,
  value,
  words,
} from '../../kit';
import { face, overlay } from '../../mainUI/parts';
import { heroTitle } from '../../popupUI/recruitUI/results';

/**
 * The size of the five cards and of the deck, which must agree for one to stand in for the other.
 */
export const CARD = { width: 160, height: 218 };
/**
 * `PLACES` sets the length of the storage list, but the five `lb_time` texts under it are written
 * out by hand and must be kept in step.
 */
const [SHOWCASE, PLACES] = [5, 5];
const CARD_SKIN = 'searchUI/btn_card.png';
/**
 * Three cards of 160 with gaps of 30 make the width of 540; two rows, the second starting at 238,
 * make the height of 456.
 */
const TABLE = { x: 90, y: 530, width: 540, height: 456 };
const LEFT = (SCREEN.width - PAGE_WIDTH) / 2;
const CENTRED = { align: 'center' } as const;

/**
 * The room alone. What is done in it lies in the two overlays, `searchUIUI` and `recruitUIUI`.
 */
export const tavernUI = page('酒馆', { scene: 'searchUI/img_bg.jpg' });

/**
 * A full-width panel at a given height. The `const` type parameter keeps the children as a tuple,
 * so their names are not lost to the overlay's type.
 */
const shelf = <const C extends readonly Entry[]>(y: number, ...child: C) =>
  at(LEFT, y, column({ ground: 'lacquer', width: PAGE_WIDTH, gap: 4, pad: [12, 20, 16, 20] }, ...child));

function card<N extends string>(name: N, x: number, y: number) {
  const made = face('searchUI', name, x, y, CARD);
  // The skin comes after the spread and so replaces the one that `face` set: all five cards show
  // the same back. Both objects are copied, which leaves what `face` returned untouched.
  return { ...made, props: { ...made.props, skin: CARD_SKIN } };
}

/**
 * The two tip boxes overlap, at y 330 and y 400, and neither starts hidden, so the code behind
 * must choose between them. The second row of cards begins at x 95, half a step of 190, which
 * centres two cards under three. `img_deck` is anchored in its middle at y 758, the centre of the
 * table, and waits hidden.
 */
export const searchUIUI = overlay(
  'searchUIUI',
  shelf(
    118,
    words('今夜可能遇见', 'light', CENTRED),
    strip('list_wj', part(holder('', 80, 106)), { repeatX: SHOWCASE, gap: 30 }),
  ),
  at(
    LEFT,
    330,
    column(
      { name: 'box_tips1', ground: 'plate', width: PAGE_WIDTH, gap: 0, pad: 12 },
      goldTitle('寻访规则', 32),
      words('每次寻访摆出5张英雄卡牌，任翻1张即可招募', 'light', CENTRED),
      words('不满意可花金币再翻，5张中必有可升六星的英雄', 'light', CENTRED),
      text('lb_fps1', 'light', CENTRED),
    ),
  ),
  at(
    LEFT,
    400,
    column(
      { name: 'box_tips2', ground: 'plate', width: PAGE_WIDTH, gap: 0, pad: 10 },
      line(
        { justify: 'center', gap: 4 },
        words('此次酒馆的卡牌，5张中必有1张', 'light'),
        text('lb_pz', 'gold'),
        words('英雄卡牌', 'light'),
      ),
      text('lb_fps2', 'light', CENTRED),
    ),
  ),
  at(150, 660, picture('img_xx', 'searchUI/img_xx.png', 420, 300)),
  at(
    TABLE.x,
    TABLE.y,
    stack(
      { name: 'box_card', width: TABLE.width, height: TABLE.height },
      card('btn_card1', 0, 0),
      card('btn_card2', 190, 0),
      card('btn_card3', 380, 0),
      card('btn_card4', 95, 238),
      card('btn_card5', 285, 238),
    ),
  ),
  at(
    SCREEN.width / 2,
    TABLE.y + TABLE.height / 2,
    hidden(picture('img_deck', CARD_SKIN, CARD.width, CARD.height, { anchorX: 0.5, anchorY: 0.5 })),
  ),
  at(
    0,
    1050,
    foot(
      { width: SCREEN.width },
      button('btn_zm', '招募', 'second', 'wide'),
      button('btn_xx', '寻访', 'grand', 'wide'),
    ),
  ),
);

const STONE = { width: 186, gap: 0, justify: 'start' } as const;
const PLACE = 112;
/**
 * As wide as a storage place, so that a time can stand under its room.
 */
const wait = <N extends string>(name: N) =>
  text(name, 'light', { width: PLACE, fontSize: 20, align: 'center' });

export const storagePlaceUI = part(stack({ width: PLACE, height: 80 }, holder('spr_wj', 80)));

/**
 * `spr_card` and `spr_effect` are holders of size 0, points to which content is attached; the
 * effect comes last and is drawn over the shelves. Mind the crossed numbers: `lb_sl2` goes with
 * `img_icon2`, but `lb_sl3` with `img_icon1`. The chances of 40% and 100% are fixed words that
 * nothing here ties to the real odds.
 */
export const recruitUIUI = overlay(
  'recruitUIUI',
  at(360, 668, holder('spr_card', 0)),
  at(200, 118, change(heroTitle, { scaleX: 0.8, scaleY: 0.8 })),
  at(
    90,
    440,
    hidden(
      row(
        { name: 'box_nobody', ground: 'plate', width: 540, height: 64 },
        words('翻开一张牌，请一位英雄入座', 'lightName', CENTRED),
      ),
    ),
  ),
  at(536, 118, button('btn_cxfp', '重新翻牌', 'second')),
  shelf(
    706,
    value('lb_cs', '招募次数:', { role: 'gold', justify: 'center' }),
    row(
      { align: 'start', gap: 8 },
      column(STONE, holder('spr_item1', 80), value('lb_sl1', '数量:', { role: 'light', justify: 'center' })),
      column(
        STONE,
        holder('spr_item2', 80),
        cost('lb_sl2', { icon: 'img_icon2', light: true }),
        words('40% 概率', 'lightGain', CENTRED),
      ),
      column(
        STONE,
        holder('spr_item3', 80),
        cost('lb_sl3', { icon: 'img_icon1', light: true }),
        words('100% 概率', 'lightGain', CENTRED),
      ),
    ),
  ),
  shelf(
    948,
    words('客房', 'light', CENTRED),
    places('list_wj', storagePlaceUI, PLACES, 1),
    row({ gap: 5 }, wait('lb_time1'), wait('lb_time2'), wait('lb_time3'), wait('lb_time4'), wait('lb_time5')),
  ),
  at(360, 490, holder('spr_effect', 0)),
);
