/**
 * A player who taps at random on a page while the world changes. What stands there in the end must look as it does when
 * the page is opened anew and what was chosen on the way (a tab, a row, a pop-up) is chosen again.
 */
import '../../helpers/page';
import { Random } from '../../../server/core/Random';
import { UserModel } from '../../../src/account/player/UserModel';
import { BattleModel } from '../../../src/battle/BattleModel';
import { findScreen } from '../../../src/config/screens';
import { EventEnum } from '../../../src/core/EventEnum';
import { Payment } from '../../../src/core/host/ChannelAdapter';
import { MessageManager } from '../../../src/core/MessageManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import type { Control } from '../../../src/engine/controls/Control';
import type { Headless } from '../../helpers/Headless';
import { isExempt } from './exemptions';
import { CHOSEN_MARK, type Difference, differences, type Look, lookAround, walk } from './look';
import type { Server } from './serverOf';

const MOST_STEPS = 16;
const LEVELS = [10, 90] as const;
/**
 * Rounds in which a day's tries and offers are used up. The last is short and ends with midnight: whatever followed could
 * make a page ask again that had forgotten it.
 */
const DAY = 5;
const EVENING_STEPS = 4;
/** Milliseconds after which a draw has been watched and whatever waits for an answer has given up. */
const GIVEN_UP = 16_000;
export const ENTRANCE = 500;
/** Between two taps. */
const PAUSE = 150;
/** Taps until the result of a fight is left. */
const MOST_TAPS = 20;
const RESULT = /^fight(win|fail)UI .*btn_/;
const WAYS_OUT = /^(btn_(return|gb)|img_black)$/;
/** Other controls choose, though the server may note that something was read, unless they are gone then. */
const BUTTON = /^(btn|img)_/;
/** These lead on from where the page stands. Once something has changed, the same taps may lead elsewhere. */
const ARROW = /btn_(zuo|you|z|y|syy|xyy|max|(more|less|jian?)(10)?)$|^defendUI btn_x/;

const MIDNIGHT = 'midnight';
/** What may happen while a page is open, mostly as developer commands. Levels and VIP rise besides. */
const NEWS = [
  MIDNIGHT,
  'shift 1h',
  'shift 10s',
  'grant gold 300',
  'grant diamond 30',
  'grant coin 1000000',
  'poor',
  'rich',
  'pay 1',
  'pay 3',
  'mail 2 7 0*1*100',
  'applicants 2',
  'packet 1',
  'fight 5',
  'chatter 1 5',
];

/** A control by the names around it, and which of several. */
interface Target {
  key: string;
  index: number;
  control: Control;
}

interface Tap extends Pick<Target, 'key' | 'index'> {
  /** It changed what the server keeps. The others chose something. */
  isDeed: boolean;
  /** It need not be had when the page is opened anew: a deed, or what led to one and is gone with it. */
  isSpent: boolean;
}

export class Wanderer {
  /** What was found, each fault once, with what led to it. */
  readonly faults: string[] = [];
  readonly counts = { rounds: 0, compared: 0 };
  private readonly _known = new Set<string>();
  private readonly _tapped = new Map<string, number>();
  private _random = new Random({ chance: 0 });
  private _trail: string[] = [];
  private _taps: Tap[] = [];
  private _isElsewhere = false;

  constructor(
    private readonly _client: Headless,
    private readonly _server: Server,
    private readonly _seed: number,
  ) {}

  /** One round on a screen, or on one of its pages. */
  async round(place: string) {
    const { _client: client } = this;
    const random = new Random({ chance: this._seed * 100_003 + ++this.counts.rounds });
    this._random = random;
    this._taps = [];
    this._isElsewhere = false;
    client.isSlow = false;
    UIManager.clearModuleName();
    this._trail = [`level ${random.between(...LEVELS)}`, `vip ${random.between(0, 9)}`];
    await client.command(...this._trail);
    // A level that has fallen, as no player's does, would leave tasks behind.
    await client.comeBack();
    await this._open(place);
    // The player may be too young for it.
    if (!UIManager.isShow(findScreen(place.split(',')[0])!.name)) await this._hear(`level ${LEVELS[1]}`);
    if (random.fraction() < 0.2) this._slow(true);
    await this._open(place);
    const isEvening = this.counts.rounds % DAY === 0;
    const steps = random.between(1, isEvening ? EVENING_STEPS : MOST_STEPS);
    for (let step = 0; step < steps; step++) await this._step();
    if (isEvening) await this._hear(MIDNIGHT);
    client.isSlow = false;
    // What the late answers make the page ask comes first.
    await client.settle();
    await client.pass(GIVEN_UP);
    await this._endFight();
    this._server.passSecond();
    await client.settle();
    if (this._isElsewhere) return;
    const lastDeed = this._taps.findLastIndex(({ isDeed }) => isDeed);
    for (const tap of this._taps.slice(0, Math.max(0, lastDeed))) tap.isSpent ||= !find(tap);
    await this._compare(place, lookAround());
  }

  private async _compare(place: string, kept: Look) {
    // Repeated taps would lead on where a page keeps a choice by itself.
    await this._open(place);
    const bare = lookAround();
    const fresh = await this._openAnew(place);
    if (!fresh) return;
    const all = differences(kept, fresh);
    // What the page begins with may be another choice now.
    if (all.some(isChoice)) return;
    this.counts.compared++;
    const found = all.filter(({ name }) => !this._known.has(name));
    const isChance = found.length > 0 && (await this._chanceIn(place, kept, fresh, bare));
    const lines = found.flatMap(({ group, key, name, was, is }) => {
      if (!isChance || isChance(group, key) || this._known.has(name)) return [];
      this._known.add(name);
      return isExempt(name) ? [] : `${key} shows "${was}", but opened anew "${is}"`;
    });
    if (!lines.length) return;
    lines.push(`  ${place}, round ${this.counts.rounds} of seed ${this._seed}: ${this._trail.join(' > ')}`);
    this.faults.push(lines.join('\n'));
  }

  /** What differs between two openings is chance; and some pages keep a choice by themselves, which needs no repeating. */
  private async _chanceIn(place: string, kept: Look, fresh: Look, bare: Look) {
    const again = await this._openAnew(place);
    const keysOf = (all: Difference[]) => new Set(all.map(({ key }) => key));
    const [byChance, changed] = [
      keysOf(differences(fresh, again ?? new Map())),
      keysOf(differences(kept, bare)),
    ];
    return (group: string, key: string) =>
      !again || byChance.has(key) || (bare.has(group) && !changed.has(key));
  }

  private async _step() {
    const { _client: client, _random: random } = this;
    const manner = random.fraction();
    if (manner < 0.2) await this._hearNews();
    else if (manner < 0.3) await this._wait();
    else if (manner < 0.4) {
      this._slow(!client.isSlow);
      await client.settle();
    } else await this._tap();
    if (BattleModel.install.phase !== 'none') await this._endFight();
  }

  private _slow(isSlow: boolean) {
    this._trail.push(isSlow ? 'a slow line' : 'a fast line');
    this._client.isSlow = isSlow;
  }

  private async _wait() {
    const milliseconds = this._random.between(0, 3000);
    this._trail.push(`${milliseconds} ms`);
    await this._client.pass(milliseconds);
  }

  private async _hearNews() {
    const { lv = 1, vip = 0 } = UserModel.instance.userData ?? {};
    const random = this._random;
    await this._hear(random.pick([...NEWS, `level ${lv + random.between(1, 30)}`, `vip ${vip + 1}`]));
  }

  private async _hear(line: string) {
    this._changed();
    this._trail.push(line);
    // The host tells first.
    if (line.startsWith('pay')) MessageManager.event(EventEnum.PAY_CALLBACK, new Payment(0, 0));
    const { _client: client } = this;
    const { isSlow } = client;
    // No answer is hours late.
    if (line === MIDNIGHT || line.startsWith('shift')) client.isSlow = false;
    // What ends after whole days or hours shouldn't end just now.
    if (line === MIDNIGHT) await client.passMidnight(this._random.between(1, 1000));
    else await client.command(line);
    client.isSlow = isSlow;
  }

  /** Taps what was tapped the least, where a finger reaches it. */
  private async _tap() {
    const { _client: client, _tapped: tapped } = this;
    const wearOf = (key: string) => tapped.get(key) ?? 0;
    const target = this._random.pickWeighted(targets(), (one) => weightOf(one) / (1 + wearOf(one.key)));
    if (!target || !client.reaches(target.control)) return;
    const { key, index, control } = target;
    tapped.set(key, wearOf(key) + 1);
    this._trail.push(key.split(' ').slice(-2).join(' '));
    const before = this._server.state();
    const { sent } = client;
    client.tap(control);
    if (client.sent > sent) await client.settle();
    await client.pass(PAUSE);
    // An opponent's row begins a fight.
    const isAct = BUTTON.test(control.name) || BattleModel.install.phase !== 'none' || !find(target);
    const isDeed = isAct && this._server.state() !== before;
    if (isDeed) this._changed();
    this._taps.push({ key, index, isDeed, isSpent: isDeed });
  }

  private _changed() {
    this._isElsewhere ||= this._taps.some(({ key }) => ARROW.test(key));
  }

  private async _open(place: string) {
    UIManager.clearModuleName();
    UIManager.open(place);
    await this._client.pass(ENTRANCE);
  }

  /** Nothing where a choice is no more to be had or does something now. */
  private async _openAnew(place: string): Promise<Look | undefined> {
    const { _client: client } = this;
    await this._open(place);
    // A question may have had the server draw something for the new day.
    const before = this._server.state();
    for (const tap of this._taps) {
      const target = find(tap);
      const isReached = target && client.reaches(target.control);
      if (isReached) client.tap(target.control, tap.isDeed);
      else if (!tap.isSpent) return undefined;
      await client.pass(PAUSE);
    }
    await client.pass(ENTRANCE);
    return this._server.state() === before ? lookAround() : undefined;
  }

  /** Nothing is drawn, so nobody watches it. */
  private async _endFight() {
    const { _client: client } = this;
    client.isSlow = false;
    for (let taps = 0; taps < MOST_TAPS; taps++) {
      const ways = targets().filter(({ key }) => RESULT.test(key));
      if (ways.length) client.tap(this._random.pick(ways).control);
      else if (BattleModel.install.phase === 'none') return;
      else if (BattleModel.install.phase === 'celebration') UIManager.hide(UIEnum.PASS_EFFECT);
      else MessageManager.event(EventEnum.BATTLE_END);
      await client.pass(1000);
    }
    throw new Error(`The fight never ends: ${BattleModel.install.phase}`);
  }
}

/** How the look of a list ends. */
const CHOSEN = / chosen .*/;

/** The frame around a chosen row, a chosen tab, or the thing that a pop-up speaks of. */
const isChoice = ({ name, was, is }: Difference) =>
  CHOSEN_MARK.test(name) ||
  /^GoodsInfoMediator .*lb_name|^talismanUI lb_name/.test(name) ||
  was.includes(' selected') !== is.includes(' selected') ||
  (!!was && !!is && was.match(CHOSEN)?.[0] !== is.match(CHOSEN)?.[0]);

function weightOf({ key, control }: Target): number {
  if (WAYS_OUT.test(control.name) || ARROW.test(key)) return 0.1;
  return BUTTON.test(control.name) ? 3 : 1;
}

const find = ({ key, index }: Pick<Target, 'key' | 'index'>) =>
  targets().find((one) => one.key === key && one.index === index);

/** All that is seen and takes taps. */
function targets(): Target[] {
  const counts = new Map<string, number>();
  const all: Target[] = [];
  walk((control, { id: key }) => {
    if (!control.takesTaps) return;
    const index = counts.get(key) ?? 0;
    counts.set(key, index + 1);
    all.push({ key, index, control });
  });
  return all;
}
