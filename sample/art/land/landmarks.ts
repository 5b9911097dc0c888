/** Buildings that give a place its face: pagodas, gates, bridges, waterfalls. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  Path2D,
  placed,
  shadowed,
} from '../kit/brush';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';

/**
 * Callers may give some of these; the rest come from the defaults below.
 */
export interface HouseColours {
  wall: Hex;
  roof: Hex;
  lamp: Hex;
}

/**
 * Spread before the caller's colours, which therefore win. A key passed as undefined would win
 * too.
 */
const house: HouseColours = { wall: '#8C3A34', roof: '#28505E', lamp: '#FFD98C' };

/** A roof with lifted ends, its lower edge at `y`. */
export function eaves(
  ctx: Context,
  y: number,
  reach: number,
  top: number,
  height: number,
  roof: Hex,
  scale: number,
) {
  // Symmetrical about x 0, so callers move the origin to the middle of the roof first. Here reach
  // and top are half widths of the lower and upper edge; the lifted tips stand 7 further out.
  const shape = new Path2D(
    `M${-reach - 7} ${y - 1}Q${-reach * 0.62} ${y - 1} ${-top} ${y - height}H${top}Q${reach * 0.62} ${y - 1} ${reach + 7} ${y - 1}` +
      `Q${reach * 0.8} ${y + 6} 0 ${y + 5}Q${-reach * 0.8} ${y + 6} ${-reach - 7} ${y - 1}Z`,
  );
  // Canvas shadows don't follow the transform, so blur and drop are multiplied by the scale by
  // hand.
  shadowed(ctx, { colour: 'rgba(20,10,30,.45)', blur: 5 * scale, down: 3 * scale }, () =>
    fill(
      ctx,
      shape,
      linear(ctx, [-reach, y - height, reach, y], [lighten(roof, 0.38), roof, darken(roof, 0.45)]),
    ),
  );
  outline(
    ctx,
    shape,
    linear(ctx, [-reach, 0, reach, 0], [withAlpha('#FFE6A6', 1), withAlpha('#E2A94A', 0.35)]),
    1.3,
  );
}

/** Stacked roofs with lifted eaves and lamps behind the windows. */
export function pagoda(
  ctx: Context,
  x: number,
  y: number,
  scale: number,
  storeys = 4,
  colours: Partial<HouseColours> = {},
) {
  const { wall, roof, lamp } = { ...house, ...colours };
  // The origin is the middle of the foot, and everything above it has a negative y.
  placed(ctx, { x, y, stretchX: scale }, () => {
    let width = 46;
    fillBox(
      ctx,
      -width * 0.75,
      -7,
      width * 1.5,
      7,
      linear(ctx, [-60, 0, 60, 0], [mix('#D8C6A6', '#FFF3D6', 0.4), '#8C7767']),
    );
    // The lower edge of the next storey, moved up by each wall and roof. It starts on top of the
    // base plate.
    let foot = -7;
    for (let storey = 0; storey < storeys; storey++) {
      // Storeys get lower by 2 each: 24, 22, 20, 18. The windows are 10 lower than the wall, so
      // from an eighth storey on they would have no height left.
      const height = 24 - storey * 2;
      const half = width * 0.5;
      fillBox(
        ctx,
        -half,
        foot - height,
        half * 2,
        height,
        linear(ctx, [-half, 0, half, 0], [lighten(wall, 0.22), wall, darken(wall, 0.42)]),
      );
      shadowed(ctx, { colour: withAlpha(lamp, 0.9), blur: 10 * scale, down: 0 }, () => {
        for (const window of [-0.55, 0, 0.55])
          fillBox(ctx, window * half - half * 0.14, foot - height + 7, half * 0.28, height - 10, lamp);
      });
      foot -= height;
      const rise = 15 - storey;
      eaves(ctx, foot, width * 0.86, half * 0.8, rise, roof, scale);
      // One less than the roof's rise, so that the next wall starts inside the roof and no gap
      // shows. The first wall goes from -7 to -31, its roof up to -46, and the second wall begins
      // at -45.
      foot -= rise - 1;
      width *= 0.82;
    }
    // The loop leaves foot at the top of the last roof, so the spire sits right for any number of
    // storeys it can draw.
    const gold = linear(ctx, [-3, 0, 3, 0], ['#FFF0B8', '#B97A26']);
    fill(ctx, `M-4 ${foot + 1}L0 ${foot - 24}L4 ${foot + 1}Z`, gold);
    fill(ctx, ellipse(0, foot - 8, 3.6), gold);
  });
}

/** A hall with one wide double roof on red pillars. */
export function hall(ctx: Context, x: number, y: number, scale: number, colours: Partial<HouseColours> = {}) {
  const { wall, roof, lamp } = { ...house, ...colours };
  placed(ctx, { x, y, stretchX: scale }, () => {
    fillBox(ctx, -92, -8, 184, 8, linear(ctx, [-92, 0, 92, 0], ['#EFE0C0', '#8C7767']));
    fillBox(ctx, -72, -50, 144, 42, linear(ctx, [-72, 0, 72, 0], [darken(wall, 0.2), darken(wall, 0.5)]));
    shadowed(ctx, { colour: withAlpha(lamp, 0.9), blur: 10 * scale, down: 0 }, () => {
      for (const window of [-51, -17, 17, 51]) fillBox(ctx, window - 10, -42, 20, 32, lamp);
    });
    // The pillars reach up to -52, and the roof drawn next at -50 covers their ends.
    for (const pillar of [-72, -34, 0, 34, 72])
      fillBox(
        ctx,
        pillar - 3,
        -52,
        6,
        44,
        linear(ctx, [pillar - 3, 0, pillar + 3, 0], [lighten(wall, 0.3), darken(wall, 0.3)]),
      );
    eaves(ctx, -50, 96, 62, 24, roof, scale);
    // The upper wall ends at -72, just inside the lower roof, whose top is at -74. The upper roof
    // then rises from -88 to -114, where the ridge line lies.
    fillBox(ctx, -48, -90, 96, 18, linear(ctx, [-48, 0, 48, 0], [lighten(wall, 0.2), darken(wall, 0.4)]));
    eaves(ctx, -88, 70, 34, 26, roof, scale);
    line(ctx, 'M-34-114H34', '#F2C261', 4);
  });
}

/** A gate that stands alone: three bays on four pillars, each under a roof of its own, the middle one highest. */
export function gate(ctx: Context, x: number, y: number, scale: number, colours: Partial<HouseColours> = {}) {
  // The gate's own red stands between the defaults and the caller's colours: it replaces the first
  // and gives way to the second.
  const { wall, roof } = { ...house, wall: '#B23A30', ...colours };
  const beam = (from: number, to: number, top: number, height: number) =>
    fillBox(
      ctx,
      from,
      top,
      to - from,
      height,
      linear(ctx, [0, top, 0, top + height], [lighten(wall, 0.3), darken(wall, 0.3)]),
    );
  placed(ctx, { x, y, stretchX: scale }, () => {
    for (const side of [-1, 1]) {
      // Smaller number first on both sides, as beam takes its width from to - from.
      const [from, to] = side < 0 ? [-70, -34] : [34, 70];
      beam(from, to, -66, 7);
      beam(from, to, -82, 6);
      fillBox(ctx, from + 4, -76, 28, 10, '#2F8580');
      // The eaves are drawn around x 0, so each side roof gets an origin of its own. That inner
      // placing has no scale, yet the shadow still needs the outer one.
      placed(ctx, { x: side * 54, y: -80 }, () => eaves(ctx, 0, 24, 15, 15, roof, scale));
    }
    // Painted after the side bays, to cover the ends of their beams, and before the middle beams,
    // which lie across the inner pair.
    for (const [pillar, tall] of [
      [-68, 80],
      [68, 80],
      [-36, 104],
      [36, 104],
    ]) {
      const [left, right] = [pillar - 5, pillar + 5];
      const round = linear(ctx, [left, 0, right, 0], [lighten(wall, 0.35), wall, darken(wall, 0.45)]);
      fillBox(ctx, left, -tall, 10, tall, round);
      fill(ctx, `M${left - 4} 0L${left - 1} -13H${right + 1}L${right + 4} 0Z`, '#C8B69A');
    }
    beam(-40, 40, -80, 8);
    beam(-40, 40, -106, 7);
    fillBox(ctx, -31, -99, 62, 19, '#2F8580');
    fillBox(ctx, -18, -100, 36, 21, linear(ctx, [0, -100, 0, -79], ['#2E5A78', '#1E3A56']));
    outline(ctx, 'M-18-100H18V-79H-18Z', '#F2C261', 1.6);
    write(ctx, '福地', 0, -89.5, 15, '#F8D080', { align: 'center', face: font.bold });
    // Comes after the sign and the upper beam, whose top edge it covers. Its top is at -127, where
    // the ridge line follows.
    eaves(ctx, -105, 50, 28, 22, roof, scale);
    line(ctx, 'M-28-127H28', '#F2C261', 3.4);
  });
}

/** An arched bridge with a railing. */
export function bridge(ctx: Context, x: number, y: number, scale: number, wall: Hex = '#B9A68C') {
  placed(ctx, { x, y, stretchX: scale }, () => {
    const shape = 'M-110 6C-70-2-50-40 0-42C50-40 70-2 110 6V16H62C52-12 30-26 0-26C-30-26-52-12-62 16H-110Z';
    shadowed(ctx, { colour: 'rgba(20,10,30,.4)', blur: 6, down: 4 }, () =>
      fill(ctx, shape, linear(ctx, [-60, -40, 60, 20], [lighten(wall, 0.45), wall, darken(wall, 0.4)])),
    );
    outline(ctx, shape, withAlpha('#FFE6A6', 0.8), 1.3);
    line(ctx, 'M-104-8C-66-18-48-54 0-56C48-54 66-18 104-8', '#A83A34', 4);
    // The second number follows the curve of the railing, with each post going from 8 above it to
    // 6 below. In the middle that is -56 to -42, from the rail down to the deck, so a change to
    // either curve needs new numbers here.
    for (const [post, foot] of [
      [-88, -8],
      [-58, -24],
      [-30, -42],
      [0, -48],
      [30, -42],
      [58, -24],
      [88, -8],
    ])
      line(ctx, `M${post} ${foot - 8}V${foot + 6}`, '#8A2E30', 4);
  });
}

/**
 * The width is half of that at the bottom: 20 gives a fall 12 wide at the top and 40 at the
 * bottom. The water fades to nothing there, so no hard edge shows.
 */
export function waterfall(ctx: Context, x: number, top: number, bottom: number, width: number) {
  const shape = new Path2D(
    `M${x - width * 0.3} ${top}C${x - width * 0.4} ${top + 20} ${x - width * 0.6} ${bottom - 40} ${x - width} ${bottom}` +
      `H${x + width}C${x + width * 0.6} ${bottom - 40} ${x + width * 0.4} ${top + 20} ${x + width * 0.3} ${top}Z`,
  );
  fill(
    ctx,
    shape,
    linear(
      ctx,
      [0, top, 0, bottom],
      [withAlpha('#FFFFFF', 0.9), withAlpha('#EAF6F2', 0.7), withAlpha('#FFFFFF', 0)],
    ),
  );
  // Five strands spread with the fall, from 0.2 of the width off the middle at the top to 0.64 at
  // the bottom for the outer ones. They stop 20 short of the end.
  for (let strand = -2; strand < 3; strand++)
    line(
      ctx,
      `M${x + strand * width * 0.1} ${top + 8}L${x + strand * width * 0.32} ${bottom - 20}`,
      withAlpha('#7FB4C4', 0.5),
      1,
    );
}
