import { screen } from '../../core/screens/screen';
import { tipsUIUI } from '../../layouts/tipsUIUI';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    PANEL_TIP: [text: string];
  }
}

/** A feature's long help text, scrolling on a panel. A table's cell has one line, and writes `<br/>` for a break. */
export class PanelTipModule extends screen(tipsUIUI) {
  override flushData(text: string) {
    // Each sentence begins a line.
    this.view.txt_nr.text = text.replaceAll('<br/>', '\n').replace(/。(?=[^\n”）])/g, '。\n');
    this.view.panel_nr.scrollTo(0);
    this.show();
  }
}
