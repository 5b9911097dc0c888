/**
 * Finds what a finger reaches. A tap goes to the topmost control that listens; plain pictures and labels let it
 * through to what lies below them in the same view. A screen, a pop-up or a page in a screen keeps what falls on any of
 * its visible controls, so that pages can lie over each other and nothing behind a pop-up is pressed by mistake.
 * A control that is smaller than a fingertip also gets the taps that just miss it, unless they hit a neighbour.
 */
import { type Container, Point } from 'pixi.js';
import { type Control, controlOf, type HitArea } from '../controls/Control';
import { stageNode } from '../stageNode';

/** The width of a fingertip, in pixels of the stage. */
export const FINGERTIP = 64;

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

const within = (area: Area, x: number, y: number) =>
  x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;

/** Whether something visible lies under the finger in the part that has been searched so far. */
let covered = false;
/** The small control that the finger has missed by the least so far. */
let missed: { control: Control; by: number } | undefined;

/** The control at a place of the stage; nothing where no control takes the tap. */
export function hitAt(x: number, y: number): Control | undefined {
  const hit = exactlyAt(x, y);
  const near = missed?.control;
  if (!near || (hit && !hit.contains(near) && !isGround(hit))) return hit;
  const middle = near.toStage(near.width / 2, near.height / 2);
  const there = exactlyAt(middle.x, middle.y);
  return there && near.contains(there) ? near : hit;
}

/** Whether a control is so large that a small one may take near misses from it. */
const isGround = ({ width, height, isView }: Control) => isView || Math.min(width, height) >= 2 * FINGERTIP;

function exactlyAt(x: number, y: number): Control | undefined {
  missed = undefined;
  const root = controlOf(stageNode);
  covered = false;
  return root && search(root, new Point(x, y), false, false);
}

/** `place` is in the pixels of the control's parent. */
function search(control: Control, place: Point, inView: boolean, deafAround: boolean): Control | undefined {
  const { node, hitArea, mask } = control;
  const deaf = deafAround || control.isDeaf;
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
  if (control.takesTaps && !control.mouseThrough) noteMiss(control, x, y);
  return closed && coveredHere ? control : undefined;
}

/** Remembers a control when the place, in its own pixels, lies within a fingertip around its middle. */
function noteMiss(control: Control, x: number, y: number) {
  const { width, height } = control;
  if (!width || !height) return;
  const scale = scaleOnStage(control);
  const across = Math.abs(x - width / 2) * scale.x;
  const down = Math.abs(y - height / 2) * scale.y;
  const [wide, high] = [width * scale.x, height * scale.y];
  if (2 * across > Math.max(wide, FINGERTIP) || 2 * down > Math.max(high, FINGERTIP)) return;
  const by = Math.hypot(Math.max(0, across - wide / 2), Math.max(0, down - high / 2));
  if (!missed || by < missed.by) missed = { control, by };
}

/** How many pixels of the stage one of a control's own is wide and high. */
export function scaleOnStage(control: Control): Point {
  const scale = new Point(1, 1);
  for (let node: Container | null = control.node; node && node !== stageNode; node = node.parent)
    scale.set(Math.abs(scale.x * node.scale.x), Math.abs(scale.y * node.scale.y));
  return scale;
}

function inside(node: Container, place: Point): Point {
  node.updateLocalTransform();
  return node.localTransform.applyInverse(place, new Point());
}

const toArray = ({ x, y }: Point): [number, number] => [x, y];
