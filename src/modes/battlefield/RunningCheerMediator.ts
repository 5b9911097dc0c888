/*
 * Lets the player choose a boss and pay gold to cheer against it. Opening the screen empties the
 * counts and asks the server for them; its answer arrives as RUNNING_CHEER_UPDATE, fills the
 * counts by boss and redraws the rows. The chosen row decides where the next cheer goes.
 */
import type { RunningBossVo } from '../../config/battlefield';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { dmgUIUI, kfcheerRowUI } from '../../layouts/copyUI/kffightUI/bosses';
import { Cheering, Rqst14614, type Rspd14614 } from '../../protocol/battlefield';
import { MoneyTypeEnum } from '../../protocol/things';
import { SceneModel } from '../../world/SceneModel';
import { RunningModel } from './RunningModel';

const NO_MORE_CHEERS = 258;
const CHEERS = 334;

const model = RunningModel.instance;

/** Cheers make the player's blows against one boss harder, for gold. */
export class RunningCheerMediator extends screen(dmgUIUI) {
  /** Cheers by boss. */
  private readonly _info = new Map<number, number>();
  /** None until the server has first told the counts. */
  private _selectIndex = -1;
  private readonly _bosses = rows(
    this.view.list_zw,
    rowOf(kfcheerRowUI, (row, { id, name }: RunningBossVo, index) => {
      row.btn_xz.selected = index === this._selectIndex;
      // The whole row takes the tap, so that the ticked box stays ticked.
      row.btn_xz.mouseEnabled = false;
      row.img_head.skin = SceneModel.install.monsterBaseVos.get(id)?.skin ?? '';
      row.lb_name.text = `${name}:`;
      // A boss that the server hasn't named counts as 0 cheers.
      row.lb_zw.text = LanguageManager.getLang(CHEERS, this._info.get(id) ?? 0);
    }),
    (_, index) => this._select(index),
  );

  constructor() {
    super();
    const { lb_hb, img_hb, btn_qx, btn_zw } = this.view;
    lb_hb.text = `X${model.configVo.cheer}`;
    img_hb.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.GOLD);
    this.onTap(btn_qx, this.hide);
    this.onTap(btn_zw, this._cheer);
  }

  /**
   * Listens before asking. Old counts are cleared, but the chosen row is kept from one opening to
   * the next.
   */
  protected override subscribe() {
    this.hear(EventEnum.RUNNING_CHEER_UPDATE, this._counted);
    this._info.clear();
    this._bosses.array = [...model.getBossArr()];
    new Rqst14614(Cheering.ASK, 0).sendCross();
  }

  private _counted({ cheer }: Rspd14614) {
    for (const { boosid, time } of cheer) this._info.set(boosid, time);
    // The first answer turns -1 into 0 and so chooses the first boss; a later choice such as 2
    // stays. The rows are redrawn either way, which shows the new counts.
    this._select(Math.max(0, this._selectIndex));
  }

  private _select(index: number) {
    this._selectIndex = index;
    this._bosses.refresh();
  }

  private _cheer() {
    const boss = this._bosses.array[this._selectIndex];
    const { cheer, cheer_max } = model.configVo;
    // With the index still at -1 there is no boss, so nothing can be paid before the counts are
    // known.
    if (!boss) return;
    // At a limit of 10, the tenth cheer still passes and the eleventh gets the tip. The limit
    // comes before the gold, so that nobody is told to find gold for a cheer they can't have.
    if ((this._info.get(boss.id) ?? 0) >= cheer_max) return TipManager.install.showTip(NO_MORE_CHEERS);
    if (!TipManager.checkMoney(cheer, MoneyTypeEnum.GOLD)) return;
    new Rqst14614(Cheering.CHEER, boss.id).sendCross();
    // The count isn't raised here; this second request fetches it, and _counted shows it.
    new Rqst14614(Cheering.ASK, 0).sendCross();
  }
}
