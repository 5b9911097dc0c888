import { GameConfig } from '../../core/GameConfig';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { LogPanel } from '../../engine/browser/LogPanel';

const TAPS = 6;

/** How operators reach the log on a phone: every sixth tap toggles its panel or, while that is off, shows the notices. */
export class LogGesture {
  private _taps = 0;

  tap() {
    if (!GameConfig.isGM || ++this._taps < TAPS) return;
    this._taps = 0;
    if (TraceUtils.hasLog) LogPanel.toggle();
    else UIManager.show(UIEnum.NOTICE);
  }
}
