import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows, showEnd } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { timer } from '../../engine/time/time';
import { chatnoticeUIUI, NOTICE_HEIGHT, noticeRowUI } from '../../layouts/modules/chatUI/chatnoticeUIUI';
import { ChatModel } from './ChatModel';
import { onPaper } from './markup';

/** Milliseconds between two drawings, however fast notices come. */
const CALM = 1000;
const FRAME = { around: 36, shadow: 4, gap: 5 };

const NoticeRow = rowOf(noticeRowUI, (row, notice: string) => {
  const { txt_notice, img_d1 } = row;
  txt_notice.innerHTML = onPaper(notice);
  const height = txt_notice.contextHeight;
  img_d1.height = Math.max(NOTICE_HEIGHT, height + FRAME.around);
  txt_notice.height = height;
  txt_notice.y = Math.round((img_d1.height - FRAME.shadow - height) / 2);
  row.height = img_d1.height + FRAME.gap;
});

/** The notices of late, the newest in view. */
export class ChatNoticeMediator extends screen(chatnoticeUIUI) {
  private readonly _rows = rows(this.view.list_notice, NoticeRow);
  private _drawnAt = 0;

  protected override subscribe() {
    this.hear(EventEnum.CHAT_UPDATE_RADIO, this._noticed);
    this._draw();
  }

  protected override unSubscribe() {
    timer.clear(this, this._draw);
  }

  private _noticed() {
    if (timer.now - this._drawnAt > CALM) this._draw();
    else timer.once(CALM, this, this._draw);
  }

  private _draw() {
    timer.clear(this, this._draw);
    this._drawnAt = timer.now;
    this._rows.array = ChatModel.instance.getRadioChannel();
    showEnd(this._rows);
  }
}
