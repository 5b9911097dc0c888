/*
 * Lays out the rank page: the badge on a stage, and below it either the promotion or a preview of
 * a rank's full attributes. The arrows, both seals, box_current and box_maxed all start hidden, so
 * nothing of the lower half is seen until the code behind the page chooses. The two seals share
 * one spot and exclude each other. The helper level draws both attribute cards, and its last
 * argument gives the second one the colours of a gain.
 */
import {
  at,
  attributes,
  button,
  column,
  cost,
  heading,
  hidden,
  link,
  medal,
  PAGE_WIDTH,
  page,
  picture,
  progress,
  round,
  row,
  seal,
  stack,
  stage,
  text,
  words,
} from '../../kit';

/**
 * Holds the two attribute cards, 2 * 138 = 276, with 28 to spare for the gap. box_maxed is derived
 * from it: starting at y 30 with a height of 304 - 44 = 260, it ends at 290 and covers the cards'
 * area but not the progress that begins below 304.
 */
const ATTRIBUTES_HEIGHT = 304;

/** A level's attributes on a card, with its caption at the left. */
const level = <B extends string, N extends string>(box: B, caption: string, name: N, isNext = false) =>
  row(
    { name: box, ground: isNext ? 'chosen' : 'card', height: 138, gap: 6 },
    words(caption, 'name', { width: 82, align: 'center', fontSize: 24 }),
    column(attributes(name, 6, { columns: 3, role: isNext ? 'gain' : 'value' })),
  );

/** The badge of a rank, what the next promotion brings, and its two prices. */
export const officeUIUI = page(
  '官职',
  stage(
    { figure: 'spr_stand', scene: { hour: 'dawn', seed: 25 } },
    at(160, 60, picture('img_icon', '', 400, 360)),
    at(
      240,
      22,
      row({ ground: 'plate', width: 240, height: 52 }, text('lb_name', 'gold', { align: 'center' })),
    ),
    at(40, 230, hidden(round('btn_zuo', 'previous', 68))),
    at(612, 230, hidden(round('btn_you', 'next', 68))),
    at(596, 372, medal('btn_yl', '满级预览', 'magnifying-glass', 'azure')),
  ),
  stack(
    at(248, 380, hidden(seal('img_ydc', '已达成'))),
    at(248, 380, hidden(seal('img_wdc', '未达成', 'grey'))),
    hidden(
      column(
        { name: 'box_current', justify: 'start' },
        column(
          { height: ATTRIBUTES_HEIGHT, justify: 'start' },
          level('box_before', '当前', 'list_sx1'),
          level('box_after', '晋升后', 'list_sx2', true),
        ),
        column(
          { name: 'box_end', gap: 24 },
          row(words('提升进度', 'caption'), progress('pgb_jd', { figures: 'lb_lv' })),
          row(
            column(
              { width: 300, gap: 10 },
              row(
                { gap: 0 },
                cost('lb_sl1', { icon: 'img_hb1', width: 170 }),
                link('lb_hq', '点击获取', { minTapSize: 88 }),
              ),
              button('btn_sj1', '普通晋升', 'main', 'wide'),
            ),
            column(
              { width: 300, gap: 10 },
              cost('lb_sl2', { icon: 'img_hb2' }),
              button('btn_sj2', '高级晋升', 'grand', 'wide'),
            ),
          ),
        ),
      ),
    ),
    at(
      0,
      30,
      hidden(
        column(
          // At the player's own rank the progress stays in sight below it.
          { name: 'box_maxed', width: PAGE_WIDTH, height: ATTRIBUTES_HEIGHT - 44, ground: 'card', gap: 28 },
          heading('本阶满级属性'),
          attributes('list_sx3', 6, { columns: 3 }),
        ),
      ),
    ),
  ),
);
