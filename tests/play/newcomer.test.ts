/** The first hour, from a new account and with nothing but faster time: only what the game itself asks for is done. */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { records } from '../../server/core/sheets';
import { type GuideVo, TaskVo } from '../../src/config/tasks';
import { account, developer } from '../helpers/client';
import { see, seeAll, tap } from './helpers/controls';
import { PHONE, startWorld } from './helpers/game';
import { chainOf, Newcomer, RELOADS } from './helpers/Newcomer';
import { shoot, skip } from './helpers/probe';

const story = records(TaskVo).filter(({ id }) => id >= 1061 && id <= 1100);
/** Up to this task the guide has shown all ways to grow. From then on the player uses them before each stage task. */
const LAST_TAUGHT = 1075;
/** The first boss, who beats a team that has only done what was asked for. */
const FIRST_BOSS = 1074;
/** Tasks in which the page is loaded anew, after this many steps: under a shield, before the deed, and after it. */
const reloads: Record<number, number> = { 1062: 2, 1063: 3, 1072: 1 };
/** After that a chapter's boss may win, but not again and again: there is always something left to grow by. */
const MOST_DEFEATS = 4;
const DONE = /已完成/;

const world = await startWorld();
afterAll(() => world.end());
const login = { username: 'Newcomer', password: 'under the moon', repassword: 'under the moon' };
const { username } = await account(world.address, 'register', login);
const page = await world.open(await developer(world.address, `login ${username}`), PHONE);
const player = new Newcomer(page);

async function fillLineup() {
  await player.tap(
    'generalUI btn_return',
    'btn_zm',
    'shopUI btn_zm2',
    'recruitUI btn_fh',
    'shopUI btn_return',
  );
  await player.tap('box_task', 'generalUI list_wj add', 'bagUI btn_yc');
}

async function grow() {
  await player.tap('bottomUI btn_bz', 'generalUI btn_yjhz', 'generalUI btn_yjqh');
  const heroes = 6 - (await seeAll(page, 'generalUI list_wj add')).length;
  await player.tap('generalUI btn_yc');
  for (const [tab, button] of ['btn_sj2', 'btn_py'].entries()) {
    await player.tap(`growupUI tab_btn item${tab}`);
    for (let hero = 0; hero < heroes; hero++) await player.tap(`growupUI ${button}`, 'growupUI btn_you');
  }
  await player.backToTheRoad();
}

/** Fights by this button, and comes back. */
async function fight(button?: string) {
  if (button) await player.tap(button);
  await player.reach('battleUI btn_tg');
  await player.reach('bottomUI btn_zc');
}

async function clearStages(way: GuideVo[]) {
  const isLed = way.length > 1;
  await fight(isLed ? undefined : 'mainmissionUI btn_tzgk');
  for (let { defeats } = player; !(await player.sees('box_task', DONE)); ) {
    expect(player.defeats, (await see(page, 'lb_gk')).text).toBeLessThanOrEqual(MOST_DEFEATS);
    if (player.defeats > defeats) await grow();
    ({ defeats } = player);
    if (isLed) await player.follow(way);
    else await player.tap('btn_ldl', 'mainmissionUI btn_tzgk');
    await fight();
  }
}

/** Loses, trains the one hero to whom dot and hand of the loss screen lead, follows the hand back to the boss, and wins. */
async function learnFromDefeat(way: GuideVo[]) {
  await player.reach('battleUI btn_tg');
  await player.reach('fightfailUI btn_sj');
  expect(await seeAll(page, 'fightfailUI img_dot')).toHaveLength(1);
  expect(await seeAll(page, 'fightfailUI btn_sj effect_effect/yindao.atlas')).toHaveLength(1);
  await player.tap('fightfailUI btn_sj img_dot', 'growupUI btn_sj2');
  await player.backToTheRoad();
  await player.follow(way);
  await fight();
}

/** What a task needs beyond the steps of its guide. */
const deeds: Record<number, () => Promise<unknown>> = {
  1075: () => player.tap('previewUI btn_lq'),
  1076: () => player.tap('taskUI btn_lq'),
  1078: () => player.tap('presentcardUI btn_lq', 'presentcardUI btn_gb'),
  // VIP 1 has brought fights at double speed.
  1081: () => player.tap('battleUI btn_js').then(() => fight()),
  1082: fillLineup,
  1086: fight,
  1087: () => player.tap('friendsUI btn_sq'),
  1090: () => player.reach('battleUI btn_tg'),
  1091: () => player.tap('forgingUI spr_item1', 'list_lb btn_hc'),
  1092: fillLineup,
  1095: async () => {
    for (let floor = 2; floor <= 5; floor++) await fight('towerUI btn_tz1');
  },
  1097: async () => {
    await player.tap('img_jr');
    // This one takes everybody at once.
    await tap(page, 'joinRowUI', /山海不远/);
    await see(page, 'leaguemainUI');
  },
  1098: () => player.tap('btn_jx1'),
};

// Every task needs the one before it.
let isStuck = false;
beforeEach(({ skip, onTestFailed }) => {
  skip(isStuck);
  onTestFailed(() => {
    isStuck = true;
  });
});

test('a new role is made and watches the story', async () => {
  await player.start();
  await tap(page, 'cb_nv');
  await tap(page, 'input_mz');
  await page.keyboard.type('云中客');
  await tap(page, 'btn_cj');
  await see(page, 'choiceUI box_1');
  // Heroes who are still on their way up take no taps, and whoever chance has put in front would join.
  await skip(page, 3000);
  await tap(page, 'choiceUI box_1');
  await tap(page, 'choiceUI btn_jryx');
  await see(page, 'battleUI');
  await player.reach('box_task');
});

test.each(story)('$id $task', async ({ id, task, guide: first, notes }) => {
  const { way, out } = chainOf(first);
  const isStage = notes.goal.startsWith('stage');
  await see(page, 'box_task', new RegExp(task));
  // With the third hero summoned, a reload no longer leads back to the first step.
  if (RELOADS) await player.reloadAtEach(id === 1072 ? way.slice(0, 2) : way);
  else if (id in reloads) await player.reloadAt([...way, ...out], reloads[id]);
  await see(page, 'box_task', new RegExp(task));
  if (!(await player.sees('box_task', DONE))) {
    if (isStage && id > LAST_TAUGHT) await grow();
    await player.follow(way);
    if (id === FIRST_BOSS) await learnFromDefeat(way);
    else if (isStage) await clearStages(way);
    await deeds[id]?.();
    // After the deed a reload ends the chain: there is only one to be had.
    if (RELOADS && out.length) await player.reloadAt(out, 0);
    else await player.follow(out);
    // A hand that has led into a screen must also lead out; one that only pointed at the task box needn't.
    if (way.length === 1) await player.backToTheRoad();
    if (notes.goal.startsWith('building')) await developer(world.address, 'shift 1m');
  }
  await player.reach('box_task', DONE);
  if (id <= LAST_TAUGHT) expect(player.defeats).toBe(0);
  if (id % 10 === 0) await shoot(page, `newcomer-${id}`);
  await player.tap('box_task');
});
