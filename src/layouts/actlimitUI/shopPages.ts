/** The limited window's five shops. */
import {
  activityBanner,
  activityPage,
  activityTab,
  description,
  offerList,
  timeLeft,
} from '../activity/parts';
import { button, change, line, words } from '../kit';

export const soulBoxTab = activityTab('进阶礼包', 'upgrade', 'plum');
export const soulboxUIUI = activityPage(
  activityBanner(
    '超级进阶礼包',
    { hour: 'dusk', seed: 110, prize: 'gifts', height: 280 },
    description('激活后，下面三份进阶礼包当天全部领走'),
    line({ gap: 0 }, change(timeLeft(), { width: 280 }), words('（每日重置）', 'light')),
    button('btn_jh', '45元激活', 'grand'),
  ),
  offerList('今天的礼包领完了，明天再来'),
);

export const goldKeyTab = activityTab('金钥匙', 'key', 'gold');
export const goldkeyUIUI = activityPage(
  activityBanner(
    '金钥匙',
    { hour: 'night', seed: 111, prize: 'key' },
    description('金钥匙限时特价，用它开启复仇宝箱，奖励翻倍'),
    timeLeft(),
  ),
  offerList(),
);

export const superExchangeTab = activityTab('超值兑换', 'trade', 'jade');
export const exchangeUIUI = activityPage(
  activityBanner(
    '超值兑换',
    { hour: 'noon', seed: 112, lake: true, prize: 'bundle' },
    description('达到所需等级即可免费兑换培养材料，每期每档一次'),
    timeLeft(),
  ),
  offerList('本期都兑换完了'),
);

export const dayOfferTab = activityTab('每日特惠', 'price-tag', 'red');
export const dailyofferUIUI = activityPage(
  activityBanner(
    '每日特惠',
    { hour: 'dawn', seed: 113, prize: 'ingots' },
    words('30钻优惠购买超值大礼', 'light'),
    words('每天上架一份，只卖当天', 'light'),
    timeLeft(),
  ),
  offerList(),
);

export const valuePackTab = activityTab('超值礼包', 'cloth-bundle', 'azure');
export const valuepackageUI = activityPage(
  activityBanner(
    '超值礼包',
    { hour: 'noon', seed: 114, prize: 'chest' },
    words('众多英雄、培养超值礼包，不要错过哦', 'light'),
    words('先点选想要的奖励，次数每天恢复', 'light'),
    timeLeft(),
  ),
  offerList(),
);
