import { StruckSceneMon } from '../../../src/protocol/scene';
import '../../helpers/display';
import { describe, expect, it, vi } from 'vitest';
import { neighbours } from '../../../src/account/player/neighbours';
import { UnrealMonster } from '../../../src/battle/stages/UnrealMonster';
import { completeWave } from '../../../src/battle/stages/waves';
import { PassVo } from '../../../src/config/battle';
import { Loader } from '../../../src/engine/pictures/Loader';
import { Assist } from '../../../src/world/Assist';
import type { MyAvatar } from '../../../src/world/actors/MyAvatar';
import { SceneModel } from '../../../src/world/SceneModel';
import { moveToPos } from '../../../src/world/walking';
import { enter, holds, sent } from '../../helpers/playing';

vi.mock('../../../src/world/walking');
vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);

it('waves count up to their number; the automatic challenge asks with each, and tells the guide', () => {
  holds(PassVo, new PassVo({ id: 1, wave: 2 }));
  enter({ stage: 1 });
  const challenged = vi.fn();
  neighbours.guide = { initGuideView() {}, challenged, beginAnew() {} };
  const after = [true, true, true, false].map((auto) => {
    sent.length = 0;
    Assist.auto = auto;
    completeWave();
    return [SceneModel.install.waveNum, ...sent];
  });
  expect(after).toEqual([[1], [2, 13000], [2, 13000], [2]]);
  expect(challenged).toHaveBeenCalledTimes(2);
});

describe('a virtual monster', () => {
  it.each([
    { kind: 9, cells: 3, time: 501, does: 'attack' },
    { kind: 9, cells: 3, time: 500, does: 'nothing' },
    { kind: 9, cells: 4, time: 501, does: 'walk' },
    { kind: 9, cells: 10, time: 501, does: 'walk' },
    { kind: 9, cells: 11, time: 501, does: 'nothing' },
    { kind: 99, cells: 3, time: 501, does: 'nothing' },
  ])('%o', ({ kind, cells, time, does }) => {
    const monster = new UnrealMonster();
    monster.init(new StruckSceneMon({ mon_type: kind, hp: 1 }));
    const attack = vi.spyOn(monster, 'addAction').mockImplementation(() => {});
    const walk = vi.mocked(moveToPos).mockClear();
    Assist.running = true;
    Assist.master = { posX: cells, posY: 0 } as MyAvatar;
    monster.update(time);
    expect(attack.mock.calls.length ? 'attack' : walk.mock.calls.length ? 'walk' : 'nothing').toBe(does);
  });
});
