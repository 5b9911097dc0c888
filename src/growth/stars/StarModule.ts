import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { starmainUIUI } from '../../layouts/modules/roleUI/starUI/starmainUIUI';
import { ALL_MAPS, Rqst13400 } from '../../protocol/stars';
import { StarModel } from './StarModel';
import { StarStrong } from './StarStrong';

/** The labels are numbered by their places, not by their elements. */
const MAPS = [
  { element: 1, word: 'jin', label: 1 },
  { element: 2, word: 'mu', label: 2 },
  { element: 3, word: 'tu', label: 5 },
  { element: 4, word: 'shui', label: 3 },
  { element: 5, word: 'huo', label: 4 },
] as const;

/** How much of a constellation is seen before its first star. */
const UNLIT = 0.4;

const model = StarModel.instance;

/** The five constellations side by side. */
export class StarModule extends screen(starmainUIUI) {
  constructor() {
    super();
    for (const { element, word } of MAPS) this.onTap(this.view[`btn_${word}`], this.mediator, element);
  }

  protected override subscribe() {
    this.hear(EventEnum.STAR_INFO, this._draw);
    this.hear(EventEnum.START_STRONG, this._draw);
    this.hear(EventEnum.OWNED_UPDATE, this._draw);
    new Rqst13400(ALL_MAPS).send();
  }

  private _draw() {
    const { view } = this;
    for (const { element, word, label } of MAPS) {
      showDot(view[`box_${word}`], model.isAffordable(element));
      const current = model.currentOf(element);
      if (!current) continue;
      view[`lb_name${label}`].text = current.name;
      view[`lb_lv${label}`].text = model.stepText(current);
      view[`img_${word}`].alpha = UNLIT + (1 - UNLIT) * (current.lv / model.starConfigVo.starmap_max_star2);
    }
  }

  private mediator(element: number) {
    if (!model.currentOf(element)) return;
    const map = this.child(StarStrong, this.view);
    map.flushData(element);
    map.show();
  }
}
