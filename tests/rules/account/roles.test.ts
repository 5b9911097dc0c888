/** Making a role: how wide its name is, and which hero comes along. */
import '../../helpers/display';
import { expect, test, vi } from 'vitest';
import { ChoiceGeneral } from '../../../src/account/login/ChoiceGeneral';
import { GameConfig } from '../../../src/core/GameConfig';
import { Loader } from '../../../src/engine/pictures/Loader';
import { time } from '../../../src/engine/time/time';
import { PacketBase } from '../../../src/formats/PacketBase';
import { nameWidth } from '../../../src/protocol/nameWidth';

test.each([
  ['一二三四五六', 12],
  ['一二三四五12', 12],
  ['Lantern', 7],
  ['café', 4],
  ['😀', 4],
  ['   ', 3],
])('the name "%s" is %i wide', (name, width) => expect(nameWidth(name)).toBe(width));

test('a tapped hero comes to the front and joins; taps that follow too fast are ignored', () => {
  vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const now = vi.spyOn(time, 'now').mockReturnValue(10_000);
  const chosen: number[] = [];
  PacketBase.routes.main = ({ data }) => chosen.push(data[data.length - 1]);
  Object.assign(GameConfig, { roleSex: 1, roleName: '云中客' });

  const screen = new ChoiceGeneral();
  screen.enterHandler();
  screen.onChoiceHandler(3);
  screen.enterHandler();
  now.mockReturnValue(10_500);
  screen.onChoiceHandler(2);
  screen.enterHandler();
  expect(chosen).toEqual([1, 3, 3]);
  expect(GameConfig.createRole).toBe(true);
});
