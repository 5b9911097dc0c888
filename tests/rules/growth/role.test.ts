/** The role's looks, red dots and screens when replies come late, early or unasked. */
import '../../helpers/display';
import { beforeEach, expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { ArmsVo } from '../../../src/config/arms';
import { Base_fashionVo } from '../../../src/config/fashion';
import { FunctionOpenVo } from '../../../src/config/player';
import { TitleBaseVo } from '../../../src/config/title';
import { PlatformEnum } from '../../../src/core/host/PlatformEnum';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { VipModel } from '../../../src/economy/vip/VipModel';
import { ArmsModel } from '../../../src/growth/arms/ArmsModel';
import { ArmsModule } from '../../../src/growth/arms/ArmsModule';
import { ArmsProxy } from '../../../src/growth/arms/ArmsProxy';
import { FashionModel } from '../../../src/growth/fashion/FashionModel';
import { FashionModule } from '../../../src/growth/fashion/FashionModule';
import { FashionProxy } from '../../../src/growth/fashion/FashionProxy';
import { RoleModel } from '../../../src/growth/role/RoleModel';
import { TitleModel } from '../../../src/growth/title/TitleModel';
import { TitleModule } from '../../../src/growth/title/TitleModule';
import { TitleProxy } from '../../../src/growth/title/TitleProxy';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { Rspd12900 } from '../../../src/protocol/arms';
import { Rspd11005 } from '../../../src/protocol/fashion';
import { idList } from '../../../src/protocol/records';
import { Rspd11001, Rspd11003 } from '../../../src/protocol/title';
import { enter, hear, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const itemCount = vi.spyOn(GoodsModel.install, 'getGoodsCount').mockReturnValue(0);

const DIAMOND = 2;
const ids = (...all: number[]) => idList(all);

holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 2, sub: 12, module: UIEnum.TITLE }),
  new FunctionOpenVo({ id: 2, sub: 15, module: UIEnum.FASHION }),
);
holds(
  Base_fashionVo,
  ...[
    { id: 221, type: 1, order: 2, res_head: 5 },
    { id: 222, type: 1, order: 1 },
    { id: 231, type: 2 },
  ].map((one) => new Base_fashionVo({ ...one, prop_id: DIAMOND, prop_num: 10, instruction: '攻击+1' })),
);
holds(
  TitleBaseVo,
  new TitleBaseVo({ id: 1, type: 1 }),
  new TitleBaseVo({ id: 2, type: 2, item_id: 20, item_num: 1 }),
  new TitleBaseVo({ id: 4, type: 4, item_id: 40, item_num: 5 }),
);
holds(
  ArmsVo,
  ...Array.from(
    { length: 12 },
    (_, at) => new ArmsVo({ type_num: at + 1, cost: at < 9 ? 588 : 888, payid: 41 + at }),
  ),
);

UserModel.instance.init();
for (const proxy of [ArmsProxy, FashionProxy, TitleProxy]) proxy.instance.init();
enter({ sex: 2 });
beforeEach(() => {
  sent.length = 0;
});

it.each([
  ['a plain head', 1, 2, 1],
  ['a body with a head', 221, 1, 105],
  ["the same in the player's own sex", 221, 0, 205],
  ['a body without one', 222, 1, 1],
  ['a wing', 231, 1, 231],
])('finds the picture of %s', (_, look, sex, head) => {
  expect(FashionModel.instance.getRoleHeadById(look, sex)).toBe(head);
});

it('shows only the kind of titles that was chosen last, and asks for nothing in return', () => {
  const titles = new TitleModule();
  titles.show();
  titles.view.tab_btn.selectedIndex = 1;
  sent.length = 0;
  for (const code of [1, 2, 4]) hear(new Rspd11001({ code }));
  expect(titles.view.tab_btn.selectedIndex).toBe(1);
  expect(titles.view.list_title.array).toMatchObject([{ id: 2 }]);
  expect(sent).toEqual([]);
  titles.hide();
});

it('takes back an earned title that is no longer listed, but not one paid with an item', () => {
  hear(new Rspd11001({ code: 1, lst: ids(1, 2, 999) }));
  hear(new Rspd11001({ code: 3 }));
  expect([...TitleModel.instance.titleDatas.values()].map(({ state }) => state)).toEqual([0, 1, 0]);
});

it('asks anew how far a title has come each time its kind is shown', () => {
  const titles = new TitleModule();
  hear(new Rspd11003({ id: 1, value: 3 }));
  titles.show();
  hear(new Rspd11001({ code: 1 }));
  expect(sent).toContain(11003);
  titles.hide();
});

it('keeps the chosen type of fashion on the strip, activated ones first', () => {
  const wardrobe = new FashionModule();
  wardrobe.show();
  hear(new Rspd11005({ type: 1, ids: ids(221) }));
  for (const type of [2, 3]) hear(new Rspd11005({ type }));
  expect(wardrobe.view.list_icon.array).toMatchObject([{ id: 221 }, { id: 222 }]);
  wardrobe.hide();
});

it('lights the tab that titles and fashion share while either wants it', () => {
  const isLit = (items: number, chip: number) => {
    itemCount.mockReturnValue(items);
    UserModel.instance.userData!.chip = chip;
    RoleModel.instance.updateTitleTip();
    RoleModel.instance.updateFashionTip();
    const lit = UserModel.instance.getReddotStatusBySub(UIEnum.TITLE, 15);
    RoleModel.instance.updateTitleTip();
    return [lit, UserModel.instance.getReddotStatusBySub(UIEnum.TITLE, 15)];
  };
  expect([isLit(5, 9), isLit(4, 10), isLit(4, 9)]).toEqual([
    [true, true],
    [true, true],
    [false, false],
  ]);
  isLit(5, 9);
  expect([UIEnum.TITLE, UIEnum.FASHION].map((name) => RoleModel.instance.isLit(name, 15))).toEqual([
    true,
    false,
  ]);
});

it('pays for an emblem only what the server has just said is still to be had', () => {
  const pay = vi.spyOn(VipModel.instance, 'pay').mockImplementation(() => {});
  const emblems = new ArmsModule();
  const { btn_1, btn_jh, list_icon } = emblems.view;
  emblems.show();
  tap(btn_1);
  list_icon.selectedIndex = 0;
  tap(btn_jh);
  expect(pay).not.toHaveBeenCalled();
  // Each tap asks anew: the third emblem was paid for without a word.
  for (const id of [1, 1, 2, 2]) {
    hear(new Rspd12900({ id }));
    if (id === 1) tap(btn_jh);
  }
  expect(pay.mock.calls).toEqual([[42]]);
  emblems.hide();
});

it.each([
  [0, false, [0, 0]],
  [5, false, [5, 0]],
  [6, false, [5, 0]],
  [7, false, [0, 1]],
  [12, false, [0, 5]],
  [9, true, [0, 2]],
])('with %i emblems (iOS: %s) the pages open at the cells %j', (bought, isIOS, cells) => {
  vi.spyOn(PlatformEnum, 'isIOS', 'get').mockReturnValue(isIOS);
  ArmsModel.instance.currentId = bought;
  expect([1, 2].map((page) => ArmsModel.instance.selectIndex(page))).toEqual(cells);
});
