import {
  arrow,
  at,
  attributes,
  button,
  column,
  cost,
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

const ATTRIBUTES_HEIGHT = 318;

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
        row(
          { height: ATTRIBUTES_HEIGHT, gap: 0 },
          column(
            { name: 'box_before', width: 280, gap: 2 },
            words('当前', 'caption', { align: 'center' }),
            attributes('list_sx1', 6),
          ),
          row(
            { name: 'box_after', width: 340, gap: 6, justify: 'end' },
            arrow(),
            column(
              { width: 280, gap: 2 },
              words('晋升后', 'caption', { align: 'center' }),
              attributes('list_sx2', 6, { role: 'gain' }),
            ),
          ),
        ),
        column(
          { name: 'box_end' },
          row(words('提升进度', 'caption'), progress('pgb_jd', { figures: 'lb_lv' })),
          row(
            column(
              { width: 300, gap: 4 },
              row(
                { gap: 0 },
                cost('lb_sl1', { icon: 'img_hb1', width: 170 }),
                link('lb_hq', '点击获取', { leastTap: 88 }),
              ),
              button('btn_sj1', '普通晋升', 'main', 'wide'),
            ),
            column(
              { width: 300, gap: 4 },
              cost('lb_sl2', { icon: 'img_hb2' }),
              button('btn_sj2', '高级晋升', 'grand', 'wide'),
            ),
          ),
        ),
      ),
    ),
    at(
      0,
      0,
      hidden(
        column(
          { name: 'box_maxed', width: PAGE_WIDTH, height: ATTRIBUTES_HEIGHT, gap: 2 },
          words('本阶满级属性', 'caption', { align: 'center' }),
          attributes('list_sx3', 6, { width: 400 }),
        ),
      ),
    ),
  ),
);
