/** Begins the opening story. */
import { GeneralBaseVo } from '../../config/heroes';
import { LoaderManager } from '../../core/data/LoaderManager';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { readSkeleton } from '../../engine/animation/skeletons';
import { Handler } from '../../engine/Handler';
import { Loader } from '../../engine/pictures/Loader';
import { MagicManager } from '../../skills/MagicManager';
import { storyFiles } from '../../world/map/storyFiles';
import { SceneModel } from '../../world/SceneModel';
import { BattleProxy } from '../BattleProxy';
import { skillOf } from '../field';
import { picturesOf } from '../stages/HangUpUI';
import { plotInfo } from './plot';

export function startPlot() {
  // The fight has a map of its own.
  const { mapID: road } = SceneModel.install;
  BattleProxy.install.onRspd10200(plotInfo());
  LoaderManager.load(storyFiles(), Handler.create(undefined, fetchRest, [road]));
}

/**
 * The story's report names no skills, some of its heroes come later, and it ends on the road: their files load while the
 * first lines are read.
 */
function fetchRest(road: number) {
  for (const { general } of SceneModel.install.plotVos) {
    const hero = Tables.byId(GeneralBaseVo).get(general);
    if (!hero) continue;
    readSkeleton(`${GameConfig.spinePath}${hero.spine}.sk`);
    for (const skill of [hero.skill, hero.skill_id].flatMap((id) => skillOf(id) ?? []))
      for (const url of MagicManager.atlasesOf(skill.effect)) Loader.fetch(url);
  }
  for (const url of picturesOf(road)) Loader.fetch(url);
}
