/** A new server's events in the limited window: the contests, the level rush and the wealth god. */
import {
  activityBanner,
  activityPage,
  activityTab,
  description,
  prizeRowUI,
  timeLeft,
} from '../activity/parts';
import {
  arrow,
  button,
  card,
  claim,
  column,
  cost,
  GAP,
  grounds,
  hidden,
  line,
  list,
  part,
  picture,
  prize,
  rewards,
  row,
  seal,
  stack,
  strip,
  tag,
  text,
  value,
  words,
} from '../kit';

const CONTEST_TAB = { width: 100, height: 88 };

const contestLooks = [
  { hour: 'dawn', seed: 141, hero: 1120 },
  { hour: 'night', seed: 142, hero: 1540 },
  { hour: 'dusk', seed: 143, hero: 1360 },
  { hour: 'noon', seed: 144, hero: 1580 },
  { hour: 'dawn', seed: 145, lake: true, hero: 1460 },
  { hour: 'dusk', seed: 146, lake: true, hero: 1380 },
] as const;

const contestBanners = contestLooks.map((look) => activityBanner('开服比拼', look));
/** Never shown: a picture is drawn when a layout has it. */
export const contestBannersUI = part(stack(...contestBanners));
export const contestBannerSkins = contestBanners.map(({ props }) => props.skin ?? '');

const ground = <N extends string>(name: N, { skin, sizeGrid }: { skin: string; sizeGrid: string }) =>
  picture(name, skin, CONTEST_TAB.width, CONTEST_TAB.height, { sizeGrid });

export const contestTabUI = part(
  stack(
    CONTEST_TAB,
    ground('', grounds.card),
    ground('img_dd', grounds.chosen),
    column(
      { gap: 0, pad: [0, 0, 4, 0] },
      text('lb_bt', 'caption', { align: 'center', fontSize: 21 }),
      stack(
        tag('img_jxz', '进行中', 'hot'),
        tag('img_wks', '未开始', 'plain'),
        tag('img_yjs', '已结束', 'past'),
      ),
    ),
  ),
);

export const contestsTab = activityTab('开服比拼', 'bronze-tripod', 'red');
export const openUIUI = activityPage(
  activityBanner(
    '开服比拼',
    { ...contestLooks[0], name: 'img_ggc' },
    text('lb_sm', 'light', { lines: 2, leading: 0 }),
    timeLeft(),
  ),
  strip('list_a', contestTabUI, { repeatX: 6, gap: 4 }),
  list('list_b', prizeRowUI),
  row(
    { ground: 'sunk', pad: [6, 14, 6, 14] },
    value('lb_pm', '我的排名：'),
    words('提示：当日充值200元才可参加', 'caption', { name: 'lb_ts' }),
  ),
);

export const rushRowUI = card(
  column(
    line({ gap: GAP.normal }, text('lb_bt', 'name'), words('限时', 'caption'), text('lb_limit', 'value')),
    rewards('list_icon', 98),
  ),
  claim('btn_buy'),
);

export const levelRushTab = activityTab('限时冲级', 'sprint', 'jade');
export const timelevelUIUI = activityPage(
  activityBanner(
    '限时冲级',
    { hour: 'noon', seed: 147, hero: 1280 },
    description('在活动时间内达到规定等级，即可获得奖励'),
    timeLeft(),
  ),
  list('list_a', rushRowUI, { empty: '没有可以冲的等级了' }),
);

export const wealthRowUI = card(
  { pad: [0, 16, 4, 24], height: 88 },
  text('lb_vip', 'name', { width: 110 }),
  cost('lb_price', { width: 120 }),
  arrow(),
  cost('lb_gain'),
  hidden(seal('img_ylq', '已领取')),
);

export const wealthGodTab = activityTab('财神到', 'two-coins', 'gold');
export const wealthUIUI = activityPage(
  activityBanner(
    '财神到',
    { hour: 'dusk', seed: 148, prize: 'wealthGod' },
    description('投入金币，财神如数奉还，再添一份，一次比一次多'),
    timeLeft('活动倒计时：'),
  ),
  row(
    { ground: 'lacquer', gap: GAP.large },
    prize('chest', 170),
    column(
      { gap: 4 },
      words('本次可得', 'light', { align: 'center' }),
      text('lb_yb', 'gold', { fontSize: 44, align: 'center' }),
      row(
        { gap: GAP.small },
        words('投入', 'light'),
        picture('img_yb', '', 40),
        button('btn_dh', '', 'grand'),
      ),
      line({ justify: 'center', gap: GAP.large }, text('lb_need', 'light'), text('lb_num', 'lightGain')),
    ),
  ),
  list('list_a', wealthRowUI),
);
