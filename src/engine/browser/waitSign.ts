/** A turning ring over the page while the player waits. It needs no file, and a short wait never shows it. */

/** Milliseconds before it appears. */
const DELAY = 400;

const reasons = new Set<unknown>();
let ring: HTMLElement | undefined;

export const waitSign = {
  begin(reason: unknown) {
    reasons.add(reason);
    if (typeof document !== 'undefined') ring ??= showRing();
  },

  /** The ring is hidden when the last reason to wait has ended. */
  end(reason: unknown) {
    reasons.delete(reason);
    if (reasons.size) return;
    // Its turning has no end: the browser would go on with it unseen, in every frame.
    for (const motion of ring?.getAnimations() ?? []) motion.cancel();
    ring?.remove();
    ring = undefined;
  },
};

function showRing(): HTMLElement {
  const element = document.createElement('div');
  element.id = 'waiting';
  element.style.cssText = `
    position: fixed; left: 50%; top: 60%; width: 36px; height: 36px; margin: -23px; pointer-events: none;
    border: 5px solid #ffe9b044; border-top-color: #ffd36a; border-radius: 50%;
    background: #1e0f22d9; box-shadow: 0 0 0 12px #1e0f22d9;`;
  element.animate({ opacity: [0, 1] }, { delay: DELAY, duration: 200, fill: 'both' });
  element.animate(
    { transform: ['rotate(0)', 'rotate(1turn)'] },
    { duration: 900, iterations: Number.POSITIVE_INFINITY },
  );
  return document.body.appendChild(element);
}
