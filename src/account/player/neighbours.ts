import type { GuideVo } from '../../config/tasks';
import { mustBeFilled, type Unfilled } from '../../core/places';
import type { StruckReward } from '../../protocol/records';

/** The player's own figure in the world. */
export interface Avatar {
  struck: { nickname: string; skin: number; wing_stage: number; month_state: number };
  updateName(): void;
  levelEffect(): void;
}

type Looks = ReadonlyMap<number, { resources: number }>;

/**
 * What the player's state needs of features further down. Each hands over its own model when it starts, and the
 * compiler sees whether it fits: `neighbours.recruit = RecruitModel.instance`.
 */
interface Neighbours {
  /** The figure, once it stands somewhere, and the map that it stands on. */
  world: { readonly my?: Avatar; readonly map?: { readonly type: number } };

  titles: { readonly titleDatas: Looks };
  fashions: { readonly fashionDatas: Looks; headPath(skin: number, sex: number): string };
  mounts: { getMountVo(level: number): { res_id: number } | undefined };
  wings: { getWingVo(rank: number, star: number): { res_id: number } | undefined };

  guide: {
    readonly guideVo?: GuideVo;
    initGuideView(step: GuideVo | undefined): void;
    /** The stage was challenged without the player's hand. */
    challenged(): void;
    /** What the player has begun came to nothing: the main task's steps lead there once more. */
    beginAnew(): void;
  };
  /** Shows the heroes that were gained; `kind` says by what. */
  recruit: { addGeneral(heroes: StruckReward[], kind: number): void };
  /** Keeps what a fight brought until its result is shown. */
  battle: { reward: StruckReward[] };
  activities: { checkRedDotByLevel(before: number): void };
  vip: { hasFreeVipEffect: boolean };
  /** Charge packs by their kind; 2: taken. */
  packs: { readonly info: Readonly<Record<number, number>> };
  legion: { readonly config: { readonly rename_id: number } };
}

export const neighbours: Unfilled<Neighbours> = {
  world: undefined,
  titles: undefined,
  fashions: undefined,
  mounts: undefined,
  wings: undefined,
  guide: undefined,
  recruit: undefined,
  battle: undefined,
  activities: undefined,
  vip: undefined,
  packs: undefined,
  legion: undefined,
};
mustBeFilled({ neighbours });

type Step = () => unknown;

/** Moments at which features do something of their own, in the order in which they joined. */
export const moments = {
  /**
   * The player comes back to a game that stood while the connection was gone. What was asked for once is forgotten, so that
   * the game is as after a page load; `asked` follows.
   */
  resumed: [] as Step[],
  /** The first requests are out; those of features may follow. */
  asked: [] as Step[],
  /** A new day: features ask again for what counts by days. */
  newDay: [] as Step[],
};

export function reach(moment: keyof typeof moments) {
  for (const step of moments[moment]) step();
}
