import { findScreen, type ScreenName } from '../../config/screens';
import { placeholderUI } from '../../layouts/placeholderUI';
import { Layers } from './Layers';
import { screen } from './screen';

/** A plain page with the screen's title and a way back, in the place of every screen that has no class yet. */
export class PlaceholderScreen extends screen(placeholderUI) {
  constructor(name: ScreenName) {
    const known = findScreen(name);
    super(Layers.get(known?.layer ?? 'uiContainer'));
    this.view.lb_title.text = known?.title ?? '';
    this.view.lb_name.text = name;
  }
}
