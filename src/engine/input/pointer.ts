/**
 * Touch and mouse input: positions, drag followers, and which presses count as taps. Several controls may follow one
 * pointer; the first to capture it keeps it, and its release is then no tap.
 */
import { type FederatedPointerEvent, type FederatedWheelEvent, Point, type PointData } from 'pixi.js';
import { type Control, controlOf, type Touch } from '../controls/Control';
import { stageNode } from '../stageNode';
import { stageSize } from '../stageSize';
import { type Aim, isHasty } from './haste';

/** How far a finger may stray and still mean a tap, in design pixels. */
export const SLOP = 10;

/** Height of a line, for wheels that count in lines. */
const WHEEL_LINE = 40;

/** A pressed finger in stage pixels. */
export interface Finger {
  readonly startX: number;
  readonly startY: number;
  x: number;
  y: number;
  /** Milliseconds on the clock of the events. */
  time: number;
}

export interface Follower {
  /** Inner controls are asked before those around them. */
  readonly control: Control;
  move(finger: Finger): void;
  /** `lost`: another follower took the finger, or the system did. */
  end(finger: Finger, lost: boolean): void;
}

export interface Press {
  finger: Finger;
  aim: Aim;
  target: Control | undefined;
  followers: Follower[];
  owner?: Follower;
  isCancelled?: boolean;
  ended?: boolean;
}

/** Active and just released presses, by pointer id. */
const presses = new Map<number, Press>();
const last = new Point();
let latest: Press | undefined;
let tapping: Press | undefined;
let hearing = false;

export const pointer = {
  /** The latest place of the mouse or a finger on the stage. */
  get x(): number {
    return last.x;
  },
  get y(): number {
    return last.y;
  },

  /** The same place in a control's own pixels. */
  on(control: Control): PointData {
    return control.fromStage(last.x, last.y);
  },

  /** Follows the pressed pointer until its release. False when another follower has captured it. */
  follow(follower: Follower): boolean {
    if (!latest || latest.ended || latest.owner) return false;
    // A finger that moves the follower keeps it, one that only rests on it gives way.
    if (pointer.hasCaptured(follower)) return false;
    pointer.unfollow(follower);
    const { followers } = latest;
    const around = followers.findIndex((other) => other.control.contains(follower.control));
    followers.splice(around < 0 ? followers.length : around, 0, follower);
    return true;
  },

  /** Follows the pressed pointer even when it is captured. False when it has been released. */
  join(follower: Follower): boolean {
    if (!latest || latest.ended) return false;
    if (!latest.followers.includes(follower)) latest.followers.push(follower);
    pointer.capture(follower);
    return true;
  },

  /** Whether a finger is on the stage. */
  get isPressed(): boolean {
    return [...presses.values()].some(({ ended }) => !ended);
  },

  /** The innermost control that the latest press hit. */
  get pressed(): Control | null {
    return latest?.target ?? null;
  },

  /** The press whose tap is being answered just now. */
  get tapping(): Press | undefined {
    return tapping;
  },

  /** Captures the pointer for a follower, unless another was first. */
  capture(follower: Follower) {
    const press = pressOf(follower);
    if (!press || press.owner) return;
    press.owner = follower;
    const others = press.followers.filter((one) => one !== follower);
    press.followers = [follower];
    for (const other of others) other.end(press.finger, true);
    // What the other fingers hold may move away beneath them.
    for (const other of presses.values()) if (other !== press) other.isCancelled = true;
  },

  /** Whether the follower has captured the pointer. */
  hasCaptured(follower: Follower): boolean {
    return pressOf(follower)?.owner === follower;
  },

  unfollow(follower: Follower) {
    const press = pressOf(follower);
    if (press) press.followers = press.followers.filter((one) => one !== follower);
  },

  /** Cancels the tap of this press and releases the button under it. */
  cancelTap(follower: Follower) {
    const press = pressOf(follower);
    if (!press || press.isCancelled) return;
    press.isCancelled = true;
    const { target, finger } = press;
    if (!target) return;
    const touch: Touch = { target, x: finger.x, y: finger.y, stop() {} };
    for (let one: Control | null = target; one; one = one.parent) one.notify('leave', touch);
  },
};

function pressOf(follower: Follower): Press | undefined {
  for (const press of presses.values()) if (press.followers.includes(follower)) return press;
  return undefined;
}

stageNode.eventMode = 'static';

stageNode.on('pointerdowncapture', (event: FederatedPointerEvent) => {
  if (event.button > 0) {
    // The other buttons of a mouse press nothing.
    event.stopImmediatePropagation();
    return;
  }
  if (!hearing) hear();
  const { x, y } = stageNode.toLocal(event.global, undefined, last);
  const time = (event.nativeEvent as PointerEvent).timeStamp;
  const target = controlOf(event.target);
  for (const [id, press] of presses) if (press.ended) presses.delete(id);
  latest = {
    finger: { startX: x, startY: y, x, y, time },
    aim: { target, x, y, time },
    target,
    followers: [],
    isCancelled: !event.isPrimary && [...presses.values()].some(({ owner, ended }) => owner && !ended),
  };
  presses.set(event.pointerId, latest);
});

stageNode.on('pointertapcapture', (event: FederatedPointerEvent) => {
  const press = presses.get(event.pointerId);
  if (!press || press.isCancelled || event.button > 0 || slidOff(press, event) || isHasty(press.aim))
    return event.stopImmediatePropagation();
  tapping = press;
  queueMicrotask(() => {
    if (tapping === press) tapping = undefined;
  });
});

/** A press that slid off its target is no tap, not even for a common ancestor. */
function slidOff({ target, finger }: Press, event: FederatedPointerEvent): boolean {
  if (target === controlOf(event.target)) return false;
  const { x, y } = stageNode.toLocal(event.global);
  return Math.hypot(x - finger.startX, y - finger.startY) > SLOP;
}

stageNode.on('wheel', (event: FederatedWheelEvent) => {
  const delta = wheelWay(event, event.deltaY || event.deltaX);
  for (let one = controlOf(event.target) ?? null; one; one = one.parent) one.notify('wheel', delta);
});

/** A turn of the wheel in design pixels. */
export function wheelWay({ deltaMode }: FederatedWheelEvent, delta: number): number {
  if (deltaMode === 0) return delta / stageSize.scale;
  return delta * (deltaMode === 1 ? WHEEL_LINE : stageSize.height);
}

/** Listens on the window, since a pointer may leave the canvas. */
function hear() {
  hearing = true;
  window.addEventListener('pointermove', move, true);
  window.addEventListener('pointerup', end, true);
  window.addEventListener('pointercancel', end, true);
}

function move(event: PointerEvent) {
  last.set(event.clientX / stageSize.scale - stageNode.x, event.clientY / stageSize.scale - stageNode.y);
  const press = presses.get(event.pointerId);
  if (!press?.followers.length) return;
  if (event.pointerType === 'mouse' && !event.buttons) {
    // The mouse button was released outside the page.
    end(event);
    return;
  }
  follow(press, event);
  // A screen may be gone while the finger is still on it.
  for (const follower of [...press.followers])
    if (press.followers.includes(follower) && !follower.control.destroyed) follower.move(press.finger);
}

function end(event: PointerEvent) {
  const press = presses.get(event.pointerId);
  if (!press || press.ended) return;
  press.ended = true;
  if (event.type === 'pointerup') follow(press, event);
  const { followers } = press;
  press.followers = [];
  for (const follower of followers) follower.end(press.finger, event.type === 'pointercancel');
}

function follow({ finger }: Press, event: PointerEvent) {
  finger.x = event.clientX / stageSize.scale - stageNode.x;
  finger.y = event.clientY / stageSize.scale - stageNode.y;
  finger.time = event.timeStamp;
}
