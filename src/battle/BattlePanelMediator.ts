import { EventEnum } from '../core/EventEnum';
import { Layers } from '../core/screens/Layers';
import { screen } from '../core/screens/screen';
import { timer } from '../engine/time';
import { Rqst10111 } from '../protocol/battle';
import type { BattleStep } from './BattleModel';

const LAST_LOOK = 1000;

/** Lies over every fight and ends it. As yet it shows nothing and leads straight back to the scene. */
export class BattlePanelMediator extends screen({ type: 'View' }) {
  constructor() {
    super(Layers.topContainer);
  }

  override flushData(_step: BattleStep) {}

  protected override subscribe() {
    this.hear(EventEnum.BATTLE_END, this.overEnd);
  }

  private overEnd() {
    timer.once(LAST_LOOK, this, () => new Rqst10111().send());
  }
}
