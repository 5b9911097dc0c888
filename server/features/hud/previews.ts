/** Previews of functions to come: a reward for each, in order, once its level is reached. */
import { SystemPreviewVo } from '../../../src/config/player';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst14800, Rqst14801, Rspd14800, Rspd14801 } from '../../../src/protocol/tasks';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { wealth } from '../account/money';
import { give, shown } from '../items/bag';
import { did } from './deeds';

const NOT_IN_ORDER = 265;

const previews = part('previews', () => ({ next: 1 }));

on(Rqst14800, (player) => player.send(new Rspd14800({ id: previews(player).next })));

on(Rqst14801, (player, { id }) => {
  const own = previews(player);
  const preview = recordOf(SystemPreviewVo, id);
  if (!preview || id !== own.next) throw new Refusal(NOT_IN_ORDER);
  if (wealth(player).lv < preview.lv) throw new Refusal(sharedTips.OPENS_AT_LEVEL, preview.lv);
  own.next++;
  did(player, 'preview');
  give(player, preview.reward, shown.AT_ONCE);
  player.send(new Rspd14801({ state: 1 }));
});

onVeteran((player) => {
  const id = records(SystemPreviewVo).length + 1;
  previews(player).next = id;
  player.send(new Rspd14800({ id }));
});
