import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { MessageManager } from '../MessageManager';
import { TraceUtils } from '../TraceUtils';
import { GameSocket } from './GameSocket';

declare module '../EventEnum' {
  interface EventArgs {
    SOCKET_CONNETED: [];
    SOCKET_ERROR: [];
    SOCKET_CLOSE: [];
  }
}

/** Values of `GameConfig.socketState`. */
const NOT_CONNECTED = 0;
const CONNECTED = 1;
const FAILED = 2;
const CLOSED = 3;

class MainSocket extends GameSocket {
  constructor() {
    super('main', { sent: '发送协议：', received: '返回协议：' });
  }

  /** `url` is the whole address, with its scheme. */
  connect(url: string) {
    GameConfig.socketState = NOT_CONNECTED;
    this.link.connect(url);
  }

  isConnected(): boolean {
    return GameConfig.socketState === CONNECTED;
  }

  protected onOpen() {
    TraceUtils.log('socket connected!', GameConfig.socketState);
    GameConfig.socketState = CONNECTED;
    MessageManager.event(EventEnum.SOCKET_CONNETED);
  }

  protected onError() {
    TraceUtils.log('socket error!');
    GameConfig.socketState = FAILED;
    MessageManager.event(EventEnum.SOCKET_ERROR);
  }

  protected onClose() {
    TraceUtils.log('socket close!');
    GameConfig.socketState = CLOSED;
    MessageManager.event(EventEnum.SOCKET_CLOSE);
  }
}

/** The one connection to the chosen game server, for the whole run. It doesn't connect again by itself. */
export const ClientSocket = new MainSocket();
