/** A player who knows nothing but the screen: they follow the hand, wait, and put away what pops up meanwhile. */
import type { Page } from 'playwright-core';
import { records } from '../../../server/core/sheets';
import { GuideStep, GuideVo } from '../../../src/config/tasks';
import { type Seen, see, seeAll, tap, tapAt } from './controls';
import { guide, loaded, shoot, skip } from './probe';

/** What comes by itself, by the control that puts it away. */
const POP_UPS = [
  'fightwinUI btn_lq',
  'fightfailUI btn_qd',
  'clearUI',
  'PromptUI btn_center',
  'recruitUI btn_fh',
  'recruitUI btn_cx',
  'recruitUI btn_qd',
  'gainrewardUI btn_qd',
  'improveUI btn_qr',
  'presentcardUI btn_gb',
  'giftpackageUI btn_gb',
  'learnpopUI btn_gb',
  'earningsUI btn_gb',
];

/** Milliseconds of game time between two looks: the first ones are quick, a long wait is hurried. */
const GLANCES = [300, 700, 1500, 3000];
/** Milliseconds on the real clock after which the player gives up. */
const PATIENCE = 40_000;

/** Two slow ways to play, asked for by the settings of these names: a reload at every step, a picture before every tap. */
export const RELOADS = !!process.env.RELOADS;
const PICTURES = !!process.env.PICTURES;

const HAND_IN = 2;
const steps = new Map(records(GuideVo).map((step) => [step.id, step]));

function stepsFrom(id: number): GuideVo[] {
  const step = steps.get(id);
  if (!step || id === HAND_IN || step.target === '-') return [];
  return [step, ...stepsFrom(step.isclose || step.nextid)];
}

/** The steps that lead from this one to a task's deed, and those that lead back to the task box afterwards. */
export function chainOf(id: number): { way: GuideVo[]; out: GuideVo[] } {
  const all = stepsFrom(id);
  return { way: all.filter(({ ignore }) => !ignore), out: all.filter(({ ignore }) => ignore) };
}

/** The step that closes a screen stands on whichever that is. */
export const handOf = ({ id, moudule }: GuideVo) =>
  id === GuideStep.CLOSE ? `step${id}` : `${moudule} step${id}`;

export class Newcomer {
  /** Fights that were lost. */
  defeats = 0;
  private _pictures = 0;
  /** Milliseconds of game time since the last tap. */
  private _waited = 0;
  /** The hand that was followed last, if it leads out of a screen. */
  private _wayOut: string | undefined;
  private readonly _reloadedAt = new Set<GuideVo>();

  constructor(private readonly _page: Page) {}

  /** From the login screen into the game, with the guide on. */
  async start() {
    await see(this._page, 'btn_ksyx');
    await guide(this._page);
    await tap(this._page, 'btn_ksyx');
  }

  /** Follows a chain until the hand shows its step of this index, and loads the page anew there. */
  async reloadAt(chain: readonly GuideVo[], index: number) {
    await this.follow(chain.slice(0, index));
    await this.reach(handOf(chain[index]));
    this._reloadedAt.add(chain[index]);
    await this._page.reload();
    await this.start();
    await see(this._page, 'box_task');
  }

  /** The same at each step that has not had its reload yet. Every time the hand must begin the chain again. */
  async reloadAtEach(chain: readonly GuideVo[]) {
    for (const [index, step] of chain.entries())
      if (!this._reloadedAt.has(step)) await this.reloadAt(chain, index);
  }

  /** Lets time pass until a control can be tapped. */
  async reach(names: string, text?: RegExp): Promise<Seen> {
    const others = POP_UPS.filter((one) => one.split(' ')[0] !== names.split(' ')[0]);
    const end = Date.now() + PATIENCE;
    let hasComeBetween = false;
    for (let look = 0; Date.now() < end; look++) {
      const glance = GLANCES[Math.min(look, GLANCES.length - 1)];
      await skip(this._page, glance);
      this._waited += glance;
      // A pop-up whose pictures are on their way would come between the look and the tap.
      await loaded(this._page);
      const wanted = await this._find(names, text);
      if (wanted) return wanted;
      if (await this._putAway(others)) [look, hasComeBetween] = [-1, true];
      else if (hasComeBetween && this._wayOut) {
        // What was put away may have caught the last tap. Then the hand still points there.
        const hand = await this._find(this._wayOut);
        if (hand) await this._press(this._wayOut, hand);
      }
    }
    const { hindrance } = await see(this._page, names, text);
    throw new Error(`"${names}" can't be tapped: ${hindrance}`);
  }

  async tap(...controls: string[]) {
    for (const names of controls) await this._press(names, await this.reach(names));
  }

  /** Taps where the hand points, step after step. */
  async follow(chain: readonly GuideVo[]) {
    for (const step of chain) {
      await this.tap(handOf(step));
      this._wayOut = step.ignore ? handOf(step) : undefined;
    }
  }

  async sees(names: string, text?: RegExp): Promise<boolean> {
    return (await seeAll(this._page, names)).some((one) => !text || text.test(one.text));
  }

  /** Closes whatever page is open. */
  async backToTheRoad() {
    await this.reach('bottomUI btn_zc');
    if (!(await this.sees('box_task'))) await this.tap('bottomUI btn_zc');
  }

  private async _find(names: string, text?: RegExp) {
    return (await seeAll(this._page, names)).find((one) => !one.hindrance && (!text || text.test(one.text)));
  }

  private async _putAway(popUps: string[]): Promise<boolean> {
    const found = await Promise.all(popUps.map((names) => this._find(names)));
    const at = found.findIndex(Boolean);
    const button = found[at];
    if (!button) return false;
    if (popUps[at].startsWith('fightfailUI')) this.defeats++;
    await this._press(popUps[at], button);
    return true;
  }

  private async _press(names: string, { x, y }: Seen) {
    if (PICTURES) {
      const title = [String(++this._pictures).padStart(3, '0'), ...names.split(' ')].join('-');
      await shoot(this._page, `newcomer-${title}-${Math.round(this._waited / 1000)}s`, 0);
    }
    this._waited = 0;
    await tapAt(this._page, x, y);
  }
}
