import { UserModel } from '../../account/player/UserModel';
import { firstAnswers } from '../../core/net/firstAnswers';
import { Screen } from '../../core/screens/screen';
import { waitSign } from '../../engine/browser/waitSign';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Entry } from '../../formats/layout';
import { ActivityModel } from './ActivityModel';

/**
 * A page of a window of activities. It hears its replies in `subscribe` and asks at every `show`. Closing the window
 * leaves it shown there, so that a draw still comes to its end; the next choice of a tab hides it.
 */
export abstract class ActivityPage<E extends Entry> extends Screen<LayoutOf<E> & Control> {
  /** The activity that it serves now: one page may serve several, so compare it with a reply's. */
  protected _type = 0;

  constructor(entry: E, container: Control) {
    super(build(entry) as LayoutOf<E> & Control, container);
    container.listen('removed', this, () => waitSign.end(this));
  }

  override show() {
    this._type = ActivityModel.instance._activeId;
    super.show();
    firstAnswers.during(this, () => this.ask());
  }

  /** Sends the request for the page's state. */
  protected abstract ask(): void;

  /** Lights the dot of its tab, or puts it out. A window's view bears its screen's name. */
  protected setDot(due: boolean) {
    UserModel.instance.updateReddotStatus(this.container.name, this._type, Number(due));
  }
}
