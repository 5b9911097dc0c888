import { TraceUtils } from '../TraceUtils';
import { CrossSocket } from './CrossSocket';

/** Address and ticket of the shared battle server, as the game server last sent them. */
export class CrossServer {
  static readonly instance = new CrossServer();
  private _host = '';
  private _port = 0;
  private _token = '';

  onRspdCross(ip: string, port: number, token: string) {
    this._host = ip;
    this._port = port;
    this._token = token;
  }

  connect() {
    TraceUtils.log('请求跨服SOCKET连接');
    CrossSocket.connect(this._host, this._port, this._token);
  }
}
