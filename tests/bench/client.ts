/** Download sizes, frame times and memory of the client, beside their budgets: figures to read, no test. */
import type { Page } from 'playwright-core';
import { prepare } from '../../tools/prepare';
import { account, developer } from '../helpers/client';
import { gone, see, skipTo, tap } from '../play/helpers/controls';
import { enterGame, PHONE, startWorld } from '../play/helpers/game';
import { draw, loaded, skip, speed, textures } from '../play/helpers/probe';
import { gatherCrowd, SAME_ZONE } from './client/crowd';
import { watch } from './client/watch';

const FIGHTS = { first: 5, all: 50 };
const FIGHT_SPEED = 8;
const FIGURES = 50;
/** The next player id: the newcomer and the veteran have the first two. */
const NEXT_PLAYER = 10003;
const MINUTE = 60_000;
/** Milliseconds of game time on the main screen before memory is measured. */
const REST = MINUTE + 10_000;
/** The hour of play: each minute has a fight of another stage and some screens, each looked at for a while. */
const HOUR = { minutes: 60, toldEvery: 15, screens: 4, look: 5000 };

await prepare();
const world = await startWorld();
const server = (line: string) => developer(world.address, line);
const tell = (what: string, figure: string, aim: string) =>
  console.log(`${what.padEnd(46)}${figure.padEnd(52)}${aim}`);

async function downloads() {
  const login = { username: 'Newcomer', password: 'under the moon', repassword: 'under the moon' };
  const { username } = await account(world.address, 'register', login);
  const link = `${world.address}/${await server(`login ${username}`)}`;
  const page = await world.open('dev', PHONE);
  const { line, throttle, fetched } = await watch(page);
  await throttle();

  await page.goto(world.address);
  await see(page, 'registerUI');
  tell('To the login', fetched(), 'under 500 KB');

  await page.goto(link);
  await tap(page, 'btn_ksyx');
  await tap(page, 'input_mz');
  await page.keyboard.type('初来乍到');
  await tap(page, 'btn_cj');
  await tap(page, 'choiceUI btn_jryx');
  await see(page, 'battleUI');
  await gone(page, 'loadingUI');
  tell('To the story battle', fetched(), '4096 KB');
  await skipTo(page, 'general3');
  await skipTo(page, 'toasts', /剧情结束/);
  await see(page, 'hangUpUI mon1');
  await loaded(page);

  Object.assign(line, { bytes: 0, requests: 0 });
  await page.goto(link);
  await tap(page, 'btn_ksyx');
  await see(page, 'hangUpUI');
  tell('A second visit, to the main screen', fetched(), '100 KB');
  await page.close();
}

async function memory(page: Page, { heap, nodes, longestTask }: Awaited<ReturnType<typeof watch>>) {
  const screens = await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? []);
  let most = 0;
  const look = async () => {
    await draw(page);
    most = Math.max(most, await textures(page));
  };
  const measure = async (when: string, aim: string) => {
    await skip(page, REST);
    await look();
    const figures = [
      `heap ${(await heap()).toFixed(1)} MB`,
      `textures ${(await textures(page)).toFixed(0)} MB`,
      `${await nodes()} nodes`,
    ];
    tell(when, figures.join(', '), aim);
  };
  const fight = async (stage: number) => {
    await server(`fight ${stage}`);
    await see(page, 'battleUI');
    await loaded(page);
    await look();
    await see(page, 'fightwinUI');
    await server('close fightwinUI');
    await gone(page, 'battleUI');
  };
  const visit = async (name: string, stay = 0) => {
    await server(`open ${name}`);
    await loaded(page);
    await look();
    await skip(page, stay);
    await server(`close ${name}`);
    await gone(page, name);
  };

  await speed(page, FIGHT_SPEED);
  for (let count = 1; count <= FIGHTS.all; count++) {
    await fight(5);
    if (count === FIGHTS.first) await measure(`After ${count} battles`, '');
  }
  await measure(`After ${FIGHTS.all} battles`, 'within 20% of that');
  await speed(page, 1);

  for (const name of screens) await visit(name);
  // Each of them keeps its controls from now on.
  await measure(`After a round through ${screens.length} screens`, 'heap under 64 MB');

  const tasks: [name: string, time: number][] = [];
  for (const name of screens) tasks.push([name, await longestTask(() => visit(name))]);
  const slowest = tasks.sort((a, b) => b[1] - a[1]).slice(0, 2);
  const told = slowest.map(([name, time]) => `${time.toFixed(0)} ms ${name}`).join(', ');
  tell('The longest tasks of a second opening', told, '50 ms');

  for (let minute = 0; minute <= HOUR.minutes; minute++) {
    if (minute % HOUR.toldEvery === 0)
      await measure(`An hour of play, minute ${minute}`, 'within 10% of that');
    if (minute === HOUR.minutes) break;
    await speed(page, FIGHT_SPEED);
    await fight(minute + 1);
    await speed(page, 1);
    for (let at = 0; at < HOUR.screens; at++)
      await visit(screens[(minute * HOUR.screens + at) % screens.length], HOUR.look);
    await skip(page, MINUTE - HOUR.screens * HOUR.look);
  }
  tell('The most textures at any time', `${most.toFixed(0)} MB`, '256 MB');
}

async function play() {
  const page = await enterGame(world, '云中客', { commands: ['veteran'], size: PHONE });
  const counters = await watch(page);
  const frameTime = async (what: string) =>
    tell(`Script a frame: ${what}`, `${(await counters.frameTime()).toFixed(1)} ms`, '4 ms');

  await frameTime('idle screen');
  await memory(page, counters);

  // After a week the server's best people have full line-ups.
  await server('shift 7d');
  await server('fight show');
  await see(page, 'battlestageUI general2');
  await frameTime(`battle of ${await count(page, /^general\d+$/)}`);
  // A short fight takes its place, since nobody enters the battlefield in the middle of one.
  await server('fight 1');
  await skipTo(page, 'fightwinUI');
  await server('close fightwinUI');
  await gone(page, 'battleUI');
  await server('masks 0');
  await server(SAME_ZONE);
  await server('battlefield');
  await see(page, 'kffightUI');
  await gatherCrowd(world.address, FIGURES - 1, NEXT_PLAYER);
  await see(page, `player${NEXT_PLAYER + FIGURES - 2}`);
  await frameTime(`battlefield, ${await count(page, /^player\d+$/)} figures`);
  await page.close();
}

async function figures() {
  const page = await world.open(`pages/bench.html?figures=${FIGURES}#speed-figures`, PHONE);
  await page.waitForFunction(
    `__PIXI_APP__.stage.getChildByLabel('lb_speed', true)?.children[0].text.startsWith('Bare')`,
    null,
    { timeout: 5 * MINUTE },
  );
  const { text } = await see(page, 'lb_speed');
  tell(`${FIGURES} figures beside the bare runtime`, text, '1.3 times');
}

/** How many controls on the stage bear such a name. */
const count = (page: Page, name: RegExp) =>
  page.evaluate(`__PIXI_APP__.stage.getChildrenByLabel(${name}, true).length`);

try {
  await downloads();
  await play();
  await figures();
} finally {
  await world.end();
}
