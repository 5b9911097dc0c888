/** Making a role: how wide its name is, and which hero comes along. */
import '../../helpers/display';
import { expect, test, vi } from 'vitest';
import { ChoiceGeneral } from '../../../src/account/login/ChoiceGeneral';
import { CreatRole } from '../../../src/account/login/CreatRole';
import { GameConfig } from '../../../src/core/GameConfig';
import { UIManager } from '../../../src/core/screens/UIManager';
import { hitAt } from '../../../src/engine/input/hit';
import { Loader } from '../../../src/engine/pictures/Loader';
import { time } from '../../../src/engine/time/time';
import { PacketBase } from '../../../src/formats/PacketBase';
import { nameWidth } from '../../../src/protocol/nameWidth';

// Chinese characters count 2, and Latin letters, é included, count 1. The emoji is two UTF-16
// units of 2 each, which makes 4. Spaces count too; nothing is trimmed.
test.each([
  ['一二三四五六', 12],
  ['一二三四五12', 12],
  ['Lantern', 7],
  ['café', 4],
  ['😀', 4],
  ['   ', 3],
])('the name "%s" is %i wide', (name, width) => expect(nameWidth(name)).toBe(width));

test('until the heroes are there, the form keeps the sex and the name with which the role is made', () => {
  vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
  const ready: (() => void)[] = [];
  vi.spyOn(UIManager, 'show').mockImplementation(() => {});
  // Holds the callback back, so the test decides when the heroes have arrived.
  vi.spyOn(UIManager, 'after').mockImplementation((_, run) => ready.push(run));
  const screen = new CreatRole();
  screen.show();
  const { cb_nan, input_mz } = screen.getView();
  // Asks what a tap just inside the checkbox would hit, so anything that covers or blocks the form
  // shows up here.
  const tapped = () => hitAt(cb_nan.toStage(5, 5).x, cb_nan.toStage(5, 5).y);
  expect(tapped()).toBe(cb_nan);
  input_mz.text = '云中客';
  screen.creatHandler();
  expect(tapped()).not.toBe(cb_nan);
  ready[0]();
  expect(tapped()).toBe(cb_nan);
  screen.destory();
});

test('a tapped hero comes to the front and joins; taps that follow too fast are ignored', () => {
  vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
  // Fixes the hero chosen at the start, which makes the first entry below a 1.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const now = vi.spyOn(time, 'now').mockReturnValue(10_000);
  const chosen: number[] = [];
  // The chosen hero is read as the last byte of the packet, so this holds only while that field is
  // written last.
  PacketBase.routes.main = ({ data }) => chosen.push(data[data.length - 1]);
  Object.assign(GameConfig, { roleSex: 1, roleName: '云中客' });

  const screen = new ChoiceGeneral();
  screen.enterHandler();
  screen.onChoiceHandler(3);
  screen.enterHandler();
  // Only 500 ms after the tap on hero 3, the tap on 2 is ignored and 3 is sent again.
  now.mockReturnValue(10_500);
  screen.onChoiceHandler(2);
  screen.enterHandler();
  expect(chosen).toEqual([1, 3, 3]);
  expect(GameConfig.createRole).toBe(true);
});
