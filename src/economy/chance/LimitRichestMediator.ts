import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { Die } from '../../core/effects/Die';
import { SoundManager } from '../../core/effects/SoundManager';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { showGoods } from '../../items/cells/strip';
import { richworldUIUI } from '../../layouts/actlimitUI/gamePages';
import { squarePlaces } from '../../layouts/chanceUI/places';
import { Activity } from '../../protocol/activities';
import {
  DieType,
  FACES,
  Rqst14308,
  Rqst14309,
  type Rspd14308,
  type Rspd14309,
  SQUARES,
} from '../../protocol/chance';
import { ActivityModel } from '../activity/ActivityModel';
import { showTimeLeft } from '../activity/showTimeLeft';
import { askToTopUp, topUpTips } from '../vip/askToTopUp';
import { openTopUps } from '../vip/openTopUps';
import { GamePage, PrizeCell } from './GamePage';
import { LimitRollMediator } from './LimitRollMediator';

/** Milliseconds from square to square, of which the marker glides for some. The pawn hops this high. */
const STEP = 500;
const GLIDE = 220;
const HOP = 34;

export const prizeOn = (square: number) =>
  ActivityModel.instance.reward.get(`${Activity.DICE}_${square}`)?.reward[0];

/** The dice board: a pawn walks round a ring of prizes, and wins the one on which it stops. */
export class LimitRichestMediator extends GamePage<typeof richworldUIUI> {
  private readonly _roll = new Die(this.view.spr_roll);
  private readonly _ground = this.view.img_pawn.y;
  private _common = 0;
  private _control = 0;
  private _current = 1;
  private _target = 1;
  private _point: number = FACES;

  constructor(container: Control) {
    super(richworldUIUI, container);
    for (let square = 1; square <= SQUARES; square++) {
      const prize = prizeOn(square);
      if (prize) showGoods(this.view[`spr_${square}`], [prize], { form: PrizeCell });
    }
    this.onTap(this.view.btn_yy, this.onNormalHandler);
    this.onTap(this.view.btn_yk, this.onSuperHandler);
    this.onTap(this.view.btn_cz, () => openTopUps());
  }

  protected override subscribe() {
    this.hear(EventEnum.RICHEST_INFO, this._showBoard);
    this.hear(EventEnum.RICHEST_RESULT, this.onDiceResultHandler);
    this.restAtFirst(this.view.btn_yy, this.view.btn_yk);
    showTimeLeft(this.view.lb_time, ActivityModel.instance._activeEnd);
  }

  protected ask() {
    new Rqst14308().send();
  }

  protected halt() {
    this._roll.lay(this._point);
    this._stand(this._target);
    this._rest();
  }

  private onNormalHandler() {
    if (this._common > 0) this.play(new Rqst14309(DieType.COMMON, 0));
    else TipManager.install.showTip(sharedTips.SHORT_OF, undefined, '骰子');
  }

  private onSuperHandler() {
    if (this._control <= 0) return askToTopUp(topUpTips.NEEDS_TOP_UP);
    this.child(LimitRollMediator).show();
  }

  private _showBoard(rspd: Rspd14308) {
    // A top-up brings it, also while the pawn walks.
    this.cutShort();
    suspense.release();
    this._take(rspd);
    this._stand(rspd.local);
  }

  private onDiceResultHandler(rspd: Rspd14309) {
    this.cutShort();
    this._take(rspd);
    // The pawn would never reach a square that the board lacks.
    if (!squarePlaces[rspd.local - 1]) return suspense.release();
    this._point = rspd.count;
    this.leadUpTo(prizeOn(rspd.local));
    this.view.btn_yy.disabled = this.view.btn_yk.disabled = true;
    this._roll.roll(rspd.count, () => this.start());
  }

  private _take({ local, common_dice, controlled_dice }: Rspd14308 | Rspd14309) {
    this._target = local;
    this.view.lb_pt.text = this._common = common_dice;
    this.view.lb_yk.text = this._control = controlled_dice;
    this.setDot(common_dice + controlled_dice > 0);
  }

  private start() {
    this._showWalking(true);
    timer.loop(STEP, this, this.onTimer);
  }

  private onTimer() {
    const { box_state, img_pawn } = this.view;
    this._current = (this._current % SQUARES) + 1;
    const [x, y] = squarePlaces[this._current - 1];
    Tween.to(box_state, { x, y }, GLIDE, ease.quadInOut);
    Tween.to(img_pawn, { y: this._ground - HOP }, GLIDE / 2, ease.sineOut);
    Tween.to(img_pawn, { y: this._ground }, GLIDE / 2, ease.sineIn, undefined, GLIDE / 2);
    if (this._current !== this._target) return SoundManager.playCue('tick');
    this._rest();
    this.celebrate(this.view[`spr_${this._target}`]);
  }

  private _stand(square: number) {
    this._current = square;
    Tween.clearAll(this.view.box_state);
    this.view.box_state.pos(...(squarePlaces[square - 1] ?? squarePlaces[0]));
  }

  private _rest() {
    timer.clear(this, this.onTimer);
    this._showWalking(false);
    this.view.btn_yy.disabled = this.view.btn_yk.disabled = false;
  }

  private _showWalking(walks: boolean) {
    this.view.img_rw.visible = walks;
    this.view.img_xzk.visible = !walks;
  }
}
