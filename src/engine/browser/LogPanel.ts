import { assign } from '../../basics/assign';
/** Lines of text over the page, for devices whose console nobody can open. It lets every tap through. */
export class LogPanel {
  private static _panel: HTMLElement | undefined;
  private static _most = 0;

  /** Shows the panel, which keeps at most so many lines. */
  static open(most: number) {
    LogPanel._most = most;
    if (LogPanel._panel) return;
    const panel = document.createElement('pre');
    assign(panel.style, {
      position: 'fixed',
      inset: '0 0 auto 0',
      maxHeight: '50%',
      boxSizing: 'border-box',
      margin: '0',
      padding: '8px',
      overflow: 'hidden',
      pointerEvents: 'none',
      whiteSpace: 'pre-wrap',
      font: '12px monospace',
      color: '#fff6e0',
      background: 'rgba(52, 26, 53, 0.75)',
    });
    document.body.append(panel);
    LogPanel._panel = panel;
  }

  static set most(value: number) {
    LogPanel._most = value;
  }

  static print(line: string) {
    const panel = LogPanel._panel;
    if (!panel) return;
    panel.append(`${line}\n`);
    while (panel.childNodes.length > LogPanel._most) panel.firstChild?.remove();
    panel.scrollTop = panel.scrollHeight;
  }

  static toggle() {
    if (LogPanel._panel) LogPanel._panel.hidden = !LogPanel._panel.hidden;
  }
}
