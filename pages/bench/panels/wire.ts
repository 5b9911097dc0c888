/** A real login on the development server, and what its developer commands make the client show. */

import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { ClientSocket } from '../../../src/core/net/ClientSocket';
import { Http } from '../../../src/core/net/Http';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { hearDeveloperLines } from '../../../src/devtools/developerLines';
import { LogManager } from '../../../src/devtools/LogManager';
import { build } from '../../../src/engine/build';
import type { Box } from '../../../src/engine/controls/Box';
import { Handler } from '../../../src/engine/Handler';
import { Rqst10000, Rspd10000 } from '../../../src/protocol/login';
import { Rqst10002, Rspd10002, Rspd11800, Rspd11801, Rspd11803 } from '../../../src/protocol/player';
import { Rqst10001, Rspd10001 } from '../../../src/protocol/role';
import { choices } from '../choices';
import { startCore } from '../core';
import type { Panel } from '../main';

/** The bench's own account and role, made at the first login. */
const account = { username: 'bench', password: 'workbench' };
/**
 * Sent only when the server answers that the account has no role yet.
 */
const role = { sex: 1, name: '试剑人', pos: 1 };

/**
 * The answer to a registration that makes `_registered` log in instead.
 */
const TAKEN = 2;
/**
 * The `login_state` upon which a role is made before the player's data is asked for.
 */
const HAS_NO_ROLE = 1;

/**
 * What the account service answers. Apart from `code`, the fields are passed on unchanged in the
 * game server's login request.
 */
interface Identity {
  code: number;
  username: string;
  ftime: number;
  sign: string;
}

/**
 * `host` and `port` make the socket's address; `sid` goes into the login request.
 */
interface GameServer {
  sid: string;
  host: string;
  port: number;
}

export default {
  title: 'Wire',
  hint: 'Log in, and let the server show every prompt',
  open(box) {
    startCore();
    // The class stands further down, which works because `open` runs only after the whole module
    // has been evaluated.
    const player = new Player(box);
    choices(box, 100, {
      登录: () => player.logIn(),
      断开: () => ClientSocket.close(),
      日志: () => LogManager.instance.show(),
    });
    // `ask` returns a function, so a command goes out when its button is pressed and not while the
    // panel opens.
    choices(box, 200, {
      提示框: ask('alert 5 这条消息五秒后自己关闭，也可以现在回答。'),
      三行奖励: ask('toast'),
      红点: ask('reddot 5 1 1'),
    });
    return () => player.leave();
  },
} satisfies Panel;

/** Gives the server a developer command; what it does comes back over the socket. */
const ask = (line: string) => () => fetch('/dev', { method: 'POST', body: line });

/**
 * Carries one login through a chain of answers. `logIn` registers the account, `_registered` falls
 * back to logging in, `_known` asks for a server and `_connect` opens the socket. Once that is
 * open, `_enter` sends the login; its answer leads, if need be through a new role, to the request
 * for the player's data, which ends up in the label.
 */
class Player {
  private readonly _state = build({
    type: 'Label',
    props: { name: 'state', text: '未连接', x: 24, y: 30, fontSize: 28, color: '#ffe9b0' },
  });
  /**
   * Only there to carry red dots; nothing listens for its clicks.
   */
  private readonly _bell = build({
    type: 'Button',
    props: { name: 'bell', skin: 'publicUI/btn_qd.png', stateNum: 1, x: 24, y: 320, width: 162, height: 62 },
  });
  /**
   * Both stay undefined until their service has answered, and `_enter` does nothing without them.
   */
  private _identity: Identity | undefined;
  private _server: GameServer | undefined;

  constructor(box: Box) {
    box.addChildren(this._state, this._bell);
    // `leave` has to name the same event, owner and method to take these two off again.
    MessageManager.on(EventEnum.SOCKET_CONNETED, this, this._enter);
    MessageManager.on(EventEnum.SOCKET_CLOSE, this, this._lost);
    ClientSocket.addRspd(Rspd10000, this, this._onRspd10000);
    // A new role joins the path of an old one here: the next step is the player's data either way.
    ClientSocket.addRspd(Rspd10001, this, () => new Rqst10002().send());
    ClientSocket.addRspd(Rspd10002, this, this._onRspd10002);
    // This and the next two show what the server sends of its own accord, as after a developer
    // command.
    ClientSocket.addRspd(Rspd11800, this, ({ id, param }) => TipManager.install.showSystemTip(id, param));
    ClientSocket.addRspd(Rspd11801, this, ({ goods }) => TipManager.install.showPrompt(goods));
    ClientSocket.addRspd(Rspd11803, this, this._onRspd11803);
    hearDeveloperLines();
  }

  /** Asks the services as the game's login screens do: for the account, then for a server. */
  logIn() {
    // Needed by itself because the service wants the password a second time under another name,
    // which the spread can't supply.
    const { password } = account;
    const query = { m: 'login', a: 'register', ...account, repassword: password };
    Http.send<Identity>('/account/index.php', query, Handler.create(this, this._registered), 'get', 'json');
  }

  /**
   * Listeners go first, so that closing the socket here no longer reaches `_lost` and raises its
   * alert over a closed panel.
   */
  leave() {
    MessageManager.off(EventEnum.SOCKET_CONNETED, this, this._enter);
    MessageManager.off(EventEnum.SOCKET_CLOSE, this, this._lost);
    ClientSocket.close();
  }

  private _registered(identity: Identity) {
    // Any code but 2 means that this answer is itself taken as the identity; with 2 the same
    // account is sent again as a login.
    if (identity.code !== TAKEN) return this._known(identity);
    const query = { m: 'login', a: 'login', ...account };
    Http.send<Identity>('/account/index.php', query, Handler.create(this, this._known), 'get', 'json');
  }

  private _known(identity: Identity) {
    // Kept because the socket opens later, in an event that doesn't bring the identity along.
    this._identity = identity;
    const query = { a: 'get_recommend_server_json', uid: identity.username };
    Http.send<GameServer>('/servers/index.php', query, Handler.create(this, this._connect), 'get', 'json');
  }

  private _connect(server: GameServer) {
    // Stored before connecting, since `_enter` reads `sid` as soon as the socket is open.
    this._server = server;
    ClientSocket.connect(`ws://${server.host}:${server.port}`);
  }

  private _enter() {
    if (!this._identity || !this._server) return;
    const { username, ftime, sign } = this._identity;
    new Rqst10000(GameConfig.partid, this._server.sid, username, ftime, 0, 0, sign, '').send();
  }

  private _lost() {
    this._state.text = '未连接';
    TipManager.showAlert('与服务器的连接已断开', 1);
  }

  private _onRspd10000({ login_state }: Rspd10000) {
    // State 1 makes the role first, and the answer to that asks for the player; every other state
    // asks at once.
    if (login_state === HAS_NO_ROLE) new Rqst10001(role.sex, role.name, role.pos).send();
    else new Rqst10002().send();
  }

  private _onRspd10002({ playerid, nickname, lv }: Rspd10002) {
    this._state.text = `${nickname}  ${lv}级  编号${playerid}`;
  }

  private _onRspd11803({ list }: Rspd11803) {
    // The id is part of the key, so id 5 is `wire_5` and different ids don't share one. All dots
    // sit at the same spot, near the upper right corner of the button, which is 162 wide.
    for (const { id, state } of list) TipManager.reddot(this._bell, `wire_${id}`, state, 140, -8);
  }
}
