/**
 * The shooter, a free-for-all for operators to try. Clients simulate their own shots and report hits; a hit counts only
 * for a shot that was fired and was in range.
 */

import { clamp } from '../../../../src/basics/numbers';
import { sharedTips } from '../../../../src/config/sharedTips';
import { CollectVo, FpsBaseVo, FpsConfigVo } from '../../../../src/config/shooter';
import { SkillVo } from '../../../../src/config/skills';
import { LookKind, Rspd10109, Rspd10110 } from '../../../../src/protocol/scene';
import * as fps from '../../../../src/protocol/shooter';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { command, on, onSecond, Refusal } from '../../../core/registry';
import { recordOf, records } from '../../../core/sheets';
import { cross } from '../../account/crossServer';
import { isFighting } from '../../battle/battle';
import { onOperator } from '../../devtools/operator';
import {
  appearances,
  companyOf,
  placeOn,
  populate,
  relocate,
  type Spot,
  somewhereOn,
  stepsBetween,
  tellMap,
} from '../../world/scene';
import { Finds } from './collecting';

const { FISTS, MEDICINE, Counted, Handling } = fps;
const [config] = records(FpsConfigVo);

/** Cells that a client may have moved since it last sent its position. */
const SLACK = 4;
/** Seconds for which a bullet may still hit, and until a dead player respawns. */
const FLIGHT = 3;
const RESPAWN = 5;
const HEALING = 40;
const tips = { FALLEN: 872, UNHURT: 873 };

interface Shot extends Spot {
  code: string;
  weapon: number;
  time: number;
}

/**
 * Builds new containers at each call, so no two players share `loaded`, `supplies` or `flying`.
 * Entering and respawning both assign it over the old state, which drops every weapon, supply and
 * bullet held before.
 */
const unarmed = () => ({
  hp: config.hp,
  weapon: FISTS,
  /** Rounds by the weapons that are held, and counts by supply. */
  loaded: {} as Record<number, number>,
  supplies: {} as Record<number, number>,
  /** Bullets in flight, and the targets of the attack that is about to be broadcast. */
  flying: [] as Shot[],
  punched: [] as number[],
  /** What is being picked up; when that is done, or the fallen player is back. */
  picking: 0,
  due: 0,
  /** The number of players last sent to the client. */
  heads: 0,
});

const gunner = part('shooter', unarmed);
const kinds = records(CollectVo).filter(({ map }) => map === config.map_id);
/**
 * Places cycle through the kinds by their index: with 3 kinds, place 4 holds `kinds[1]`. A place
 * thus has the same kind each time it respawns. The map needs at least one `CollectVo` row.
 */
const finds = new Finds((place) => kinds[place % kinds.length].id);

const spotOf = (player: Player) => placeOn(player, config.map_id);
const now = (player: Player) => player.world.clock.now();

/** Handles a request of a living player on the shooter's map. */
const onRange: typeof on = (request, run) =>
  on(request, (player, rqst) => spotOf(player) && gunner(player).hp && run(player, rqst), 'cross');

function enter(player: Player) {
  if (isFighting(player)) throw new Refusal(sharedTips.STILL_FIGHTING);
  Object.assign(gunner(player), unarmed());
  cross(player, config.map_id);
}

onOperator(fps.Rqst10500, enter);
command('shooter', 'Enters the shooter', enter);

populate((player) => (spotOf(player) ? { monsters: finds.lying(player) } : {}));
// `skin` carries the number of the held weapon, the same value that `wield` broadcasts later when
// it changes.
appearances.push(
  (player) =>
    spotOf(player) && { hp: gunner(player).hp, skin: gunner(player).weapon, wing_stage: 0, month_state: 0 },
);

// What the player holds

function load(player: Player, weapon: number, num: number) {
  gunner(player).loaded[weapon] = num;
  player.sendCross(new fps.Rspd10505({ equip_type: weapon, num, code: Counted.ROUNDS }));
}

/**
 * `amount` may be negative to spend, or 0 to send the present count again.
 */
function addSupply(player: Player, kind: number, amount: number) {
  const { supplies } = gunner(player);
  supplies[kind] = (supplies[kind] ?? 0) + amount;
  player.sendCross(new fps.Rspd10505({ equip_type: kind, num: supplies[kind], code: Counted.SUPPLY }));
}

function wield(player: Player, weapon: number) {
  gunner(player).weapon = weapon;
  tellMap(
    player,
    new Rspd10110({ playerid: player.id, sex: player.state.sex, type: LookKind.BODY, value: weapon }),
  );
}

/**
 * Clamps to 0 and `config.hp`, so callers may pass sums that overshoot. It doesn't handle a death:
 * `hit` sets the respawn time when 0 is reached.
 */
function setLife(player: Player, hp: number) {
  const hp_num = clamp(hp, 0, config.hp);
  gunner(player).hp = hp_num;
  player.sendCross(new fps.Rspd10503({ hp_num }));
  tellMap(player, new Rspd10109({ playerid: player.id, hp: hp_num }));
}

/**
 * The added 1 is the player, whom `companyOf` leaves out. Called every second, but it sends only
 * when the number differs from the last one sent.
 */
function countHeads(player: Player) {
  const count = Math.min(0xff, companyOf(player).length + 1);
  if (gunner(player).heads !== count) player.sendCross(new fps.Rspd10507({ count }));
  gunner(player).heads = count;
}

// The screen forgets everything whenever it is shown, and then asks.
onRange(fps.Rqst10500, (player) => {
  const own = gunner(player);
  // Stores the same rounds again, for the sake of the message that `load` sends.
  for (const [weapon, rounds] of Object.entries(own.loaded)) load(player, Number(weapon), rounds);
  for (const kind of Object.keys(own.supplies)) addSupply(player, Number(kind), 0);
  setLife(player, own.hp);
  // The count is at least 1, so 0 never matches and `countHeads` is forced to send.
  own.heads = 0;
  countHeads(player);
});

onRange(fps.Rqst10505, (player, { code, equip_type }) => {
  const { weapon, loaded, supplies, hp } = gunner(player);
  if (code === Handling.WIELD) {
    // Tests for the key and not for rounds, as a weapon with 0 rounds is still held.
    if (equip_type === FISTS || equip_type in loaded) wield(player, equip_type);
  } else if (equip_type === MEDICINE) {
    if (!supplies[MEDICINE]) return;
    if (hp >= config.hp) throw new Refusal(tips.UNHURT);
    addSupply(player, MEDICINE, -1);
    setLife(player, hp + HEALING);
  } else if (weapon !== FISTS) {
    // Reloads the held weapon, whatever `equip_type` names. With room for 30, 12 loaded and 10 in
    // supply, it moves min(18, 10) = 10 rounds, leaving 22 loaded and none in supply.
    const rounds = Math.min(recordOf(FpsBaseVo, weapon)!.ammunition - loaded[weapon], supplies[weapon] ?? 0);
    addSupply(player, weapon, -rounds);
    load(player, weapon, loaded[weapon] + rounds);
  }
});

onRange(fps.Rqst10504, (player, { mon_id }) => {
  const kind = recordOf(CollectVo, finds.atHand(player, mon_id)?.prototype_id ?? 0);
  // Ids of finds start at 1, so `picking` 0 means nothing. `time` is in milliseconds, `due` in
  // seconds. Success isn't answered here but by `pickUp`, once the time is over.
  Object.assign(gunner(player), { picking: kind ? mon_id : 0, due: now(player) + (kind?.time ?? 0) / 1000 });
  if (!kind) player.sendCross(new fps.Rspd10504({ code: 0 }));
});

function pickUp(player: Player) {
  const own = gunner(player);
  // Checked anew every second: dying, walking off or somebody else taking the find ends the
  // attempt at once with code 0, without waiting for `due`.
  const find = own.hp ? finds.atHand(player, own.picking) : undefined;
  if (find && now(player) < own.due) return;
  own.picking = 0;
  player.sendCross(new fps.Rspd10504({ code: find ? 1 : 0 }));
  if (!find) return;
  finds.remove(player, find.id);
  const { notes } = recordOf(CollectVo, find.prototype_id)!;
  addSupply(player, Number(notes.supply), Number(notes.count));
  const weapon = Number(notes.weapon);
  // For a weapon already held, a second find adds only its supply and leaves the loaded rounds
  // alone.
  if (weapon === FISTS || weapon in own.loaded) return;
  // A new weapon comes empty; its rounds lie in the supply until the player reloads.
  load(player, weapon, 0);
  if (own.weapon === FISTS) wield(player, weapon);
}

// Shots

function hit(player: Player, shot: Shot, victimId: number) {
  const victim = companyOf(player).find(({ id }) => id === victimId);
  const reach = (recordOf(SkillVo, shot.weapon)?.distance ?? 0) + SLACK;
  if (!victim || !gunner(victim).hp || stepsBetween(shot, spotOf(victim)!) > reach) return;
  setLife(victim, gunner(victim).hp - recordOf(FpsBaseVo, shot.weapon)!.hurt);
  if (gunner(victim).hp) return;
  // `due` also times picking up, but the two can't clash: `pickUp` ignores it for the dead, who
  // can't start another pick.
  gunner(victim).due = now(victim) + RESPAWN;
  victim.sendCross(new fps.Rspd10502());
  victim.tell(tips.FALLEN, RESPAWN);
}

onRange(fps.Rqst10501, (player, { skill: weapon, pox, poy, mousex, mousey, numCode: code }) => {
  const own = gunner(player);
  // Emptied before any check, so targets reported for a rejected attack don't carry over to the
  // next one.
  const punched = own.punched.splice(0);
  const shot = { code, weapon, x: pox, y: poy, time: now(player) };
  // Player 17 may use `17_5`, but not `18_5` or `17_1234`.
  const isOwn = new RegExp(`^${player.id}_\\d{1,3}$`).test(code);
  if (!isOwn || weapon !== own.weapon || stepsBetween(shot, spotOf(player)!) > SLACK) return;
  if (weapon !== FISTS) {
    if (!own.loaded[weapon]) return;
    load(player, weapon, own.loaded[weapon] - 1);
    own.flying.push(shot);
  }
  tellMap(
    player,
    new fps.Rspd10501({ playerid: player.id, skill: weapon, pox, poy, mousex, mousey, numCode: code }),
  );
  if (weapon === FISTS) for (const id of punched) hit(player, shot, id);
});

onRange(fps.Rqst10503, (player, { skill, numCode, playerid }) => {
  const { flying, punched } = gunner(player);
  if (skill === FISTS) {
    // Punches are reported before their attack, bullets after it. Targets therefore wait here
    // until Rqst10501 arrives, each listed once so that one attack can't hurt somebody twice.
    if (!punched.includes(playerid) && companyOf(player).some(({ id }) => id === playerid))
      punched.push(playerid);
    return;
  }
  const at = flying.findIndex(({ code, weapon }) => code === numCode && weapon === skill);
  // Taken out of flight before the hit is judged, so each shot gets one report, even if that turns
  // out to be beyond its reach.
  if (at >= 0) hit(player, flying.splice(at, 1)[0], playerid);
});

onRange(fps.Rqst10508, (player, { dir }) =>
  tellMap(player, new fps.Rspd10508({ playerid: player.id, dir: dir % 360 })),
);

onSecond((player) => {
  const spot = spotOf(player);
  if (!spot) return;
  const own = gunner(player);
  // A bullet fired at second 10 can still hit at 13 and is dropped at 14.
  own.flying = own.flying.filter(({ time }) => now(player) - time <= FLIGHT);
  finds.renew(player);
  countHeads(player);
  // Must come before the return below, which would keep a fallen player's pick from being
  // cancelled and answered.
  if (own.picking) pickUp(player);
  if (own.hp || player.world.clock.until(own.due, RESPAWN)) return;
  // Also restores full health, which ends the respawn branch; otherwise it would run again the
  // next second.
  Object.assign(own, unarmed());
  relocate(player, somewhereOn(spot.map, player.random));
});
