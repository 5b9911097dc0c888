/*
 * Shows the ranking with the selected holder above it. flushData fills the list and selects the
 * first row. A selection fills in the holder's details at once and, for places up to LAST_PLACE,
 * asks for their look, which arrives later as FIGHTSOUL_ROLE_RANK and dresses the figure. Pressing
 * the button brings the figure to the front, and release or leave sends it back.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showRank } from '../../core/screens/show';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { Handler } from '../../engine/Handler';
import { RoleFigure } from '../../growth/role/RoleFigure';
import { fightsoulRankRowUI, fightsoulrankingUI } from '../../layouts/copyUI/fightsoulUI/fightsoulrankingUI';
import { Rqst14409, type Rspd14405, type Rspd14409 } from '../../protocol/fightSoul';
import { LAST_PLACE } from '../../protocol/rankings';
import type { StruckRankInfo } from '../../protocol/records';
import { showHeadOf, showVip } from '../../social/showPerson';
import { FightSoulModel } from './FightSoulModel';
import { showDan } from './showSoul';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    FIGHTSOUL_RANK: [ranking: Rspd14405];
  }
}

const texts = { POWER: 27, UNRANKED: 177, INTEGRAL: 279 };

const RankRow = rowOf(fightsoulRankRowUI, (row, holder: StruckRankInfo) => {
  showRank(row.fc_pm, holder.rank);
  showHeadOf(row.img_head, holder.head);
  showVip(row.img_vip2, holder.vip);
  // A holder's value is a score, turned into a dan by the same step method that serves the
  // player's own integral in the hall.
  showDan(row.img_tb, row.img_mc, FightSoulModel.install.configVos.step(holder.value));
  row.lb_name.text = holder.nickname;
  row.lb_lv.text = holder.level;
  row.lb_zl.text = MoneyUtil.formatNumber(holder.power);
  row.lb_pm.text = holder.value;
});

/** The hall's ranking. Whoever is chosen in it stands above it as they look. */
export class FightSoulRankMediator extends screen(fightsoulrankingUI) {
  private readonly _rows = rows(this.view.list_lb, RankRow);
  private readonly _figure = this.view.spr_man.addChild(new RoleFigure());

  constructor() {
    super();
    this._rows.selectHandler = Handler.create(this, this.updateFirst);
    // Leave is heard as well as release, for a pointer that slides off the button before it lets
    // go.
    this.view.btn_gy
      .listen('press', this, this.onFloorAvatarIn)
      .listen('release', this, this.onFloorAvatarOut)
      .listen('leave', this, this.onFloorAvatarOut);
  }

  override flushData({ list, myrank, integral }: Rspd14405) {
    // Dropped first so that the 0 below is a change and runs updateFirst even if the first row was
    // selected before.
    this._rows.selectedIndex = -1;
    this._rows.array = list;
    this._rows.scrollTo(0);
    // Comes after the array is set, because updateFirst reads the holder out of it.
    this._rows.selectedIndex = 0;
    // A rank of 0 is falsy and gives the text for the unranked.
    this.view.lb_wdpm.text = myrank || LanguageManager.getLang(texts.UNRANKED);
    this.view.lb_wdjf.text = integral;
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.FIGHTSOUL_ROLE_RANK, this.updateAvatar);
  }

  protected override unSubscribe() {
    this._figure.undress();
  }

  private updateFirst(index: number) {
    const holder = this._rows.array[index];
    // The -1 that flushData sets, or an empty ranking, finds no holder.
    if (!holder) return;
    const { view } = this;
    showVip(view.img_vip1, holder.vip);
    view.lb_wjmc.text = holder.nickname;
    view.lb_wjdj.text = `Lv.${holder.level}`;
    view.lb_wjzl.text = LanguageManager.getLang(texts.POWER) + holder.power;
    view.lb_jfy.text = LanguageManager.getLang(texts.INTEGRAL) + holder.value;
    // The looks of later places can't be asked for, and another's figure would mislead.
    this._figure.visible = holder.rank <= LAST_PLACE;
    // The request names a place and not a player; its answer comes in through updateAvatar.
    if (this._figure.visible) new Rqst14409(holder.rank).send();
  }

  private updateAvatar({ sex, head, wings, mount, title }: Rspd14409) {
    this._figure.dress({ sex, skin: head, wing_stage: wings, month_state: mount, title_id: title });
  }

  /** While it is pressed, the figure stands before the name plate. */
  private onFloorAvatarIn() {
    // Adding a child again moves it to the end of its parent's list, so it is drawn after its
    // siblings.
    this.view.spr_man.parent?.addChild(this.view.spr_man);
  }

  private onFloorAvatarOut() {
    // Index 0 puts it behind its siblings again.
    this.view.spr_man.parent?.addChildAt(this.view.spr_man, 0);
  }
}
