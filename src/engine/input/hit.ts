/**
 * Finds what a finger reaches. A tap goes to the topmost control that listens; plain pictures and labels let it
 * through to what lies below them in the same view. A screen, a pop-up or a page in a screen keeps what falls on any of
 * its visible controls, so that pages can lie over each other and nothing behind a pop-up is pressed by mistake.
 */
import { type Container, Point } from 'pixi.js';
import { type Control, controlOf, type HitArea } from '../controls/Control';
import { stageNode } from '../stageNode';

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A hit area that lets taps through where its hole is: a cover that leaves one button free. */
export function areaWithHole(area: Area, hole: Area): HitArea {
  return { contains: (x, y) => within(area, x, y) && !within(hole, x, y) };
}

/** A hit area around a drawing that is smaller than a fingertip. */
export function roomyArea({ width, height }: { width: number; height: number }, least = 64): HitArea {
  const x = Math.max(0, least - width) / 2;
  const y = Math.max(0, least - height) / 2;
  const area = { x: -x, y: -y, width: width + 2 * x, height: height + 2 * y };
  return { contains: (px, py) => within(area, px, py) };
}

const within = (area: Area, x: number, y: number) =>
  x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;

/** Whether something visible lies under the finger in the part that has been searched so far. */
let covered = false;

/** The control at a place of the stage; nothing where no control takes the tap. */
export function hitAt(x: number, y: number): Control | undefined {
  const root = controlOf(stageNode);
  covered = false;
  return root && search(root, new Point(x, y), false, false);
}

/** `place` is in the pixels of the control's parent. */
function search(control: Control, place: Point, inView: boolean, deafAround: boolean): Control | undefined {
  const { node, hitArea, mask } = control;
  const deaf = deafAround || control.disabled;
  if (!node.visible || (!control.mouseEnabled && !deaf)) return undefined;
  const here = node === stageNode ? place : inside(node, place);
  const { x, y } = here;
  if (hitArea && !hitArea.contains(x, y)) return undefined;
  if (control.clip && !control.spans(x, y)) return undefined;
  if (mask?.width && !mask.spans(...toArray(inside(mask.node, here)))) return undefined;

  const coveredAround = covered;
  covered = false;
  const closed = control.keepsTaps || (control.isView && !inView);
  for (let i = control.numChildren - 1; i >= 0; i--) {
    const found = search(control.children[i], here, inView || closed, deaf);
    if (found) return found;
  }
  const coveredHere = covered || control.covers(x, y);
  covered = coveredAround || coveredHere;
  if (deaf) return undefined;
  if (control.takesTaps && (coveredHere || hitArea || (!control.mouseThrough && control.spans(x, y))))
    return control;
  return closed && coveredHere ? control : undefined;
}

function inside(node: Container, place: Point): Point {
  node.updateLocalTransform();
  return node.localTransform.applyInverse(place, new Point());
}

const toArray = ({ x, y }: Point): [number, number] => [x, y];
