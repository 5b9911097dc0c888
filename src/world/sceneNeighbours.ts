import { mustBeFilled, type Unfilled } from '../core/places';
import type { MonsterAvatar } from './actors/MonsterAvatar';

/**
 * What the scene needs of features further down. Each hands over its own object when it starts, and the compiler sees
 * whether it fits: `sceneNeighbours.battlefield = RunningModel.instance`.
 */
interface SceneNeighbours {
  /** The idle screen, which draws idle maps in the scene's place. */
  idle: {
    showMap(mapId: number): void;
    /** The figure of a monster that only the client plays. */
    createMonster(): MonsterAvatar;
  };
  battlefield: {
    readonly running: boolean;
    /** The player's own record there. */
    readonly info: { hp: number } | undefined;
    /** `collect_time` in milliseconds. */
    readonly configVo: { readonly collect_time: number };
  };
  /** The tavern's search: which kind of drop has led there. */
  search: { mon_type: number };
  /** Which celebration waits for the player's return from a fight: one of `Celebrated`. */
  passEffect: { state: number };
}

export const Celebrated = { NOTHING: 0, STAGES: 1, SUTRA: 2, STREAK: 3 } as const;

export const sceneNeighbours: Unfilled<SceneNeighbours> = {
  idle: undefined,
  battlefield: undefined,
  search: undefined,
  passEffect: undefined,
};
mustBeFilled({ sceneNeighbours });
