import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shoot, skipTo } = await playThrough({ commands: ['veteran'] });

test('a mail is read and claimed, the rest at once; only what was read is deleted', async () => {
  await server('shift 1m');
  await server('mail 13 <b>$&{good} 3 4060 0*1*100,3*4060*2');
  await open('mailUI');
  await see('mailUI lb_bt', /^人人有份$/);
  await shoot('mail-list');
  await tap('mailUI box_dj');
  await see('mailpopUI lb_nr', /^<b>\$&\{good\}从公会仓库分给你：金钥匙。$/);
  await shoot('mail-open');
  await tap('mailpopUI btn_gb');
  await tap('mailUI btn_sc');
  await see('toasts', /有附件未领取/);
  await tap('mailUI img_get');
  await tap('mailpopUI btn_qd');
  await see('mailpopUI btn_qd', /^删除$/);
  await shoot('mail-claimed');
  await tap('mailpopUI btn_qd');
  await tap('mailUI btn_lq');
  await see('mailUI img_read');
  await shoot('mail-all-claimed');
  await tap('mailUI btn_sc');
  await gone('mailUI img_read');
  await see('mailUI lb_bt', /^活动预告$/);
  await tap('mailUI box_dj');
  await see('mailpopUI lb_nr', /灯市/);
  await tap('mailpopUI btn_qd');
  await see('mailUI emptyNote');
  await tap('mailUI btn_return');
});

test('a red packet is grabbed from the main screen, and its record read', async () => {
  await server('shift 9m');
  await tap('btn_hb');
  await tap('redpocketUI btn_q');
  await see('redpocketUI lb_lqcs', /^1\/8$/);
  await shoot('packets');
  await tap('redpocketUI btn_ckjl');
  await see('redpocketpopUI lb_wjmc', /^云中客$/);
  await shoot('packets-record');
  await tap('redpocketpopUI btn_gb');
  await tap('redpocketUI btn_fhb');
  await see('bagUI');
});

test('whoever is too slow for a red packet sees that it is empty', async () => {
  await server('packet 1');
  await open('redpocketUI');
  await see('redpocketUI lb_rs', /^0\/10$/);
  await server('shift 21m');
  await tap('redpocketUI btn_q');
  await see('redpocketUI lb_rs', /^10\/10$/);
});

test('rankings of players and heroes are browsed and shared', async () => {
  await open('rankingUI');
  await see('rankingUI lb_wjmc', /^云中客$/);
  await see('rankingUI lb_mc', /^1$/);
  await see('rankingUI lb_xm', /./);
  await shoot('rankings');
  await tap('rankingUI btn_click');
  await see('sharepopUI lb_one');
  await shoot('rankings-share');
  await tap('sharepopUI btn_one');
  await see('toasts', /转盘券/);
  await tap('rankingUI btn_click');
  await see('toasts', /已分享/);
  await tap('rankingUI btn_sjb');
  await see('rankingUI lb_name', /的/);
  await tap('rankingUI lb_place', /^3$/);
  await shoot('rankings-heroes');
  await tap('rankingUI btn_yjfx');
  await tap('sharepopUI btn_all');
  await gone('sharepopUI');
  await tap('rankingUI btn_return');
});

test('a nemesis is marked, a score settled, a chest opened and the list renewed', async () => {
  await open('revengeUI');
  await tap('revengeUI btn_bj');
  await see('revengeUI img_cd');
  await tap('revengeUI btn_tz');
  await skipTo('fightwinUI');
  await tap('fightwinUI btn_lq');
  await see('revengeUI img_done');
  await shoot('revenge');
  await tap('revengeUI btn_cd');
  await see('enemyUIUI lb_cs', /^2\/3$/);
  await shoot('revenge-nemeses');
  await tap('enemyUIUI btn_gb');
  await tap('revengeUI btn_open');
  await shoot('revenge-chest');
  await tap('openboxUIUI btn_sb');
  await see('openboxUIUI lb_sl', /^500$/);
  await tap('gainrewardUI btn_qd');
  await tap('openboxUIUI btn_gb');
  await tap('revengeUI btn_sx');
  await tap('PromptUI btn_center');
  await gone('revengeUI img_done');
  await see('revengeUI btn_tz');
});
