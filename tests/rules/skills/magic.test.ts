import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { MagicDirEnum, MagicHostEnum, MagicType } from '../../../src/config/magic';
import { Layers } from '../../../src/core/screens/Layers';
import { Loader } from '../../../src/engine/pictures/Loader';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { MagicDataVo } from '../../../src/skills/MagicDataVo';
import { MagicManager } from '../../../src/skills/MagicManager';

const { LAUNCH, FLY, CHAIN, FIXED, FIXED_FLY, FLY_COMPOSITE, LAUNCH_COMPOSITE, BULLET } = MagicType;
const { TARGET } = MagicHostEnum;
const live = MagicManager.allMagic;

/** Like a fighter it counts its place in half cells, which moves no effect. */
const figure = (x: number, y: number) => ({
  x,
  y,
  posX: Math.floor(x / 25),
  posY: Math.floor(y / 25),
  dir: 2,
  parent: {} as unknown,
  getMagicPoint: () => ({ x, y }),
});

const record = (values: Partial<MagicDataVo>) => Object.assign(new MagicDataVo(), values);

/** An effect's line; the record's own fields stand in the order of the columns. */
const line = (values: Partial<MagicDataVo>) => Object.values(record(values)).slice(0, 19).join(' ');

function read(name: string, ...lines: string[]) {
  const bytes = new ByteBuffer();
  bytes.writeU16(1);
  bytes.writeText(name);
  bytes.writeText(lines.join('\r\n'));
  MagicManager.readMagicDatas(new ByteBuffer(bytes.data));
  return MagicManager.of(name);
}

function pass(time: number) {
  for (let left = time; left > 0; left -= 10) MagicManager.update(10);
}

const places = () => live.map(({ x, y }) => [Math.round(x), Math.round(y)]);
const burst = line({ id: 2, type: LAUNCH, host: TARGET, life: 5000 });

beforeEach(() => {
  for (const effect of [...live]) effect.recovery();
  vi.spyOn(Loader, 'fetch').mockReturnValue(new Promise(() => {}));
});

test('the file gives keys, children and layers; short and empty lines harm nothing', () => {
  const world = read('22', '1 1 0 100 0 0 0  0 0 1 1 0 0 0 150 normal', '', burst, '1 2 -50 1', '9 2 0 0');
  expect(world).toMatchObject({ scale: 150, angle: 0, ending: 0, childMagic: [{ key: '222', time: -50 }] });
  expect(MagicManager.of(222)?.life).toBe(5000);
  const fight = read('11110', line({ id: 1, type: LAUNCH }));
  expect(MagicManager.createMagic(world, figure(0, 0), [])?.parent).toBe(Layers.sceneContainer);
  expect(MagicManager.createMagic(fight, figure(0, 0), [])?.parent).toBe(Layers.effectContainer);
  expect(MagicManager.createMagic(record({ type: MagicType.RANDOM }), figure(0, 0), [])).toBeUndefined();
});

test.each([
  ['inside the delay', 100, 300],
  ['from the start', 500, 500],
  ['before the end', -200, 1100],
  ['too late, after the end', 9000, 1310],
])('a child comes on every target: %s', (_, time, due) => {
  const magic = read('7', line({ id: 1, type: LAUNCH, life: 1000, delayPlay: 300 }), burst, `1 2 ${time} 1`);
  MagicManager.createMagic(magic, figure(0, 0), [figure(10, 0), figure(20, 0)]);
  const children = () => live.filter((one) => one.magic.id === 2).map(({ x }) => x);
  pass(due - 10);
  expect(children()).toEqual([]);
  pass(10);
  expect(children()).toEqual([10, 20]);
});

test('an effect ends with the host that it follows, and its neighbour loses no frame by it', () => {
  const target = figure(0, 0);
  MagicManager.createMagic(record({ type: LAUNCH, host: TARGET, follow: 1, life: 900 }), target, [target]);
  MagicManager.createMagic(record({ type: FLY, moveSpeed: 1000 }), figure(0, 0), [figure(500, 0)]);
  target.parent = null;
  pass(10);
  expect(places()).toEqual([[10, 0]]);
});

test('a missile waits, flies, stops short, fades and is as new for the next skill', () => {
  const magic = record({ type: FLY, moveSpeed: 500, angle: 20, delayPlay: 100, ending: 200 });
  for (let use = 0; use < 2; use++) {
    const missile = MagicManager.createMagic(magic, figure(0, 0), [figure(320, 0)]);
    pass(90);
    expect(missile).toMatchObject({ x: 0, alpha: 1, visible: true });
    pass(700);
    expect(missile?.x).toBeCloseTo(305);
    expect(missile?.alpha).toBeCloseTo(0.5);
    pass(120);
    expect(live).toEqual([]);
  }
  expect(MagicManager.createMagic(magic, figure(0, 0), [])?.visible).toBe(false);
});

test('a chain leaps on from its first target, once', () => {
  const magic = read('8', line({ id: 1, type: CHAIN, life: 400 }), burst, '1 2 -100 0');
  MagicManager.createMagic(magic, figure(0, 0), [figure(400, 0), figure(400, 400), figure(800, 0)]);
  pass(300);
  expect(places().slice(1)).toEqual([
    [400, 0],
    [400, 10],
    [410, 0],
  ]);
  pass(1000);
  expect(live.map(({ x }) => x)).toEqual([400, 400, 800]);
});

test.each<[Partial<MagicDataVo>, number, number[]]>([
  [{ type: FIXED, num: 2, angle: -1 }, 2, [625, 275]],
  [{ type: FIXED, num: 2, dirs: MagicDirEnum.ROTATION_DISPLACE, follow: 1 }, 4, [525, 425]],
  [{ type: FIXED_FLY, firstPoint: '0,0', secondPoint: '0,-4', moveSpeed: 400 }, 2, [525, 225]],
])('fixed effects count cells from the source: %o', (values, dir, place) => {
  MagicManager.createMagic(record({ life: 900, ...values }), { ...figure(525, 325), dir }, []);
  pass(250);
  expect(places()).toEqual([place]);
});

test('fans spread from the middle outwards, and flying ones cover their distance', () => {
  const fan = (type: number, num: number) =>
    MagicManager.createMagic(record({ type, num, angle: 30, life: 600, moveSpeed: 300 }), figure(0, 0), []);
  const angles = (num: number) => fan(LAUNCH_COMPOSITE, num)?.children.map((one) => Math.round(one.rotation));
  expect(angles(4)).toEqual([15, 345, 45, 315]);
  pass(620);
  expect(angles(3)).toEqual([0, 30, 330]);
  const flying = fan(FLY_COMPOSITE, 3);
  pass(300);
  expect(flying?.children.map(({ x, y }) => Math.round(Math.hypot(x, y)))).toEqual([150, 150, 150]);
});

test('a bullet stops at the first one in its way and hits nobody else', () => {
  const strike = vi.fn((_: unknown, ahead: { x: number }) => ahead.x >= 225);
  const magic = record({ type: BULLET, moveSpeed: 1000, ending: 500 });
  MagicManager.createBullet(magic, { cell: { x: 0, y: 0 }, distance: 6, bearing: 90, strike });
  pass(280);
  expect(places()).toEqual([[125, 25]]);
  expect(strike).toHaveBeenCalledTimes(10);
});
