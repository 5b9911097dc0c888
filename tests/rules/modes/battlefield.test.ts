/** The client's side of the battlefield and the shooter, where messages come early, late or not at all. */
import { StruckEscapeBoosInfo } from '../../../src/protocol/battlefield';
import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { OpenState } from '../../../src/config/activities';
import { RunningBossVo, RunningConfigVo } from '../../../src/config/battlefield';
import { MapBaseVo } from '../../../src/config/world';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { ClientSocket } from '../../../src/core/net/ClientSocket';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import type { TimedActivity } from '../../../src/economy/activity/TimedActivity';
import { Loader } from '../../../src/engine/pictures/Loader';
import { timer } from '../../../src/engine/time/time';
import { FightsModule } from '../../../src/modes/battlefield/FightsModule';
import { followMap } from '../../../src/modes/battlefield/overlays';
import { RunningDieMediator } from '../../../src/modes/battlefield/RunningDieMediator';
import { RunningFirstHandMediator } from '../../../src/modes/battlefield/RunningFirstHandMediator';
import { RunningMapMediator } from '../../../src/modes/battlefield/RunningMapMediator';
import { RunningModel } from '../../../src/modes/battlefield/RunningModel';
import { RunningModule } from '../../../src/modes/battlefield/RunningModule';
import { RunningProxy } from '../../../src/modes/battlefield/RunningProxy';
import { FpsModel } from '../../../src/modes/shooter/FpsModel';
import { FpsProxy } from '../../../src/modes/shooter/FpsProxy';
import * as field from '../../../src/protocol/battlefield';
import { MapTypeEnum, Rspd10109 } from '../../../src/protocol/scene';
import { Rspd10505 } from '../../../src/protocol/shooter';
import { GameMap } from '../../../src/world/map/GameMap';
import { SceneModel } from '../../../src/world/SceneModel';
import { SceneProxy } from '../../../src/world/SceneProxy';
import { sceneNeighbours } from '../../../src/world/sceneNeighbours';
import { enter, holds } from '../../helpers/playing';

const [WORLD, FIELD, BOSS] = [1, 30, 77];

// No picture ever arrives.
vi.spyOn(Loader, 'fetch').mockReturnValue(new Promise(() => {}));
// Texts become their own ids, so an expected label such as #327 tells which text was chosen.
vi.spyOn(LanguageManager, 'getLang').mockImplementation((id) => `#${id}`);
vi.spyOn(TipManager.install, 'showPrompt').mockImplementation(() => {});
holds(RunningConfigVo, new RunningConfigVo({ attack_max: 5 }));
// The boss stands in column 20 and row 16; the test of the map's marks works out its place from
// these.
holds(RunningBossVo, new RunningBossVo({ id: BOSS, area: 1, _pos: [20, 16] }));
holds(MapBaseVo, new MapBaseVo({ id: WORLD }), new MapBaseVo({ id: FIELD, type: MapTypeEnum.RUNNING }));
enter();

/**
 * The model and the proxy are single instances that all the tests share, which is why the entry is
 * renewed before each one.
 */
const model = RunningModel.instance;
const proxy = RunningProxy.instance;
proxy.init();
sceneNeighbours.battlefield = model;

function pass(seconds: number) {
  // Steps of one second instead of one long jump, so that whatever runs by the second gets a turn
  // in each of them.
  for (let second = 0; second < seconds; second++) timer.step(1000);
}

beforeEach(() => {
  // Every test starts on the battlefield, with its map entered and an entry of 100 health. Tests
  // of other situations change this for themselves.
  SceneModel.install.enter(FIELD);
  model.running = true;
  proxy.onRspd14601(new field.Rspd14601({ area: 1, hp: 100 }));
});

it.each([
  ['a duel', () => proxy.onRspd14606(new field.Rspd14606({ attack_hp: 0 }))],
  [
    'the scene',
    () => SceneProxy.install.onRspd10109(new Rspd10109({ playerid: SceneModel.install.playerID })),
  ],
])('a death told by %s outlasts the revive pop-up that it closes', (_, die) => {
  const popup = new RunningDieMediator();
  popup.name = UIEnum.KF_CRAZY_REVIVE;
  // The pop-up is entered by hand under its screen's name, as if the manager had opened it, so
  // that a death that closes the screen by that name finds it.
  UIManager.allModuleInstance.set(UIEnum.KF_CRAZY_REVIVE, popup);
  popup.flushData(1);
  die();
  // Both halves matter: the pop-up is gone, and closing it hasn't put health back into the entry,
  // which still says 0.
  expect([popup.isShow, model.info?.hp]).toEqual([false, 0]);
});

it('dice without a name or pictures let the duel begin, however often it asks for them', () => {
  const begin = vi.fn();
  MessageManager.on(EventEnum.BATTLE_CUTSCENES_END, begin, begin);
  const dice = new RunningFirstHandMediator();
  proxy.onRspd14618(new field.Rspd14618({ num: 6, num2: 1, name: '' }));
  // The screen is asked for four times, with a second after each. With no pictures to wait for it
  // must give up by itself, and the end of the scene may be told once, not once per request.
  for (let asked = 0; asked < 4; asked++) {
    dice.show();
    pass(1);
  }
  expect([dice.isShow, GameConfig.isNeedFirst, begin.mock.calls.length]).toEqual([false, false, 1]);
});

it.each([
  ['back on the battlefield', FIELD],
  ['after it is left', WORLD],
])('no fight waits for the dice of the last duel %s', (_, map) => {
  // Keeps the dice from opening a screen, so that the change of map alone has to clear the flag
  // that holds a fight back. It is restored before the checks, because later tests use the real
  // manager.
  const show = vi.spyOn(UIManager, 'show').mockReturnValue();
  proxy.onRspd14618(new field.Rspd14618());
  // First the map changes, then followMap reacts to it: on the field the model goes on running,
  // and in the world it stops. The flag is down in both cases.
  SceneModel.install.enter(map);
  followMap();
  show.mockRestore();
  expect([model.running, GameConfig.isNeedFirst]).toEqual([map === FIELD, false]);
});

it.each([
  ['on the field, with no way back', { running: true, isEntering: false }, false, 1],
  ['on the way there', { running: false, isEntering: true }, false, 0],
  ['after leaving', { running: false, isEntering: false }, false, 0],
  ["after the game's own, which may be back by now", { running: true, isEntering: false }, true, 0],
])("a connection that is lost %s: whether it ends the game's", (_, state, isSecond, times) => {
  // Spying again on a method that is already spied on returns the same spy with its old calls, so
  // the count is cleared for each case.
  const close = vi.spyOn(ClientSocket, 'close').mockClear();
  Object.assign(model, state);
  // Here the game's own connection goes first. The loss of the battle server's must not close it
  // again, as a new one may be up by then.
  if (isSecond) MessageManager.event(EventEnum.SOCKET_CLOSE);
  // A failure is followed by the closing.
  for (const _ of [1, 2]) MessageManager.event(EventEnum.CROSS_SOCKET_CLOSE);
  // Leaves time for a closing that comes with a delay, so that a count of 0 means that none was
  // due.
  pass(5);
  expect(close).toHaveBeenCalledTimes(times);
  // Whatever the case, the way in is no longer marked as under way, so that a player can try
  // again.
  expect(model.isEntering).toBe(false);
});

it('replies and screens do without the entry that has not come yet', () => {
  // Takes back the entry that the preparation before each test has made.
  model.info = undefined;
  const screens = [new RunningModule(), new RunningMapMediator(), new RunningDieMediator()];
  for (const one of screens) one.show();
  proxy.onRspd14602(new field.Rspd14602({ kill_count: 1 }));
  proxy.onRspd14606(new field.Rspd14606());
  proxy.onRspd14607(new field.Rspd14607({ count: 1 }));
  proxy.onRspd14611(new field.Rspd14611({ exp: 1 }));
  for (const one of screens) one.hide();
  // The replies must not throw, and they must not make up an entry from the little they carry,
  // which would look like a real one without its area or health.
  expect(model.info).toBeUndefined();
});

it("a boss's countdown follows the server's clock, also past a time in which the page was hidden", () => {
  const clock = vi.spyOn(GameConfig, 'severTime', 'get').mockReturnValue(1000);
  // The reply gives a time left of 10 seconds at server time 1000, so the boss is due at 1010. At
  // 1007 that leaves 3, and at 1020 it leaves 0, not minus 10. No timer is stepped in between: the
  // answer comes from the clock alone.
  proxy.onRspd14613(
    new field.Rspd14613({ bossInfo: [new StruckEscapeBoosInfo({ boosid: BOSS, time: 10 })] }),
  );
  clock.mockReturnValue(1007);
  expect(model.secondsToBoss(BOSS)).toBe(3);
  clock.mockReturnValue(1020);
  expect(model.secondsToBoss(BOSS)).toBe(0);
  clock.mockRestore();
});

it('a new day on the battlefield, told by the other server, asks for the bosses that it empties', () => {
  // The spy is set after the entry of the preparation, so it counts just the request that the
  // second entry causes, and only on the connection to the battle server.
  const ask = vi.spyOn(field.Rqst14613.prototype, 'sendCross');
  proxy.onRspd14601(new field.Rspd14601({ area: 1, hp: 100 }));
  expect(ask).toHaveBeenCalledOnce();
});

it('a boss is marked at its own place, by the size of the map that is there now', () => {
  const map = new RunningMapMediator();
  // The same screen is filled twice, for maps of 40 and then 80 cells. The boss in column 20
  // belongs at 20/40 and then at 20/80 of the picture's width, so a size kept from the first map
  // would show up in the second result.
  const places = [40, 80].map((cells) => {
    GameMap.instance.ready = true;
    vi.spyOn(GameMap.instance, 'mapCols', 'get').mockReturnValue(cells);
    vi.spyOn(GameMap.instance, 'mapRows', 'get').mockReturnValue(cells);
    map.flushData();
    const mark = map.view.box_map.getChildByName('box_1')!;
    // Takes the middle of the mark, not its left edge, as a share of the picture's width.
    return (mark.x + mark.width / 2) / map.view.img_map.width;
  });
  expect(places).toEqual([1 / 2, 1 / 4]);
});

it("the door's countdown begins when the battlefield opens", () => {
  // The getter keeps returning this one object, so a later change of its state is what the door
  // sees at its next second.
  const opening = { openState: OpenState.OVER as number, leftTime: 3725 };
  vi.spyOn(model, 'activityVo', 'get').mockReturnValue(opening as TimedActivity);
  const door = new FightsModule();
  door.show();
  pass(2);
  // While the activity is over the label keeps its text, although there is already time left in
  // the object.
  expect(door.view.lb_time.text).toBe('#327');
  opening.openState = OpenState.RUNNING;
  pass(1);
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds.
  expect(door.view.lb_time.text).toBe('01:02:05');
  door.hide();
});

it("the shooter ignores counts of what it doesn't know", () => {
  for (const [code, equip_type] of [
    [0, 4],
    [1, 0],
    [1, 5],
    [0, 2],
    [1, 4],
  ])
    FpsProxy.install.onRspd10505(new Rspd10505({ code, equip_type, num: 9 }));
  const { armsList, bulletList } = FpsModel.install;
  // Code 0 counts arms by types 0 to 3, so type 4 is ignored and type 2 sets the third value. Code
  // 1 counts bullets by types 1 to 4, so 0 and 5 are ignored and type 4 sets the fourth. A slip by
  // one would put a 9 in the wrong place or lengthen a list.
  expect([...armsList, ...bulletList].map(({ value }) => value)).toEqual([1, -1, 9, -1, 0, 0, 0, 9]);
});
