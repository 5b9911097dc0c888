/** Another page over the game, such as a host's checkout. */

let close: (() => void) | undefined;

/** Shows a page until it posts a message, which is its answer. A second page takes the place of the first. */
export function askPage(address: string, answered: (answer: unknown) => void) {
  close?.();
  const frame = document.createElement('iframe');
  const hear = ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.contentWindow || origin !== new URL(frame.src).origin) return;
    close?.();
    answered(data);
  };
  close = () => {
    removeEventListener('message', hear);
    frame.remove();
    close = undefined;
  };
  frame.src = address;
  frame.style.cssText = 'position:fixed;inset:0;width:100%;height:100%;border:0;z-index:1000';
  addEventListener('message', hear);
  document.body.append(frame);
}
