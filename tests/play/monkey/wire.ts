/** The page's sockets in a tester's hand: requests can be held back, refused or lost, and answers waited for. */

export type Wire = ReturnType<typeof tapWire>;

/** Runs in the page, before the game. */
export function tapWire() {
  const HEARTBEAT = 10003;
  const NOTICE = 11800;
  const LOGINS = { main: 10000, cross: 10401 };
  /** "{0} is lacking." */
  const LACKING = 18;

  const { send } = WebSocket.prototype;
  const sockets: { main?: WebSocket; cross?: WebSocket } = {};
  /** Those that may still owe an answer. */
  const asked = new Set<WebSocket>();
  let held: [WebSocket, Uint8Array<ArrayBuffer>][] | undefined;

  const idOf = (frame: Uint8Array) => frame[2] * 256 + frame[3];
  const frameOf = (id: number, ...body: number[]) =>
    Uint8Array.of(0, 4 + body.length, id >> 8, id & 255, ...body);

  WebSocket.prototype.send = function (frame: Uint8Array<ArrayBuffer>) {
    if (idOf(frame) === LOGINS.main) sockets.main = this;
    if (idOf(frame) === LOGINS.cross) sockets.cross = this;
    // The game's own heartbeats would be mistaken for those that are waited for. One of those answers it.
    if (idOf(frame) === HEARTBEAT && wire.isWatching) return void asked.add(this);
    wire.sent++;
    if (held) return void held.push([this, frame.slice()]);
    if (this === sockets.main || this === sockets.cross) asked.add(this);
    send.call(this, frame);
  };

  /** Resolves when the server next tells the time, or is gone. */
  const nextTime = (socket: WebSocket | undefined) =>
    new Promise<void>((resolve) => {
      if (socket?.readyState !== WebSocket.OPEN) return resolve();
      const heard = new AbortController();
      const end = () => resolve(heard.abort());
      socket.addEventListener('close', end, heard);
      socket.addEventListener(
        'message',
        ({ data }) => idOf(new Uint8Array(data)) === HEARTBEAT && end(),
        heard,
      );
    });

  /** The server answers in order, so all has come when a heartbeat is back. */
  const answered = (socket: WebSocket) => {
    const answer = nextTime(socket);
    if (socket.readyState === WebSocket.OPEN) send.call(socket, frameOf(HEARTBEAT));
    return answer;
  };

  const wire = {
    /** Requests so far. */
    sent: 0,
    isWatching: false,

    get isUp() {
      return sockets.main?.readyState === WebSocket.OPEN;
    },

    /** Keeps back what an action sends, and tells what can be done with it. */
    hold(action: () => void) {
      const frames: NonNullable<typeof held> = [];
      held = frames;
      action();
      held = undefined;
      return {
        ids: frames.map(([, frame]) => idOf(frame)),
        pass() {
          for (const [socket, frame] of frames) socket.send(frame);
        },
        /** As the server refuses: with a notice in place of the answer. */
        refuse() {
          const { buffer: data } = frameOf(NOTICE, 0, 0, 0, LACKING, 0, 0);
          frames[0][0].dispatchEvent(new MessageEvent('message', { data }));
          // The game takes the notice for a refusal when the server's time comes next.
          asked.add(frames[0][0]);
        },
      };
    },

    /** Moving the clock tells the time unasked, which must not be taken for the answer to a heartbeat. */
    clockMoved: () => nextTime(sockets.main),

    /** Waits for the answers to all requests; with `always`, also for what a developer command has sent. */
    async quiet(always = false) {
      if (always && sockets.main) asked.add(sockets.main);
      while (asked.size) {
        const waiting = [...asked];
        asked.clear();
        await Promise.all(waiting.map(answered));
      }
    },

    async cut(which: (keyof typeof sockets)[]) {
      const open = which
        .flatMap((name) => sockets[name] ?? [])
        .filter((one) => one.readyState === WebSocket.OPEN);
      await Promise.all(
        open.map((socket) => {
          // What is still on its way is lost.
          socket.onmessage = null;
          socket.close();
          return new Promise((resolve) => socket.addEventListener('close', resolve));
        }),
      );
    },
  };
  Object.assign(globalThis, { __WIRE__: wire });
  return wire;
}
