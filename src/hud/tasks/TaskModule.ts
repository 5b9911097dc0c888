import { TaskModel } from '../../account/player/TaskModel';
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { peek } from '../../core/screens/peek';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot, showProgress } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { Handler } from '../../engine/Handler';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import { qualityInk } from '../../layouts/kit/look';
import { CHEST_POINTS, chestRewardUI, taskUIUI } from '../../layouts/modules/taskUIUI';
import type { StruckReward } from '../../protocol/records';
import { Rqst11202, TaskState } from '../../protocol/tasks';
import { claimOrGo } from './claimOrGo';
import { TaskRow } from './TaskRow';

const tabs = { DAILY: 0, ACHIEVEMENTS: 1 };

const model = TaskModel.instance;

const ChestReward = rowOf(chestRewardUI, (row, reward: StruckReward) => {
  const [cell] = showGoods(row.spr_item, [reward]);
  row.lb_name.text = cell.data?.name ?? '';
  row.lb_name.color = qualityInk[cell.nameQuality];
});

/** The tasks of the day with the chests that their points open, and the achievements. */
export class TaskModule extends screen(taskUIUI) {
  override showBg = true;
  private readonly _rows = rows(this.view.list, TaskRow);
  private readonly _chestRewards = rows(this.view.list_reward, ChestReward);
  private readonly _chests = [this.view.btn_box1, this.view.btn_box2, this.view.btn_box3];
  /** The list's height on each tab: the achievements take the room of the points too. */
  private readonly _heights = [
    this.view.list.height,
    this.view.box_jf.y + this.view.box_jf.height - this.view.list.y,
  ];

  constructor() {
    super();
    const { tab_btn, box_jlyl } = this.view;
    tab_btn.selectedIndex = tabs.DAILY;
    tab_btn.selectHandler = Handler.create(this, this._turn);
    box_jlyl.mouseEnabled = false;
    for (const [index, chest] of this._chests.entries()) this.onTap(chest, this._openChest, index + 1);
    peek(
      this._chests,
      (index) => this.onRewardOverHandler(index + 1),
      () => this.onRewardOutdHandler(),
    );
  }

  protected override subscribe() {
    this.hear(EventEnum.TASK_INFO_UPDATE, this.updateView);
    this.hear(EventEnum.ACHIEVEMENT_INFO_UPDATE, this.updateAchievement);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this._turn();
    this.updateRedDot(UIEnum.TASK);
  }

  protected override unSubscribe() {
    this.view.tab_btn.selectedIndex = tabs.DAILY;
  }

  updateView() {
    const { tab_btn, box_jf, box_jlyl, list } = this.view;
    list.height = this._heights[tab_btn.selectedIndex];
    box_jlyl.visible = false;
    box_jf.visible = tab_btn.selectedIndex === tabs.DAILY;
    if (box_jf.visible) this._drawDay();
    else new Rqst11202().send();
  }

  updateAchievement() {
    if (this.view.tab_btn.selectedIndex === tabs.ACHIEVEMENTS) this._rows.array = model.achievements;
  }

  updateRedDot(name: string) {
    if (name !== UIEnum.TASK) return;
    const dots = UserModel.instance.getReddotStatus(UIEnum.TASK);
    for (const [index, tab] of this.view.tab_btn.items.entries()) showDot(tab, dots & (1 << index));
  }

  /** Shows above a chest what is in it. */
  onRewardOverHandler(box: number) {
    const { box_jlyl, box_jf } = this.view;
    const chest = this._chests[box - 1];
    const middle = box_jf.x + chest.parent!.x + chest.width / 2;
    box_jlyl.x = Math.min(middle - box_jlyl.width / 2, box_jf.x + box_jf.width - box_jlyl.width);
    box_jlyl.visible = true;
    this._chestRewards.array = GoodsTool.getRewardByString(model.getIntegralTask(box)?.reward ?? '');
  }

  onRewardOutdHandler() {
    this.view.box_jlyl.visible = false;
  }

  private _turn() {
    if (!this.isShow) return;
    this._rows.clear();
    this.updateView();
  }

  private _drawDay() {
    const { points } = model;
    this._rows.array = model.dailyTasks;
    this.view.lb_jf.text = points;
    this.view.lb_jf2.text = points;
    showProgress(this.view.pro_bar, points, CHEST_POINTS[2], '');
    for (const [index, chest] of this._chests.entries()) {
      const isOpen = (model.chest(index + 1)?.TaskState ?? TaskState.CLAIMED) === TaskState.CLAIMED;
      chest.skin = `taskUI/img_box${index + 1 + (isOpen ? this._chests.length : 0)}.png`;
    }
  }

  private _openChest(box: number) {
    const entry = model.chest(box);
    if (entry) claimOrGo(entry);
  }
}
