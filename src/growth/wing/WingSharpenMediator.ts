/*
 * Shows the sharpening ladder as a skill page, with stars for the level and one upgrade button.
 * Asking and upgrading are the same request with a different operation, and `Rspd11305` answers
 * both. One handler is therefore enough: it takes each state, already stored and capped by
 * `WingProxy`, and hands rank and level to `updateData`.
 */
import type { Place } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { ruihuaUIUI } from '../../layouts/modules/companions';
import { Rqst11305, type Rspd11305, Sharpening } from '../../protocol/wing';
import { starList } from '../companions/cells';
import { SkillPage } from '../companions/SkillPage';
import { RoleTab } from '../role/roleTabs';
import { RuihuaPreMediator } from './RuihuaPreMediator';
import { WingsModel } from './WingsModel';

const AT_THE_TOP = 77;
const RANK = 125;
const RANK_AND_LEVEL = 363;

/** Sharpening, one level at a time. */
export class WingSharpenMediator extends SkillPage<LayoutOf<typeof ruihuaUIUI>> {
  private readonly _lightStars = starList(this.view.list_xx);

  constructor(container: Control) {
    super(
      build(ruihuaUIUI),
      container,
      WingsModel.instance.sharpening,
      AT_THE_TOP,
      [UIEnum.WING, RoleTab.WING_SHARPENING],
      RuihuaPreMediator,
    );
    // The button belongs to the layout built above, and `this` can't be used before `super` has
    // returned.
    this.buttons = [this.view.btn_sj];
    this.onTap(this.view.btn_sj, this.flushData, 0);
  }

  protected override subscribe() {
    super.subscribe();
    // Only the request's class is named, and asking shares it with upgrading, so this stands
    // before the first request is sent.
    this.restDuring([Rqst11305], [this.view.btn_sj]);
    // `WINGRUIHUA_UPGRADE` follows with the same state after each reply; hearing it too would
    // update the page twice.
    this.hear(EventEnum.WINGRUIHUA_MESSAGE, this.updateWingRuihua);
    new Rqst11305(Sharpening.ASK).send();
  }

  protected drawPlace([rank, level]: Place) {
    this.view.lb_lv2.text = LanguageManager.getLang(RANK_AND_LEVEL, rank, level);
    this.view.lb_lv.text = rank + LanguageManager.getLang(RANK);
    // The level is also the number given to the stars: rank 3, level 5 passes 5.
    this._lightStars(level);
  }

  protected upgrade() {
    new Rqst11305(Sharpening.UPGRADE).send();
  }

  private updateWingRuihua({ rank, lv }: Rspd11305) {
    this.updateData([rank, lv]);
  }
}
