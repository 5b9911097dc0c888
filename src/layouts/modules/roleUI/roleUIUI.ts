import { at, button, column, holder, medal, page, row, text } from '../../kit';

/** The role before the moon gate, and the ways to all that it grows by. */
export const roleUIUI = page(
  '角色',
  { scene: 'roleUI/img_bg.jpg', justify: 'end', gap: 20 },
  at(360, 668, holder('spr_role', 0)),
  row(
    row({ ground: 'plate', width: 280, height: 52 }, text('lb_name', 'gold', { align: 'center' })),
    button('btn_gm', '改名', 'second', 'small'),
  ),
  column(
    { ground: 'lacquer', gap: 20, pad: [26, 20, 34, 20] },
    row(
      medal('btn_xz', '官职', 'tied-scroll', 'red'),
      medal('btn_ch', '称号', 'plaque', 'gold'),
      medal('btn_sz', '时装', 'long-robe', 'plum'),
      medal('btn_sh', '心境', 'lotus', 'jade'),
    ),
    row(
      medal('btn_sl', '纹章', 'winged-emblem', 'gold'),
      medal('btn_xt', '星图', 'star-swirl', 'night'),
      medal('btn_zq', '坐骑', 'horse-head', 'azure'),
      medal('btn_xy', '羽翼', 'feathered-wing', 'plum'),
      medal('btn_lb', '灵宝', 'dragon-orb', 'jade'),
    ),
  ),
);
