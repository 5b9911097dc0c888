/** Hasty fingers: a tap never hits what has come under the finger since the last one. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

/** Milliseconds between the taps of a hasty finger, and of a calm one. */
const HASTY = 170;
const CALM = 600;

const { server, open, see, tap, tapOn } = await playThrough({ commands: ['level 40'] });

test('a second tap on a letter opens it, and deletes nothing', async () => {
  const letters = ['门开着', '下次一定', '告别信', '散席'];
  for (const template of [8, 9, 10, 11, 8, 8]) await server(`mail ${template} 灯会`);
  await open('mailUI');
  for (const title of letters) {
    await tap('mailUI lb_bt', new RegExp(title));
    await tapOn(1, HASTY);
    await tap('mailpopUI btn_gb');
  }
  for (const title of letters) await see('mailUI lb_bt', new RegExp(title));
  await tap('mailUI btn_return');
});

test('calm taps that use up a stack leave the one that moves up', async () => {
  for (const bag of ['4301 2', '4302 1', '4303 1']) await server(`grant ${bag}`);
  await open('bagUI', 2);
  await tap('list_lb btn_yc');
  await tapOn(4, CALM);
  await see('list_lb', /^铜钱袋 数量： 1.*小铜袋 数量： 2/s);
  await tap('bagUI btn_return');
});

test('calm taps that take the last of an offer leave the next one', async () => {
  await server('activity 30');
  await server('grant 4091 20');
  await open('silkroadUI');
  await tap('silkroadUI btn_dh');
  await tapOn(4, CALM);
  await see('silkroadUI lb_bt1', /召唤券/);
  await see('silkroadUI lb_cs', /3\/3/);
  await tap('silkroadUI btn_gb');
});

test('a button that stays answers each tap, however fast', async () => {
  await server('grant 4303 6');
  await open('bagUI', 2);
  await tap('list_lb btn_yc');
  await tapOn(4, 60);
  await see('list_lb', /^铜钱箱 数量： 1 /);
});
