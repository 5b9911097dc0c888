import { mustBeFilled } from '../core/places';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { BottomUI } from './bottom/BottomUI';
import { RadioModule } from './radio/RadioModule';
import { SoundCdkModule } from './settings/SoundCdkModule';
import { TopUI } from './top/TopUI';

declare module '../core/screens/Layers' {
  interface Fixtures {
    /** The bar at the head of the main screen. */
    topBar: TopUI;
  }
}
mustBeFilled({ Layers }, 'topBar');

export function join() {
  UIManager.register(UIEnum.RADIO, RadioModule);
  UIManager.register(UIEnum.SOUNDCDK, SoundCdkModule);
}

export function start() {
  Layers.topBar = new TopUI();
  Layers.topBar.show();
  Layers.bottomContainer = new BottomUI();
  Layers.bottomContainer.show();
}
