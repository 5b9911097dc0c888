/*
 * Lays out the pop-up that rewards spending: a banner with the amount spent and the time left,
 * above a list of rows to claim.
 */
import { line, list, POPUP_WIDTH, popup, text, words } from '../kit';
import { activityBanner, claimRow, timeLeft } from './parts';

/**
 * claimRow is as wide as a page unless told otherwise, so the pop-up needs its own.
 */
export const costgiftRowUI = claimRow(POPUP_WIDTH);

export const costgiftUIUI = popup(
  '消费有礼',
  { height: 1000 },
  activityBanner(
    '多花多送',
    { hour: 'night', seed: 124, prize: 'gifts', width: POPUP_WIDTH, height: 240 },
    line(
      { gap: 0 },
      words('活动期间在商城消耗', 'light'),
      text('lb_hb', 'lightGain'),
      words('达到指定', 'light'),
    ),
    words('额度即可免费领取豪华大礼', 'light'),
    line({ gap: 0 }, words('累计消耗：', 'light'), text('lb_jd', 'lightGain'), text('lb_hb2', 'lightGain')),
    timeLeft(),
  ),
  list('list_lb', costgiftRowUI),
);
