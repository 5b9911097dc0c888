/** Players without a screen on the battlefield. */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10401, Rspd10400 } from '../../../src/protocol/crossServer';
import { Rqst10100 } from '../../../src/protocol/scene';
import { type Account, account, developer, frameOf, TestClient } from '../../helpers/client';

/** The cells beside the place of arrival in which a crowd paces up and down. */
const GROUND = { x: 38, y: 56, width: 5, length: 4 };
/** Milliseconds between two steps. */
const PACE = 500;
/** The level decides the war zone. */
export const SAME_ZONE = 'level 46';

export async function enterBattlefield(address: string, owner: Account, name: string, id: number) {
  const main = await TestClient.play(address, owner, name);
  await developer(address, SAME_ZONE, name);
  await developer(address, 'battlefield', name);
  const { token } = await main.next(Rspd10400);
  const socket = new WebSocket(address.replace('http', 'ws'));
  const send = (rqst: PacketBase) => socket.send(frameOf(rqst));
  await once(socket, 'open');
  send(new Rqst10401(id, token));
  await once(socket, 'message');
  return { socket, send };
}

/** New players, with the ids from `firstId` on, walk until the server ends. */
export async function gatherCrowd(address: string, count: number, firstId: number) {
  for (let at = 0; at < count; at++) {
    const login = { username: `Walker${at}`, password: 'under the moon', repassword: 'under the moon' };
    const owner = await account(address, 'register', login);
    const { socket, send } = await enterBattlefield(address, owner, `行人${at}`, firstId + at);
    let step = at;
    const walk = () =>
      send(new Rqst10100(0, GROUND.x + (at % GROUND.width), GROUND.y + (step++ % GROUND.length)));
    const walking = setInterval(walk, PACE);
    socket.on('close', () => clearInterval(walking));
  }
}
