/*
 * Opens the share pop-up and, on a tap, sends whatever its current mode calls for. Two ways lead
 * in: `flushData`, with a mode from the caller, and the ranking event, which also brings the type
 * of ranking. Both end in `_offer`, which stores the mode, sets up the view and shows it. `_share`
 * later reads the stored mode and ranking type, so these two fields carry the offer across from
 * opening to tap.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import { screen } from '../../core/screens/screen';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import { sharepopUI } from '../../layouts/sharepopUI';
import { HostReward, HostRewardAction } from '../../protocol/channels';
import { RankDeed, Rqst12301, Rqst12302 } from '../../protocol/rankings';
import { ShareMode } from '../../social/rankings/RankProxy';
import { PlatformModel } from '../PlatformModel';
import { PlatformProxy } from '../PlatformProxy';
import { ShareMaskMediator } from './ShareMaskMediator';

/** From this mode on it is the channel's own share. */
const CHANNEL = 3;
const ONCE_A_DAY = 354;

/** Offers to share one ranking, all of them, or the game itself in the channel's way. */
export class ShareModule extends screen(sharepopUI) {
  /**
   * Taken from the layout before `flushData` can write another tip over it, so that a ranking
   * offer gets its own text back.
   */
  private readonly _rankTip = this.view.img_tips.text;
  private _mode: number = ShareMode.ONE;
  private _rankType = 0;
  private _hint: ShareMaskMediator | undefined;

  constructor() {
    super();
    // Registered here and not on showing, because the event itself has to open the screen while it
    // is hidden.
    MessageManager.on(EventEnum.RANK_SHARE_UPDATE, this, this._offerRanking);
    this.onTap(this.view.btn_one, this._share);
    this.onTap(this.view.btn_all, this._share);
  }

  override flushData(mode: number) {
    const { shares } = PlatformModel.instance.gameConfigVo;
    // Of several configured rewards the first alone is shown; without any, the strip gets an empty
    // list.
    showGoods(this.view.spr_yb, shares ? GoodsTool.getRewardByString(shares).slice(0, 1) : []);
    this._offer(mode, LanguageManager.getLang(ONCE_A_DAY));
    PlatformProxy.instance.rqst14505(HostReward.SHARE, HostRewardAction.ASK);
  }

  private _offerRanking(mode: number, rankType: number) {
    this._rankType = rankType;
    this._offer(mode, this._rankTip);
  }

  private _offer(mode: number, tip: string) {
    const { view } = this;
    this._mode = mode;
    // `btn_one` serves every mode but ALL, so a channel share uses it too, with the goods strip in
    // place of `lb_one`.
    view.btn_all.visible = view.lb_all.visible = mode === ShareMode.ALL;
    view.btn_one.visible = mode !== ShareMode.ALL;
    view.lb_one.visible = mode === ShareMode.ONE;
    view.spr_yb.visible = mode >= CHANNEL;
    view.img_tips.text = tip;
    this.show();
  }

  private _share() {
    if (this._mode === ShareMode.ALL) new Rqst12302().send();
    else if (this._mode < CHANNEL) new Rqst12301(this._rankType, RankDeed.SHARE).send();
    else if (!PlatformEnum.needMask) PlatformEnum.share();
    else {
      // Nothing is shared yet at this point: the mask calls `PlatformEnum.share` when it is
      // tapped. It is built on first need and used again afterwards.
      this._hint ??= new ShareMaskMediator();
      this._hint.show();
    }
    this.hide();
  }
}
