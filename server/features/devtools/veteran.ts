/** A far-advanced player at one command: every function open, plenty of money, a rich bag. Features add their shares. */
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../../src/config/items';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum, moneyItems } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { command } from '../../core/registry';
import { records } from '../../core/sheets';
import { makeVeteran, onVeteran } from '../../core/veteran';
import { setLevel } from '../account/money';
import { setVip, standing } from '../account/player';
import { jumpTo } from '../hud/tasks';
import { give, kindOf } from '../items/bag';

const LEVEL = 70;
const VIP = 6;
const STAGE = 120;
/** Past the last task that opens a function or belongs to the guide. */
const MAIN_TASK = 1130;

const COINS = 80_000_000;
const OTHER_MONEY = 200_000;
const STACK = 500;
/** Kinds of things too numerous to give them all, and how many different ones a veteran gets. */
const SOME = 12;

command('veteran', 'A far-advanced player: all functions open, a full team, a rich bag', makeVeteran);
command('rich', 'Plenty of all money and things, but for equipment', enrich);

onVeteran((player) => {
  setLevel(player, LEVEL);
  setVip(player, VIP);
  standing(player).stage = STAGE;
  jumpTo(player, MAIN_TASK);
}, 'standing');

onVeteran((player) => {
  enrich(player);
  give(player, each(records(EquipmentVo), 1));
}, 'belongings');

function enrich(player: Player) {
  const money = Object.values(MoneyTypeEnum)
    .filter((id) => id !== MoneyTypeEnum.EXP)
    .map(
      (id) =>
        new StruckReward({
          type: GoodsTypeEnum.MONEY,
          id,
          num: id === MoneyTypeEnum.COIN ? COINS : OTHER_MONEY,
        }),
    );
  const items = records(BaseItemVo).filter(({ id }) => !Object.values(moneyItems).includes(id));
  const ofKind = (kind: number) => items.filter(({ id }) => kindOf(id) === kind);
  give(player, [
    ...money,
    ...each(ofKind(GoodsTypeEnum.ITEM), STACK),
    ...each(some(ofKind(GoodsTypeEnum.GENERAL_DEBRIS)), 60),
    ...each(some(ofKind(GoodsTypeEnum.EQUIP_DEBRIS)), 60),
    ...each(some(records(GemstoneVo)), 9),
  ]);
}

function each(things: readonly { id: number }[], num: number) {
  return things.map(({ id }) => new StruckReward({ type: kindOf(id), id, num }));
}

/** Spread evenly over the table, so that every quality is among them. */
const some = <T>(all: readonly T[]) => all.filter((_, index) => index % Math.ceil(all.length / SOME) === 0);
