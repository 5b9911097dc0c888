/** The merge event: a strip of four tabs, the chosen one's banner, and its page. */
import { activityTab, activityTabUI, goalRowUI, prizeRow, timeLeft } from '../activity/parts';
import {
  banner,
  column,
  type Enamel,
  goldTitle,
  holder,
  line,
  list,
  POPUP_WIDTH,
  type Prized,
  part,
  picture,
  popup,
  stack,
  strip,
  text,
  words,
} from '../kit';

const PAGE = { width: POPUP_WIDTH, height: 634 };
const BANNER = { width: POPUP_WIDTH, height: 240, gap: 2, pad: [14, 172, 20, 28] } as const;

const look = (name: string, icon: string, enamel: Enamel, scene: Prized) => ({
  tab: activityTab(name, icon, enamel),
  name: goldTitle(name, 42),
  banner: banner({ ...BANNER, ...scene }),
});

/** By tab, from 1. All names are as long, so that they fit one place. */
export const mergeLooks = [
  look('合服礼包', 'lacquer-box', 'red', { hour: 'night', seed: 151, lake: true, prize: 'gifts' }),
  look('合服首充', 'two-coins', 'gold', { hour: 'dawn', seed: 152, prize: 'ingots' }),
  look('战力冲刺', 'muscle-up', 'jade', { hour: 'noon', seed: 153, hero: 1260 }),
  look('战力排行', 'podium-winner', 'plum', { hour: 'dusk', seed: 154, hero: 1370 }),
];

/** Never shown: a picture is drawn when a layout has it. */
export const mergeLooksUI = part(stack(...mergeLooks.flatMap((one) => Object.values(one))));

const { width = 0, height = 0 } = mergeLooks[0].name.props;

export const combineUIUI = popup(
  '合服庆典',
  strip('list', activityTabUI, { repeatX: 4, gap: 16 }),
  banner(
    { ...BANNER, hour: 'night', seed: 151, lake: true, prize: 'gifts', name: 'img_banner' },
    picture('img_name', '', width, height),
    text('lb_tips', 'light', { lines: 2, leading: 0 }),
    timeLeft(),
    line({ name: 'img_ljcz', gap: 2 }, words('累计充值（元）：', 'light'), text('lb_cz', 'lightGain')),
  ),
  holder('spr_page', PAGE.width, PAGE.height),
);

export const case1UIUI = part(column(PAGE, list('list_lb', goalRowUI)));

export const mergePrizeRowUI = prizeRow(POPUP_WIDTH);
export const case2UIUI = part(column(PAGE, list('list_b', mergePrizeRowUI)));
