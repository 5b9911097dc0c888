/** Both sorts of skills, and a donation to one of the legion's. */
import {
  at,
  banner,
  button,
  card,
  column,
  cost,
  foot,
  goldTitle,
  line,
  list,
  page,
  picture,
  popup,
  progress,
  round,
  row,
  slider,
  spring,
  stack,
  tabs,
  text,
  value,
  words,
} from '../kit';
import { amount, currencies } from './parts';

/**
 * Serves both tabs. box_skill1 and box_skill2 lie over each other in the same 112 high stack and
 * neither starts hidden, so the screen has to show one and hide the other for each row. The
 * skill's name lies over both, which is why their texts begin 44 and 40 down. Each has its own
 * upgrade button, btn_sj or btn_jx, so a tap needs handling for both.
 */
export const skillRowUI = card(
  { gap: 16 },
  picture('img_sikll', '', 104),
  stack(
    { height: 112 },
    row(
      { name: 'box_skill1' },
      column({ pad: [44, 0, 0, 0] }, text('lb_skill1', 'gain', { lines: 2 })),
      column({ width: 130, gap: 4 }, amount('lb_sl', 'crystals'), button('btn_sj', '升级', 'main', 'small')),
    ),
    row(
      { name: 'box_skill2' },
      column(
        { pad: [40, 0, 0, 0], gap: 6 },
        line(text('lb_skill2', 'value'), text('lb_jc', 'gain')),
        progress('pgb_jd', { figures: 'lb_jd' }),
      ),
      column({ width: 130 }, button('btn_jx', '升级', 'main', 'small')),
    ),
    at(0, 2, text('lb_name', 'name', { width: 300 })),
  ),
);

/**
 * Takes the path of a picture, not a currency's key as `amount` does.
 */
const pocket = <N extends string>(name: N, icon: string) =>
  row({ ground: 'plate', width: 190, height: 48, gap: 8 }, picture('', icon, 36), text(name, 'light'));

/**
 * The spring takes up the banner's spare height, so the title stays at the top and the two pockets
 * at the bottom.
 */
export const leagueskillUIUI = page(
  '公会技能',
  banner(
    { skin: 'leagueskillUI/banner.png', height: 270, pad: [24, 28, 28, 28] },
    goldTitle('演武堂', 52),
    spring(),
    pocket('lb_sj', currencies.crystals),
    pocket('lb_xmb', currencies.coins),
  ),
  list('list_sp', skillRowUI, { gap: 10 }),
  tabs('btn_yq', ['个人技能', '联盟技能']),
);

/**
 * `as const` keeps 'center' a literal; widened to string it would no longer fit a property that
 * accepts only certain words.
 */
const CENTRED = { justify: 'center' } as const;

/**
 * Shares its export name with the donation tab of another layout file here, so check the path when
 * importing it. box_sl is placed with `at` inside a stack of fixed height, so it can be moved
 * sideways without shifting the slider below.
 */
export const leaguedonateUIUI = popup(
  '技能捐献',
  column(
    { ground: 'card' },
    line(CENTRED, text('lb_name', 'name'), words('→', 'name'), text('lb_lv', 'gain', { fontSize: 26 })),
    line(CENTRED, text('lb_skill', 'value'), text('lb_tips', 'value', { text: '→' }), text('lb_jc', 'gain')),
  ),
  value('lb_cost', '升级所需银两：', CENTRED),
  stack(
    { height: 44 },
    at(
      0,
      0,
      row(
        { name: 'box_sl', ground: 'plate', width: 180, height: 44, pad: 0 },
        cost('lb_sl', { light: true }),
      ),
    ),
  ),
  row(round('btn_jian', 'minus'), slider('hs_pro'), round('btn_jia', 'plus')),
  foot(button('btn_jx', '捐 献', 'grand', 'wide')),
);
