import { assign } from '../../basics/assign';

/** Lines of text over the page, for devices whose console nobody can open. It lets every tap through. */
export class LogPanel {
  private static _panel: HTMLElement | undefined;
  private static _maxLines = 0;

  /** Shows the panel, which keeps at most this many lines. */
  static open(maxLines: number) {
    LogPanel._maxLines = maxLines;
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

  static set maxLines(value: number) {
    LogPanel._maxLines = value;
  }

  static print(line: string) {
    const panel = LogPanel._panel;
    if (!panel) return;
    panel.append(`${line}\n`);
    while (panel.childNodes.length > LogPanel._maxLines) panel.firstChild?.remove();
    panel.scrollTop = panel.scrollHeight;
  }

  static toggle() {
    if (LogPanel._panel) LogPanel._panel.hidden = !LogPanel._panel.hidden;
  }
}
