/** Frame rate and script time, and a small panel in the corner that shows them. */

/** Milliseconds over which the figures are taken. */
const SPAN = 1000;

let panel: HTMLElement | undefined;
let since = 0;
let frames = 0;
let spent = 0;

export const statistics = {
  /** Frames per second. */
  rate: 0,
  /** Milliseconds of script per frame: the game's and the renderer's. */
  script: 0,
  /** The same for the last frame alone. */
  latest: 0,

  get shown(): boolean {
    return panel !== undefined;
  },

  set shown(value: boolean) {
    if (value === this.shown) return;
    panel?.remove();
    panel = value ? document.body.appendChild(document.createElement('div')) : undefined;
    if (panel)
      panel.style.cssText =
        'position:fixed;left:0;bottom:0;padding:2px 8px;font:12px monospace;color:#fff6e0;background:#341a35c0;pointer-events:none';
  },

  /** Called after every frame with the time that its script took. */
  count(now: number, script: number) {
    this.latest = script;
    frames++;
    spent += script;
    if (now - since < SPAN) return;
    this.rate = (frames * 1000) / (now - since);
    this.script = spent / frames;
    since = now;
    frames = 0;
    spent = 0;
    if (panel) panel.textContent = `${this.rate.toFixed(0)}/s · ${this.script.toFixed(1)} ms`;
  },
};
