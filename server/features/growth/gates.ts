/** The eight gates: training gathers cultivation points, which pay for steps that can fail and for the chart. */
import { clamp } from '../../../src/basics/numbers';
import { DAY } from '../../../src/basics/seconds';
import { EightBaseVo, EightConfigVo, EightUpgradeVo } from '../../../src/config/gates';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  CERTAIN,
  CYCLE,
  Rqst14700,
  Rqst14701,
  Rqst14702,
  Rqst14703,
  Rqst14704,
  Rspd14700,
  Rspd14701,
  Rspd14702,
  Rspd14703,
  Rspd14704,
} from '../../../src/protocol/gates';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { levelLeft, placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { dotsFrom } from '../account/player';
import { operatorCounters } from '../devtools/operator';
import { type Bonus, flat, percent, totalsOf, WHOLE } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { items, take } from '../items/bag';

const tips = { SHORT_FOR_CHART: 267, CERTAIN: 268, SHORT_FOR_STEP: 269, TRAINING: 611 };
const CULTIVATION_COUNTER = 6;
const DOT_TAB = 1;

const [config] = records(EightConfigVo);
/** Seconds. */
const TRAINING = config.mintime * 60;
/** The longest absence that is paid, and so the most that a leap of the clock is worth. */
const LONGEST_PAID = 30 * DAY;
const opening = openingOf('BA_MEN');

export const gates = part(
  'gates',
  () => ({
    lv: 1,
    star: 1,
    figure: 1,
    exp: 0,
    /** What items have added to the rate of the next attempt. */
    raised: 0,
    /** When the training ends, and up to when it has been paid. */
    until: 0,
    paidTo: 0,
  }),
  (own) => {
    [own.lv, own.star] = placeLeft(
      records(EightBaseVo).map(({ lv, star }) => [lv, star]),
      [own.lv, own.star],
    );
    own.figure = levelLeft(
      records(EightUpgradeVo).map(({ lv }) => lv),
      own.figure,
    );
  },
);
type Gates = ReturnType<typeof gates>;

const gateAt = ({ lv, star }: Pick<Gates, 'lv' | 'star'>) =>
  records(EightBaseVo).find((one) => one.lv === lv && one.star === star);
const chartAt = (figure: number) => records(EightUpgradeVo).find(({ lv }) => lv === figure);

const isContinuous = (own: Gates) => own.lv >= config.bigtime;
const secondsLeft = (player: Player) => player.world.clock.until(gates(player).until, TRAINING);
const isTraining = (player: Player) => isContinuous(gates(player)) || secondsLeft(player) > 0;
const rateOf = (own: Gates) => Math.min(CERTAIN, (gateAt(own)?.success ?? 0) + own.raised);

/** The player's gates, after paying the training cycles completed since the last call. */
function caughtUp(player: Player): Gates {
  const own = gates(player);
  const now = player.world.clock.now();
  const [end, longest] = isContinuous(own) ? [now, LONGEST_PAID] : [Math.min(now, own.until), TRAINING];
  const time = clamp(end - own.paidTo, 0, longest);
  own.exp += Math.floor(time / CYCLE) * Number(gateAt(own)?.income ?? 0);
  own.paidTo = now - (time % CYCLE);
  return own;
}

function bonusesOf(own: Gates): Bonus[] {
  const gate = gateAt(own) ?? new EightBaseVo();
  const chart = chartAt(own.figure) ?? new EightUpgradeVo();
  return [
    ...flat(gate.add_att, gate.add_def, gate.add_life),
    ...flat(chart.add_att, chart.add_def, chart.add_life),
    ...percent(gate.att_ratio, gate.def_ratio, gate.life_ratio),
  ];
}

function tellGates(player: Player) {
  const own = caughtUp(player);
  const { lv, star, figure, exp } = own;
  const time = isContinuous(own) ? 0 : secondsLeft(player);
  const state = Number(isTraining(player));
  player.send(
    new Rspd14700({ lv, star, figure, state, time, exp, list: totalsOf(bonusesOf(own)), rate: rateOf(own) }),
  );
}

on(Rqst14700, tellGates);

dotsFrom((player) => {
  if (!opening.isOpen(player)) return [];
  const own = caughtUp(player);
  const canPay = [gateAt(own), chartAt(own.figure)].some((step) => step?.cost && step.cost <= own.exp);
  return [opening.dot(DOT_TAB, canPay || !isTraining(player))];
});

on(Rqst14701, (player) => {
  opening.require(player);
  const own = caughtUp(player);
  const current = gateAt(own);
  const next = config.stepAfter(own.lv, own.star);
  if (!current || !next) throw new Refusal(sharedTips.AT_TOP);
  if (own.exp < current.cost) throw new Refusal(tips.SHORT_FOR_STEP);
  const isSuccess = player.random.fraction() * CERTAIN < rateOf(own);
  own.exp -= current.cost;
  own.raised = 0;
  if (isSuccess) [own.lv, own.star] = next;
  else own.exp += Math.floor((current.cost * config.fail_back) / WHOLE);
  did(player, 'gates');
  player.send(new Rspd14701({ state: Number(isSuccess) }));
});

on(Rqst14702, (player) => {
  opening.require(player);
  const own = caughtUp(player);
  const cost = chartAt(own.figure)?.cost;
  if (!cost) throw new Refusal(sharedTips.AT_TOP);
  if (own.exp < cost) throw new Refusal(tips.SHORT_FOR_CHART);
  own.exp -= cost;
  own.figure++;
  player.send(new Rspd14702({}));
});

on(Rqst14703, (player) => {
  opening.require(player);
  if (isTraining(player)) throw new Refusal(tips.TRAINING);
  caughtUp(player).until = player.world.clock.now() + TRAINING;
  did(player, 'gates');
  player.send(new Rspd14703({ time: TRAINING }));
});

on(Rqst14704, (player) => {
  opening.require(player);
  const own = gates(player);
  const current = gateAt(own);
  if (!current?.cost) throw new Refusal(sharedTips.AT_TOP);
  if (rateOf(own) >= CERTAIN) throw new Refusal(tips.CERTAIN);
  take(player, [items(config.getItemIdByType(own.lv), 1)]);
  own.raised += current.item_success;
  player.send(new Rspd14704({ rate: rateOf(own) }));
});

teamShare((player) => bonusesOf(gates(player)));

operatorCounters[CULTIVATION_COUNTER] = (player, amount) => {
  gates(player).exp += amount;
  tellGates(player);
};

command(
  'gates 3 10 5000 1',
  'The gates by gate, star, cultivation points and chart level',
  (player, words) => {
    const [lv, star = 1, exp = 0, figure = 1] = words.map(Number);
    if (!gateAt({ lv, star }) || !chartAt(figure) || !(exp >= 0))
      throw new NotDone(`There are no gates ${words.join(' ')}`);
    Object.assign(caughtUp(player), { lv, star, exp, figure, raised: 0 });
    tellGates(player);
  },
);

onVeteran((player) => {
  Object.assign(caughtUp(player), { lv: 4, star: 6, figure: 18, exp: 48_000 });
});
