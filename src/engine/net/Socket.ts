import { EventDispatcher, engineLog } from '../events/index.ts';
import { type HostSocket, transport } from './transport.ts';

export const SocketEvents = { OPEN: 'open', MESSAGE: 'message', CLOSE: 'close', ERROR: 'error' } as const;

const IS_OPEN = 1;

/** A web socket. `MESSAGE` carries what came as its data: a `Uint8Array`, or text. */
export class Socket extends EventDispatcher {
  private socket: HostSocket | null = null;

  get connected(): boolean {
    return this.socket?.readyState === IS_OPEN;
  }

  /** Connects anew; an earlier connection of this object ends silently. */
  connect(url: string): void {
    this.close();
    let socket: HostSocket;
    try {
      socket = transport.socket(url);
    } catch (error) {
      engineLog.warn('No socket for this address.', error);
      this.dispatch(SocketEvents.ERROR);
      this.dispatch(SocketEvents.CLOSE);
      return;
    }
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.dispatch(SocketEvents.OPEN);
    socket.onerror = () => this.dispatch(SocketEvents.ERROR);
    socket.onmessage = ({ data }) =>
      this.dispatch(SocketEvents.MESSAGE, typeof data === 'string' ? data : new Uint8Array(data));
    socket.onclose = () => {
      this.socket = null;
      this.dispatch(SocketEvents.CLOSE);
    };
  }

  /** False when there is no connection to send it on. */
  send(data: Uint8Array | string): boolean {
    if (!this.connected) return false;
    this.socket!.send(data as Uint8Array<ArrayBuffer>);
    return true;
  }

  /** Ends the connection; no event follows. */
  close(): void {
    const socket = this.socket;
    this.socket = null;
    if (!socket) return;
    socket.onopen = socket.onerror = socket.onmessage = socket.onclose = null;
    socket.close();
  }

  dispose(): void {
    this.close();
    this.removeAllListeners();
  }
}
