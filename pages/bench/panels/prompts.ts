/** Alerts, toasts and red dots. */
import { TipManager } from '../../../src/core/prompts/TipManager';
import { build } from '../../../src/engine/build';
import { Handler } from '../../../src/engine/Handler';
import { StruckReward } from '../../../src/protocol/records';
import { choices } from '../choices';
import { startCore } from '../core';
import type { Panel } from '../main';

const answer = (): Handler<[confirmed: boolean]> =>
  Handler.create(undefined, (confirmed) => TipManager.install.showPrompt(confirmed ? '确定' : '取消'));

const LONG = '本次操作将消耗<font color="#c02020">100金币</font>，英雄返还全部培养材料。是否继续？';

const rewards = [
  new StruckReward({ type: 0, id: 1, num: 100 }),
  new StruckReward({ type: 3, id: 4003, num: 5000 }),
  new StruckReward({ type: 3, id: 4004, num: 20 }),
];

let toasts = 0;

export default {
  title: 'Prompts',
  hint: 'Alerts, toasts with icons, red dots',
  open(box) {
    startCore();
    choices(box, 60, {
      短消息: () => TipManager.showAlert('连接已断开', 1, answer()),
      两个按钮: () => TipManager.showAlert(LONG, 3, answer()),
      五秒关闭: () => TipManager.showAlert(LONG, 3, answer(), 5),
      接着再问: () =>
        TipManager.showAlert(
          '第一个问题',
          3,
          Handler.create(undefined, () => TipManager.showAlert('第二个问题', 3, answer())),
        ),
    });
    choices(box, 240, {
      文字: () => TipManager.install.showPrompt(`第${++toasts}条消息`),
      三件奖励: () => TipManager.install.showPrompt(rewards),
      连续五条: () => {
        for (let i = 0; i < 5; i++) TipManager.install.showPrompt(`第${++toasts}条消息`);
      },
    });
    const button = box.addChild(
      build({
        type: 'Button',
        props: {
          name: 'dotted',
          skin: 'publicUI/btn_qd.png',
          stateNum: 1,
          x: 279,
          y: 480,
          width: 162,
          height: 62,
        },
      }),
    );
    choices(box, 600, {
      红点: () => TipManager.reddot(button, 'bench', !TipManager.hasReddit('bench'), 140, -8),
    });
    return undefined;
  },
} satisfies Panel;
