/** The talisman's screen with its three pages, and its pop-ups. */
import { price } from '../../generalUI/growupUI/pages';
import { places } from '../../generalUI/parts';
import {
  arrow,
  at,
  attributes,
  button,
  card,
  column,
  cost,
  emblem,
  foot,
  heading,
  hidden,
  holder,
  line,
  list,
  medal,
  POPUP_WIDTH,
  page,
  part,
  picture,
  popup,
  round,
  row,
  seal,
  showcase,
  stack,
  stage,
  stars,
  tabPage,
  tabs,
  tag,
  text,
  words,
} from '../../kit';

/**
 * Shared by the three tab pages, so that they leave the same room for the stage of `talismanUIUI`.
 */
const PAGE = { stage: true, justify: 'between', gap: 4 } as const;
const COLUMN = 278;

const plate = <N extends string>(name: N, caption: string) =>
  row(
    { ground: 'plate', width: 190, height: 42, gap: 0 },
    words(caption, 'light'),
    text(name, 'lightGain', { align: 'right' }),
  );

/**
 * The frame that stays while the tabs change. Its labels stand in the order of the pages below:
 * skill, mana, upgrade. `img_type` follows the name plate because it overlaps the plate's left
 * end, from x 204 to 276 where the plate begins at 240.
 */
export const talismanUIUI = page(
  '灵宝',
  stage(
    'spr_lb',
    at(
      240,
      22,
      row({ ground: 'plate', width: 240, height: 52 }, text('lb_name', 'gold', { align: 'center' })),
    ),
    at(204, 14, picture('img_type', '', 72)),
    at(14, 386, plate('lb_lv1', '魂力')),
    at(14, 434, plate('lb_lv2', '等级')),
    at(20, 18, round('btn_tips2', 'query')),
  ),
  tabs('tab_btn', ['技 能', '魂 力', '升 级']),
);

/**
 * Both arrows and the three pieces at the bottom start hidden, so the code behind the page must
 * show what applies. The seal, the button `btn_zt` and the box with the activation cost share one
 * stack of fixed height, so switching between them does not move the rest of the page.
 */
export const skillUIUI = tabPage(
  PAGE,
  at(40, 320, hidden(round('btn_zuo', 'previous', 68))),
  at(612, 320, hidden(round('btn_you', 'next', 68))),
  at(602, 114, medal('btn_tips', '预览', 'magnifying-glass', 'azure')),
  at(502, 484, medal('btn_zh', '转换', 'cycle', 'jade')),
  at(606, 484, medal('btn_cz', '重置', 'stone-stack', 'plum')),
  heading('灵宝属性'),
  attributes('list_sx', 6, { columns: 2 }),
  row(
    { gap: 0, height: 66 },
    words('神器专属技能：', 'caption'),
    text('txt_skill2', 'body', { lines: 2, valign: 'middle' }),
  ),
  stack(
    { height: 176 },
    hidden(seal('img_czz', '出战中', 'green')),
    hidden(button('btn_zt', '出战', 'grand', 'great')),
    hidden(
      row(
        { name: 'box_xj', ground: 'card', width: 620, height: 176 },
        column({ gap: 2 }, text('txt_sx', 'gain'), text('txt_skill1', 'body', { lines: 3 })),
        column(
          { width: 200, gap: 4 },
          cost('lb_sl', { caption: '激活消耗：', icon: 'img_icon' }),
          button('btn_jh', '激活', 'grand'),
        ),
      ),
    ),
  ),
);

/** This step and the next. Without a next one the first moves to the middle. */
const steps = (count: number) =>
  line(
    { justify: 'center' },
    column({ name: 'box_before', width: COLUMN }, attributes('list_sx1', count)),
    arrow('img_yl'),
    column({ name: 'box_after', width: COLUMN }, attributes('list_sx2', count, { role: 'gain' })),
  );

/**
 * Uses the same names as `upgradeUIUI` for the glow, the two attribute lists, the price box and
 * its button. Renaming one here parts the two pages. The level and its ten stars are found on this
 * page and not on the other.
 */
export const manaUIUI = tabPage(
  PAGE,
  at(360, 528, holder('spr_glow')),
  heading('魂力进阶'),
  steps(3),
  column({ gap: 2 }, text('lb_lv', 'name', { align: 'center' }), stars('list_xx', 10, 52)),
  price('box_end', '进阶材料:', 'btn_sj', '进阶'),
);

/**
 * Six attributes a side where `manaUIUI` has three; both come from `steps`, so a change there
 * reaches both pages.
 */
export const upgradeUIUI = tabPage(
  PAGE,
  at(360, 528, holder('spr_glow')),
  heading('灵宝升级'),
  steps(6),
  price('box_end', '进阶材料:', 'btn_sj', '升级', 'main'),
);

/**
 * An empty square of 80, whose width sets the spacing of the types in `choiceUIUI`.
 */
const typeCellUI = part(stack({ width: 80, height: 80 }));

/**
 * The number picks the skin, so `typeTag(2)` draws `lx2.png`. These have no names and stay as they
 * are drawn, so the icons above them must be filled in the order 1, 2, 3.
 */
const typeTag = (type: number) => picture('', `talismanUI/lx${type}.png`, 96, 36);

/**
 * The first path repeats the title given to `choiceUIUI`; the second is the one that
 * `changeTitleUI` draws.
 */
export const choiceTitles = { first: 'title/pop_选择灵宝.png', change: 'title/pop_转换灵宝.png' };

/** Has the second title drawn; no screen is built from it. */
export const changeTitleUI = picture('', choiceTitles.change, 290, 72);

/**
 * Serves for the first choice and for a later change. Cells of 80 with gaps of 70 fill the row of
 * 380, and tags of 96 with gaps of 54 have the same step of 150, so each tag stands under its
 * icon; change one pair of numbers and the other must follow. `btn_qd` is visible at the start and
 * the seal that shares its stack is hidden. `btn_tips2` is the preview here, but the query button
 * in `talismanUIUI`.
 */
export const choiceUIUI = popup(
  '选择灵宝',
  showcase(
    { hour: 'night', seed: 15, height: 440, side: 'middle' },
    holder('spr_lb'),
    row({ ground: 'plate', width: 220, height: 52 }, text('lb_name', 'gold', { align: 'center' })),
    at(146, 6, picture('img_type', '', 72)),
    at(16, 16, round('btn_tips1', 'query')),
    at(458, 14, medal('btn_tips2', '预览', 'magnifying-glass', 'azure')),
    at(24, 190, round('btn_zuo', 'previous', 68)),
    at(480, 190, round('btn_you', 'next', 68)),
  ),
  column(
    { ground: 'lacquer', pad: [18, 20, 16, 20] },
    row({ width: 380 }, places('list_icon', typeCellUI, 3, 1, 70)),
    row({ gap: 54 }, typeTag(1), typeTag(2), typeTag(3)),
  ),
  column(
    { ground: 'sunk', gap: 0, pad: [8, 20, 8, 20] },
    heading('灵宝技能'),
    text('txt_skill', 'message', { lines: 2, fontSize: 24 }),
  ),
  line(
    { justify: 'center', gap: 24 },
    row(
      { name: 'box_xh', width: 200, height: 36 },
      cost('lb_sx', { caption: '转换消耗：', icon: 'img_icon' }),
    ),
    stack(
      { width: 240, height: 84 },
      hidden(seal('img_dq', '使用中', 'green')),
      button('btn_qd', '确定', 'grand', 'wide'),
    ),
  ),
);

/**
 * The tag and the padlock share one stack and neither starts hidden, so the code that fills a row
 * has to settle which of them shows.
 */
export const previewRowUI = card(
  { width: POPUP_WIDTH, height: 104, gap: 14, pad: [4, 18, 8, 12] },
  picture('img_icon', '', 92),
  column({ gap: 2 }, text('txt_sx', 'value', { fontSize: 26 }), text('txt_tj', 'note', { align: 'left' })),
  stack({ width: 88 }, tag('img_jh', '已激活', 'good'), emblem('img_lock', 'padlock', 'grey', 48)),
);

/**
 * Five rows of 104 with gaps of 6 make the list 544 high.
 */
export const previewUI = popup(
  '灵宝预览',
  showcase(
    { hour: 'night', seed: 15, height: 200 },
    picture('img_first', '', 140),
    picture('img_lx', '', 96, 36),
    text('txt_skill', 'gold'),
    text('txt_tips', 'light', { text: '先手：对位攻击时优先出手' }),
  ),
  list('list_sx', previewRowUI, { repeatY: 5, gap: 6 }),
);

/**
 * Two amounts with similar names: `lb_sl1` belongs to the item at the top, `lb_sl2` to the price
 * of the reset. The promise of a full return is fixed text, so it must change by hand if the rule
 * does.
 */
export const resetUIUI = popup(
  '重置灵宝',
  row(holder('spr_item', 68), text('lb_sl1', 'name', { width: 80 })),
  words('所有已激活的守护全都重置为未激活状态，100%返还所有激活材料', 'message', { lines: 2 }),
  cost('lb_sl2', { caption: '消耗:', icon: 'img_icon2' }),
  foot(button('btn_qd', '确定', 'danger')),
);
