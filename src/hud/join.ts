import { Layers } from '../core/screens/Layers';
import { BottomUI } from './BottomUI';
import { TopUI } from './TopUI';

export function start() {
  new TopUI().show();
  Layers.bottomContainer = new BottomUI();
  Layers.bottomContainer.show();
}
