import type { GeneralBaseVo } from '../../config/heroes';
import { Effect } from '../../core/effects/Effect';
import { Screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Entry } from '../../formats/layout';
import { GeneralModel } from '../../heroes/GeneralModel';
import type { Success } from '../../heroes/Success';
import { HeroPurpose, Rqst10902 } from '../../protocol/heroes';
import { StruckGeneral } from '../../protocol/records';
import { cheer, GLOW } from './showStep';

type TrainingReply = { id: string } & ({ old_id: string } | { old: string });

/** A page of the training screen: it asks for its hero's figures, and draws the replies that are about that hero. */
export abstract class TrainPage<E extends Entry, Reply extends TrainingReply> extends Screen<
  LayoutOf<E> & Control
> {
  protected hero = new StruckGeneral();
  /** The last reply about this hero. Until there is one, the page's buttons send nothing. */
  protected held: Reply | undefined;
  private readonly _glow = this.view.getChildByName('spr_glow')!;

  constructor(entry: E, container: Control) {
    super(build(entry) as LayoutOf<E> & Control, container);
  }

  protected get record(): GeneralBaseVo {
    return GeneralModel.instance.recordOf(this.hero);
  }

  override flushData(hero: StruckGeneral) {
    this.hero = hero;
    this.held = undefined;
    this.show();
    // A level or a day may bring a title, which makes the whole team stronger.
    this.keepAsking(this.ask);
  }

  override hide() {
    super.hide();
    Effect.removeEffect(GLOW, this._glow);
  }

  update(reply: Reply) {
    const asked = 'old' in reply ? reply.old : reply.old_id;
    if (asked !== this.hero.id) return;
    // The hero has a new instance id: its details bring the screen back to it.
    if (asked !== reply.id) return new Rqst10902(reply.id, HeroPurpose.TRAINING).send();
    // News of the lineup replace its heroes, and the reply was written into the one that stands there now.
    this.hero = GeneralModel.instance.getDetailedByID(asked) ?? this.hero;
    const before = this.held;
    this.held = reply;
    this.draw(reply, before);
  }

  /** Asks for the hero's figures, at no cost. */
  protected abstract ask(): void;

  protected abstract draw(reply: Reply, before: Reply | undefined): void;

  /** A step was taken: light rises around the hero. */
  protected cheer() {
    cheer(this._glow);
  }

  protected celebrate(...success: Success) {
    if (this.isTopPage) UIManager.flushdata(UIEnum.UPGRADE_PANEL, [success]);
  }
}
