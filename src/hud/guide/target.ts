/** Finds the control that a step of the guide points at, and measures it. */
import { findScreen } from '../../config/screens';
import { GuideStep, type GuideVo } from '../../config/tasks';
import { Layers } from '../../core/screens/Layers';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { hitAt } from '../../engine/input/hit';

/** Of a hole that a step places by an offset and gives no size. */
const USUAL = { width: 121, height: 50 };

export const isOnBar = ({ moudule }: GuideVo) => moudule === UIEnum.BOTTOMUI || moudule === UIEnum.TOPUI;

/** The view of the step's screen, while that is shown. */
export function viewOf(step: GuideVo): Control | undefined {
  if (isOnBar(step)) return Layers.popContainer.getChildByName(step.moudule);
  const name = findScreen(step.moudule)?.name;
  return name && UIManager.isShow(name) ? UIManager.allModuleInstance.get(name)?.getView() : undefined;
}

/**
 * The step's control in a view or in one of its pages, the outermost of that name, in a list that of the top row. Only
 * one that a finger can reach counts: a shield around any other would lock the game.
 */
export function targetIn(view: Control, step: GuideVo): Control | undefined {
  const seen = [view];
  for (const control of seen) {
    if (control.name === step.target && isInReach(control) && !isCovered(step, control, view)) return control;
    seen.push(...control.children.filter(({ visible }) => visible).sort((a, b) => a.y - b.y));
  }
}

function isInReach(control: Control): boolean {
  const middle = control.toStage(control.width / 2, control.height / 2);
  for (let one: Control | null = control; one; one = one.parent) {
    if (!one.visible || (!one.mouseEnabled && !one.resting)) return false;
    const { x, y } = one.fromStage(middle.x, middle.y);
    if (one.clip && !one.spans(x, y)) return false;
  }
  return control.width > 0;
}

/** Whether a page of the same screen lies over the control. What lies over the whole screen will pass. */
function isCovered(step: GuideVo, target: Control, view: Control): boolean {
  const { x, y, width, height } = holeOf(step, target, view);
  const middle = view.toStage(x + width / 2, y + height / 2);
  const hit = hitAt(middle.x, middle.y);
  return !!hit && view.contains(hit) && !target.contains(hit) && !hit.contains(target);
}

/** What a shield leaves free, in the view's pixels. The hand points at its middle. */
export function holeOf(step: GuideVo, target: Control, view: Control) {
  const [x = 0, y = 0, width = USUAL.width, height = USUAL.height] = step.offsets;
  const around = (cx: number, cy: number, w: number, h: number) => [
    cx - w / 2,
    cy - h / 2,
    cx + w / 2,
    cy + h / 2,
  ];
  let edges = [0, 0, target.width, target.height];
  if (step.id === GuideStep.CENTRED) edges = around(0, 0, target.width, target.height);
  else if (x || y) edges = around(x, y, width, height);

  const [from, to] = [0, 2].map((at) => {
    const corner = target.toStage(edges[at], edges[at + 1]);
    return view.fromStage(corner.x, corner.y);
  });
  return {
    x: Math.min(from.x, to.x),
    y: Math.min(from.y, to.y),
    width: Math.abs(to.x - from.x),
    height: Math.abs(to.y - from.y),
  };
}
