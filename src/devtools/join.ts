/*
 * Connects the developer tools with the running game. `join` registers their screens under the
 * names by which the screen manager opens them, and hands a test probe, if there is one, its view
 * of the game. `start` sets up the operator keys.
 */
import type { ScreenName } from '../config/screens';
import { GameConfig } from '../core/GameConfig';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { page } from '../engine/browser/page';
import { probe } from '../engine/diagnostics/probe';
import { tooSmall } from '../engine/diagnostics/tooSmall';
import { unreachable } from '../engine/diagnostics/unreachable';
import { Stage } from '../engine/Stage';
import { BattleActionModule } from './BattleActionModule';
import { watchClosedScreens } from './closedScreens';
import { GMManager } from './console/GMManager';
import { hearDeveloperLines } from './developerLines';
import { insides } from './insides';
import { OperatorKeys } from './OperatorKeys';
import { ProtocolTestMediator } from './ProtocolTestMediator';
import { emptyListsOf, screensToTour, tabsOf } from './tour';

export function join() {
  UIManager.register(UIEnum.GM_PANEL, GMManager);
  UIManager.register(UIEnum.TEST_PROTOCOL, ProtocolTestMediator);
  UIManager.register(UIEnum.BATTLE_ACTION, BattleActionModule);
  // Decided once, when `join` runs: a later change of `isGM` neither adds nor removes these
  // listeners.
  if (page.isLocal || GameConfig.isGM) {
    hearDeveloperLines();
    watchClosedScreens();
  }
  if (probe) {
    probe.screens = screensToTour;
    probe.tabs = tabsOf;
    probe.emptyLists = emptyListsOf;
    probe.insides = insides;
    // Wrapped in a function so that the scale is read at each call, not now.
    probe.tooSmall = () => tooSmall(Stage.root, GameConfig.xScale);
    probe.unreachable = (screen) => {
      const view = UIManager.allModuleInstance.get(screen as ScreenName)?.getView();
      // For a screen that has no view yet, everything directly under the stage is searched
      // instead.
      return (view ? [view] : Stage.root.children).flatMap((one) => unreachable(one));
    };
  }
}

export function start() {
  new OperatorKeys();
}
