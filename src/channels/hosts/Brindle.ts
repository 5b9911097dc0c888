import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { Rqst14507 } from '../../protocol/channels';
import { game } from '../game';
import { settings } from '../settings';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{ roveGame: { jointCreateRole(role: string): void } }>();

/** Brindle takes a role report only with the game server's signature. */
export class Brindle extends PlatformH5Enum {
  protected override entered() {
    new Rqst14507(GameConfig.uid, PlatformEnum.getServerID(), GameConfig.serverName ?? '').send();
  }

  override loginCallback(sign: string) {
    host.roveGame?.jointCreateRole(
      JSON.stringify({
        user_id: GameConfig.uid,
        game_appid: settings().appId,
        server_id: PlatformEnum.getServerID(),
        server_name: GameConfig.serverName,
        role_id: GameConfig.roleID,
        role_name: GameConfig.roleName,
        level: game.player().lv,
        sign,
      }),
    );
  }

  protected override order(payment: Payment) {
    this.askOrder(payment, argument('channelExt'), argument('sdkloginmodel'));
  }
}
