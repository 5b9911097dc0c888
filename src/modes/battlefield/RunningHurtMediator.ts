import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Pager } from '../../core/screens/Pager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showRank } from '../../core/screens/show';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { HURT_ROWS, kfhurtRowUI, rankdialogUI } from '../../layouts/copyUI/kffightUI/bosses';
import { Rqst14615, type Rspd14615, type StruckEscapeHurtRank } from '../../protocol/battlefield';

const texts = { MY_PLACE: 240, DAMAGE: 241, ATTACKS: 242 };

const damageWords = (hurt: number) => LanguageManager.getLang(texts.DAMAGE) + MoneyUtil.formatNum(hurt);

const HunterRow = rowOf(kfhurtRowUI, (row, { rank, name, count, hurt }: StruckEscapeHurtRank) => {
  showRank(row.lb_no, rank);
  row.lb_name.text = name;
  row.lb_cs.text = LanguageManager.getLang(texts.ATTACKS) + count;
  row.lb_sh.text = damageWords(hurt);
});

/** Who has hurt one of the battlefield's bosses most. */
export class RunningHurtMediator extends screen(rankdialogUI) {
  private readonly _pager = new Pager(this.view, rows(this.view.list_lb, HunterRow), HURT_ROWS);

  override flushData(bossid: number) {
    new Rqst14615(bossid).sendCross();
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_HURT_UPDATE, this._draw);
    this._draw({ rank: 0, hurt: 0, list: [] });
  }

  private _draw({ rank, hurt, list }: Pick<Rspd14615, 'rank' | 'hurt' | 'list'>) {
    this._pager.show(list);
    this.view.lb_cs1.text = LanguageManager.getLang(texts.MY_PLACE) + rank;
    this.view.lb_sh1.text = damageWords(hurt);
  }
}
