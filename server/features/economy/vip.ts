/** Top-ups, the VIP level that payments raise, what it gives the team and each day, and its packs. */
import { parseRewards } from '../../../src/config/kinds';
import { GameConfigVo } from '../../../src/config/player';
import { RechargeVipVo, RechargeVo, TOP_UPS } from '../../../src/config/recharge';
import { sharedTips } from '../../../src/config/sharedTips';
import { StruckReddot } from '../../../src/protocol/player';
import { idList, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import {
  Rqst12200,
  Rqst12202,
  Rqst12204,
  Rqst12205,
  Rspd12200,
  Rspd12202,
  Rspd12204,
  Rspd12205,
} from '../../../src/protocol/vip';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { wealth } from '../account/money';
import { dotsFrom, setVip, standing } from '../account/player';
import { percent } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { give, money, shown, take } from '../items/bag';
import { sendMail } from '../social/mail';
import { onPaid, paidBy, sell } from './payment';

const LEVEL_TOO_LOW = 249;
const SEAL_STONE = 4023;
const FREE_VIP_FUNCTION = 22;
const letters = { RECEIPT: 19, RAISED: 20 };

const levels = records(RechargeVipVo);

const vip = part('vip', () => ({
  /** The levels whose pack was bought, and the top-ups that have been doubled. */
  packs: [] as number[],
  doubled: [] as number[],
}));

/** What the player's level allows. */
export const privilegesOf = (player: Player): RechargeVipVo =>
  levels[Math.min(standing(player).vip, levels.length - 1)];

// Top-ups

const tellDoubled = (player: Player) => player.send(new Rspd12205({ id_list: idList(vip(player).doubled) }));

on(Rqst12205, tellDoubled);

sell(
  records(RechargeVo)
    .filter(({ type }) => type === TOP_UPS)
    .map(({ id }) => id),
  {
    deliver(player, { id }) {
      const { is_double, hdyb, hdzs } = recordOf(RechargeVo, id)!;
      const { doubled } = vip(player);
      const isFirst = !doubled.includes(id);
      if (isFirst) doubled.push(id);
      const gold = money(MoneyTypeEnum.GOLD, isFirst && is_double ? 2 * hdyb : hdyb);
      give(player, [gold, money(MoneyTypeEnum.DIAMOND, hdzs)], shown.AT_ONCE);
      tellDoubled(player);
      sendMail(player, letters.RECEIPT, [gold.num, gold.id]);
    },
  },
);

/** A red packet comes with every payment, whatever it bought. */
onPaid((player, { id }) =>
  give(player, parseRewards(recordOf(RechargeVo, id)?.notes.gift ?? ''), shown.AT_ONCE),
);

// The level

function tellVip(player: Player) {
  const { vip: level, month, privilege } = standing(player);
  const id_list = idList(vip(player).packs);
  player.send(new Rspd12200({ level, now_pay: paidBy(player), month, life: privilege, id_list }));
}

on(Rqst12200, tellVip);

/** Every yuan counts, whatever it bought. A level that was given is never taken back. */
onPaid((player) => {
  const earned = levels.find(({ exp }) => exp > paidBy(player))?.id ?? levels.length - 1;
  if (earned > standing(player).vip) sendMail(player, letters.RAISED, [earned]);
  setVip(player, Math.max(earned, standing(player).vip));
  tellVip(player);
});

teamShare((player) => {
  const { team_add_att, team_add_def, team_add_life } = privilegesOf(player);
  return percent(team_add_att, team_add_def, team_add_life);
});

onNewDay((player) => {
  const num = privilegesOf(player).give_token;
  if (num) give(player, [new StruckReward({ type: GoodsTypeEnum.ITEM, id: SEAL_STONE, num })]);
});

on(Rqst12202, (player, { reward_id }) => {
  const level = levels[reward_id];
  const { packs } = vip(player);
  if (!level?.packItems || reward_id > standing(player).vip || packs.includes(reward_id))
    throw new Refusal(sharedTips.NOT_ON_OFFER);
  take(player, parseRewards(level.package_cost));
  give(player, parseRewards(level.packItems), shown.IN_POPUP);
  packs.push(reward_id);
  player.send(new Rspd12202({ state: 1 }));
});

// Free levels

const freeVipLevel = (player: Player) => records(GameConfigVo)[0].levelOfFreeVip(standing(player).vip);

on(Rqst12204, (player) => {
  const needed = freeVipLevel(player);
  if (needed === undefined) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  if (wealth(player).lv < needed) throw new Refusal(LEVEL_TOO_LOW, needed);
  setVip(player, standing(player).vip + 1);
  player.send(new Rspd12204());
});

dotsFrom((player) => {
  const isDue = wealth(player).lv >= (freeVipLevel(player) ?? Number.POSITIVE_INFINITY);
  return isDue ? [new StruckReddot({ id: FREE_VIP_FUNCTION, page: 1, state: 1 })] : [];
});

/** A veteran has paid what the level takes. */
onVeteran((player) => {
  const needed = levels[standing(player).vip - 1]?.exp ?? 0;
  did(player, 'pay', Math.max(0, needed - paidBy(player)));
});
