import '../../helpers/display';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { GeneralBaseVo, GeneralConfigVo } from '../../../src/config/heroes';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { Layers } from '../../../src/core/screens/Layers';
import { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { Box } from '../../../src/engine/controls/Box';
import { PacketBase } from '../../../src/formats/PacketBase';
import { GeneralTrainAttr } from '../../../src/growth/training/GeneralTrainAttr';
import { GeneralTrainGod } from '../../../src/growth/training/GeneralTrainGod';
import { GeneralTrainModule } from '../../../src/growth/training/GeneralTrainModule';
import { TrainingProxy } from '../../../src/growth/training/TrainingProxy';
import { GeneralModel } from '../../../src/heroes/GeneralModel';
import { Rqst10902 } from '../../../src/protocol/heroes';
import { StruckGeneral } from '../../../src/protocol/records';
import {
  Refining,
  Rqst10908,
  Rqst10911,
  Rspd10906,
  Rspd10908,
  Rspd10911,
} from '../../../src/protocol/training';
import { hear, holds } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const [PLAIN, GIFTED] = [10, 20];
const limits = { attack_limit: 100, def_limit: 100, hp_limit: 100 };
holds(
  GeneralBaseVo,
  new GeneralBaseVo({ id: PLAIN }),
  new GeneralBaseVo({ id: GIFTED, consume: 5, ...limits }),
);
holds(GeneralConfigVo, new GeneralConfigVo());

const model = GeneralModel.instance;
const send = vi.spyOn(PacketBase.prototype, 'send').mockImplementation(() => {});
const popup = vi.spyOn(UIManager, 'flushdata').mockImplementation(() => {});
const isOpen = vi.spyOn(UserModel.instance, 'checkFunctionOpenByName');
vi.spyOn(UIManager, 'preload').mockImplementation(() => {});
vi.spyOn(TipManager, 'checkGoods').mockReturnValue(true);
TrainingProxy.instance.init();

const hero = (id: string, goods_id = GIFTED, pos = 0) => new StruckGeneral({ id, goods_id, pos });

/** What is sent during an action. */
function sentBy(action: () => void) {
  send.mockClear();
  action();
  return [...send.mock.contexts];
}

beforeEach(() => {
  isOpen.mockReturnValue(true);
});
afterEach(() => {
  popup.mockClear();
});

it('falls back to the first tab for one that a hero lacks, and to the last shown for a closed one', () => {
  model.fillSlots([hero('a', GIFTED, 1), hero('b', PLAIN, 3)], []);
  const training = new GeneralTrainModule();
  const { tab_btn, btn_zuo } = training.view;
  training.flushData(model.generalArr[0], 4);
  expect([tab_btn.selectedIndex, tab_btn.items.length]).toEqual([4, 5]);
  tap(btn_zuo);
  expect([model.curInfo?.id, tab_btn.selectedIndex, tab_btn.items.length]).toEqual(['b', 0, 3]);
  training.flushData(model.generalArr[0], 1);
  isOpen.mockReturnValue(false);
  tab_btn.selectedIndex = 3;
  expect(tab_btn.selectedIndex).toBe(1);
  training.hide();
  training.flushData(hero('spare'));
  expect([tab_btn.selectedIndex, btn_zuo.visible]).toEqual([0, false]);
  training.hide();
});

it('keeps the tab that the guide chooses while the screen opens', () => {
  const training = new GeneralTrainModule();
  training.name = UIEnum.GENERAL_TRAIN;
  UIBase.guide = { opened: () => training.jump(2), tapped() {}, waitWhile() {} };
  training.flushData(hero('a'));
  expect(training.view.tab_btn.selectedIndex).toBe(2);
  training.destory();
  UIBase.guide = undefined;
});

it("acts for a new hero only once its own reply is there, and never celebrates the former one's", () => {
  const page = new GeneralTrainGod(Layers.uiContainer);
  const reply = (old: string, isGod: number, id = old) => hear(new Rspd10911({ id, old, isGod }));
  const deify = () => sentBy(() => tap(page.view.btn_jh));
  const second = hero('b', GIFTED, 3);
  model.placeHero(second);
  page.flushData(hero('a'));
  reply('a', 0);
  page.flushData(second);
  reply('a', 1);
  expect(deify()).toEqual([]);
  expect(sentBy(() => reply('b', 0, 'c'))).toEqual([new Rqst10902('c', 2)]);
  reply('b', 0);
  expect(deify()).toEqual([new Rqst10911('b', 1)]);
  expect(popup).not.toHaveBeenCalled();
  reply('b', 1);
  expect([second.isGod, popup.mock.calls.length]).toEqual([1, 1]);
  page.hide();
});

it("shows a hero's new culture though the player has turned to another page meanwhile", () => {
  const training = new GeneralTrainModule();
  training.flushData(hero('spare'), 1);
  training.flushData(hero('spare'), 0);
  hear(new Rspd10906({ id: 'spare', old_id: 'spare', lv: 4 }));
  expect(training.view.lb_pylv.text).toBe('+4');
  training.hide();
});

it('drops offers back to the confirmed aptitudes, and stops auto refining before it asks for the next hero', () => {
  const page = new GeneralTrainAttr(new Box());
  const reply = (type: number, att: number) =>
    page.update(new Rspd10908({ id: 'a', old_id: 'a', type, att, def: 100, hp: 100 }));
  const attack = () => page.view.list_zz.array[0];
  page.flushData(hero('a'));
  reply(Refining.ASK, 90);
  reply(Refining.NORMAL, 80);
  reply(Refining.NORMAL, 100);
  expect([attack(), model.attrDic.get('a')]).toEqual([{ value: 100, limit: 100, change: 10 }, false]);
  tap(page.view.btn_qx);
  expect(attack()).toEqual({ value: 90, limit: 100 });
  reply(Refining.AUTO, 100);
  expect(model.attrDic.get('a')).toBe(true);
  expect(sentBy(() => page.flushData(hero('b')))).toEqual([
    new Rqst10908(Refining.STOP, 'a', []),
    new Rqst10908(Refining.ASK, 'b', []),
  ]);
  page.hide();
});
