/** The privilege cards: the pop-up with its two tabs, a card's page, and the notice of a trial. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  column,
  emblem,
  foot,
  goldTitle,
  headTabs,
  holder,
  list,
  POPUP_WIDTH,
  part,
  picture,
  popup,
  rewards,
  row,
  stack,
  text,
  words,
} from '../../kit';

/**
 * The height of both the box_page holder and each card page, so that a page put into the holder
 * fills it exactly.
 */
const PAGE_HEIGHT = 780;
const POSTER_HEIGHT = 250;

export const privilegemainUIUI = popup(
  '特权卡',
  headTabs('tab_card', ['月卡', '终身卡']),
  holder('box_page', POPUP_WIDTH, PAGE_HEIGHT),
);

export const benefitUI = part(
  row(
    { ground: 'sunk', width: POPUP_WIDTH, height: 46, pad: [0, 20, 0, 20] },
    text('lb_detail1', 'caption'),
    text('lb_detail2', 'gain', { align: 'right' }),
  ),
);

/**
 * Builds the page of either card from what differs: title, poster, the entry between the benefits
 * and the price, and the buy button's name. `Extra` and `N` are inferred from the arguments, so
 * the entry's own type and the literal button name are passed on instead of a plain string.
 */
const cardPage = <Extra extends Entry, N extends string>(title: string, skin: string, extra: Extra, buy: N) =>
  part(
    column(
      { width: POPUP_WIDTH, height: PAGE_HEIGHT, gap: 12 },
      stack(
        picture('', skin, POPUP_WIDTH, POSTER_HEIGHT),
        at(
          28,
          36,
          column(
            { width: 300, align: 'start' },
            goldTitle(title, 56),
            text('lb_tips1', 'lightName'),
            text('lb_tips2', 'lightName'),
          ),
        ),
      ),
      list('list_a', benefitUI, { gap: 6 }),
      extra,
      row({ gap: 20 }, text('lb_cost', 'big', { width: 130 }), button(buy, '立即购买', 'grand', 'wide')),
    ),
  );

export const monthcardUIUI = cardPage(
  '月卡',
  'privilegecardUI/img_yktq.png',
  row(
    { ground: 'card', height: 106 },
    emblem('', 'hourglass', 'azure', 64),
    text('lb_state', 'name', { width: 150 }),
    text('lb_tiem', 'gain', { fontSize: 26, align: 'right' }),
  ),
  'btn_gmyk',
);

export const lifelongcardUIUI = cardPage(
  '终身卡',
  'privilegecardUI/img_zsktq.png',
  row(
    { ground: 'card', height: 106 },
    text('', 'name', { text: '开通即送英雄' }),
    rewards('list_icon', 68, 240),
  ),
  'btn_gmzsk',
);

/**
 * Uses the month card's poster again, at the same size as on the card page. The hour stated in
 * lb_tips is only text here, so it has to change together with the real length of the trial.
 */
export const learnpopUIUI = popup(
  '月卡体验',
  stack(
    picture('img_yk', 'privilegecardUI/img_yktq.png', POPUP_WIDTH, POSTER_HEIGHT),
    at(28, 100, text('lb_name', 'gold', { text: '月卡体验版', fontSize: 44, width: 280 })),
  ),
  words('支持跳过战斗，每日免费领取元宝，收益提升等多项特权！有效期1小时', 'message', {
    lines: 2,
    name: 'lb_tips',
  }),
  foot(button('btn_sy', '确定', 'grand', 'wide')),
);
