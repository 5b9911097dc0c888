import { Rqst10401 } from '../../protocol/crossServer';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { Global } from '../Global';
import { MessageManager } from '../MessageManager';
import { TraceUtils } from '../TraceUtils';
import { GameSocket } from './GameSocket';

class CrossGameSocket extends GameSocket {
  private _token = '';

  constructor() {
    super('cross', { sent: '发送跨服协议：', received: '返回跨服协议：' });
  }

  connect(host: string, port: number, token: string) {
    this._token = token;
    const url = `${GameConfig.ws}${host}:${port}`;
    TraceUtils.log(`开始连接跨服:${url}`);
    Global.crossing = false;
    this.link.connect(url);
  }

  protected onOpen() {
    TraceUtils.log('crossSocket connected!');
    Global.crossing = true;
    new Rqst10401(Number(GameConfig.roleID), this._token).sendCross();
  }

  protected onError() {
    TraceUtils.log('crossSocket error!');
    this._lost();
  }

  protected onClose() {
    TraceUtils.log('crossSocket close!');
    this._lost();
  }

  private _lost() {
    Global.crossing = false;
    MessageManager.event(EventEnum.CROSS_SOCKET_CLOSE);
  }
}

/** The connection to the battle server that several game servers share, while the player is there. */
export const CrossSocket = new CrossGameSocket();
