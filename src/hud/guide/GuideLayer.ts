import type { GuideVo } from '../../config/tasks';
import { Effect } from '../../core/effects/Effect';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { UIEnum } from '../../core/screens/UIEnum';
import type { Control } from '../../engine/controls/Control';
import { Sprite } from '../../engine/controls/Sprite';
import { areaWithHole } from '../../engine/input/hit';
import { holeOf } from './target';

const TAP_THE_HAND = 300;
/** The effect of a hand. */
const HAND = 'yindao';
const TASK_BOX = 'box_task';

/** Farther than any stage reaches beyond a screen. */
const EVERYWHERE = { x: -10_000, y: -10_000, width: 20_000, height: 20_000 };
/** The hand reaches this far below its fingertip and to its right; with less room it points from the other side. */
const ROOM = 120;

/** The hand that points at a control, and the unseen shield that leaves only that control to be tapped. */
export class GuideLayer extends Sprite {
  private readonly _hand = this.addChild(new Sprite());

  constructor() {
    super();
    this.name = 'guide_sprite';
    this._hand.mouseEnabled = false;
    this.listen('tap', this, this._tappedBeside);
  }

  /** Lies on top of a screen's view and points at a control in it. */
  point(step: GuideVo, view: Control, target: Control) {
    const hole = holeOf(step, target, view);
    const [x, y] = [hole.x + hole.width / 2, hole.y + hole.height / 2];
    this._hand.name = `step${step.id}`;
    this._hand.pos(x, y);
    this._hand.scaleX = x + ROOM > view.width ? -1 : 1;
    this._hand.scaleY = y + ROOM > floorOf(view) ? -1 : 1;
    // The task box shows a hand of its own when its task is done.
    Effect.toggleEffect(HAND, this._hand, !target.children.some(({ name }) => name.includes(HAND)));
    this.hitArea = areaWithHole(EVERYWHERE, hole);
    this.mouseEnabled = !!step.shield;
    showTaskHand(target.name === TASK_BOX);
    view.addChild(this);
  }

  takeOff() {
    Effect.removeEffect(HAND, this._hand);
    this.removeSelf();
    showTaskHand(true);
  }

  private _tappedBeside() {
    TipManager.install.showTip(TAP_THE_HAND);
  }
}

const bar = () =>
  Layers.popContainer.getChildByName<Control & { [TASK_BOX]?: Control; img_bt1?: Control }>(UIEnum.BOTTOMUI);

/** How far down a hand is seen: the bar's tabs lie over the pages. */
function floorOf(view: Control): number {
  const tab = view.parent === Layers.uiContainer && bar()?.img_bt1;
  return tab ? view.fromStage(0, tab.toStage(0, 0).y).y : view.height;
}

/** The task box points at itself when its task is done. There are never two hands. */
function showTaskHand(isShown: boolean) {
  for (const child of bar()?.[TASK_BOX]?.children ?? [])
    if (child.name.includes(HAND)) child.visible = isShown;
}
