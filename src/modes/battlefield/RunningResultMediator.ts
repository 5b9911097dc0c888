import { screen } from '../../core/screens/screen';
import { exitdialogUI } from '../../layouts/copyUI/kffightUI/fights';
import type { Rspd14617 } from '../../protocol/battlefield';
import { minutesWords, placeWords } from './words';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    KF_CRAZY_RESULT: [day: Rspd14617];
  }
}

/** The day on the battlefield so far, shown on leaving it. */
export class RunningResultMediator extends screen(exitdialogUI) {
  constructor() {
    super();
    this.onTap(this.view.btn_tc, this.hide);
  }

  override flushData({ rank, kill_count, count, time }: Rspd14617) {
    const { lb_rank, rank_kill, lb_boss, lb_time } = this.view;
    lb_rank.text = placeWords(rank);
    rank_kill.text = kill_count;
    lb_boss.text = count;
    lb_time.text = minutesWords(time);
    this.show();
  }
}
