import type { ServiceConfigVo, ServiceSpecialVo } from '../../config/activities';
import { SoundManager } from '../../core/effects/SoundManager';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import { goods } from '../../core/values/goods';
import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import type { Entry } from '../../formats/layout';
import type { PacketBase } from '../../formats/PacketBase';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import type { StruckReward } from '../../protocol/records';
import { ActivityModel } from '../activity/ActivityModel';
import { ActivityPage } from '../activity/ActivityPage';

/** What was won swells to this size, and springs back in this many milliseconds. */
const SWELL = { size: 1.5, time: 700 };

/** A prize at full size, without its name. */
export class PrizeCell extends GoodsBaseRender {
  constructor() {
    super({ tip: true });
  }
}

/** The page of a game of chance: the server says what is won, and the page takes its time to show it. */
export abstract class GamePage<E extends Entry> extends ActivityPage<E> {
  /** The activities whose games are open, and tell what they have won. */
  static readonly shown = new Set<number>();

  /** Won by the draw whose animation runs. */
  private _prize: StruckReward | undefined;

  override show() {
    super.show();
    GamePage.shown.add(this._type);
  }

  override hide() {
    GamePage.shown.delete(this._type);
    this.cutShort();
    suspense.release();
    super.hide();
  }

  /** Sends a draw. Its prize stays a secret until the page shows it. */
  protected play(request: PacketBase) {
    suspense.hold('reply');
    request.send();
  }

  /** Ends whatever moves, where it would have come to rest. */
  protected abstract halt(): void;

  /** An animation begins that ends with `celebrate`. */
  protected leadUpTo(prize: StruckReward | undefined) {
    suspense.hold('animation');
    this._prize = prize;
  }

  /**
   * Tells at once the prize that an animation hasn't reached yet: the page closes or is opened anew, or the answer to a
   * second quick tap has come.
   */
  protected cutShort() {
    this.halt();
    TipManager.install.showPrompt(this._prize);
    this._prize = undefined;
  }

  protected get _config(): ServiceConfigVo {
    return ActivityModel.instance.config.get(this._type)!;
  }

  protected get _prizes(): readonly ServiceSpecialVo[] {
    return ActivityModel.instance.special.get(this._type) ?? [];
  }

  /** How many the bag holds of the item that the game is played with. */
  protected get _tickets(): number {
    return goods.count(this._config.cost.id, false);
  }

  /** The moment of winning. `place` has its anchor in its middle. */
  protected celebrate(place: Control | undefined, prize: readonly StruckReward[] = []) {
    suspense.release();
    SoundManager.playCue('success');
    TipManager.install.showPrompt(this._prize ?? prize);
    this._prize = undefined;
    if (!place) return;
    Tween.clearAll(place);
    Tween.from(place.scale(1), { scaleX: SWELL.size, scaleY: SWELL.size }, SWELL.time, ease.bounceOut);
  }
}
