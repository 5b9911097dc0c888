/**
 * What operators ask of the server through the game's own console. A feature answers its own message with
 * `onOperator`, its counter in `operatorCounters` and its kind of training in `operatorTraining`.
 */
import { GeneralConfigVo } from '../../../src/config/heroes';
import { RechargePayVo } from '../../../src/config/recharge';
import * as gm from '../../../src/protocol/operator';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, moneyItems } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { setLevel } from '../account/money';
import { setVip } from '../account/player';
import { moveClock } from '../account/time';
import { moveOpening } from '../economy/activity/firstWeek';
import { credit } from '../economy/payment';
import { type Hero, lineupOf, train } from '../heroes/heroes';
import { jumpTo } from '../hud/tasks';
import { give, kindOf, shown } from '../items/bag';
import { build, buildingLevel } from '../modes/city';

const tips = { ONLY_OPERATORS: 505, BAD_VALUES: 680 };

/** Account ids that may do so from anywhere; on this machine everybody may. */
const operators = (process.env.OPERATORS ?? '').split(',');

export const onOperator: typeof on = (request, run) =>
  on(request, (player, rqst) => {
    if (!player.main?.isLocal && !operators.includes(player.uid)) throw new Refusal(tips.ONLY_OPERATORS);
    run(player, rqst);
  });

/** Refuses a command whose values mean nothing. */
export function needs(condition: unknown): asserts condition {
  if (!condition) throw new Refusal(tips.BAD_VALUES);
}

// The player

function grant(player: Player, type: number, id: number, num: number) {
  needs(num && (type === GoodsTypeEnum.MONEY ? moneyItems[id] : kindOf(id) === type));
  give(player, [new StruckReward({ type, id, num })], shown.AT_ONCE);
}

onOperator(gm.Rqst12600, (player, { lv }) => {
  needs(lv);
  setLevel(player, lv);
});
onOperator(gm.Rqst12601, (player, { type, item_id, num }) => grant(player, type, item_id, num));
onOperator(gm.Rqst12602, (player, { type, num }) => grant(player, GoodsTypeEnum.MONEY, type, num));
onOperator(gm.Rqst12606, (player, { taskId }) => needs(jumpTo(player, taskId)));
onOperator(gm.Rqst12607, (player, { lv }) => setVip(player, lv));
onOperator(gm.Rqst12610, (player, { type }) => needs(build(player, type, buildingLevel(player, type) || 1)));

/** The first and last id of the products that are top-ups, cards, exclusive offers and gift packs. */
const PRODUCTS = [
  [1, 9],
  [11, 12],
  [27, 52],
  [21, 25],
];

onOperator(gm.Rqst12604, (player, { money, type }) => {
  const [first, last] = PRODUCTS[type - 1] ?? [];
  const product = records(RechargePayVo).find(({ id, pay }) => id >= first && id <= last && pay === money);
  needs(product);
  credit(player, product.id);
});

// The world

/** Seconds of a local date, as `2016-12-14 18:00:00`. */
function secondsOf(date: string): number {
  const seconds = Math.floor(new Date(date.replace(' ', 'T')).getTime() / 1000);
  needs(seconds > 0 && seconds < 2 ** 32);
  return seconds;
}

onOperator(gm.Rqst12603, ({ world }, { modifytime }) =>
  moveClock(world, secondsOf(modifytime) - world.clock.now()),
);
onOperator(gm.Rqst12605, ({ world, state }, { open_time }) =>
  moveOpening(world, state.sid, secondsOf(open_time)),
);

// Heroes

const EVERYTHING = 0;
const limits = () => records(GeneralConfigVo)[0];

/** By the message's `module`. Level 0 undoes the training, and more than there is means the most. */
export const operatorTraining: Record<number, (player: Player, hero: Hero, lv: number) => void> = {
  1: (player, { id }, lv) => train(player, id, { lv: Math.min(lv || 1, limits().lv_max), exp: 0 }),
  2: (player, { id }, lv) => train(player, id, { streng: Math.min(lv, limits().cultrue_max) }),
  3: (player, { id, record }, lv) =>
    train(player, id, { soul_lv: record.soul ? Math.min(lv, limits().soul_max) : 0, soul_star: 0 }),
  4: (player, { id }, lv) => train(player, id, { isGod: lv ? 1 : 0 }),
};

onOperator(gm.Rqst12611, (player, { pos, module, lv }) => {
  const hero = lineupOf(player).find((one) => one.pos === pos);
  needs(hero);
  needs(module === EVERYTHING || operatorTraining[module]);
  if (module !== EVERYTHING) operatorTraining[module](player, hero, lv);
  else for (const set of Object.values(operatorTraining)) set(player, hero, Number.POSITIVE_INFINITY);
});

// What other features answer

/** By the message's `type`: each adds the amount and sends its feature's usual update. */
export const operatorCounters: Record<number, (player: Player, amount: number) => void> = {};

onOperator(gm.Rqst12609, (player, { type, num }) => {
  needs(operatorCounters[type]);
  operatorCounters[type](player, num);
});

onOperator(gm.Rqst12615, () => {});
