import { GameConfig } from './GameConfig';

/** The client's log: trace lines always, log lines only in operator mode. */
export class TraceUtils {
  static trace(...parts: unknown[]) {
    console.log(...parts);
  }

  static log(...parts: unknown[]) {
    if (GameConfig.isGM) console.log(...parts);
  }
}
