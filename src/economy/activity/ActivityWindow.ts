import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { Layers } from '../../core/screens/Layers';
import { rowOf, rows } from '../../core/screens/rows';
import { Screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import type { UIBase } from '../../core/screens/UIBase';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { activityTabUI, type activityWindow } from '../../layouts/activity/parts';
import { Rqst14301, type Rspd10704, Rspd14301 } from '../../protocol/activities';
import type { StruckActivityList } from '../../protocol/records';
import { ActivityModel } from './ActivityModel';
import { isOpening, type PageClass, pageOf } from './activityPages';

type Frame = ReturnType<typeof activityWindow>;

/** Milliseconds in which an arrow moves the strip by a tab. */
const GLIDE = 160;

const model = ActivityModel.instance;

const sortKey = (entry: StruckActivityList) =>
  (isOpening(entry) ? model.rank : model.config).get(entry.id)?.sort ?? 0;

/** A strip of the activities that the server lists, over the page of the chosen one. */
export abstract class ActivityWindow extends Screen<LayoutOf<Frame> & Control> {
  override showBg = true;
  private readonly _pages = new Map<PageClass, UIBase>();
  private readonly _strip = rows(
    this.view.list,
    rowOf(activityTabUI, (cell, entry: StruckActivityList) => this.updateItem(cell, entry)),
  );
  private _currentMdr: UIBase | undefined;
  private _chosen: StruckActivityList | undefined;
  /** The activity to open with the next list; 0 for none. */
  private _jumpIdx = 0;

  /** `_paid` are the ids that a channel without payment doesn't show. */
  constructor(
    frame: Frame,
    private readonly _listType: number,
    private readonly _paid: readonly number[],
  ) {
    super(build(frame), Layers.uiContainer);
    this.onTap(this.view.btn_zuo, this._scroll, -1);
    this.onTap(this.view.btn_you, this._scroll, 1);
  }

  override jump(id: number) {
    this._jumpIdx = id;
    if (this.isShow) this._ask();
    else this.show();
  }

  protected override subscribe() {
    this._chosen = undefined;
    this.hear(EventEnum.ACTIVITY_INFO, this._listed);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    // At midnight activities begin and end, and the pages that stay count anew.
    this.keepAsking(this._ask);
  }

  /** The tabs to show, in their order. One that this client has no page for is left out. */
  getList(entries: readonly StruckActivityList[]): StruckActivityList[] {
    const { closePay } = GameConfig.argsformat;
    return entries
      .filter((entry) => pageOf(entry) && !(closePay && this._paid.includes(entry.id)))
      .sort((a, b) => sortKey(a) - sortKey(b) || a.id - b.id);
  }

  private _ask() {
    new Rqst14301(this._listType).send();
  }

  private _listed(rspd: Rspd14301 | Rspd10704) {
    if (!(rspd instanceof Rspd14301) || rspd.type !== this._listType) return;
    const list = this.getList(rspd.list);
    const wanted = this._jumpIdx || this._chosen?.id;
    const index = Math.max(
      0,
      list.findIndex(({ id }) => id === wanted),
    );
    const entry = list[index];
    // With another end it has begun anew.
    const isSame = !!entry && entry.id === this._chosen?.id && entry.time === this._chosen.time;
    const isKept = isSame && !this._jumpIdx;
    this._jumpIdx = 0;
    this._clearDotsBut(list);
    this._strip.array = list;
    this.view.btn_zuo.visible = this.view.btn_you.visible = list.length > this._strip.repeatX;
    // The page that the player is on asks anew and stays as it is, with its pop-ups.
    if (isKept) return this._show(entry);
    this._strip.scrollTo(index);
    this.itemHandler(entry);
  }

  /** An activity that has ended, or that this channel doesn't show, has no page that could put its dot out. */
  private _clearDotsBut(list: readonly StruckActivityList[]) {
    for (const id of model.config.keys())
      if (!list.some((entry) => entry.id === id)) UserModel.instance.updateReddotStatus(this.name, id, 0);
  }

  /** A tap begins even the same page anew. */
  private itemHandler(entry: StruckActivityList | undefined) {
    this._currentMdr?.hide();
    this._show(entry);
  }

  /** A page asks at every `show`. */
  private _show(entry: StruckActivityList | undefined) {
    this._chosen = entry;
    this._strip.refresh();
    const Page = entry && pageOf(entry)?.Page;
    if (!Page) return;
    this._currentMdr = this._pages.get(Page) ?? new Page(this.view);
    this._pages.set(Page, this._currentMdr);
    model._activeId = entry.id;
    model._activeEnd = entry.time;
    this._currentMdr.show();
  }

  private updateItem(cell: LayoutOf<typeof activityTabUI>, entry: StruckActivityList) {
    const { skin = '', label = '' } = pageOf(entry)?.tab.props ?? {};
    cell.img_btn.skin = skin;
    cell.img_btn.label = label;
    cell.img_xzk.visible = entry === this._chosen;
    this.onTap(cell.img_btn, this.itemHandler, entry);
    // One of its pages has a button of its own, which leads here before the window's is there.
    const user = UserModel.instance;
    const { id = 0 } = user.functionByModule.get(this.name) ?? {};
    showDot(cell.img_btn, user.readReddot(id, entry.id));
  }

  private updateRedDot(module: string) {
    if (module === this.name) this._strip.refresh();
  }

  private _scroll(by: number) {
    this._strip.scrollTo(Math.max(0, this._strip.startIndex + by), GLIDE);
  }
}
