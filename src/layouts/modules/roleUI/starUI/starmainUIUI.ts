/** The night sky with all five constellations, and the page on which one of them is lit. */
import type { Entry } from '../../../../formats/layout';
import {
  arrow,
  at,
  change,
  column,
  holder,
  line,
  page,
  picture,
  row,
  SCREEN,
  space,
  spring,
  stack,
  text,
  words,
} from '../../../kit';
import { material } from '../material';
import { type Constellation, constellations, RING } from './constellations';

const SKY = { scene: 'starUI/img_bg.jpg' };
/**
 * The middle of a lit figure. Its ground is 520 across, so it reaches from y 126 to y 646.
 */
const FIGURE = { x: SCREEN.width / 2, y: 386 };
const [STAR, LINK] = [72, 22];

/**
 * One constellation on the map, 260 by 310. The map is inset by 30 inside the ring, and the button
 * comes last so that it covers the whole stack and takes the tap. `label` is not the place in
 * `constellations`: `tu` is third there but has `lb_name5`, so names must not be filled by that
 * index.
 */
const element = <W extends string, L extends number>(word: W, label: L, x: number, y: number) =>
  at(
    x,
    y,
    stack(
      { width: RING.small, height: RING.small + 50 },
      at(0, 0, picture(`img_${word}1` as const, `starUI/ring_${word}.png`, RING.small)),
      at(
        30,
        30,
        stack(
          { name: `box_${word}` as const, width: RING.small - 60, height: RING.small - 60 },
          picture(`img_${word}` as const, `starUI/map_${word}.png`, RING.small - 60),
        ),
      ),
      at(
        20,
        RING.small - 26,
        column(
          { ground: 'plate', width: RING.small - 40, gap: 0 },
          text(`lb_name${label}` as const, 'lightName', { align: 'center' }),
          text(`lb_lv${label}` as const, 'lightGain', { align: 'center' }),
        ),
      ),
      at(0, 0, picture(`btn_${word}` as const, '', RING.small, RING.small + 50)),
    ),
  );

export const starmainUIUI = page(
  '星图',
  SKY,
  element('tu', 5, 24, 122),
  element('mu', 2, 436, 122),
  element('shui', 3, 230, 440),
  element('jin', 1, 24, 758),
  element('huo', 4, 436, 758),
  spring(),
  row(
    { ground: 'plate', width: 400 },
    text('lb_sm', 'light', { text: '提升星座等级加强克制伤害', align: 'center' }),
  ),
);

/**
 * One side of the comparison. The names come as a tuple in the order box, counter, caption, ratio,
 * and the type parameters keep them literal, so the page's type still knows its controls.
 */
const step = <B extends string, K extends string, S extends string, R extends string>(
  title: string,
  [box, counter, caption, ratio]: [B, K, S, R],
  role: 'value' | 'gain',
) =>
  column(
    { name: box, ground: 'card', width: 278, gap: 2 },
    words(title, 'caption', { align: 'center' }),
    text(counter, 'name', { align: 'center' }),
    line(
      { justify: 'center' },
      text(caption, 'body', { text: '伤害提升' }),
      text(ratio, role, { fontSize: 30 }),
    ),
  );

/**
 * The page holds no figure of its own; the space of 510 keeps its place free for one of the five
 * built below.
 */
export const starupUIUI = page(
  '星图',
  SKY,
  space(RING.large - 10),
  column(
    { ground: 'plate', width: 320, gap: 0 },
    text('lb_name', 'gold', { align: 'center' }),
    text('lb_lv', 'lightGain', { align: 'center' }),
  ),
  spring(),
  line(
    { justify: 'center' },
    step('当前', ['box_before', 'lb_kz1', 'lb_shts1', 'lb_qsh'], 'value'),
    arrow('img_yl'),
    step('点亮后', ['box_after', 'lb_kz2', 'lb_shts2', 'lb_hsh'], 'gain'),
  ),
  words('提升星宿等级，大幅度提升克制伤害', 'light', { align: 'center' }),
  spring(),
  material('点亮材料', ['btn_dl', '点亮'], text('lb_sl', 'value', { fontSize: 26 })),
);

/** The links `a1` to `a11` and the stars `b1` to `b12`, over the unlit figure. */
function figure({ word, points }: Constellation) {
  const middle = { anchorX: 0.5, anchorY: 0.5 };
  // Dropping the first point shifts the index by one, so `points[index]` is where a link starts
  // and the mapped point is where it ends. Twelve stars give eleven links, and the last star is
  // not joined to the first.
  const links = points.slice(1).map(([toX, toY], index) => {
    const [x, y] = points[index];
    // With y pointing down, a positive angle turns clockwise. In `jin` the first link goes from
    // 0,-190 to -75,-140, which gives about 146 degrees and a length of 90.
    const rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
    const length = Math.round(Math.hypot(toX - x, toY - y));
    return picture('', `starUI/link_${word}.png`, length, LINK, {
      name: `a${index + 1}`,
      x,
      y,
      anchorY: 0.5,
      rotation,
    });
  });
  const stars = points.map(([x, y], index) =>
    picture('', `starUI/star_${word}.png`, STAR, STAR, { name: `b${index + 1}`, x, y, ...middle }),
  );
  const ground = picture('img_dd', `starUI/dd_${word}.png`, RING.large, RING.large, {
    x: 0,
    y: 0,
    ...middle,
  });
  // Points are offsets from the middle, so the holder of size 0 stands at `FIGURE` and its
  // children need no shift. Their order is the drawing order: ground, links, then stars over the
  // link ends.
  return {
    ...change(holder('', 0), { ...FIGURE, mouseEnabled: false }),
    child: [ground, ...links, ...stars],
  } as Entry;
}

/**
 * Names are bound by position, so this list must keep the order of `constellations`; a swap there
 * would still compile and give a figure the wrong name.
 */
export const [starjinUI, starmuUI, startuUI, starshuiUI, starhuoUI] = constellations.map(figure);
