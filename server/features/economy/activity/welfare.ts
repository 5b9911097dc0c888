/** Steps of rewards for what is topped up, drawn or spent in the mall while an activity runs. */
import { sharedTips } from '../../../../src/config/sharedTips';
import { Activity, Rqst14316, Rqst14317, Rspd14316, Rspd14317 } from '../../../../src/protocol/activities';
import { MoneyTypeEnum } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { on, Refusal } from '../../../core/registry';
import { onDeed } from '../../hud/deeds';
import { Claims } from './claims';

const welfare = new Map<number, Claims>();

function tell(player: Player, rows: Claims) {
  const { id } = rows;
  player.send(
    new Rspd14316({ id, count: rows.figure(player), list: rows.list(player), end_time: rows.ends(player) }),
  );
}

/** Progress is pushed, since an open page doesn't ask again after a payment. */
function counts(deed: string, rows: Claims) {
  welfare.set(rows.id, rows);
  onDeed(deed, (player, amount) => {
    if (rows.advance(player, amount) && rows.ends(player)) tell(player, rows);
  });
}

const { DAY_TOP_UP, DAY_TOP_UP_2, TOTAL_TOP_UP, WEEK_TOP_UP, CYCLE_TOP_UP } = Activity;
for (const id of [DAY_TOP_UP, DAY_TOP_UP_2, TOTAL_TOP_UP, WEEK_TOP_UP, CYCLE_TOP_UP])
  counts('pay', new Claims(id));
counts('summon_ten', new Claims(Activity.TEN_DRAWS));
counts(
  `shop_spend(${MoneyTypeEnum.GOLD})`,
  new Claims(Activity.SPEND_GOLD, { leaves: true, dotFunction: 32 }),
);
counts(
  `shop_spend(${MoneyTypeEnum.DIAMOND})`,
  new Claims(Activity.SPEND_DIAMOND, { leaves: true, dotFunction: 36 }),
);

function rowsOf(id: number): Claims {
  const rows = welfare.get(id);
  if (!rows) throw new Refusal(sharedTips.NOT_RUNNING);
  return rows;
}

on(Rqst14316, (player, { id }) => tell(player, rowsOf(id)));

on(Rqst14317, (player, { id, reward_id }) => {
  rowsOf(id).claim(player, reward_id);
  player.send(new Rspd14317({ id }));
});
