/** The daily window's pages of rewards, packs and coins. */
import {
  activityBanner,
  activityPage,
  activityTab,
  claimLeafUI,
  claimList,
  offerList,
  timeLeft,
} from '../activity/parts';
import { arrow, button, column, field, foot, line, prize, row, spring, text, words } from '../kit';

/**
 * The break is written into the content: every text passed here has exactly one \n, which gives
 * the two lines reserved.
 */
const twoLines = (content: string) => words(content, 'light', { lines: 2, leading: 2 });

export const signTab = activityTab('每日签到', 'calendar', 'azure');
/**
 * The rewards are leaves of a calendar, not the rows that claimList uses by default. The price of
 * a missed day has a name, lb_cost, so it can be changed while the game runs.
 */
export const dailysignUIUI = activityPage(
  activityBanner(
    '每日签到',
    { hour: 'dawn', seed: 101, prize: 'almanac' },
    twoLines('每天来点一盏灯，就有一份礼。\n漏掉的日子，本月内还能补签。'),
    line(button('btn_bq', '补签', 'second', 'small'), words('1咒石', 'light', { name: 'lb_cost' })),
  ),
  claimList(claimLeafUI),
);

/**
 * This tab and the next stand beside a single layout, whose banner bears a title of its own. A
 * change to that page has to suit both captions.
 */
export const loginsTab = activityTab('七日登录', 'sunrise', 'gold');
export const festivalTab = activityTab('登录有礼', 'lantern-flame', 'red');
/**
 * lb_tips and lb_cx get no words here, unlike the two fixed lines between them.
 */
export const sevensignUIUI = activityPage(
  activityBanner(
    '累计登录',
    { hour: 'dusk', seed: 102, lake: true, prize: 'lantern' },
    text('lb_tips', 'light'),
    twoLines('不必连续，来满七天，\n就能领到最后的大礼。'),
    text('lb_cx', 'lightGain'),
  ),
  claimList(),
);

export const giftsTab = activityTab('登录豪礼', 'lacquer-box', 'plum');
/**
 * The one page in these with a countdown, as its offer lasts only as long as the event.
 */
export const everysignUI = activityPage(
  activityBanner(
    '登录豪礼',
    { hour: 'night', seed: 127, lake: true, prize: 'gifts' },
    twoLines('活动期间每登录一天，\n就多一份礼物等你来拿。'),
    timeLeft(),
  ),
  claimList(),
);

export const onlineTab = activityTab('在线奖励', 'sands-of-time', 'jade');
/**
 * The reset at midnight is only told here, not done; the sentence has to change along with the
 * rule.
 */
export const onlineUIUI = activityPage(
  activityBanner(
    '在线奖励',
    { hour: 'noon', seed: 103, lake: true, prize: 'incense' },
    twoLines('多坐一会儿，奖励自己会来。\n每日0点重新计时。'),
  ),
  claimList(),
);

export const levelsTab = activityTab('等级奖励', 'upgrade', 'red');
export const gradingUIUI = activityPage(
  activityBanner(
    '等级奖励',
    { hour: 'noon', seed: 104, prize: 'bundle' },
    twoLines('每走过一程，就有一只行囊。\n长期有效，到级即领。'),
  ),
  claimList(),
);

export const fundTab = activityTab('成长基金', 'money-stack', 'gold');
/**
 * The price of 88 stands in the banner's words and again on the button, and the 9000 coins are
 * plain text too. None of them follows a change of the real amounts by itself.
 */
export const growupUIUI = activityPage(
  activityBanner(
    '成长基金',
    { hour: 'dusk', seed: 118, prize: 'ingots' },
    words('投入88元，随等级返还9000金币', 'lightGain'),
    words('长期有效，已达到的等级立即可领', 'light'),
    button('btn_jh', '88元激活', 'grand'),
  ),
  claimList(claimLeafUI),
);

export const packsTab = activityTab('等级礼包', 'chest', 'jade');
/**
 * Takes offerList where the pages above take claimList, so its rows carry a price, a buy button
 * and the seals for sold out and not reached.
 */
export const lvpackageUI = activityPage(
  activityBanner(
    '等级礼包',
    { hour: 'dawn', seed: 108, lake: true, prize: 'chest' },
    twoLines('到了等级就能买，不到半价。\n每份限购一次，长期有效。'),
  ),
  offerList(),
);

/**
 * N keeps the exact name of the label, so that lb_yb1 and lb_yb2 stay known to the type of the
 * page.
 */
const amount = <N extends string>(name: N, caption: string, sign: ReturnType<typeof prize>) =>
  column(
    { ground: 'card', width: 240, height: 250 },
    words(caption, 'caption', { align: 'center' }),
    sign,
    text(name, 'big'),
  );

export const coinsTab = activityTab('铜币兑换', 'two-coins', 'earth');
/**
 * The only page here without a list. Three springs stand in its place: above the two cards, below
 * them, and after the buttons.
 */
export const exchangeUIUI = activityPage(
  activityBanner(
    '铜币兑换',
    { hour: 'dusk', seed: 109, prize: 'coins' },
    words('角色等级越高，每次兑换的铜币越多。', 'light'),
    words('每日0点刷新兑换次数', 'light'),
  ),
  spring(),
  row(
    { gap: 28 },
    amount('lb_yb1', '花费金币', prize('ingots', 120)),
    arrow(),
    amount('lb_yb2', '获得铜币', prize('coins', 120)),
  ),
  spring(),
  column({ width: 360 }, field('lb_num', '今日剩余次数：')),
  foot(button('btn_qbzc', '全部兑换', 'second', 'wide'), button('btn_zc', '兑换一次', 'grand', 'wide')),
  spring(),
);
