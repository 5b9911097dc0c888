import { areWavesCleared, challengeStage, currentPass } from '../../battle/stages/waves';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { VipModel } from '../../economy/vip/VipModel';
import { Assist } from '../../world/Assist';
import { SceneModel } from '../../world/SceneModel';
import type { BottomView } from './BottomView';

const STAGE = 34;
const tips = { NEEDS_VIP: 244 };

/** The stage in hand: its waves, the way to its challenge, and the switch that challenges by itself. */
export class StageBox {
  /** One challenge was granted where the player wanted one after the other. */
  private _wantsMore = false;

  constructor(private readonly _view: BottomView) {
    _view.btn_ldl.listen('tap', undefined, () => UIManager.show(UIEnum.PASS));
    _view.btn_zdxy.listen('tap', this, this.waveBtnUpdate);
    _view.btn_qxzd.listen('tap', this, this._setAuto, [false]);
    _view.lb_num.listen('tap', this, this.passGuardHandler);
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this.updateWave);
    MessageManager.on(EventEnum.UNREAL_UPDATE_WAVE, this, this.updateWave);
  }

  private updateWave() {
    const stage = currentPass();
    if (!stage) return;
    const { lb_num, pb_jdt, fc_gk, btn_ldl } = this._view;
    const { waveNum } = SceneModel.install;
    lb_num.text = `${waveNum}/${stage.wave}`;
    pb_jdt.value = areWavesCleared() ? 1 : waveNum / stage.wave;
    fc_gk.value = LanguageManager.getLang(STAGE, stage.id);
    Effect.toggleEffect('pass_challenge', btn_ldl, areWavesCleared());
    this._setAuto(Assist.auto);
    if (!this._wantsMore || !areWavesCleared()) return;
    this._wantsMore = false;
    suspense.tell(() => TipManager.install.showTip(tips.NEEDS_VIP));
  }

  /**
   * Whoever may not challenge automatically still challenges once, when the waves are cleared. Where it would go on, they
   * learn why it doesn't.
   */
  private waveBtnUpdate() {
    if (SceneModel.install.isMaxPass) return TipManager.install.showTip(sharedTips.ALL_STAGES_WON);
    this._setAuto(VipModel.instance.isAutoFight);
    this._wantsMore = areWavesCleared() && !Assist.auto;
    if (areWavesCleared()) challengeStage();
    else if (!Assist.auto) TipManager.install.showTip(tips.NEEDS_VIP);
  }

  private _setAuto(isWanted: boolean) {
    const { btn_zdxy, btn_qxzd } = this._view;
    const { isMaxPass } = SceneModel.install;
    Assist.auto = isWanted && !isMaxPass;
    btn_zdxy.visible = !Assist.auto;
    btn_qxzd.visible = Assist.auto;
    Effect.toggleEffect('pass_automatic', btn_zdxy, !Assist.auto && !isMaxPass);
  }

  /** Operators skip the waves. */
  private passGuardHandler() {
    if (GameConfig.isGM) challengeStage();
  }
}
