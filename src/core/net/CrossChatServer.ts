import { Rqst10307 } from '../../protocol/crossServer';
import { TraceUtils } from '../TraceUtils';
import { CrossChatSocket } from './CrossChatSocket';

/** Connects to the shared chat server. */
export class CrossChatServer {
  static readonly instance = new CrossChatServer();

  connect(ip: string, port: number, time: number, sign: string) {
    TraceUtils.log(`请求跨服聊天SOCKET连接ip:${ip}port:${port}`);
    CrossChatSocket.connect(ip, port, time, sign);
  }

  /** Asks the game server where to connect; whoever hears the answer calls `connect`. */
  reconnect() {
    new Rqst10307().send();
  }
}
