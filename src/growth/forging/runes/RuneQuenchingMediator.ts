import { assign } from '../../../basics/assign';
import { RuneQuenchVo } from '../../../config/forging';
import { parseRewards } from '../../../config/kinds';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { goodsTxtColor } from '../../../core/values/goods';
import { NatureEnum } from '../../../core/values/NatureEnum';
import { GoodsModel } from '../../../items/GoodsModel';
import { GoodsTool } from '../../../items/GoodsTool';
import { ink } from '../../../layouts/kit/look';
import { quenchLineUI, runesquenchingUIUI } from '../../../layouts/modules/forgingUI/runes';
import { Quenched, Rqst12808, type Rspd12806, type StruckRuneBaseInfo } from '../../../protocol/forging';
import type { StruckGoodsAddInfo } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { celebrate } from '../showForge';
import { RuneWatch } from './RuneWatch';
import { NO_RUNE, runeValue } from './showRune';

const tips = { HIGHEST: 287, NONE_CHOSEN: 291 };
const UNCHANGED_TEXT = 359;
/** By what the last quenching did to a line. */
const STATE_COLOURS = ['#ffffff', ink.lightGain, '#ef918f', '#1ab6e7'];

interface Line {
  line: StruckRuneBaseInfo;
  limits: RuneQuenchVo;
  isChosen: boolean;
}

const model = ForgingModel.instance;

/** The front bar shows the lesser of before and after, the one behind it the gain or the loss. */
const LineRow = rowOf(
  quenchLineUI,
  (row, { line: { type, value, state, addValue }, limits, isChosen }: Line) => {
    const name = NatureEnum.getNameByType(type);
    const percent = (100 * value) / limits.max_red;
    const change = runeValue(type, addValue);
    // The whole row is the box's finger room.
    assign(row.cb_sx1, { selected: isChosen, mouseEnabled: false });
    row.lb_sx1.text = name;
    row.lb_sz1.text = `+${runeValue(type, value)}`;
    row.lb_sz1.color = goodsTxtColor[limits.qualityOf(value)];
    row.pb_sx1.value = (state === Quenched.RAISED ? value - addValue : value) / limits.max_red;
    assign(row.pb_sx3, { visible: state === Quenched.RAISED, value: value / limits.max_red });
    assign(row.pb_sx4, {
      visible: state === Quenched.LOWERED,
      value: (value + addValue) / limits.max_red,
    });
    row.lb_sx4.text = `${percent.toFixed(Number.isInteger(percent) ? 0 : 2)}%/100%`;
    row.lb_sx2.text = state === Quenched.NOT ? '' : name;
    row.lb_sz2.text = ['', `+${change}`, `-${change}`, LanguageManager.getLang(UNCHANGED_TEXT)][state];
    for (const label of [row.lb_sx4, row.lb_sx2, row.lb_sz2]) label.color = STATE_COLOURS[state];
  },
);

/** Quenching moves one line of a rune towards its highest value, and now and then away from it. */
export class RuneQuenchingMediator extends screen(runesquenchingUIUI) {
  private _kind = 0;
  private _checkIdx = -1;
  private readonly _cost = parseRewards(model.runeConfigVo.quenching_cost)[0];
  private readonly _watch = new RuneWatch((rune, isChanged) => this._draw(rune, isChanged));
  private readonly _lines = rows(this.view.list_sx, LineRow, (_, index) => this.onLockStateHandler(index));

  protected override subscribe() {
    this.view.img_dj.skin = GoodsModel.install.getGoodsIcon(this._cost.id) ?? '';
    this.view.lb_cost.text = `X${this._cost.num}`;
    this.onTap(this.view.img_dj, () => GoodsTool.showInfo(this._cost));
    this.onTap(this.view.btn_cj, this.onQuenchingHandler);
    this.restDuring([Rqst12808], [this.view.btn_cj]);
    this.hear(EventEnum.RUNE_INFO, this._watch.told);
  }

  override flushData(hole: StruckGoodsAddInfo | undefined) {
    this._kind = hole?.add_module ?? 0;
    this._checkIdx = -1;
    this._watch.watch(hole?.add_num);
  }

  private _draw(rune: Rspd12806 | undefined, isChanged = false) {
    this._lines.array = (rune?.list.filter(Boolean) ?? []).map((line, index) => ({
      line,
      limits:
        model.runeQuenchDatas.get(`${this._kind}_${line.type}`) ?? new RuneQuenchVo({ max_red: line.value }),
      isChosen: index === this._checkIdx,
    }));
    this.view.box_tips.visible = !this._lines.length;
    const raised = this._lines.array.findIndex(({ line }) => line.state === Quenched.RAISED);
    if (isChanged && raised >= 0) celebrate(this._lines.cells[raised]);
  }

  private onLockStateHandler(index: number) {
    this._checkIdx = index;
    this._draw(this._watch.rune);
  }

  private onQuenchingHandler() {
    const chosen = this._lines.array[this._checkIdx];
    if (!this._watch.id) return TipManager.install.showTip(NO_RUNE);
    if (!chosen) return TipManager.install.showTip(tips.NONE_CHOSEN);
    if (!TipManager.checkGoods(this._cost.id, this._cost.num)) return;
    if (chosen.line.value >= chosen.limits.max_red) TipManager.install.showTip(tips.HIGHEST);
    else new Rqst12808(this._watch.id, chosen.line.pos).send();
  }
}
