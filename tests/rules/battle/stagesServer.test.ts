import { expect, it } from 'vitest';
import { records } from '../../../server/core/sheets';
import { moneyOf } from '../../../server/features/account/money';
import { standing } from '../../../server/features/account/player';
import { timesDone } from '../../../server/features/hud/deeds';
import { PassVo } from '../../../src/config/battle';
import { Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import { Rspd11800, Rspd11801 } from '../../../src/protocol/player';
import { Rqst13000, Rspd10101, Rspd13000 } from '../../../src/protocol/scene';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const { client, player } = await game.join('walker', '行路人');

const LAST = records(PassVo).length;
const comeBack = () => client.ask(new Rqst10111(), Rspd10101);

it('rewards, answers and reports in this order, once however often it is asked during the fight', async () => {
  expect(await client.ask(new Rqst13000(), Rspd11801)).toMatchObject({ code: 2 });
  expect(await client.next(Rspd13000)).toMatchObject({ point_num: 2, state: 1 });
  await client.next(Rspd10200);
  client.send(new Rqst13000());
  await comeBack();
  expect([standing(player).stage, timesDone(player, 'stage_fight')]).toEqual([2, 1]);
});

it('a lost stage stays and pays nothing', async () => {
  await developer(game.address, `stage ${LAST}`);
  const coins = moneyOf(player, MoneyTypeEnum.COIN);
  expect(await client.ask(new Rqst13000(), Rspd13000)).toMatchObject({ point_num: LAST, state: 0 });
  await comeBack();
  expect(moneyOf(player, MoneyTypeEnum.COIN)).toBe(coins);
});

it('there is no fight past the last stage', async () => {
  await developer(game.address, `stage ${LAST + 1}`);
  expect(await client.ask(new Rqst13000(), Rspd11800)).toMatchObject({ id: 246 });
});
