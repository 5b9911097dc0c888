/*
 * Lists rewards in one of two modes, by place or by dan, using the same rows for both. flushData
 * switches the heading and the rows to the mode it is given and shows the screen. Called without a
 * mode it starts with the places.
 */
import { type FightsoulRewardVo, SoulReward } from '../../config/fightSoul';
import { LanguageManager } from '../../core/data/LanguageManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showReward, tintCard, tints } from '../../core/screens/show';
import {
  fightsoulRewardRowUI,
  fightsoulrewardUIUI,
} from '../../layouts/copyUI/fightsoulUI/fightsoulrewardUIUI';
import { danSkin, trophySkin } from '../../layouts/copyUI/fightsoulUI/parts';
import { FightSoulModel } from './FightSoulModel';

/** The names of all dans, behind that of players who have none. */
const DANS = 192;
const PODIUM_TINTS = [tints.GOLD, tints.BLUE, tints.ORANGE];
const Mode = { RANKS: 0, DANS: 1 };

const model = FightSoulModel.install;

const RewardRow = rowOf(
  fightsoulRewardRowUI,
  (row, { type, condition, reward }: FightsoulRewardVo, index) => {
    const isDan = type === SoulReward.DAN;
    // A dan is numbered by its row, so stepRewardArr has to stay in order from the first dan on; a
    // trophy goes by the place itself.
    row.img_tb.skin = isDan ? danSkin(index + 1) : trophySkin(condition);
    // Place 1 takes the tint at index 0; from place 4 on nothing is found, and the card goes
    // untinted like that of a dan.
    tintCard(row.img_bg, isDan ? undefined : PODIUM_TINTS[condition - 1]);
    row.lb_pm.text = isDan ? (LanguageManager.getLang(DANS).split(',')[index + 1] ?? '') : `NO.${condition}`;
    for (const [place, label] of [row.lb_jb, row.lb_yb, row.lb_tq].entries())
      showReward(label, reward[place], (amount) => `X${amount}`);
  },
);

/** What the week's settlement pays, by place and by dan. */
export class FightSoulRewardMediator extends screen(fightsoulrewardUIUI) {
  private readonly _rows = rows(this.view.list_a, RewardRow);
  private _mode = Mode.RANKS;

  constructor() {
    super();
    this.view.lb_detail.text = model.configVos.des_reward;
    // With just two modes, both arrows do the same: they go to the other one.
    for (const arrow of [this.view.btn_z, this.view.btn_y]) this.onTap(arrow, this.onTypeChangeHandler);
  }

  override flushData(mode = Mode.RANKS) {
    this._mode = mode;
    this.view.img_jifen.visible = mode === Mode.RANKS;
    this.view.img_duanwei.visible = mode === Mode.DANS;
    // The dans come as a read-only list from the tables, so the rows get a copy; rewardVos builds
    // a new array at each call.
    this._rows.array = mode === Mode.DANS ? [...model.stepRewardArr] : model.rewardVos;
    this.show();
  }

  private onTypeChangeHandler() {
    this.flushData(this._mode === Mode.RANKS ? Mode.DANS : Mode.RANKS);
  }
}
