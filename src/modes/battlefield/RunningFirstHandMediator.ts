/*
 * Plays the throw of two dice before a duel and then lets the battle go on. Opening the screen
 * rolls one die for each side with the faces from model.firstHand; a moment after the player's own
 * die has landed, or when patience runs out, hide clears everything up and sends
 * BATTLE_CUTSCENES_END. The playback depends on that event, so every way out must lead through
 * hide.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { Loader } from '../../engine/pictures/Loader';
import { timer } from '../../engine/time/time';
import { fightpopUIUI } from '../../layouts/copyUI/kffightUI/fights';
import { RunningModel } from './RunningModel';

/** Milliseconds for which the faces are seen, and after which the duel begins whatever has become of the dice. */
const LOOK = 1000;
const PATIENCE = 4000;
const FACES = 6;

const atlasOf = (phase: 'roll' | 'result') => `${GameConfig.effectPath}throw_${phase}.atlas`;

const model = RunningModel.instance;

/** Two dice say who begins a duel. Its playback waits until they have been seen. */
export class RunningFirstHandMediator extends screen(fightpopUIUI) {
  private _dice: PartBase[] = [];

  constructor() {
    super(Layers.topContainer);
    this.name = 'RunningFirstHandMediator';
    this.view.btn_gb.visible = false;
    // Fetched early, so that the dice needn't wait for their pictures when the duel opens.
    for (const phase of ['roll', 'result'] as const) Loader.fetch(atlasOf(phase));
  }

  /** Once for each opening, however often the duel asks meanwhile. */
  protected override subscribe() {
    const { lb_other, lb_own, spr_other, spr_own } = this.view;
    // Without a throw in the model, the name stays empty and both dice show 1.
    const { name = '', num = 1, num2 = 1 } = model.firstHand ?? {};
    lb_other.text = name;
    lb_own.text = UserModel.instance.userData?.nickname ?? '';
    // Set before the dice roll, so the duel goes on even if no animation ever ends.
    timer.once(PATIENCE, this, this.hide);
    this._roll(spr_other, num2);
    this._roll(spr_own, num, () => timer.once(LOOK, this, this.hide));
  }

  override hide() {
    // Two timers can lead here; a second call must not send the event again.
    if (!this.isShow) return;
    // Drops whichever timer is still pending, so that it can't close a later opening.
    timer.clearAll(this);
    model.firstHand = undefined;
    GameConfig.isNeedFirst = false;
    super.hide();
    // Emptying the list while giving the dice back keeps any die from being recovered twice.
    for (const die of this._dice.splice(0)) die.recovery();
    MessageManager.event(EventEnum.BATTLE_CUTSCENES_END);
  }

  private _roll(place: Control, face: number, landed?: () => void) {
    const die = place.addChild(PartBase.create()).pos(place.width / 2, place.height / 2);
    this._dice.push(die);
    die.isMoreDir = true;
    const turnUp = () => {
      // Faces count from 1 and directions from 0: face 6 is direction 5.
      die.dir = face - 1;
    };
    const land = () => {
      // The result is played on the same die, and its end would otherwise land the die again.
      die.unlisten('end', this, land);
      die.loadAction(atlasOf('result'), FACES, true, Handler.create(this, turnUp));
      landed?.();
    };
    die.listen('end', this, land).loadAction(atlasOf('roll'));
  }
}
