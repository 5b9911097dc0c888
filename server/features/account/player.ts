/** The player's record, the dates that the game counts days from, and a new name. */

import { clamp } from '../../../src/basics/numbers';
import { GameConfigVo } from '../../../src/config/player';
import { RechargeVipVo } from '../../../src/config/recharge';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Rqst10002,
  Rqst10004,
  Rqst10006,
  Rqst10705,
  Rqst11803,
  Rspd10002,
  Rspd10004,
  Rspd10006,
  Rspd10705,
  Rspd11803,
  Rspd12201,
  type StruckReddot,
} from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onLink, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { powerOf } from '../heroes/heroes';
import { measure } from '../hud/deeds';
import { take } from '../items/bag';
import { moneyOf, wealth } from './money';
import { faultOf } from './names';
import { serverOf } from './servers';

/** The fields of the player's record besides money; each is written by the feature that owns it. */
export const standing = part('standing', () => ({
  vip: 0,
  /** The stage to be challenged next. */
  stage: 1,
  x: 0,
  y: 0,
  scene: 1,
  title_id: 0,
  lingbao: 0,
  wing_stge: 0,
  mounts_stage: 0,
  corps: 0,
  month: 0,
  privilege: 0,
}));

/** The tips that say why a name can't be had. */
export const nameTips = {
  empty: sharedTips.EMPTY,
  length: sharedTips.TOO_LONG,
  words: sharedTips.SENSITIVE,
  taken: 501,
  characters: 502,
};

onLink(Rqst10002, (link) => {
  const { player, world, route } = link;
  if (!player || route !== 'main') return;
  link.send(describePlayer(player));
  world.enter(player, link);
});

function describePlayer(player: Player): Rspd10002 {
  return new Rspd10002({
    playerid: player.id,
    nickname: player.name,
    sex: player.state.sex,
    lv: wealth(player).lv,
    power: powerOf(player),
    coin: moneyOf(player, MoneyTypeEnum.COIN),
    gold: moneyOf(player, MoneyTypeEnum.GOLD),
    chip: moneyOf(player, MoneyTypeEnum.DIAMOND),
    exp: moneyOf(player, MoneyTypeEnum.EXP),
    general_coin: moneyOf(player, MoneyTypeEnum.GENERAL),
    equip_coin: moneyOf(player, MoneyTypeEnum.EQUIP),
    rank_coin: moneyOf(player, MoneyTypeEnum.RANK),
    corps_coin: moneyOf(player, MoneyTypeEnum.CORPS),
    god_coin: moneyOf(player, MoneyTypeEnum.INTEGRAL),
    fight_coin: moneyOf(player, MoneyTypeEnum.FIGHT),
    ...standing(player),
    // One byte: the legion's own record brings the whole id.
    corps: Math.min(standing(player).corps, 0xff),
  });
}

on(Rqst10004, (player) => {
  const { world, state } = player;
  player.send(new Rspd10004({ opentime: serverOf(world, state.sid)?.openTime }));
});
on(Rqst10006, (player) => player.send(new Rspd10006({ time: player.state.created })));

on(Rqst10705, (player, { name }) => {
  const fault = name ? faultOf(player.world, player.state.sid, name) : 'empty';
  if (fault) throw new Refusal(nameTips[fault]);
  take(player, [
    new StruckReward({ type: GoodsTypeEnum.ITEM, id: records(GameConfigVo)[0].name_item, num: 1 }),
  ]);
  player.state.name = name;
  player.send(new Rspd10705({ name }));
});

type DotSource = (player: Player) => StruckReddot[];

const dotSources: DotSource[] = [];

/** Red dots that only the server can know of: some modes tell the client of their state only once their page is open. */
export const dotsFrom = (source: DotSource) => dotSources.push(source);

on(Rqst11803, (player) =>
  player.send(new Rspd11803({ list: dotSources.flatMap((source) => source(player)) })),
);

export function setVip(player: Player, wanted: number) {
  const level = clamp(wanted, 0, records(RechargeVipVo).length - 1);
  standing(player).vip = level;
  player.send(new Rspd12201({ level }));
}

measure('level', (player) => wealth(player).lv);
measure('vip', (player) => standing(player).vip);
measure('stage', (player) => standing(player).stage - 1);
