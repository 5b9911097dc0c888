import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { MessageManager } from '../../core/MessageManager';
import { TraceUtils } from '../../core/TraceUtils';
import { HostReward } from '../../protocol/channels';
import { Rqst10006 } from '../../protocol/player';
import { game } from '../game';
import { settings } from '../settings';
import { completeLogin, onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

interface Auth {
  result: string | number;
  data?: { userInfo: { gid: string | number }; sign: string; timestamp: string | number };
}

const host = onPage<{
  KELVO_SDK: {
    auth(request: object): void;
    roleInfo(role: object): void;
    checkFollow(answered: (answer: { follow: number | string }) => void): void;
  };
  shareBack(done: () => void): void;
}>();

/** Dorrit logs the player in, wants to know when the role was made, and rewards those who follow it. */
export class Dorrit extends PlatformH5Enum {
  override readonly needShare = true;

  protected override start() {
    host.KELVO_SDK?.auth({
      appKey: settings().appKey,
      kelvo_gw: argument('kelvo_gw'),
      userToken: argument('userToken'),
      callback: ({ result, data }: Auth) => {
        if (GameConfig.parseInt(result) !== 1 || !data) return;
        const ftime = GameConfig.parseInt(data.timestamp);
        completeLogin({ uid: String(data.userInfo.gid), sign: data.sign, client: 0, ftime });
      },
    });
  }

  /** The report follows the reply. */
  protected override entered() {
    new Rqst10006().send();
  }

  override updateRoleCallWithBack() {
    const { lv, chip } = game.player();
    host.KELVO_SDK?.roleInfo({
      serverId: PlatformEnum.getServerID(),
      serverName: GameConfig.serverName,
      isNewRole: false,
      roleId: GameConfig.roleID,
      roleName: GameConfig.roleName,
      roleLevel: lv,
      roleCoins: chip,
      roleCreateTime: GameConfig.createRoleTime,
    });
    host.KELVO_SDK?.checkFollow(({ follow }) => {
      if (Number(follow) === 1) game.claim(HostReward.FOLLOW);
      MessageManager.event(EventEnum.UPDATE_SHARE_STATE);
    });
  }

  override share() {
    if (!host.shareBack) return;
    host.shareBack(() => TraceUtils.trace('shared'));
    game.claim(HostReward.SHARE);
  }

  protected override order(payment: Payment) {
    this.askOrder(payment, GameConfig.uid, argument('kelvo_gw'), argument('nonce'));
  }
}
