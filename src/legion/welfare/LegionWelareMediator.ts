import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { findGoods } from '../../core/values/goods';
import { layout } from '../../engine/build';
import { gainLineUI, informationUIUI, openerRowUI, shareLineUI } from '../../layouts/league/leaguewelfareUI';
import { chestSkin } from '../../layouts/league/parts';
import type { Rspd13613, StruckBoxGetRecord } from '../../protocol/legion';
import { showHeadOf } from '../../social/showPerson';
import { LegionModel } from '../LegionModel';
import { ago } from '../showLegion';

interface Gain {
  icon: string;
  words: string;
}

const getGoodsStr = (things: readonly { type: number; id: number; num: number }[]): Gain[] =>
  things.flatMap(({ type, id, num }) => {
    const item = findGoods(type, id);
    return item ? { icon: item.skin, words: `${item.name}x${num}` } : [];
  });

const GainLine = rowOf(gainLineUI, (row, { icon, words }: Gain) => {
  row.img_icon.skin = icon;
  row.lb_il1.text = words;
});
const ShareLine = rowOf(shareLineUI, (row, { icon, words }: Gain) => {
  row.img_icon.skin = icon;
  row.lb_jl2.text = words;
});

class OpenerRow extends layout(openerRowUI) {
  private readonly _share = rows(this.list_lj2, ShareLine);

  draw({ name, fashion, sex, lv, time, list }: StruckBoxGetRecord) {
    showHeadOf(this.img_head, fashion, sex);
    this.lb_name.text = name;
    this.lb_lv.text = lv;
    this.lb_time.text = ago(time);
    this._share.array = getGoodsStr(list);
  }
}

/** What the player got of a chest, and what the others did. */
export class LegionWelareMediator extends screen(informationUIUI) {
  private readonly _gains = rows(this.view.list_jl1, GainLine);
  private readonly _openers = rows(this.view.list_lb, OpenerRow);

  override flushData({ quality, reward, log }: Rspd13613) {
    const kind = LegionModel.instance.welfareVos.get(quality);
    this.view.img_open.skin = kind ? chestSkin(kind.icon, true) : '';
    this._gains.array = getGoodsStr(reward);
    this._openers.array = log;
    this.show();
  }
}
