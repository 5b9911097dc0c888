/** Whose red dots depend on which things. A feature says how its own are computed with `addDotCheck`. */
import { type ScreenName, UIEnum } from '../core/screens/UIEnum';
import { GoodsTypeEnum } from '../protocol/things';

/** The `module` of an item, the item type of anything else, or "all" for the first look at the bag. */
export type DotKey = string | number;

const known = new Map<DotKey, readonly ScreenName[]>([
  ...Object.values(UIEnum).map((name) => [name, [name]] as const),
  [UIEnum.FASHION, [UIEnum.FASHION, UIEnum.SILKROAD]],
  // Spare heroes fill slots, and are used up in training.
  [GoodsTypeEnum.GENERAL, [UIEnum.GENERAL, UIEnum.GENERAL_TRAIN]],
  // Office, star maps, mind, mount, wing and castle don't change with the first look at the bag. They are here so that
  // their dots are right from the login on: each asks the server once for its state, up to nine requests in all.
  [
    'all',
    [
      UIEnum.LINGBAO,
      UIEnum.SOULEQUIP,
      UIEnum.FASHION,
      UIEnum.ACTIVITY_LIMIT,
      UIEnum.BAG,
      UIEnum.STAR,
      UIEnum.MIND,
      UIEnum.TITLE,
      UIEnum.OFFICE,
      UIEnum.MOUNT,
      UIEnum.MOUNT_SKILL,
      UIEnum.WING,
      UIEnum.WING_SKILL,
      UIEnum.WING_RUIHUA,
      UIEnum.FORGE,
      UIEnum.QUESTION,
      UIEnum.RELIC,
    ],
  ],
]);

export const screensOfKey = (key: DotKey): readonly ScreenName[] => known.get(key) ?? [];

/** By an item's `use_type`: tickets for recruiting, camp gifts, notices that hire workers, divine souls. */
export const screensOfUse: Readonly<Record<number, readonly ScreenName[] | undefined>> = {
  3: [UIEnum.SHOP],
  19: [UIEnum.QUESTION],
  27: [UIEnum.RELIC],
  30: [UIEnum.MIND],
};
