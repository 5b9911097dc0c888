import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { GeneralBaseVo, HandbookVo } from '../../../src/config/heroes';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { Box } from '../../../src/engine/controls/Box';
import { PacketBase } from '../../../src/formats/PacketBase';
import { HandbookModule } from '../../../src/heroes/collection/HandbookModule';
import { HandbookRow } from '../../../src/heroes/collection/HandbookRow';
import { GeneralInfoModule } from '../../../src/heroes/details/GeneralInfoModule';
import { GeneralModel } from '../../../src/heroes/GeneralModel';
import { GeneralPosModule } from '../../../src/heroes/lineup/GeneralPosModule';
import { Rqst10901 } from '../../../src/protocol/heroes';
import { StruckGeneral } from '../../../src/protocol/records';
import { holds } from '../../helpers/playing';

const [PLAIN, SOULED] = [10, 20];
holds(GeneralBaseVo, new GeneralBaseVo({ id: PLAIN }), new GeneralBaseVo({ id: SOULED, soul: 1 }));
LanguageManager.allLanguage.set(43, 'a,b,c').set(44, ',d');

const model = GeneralModel.instance;
const send = vi.spyOn(PacketBase.prototype, 'send').mockImplementation(() => {});
const hero = (id: string, goods_id: number, pos: number) => new StruckGeneral({ id, goods_id, pos });
const touch = { target: new Box(), x: 0, y: 0, stop() {} };

beforeEach(() => {
  model.emptySlots();
  model.fillSlots([hero('a', SOULED, 1), hero('b', PLAIN, 2)], []);
});

it('keeps the tab of the details for the next hero, unless that one has no such tab', () => {
  const details = new GeneralInfoModule();
  const { tab_btn } = details.view;
  details.update(hero('a', SOULED, 1));
  tab_btn.selectedIndex = 3;
  details.update(hero('a', SOULED, 1));
  expect([tab_btn.labels, tab_btn.selectedIndex]).toEqual(['a,b,c,d', 3]);
  details.update(hero('b', PLAIN, 2));
  expect([tab_btn.labels, tab_btn.selectedIndex]).toEqual(['a,b,c', 0]);
});

it('takes a hero off the slot that it holds now, and never the last one', () => {
  const details = new GeneralInfoModule();
  const tip = vi.spyOn(TipManager.install, 'showTip');
  const takeOff = (shown: StruckGeneral) => {
    details.update(shown);
    send.mockClear();
    details.view.btn_xz.notify('tap', touch);
    return send.mock.contexts;
  };
  expect(takeOff(hero('b', PLAIN, 1))).toEqual([new Rqst10901(0, 2, '0')]);
  model.placeHero(hero('b', PLAIN, 0));
  expect(takeOff(hero('a', SOULED, 1))).toEqual([]);
  expect(tip).toHaveBeenCalledWith(46);
});

it('puts a lifted hero down when the formation closes', () => {
  const formation = new GeneralPosModule();
  formation.show();
  const [first, second] = formation.view.list_wj.cells;
  first.notify('press', touch);
  expect(formation.view.getChildByName('lifted')).toBeDefined();
  formation.hide();
  formation.show();
  send.mockClear();
  second.notify('release', touch);
  expect(formation.view.getChildByName('lifted')).toBeUndefined();
  expect(send).not.toHaveBeenCalled();
});

it('shows the first bonus of a group, rounded down, and an element without groups as empty', () => {
  const row = new HandbookRow();
  const shownFor = (values: Partial<HandbookVo>) => {
    row.draw(new HandbookVo({ num: ['99'], ...values }));
    return row.lb_sx.text;
  };
  expect([{ add_att: 80, crit_ratio: 200 }, { att_ratio: 299 }, {}].map(shownFor)).toEqual(['+80', '2%', '']);
  const collection = new HandbookModule();
  collection.show();
  expect([collection.view.pgb_sj.value, collection.view.lb_sl.text]).toEqual([0, '0/0']);
});
