import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ActivityModel } from '../../economy/activity/ActivityModel';
import type { TimedActivity } from '../../economy/activity/TimedActivity';
import { activityCellUI } from '../../layouts/mainUI/bottomUIUI';
import type { BottomView } from './BottomView';

const OPENS_AT_LEVEL = 343;
/** Where the list of events stands with one entry, and with two. */
const ALONE_X = 400;
const PAIR_X = 330;

const ActivityCell = rowOf(activityCellUI, (cell, activity: TimedActivity) => {
  cell.btn_hd.skin = `bottomUI/btn_hd${activity.actid}.png`;
  cell.listen('tap', cell, onActivityPreView, [activity]);
});

/** An event that was looked at loses its dot, and with it its place in the list. */
function onActivityPreView(activity: TimedActivity) {
  UIManager.open(activity.module);
  ActivityModel.instance.markNoticed(activity);
}

/** What is about to come: the next function that opens, and the events of the hour. */
export class Previews {
  constructor(private readonly _view: BottomView) {
    rows(_view.list_hd, ActivityCell);
    _view.list_hd.visible = false;
    MessageManager.on(EventEnum.SYSTEMPREVIEW_UPDATE, this, this.onSystemViewHandler);
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this.activityProview);
  }

  private onSystemViewHandler() {
    const model = UserModel.instance;
    const { box_preview, img_tb, lb_sm } = this._view;
    const preview = model.systemPreviewVos.get(model.systemPreviewID ?? 0);
    box_preview.visible = !!preview && model.checkFunctionOpenByName(UIEnum.SYSTEM_PREVIEW, 1, false);
    if (!preview) return;
    img_tb.skin = preview.skin;
    lb_sm.text = preview.lv + LanguageManager.getLang(OPENS_AT_LEVEL);
    TipManager.reddot(box_preview, 'box_preview', preview.lv <= model.level, 76, 6);
  }

  private activityProview(module: string) {
    if (module !== UIEnum.ACTIVITY || !UserModel.instance.checkFunctionOpenByName(module, 1, false)) return;
    const { list_hd } = this._view;
    const notices = ActivityModel.instance.updateNoticeActivity();
    list_hd.visible = notices.length > 0;
    list_hd.x = notices.length === 1 ? ALONE_X : PAIR_X;
    list_hd.array = [...notices];
  }
}
