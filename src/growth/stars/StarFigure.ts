import { Screen } from '../../core/screens/screen';
import { build } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import {
  starhuoUI,
  starjinUI,
  starmuUI,
  starshuiUI,
  startuUI,
} from '../../layouts/modules/roleUI/starUI/starmainUIUI';

const LAYOUTS = [starjinUI, starmuUI, startuUI, starshuiUI, starhuoUI];
const STARS = 12;
const FLASH = { scale: 3, time: 420 };

/** One element's constellation, lit as far as the player has come in this rank. */
export class StarFigure extends Screen {
  constructor(element: number, container: Control) {
    super(build(LAYOUTS[element - 1]) as Control, container);
  }

  light(star: number) {
    for (let index = 1; index <= STARS; index++) {
      this.view.getChildByName(`b${index}`)!.visible = star >= index;
      if (index < STARS) this.view.getChildByName(`a${index}`)!.visible = star > index;
    }
  }

  /** A star that was just lit flares up. */
  flash(star: number) {
    const point: Control | undefined = this.view.getChildByName(`b${star}`);
    if (point) Tween.to(point.scale(FLASH.scale), { scaleX: 1, scaleY: 1 }, FLASH.time, ease.backOut);
  }
}
