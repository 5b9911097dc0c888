import type { Control } from '../../engine/controls/Control';
import { PartBase } from './PartBase';

/** One looping frame animation on a control, such as the glow of a button that has something new. */
export class EffectUtil {
  /** `url` is the atlas's whole path. */
  static showEffect(url: string, container: Control, ox: number, oy: number): PartBase {
    const effect = PartBase.create();
    effect.mouseEnabled = false;
    effect.pos(ox, oy);
    container.addChild(effect);
    effect.loadAction(url);
    return effect;
  }

  static clearEffect(effect: PartBase | undefined) {
    effect?.recovery();
  }

  /** Replaces the control's current effect. */
  static addEffect(url: string, container: Control, ox: number, oy: number) {
    EffectUtil.removeEffect(container);
    EffectUtil.showEffect(url, container, ox, oy);
  }

  /** Takes the first frame animation off the control. */
  static removeEffect(container: Control) {
    const effect = container.children.find((child) => child instanceof PartBase);
    EffectUtil.clearEffect(effect);
  }
}
