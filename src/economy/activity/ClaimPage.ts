import type { Step } from '../../config/activities';
import { rowOf, rows } from '../../core/screens/rows';
import type { ClaimState } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import type { Entry } from '../../formats/layout';
import type { PacketBase } from '../../formats/PacketBase';
import { GoodsSmallRender } from '../../items/cells/forms';
import { claimLeafUI, claimRowUI } from '../../layouts/activity/parts';
import { INFO, type StruckActivityReward } from '../../protocol/activities';
import { ActivityModel } from './ActivityModel';
import { ActivityPage } from './ActivityPage';
import { type Claim, claimsOf, drawClaim, type Steps } from './claims';

const ON_A_LEAF = { form: GoodsSmallRender, align: 'center', gap: 24 } as const;

/** A page of rows to claim, in a layout with a `claimList`. It says what a row is called and which message claims it. */
export abstract class ClaimPage<E extends Entry> extends ActivityPage<E> {
  protected readonly _rows: List<Claim>;

  /** `asLeaves`: its list holds the leaves of a calendar. */
  constructor(entry: E, container: Control, asLeaves = false) {
    super(entry, container);
    const Row = rowOf(asLeaves ? claimLeafUI : claimRowUI, (row, claim: Claim) => {
      drawClaim(
        row,
        { ...claim, ready: this.isReady(claim) },
        this.caption(claim.step),
        this.note(claim.step),
        asLeaves ? ON_A_LEAF : undefined,
        this.unready(claim.step),
      );
      this.onTap(row.btn_lq, this._claim, claim.step);
    });
    this._rows = rows((this.view as unknown as { list_a: List }).list_a, Row);
  }

  /** The table of its rows. */
  protected get steps(): Steps {
    return ActivityModel.instance.reward;
  }

  /** The request that claims a row, or with `INFO` asks for all. */
  protected abstract request(key: number): PacketBase;

  protected abstract caption(step: Step): string;

  /** Stands behind the caption: how far the player is. */
  protected note(_step: Step): string {
    return '';
  }

  protected isReady({ ready }: Claim): boolean {
    return ready;
  }

  /** What a row is while it can't be claimed. */
  protected unready(_step: Step): ClaimState {
    return 'notYet';
  }

  /** The page's own reason not to claim a row, which it tells itself. */
  protected mayClaim(_step: Step): boolean {
    return true;
  }

  override show() {
    // Another activity's rows must not stand here until the reply comes.
    if (this._rows.array[0]?.step.service_id !== ActivityModel.instance._activeId) this._rows.visible = false;
    super.show();
  }

  protected ask() {
    this.request(INFO).send();
  }

  /** Draws a reply's rows, and sets the page's dot by them. */
  protected showClaims(list: readonly StruckActivityReward[]) {
    const claims = claimsOf(this.steps, this._type, list);
    this._rows.array = claims;
    if (!this._rows.visible) this._rows.scrollTo(0);
    this._rows.visible = true;
    this.setDot(claims.some(({ ready }) => ready));
  }

  private _claim(step: Step) {
    if (this.mayClaim(step)) this.request(step.id).send();
  }
}
