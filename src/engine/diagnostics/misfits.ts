/** Under test, a text that stands out of its label is a fault. */
import type { Control } from '../controls/Control';
import { Flow } from '../controls/Flow';
import { Label } from '../controls/Label';
import { traceOnce } from './trace';

/** Traces every visible label in a control whose text doesn't fit, and every row that is too full of texts. */
export function traceMisfits(control: Control, around = '') {
  if (!control.visible) return;
  const path = control.name ? `${around} ${control.name}` : around;
  const misfit = control instanceof Label && control.misfit;
  if (misfit) traceOnce(`The text "${control.text.slice(0, 30)}" doesn't fit into${path}: ${misfit}`);
  if (control instanceof Flow && control.misfit) traceOnce(`The line${path} is too full: ${control.misfit}`);
  for (const child of control.children) traceMisfits(child, path);
}
