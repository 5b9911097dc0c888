import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Method } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import type { Entry } from '../../formats/layout';
import type { InTurn } from '../../formats/message';
import { EventEnum } from '../EventEnum';
import { type ArgsOf, type EventName, MessageManager } from '../MessageManager';
import { informed } from '../net/firstAnswers';
import { Turns } from '../net/Turns';
import { suspense } from '../prompts/suspense';
import { Layers } from './Layers';
import { UIBase } from './UIBase';

/** The buttons that close a screen: a page's way back and a pop-up's corner. */
const CLOSERS = ['btn_return', 'btn_gb'];

/** A screen that is built from a layout. What it starts with `hear` and `every` ends when it hides. */
export abstract class Screen<View extends Control = Control> extends UIBase {
  private readonly _endings: (() => void)[] = [];
  private _movedTo: unknown;

  constructor(
    readonly view: View,
    container: Control,
  ) {
    super(container);
    view.listen('removed', this, this._stopListening);
    for (const name of CLOSERS)
      (view as unknown as Record<string, Control | undefined>)[name]?.listen('tap', this, this.hide);
  }

  override getView(): View {
    return this.view;
  }

  /** Listens to an event until the screen hides. Call it in `subscribe`. */
  protected hear<K extends EventName>(type: K, method: Method<this, [], ArgsOf<K>>) {
    MessageManager.on(type, this, method);
    this._endings.push(() => MessageManager.off(type, this, method));
  }

  /**
   * Asks the server now, on each new day, after a payment, when the player's level or VIP level rises, and when the page
   * comes back from under another one or from a fight, until the screen hides. Call it in `subscribe`. Not for what
   * would take back a choice that the player is just making.
   */
  protected keepAsking(ask: Method<this, [], []>) {
    let wasCovered = false;
    // A payment may raise the VIP level too: one question is enough. A draw that brings a level is watched to its end.
    const askAgain = () => suspense.after(() => this.isShow && timer.callLater(this, ask));
    this._endings.push(() => timer.clear(this, ask));
    for (const event of [EventEnum.NEW_DAY, EventEnum.PAID, EventEnum.UPDATE_LV, EventEnum.UPDATE_VIP])
      this.hear(event, askAgain);
    this.hear(EventEnum.SHOW, (other) => {
      wasCovered ||= other.isFullScreen && !other.getView().contains(this.view);
    });
    // A page that this one has replaced closes too.
    this.hear(EventEnum.HIDE, (other) => {
      if (!wasCovered || !other.isFullScreen || !this.isTopPage) return;
      wasCovered = false;
      askAgain();
    });
    ask.call(this);
  }

  /** Runs a method once no other page lies over this one, for what the player should be there to see. */
  protected whenSeen(method: Method<this, [], []>) {
    if (this.isTopPage) return method.call(this);
    const look = () => {
      if (!this.isTopPage) return;
      MessageManager.off(EventEnum.HIDE, this, look);
      method.call(this);
    };
    this.hear(EventEnum.HIDE, look);
  }

  /** Moves to where each opening begins, and later only to another place: else the player's own choice stands. */
  protected moveOnce(place: unknown, move: () => void) {
    if (place === this._movedTo) return;
    this._movedTo = place;
    move();
  }

  /** Runs a method every so many milliseconds until the screen hides. */
  protected every(interval: number, method: Method<this, [], []>) {
    timer.loop(interval, this, method);
    this._endings.push(() => timer.clear(this, method));
  }

  /** Runs a method at every tap on a control, with these arguments only. Another call for it replaces the first. */
  protected onTap<Bound extends unknown[] = []>(
    control: Control,
    method: Method<this, NoInfer<Bound>, []>,
    ...bound: Bound
  ) {
    control.listen('tap', this, this._run, [() => method.apply(this, bound as [...Bound, ...[]])]);
  }

  /**
   * Lets buttons rest while one of these requests is under way, which are declared `inTurn`: what they would do next is
   * known with the answer. Call it in `subscribe`. `refused` runs when such a request gets no answer.
   */
  protected restDuring(
    requests: readonly InTurn[],
    buttons: readonly Control[] | (() => readonly Control[]),
    refused?: Method<this, [], []>,
  ) {
    // Rows are drawn anew meanwhile: those that rest are remembered.
    let resting: readonly Control[] = [];
    const show = (isWaiting = Turns.isUnderWay(...requests)) => {
      for (const button of resting) button.resting = false;
      resting = !isWaiting ? [] : typeof buttons === 'function' ? buttons() : buttons;
      for (const button of resting) button.resting = true;
    };
    const changed = (id: number, answered = true) => {
      if (!requests.some((request) => request.id === id)) return;
      show();
      if (!answered) refused?.call(this);
    };
    this.hear(EventEnum.TURN_BEGAN, changed);
    this.hear(EventEnum.TURN_ENDED, changed);
    this._endings.push(() => show(false));
    show();
  }

  /**
   * Lets buttons rest at the first opening after a login, until the answers to what the screen asks there: before, they
   * would speak of what it doesn't know yet. Call it in `subscribe`, before it asks.
   */
  protected restAtFirst(...buttons: readonly Control[]) {
    const rest = (rests: boolean) => {
      for (const button of buttons) button.resting = rests;
    };
    this.hear(EventEnum.FIRST_ANSWERS, (screen, areDue) => {
      if (screen !== this || informed.has(this)) return;
      rest(areDue);
      if (!areDue) informed.add(this);
    });
    this._endings.push(() => rest(false));
  }

  private _run(action: () => unknown) {
    action();
  }

  private _stopListening() {
    this._movedTo = undefined;
    for (const end of this._endings.splice(0)) end();
  }
}

/**
 * The base class of a screen with this layout: `class MailModule extends screen(mailUIUI)`. A pop-up lies among the
 * pop-ups and a page among the pages, unless the constructor is given another place: a tab's page gets its screen's view.
 */
export function screen<const E extends Entry>(
  entry: E,
): new (
  container?: Control,
) => Screen<LayoutOf<E> & Control> {
  return class extends Screen<LayoutOf<E> & Control> {
    constructor(container: Control = entry.type === 'Dialog' ? Layers.popContainer : Layers.uiContainer) {
      super(build(entry) as LayoutOf<E> & Control, container);
    }
  };
}
