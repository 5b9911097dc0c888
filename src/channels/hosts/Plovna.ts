/*
 * Turns the game's login, role creation and level changes into named commands for the PLOVNA SDK,
 * which all pass through `command`; orders go to the server instead.
 */
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { game } from '../game';
import { settings } from '../settings';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{ PLOVNASDK: { start(command: string, values: object): void } }>();

/** PLOVNA takes commands and answers none. */
export class Plovna extends PlatformH5Enum {
  protected override start() {
    command('PLOVNASDK_LOGIN');
  }

  override createRole() {
    putRole(1);
  }

  override upadateLevel() {
    putRole(game.player().lv);
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
  }
}

function putRole(GameLevel: number) {
  const { roleName: RoleName, severTime } = GameConfig;
  // `severTime` counts seconds and the command carries milliseconds: 1700000000 is sent as
  // 1700000000000.
  command('PLOVNASDK_PUT_ROLE', { RoleName, GameLevel, CreateTime: severTime * 1000 });
}

function command(name: string, values?: object) {
  // `values` is spread last, so a key named `AppId` or `ServerId` in it would replace the common
  // one.
  host.PLOVNASDK?.start(name, {
    AppId: Number(settings().appId),
    ServerId: PlatformEnum.getServerID(),
    ...values,
  });
}
