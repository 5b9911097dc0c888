/** The bridge that a native app shell puts on the page of its web view. */

/** A handle on one class of the shell. */
export interface NativeClass {
  call(method: string, ...args: unknown[]): void;
  /** The shell keeps `back`, and may run it any number of times. */
  callWithBack(back: (value: unknown) => void, method: string, ...args: unknown[]): void;
}

interface AppShell {
  createClass(name: string): NativeClass;
  showAssistant(isShown: boolean): void;
  keepAwake(isAwake: boolean): void;
  setOrientation(orientation: string): void;
}

/** Nothing in a browser. */
export const appShell = () => (globalThis as { appShell?: AppShell }).appShell;
