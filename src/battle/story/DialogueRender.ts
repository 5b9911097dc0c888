import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { layout } from '../../engine/build';
import { dialogueUIUI } from '../../layouts/battleUI/dialogueUIUI';
import { isLeft } from '../../protocol/battle';
import type { BattleStep } from '../BattleModel';
import { generals } from '../field';
import { BattleGeneralAvator } from '../figures/BattleGeneralAvator';

const SCALE = 0.8;

/** A line of the story beside its speaker, who appears across the field from where they stand. */
export class DialogueRender extends layout(dialogueUIUI) {
  private readonly _figure = SpineBase.create().pos(0, 0).scale(SCALE);

  draw({ pos, dialogue = '' }: BattleStep) {
    const side = isLeft(pos) ? 2 : 1;
    const card = generals.get(pos);
    const speaker = card instanceof BattleGeneralAvator ? card.base : undefined;
    this.box_1.visible = side === 1;
    this.box_2.visible = side === 2;
    this[`lb_name${side}`].text = speaker?.name ?? '';
    this[`txt_nr${side}`].innerHTML = dialogue;
    this[`spr_wj${side}`].addChild(this._figure).visible = !!speaker;
    if (speaker)
      this._figure.loadActionByName(`${GameConfig.spinePath}${speaker.spine}.sk`, SpineEnum.ROLEWAIT);
  }

  override destroy() {
    this._figure.recovery();
    super.destroy();
  }
}
