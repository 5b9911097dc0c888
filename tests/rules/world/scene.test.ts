/** The scene as a whole: replies go in, frames pass, and figures and requests come out. */
import '../../helpers/display';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { neighbours } from '../../../src/account/player/neighbours';
import { PassVo } from '../../../src/config/battle';
import { GameConfigVo } from '../../../src/config/player';
import { SkillVo } from '../../../src/config/skills';
import { MapBaseVo, MonsterBaseVo } from '../../../src/config/world';
import { BloodBar } from '../../../src/core/effects/BloodBar';
import { SoundManager } from '../../../src/core/effects/SoundManager';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { MessageManager } from '../../../src/core/MessageManager';
import { Layers } from '../../../src/core/screens/Layers';
import { TraceUtils } from '../../../src/core/TraceUtils';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Loader } from '../../../src/engine/pictures/Loader';
import { frameTimer } from '../../../src/engine/time/time';
import { PacketBase } from '../../../src/formats/PacketBase';
import { writeWalkGrid } from '../../../src/formats/walkGrid';
import { RunningProxy } from '../../../src/modes/battlefield/RunningProxy';
import { Rspd14604 } from '../../../src/protocol/battlefield';
import { StruckIdList, StruckMallList, StruckSceneUser } from '../../../src/protocol/records';
import {
  LookKind,
  Rspd10100,
  Rspd10101,
  Rspd10103,
  Rspd10104,
  Rspd10110,
  Rspd10120,
  Rspd13000,
  StruckSceneMon,
} from '../../../src/protocol/scene';
import { Assist } from '../../../src/world/Assist';
import { PlayerAvatar } from '../../../src/world/actors/PlayerAvatar';
import { AttackCmd } from '../../../src/world/commands/AttackCmd';
import { CmdBase } from '../../../src/world/commands/CmdBase';
import { MoveCmd } from '../../../src/world/commands/MoveCmd';
import { GameMap } from '../../../src/world/map/GameMap';
import { steer } from '../../../src/world/orders';
import { Scene } from '../../../src/world/Scene';
import { SceneModel } from '../../../src/world/SceneModel';
import { SceneProxy } from '../../../src/world/SceneProxy';
import { sceneNeighbours } from '../../../src/world/sceneNeighbours';
import { enter, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const maps = { PLAIN: 10, FIGHT: 11, IDLE: 12, FIELD: 13, HUNT: 14 };
const ME = 12345;
const FRAME = 10;
const model = SceneModel.install;
const proxy = SceneProxy.install;
const map = GameMap.instance;

holds(
  MapBaseVo,
  ...Object.values(maps).map(
    (id) => new MapBaseVo({ id, res: id, type: (id - 10) % 4, control: 1, assist: id === maps.HUNT ? 1 : 0 }),
  ),
);
holds(MonsterBaseVo, new MonsterBaseVo({ id: 1, res: 1, name: '鼠' }));
holds(SkillVo, new SkillVo({ id: 0, distance: 1, life: 800 }), new SkillVo({ id: 7, distance: 2, limit: 4 }));
holds(GameConfigVo, new GameConfigVo({ role_speed: 200, monster_speed: 200 }));
holds(PassVo, ...Array.from({ length: 10 }, (_, index) => new PassVo({ id: index + 1 })));

/** Open ground of 30 × 30 cells, with scenery to stand behind at (11, 12) and a rock at (0, 0). */
const ground = Array.from({ length: 30 }, (_, y) =>
  Array.from({ length: 30 }, (_, x) => (x === 11 && y === 12 ? 2 : x + y ? 0 : 1)),
);
/** Map files that were asked for, each waiting for its bytes. Pictures never arrive. */
const files: ((data: Uint8Array) => void)[] = [];
vi.spyOn(Loader, 'fetch').mockImplementation(
  (url) => new Promise((resolve) => url.endsWith('.map') && files.push(resolve as never)),
);
vi.spyOn(SpineBase.prototype, 'loadActionByPlay').mockReturnValue();
vi.spyOn(BloodBar.prototype, 'init').mockReturnValue();
vi.spyOn(SoundManager, 'stopAll').mockReturnValue();
const traced = vi.spyOn(TraceUtils, 'trace').mockReturnValue();
trace.write = TraceUtils.trace;
const sentCross: number[] = [];
PacketBase.routes.cross = (_, id) => sentCross.push(id);
enter({ x: 10, y: 10 });
new Scene();

const user = (playerid: number, more = {}) =>
  new StruckSceneUser({ playerid, x: 10, y: 10, hp: 100, sex: 1, ...more });
const monster = (id: number, x: number, y: number, mon_type = 1) =>
  new StruckSceneMon({ id, prototype_id: id && 1, mon_type, hp: 9, x, y });
const cellOf = ({ posX, posY }: { posX: number; posY: number }) => [posX, posY];
const names = () => Layers.sceneContainer.children.map(({ name }) => name);

async function arrive(map_id: number, SceneMon: StruckSceneMon[] = [], SceneUser = [user(ME)]) {
  proxy.onRspd10101(new Rspd10101({ map_id, SceneUser, SceneMon }));
  files.pop()?.(writeWalkGrid(ground));
  await Promise.resolve();
  return Scene.my!;
}

function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= FRAME) frameTimer.step(FRAME);
}

/** Milliseconds until a figure has nothing more to do. */
function timeToRest(figure: { isWait: boolean }): number {
  let passed = 0;
  for (pass(FRAME); !figure.isWait; passed += FRAME) pass(FRAME);
  return passed;
}

beforeEach(() => {
  for (const list of [sent, sentCross, files]) list.length = 0;
  traced.mockClear();
});

describe('the queue', () => {
  const log: string[] = [];
  class Told extends CmdBase {
    constructor(private readonly _name: string) {
      super();
    }
    isOverNow = true;
    get isOver() {
      return this.isOverNow;
    }
    override execute() {
      log.push(`+${this._name}`);
    }
    override recovery() {
      log.push(`-${this._name}`);
    }
  }

  it('starts one command a frame, lets one jump the queue or replace it, and gives each back once', async () => {
    const my = await arrive(maps.PLAIN);
    my.listen('ALL_ACTION_COMPLETED', log, () => log.push('done'));
    for (const name of 'abc') my.addAction(new Told(name));
    pass(FRAME);
    my.addAction(new Told('first'), true);
    pass(FRAME);
    my.addAction(new Told('force'), false, true);
    pass(3 * FRAME);
    my.unlistenAll(log);
    expect(log.join(' ')).toBe('+a -a +first -b -c -first +force -force done');
  });

  it("a monster's blow turns it to its target and ends by itself, though its picture never comes", async () => {
    const my = await arrive(maps.PLAIN, [monster(1, 12, 10)]);
    const striker = Scene.getMonster(1)!;
    striker.addAction(AttackCmd.creat().init(striker, [my], 0));
    expect(timeToRest(striker)).toBeCloseTo(500, -2);
    expect([striker.dir, striker.actionPath]).toEqual([6, expect.stringContaining('1_wait')]);
  });

  it('goes on for the others when one figure throws', async () => {
    await arrive(maps.PLAIN, [monster(1, 5, 5), monster(2, 6, 6)]);
    const broken = vi.spyOn(Scene.getMonster(1)!, 'update').mockImplementation(() => {
      throw new TypeError('broken');
    });
    Scene.moveToPos(Scene.getMonster(2)!, 6, 6, 7, 6);
    pass(600);
    broken.mockRestore();
    expect(cellOf(Scene.getMonster(2)!)).toEqual([7, 6]);
    expect(traced.mock.calls).toEqual([['try catch:TypeError: broken+TypeError']]);
  });
});

describe('walking', () => {
  it.each([
    ['straight', ME, 11, 10, 200, 0, 500],
    ['diagonal', ME, 11, 11, 200, 0, 710],
    ['another player', 2, 11, 10, 200, 0, 1000],
    ['a charge', ME, 11, 11, 200, 1, 100],
    ['without a speed', ME, 9, 10, 0, 0, 500],
  ])('a step takes its time: %s', async (_, id, x, y, speed, mode, takes) => {
    await arrive(maps.PLAIN, [], [user(ME), user(2)]);
    const figure = Scene.getPlayer(id)!;
    figure.speedValue = speed;
    figure.addAction(MoveCmd.creat().init(figure, x, y, mode));
    expect([timeToRest(figure), ...cellOf(figure), figure.struck.x]).toEqual([takes, x, y, x]);
  });

  it('stops short, turns pale behind scenery, and is drawn behind who stands nearer', async () => {
    const my = await arrive(maps.PLAIN, [monster(1, 10, 11)]);
    Scene.moveToPos(my, 10, 10, 11, 14, 2);
    timeToRest(my);
    pass(600);
    expect([...cellOf(my), my.alpha, my.targetY]).toEqual([11, 12, 0.5, 14]);
    expect(names()).toEqual(['monster1', `player${ME}`]);
  });

  it('others are seen near where they are, however far they walk', async () => {
    await arrive(maps.FIELD, [], [user(ME), user(2, { x: 0 })]);
    for (let x = 1; x < 30; x++) {
      proxy.onRspd10100(new Rspd10100({ playerid: 2, x, y: 10 }));
      pass(500);
    }
    expect(Scene.getPlayer(2)!.posX).toBeGreaterThan(21);
  });

  it('others who turn back at once are seen where they are', async () => {
    await arrive(maps.FIELD, [], [user(ME), user(2)]);
    const figure = Scene.getPlayer(2)!;
    for (const x of [12, 10]) {
      proxy.onRspd10100(new Rspd10100({ playerid: 2, x, y: 10 }));
      pass(300);
    }
    timeToRest(figure);
    expect(cellOf(figure)).toEqual([10, 10]);
  });

  it('reports a new cell once, and only on the battlefield', async () => {
    for (const id of [maps.PLAIN, maps.FIELD]) {
      await arrive(id);
      steer(11, 10);
      pass(3000);
    }
    expect(sentCross).toEqual([10100]);
  });

  it('a straight line may end past its goal', async () => {
    await arrive(maps.PLAIN);
    expect(map.beelinePath(0, 0, 3, 3).map((cell) => cell?.world_x)).toEqual([4, 3, 2, 1]);
  });
});

describe('a change of map', () => {
  it('takes no late or cut file, and no map that the table lacks', async () => {
    proxy.changeMap(maps.PLAIN);
    proxy.changeMap(maps.FIELD);
    files[0](writeWalkGrid(ground));
    files[1](writeWalkGrid(ground).slice(0, 100));
    await Promise.resolve();
    expect([map.ready, traced.mock.calls.length]).toEqual([false, 1]);
    await arrive(999);
    proxy.onRspd10103(new Rspd10103({ playerdata: [user(2)] }));
    expect([model.control, model.allPlayer.has(2)]).toEqual([false, false]);
  });

  it('gives a fight open ground at once, where nobody enters', async () => {
    await arrive(maps.PLAIN, [monster(1, 5, 5)]);
    proxy.changeMap(maps.FIGHT);
    proxy.onRspd10103(new Rspd10103({ playerdata: [user(2)] }));
    expect([files.length, names(), map.walkabel(22, 37), map.walkabel(23, 0)]).toEqual([0, [], true, false]);
  });

  it('draws nobody on an idle map, but notes players and drops', async () => {
    await arrive(maps.IDLE, [monster(0, 0, 0, 2)], [user(ME), user(2)]);
    expect([names(), [...model.playerAvatarMap.keys()], [...model.conquerDropMap.keys()]]).toEqual([
      [],
      [2],
      [2],
    ]);
    expect(model.inUnrealScene).toBe(true);
    MessageManager.event('REMOVE_DROP', new StruckIdList({ id: 2 }));
    expect(model.conquerDropMap.size).toBe(0);
  });

  it('ends the hunt at once: while the next map loads, the figure stays where it arrived', async () => {
    const my = await arrive(maps.HUNT);
    proxy.onRspd10101(
      new Rspd10101({ map_id: maps.FIELD, SceneUser: [user(ME)], SceneMon: [monster(1, 25, 25)] }),
    );
    pass(2000);
    expect(cellOf(my)).toEqual([10, 10]);
  });

  it('leads nobody into the mountains who taps while the map loads', async () => {
    const my = await arrive(maps.PLAIN);
    proxy.onRspd10101(new Rspd10101({ map_id: maps.FIELD, SceneUser: [user(ME)] }));
    steer(2, 1);
    expect(cellOf(my)).toEqual([10, 10]);
  });

  it("outlives a monster's death: its id on the new map stays", async () => {
    await arrive(maps.PLAIN, [monster(1, 5, 5)]);
    MessageManager.event('MONSTER_DIE', 1);
    await arrive(maps.PLAIN, [monster(1, 5, 5), monster(2, 6, 6)]);
    MessageManager.event('MONSTER_DIE', 2);
    pass(1100);
    expect([...model.allMonster.keys()]).toEqual([1]);
  });

  it('brings the mount along, and never hands out the own figure as a stranger', async () => {
    neighbours.mounts = { getMountVo: () => ({ res_id: 1 }) };
    for (const _ of 'twice')
      await arrive(maps.PLAIN, [], [user(ME, { month_state: 10 }), user(2, { month_state: 9 })]);
    const mount = Layers.sceneContainer.getChildByName('mount')!;
    const { x } = mount;
    pass(300);
    expect([names().filter((name) => name === 'mount').length, mount.x === x]).toEqual([1, false]);
    proxy.onRspd10104(new Rspd10104({ playerid: ME }));
    expect(names()).toEqual(['player2']);
    expect(PlayerAvatar.create()).not.toBe(Scene.my);
  });
});

describe('fighting', () => {
  it('auto-fight picks the nearest enemy, of two the lower id, and walks, charges and stands to strike', async () => {
    const my = await arrive(maps.HUNT, [
      monster(40, 24, 10),
      monster(12, 24, 24),
      monster(3, 25, 10),
      monster(1, 11, 10, 99),
    ]);
    expect(Assist.target).toMatchObject({ id: 12 });
    pass(8000);
    expect(cellOf(my)).toEqual([23, 23]);
    steer(20, 20);
    expect([Assist.running, Assist.target]).toEqual([false, undefined]);
  });

  it('a skill strikes its target, then the lowest ids in its circle', async () => {
    await arrive(maps.PLAIN, [
      monster(9, 5, 5),
      monster(1, 7, 7),
      monster(6, 7, 5),
      monster(4, 5, 4),
      monster(7, 5, 6),
    ]);
    expect(model.findTarget(7, Scene.getMonster(9)!).map(({ struck }) => struck.id)).toEqual([9, 4, 6]);
  });

  it('a drop is walked to and taken on an ordinary map, and moves only with every third wave', async () => {
    const my = await arrive(maps.PLAIN, [monster(0, 0, 0, 3)]);
    const drop = Layers.sceneContainer.getChildByName('Drop3')!.pos(1025, 525);
    tap(drop);
    timeToRest(my);
    expect([sent, my.posX]).toEqual([[10119], 19]);
    my.pos(0, 0);
    const places = [1, 2, 3].map(() => {
      MessageManager.event('UPDATE_DROP_POS');
      return drop.x > 200;
    });
    expect(places).toEqual([true, true, false]);
  });

  it("an attack ends with its target, though the figure comes back as somebody else's", async () => {
    const my = await arrive(maps.PLAIN, [monster(1, 20, 10)]);
    const figure = Scene.getMonster(1)!;
    Scene.selectedTarget(figure);
    pass(300);
    MessageManager.event('REMOVE_MONSTER', 1);
    MessageManager.event('ADD_MONSTER', monster(2, 11, 25));
    timeToRest(my);
    expect([Scene.getMonster(2) === figure, my.posY]).toEqual([true, 10]);
  });

  it.each([
    ['a player in reach', () => Scene.getPlayer(2), 14606, 10],
    ['a boss further off', () => Scene.getMonster(1), 14616, 15],
  ])('the battlefield is asked for %s', async (_, target, request, x) => {
    const my = await arrive(maps.FIELD, [monster(1, 16, 10)], [user(ME), user(2, { x: 14 })]);
    Scene.selectedTarget(target());
    timeToRest(my);
    expect([sentCross.filter((id) => id !== 10100), my.posX]).toEqual([[request], x]);
  });

  it.each([
    ['the first one is done', () => {}],
    ['a tap on a rock', () => steer(0, 0)],
    ['a tap on somebody who is in a fight', () => tap(Scene.getPlayer(2)!)],
  ])('a second chest is collected, whatever comes on the way: %s', async (_, happens) => {
    const chests = [monster(7, 11, 10, 2), monster(8, 20, 10, 2)];
    const my = await arrive(maps.FIELD, chests, [user(ME), user(2, { state: LookKind.FIGHTING })]);
    const told = (value: number) =>
      proxy.onRspd10110(new Rspd10110({ playerid: ME, type: LookKind.COLLECTING, value }));
    for (let hasty = 0; hasty < 3; hasty++) {
      tap(Scene.getMonster(7)!);
      pass(FRAME);
    }
    told(LookKind.COLLECTING);
    tap(Scene.getMonster(8)!);
    pass(300);
    told(0);
    happens();
    timeToRest(my);
    told(0);
    expect([Assist.target, my.posX, sentCross.filter((id) => id !== 10100)]).toEqual([
      Scene.getMonster(8),
      19,
      [14604, 14604],
    ]);
  });

  it('a battle server may tell of collecting by its own replies alone', async () => {
    const my = await arrive(maps.FIELD, [monster(7, 11, 10, 2)]);
    tap(Scene.getMonster(7)!);
    timeToRest(my);
    RunningProxy.instance.onRspd14604(new Rspd14604({ code: 1, mon_id: 7 }));
    MessageManager.event('COLLECT_UPDATE', 0);
    expect(Assist.target).toBeUndefined();
  });
});

describe('replies', () => {
  it('sprinting doubles the speed until it is switched off, also after a chest', async () => {
    const my = await arrive(maps.FIELD);
    const speeds = [
      [LookKind.SPRINTING, 7],
      [LookKind.COLLECTING, 5],
      [LookKind.COLLECTING, 0],
      [LookKind.SPRINTING, 0],
    ].map(([type, value]) => {
      proxy.onRspd10110(new Rspd10110({ playerid: ME, type, value }));
      return my.speed;
    });
    expect(speeds).toEqual([400, 400, 400, 200]);
  });

  it('god generals are noted once, and the birth map is cleared by any id', () => {
    const notice = (type: number, ...pairs: number[][]) =>
      proxy.onRspd10120(
        new Rspd10120({ type, list: pairs.map(([id, count]) => new StruckMallList({ id, count })) }),
      );
    notice(1, [4, 0], [2, 1], [3, 1], [2, 1]);
    expect([model.godBorthMapId, model.godBorthDatas]).toEqual([4, [2, 3]]);
    notice(0, [9, 0], [2, 1]);
    expect([model.godBorthMapId, model.godBorthDatas]).toEqual([0, [3]]);
  });

  it.each([
    ['a new chapter', 6, 1, { celebrated: 1, auto: true }],
    ['the next stage', 7, 1, { celebrated: 0, auto: true }],
    ['past the last stage', 11, 1, { celebrated: 1, auto: false }],
    ['a lost challenge', 6, 0, { celebrated: 0, auto: false }],
  ])('a stage result: %s', (_, point_num, state, expected) => {
    sceneNeighbours.passEffect = { state: 0 };
    Assist.auto = true;
    proxy.onRspd13000(new Rspd13000({ point_num, state }));
    expect({ celebrated: sceneNeighbours.passEffect.state, auto: Assist.auto }).toEqual(expected);
  });
});
