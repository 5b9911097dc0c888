/** The monkey's hand: it chooses controls, taps them through the real hit test and hurries the game, all in the page. */
import type { insides } from '../../../src/devtools/insides';
import type { Control } from '../../../src/engine/controls/Control';
import type { Wire } from './wire';

export type Hand = ReturnType<typeof makeHand>;

/** What outlasts a page. A control is known by its screen and the names around it. */
export interface Memory {
  taps: number;
  /** The buttons that have met a refusal. */
  refused: string[];
  /** How often each control was tapped; 0 for those that were only found. */
  tapped: Record<string, number>;
  /** How many taps each screen has seen. */
  screens: Record<string, number>;
  /** The last deeds. */
  trail: string[];
  /** Those before the first fault of a round, where the page has noticed it. */
  way?: string[];
}

/** Runs in the page, once the game is there. */
export function makeHand(memory: Memory) {
  /** Milliseconds of game time: in one step, between two taps, and until whatever waits for an answer has given up. */
  const STEP = 50;
  const PAUSES = [0, 50, 150, 150, 300, 300, 1000];
  const GIVEN_UP = 6000;
  /** After this many, a finger means what lies under it now. */
  const RESTED = 250;
  /** Real milliseconds of a slow line. */
  const LATE = 500;
  /** An answer that finds the player on another page. */
  const AWAY = -1;
  /**
   * What was asked for and paid is shown wherever the player is: a fight, the battlefield, new heroes, rewards, and a
   * chapter that the fight has cleared.
   */
  const DUE = ['battleUI', 'kffightUI', 'recruitUI', 'gainrewardUI', 'clearUI'];
  /** Real milliseconds between two taps of a hasty finger, at most. */
  const HASTY = 300;
  /** Of a page that are tapped twice: a long list has enough of them. */
  const MOST_CONTROLS = 40;
  /** Taps from a screen to what is tapped twice. */
  const DEEPEST = 3;
  /** Takes commands for the player who came last. */
  const DEVELOPER = '/dev';
  /** Tries to get back to the main screen; the longest battle ends within them. */
  const MOST_TRIES = 400;
  const TRAIL = 25;
  /** A channel that restarts in place. */
  const KEEPS_PAGE = 8913;
  const WAYS_OUT =
    /\b(btn_(return|gb|qx|center|tc|fh|lk|tg|zc|back|exit|skip|tp)|img_black|PromptUI btn_qd)$/;
  const BUTTON = /\bbtn_\w+$/;
  /** The requests that end a fight. */
  const NEVER_REFUSED = [10111, 14609];
  /** Buttons that may have nothing left to do: sending empties its text field, and an arrow comes to its end. */
  const SPENT = /btn_(fs|zuo|you)$/;
  /** Screens that are no more than a line over the main screen. */
  const PASSING = ['radioUI', 'powerupUI', 'hangUpUI'];
  /** The bars around every page. */
  const FRAME = ['topUI', 'bottomUI'];
  const WORDS = [
    '',
    ' ',
    '0',
    '1',
    '-1',
    '99999999999',
    '1.5',
    '青灯',
    '<b>&"',
    '😀',
    'W'.repeat(300),
    '长'.repeat(300),
  ];

  const page = globalThis as unknown as { __WIRE__: Wire };
  const probe = globalThis.__PROBE__!;
  const wire = Object.assign(page.__WIRE__, { isWatching: true });
  const {
    GameConfig,
    Loader,
    SceneModel,
    Stage,
    TipManager,
    UIManager,
    hitAt,
    parseHref,
    session,
    stepClocks,
    traceMisfits,
  } = probe.insides as typeof insides;

  interface Target {
    control: Control;
    key: string;
    x: number;
    y: number;
  }

  // ── Chance

  let state = 1;
  function random() {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
  const oneOf = <T>(all: readonly T[]) => all[Math.floor(random() * all.length)];

  // ── Eyes

  const shown = () =>
    [...UIManager.allModuleInstance].flatMap(([name, { isShow }]) =>
      isShow && !PASSING.includes(name) ? (name as string) : [],
    );

  /** The names of all pages and pop-ups, also of those that screens have opened themselves. */
  const layers = () =>
    Stage.root.children
      .flatMap((top) => (/^(ui|pop|top)$/.test(top.name) ? top.children : []))
      .flatMap(({ visible, name }) => (visible && /UI$|Mediator$/.test(name) ? name : []))
      .filter((name) => ![...PASSING, ...FRAME].includes(name));

  /** Visits all that is seen, each with its key: the screen, the pop-up or row in it, and its own name. */
  function walk(visit: (control: Control, key: string) => void, alsoHidden = false) {
    const enter = (control: Control, around: string[]) => {
      if (!control.visible && !alsoHidden) return;
      const names = control.name ? [...around, control.name] : around;
      visit(control, names.join(' '));
      for (const child of control.children) enter(child, names);
    };
    for (const top of Stage.root.children)
      for (const one of /^(ui|pop|top)$/.test(top.name) ? top.children : [top]) enter(one, []);
  }

  /** Where a finger reaches the control, if anywhere. */
  function reach(control: Control, key: string): Target | undefined {
    if (control.destroyed || !control.onStage) return undefined;
    const { width, height } = control;
    for (const [across, down] of [
      [0.5, 0.5],
      [random(), random()],
      [0.05, 0.95],
    ]) {
      const { x, y } = control.toStage(width * across, height * down);
      const inside = x >= 0 && y >= 0 && x < Stage.width && y < Stage.height;
      if (inside && control.contains(hitAt(x, y) ?? null)) return { control, key, x, y };
    }
    return undefined;
  }

  /** A control that can be reached, by chance and by its weight. */
  function choose(weightOf: (key: string) => number): Target | undefined {
    const all: { control: Control; key: string; place: number }[] = [];
    walk((control, key) => {
      const weight = control.takesTaps ? weightOf(key) : 0;
      if (weight) all.push({ control, key, place: -Math.log(1 - random()) / weight });
    });
    for (const { control, key } of all.sort((a, b) => a.place - b.place)) {
      const target = reach(control, key);
      if (target) return target;
    }
    return undefined;
  }

  const named = (name: RegExp) => choose((key) => Number(name.test(key)));
  const anywhere = (): Target => {
    const [x, y] = [random() * Stage.width, random() * Stage.height];
    return { control: Stage.root, key: 'anywhere', x, y };
  };

  function texts() {
    const all: Record<string, string[]> = {};
    walk((control, key) => {
      const { text } = control as { text?: unknown };
      if (text) all[key] = [...(all[key] ?? []), String(text)];
    });
    return all;
  }

  /** Toasts wait their turn, so they are counted as they are asked for. */
  let toasts = 0;
  const { showPrompt } = TipManager.install;
  TipManager.install.showPrompt = (value) => {
    toasts++;
    showPrompt.call(TipManager.install, value);
  };

  /** Changes with whatever a tap can bring about at once. */
  function impression() {
    let seen = '';
    walk((control, key) => {
      const { text = '', skin = '' } = control as { text?: string; skin?: string };
      seen += key + text + skin;
    });
    return `${wire.sent} ${toasts} ${Loader.isBusy}${seen}`;
  }

  // ── Time

  const breathe = () => new Promise((resolve) => setTimeout(resolve));

  async function arrive(always = false) {
    await wire.quiet(always);
    while (Loader.isBusy) await breathe();
    await wire.quiet();
  }

  async function pass(milliseconds: number) {
    for (let passed = 0; passed < milliseconds; passed += STEP) {
      await arrive();
      stepClocks(STEP);
    }
    await arrive();
    if (milliseconds >= RESTED) probe.rest?.();
  }

  // ── Fingers

  function note(deed: string) {
    memory.trail = [...memory.trail.slice(1 - TRAIL), deed];
  }

  const { report } = probe;
  probe.report = (fault) => {
    memory.way ??= memory.trail;
    report(fault);
  };

  function point(type: string, x: number, y: number) {
    const origin = Stage.root.node.toGlobal({ x, y });
    const [clientX, clientY] = [origin.x * Stage.scale, origin.y * Stage.scale];
    const mouse = { pointerId: 1, pointerType: 'mouse', isPrimary: true, bubbles: true };
    const buttons = Number(type !== 'pointerup');
    Stage.app.canvas.dispatchEvent(new PointerEvent(type, { ...mouse, buttons, clientX, clientY }));
  }

  function tap({ key, x, y }: Target) {
    note(key);
    memory.taps++;
    memory.tapped[key] = (memory.tapped[key] ?? 0) + 1;
    for (const name of shown()) memory.screens[name] = (memory.screens[name] ?? 0) + 1;
    point('pointerdown', x, y);
    point('pointerup', x, y);
  }

  function drag({ key, x, y }: Target) {
    const to = anywhere();
    note(`drag ${key}`);
    point('pointerdown', x, y);
    for (const part of [0.1, 0.4, 0.7, 1]) {
      point('pointermove', x + (to.x - x) * part, y + (to.y - y) * part);
      stepClocks(STEP);
    }
    point('pointerup', to.x, to.y);
  }

  /** Fills the text field that a tap has opened. */
  function write() {
    const field = document.activeElement;
    if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return;
    field.value = oneOf(WORDS);
    note(`write "${field.value.slice(0, 12)}"`);
    field.dispatchEvent(new InputEvent('input'));
    if (random() < 0.3) field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    field.blur();
  }

  /** Pays, or doesn't, on the host's page that a purchase has laid over the game. */
  async function checkOut() {
    const buttons = () => [
      ...(document.querySelector('iframe')?.contentDocument?.querySelectorAll('button') ?? []),
    ];
    if (!document.querySelector('iframe')) return;
    const choice = random();
    note('check out');
    while (document.querySelector('iframe')) {
      buttons()[Math.floor(choice * buttons().length)]?.click();
      await new Promise((resolve) => setTimeout(resolve, STEP));
    }
    await arrive(true);
  }

  /** The seldom tapped come first. What is everywhere, and what leads away, comes late. */
  function curiosity(key: string) {
    const isCommon = WAYS_OUT.test(key) || /^(topUI|bottomUI) |cell\d+$/.test(key);
    const weight = isCommon ? 0.1 : BUTTON.test(key) || /item\d+$/.test(key) ? 2 : 0.5;
    return weight / (1 + (memory.tapped[key] ?? 0)) ** 1.5;
  }

  /**
   * Taps and holds the request back. It `isDeed` where a button asked for one thing and its screen waits; one
   * that `locks` has disabled itself.
   */
  function tapAndHold(target: Target) {
    const { control, key } = target;
    const screens = shown();
    const request = wire.hold(() => tap(target));
    const stays = `${shown()}` === `${screens}` && (control.disabled || !!reach(control, key));
    return {
      ...request,
      locks: control.disabled,
      target,
      screens,
      isDeed: request.ids.length === 1 && stays && BUTTON.test(key),
    };
  }

  /**
   * Lets an answer find the player on another page, and tells what it opens there. Most pages stay open beneath the
   * top-ups, and hear it too.
   */
  async function answerElsewhere(screen: string, request: ReturnType<Wire['hold']>): Promise<string> {
    const elsewhere = screen === 'rechargeUI' ? 'mailUI' : 'rechargeUI';
    UIManager.open(elsewhere);
    await hand.settle();
    const before = layers();
    request.pass();
    await pass(LATE);
    const after = layers();
    const came = after.filter((name) => !before.includes(name));
    if (came.some((name) => DUE.includes(name))) return '';
    return came.join() || (after.includes(elsewhere) ? '' : 'what was beneath it');
  }

  /** A button whose request got no answer must still do something. */
  function expectAlive({ target: { control, key }, locks }: ReturnType<typeof tapAndHold>, after: string) {
    // Some cool-downs go by the server's clock. The next answer sets it right again.
    GameConfig.setSeverTime(GameConfig.severTime + GIVEN_UP / 1000);
    const again = reach(control, key);
    const look = impression();
    if (again) tap(again);
    const isDead = again ? impression() === look : locks && control.onStage && control.disabled;
    if (isDead && !SPENT.test(key)) probe.report(`"${key}" is dead after ${after}`);
  }

  /** The first request of each button is refused, some by a server that says nothing. */
  async function tapOnce(target: Target) {
    const request = tapAndHold(target);
    const isSpared = memory.refused.includes(target.key) || NEVER_REFUSED.includes(request.ids[0]);
    if (!request.isDeed || isSpared) return request.pass();
    const isSilent = random() < 0.5;
    note(`refuse ${request.ids}${isSilent ? ' in silence' : ''}`);
    memory.refused.push(target.key);
    if (!isSilent) request.refuse();
    await pass(GIVEN_UP);
    if (`${shown()}` === `${request.screens}`) expectAlive(request, 'a refusal');
  }

  async function act() {
    const target = (random() < 0.96 && choose(curiosity)) || anywhere();
    const manner = random();
    if (manner < 0.06) drag(target);
    else if (manner > 0.25) await tapOnce(target);
    else {
      tap(target);
      // Faster than any answer: the same place again, or another control.
      tap((manner < 0.15 && choose(curiosity)) || target);
    }
    write();
    await checkOut();
    await pass(oneOf(PAUSES));
    traceMisfits(Stage.root);
  }

  const isHome = () => !shown().length && !SceneModel.install.onBattlefield && !!named(/\bbtn_zc$/);

  /** The run needs its page: whatever would load it anew is a fault. */
  const leaving = (event: Event) => {
    event.preventDefault();
    probe.report(`The page loads anew: ${new Error().stack}`);
  };
  navigation.addEventListener('navigate', leaving);

  /** The news that a command to move the clock brings. */
  let clockMoved: Promise<void> | undefined;
  /** The request that went down with the connection. */
  let lost: ReturnType<typeof tapAndHold> | undefined;

  const hand = {
    end: () => navigation.removeEventListener('navigate', leaving),
    memory,
    pass,
    note,
    allScreens: () => [...UIManager.classes.keys()] as string[],

    seed(seed: number) {
      state = seed;
      memory.way = undefined;
    },

    /** To be called before a command moves the clock. */
    expectNewTime() {
      clockMoved = wire.clockMoved();
    },

    /** Lets what a developer command has sent come in, and its screen make its entrance. */
    async settle() {
      await clockMoved;
      await arrive(true);
      await breathe();
      await pass(400);
    },

    async play(taps: number) {
      walk((control, key) => {
        if (control.takesTaps && BUTTON.test(key)) memory.tapped[key] ??= 0;
      }, true);
      for (const end = memory.taps + taps; memory.taps < end && wire.isUp; ) await act();
    },

    /**
     * Taps each control twice in the same place that a screen shows, and those of the tabs and pop-ups that it leads
     * to, unless they belong to one of the `others`; in a second round the first answer is late. Tells what the second
     * tap asked for where something else had come under the finger, and in a third round what a late answer opened where
     * the player no longer was. `opens` are the developer commands for a screen that doesn't open by its name.
     */
    async tapTwice(screen: string, others: readonly string[], opens?: string[]): Promise<string[]> {
      const found: string[] = [];
      const isOwn = (key: string) =>
        key.startsWith(`${screen} `) || ![...PASSING, ...FRAME, ...others].includes(key.split(' ')[0]);
      /** Taps that lead to what the screen doesn't show at first. */
      const ways: string[][] = [[]];
      const met = new Set<string>();
      /** Whether something shows that no way has led to before. */
      const meet = () => {
        const before = met.size;
        walk((control, key) => control.takesTaps && isOwn(key) && reach(control, key) && met.add(key));
        return met.size > before;
      };
      const enter = async (way: string[]) => {
        await checkOut();
        // A battle has to be fought to its end, and the battlefield to be left: its duels need its own screen.
        if (UIManager.isShow('battleUI') || hand.isOnBattlefield) await hand.goHome();
        UIManager.clearModuleName();
        if (!opens) UIManager.open(screen);
        for (const body of opens ?? []) await fetch(DEVELOPER, { method: 'POST', body });
        await hand.settle();
        for (const step of way) {
          const next = choose((key) => Number(key === step));
          if (!next) return false;
          tap(next);
          await hand.settle();
        }
        return true;
      };
      for (const delay of [0, LATE, AWAY]) {
        const known = new Set<string>();
        const slow = new Set<string>();
        for (const way of ways) {
          for (let count = 0; count < MOST_CONTROLS; count++) {
            if (!(await enter(way))) break;
            meet();
            const target = choose((key) => Number(isOwn(key) && !known.has(key)));
            if (!target) break;
            const start = performance.now();
            const first = wire.hold(() => tap(target));
            if (delay && !first.ids.length) {
              known.add(target.key);
              continue;
            }
            if (delay === AWAY) {
              known.add(target.key);
              const opened = await answerElsewhere(screen, first);
              if (opened) found.push(`${target.key}, answered on another page, opens ${opened}`);
              continue;
            }
            await new Promise((resolve) => setTimeout(resolve, delay));
            // What the tap itself has brought, the player has seen by then, also a button that rests until the answer.
            const seen = new Set<Control | undefined>();
            if (delay) {
              seen.add(hitAt(target.x, target.y));
              walk((control) => control.resting && seen.add(control));
            }
            first.pass();
            await pass(STEP);
            if (way.length < DEEPEST && meet()) ways.push([...way, target.key]);
            // What is opened for the first time may take longer than a hasty finger waits.
            const isSlow = performance.now() - start > delay + HASTY;
            if (isSlow && !slow.has(target.key)) {
              slow.add(target.key);
              continue;
            }
            known.add(target.key);
            const hit = hitAt(target.x, target.y);
            if (isSlow || !hit || seen.has(hit) || target.control.contains(hit)) continue;
            const second = wire.hold(() => tap(target));
            if (second.ids.length)
              found.push(
                `${target.key}, ${delay} ms later ${hit.name} of ${hit.parent?.name}: ${second.ids}`,
              );
          }
        }
      }
      return found;
    },

    /** Finds the way back to the main screen, by taps alone. */
    async goHome(): Promise<boolean> {
      const tried: Record<string, number> = {};
      for (let tries = 0; tries < MOST_TRIES; tries++) {
        if (isHome()) return true;
        if (!wire.isUp) throw new Error('The connection has ended by itself');
        const wayOut = choose((key) => Number(WAYS_OUT.test(key)) / (1 + (tried[key] ?? 0)) ** 4);
        const isNew = wayOut && (tried[wayOut.key] ?? 0) < 3;
        const target = isNew || random() < 0.6 ? wayOut : choose((key) => 1 / (1 + (tried[key] ?? 0)) ** 2);
        if (target) tried[target.key] = (tried[target.key] ?? 0) + 1;
        tap(target ?? anywhere());
        await pass(isNew ? 250 : 1000);
        await breathe();
      }
      probe.report(
        `There is no way back to the main screen from: ${shown().join(', ') || 'no screen at all'}`,
      );
      return false;
    },

    /** Taps until a request leaves, which is lost with the connection. Its alert is dismissed, and must return. */
    async cut(sockets: Parameters<Wire['cut']>[0]) {
      lost = undefined;
      for (let tries = 0; tries < 20 && !lost; tries++) {
        const request = tapAndHold(choose((key) => (BUTTON.test(key) ? curiosity(key) : 0)) ?? anywhere());
        if (request.isDeed) lost = request;
        else request.pass();
        await pass(STEP);
      }
      note(`cut ${sockets}`);
      await wire.cut(sockets);
      await pass(500);
      const cross = named(/^PromptUI .*btn_gb$/);
      if (!cross) return;
      tap(cross);
      await pass(GIVEN_UP);
    },

    /**
     * Agrees to the alert on a host that keeps the page, and waits until the player is back in the game. Without the
     * battle server the game's own may take them back to the old map, and then no alert comes.
     */
    async resume(login: string): Promise<boolean> {
      const alert = () => named(/^PromptUI .*btn_center$/);
      const end = Date.now() + GIVEN_UP;
      for (; !alert() && hand.isOnBattlefield && Date.now() < end; await breathe()) await pass(STEP);
      const agree = alert();
      if (!agree && session.isPlaying && !hand.isOnBattlefield) return true;
      if (!agree) {
        probe.report(`Nothing offers to connect again, on: ${shown().join(', ')}`);
        return false;
      }
      parseHref(login);
      const { partid } = GameConfig;
      GameConfig.partid = KEEPS_PAGE;
      tap(agree);
      GameConfig.partid = partid;
      const isBack = () => session.isPlaying && !UIManager.isShow('loadingUI');
      for (const end = Date.now() + 25_000; !isBack() && Date.now() < end; await breathe()) await pass(STEP);
      if (!isBack()) probe.report('The game does not come back after a cut connection');
      if (!lost || !isBack()) return isBack();
      await hand.settle();
      for (const name of lost.screens) if (probe.screens?.().includes(name)) UIManager.open(name);
      await hand.settle();
      await pass(GIVEN_UP);
      expectAlive(lost, 'a cut connection');
      return true;
    },

    get isOnBattlefield() {
      return SceneModel.install.onBattlefield;
    },

    /** What each of these screens reads when it is opened. */
    async read(screens: string[]) {
      const all: Record<string, string> = {};
      for (const name of screens) {
        UIManager.open(name);
        await hand.settle();
        await pass(1000);
        for (const [key, text] of Object.entries(texts()))
          if (key.startsWith(`${name} `)) all[key] = text.sort().join(' | ');
        for (const open of shown()) UIManager.hide(UIManager.nameOf(open)!);
      }
      return all;
    },
  };
  return hand;
}
