/*
 * Plays one attack between two standing figures, with the hero, delay and choice of skill read
 * from input fields. Opening the screen takes over the shared effect layer, the skill mask and the
 * battle model's test state; closing clears the test state and hands the layer and mask back. In
 * between, a frame loop drives both figures, and a tap builds a hit by hand and gives it to the
 * attacking figure. The defender is found through the shared map of fighters, so it has to be
 * registered there before a blow is struck.
 */
import { assign } from '../basics/assign';
import { BattleModel } from '../battle/BattleModel';
import { generals } from '../battle/field';
import { BattleGeneralAvator } from '../battle/figures/BattleGeneralAvator';
import { HitNumbers } from '../battle/HitNumbers';
import { GeneralBaseVo } from '../config/heroes';
import { Tables } from '../core/data/Tables';
import { EventEnum } from '../core/EventEnum';
import { TipManager } from '../core/prompts/TipManager';
import { Layers } from '../core/screens/Layers';
import { screen } from '../core/screens/screen';
import type { Control } from '../engine/controls/Control';
import { timer } from '../engine/time/time';
import { actionUI } from '../layouts/modules/battleUI/actionUI';
import {
  FighterType,
  FULL,
  HurtType,
  Rspd10200,
  StruckBattle_Def,
  StruckBattleArrayInfo,
  StruckHurt_Info,
} from '../protocol/battle';
import { MagicManager } from '../skills/MagicManager';
import { ActionEnum } from '../world/actors/ActionEnum';
import { emptyLayer } from '../world/Scene';
import { wholeNumber } from './wholeNumber';

const ATTACKER = { pos: 1, mod_id: 11113 };
/** The numbers of a hit rise from the home of this position, which is where the defender stands. */
const DEFENDER = { pos: 8, mod_id: 11800 };
/** The position under which blows find the defender: no fight has it. */
const TARGET = 50;
const DAMAGE = 83394;
const NO_SUCH_HERO = 540;

const model = BattleModel.install;

/** The operators' bench: a hero of their choice attacks with one of its skills, outside any battle. */
export class BattleActionModule extends screen(actionUI) {
  override showBg = true;
  /**
   * Both figures are made once, at the places of two controls in the layout, and are only filled
   * anew by `init`.
   */
  private readonly _attacker = this._stand(this.view.mc_card);
  private readonly _defender = this._stand(this.view.def_spine);
  private _heroId = ATTACKER.mod_id;
  /** What the bench borrows from the battle screen, which may not have been made yet. */
  private _borrowed: { home: Control | null; skillMask: typeof MagicManager.skillMask } | undefined;

  constructor() {
    super();
    this.onTap(this.view.btn_one, this._play);
    this.onTap(this.view.btn_hero, this._setHero);
  }

  protected override subscribe() {
    // Read before the next lines move the layer and drop the mask; afterwards the old values would
    // be gone.
    this._borrowed = { home: Layers.effectContainer.parent, skillMask: MagicManager.skillMask };
    this.view.box_field.addChild(Layers.effectContainer);
    MagicManager.skillMask = undefined;
    model.battleTest = true;
    // After the story's report, blows would be reckoned by the story's rules.
    model.rspd = new Rspd10200();
    // Uses the chosen hero, not the default, so a choice outlasts closing and opening this screen.
    this._attacker.init(fighter({ ...ATTACKER, mod_id: this._heroId }));
    this._defender.init(fighter(DEFENDER));
    generals.set(TARGET, this._defender);
    timer.frameLoop(1, this, this._update);
    this.hear(EventEnum.MAP_CHANGE, this.hide);
  }

  protected override unSubscribe() {
    // Closing without a matching opening must not touch the shared state, which a battle may be
    // using.
    if (!this._borrowed) return;
    timer.clear(this, this._update);
    generals.delete(TARGET);
    model.battleTest = false;
    model.battleDelayTime = 0;
    HitNumbers.install.clear();
    // Emptied before it goes back, so that no effect of the bench turns up under the former
    // parent. If there was none, the layer stays detached.
    emptyLayer(Layers.effectContainer);
    Layers.effectContainer.removeSelf();
    this._borrowed.home?.addChild(Layers.effectContainer);
    MagicManager.skillMask = this._borrowed.skillMask;
    this._borrowed = undefined;
  }

  private _stand({ x, y, name }: Control) {
    return assign(this.view.box_field.addChild(new BattleGeneralAvator().pos(x, y)), {
      name: `${name}_figure`,
    });
  }

  private _update() {
    this._attacker.update(timer.delta);
    this._defender.update(timer.delta);
  }

  private _play() {
    const { txt_2, txt_3 } = this.view;
    const hero = Tables.byId(GeneralBaseVo).get(this._heroId);
    if (!hero) return;
    model.battleDelayTime = wholeNumber(txt_2.text) ?? 0;
    model.actData = undefined;
    const hit = new StruckHurt_Info({ type: HurtType.HIT, number: DAMAGE });
    const target = new StruckBattle_Def({ pos: TARGET, hp: FULL, hurt_info: [hit] });
    // Any number but 0 in the field picks `skill_id`; 0 or no number picks `skill`.
    const skill = wholeNumber(txt_3.text) ? hero.skill_id : hero.skill;
    this._attacker.setAction(ActionEnum.B_ATTACK, false, this._attacker.posY, [target], skill);
  }

  private _setHero() {
    // Nothing usable, 0 or a negative number means the default hero. An id without a record shows
    // a tip and leaves the present hero standing.
    const typed = wholeNumber(this.view.txt_1.text) ?? 0;
    const mod_id = typed > 0 ? typed : ATTACKER.mod_id;
    if (!Tables.byId(GeneralBaseVo).has(mod_id)) return TipManager.install.showTip(NO_SUCH_HERO);
    this._heroId = mod_id;
    this._attacker.init(fighter({ ...ATTACKER, mod_id }));
  }
}

/**
 * Callers spread ATTACKER and replace only `mod_id`, so every chosen hero keeps position 1.
 */
const fighter = (who: typeof ATTACKER) =>
  new StruckBattleArrayInfo({ ...who, type: FighterType.HERO, hp: 1 });
