import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { Layers } from '../../../src/core/screens/Layers';
import { UIBase } from '../../../src/core/screens/UIBase';
import { type ScreenName, UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { Box } from '../../../src/engine/controls/Box';
import { type Press, pointer } from '../../../src/engine/input/pointer';
import { Loader } from '../../../src/engine/pictures/Loader';
import { ScreenSlots } from '../../../src/hud/frame/ScreenSlots';

const { TASK, MAIL, TOWER } = UIEnum;

class Page extends UIBase {
  private readonly _view = new Box();

  constructor() {
    super(Layers.uiContainer);
    this._view.addChild(new Box()).name = 'img_ground';
  }

  override getView() {
    return this._view;
  }
}

const slots = new ScreenSlots();
MessageManager.on(EventEnum.SHOW, slots, slots.take);
MessageManager.on(EventEnum.HIDE, slots, slots.free);
const places = new Map<string, number>([
  [TASK, 1],
  [MAIL, 1],
  [TOWER, 2],
]);
vi.spyOn(UserModel.instance, 'mutex', 'get').mockReturnValue(places);

/** Each screen's files, which arrive when the test says so. */
const arrivals = new Map<string, () => void>();
const arrive = (name: ScreenName) => arrivals.get(UIManager.atlasOf(name))!();
vi.spyOn(Loader, 'load').mockImplementation(([{ url }], complete) => {
  arrivals.set(url, () => complete?.run());
});

beforeEach(() => {
  for (const name of [TASK, MAIL, TOWER]) {
    UIManager.destory(name);
    UIManager.register(name, Page);
  }
});

const open = () => [TASK, MAIL, TOWER].filter(UIManager.isShow);

function tap(name: ScreenName) {
  const tapping = vi.spyOn(pointer, 'tapping', 'get').mockReturnValue({} as Press);
  UIManager.show(name);
  tapping.mockRestore();
}

test.each([
  ['its files come first', MAIL, [MAIL, TASK]],
  ['its files come last', MAIL, [TASK, MAIL]],
  ['the other would make it close', TOWER, [TOWER, TASK]],
])('of two screens the one that was tapped last stays, when %s', (_, last, order) => {
  tap(TASK);
  tap(last);
  for (const name of order) arrive(name);
  expect(open()).toEqual([last]);
  UIManager.show(TASK);
  expect(open(), 'the other is made all the same').toEqual([TASK]);
});

test('a page that opens by itself stops none that was tapped', () => {
  tap(TASK);
  UIManager.show(TOWER);
  for (const name of [TOWER, TASK]) arrive(name);
  expect(open()).toEqual([TASK]);
});

test('a screen on its way opens after a second tap, and not after the way home', () => {
  UIManager.swap(TASK);
  UIManager.swap(TASK);
  arrive(TASK);
  expect(open()).toEqual([TASK]);

  UIManager.swap(MAIL);
  slots.hideSubModule();
  arrive(MAIL);
  expect(open()).toEqual([]);
});

test('a button whose page lies beneath another one brings it to the top', () => {
  for (const name of [TASK, TOWER]) {
    UIManager.swap(name);
    arrive(name);
  }
  expect(open()).toEqual([TASK, TOWER]);
  UIManager.swap(TASK);
  expect(open()).toEqual([TASK]);
  UIManager.swap(TASK);
  expect(open()).toEqual([]);
});
