import { sharedTips } from '../../config/sharedTips';
import { TipManager } from '../../core/prompts/TipManager';
import { showRank, tintCard, tints } from '../../core/screens/show';
import { StringUtils } from '../../core/values/StringUtils';
import { layout } from '../../engine/build';
import { areamanUI } from '../../layouts/copyUI/arenaUI/arenamainUIUI';
import { ink } from '../../layouts/kit/look';
import { isOutOfReach, Rqst13804, type StruckWarfareInfo } from '../../protocol/arena';
import { showHeadOf } from '../../social/showPerson';
import { ArenaModel } from './ArenaModel';

const tips = { OUT_OF_REACH: 205 };
const tintOf = (rank: number) => (rank <= 3 ? tints.GOLD : rank <= 10 ? tints.PURPLE : tints.BLUE);

export function challenge(row: StruckWarfareInfo | undefined) {
  const info = ArenaModel.instance.arenaInfo;
  if (!row || !info) return;
  if (info.count < 1) TipManager.install.showTip(sharedTips.NO_CHALLENGE_LEFT);
  else if (isOutOfReach(row.rank, info.now_rank)) TipManager.install.showTip(tips.OUT_OF_REACH);
  else new Rqst13804(row.rank).send();
}

/** A rank of the ladder and who holds it. Without one the row is blank. */
export class ArenaItemRender extends layout(areamanUI) {
  draw(row: StruckWarfareInfo | undefined) {
    const holder = row?.user[0];
    for (const child of this.children) child.visible = !!holder;
    if (!holder) return;
    const { now_rank: ownRank = 0, count = 0 } = ArenaModel.instance.arenaInfo ?? {};
    // Two players may have the same name.
    const isOwn = row.rank === ownRank;
    showRank(this.lb_pm, row.rank);
    showHeadOf(this.img_head, holder.skin, holder.sex || 1);
    tintCard(this.img_bg, isOwn ? tints.GREEN : tintOf(row.rank));
    this.lb_name.text = holder.nickname;
    this.lb_name.color = isOwn ? ink.gain : ink.body;
    this.fc_num.text = StringUtils.getNumberLabel(holder.power, undefined, 2);
    this.img_self.visible = isOwn;
    this.btn_click.visible = !isOwn;
    this.btn_click.gray = !count || isOutOfReach(row.rank, ownRank);
    this.btn_click.listen('tap', this, challenge, [row]);
  }
}
