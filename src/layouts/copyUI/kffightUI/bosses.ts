/** The pop-ups about the battlefield's bosses: their map, cheering, and who has hurt one most. */
import {
  at,
  button,
  card,
  check,
  column,
  cost,
  foot,
  hidden,
  line,
  list,
  POPUP_WIDTH,
  part,
  picture,
  places,
  podium,
  popup,
  rank,
  round,
  row,
  stack,
  text,
  value,
  words,
} from '../../kit';
import { type Named, type Piece, piece, type Within } from '../../kit/piece';

export const MAP_PICTURE = { width: 640, height: 512 };
export const VIEWPORT = { width: 500, height: 330 };
export const HURT_ROWS = 6;

const SMALL = { fontSize: 20, align: 'center', height: 24 } as const;

/** A boss on the map; the middle of its head is where it stands. */
export const kfbossMarkUI = part(
  column(
    { width: 130, gap: 0 },
    stack({ width: 60, height: 60 }, picture('', 'kitUI/portrait.png', 60), picture('img_head', '', 48)),
    text('lb_name', 'light', SMALL),
    text('lb_time', 'lightGain', SMALL),
    hidden(text('lb_fh', 'light', { ...SMALL, text: '复活倒计时' })),
  ),
);

const map = stack(
  { name: 'box_map', ...MAP_PICTURE },
  picture('img_map', 'kffightUI/map.jpg', MAP_PICTURE.width, MAP_PICTURE.height),
);
const viewport: Piece<'Box', Named<'box_view', 'Box'> | Within<[typeof map]>> = piece(
  'Box',
  'box_view',
  VIEWPORT,
  {
    child: [at(0, 0, map)],
  },
);

export const mapUIUI = popup(
  '战场地图',
  stack({ ground: 'lacquer', width: VIEWPORT.width + 40 }, viewport),
  words('点击地图，自动前往', 'note'),
  row(
    { ground: 'sunk' },
    column(
      { gap: 0 },
      value('lb_num', '剩余次数：'),
      line(text('lb_hf', 'note', { text: '1小时后恢复一次' }), words('（每天0点重置次数）', 'note')),
    ),
    round('btn_jh', 'plus'),
  ),
);

export const kfcheerRowUI = card(
  { width: POPUP_WIDTH, height: 88 },
  check('btn_xz'),
  picture('img_head', '', 58),
  text('lb_name', 'name'),
  text('lb_zw', 'value', { align: 'right' }),
);

export const dmgUIUI = popup(
  '助威',
  words('每次助威可增加人物5%伤害（上限50%）', 'caption', { align: 'center' }),
  list('list_zw', kfcheerRowUI, { repeatY: 5, gap: 4 }),
  words('单个BOSS死亡，助威重置', 'note'),
  cost('lb_hb', { icon: 'img_hb' }),
  foot(button('btn_qx', '取消', 'danger'), button('btn_zw', '助威', 'grand')),
);

export const kfhurtRowUI = card(
  { width: POPUP_WIDTH, pad: [8, 20, 12, 12] },
  rank('lb_no'),
  column({ gap: 0 }, text('lb_name', 'name'), text('lb_cs', 'caption')),
  text('lb_sh', 'value', { align: 'right', width: 220 }),
);

export const rankdialogUI = popup(
  '伤害排行',
  podium(text('lb_cs1', 'gold'), text('lb_sh1', 'lightName')),
  places('list_lb', kfhurtRowUI, HURT_ROWS),
  row(
    button('btn_syy', '上一页', 'second', 'small'),
    text('lb_yq', 'value', { align: 'center', width: 120 }),
    button('btn_xyy', '下一页', 'second', 'small'),
  ),
);
