import { screen } from '../../core/screens/screen';
import { tipsUIUI } from '../../layouts/tipsUIUI';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    PANEL_TIP: [text: string];
  }
}

/** A feature's long help text, scrolling on a panel. */
export class PanelTipModule extends screen(tipsUIUI) {
  override flushData(text: string) {
    this.view.txt_nr.text = text;
    this.view.panel_nr.scrollTo(0);
    this.show();
  }
}
