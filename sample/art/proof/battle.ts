/** A fight on the terrace: two teams of six, one blow, all kinds of numbers. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  linear,
  outline,
  placed,
  radial,
  shadowed,
  within,
} from '../kit/brush';
import { lighten, withAlpha } from '../kit/colour';
import { write, writeGold } from '../kit/text';
import { area } from '../parts/area';
import { bar } from '../parts/bar';
import { functionMedallion, medallion, medallionCaption, portraitFrame } from '../parts/medallion';
import { damage } from '../parts/number';
import { goldRim, waves } from '../parts/ornament';
import { lacquer, quality } from '../parts/palette';
import { plate } from '../parts/panel';
import { headPicture, stand } from '../scenes/heroes';
import { terrace } from '../scenes/terrace';

/** Who, name, quality, place, life and anger; the first six are the player's. */
const fighters: [string, string, number, number, number, number, number][] = [
  ['1330', '雪笺', 5, 225, 525, 0.92, 0.55],
  ['1480', '烈山', 5, 338, 804, 0.78, 1],
  ['1570', '铁岳', 3, 225, 1025, 0.64, 0.7],
  ['1150', '灵灯', 6, 100, 450, 1, 0.4],
  ['1220', '青梧', 4, 100, 700, 0.86, 0.85],
  ['1340', '烟波', 2, 100, 950, 0.95, 0.3],
  ['25700', '山石灵', 1, 500, 525, 0.34, 0.6],
  ['24100', '火尾狐', 5, 520, 775, 0.22, 1],
  ['25700', '山石灵', 1, 500, 1025, 0.7, 0.35],
  ['1110', '夜影', 3, 625, 450, 0.9, 0.5],
  ['24800', '赤面魈', 2, 625, 700, 0.58, 0.8],
  ['1360', '寒枪', 4, 625, 950, 0.8, 0.2],
];

/**
 * Paints from back to front: terrace, rings and figures, the blow, names and bars, numbers,
 * banners, and last the controls at the foot. Whatever comes later covers what came before, so
 * moving a call changes what hides what.
 */
export function battle(ctx: Context) {
  terrace(ctx);
  // The side is noted before sorting, because a place below 6 means the player's team only while
  // the table is in its own order. Sorting by the foot's height then paints those further down the
  // screen later, and so in front: 450 comes before 1025. As map returns a new array, the table
  // itself keeps its order.
  const order = fighters
    .map((fighter, index) => ({ fighter, own: index < 6 }))
    .sort((a, b) => a.fighter[4] - b.fighter[4]);
  for (const { fighter, own } of order) {
    const [who, , , x, y] = fighter;
    const leader = who === '1480';
    standingRing(ctx, x, y, own ? '#6FD0E8' : '#F0705A');
    // The second team is mirrored to face the first. The time follows x, so fighters at the same x
    // share one value, such as 225 × 3 = 675.
    stand(ctx, { who, x, y: y - 14, scale: leader ? 0.56 : 0.42, flip: !own, time: x * 3 });
  }
  // Falls between the two loops so that it crosses the figures but leaves names and bars readable.
  slash(ctx);
  // A second pass, because in a single one a figure painted later could hide the name and bars of
  // one behind it.
  for (const { fighter, own } of order) {
    const [who, name, rank, x, foot, life, anger] = fighter;
    // Names and bars hang 155 above the foot. The leader is drawn at 0.56 instead of 0.42 and
    // needs more room: 804 − 155 would give 649, so 603 is set by hand.
    const y = who === '1480' ? 603 : foot - 155;
    write(ctx, name, x, y - 11, 17, quality[rank].name, {
      align: 'center',
      stroke: '#1E0E24',
      strokeWidth: 4,
    });
    bar(ctx, area(x - 52, y, 104, 8), life, own ? 'life' : 'enemy');
    bar(ctx, area(x - 52, y + 11, 104, 5), anger, 'anger', { rim: false });
  }
  // These places are not derived from the table; when a fighter moves, the number beside it has to
  // be moved as well.
  damage(ctx, 492, 568, '-58320', 48, 'critical', '暴击');
  damage(ctx, 500, 328, '-12864', 38, 'hit');
  damage(ctx, 500, 826, '-9640', 34, 'advantage', '克制');
  damage(ctx, 104, 506, '+8600', 34, 'heal', '治疗');
  banners(ctx);
  // Darkens the terrace gradually from 1130 down, as a ground for the controls drawn next.
  fillBox(
    ctx,
    0,
    1130,
    720,
    150,
    linear(ctx, [0, 1130, 0, 1280], [withAlpha('#1A0E2A', 0), withAlpha('#1A0E2A', 0.85)]),
  );
  medallion(ctx, 62, 1212, 40, 'azure', () =>
    writeGold(ctx, '×2', 62, 1213, 36, { align: 'center', stroke: '#12305A' }),
  );
  medallionCaption(ctx, 62, 1256, '加速', 20);
  functionMedallion(ctx, 658, 1212, 40, 'red', 'fast-forward-button', '跳过', { size: 20 });
  plate(ctx, area(205, 1200, 310, 34));
  write(ctx, '第6回合起可跳过战斗', 360, 1217.5, 19, '#FFF3DC', { align: 'center' });
}

function standingRing(ctx: Context, x: number, y: number, colour: string) {
  // Drawn as a circle around the origin and flattened to 0.3, so the ring of radius 50 becomes 100
  // wide and 30 high.
  placed(ctx, { x, y: y - 12, stretchX: 1, stretchY: 0.3 }, () => {
    // The box reaches 64 from the middle and the glow ends transparent at 62, so no square edge
    // shows.
    fillBox(
      ctx,
      -64,
      -64,
      128,
      128,
      radial(ctx, 0, 0, 62, [withAlpha(colour, 0.6), withAlpha(colour, 0.25), withAlpha(colour, 0)], {
        from: 6,
      }),
    );
    outline(ctx, ellipse(0, 0, 50), withAlpha(lighten(colour, 0.5), 0.75), 2.6);
  });
}

/**
 * Lays two crescents over each other: a wide orange one with a broad glow, then a slimmer, nearly
 * white one as its core. Both gradients end at zero opacity, which lets the stroke die away at its
 * lower end.
 */
function slash(ctx: Context) {
  const wide =
    'M452 596C384 650 372 772 436 842C480 888 566 892 620 852C540 866 476 830 448 766C426 712 432 650 452 596Z';
  const bright =
    'M446 632C404 680 400 766 446 820C482 858 540 862 582 842C520 842 474 812 454 762C438 718 438 674 446 632Z';
  glowing(ctx, '#FF8A2E', 20, () =>
    fill(
      ctx,
      wide,
      linear(
        ctx,
        [452, 596, 590, 880],
        [
          withAlpha('#FF6A2A', 0.1),
          withAlpha('#FF7A2A', 0.95),
          withAlpha('#FFB04A', 0.9),
          withAlpha('#FF6A2A', 0),
        ],
      ),
    ),
  );
  glowing(ctx, '#FF8A2E', 10, () =>
    fill(
      ctx,
      bright,
      linear(
        ctx,
        [446, 632, 570, 850],
        [withAlpha('#FFE9A0', 0.2), '#FFFBE6', '#FFF0B8', withAlpha('#FFD27A', 0)],
      ),
    ),
  );
}

function banners(ctx: Context) {
  // One shape serves both sides. The right one starts at 720 and is stretched by −1, so its tip at
  // 300 lands at 420. Portraits and names are drawn outside this loop, as the mirroring would turn
  // them round too.
  for (const [x, to, colours] of [
    [0, 1, ['#2E6E9A', '#2A4A7A', '#2A2A54']],
    [720, -1, ['#B83A34', '#862638', '#4A1A38']],
  ] as const)
    placed(ctx, { x, stretchX: to, stretchY: 1 }, () => {
      const shape = 'M0 14H262C272 26 284 38 300 46C284 56 272 70 262 86H0Z';
      shadowed(ctx, { colour: 'rgba(16,4,24,.6)', blur: 12, down: 5 }, () => fill(ctx, shape, lacquer.deep));
      fill(ctx, shape, linear(ctx, [0, 0, 300, 0], colours));
      within(ctx, shape, () => waves(ctx, area(0, 14, 300, 74), withAlpha('#FFFFFF', 0.1), 28));
      outline(ctx, shape, goldRim(ctx, 0, 14, 300, 86), 2.8);
    });
  // The picture is centred on the frame: 12 + 34 = 46 and 16 + 34 = 50.
  portraitFrame(ctx, 46, 50, 36, () => ctx.drawImage(headPicture('1480'), 12, 16, 68, 68));
  portraitFrame(ctx, 674, 50, 36, () => ctx.drawImage(headPicture('24100'), 640, 16, 68, 68), [
    '#FFE0B0',
    '#E87A4A',
    '#7A1E3A',
  ]);
  write(ctx, '云中客', 96, 51, 25, '#FFFFFF', { stroke: '#14203E', strokeWidth: 4.5 });
  write(ctx, '九尾灵狐', 624, 51, 25, '#FFFFFF', { align: 'right', stroke: '#3E0E1E', strokeWidth: 4.5 });
  // Spans 290 to 430 and so overlaps both banner tips, at 300 and 420; it has to come after them.
  const round =
    'M310 8H410C412 30 424 40 430 52C418 74 396 92 360 104C324 92 302 74 290 52C296 40 308 30 310 8Z';
  shadowed(ctx, { colour: 'rgba(16,4,24,.7)', blur: 12, down: 5 }, () => fill(ctx, round, '#4A1A38'));
  fill(ctx, round, linear(ctx, [0, 8, 0, 104], ['#8A3C56', '#5C2446', lacquer.deep]));
  outline(ctx, round, goldRim(ctx, 290, 8, 430, 104), 3.2);
  write(ctx, '回合', 360, 26, 17, '#F6D9A8', { align: 'center' });
  writeGold(ctx, '5', 360, 60, 48, { align: 'center' });
}
