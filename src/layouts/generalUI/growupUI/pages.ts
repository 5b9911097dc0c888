/** The six pages of a hero's training. What they place with `at` lies on the stage. */
import {
  arrow,
  at,
  attributes,
  button,
  card,
  column,
  cost,
  foot,
  GAP,
  heading,
  hidden,
  holder,
  line,
  link,
  medal,
  PAGE_WIDTH,
  part,
  picture,
  progress,
  richText,
  row,
  scroll,
  seal,
  spring,
  stack,
  stars,
  tabPage,
  text,
  words,
} from '../../kit';
import type { Tone } from '../../kit/look';
import { haloSkin, places } from '../parts';

/**
 * Both columns of `figures` take this width, so the arrow stays midway between them.
 */
const COLUMN = 278;
/**
 * `as const` keeps 'between' a literal instead of a plain string. Pages that need a tighter column
 * spread this and add their own gap.
 */
const PAGE = { stage: true, justify: 'between' } as const;

/** At the hero's feet: where the light of a step rises. */
const glow = at(360, 528, holder('spr_glow'));

/** What the hero has and what the next step adds. Without a next step the first column moves to the middle. */
const figures = line(
  { justify: 'center' },
  attributes('list_before', 3, { width: COLUMN }),
  arrow('img_yl'),
  attributes('list_after', 3, { width: COLUMN, role: 'gain' }),
);

/** The price of a step, with its button under the thumb. */
export const price = <Box extends string, Press extends string>(
  name: Box,
  caption: string,
  press: Press,
  label: string,
  tone: Tone = 'grand',
) =>
  row(
    { name, ground: 'card', height: 96, pad: [6, 12, 10, 14] },
    holder('spr_item', 68),
    column(
      { gap: 0 },
      line({ gap: 4 }, words(caption, 'caption'), text('lb_sl1', 'value')),
      line(
        { gap: GAP.normal },
        row(
          { name: 'img_zyd', width: 140, height: 36 },
          cost('lb_sl2', { icon: 'img_hb', justify: 'start' }),
        ),
        link('lb_hq', '点击获取'),
      ),
    ),
    button(press, label, tone, { size: 'wide', width: 200 }),
  );

/**
 * Three cards with the default gap of `places` take 3 × 202 + 2 × 6 = 618.
 */
export const expCardUI = card(
  { width: 202, height: 98, selectable: true, pad: [8, 8, 12, 14], gap: 4 },
  holder('spr_item', 68),
  column({ gap: 2 }, text('lb_sl', 'value', { align: 'center' }), link('lb_hq', '点击获取')),
);

/**
 * The only page here with two main buttons and no `price`: the cards in `list_item` show what a
 * step uses up, and each has its own link for getting more.
 */
export const upgradeUIUI = tabPage(
  PAGE,
  glow,
  heading('英雄升级'),
  figures,
  row(text('lb_tips', 'name', { width: 140 }), progress('pgb_jd', { figures: 'lb_exp', tone: 'experience' })),
  places('list_item', expCardUI, 3, 1),
  foot(button('btn_sj1', '升级', 'main', 'wide'), button('btn_sj2', '一键升级', 'grand', 'wide')),
);

/**
 * The progress, the talent and the level needed are three named boxes in one column, each with a
 * line of its own, so they can be shown or hidden separately. The seal starts hidden and is placed
 * with `at`, so it takes no room between the rows.
 */
export const cultureUIUI = tabPage(
  PAGE,
  glow,
  heading('英雄培养'),
  figures,
  column(
    { gap: 4 },
    row({ name: 'box_py' }, words('培养进度', 'caption'), progress('pgb_jd', { figures: 'lb_jd' })),
    line({ name: 'box_tf', justify: 'center' }, words('解锁天赋:', 'caption'), text('lb_tips1', 'gain')),
    line({ name: 'box_tptj', justify: 'center' }, words('需要等级:', 'warning'), text('lb_lv', 'warning')),
  ),
  at(290, 846, hidden(seal('img_max', '已圆满'))),
  price('box_end', '消耗材料', 'btn_py', '培养'),
);

/**
 * The card keeps its height and the text scrolls inside it, so a long description can't push the
 * price off the page.
 */
const skills = <N extends string, T extends string>(name: N, title: string, content: T) =>
  column(
    { name, ground: 'card', width: 306, height: 342, gap: 0, pad: [6, 10, 14, 14] },
    heading(title, 280),
    scroll('', richText(content, 'body', { fontSize: 20, leading: 1 })),
  );

/**
 * One side panel of the star page. The role decides how the figures look: 'value' for what the
 * hero has, 'gain' for what the step brings.
 */
const starFigures = <B extends string, N extends string>(
  box: B,
  title: string,
  name: N,
  role: 'value' | 'gain',
) =>
  column(
    { name: box, ground: 'lacquer', width: 184, gap: 2, pad: [10, 6, 16, 6] },
    words(title, 'gold', { fontSize: 22, align: 'center' }),
    attributes(name, 3, { role }),
  );

/**
 * The figures stand beside the hero here instead of in `figures`, but keep the names
 * `list_before`, `list_after` and `img_yl`. The panels lie evenly: the left one starts at 2, and
 * the right one ends at 534 + 184 = 718 of 720. At the foot the seal shares a stack with the
 * price, whose height of 96 it repeats, so the page keeps its shape when one takes the place of
 * the other.
 */
export const starUIUI = tabPage(
  { ...PAGE, gap: 4 },
  glow,
  at(2, 290, starFigures('', '当前属性', 'list_before', 'value')),
  at(534, 290, starFigures('box_after', '升星提升', 'list_after', 'gain')),
  line(
    { justify: 'center' },
    skills('list_skill1', '当前技能', 'txt_skill1'),
    skills('list_skill2', '升星之后', 'txt_skill2'),
  ),
  at(336, 620, arrow('img_yl')),
  stack({ height: 96 }, hidden(seal('img_max', '已满星')), price('box_end', '升星材料:', 'btn_sx', '升星')),
);

/**
 * Fills the panel of `soulBonus` exactly: 200 less 12 on either side is 176.
 */
export const soulLineUI = part(
  row({ width: 176 }, text('lb_ys', 'lightGain', { fontSize: 20, align: 'center' })),
);

/**
 * Has room for four lines, and `places` won't scroll to a fifth.
 */
const soulBonus = <N extends string>(title: string, name: N) =>
  column(
    { ground: 'lacquer', width: 200, gap: 2, pad: [14, 12, 16, 12] },
    words(title, 'gold', { fontSize: 22, align: 'center' }),
    places(name, soulLineUI, 1, 4, 0),
  );

/**
 * The panels keep 8 from each edge of the stage: the right one ends at 512 + 200 = 712 of 720.
 * `stars` comes from the kit here; the function of the same name in `parts` takes a size as its
 * second argument, so one can't stand in for the other.
 */
export const soulPageUI = tabPage(
  PAGE,
  glow,
  at(602, 114, medal('btn_ys', '元神形态', 'spiral-bloom', 'azure')),
  at(8, 314, soulBonus('当前灵魂属性', 'list_before1')),
  at(512, 314, soulBonus('下阶灵魂属性', 'list_after1')),
  heading('英雄灵魂'),
  figures,
  column({ gap: 2 }, text('lb_lv', 'name', { align: 'center' }), stars('list_xx', 10, 52)),
  price('box_end', '进阶材料:', 'btn_jx', '进阶'),
);

/**
 * The fixed widths of the name and of the change, 200 and 92, keep the bars of all rows in line
 * whatever the texts say.
 */
export const aptitudeRowUI = part(
  row(
    { width: PAGE_WIDTH, height: 56, ground: 'sunk', pad: [0, 12, 0, 14], gap: GAP.small },
    text('lb_zzsx', 'caption', { width: 200 }),
    progress('pgb_jd', { figures: 'lb_jd' }),
    text('lb_bh', 'gain', { width: 92, align: 'right' }),
  ),
);

/**
 * `box_choice` starts hidden, as there is nothing to keep or give up before a result is there. In
 * the last row the automatic button has no cost above it; the spring and `align: 'end'` bring it
 * down level with the other two.
 */
export const aptitudeUIUI = tabPage(
  { ...PAGE, gap: 4 },
  glow,
  at(602, 114, medal('btn_cz', '重置', 'cycle', 'azure')),
  at(602, 218, medal('btn_tp', '突破', 'upgrade', 'red')),
  heading('资质洗炼'),
  places('list_zz', aptitudeRowUI, 1, 3),
  hidden(
    row(
      { name: 'box_choice', gap: GAP.large },
      button('btn_qx', '放弃', 'danger', 'small'),
      button('btn_qr', '保留', 'main', 'small'),
    ),
  ),
  row(
    { align: 'end' },
    column(spring(), button('btn_zdxl', '自动洗炼', 'second', { width: 196 })),
    column(
      { gap: 2 },
      cost('lb_sl1', { icon: 'img_hb1' }),
      button('btn_ptxl', '普通洗炼', 'main', { width: 196 }),
    ),
    column(
      { gap: 2 },
      cost('lb_sl2', { icon: 'img_hb2' }),
      button('btn_gjxl', '高级洗炼', 'grand', { width: 196 }),
    ),
  ),
);

/**
 * `form` centres its parts on this width by hand: the halo at (260 − 330) / 2 = −35, the disc at
 * (260 − 210) / 2 = 25, the figure at 260 / 2 = 130. A new width needs new numbers there. On the
 * page the two forms start at 50 and 410, which leaves 50 at either edge and 100 between them for
 * the arrow.
 */
const FORM = { width: 260, height: 430 };

/** A hero on a disc of its own, under its name and stars. */
const form = <B extends string, D extends string, C extends string, N extends string, S extends string>(
  [box, disc, figure, name, starRow]: [B, D, C, N, S],
  halo = '',
) =>
  stack(
    { name: box, ...FORM },
    at(-35, 70, picture('', halo, 330)),
    at(25, 372, picture(disc, 'detailsUI/stand.png', 210, 70)),
    at(130, 400, holder(figure)),
    at(0, 0, text(name, 'gold', { width: FORM.width, height: 40, align: 'center' })),
    at(34, 40, stars(starRow, 6)),
  );

/**
 * `form` reads its five names by position: box, disc, figure, name, stars. Two of them swapped
 * would still compile. Just the second form gets the halo of a god, since it shows the hero after
 * the step.
 */
export const godUIUI = tabPage(
  PAGE,
  glow,
  at(50, 128, form(['box_be', 'img_d1', 'spr_card1', 'lb_name1', 'list_xx'])),
  at(410, 128, form(['box_af', 'img_d2', 'spr_card2', 'lb_name2', 'list_xx2'], haloSkin('god'))),
  at(336, 340, arrow('img_ms')),
  heading('英雄封神'),
  figures,
  words('英雄重置返还所有魔神石', 'note'),
  stack({ height: 96 }, hidden(seal('img_max', '已封神')), price('box_up', '魔神材料：', 'btn_jh', '封神')),
);
