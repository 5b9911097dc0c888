/** Replies that reach the recycling page after the player has moved on. */
import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { GeneralConfigVo } from '../../../src/config/heroes';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIManager } from '../../../src/core/screens/UIManager';
import { GodRecycleMediator } from '../../../src/economy/market/GodRecycleMediator';
import { Desk } from '../../../src/economy/market/MuchGodModel';
import { MuchGodProxy } from '../../../src/economy/market/MuchGodProxy';
import { Box } from '../../../src/engine/controls/Box';
import type { Control } from '../../../src/engine/controls/Control';
import type { BagPicker } from '../../../src/items/bag/picker';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { Rspd11108, Rspd11109 } from '../../../src/protocol/market';
import { StruckGoods, StruckReward } from '../../../src/protocol/records';
import { holds } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

holds(GeneralConfigVo, new GeneralConfigVo({ reborn_1: 50, reborn_2: 500 }));
const proxy = MuchGodProxy.instance;
const bagOpened = vi.spyOn(UIManager, 'dispatch').mockImplementation(() => {});
const goldChecked = vi.spyOn(TipManager, 'checkMoney').mockReturnValue(true);
const page = new GodRecycleMediator(new Box());
page.show();

function pick(slot: Control, id: string) {
  tap(slot.children[0]);
  const [picker] = [bagOpened.mock.lastCall?.at(-1)].flat() as BagPicker[];
  picker.pick(new StruckGoods({ id, num: 1 }));
}

it("keeps the picked equipment when the heroes' decomposition is answered", () => {
  page.view.tab_btn3.selectedIndex = Desk.EQUIPMENT;
  pick(page.view.list_tj.children[0], 'sword');
  proxy.onRspd11108(new Rspd11108({ code: 1, type: 2 }));
  expect(GoodsModel.install.rebackGoods).toHaveLength(1);
  proxy.onRspd11108(new Rspd11108({ code: 2, type: 2 }));
  expect(GoodsModel.install.rebackGoods).toEqual([]);
});

it('prices the hero who is chosen, whichever ids a server names, and keeps one who was chosen meanwhile', () => {
  const reward = [new StruckReward({ num: 1 })];
  const ids = { id: 'reborn', old_id: 'somebody' };
  page.view.tab_btn3.selectedIndex = Desk.REBIRTH;
  pick(page.view.btn_item, 'plain');
  tap(page.view.btn_cs);
  expect(goldChecked).not.toHaveBeenCalled();
  proxy.onRspd11109(new Rspd11109({ ...ids, reward }));
  tap(page.view.btn_cs);
  expect(goldChecked).toHaveBeenCalledWith(50, 1);
  pick(page.view.btn_item, 'god');
  proxy.onRspd11109(new Rspd11109({ ...ids, type: 1 }));
  proxy.onRspd11109(new Rspd11109({ ...ids, isGod: 1, reward }));
  tap(page.view.btn_cs);
  expect(goldChecked).toHaveBeenCalledWith(500, 1);
});
