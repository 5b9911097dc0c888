/** The wait sign over a screen while the answers that it asked for at its opening are long in coming. */
import { waitSign } from '../../engine/browser/waitSign';
import { timer } from '../../engine/time/time';
import { EventEnum } from '../EventEnum';
import { MessageManager } from '../MessageManager';

declare module '../EventEnum' {
  interface EventArgs {
    /** A screen begins to wait for them, or ends. */
    FIRST_ANSWERS: [screen: object, areDue: boolean];
  }
}

/** Milliseconds after which no answer is expected any more. */
const SILENCE = 5000;

/** What each screen waits for, by the ids of the requests. */
const waiting = new Map<object, Set<number>>();
/** The screens that know enough to open without them. A new login forgets what was told before. */
export const informed = new Set<object>();
let opening: object | undefined;

export const firstAnswers = {
  /** Runs what a screen does at its opening. */
  during(screen: object, run: () => void) {
    const outer = opening;
    opening = screen;
    try {
      run();
    } finally {
      opening = outer;
    }
  },

  /** A request went out that has a reply of its own. */
  asked(id: number) {
    if (!opening) return;
    const ids = waiting.get(opening);
    if (ids) ids.add(id);
    else {
      waiting.set(opening, new Set([id]));
      waitSign.begin(opening);
      timer.once(SILENCE, opening, end, [opening]);
      MessageManager.event(EventEnum.FIRST_ANSWERS, [opening, true]);
    }
  },

  /** A notice ends no wait: it may be about anything. */
  heard(id: number) {
    for (const [screen, ids] of waiting) {
      ids.delete(id);
      if (!ids.size) end(screen);
    }
  },

  end,
};

function end(screen: object) {
  if (!waiting.delete(screen)) return;
  timer.clear(screen, end);
  waitSign.end(screen);
  MessageManager.event(EventEnum.FIRST_ANSWERS, [screen, false]);
}
