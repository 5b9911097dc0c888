import { idleSkeletons } from '../../config/battle';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { build } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { idleLifeUI } from '../../layouts/battleUI/hangUpUiUI';
import { SceneModel } from '../../world/SceneModel';
import { IdleFighter, MONSTER } from './IdleFighter';

const LABEL_SCALE = 0.8;
/** Between the height that the table gives a monster and the upper edge of its name. */
const HEADROOM = 116;
/** Milliseconds in which the bar follows a blow, for which the fallen lie, and in which they fade. */
const DRAIN = 200;
const LYING = 700;
const FADE = 400;

/** One wave: a monster picked by chance, under its name and its life. */
export class IdleMonster extends IdleFighter {
  private readonly _label = this.front.addChild(build(idleLifeUI));

  constructor() {
    super(MONSTER);
    const { stageMonster } = SceneModel.install;
    const index = Math.floor(Math.random() * Math.min(idleSkeletons.length, stageMonster.length));
    const { name = '', height = 0 } = stageMonster[index] ?? {};
    const label = this._label.scale(LABEL_SCALE);
    label.pos((-label.width * LABEL_SCALE) / 2, -height - HEADROOM);
    label.lb_monster.text = name;
    label.pgb_life.value = 1;
    this.name = 'mon1';
    this.load(idleSkeletons[index]);
  }

  /** Takes a blow that leaves it this part of its life. */
  hurt(life: number) {
    Tween.to(this._label.pgb_life, { value: life }, DRAIN);
    if (life > 0) return this.reel();
    this.play(SpineEnum.DIE, false);
    Tween.to<Control>(this._label, { alpha: 0 }, FADE, ease.linear, undefined, DRAIN);
    Tween.to<Control>(this, { alpha: 0 }, FADE, ease.linear, undefined, LYING);
  }
}
