import { Rqst10308 } from '../../protocol/crossServer';
import { GameConfig } from '../GameConfig';
import { TraceUtils } from '../TraceUtils';
import { GameSocket } from './GameSocket';

class ChatSocket extends GameSocket {
  private _time = 0;
  private _sign = '';

  constructor() {
    super('chat', { sent: '发送聊天跨服协议：', received: '返回聊天跨服协议：' });
  }

  connect(host: string, port: number, time: number, sign: string) {
    this._time = time;
    this._sign = sign;
    this.link.connect(`${GameConfig.ws}${host}:${port}`);
  }

  protected onOpen() {
    TraceUtils.log('crossChatSocket connected!');
    new Rqst10308(Number(GameConfig.roleID), this._time, this._sign).sendCrossChat();
  }

  protected onError() {
    TraceUtils.log('crossChatSocket error!');
  }

  protected onClose() {
    TraceUtils.log('crossChatSocket close!');
  }
}

/** The connection to the chat server that several game servers share. */
export const CrossChatSocket = new ChatSocket();
