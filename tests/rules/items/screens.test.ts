import '../../helpers/display';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../../src/config/items';
import { Effect } from '../../../src/core/effects/Effect';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { goodsTxtColor } from '../../../src/core/values/goods';
import { Box } from '../../../src/engine/controls/Box';
import type { Control } from '../../../src/engine/controls/Control';
import type { Label } from '../../../src/engine/controls/Label';
import { hitAt } from '../../../src/engine/input/hit';
import { Stage } from '../../../src/engine/Stage';
import { timer } from '../../../src/engine/time/time';
import { BagModule } from '../../../src/items/bag/BagModule';
import type { BagLine } from '../../../src/items/bag/BagRow';
import { GoodsBagRender } from '../../../src/items/cells/forms';
import { showCosts, showGoods } from '../../../src/items/cells/strip';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { ListMode } from '../../../src/items/goodsLists';
import { StruckGoods } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { holds } from '../../helpers/playing';

const { ITEM, EQUIP } = GoodsTypeEnum;

holds(BaseItemVo, new BaseItemVo({ id: 10, type: 3, melting: 5 }));
holds(EquipmentVo, new EquipmentVo({ id: 50, pos: 1, melting: 5 }));
for (const entry of [
  { id: 'item', type: ITEM, goods_id: 10, num: 4 },
  { id: 'worn', type: EQUIP, goods_id: 50, cell: 'hero' },
  { id: 'spare', type: EQUIP, goods_id: 50 },
])
  GoodsModel.install.store(new StruckGoods(entry));

const find = (control: Control, name: string): Control[] =>
  control.children
    .filter(({ visible }) => visible)
    .flatMap((child) => (child.name === name ? child : find(child, name)));

describe('cells', () => {
  const glow = vi.spyOn(Effect, 'addEffect').mockImplementation(() => undefined as never);

  it.each([
    ['an item of quality 4', new BaseItemVo({ type: 3, quality: 4 }), 4, 4, undefined],
    ['an item of quality 5', new BaseItemVo({ type: 3, quality: 5 }), 5, 5, 'quality_5'],
    ['a special hero of five stars', new GeneralBaseVo({ star: 5, _quality: 5 }), 4, 6, undefined],
    ['a special hero of six', new GeneralBaseVo({ star: 6, _quality: 5 }), 5, 6, 'quality_6'],
    ['a good hero of six', new GeneralBaseVo({ star: 6, _quality: 3 }), 5, 5, 'quality_5'],
    ['a plain hero of six', new GeneralBaseVo({ star: 6, _quality: 2 }), 5, 5, undefined],
  ])('frame, name and glow of %s', (_, record, frame, name, glowing) => {
    glow.mockClear();
    const cell = new GoodsBagRender();
    cell.dataSource = record;
    expect([cell.getQuality(), cell.nameColor, glow.mock.lastCall?.[0]]).toEqual([
      frame,
      goodsTxtColor[name],
      glowing,
    ]);
  });

  it('shows a price that is too high in red, in cells that are used again', () => {
    const holder = new Box();
    const counts = () => (find(holder, 'lb_cellCount') as Label[]).map(({ text, color }) => [text, color]);
    showCosts(holder, '3*10*5,3*10*4');
    expect(counts()).toEqual([
      ['4/5', goodsTxtColor[6]],
      ['4/4', goodsTxtColor[0]],
    ]);
    showCosts(holder, '3*10*1');
    expect([counts(), holder.numChildren]).toEqual([[['4/1', goodsTxtColor[0]]], 2]);
  });

  it('lets a long row scroll instead of drawing it tiny, and uses its cells for a short one again', () => {
    const holder = Stage.root.addChild(new Box().size(300, 94));
    const seen = () => (find(holder, 'lb_cellCount') as Label[]).map((label) => label.parent!);
    const rewards = (count: number) => Array(count).fill('3*10*2').join();
    const cells = showGoods(holder, rewards(12));
    expect(cells.map(({ scaleX }) => scaleX)).toEqual(Array(12).fill(1));
    expect(seen()).toEqual(cells);
    expect(showGoods(holder, rewards(4))).toEqual(cells.slice(0, 4));
    expect(cells.slice(0, 4).every(({ parent }) => parent === holder)).toBe(true);
    timer.step(100);
    const { width, height } = cells[0];
    expect(cells[0].contains(hitAt(width / 2, height / 2) ?? null), 'its tip can be asked for').toBe(true);
  });
});

describe('the bag as a picker', () => {
  const bag = new BagModule();
  const { list_lb, tab_btn } = bag.view;
  const pick = vi.fn();
  const listed = () => (list_lb.array as BagLine[]).map(({ entry }) => entry.id);
  const tap = (name: string) => {
    const [target] = find(list_lb, name);
    target.notify('tap', { target, x: 0, y: 0, stop() {} });
  };
  const wearing = { type: EQUIP, mode: ListMode.SPARE, label: '穿戴', locked: true, pick };

  beforeEach(() => {
    bag.hide();
    pick.mockClear();
  });

  it('hands over one entry, closes, and is the plain bag again', () => {
    bag.jump(1);
    bag.onJump(wearing);
    expect([listed(), tab_btn.disabled]).toEqual([['spare'], true]);
    tap('btn_zz');
    expect([pick.mock.lastCall?.[0].id, bag.isShow]).toEqual(['spare', false]);
    bag.show();
    expect([listed(), tab_btn.disabled, find(list_lb, 'btn_zz')]).toEqual([['worn', 'spare'], false, []]);
  });

  it('picks nothing when its warning is refused', () => {
    const alert = vi.spyOn(TipManager.install, 'showTip').mockImplementation(() => {});
    bag.onJump({ ...wearing, warning: () => 69 });
    for (const agreed of [false, true]) {
      tap('btn_zz');
      alert.mock.lastCall?.[1]?.run(agreed);
      expect([pick.mock.calls.length, bag.isShow]).toEqual([Number(agreed), !agreed]);
    }
  });

  it('picks by a tap on the row where it has no label, on any tab that it allows', () => {
    bag.onJump({ type: ITEM, anyType: true, mode: ListMode.MELT, pick });
    tab_btn.selectedIndex = 1;
    tap('row');
    expect(pick.mock.lastCall?.[0].id).toBe('spare');
  });

  it('outlasts a close for as long as its feature says', () => {
    let isWanted = true;
    bag.onJump({ ...wearing, lasts: () => isWanted });
    for (const expected of [['spare'], ['worn', 'spare']]) {
      bag.hide();
      bag.show();
      expect(listed()).toEqual(expected);
      isWanted = false;
    }
  });
});
