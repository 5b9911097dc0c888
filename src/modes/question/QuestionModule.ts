/*
 * Runs the screen on which a camp is selected, its master is shown, and gifts, sparring and
 * lessons are started. A selection asks the server for the camp's details; when they arrive,
 * `_refresh` draws them and `_react` compares them with the ones drawn before to choose an
 * animation. Taps never change levels or counts here: they open a popup or send a request, and the
 * screen follows the next details. `_selectBtnIdx` and `_drawn` tie these steps together.
 */
import { CityModel } from '../../account/player/CityModel';
import { Building } from '../../config/city';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showDot, showProgress } from '../../core/screens/show';
import { timer } from '../../engine/time/time';
import { cheer } from '../../growth/training/showStep';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { STAGE_SCALE } from '../../heroes/showHero';
import { campSkin, questionUIUI } from '../../layouts/copyUI/questionUI/questionUIUI';
import { Favour, Rqst14200, Rqst14201, Rqst14203, type Rspd14201 } from '../../protocol/question';
import { QuestionActivateMediator } from './QuestionActivateMediator';
import { QuestionGiftMediator } from './QuestionGiftMediator';
import { QuestionModel, SKILLS } from './QuestionModel';
import { QuestionProxy } from './QuestionProxy';
import { QuestionUpgradeSkillMediator } from './QuestionUpgradeSkillMediator';

const CAMP_BUTTONS = ['btn_jin2', 'btn_mu2', 'btn_shui2', 'btn_huo2', 'btn_tu2'] as const;
const TOP_LEVEL = 235;

const model = QuestionModel.instance;
const proxy = QuestionProxy.instance;

/**
 * A single sum is enough to notice a rise in any of the four: 3 + 1 + 0 + 0 = 4 becomes 5 when the
 * second skill is learned.
 */
const levelsOf = (camp: Rspd14201) => camp.friendship_lv + camp.fs_lv + camp.ss_lv + camp.ts_lv;

/** Five camps, each with a master whose friendship is won by gifts and sparring, and who teaches three skills. */
export class QuestionModule extends screen(questionUIUI) {
  private readonly _master = new CardGeneralRender().standOn(this.view.spr_card, STAGE_SCALE);
  /** The selected camp; 0 until there is one. */
  private _selectBtnIdx = 0;
  /** The details on screen, by which the master knows what has just happened. */
  private _drawn: Rspd14201 | undefined;

  constructor() {
    super();
    const { view } = this;
    this.showBg = true;
    for (const [index, name] of CAMP_BUTTONS.entries()) this.onTap(view[name], this._select, index + 1);
    for (const skill of SKILLS) {
      this.onTap(view[`btn_jh${skill}`], this._learn, skill);
      this.onTap(view[`btn_sj${skill}`], this._raise, skill);
    }
    this.onTap(view.btn_sl, this._give);
    this.onTap(view.btn_qc, this._spar);
  }

  protected override subscribe() {
    this.hear(EventEnum.QUESTION_INFO, this._reselect);
    this.hear(EventEnum.QUESTION_DETAILS, this._refresh);
    this.hear(EventEnum.QUESTION_OPEN, this._unlocked);
    this.hear(EventEnum.REDDOT_UPDATE, this._dotsChanged);
    // Paying for a level takes goods and money, so the skill dots can change without new camp
    // details.
    this.hear(EventEnum.OWNED_UPDATE, this._drawSkills);
    // Until a camp's details are there, the skills are those of the last one.
    this.restDuring(
      [Rqst14201],
      SKILLS.flatMap((skill) => [this.view[`btn_jh${skill}`], this.view[`btn_sj${skill}`]]),
    );
    this.restAtFirst(this.view.btn_qc);
    // A building that has risen unlocks a camp.
    this.hear(EventEnum.CITY_INFO_UPDATE, this._ask);
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    // A waiting `_standStill` or `_reselect` must not run once the screen has stopped listening.
    timer.clearAll(this);
    // Without this, reopening would compare fresh details with old ones and play an animation for
    // something long past.
    this._drawn = undefined;
    this._master.stopEeffect();
  }

  private _ask() {
    new Rqst14200().send();
  }

  // ── The camps

  private _buttonOf(camp: number) {
    // Camps count from 1 and the buttons from 0, so camp 3 has the button at index 2.
    return this.view[CAMP_BUTTONS[camp - 1]];
  }

  private _drawCamps() {
    for (const camp of model.camps.keys()) {
      this._buttonOf(camp).gray = !model.lockStates.has(camp);
      showDot(this._buttonOf(camp), model.hasCampDot(camp));
    }
  }

  private _unlocked(camp: number) {
    if (model.camps.has(camp)) this._buttonOf(camp).gray = false;
  }

  /** The last gift and midnight change all camps at once: one question is enough. */
  private _dotsChanged(name: string) {
    if (name === this.name) timer.callLater(this, this._reselect);
  }

  private _reselect() {
    this._drawCamps();
    // A selection once made is kept. Otherwise the first unlocked camp is taken, so 2 if 2 and 4
    // are unlocked, or camp 1 if there is none.
    this._selectBtnIdx ||= [...model.camps.keys()].find((camp) => model.lockStates.has(camp)) ?? 1;
    this._select(this._selectBtnIdx);
  }

  private _select(type: number) {
    const camp = model.camps.get(type);
    if (!camp) return;
    // This comes before any change, so a refused tap leaves the former camp selected and drawn.
    if (CityModel.install.getCityLvlByType(Building.QUESTION) < camp.city_open)
      return CityModel.install.tellMissing(Building.QUESTION, camp.city_open);
    const { img_xzk, img_camp, img_name } = this.view;
    const button = this._buttonOf(type);
    // Half the difference in width centres the frame: 120 around a button of 100 gives 10, and the
    // frame starts 10 to the left of the button and 10 above it.
    const rim = (img_xzk.width - button.width) / 2;
    this._selectBtnIdx = type;
    img_xzk.pos(button.x - rim, button.y - rim).visible = true;
    img_camp.skin = campSkin(type);
    // A master in the middle of a bout is left to finish it.
    if (this._drawn?.type !== type) {
      // The new camp's first details then have nothing to be compared with. Measured against
      // another camp's levels, they could set off a cheer that nobody earned.
      this._drawn = undefined;
      this._master.dataSource = { id: camp.figure_res };
    }
    img_name.skin = this._master.data?.nameSkin ?? '';
    // Details are asked for on every selection, even if some are stored, and `_refresh` draws the
    // answer. A locked camp sends no request, so its skills are drawn right away.
    if (model.lockStates.has(type)) proxy.askDetails({ type });
    else this._drawSkills();
  }

  // ── The selected camp

  private _refresh() {
    const camp = this._selectBtnIdx;
    // The event doesn't say which camp it is about, so the selected one is looked up, and nothing
    // is drawn while its details are unknown.
    const details = model.detailsOf(camp);
    if (!details) return;
    const { view } = this;
    const { friendship_lv, friendship_exp, compare } = details;
    // A level without a row or without `exp` gives 0, which stands for the top: the bar then gets
    // a text.
    const needed = model.lvs.get(friendship_lv)?.exp ?? 0;
    view.lb_lv.text = `友好度 ${friendship_lv}级`;
    showProgress(
      view.pgb_jd1,
      friendship_exp,
      needed,
      needed ? undefined : LanguageManager.getLang(TOP_LEVEL),
    );
    this._drawSkills();
    this._react(details);
    showDot(view.btn_qc, !compare);
    showDot(view.btn_sl, model.hasGiftDot(camp));
    this._drawCamps();
  }

  private _drawSkills() {
    const { view, _selectBtnIdx: camp } = this;
    for (const skill of SKILLS) {
      // A skill that isn't learned yields its level 1 record, so there is something to describe
      // before the first lesson.
      const record = model.skillAt(camp, skill);
      const isLearned = model.levelOf(camp, skill) > 0;
      view[`lb_bt${skill}`].text = (isLearned ? record?.skill_titile : record?.display) ?? '';
      view[`lb_sm${skill}`].text = record?.skill_detail ?? '';
      view[`btn_jh${skill}`].visible = !isLearned;
      view[`btn_sj${skill}`].visible = isLearned;
      view[`btn_sj${skill}`].gray = !record || !model.after(record);
      showDot(view[`btn_${isLearned ? 'sj' : 'jh'}${skill}`], model.hasSkillDot(camp, skill));
    }
  }

  /** The master strikes in a bout, and lights up when friendship or a skill has risen. */
  private _react(details: Rspd14201) {
    // The first details are compared with themselves, so neither test below succeeds and the
    // master stays calm.
    const before = this._drawn ?? details;
    this._drawn = details;
    if (levelsOf(details) > levelsOf(before)) cheer(this.view.spr_light);
    // Going from 0 to 1 is a bout and plays the strike. `beginDay` resets the stored details in
    // place, so `_drawn` falls to 0 with them and the next day's bout counts as a rise again.
    if (details.compare <= before.compare) return;
    this._master.changePlay(SpineEnum.ATTACK);
    // The strike is given exactly its own playing time before the master's data is set again.
    timer.once(this._master.getPlayTime(), this, this._standStill);
  }

  private _standStill() {
    this._master.dataSource = this._master.data;
  }

  private _learn(skill: number) {
    const record = model.skillAt(this._selectBtnIdx, skill, 1);
    if (record) this.child(QuestionActivateMediator).flushData(record);
  }

  private _raise(skill: number) {
    // The current record is handed over, not the next one, because the popup works out the
    // following level itself.
    const record = model.skillAt(this._selectBtnIdx, skill);
    if (record && model.after(record)) this.child(QuestionUpgradeSkillMediator).flushData(record);
    else TipManager.install.showTip(sharedTips.SKILL_AT_TOP);
  }

  private _give() {
    const camp = model.camps.get(this._selectBtnIdx);
    if (camp) this.child(QuestionGiftMediator).flushData(camp);
  }

  private _spar() {
    // Sparring goes out as the same request as a gift, with `Favour.SPAR` in the gift's place. The
    // strike waits for details with a higher `compare`.
    new Rqst14203(this._selectBtnIdx, Favour.SPAR).send();
  }
}
