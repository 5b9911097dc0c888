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

  /** How far a notch and a home bar reach into the page, in its own pixels. */
  get insets(): { top: number; bottom: number } {
    const { documentElement } = document;
    // The browser only tells by way of a style. These change nothing on a page that doesn't scroll.
    documentElement.style.scrollPadding = 'env(safe-area-inset-top, 0px) 0 env(safe-area-inset-bottom, 0px)';
    const { scrollPaddingTop, scrollPaddingBottom } = getComputedStyle(documentElement);
    const pixels = (length: string) => Number.parseFloat(length) || 0;
    return { top: pixels(scrollPaddingTop), bottom: pixels(scrollPaddingBottom) };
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
