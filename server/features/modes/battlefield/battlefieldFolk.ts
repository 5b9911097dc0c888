/**
 * Simulated people on the battlefield: they walk between chests and bosses, duel each other and chat. They attack only
 * players on a winning streak. A zone is simulated only while a player is in it.
 */
import { FULL_HEALTH, Rspd14608 } from '../../../../src/protocol/battlefield';
import { StruckSceneUser } from '../../../../src/protocol/records';
import { LookKind, Rspd10100, Rspd10103, Rspd10104 } from '../../../../src/protocol/scene';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { Random } from '../../../core/Random';
import { onSecond, worldCommand } from '../../../core/registry';
import { lookOf } from '../../account/looks';
import { peopleOf, powerAt } from '../../account/people';
import {
  companyOf,
  isWalkable,
  populate,
  type Spot,
  somewhereOn,
  stepsBetween,
  tellMap,
} from '../../world/scene';
import { fullLife, hurtBoss, returnBosses, standingBosses } from './battlefieldBosses';
import { canFight, duel, FIGHT_TIME, settleDuel } from './battlefieldDuels';
import { COLLECT_TIME, chests } from './collecting';
import { areaOf, config, type Masked, placeOnField, tellState, visit, type Zone, zoneOf } from './warZones';

/** Cells that they walk at a time, and cells a second at which clients show them walking. */
const LEG = 5;
const PACE = 1.25;
/** In cells: how near they come to what they are after, and whom they count as met. */
const BESIDE = 2;
const NEAR = 5;
/** They stand this many cells around a boss. */
const AROUND = 3;
/** Levels above the lowest of the bracket, and the streak that makes a player their prey. */
const LEVEL_SPAN = 15;
const PREY = 3;
/** How likely: a duel when two meet, and a line of chat in any second. */
const QUARREL = 0.2;
const TALK = 0.05;
/** The most of a boss's life that one attack takes. */
const BOSS_BITE = 0.03;

const crowd = part('masks', () => ({ size: 16 }));
const lines = config.notes.talk.split('|');

const recordOf = ({ person, x, y, hp, state }: Masked) =>
  new StruckSceneUser({
    ...person,
    ...lookOf(person),
    playerid: person.id,
    nickname: person.name,
    x,
    y,
    hp,
    state,
  });

populate((player) =>
  placeOnField(player)
    ? {
        users: zoneOf(player)
          .folk.filter(({ hp }) => hp)
          .map(recordOf),
      }
    : {},
);

/** Simulates one second of a zone. The `witness` is any player in it, through whom messages reach the map. */
class ZoneSecond {
  private readonly _zone: Zone;
  private readonly _random: Random;
  private readonly _now: number;

  constructor(private readonly _witness: Player) {
    this._zone = zoneOf(_witness);
    this._random = new Random(this._zone);
    this._now = _witness.world.clock.now();
  }

  pass() {
    const zone = this._zone;
    if (zone.lived === this._now) return;
    // After the clock was set back, everybody would otherwise wait for their old deadlines.
    if (zone.lived > this._now) for (const one of zone.folk) one.until = 0;
    zone.lived = this._now;
    returnBosses(this._witness);
    this._comeAndGo();
    for (const one of zone.folk) if (one.until <= this._now) this._act(one);
    if (!zone.folk.length || this._random.fraction() >= TALK) return;
    const { id, sex } = this._random.pick(zone.folk).person;
    tellMap(this._witness, new Rspd14608({ playerid: id, sex, str: this._random.pick(lines) }));
  }

  private get _map() {
    return placeOnField(this._witness)!.map;
  }

  /** Replaces the dead. Newcomers are drawn from a small pool, so that their wins add up to a ranking. */
  private _comeAndGo() {
    const { _zone: zone, _random: random, _witness: witness } = this;
    const { size } = crowd(witness.world);
    const leaving = zone.folk.filter(({ hp, until }, at) => at >= size || (!hp && until <= this._now));
    for (const { person } of leaving) tellMap(witness, new Rspd10104({ playerid: person.id }));
    zone.folk = zone.folk.filter((one) => !leaving.includes(one));
    if (zone.folk.length >= size) return;
    const [lowest] = config.danGrading[areaOf(witness) - 1];
    const here = new Set([...zone.folk, ...leaving].map(({ person }) => person.id));
    const regulars = [...peopleOf(witness.world, witness.sid)].sort((a, b) => b.lv - a.lv).slice(0, 2 * size);
    const coming = regulars
      .filter(({ id }) => !here.has(id))
      .slice(0, size - zone.folk.length)
      .map((regular): Masked => {
        const lv = lowest + (regular.id % LEVEL_SPAN);
        const person = { ...regular, lv, power: powerAt(lv, 1 + regular.vip / 2) };
        const [x, y] = somewhereOn(this._map, random);
        return {
          person,
          x,
          y,
          hp: FULL_HEALTH,
          state: 0,
          streak: 0,
          until: this._now + random.between(0, 3),
        };
      });
    zone.folk.push(...coming);
    tellMap(witness, new Rspd10103({ playerdata: coming.map(recordOf) }));
  }

  private _act(one: Masked) {
    if (one.state) return this._finish(one);
    if (this._quarrel(one)) return;
    one.errand ??= this._chooseErrand();
    if (!one.errand) return;
    if (stepsBetween(one, one.errand) > BESIDE) this._walk(one, one.errand);
    else this._arrive(one, one.errand.id);
  }

  private _chooseErrand(): Masked['errand'] {
    const bosses = standingBosses(this._witness);
    const goals = [...chests.lying(this._witness), ...bosses, ...bosses];
    if (!goals.length) return undefined;
    const { id, x, y } = this._random.pick(goals);
    if (!bosses.some((boss) => boss.id === id)) return { id, x, y };
    // Around a boss there is room for many: one behind the other, none could be told apart.
    const [right, down] = [this._random.between(-AROUND, AROUND), this._random.between(0, AROUND)];
    return { id, x: x + right, y: y + down };
  }

  /** Walks to the first free cell at least `LEG` ahead on the straight line; clients find the path around obstacles. */
  private _walk(one: Masked, goal: Spot) {
    const steps = stepsBetween(one, goal);
    for (let step = Math.min(LEG, steps - BESIDE); step <= steps; step++) {
      const x = Math.round(one.x + ((goal.x - one.x) * step) / steps);
      const y = Math.round(one.y + ((goal.y - one.y) * step) / steps);
      if (!isWalkable(this._map, x, y)) continue;
      Object.assign(one, { x, y, until: this._now + Math.round(Math.hypot(x - one.x, y - one.y) / PACE) });
      return tellMap(this._witness, new Rspd10100({ playerid: one.person.id, x, y }));
    }
    one.errand = undefined;
  }

  private _arrive(one: Masked, id: number) {
    const isHere = (things: { id: number }[]) => things.some((thing) => thing.id === id);
    if (isHere(chests.lying(this._witness))) return this._begin(one, LookKind.COLLECTING, COLLECT_TIME);
    one.errand = undefined;
    if (!isHere(standingBosses(this._witness))) return;
    hurtBoss(this._witness, id, one.person, fullLife(id) * BOSS_BITE * this._random.fraction());
    this._begin(one, LookKind.FIGHTING, FIGHT_TIME);
  }

  private _begin(one: Masked, state: number, seconds: number) {
    Object.assign(one, { state, until: this._now + seconds });
    tellState(this._witness, one.person.id, state, true);
  }

  private _finish(one: Masked) {
    if (one.state === LookKind.COLLECTING && one.errand) {
      chests.remove(this._witness, one.errand.id);
      one.hp = FULL_HEALTH;
    }
    tellState(this._witness, one.person.id, one.state, false);
    Object.assign(one, { state: 0, errand: undefined });
  }

  /** A duel between two simulated people is decided by power and chance, without a fight. */
  private _quarrel(one: Masked): boolean {
    const { _witness: witness, _random: random } = this;
    if (random.fraction() >= QUARREL) return false;
    const prey = [witness, ...companyOf(witness)].find(
      (player) =>
        stepsBetween(one, placeOnField(player)!) <= NEAR && visit(player).streak >= PREY && canFight(player),
    );
    if (prey) {
      duel(prey, one);
      return true;
    }
    const rival = this._zone.folk.find(
      (other) => other !== one && !other.state && stepsBetween(one, other) <= NEAR,
    );
    if (!rival) return false;
    const winner = random.pickWeighted([one, rival], ({ person, hp }) => person.power * hp);
    settleDuel(witness, winner, winner === one ? rival : one, Math.ceil(winner.hp * 0.7));
    return true;
  }
}

export const passZoneSecond = (witness: Player) => placeOnField(witness) && new ZoneSecond(witness).pass();

onSecond(passZoneSecond);

worldCommand('masks 50', "So many of the server's people in every war zone", (world, _, [size]) => {
  crowd(world).size = Math.max(0, Number(size) || 0);
});
