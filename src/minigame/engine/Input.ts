/**
 * Input as named actions: held now, pressed in this frame, released in this frame. Touch, mouse and pen are all the
 * action "click" and one point in game pixels.
 */
import type { Screen } from './Screen';

const KEYS: Record<string, string> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
  Enter: 'enter',
};

type Change = 'press' | 'move' | 'release' | 'cancel';

export class Input {
  readonly point = { x: 0, y: 0 };
  /** Whether the device has touch input. */
  mobile = false;
  private readonly _held = new Set<string>();
  private readonly _pressed = new Set<string>();
  private readonly _released = new Set<string>();
  private readonly _touches: { change: Change; x: number; y: number }[] = [];
  private _finger = -1;

  constructor(private readonly _screen: Screen) {}

  attach(canvas: HTMLCanvasElement) {
    this.mobile = matchMedia('(pointer: coarse)').matches;
    canvas.addEventListener('pointerdown', (event) => {
      // A second thumb that comes before the first has left ends the first one's tap and begins its own.
      if (this._finger !== -1 && this._finger !== event.pointerId) this._touch('release');
      this._finger = event.pointerId;
      canvas.setPointerCapture(event.pointerId);
      this._touch('press', event);
    });
    canvas.addEventListener('pointermove', (event) => {
      if (this._finger === -1 || this._finger === event.pointerId) this._touch('move', event);
    });
    const lift = (change: Change) => (event: PointerEvent) => {
      if (this._finger !== event.pointerId) return;
      this._finger = -1;
      this._touch(change, event);
    };
    canvas.addEventListener('pointerup', lift('release'));
    canvas.addEventListener('pointercancel', lift('cancel'));
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    addEventListener('keydown', (event) => {
      const action = KEYS[event.key];
      if (!action) return;
      event.preventDefault();
      if (!event.repeat) this.press(action);
    });
    addEventListener('keyup', (event) => KEYS[event.key] && this.release(KEYS[event.key]));
    addEventListener('blur', () => this._held.clear());
  }

  held(action: string): boolean {
    return this._held.has(action);
  }

  pressed(action: string): boolean {
    return this._pressed.has(action);
  }

  released(action: string): boolean {
    return this._released.has(action);
  }

  press(action: string) {
    this._held.add(action);
    this._pressed.add(action);
  }

  release(action: string) {
    if (this._held.delete(action)) this._released.add(action);
  }

  /** Forgets all that is held or was just pressed, so that the next level doesn't hear of it. */
  clear() {
    this._touches.length = 0;
    this._held.clear();
    this.endFrame();
  }

  /**
   * Takes what the finger did since the last frame, but never more than one press or release: a swipe that began
   * and ended between two frames still has its two ends.
   */
  beginFrame() {
    const touches = this._touches;
    let taken = 0;
    while (taken < touches.length) {
      const { change, x, y } = touches[taken++];
      this.point.x = x;
      this.point.y = y;
      if (change === 'press') this.press('click');
      else if (change === 'release') this.release('click');
      else if (change === 'cancel') this._held.delete('click');
      if (change !== 'move') break;
    }
    if (taken) touches.splice(0, taken);
  }

  endFrame() {
    this._pressed.clear();
    this._released.clear();
  }

  private _touch(change: Change, event?: PointerEvent) {
    const { zoom, left, upper } = this._screen;
    const last = this._touches.at(-1) ?? this.point;
    const x = event ? (event.clientX - left) / zoom : last.x;
    const y = event ? event.clientY / zoom + upper : last.y;
    this._touches.push({ change, x, y });
  }
}
