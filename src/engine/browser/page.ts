/** Loads the page anew, with the same address: everything starts again from nothing. */
export function reloadPage() {
  location.reload();
}

/** What the page around the canvas offers. */
export const page = {
  get address(): string {
    return location.href.split('#')[0];
  },

  /** Served by this very machine: a development server. */
  get isLocal(): boolean {
    return ['localhost', '127.0.0.1', '[::1]'].includes(location.hostname);
  },

  get userAgent(): string {
    return navigator.userAgent;
  },

  get system(): 'ios' | 'android' | 'other' {
    if (/iphone|ipad|ipod/i.test(navigator.userAgent)) return 'ios';
    return /android/i.test(navigator.userAgent) ? 'android' : 'other';
  },

  /** Runs something when the player leaves the page. A later call replaces it. */
  onLeave(run: () => void) {
    globalThis.onpagehide = run;
  },

  /** Of the device, in its own pixels. */
  get screen(): { width: number; height: number } {
    return { width: screen.width, height: screen.height };
  },

  /** What the start page says in place of "loading". */
  set splash(text: string) {
    document.getElementById('splash')?.replaceChildren(text);
  },

  /** Takes away what the start page shows until the first screen stands. */
  endSplash() {
    document.getElementById('splash')?.remove();
  },

  /** The browser's own message box, for when nothing of the game can be shown. */
  alert(text: string) {
    window.alert(text);
  },
};
