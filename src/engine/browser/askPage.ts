/** Another page over the game, such as a host's checkout. */

/** Height of the bar above it. Nobody but the game can promise a way back from a page that fails or never answers. */
const BAR = 56;

let close: (() => void) | undefined;

/**
 * Shows a page until it posts a message, which is its answer, or until the player closes it by the button that bears
 * `back`: then there is none. A second page takes the place of the first.
 */
export function askPage(address: string, back: string, answered: (answer?: unknown) => void) {
  close?.();
  const layer = document.createElement('div');
  const button = document.createElement('button');
  const frame = document.createElement('iframe');
  const hear = ({ source, origin, data }: MessageEvent) => {
    if (source === frame.contentWindow && origin === new URL(frame.src).origin) end(data);
  };
  const end = (answer?: unknown) => {
    close?.();
    answered(answer);
  };
  close = () => {
    removeEventListener('message', hear);
    layer.remove();
    close = undefined;
  };
  layer.style.cssText = `
    position: fixed; inset: 0; z-index: 1000; box-sizing: border-box; padding-top: env(safe-area-inset-top);
    display: flex; flex-direction: column; background: #1e0f22;`;
  button.textContent = `‹ ${back}`;
  button.style.cssText = `
    flex: none; align-self: start; height: ${BAR}px; padding: 0 20px; border: 0; background: none; color: #ffe9b0;
    font: 18px sans-serif; cursor: pointer;`;
  button.onclick = () => end();
  // White, as a page of its own has it: an error's few words can be read.
  frame.style.cssText = 'flex: 1; border: 0; background: #fff;';
  frame.src = address;
  addEventListener('message', hear);
  layer.append(button, frame);
  document.body.append(layer);
}
