import '../../helpers/display';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { BattleModel, type BattleStep } from '../../../src/battle/BattleModel';
import { FightLayer } from '../../../src/battle/FightLayer';
import { generals } from '../../../src/battle/field';
import { CardBuffs } from '../../../src/battle/figures/CardBuffs';
import { Playback } from '../../../src/battle/Playback';
import { EventEnum } from '../../../src/core/EventEnum';
import { BloodEffect } from '../../../src/core/effects/BloodEffect';
import { SoundManager } from '../../../src/core/effects/SoundManager';
import { MessageManager } from '../../../src/core/MessageManager';
import { Layers } from '../../../src/core/screens/Layers';
import { UIManager } from '../../../src/core/screens/UIManager';
import { Label } from '../../../src/engine/controls/Label';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Loader } from '../../../src/engine/pictures/Loader';
import { battleTimer, timer } from '../../../src/engine/time/time';
import {
  BattleResult,
  HurtType,
  isTalisman,
  REVIVE,
  Rspd10200,
  StruckBattle_Att,
  StruckBattle_Def,
  StruckBattleArray,
  StruckBattleArrayInfo,
  StruckBattleReport,
  StruckHurt_Info,
} from '../../../src/protocol/battle';
import { MagicManager } from '../../../src/skills/MagicManager';
import { anyFight, reportOf } from '../../helpers/fights';
import { lifeTold, readFightData } from '../../helpers/watching';

const { HIT, HEAL, DODGE, REBOUND, PRESSURE } = HurtType;
/** An assassin, whose blows land after 300 ms and whose rage skill has three of them, 110 ms apart, after 460 ms. */
const [HERO, CLOSE, RAGE] = [11100, 1110, 2110];
const [RANGED, TALISMAN] = [1210, 1911];
const FRAME = 20;

const model = BattleModel.install;
const layer = new FightLayer();
const herald = { playSkillPreEffect: vi.fn(), endCall() {}, endSkill() {} };
const playback = new Playback(herald);

let ends = 0;
let hits: { at: number; pos: number; from: [x: number, y: number] }[] = [];
let heights: number[] = [];
let numbers: [at: number, value: string | number, type?: number][] = [];
let faults: string[] = [];

beforeAll(async () => {
  await readFightData();
  MessageManager.on(EventEnum.BATTLE_END, undefined, () => ends++);
  MessageManager.on(EventEnum.GENNERAL_BUFF, undefined, ({ pos }, _, attacker) => {
    const { x, y } = generals.get(attacker!.pos)!;
    hits.push({ at: timer.now, pos, from: [x, y] });
  });
  trace.write = (text) => faults.push(text);
  // Plain stand-ins: spies would remember every call of some thousand steps.
  Object.assign(Label.prototype, { settle() {} });
  Loader.fetch = () => new Promise(() => {});
  UIManager.flushdata = () => {};
  SoundManager.playSound = () => {};
  BloodEffect.prototype.start = (value, _x, y, type) => {
    numbers.push([timer.now, value, type]);
    heights.push(y);
  };
});

beforeEach(() => {
  model.playSpeed = 1;
  faults = [];
});

function frame(length = FRAME) {
  timer.step(length);
  MagicManager.update(length);
  battleTimer.step(length * model.playSpeed);
}

function pass(time: number) {
  for (let left = time; left > 0; left -= FRAME) frame();
}

function begin(report: Rspd10200) {
  playback.stop();
  layer.clear();
  [ends, hits, numbers, heights] = [0, [], [], []];
  model.rspd = report;
  playback.addGeneral();
  playback.start();
}

/** Returns how long it took. */
function playOut(length = FRAME): number {
  const start = timer.now;
  while (!ends && timer.now - start < 3_600_000) frame(length);
  expect({ ends, faults }).toEqual({ ends: 1, faults: [] });
  return timer.now - start;
}

const hurt = (type: number, number = 0, raio = 0) => new StruckHurt_Info({ type, number, raio });
const target = (pos: number, hp = 50, ...hurt_info: StruckHurt_Info[]) =>
  new StruckBattle_Def({ pos, hp, hurt_info });
const step = (pos: number, skill: number, ...attacks: StruckBattle_Def[][]) =>
  new StruckBattle_Att({ pos, skill, battle: attacks.map((report) => new StruckBattleReport({ report })) });
const fighter = (pos: number) =>
  new StruckBattleArrayInfo({ pos, mod_id: HERO, type: isTalisman(pos) ? 3 : 1, hp: 100 });
const report = (...steps: BattleStep[]) =>
  new Rspd10200({
    array: [new StruckBattleArray({ info: [0, 2, 8, 9, 11, 99].map(fighter) })],
    report: steps,
  });

const away = () => [...generals.values()].filter((one) => !one.standsOn(one.initPosX, one.initPosY));

it('plays what the server fights to the end, at any speed and frame rate, and shows the life that it told', () => {
  for (let seed = 0; seed < 150; seed++) {
    const fight = anyFight(seed);
    const told = lifeTold(reportOf(fight));
    const targets = fight.steps.flatMap(({ battle }) => battle.flatMap((attack) => attack.report));
    model.playSpeed = [1, 2, 4][seed % 3];
    begin(reportOf(fight));
    playOut(seed % 2 ? 250 : 50);
    pass(1100);
    expect(new Map([...generals].map(([pos, { hp }]) => [pos, hp]))).toEqual(told);
    expect(hits.length).toBe(targets.length);
    expect(away()).toEqual([]);
  }
}, 120_000);

it.each<[string, BattleStep[], number[]]>([
  ['no steps', [], []],
  ['an absent actor', [step(3, CLOSE, [target(8)]), step(99, CLOSE, [target(8)])], []],
  ['no attacks', [step(2, CLOSE), step(2, RANGED, [target(8)])], [8]],
  ['absent targets', [step(2, CLOSE, [target(7)], []), step(2, RANGED, [target(7), target(9)])], [9]],
  ['an unknown skill', [step(2, 777, [target(8)])], [8]],
  ["a talisman's skill on a card", [step(2, TALISMAN, [target(8)])], [8]],
  ['a talisman', [step(0, TALISMAN, [target(8), target(9)])], [8, 9]],
  ['attacks at two places', [step(2, CLOSE, [target(8)], [target(9)], [target(8)])], [8, 9, 8]],
  ['an attacker who falls', [step(2, CLOSE, [target(8), target(2, 0)])], [8, 2]],
])('ends a report with %s, every hit once and everybody at home', (_, steps, reached) => {
  begin(report(...steps));
  playOut();
  expect(hits.map(({ pos }) => pos)).toEqual(reached);
  expect(away()).toEqual([]);
});

it('steps up to the foremost target and hits when the weapon arrives; a second call changes nothing', () => {
  const start = timer.now;
  begin(report(step(2, CLOSE, [target(11), target(8)])));
  pass(200);
  MessageManager.event(EventEnum.BATTLE_ROUND_OVER, [true]);
  const took = 200 + playOut();
  expect(hits.map(({ from }) => from)).toEqual([
    [450, 775],
    [450, 775],
  ]);
  expect(hits[0].at - start).toBeCloseTo(100 + 300 + 2 * FRAME, -2);
  expect(took).toBeCloseTo(100 + 1500 + 100 + 2 * FRAME, -2);
});

it('calls out a rage skill for as long at any speed, and splits its damage into a row of numbers', () => {
  model.playSpeed = 4;
  const hurts = [hurt(HIT, 100), hurt(PRESSURE, 70), hurt(DODGE), hurt(REBOUND, 5), hurt(REBOUND, 6)];
  begin(report(step(2, RAGE, [target(8, 50, ...hurts)])));
  expect(herald.playSkillPreEffect).toHaveBeenLastCalledWith(RAGE, expect.objectContaining({ pos: 2 }));
  pass(780);
  expect(generals.get(2)?.isWait).toBe(true);
  while (!hits.length) frame();
  expect([generals.get(2)?.scaleX, generals.get(8)?.hp]).toEqual([1.4, 50]);
  for (let time = 0; time < 2000; time += 10) frame(10);
  expect(numbers.map(([at, ...shown]) => [at - hits[0].at, ...shown])).toEqual([
    [0, 5, REBOUND],
    [250, 6, REBOUND],
    [500, 33, HIT],
    [610, 33, HIT],
    [720, 33, HIT],
    [830, 70, PRESSURE],
    [1160, '', DODGE],
  ]);
  expect(new Set(heights.slice(2, 5)).size, 'lines of the three blows').toBe(3);
  expect(generals.get(2)?.scaleX).toBe(1);
});

it('leaves standing who is revived while still falling', () => {
  const isCardSeen = (pos: number) => generals.get(pos)!.getChildAt(0).visible;
  const revived = target(8, 50, hurt(REVIVE, 1), hurt(HEAL, 9));
  begin(report(step(2, 0, [target(8, 0), target(9, 0)]), step(2, 0, [revived])));
  playOut();
  pass(1000);
  expect([8, 9].map(isCardSeen)).toEqual([true, false]);
});

it('forgets a fight that a new report cuts short', () => {
  begin(report(step(2, RANGED, [target(8, 0, hurt(HIT, 1))]), step(2, RAGE, [target(9)])));
  while (!hits.length) frame();
  begin(report(step(2, RAGE, [target(9)])));
  pass(400);
  begin(report());
  pass(3000);
  expect({ hits, numbers, ends }).toEqual({ hits: [], numbers: [], ends: 1 });
  expect(Layers.effectContainer.numChildren).toBe(0);
  expect(
    [...generals.values()].every((one) => isTalisman(one.baseData!.pos) || one.getChildAt(0).visible),
  ).toBe(true);
});

it('works out the story itself: anger chooses the skill, and rage adds to the damage', () => {
  const scripted = () => step(2, 0, [target(7, 100, hurt(HIT, 20))]);
  const joining = Object.assign(fighter(7), { life: 1000, life_max: 1000 });
  const story = report(Object.assign(step(2, 0), { addGeneral: joining }), scripted(), scripted());
  story.result = BattleResult.STORY;
  story.array[0].info[1].anger = 100;
  begin(story);
  playOut();
  const { add, anger } = model.plotConfig;
  expect(joining).toMatchObject({ life: 1000 - 10 * (20 + add) - 200, hp: 60 - add, anger: 2 * anger });
  expect(generals.get(2)?.mp).toBe(anger);
});

describe('a buff of strength 20 and number 2', () => {
  it.each([
    ['stacks with the same', [20, 2], [{ number: 2, stacks: 2 }]],
    ['stacks with a lower number', [20, 1], [{ number: 1, stacks: 2 }]],
    ['is only raised by a higher number', [20, 3], [{ number: 3, stacks: 1 }]],
    ['ignores another strength', [30, 0], [{ number: 2, stacks: 1 }]],
    ['is lifted by 0', [20, 0], []],
  ])('%s', (_, [raio, number], shown) => {
    const buffs = new CardBuffs();
    buffs.take(hurt(11, 2, 20));
    buffs.take(hurt(11, number, raio));
    expect(buffs.getBuffArr()).toMatchObject(shown);
  });
});
