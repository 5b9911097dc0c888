/** What operators ask of the server through the game's own console. */
import {
  Rqst12600,
  Rqst12601,
  Rqst12602,
  Rqst12603,
  Rqst12605,
  Rqst12606,
  Rqst12607,
  Rqst12610,
  Rqst12611,
} from '../../src/protocol/operator';
import { StruckReward } from '../../src/protocol/records';
import { GoodsTypeEnum, moneyItems } from '../../src/protocol/things';
import type { Player } from '../core/Player';
import { on, Refusal } from '../core/registry';
import { give, kindOf, shown } from './bag';
import { build } from './city';
import { trainTeam } from './heroes';
import { setLevel } from './money';
import { setVip } from './player';
import { setOpenTime } from './servers';
import { jumpTo } from './tasks';
import { moveClock } from './time';

const ONLY_OPERATORS = 505;

/** Account ids that may do so from anywhere; on this machine everybody may. */
const operators = (process.env.OPERATORS ?? '').split(',');

const onOperator: typeof on = (request, run) =>
  on(request, (player, rqst) => {
    if (!player.main?.isLocal && !operators.includes(player.uid)) throw new Refusal(ONLY_OPERATORS);
    run(player, rqst);
  });

function grant(player: Player, type: number, id: number, num: number) {
  if (type === GoodsTypeEnum.MONEY ? moneyItems[id] : kindOf(id) === type)
    give(player, [new StruckReward({ type, id, num })], shown.AT_ONCE);
}

/** Seconds of a local date, as `2016-12-14 18:00:00`. */
const secondsOf = (date: string): number =>
  Math.floor(new Date(date.replace(' ', 'T')).getTime() / 1000) || 0;

onOperator(Rqst12600, (player, { lv }) => setLevel(player, lv));
onOperator(Rqst12601, (player, { type, item_id, num }) => grant(player, type, item_id, num));
onOperator(Rqst12602, (player, { type, num }) => grant(player, GoodsTypeEnum.MONEY, type, num));
onOperator(Rqst12603, ({ world }, { modifytime }) => {
  const time = secondsOf(modifytime);
  if (time) moveClock(world, time - world.clock.now());
});
onOperator(Rqst12605, ({ world, state }, { open_time }) => {
  const time = secondsOf(open_time);
  if (time) setOpenTime(world, state.sid, time);
});
onOperator(Rqst12606, (player, { taskId }) => jumpTo(player, taskId));
onOperator(Rqst12607, (player, { lv }) => setVip(player, lv));
onOperator(Rqst12610, (player, { type }) => build(player, type, 1));
onOperator(Rqst12611, (player, { module, lv }) => {
  if (module < 2) trainTeam(player, lv || (module ? 1 : Number.POSITIVE_INFINITY));
});
