import { GameConfig } from '../core/GameConfig';
import { page } from '../engine/page';
import { probe } from '../engine/probe';
import { hearDeveloperLines } from './developerLines';
import { OperatorKeys } from './OperatorKeys';
import { screensToTour, tabsOf } from './tour';

export function join() {
  if (page.isLocal || GameConfig.isGM) hearDeveloperLines();
  if (probe) {
    probe.screens = screensToTour;
    probe.tabs = tabsOf;
  }
}

export function start() {
  new OperatorKeys();
}
