/** The limited window's steps of rewards for top-ups and ten-draws. */
import {
  activityBanner,
  activityPage,
  activityTab,
  claimList,
  description,
  timeLeft,
} from '../activity/parts';
import { value } from '../kit';

const GAIN = { role: 'lightGain' } as const;

export const dayTopUpTab = activityTab('日充好礼', 'lacquer-box', 'red');
export const dailyrechargeUIUI = activityPage(
  activityBanner(
    '日充好礼',
    { hour: 'dawn', seed: 105, prize: 'gifts' },
    description('活动期间每日充值累计达到指定额度，即可免费领取豪华大礼'),
    value('lb_cz', '今日充值：', GAIN),
    timeLeft(),
  ),
  claimList(),
);

export const totalTopUpTab = activityTab('累计充值', 'gold-ingot', 'gold');
export const totalrechargeUIUI = activityPage(
  activityBanner(
    '累计充值',
    { hour: 'dusk', seed: 106, lake: true, prize: 'ingots' },
    description('累计充值：活动期间充值累计达到指定额度，即可免费领取豪华大礼'),
    value('lb_money', '已充值：', GAIN),
    timeLeft(),
  ),
  claimList(),
);

export const tenDrawsTab = activityTab('十连福利', 'asian-lantern', 'plum');
export const tengetUIUI = activityPage(
  activityBanner(
    '十连福利',
    { hour: 'night', seed: 107, hero: 1150 },
    description('活动期间每十连召唤神将一次，可免费获得顶级神将'),
    timeLeft(),
  ),
  claimList(),
);
