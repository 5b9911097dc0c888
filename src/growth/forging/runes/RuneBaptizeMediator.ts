import { parseRewards } from '../../../config/kinds';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { TraceUtils } from '../../../core/TraceUtils';
import { NatureEnum } from '../../../core/values/NatureEnum';
import { GoodsModel } from '../../../items/GoodsModel';
import { GoodsTool } from '../../../items/GoodsTool';
import { baptizeLineUI, runeartificeUI } from '../../../layouts/modules/forgingUI/runes';
import { Rqst12807, type Rspd12806, type StruckRuneBaseInfo } from '../../../protocol/forging';
import { idList, type StruckGoodsAddInfo } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { celebrate } from '../showForge';
import { RuneWatch } from './RuneWatch';
import { NO_RUNE, runeValue } from './showRune';

const MOST_LOCKS = 286;

const model = ForgingModel.instance;

/** Baptizing rolls a rune's lines again, but for those that the player has locked. */
export class RuneBaptizeMediator extends screen(runeartificeUI) {
  /** Line numbers; they stay locked until another rune is chosen. */
  private readonly _locked = new Set<number>();
  private readonly _watch = new RuneWatch((rune, isChanged) => this._draw(rune, isChanged));
  private readonly _lines = rows(
    this.view.list_sx,
    rowOf(baptizeLineUI, (row, { type, value, pos }: StruckRuneBaseInfo) => {
      row.lb_sx.text = NatureEnum.getNameByType(type);
      row.lb_sz.text = `+${runeValue(type, value)}`;
      row.img_lock1.visible = this._locked.has(pos);
      row.img_unlock1.visible = !this._locked.has(pos);
    }),
    ({ pos }) => this.onLockStateHandler(pos),
  );

  protected override subscribe() {
    const [lock] = parseRewards(model.runeConfigVo.lock_cost1);
    this.view.img_dj.skin = GoodsModel.install.getGoodsIcon(lock.id) ?? '';
    this.onTap(this.view.img_dj, () => GoodsTool.showInfo(lock));
    this.onTap(this.view.Baptize, this.onBaptizeHandler);
    this.restDuring([Rqst12807], [this.view.Baptize]);
    this.hear(EventEnum.RUNE_INFO, this._watch.told);
  }

  override flushData(hole: StruckGoodsAddInfo | undefined) {
    this._locked.clear();
    this._watch.watch(hole?.add_num);
  }

  private _draw(rune: Rspd12806 | undefined, isChanged = false) {
    this._lines.array = rune?.list.filter(Boolean) ?? [];
    this.view.box_tips.visible = !this._lines.length;
    this.view.lb_sl2.text = `X${model.runeConfigVo.lockCost(this._locked.size)[0]?.num ?? 0}`;
    if (!isChanged) return;
    celebrate(this._lines.cells.filter((_, index) => !this._locked.has(this._lines.array[index].pos)));
  }

  private onLockStateHandler(line: number) {
    if (this._locked.has(line)) this._locked.delete(line);
    else if (this._locked.size < model.runeConfigVo.lock_number) this._locked.add(line);
    else TipManager.install.showTip(MOST_LOCKS);
    this._draw(this._watch.rune);
  }

  private onBaptizeHandler() {
    if (!this._watch.id) return TipManager.install.showTip(NO_RUNE);
    const config = model.runeConfigVo;
    const costs = [...parseRewards(config.clear_cost), ...config.lockCost(this._locked.size)];
    if (!costs.every(({ id, num }) => TipManager.checkGoods(id, num))) return;
    const locks = idList([...this._locked].sort());
    for (const { id } of locks) TraceUtils.log(`Baptizing keeps line ${id}`);
    new Rqst12807(this._watch.id, locks).send();
  }
}
