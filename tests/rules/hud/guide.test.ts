import { StruckTaskInfo } from '../../../src/protocol/tasks';
import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { CityModel } from '../../../src/account/player/CityModel';
import { TaskModel } from '../../../src/account/player/TaskModel';
import { UserModel } from '../../../src/account/player/UserModel';
import { Building, CityVo } from '../../../src/config/city';
import { GuideStep, GuideVo, TaskPromptVo, TaskVo } from '../../../src/config/tasks';
import { Effect } from '../../../src/core/effects/Effect';
import { GameConfig } from '../../../src/core/GameConfig';
import { Layers } from '../../../src/core/screens/Layers';
import { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { Box } from '../../../src/engine/controls/Box';
import { Stage } from '../../../src/engine/Stage';
import { timer } from '../../../src/engine/time/time';
import { GuideModule } from '../../../src/hud/guide/GuideModule';
import { holeOf } from '../../../src/hud/guide/target';
import { CityUpgradeMediator } from '../../../src/modes/city/CityUpgradeMediator';
import { StruckGoodsAddInfo } from '../../../src/protocol/records';
import { holds } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const step = (values: Partial<GuideVo>) =>
  new GuideVo({ moudule: UIEnum.BAG, target: 'btn_go', result: '-1', offset: '0', content: '-1', ...values });
holds(
  GuideVo,
  step({ id: 1, moudule: UIEnum.SHOP, ignore: 1 }),
  step({ id: 4, nextid: 5, result: UIEnum.PASS }),
  step({ id: 5, nextid: 1 }),
  step({ id: 6 }),
  step({ id: 10, nextid: 11, shield: 1, result: `${UIEnum.FORGE}_2` }),
  step({ id: 11, isclose: 1 }),
  step({ id: GuideStep.LEADS_BACK, nextid: 1, moudule: UIEnum.BOTTOMUI, ignore: 1 }),
);

const view = new Box().size(720, 1280);
const panel = view.addChild(new Box().pos(100, 200).size(400, 400));
const button = Object.assign(panel.addChild(new Box().pos(10, 20).size(200, 60)), { name: 'btn_go' });
const bag = new (class extends UIBase {
  getView = () => view;
})(Layers.uiContainer);
bag.name = UIEnum.BAG;
UIManager.allModuleInstance.set(UIEnum.BAG, bag);

vi.spyOn(Effect, 'toggleEffect').mockImplementation(() => undefined as never);
const jumpPage = vi.spyOn(UIManager, 'jumpPage').mockImplementation(() => {});
const model = TaskModel.instance;
const guide = GuideModule.install;
guide.initAfter();
UIBase.guide = guide;

/** The step that is drawn after a beat. */
function drawn() {
  timer.step(250);
  return view.getChildByName('guide_sprite') && guide.guideVo?.id;
}

/** The current step after so many looks, whether or not it is drawn. */
function stepAfter(beats: number) {
  for (let beat = 0; beat < beats; beat++) timer.step(250);
  return guide.guideVo?.id;
}

beforeEach(() => {
  bag.hide();
  model.mainTask = new StruckTaskInfo();
  guide.initGuideView(model.guideVos.get(10));
});

it('waits for its screen, also a second time, and goes from step to step until the chain ends', () => {
  expect(drawn()).toBeUndefined();
  bag.show();
  bag.hide();
  expect(drawn()).toBeUndefined();
  bag.show();
  guide.tapped(UIEnum.BAG, ['btn_other']);
  guide.tapped(UIEnum.SHOP, ['btn_go']);
  expect(drawn(), 'another screen has a button of that name').toBe(10);
  guide.tapped(UIEnum.BAG, ['lb_caption', 'btn_go']);
  expect([jumpPage.mock.calls, drawn()]).toEqual([[[UIEnum.FORGE, 2]], 11]);
  guide.opened(UIEnum.BAG);
  expect([drawn(), guide.guideVo?.moudule]).toEqual([1, UIEnum.BAG]);
  // A way back closes its screen before the tap is reported.
  bag.hide();
  guide.tapped(UIEnum.BAG, ['btn_go']);
  expect(guide.guideVo).toBeUndefined();
});

it('opens no page behind the fight when the automatic challenge does its step', () => {
  jumpPage.mockClear();
  guide.initGuideView(model.guideVos.get(4));
  guide.challenged();
  expect([jumpPage.mock.calls, guide.guideVo?.id]).toEqual([[], 1]);
});

it('counts the tap of a finger that is there before the hand', () => {
  bag.show();
  expect(drawn()).toBe(10);
  guide.tapped(UIEnum.BAG, ['btn_go']);
  guide.tapped(UIEnum.BAG, ['btn_go']);
  expect(drawn()).toBe(1);
});

it.each([
  ['is hidden', panel, { visible: false }, { visible: true }],
  ['is disabled', button, { disabled: true }, { disabled: false }],
  ['is scrolled away', panel, { clip: true, width: 5 }, { clip: false, width: 400 }],
  ['is not there', button, { name: '' }, { name: 'btn_go' }],
])('never shields while its control %s', (_, control, away, back) => {
  bag.show();
  Object.assign(control, away);
  expect(drawn()).toBeUndefined();
  Object.assign(control, back);
  expect(drawn()).toBe(10);
});

it('points at a button once that takes taps, and goes on pointing while it rests', () => {
  button.resting = true;
  bag.show();
  expect(drawn()).toBeUndefined();
  button.resting = false;
  expect(drawn()).toBe(10);
  button.resting = true;
  expect(drawn()).toBe(10);
  button.resting = false;
});

it('takes its hand away while a page of the screen covers the control', () => {
  Stage.root.addChild(Layers.uiContainer);
  bag.show();
  const page = view.addChild(new Box().size(720, 1280));
  page.mouseEnabled = true;
  expect(drawn()).toBeUndefined();
  page.destroy();
  expect(drawn()).toBe(10);
});

it('leads back from a page, or goes on when the player has closed it by its own way', () => {
  const bar = Layers.popContainer.addChild(new Box().size(720, 1280));
  bar.name = UIEnum.BOTTOMUI;
  bar.addChild(new Box().size(144, 100)).name = 'btn_go';
  bag.showBg = true;
  bag.show();
  guide.initGuideView(model.guideVos.get(GuideStep.LEADS_BACK));
  drawn();
  expect(bar.getChildByName('guide_sprite')?.visible).toBe(true);
  bag.hide();
  drawn();
  expect(guide.guideVo?.id).toBe(1);
  model.mainTask = new StruckTaskInfo({ TaskState: 1 });
  drawn();
  expect(guide.guideVo, 'the deed is done, and its page closed').toBeUndefined();
  bag.showBg = false;
  bar.destroy();
});

it('begins anew for whoever is back on the main screen with the deed undone, once its page is open to them', () => {
  const [led, pointedAt] = [4, 6].map((id) => new TaskVo({ id, guide: id, module: UIEnum.BAG }));
  holds(TaskVo, led, pointedAt);
  model.mainTask = new StruckTaskInfo({ TaskId: led.id });
  const checkFunction = vi.spyOn(UIManager, 'checkFunction', 'get').mockReturnValue(() => false);
  expect(stepAfter(20)).toBe(10);
  checkFunction.mockReturnValue(() => true);
  expect([stepAfter(2), stepAfter(8)]).toEqual([10, 4]);
  const tapLast = () => {
    guide.initGuideView(step({ id: 20 }));
    bag.show();
    drawn();
    guide.tapped(UIEnum.BAG, ['btn_go']);
  };
  tapLast();
  expect([guide.guideVo, stepAfter(20)], 'the last step was tapped, and its page is open').toEqual([
    undefined,
    undefined,
  ]);
  bag.hide();
  expect(stepAfter(8)).toBe(4);
  model.mainTask = new StruckTaskInfo({ TaskId: pointedAt.id });
  tapLast();
  bag.hide();
  expect(stepAfter(20), 'the task has no other step').toBeUndefined();
});

it('begins anew for a new building once the player has its level', () => {
  holds(TaskVo, new TaskVo({ id: 4, guide: 4 }));
  holds(CityVo, new CityVo({ type: Building.QUESTION, rank: 1, lv: 38 }));
  CityModel.install.info.set(Building.QUESTION, new StruckGoodsAddInfo());
  const level = vi.spyOn(UserModel.instance, 'level', 'get').mockReturnValue(37);
  model.mainTask = new StruckTaskInfo({ TaskId: 4 });
  guide.initGuideView(step({ id: 20, moudule: UIEnum.CITY_UPGRADE }));
  expect(stepAfter(20)).toBe(20);
  level.mockReturnValue(38);
  expect(stepAfter(8)).toBe(4);
});

it('points nowhere until a new building stands, or is refused', () => {
  const rises = (add_module: number) =>
    CityModel.install.info.set(Building.QUESTION, new StruckGoodsAddInfo({ add_module }));
  GameConfig.setSeverTime(1_800_000_000);
  rises(0);
  const upgrade = new CityUpgradeMediator();
  upgrade.flushData(new StruckGoodsAddInfo({ pos: Building.QUESTION }));
  bag.show();
  tap(upgrade.view.btn_sj);
  expect(drawn()).toBeUndefined();
  rises(1);
  expect(drawn()).toBe(10);
  rises(0);
  expect(drawn()).toBeUndefined();
  GameConfig.setSeverTime(1_800_000_010);
  expect(drawn()).toBe(10);
});

it('leaves only steps that ignore the main task once that is done', () => {
  bag.show();
  model.mainTask = new StruckTaskInfo({ TaskState: 1 });
  expect(drawn()).toBeUndefined();
  guide.initGuideView(step({ id: 20, ignore: 1 }));
  expect(drawn()).toBe(20);
});

it.each([
  [{ offset: '0' }, [110, 220, 200, 60]],
  [{ offset: '10,-20' }, [59.5, 175, 121, 50]],
  [{ offset: '10,-20,80,80' }, [80, 160, 80, 80]],
  [{ id: 142 }, [10, 190, 200, 60]],
])('measures the hole of %o', (values, hole) => {
  const measured = Object.values(holeOf(step(values), button, view));
  expect(measured).toEqual(hole.map((one) => expect.closeTo(one)));
});

it('names the first listed hero of the lineup and its partner', () => {
  const prompt = new TaskPromptVo({ first: '12200,13200', second: '12300,12800' });
  const filled = (...lines: number[]) => prompt.getContent('{0}+{1}', lines, String);
  expect([filled(11100, 13200, 12200), filled(2200)]).toEqual(['13200+12800', '']);
});
