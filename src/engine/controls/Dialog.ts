import { View } from './View';

/** The root of a pop-up's layout. It may also lie over the screen that it belongs to. */
export class Dialog extends View {
  override keepsTaps = true;
}
