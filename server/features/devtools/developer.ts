/** Developer commands, given at `/dev`: they grant as play would, jump ahead, and make the client show something. */

import { isDeed } from '../../../sample/data/goals';
import { DAY, HOUR, MINUTE } from '../../../src/basics/seconds';
import { Rspd12616 } from '../../../src/protocol/operator';
import { Rspd11801, Rspd11803, StruckReddot } from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { command, NotDone, worldCommand } from '../../core/registry';
import { cross } from '../account/crossServer';
import { moneyOf, setLevel } from '../account/money';
import { setVip, standing } from '../account/player';
import { moveClock } from '../account/time';
import { signedLogin } from '../channels/hostLogins';
import { trainTeam } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { finishMain, jumpTo } from '../hud/tasks';
import { bag, give, isFree, kindOf, merged, money, shown, take } from '../items/bag';

/** Kinds of money by the words of commands. */
const purses = new Map<string, number>(
  Object.entries({ ...MoneyTypeEnum, money: MoneyTypeEnum.GOLD }).map(([name, kind]) => [
    name.toLowerCase(),
    kind,
  ]),
);
const units: Record<string, number> = { s: 1, m: MINUTE, h: HOUR, d: DAY };

function whole(word = '', otherwise = 1): number {
  const value = Number.parseInt(word, 10);
  return Number.isNaN(value) ? otherwise : value;
}

// What play would bring

command(
  'grant gold 5000',
  `Money (${[...purses.keys()].join(', ')}), or a thing by its id; takes it with a minus`,
  (player, [word = '', count]) => {
    const purse = purses.get(word);
    const id = purse ?? whole(word, 0);
    const type = purse === undefined ? kindOf(id) : GoodsTypeEnum.MONEY;
    if (type === undefined) throw new NotDone(`There is no "${word}"`);
    const num = whole(count);
    if (num < 0) take(player, [new StruckReward({ type, id, num: -num })]);
    else give(player, [new StruckReward({ type, id, num })], shown.AT_ONCE);
  },
);
command('poor', 'Takes all money and things, but one of each and what is in use', (player) => {
  const things = [
    ...Object.values(MoneyTypeEnum).map((id) => money(id, moneyOf(player, id))),
    ...merged(
      Object.entries(bag(player).pieces).flatMap(([instance, { type, id, num }]) =>
        isFree(player, instance) ? new StruckReward({ type, id, num }) : [],
      ),
    ),
  ];
  take(
    player,
    things.filter(({ num }) => num > 1).map((thing) => Object.assign(thing, { num: thing.num - 1 })),
  );
});
command(
  'level 30',
  'The level, without the offer of free VIP that `grant exp` would bring',
  (player, [level]) => {
    player.send(new Rspd12616({ line: 'nooffer' }));
    setLevel(player, whole(level));
  },
);
command('vip 3', 'The VIP level', (player, [level]) => setVip(player, whole(level)));
command('train 20', "The level of the team's heroes, and so its power", (player, [level]) =>
  trainTeam(player, whole(level)),
);
command('stage 12', 'The stage to be challenged next', (player, [stage]) => {
  standing(player).stage = Math.max(1, whole(stage));
});
command('task 1075', 'Another main task', (player, [id]) => {
  if (!jumpTo(player, whole(id))) throw new NotDone(`There is no main task "${id}"`);
});
command('did summon 3', 'Counts a deed for tasks and achievements', (player, [deed = '', times]) => {
  if (!isDeed(deed)) throw new NotDone(`Nobody counts "${deed}"`);
  did(player, deed, whole(times));
});
command('finish', 'Does what the main task asks for', finishMain);

// What the client shows

const samples = [
  new StruckReward({ type: GoodsTypeEnum.MONEY, id: MoneyTypeEnum.GOLD, num: 100 }),
  new StruckReward({ type: GoodsTypeEnum.ITEM, id: 4012, num: 10 }),
  new StruckReward({ type: GoodsTypeEnum.EQUIP, id: 30101, num: 1 }),
];

command('toast', 'Three gained things, none of them real', (player) =>
  player.send(new Rspd11801({ goods: samples, code: shown.AT_ONCE })),
);
command('popup', 'The things of `toast` in the pop-up of rewards', (player) =>
  player.send(new Rspd11801({ goods: samples, code: shown.IN_POPUP })),
);
command('tip 86 30', 'A tip with its parameters', (player, [id, ...parameters]) =>
  player.tell(whole(id), ...parameters),
);
command('reddot 5 1 1', 'A red dot: function, tab, on or off', (player, [id, page = '1', state = '1']) => {
  const dot = new StruckReddot({ id: whole(id), page: whole(page), state: whole(state, 0) });
  player.send(new Rspd11803({ list: [dot] }));
});
for (const [usage, meaning] of [
  ['alert 5 Look!', 'An alert that closes after so many seconds'],
  ['open bagUI', 'A screen by its name, and a page'],
  ['freevip', 'The offer of a free VIP level flies in'],
  ['close bagUI', 'Closes a screen'],
]) {
  const name = usage.split(' ')[0];
  command(usage, meaning, (player, words) =>
    player.send(new Rspd12616({ line: [name, ...words].join(' ') })),
  );
}

// The world

worldCommand(
  'shift 1d',
  'Moves the clock by s, m, h or d; "shift midnight" to just before',
  (world, _, [by = '']) => {
    const [, amount, unit] = /^(-?\d+)([smhd])$/.exec(by) ?? [];
    if (by === 'midnight')
      moveClock(world, world.clock.startOf(world.clock.day() + 1) - world.clock.now() - 5);
    else if (unit) moveClock(world, Number(amount) * units[unit]);
    else throw new NotDone(`"${by}" is no span of time`);
    return new Date(world.clock.now() * 1000).toLocaleString();
  },
);
command('kick 1', 'Ends the connection with a reason, 0 to 5', (player, [code]) =>
  player.main?.kick(whole(code, 2)),
);
command('cross 30', 'Sends the client to the battle server', (player, [map]) => cross(player, whole(map)));
worldCommand(
  'login u1',
  "Page arguments that log an account in without a password: the player's own, or another",
  (world, player, [uid = player?.uid ?? 'u1']) => {
    const { data, sign } = signedLogin(world, uid);
    return `?data=${data}&sign=${sign}`;
  },
);
