import { clamp } from '../../basics/numbers';
import { LanguageManager } from '../../core/data/LanguageManager';
import { showDot, showProgress } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { layout } from '../../engine/build';
import type { Image } from '../../engine/controls/Image';
import { relicCellUI, workshopSkin } from '../../layouts/modules/relicUI/relicUIUI';
import { Rqst14002, type StruckAdventureReward } from '../../protocol/relic';
import { RelicModel } from './RelicModel';
import { outputIcon, texts } from './showRelic';

/** A building's place in the yard. The server lists none that isn't built. */
export interface Plot {
  type: number;
  building?: StruckAdventureReward;
}

const model = RelicModel.instance;

/** A workshop with its goods piling up before it, or the lock on one that is still to come. */
export class RelicCell extends layout(relicCellUI) {
  private _building: StruckAdventureReward | undefined;

  draw({ type, building }: Plot) {
    const opensAt = model.config.getBuildOpenLevel(type);
    this._building = opensAt <= model.level ? building : undefined;
    this.lb_name.text = model.getOutputVo(type, building?.skill_level ?? 1)?.name ?? '';
    this.btn_jz.skin = workshopSkin(type);
    this.lb_jhtj.text = LanguageManager.getLang(texts.OPENS_AT, opensAt);
    this.box_wjh.visible = this.lb_jhtj.visible = !this._building;
    this.box_jh.visible = !!this._building;
    this.btn_ksj.visible = !!this._building && model.canRaise(this._building);
    showDot(this.img_d2, this.btn_ksj.visible);
    if (this._building) this._drawOutput(this._building);
  }

  updateTime() {
    if (!this._building) return;
    const { next_time, all_output_tiem: period } = this._building;
    const left = clamp(model.getLeftTime(next_time), 0, period);
    showProgress(this.pgb_jd, period - left, period, DateUtils.secondsFormat('h:m:s', left));
  }

  /** Turns the collect button, while there is something to collect. */
  tilt(degrees: number) {
    this.btn_profit.rotation = this._building?.all_output_num ? degrees : 0;
  }

  private _drawOutput(building: StruckAdventureReward) {
    const { type, skill_level, all_output_num, next_time } = building;
    this.img_icon.skin = outputIcon(type);
    this.lb_lv.text = skill_level;
    this.lb_sl.text = `X${all_output_num}`;
    this.img_full.visible = !next_time && all_output_num > 0;
    const piled = Math.min(all_output_num, Math.ceil(model.fullness(building) * this.box_heap.numChildren));
    this.box_heap.children.forEach((piece, index) => {
      (piece as Image).skin = index < piled ? this.img_icon.skin : '';
    });
    this.btn_profit.gray = !all_output_num;
    this.btn_profit.listen('tap', this, this.onGetProfitHandler);
    this.tilt(0);
    this.updateTime();
  }

  private onGetProfitHandler() {
    if (this._building?.all_output_num) new Rqst14002(this._building.type).send();
  }
}
