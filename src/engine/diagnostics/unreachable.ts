/** Finds controls that wait for taps which never reach them: off the stage, or under something else. */
import type { Control } from '../controls/Control';
import { hitAt } from '../input/hit';
import { stageSize } from '../stageSize';
import { isAtEdgeOfWindow } from './tooSmall';

/** A line for each offender in a control, which names the controls around it. */
export function unreachable(control: Control, around = ''): string[] {
  if (!control.visible || !control.alpha || control.disabled) return [];
  const path = `${around} ${control.name}`.trim();
  const fault = control.takesTaps && control.listens('tap') && faultOf(control);
  return [
    ...(fault ? [`${path}: ${fault}`] : []),
    ...control.children.flatMap((child) => unreachable(child, path)),
  ];
}

function faultOf(control: Control): string | undefined {
  const { width, height } = control;
  const { x, y } = control.toStage(width / 2, height / 2);
  if (!width || !height || isAtEdgeOfWindow(control, x, y)) return undefined;
  if (x < 0 || y < 0 || x > stageSize.width || y > stageSize.height) return 'outside the stage';
  const hit = hitAt(x, y);
  if (!hit) return 'deaf';
  // Where nothing of a control is seen, what lies around it takes the tap.
  return control.contains(hit) || hit.contains(control) ? undefined : `beneath ${namesOf(hit)}`;
}

const namesOf = (control: Control | null): string =>
  control ? `${namesOf(control.parent)} ${control.name}`.trim() : '';
