import { GameConfig } from '../core/GameConfig';
import { page } from '../engine/page';
import { hearDeveloperLines } from './developerLines';

export function join() {
  if (page.isLocal || GameConfig.isGM) hearDeveloperLines();
}
