import { UserModel } from '../../account/player/UserModel';
import type { RunningBossVo } from '../../config/battlefield';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { FashionModel } from '../../growth/fashion/FashionModel';
import { BOSS_TOGGLE, kfbossRowUI, kfmainUI } from '../../layouts/copyUI/kffightUI/kfmainUI';
import { ink } from '../../layouts/kit/look';
import { FULL_HEALTH, Rqst14603, Rqst14613 } from '../../protocol/battlefield';
import { Scene } from '../../world/Scene';
import { MapSign } from './MapSign';
import { RunningChat } from './RunningChat';
import { RunningCheerMediator } from './RunningCheerMediator';
import { RunningFirstHandMediator } from './RunningFirstHandMediator';
import { RunningHurtMediator } from './RunningHurtMediator';
import { RunningMapMediator } from './RunningMapMediator';
import { RunningModel } from './RunningModel';
import { RunningProxy } from './RunningProxy';
import { minutesWords, returnWords } from './words';

const SECOND = 1000;
const STILL_TIRED = 277;
const texts = { UNTIL_BACK: 332, BEFORE_ZONES: 336 };

const model = RunningModel.instance;

/** Lies over the battlefield's map: health and gains, the small map, the bosses, the chat and the way out. */
export class RunningModule extends screen(kfmainUI) {
  private readonly _chat = new RunningChat(this.view);
  private readonly _mySign = this.view.img_map.addChild(new MapSign(this.view.img_map));
  private readonly _bosses = rows(
    this.view.list_a,
    rowOf(kfbossRowUI, (row, { id, name }: RunningBossVo) => {
      row.lb_name.text = name;
      row.lb_time.text = returnWords(id, LanguageManager.getLang(texts.UNTIL_BACK));
      row.lb_time.color = model.secondsToBoss(id) ? ink.gold : ink.lightGain;
      this.onTap(row.btn_jl, this._openDamage, id);
    }),
  );
  /** Made ahead: it is up for two seconds only, too short to wait for its pictures. */
  private readonly _dice = this.child(RunningFirstHandMediator);
  /** When the player can sprint again, by the server's clock. */
  private _restedAt = 0;

  constructor() {
    super();
    const { view } = this;
    this.onTap(view.btn_tp, () => RunningProxy.instance.leave());
    this.onTap(view.btn_xx, () => UIManager.swap(UIEnum.KF_CRAZY_FIGHT_LOG));
    this.onTap(view.btn_cc, this._sprint);
    this.onTap(view.btn_xz, this._toggleBosses);
    this.onTap(view.btn_zw, this._openCheer);
    this.onTap(view.img_map, this._openMap);
  }

  /** Also while it is shown, after every fight. The player may have left before its pictures arrived. */
  override show() {
    if (!model.running) return;
    super.show();
    this._chat.lower();
    this._chat.draw();
    this.flushData();
    this._drawTimes();
    new Rqst14613().sendCross();
  }

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_INFO_UPDATE, this.flushData);
    this.hear(EventEnum.MY_PLAYER_INIT, this.flushData);
    this.hear(EventEnum.RUNNING_CHAT_UPDATE, () => this._chat.draw());
    this.hear(EventEnum.RUNNING_BOSS_UPDATE, this._drawBosses);
    this.hear(EventEnum.RUNNING_FIRST, this._openDice);
    this.every(SECOND, this._tick);
    // A duel may have begun to wait before this screen was there.
    if (GameConfig.isNeedFirst && UIManager.isShow(UIEnum.BATTLE)) this._openDice();
  }

  protected override unSubscribe() {
    this._chat.clear();
    model.bossList.clear();
    UIManager.hide(UIEnum.KF_CRAZY_FIGHT_LOG);
    UIManager.hide(UIEnum.KF_CRAZY_REVIVE);
  }

  override flushData() {
    const { img_head, lb_jy, fc_sz, lb_zq, pb } = this.view;
    img_head.skin = FashionModel.instance.headPath(
      Scene.my?.struck.skin ?? 0,
      UserModel.instance.userData?.sex ?? 1,
    );
    if (!model.info) return;
    const { exp, kill_count, area, hp } = model.info;
    lb_jy.text = MoneyUtil.formatNum(exp);
    fc_sz.value = String(kill_count);
    lb_zq.text = LanguageManager.getLang(texts.BEFORE_ZONES + area);
    showProgress(pb, hp, FULL_HEALTH, `${hp}%`);
  }

  /** Seconds until the next sprint. */
  private get _tiredFor(): number {
    return this._restedAt - GameConfig.severTime;
  }

  private _tick() {
    this.view.btn_cc.gray = this._tiredFor > 0;
    this._chat.tick();
    this._drawTimes();
  }

  private _drawTimes() {
    this.view.lb_time2.text = minutesWords(model.overTime - GameConfig.severTime);
    this._mySign.follow();
    this._drawBosses();
  }

  private _drawBosses() {
    if (this.view.box_boss.visible) this._bosses.array = model.getBossArr().slice(0, model.bossList.size);
  }

  private _sprint() {
    if (this._tiredFor > 0) return TipManager.install.showTip(STILL_TIRED, undefined, this._tiredFor);
    new Rqst14603().sendCross();
    this._restedAt = GameConfig.severTime + model.configVo.cool_time;
    this.view.btn_cc.gray = true;
  }

  private _toggleBosses() {
    const { box_boss, box_xz } = this.view;
    box_boss.visible = !box_boss.visible;
    box_xz.x = box_boss.visible ? BOSS_TOGGLE.shown : BOSS_TOGGLE.hidden;
    this._drawBosses();
  }

  private _openMap() {
    this.child(RunningMapMediator).show();
  }

  private _openCheer() {
    this.child(RunningCheerMediator).show();
  }

  private _openDamage(bossId: number) {
    this.child(RunningHurtMediator).flushData(bossId);
  }

  private _openDice() {
    this._dice.show();
  }
}
