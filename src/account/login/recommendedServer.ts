import { GameConfig } from '../../core/GameConfig';
import { Http } from '../../core/net/Http';
import { TraceUtils } from '../../core/TraceUtils';
import { storage } from '../../engine/browser/storage';
import { Handler } from '../../engine/Handler';

/** What the server-list service says of a server. Numbers may come as texts. */
export interface ServerRow {
  /** One letter and the server's number. */
  sid: string;
  sname: string;
  host: string;
  port: number | string;
  /** One of `serverStates`. */
  state: number | string;
  open_time: number | string;
  opentime?: number | string;
  /** Of a recommended server: 1 on an account's first visit. */
  num?: number | string;
}

export const serverStates = { CLOSED: 0, NEW: 1, HOT: 2 };

/** The lamp of each state. */
export const stateIcons = ['loginUI/img_ztw.png', 'loginUI/img_ztx.png', 'loginUI/img_zth.png'];

/** The account whose servers are asked for: the known one, else the last one on this device, else "0". */
export function localAccount(): string {
  return GameConfig.uid || storage.get(String(GameConfig.partid)) || '0';
}

/** How often a server was chosen. */
let choices = 0;

/** Asks which server fits the account. Once a server is chosen or another account known, the answer comes too late. */
export function askRecommended(completed: (server: ServerRow | undefined) => void, failed: () => void) {
  const uid = localAccount();
  GameConfig.localUid = uid;
  const before = choices;
  const query = { a: 'get_recommend_server_json', partid: GameConfig.partid, uid };
  const heard = <A extends unknown[]>(run: (...answer: A) => void) =>
    Handler.create<undefined, [], A>(undefined, (...answer) => {
      if (uid === localAccount() && choices === before) run(...answer);
    });
  TraceUtils.log(`uid: ${GameConfig.uid} localUid: ${uid}`);
  const told = (server: ServerRow | undefined) => {
    TraceUtils.trace('Recommended server:', JSON.stringify(server));
    completed(server);
  };
  Http.send(GameConfig.serverurl ?? '', query, heard(told), 'get', 'json', heard(failed));
}

/** Makes a server the one that the game connects to. */
export function chooseServer(server: ServerRow, state = Number(server.state)) {
  choices++;
  GameConfig.sid = server.sid;
  GameConfig.serverName = decodeName(server.sname);
  GameConfig.serverState = state;
  GameConfig.serverOpenTime = Number(server.open_time) || 0;
  GameConfig.server = `${GameConfig.ws}${server.host}:${server.port}`;
}

/** Names come encoded as in an address; one that is damaged is taken as it stands. */
export function decodeName(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}
