import { UserModel } from '../../account/player/UserModel';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { startPage } from '../../core/host/startPage';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { follow } from '../../core/screens/follow';
import { screen } from '../../core/screens/screen';
import { levelText } from '../../core/values/levelText';
import { setupUIUI } from '../../layouts/popupUI/setupUIUI';
import { Rqst10706 } from '../../protocol/player';
import { Scene } from '../../world/Scene';
import { headPicture } from '../headPicture';

/** The settings: music, sound effects and their volume, and the field in which gift codes are redeemed. */
export class SoundCdkModule extends screen(setupUIUI) {
  constructor() {
    super();
    const { hs_pro, btn_xz1, btn_xz2, btn_qd, btn_qh, input_nr } = this.view;
    hs_pro.value = GameConfig.baseMusic * 100;
    btn_xz1.selected = GameConfig.isSoundBg;
    btn_xz2.selected = GameConfig.isSound;
    hs_pro.disabled = !GameConfig.isSoundBg;
    btn_qh.visible = PlatformEnum.isTencentQV;
    hs_pro.listen('change', undefined, () => SoundManager.chooseVolume(hs_pro.value));
    btn_xz1.listen('change', this, this._switchMusic);
    btn_xz2.listen('change', undefined, () => SoundManager.chooseSound(btn_xz2.selected));
    input_nr.listen('focus', this, this._clear).listen('confirm', this, this._redeem);
    this.onTap(btn_qd, this._redeem);
    this.onTap(btn_qh, () => PlatformEnum.switchAccount());
  }

  protected override subscribe() {
    this.hear(EventEnum.GET_CODE_REWARD, this._redeemed);
    this.restDuring([Rqst10706], [this.view.btn_qd]);
    const { userData } = UserModel.instance;
    const { img_head, lb_name, lb_lv } = this.view;
    img_head.skin = headPicture();
    lb_name.text = userData?.nickname ?? '';
    follow(lb_lv, () => {
      lb_lv.text = levelText(UserModel.instance.level);
    });
  }

  /** The volume can only be chosen by ear. */
  private _switchMusic() {
    const { btn_xz1, hs_pro } = this.view;
    SoundManager.chooseMusic(btn_xz1.selected);
    hs_pro.disabled = !btn_xz1.selected;
    Scene.playMusic();
  }

  private _clear() {
    this.view.input_nr.text = '';
  }

  /** Operator mode only shows the tools: the server decides who may use them. */
  private _redeem() {
    const { text, prompt } = this.view.input_nr;
    if (!text || text === prompt) return TipManager.install.showTip(sharedTips.NOTHING_WRITTEN);
    if (text === (startPage.operatorCode ?? GameConfig.operatorCode)) {
      GameConfig.isGM = true;
      MessageManager.event(EventEnum.ACTIVE_KEYBOARD);
      return;
    }
    new Rqst10706(text).send();
  }

  /** After a refusal the player tries another code. */
  private _redeemed() {
    this._clear();
    this.hide();
  }
}
