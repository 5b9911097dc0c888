/** Tasks, achievements and previews are claimed, and the guide leads a new player through the first tasks. */
import { expect, test } from 'vitest';
import { records } from '../../server/core/sheets';
import { GuideStep, TaskVo } from '../../src/config/tasks';
import { chainOf, handOf, Newcomer, RELOADS } from './helpers/Newcomer';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, shoot, skip } = await playThrough({ guided: true });

/** Waits until the hand stands on a screen, and taps where it points. */
async function follow(screen: string) {
  await see(`${screen} guide_sprite`);
  await shoot(`guide-${screen}`);
  await tap(`${screen} guide_sprite`);
}

test('the hand leads to the training and back, and a shield keeps the player on the way', async () => {
  await server('finish');
  // What the first stage would have brought.
  await server('grant exp 380');
  await see('box_task', /已完成/);
  await tap('box_task');
  await see('bottomUI guide_sprite');
  await page.mouse.click(360, 500);
  await see('toasts', /请点击指引处/);
  await follow('bottomUI');
  await follow('generalUI');
  await follow('growupUI');
  await follow('bottomUI');
  await gone('growupUI');
  await tap('box_task', /已完成/);
  await see('box_task', /高级召唤/);
  await follow('bottomUI');
  await follow('shopUI');
  await follow('recruitUI');
  await follow('bottomUI');
  await see('box_task', /已完成/);
});

test('the first bond: the hand finds the free slot and the friend, who is recognised', async () => {
  await server('level 6');
  await server('task 1064');
  await follow('bottomUI');
  await follow('generalUI');
  await follow('bagUI');
  await see('PromptUI txt_content', /青梧见到花信/);
  await tap('PromptUI btn_center');
  await follow('generalUI');
  await gone('generalUI');
  await tap('box_task', /已完成/);
  await see('box_task', /通关第2关/);
});

test('the hand builds the tavern and turns its first card', async () => {
  await server('task 1070');
  for (const screen of ['bottomUI', 'cityUI', 'citybuildUI']) await follow(screen);
  await server('shift 5s');
  await follow('bottomUI');
  await tap('box_task', /已完成/);
  await see('box_task', /翻牌/);
  for (const screen of ['bottomUI', 'cityUI', 'searchUI']) await follow(screen);
  await see('searchUI btn_card1');
  await follow('searchUI');
  for (const screen of ['recruitUI', 'searchUI', 'bottomUI']) await follow(screen);
  await see('box_task', /已完成/);
});

test('whoever has a hero to field is led to the lineup, not to another summons', async () => {
  await server('task 1072');
  for (const screen of ['bottomUI', 'shopUI', 'recruitUI']) await follow(screen);
  await tap('bottomUI btn_zc');
  await new Newcomer(page).reloadAt(chainOf(GuideStep.LINEUP).way, 0);
  await see('bottomUI step32');
});

test('daily tasks bring points, and the points open a chest', async () => {
  await server('task 1130');
  await server('vip 1');
  await server('level 13');
  for (const deed of ['stage_fight 3', 'quick_battle', 'summon', 'tower_fight', 'strengthen 2', 'shop_buy'])
    await server(`did ${deed}`);
  await open('taskUI');
  await see('taskUI tab_btn item0 img_dot');
  await tap('btn_box1');
  await see('box_jlyl', /金币/);
  await see('toasts', /没有可以领取/);
  await shoot('tasks-daily');
  for (const points of [10, 30, 50, 70, 85, 95, 115]) {
    await tap('taskUI btn_lq');
    await see('lb_jf', new RegExp(`^${points}$`));
  }
  await tap('btn_box1');
  await gone('taskUI tab_btn item0 img_dot');
  await skip(8000);
  await shoot('tasks-claimed');
  await tap('taskUI btn_qw');
  await see('growupUI');
});

test('a claimed achievement makes way for the next of its line', async () => {
  await server('close growupUI');
  await open('taskUI');
  await tap('taskUI tab_btn item1');
  await see('taskUI list', /10\/10/);
  await shoot('tasks-achievements');
  await tap('taskUI btn_lq');
  await see('taskUI list', /13\/20/);
  await tap('taskUI btn_return');
});

test('previews are claimed in their order, as far as the level reaches', async () => {
  await open('previewUI');
  await shoot('previews');
  const [, second] = await seeAll('btn_klq');
  await page.mouse.click(second.x, second.y);
  await see('toasts', /请先领取前面的奖励/);
  await gone('previewUI btn_lq');
  await tap('btn_klq');
  for (const next of ['星图', '登云塔', '材料副本', '灵宝']) {
    await see('lb_gnmc', new RegExp(next));
    await tap('previewUI btn_lq');
  }
  await see('toasts', /15/);
  expect(await seeAll('btn_klq')).toEqual([]);
  await server('level 15');
  await see('btn_klq');
  await skip(8000);
  await shoot('previews-claimed');
});

/** The newcomer's play-through follows the earlier ones. */
const laterChains = records(TaskVo).filter(({ id, guide }) => id > 1100 && chainOf(guide).way.length > 1);

test.each(laterChains)('the hand leads to $task', async ({ id, guide, notes }) => {
  const player = new Newcomer(page);
  const { way } = chainOf(guide);
  const last = way[way.length - 1];
  await player.backToTheRoad();
  await see('box_task');
  for (const line of ['level 55', `task ${id}`]) await server(line);
  if (RELOADS) await player.reloadAtEach(way);
  await player.follow(way.slice(0, -1));
  await player.reach(handOf(last));
  await shoot(`guide-${id}`);
  await server(`close ${last.moudule}`);
  await gone(last.moudule);
  const [, building] = /^building\((\d)/.exec(notes.goal) ?? [];
  if (building) await server(`building ${building} 1`);
});
