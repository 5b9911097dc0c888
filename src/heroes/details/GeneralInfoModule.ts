/*
 * Presents an owned hero each time GENERALPANEL_INFO_UPDATE brings one, looking up the record that
 * belongs to it. It also gives two buttons of the shared screen their actions. One hands the hero
 * on to the screen of soul forms, the other takes it out of the lineup.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FormationChange, Rqst10901 } from '../../protocol/heroes';
import type { StruckGeneral } from '../../protocol/records';
import { GeneralModel } from '../GeneralModel';
import { DetailsScreen } from './DetailsScreen';

const LAST_HERO = 46;

const model = GeneralModel.instance;

/** The details of a hero that the player owns. */
export class GeneralInfoModule extends DetailsScreen {
  constructor() {
    super();
    // Registered on construction rather than in `subscribe`, because this event is what opens the
    // screen.
    MessageManager.on(EventEnum.GENERALPANEL_INFO_UPDATE, this, this.update);
    this.onTap(this.view.btn_ysyl, this._showSoulForms);
    this.onTap(this.view.btn_xz, this._takeOff);
  }

  update(hero: StruckGeneral) {
    this.present(model.recordOf(hero), hero);
  }

  private _showSoulForms() {
    if (this.hero)
      UIManager.dispatch(UIEnum.GENERAL_SOUL_EXPLAIN, EventEnum.GENERALPANEL_INFO_SOUL, this.hero);
  }

  private _takeOff() {
    // The last hero of the lineup has to stay: a tip is shown and the screen remains open.
    if (model.intoCount === 1) return TipManager.install.showTip(LAST_HERO);
    // The hero may have moved since it was handed over.
    const pos = model.getPosByID(this.hero?.id ?? '');
    // Without a position nothing is sent, yet the screen closes all the same.
    if (pos) new Rqst10901(FormationChange.TAKE_OFF, pos, '0').send();
    this.hide();
  }
}
