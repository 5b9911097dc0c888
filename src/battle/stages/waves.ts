/** Where the player stands on the ladder of stages, and how the waves lead up to a challenge. */

import { neighbours } from '../../account/player/neighbours';
import { UserModel } from '../../account/player/UserModel';
import { worldIsCovered } from '../../account/player/worldIsCovered';
import { CHAPTER, type PassVo } from '../../config/battle';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { firstAnswers } from '../../core/net/firstAnswers';
import { Rqst13000 } from '../../protocol/scene';
import { Assist } from '../../world/Assist';
import { SceneModel } from '../../world/SceneModel';

/** The stage to be challenged next: one past the last when all are cleared. */
export const currentStage = (): number => UserModel.instance.userData?.stage ?? 0;

export const currentPass = (): PassVo | undefined => SceneModel.install.getPassVo(currentStage());

export const areWavesCleared = (): boolean =>
  SceneModel.install.waveNum >= (currentPass()?.wave ?? Number.POSITIVE_INFINITY);

export const chapterOf = (stage: number): number => Math.ceil(stage / CHAPTER);

/** A stage's place in its chapter, from 1 to 5. */
export const getSubWave = (stage: number): number => stage % CHAPTER || CHAPTER;

/** By the player's own tap: the wait sign shows while the fight is long in coming. */
export function challengeStage() {
  firstAnswers.during(challengeStage, () => new Rqst13000().send());
}

/** Counts a beaten wave. With all of them beaten the automatic challenge begins, unless the player reads a page. */
export function completeWave() {
  const model = SceneModel.install;
  const pass = currentPass();
  if (!pass) return;
  if (model.waveNum < pass.wave) {
    model.waveNum++;
    MessageManager.event(EventEnum.UNREAL_UPDATE_WAVE, []);
  }
  if (!Assist.auto || model.waveNum < pass.wave || worldIsCovered()) return;
  neighbours.guide?.challenged();
  new Rqst13000().send();
}
