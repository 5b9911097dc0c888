import {
  at,
  button,
  card,
  column,
  holder,
  page,
  picture,
  progress,
  row,
  space,
  stack,
  tag,
  text,
  value,
} from '../kit';
import { type Named, type Piece, piece } from '../kit/piece';

const LADDER = { width: 620, height: 580 };
const STOP = 190;
const BOSS = 220;
/** The boss's face fills the medallion down to the caption. */
export const FACE = { x: 27, y: 25, size: 166, seen: 146 };
/** The reach of the seal around the boss, from its middle. */
const COVER = 160;

const skin = (name: string) => `mainmissionUI/${name}.png`;

/** One of the four stages around the boss: a lantern that is lit when it is cleared. */
const stop = <I extends 1 | 2 | 3 | 4>(index: I, x: number, y: number) =>
  at(
    x,
    y,
    stack(
      { name: `box_bottom${index}`, width: STOP, height: STOP },
      picture(`img_fight${index}`, skin('halo'), STOP),
      picture('', skin(`stop${index}`), 136),
      picture(`img_done${index}`, skin('lit'), 136),
      at(52, 142, tag(`img_zt${index}`, '已通关', 'good')),
      at(42, 0, tag(`img_atk${index}`, '当前关卡', 'hot')),
    ),
  );

/** A quarter of the seal, turned towards its stage. */
const quarter = <I extends 1 | 2 | 3 | 4>(index: I) =>
  picture(`img_fy${index}`, skin('cover'), COVER, COVER, {
    x: COVER,
    y: COVER,
    anchorX: 1,
    anchorY: 1,
    rotation: 90 * (index - 1),
  });

const face: Piece<'Image', Named<'img_face', 'Image'>> = piece(
  'Image',
  'img_face',
  { x: FACE.x, y: FACE.y, width: FACE.size, height: FACE.size },
  {
    child: [
      {
        type: 'Image',
        props: { renderType: 'mask', skin: skin('face'), width: FACE.size, height: FACE.seen },
      },
    ],
  },
);

const ladder = stack(
  LADDER,
  picture('', skin('road'), LADDER.width, LADDER.height),
  stack(
    { name: 'box_fy', width: 2 * COVER, height: 2 * COVER },
    quarter(1),
    quarter(2),
    quarter(3),
    quarter(4),
  ),
  stop(1, 0, 0),
  stop(2, LADDER.width - STOP, 0),
  stop(3, LADDER.width - STOP, LADDER.height - STOP),
  stop(4, 0, LADDER.height - STOP),
  stack(
    { name: 'box_bottom5', width: BOSS, height: BOSS },
    at(-40, -40, picture('img_fight5', skin('halo'), BOSS + 80)),
    picture('img_boss', skin('img_boss2'), BOSS),
    face,
    at(67, -12, tag('img_zt5', '已通关', 'good')),
    at(57, -12, tag('img_atk5', '当前关卡', 'hot')),
  ),
);

/** The chapter that the player stands in, the stage's boss, and the waves until it can be challenged. */
export const mainmissionUI = page(
  '主线关卡',
  { scene: { hour: 'dusk', seed: 15 } },
  row({ ground: 'plate', width: 480, height: 56 }, text('lb_chapter', 'gold', { align: 'center' })),
  ladder,
  card(
    { gap: 20 },
    holder('spr_man', 80),
    column(text('lb_name', 'name'), row(value('img_sx', '属性 '), value('lb_zy', '职业 '))),
    button('btn_xq', '图鉴', 'second', 'small'),
  ),
  space(0),
  column(
    { width: 480, gap: 2 },
    progress('pgb_jd1', { figures: 'lb_jd' }),
    text('lb_sm', 'lightGain', { text: '杀敌波数已达成', align: 'center' }),
  ),
  stack(button('btn_tzgk', '挑战关卡', 'grand', 'great'), button('btn_jxsd', '继续杀敌', 'second', 'great')),
);
