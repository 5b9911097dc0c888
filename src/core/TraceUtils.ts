import { LogPanel } from '../engine/browser/LogPanel';
import { trace } from '../engine/diagnostics/trace';
import { GameConfig } from './GameConfig';

/** Matches the values of secret parameters. */
const secret =
  /([\w-]*(?:token|sign|passw|pwd|session|openkey)[\w-]*["']?\s*[=:：,]\s*)("[^"]*"|'[^']*'|[^\s&,;}]+)/gi;
const MASK = '***';

/**
 * The client's log. `trace` always writes (milestones and faults), `log` only in operator mode. Lines go to the
 * console, and to the on-page panel or, until that is open, to the log viewer's buffer.
 */
export class TraceUtils {
  /** The records hold one line more than this. */
  static LOG_MAX = 500;
  private static _log: string[] = [];
  private static _hasLog = false;

  static get records(): readonly string[] {
    return TraceUtils._log;
  }

  /** Whether the panel over the page takes the lines. */
  static get hasLog(): boolean {
    return TraceUtils._hasLog;
  }

  static log(...values: unknown[]) {
    if (GameConfig.isGM) TraceUtils._write(values, GameConfig.isLog);
  }

  static trace(...values: unknown[]) {
    TraceUtils._write(values, true);
  }

  static enableLog() {
    TraceUtils._hasLog = true;
    LogPanel.open(TraceUtils.LOG_MAX);
  }

  static setMaxLog(most: number) {
    TraceUtils.LOG_MAX = most;
    if (TraceUtils._hasLog) LogPanel.maxLines = most;
  }

  static addlog(...values: unknown[]) {
    TraceUtils._keep(lineOf(values));
  }

  static clearLog() {
    TraceUtils._log.length = 0;
  }

  private static _write(values: unknown[], keep: boolean) {
    const line = lineOf(values);
    console.log(line);
    if (TraceUtils._hasLog) LogPanel.print(line);
    else if (keep) TraceUtils._keep(line);
  }

  private static _keep(line: string) {
    if (TraceUtils._log.length > TraceUtils.LOG_MAX) TraceUtils._log.shift();
    TraceUtils._log.push(line);
  }
}

trace.write = TraceUtils.trace;

/** The values joined by commas, without the secrets among them. */
function lineOf(values: unknown[]): string {
  let line = values.map(textOf).join().replace(secret, `$1${MASK}`);
  for (const known of [GameConfig.sign, GameConfig.other])
    if (known.length > 3) line = line.replaceAll(known, MASK);
  return line;
}

function textOf(value: unknown): string {
  try {
    return Array.isArray(value) ? value.map(textOf).join() : String(value ?? '');
  } catch {
    return Object.prototype.toString.call(value);
  }
}
