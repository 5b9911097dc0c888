import { GameConfig } from '../core/GameConfig';
import { TraceUtils } from '../core/TraceUtils';
import type { Control, Touch } from '../engine/controls/Control';
import { Panel } from '../engine/controls/Panel';
import { Stage } from '../engine/Stage';

/** The log viewer's own button would fill the log with itself. */
const SILENT = 'log_btnChk';

/** In operator mode, every tap on the stage tells the log which control it hit. Called again when the mode may have changed. */
export function showClickEvent() {
  if (GameConfig.isGM) Stage.root.listen('tap', undefined, logTap);
  else Stage.root.unlisten('tap', undefined, logTap);
}

function logTap({ target }: Touch) {
  if (target instanceof Panel || target.name === SILENT) return;
  TraceUtils.log(`click target: ${pathOf(target)} target_name: ${target.name}`);
}

/** The names around a control, from its screen inwards. */
function pathOf(target: Control): string {
  const names: string[] = [];
  for (let one: Control | null = target; one; one = one.parent) if (one.name) names.unshift(one.name);
  return names.join('/');
}
