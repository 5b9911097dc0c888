import { clamp } from '../../basics/numbers';
import type { Control, Touch } from '../../engine/controls/Control';
import type { Tab } from '../../engine/controls/Tab';
import { Handler } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';

/** Milliseconds for which taps on the stage are ignored: the tap that opened it is still bubbling there. */
const DEAF = 100;
/** The area of the page that it must stay within. */
const ROOM = { top: 112, bottom: 1082, middle: 360 };
const GAP = 4;

/**
 * A hidden box of a layout that opens over the rest, until the player taps elsewhere, or what it stands beside is
 * dragged away or gives its row to another item.
 */
export class PopBox {
  /** Stays when its row is given away: for lists that move on all the time. */
  staysOpen = false;
  private _around: Control[] = [];

  constructor(protected readonly box: Control) {
    box.mouseEnabled = true;
  }

  get isShow(): boolean {
    return this.box.visible;
  }

  show(beside?: Control) {
    this.hide();
    for (let one = beside?.parent; one; one = one.parent) {
      this._around.push(one.listen('scrollstart', this, this.hide));
      if (!this.staysOpen) one.listen('renewed', this, this.hide);
    }
    this.box.visible = true;
    this.box.parent?.setChildIndex(this.box, this.box.parent.numChildren - 1);
    timer.once(DEAF, this, this._hearStage);
  }

  hide() {
    this.box.visible = false;
    for (const one of this._around.splice(0)) {
      one.unlisten('scrollstart', this, this.hide);
      one.unlisten('renewed', this, this.hide);
    }
    timer.clear(this, this._hearStage);
    Stage.root.unlisten('tapWithin', this, this._tapped);
  }

  private _hearStage() {
    Stage.root.listen('tapWithin', this, this._tapped);
  }

  private _tapped({ target }: Touch) {
    if (!this.box.contains(target)) this.hide();
  }
}

/** Runs a `menu` of the kit: `actions` are its entries in their order, each given what the menu was opened for. */
export class PopMenu<Subject> extends PopBox {
  private _opened: { anchor: Control; subject: Subject } | undefined;

  constructor(
    box: Control,
    private readonly _entries: Tab,
    private _actions: readonly ((subject: Subject) => void)[],
  ) {
    super(box);
    _entries.selectHandler = Handler.create(this, this._choose);
  }

  /** For a menu whose entries differ from one subject to the next: it grows and shrinks with them. */
  offer(entries: readonly (readonly [label: string, action: (subject: Subject) => void])[]) {
    const { _entries: tab, box } = this;
    const growth = ((entries.length - tab.items.length) * (tab.height + tab.space)) / tab.items.length;
    tab.height += growth;
    box.height += growth;
    tab.labels = entries.map(([label]) => label).join();
    this._actions = entries.map(([, action]) => action);
  }

  /** Opens beside a control, towards the middle of the page; a second tap on the same control closes it. */
  swap(anchor: Control, subject: Subject) {
    if (this._opened?.anchor === anchor && this._opened.subject === subject) return this.hide();
    this.show(anchor);
    this._opened = { anchor, subject };
    const { box } = this;
    const corner = anchor.toStage(0, 0);
    const { x, y } = box.parent!.fromStage(corner.x, corner.y);
    box.x = x < ROOM.middle ? x + anchor.width + GAP : x - box.width - GAP;
    box.y = clamp(y, ROOM.top, ROOM.bottom - box.height);
  }

  override hide() {
    super.hide();
    this._opened = undefined;
    this._entries.selectedIndex = -1;
  }

  private _choose(index: number) {
    const opened = this._opened;
    if (!opened) return;
    this.hide();
    this._actions[index]?.(opened.subject);
  }
}
