/** What a play-through puts on the page before the game starts, to steer and watch it. A player's page has none. */
export interface Probe {
  /** Game steps a frame. */
  speed: number;
  /** Milliseconds of game time that are to pass as fast as they can. */
  skip: number;
  /** Drawing in software is slow: unless this is set, frames are drawn only while `wantsPicture` is. */
  drawsAlways: boolean;
  /** Cleared when the picture is drawn. */
  wantsPicture: boolean;
  /** Files are on their way. */
  isLoading: boolean;
  /** Main tasks start their steps of the guide, as for a player. */
  isGuided?: boolean;
  /** Fails the play-through. */
  report(fault: string): void;
  /** Set by the game, for the tour: the screens to open, and the rows of tabs that one of them shows. */
  screens?(): string[];
  tabs?(screen: string): { name: string; chosen: number }[];
  /** The lists of a screen that have no rows. */
  emptyLists?(screen: string): string[];
  /** What is too small to read or to tap, of all that is seen now. */
  tooSmall?(): string[];
  /** What takes taps, but gets none on its middle: in a screen, or in all that is seen. */
  unreachable?(screen?: string): string[];
  /** Set by the game: its connections by their route, to hand them frames that no server has sent. */
  sockets?: Record<string, ProbedSocket>;
  /** Set by the game: the next tap comes from a finger that has rested. */
  rest?(): void;
  /** Set by the game, for random taps. */
  insides?: object;
}

interface ProbedSocket {
  heard: number[];
  receive(frame: ArrayBuffer): void;
  send(frame: { data: Uint8Array; clear(): void }): void;
}

export const probe = (globalThis as { __PROBE__?: Probe }).__PROBE__;
