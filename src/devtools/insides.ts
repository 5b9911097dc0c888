/** What the random taps of `tests/play/monkey/` and the tour need of the running game. Only a page under test is given it. */
import { GameConfig } from '../core/GameConfig';
import { parseHref } from '../core/host/startPage';
import { TipManager } from '../core/prompts/TipManager';
import { UIManager } from '../core/screens/UIManager';
import { session } from '../core/session';
import { ActivityModel } from '../economy/activity/ActivityModel';
import { traceMisfits } from '../engine/diagnostics/misfits';
import { hitAt } from '../engine/input/hit';
import { Loader } from '../engine/pictures/Loader';
import { Stage } from '../engine/Stage';
import { stepClocks } from '../engine/time/time';
import { SceneModel } from '../world/SceneModel';

export const insides = {
  ActivityModel,
  GameConfig,
  Loader,
  SceneModel,
  Stage,
  TipManager,
  UIManager,
  hitAt,
  parseHref,
  session,
  stepClocks,
  traceMisfits,
};
