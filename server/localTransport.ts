import type { HostSocket, transport } from '#engine/net/transport';
import { Door } from './Door.ts';
import type { World } from './World.ts';

const HOST = 'localhost';
const [CONNECTING, OPEN, CLOSED] = [0, 1, 3];

/**
 * The world for a client in the same process: put its two functions into the engine's `transport`, and requests and
 * sockets reach the world without a network. Answers come as microtasks.
 */
export function localTransport(world: World): typeof transport {
  return {
    async http({ url }) {
      const address = url.replace(/^\w+:\/\/[^/]*/, '').replace(/^(?!\/)/, '/');
      const fault = world.faults.strike(address);
      if (fault?.kind === 'down') throw new Error('The network is down');
      if (fault?.kind === 'silent') await new Promise(() => {});
      if (fault?.kind === 'html') return { status: 200, body: '<html></html>' };
      const page = fault?.kind === 'missing' ? undefined : await world.get(address, HOST);
      return page ?? { status: 404, body: '' };
    },
    socket: () => new LocalSocket(world),
  };
}

/** The client's end of a connection, in the manner of a browser's socket. */
class LocalSocket implements HostSocket {
  binaryType: BinaryType = 'arraybuffer';
  readyState = CONNECTING;
  onopen: HostSocket['onopen'] = null;
  onmessage: HostSocket['onmessage'] = null;
  onclose: HostSocket['onclose'] = null;
  onerror: HostSocket['onerror'] = null;
  private readonly door: Door;

  constructor(world: World) {
    this.door = new Door(world.game, {
      send: (frame) => this.raise('onmessage', { data: frame.slice().buffer }),
      close: () => this.end(),
    });
    queueMicrotask(() => {
      if (this.readyState === CONNECTING) this.readyState = OPEN;
    });
    this.raise('onopen', {});
  }

  send(frame: unknown): void {
    const copy = frame instanceof Uint8Array ? frame.slice() : undefined;
    queueMicrotask(() => this.door.receive(copy));
  }

  close(): void {
    this.end();
    this.door.lost();
  }

  private end(): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.raise('onclose', {});
  }

  private raise(name: 'onopen' | 'onmessage' | 'onclose', event: object): void {
    queueMicrotask(() => this[name]?.(event as never));
  }
}
