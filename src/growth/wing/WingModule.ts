/*
 * Joins the pages for stars, skill and sharpening under one figure with a name. A look that
 * arrives with `WING_CHOOSE` is drawn at once. News of the wing itself redraws the look being
 * browsed or, where there is none, the wing's own record. The model is read at each drawing, so
 * the rank and star beside the name are those last stored.
 */
import { UserModel } from '../../account/player/UserModel';
import type { WingsVo } from '../../config/wing';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { build, type LayoutOf } from '../../engine/build';
import { mainUIUI } from '../../layouts/modules/wingUI';
import { Rqst11300, Rqst11301, Rqst11302, Rqst11303 } from '../../protocol/wing';
import { CompanionScreen } from '../companions/CompanionScreen';
import { RoleTab } from '../role/roleTabs';
import { WingMediator } from './WingMediator';
import { WingSharpenMediator } from './WingSharpenMediator';
import { WingSkillMediator } from './WingSkillMediator';
import { WingsModel } from './WingsModel';

const RANK = 125;
const STAR = 29;

const model = WingsModel.instance;

/** The wing's screen: its ranks and looks, its skill, and its sharpening. */
export class WingModule extends CompanionScreen<LayoutOf<typeof mainUIUI>, WingsVo> {
  constructor() {
    const view = build(mainUIUI);
    const { tips, tipskills, tipruihua } = model.wingConfigVo;
    super(view, view.spr_wing, [
      { Page: WingMediator, dot: RoleTab.WING, help: tips },
      { Page: WingSkillMediator, dot: RoleTab.WING_SKILL, help: tipskills },
      { Page: WingSharpenMediator, dot: RoleTab.WING_SHARPENING, help: tipruihua, hasOwnButton: true },
    ]);
  }

  protected override subscribe() {
    super.subscribe();
    // `Rqst11305` isn't in this list: the sharpening page has a button in its own layout and rests
    // that one itself.
    this.restDuring([Rqst11300, Rqst11301, Rqst11302, Rqst11303], [this.view.btn_sj1, this.view.btn_sj2]);
    this.hear(EventEnum.WING_CHOOSE, this.addWingAvator);
    this.hear(EventEnum.WING_UPGRADE, this.onUpgrade);
    this.hear(EventEnum.WING_MESSAGE, this.onUpgrade);
  }

  protected onUpgrade() {
    // Before the first state, and with no look browsed, there is no record, and figure and name
    // stay as they are.
    const own = this.browsed ?? model.getCurrentVo();
    if (own) this.addWingAvator(own);
  }

  /** Rank and star are the wing's own, also beside another look. */
  private addWingAvator(look: WingsVo) {
    const { res_id, name } = look;
    // With no state yet, the rank comes from the user data and the star counts as 1. Example: for
    // a wing at rank 3 with 4 stars, browsing the look of rank 5 shows that look's name and
    // figure, followed by 3 and 4.
    const { wing_stage = UserModel.instance.userData?.wing_stge, wing_star = 1 } = model.wingsInfo ?? {};
    this.showFigure(`${GameConfig.wingPath}${res_id}_ui.atlas`);
    this.view.lb_name.text =
      name + wing_stage + LanguageManager.getLang(RANK) + wing_star + LanguageManager.getLang(STAR);
  }
}
