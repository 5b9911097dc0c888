import { GameConfig } from '../core/GameConfig';
import { ChannelAdapter } from '../core/host/ChannelAdapter';
import { TipManager } from '../core/prompts/TipManager';
import { askPage } from '../engine/askPage';
import { Rqst14508 } from '../protocol/channels';
import { PlatformProxy, payTips } from './PlatformProxy';

/** What the player is told of the checkout's answer. A host may also say nothing. */
const outcomes = new Map<unknown, number>([
  ['paid', payTips.PAID],
  ['failed', payTips.FAILED],
  ['refused', payTips.CANCELLED],
]);

/** Pays on the checkout page of a stand-in host, which confirms the order to the server. */
export class DevelopmentChannel extends ChannelAdapter {
  constructor(private readonly _checkout: string) {
    super();
  }

  override pay(id: number) {
    PlatformProxy.instance.send(new Rqst14508('', '', '', id));
  }

  override callBack() {
    const { orderid, sign, time } = GameConfig.argsformat;
    const order = new URLSearchParams({ order: `${orderid}`, sign: `${sign}`, time: `${time}` });
    askPage(`${this._checkout}#${order}`, (outcome) => {
      const tip = outcomes.get(outcome);
      if (tip) TipManager.install.showTip(tip);
    });
  }
}
