import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { StringUtils } from '../../core/values/StringUtils';
import { applicantRowUI, applylistUIUI } from '../../layouts/league/leaguememberUI';
import { LegionEnum, Roster, Verdict } from '../../protocol/legion';
import type { StruckMemberList } from '../../protocol/records';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { showFace, showPresence, tell } from '../showLegion';

const model = LegionModel.instance;
const proxy = LegionProxy.install;

const FULL = 88;

/** Those who want to join, and the switch that lets everybody in. */
export class LegionMemberApplyMediator extends screen(applylistUIUI) {
  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(applicantRowUI, (row, applicant: StruckMemberList) => {
      showFace(row, applicant);
      showPresence(row.lb_zt, applicant.state);
      row.lb_name1.text = applicant.name;
      row.fc_num.text = StringUtils.getNumberLabel(applicant.power);
      this.onTap(row.btn_ty, this._decide, applicant.player_id, Verdict.YES);
      this.onTap(row.btn_jj, this._decide, applicant.player_id, Verdict.NO);
    }),
  );

  protected override subscribe() {
    this.onTap(this.view.box_off, () => proxy.operate(LegionEnum.AUTO_STATE, { type: 1 }));
    this.onTap(this.view.box_no, () => proxy.operate(LegionEnum.AUTO_STATE, { type: 0 }));
    this.hear(EventEnum.LEGION_MEMBER_UPDATE, this.updateView);
    proxy.askRoster(Roster.APPLICANTS);
  }

  updateView(code: number) {
    if (code !== Roster.APPLICANTS || !model.member) return;
    const { list, auto } = model.member;
    this._rows.array = list;
    this.view.box_off.visible = !auto;
    this.view.box_no.visible = !!auto;
    this.view.pgb_zt.value = auto;
  }

  private _decide(id: number, type: number) {
    if (type === Verdict.YES && (model.member?.member ?? 0) >= model.capacity()) return tell(FULL);
    proxy.operate(LegionEnum.APPLY, { id, type });
    // Also after a refusal by the server: the applicant may have gone elsewhere.
    proxy.askRoster(Roster.APPLICANTS);
  }
}
