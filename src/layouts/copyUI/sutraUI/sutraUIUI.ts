/** The sutra route: three kinds of pages of the road above, and the three fights at hand below. */
import {
  at,
  button,
  change,
  column,
  hidden,
  holder,
  line,
  page,
  paintedStage,
  part,
  picture,
  progress,
  rewards,
  row,
  stack,
  text,
  words,
} from '../../kit';

export const ROUTE = { width: 720, height: 650 };
export const STATION = { width: 130, height: 124 };
const LABEL = 120;

/** The doorsteps of the stations on each kind of page. */
export const stations = {
  1: [
    [84, 520],
    [226, 350],
    [366, 530],
    [506, 360],
    [640, 510],
  ],
  2: [
    [96, 350],
    [270, 520],
    [450, 370],
    [624, 530],
  ],
  3: [
    [80, 370],
    [220, 530],
    [360, 350],
    [500, 520],
    [640, 370],
  ],
} as const;

export type PageKind = keyof typeof stations;

export const backgroundSkin = (kind: PageKind) => `sutraUI/bg${kind}.png`;

function station([x, y]: readonly [number, number], index: number) {
  const number = index + 1;
  const plate = picture('', 'kitUI/plate.png', LABEL, 34, { sizeGrid: '15,15,15,15' });
  return stack(
    { name: `box_${number}`, ...ROUTE },
    at(
      x - STATION.width / 2,
      y - STATION.height,
      picture(`img_jz${number}`, `sutraUI/jz${(index % 3) + 1}.png`, STATION.width, STATION.height),
    ),
    at(x - LABEL / 2, y + 8, plate),
    at(
      x - LABEL / 2,
      y + 8,
      text(`lb_name${number}`, 'light', { width: LABEL, height: 34, align: 'center' }),
    ),
    at(x + 14, y - 48, hidden(picture(`img_bz${number}`, 'sutraUI/bz.png', 50))),
    at(x - 34, y + 44, hidden(picture(`img_kn${number}`, 'sutraUI/bt1.png', 68, 34))),
  );
}

const route = (kind: PageKind) => part(stack(ROUTE, ...stations[kind].map(station)));

export const route1UIUI = route(1);
export const route2UIUI = route(2);
export const route3UIUI = route(3);

const SLOT = 200;

const SLOTS_GAP = 10;

/** A fight: its monster stands on the bar with its mark at the shoulder, and its rewards lie below. */
const slot = <N extends 1 | 2 | 3>(number: N) =>
  column(
    { width: SLOT, gap: 6 },
    holder(`spr_monster${number}` as const, 68),
    row({ ground: 'sunk', height: 88, pad: 0 }, rewards(`img_reward${number}` as const, 68, SLOT - 12)),
    at(116, -6, picture(`img_gk${number}` as const, 'sutraUI/gk1.png', 36)),
  );

export const sutraUIUI = page(
  '取经之路',
  { gap: 10 },
  paintedStage({ height: ROUTE.height }, at(0, 0, holder('spr_route', ROUTE.width, ROUTE.height))),
  text('lb_tips', 'name', { align: 'center', fontSize: 28 }),
  row(
    { gap: SLOTS_GAP },
    at(SLOT / 2, 25, change(progress('pb_jd', { width: 2 * (SLOT + SLOTS_GAP) }), { scaleY: 0.6 })),
    slot(1),
    slot(2),
    slot(3),
  ),
  line(
    { name: 'box_1', justify: 'center', gap: 4 },
    words('通关属性加成：', 'caption'),
    words('攻击'),
    text('lb_sz1', 'gain'),
    words('防御'),
    text('lb_sz2', 'gain'),
    words('生命'),
    text('lb_sz3', 'gain'),
  ),
  row(
    { height: 80 },
    at(10, 12, button('btn_qh', '普通', 'second', 'small')),
    button('btn_sd', '挑战', 'danger', { size: 'wide', width: 280 }),
  ),
);
