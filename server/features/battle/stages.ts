/** The stages: each win pays a reward and opens the next. The waves before a stage run on the client alone. */
import { PassVo } from '../../../src/config/battle';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst13000, Rspd13000 } from '../../../src/protocol/scene';
import { on, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { standing } from '../account/player';
import { did } from '../hud/deeds';
import { give, shown } from '../items/bag';
import { fight, isFighting, stageChallenge } from './battle';

on(Rqst13000, (player) => {
  // The automatic challenge asks again with every wave until it has an answer.
  if (isFighting(player)) return;
  const own = standing(player);
  const challenge = stageChallenge(own.stage);
  const pass = recordOf(PassVo, own.stage);
  if (!challenge || !pass) throw new Refusal(sharedTips.ALL_STAGES_WON);
  fight(player, challenge, ({ won }) => {
    did(player, 'stage_fight');
    if (won) own.stage++;
    if (won) give(player, pass.reward, shown.WITH_BATTLE);
    player.send(new Rspd13000({ point_num: own.stage, state: won ? 1 : 0 }));
  });
});
