/** Chests on the battlefield: a zone shares them, and who stands next to one for long enough has it. */
import { parseRewards } from '../../../../src/config/kinds';
import { Rspd14604, Rspd14605 } from '../../../../src/protocol/battlefield';
import { StruckIdList } from '../../../../src/protocol/records';
import {
  LookKind,
  MonsterKind,
  Rqst14604,
  Rqst14605,
  Rspd10106,
  Rspd10107,
  StruckSceneMon,
} from '../../../../src/protocol/scene';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { onSecond } from '../../../core/registry';
import { give, shown } from '../../items/bag';
import { type GameMap, placeOf, populate, stepsBetween, tellMap } from '../../world/scene';
import { canFight } from './battlefieldDuels';
import { config, onField, placeOnField, setHealth, tellState, visit } from './warZones';

/** Seconds that collecting takes, and until a chest respawns. */
export const COLLECT_TIME = Math.floor(config.collect_time / 1000);
/** The server looks once a second, so it begins a second early: a step just after the bar was full must not lose the chest. */
const LOOK = 1;
const RETURN_TIME = 30;
/** In cells. A client tells where it stands only twice a second, so it may be nearer than the server knows. */
const REACH = 4;
/** Percent of health that a chest brings back. */
const HEALING = 20;

/** Respawn times, by map, room and id. */
const taken = part('chests', () => ({ back: {} as Record<string, number> }));
const collecting = part('collecting', () => ({ id: 0, done: 0 }));

/** Pickups that lie on fixed places of a battle server's map, and respawn after they are taken. */
export class Finds {
  /** `kindAt` says what lies on a place, counted from 0. */
  constructor(private readonly _kindAt: (place: number) => number) {}

  /** Those that lie in the player's room. */
  lying(player: Player): StruckSceneMon[] {
    const { back } = taken(player.world);
    return this._all(placeOf(player)!.map).filter(({ id }) => !back[keyOf(player, id)]);
  }

  /** The one with this id, when it is still there and the player next to it. */
  atHand(player: Player, id: number): StruckSceneMon | undefined {
    return this.lying(player).find((one) => one.id === id && stepsBetween(one, placeOf(player)!) <= REACH);
  }

  remove(witness: Player, id: number) {
    taken(witness.world).back[keyOf(witness, id)] = witness.world.clock.now() + RETURN_TIME;
    tellMap(witness, new Rspd10107({ monidlist: [new StruckIdList({ id })] }));
  }

  /** Puts back those whose time has come. */
  renew(witness: Player) {
    const { back } = taken(witness.world);
    const isDue = (time?: number) => time && !witness.world.clock.until(time, RETURN_TIME);
    const mondata = this._all(placeOf(witness)!.map).filter(({ id }) => isDue(back[keyOf(witness, id)]));
    for (const { id } of mondata) delete back[keyOf(witness, id)];
    if (mondata.length) tellMap(witness, new Rspd10106({ mondata }));
  }

  private _all({ mon_pos }: GameMap): StruckSceneMon[] {
    const mon_type = MonsterKind.COLLECTABLE;
    return mon_pos.map(
      ([x, y], at) =>
        new StruckSceneMon({ id: at + 1, prototype_id: this._kindAt(at), mon_type, hp: 1, hp_lim: 1, x, y }),
    );
  }
}

function keyOf(player: Player, id: number): string {
  const { map, room } = placeOf(player)!;
  return `${map.id}_${room}_${id}`;
}

export const chests = new Finds(() => config.monster_id);

function setCollecting(player: Player, id: number) {
  Object.assign(collecting(player), { id, done: player.world.clock.exact() + COLLECT_TIME - LOOK });
  tellState(player, player.id, LookKind.COLLECTING, id !== 0);
}

populate((player) => {
  collecting(player).id = 0;
  return placeOnField(player) ? { monsters: chests.lying(player) } : {};
});

onField(Rqst14604, (player, { collectid }) => {
  const isGood = canFight(player) && chests.atHand(player, collectid);
  player.sendCross(new Rspd14604({ code: isGood ? 1 : 0, mon_id: collectid }));
  if (isGood) setCollecting(player, collectid);
});

onField(Rqst14605, (player) => collecting(player).id && canFight(player) && setCollecting(player, 0));

function open(player: Player, id: number) {
  const own = visit(player);
  chests.remove(player, id);
  setHealth(player, own.hp + HEALING);
  if (own.chests++ < Number(config.notes.chests))
    give(player, parseRewards(config.notes.chest), shown.AT_ONCE);
}

onSecond((player) => {
  if (!placeOnField(player)) return;
  chests.renew(player);
  const { id, done } = collecting(player);
  // A fight interrupts collecting; that is noticed when the player returns to the map.
  if (!id || !canFight(player)) return;
  const isThere = chests.atHand(player, id);
  if (isThere && player.world.clock.exact() < done) return;
  player.world.act(player, () => {
    if (isThere) open(player, id);
    else player.sendCross(new Rspd14605());
    setCollecting(player, 0);
  });
});
