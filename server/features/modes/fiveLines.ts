/** The five-lines realm: a roll moves the goal on, and each box and guard on the way to it is then claimed once. */
import { Building } from '../../../src/config/city';
import { FiveLinesConfigVo, FiveLinesInfoVo, FiveLinesVo } from '../../../src/config/fiveLines';
import { parseRewards } from '../../../src/config/kinds';
import {
  BoardWish,
  Cell,
  ChooserWish,
  FACES,
  RANDOM_ROLL,
  Rqst13900,
  Rqst13901,
  Rqst13902,
  Rqst13903,
  Rspd13900,
  Rspd13901,
  Rspd13902,
  Rspd13903,
} from '../../../src/protocol/fiveLines';
import { StruckReddot } from '../../../src/protocol/player';
import { idList } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, onNewDay, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { monsterSide } from '../../fight/sides';
import { dotsFrom } from '../account/player';
import { fight, giveSpoils } from '../battle/battle';
import { timesLeft } from '../economy/activity/activityHub';
import { privilegesOf } from '../economy/vip';
import { heroReward } from '../growth/recruit';
import { did } from '../hud/deeds';
import { give, money, take } from '../items/bag';
import { buildingLevel, needBuilding } from './city';

const tips = { OTHER_REALM: 155, NO_DICE: 195, OUT_OF_STEP: 890, NO_CHALLENGE: 891 };
/** The realms' tab in the red dots of the city. */
const DOT = { id: 1, page: 3, state: 1 };

const [config] = records(FiveLinesConfigVo);
const setting = (name: string) => Number(config.notes[name]);

const blank = () => ({
  started: 0,
  bought: 0,
  /** The realm under way; 0 when there is none. */
  realm: 0,
  /** What each cell holds, from the first on. A claimed one stays, for the step list. */
  cells: [] as number[],
  dice: 0,
  face: 1,
  /** The last cell that is dealt with, and the one to which the last roll leads. */
  settled: 0,
  goal: 0,
  lostToBoss: false,
});
type Board = ReturnType<typeof blank>;

/** A realm that is gone, or a guard in it, ends the walk. */
export const fiveLines = part('fiveLines', blank, (own) => {
  const guards = records(FiveLinesVo).filter(({ id }) => id === own.realm);
  const isGuard = (cell: number) => cell > Cell.RICH_BOX;
  if (
    !recordOf(FiveLinesInfoVo, own.realm) ||
    own.cells.some((cell) => isGuard(cell) && !guards.some(({ type }) => type === cell))
  )
    own.realm = 0;
});

const challengesLeft = ({ started, bought }: Board) => Math.max(0, config.open_num + bought - started);

/** The first cell of the roll that is still to be claimed; 0 when there is none. */
const pendingOf = ({ cells, settled, goal }: Board) =>
  cells.findIndex((cell, index) => cell !== Cell.EMPTY && index >= settled && index < goal) + 1;

function tellChooser(player: Player) {
  const own = fiveLines(player);
  player.send(new Rspd13903({ count: challengesLeft(own), type: own.realm, buyCount: own.bought }));
}

dotsFrom((player) => {
  const own = fiveLines(player);
  const mayPlay = own.realm || challengesLeft(own);
  return mayPlay && buildingLevel(player, Building.FIVELINES) ? [new StruckReddot(DOT)] : [];
});

/**
 * A client that asks for the board has lost its walk in progress, so the roll is cut short at its first unclaimed cell.
 */
function tellBoard(player: Player) {
  const own = fiveLines(player);
  if (!own.realm) return player.send(new Rspd13900({}));
  const pending = pendingOf(own);
  if (pending) own.goal = pending;
  player.send(
    new Rspd13900({
      list: idList(own.cells),
      num: own.dice,
      pass: pending && !own.lostToBoss ? pending - 1 : own.goal,
      copyType: own.realm,
      isPass: Number(!pending),
      step: own.face,
    }),
  );
}

/** Each equal stretch of the path gets one box or guard, so that they are spread evenly. */
function layBoard({ random }: Player): number[] {
  const times = (name: string, cell: () => number) => Array.from({ length: setting(name) }, cell);
  const finds = [
    ...times('boxes', () => Cell.BOX),
    ...times('rich_boxes', () => Cell.RICH_BOX),
    ...times('guards', () => random.between(Cell.GUARD, Cell.BOSS - 1)),
  ];
  const cells = new Array<number>(config.step_max - 1).fill(Cell.EMPTY);
  const stretch = cells.length / finds.length;
  for (let index = 0; finds.length; index++) {
    const place = random.between(Math.floor(index * stretch), Math.floor((index + 1) * stretch) - 1);
    [cells[place]] = finds.splice(random.between(0, finds.length - 1), 1);
  }
  return [...cells, Cell.BOSS];
}

function begin(player: Player, realm: number) {
  const fresh = { dice: setting('dice'), face: 1, settled: 0, goal: 0, lostToBoss: false };
  Object.assign(fiveLines(player), { realm, cells: layBoard(player), ...fresh });
}

function enter(player: Player, realm: number) {
  const own = fiveLines(player);
  const info = recordOf(FiveLinesInfoVo, realm);
  if (!info) throw new Refusal(tips.OUT_OF_STEP);
  if (own.realm === realm) return;
  if (own.realm) throw new Refusal(tips.OTHER_REALM);
  needBuilding(player, Building.FIVELINES, info.city_open);
  if (!challengesLeft(own)) throw new Refusal(tips.NO_CHALLENGE);
  own.started++;
  begin(player, realm);
  did(player, 'realm');
}

on(Rqst13900, (player, { type }) => {
  if (type === BoardWish.RESET) fiveLines(player).realm = 0;
  else if (type !== BoardWish.ASK) enter(player, type);
  tellBoard(player);
});

function payRoll(player: Player, type: number) {
  const own = fiveLines(player);
  if (type === RANDOM_ROLL) {
    if (!own.dice) throw new Refusal(tips.NO_DICE);
    own.dice--;
  } else take(player, [money(MoneyTypeEnum.GOLD, config.dice_consume)]);
}

on(Rqst13901, (player, { type }) => {
  const own = fiveLines(player);
  if (!own.realm || pendingOf(own) || type > FACES) throw new Refusal(tips.OUT_OF_STEP);
  payRoll(player, type);
  own.face = type || player.random.between(1, FACES);
  own.settled = own.goal;
  own.goal = Math.min(own.cells.length, own.goal + own.face);
  did(player, 'realm_roll');
  player.send(new Rspd13901({ step: own.face, num: own.dice, result_num: own.goal - own.settled }));
});

function openBox(player: Player, step: number, cell: number) {
  const rewards = [player.random.pick(cell === Cell.BOX ? config.box1_reward : config.box2_reward)];
  fiveLines(player).settled = step;
  give(player, rewards);
  player.send(new Rspd13902({ rewards, pass: 1, step }));
}

/** The rewards go with the fight's result: in the reply they would reveal the outcome early. */
function fightGuard(player: Player, step: number, cell: number) {
  const own = fiveLines(player);
  const info = recordOf(FiveLinesInfoVo, own.realm)!;
  const { notes, monsterId } = records(FiveLinesVo).find(
    ({ id, type }) => id === own.realm && type === cell,
  )!;
  const foe = monsterSide(notes.foes, Number(notes.str), monsterId);
  fight(player, { map: Number(info.notes.map), foe }, ({ won }) => {
    const rewards = parseRewards(notes.reward);
    if (cell !== Cell.BOSS) own.settled = step;
    else if (!won) own.lostToBoss = true;
    else {
      own.realm = 0;
      if (player.random.between(1, 100) <= setting('hero_percent'))
        rewards.push(heroReward(player.random.pick(info._rewardMonsters)));
    }
    giveSpoils(player, won, rewards);
    player.send(new Rspd13902({ rewards: [], pass: Number(won), step }));
  });
}

on(Rqst13902, (player, { step }) => {
  const own = fiveLines(player);
  if (!own.realm || !step || step !== pendingOf(own)) throw new Refusal(tips.OUT_OF_STEP);
  const cell = own.cells[step - 1];
  (cell < Cell.GUARD ? openBox : fightGuard)(player, step, cell);
});

on(Rqst13903, (player, { type }) => {
  const own = fiveLines(player);
  // A second confirmation must not buy a second challenge.
  if (type === ChooserWish.BUY && !challengesLeft(own)) {
    if (own.bought >= privilegesOf(player).chase_god) throw new Refusal(tips.NO_CHALLENGE);
    take(player, [money(MoneyTypeEnum.GOLD, config.reset_cost)]);
    own.bought++;
  }
  tellChooser(player);
});

/** Nobody stays stuck: the dice are filled up, and a boss that was too strong lets the player choose anew. */
onNewDay((player) => {
  const own = fiveLines(player);
  Object.assign(own, { started: 0, bought: 0, dice: Math.max(own.dice, setting('dice')) });
  if (own.lostToBoss) own.realm = 0;
});

timesLeft('FIVELINES', (player) =>
  buildingLevel(player, Building.FIVELINES) ? challengesLeft(fiveLines(player)) : 0,
);

command(
  'realm 2 1 0 3',
  'Starts a five-lines realm with only these cells left before its boss: 0 empty, 1 and 2 boxes, 3 to 10 guards. Realm 0 ends it',
  (player, words) => {
    const [realm, ...last] = words.map(Number);
    if (realm === 0) {
      fiveLines(player).realm = 0;
      return tellBoard(player);
    }
    const goal = config.step_max - 1 - last.length;
    if (!recordOf(FiveLinesInfoVo, realm) || goal < 0 || !last.every((cell) => cell >= 0 && cell < Cell.BOSS))
      throw new NotDone('No such realm or cells');
    begin(player, realm);
    Object.assign(fiveLines(player), { settled: goal, goal }).cells.splice(goal, last.length, ...last);
    tellBoard(player);
  },
);
