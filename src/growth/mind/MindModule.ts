import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { SoundManager } from '../../core/effects/SoundManager';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { gardenSkin } from '../../layouts/modules/roleUI/mindUI/loose';
import { mindUIUI } from '../../layouts/modules/roleUI/mindUI/mindUIUI';
import { MindOrder, Rqst14900, type Rspd14900 } from '../../protocol/mind';
import { RoleTab } from '../role/roleTabs';
import { MindBuildingMediator, STAGE_UNIT } from './MindBuildingMediator';
import { MindModel } from './MindModel';
import { MindUpgradeMediator } from './MindUpgradeMediator';

const units = { LEVEL: 7, STAR: 29 };
const LAMP = { effect: 'shenghun', scale: 0.66 };

const model = MindModel.instance;

/** The mind's garden and soul lamp, over the pages that build and upgrade it. */
export class MindModule extends screen(mindUIUI) {
  private readonly _pages = new TabPages(this, this.view.tab_btn, [
    MindBuildingMediator,
    MindUpgradeMediator,
  ]);
  private _drawn: Rspd14900 | undefined;

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_MIND_INFO, this._draw);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.onTap(this.view.btn_tips2, this.onTipHandler);
    this.updateRedDot(UIEnum.MIND);
    Effect.addEffect(LAMP.effect, this.view.img_lb.scale(LAMP.scale));
    new Rqst14900(MindOrder.ASK).send();
  }

  protected override unSubscribe() {
    Effect.removeEffect(LAMP.effect, this.view.img_lb);
    model.info = null;
    this._drawn = undefined;
  }

  override jump(page: number) {
    this._pages.open(page);
  }

  private _draw() {
    if (!model.info) return;
    const { mind_stage, mind_star, mind_level } = model.info;
    const { lb_lv1, lb_lv2, img_garden } = this.view;
    lb_lv1.text =
      mind_stage + LanguageManager.getLang(STAGE_UNIT) + mind_star + LanguageManager.getLang(units.STAR);
    lb_lv2.text = mind_level + LanguageManager.getLang(units.LEVEL);
    img_garden.skin = gardenSkin(mind_stage);
    if (this._drawn) this._celebrate(this._drawn, model.info);
    this._drawn = model.info;
  }

  private _celebrate(before: Rspd14900, now: Rspd14900) {
    const isNewStage = now.mind_stage > before.mind_stage;
    if (!isNewStage && now.mind_star <= before.mind_star && now.mind_level <= before.mind_level) return;
    SoundManager.playCue(isNewStage ? 'success' : 'upgrade');
    Effect.addEffect('levelup', this.view.spr_glow, 0, 0, false);
  }

  private updateRedDot(name: string) {
    if (name !== UIEnum.MIND) return;
    for (const [index, tab] of [RoleTab.MIND_BUILDING, RoleTab.MIND_LEVEL].entries())
      showDot(this.view.tab_btn.items[index], UserModel.instance.getReddotStatusBySub(UIEnum.MIND, tab));
  }

  private onTipHandler() {
    UIManager.flushdata(UIEnum.PANEL_TIP, model.mindConfigVo.tips);
  }
}
