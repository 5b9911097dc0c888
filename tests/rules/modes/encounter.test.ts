/** Who is met on the road, and offered for a challenge. */
import '../../helpers/playing';
import { expect, it } from 'vitest';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { EncountProxy } from '../../../src/modes/encounter/EncountProxy';
import { Rqst13204 } from '../../../src/protocol/encounter';
import { StruckSceneUser } from '../../../src/protocol/records';
import { PlayerAvatar } from '../../../src/world/actors/PlayerAvatar';
import { SceneModel } from '../../../src/world/SceneModel';

const [STAYS, LEAVES] = [1, 2];

it('of those who refuse a challenge, only who has left the map is no longer offered', () => {
  const { allPlayer, playerAvatarMap } = SceneModel.install;
  allPlayer.set(STAYS, new StruckSceneUser());
  EncountProxy.instance.init();
  for (const id of [STAYS, LEAVES]) playerAvatarMap.set(id, PlayerAvatar.create());
  for (const id of [STAYS, LEAVES]) {
    EncountProxy.instance.challenge(id);
    MessageManager.event(EventEnum.TURN_ENDED, [Rqst13204.id, false]);
  }
  expect([...playerAvatarMap.keys()]).toEqual([STAYS]);
});
