/*
 * Shows who hurt one boss most, along with the player's own rank and damage. flushData notes the
 * boss, asks for its ranking and shows the screen at once, before the answer is there. updateView
 * fills in the answer if it still belongs to the noted boss.
 */
import { EventEnum } from '../../core/EventEnum';
import { Pager } from '../../core/screens/Pager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { rankSkins } from '../../layouts/kit/look';
import { HURT_ROWS, hurtRowUI, InjuryUIUI } from '../../layouts/league/leaguebossUI';
import { Rqst13616, type Rspd13616, type StruckBossHurtRank } from '../../protocol/legion';
import { say } from '../wording';

const lines = { OWN_RANK: 240, DAMAGE: 241, CHALLENGES: 242 };

const damage = (hurt: number) => say(lines.DAMAGE) + MoneyUtil.formatNum(hurt);

const HurtRow = rowOf(hurtRowUI, (row, { rank, name, count, hurt }: StruckBossHurtRank) => {
  // Ranks count from 1 and skins from 0: rank 1 takes rankSkins[0]. A rank past the end of the
  // table falls back instead of failing.
  row.img_medal.skin = rankSkins[rank - 1] ?? '';
  row.lb_no.text = `No.${rank}`;
  row.lb_name.text = name;
  row.lb_cs.text = say(lines.CHALLENGES) + count;
  row.lb_sh.text = damage(hurt);
});

/** Who hurt a boss most. */
export class LegionBossRank extends screen(InjuryUIUI) {
  private readonly _pages = new Pager(this.view, rows(this.view.list_lb, HurtRow), HURT_ROWS);
  private _boss = 0;

  constructor() {
    super();
    this.name = 'LegionBossRank';
  }

  override flushData(boss: number) {
    // Another boss's figures must not stand under this one while the answer is awaited. For the
    // same boss they stay until the new ones replace them.
    if (boss !== this._boss) {
      this.view.list_lb.clear();
      this.view.lb_no1.text = this.view.lb_sh1.text = '';
    }
    this._boss = boss;
    new Rqst13616(boss).send();
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.LEGION_BOSS_HURT, this.updateView);
  }

  updateView({ boss, list, rank, hurt }: Rspd13616) {
    // Drops a late answer about a boss that was looked at before.
    if (boss !== this._boss) return;
    this._pages.show(list);
    // A rank of 0 reads as a dash, since 0 is falsy.
    this.view.lb_no1.text = say(lines.OWN_RANK) + (rank || '-');
    this.view.lb_sh1.text = damage(hurt);
  }
}
