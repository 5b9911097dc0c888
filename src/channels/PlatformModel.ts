import { PlatformVo } from '../config/channels';
import { Tables } from '../core/data/Tables';
import { GameConfig } from '../core/GameConfig';

/** The rewards for keeping, following and sharing the game. */
export class PlatformModel {
  static readonly instance = new PlatformModel();

  /** By `HostReward`: 1 once it was claimed. */
  readonly states = [0, 0, 0];

  /** The running channel's rewards; an empty record where it has none. */
  get gameConfigVo(): PlatformVo {
    return Tables.all(PlatformVo).find(({ partId }) => partId === GameConfig.partid) ?? new PlatformVo();
  }
}
