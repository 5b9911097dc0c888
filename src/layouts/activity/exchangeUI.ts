/** The two pop-ups in which what was found during an event is exchanged for rewards. */
import {
  arrow,
  button,
  card,
  column,
  holder,
  list,
  POPUP_WIDTH,
  type Prized,
  popup,
  row,
  spring,
  text,
  words,
} from '../kit';
import { activityBanner, timeLeft } from './parts';

/**
 * The amount has a fixed width, so a longer number doesn't push the arrow and the second thing
 * aside. Both names stay exact in the type.
 */
const thing = <I extends string, N extends string>(icon: I, amount: N) =>
  row({ gap: 4 }, holder(icon, 72), text(amount, 'value', { width: 56 }));

/**
 * One row serves both pop-ups: the first thing is given, the second received. The spring takes up
 * the room before the button.
 */
export const exchangeRowUI = card(
  { width: POPUP_WIDTH },
  column(
    row(text('lb_bt1', 'name'), text('lb_cs', 'value', { align: 'right', width: 240 })),
    row(
      thing('spr_icon1', 'lb_sl1'),
      column({ gap: 0, width: 60 }, words('兑换', 'note', { name: 'lb_dh' }), arrow()),
      thing('spr_icon2', 'lb_sl2'),
      spring(),
      button('btn_dh', '兑 换', 'grand', 'small'),
    ),
  ),
);

/**
 * Both pop-ups get the same names inside, so code written for the labels and list of one fits the
 * other. An empty list tells the player that the event isn't running.
 */
const exchange = (title: string, motto: string, look: Prized, how: string, source: string) =>
  popup(
    title,
    { height: 1060 },
    activityBanner(
      motto,
      { ...look, width: POPUP_WIDTH, height: 250 },
      words('参与方式：', 'lightGain', { name: 'lb_bt' }),
      text('lb_fs', 'light', { text: how, lines: 2, leading: 0 }),
      timeLeft(),
    ),
    list('list_nr', exchangeRowUI, { empty: '不在活动时间内' }),
    words(source, 'note'),
  );

/**
 * Its banner shows a hero, where the festival below names a prize; the look allows either.
 */
export const silkroadUIUI = exchange(
  '丝路商队',
  '以物易物',
  { hour: 'dusk', seed: 130, hero: 5004 },
  '活动期间可使用指定道具\n兑换超值奖励',
  '货物来自主线关卡、竞技场、限时BOSS和公会BOSS',
);

export const fivefestivalUIUI = exchange(
  '节日祭典',
  '粽叶飘香',
  { hour: 'noon', seed: 131, lake: true, prize: 'riceParcels' },
  '活动期间可使用节日材料兑换奖励',
  '材料来自主线关卡、每日任务、竞技场和各路BOSS',
);
