/** Signing in: one reward for each day of the month. A day that was missed can be made up for, at a price. */
import { ServiceConfigVo, ServiceSignVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import {
  Activity,
  Rqst14302,
  Rspd14302,
  SignAction,
  StruckActivityReward,
} from '../../../../src/protocol/activities';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { on, Refusal } from '../../../core/registry';
import { recordOf, records } from '../../../core/sheets';
import { standing } from '../../account/player';
import { give, shown, take } from '../../items/bag';
import { needRun, schedule } from './calendar';

const rows = records(ServiceSignVo).filter(({ service_id }) => service_id === Activity.SIGN);

/** `month` is the clock's day on which it began. */
const sheet = part('signIn', () => ({ month: 0, signed: [] as number[] }));

/** This month's unsigned days, and today. Days before the role was created don't count as missed. */
function monthOf(player: Player) {
  const { clock } = player.world;
  const now = new Date(clock.startOf(clock.day()) * 1000);
  const today = now.getDate();
  const month = clock.day() - today + 1;
  const own = sheet(player);
  if (own.month !== month) Object.assign(own, { month, signed: [] });
  const first = Math.min(today, clock.dayOf(player.state.created) - month + 1);
  const last = new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  const days = rows.filter(({ day }) => first <= day && day <= last);
  const open = days.filter(({ day }) => !own.signed.includes(day));
  return {
    due: open.find(({ day }) => day === today),
    coming: days.filter(({ day }) => day >= today),
    missed: open.filter(({ day }) => day < today),
  };
}

function sign(player: Player, row: ServiceSignVo | undefined) {
  needRun(player, Activity.SIGN);
  if (!row) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  sheet(player).signed.push(row.day);
  const isDoubled = row.vip > 0 && standing(player).vip >= row.vip;
  give(player, isDoubled ? [...row.reward, ...row.reward] : row.reward, shown.AT_ONCE);
}

schedule(Activity.SIGN, { due: (player) => !!monthOf(player).due });

on(Rqst14302, (player, { code, id }) => {
  const before = monthOf(player);
  if (code === SignAction.SIGN) sign(player, before.due?.day === id ? before.due : undefined);
  if (code === SignAction.RESIGN) {
    sign(player, before.missed[0]);
    take(player, [recordOf(ServiceConfigVo, Activity.SIGN)!.cost]);
  }
  const { due, coming, missed } = monthOf(player);
  const list = [...coming, ...missed].map(
    (row) => new StruckActivityReward({ id: row.day, param: Number(row === due) }),
  );
  player.send(new Rspd14302({ list }));
});
