/** What the shells are told of a role and of a payment. They rely on these keys, their spelling and their order. */
import { GameConfig } from '../../core/GameConfig';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { game } from '../game';
import { nowInSeconds, roleStates } from '../talk';

/**
 * Any other value is reported as female.
 */
const MALE = 1;
/**
 * Reported for a role at its creation, in place of the figures from `game.player()`.
 */
const newRole = { gold: 0, vip: 0, lv: 0, corps: 0, power: 100 };

export function updateRoleData(state: number) {
  // The creation time is filled in for a CREATED report alone; the other states send 0 there and
  // the player's current figures.
  const isNew = state === roleStates.CREATED;
  const { gold, vip, lv, corps, power } = isNew ? newRole : game.player();
  const { isTolvane, isTolvaneQV } = PlatformEnum;
  return {
    roleCreateTime: isNew ? nowInSeconds() : 0,
    serverId: PlatformEnum.getServerID(),
    serverName: GameConfig.serverName,
    userRoleName: GameConfig.roleName,
    sexName: (GameConfig.roleSex ?? game.player().sex) === MALE ? '男' : '女',
    userRoleId: isTolvane || isTolvaneQV ? GameConfig.uid : GameConfig.roleID,
    userRoleBalance: gold,
    vipLevel: vip,
    userRoleLevel: lv,
    partyId: corps,
    partyName: game.partyName(),
    power,
    state,
  };
}

/** `extra` comes back to the server with the shell's confirmation. */
export function payRecord(rechargeId: number, extra: string) {
  // The product may be unknown. `money` and `productname` are then undefined, which JSON text
  // leaves out altogether, and `count` falls back to 1.
  const product = game.product(rechargeId);
  const { playerid, gold, lv, vip } = game.player();
  // Fendry packs the system into `ext`: an `extra` of `x1` becomes `x1.00|1` on iOS and `x1.00|0`
  // elsewhere. The other shells get it unchanged.
  const { isFendryQV, isIOS } = PlatformEnum;
  return {
    money: product?.pay,
    productname: product?.explan,
    serverId: payingServer(),
    serverName: GameConfig.serverName,
    userRoleId: playerid,
    userRoleName: GameConfig.roleName,
    orderid: argument('orderid'),
    productId: productId(rechargeId),
    sgin: argument('sign') || GameConfig.sign,
    gameBalance: gold,
    rechargeId,
    level: lv,
    vip,
    roleCreateTime: GameConfig.createRoleTime ?? 0,
    count: (product && game.goldOf(product)) ?? 1,
    ext: isFendryQV ? `${extra}.00|${Number(isIOS)}` : extra,
  };
}

function payingServer(): number | string {
  // Tencent gets the same number whatever server the player is on.
  if (PlatformEnum.isTencentQV) return 1;
  return PlatformEnum.isFendryQV ? GameConfig.sid : PlatformEnum.getServerID();
}

/** The product's name in the iOS shop. */
function productId(rechargeId: number): string {
  const { isIOS, isTolvane, isTolvaneQV, productCode } = PlatformEnum;
  // If both flags are set, the QV prefix wins; for the other shells the prefix is falsy. On iOS
  // with Tolvane, a code `gem6` gives `tuko_ios_gem6`. Elsewhere, or for a record with no code,
  // the result is `1`.
  const prefix = isTolvaneQV ? 'qvtn_' : isTolvane && 'tuko_ios_';
  const code = productCode[rechargeId];
  return isIOS && prefix && code ? prefix + code : '1';
}
