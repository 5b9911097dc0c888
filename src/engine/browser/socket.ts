/** What a connection tells its owner. */
export interface SocketNotices {
  opened(): void;
  received(data: ArrayBuffer): void;
  failed(): void;
  closed(): void;
}

/** A WebSocket for binary messages. Connecting again replaces the old socket, whose events are then ignored. */
export class Socket {
  private _link: WebSocket | undefined;

  constructor(private readonly _notices: SocketNotices) {}

  get isOpen(): boolean {
    return this._link !== undefined && this._link.readyState === WebSocket.OPEN;
  }

  connect(url: string) {
    this._leave();
    let link: WebSocket;
    try {
      link = new WebSocket(url);
    } catch {
      // An invalid address fails asynchronously, like one that doesn't answer.
      queueMicrotask(() => this._notices.failed());
      return;
    }
    this._link = link;
    link.binaryType = 'arraybuffer';
    link.onopen = () => this._notices.opened();
    link.onerror = () => this._notices.failed();
    link.onclose = () => this._notices.closed();
    link.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this._notices.received(data);
    };
  }

  send(bytes: Uint8Array<ArrayBuffer>) {
    this._link?.send(bytes);
  }

  /** The notice that it closed follows. */
  close() {
    this._link?.close();
  }

  private _leave() {
    const link = this._link;
    if (!link) return;
    this._link = undefined;
    link.onopen = link.onmessage = link.onerror = link.onclose = null;
    link.close();
  }
}
