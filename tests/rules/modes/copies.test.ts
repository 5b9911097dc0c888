import '../../helpers/display';
import { describe, expect, it } from 'vitest';
import { records } from '../../../server/core/sheets';
import { UserModel } from '../../../src/account/player/UserModel';
import { celebration } from '../../../src/battle/stages/celebration';
import { CopyMaterConfigVo, copyResVo } from '../../../src/config/material';
import { SutraVo } from '../../../src/config/sutra';
import { MaterialModel } from '../../../src/modes/material/MaterialModel';
import { arrangementOf, offsetOf } from '../../../src/modes/sutra/route';
import { SutraModel } from '../../../src/modes/sutra/SutraModel';
import { SutraProxy } from '../../../src/modes/sutra/SutraProxy';
import { Attempt } from '../../../src/protocol/material';
import { Rspd13300 } from '../../../src/protocol/sutra';
import { Celebrated } from '../../../src/world/sceneNeighbours';
import { enter, holds } from '../../helpers/playing';

holds(SutraVo, ...records(SutraVo));
holds(copyResVo, ...records(copyResVo));
holds(CopyMaterConfigVo, ...records(CopyMaterConfigVo));

it.each([
  [1, 1, 0, Attempt.SWEEP, undefined],
  [3, 0, 5, Attempt.CHALLENGE, { tip: 50 }],
  [1, 0, 0, Attempt.CHALLENGE, { tip: 16 }],
  [1, 0, 7, Attempt.CHALLENGE, { price: 20, attempts: 1 }],
  [1, 0, 3, Attempt.SWEEP, { price: 60, attempts: 3 }],
  [1, 0, 7, Attempt.SWEEP, { tip: 52 }],
])(
  'material copy %i with %i attempts, %i purchases and 99 gold, type %i',
  (copy, leftTimes, butTimes, type, hurdle) => {
    UserModel.instance.init();
    enter({ gold: 99 });
    Object.assign(MaterialModel.instance.tabs[copy - 1], { leftTimes, butTimes });
    expect(MaterialModel.instance.hurdleOf(copy, type)).toEqual(hurdle);
  },
);

describe('the sutra route', () => {
  const model = SutraModel.instance;
  const tell = (chapter: number, level: number, hard = 1) =>
    SutraProxy.instance.onRspd13300(new Rspd13300({ chapter, level, hard }));

  it.each([
    [1, [1, 2, 3], 1, 0],
    [6, [1, 2, 3], 1, -456],
    [14, [1, 2, 3, 4], 1, -1720],
    [15, [0, 1, 2], 10, -444],
    [28, [1, 2, 3, 4], 15, -1720],
    [85, [0, 1, 2], 80, -444],
    [86, [1, 2, 3], 77, -1160],
    [90, [1, 2, 3], 77, -1440],
  ])('lays out the road around chapter %i', (chapter, pages, firstChapter, offset) => {
    expect([arrangementOf(chapter), offsetOf(chapter)]).toEqual([{ pages, firstChapter }, offset]);
  });

  it.each([8, 90])('celebrates chapter %i once, with its own bonus', (chapter) => {
    tell(chapter, 3);
    tell(chapter + 1, 1);
    expect([celebration.state, model.lastBonus?.chapter]).toEqual([Celebrated.SUTRA, chapter]);
    celebration.state = Celebrated.NOTHING;
    tell(chapter + 1, 1);
    expect(celebration.state).toBe(Celebrated.NOTHING);
  });

  it.each([
    [1, 1, 0, 0],
    [9, 8, 1, 0.5],
    [28, 28, 0, 0],
    [30, 28, 2, 0.5],
    [31, 28, 3, 1],
  ])('shows hard chapter %i', (hard, first, cleared, bar) => {
    model.isHardMode = true;
    tell(1, 1, hard);
    expect(model.panel).toMatchObject({
      cleared,
      bar,
      slots: [first, first + 1, first + 2].map((chapter) => ({ chapter })),
    });
  });
});
