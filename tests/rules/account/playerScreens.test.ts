/*
 * Drives the rename dialog, the power notice and the frame that arranges screens through their own
 * methods and views, without a server. Config records are put in place once with holds, and the
 * tests read the outcome from the tip mock, the sent list and the state of the views. Before each
 * test the player enters anew and both records are emptied. The notice's timing runs on a clock
 * that moves only when a test advances it.
 */
import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { PowerupModule } from '../../../src/account/player/PowerupModule';
import { RenameMediator } from '../../../src/account/player/RenameMediator';
import { KarmaVo } from '../../../src/config/heroes';
import { GameConfigVo, ModuleMutexVo } from '../../../src/config/player';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { Layers } from '../../../src/core/screens/Layers';
import { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { goods } from '../../../src/core/values/goods';
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import { device } from '../../../src/engine/input/device';
import { advance } from '../../../src/engine/time/time';
import { ScreenFrame } from '../../../src/hud/frame/ScreenFrame';
import { bottomUIUI } from '../../../src/layouts/mainUI/bottomUIUI';
import { Rspd10702 } from '../../../src/protocol/player';
import { StruckIdList } from '../../../src/protocol/records';
import { enter, holds, sent } from '../../helpers/playing';

const tip = vi.spyOn(TipManager.install, 'showTip').mockImplementation(() => {});

device.mobile = false;
/** There is nothing to measure texts with. */

const RENAME_ITEM = 4001;
/**
 * Slot numbers are picked around a reach of four: from slot 1 it covers 1 to 5, so 4 falls inside
 * it and 6 just outside.
 */
const slots: [name: string, slot: number][] = [
  [UIEnum.GENERAL, 1],
  [UIEnum.ROLE, 1],
  [UIEnum.BAG, 4],
  [UIEnum.VIP, 6],
];

holds(GameConfigVo, new GameConfigVo({ name_item: RENAME_ITEM }));
holds(ModuleMutexVo, ...slots.map(([name, arrangement]) => new ModuleMutexVo({ name, arrangement })));
// Ids 1 and 2 share a name on purpose, so that the power notice has a duplicate to drop.
holds(
  KarmaVo,
  ...[1, 2].map((id) => new KarmaVo({ id, name: '青梅竹马' })),
  new KarmaVo({ id: 3, name: '师徒' }),
);

// The list is emptied in place because the helper writes to that same array, and after enter, so
// that nothing entering may send is counted.
beforeEach(() => {
  enter();
  tip.mockClear();
  sent.length = 0;
});

// Columns are the name, the rename items owned and the tip expected; undefined means accepted.
// Thirteen letters or seven Chinese characters (14 wide) are too long, while twelve letters, or
// five characters and two letters (10 + 2), just fit.
test.each([
  ['', 1, 91],
  ['ABCDEFGHIJKLM', 1, 121],
  ['一二三四五六七', 1, 121],
  ['踏雪官方', 1, 130],
  ['踏雪', 0, 18],
  ['ABCDEFGHIJKL', 1, undefined],
  ['一二三四五AB', 1, undefined],
])('the name "%s" with %i rename items', (name, owned, refusal) => {
  vi.spyOn(LanguageManager, 'hasSensitiveWord').mockImplementation((text) => text.includes('官方'));
  vi.spyOn(goods, 'count').mockImplementation((id) => (id === RENAME_ITEM ? owned : 0));
  const screen = new RenameMediator();
  const view = screen.getView();
  screen.flushData(0);
  view.input_nr.text = name;
  view.btn_qd.notify('tap', undefined as never);
  // A refusal shows its tip, sends nothing and leaves the dialog open; success sends a single
  // 10705 and closes it.
  expect([tip.mock.calls[0]?.[0], sent, screen.isShow]).toEqual(
    refusal ? [refusal, [], true] : [undefined, [10705], false],
  );
});

test('the power notice lists what rose, then each bond once; less power is no news', () => {
  const notice = new PowerupModule();
  const { list } = notice.getView();
  const causelist = [1, 2, 3, 99].map((id) => new StruckIdList({ id }));
  const tell = (addpower: number, hp: string) =>
    notice.flushData(
      Object.assign(new Rspd10702({ power: 900, att: '120', def: '0', hp, causelist }), { addpower }),
    );
  tell(50, '500');
  const rows = () => list.array.map((row) => (typeof row === 'string' ? row : Object.values(row as object)));
  // Attack gives [1, 120], the defence of 0 gets no row, and health gives [3, 500] as a number.
  // Ids 1 and 2 merge into one name, and 99, which has no record, adds nothing.
  const shown = [[1, 120], [3, 500], '青梅竹马', '师徒'];
  expect(rows()).toEqual(shown);
  tell(-50, '0');
  expect(rows()).toEqual(shown);
});

test('the notice stays for a second and fades; another one begins anew', () => {
  const notice = new PowerupModule();
  const view = notice.getView();
  const rise = () => notice.flushData(Object.assign(new Rspd10702({ power: 900 }), { addpower: 1 }));
  let now = 1;
  const alphaAfter = (time: number) => {
    now += time;
    advance(now);
    return view.alpha;
  };
  alphaAfter(0);
  rise();
  expect(alphaAfter(700)).toBe(1);
  rise();
  // The second rise came 700 ms after the first. Without a restart the wait would be 1800 ms old
  // here; counted from the second rise it is 1100, and the fade does not show yet.
  expect([700, 400].map(alphaAfter)).toEqual([1, 1]);
  expect(alphaAfter(750)).toBeLessThan(1);
  // A rise in the middle of the fade must bring the alpha back to 1 at once and start the wait
  // over.
  rise();
  expect([view.alpha, alphaAfter(900)]).toEqual([1, 1]);
  for (const time of [200, 1600]) alphaAfter(time);
  expect(notice.isShow).toBe(false);
});

test('a screen makes those leave that stand in its slot and the next four', () => {
  class Page extends UIBase {
    private readonly _view = new Box();
    override getView = () => this._view;
  }
  new ScreenFrame(build(bottomUIUI));
  const pages = slots.map(([name]) => Object.assign(new Page(Layers.uiContainer), { name }));
  const [general, role, bag, vip] = pages;
  const open = () => pages.filter(({ isShow }) => isShow).map(({ name }) => name);
  // The order matters: a page looks only at its own slot and those after it. Bag (4) leaves
  // general (1) alone, but would close vip (6) if vip were shown first.
  for (const page of [general, bag, vip]) page.show();
  expect(open()).toEqual([UIEnum.GENERAL, UIEnum.BAG, UIEnum.VIP]);
  role.show();
  expect(open()).toEqual([UIEnum.ROLE, UIEnum.VIP]);
  // Hiding role does not bring back the pages it pushed out; general returns because it is shown
  // again, and bag stays closed.
  role.hide();
  general.show();
  expect(open()).toEqual([UIEnum.GENERAL, UIEnum.VIP]);
});
