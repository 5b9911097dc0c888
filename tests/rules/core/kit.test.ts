/** The kit of layouts: where it puts things, and the behaviour that its screens share. */
import '../../helpers/display';
import { afterEach, expect, expectTypeOf, test, vi } from 'vitest';
import { layoutFiles } from '../../../sample/art/skins';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { suspense } from '../../../src/core/prompts/suspense';
import { countDown } from '../../../src/core/screens/countDown';
import { rowOf, rows } from '../../../src/core/screens/rows';
import { screen } from '../../../src/core/screens/screen';
import { showItemCost } from '../../../src/core/screens/show';
import { TabPages } from '../../../src/core/screens/TabPages';
import { goods } from '../../../src/core/values/goods';
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import type { Control, Touch } from '../../../src/engine/controls/Control';
import type { Label } from '../../../src/engine/controls/Label';
import { Tab } from '../../../src/engine/controls/Tab';
import { Stage } from '../../../src/engine/Stage';
import { timer } from '../../../src/engine/time/time';
import type { Entry, MembersOf } from '../../../src/formats/layout';
import {
  at,
  button,
  card,
  column,
  grid,
  holder,
  line,
  list,
  page,
  part,
  popup,
  row,
  spring,
  tabs,
  text,
} from '../../../src/layouts/kit';

afterEach(() => vi.restoreAllMocks());

const all = (entry: Entry): Entry[] => [entry, ...(entry.child ?? []).flatMap(all)];

function placeOf(layout: Entry, name: string) {
  const { x, y, width, height } = all(layout).find(({ props }) => props?.var === name)?.props ?? {};
  return [x, y, width, height];
}

const cell = part(row(holder('spr', 100)));
const size = { width: 300, height: 200, gap: 10 };

test.each<[string, Entry, (number | undefined)[]]>([
  ['a row stands in the middle', part(row(size, holder('', 50), holder('it', 40))), [160, 80, 40, 40]],
  ['what has no size takes the rest', part(row(size, holder('', 50), holder('it'))), [60, 0, 240, 200]],
  ['a spring pushes to the end', part(column(size, spring(), holder('it', 40))), [130, 160, 40, 40]],
  [
    'what is placed takes no room',
    part(column(size, at(5, 5, holder('', 90)), holder('it'))),
    [0, 0, 300, 200],
  ],
  ['a list fills a page', page('', list('it', cell)), [50, 134, 620, 1000]],
  ['and leaves room for tabs', page('', list('it', cell), tabs('', ['一'])), [50, 134, 620, 926]],
  [
    'a row around a list is as high',
    page('', row({ name: 'it' }, holder('', 90), list('', cell))),
    [50, 134, 620, 1000],
  ],
  [
    'a short last line keeps the columns',
    part(grid({ ...size, columns: 2 }, holder('it'))),
    [0, 0, 145, 200],
  ],
  ['a pop-up is as high as its content', popup('题', holder('', 90)), [40, 540, 640, 200]],
])('%s', (_, layout, place) => {
  expect(placeOf(layout, layout.type === 'Dialog' ? 'box_panel' : 'it')).toEqual(place);
});

test('a group that is too full says so, and none of the game is', async () => {
  const faults = (entry: Entry) => all(entry).flatMap(({ fault }) => fault ?? []);
  expect(faults(card(holder('spr_a', 300), holder('spr_b', 300)))).toEqual([
    'The group of spr_a, spr_b needs a width of 612 and has 588',
  ]);
  expect(faults(popup('题', list('list_a', card(holder('', 80)))))).toEqual([
    'The cells of list_a are 620 wide, the list 572',
  ]);
  const files = await Promise.all(layoutFiles().map((file) => import(file)));
  const layouts = files.flatMap((file) => Object.values<Entry>(file)).filter((one) => one?.type);
  expect(layouts.flatMap(faults)).toEqual([]);
}, 60_000);

test('named controls are members, those of a list’s cell and those without a name are not', () => {
  const layout = page('', row({ name: 'box' }, text('lb'), button('', '好')), list('list', cell));
  expectTypeOf<MembersOf<typeof layout>>().toEqualTypeOf<{
    box: 'Box';
    lb: 'Label';
    list: 'List';
    img_bt: 'Image';
    btn_return: 'Button';
  }>();
});

test('a line closes up when one of its controls hides', () => {
  const view = build(
    part(line({ width: 200, gap: 10, justify: 'center' }, holder('a', 40), holder('b', 40))),
  );
  timer.runLater();
  expect(view.b.x).toBe(105);
  view.a.visible = false;
  timer.runLater();
  expect(view.b.x).toBe(80);
});

test('a screen hears events only while it is shown', () => {
  const heard = vi.fn();
  class Listener extends screen(cell) {
    protected override subscribe() {
      this.hear(EventEnum.STAGE_RESIZE, heard);
    }
  }
  const listener = new Listener(new Box());
  for (const step of ['show', 'hide', 'show', 'destory'] as const) {
    listener[step]();
    MessageManager.event(EventEnum.STAGE_RESIZE);
  }
  expect(heard).toHaveBeenCalledTimes(2);
});

test('tabs show one page at a time, refuse a closed one and begin anew with their screen', () => {
  const log: string[] = [];
  const pageOf = (name: string) =>
    class extends screen(cell) {
      protected override subscribe() {
        log.push(`+${name}`);
      }
      protected override unSubscribe() {
        log.push(`-${name}`);
      }
    };
  const host = new (screen(cell))(new Box());
  const tab = new Tab();
  const pages = new TabPages(host, tab, ['a', 'b', 'c'].map(pageOf), { allow: (index) => index !== 2 });
  pages.open(1);
  tab.selectedIndex = 2;
  expect(tab.selectedIndex).toBe(1);
  host.hide();
  host.show();
  host.hide();
  pages.open(2);
  expect(log).toEqual(['+b', '-b', '+a', '-a', '+a']);
});

test('a row reports every tap with the item that it shows now, but none on its buttons', () => {
  const tapped: string[] = [];
  const view = build(part(column(size, list('list', cell))));
  const names = rows(
    view.list,
    rowOf(cell, (_row, _name: string) => {}),
    (name) => tapped.push(name),
  );
  const tap = (target?: Control) =>
    names.cells[0].notify('tap', { target: target ?? names.cells[0] } as Touch);
  names.array = ['one'];
  tap();
  tap();
  names.array = ['two'];
  tap();
  tap(new Box());
  expect(tapped).toEqual(['one', 'one', 'two']);
});

test('a price follows the bag, but neither ahead of a draw nor once its label shows something else', () => {
  const count = vi.spyOn(goods, 'count').mockReturnValue(1);
  vi.spyOn(goods, 'icon').mockReturnValue('');
  const label = Stage.root.addChild(new Box()) as Label;
  const own = (owned: number) => {
    count.mockReturnValue(owned);
    MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
    timer.runLater();
    return label.text;
  };
  showItemCost(label, 4012, 5);
  const { color } = label;
  expect([label.text, own(6)]).toEqual(['1/5', '6/5']);
  expect(label.color).not.toBe(color);
  suspense.hold('reply');
  expect(own(7)).toBe('6/5');
  suspense.release();
  expect(label.text).toBe('7/5');
  label.text = '';
  expect(own(8)).toBe('');
  label.removeSelf();
});

test('a countdown follows the server’s clock, ends once, and stops when its label leaves the stage', () => {
  const clock = vi.spyOn(GameConfig, 'severTime', 'get').mockReturnValue(100);
  const pass = (now: number) => {
    clock.mockReturnValue(now);
    timer.step(1000);
  };
  const ended = vi.fn();
  const label = Stage.root.addChild(new Box()) as Label;
  countDown(label, 150, { ended });
  countDown(label, 165, { ended });
  expect(label.text).toBe('00:01:05');
  for (const now of [160, 170, 180]) pass(now);
  expect([label.text, ended.mock.calls.length]).toEqual(['00:00:00', 1]);
  countDown(label, 200, { ended });
  label.removeSelf();
  pass(300);
  expect([label.text, ended.mock.calls.length]).toEqual(['00:00:20', 1]);
});
