/**
 * A veteran who taps at random. A round opens the screen that has seen the fewest taps or lets something happen, taps
 * for a while, and must then find back to the main screen. Between rounds days end and connections are cut.
 *
 * Every round has its own seed, and each tap waits for its answers, so a run mostly repeats itself. The server's clock
 * is a real one, though: the trail of a fault says more than its seed.
 */
import type { JSHandle, Page } from 'playwright-core';
import { Activity } from '../../../src/protocol/activities';
import { developer } from '../../helpers/client';
import { gone, see, tap } from '../helpers/controls';
import { faults } from '../helpers/faults';
import { enterGame, NOT_FOR_VETERANS, PHONE, type World } from '../helpers/game';
import { shoot, speed } from '../helpers/probe';
import { type Hand, type Memory, makeHand } from './hand';
import { tapWire } from './wire';

const TAPS_A_ROUND = 40;

/** Rounds between two of each. They share no factor, so that each meets all others. */
const every = { happening: 4, cut: 7, midnight: 11, refill: 25, comparison: 9 * 11 };

/** Developer commands that lead where no tap does, or only seldom. */
const HAPPENINGS = [
  ['battlefield'],
  ['fight 5'],
  ['shooter'],
  ['boss 1', 'shift 2s', 'open bossUI'],
  ['mail 2 7 0*1*100', 'open mailUI'],
  ['applicants 3', 'open friendsUI'],
  ['packet 1', 'open redpocketUI'],
  ['chatter 1 5', 'open chatUI'],
  ['away 3'],
  ['drop 3 20', 'map 20'],
  ['open actdailyUI'],
  ['open actlimitUI'],
  ['openday 2', 'open happysevenUI'],
  ['merge 1', 'open combineUI'],
  ['realm 2 1 0 3', 'open fivelinesUI'],
  ['fight duel'],
  ['open cityUI'],
  ['freevip'],
  ['open fightsoulUI'],
  ['open soulequipUI'],
  ['battlefield'],
  ['open actlimitUI'],
];

/** The commands that open what doesn't open by its name. */
export const OPENED_BY: Record<string, string[]> = {
  topUI: [],
  bottomUI: [],
  combineUI: ['merge 1', 'open combineUI'],
  gainrewardUI: ['popup'],
  kffightUI: ['battlefield'],
  FPSUI: ['shooter'],
};

type Loss = ('main' | 'cross')[];

interface Visit {
  cut?: Loss;
  midnight?: boolean;
  taps?: number;
}

const LOSSES: Loss[] = [['cross'], ['main'], ['main', 'cross']];

const REFILL = [
  'grant coin 50000000',
  'grant gold 100000',
  'grant diamond 100000',
  'stamina 20',
  ...Object.values(Activity).flatMap((id) => (id >= Activity.SOUL_BOX ? `activity ${id} 5` : [])),
];

/** Screens with something that counts by days. */
const DAILY =
  /^(task|activity|stuffcopy|tower|arena|fightsoul|defend|question|fivelines|shop|muchgod|friends|revenge|sutra|privilegecard|league(main|donate|welfare|raid))UI$/;
/** Texts that change by themselves. */
const CLOCK = /\d:\d\d|\d(秒|分|时|小时)/;

/** Whether the same words stand with other numbers. Other words mean that a list or a tab stands elsewhere. */
const isOtherCount = (one: string, other: string) =>
  one !== other && !CLOCK.test(one) && one.replace(/\d+/g, '') === other.replace(/\d+/g, '');

export class Monkey {
  readonly memory: Memory = { taps: 0, refused: [], tapped: {}, screens: {}, trail: [] };
  readonly counts = { rounds: 0, cuts: 0, midnights: 0 };
  /** Each fault once, with what led to it. */
  readonly found = new Map<string, string>();
  private _hand!: JSHandle<Hand>;
  private _screens: string[] = [];
  private readonly _opened = new Map<string, number>();

  private constructor(
    private readonly _world: World,
    private readonly _page: Page,
    private readonly _uid: string,
    private readonly _seed: number,
  ) {}

  static async enter(world: World, seed: number): Promise<Monkey> {
    const page = await enterGame(world, '云中客', { commands: ['veteran', ...REFILL], size: PHONE });
    await page.addInitScript(tapWire);
    const uid = await page.evaluate<string>('__PROBE__.insides.GameConfig.uid');
    const monkey = new Monkey(world, page, uid, seed);
    await monkey._reload();
    return monkey;
  }

  /** One round of the usual plan. */
  async round() {
    const number = this.counts.rounds + 1;
    const isDue = (what: keyof typeof every) => number % every[what] === 0;
    const happening = HAPPENINGS[(Math.floor(number / every.happening) + this._seed) % HAPPENINGS.length];
    if (isDue('refill')) await this._command(...REFILL);
    await this.visit(isDue('happening') ? happening : [`open ${this._leastSeen()}`], {
      cut: isDue('cut') ? LOSSES[this.counts.cuts % LOSSES.length] : undefined,
      midnight: isDue('midnight'),
    });
    if (isDue('comparison')) await this.compareWithFreshPage();
  }

  /** Gives commands, taps where they lead, and goes home. Halfway the day may end, or connections be cut. */
  async visit(commands: string[], { cut, midnight, taps = TAPS_A_ROUND }: Visit = {}) {
    const seed = this._seed * 100_003 + ++this.counts.rounds;
    await this._watched(async () => {
      await this._hand.evaluate((hand, value) => hand.seed(value), seed);
      await this._command(...commands);
      await this._play(taps / 2);
      if (midnight) await this._passMidnight();
      if (cut && !(await this._cut(cut))) return false;
      await this._play(taps / 2);
      return this._hand.evaluate((hand) => hand.goHome());
    });
  }

  /** Taps each control of a screen twice, with its tabs and pop-ups. What a second tap asks for by mistake is a fault. */
  async tapTwice(screen: string) {
    await this._watched(async () => {
      await this._hand.evaluate((hand, value) => hand.seed(value), this._seed);
      const others = this._screens.filter((name) => !NOT_FOR_VETERANS.includes(name));
      const way = [screen, others, OPENED_BY[screen]] as const;
      faults.push(...(await this._hand.evaluate((hand, args) => hand.tapTwice(...args), way)));
      return this._hand.evaluate((hand) => hand.goHome());
    }, `${screen}, each control twice`);
  }

  get screens(): readonly string[] {
    return this._screens;
  }

  private async _passMidnight() {
    this.counts.midnights++;
    await this._command('shift midnight');
    // The evening's settlements, which the jump passed over, come with the server's next second.
    await new Promise((resolve) => setTimeout(resolve, 1100));
    await this._command('shift 6s');
  }

  /** After midnight, the screens must read as they do on a page that has never seen yesterday. */
  async compareWithFreshPage() {
    const daily = this._screens.filter((name) => DAILY.test(name));
    const read = () => this._hand.evaluate((hand, names) => hand.read(names), daily);
    await this._watched(async () => {
      // Both pages begin anew, so that neither remembers a chosen tab; the first has read yesterday's state.
      await this._reload();
      await read();
      await this._passMidnight();
      const kept = await read();
      await this._reload();
      // Some lists stand elsewhere at their first opening.
      await read();
      for (const [key, text] of Object.entries(await read()))
        if (key in kept && isOtherCount(kept[key], text))
          faults.push(`After midnight "${key}" reads "${kept[key]}", but on a fresh page "${text}"`);
      return true;
    });
  }

  /** The screens that no tap has met, and the buttons that were found but never reached. */
  async missed() {
    const all = await this._hand.evaluate((hand) => hand.allScreens());
    const { screens, tapped } = this.memory;
    return {
      screens: all.filter((name) => !screens[name]),
      buttons: Object.keys(tapped).filter((key) => !tapped[key]),
    };
  }

  /** Keeps the faults of some steps. Where they fail, a new page takes over. */
  private async _watched(steps: () => Promise<boolean>, place = `Round ${this.counts.rounds}`) {
    const isFine = await steps().catch((error: Error) => {
      faults.push(error.message);
      return false;
    });
    await this._remember();
    const fresh = faults.splice(0).filter((fault) => !this.found.has(fault));
    for (const fault of fresh)
      this.found.set(
        fault,
        `Seed ${this._seed}. ${place}, after:\n  ${(this.memory.way ?? this.memory.trail).join('\n  ')}`,
      );
    if (isFine) return;
    if (fresh.length) await shoot(this._page, `failed/taps-${this._seed}-${this.counts.rounds}`, 0);
    await this._reload();
  }

  private async _remember() {
    Object.assign(this.memory, await this._hand?.evaluate((hand) => hand.memory).catch(() => ({})));
  }

  private _play(taps: number) {
    return this._hand.evaluate((hand, count) => hand.play(count), taps);
  }

  private async _command(...lines: string[]) {
    for (const line of lines) {
      await this._hand.evaluate((hand, deed) => hand.note(deed), `command ${line}`);
      if (line.startsWith('shift ')) await this._hand.evaluate((hand) => hand.expectNewTime());
      await developer(this._world.address, line);
    }
    await this._hand.evaluate((hand) => hand.settle());
  }

  /** On the battlefield one of the two connections may be spared. */
  private async _cut(lost: Loss) {
    this.counts.cuts++;
    await this._hand.evaluate(
      (hand, some) => hand.cut(hand.isOnBattlefield ? some : ['main', 'cross']),
      lost,
    );
    return this._hand.evaluate((hand, login) => hand.resume(login), await this._login());
  }

  /** A login is good for one day. */
  private _login() {
    return developer(this._world.address, `login ${this._uid}`);
  }

  private _leastSeen(): string {
    const wear = (name: string) =>
      (this._opened.get(name) ?? 0) * TAPS_A_ROUND + (this.memory.screens[name] ?? 0);
    const [name] = this._screens.toSorted((a, b) => wear(a) - wear(b));
    this._opened.set(name, (this._opened.get(name) ?? 0) + 1);
    return name;
  }

  /** Loads the page anew. */
  private async _reload() {
    const { _page: page, _world: world } = this;
    await this._remember();
    const address = `${world.address}/${await this._login()}`;
    await this._hand?.evaluate((hand) => hand.end()).catch(() => {});
    await page.goto(address);
    await speed(page, 4);
    await tap(page, 'btn_ksyx');
    await see(page, 'lb_name');
    await gone(page, 'loadingUI');
    await speed(page, 1);
    this._screens = await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? []);
    this._hand = await page.evaluateHandle(makeHand, this.memory);
    await this._hand.evaluate((hand) => hand.settle().then(hand.goHome));
  }
}
