/** A client without a screen: it speaks to the server over a real socket, by the same records as the game. */
import { WebSocket } from 'ws';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import type { PacketBase } from '../../src/formats/PacketBase';
import type { Readable } from '../../src/formats/record';
import { Rqst10000, Rspd10000 } from '../../src/protocol/login';
import { Rqst10002, Rspd10002 } from '../../src/protocol/player';
import { Rqst10001, Rspd10001 } from '../../src/protocol/role';

const PATIENCE = 5000;
const PASSWORD = 'lantern';

type Reply<T> = (new () => T & Readable) & { readonly id: number };

export interface Account {
  username: string;
  ftime: number;
  sign: string;
}

/** A request as it goes over the wire. */
export function frameOf({ bytes }: PacketBase): Uint8Array {
  const { length } = bytes;
  bytes.position = 0;
  bytes.writeU16(length);
  return bytes.data;
}

export class TestClient {
  /** Ids of all messages so far, in their order. */
  readonly ids: number[] = [];
  isClosed = false;
  private _waiting: { id: number; body: ByteBuffer }[] = [];
  private _wake = () => {};

  private constructor(private readonly _socket: WebSocket) {
    _socket.on('message', (data: Buffer) => {
      const body = new ByteBuffer(data);
      const length = body.readU16();
      if (length !== data.length) throw new Error(`A frame of ${data.length} bytes says ${length}`);
      const id = body.readU16();
      this.ids.push(id);
      this._waiting.push({ id, body });
      this._wake();
    });
    _socket.on('close', () => {
      this.isClosed = true;
      this._wake();
    });
  }

  /** Connects to a server at `http://host:port`. */
  static async connect(address: string): Promise<TestClient> {
    const socket = new WebSocket(address.replace('http', 'ws'));
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return new TestClient(socket);
  }

  /** Logs in, creates the role when there is none, and enters the game. */
  static async play(address: string, account: Account, name: string, hero = 1): Promise<TestClient> {
    const client = await TestClient.connect(address);
    const { login_state } = await client.logIn(account);
    if (login_state === 1) await client.ask(new Rqst10001(1, name, hero), Rspd10001);
    await client.ask(new Rqst10002(), Rspd10002);
    return client;
  }

  logIn({ username, ftime, sign }: Account, sid = 's59') {
    return this.ask(new Rqst10000(0, sid, username, ftime, 0, 0, sign, ''), Rspd10000);
  }

  send(rqst: PacketBase) {
    this.sendBytes(frameOf(rqst));
  }

  sendBytes(bytes: Uint8Array) {
    this._socket.send(bytes);
  }

  ask<T>(rqst: PacketBase, reply: Reply<T>): Promise<T> {
    this.send(rqst);
    return this.next(reply);
  }

  /** The next message of a kind, also one that has come already; those before it are let go. */
  async next<T>(reply: Reply<T>): Promise<T> {
    const end = Date.now() + PATIENCE;
    for (;;) {
      const at = this._waiting.findIndex(({ id }) => id === reply.id);
      if (at >= 0) {
        const rspd = new reply();
        rspd.readFromByte(this._waiting.splice(0, at + 1)[at].body);
        return rspd;
      }
      if (this.isClosed || Date.now() > end) throw new Error(`No message ${reply.id} came`);
      await new Promise<void>((resolve) => {
        this._wake = resolve;
        setTimeout(resolve, PATIENCE);
      });
    }
  }

  /** Hands over all that has come and was not asked for, and forgets it. */
  takeAll(): { id: number; body: ByteBuffer }[] {
    this.ids.length = 0;
    return this._waiting.splice(0);
  }

  /** Waits until the server has seen everything that was sent. */
  async settled() {
    if (this.isClosed) return;
    await new Promise<void>((resolve) => {
      const end = () => {
        this._socket.off('pong', end).off('close', end);
        resolve();
      };
      this._socket.on('pong', end).on('close', end).ping();
    });
  }

  close() {
    this._socket.close();
  }
}

/** Asks the account service. */
export async function account(address: string, action: 'login' | 'register', values: Record<string, string>) {
  const query = new URLSearchParams({ m: 'login', a: action, ...values });
  const answer = await fetch(`${address}/account/index.php?${query}`);
  return (await answer.json()) as Account & { code: number };
}

/** Registers an account, for tests in which the password doesn't matter. */
export const register = (address: string, username: string) =>
  account(address, 'register', { username, password: PASSWORD, repassword: PASSWORD });

/** Gives a developer command and returns what it said. */
export async function developer(address: string, line: string, player = ''): Promise<string> {
  const answer = await fetch(`${address}/dev?${new URLSearchParams({ player })}`, {
    method: 'POST',
    body: line,
  });
  return (await answer.text()).trim();
}
