/** Finds what a phone shows too small: texts that can't be read, and controls that a finger can't be sure to hit. */
import type { Control } from '../controls/Control';
import { Label } from '../controls/Label';
import { List } from '../controls/List';
import { RichText } from '../controls/RichText';
import { FINGERTIP, hitAt, scaleOnStage } from '../input/hit';

/** In pixels of a layout. */
const MIN_TEXT_SIZE = 20;
/** Pixels between the places at which a tap is tried. */
const STEP = 2;

/**
 * A line for each offender in a control, which names the controls around it. `unit` is the scale at which whole screens
 * are drawn on this stage.
 */
export function tooSmall(control: Control, unit: number, around = ''): string[] {
  if (!control.visible || !control.alpha) return [];
  const path = `${around} ${control.name}`.trim();
  const own = [smallText(control, unit), smallArea(control, unit)].flatMap((fault) =>
    fault ? `${path}: ${fault}` : [],
  );
  return [...own, ...control.children.flatMap((child) => tooSmall(child, unit, path))];
}

function smallText(control: Control, unit: number): string {
  if (!(control instanceof Label || control instanceof RichText)) return '';
  const text = control instanceof RichText ? control.innerHTML : control.text;
  const size = Math.round((control.fontSize * scaleOnStage(control).y) / unit);
  return text && size < MIN_TEXT_SIZE ? `text of ${size} px, "${text.slice(0, 12)}"` : '';
}

/** Tries taps along a cross through the control's middle. What is covered or partly scrolled away doesn't count. */
function smallArea(control: Control, unit: number): string {
  if (!control.takesTaps || control.hitArea || isPlainCell(control)) return '';
  const { width, height } = control;
  const scale = scaleOnStage(control);
  if (Math.min(width * scale.x, height * scale.y) >= (FINGERTIP - STEP) * unit) return '';
  const { x, y } = control.toStage(width / 2, height / 2);
  if (hitAt(x, y) !== control || isAtEdgeOfWindow(control, x, y)) return '';
  const reach = (across: number, down: number) => {
    let reached = 0;
    for (let way = -FINGERTIP; way <= FINGERTIP; way += STEP) {
      const hit = hitAt(x + way * across * unit, y + way * down * unit);
      if (hit && control.contains(hit)) reached += STEP;
    }
    return reached;
  };
  const [wide, high] = [reach(1, 0), reach(0, 1)];
  return Math.min(wide, high) < FINGERTIP - STEP ? `tap area of ${wide} × ${high}` : '';
}

/** Every cell of a list takes taps, also where choosing it does nothing. */
function isPlainCell({ parent }: Control): boolean {
  const list = parent?.parent;
  return list instanceof List && !list.selectHandler;
}

/** Whether a list or a panel cuts off what lies within a fingertip of that place. */
export function isAtEdgeOfWindow(control: Control, x: number, y: number): boolean {
  for (let around = control.parent; around; around = around.parent) {
    if (!around.clip) continue;
    for (const way of [-FINGERTIP / 2, FINGERTIP / 2]) {
      const corner = around.fromStage(x + way, y + way);
      if (!around.spans(corner.x, corner.y)) return true;
    }
  }
  return false;
}
