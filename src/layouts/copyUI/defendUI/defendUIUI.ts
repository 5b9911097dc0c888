/** The defend copy: a city with what its office gives, and the road through its five passes. */
import {
  at,
  attributes,
  button,
  column,
  foot,
  heading,
  hidden,
  holder,
  PAGE_WIDTH,
  page,
  picture,
  round,
  row,
  stack,
  text,
  words,
} from '../../kit';

export const CITY = { width: PAGE_WIDTH, height: 640 };
export const CITY_NAME = { width: 320, height: 76 };
export const PASS = { width: 220, height: 200 };

/** The doorsteps of the five passes, from the outermost up to the keep. */
export const doorsteps = [
  [170, 985],
  [540, 850],
  [180, 690],
  [540, 540],
  [250, 370],
] as const;

export const nameSkin = (city: number) => `defendUI/img_name${city}.png`;
export const mapSkin = (city: number) => `defendUI/map${city}.png`;
/** Three backdrops take turns. */
export const backdropSkin = (city: number) => `defendUI/img_bg${city % 3 || 3}.png`;

export const defendUIUI = page(
  '守城',
  stack(
    CITY,
    picture('img_jz', '', CITY.width, CITY.height),
    at(150, 20, picture('img_name', '', CITY_NAME.width, CITY_NAME.height)),
    at(6, 8, picture('img_xz', '', 140, 126)),
    at(12, 300, round('btn_xz', 'previous', 66)),
    at(542, 300, round('btn_xy', 'next', 66)),
  ),
  stack(
    { height: 220 },
    column(
      { name: 'box_sm' },
      heading('守城所得'),
      row(
        { ground: 'sunk', height: 150 },
        holder('spr_item', 68),
        words('仙缘用于强化仙职本级仙职满了后可除魔下一个区域', 'body', { lines: 3, valign: 'middle' }),
        button('btn_qh', '强化官职', 'second', 'small'),
      ),
    ),
    hidden(column({ name: 'box_sxa' }, heading('官职满级属性'), attributes('list_sx', 6, { columns: 2 }))),
  ),
  foot(button('btn_cm', '前往守城', 'grand', 'great')),
);

function pass<N extends 1 | 2 | 3 | 4 | 5>(number: N) {
  const [x, y] = doorsteps[number - 1];
  return at(
    x - PASS.width / 2,
    y - PASS.height + 16,
    stack(
      { name: `box_${number}` as const, width: PASS.width, height: PASS.height + 36 },
      at(0, 0, picture('', number === 5 ? 'defendUI/keep.png' : 'defendUI/k9.png', PASS.width, PASS.height)),
      at(
        35,
        PASS.height - 6,
        stack(
          { ground: 'plate', width: 150, height: 40, pad: 0 },
          text(`lb_name${number}` as const, 'light', { align: 'center', fontSize: 24 }),
        ),
      ),
      at(62, 74, hidden(picture(`img_fight${number}` as const, 'defendUI/img_zt3.png', 96, 110))),
      at(62, 74, hidden(picture(`img_broken${number}` as const, 'defendUI/img_zt2.png', 96, 110))),
    ),
  );
}

export const LINK = { width: 200, height: 110 };

/** The lanterns that light the road after a pass. */
function link<N extends 1 | 2 | 3 | 4>(number: N) {
  const [[fromX, fromY], [toX, toY]] = doorsteps.slice(number - 1);
  const skin = fromX < toX ? 'defendUI/img_d01.png' : 'defendUI/img_d02.png';
  return at(
    (fromX + toX - LINK.width) / 2,
    (fromY + toY - LINK.height) / 2 - 16,
    hidden(picture(`img_${number}` as const, skin, LINK.width, LINK.height)),
  );
}

export const defendcopyUIUI = page(
  '守城',
  { scene: backdropSkin(1) },
  link(1),
  link(2),
  link(3),
  link(4),
  pass(5),
  pass(4),
  pass(3),
  pass(2),
  pass(1),
  at(390, 120, picture('img_name', '', CITY_NAME.width, CITY_NAME.height)),
  at(
    420,
    936,
    row(
      { ground: 'lacquer', width: 284, height: 112, pad: [12, 14, 16, 16], gap: 8 },
      holder('spr_item', 68),
      column({ gap: 2 }, words('每道城门可得', 'light'), text('lb_times', 'lightGain')),
    ),
  ),
  at(
    50,
    1064,
    row(
      { width: PAGE_WIDTH, gap: 60 },
      button('btn_yjcm', '扫荡', 'second', 'wide'),
      button('btn_cm', '迎战', 'grand', 'wide'),
    ),
  ),
);
