import '../../helpers/display';
import { afterEach, beforeEach, expect, expectTypeOf, test, vi } from 'vitest';
import { PanelTipModule } from '../../../src/account/player/PanelTipModule';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { AlertMediator } from '../../../src/core/prompts/AlertMediator';
import { Layers } from '../../../src/core/screens/Layers';
import { LayoutManager } from '../../../src/core/screens/LayoutManager';
import { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { whereabouts } from '../../../src/core/screens/whereabouts';
import { Entry, session } from '../../../src/core/session';
import { waitSign } from '../../../src/engine/browser/waitSign';
import { Box } from '../../../src/engine/controls/Box';
import type { Control, Touch } from '../../../src/engine/controls/Control';
import { Dialog } from '../../../src/engine/controls/Dialog';
import { Image } from '../../../src/engine/controls/Image';
import { trace } from '../../../src/engine/diagnostics/trace';
import type { Handler } from '../../../src/engine/Handler';
import { hitAt } from '../../../src/engine/input/hit';
import { type Press, pointer } from '../../../src/engine/input/pointer';
import { Loader } from '../../../src/engine/pictures/Loader';
import { Stage } from '../../../src/engine/Stage';
import { stageSize } from '../../../src/engine/stageSize';
import { timer } from '../../../src/engine/time/time';
import type { StruckReward } from '../../../src/protocol/records';

/** What the screens did, in order. */
const log: string[] = [];

class Page extends UIBase {
  private readonly _view = new Box().size(720, 1280);

  constructor() {
    super(Layers.popContainer);
    const backdrop = new Image();
    backdrop.name = 'img_black';
    this._view.addChild(backdrop);
  }

  override getView() {
    return this._view;
  }

  override jump(page: number) {
    super.jump(page);
    log.push(`page ${page}`);
  }

  override flushData(...data: unknown[]) {
    log.push(`data ${JSON.stringify(data)}`);
  }

  protected override subscribe() {
    log.push('subscribe');
  }

  protected override unSubscribe() {
    log.push('unSubscribe');
  }
}

/** Loads under way: the atlas, and what happens when it arrives. */
let loads: [url: string | undefined, arrived: Handler | undefined][];

beforeEach(() => {
  loads = [];
  log.length = 0;
  vi.spyOn(Loader, 'load').mockImplementation((list, complete) => {
    loads.push([list[0]?.url, complete]);
  });
  Stage.root.addChild(Layers.popContainer);
  UIManager.register(UIEnum.VIP, Page);
  UIManager.register(UIEnum.RECHARGE, Page);
  UIManager.register(UIEnum.MAP, Page);
  UIManager.register(UIEnum.KF_CRAZY_REVIVE, Page);
  MessageManager.on(EventEnum.SHOW, log, heardShow);
  MessageManager.on(EventEnum.HIDE, log, heardHide);
});

afterEach(() => {
  for (const name of [UIEnum.VIP, UIEnum.RECHARGE, UIEnum.MAP, UIEnum.KF_CRAZY_REVIVE])
    UIManager.destory(name);
  UIManager.checkFunction = undefined;
  GameConfig.canUIScale = false;
  session.at = Entry.OUT;
});

const heardShow = (screen: UIBase) => log.push(`SHOW ${screen.name}`);
const heardHide = (screen: UIBase) => log.push(`HIDE ${screen.name}`);
const arrive = () => {
  for (const [, arrived] of loads.splice(0)) arrived?.run();
};

test('a wrong screen, event or payload does not compile', () => {
  const never = (rewards: StruckReward[]) => {
    // @ts-expect-error no such screen
    UIManager.show('bagIU');
    // @ts-expect-error no such event
    MessageManager.event('UPDATE_MONY', 1);
    // @ts-expect-error not the screen's data
    UIManager.flushdata(UIEnum.GAINREWARD, 'nonsense');
    // @ts-expect-error a list that is one argument is wrapped
    UIManager.flushdata(UIEnum.GAINREWARD, rewards);
    // @ts-expect-error the class takes other data than the screen is given
    UIManager.register(UIEnum.GAINREWARD, PanelTipModule);
  };
  expectTypeOf(never).toBeFunction();
});

test('requests wait for their screen and follow in their order', () => {
  UIManager.show(UIEnum.VIP);
  UIManager.jumpPage(UIEnum.VIP, 2);
  UIManager.hide(UIEnum.VIP);
  // @ts-expect-error this page takes any data
  UIManager.flushdata(UIEnum.VIP, [[1, 2]]);
  expect(loads.map(([url]) => url)).toEqual(Array(3).fill('ui/vipUI.atlas'));
  arrive();
  expect(log).toEqual(['subscribe', `SHOW ${UIEnum.VIP}`, 'page 2', 'data [[1,2]]']);

  log.length = 0;
  UIManager.hide(UIEnum.VIP);
  UIManager.swap(UIEnum.VIP);
  expect(log).toEqual(['unSubscribe', `HIDE ${UIEnum.VIP}`, 'subscribe', `SHOW ${UIEnum.VIP}`]);
  expect(loads).toEqual([]);

  UIManager.open(`${UIEnum.RECHARGE},1`);
  arrive();
  expect(UIManager.allModuleInstance.size, 'two names of one class are two screens').toBe(2);
  UIManager.clearModuleName();
  expect([UIEnum.VIP, UIEnum.RECHARGE].map(UIManager.isShow)).toEqual([false, false]);

  log.length = 0;
  UIManager.destory(UIEnum.VIP);
  MessageManager.event(`${UIEnum.VIP}${EventEnum.SHOW}`);
  expect(log).toEqual(['unSubscribe']);
});

test('nothing waits for a screen that cannot be made', () => {
  vi.spyOn(trace, 'write').mockReturnValue();
  const [report, end] = [vi.fn(), vi.spyOn(waitSign, 'end')];
  vi.stubGlobal('reportError', report);
  class Broken extends Page {
    override showBg = expect.unreachable('no such picture');
  }
  UIManager.register(UIEnum.MAP, Broken);
  UIManager.show(UIEnum.MAP);
  expect([UIManager.isDue(UIEnum.MAP), end.mock.calls]).toEqual([true, []]);
  arrive();
  expect([UIManager.isDue(UIEnum.MAP), end.mock.calls]).toEqual([false, [[UIEnum.MAP]]]);
  expect(report).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});

test('a closed function opens nothing, and only alerts open during a restart', () => {
  const check = vi.fn(() => false);
  UIManager.checkFunction = check;
  UIManager.jumpPage(UIEnum.VIP, 3);
  for (const nothing of ['-1', '', 'bagIU,1']) UIManager.open(nothing);
  expect(check.mock.calls).toEqual([[UIEnum.VIP, 4, true]]);
  expect(loads).toEqual([]);

  UIManager.checkFunction = undefined;
  GameConfig.canUIScale = true;
  session.at = Entry.SERVER;
  UIManager.show(UIEnum.VIP);
  expect(loads).toEqual([]);
});

test('the guide hears of every screen that opens and of every control that is tapped', () => {
  UIBase.guide = {
    opened: (screen) => log.push(`opened ${screen}`),
    tapped: (screen, controls) => log.push(`tapped ${screen} ${controls.join()}`),
    waitWhile() {},
  };
  UIManager.show(UIEnum.VIP);
  arrive();
  const view = UIManager.allModuleInstance.get(UIEnum.VIP)!.getView();
  const list = view.addChild(new Box());
  const row = list.addChild(new Box()).addChild(new Box());
  Object.assign(list, { name: 'list_item' });
  Object.assign(row, { name: 'btn_buy' });
  view.notify('tapWithin', { target: row, x: 0, y: 0, stop() {} } as unknown as Touch);
  UIBase.guide = undefined;
  expect(log.slice(2)).toEqual([`opened ${UIEnum.VIP}`, `tapped ${UIEnum.VIP} btn_buy,list_item`]);
});

test('a screen is centred by its scaled size, and its backdrop covers the stage', () => {
  Object.assign(stageSize, { width: 1000, height: 1024 });
  GameConfig.canUIScale = true;
  GameConfig.changeScale();
  UIManager.show(UIEnum.VIP);
  arrive();
  const view = UIManager.allModuleInstance.get(UIEnum.VIP)!.getView();
  const backdrop = view.getChildByName('img_black')!;
  expect([view.x, view.y, view.scaleX]).toEqual([212, 0, 0.8]);
  expect([backdrop.x, backdrop.y, backdrop.width, backdrop.height].map(Math.round)).toEqual([
    -265, 0, 1250, 1280,
  ]);

  Object.assign(stageSize, { width: 720, height: 1280 });
  GameConfig.changeScale();
  MessageManager.event(EventEnum.STAGE_RESIZE);
  expect([view.x, view.y, view.scaleX, backdrop.width]).toEqual([0, 0, 1, 720]);
});

class Plain extends UIBase {
  constructor(
    readonly view: Control,
    container: Control = Layers.popContainer,
  ) {
    super(container);
  }

  override getView() {
    return this.view;
  }
}

test('a tap on the empty part of a screen reaches what lies below', () => {
  const below = Layers.popContainer.addChild(new Box().size(720, 1280)).listen('tap', undefined, () => {});
  UIManager.show(UIEnum.VIP);
  arrive();
  expect(hitAt(360, 640)).toBe(below);
  below.destroy();
});

test('a screen without a name keeps its place; a host without a size is centred as the design is', () => {
  const hint = new Plain(new Box().pos(7, 9));
  hint.view.addChild(new Box().size(100, 100));
  hint.show();
  expect([hint.view.x, hint.view.y]).toEqual([7, 9]);
  hint.layout(true);
  expect([hint.view.x, hint.view.y]).toEqual([0, 0]);
  hint.hide();
});

test('an alert stays above what opens after it', () => {
  const alert = new AlertMediator();
  const late = new Plain(new Box(), Stage.root);
  alert.show();
  late.show();
  expect(Stage.root.children.at(-1)).toBe(alert.getView());
  alert.hide();
  late.hide();
  alert.getView().destroy();
});

test('closing all screens closes a pop-up without a name, but not a bar', () => {
  const [popup, bar] = [new Plain(new Dialog()), new Plain(new Box())];
  popup.show();
  bar.show();
  UIManager.clearModuleName();
  expect([popup.isShow, bar.isShow]).toEqual([false, true]);
  bar.hide();
});

test('whoever goes to a screen sees it: anew above the others, and the pop-ups over a page close when it stands', () => {
  const popup = new Plain(new Dialog());
  UIManager.show(UIEnum.VIP);
  UIManager.show(UIEnum.RECHARGE);
  arrive();
  popup.show();
  UIManager.open(`${UIEnum.VIP},2`);
  const top = UIManager.allModuleInstance.get(UIEnum.VIP)!.getView();
  expect(Layers.popContainer.children.at(-1)).toBe(top);
  expect(popup.isShow).toBe(false);

  popup.show();
  UIManager.destory(UIEnum.VIP);
  const { page } = whereabouts;
  UIManager.open(UIEnum.VIP);
  expect(popup.isShow, 'while the page is on its way').toBe(true);
  expect(whereabouts.page, 'an answer to the page before opens nothing more').toBeGreaterThan(page);
  arrive();
  expect(popup.isShow).toBe(false);
});

test.each([
  ['a pop-up opens where its screen is still there', UIEnum.MAP, 'nothing', true],
  ['a pop-up opens where its screen has made way for it', UIEnum.MAP, 'same tap', true],
  ['a pop-up is forgotten where its screen has gone', UIEnum.MAP, 'gone', false],
  ['a pop-up is forgotten where its screen lies under another page', UIEnum.MAP, 'covered', false],
  ['a pop-up is forgotten where a page was tapped after it', UIEnum.MAP, 'overtaken', false],
  ["what follows a fight opens though the fight's screen has gone", UIEnum.KF_CRAZY_REVIVE, 'gone', true],
])('on its way: %s', (_, name, then, opens) => {
  const [here, page] = [new Plain(new Box()), new Plain(new Box())];
  page.name = UIEnum.BAG;
  here.show();
  const tapping = vi.spyOn(pointer, 'tapping', 'get');
  tapping.mockReturnValue({ target: here.view.addChild(new Box()) } as unknown as Press);
  UIManager.show(name);
  if (then === 'same tap') here.hide();
  tapping.mockReturnValue(undefined);
  if (then === 'gone') here.hide();
  if (then === 'covered') page.show();
  if (then === 'overtaken') {
    tapping.mockReturnValueOnce({} as Press);
    UIManager.show(UIEnum.VIP);
  }
  arrive();
  expect(UIManager.isShow(name)).toBe(opens);
  page.destory();
  here.hide();
  tapping.mockRestore();
});

class Host extends Plain {
  readonly popup = () => this.child(Plain, new Dialog());
}

test('a screen keeps its pop-up and takes it along when it closes', () => {
  const host = new Host(new Box());
  host.show();
  const popup = host.popup();
  popup.show();
  host.hide();
  expect([popup.isShow, host.popup() === popup]).toEqual([false, true]);
});

test('the entrance ends at the place, scale and alpha that the screen gives its view', () => {
  const popup = new Plain(new Dialog().size(400, 200));
  const { view } = popup;
  popup.show();
  LayoutManager.center(view.scale(0.5));
  timer.step(100);
  expect(view.alpha).toBeLessThan(1);
  view.alpha = 0.8;
  timer.step(1000);
  expect([view.x, view.y, view.scaleX, view.pivotX, view.alpha]).toEqual([260, 590, 0.5, 0, 0.8]);
  popup.hide();
});
