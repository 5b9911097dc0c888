/** The legion's sentences, its boss's states, and replies that come unasked. */
import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { Sheet } from '../../../sample/data/Sheet';
import { UserModel } from '../../../src/account/player/UserModel';
import { LeagueBossVo, LeagueConfigVo, LeagueSkillVo } from '../../../src/config/legion';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { UIManager } from '../../../src/core/screens/UIManager';
import { stateOf } from '../../../src/legion/boss/bossState';
import { LegionListMediator } from '../../../src/legion/joining/LegionListMediator';
import { LegionModel } from '../../../src/legion/LegionModel';
import { LegionProxy } from '../../../src/legion/LegionProxy';
import { menuOf } from '../../../src/legion/members/menuOf';
import { legionNature, logLine, nature } from '../../../src/legion/wording';
import {
  ApplyState,
  Duty,
  LogKind,
  Roster,
  Rqst13600,
  Rqst13601,
  Rqst13602,
  Rspd13600,
  Rspd13601,
  Rspd13602,
  Rspd13603,
  Rspd13610,
  Rspd13615,
  Rspd13617,
  StruckLegionList,
  StruckLegionLog,
  StruckMemberList,
  StruckStInfo,
} from '../../../src/protocol/legion';
import { enter, hear, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const lines = new Map(
  new Sheet('sample/texts/language.tsv').rows.map(({ cells }) => Object.values(cells) as [string, string]),
);
vi.spyOn(LanguageManager, 'getLang').mockImplementation((line) => lines.get(String(line)) ?? '');
holds(LeagueConfigVo, new LeagueConfigVo({ boss_id: 28001, max: 1 }));

beforeEach(() => {
  enter();
  LegionProxy.install.init();
  LegionModel.instance.dataInfo = new Rspd13600({ lv: 3 });
});

it("an admission counts before the legion's screen was ever opened, and doesn't open it", () => {
  const show = vi.spyOn(UIManager, 'show');
  hear(new Rspd13617({ legion_id: 7 }));
  expect(UserModel.instance.userData?.corps).toBe(7);
  expect(show).not.toHaveBeenCalled();
});

it('a legion whose id ends in the byte 0 is known from its own record', () => {
  sent.length = 0;
  LegionProxy.install.askOwn();
  expect(sent).toEqual([Rqst13600.id]);
  hear(new Rspd13600({ id: 256 }));
  expect(LegionModel.instance).toMatchObject({ isMember: true, id: 256 });
});

it('whoever was appointed by somebody else learns it from the list of members', () => {
  const list = [new StruckMemberList({ player_id: 12345, duty: Duty.DEPUTY })];
  hear(new Rspd13603({ code: Roster.MEMBERS, list }));
  expect(LegionModel.instance.duty).toBe(Duty.DEPUTY);
});

it('a search stays when one of its legions has heard of the player, and hides no application that counts', () => {
  const popup = new LegionListMediator();
  popup.show();
  const { input_name, list_lb } = popup.view;
  hear(new Rspd13601({ list: ['青灯', '听雨'].map((name, id) => new StruckLegionList({ id, name })) }));
  input_name.text = '听';
  input_name.notify('confirm');
  hear(new Rspd13602({ legion_id: 1, state: ApplyState.PENDING }));
  expect(list_lb.array).toMatchObject([{ name: '听雨', state: ApplyState.PENDING }]);
  input_name.text = '青';
  input_name.notify('confirm');
  sent.length = 0;
  tap(list_lb.cells[0]);
  expect(sent).not.toContain(Rqst13602.id);
  popup.hide();
});

it('asks for the legions again after an application: one that refuses may be gone', () => {
  const popup = new LegionListMediator();
  popup.show();
  hear(new Rspd13601({ list: [new StruckLegionList({ id: 1 })] }));
  sent.length = 0;
  tap(popup.view.list_lb.cells[0]);
  expect(sent).toEqual([Rqst13602.id, Rqst13601.id]);
  popup.hide();
});

it.each([
  [LogKind.PEOPLE, { type: 3, item_id: 4 }, '&lt;b&gt;的职位变更为会长'],
  [LogKind.DONATIONS, { type: 4 }, '&lt;b&gt;捐献了一名英雄'],
  [LogKind.SKILLS, { item_num: 9 }, '&lt;b&gt;为公会技能捐献了9铜币'],
  [LogKind.DEPOT, { type: 3, item_id: 1 }, '已分配给&lt;b&gt;'],
])("a name is no markup in the log's kind %i", (kind, entry, line) => {
  const written = logLine(kind, new StruckLegionLog({ name: '<b>', ...entry }));
  expect(written.replace(/<\/?font[^>]*>/g, '')).toBe(line);
});

it('personal bonuses have one decimal, those of the legion are exact', () => {
  const [whole, odd] = [200, 57].map((add1) => new LeagueSkillVo({ id: 2, add1 }));
  expect([nature(whole), nature(odd), legionNature(whole), legionNature(odd)]).toEqual([
    '防御+2.0%',
    '防御+0.6%',
    '攻击+2%',
    '攻击+0.57%',
  ]);
});

it.each([
  [4, 2, [186, 187, 188, 189, 190]],
  [4, 3, [186, 191, 188, 189, 190]],
  [3, 2, [188, 189, 190]],
  [3, 4, [189, 314]],
  [2, 1, [189]],
])('the menu of duty %i for duty %i', (own, other, entries) => {
  expect(menuOf(own, other)).toEqual(entries);
});

it.each([
  ['none is up', { state: 0 }, 28001, { isCurrent: true, isUp: false, life: 100 }],
  ['it is up', { life: 40 }, 28002, { isCurrent: true, isUp: true, life: 40, fighters: 5, readyAt: 99 }],
  ['another is up', { life: 40 }, 28001, { isCurrent: false, isUp: true, life: 0, fighters: 0, readyAt: 0 }],
  ['one is beaten', { life: 0 }, 28002, { isCurrent: true, isBeaten: true, isUp: false, life: 100 }],
])('a boss while %s', (_when, reply, id, state) => {
  const rspd = new Rspd13615({ state: 1, boss: 28002, num: 5, time: 99, ...reply });
  expect(stateOf(rspd, new LeagueBossVo({ id, condition: 1 }))).toMatchObject(state);
});

it('the study skill raises the income that is shown, for as long as the player is a member', () => {
  holds(LeagueSkillVo, new LeagueSkillVo({ type: 2, id: 1, lv: 3, add1: 300 }));
  hear(new Rspd13617({ legion_id: 1 }));
  hear(new Rspd13610({ l_st: [new StruckStInfo({ id: 1, lv: 3 })] }));
  expect(LegionModel.instance.withStudy(2000)).toBe(2060);
  hear(new Rspd13617({ legion_id: 0 }));
  expect(LegionModel.instance.withStudy(2000)).toBe(2000);
});
