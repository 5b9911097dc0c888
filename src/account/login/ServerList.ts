import { LoginFont } from '../../core/data/LoginFont';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import { Http } from '../../core/net/Http';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIBase } from '../../core/screens/UIBase';
import { build } from '../../engine/build';
import type { Button } from '../../engine/controls/Button';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { Handler } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { serversUI } from '../../layouts/serversUI';
import { chooseServer, decodeName, type ServerRow, serverStates, stateIcons } from './recommendedServer';
import { isNew, type ServerPages, serverPages } from './serverPages';

/** A failed request is repeated after these times, the last one again and again. */
const retries = [500, 1000];

/** A finger's width on a phone. */
const CLOSE_AREA = 96;

/** All servers of the channel, by ranges; the ones on which the account played lately come first. */
export class ServerList extends UIBase {
  private readonly _view = build(serversUI);
  private _pages: ServerRow[][] = [];
  private _failures = 0;

  constructor() {
    super(Stage.root);
    this._enableUI = true;
    this.needsPictures = true;
    const { btn_gb, list_qf, list_fwq } = this._view;
    btn_gb.listen('tap', this, this.hide).minTapSize = CLOSE_AREA;
    list_qf.renderHandler = Handler.create(this, this.nearRenderHandler);
    list_qf.selectHandler = Handler.create(this, this.nearSelectedHandler);
    list_fwq.renderHandler = Handler.create(this, this.updateItemHandler);
    list_fwq.vScrollBarSkin = ' ';
  }

  override getView() {
    return this._view;
  }

  override show() {
    super.show();
    this._failures = 0;
    this.getServerList();
  }

  getServerList() {
    if (!this.isShow) return;
    const { uid, partid, serverurl = '' } = GameConfig;
    if (!uid || !partid) return this._askAgain();
    const query = { a: 'get_server_info', partid, uid };
    const completed = Handler.create<ServerList, [], [ServerPages | undefined]>(this, this.listCompleted);
    Http.send(serverurl, query, completed, 'get', 'json', Handler.create(this, this._askAgain));
  }

  private _askAgain() {
    if (!this.isShow) return;
    timer.once(retries[Math.min(this._failures++, retries.length - 1)], this, this.getServerList);
  }

  listCompleted(answer: ServerPages | undefined) {
    if (!this.isShow || !answer?.server_list) return;
    const { titles, pages } = serverPages(answer);
    this._pages = pages;
    const { list_qf } = this._view;
    list_qf.selectedIndex = -1;
    list_qf.array = titles;
    list_qf.selectedIndex = 0;
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(7, '进入选服界面');
  }

  nearRenderHandler(cell: Control, index: number) {
    const button = cell.getChildByName<Button>('btn_qf')!;
    button.label = cell.dataSource as string;
    button.selected = index === this._view.list_qf.selectedIndex;
  }

  nearSelectedHandler(index: number) {
    const { list_fwq, lb_empty } = this._view;
    list_fwq.selectedIndex = -1;
    list_fwq.array = this._pages[index] ?? [];
    lb_empty.visible = list_fwq.array.length === 0;
    list_fwq.scrollTo(0);
  }

  updateItemHandler(cell: Control) {
    const server = cell.dataSource as ServerRow;
    const number = GameConfig.parseInt(server.sid.slice(1));
    cell.getChildByName<Label>('lb_qfwq')!.text = `${number}${LoginFont.fu}${decodeName(server.sname)}`;
    cell.getChildByName<Image>('img_zt')!.skin = stateIcons[stateOf(server)] ?? stateIcons[serverStates.HOT];
    cell.getChildByName<Button>('btn_fwq')!.listen('tap', this, this.onSelectHandler, [cell]);
  }

  onSelectHandler(cell: Control) {
    const server = cell.dataSource as ServerRow;
    const state = stateOf(server);
    if (state === serverStates.CLOSED) {
      TipManager.showAlert(LoginFont.tip1, ONE_BUTTON);
      if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(9, '选服失败', LoginFont.tip1);
      return;
    }
    chooseServer(server, state);
    MessageManager.event(EventEnum.SERVER_SELECTED);
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(6);
    this.hide();
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(8, '选服成功');
  }
}

/** A new server stays new on the day of its opening only. */
function stateOf(server: ServerRow): number {
  const state = Number(server.state);
  return state === serverStates.NEW && !isNew(Number(server.opentime)) ? serverStates.HOT : state;
}
