/** The limited window's games: the wheel, the dice board, scratch cards and peaches. */
import { activityPage, activityTab, timeLeft } from '../activity/parts';
import { around, board, boardFoot, gameBanner, highlight, prizeHolders } from '../chanceUI/parts';
import {
  BEAM,
  BOARD,
  CARD,
  CARD_RIM,
  COLUMNS,
  peachPlaces,
  placeIn,
  squarePlaces,
  WHEEL,
  wheelPlaces,
} from '../chanceUI/places';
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
  list,
  part,
  picture,
  popup,
  row,
  space,
  stack,
  strip,
  value,
  words,
} from '../kit';
import { piece } from '../kit/piece';

/**
 * For pictures that lie over other things: they take no taps themselves, so what is beneath can
 * still be reached.
 */
const UNTOUCHED = { mouseEnabled: false };
/**
 * A pair, because around takes the point whole while at needs it spread into x and y.
 */
const HUB = [WHEEL.x, WHEEL.y] as const;

/** A button that is all picture. */
const pictureButton = <N extends string>(name: N, skin: string, size: number) =>
  piece<'Button', [N, 'Button']>('Button', name, { skin, stateNum: 1, width: size, height: size });

export const wheelTab = activityTab('幸运转盘', 'ship-wheel', 'plum');
/**
 * The bulbs are centred on the hub by around, but the beam is set down with at, and the fields of
 * BEAM are passed on to its picture. The button measures 144, so taking 72 from each coordinate
 * puts its middle on the hub too.
 */
export const turntableUIUI = activityPage(
  gameBanner(
    '幸运转盘',
    { hour: 'dusk', seed: 119, lake: true, prize: 'wheel' },
    '幸运转盘券通过每日分享排行榜获得，最多可获得1000元宝哦！',
    timeLeft(),
  ),
  board(
    'chanceUI/wheel.png',
    around(HUB, picture('img_deng', 'chanceUI/bulbs.png', 2 * WHEEL.radius, 2 * WHEEL.radius, UNTOUCHED)),
    at(...HUB, picture('img_xzk', 'chanceUI/beam.png', BEAM.width, BEAM.height, { ...BEAM, ...UNTOUCHED })),
    ...prizeHolders(wheelPlaces, () => 80),
    at(WHEEL.x - 72, WHEEL.y - 72, pictureButton('btn_cyg', 'chanceUI/hub.png', 144)),
    boardFoot(
      cost('lb_num', { caption: '拥有：', light: true }),
      button('btn_csg', '抽10个', 'grand', 'wide'),
      cost('lb_muchnum', { caption: '消耗：', light: true }),
    ),
  ),
);

/**
 * Two plates of 184 and a gap of 4 make 372, which fits the row of 380 on the dice board.
 */
const held = <N extends string>(name: N, caption: string) =>
  row(
    { ground: 'plate', width: 184, pad: [2, 4, 2, 4] },
    value(name, caption, { role: 'lightGain', justify: 'center' }),
  );

export const diceTab = activityTab('富甲天下', 'rolling-dices', 'red');
/**
 * Highlight, second mark and pawn share box_state, so moving that one box moves them together. It
 * is 124 square, centred on the first of squarePlaces, and the whole box lets taps through to the
 * prize beneath. The holder for the roll is scaled by 1.3, so its 170 × 190 appears as 221 × 247.
 */
export const richworldUIUI = activityPage(
  gameBanner(
    '富甲天下',
    { hour: 'noon', seed: 115, prize: 'dice' },
    '每日登录送普通骰子，任意充值送遥控骰子（每日最多3个），走到哪格得哪格',
    timeLeft(),
  ),
  board(
    'chanceUI/dice.png',
    ...prizeHolders(squarePlaces, () => 80),
    change(around([310, 262], holder('spr_roll', 170, 190)), { scaleX: 1.3, scaleY: 1.3 }),
    at(120, 408, row({ width: 380, gap: 4 }, held('lb_pt', '普通骰子：'), held('lb_yk', '遥控骰子：'))),
    change(
      around(
        squarePlaces[0],
        stack(
          { name: 'box_state', width: 124, height: 124 },
          highlight('img_xzk', 80),
          hidden(change(highlight('img_rw', 80), { alpha: 0.6 })),
          at(4, -6, picture('img_pawn', 'chanceUI/pawn.png', 56, 76)),
        ),
      ),
      UNTOUCHED,
    ),
    boardFoot(
      button('btn_yy', '掷骰子', 'grand'),
      button('btn_yk', '遥控骰子'),
      button('btn_cz', '充值', 'second'),
    ),
  ),
);

/**
 * The number chooses both name and picture: 4 gives btn_4 with face4.png.
 */
const faces = (...points: number[]) =>
  row({ gap: 36 }, ...points.map((n) => pictureButton(`btn_${n}` as const, `chanceUI/face${n}.png`, 120)));

/**
 * The number in a button's name is also the number of steps its face stands for, so the order of
 * the faces can change but not their names.
 */
export const richworldpopUI = popup(
  '遥控骰子',
  { gap: 20 },
  words('想走几步，就点哪一面', 'message'),
  faces(1, 2, 3),
  faces(4, 5, 6),
  foot(button('btn_qd', '再想想', 'second')),
);

export const previewCellUI = part(stack(holder('spr_item', 68)));

/**
 * Used by the scratch card and the peaches, each call making a new row. The 48 taken from the
 * board's width is the margin of 24 on both sides.
 */
const preview = () =>
  at(
    24,
    24,
    row({ width: BOARD.width - 48, gap: 0 }, words('奖励预览：', 'light'), strip('list_rw', previewCellUI)),
  );

/**
 * The list of covers has no gap; the 4 missing from the picture leave the seam between two covers.
 */
export const coverUI = part(
  stack({ width: CARD.step, height: CARD.step }, picture('img_dd', '', CARD.step - 4)),
);

/**
 * The paper reaches one rim beyond the grid on every side: it starts a rim earlier and is two rims
 * larger. The closed and the open card use the same measure, so one can replace the other without
 * a shift.
 */
const paper = <N extends string>(name: N, skin: string) =>
  at(
    CARD.x - CARD_RIM.x,
    CARD.y - CARD_RIM.y,
    picture(name, skin, COLUMNS * CARD.step + 2 * CARD_RIM.x, COLUMNS * CARD.step + 2 * CARD_RIM.y),
  );

/**
 * Thirteen is the middle of five by five, counted from 1: two full rows of five, then the third
 * cell. With another number of COLUMNS it would have to change.
 */
const CARD_MIDDLE = placeIn(CARD, 13);

/**
 * This tab and the golden one share the page below, which holds a banner for each.
 */
export const scratchTab = activityTab('刮刮乐', 'lot-sticks', 'azure');
export const goldScratchTab = activityTab('豪华刮刮乐', 'lot-sticks', 'gold');
/**
 * The two banners lie in one stack as box_plain and box_gold, neither of them hidden here, so the
 * code that shows the page has to choose. Each leaves a space of 32, and a single box_time is laid
 * over that spot, so there is only one lb_time to keep up. On the board the order matters: the
 * papers come first, then the covers, then what appears above them. The coin lets taps through, or
 * it would block the covers under it.
 */
export const scratchUIUI = activityPage(
  stack(
    stack(
      { name: 'box_plain' },
      gameBanner(
        '刮刮乐',
        { hour: 'noon', seed: 116, lake: true, prize: 'lots' },
        '一张刮刮卡刮开一格，格格有奖且不重复，刮完整张再开大宝箱',
        space(32),
      ),
    ),
    stack(
      { name: 'box_gold' },
      gameBanner(
        '豪华刮刮乐',
        { hour: 'night', seed: 126, prize: 'lots' },
        '一张金刮刮卡刮开一格，格格有奖且不重复，看谁能刮中挚友名帖',
        space(32),
      ),
    ),
    at(28, 134, row({ name: 'box_time', width: 420 }, timeLeft())),
  ),
  board(
    'chanceUI/scratch.png',
    preview(),
    paper('img_close', 'chanceUI/card.png'),
    hidden(paper('img_open', 'chanceUI/card_open.png')),
    hidden(change(around(CARD_MIDDLE, holder('spr_open', 68)), { scaleX: 1.4, scaleY: 1.4 })),
    at(
      CARD.x,
      CARD.y,
      list('list_a', coverUI, {
        gap: 0,
        width: COLUMNS * CARD.step,
        repeatY: COLUMNS,
        vScrollBarSkin: undefined,
        fade: false,
      }),
    ),
    hidden(around(CARD_MIDDLE, stack({ name: 'box_done' }, goldTitle('本期已刮完', 52)))),
    hidden(around(CARD_MIDDLE, holder('spr_show', 68))),
    hidden(around(CARD_MIDDLE, picture('img_ggl', 'chanceUI/coin.png', 64, 64, UNTOUCHED))),
    boardFoot(
      cost('lb_cost', { caption: '拥有：', icon: 'img_hb', light: true }),
      button('btn_qbsy', '全部刮开', 'grand', 'wide'),
      words('点格子刮一格', 'light', { fontSize: 20, width: 154, align: 'center' }),
    ),
  ),
);

/**
 * The last digit tells the state: for peach 3, img_31 is the open one, hidden at first, and img_32
 * the closed one. The casts are there because the type of a joined name can't be told from the
 * number alone.
 */
const peach = (n: number) =>
  stack(
    { name: `box_${n}` as const },
    hidden(picture(`img_${n}1` as `img_${number}`, 'chanceUI/peach_open.png', 124)),
    picture(`img_${n}2` as `img_${number}`, 'chanceUI/peach.png', 124),
  );

export const peachTab = activityTab('蟠桃宴', 'peach', 'jade');
/**
 * Places are counted from 0 and peaches from 1, so the first place holds box_1. The price in the
 * banner is fixed text, while lb_cost is a label of its own; the two have to agree.
 */
export const peachUIUI = activityPage(
  gameBanner(
    '蟠桃宴',
    { hour: 'dawn', seed: 129, lake: true, prize: 'peaches' },
    '活动说明：每消费咒石*2，可开启一个宝箱，获得奖励。',
    row({ name: 'box_time' }, timeLeft()),
  ),
  board(
    'chanceUI/tree.png',
    preview(),
    ...peachPlaces.map((place, index) => around(place, peach(index + 1))),
    boardFoot(
      column(
        { gap: 0 },
        button('btn_qbsy', '全部开启', 'grand'),
        cost('lb_cost', { caption: '每颗：', light: true }),
      ),
    ),
  ),
);
