/*
 * Shows a ladder's current step beside the next one and lets the player climb it. A new place
 * enters through updateData, which stores it, redraws the lists and the buttons, and leaves the
 * rank to the subclass's drawPlace. A press goes through flushData, which calls upgrade only if
 * the function is open, a next step exists and the material suffices. Bag and level events redraw
 * just the count or the buttons from the stored place.
 */
import { UserModel } from '../../account/player/UserModel';
import type { Place, Skill } from '../../config/ladder';
import type { ScreenName } from '../../config/screens';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { TipManager } from '../../core/prompts/TipManager';
import { Screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import {
  nextCellUI,
  nowCellUI,
  rankTopCellUI,
  STARS,
  type skillUIUI,
} from '../../layouts/modules/companions';
import { materialLine, natureList, showTopForm } from './cells';
import { nextStepOf } from './dots';
import type { SkillPreview } from './SkillPreview';

type Barred = LayoutOf<typeof skillUIUI>;
/**
 * Just the controls that this class and its helpers touch, so that layouts which differ elsewhere
 * can share it.
 */
type Shared =
  | 'img_ymj'
  | 'box_after'
  | 'lb_bt1'
  | 'list_sx1'
  | 'list_sx2'
  | 'list_break'
  | 'spr_item'
  | 'lb_sl'
  | 'lb_hq'
  | 'btn_yl';

/** A tab on which a skill is raised step by step: the mount's skill, the wing's, and its sharpening. */
export abstract class SkillPage<V extends Pick<Barred, Shared> & Control> extends Screen<V> {
  buttons: readonly Control[] = [];
  private readonly _now = natureList(this.view.list_sx1, nowCellUI);
  private readonly _next = natureList(this.view.list_sx2, nextCellUI);
  private readonly _rankTop = natureList(this.view.list_break, rankTopCellUI);
  private readonly _showCount: (cost: number | undefined) => void;
  /** Nothing until the server has told it. */
  private _place: Place | undefined;

  constructor(
    view: V,
    container: Control,
    private readonly _skill: Skill,
    /** The tip at the top. */
    private readonly _atTheTop: number,
    /** Its row in the table of functions: it may open later than the screen, whose tab shows all the same. */
    private readonly _function: readonly [screen: ScreenName, sub: number],
    private readonly _Preview: new () => SkillPreview,
  ) {
    super(view, container);
    this._showCount = materialLine(view.spr_item, view, _skill.itemId);
    this.onTap(view.btn_yl, this._showPreview);
  }

  /** Writes the rank and how far it has come. */
  protected abstract drawPlace(place: Place, isTop: boolean): void;
  protected abstract upgrade(kind: number): void;

  protected override subscribe() {
    this.hear(EventEnum.OWNED_UPDATE, this.updateItem);
    this.hear(EventEnum.UPDATE_LV, this.drawButtons);
  }

  drawButtons() {
    // An unknown place doesn't count as the top, so until then only a closed function greys the
    // buttons.
    const isAtTop = !!this._place && !this._skill.ladder.after(this._place);
    const isOpen = UserModel.instance.checkFunctionOpenByName(...this._function, false);
    for (const button of this.buttons) button.gray = isAtTop || !isOpen;
  }

  override flushData(kind: number) {
    const { ladder, itemId, at } = this._skill;
    if (!this._place || !UserModel.instance.checkFunctionOpenByName(...this._function)) return;
    // The assertion on the cost holds because updateData stores only places that the table has.
    if (!ladder.after(this._place)) TipManager.install.showTip(this._atTheTop);
    else if (TipManager.checkGoods(itemId, at(this._place)!.cost)) this.upgrade(kind);
  }

  /** A place that the table lacks leaves the page as it is, with nothing to raise. */
  protected updateData(place: Place) {
    const { ladder, at } = this._skill;
    const [before, current] = [this._place, at(place)];
    // Stored before the drawing below, since drawButtons and updateItem read the field and not the
    // argument.
    this._place = current && place;
    if (!current) return;
    // The first place makes no sound, nor does a repeated one, as both give the same record. From
    // [2, 3] to [2, 4] the rank stays and 'upgrade' plays; from [2, 4] to [3, 0] it is 'success'.
    if (before && at(before) !== current)
      SoundManager.playCue(before[0] === place[0] ? 'upgrade' : 'success');
    const next = ladder.after(place);
    this._now.array = [...current.natures];
    this._next.array = [...((next && at(next)?.natures) ?? [])];
    // The last step of the current rank, not of the whole ladder: at [2, 4] it reads [2, topStep].
    this._rankTop.array = [...(at([place[0], ladder.topStep])?.natures ?? [])];
    showTopForm(this.view, !next);
    this.view.img_ymj.visible = !next;
    this.drawButtons();
    this.updateItem();
    this.drawPlace(place, !next);
  }

  private updateItem() {
    if (this._place) this._showCount(nextStepOf(this._skill, this._place).cost);
  }

  private _showPreview() {
    this.child(this._Preview).show();
  }
}

/**
 * The bar counts steps out of STARS, and at the top it gives way along with its label.
 */
export function showSteps({ pgb_jd, lb_tips1 }: Barred, step: number, isTop: boolean) {
  showProgress(pgb_jd, step, STARS);
  pgb_jd.visible = lb_tips1.visible = !isTop;
}
