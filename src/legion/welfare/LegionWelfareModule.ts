import { EventEnum } from '../../core/EventEnum';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { layout } from '../../engine/build';
import { ink } from '../../layouts/kit/look';
import { chestRowUI, leaguewelfareUIUI } from '../../layouts/league/leaguewelfareUI';
import { chestSkin, dutySkin } from '../../layouts/league/parts';
import { Rqst13613, type Rspd13613, type StruckTreasureBox } from '../../protocol/legion';
import { showHeadOf, showVip } from '../../social/showPerson';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { ago } from '../showLegion';
import { say } from '../wording';
import { LegionWelareMediator } from './LegionWelareMediator';

const model = LegionModel.instance;

const lines = { OPENED: 194, CLOSED: 195, GAVE: 329 };

class ChestRow extends layout(chestRowUI) {
  draw({ id, quality, name, fashion, sex, vip, duty, time, surplus, state }: StruckTreasureBox) {
    const kind = model.welfareVos.get(quality);
    showHeadOf(this.img_head, fashion, sex);
    showVip(this.img_vip, vip);
    this.img_sf.skin = dutySkin(duty);
    this.lb_name.text = name;
    this.lb_tips.text = say(lines.GAVE, kind?.name);
    this.lb_time.text = ago(time);
    this.lb_cs.text = `${surplus}/${kind?.count}`;
    this.lb_zt.text = say(state ? lines.OPENED : lines.CLOSED);
    this.lb_zt.color = state || !surplus ? ink.faint : ink.gain;
    this.img_lq.skin = kind ? chestSkin(kind.icon, state !== 0) : '';
    this.img_lq.listen('tap', this, this.onClickHandler, [id]);
  }

  onClickHandler(id: number) {
    new Rqst13613(id).send();
  }
}

/** The chests that members' top-ups have brought. */
export class LegionWelfareModule extends screen(leaguewelfareUIUI) {
  private readonly _rows = rows(this.view.list_lb, ChestRow);

  protected override subscribe() {
    this.onTap(this.view.btn_wh, () => UIManager.flushdata(UIEnum.PANEL_TIP, model.config.welfare_des));
    this.hear(EventEnum.LEGION_WELFARE_UPDATE, this.updateView);
    this.hear(EventEnum.LEGION_WELFARE_REWARD, this.onRewardHandler);
    this.keepAsking(() => LegionProxy.install.askChests());
  }

  updateView() {
    this._rows.array = model.welfare;
  }

  onRewardHandler(rspd: Rspd13613) {
    this.child(LegionWelareMediator, this.view).flushData(rspd);
  }
}
