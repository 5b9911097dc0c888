import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { StringUtils } from '../../core/values/StringUtils';
import { applicantRowUI, applylistUIUI } from '../../layouts/league/leaguememberUI';
import { LegionEnum, Roster, type StruckMemberList, Verdict } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { showFace, showPresence, tell } from '../showLegion';

const model = LegionModel.instance;
const proxy = LegionProxy.install;

const FULL = 88;

/**
 * Those who want to join, and the switch that lets everybody in. Whoever was answered keeps their row while this is open:
 * a leader with many applicants taps from row to row, and nobody moves up under the finger.
 */
export class LegionMemberApplyMediator extends screen(applylistUIUI) {
  private _waiting = new Set<number>();
  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(applicantRowUI, (row, applicant: StruckMemberList) => {
      showFace(row, applicant);
      showPresence(row.lb_zt, applicant.state);
      row.lb_name1.text = applicant.name;
      row.fc_num.text = StringUtils.getNumberLabel(applicant.power);
      const isWaiting = this._waiting.has(applicant.player_id);
      row.btn_ty.visible = row.btn_jj.visible = isWaiting;
      row.img_ycl.visible = !isWaiting;
      this.onTap(row.btn_ty, this._decide, applicant.player_id, Verdict.YES);
      this.onTap(row.btn_jj, this._decide, applicant.player_id, Verdict.NO);
    }),
  );

  protected override subscribe() {
    this.onTap(this.view.box_off, () => proxy.operate(LegionEnum.AUTO_STATE, { type: 1 }));
    this.onTap(this.view.box_no, () => proxy.operate(LegionEnum.AUTO_STATE, { type: 0 }));
    this.hear(EventEnum.LEGION_MEMBER_UPDATE, this.updateView);
    this._rows.clear();
    proxy.askRoster(Roster.APPLICANTS);
  }

  updateView(code: number) {
    if (code !== Roster.APPLICANTS || !model.member) return;
    const { list, auto } = model.member;
    this._waiting = new Set(list.map(({ player_id }) => player_id));
    const before = new Set(this._rows.array.map(({ player_id }) => player_id));
    this._rows.array = [...this._rows.array, ...list.filter(({ player_id }) => !before.has(player_id))];
    this.view.box_off.visible = !auto;
    this.view.box_no.visible = !!auto;
    this.view.pgb_zt.value = auto;
  }

  private _decide(id: number, type: number) {
    if (type === Verdict.YES && (model.member?.member ?? 0) >= model.capacity()) return tell(FULL);
    proxy.operate(LegionEnum.APPLY, { id, type });
    this._waiting.delete(id);
    this._rows.refresh();
    // Also after a refusal by the server: the applicant may have gone elsewhere.
    proxy.askRoster(Roster.APPLICANTS);
  }
}
