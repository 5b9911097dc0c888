import '../../helpers/display';
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { ShowSpineBase } from '../../../src/core/effects/ShowSpineBase';
import { SpineBase } from '../../../src/core/effects/SpineBase';
import { SpineEffect } from '../../../src/core/effects/SpineEffect';
import { SpineEnum } from '../../../src/core/effects/SpineEnum';
import { Box } from '../../../src/engine/controls/Box';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Handler } from '../../../src/engine/Handler';
import { Loader } from '../../../src/engine/pictures/Loader';
import { stageNode } from '../../../src/engine/stageNode';
import { Tween } from '../../../src/engine/time/Tween';
import { timer } from '../../../src/engine/time/time';

const stage = new Box();
stageNode.addChild(stage.node);

/** A figure of one picture. Animations last this many frames of 100 ms; a blow lands after 400 ms. */
function skeleton(animations: Record<string, number>) {
  const blow = [{ duration: 4 }, { duration: 2, events: [{ name: 'hit' }] }];
  const armature = {
    name: 'figure',
    bone: [{ name: 'root' }],
    slot: [{ name: 'body', parent: 'root' }],
    skin: [{ slot: [{ name: 'body', display: [{ name: 'body' }] }] }],
    animation: Object.entries(animations).map(([name, duration]) => ({
      name,
      duration,
      playTimes: 0,
      frame: name === SpineEnum.ATTACK ? blow : [],
    })),
  };
  const picture = { name: 'body', x: 0, y: 0, width: 8, height: 8 };
  return {
    skeleton: { version: '5.5', name: 'figure', frameRate: 10, armature: [armature] },
    atlas: { name: 'figure', imagePath: '', SubTexture: [picture] },
  };
}

const files = new Map<string, unknown>([
  ['spine/fox.sk', skeleton({ wait: 20, attack: 6 })],
  ['spine/hero.sk', skeleton({ wait: 20, attack: 6, skill: 9 })],
  ['rolespine/1.sk', skeleton({ idle_1: 20, walk_1: 8 })],
]);

beforeEach(() => {
  trace.write = () => {};
  stage.removeChildren();
  vi.spyOn(Loader, 'fetch').mockImplementation(async (url) =>
    url.endsWith('.png')
      ? new Texture({ source: new TextureSource({ width: 8, height: 8 }) })
      : (files.get(url) as never),
  );
});

function load(spine: SpineBase, url: string, animation?: string) {
  return new Promise<void>((resolve) => {
    spine.loadActionByName(url, animation, Handler.create(undefined, resolve));
  });
}

test('a figure tells the length of what it plays, and strikes where it has no skill', async () => {
  const fox = stage.addChild(SpineBase.create());
  const loading = load(fox, 'spine/fox.sk');
  fox.changePlayByName(SpineEnum.ATTACK);
  expect([fox.getPlayTime(), fox.atlasComplete]).toEqual([500, false]);
  await loading;
  expect(fox.getPlayTime()).toBe(2000);
  fox.changePlayByName(SpineEnum.SKILL, false);
  expect(fox.getPlayTime()).toBe(600);
  const hero = SpineBase.create();
  await load(hero, 'spine/hero.sk', SpineEnum.SKILL);
  expect(hero.getPlayTime()).toBe(900);
});

test('a blow is told when it lands and when it is over, also by a figure that is hidden meanwhile', async () => {
  const hero = stage.addChild(SpineBase.create());
  await load(hero, 'spine/hero.sk');
  const seen: string[] = [];
  hero.listen('mark', hero, (name) => seen.push(name));
  hero.listen('end', hero, () => seen.push('end'));
  hero.changePlayByName(SpineEnum.ATTACK, false);
  hero.visible = false;
  const times = [200, 180, 100, 100, 100].map((elapsed) => {
    timer.step(elapsed);
    return seen.join();
  });
  expect(times).toEqual(['', '', 'hit', 'hit', 'hit,end']);
});

test('what a player does already goes on when it is told again', async () => {
  const player = stage.addChild(SpineBase.create());
  await load(player, 'rolespine/1.sk', SpineEnum.ROLEWALK);
  const play = vi.spyOn(player, 'play');
  player.loadActionByPlay('rolespine/1.sk', SpineEnum.ROLEWALK);
  expect(play).not.toHaveBeenCalled();
  player.loadActionByPlay('rolespine/1.sk', SpineEnum.ROLEWAIT);
  player.loadActionByName('rolespine/1.sk', SpineEnum.ROLEWAIT);
  expect(play).toHaveBeenCalledTimes(2);
  // Its file is still loading when the figure is the first again.
  player.loadActionByPlay('rolespine/2.sk', SpineEnum.ROLEWAIT);
  player.loadActionByPlay('rolespine/1.sk', SpineEnum.ROLEWAIT);
  expect(player.getPlayTime()).toBeGreaterThan(0);
});

test('a missing file leaves the figure empty; one that comes late finds another in its place', async () => {
  const figure = SpineBase.create();
  let arrived = 0;
  figure.loadActionByName(
    'spine/none.sk',
    undefined,
    Handler.create(undefined, () => arrived++),
  );
  figure.loadActionByName(
    'spine/late.sk',
    undefined,
    Handler.create(undefined, () => arrived++),
  );
  files.set('spine/late.sk', skeleton({ wait: 5 }));
  await load(figure, 'spine/fox.sk');
  await new Promise((resolve) => setTimeout(resolve));
  expect([figure.getPlayTime(), arrived]).toEqual([2000, 0]);
});

test('a holder keeps one figure above the ground of its card, and gives it back as new', async () => {
  const card = stage.addChild(new Box());
  card.addChildren(new Box(), new Box());
  const holder = new SpineEffect(card);
  expect([holder.getPlayTime(), holder.target]).toEqual([0, undefined]);
  holder.load('hero');
  holder.load('fox');
  const { target } = holder;
  expect([card.numChildren, target && card.getChildIndex(target)]).toEqual([3, 1]);
  Tween.to(target!.pos(5, 5).scale(-2), { x: 300 }, 100);
  holder.recovery();
  timer.step(100);
  const next = SpineBase.create();
  expect(next).toBe(target);
  expect([next.x, next.y, next.scaleX, next.parent, next.atlasComplete]).toEqual([105, 125, 1, null, false]);
});

test('a show card loads the player once and then only changes what the figure does', async () => {
  const show = new ShowSpineBase();
  const play = vi.spyOn(show, 'play');
  show.loadRoleAction(1);
  show.loadRoleAction(1);
  await vi.waitFor(() => expect(show.completeAltas).toBe(true));
  show.loadRoleAction(1, SpineEnum.ROLEWALK, true);
  expect(play.mock.calls).toEqual([
    [SpineEnum.ROLEWAIT, { loop: false }],
    [SpineEnum.ROLEWALK, { loop: true }],
  ]);
});
