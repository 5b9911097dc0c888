import '../../helpers/display';
import { Rectangle, Texture, TextureSource } from 'pixi.js';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { build, layout } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import { Button } from '../../../src/engine/controls/Button';
import type { Control } from '../../../src/engine/controls/Control';
import { FontClip } from '../../../src/engine/controls/FontClip';
import { Image } from '../../../src/engine/controls/Image';
import { View } from '../../../src/engine/controls/View';
import { Handler } from '../../../src/engine/Handler';
import { areaWithHole, hitAt } from '../../../src/engine/input/hit';
import { Loader } from '../../../src/engine/pictures/Loader';
import type { PictureNode } from '../../../src/engine/pictures/PictureNode';
import { cutPart, cutStates } from '../../../src/engine/pictures/pictureParts';
import { Stage } from '../../../src/engine/Stage';

const sheet = (width: number, height: number) =>
  new Texture({ source: new TextureSource({ width, height }) });

function put<T extends Control>(
  parent: Control,
  child: T,
  x: number,
  y: number,
  width: number,
  height: number,
): T {
  child.pos(x, y).size(width, height);
  return parent.addChild(child);
}

/** A picture that is seen. */
function picture(): Image {
  const image = new Image();
  image.texture = sheet(10, 10);
  return image;
}

afterEach(() => {
  for (const child of [...Stage.root.children]) child.destroy();
  vi.restoreAllMocks();
});

describe('a tap goes to', () => {
  /** Two pages over each other: the lower one has a button, the upper one a sheet that covers its left half. */
  function pages() {
    const lower = Stage.root.addChild(new View());
    const button = put(lower, new Button(), 0, 0, 100, 100);
    const upper = Stage.root.addChild(new View());
    const cover = put(upper, picture(), 0, 0, 50, 100);
    return { lower, button, upper, cover };
  }

  test('a button through plain pictures of its own page, but not through those of another', () => {
    const { lower, button, upper } = pages();
    put(lower, picture(), 0, 0, 100, 100);
    expect(hitAt(75, 50)).toBe(button);
    expect(hitAt(25, 50)).toBe(upper);
    expect(hitAt(150, 50)).toBeUndefined();
  });

  test('a pop-up that lies over the buttons of its own page', () => {
    const { lower, button } = pages();
    const popup = lower.addChild(build({ type: 'Dialog' }));
    put(popup, picture(), 50, 0, 50, 100);
    expect(hitAt(75, 50)).toBe(popup);
    popup.removeSelf();
    expect(hitAt(75, 50)).toBe(button);
  });

  test.each<[string, (page: ReturnType<typeof pages>) => void]>([
    ['a page that is deaf', ({ upper }) => Object.assign(upper, { mouseEnabled: false })],
    ['a hidden cover', ({ cover }) => Object.assign(cover, { visible: false })],
    [
      'a hole',
      ({ upper }) =>
        Object.assign(upper, {
          hitArea: areaWithHole(new Rectangle(0, 0, 100, 100), new Rectangle(0, 0, 50, 100)),
        }),
    ],
    ['what is cut off', ({ upper }) => Object.assign(upper.size(10, 10), { clip: true })],
    [
      'what is masked away',
      ({ upper }) =>
        Object.assign(upper, { mask: build({ type: 'Rect', props: { width: 10, height: 10 } }) }),
    ],
  ])('what lies below %s', (_, change) => {
    const page = pages();
    change(page);
    expect(hitAt(25, 50)).toBe(page.button);
  });

  test('a grey button, and to the row around a disabled one', () => {
    const row = put(Stage.root, new Box(), 0, 0, 200, 100).listen('tap', undefined, () => {});
    const button = put(row, new Button(), 100, 0, 100, 100);
    button.gray = true;
    expect(hitAt(150, 50)).toBe(button);
    button.disabled = true;
    expect(hitAt(150, 50)).toBe(row);
  });

  test('the nearest small button that it just misses, but not from a neighbour or through a cover', () => {
    const row = put(Stage.root, new Box(), 0, 0, 300, 100).listen('tap', undefined, () => {});
    const neighbour = put(row, new Button(), 0, 0, 95, 100);
    const left = put(row, new Button(), 100, 40, 20, 20);
    const shrunk = put(row, new Button(), 140, 40, 80, 80).scale(0.25);
    expect(hitAt(110, 20)).toBe(left);
    expect(hitAt(110, 10)).toBe(row);
    expect(hitAt(90, 50)).toBe(neighbour);
    expect(hitAt(128, 50)).toBe(left);
    expect(hitAt(132, 50)).toBe(shrunk);
    expect(hitAt(180, 50)).toBe(shrunk);
    put(Stage.root.addChild(new View()), picture(), 135, 0, 30, 100);
    expect(hitAt(180, 50)).toBe(row);
  });

  test('a mirrored and turned button, where it is seen', () => {
    const button = put(Stage.root, new Button(), 100, 100, 40, 20);
    button.scaleX = -2;
    button.rotation = 90;
    expect(hitAt(90, 40)).toBe(button);
    expect(hitAt(90, 110)).toBeUndefined();
  });
});

describe('a layout', () => {
  const template = {
    type: 'Box',
    props: { renderType: 'render' },
    child: [{ type: 'Label', props: { var: 'lb_row' } }],
  } as const;
  const entry = {
    type: 'View',
    child: [
      {
        type: 'Box',
        props: { var: 'box_a', name: 'other' },
        child: [{ type: 'Button', props: { var: 'btn_a', x: 5 } }],
      },
      { type: 'List', props: { var: 'list' }, child: [template] },
      {
        type: 'Image',
        props: { var: 'img' },
        child: [{ type: 'Rect', props: { var: 'hole', renderType: 'mask' } }],
      },
    ],
  } as const;

  test('gives its named controls as typed members, without those of cells', () => {
    const view = build(entry);
    expect([view.btn_a.x, view.btn_a.name, view.box_a.name]).toEqual([5, 'btn_a', 'other']);
    expect(view.img.mask).toBe(view.hole);
    expect(view.list.itemRender).toBe(template);
    // @ts-expect-error: every cell has its own
    expect(view.lb_row).toBeUndefined();
  });

  test('becomes a class with behaviour of its own', () => {
    class Card extends layout(entry) {
      readonly start = this.btn_a.x;
    }
    expect(new Card().start).toBe(5);
  });
});

describe('pictures', () => {
  test('are cut into states, and keep the edges that an atlas left out', () => {
    const whole = new Texture({
      source: new TextureSource({ width: 100, height: 100 }),
      frame: new Rectangle(10, 20, 8, 26),
      orig: new Rectangle(0, 0, 10, 30),
      trim: new Rectangle(1, 2, 8, 26),
    });
    const [normal, over, pressed] = cutStates(whole, 3);
    const place = ({ x, y, width, height }: Rectangle) => [x, y, width, height];
    expect([normal, over, pressed].map(({ frame }) => place(frame))).toEqual([
      [10, 20, 8, 8],
      [10, 28, 8, 10],
      [10, 38, 8, 8],
    ]);
    expect([normal, over, pressed].map(({ trim }) => trim && place(trim))).toEqual([
      [1, 2, 8, 8],
      [1, 0, 8, 10],
      [1, 0, 8, 8],
    ]);
    expect(cutPart(whole, 0, 0, 10, 1).trim?.width).toBe(0);
  });

  test('that come late lose', async () => {
    const arrivals: ((texture: Texture) => void)[] = [];
    vi.spyOn(Loader, 'fetch').mockImplementation(
      () => new Promise((arrive) => arrivals.push(arrive as () => void)),
    );
    const [first, second] = [sheet(10, 10), sheet(20, 20)];
    const image = new Image();
    image.skin = 'icon/first.png';
    image.skin = 'icon/second.png';
    arrivals[1](second);
    arrivals[0](first);
    await Promise.resolve().then().then();
    expect([image.texture, image.width]).toEqual([second, 20]);
  });

  test('make up numbers: spaces take room, letters may overlap, the text is aligned', () => {
    const clip = new FontClip();
    vi.spyOn(Loader, 'get').mockReturnValue(sheet(110, 20));
    Object.assign(clip, { skin: 'icon/digits.png', sheet: '0123456789.', spaceX: -2, value: '1 23' });
    const seen = () =>
      (clip.node.children as PictureNode[])
        .filter(({ visualBounds }) => visualBounds.maxX > 0)
        .map(({ x }) => x);
    expect([clip.width, seen()]).toEqual([34, [0, 16, 24]]);
    Object.assign(clip, { width: 100, align: 'right', value: '7' });
    expect(seen()).toEqual([90]);
  });
});

test('children change their order without being taken off', () => {
  const box = new Box();
  const [a, b, c] = [5, 3, 4].map((y) => put(box, new Box(), 0, y, 1, 1));
  const told = vi.fn();
  for (const one of [a, b, c]) one.listen('removed', undefined, told);
  box.sortChildren((one, other) => one.y - other.y);
  box.setChildIndex(a, 0);
  expect(box.children).toEqual([a, b, c]);
  expect(box.node.children).toEqual([a.node, b.node, c.node]);
  expect(told).not.toHaveBeenCalled();
});

test('choosing a tab in code is like tapping it, and only a change counts', () => {
  const chosen: number[] = [];
  const tab = build({ type: 'Tab', props: { selectedIndex: 0 } });
  tab.selectHandler = Handler.create(undefined, (index: number) => chosen.push(index));
  for (const index of [0, 2, 2, -1, 2]) tab.selectedIndex = index;
  expect(chosen).toEqual([2, -1, 2]);
});

test('a slider holds whole numbers between its ends', () => {
  const slider = build({ type: 'HSlider', props: { value: 40 } });
  const told: number[] = [];
  slider.changeHandler = Handler.create(undefined, (value: number) => told.push(value));
  const values = [12.6, -5, 500, Number.NaN].map((value) => {
    slider.value = value;
    return slider.value;
  });
  expect(values).toEqual([13, 0, 100, 0]);
  expect(told).toEqual(values);
  slider.min = 30;
  expect(slider.value).toBe(30);
});

test('ending what others listen for leaves what a control does itself', () => {
  const box = build({ type: 'CheckBox' });
  const told = vi.fn();
  const touch = { target: box, x: 0, y: 0, stop() {} };
  box.listen('tap', undefined, told);
  box.unlistenAll();
  box.notify('tap', touch);
  expect([box.selected, told.mock.calls.length]).toEqual([true, 0]);
});
