import { GameConfig } from '../../core/GameConfig';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { UIBase } from '../../core/screens/UIBase';
import { build } from '../../engine/build';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { noticeUI } from '../../layouts/noticeUI';
import { localAccount } from './recommendedServer';

const RETRY = 500;

/** The notice board over the pages before the game. */
export class NoticeView extends UIBase {
  private readonly _view = build(noticeUI);

  constructor() {
    super(Stage.root);
    this._enableUI = true;
    this.needsPictures = true;
    this.showBg = true;
    if (ChannelFlags.isH5MeiZu) this._view.txt_nr.text = `\n${this._view.txt_nr.text}`;
    this._view.btn_gb.listen('tap', this, this.hide);
    this._view.btn_qr.listen('tap', this, this.hide);
  }

  override getView() {
    return this._view;
  }

  override show() {
    super.show();
    this.getCommondNotice();
  }

  /** Settles for which account the servers are asked, as soon as the channel is known. */
  getCommondNotice() {
    if (GameConfig.partid) GameConfig.localUid = localAccount();
    else timer.once(RETRY, this, this.getCommondNotice);
  }

  override hide() {
    super.hide();
    timer.clear(this, this.getCommondNotice);
  }
}
