/** The legion: one player alone founds one, joins one, gives to it, fights its boss and comes to lead it. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, shoot, skipTo } = await playThrough({
  commands: ['veteran'],
});

const hall = (button: string) => tap(`leaguemainUI ${button}`);
const back = (screen: string) => tap(`${screen} btn_return`);
const agree = () => tap('PromptUI btn_qd');
async function type(field: string, text: string) {
  await tap(field);
  await page.keyboard.insertText(text);
}

test('a member donates, buys, learns and opens a chest', async () => {
  await open('leaguemainUI');
  await see('leaguemainUI', /万家灯火/);
  await see('btn_fl img_dot');
  await shoot('legion-hall');

  await hall('btn_jx');
  await tap('btn_jx1');
  await see('lb_tips2');
  await tap('spr_hero');
  await tap('bagUI list_lb row');
  await tap('leaguedonateUI btn_qd');
  await shoot('legion-hero');
  await tap('LegionDonateGeneral btn_qd');
  await see('leaguedonateUI lb_sycs', /4/);
  await shoot('legion-donate');
  await tap('leaguedonateUI btn_yq item1');
  await tap('list_sp btn_gm');
  await tap('btn_qrgm');
  await see('list_sp lb_gmcs', /1次/);
  await shoot('legion-shop');
  await back('leaguedonateUI');

  await hall('btn_jn');
  await tap('list_sp btn_sj');
  await see('list_sp', /锋芒Lv.2/);
  await shoot('legion-skills');
  await tap('leagueskillUI btn_yq item1');
  await tap('list_sp btn_jx');
  await tap('btn_jia');
  await shoot('legion-skill-gift');
  await tap('LegionSkillDonate btn_jx');
  await see('list_sp lb_jd', /^2001\/200000/);
  await shoot('legion-shared-skills');
  await back('leagueskillUI');

  await hall('btn_fl');
  await tap('list_lb img_lq');
  await see('informationUIUI list_lb', /云中客.*公会币x/s);
  await shoot('legion-chest');
  await tap('informationUIUI btn_gb');
  await see('list_lb lb_zt', /已开启/);
  await shoot('legion-welfare');
  await back('leaguewelfareUI');
});

test('a deputy summons the boss, fights it and rests', async () => {
  await hall('btn_boss');
  await tap('leagueraidUI btn_zh', /召唤/);
  await see('leagueraidUI btn_zh', /挑战/);
  await shoot('legion-boss');
  await tap('lb_zhmy');
  await type('callmailUIUI input_nr', '都来打');
  await shoot('legion-call');
  await tap('callmailUIUI btn_zh');
  await tap('leagueraidUI btn_zh');
  await skipTo('fightwinUI');
  await see('fightwinUI', /公会币/);
  await shoot('legion-fought');
  await tap('fightwinUI btn_lq');
  await see('toasts', /打掉了公会BOSS\d+%的生命/);
  await see('leagueraidUI btn_zh', /\d+秒/);
  await tap('btn_shph');
  await see('LegionBossRank', /我的排名：\d.*云中客/s);
  await shoot('legion-hurt');
  await tap('LegionBossRank btn_gb');
  await back('leagueraidUI');
  await hall('btn_rz');
  await tap('leaguelogUI btn_yq item1');
  await see('list_nr', /为公会技能捐献了2001.*捐献了一名英雄|捐献了一名英雄.*为公会技能捐献了2001/s);
  await shoot('legion-log');
  await back('leaguelogUI');
  await hall('btn_lb');
  await see('leaguelistIUI lb_yq', /1\/2/);
  await shoot('legion-ranking');
  await back('leaguelistIUI');
});

test('who leaves finds another legion, impeaches its absent leader and hands out its depot', async () => {
  await server('legion lead');
  await back('leaguemainUI');
  await open('leaguemainUI');
  await see('btn_tcxm', /解散/);
  await open('leaguedepotUI');
  await tap('list_item lb_name1');
  await tap('btn_jia');
  await see('leaguedepotUI lb_sl2', /^2$/);
  await tap('btn_max');
  await see('leaguedepotUI lb_sl2', /^3$/);
  await tap('btn_jian');
  await see('leaguedepotUI lb_sl2', /^2$/);
  await shoot('legion-depot');
  await tap('btn_xzcy');
  await see('btn_fp');
  await shoot('legion-receiver');
  await tap('btn_fp');
  await see('lb_name2', /^无$/);
  await back('leaguedepotUI');
  await hall('btn_tcxm');
  await agree();

  await see('leaguefoundUI');
  await shoot('legion-none');
  await tap('img_jr');
  await see('joinRowUI', /万家灯火|听雨楼/);
  await shoot('legion-join');
  await type('leaguejoinUI input_name', '书院');
  await tap('btn_ss');
  await see('leaguejoinUI lb_yq', /1\/1/);
  await tap('joinRowUI');
  await gone('leaguejoinUI');
  await see('leaguemainUI lb_name1', /青灯书院/);
  await hall('btn_cy');
  await tap('list_lb btn_gd');
  await tap('btn_cd item1', /弹劾/);
  await agree();
  await see('memberRowUI', /^\d+\s*云中客/);
  await back('leaguememberUI');
  await hall('btn_tcxm');
  await agree();
});

test('a founder chooses a flag, takes an applicant in and hands the legion over', async () => {
  await tap('img_cj');
  await tap('btn_cj');
  await see('toasts', /不能为空/);
  await tap('lb_tx');
  await tap('list_qz img_qz');
  await shoot('legion-emblems');
  await tap('leagueIocnUIUI btn_gb');
  await type('leagueflagUI input_name', '提灯人');
  await shoot('legion-found');
  await tap('btn_cj');
  await see('leaguemainUI lb_name1', /提灯人/);
  await hall('btn_sr');
  await type('leaguemottoUI input_nr', '今晚八点集合');
  await shoot('legion-notice');
  await tap('leaguemottoUI btn_qd');
  await see('lb_xynr', /今晚八点集合/);
  await hall('btn_gm');
  await type('renameUI input_nr', '点灯人');
  await tap('renameUI btn_qd');
  await see('leaguemainUI lb_name1', /点灯人/);

  await hall('btn_cy');
  await tap('btn_sh');
  await tap('btn_ty');
  await see('applylistUIUI img_ycl');
  await see('leaguememberUI lb_sl', /^2\/20/);
  await tap('box_off');
  await see('box_no');
  await shoot('legion-applicants');
  await tap('applylistUIUI btn_gb');
  const [, { x, y }] = await seeAll('leaguememberUI btn_gd');
  await page.mouse.click(x, y);
  await shoot('legion-members');
  await tap('btn_cd item0', /转让/);
  await back('leaguememberUI');
  await see('btn_tcxm', /退出/);
});
