import { describe, expect, it, vi } from 'vitest';
import '../../helpers/display';
import { MailBaseVo } from '../../../src/config/mail';
import { RedPackageVo } from '../../../src/config/redPackets';
import { MonsterBaseVo } from '../../../src/config/world';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { Layers } from '../../../src/core/screens/Layers';
import { MoneyUtil } from '../../../src/core/values/MoneyUtil';
import { MailOrder, Rspd11700, Rspd11701, StruckMailList } from '../../../src/protocol/mail';
import { Rspd11600, Rspd11603, StruckRedGiftRecord, StruckRedList } from '../../../src/protocol/redPackets';
import { RevengeList, Rspd13200, Rspd13201, StruckRevengeInfo } from '../../../src/protocol/revenge';
import { MailModel } from '../../../src/social/mail/MailModel';
import { MailModule } from '../../../src/social/mail/MailModule';
import { MailProxy } from '../../../src/social/mail/MailProxy';
import { RedPackageModel } from '../../../src/social/redPackets/RedPackageModel';
import { RevengeModel } from '../../../src/social/revenge/RevengeModel';
import { enter, hear, holds, seconds } from '../../helpers/playing';

const templates = {
  1: '{str}和{name}',
  2: '{time}第{str}',
  3: '{money}到账{str}',
  4: '{running}{odd}{boss}',
  18: '段位{str}',
  22: '不用',
};
const texts: Record<number, string> = { 143: '年', 144: '月', 184: '日', 185: '时', 146: '分', 338: '二区' };
texts[192] = '零,一,二,三,四,五,六';

holds(
  MailBaseVo,
  ...Object.entries(templates).map(([id, content]) => new MailBaseVo({ mainId: +id, content })),
);
holds(MonsterBaseVo, new MonsterBaseVo({ id: 9, name: '石狮' }));
holds(RedPackageVo, new RedPackageVo({ id: 1, num_max: 10, yb_max: 30 }));
vi.spyOn(LanguageManager, 'getLang').mockImplementation((id) => texts[id]);
vi.spyOn(MoneyUtil, 'moneyName').mockImplementation((type) => ['铜币', '金币'][type]);

describe('mail', () => {
  it.each([
    [1, '$&{name},乙', '$&{name}和乙'],
    [2, '7', '2026年3月5日09时07分第7'],
    [3, '50,0,了', '50铜币到账了'],
    [3, '50', ''],
    [4, '2,9', '二区{odd}石狮'],
    [18, '9', '段位六'],
    [18, 'x', '段位零'],
    [22, '你好,{str}', '你好,{str}'],
    [99, 'x', '原文'],
  ])('template %i with "%s" reads "%s"', (topical, str, text) => {
    const model = new MailModel();
    model.setMailDatas([new StruckMailList({ mail_id: 1, topical, time: seconds(2026, 3, 5, 9, 7) })]);
    model.addMailInfo(new Rspd11701({ mail_id: 1, str, content: '原文' }));
    expect(model.getMailInfoById(1)?.content).toBe(text);
  });

  it('has no news after claiming all, and yet deletes no letter that nobody opened', () => {
    const model = new MailModel();
    model.setMailDatas(
      [0, 1].map((opptionState) => new StruckMailList({ mail_id: opptionState, opptionState })),
    );
    model.updateAllDatas(MailOrder.CLAIM, 0);
    expect(model.getMailById(1)?.opptionState).toBe(1);
    model.updateAllDatas(MailOrder.CLAIM, 1);
    expect(model.hasNews).toBe(false);
    model.updateAllDatas(MailOrder.DELETE, 1);
    expect(model.newestFirst).toMatchObject([{ mail_id: 0, opptionState: 0 }]);
  });

  it('opens no letter when a text comes late, and keeps the one that is read', () => {
    enter();
    MailProxy.instance.init();
    const mailbox = new MailModule();
    mailbox.show();
    hear(
      new Rspd11700({
        mailList: [1, 2].map((mail_id) => new StruckMailList({ mail_id, title: `${mail_id}` })),
      }),
    );
    hear(new Rspd11701({ mail_id: 1 }));
    expect(Layers.popContainer.children).toEqual([]);
    const [row] = mailbox.view.list_lb.cells;
    row.notify('tap', { target: row, x: 0, y: 0, stop() {} });
    hear(new Rspd11701({ mail_id: 2 }));
    expect(Layers.popContainer.children).toMatchObject([{ lb_bt: { text: '1' } }]);
    mailbox.hide();
  });
});

it.each([
  [{ type: 1, count: 9, isGet: 1 }, true],
  [{ type: 1, count: 10 }, false],
  [{ type: 7 }, false],
])('the red packet %o shows the button: %s', (packet, isShown) => {
  const list = [new StruckRedList(packet)];
  expect(RedPackageModel.instance.getHasTip(new Rspd11600({ list }))).toBe(isShown);
});

it("a red packet's record counts its own rows, and the list follows it", () => {
  const model = new RedPackageModel();
  model.redInfos = new Rspd11600({ list: [new StruckRedList({ id: 5, type: 1, count: 1, surplus: 28 })] });
  const list = [2, 3, 7].map((num) => new StruckRedGiftRecord({ num }));
  model.recorded(new Rspd11603({ redId: 5, list }));
  expect(model.figuresOf(model.redInfos.list[0])).toEqual({ people: '3/10', gold: '18/30' });
});

it('lists open scores first, and removes every row of a former nemesis', () => {
  const model = new RevengeModel();
  const ids = () => model.revengeList.map(({ playerId }) => playerId);
  const list = [0, 2, 1, 0].map((isPass, index) => new StruckRevengeInfo({ playerId: index % 3, isPass }));
  model.updateRevengeList(new Rspd13200({ list }), RevengeList.REVENGE);
  expect(ids()).toEqual([0, 0, 1, 2]);
  model.updateRevengeState(new Rspd13201({ state: 0, playerId: 0 }));
  expect(ids()).toEqual([1, 2]);
});
