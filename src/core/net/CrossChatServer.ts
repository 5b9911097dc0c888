import { time } from '../../engine/time/time';
import { Rqst10307 } from '../../protocol/crossServer';
import { TraceUtils } from '../TraceUtils';
import { CrossChatSocket } from './CrossChatSocket';

/** Milliseconds that a connection is given to come about. */
const PATIENCE = 5000;

/** Connects to the shared chat server. */
export class CrossChatServer {
  static readonly instance = new CrossChatServer();
  private _askedAt = Number.NEGATIVE_INFINITY;

  connect(ip: string, port: number, time: number, sign: string) {
    TraceUtils.log(`请求跨服聊天SOCKET连接ip:${ip}port:${port}`);
    CrossChatSocket.connect(ip, port, time, sign);
  }

  /** Asks the game server where to connect; whoever hears the answer calls `connect`. */
  reconnect() {
    this._askedAt = time.now();
    new Rqst10307().send();
  }

  /** Connects, unless that is under way: to ask again would begin it anew. */
  ensure() {
    if (time.now() - this._askedAt > PATIENCE) this.reconnect();
  }
}
