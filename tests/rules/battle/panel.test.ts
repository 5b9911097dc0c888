import '../../helpers/display';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BattleModel } from '../../../src/battle/BattleModel';
import { BattlePanelMediator } from '../../../src/battle/panel/BattlePanelMediator';
import { isCanJump, nextSpeed } from '../../../src/battle/panel/watching';
import { plotInfo } from '../../../src/battle/story/plot';
import { PlotConfigVo, PlotVo } from '../../../src/config/battle';
import { RechargeVipVo } from '../../../src/config/recharge';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import type { Control } from '../../../src/engine/controls/Control';
import { Loader } from '../../../src/engine/pictures/Loader';
import { timer } from '../../../src/engine/time/time';
import { BattleResult, Rspd10200 } from '../../../src/protocol/battle';
import { SceneModel } from '../../../src/world/SceneModel';
import { enter, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
vi.spyOn(LanguageManager, 'getLang').mockReturnValue('');
// Texts can't be measured without a page.
vi.spyOn(timer, 'runLater').mockImplementation(() => {});
const model = BattleModel.install;

holds(RechargeVipVo, new RechargeVipVo({ id: 5, privilege: 2 }), new RechargeVipVo({ id: 6, privilege: 3 }));

it.each([
  [5, 1, { speed: 1, tip: 243 }],
  [6, 1, { speed: 2 }],
  [6, 2, { speed: 1, tip: 299 }],
  [6, 4, { speed: 1, tip: 299 }],
  [7, 2, { speed: 4 }],
  [7, 4, { speed: 1 }],
])('VIP %i taps the speed button at speed %i', (vip, speed, next) => {
  enter({ vip });
  model.playSpeed = speed;
  expect(nextSpeed()).toEqual(next);
});

it.each([
  { round: 5, vip: 7, month: 0, skip: 1, may: false },
  { round: 5, vip: 0, month: 1, skip: 0, may: false },
  { round: 6, vip: 0, month: 0, skip: 0, may: true },
  { round: 1, vip: 8, month: 0, skip: 0, may: true },
  { round: 1, vip: 0, month: 1, skip: 1, may: true },
])('skipping: %o', ({ round, vip, month, skip, may }) => {
  enter({ vip, month });
  model.rspd = new Rspd10200({ skip });
  expect(isCanJump(round)).toBe(may);
});

describe('the end of a fight', () => {
  const panel = new BattlePanelMediator();
  const { btn_tg } = panel.view.children[1] as Control & { btn_tg: Control };
  const opened = vi.spyOn(UIManager, 'show').mockImplementation(() => {});
  vi.spyOn(TipManager.install, 'showTip').mockImplementation(() => {});

  const begin = (result: number) => {
    model.rspd = new Rspd10200({ result });
    model.phase = 'intro';
    panel.show();
  };
  const end = () => MessageManager.event(EventEnum.BATTLE_END);
  const skip = () => tap(btn_tg);

  beforeEach(() => {
    // The layers lie on no stage here.
    (panel as unknown as { subscribe(): void }).subscribe();
    enter({ vip: 8 });
    opened.mockClear();
    sent.length = 0;
  });

  it('opens one result when the player skips in the last second', () => {
    begin(BattleResult.LOST);
    end();
    skip();
    timer.step(2000);
    expect(opened.mock.calls).toEqual([[UIEnum.FIGHTRESULT_FAIL]]);
  });

  it('does not end the fight that follows at once', () => {
    begin(BattleResult.WON);
    end();
    begin(BattleResult.WON);
    timer.step(2000);
    expect(opened).not.toHaveBeenCalled();
  });

  it('leads from the story straight to the scene', () => {
    begin(BattleResult.STORY);
    end();
    timer.step(2000);
    expect([opened.mock.calls, sent]).toEqual([[], [10111]]);
  });
});

it('the story is a report in the order of its script, and a name in it is no markup', () => {
  vi.spyOn(SceneModel.install, 'plotConfigVo', 'get').mockReturnValue(new PlotConfigVo({ position: 2 }));
  const rows = [
    { type: 1, round: 1, pos: 9, general: 11, life: 500 },
    { type: 1, round: 3, pos: 4, general: 12 },
    { type: 2, round: 2, pos: 9, info: '{0}, {0}!' },
    { type: 0, round: 2, pos: 9, hurt: 15, attact: ['4', '2'] },
  ];
  holds(PlotVo, ...rows.map((row) => new PlotVo(row)));
  enter({ nickname: '<b>$`' });
  const blow = (pos: number) => ({ pos, hurt_info: [{ number: 15 }] });
  expect(plotInfo()).toMatchObject({
    array: [{ info: [{ pos: 9, mod_id: 11, life: 500, life_max: 500 }] }, { info: [] }],
    report: [
      { pos: 2, addGeneral: { pos: 4, mod_id: 12 } },
      { pos: 9, dialogue: '&lt;b&gt;$`, &lt;b&gt;$`!' },
      { pos: 9, battle: [{ report: [blow(4), blow(2)] }] },
    ],
  });
});
