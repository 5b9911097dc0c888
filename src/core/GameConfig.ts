import { whole } from '../basics/numbers';
import * as folders from '../config/folders';
import { stageSize } from '../engine/stageSize';
import { time } from '../engine/time/time';
import { EventEnum } from './EventEnum';
import { ChannelFlags } from './host/ChannelFlags';
import { MessageManager } from './MessageManager';

/** Settings of the start page, the chosen server and what login brought: one set for the whole run. */
export class GameConfig {
  // The stage
  static readonly gameWidth = 720;
  static readonly gameHeight = 1280;
  /** Shrinks screens on small stages; see `changeScale`. */
  static xScale = 1;
  /** Scale of the world. */
  static readonly scale = 1;
  /** True once the game body has started. */
  static canUIScale = false;
  /** Room for the notch of some phones, and for the bar at their lower edge. */
  static offyIponeX = 0;
  static homeBar = 0;
  static isWebGL = false;

  // The account and its channel
  /** The account whose servers are asked for: `uid`, else the last one on this device, else "0". */
  static localUid: string | undefined;
  /** Login time stamp in seconds, signature and flags: handed on to the server as the account service gave them. */
  static ftime = 0;
  static sign = '';
  /** 1: the account is under anti-addiction control. */
  static indulge = 0;
  /** 1: login from a native app shell. */
  static client = 0;
  static other = '';
  static appid: string | undefined;
  /** All of the page's URL parameters by name, plus values that channel adapters store. */
  static readonly argsformat: Record<string, string | number | boolean | undefined> = {};

  // The chosen server
  static sid = '';
  static server = '';
  static serverName: string | undefined;
  /** 0 maintenance, 1 new, 2 hot. */
  static serverState: number | undefined;
  static serverOpenTime: number | undefined;
  static serverDatas: unknown;

  // Service addresses
  /** Socket scheme: "ws://" or "wss://". */
  static ws: string | undefined;
  static serverurl: string | undefined;
  static login: string | undefined;
  static register: string | undefined;

  // Operator switches
  static isGM = false;
  /** Typed as a gift code, it switches operator mode on, unless the start page sets another. */
  static readonly operatorCode = '/velkrashun';
  static isLog = false;
  /** Opens every function. */
  static debug = false;
  /** Store-review mode. */
  static readonly isOversight = false;

  // Connection and role
  static canLogin = true;
  /** 0 not connected, 1 connected, 2 failed, 3 closed. */
  static socketState = 0;
  static gameLoading: unknown;
  /** A role was just created: the first map tells the opening story. */
  static createRole = false;
  static roleID: string | undefined;
  static roleName: string | undefined;
  /** 1 male, 2 female. */
  static roleSex: number | undefined;
  static createRoleTime: number | undefined;
  static combineTime: number | undefined;
  static isNeedFirst = false;

  // Sound
  static isSoundBg = true;
  static isSound = true;
  static baseMusic = 0.6;

  // Charge ranges of the attack command, in cells
  static readonly CHARGE_DISTANCE = 4;
  static readonly MINI_CHARGE_DISTANCE = 2;

  // Folders of the resources
  static readonly dataPath = folders.dataPath;
  static readonly uiPath = folders.uiPath;
  static readonly magicPath = folders.magicPath;
  static readonly otherPath = folders.otherPath;
  static readonly iconPath = folders.iconPath;
  static readonly assetsPath = folders.assetsPath;
  static readonly effectPath = folders.effectPath;
  static readonly generalPath = folders.generalPath;
  static readonly playerPath = folders.playerPath;
  static readonly roleSpinePath = folders.roleSpinePath;
  static readonly spinePath = folders.spinePath;
  static readonly wingPath = folders.wingPath;
  static readonly mountPath = folders.mountPath;
  static readonly monsterPath = folders.monsterPath;
  static readonly titlePath = folders.titlePath;
  static readonly soundPath = folders.soundPath;
  static readonly mapPath = folders.mapPath;
  static readonly hangMapPath = folders.hangMapPath;
  static readonly skillnamePath = folders.skillnamePath;

  private static _uid = '';
  private static _severTime = 0;
  private static _severTimeSet = 0;

  /** The effects' volume in battles: many sound at once there, so it is a little below the player's choice. */
  static get fightSound(): number {
    return GameConfig.baseMusic * 0.85;
  }

  /** The channel's id. */
  static get partid(): number {
    return ChannelFlags.partid;
  }

  static set partid(value: number) {
    ChannelFlags.partid = value;
  }

  static get uid(): string {
    return GameConfig._uid;
  }

  static set uid(value: string) {
    GameConfig._uid = value;
    if (GameConfig.localUid !== value) MessageManager.event(EventEnum.INITED_UID);
  }

  /** Server time in whole seconds; 0 before the server told it. */
  static get severTime(): number {
    if (!GameConfig._severTime) return 0;
    return GameConfig._severTime + Math.floor((time.now() - GameConfig._severTimeSet) / 1000);
  }

  static setSeverTime(value: number) {
    GameConfig._severTime = value;
    GameConfig._severTimeSet = time.now();
  }

  /** Shrinks screens to a stage that is lower or narrower than they are; never enlarges them. */
  static changeScale() {
    GameConfig.xScale = Math.min(
      1,
      stageSize.width / GameConfig.gameWidth,
      stageSize.height / GameConfig.gameHeight,
    );
  }

  /** Hides the paid entries on the listed channels. */
  static checkNoPay(partids?: readonly (number | string)[]) {
    if (partids?.some((one) => Number(one) === GameConfig.partid)) GameConfig.argsformat.closePay = true;
  }

  /** A decimal integer from a text, 0 when it is none; a number passes unchanged. */
  static parseInt(value: string | number): number {
    return typeof value === 'number' ? value : whole(value);
  }
}
