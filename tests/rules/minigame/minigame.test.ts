/** The mini-game's rules, stepped frame by frame without a browser. */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { allPictures } from '../../../src/minigame/assets';
import { Entity } from '../../../src/minigame/engine/Entity';
import { Input } from '../../../src/minigame/engine/Input';
import { Screen } from '../../../src/minigame/engine/Screen';
import { World } from '../../../src/minigame/engine/World';
import { game } from '../../../src/minigame/game';
import { entityTypes, levels } from '../../../src/minigame/levels';
import { EntityGameCharacter, STATES } from '../../../src/minigame/run/EntityGameCharacter';
import { EntityGameControl } from '../../../src/minigame/run/EntityGameControl';
import type { EntityGameObstacle } from '../../../src/minigame/run/EntityGameObstacle';
import { clockTime } from '../../../src/minigame/run/EntityGameUi';
import { LANE, segmentDefinitions } from '../../../src/minigame/run/track';

const FRAME = 1 / 60;
const BARRIER = 4;
const WASHING = 3;
const BUS = 10;
const COOKIE = 1;

const gradient = { addColorStop() {} };
game.screen.context = { createLinearGradient: () => gradient } as unknown as CanvasRenderingContext2D;
game.director.define(levels, entityTypes);

function steps(seconds: number) {
  for (let time = 0; time < seconds - FRAME / 2; time += FRAME) game.step(FRAME);
}

function stepUntil(happened: () => boolean) {
  for (let frame = 0; !happened(); frame++) {
    if (frame > 3000) throw new Error('It never happened');
    game.step(FRAME);
  }
}

/** A run on an empty road, its entrance over. */
function startRun({ tutorial = false } = {}): EntityGameControl {
  game.doTutorialFlag = tutorial;
  game.director.load('LevelGame');
  game.step(FRAME);
  const control = game.world.first(EntityGameControl);
  if (!control) throw new Error('No run');
  if (tutorial) return control;
  control.segments.length = 0;
  control.lastSegmentDistance = Number.POSITIVE_INFINITY;
  stepUntil(() => control.character.state === STATES.RUN);
  return control;
}

function place(control: EntityGameControl, type: number, id: number, ahead: number, x = 0) {
  const object = control.spawnObject(type, id, x, 0, control.character.zValue + ahead);
  if (!object) throw new Error('Nothing placed');
  control.segments.push([object]);
  return object;
}

beforeEach(() => {
  vi.stubGlobal('document', { title: '' });
  for (const picture of allPictures()) {
    picture.width = 150;
    picture.height = /obstacle(03|10|11)/.test(picture.path) ? 404 : 130;
  }
  game.visitedShop = true;
});

describe('a run', () => {
  it.each([
    { meets: BARRIER, does: 'up', lives: 3 },
    { meets: BARRIER, does: 'down', lives: 2 },
    { meets: WASHING, does: 'down', lives: 3 },
    { meets: WASHING, does: 'up', lives: 2 },
    { meets: BUS, does: 'up', lives: 2 },
    { meets: BUS, does: 'left', lives: 3 },
  ])('leaves $lives lives when the runner answers obstacle $meets with "$does"', ({ meets, does, lives }) => {
    const control = startRun();
    place(control, 1, meets, 5);
    game.input.press(does);
    steps(1.2);
    expect(control.lifeCount).toBe(lives);
    expect(control.character.jumpOffset).toBe(0);
    expect(control.canSlide).toBe(true);
  });

  it('steps over no barrier at full speed and 20 frames a second', () => {
    const control = startRun();
    control.runSpeed = control.maxRunSpeed;
    const barriers = Array.from({ length: 100 }, (_, index) => place(control, 1, BARRIER, 5 + index * 0.37));
    control.lifeCount = barriers.length;
    for (let frame = 0; frame < 40; frame++) game.step(1 / 20);
    expect(barriers.filter(({ hit }) => !hit)).toEqual([]);
  });

  it('goes on falling when the speed is exactly nothing at the top of a jump', () => {
    const control = startRun();
    control.characterJump();
    steps(0.1);
    control.jumpAmt = 0;
    steps(0.6);
    expect(control.character.jumpOffset).toBe(0);
  });

  it('spares a runner that was just hit, and ends with the hit after the last life', () => {
    const control = startRun();
    control.lifeCount = 1;
    place(control, 1, BARRIER, 2);
    const second = place(control, 1, BARRIER, 10);
    place(control, 1, BARRIER, 60);
    steps(1.5);
    expect(control.lifeCount).toBe(0);
    expect(second.hit).toBe(true);
    expect((second as EntityGameObstacle).knockedOut).toBe(false);
    expect(control.gameOver).toBe(false);
    stepUntil(() => control.gameOver);
    expect(control.lifeCount).toBe(0);
  });

  it('turns ten cookies into a ball that knocks obstacles out and costs no life', () => {
    const control = startRun();
    for (let cookie = 0; cookie < 10; cookie++) place(control, 2, COOKIE, 1 + cookie * 0.4);
    const bus = place(control, 1, BUS, 14) as EntityGameObstacle;
    stepUntil(() => game.cookies === 10);
    expect(control.powerLevel).toBeCloseTo(1, 2);
    steps(1);
    expect(control.character.state).toBe(STATES.POWERED);
    expect(bus.knockedOut).toBe(true);
    stepUntil(() => control.character.state === STATES.RUN);
    expect(control).toMatchObject({ lifeCount: 3, powerLevel: 0 });
  });

  it('is not begun anew by the swipe in which it ended', () => {
    const control = startRun();
    const { input, screen } = game;
    const tapAgain = () => {
      [input.point.x, input.point.y] = [screen.width / 2 + 60, 505];
      input.press('click');
      input.release('click');
      game.step(FRAME);
    };
    control.finishGame();
    tapAgain();
    expect(control.gameEnding).toBe(false);
    steps(0.6);
    tapAgain();
    expect(control.gameEnding).toBe(true);
  });

  it('stands still while it is paused', () => {
    const control = startRun();
    const bus = place(control, 1, BUS, 30);
    control.characterJump();
    steps(0.2);
    control.togglePauseGame();
    const before = [control.gameTime, bus.zValue, control.character.jumpOffset];
    steps(3);
    control.togglePauseGame();
    expect([control.gameTime, bus.zValue, control.character.jumpOffset]).toEqual(before);
    game.step(FRAME);
    // The picture goes on where it was, too.
    expect(control.character.anim.step).toBeLessThan(9);
  });
});

describe('gestures', () => {
  const middle = game.screen.width / 2;
  it.each([
    { from: [middle, 300], to: [middle, 300], held: 0.1, does: 'left' },
    { from: [middle + 16, 300], to: [middle + 16, 300], held: 0.1, does: 'right' },
    { from: [100, 300], to: [180, 220], held: 0.1, does: 'jump' },
    { from: [100, 300], to: [180, 381], held: 0.1, does: 'slide' },
    { from: [300, 300], to: [220, 290], held: 0.1, does: 'left' },
    { from: [300, 300], to: [220, 290], held: 0.6, does: 'nothing' },
    { from: [game.screen.width - 40, 46], to: [game.screen.width - 40, 46], held: 0.1, does: 'nothing' },
  ])('from $from to $to in $held s: $does', ({ from, to, held, does }) => {
    const control = startRun();
    const { input } = game;
    [input.point.x, input.point.y] = from;
    input.press('click');
    steps(held);
    [input.point.x, input.point.y] = to;
    input.release('click');
    game.step(FRAME);
    const { charIsMoving, charIsMovingLeft, isSliding, jumpAmt } = control;
    const done = (charIsMoving && (charIsMovingLeft ? 'left' : 'right')) || (isSliding && 'slide');
    expect(done || (jumpAmt && 'jump') || 'nothing').toBe(does);
  });

  it('keeps both ends of a swipe that fell between two frames, and no tap from before the level', () => {
    const listeners: Record<string, (event: object) => void> = {};
    const canvas = {
      addEventListener: (type: string, listener: (event: object) => void) => {
        listeners[type] = listener;
      },
      setPointerCapture() {},
    } as unknown as HTMLCanvasElement;
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    vi.stubGlobal('addEventListener', () => {});
    const input = new Input(new Screen());
    input.attach(canvas);
    for (const change of ['pointerdown', 'pointerup'])
      listeners[change]({ pointerId: 1, clientX: 300, clientY: 590 });
    input.clear();
    listeners.pointerdown({ pointerId: 1, clientX: 10, clientY: 200 });
    listeners.pointermove({ pointerId: 1, clientX: 10, clientY: 150 });
    listeners.pointerup({ pointerId: 1, clientX: 10, clientY: 100 });
    input.beginFrame();
    expect([input.pressed('click'), input.released('click'), input.point.y]).toEqual([true, false, 200]);
    input.endFrame();
    input.beginFrame();
    expect([input.pressed('click'), input.released('click'), input.point.y]).toEqual([false, true, 100]);
  });
});

describe('the tutorial', () => {
  it('stops exactly where each move is taught, loses no life, and is over afterwards', () => {
    const control = startRun({ tutorial: true });
    expect(game.doTutorialFlag).toBe(false);
    const next = () => control.doNextTutorialStage();
    const right = () => control.characterMoveRight();
    const left = () => control.characterMoveLeft();
    for (const [stage, distance, answer] of [
      [1, 0, next],
      [2, 0, next],
      [3, 0, () => control.characterJump()],
      [5, 14, right],
      [7, 33.5, left],
      [9, 38, left],
      [11, 43, () => control.characterSlide()],
      [13, 62, next],
    ] as const) {
      stepUntil(() => control.tutorialPauseMode && control.tutorialStage === stage);
      expect(control.totalDistance).toBeCloseTo(distance, 6);
      // Too early: nobody has read the panel yet.
      answer();
      expect(control.tutorialStage).toBe(stage);
      steps(0.6);
      answer();
      expect(control.tutorialStage).toBe(stage + 1);
    }
    expect(control).toMatchObject({ tutorialMode: false, lifeCount: 3, coinsCollected: 9 });
    expect(game.cookies).toBe(2);
  });
});

describe('the road', () => {
  /** What a jump covers at full speed: rows that leave no free lane lie this far apart. */
  const APART = 21;

  it('never closes all lanes with walls, nor twice within a jump', () => {
    for (const first of segmentDefinitions)
      for (const second of segmentDefinitions) {
        const road = [...first, ...second.map((entry) => ({ ...entry, z: entry.z + 42 }))];
        const obstacles = road.filter(({ type = 1 }) => type === 1);
        const rows = [...new Set(obstacles.map(({ z }) => z))].sort((a, b) => a - b);
        const lanes = (z: number) => obstacles.filter((entry) => entry.z === z);
        const closed = rows.filter((z) => lanes(z).length === 3);
        for (const z of closed) expect(lanes(z).some(({ id }) => id !== BUS)).toBe(true);
        for (let row = 1; row < closed.length; row++)
          expect(closed[row] - closed[row - 1]).toBeGreaterThanOrEqual(APART);
      }
    expect(segmentDefinitions.flat().every(({ x }) => x === 0 || Math.abs(x) === LANE)).toBe(true);
  });

  it('leads no trail of coins into a bus', () => {
    const lures = new Set<string>();
    for (const [number, first] of segmentDefinitions.entries())
      for (const second of segmentDefinitions) {
        const road = [...first, ...second.map((entry) => ({ ...entry, z: entry.z + 42 }))];
        for (const bus of first.filter(({ type = 1, id }) => type === 1 && id === BUS))
          if (road.some(({ type, x, z }) => type === 2 && x === bus.x && z - bus.z > -9 && z - bus.z < 12))
            lures.add(`segment ${number}, bus at ${bus.z}`);
      }
    expect([...lures]).toEqual([]);
  });
});

it.each([
  [65.9, '1:05'],
  [600, '10:00'],
])('writes %d seconds as %s', (seconds, text) => expect(clockTime(seconds)).toBe(text));

describe('belongings', () => {
  it('survive a reload, and nonsense in the store does no harm', () => {
    const store = new Map<string, string>();
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => store.get(key) ?? null,
      setItem: (key: string, value: string) => store.set(key, value),
    });
    game.loadPlayerStats();
    game.money = 12;
    game.muted = true;
    for (const ride of [0, 3]) {
      game.setItemUpgradeStatus(ride, true);
      game.setItemUpgradeEquipped(ride, true);
    }
    game.savePlayerStats();
    game.money = 0;
    game.muted = false;
    game.setItemUpgradeEquipped(3, false);
    game.loadPlayerStats();
    expect([game.money, game.muted, game.sounds.musicVolume]).toEqual([12, true, 0]);
    expect([0, 1, 2, 3, 4].filter((id) => game.getItemUpgradeEquipped(id))).toEqual([3]);

    // Another tab buys a ride for 10 while this one collects 5.
    store.set('minigame', '{"money":2,"owned":[true,true,false,true],"equipped":1}');
    game.money += 5;
    game.savePlayerStats();
    game.loadPlayerStats();
    expect([game.money, game.getItemUpgradeEquipped(1)]).toEqual([7, true]);

    store.set('minigame', '{"money":"all","owned":7,"equipped":4,"muted"');
    game.loadPlayerStats();
    store.set('minigame', '{"money":-5,"owned":[1],"equipped":4}');
    game.loadPlayerStats();
    expect([game.money, game.muted, game.getItemUpgradeStatus(0), game.getItemUpgradeEquipped(4)]).toEqual([
      0,
      false,
      false,
      false,
    ]);
  });
});

describe('the world', () => {
  it('lets entities remove, add and sort while a pass runs', () => {
    const world = new World();
    const seen: string[] = [];
    class Thing extends Entity {
      name = '';
      act = () => {};
      override update() {
        seen.push(this.name);
        this.act();
      }
    }
    const spawn = (name: string, drawOrder: number) => {
      const thing = world.spawn(Thing, 0, 0);
      return Object.assign(thing, { name, drawOrder });
    };
    const [a, b, c] = [spawn('a', 1), spawn('b', 2), spawn('c', 3)];
    a.act = () => {
      world.remove(b);
      spawn('new', 0);
      c.drawOrder = -1;
      world.sort();
      a.act = () => {};
    };
    world.update();
    world.update();
    expect(seen).toEqual(['a', 'c', 'c', 'new', 'a']);
  });
});

describe('the runner', () => {
  it('comes out of its ball in the middle of a jump at the right moment of the jump', () => {
    const control = startRun();
    const runner = game.world.first(EntityGameCharacter);
    control.powerLevel = 0.2;
    runner?.powerUp();
    stepUntil(() => control.powerLevel < 0.125 * 0.3);
    control.characterJump();
    stepUntil(() => runner?.state === STATES.JUMP);
    expect(runner?.anim.step).toBeGreaterThanOrEqual(9);
    steps(0.5);
    expect(runner?.state).toBe(STATES.RUN);
  });
});
