/** The world: travelling by its map, hunting on an ordinary map, and walking and collecting on the battlefield. */
import { expect, it } from 'vitest';
import { Sheet } from '../../sample/data/Sheet';
import { type Cell, outlineOf, planOf } from '../../sample/maps/plan';
import { CELL, MapGridEnum } from '../../src/formats/walkGrid';
import { developer } from '../helpers/client';
import { outage } from './helpers/faults';
import { enterGame } from './helpers/game';
import { playThrough } from './helpers/playThrough';
import { loaded } from './helpers/probe';
import { cellOf, figure } from './helpers/scene';

const { page, world, server, open, see, seeAll, gone, tap, shoot, skipTo, speed } = await playThrough({
  commands: ['vip 3', 'level 30'],
});
const ME = 'player10001';
const PATIENT = { timeout: 25_000 };

async function walkTo([x, y]: Cell) {
  const { left, top } = (await figure(page, ME))!;
  await page.mouse.click(left + (x + 0.5) * CELL, top + (y + 0.5) * CELL);
  await expect.poll(() => cellOf(page, ME), PATIENT).toEqual([x, y]);
}

it('a god general bars a marked road, and after the fight the journey goes on', async () => {
  await server('shift 1d');
  await see('topUI img_ts1');
  await open('mapUI');
  const mark = await see('mapUI img_boss');
  const roads = await Promise.all([2, 3].map((id) => see(`mapUI btn_map${id}`)));
  const road = Math.abs(roads[0].x - mark.x) < Math.abs(roads[1].x - mark.x) ? 2 : 3;
  const { text: goal } = await see(`mapUI lb_name${road}`);
  await tap(`mapUI btn_map${road}`);
  await see('toasts', /神将拦路/);
  await see('topUI lb_bt', /练胆坡/);
  // His guards come up to the player, who fights them for as long as nobody taps him.
  const guards = ['monster10000', 'monster10001', 'monster10002'];
  const gaps = async () => {
    const [me, ...others] = await Promise.all([ME, ...guards].map((name) => cellOf(page, name)));
    return others.map((one) =>
      me && one ? Math.max(...one.map((at, axis) => Math.abs(at - me[axis]))) : 99,
    );
  };
  await expect.poll(async () => Math.max(...(await gaps())), PATIENT).toBeLessThanOrEqual(3);
  await shoot('world-barred', 600);
  await tap((await seeAll('Drop3')).length ? 'Drop3' : 'Drop4');
  await see('battleUI');
  await shoot('world-god-general', 2000);
  await skipTo('fightwinUI');
  await shoot('world-god-general-beaten', 1000);
  await tap('fightwinUI btn_lq');
  await see('topUI lb_bt', new RegExp(goal));
  await gone('topUI img_ts1');
  await shoot('world-arrived');
  await server('map 1');
});

it('the world map leads to the maps that the level allows, and marks god generals', async () => {
  await server('drop 2 4');
  await server('drop 1 3');
  await see('topUI img_ts1');
  await see('topUI img_ts2');
  await shoot('world-small-map');
  await open('mapUI');
  await see('mapUI box_map1 img_boss');
  await shoot('world-map');
  await tap('mapUI btn_2');
  await see('toasts', /达到56级后开放/);
  await tap('mapUI btn_map3');
  await gone('mapUI');

  await server('level 60');
  await open('mapUI');
  await tap('mapUI btn_map3');
  await see('toasts', /你已在该地图/);
  await open('mapUI');
  await tap('mapUI btn_2');
  await tap('mapUI btn_map6');
  await gone('mapUI');
  await open('mapUI');
  await see('mapUI lb_name6', /云海台/);
  await see('mapUI img_bz');
  await shoot('world-map-second');
  await tap('mapUI btn_gb');
});

it('on an ordinary map the figure hunts by itself, also when its file comes late', async () => {
  await outage(page, /20\.map/, () => server('map 20'));
  await see(ME);
  await shoot('world-arrival');
  await open('mapUI');
  await see('mapUI box_map1');
  await tap('mapUI btn_gb');
  await speed(3);
  await expect.poll(async () => (await cellOf(page, ME))![0], PATIENT).toBeGreaterThan(11);
  await speed(1);
  await shoot('world-hunt', 1200);
});

it('on the battlefield taps walk behind scenery and collect, and others see it', async () => {
  const { cells } = new Sheet('sample/tables/map.tsv').rows.find((row) => row.cells.id === '30')!;
  const { grid, arrival } = planOf(outlineOf(cells));
  const other = await enterGame(world, '路人甲');
  await server('masks 0');
  for (const name of ['路人甲', '云中客']) await developer(world.address, 'cross 30', name);
  await expect.poll(() => cellOf(page, ME), PATIENT).toEqual(arrival);
  await see('player10002');
  await loaded(page);
  await speed(4);

  const near = [-4, -3, 3, 4].flatMap((dx) =>
    [-7, -6, -5, -4].map((dy): Cell => [arrival[0] + dx, arrival[1] + dy]),
  );
  const hidden = near.find(([x, y]) => grid[y][x] === MapGridEnum.OCCLUSION)!;
  await walkTo(hidden);
  expect((await figure(page, ME))!.alpha).toBe(0.5);
  await expect.poll(() => cellOf(other, ME), PATIENT).toEqual(hidden);
  await other.close();
  await shoot('world-battlefield');
  await gone('player10002');

  await walkTo([40, 58]);
  await speed(1);
  await tap('monster7 img_cjw');
  await see('monster7 lb_cjz', /采集中/);
  await shoot('world-collecting', 600);
  await walkTo([40, 57]);
  await gone('monster7 lb_cjz');
  await tap('monster7 img_cjw');
  await expect.poll(() => figure(page, 'monster7'), PATIENT).toBeNull();
});
