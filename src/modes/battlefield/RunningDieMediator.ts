import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { dieUIUI } from '../../layouts/copyUI/kffightUI/fights';
import { Revival, Rqst14610 } from '../../protocol/battlefield';
import { MoneyTypeEnum } from '../../protocol/things';
import { RunningModel } from './RunningModel';
import { secondsWords } from './words';

const SECOND = 1000;
/** Seconds until who has fallen to a boss may revive for nothing. */
const WAIT = 9;

const model = RunningModel.instance;

/**
 * The fallen player comes back: on the spot for gold, or anywhere for nothing. It stays until the server has told of the
 * new life, and can be closed only when that doesn't come.
 */
export class RunningDieMediator extends screen(dieUIUI) {
  private _freeAt = 0;

  constructor() {
    super(Layers.topContainer);
    const { lb_hb, img_hb, btn_yb, btn_mffh } = this.view;
    lb_hb.text = `X${model.configVo.revive}`;
    img_hb.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.GOLD);
    this.onTap(btn_yb, this._pay);
    this.onTap(btn_mffh, this._revive, Revival.ANYWHERE);
  }

  override flushData(byPlayer: number) {
    if (!model.running) return;
    this._freeAt = GameConfig.severTime + (byPlayer ? 0 : WAIT);
    this._count();
    this.show();
  }

  protected override subscribe() {
    const { btn_gb, btn_yb, btn_mffh } = this.view;
    btn_gb.visible = false;
    this.every(SECOND, this._count);
    this.hear(EventEnum.RUNNING_INFO_UPDATE, this._follow);
    this.restDuring([Rqst14610], [btn_yb, btn_mffh], () => {
      btn_gb.visible = true;
    });
  }

  private _follow() {
    if (model.info?.hp) this.hide();
  }

  private _count() {
    const seconds = this._freeAt - GameConfig.severTime;
    this.view.lb_time.text = seconds > 0 ? secondsWords(seconds) : '';
    this.view.btn_mffh.disabled = seconds > 0;
  }

  private _pay() {
    if (TipManager.checkMoney(model.configVo.revive, MoneyTypeEnum.GOLD)) this._revive(Revival.ON_THE_SPOT);
  }

  private _revive(type: number) {
    new Rqst14610(type).sendCross();
  }
}
