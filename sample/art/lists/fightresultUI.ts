/** Victory in red and gold, defeat in the colours of night, and the ways to grow stronger. */
import { fill, fillBox, linear, outline, placed, shadowed, within } from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { titleFace } from '../kit/fonts';
import { write, writeGold } from '../kit/text';
import { cloud } from '../land/sky';
import { area } from '../parts/area';
import { icon } from '../parts/icon';
import { goldRim, goldThread, rays, waves } from '../parts/ornament';
import { face, medal, type Picture, type Pictures } from '../picture';

/** Where the silk begins below the picture's top. */
const TOP = 200;

interface Mood {
  /**
   * Chooses the rays, the icon and the style of the title; the colours come from the fields below
   * and must be given to match.
   */
  won: boolean;
  silk: readonly Hex[];
  /**
   * Needs at least three colours: the whole list makes the gradient, and the third alone fills the
   * cloth that casts the shadow.
   */
  ribbon: readonly Hex[];
  steel: readonly Hex[];
  mist: Hex;
}

/**
 * One layout for both outcomes, painted from back to front: rays, silk, gold edges, icon, clouds,
 * ribbon and title.
 */
const band = (title: string, { won, silk, ribbon, steel, mist }: Mood): Picture => ({
  width: 720,
  height: 790,
  draw: (ctx, { width, height }) => {
    const middle = width / 2;
    // The silk ends 8 above the bottom edge, at 782, which makes it 582 high.
    const foot = height - 8;
    // Painted before the silk, which then hides the lower half, so the light seems to rise from
    // behind its edge. The squeeze turns 340 into about 197, just under TOP, so the rays fit above
    // the silk.
    if (won) placed(ctx, { x: middle, y: TOP, stretchY: 0.58 }, () => rays(ctx, 0, 0, [340, 240], 0.6));
    fillBox(ctx, 0, TOP, width, foot - TOP, linear(ctx, [0, TOP, 0, foot], silk));
    // The clip keeps the wave pattern from spilling over the silk's edges.
    within(ctx, `M0 ${TOP}H${width}V${foot}H0Z`, () =>
      waves(ctx, area(0, TOP, width, foot - TOP), withAlpha('#FFD9B0', 0.06), 36),
    );
    // The lower strip starts at foot - 4, so it ends flush with the silk instead of hanging below
    // it.
    for (const y of [TOP, foot - 4]) fillBox(ctx, 0, y, width, 4, goldRim(ctx, 0, y, width, y + 4));
    icon(ctx, won ? 'crossed-swords' : 'broken-shield', middle, TOP - 92, 180, steel);
    // The clouds sit 232 from the middle, a little beyond the ribbon's ends at 200; the ribbon
    // comes later and lies over them.
    for (const side of [-1, 1]) cloud(ctx, middle + side * 232, TOP + 6, 1.15, mist, 1, '#E2A445');
    placed(ctx, { x: middle, y: TOP }, () => {
      const cloth = 'M-200-44Q0-66 200-44L176 6L200 58Q0 36-200 58L-176 6Z';
      shadowed(ctx, { blur: 10, down: 6 }, () => fill(ctx, cloth, ribbon[2]));
      fill(ctx, cloth, linear(ctx, [0, -56, 0, 56], ribbon));
      outline(ctx, cloth, goldRim(ctx, -200, -56, 200, 56), 4);
      // The face is made for size 68, the same size that both calls below pass; change them
      // together.
      const letters = { align: 'center', spread: 8, face: titleFace(68) } as const;
      if (won) writeGold(ctx, title, 4, -4, 68, letters);
      else write(ctx, title, 4, -4, 68, '#DCE6F4', { ...letters, stroke: '#1A1E3A' });
    });
  },
});

/**
 * A heading between two gold threads. They take 140 at either end and leave 160 in the middle;
 * four characters at 30 with a spread of 3 need about 132, so a longer title would run into the
 * threads.
 */
const section = (title: string): Picture => ({
  width: 440,
  height: 44,
  draw: (ctx, { width }) => {
    for (const x of [0, width - 140]) goldThread(ctx, x, 22, 140, 2);
    writeGold(ctx, title, width / 2, 22, 30, { align: 'center', spread: 3 });
  },
});

/**
 * One size for the six medals that lead to ways of growing stronger, so that they match in a row.
 */
const WAY = 108;

export default {
  'fightresultUI/bt5.png': band('战斗胜利', {
    won: true,
    silk: ['#7A2438', '#52204A', '#341A35'],
    ribbon: ['#E8654A', '#BC3430', '#821C2C'],
    steel: ['#F4C868', '#FFF0C0', '#C6402F'],
    mist: '#FFF1D6',
  }),
  'fightresultUI/bt6.png': band('战斗失败', {
    won: false,
    silk: ['#2E3A62', '#2A2A54', '#221A3A'],
    ribbon: ['#6E84AA', '#45557E', '#2A3258'],
    steel: ['#8E9CB8', '#CBD8E0', '#45557E'],
    mist: '#A9B8D4',
  }),
  'fightresultUI/bt11.png': section('出战英雄'),
  'fightresultUI/bt9.png': section('获得奖励'),
  'fightresultUI/btn_lqjl.png': face('领取奖励', 'grand'),
  'fightresultUI/btn_qd.png': face('确定', 'second'),
  'fightresultUI/btn_zr.png': medal('rally-the-troops', 'red', '调整阵容', WAY),
  'fightresultUI/btn_yc.png': medal('meditation', 'jade', '英雄培养', WAY),
  'fightresultUI/btn_sj.png': medal('upgrade', 'gold', '英雄升级', WAY),
  'fightresultUI/btn_zz.png': medal('anvil-impact', 'azure', '装备强化', WAY),
  'fightresultUI/btn_xx.png': medal('angel-wings', 'plum', '英雄魔神', WAY),
  'fightresultUI/btn_bs.png': medal('cut-diamond', 'earth', '宝石镶嵌', WAY),
} satisfies Pictures;
