import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { dieUIUI } from '../../layouts/copyUI/kffightUI/fights';
import { FULL_HEALTH, Revival, Rqst14610 } from '../../protocol/battlefield';
import { MoneyTypeEnum } from '../../protocol/things';
import { RunningModel } from './RunningModel';
import { secondsWords } from './words';

const SECOND = 1000;
/** Seconds until who has fallen to a boss may revive for nothing. */
const WAIT = 9;

const model = RunningModel.instance;

/** The fallen player comes back: on the spot for gold, or anywhere for nothing. There is no other way out of it. */
export class RunningDieMediator extends screen(dieUIUI) {
  private _freeAt = 0;

  constructor() {
    super(Layers.topContainer);
    const { btn_gb, lb_hb, img_hb, btn_yb, btn_mffh } = this.view;
    btn_gb.visible = false;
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
    this.every(SECOND, this._count);
  }

  protected override unSubscribe() {
    if (model.info) model.info.hp = FULL_HEALTH;
    MessageManager.event(EventEnum.RUNNING_INFO_UPDATE);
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
    this.hide();
  }
}
