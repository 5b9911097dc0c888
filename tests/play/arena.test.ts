/** The arena: a rank is won, the record tells of it, and its coins are spent. And somebody is met on the road. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, seeAll, gone, tap, drag, shoot, skip, skipTo } = await playThrough({
  commands: ['veteran'],
});

/** Scrolls a list to one of its ends. */
async function pull(list: string, by: number) {
  for (let turn = 0; turn < 5; turn++) await drag(list, 0, by);
  await skip(3000);
}

test('a player on the road is let go, and then fought', async () => {
  await tap('btn_encounter');
  await see('encounterUI lb_lv', /级/);
  await shoot('encounter');
  await tap('encounterUI btn_gb');
  await gone('encounterUI');
  await tap('btn_encounter');
  await tap('encounterUI btn_tz');
  await skipTo('fightwinUI', /2000/);
  await tap('fightwinUI btn_lq');
  await gone('btn_encounter');
});

test('a better rank is taken and stands in the record', async () => {
  await open('arenaUI');
  await see('arenaUI lb_pm', /^48$/);
  await see('list_list img_self');
  await shoot('arena');
  await tap('list_list btn_click');
  await skipTo('fightwinUI');
  await tap('fightwinUI btn_lq');
  await see('arenaUI lb_num', /^9\/10$/);
  await see('arenaUI lb_hf', /\d\d:\d\d后恢复/);
  expect((await seeAll('arenaUI lb_pm')).map(({ text }) => text)).not.toContain('48');
  await shoot('arena-won');
  await tap('btn_zb');
  await see('ArenaRecordMediator lb_event', /^我向.*挑战成功$/);
  await shoot('arena-record');
  await tap('ArenaRecordMediator btn_gb');
});

test('opponents are changed, a challenge is bought, and the first ten are out of reach', async () => {
  await tap('btn_hyp');
  await tap('btn_hyp');
  await see('toasts', /冷却中/);
  await tap('arenaUI btn_j');
  await tap('btn_qd');
  await see('arenaUI lb_num', /^10\/10$/);
  await pull('list_list', 380);
  await tap('list_list lb_pm', /^2$/);
  await see('toasts', /前20名/);
  await server('arena 3');
  await see('arenaUI lb_pm', /^3$/);
  await shoot('arena-top');
});

test('coins are spent on the shelf and in the exchange', async () => {
  await tap('btn_jjsd');
  await tap('ArenaShopMediator btn_buy');
  await shoot('arena-buy');
  await tap('btn_qrgm');
  await see('ArenaShopMediator btn_buy', /已售罄/);
  await shoot('arena-shelf');
  await tap('ArenaShopMediator tab_btn item1');
  await tap('kist btn_lq');
  await see('kist btn_lq', /已兑换/);
  await shoot('arena-exchange');
  await pull('kist', -300);
  await tap('kist img_lock');
  await see('toasts', /未达到/);
  await shoot('arena-locked');
});
