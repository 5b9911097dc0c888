import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { TraceUtils } from '../../core/TraceUtils';
import { game } from '../game';
import { settings } from '../settings';
import { nowInSeconds, onPage, roleStates } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{
  BriskoSDK: {
    init(productCode: string, productKey: string, flag: boolean, channelId: string): void;
    uploadGameRoleInfo(role: string, answered: (answer: { status: boolean }) => void): void;
  };
}>();

/** Brisko's web SDK hears of every step of the role. */
export class Brisko extends PlatformH5Enum {
  protected override start() {
    const { appId, appKey } = settings();
    TraceUtils.trace('channelId', argument('channelId'));
    host.BriskoSDK?.init(appId, appKey, true, argument('channelId'));
  }

  protected override entered() {
    this.updateRoleCallWithBack(roleStates.ENTERED);
  }

  override createRole() {
    this.updateRoleCallWithBack(roleStates.CREATED);
  }

  override upadateLevel() {
    this.updateRoleCallWithBack(roleStates.LEVEL);
  }

  override updateRoleCallWithBack(state: number) {
    const isCreateRole = state === roleStates.CREATED;
    const { gold, vip, lv, corps } = isCreateRole ? { gold: 0, vip: 0, lv: 0, corps: 0 } : game.player();
    const role = {
      isCreateRole,
      uid: GameConfig.uid,
      username: argument('username'),
      serverId: PlatformEnum.getServerID(),
      serverName: GameConfig.serverName,
      userRoleId: GameConfig.roleID,
      userRoleName: GameConfig.roleName,
      ...(isCreateRole && { roleCreateTime: GameConfig.createRoleTime || nowInSeconds() }),
      userRoleBalance: gold,
      vipLevel: vip,
      userRoleLevel: lv,
      partyId: corps,
      partyName: isCreateRole ? '无' : game.partyName(),
    };
    host.BriskoSDK?.uploadGameRoleInfo(JSON.stringify(role), ({ status }) => {
      if (status) TraceUtils.trace('The role is reported');
    });
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
  }
}
