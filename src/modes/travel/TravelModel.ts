import { renewed } from '../../account/player/renewed';
import { TravelConfigVo } from '../../config/travel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import type { StruckMallList } from '../../protocol/records';
import { FRAGMENTS, MAPS, type Rspd14101 } from '../../protocol/travel';

const FRAGMENT_NAMES = 258;

/** Where a traveller goes, and whether a fragment comes back from there. */
export interface Errand {
  map: number;
  finds: boolean;
}

/** The fragments of the four jigsaws, as the server last told them. */
export class TravelModel {
  static readonly instance = renewed(new TravelModel());

  /** The maps of which a full set is held. */
  claimable = new Set<number>();
  private readonly _mapInfos = new Map<number, number[]>();

  get configVo(): TravelConfigVo {
    return Tables.one(TravelConfigVo);
  }

  getSpliceName(map: number): string {
    return LanguageManager.getLang(FRAGMENT_NAMES).split('|')[map - 1] ?? '';
  }

  getSpliceIcon(map: number, fragment: number): string {
    return `${GameConfig.iconPath}jigsaw/t${map}${fragment}.png`;
  }

  /** A map's counts by fragment number; empty until it has been asked for. */
  getSplicesByMapId(map: number): readonly number[] {
    return this._mapInfos.get(map) ?? [];
  }

  /** Keeps the counts that a reply lists and whether they make a set, and returns the number of full sets. */
  updateMapInfo({ map, splices }: Rspd14101): number {
    const counts = this._mapInfos.get(map) ?? [0];
    this._mapInfos.set(map, counts);
    for (const { id, count } of splices) counts[id] = count;
    const sets = splices.length ? Math.min(...FRAGMENTS.map((id) => counts[id] ?? 0)) : 0;
    this.claimable[sets ? 'add' : 'delete'](map);
    return sets;
  }

  /** A travel to one map sends one traveller; a travel to several sends all four. */
  getMapSpliceTypes(splices: readonly StruckMallList[]): Errand[] {
    const entryOf = (map: number) => splices.find(({ id }) => id === map);
    return MAPS.filter((map) => splices.length > 1 || entryOf(map)).map((map) => ({
      map,
      finds: !!entryOf(map)?.count,
    }));
  }
}
