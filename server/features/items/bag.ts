/** The bag: everything that a player owns but money. Others give and take here, and the player's bag follows. */

import { sumOf } from '../../../src/basics/numbers';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../../src/config/items';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rspd10804, Rspd10805 } from '../../../src/protocol/bag';
import { Rspd11801 } from '../../../src/protocol/player';
import { StruckGoods, StruckReward, StruckStringList } from '../../../src/protocol/records';
import { GoodsTypeEnum, moneyItems } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { changeMoney, moneyOf } from '../account/money';

/** A stack, or a single piece of a kind that doesn't stack. */
export interface Piece {
  type: number;
  id: number;
  num: number;
  /** The hero who wears it. */
  cell?: string;
}

/** How gained things are shown: at once, in a pop-up, or with a battle's result. */
export const shown = { AT_ONCE: 0, IN_POPUP: 1, WITH_BATTLE: 2 } as const;

/** Kinds that don't stack. */
export const single: readonly number[] = [GoodsTypeEnum.GENERAL, GoodsTypeEnum.EQUIP];

/**
 * The most heroes and pieces of equipment together. A keen player who trades them in has some forty, and one who keeps
 * every single one gets here after half a year.
 */
export const MOST_SINGLES = 5000;
/** A frame has room for about two thousand pieces. */
export const PIECES_A_FRAME = 1000;
export const LARGEST_STACK = 0xffffffff;

const fragments: Record<number, number> = { 1: GoodsTypeEnum.GENERAL_DEBRIS, 2: GoodsTypeEnum.EQUIP_DEBRIS };

export const bag = part(
  'bag',
  () => ({
    next: 1,
    pieces: {} as Record<string, Piece>,
    /** What the tables don't know any more. It is back as soon as they do. */
    lost: {} as Record<string, Piece>,
  }),
  (own) => {
    const all = Object.entries({ ...own.pieces, ...own.lost });
    own.pieces = Object.fromEntries(all.filter(([, { id }]) => kindOf(id) !== undefined));
    own.lost = Object.fromEntries(all.filter(([, { id }]) => kindOf(id) === undefined));
    for (const piece of Object.values(own.pieces)) if (piece.cell && !own.pieces[piece.cell]) piece.cell = '';
  },
);

/** What a kind of thing adds to its entry in the bag, such as a hero's level and power. */
export const details: Record<number, (player: Player, instance: string) => Partial<StruckGoods>> = {};

/** Features' reasons why a piece can't be spent, besides being worn: a hero who stands in a slot, for one. */
export const reservations: ((player: Player, instance: string) => boolean)[] = [];

/** What features keep of single pieces, by their instance ids: it goes with the piece. */
export const traces: ((player: Player) => Record<string, unknown>)[] = [];

/** Sends on what no longer fits into the bag: by letter (`mail.ts`). */
export const surplus = { send(_player: Player, _things: readonly StruckReward[]) {} };

type Spending = (player: Player, moneyType: number, amount: number) => void;

const spending: Spending[] = [];

/** Hears of all money that `take` takes. */
export const onSpent = (run: Spending) => spending.push(run);

/** Neither worn nor standing in a slot. */
export const isFree = (player: Player, instance: string) =>
  !bag(player).pieces[instance].cell && !reservations.some((holds) => holds(player, instance));

/** The instance ids of what can be spent of a thing. */
export const freeOf = (player: Player, { type, id }: StruckReward): string[] =>
  Object.entries(bag(player).pieces)
    .filter(([instance, piece]) => piece.type === type && piece.id === id && isFree(player, instance))
    .map(([instance]) => instance);

function spendable(player: Player, thing: StruckReward): number {
  if (thing.type === GoodsTypeEnum.MONEY) return moneyOf(player, thing.id);
  return sumOf(freeOf(player, thing), (instance) => bag(player).pieces[instance].num);
}

export const money = (id: number, num: number) => new StruckReward({ type: GoodsTypeEnum.MONEY, id, num });
export const items = (id: number, num: number) => new StruckReward({ type: GoodsTypeEnum.ITEM, id, num });

/** The kind of the thing with an id; nothing when there is none. */
export function kindOf(id: number): number | undefined {
  const item = recordOf(BaseItemVo, id);
  if (item) return fragments[item.type] ?? GoodsTypeEnum.ITEM;
  if (recordOf(GeneralBaseVo, id)) return GoodsTypeEnum.GENERAL;
  if (recordOf(GemstoneVo, id)) return GoodsTypeEnum.GEMSTONE;
  return recordOf(EquipmentVo, id) && GoodsTypeEnum.EQUIP;
}

/** A piece by the instance id that a client sent. */
export const pieceOf = (player: Player, instance: string): Piece | undefined =>
  Object.hasOwn(bag(player).pieces, instance) ? bag(player).pieces[instance] : undefined;

export function countOf(player: Player, type: number, id: number): number {
  if (type === GoodsTypeEnum.MONEY) return moneyOf(player, id);
  return Object.values(bag(player).pieces)
    .filter((piece) => piece.type === type && piece.id === id)
    .reduce((sum, { num }) => sum + num, 0);
}

/** What is no number compares as neither too much nor too little, and would stay in a purse for ever. */
function needAmounts(things: readonly StruckReward[]) {
  for (const { type, id, num } of things)
    if (!Number.isSafeInteger(num)) throw new Error(`${num} is no amount of ${type}*${id}`);
}

/**
 * Gives things and money, and tells the player: what is shown at once with one toast for each kind, however many gifts
 * brought it. What no longer fits comes by letter. Returns the instance ids of what is in the bag now.
 */
export function give(player: Player, gifts: readonly StruckReward[], how?: number): string[] {
  needAmounts(gifts);
  const things = fitting(player, gifts);
  const instances = things
    .filter(({ type }) => type !== GoodsTypeEnum.MONEY)
    .flatMap((one) => add(player, one));
  giveMoney(player, things, 1);
  if (instances.length) tellPieces(player, instances);
  const goods = how === shown.AT_ONCE ? merged(things) : [...things];
  if (how !== undefined && goods.length) player.send(new Rspd11801({ goods, code: how }));
  return instances;
}

/** Takes things and money; refuses when any of it is missing or in use, and then takes nothing. */
export function take(player: Player, costs: readonly StruckReward[]) {
  needAmounts(costs);
  const things = merged(costs);
  for (const { type, id, num } of things)
    if (spendable(player, new StruckReward({ type, id })) < num)
      throw new Refusal(
        sharedTips.SHORT_OF,
        'item',
        type === GoodsTypeEnum.MONEY ? moneyItems[id] : id,
        type || GoodsTypeEnum.ITEM,
        num,
      );
  giveMoney(player, things, -1);
  const instances = things
    .filter(({ type }) => type !== GoodsTypeEnum.MONEY)
    .flatMap((thing) => remove(player, thing));
  if (instances.length) tellPieces(player, instances);
  for (const { type, id, num } of things)
    if (type === GoodsTypeEnum.MONEY && num) for (const run of spending) run(player, id, num);
}

/** Takes some of the very piece that a client named, and returns what that was. Refuses what is in use or not there. */
export function takePiece(player: Player, instance: string, num = 1): StruckReward {
  const piece = pieceOf(player, instance);
  if (!piece || num < 1 || num > piece.num || !isFree(player, instance))
    throw new Refusal(sharedTips.TOO_FEW);
  lessen(player, instance, num);
  tellPieces(player, [instance]);
  return new StruckReward({ type: piece.type, id: piece.id, num });
}

/** Sends the current state of some pieces. */
export function tellPieces(player: Player, instances: readonly string[]) {
  const { pieces } = bag(player);
  const gone = instances.filter((instance) => !pieces[instance]);
  const changed = instances.filter((instance) => pieces[instance]);
  if (gone.length) player.send(new Rspd10804({ idlist: gone.map((Id) => new StruckStringList({ Id })) }));
  for (let at = 0; at < changed.length; at += PIECES_A_FRAME) {
    const goodslist = changed.slice(at, at + PIECES_A_FRAME).map((instance) => describe(player, instance));
    player.send(new Rspd10805({ goodslist }));
  }
}

/** As much of each thing as the bag has room for. */
function fitting(player: Player, things: readonly StruckReward[]): readonly StruckReward[] {
  if (!things.some(({ type }) => single.includes(type))) return things;
  let room = MOST_SINGLES;
  for (const { type } of Object.values(bag(player).pieces)) if (single.includes(type)) room--;
  const left: StruckReward[] = [];
  const taken = things.flatMap((thing) => {
    const { type, id, num } = thing;
    const most = single.includes(type) ? Math.max(0, room) : num;
    room -= single.includes(type) ? num : 0;
    if (num <= most) return thing;
    left.push(new StruckReward({ type, id, num: num - most }));
    return most ? new StruckReward({ type, id, num: most }) : [];
  });
  if (left.length) surplus.send(player, left);
  return taken;
}

function giveMoney(player: Player, things: readonly StruckReward[], sign: number) {
  const changes = new Map<number, number>();
  for (const { type, id, num } of things)
    if (type === GoodsTypeEnum.MONEY) changes.set(id, (changes.get(id) ?? 0) + sign * num);
  if (changes.size) changeMoney(player, changes);
}

/** Merges equal things into one entry each. */
export function merged(things: readonly StruckReward[]): StruckReward[] {
  const sums = new Map<string, StruckReward>();
  for (const { type, id, num } of things) {
    const key = `${type}*${id}`;
    sums.set(key, new StruckReward({ type, id, num: num + (sums.get(key)?.num ?? 0) }));
  }
  return [...sums.values()];
}

function add(player: Player, { type, id, num }: StruckReward): string[] {
  const own = bag(player);
  if (single.includes(type))
    return Array.from({ length: num }, () => {
      own.pieces[own.next] = { type, id, num: 1 };
      return String(own.next++);
    });
  const stack = Object.keys(own.pieces).find(
    (instance) => own.pieces[instance].type === type && own.pieces[instance].id === id,
  );
  if (stack) own.pieces[stack].num = Math.min(own.pieces[stack].num + num, LARGEST_STACK);
  else own.pieces[own.next] = { type, id, num };
  return [stack ?? String(own.next++)];
}

function remove(player: Player, thing: StruckReward): string[] {
  let left = thing.num;
  const touched: string[] = [];
  for (const instance of freeOf(player, thing)) {
    if (!left) break;
    left -= lessen(player, instance, left);
    touched.push(instance);
  }
  return touched;
}

/** Takes up to this many off a stack, and returns how many that were. */
function lessen(player: Player, instance: string, most: number): number {
  const { pieces } = bag(player);
  const taken = Math.min(most, pieces[instance].num);
  pieces[instance].num -= taken;
  if (!pieces[instance].num)
    for (const kept of [pieces, ...traces.map((trace) => trace(player))]) delete kept[instance];
  return taken;
}

/** A piece as the client holds it. */
export function describe(player: Player, instance: string): StruckGoods {
  const { type, id, num, cell = '' } = bag(player).pieces[instance];
  return new StruckGoods({
    id: instance,
    goods_id: id,
    num,
    type,
    cell,
    ...details[type]?.(player, instance),
  });
}
