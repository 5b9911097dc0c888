import { LoaderManager } from '../core/data/LoaderManager';
import { GameConfig } from '../core/GameConfig';
import { isSkeletonRead, readSkeleton } from '../engine/animation/skeletons';
import { Loader } from '../engine/pictures/Loader';
import { MagicManager } from '../skills/MagicManager';
import { BattleModel } from './BattleModel';
import { generals, isRage, skillOf } from './field';
import { BattleGeneralAvator, cardAtlases } from './figures/BattleGeneralAvator';
import { buffOf } from './figures/CardBuffs';
import { BAND, skillNamePath } from './SkillHerald';

const URGENT = 0;

export const backgroundPath = (map: number) => `${GameConfig.otherPath}${map}.jpg`;

/** Fetches what a fight shows before its first blow, and lets go of what only the fight before needed. */
export class BattleFiles {
  private _held = new Set<string>();

  /** Nothing when all is there already; else it ends when all has arrived or failed. */
  fetch(): Promise<unknown> | undefined {
    const wanted = new Set(picturesOfFight());
    for (const url of this._held) if (!wanted.has(url)) LoaderManager.clearRes(url);
    this._held = wanted;
    const cards = [...generals.values()].flatMap(
      (one) => (one instanceof BattleGeneralAvator && one.base) || [],
    );
    // Other screens show these too, so they stay. A head is on the band for too short a time to be fetched only then.
    const shared = [...cardAtlases, `${GameConfig.uiPath}numberUI.atlas`, ...cards.map(({ skin }) => skin)];
    const missing = [...wanted, ...shared].filter((url) => !Loader.get(url));
    const figures = cards.map(({ spine }) => `${GameConfig.spinePath}${spine}.sk`);
    const skeletons = [BAND, ...figures].filter((url) => !isSkeletonRead(url));
    if (!missing.length && !skeletons.length) return undefined;
    return Promise.all([
      ...missing.map((url) => Loader.fetch(url, undefined, URGENT)),
      ...skeletons.map(readSkeleton),
    ]);
  }
}

function picturesOfFight(): string[] {
  const { rspd, curBattleInfo } = BattleModel.install;
  const steps = curBattleInfo ? [curBattleInfo, ...rspd.report] : [];
  const hurts = steps.flatMap(({ battle }) =>
    battle.flatMap(({ report }) => report.flatMap((one) => one.hurt_info)),
  );
  const skills = steps.flatMap(({ skill }) => (skill && skillOf(skill)) || []);
  const effects = new Set([
    ...skills.map(({ effect }) => effect),
    ...hurts.flatMap(({ type }) => buffOf(type)?.res || []),
  ]);
  return [
    backgroundPath(rspd.map),
    ...[...effects].flatMap(MagicManager.atlasesOf),
    ...skills.filter(({ id }) => isRage(id)).map(({ id }) => skillNamePath(id)),
  ];
}
