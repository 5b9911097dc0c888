/** Whatever a report holds and whenever it is skipped, the player comes to one result and leaves by one request. */
import '../../helpers/display';
import { beforeAll, expect, it, vi } from 'vitest';
import { Random } from '../../../server/core/Random';
import { UserModel } from '../../../src/account/player/UserModel';
import { BattleModel } from '../../../src/battle/BattleModel';
import { BattleProxy } from '../../../src/battle/BattleProxy';
import { generals } from '../../../src/battle/field';
import { join as joinBattle } from '../../../src/battle/join';
import { join as joinPanel } from '../../../src/battle/panel/join';
import { EventEnum } from '../../../src/core/EventEnum';
import { BloodEffect } from '../../../src/core/effects/BloodEffect';
import { SoundManager } from '../../../src/core/effects/SoundManager';
import { MessageManager } from '../../../src/core/MessageManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { Entry, session } from '../../../src/core/session';
import { waitSign } from '../../../src/engine/browser/waitSign';
import type { Control } from '../../../src/engine/controls/Control';
import { Label } from '../../../src/engine/controls/Label';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Loader } from '../../../src/engine/pictures/Loader';
import { advance } from '../../../src/engine/time/time';
import { PacketBase } from '../../../src/formats/PacketBase';
import { BattleResult, Rqst10111, type Rspd10200 } from '../../../src/protocol/battle';
import { Rspd10002 } from '../../../src/protocol/player';
import { MagicManager } from '../../../src/skills/MagicManager';
import { SceneProxy } from '../../../src/world/SceneProxy';
import { anyFight, reportOf } from '../../helpers/fights';
import { tap } from '../../helpers/tap';
import { lifeTold, readFightData } from '../../helpers/watching';

const FRAME = 100;
const IDLE_MAP = 1;
const RESULTS = [UIEnum.FIGHTRESULT_WIN, UIEnum.FIGHTRESULT_FAIL];
const model = BattleModel.install;

const damages: ((report: Rspd10200) => unknown)[] = [
  (report) => report.report.splice(0),
  (report) => report.array.pop(),
  (report) => report.array[0].info.splice(1, 3),
  (report) => Object.assign(report.array[1].info[0], { pos: 77 }),
  (report) => Object.assign(report.array[0].info[0], { mod_id: 1 }),
  (report) => report.report.map((step) => Object.assign(step, { skill: 777 })),
  (report) => report.report.map((step, index) => index % 2 && step.battle.splice(0)),
];

let now = 0;
let hits = 0;
const happened: (string | number)[] = [];

beforeAll(async () => {
  await readFightData();
  Object.assign(Label.prototype, { settle() {} });
  Loader.fetch = async () => undefined;
  SoundManager.playSound = () => {};
  BloodEffect.prototype.start = () => {};
  trace.write = (text) => text.includes('try catch') && happened.push(text);
  PacketBase.routes.main = (_, id) => happened.push(id);
  MessageManager.on(EventEnum.SHOW, undefined, ({ name }) => name.startsWith('fight') && happened.push(name));
  MessageManager.on(EventEnum.GENNERAL_BUFF, undefined, () => hits++);
  UserModel.instance.userData = new Rspd10002({ vip: 8 });
  joinBattle();
  joinPanel();
  const screens = [UIEnum.BATTLE, UIEnum.BATTLE_PANEL, UIEnum.CUTSCENES, ...RESULTS];
  await Promise.all(screens.map((name) => new Promise<void>((made) => UIManager.after(name, made))));
});

function frame(length = FRAME) {
  now += length;
  MagicManager.update(length);
  advance(now);
}

function pass(time: number) {
  for (let left = time; left > 0; left -= FRAME) frame();
}

async function begin(report: Rspd10200) {
  SceneProxy.install.changeMap(IDLE_MAP);
  UIManager.hide(UIEnum.BATTLE);
  UIManager.hide(UIEnum.BATTLE_PANEL);
  happened.length = 0;
  hits = 0;
  BattleProxy.install.onRspd10200(report);
  // The fight's files arrive.
  await new Promise(setImmediate);
}

function skip() {
  const panel = UIManager.allModuleInstance.get(UIEnum.BATTLE_PANEL)!.getView();
  const { btn_tg } = panel.children[1] as Control & { btn_tg: Control };
  tap(btn_tg);
}

it('ends 300 reports, whole and damaged, watched, skipped and with the page hidden for a while', async () => {
  for (let seed = 0; seed < 300; seed++) {
    const random = new Random({ chance: seed });
    const report = reportOf(anyFight(seed));
    const isDamaged = seed % 3 === 0;
    if (isDamaged) damages[(seed / 3) % damages.length](report);
    const told = lifeTold(report);
    const skipsAt = seed % 2 ? 2 ** (random.fraction() * 10) : Number.POSITIVE_INFINITY;
    const hidesAt = random.between(0, 200);
    model.playSpeed = 4;
    await begin(report);
    for (let frames = 0; frames < 20_000 && !happened.length; frames++) {
      if (frames >= skipsAt) skip();
      frame(frames === hidesAt ? 60_000 : FRAME);
    }
    if (!isDamaged && seed % 2 === 0)
      expect(new Map([...generals].map(([pos, { hp }]) => [pos, hp])), `seed ${seed}`).toEqual(told);
    skip();
    pass(12_000);
    const result = RESULTS[report.result === BattleResult.LOST ? 1 : 0];
    expect(happened, `seed ${seed}`).toEqual([result, Rqst10111.id]);
  }
}, 180_000);

it('does not begin behind its result when it was skipped before the first blow', async () => {
  await begin(reportOf(anyFight(1)));
  skip();
  pass(5000);
  expect(hits).toBe(0);
});

it('a report that follows at once closes the last result without leaving the new fight', async () => {
  await begin(reportOf(anyFight(1)));
  skip();
  expect(RESULTS.some(UIManager.isShow)).toBe(true);
  happened.length = 0;
  BattleProxy.install.onRspd10200(reportOf(anyFight(2)));
  expect(RESULTS.some(UIManager.isShow)).toBe(false);
  expect(happened).toEqual([]);
});

it('waits for the scene until the next fight begins, and for none after the line was lost in a fight', async () => {
  const waits = new Set<unknown>();
  vi.spyOn(waitSign, 'begin').mockImplementation((reason) => waits.add(reason));
  vi.spyOn(waitSign, 'end').mockImplementation((reason) => waits.delete(reason));
  const leave = () => {
    skip();
    pass(12_000);
  };
  session.at = Entry.PLAYING;
  await begin(reportOf(anyFight(1)));
  leave();
  expect(waits.size).toBe(1);
  BattleProxy.install.onRspd10200(reportOf(anyFight(2)));
  await new Promise(setImmediate);
  expect(waits.size).toBe(0);
  session.at = Entry.OUT;
  leave();
  expect(waits.size).toBe(0);
});
