import type { HostSocket, HttpReply } from '#engine/net/transport';
import { Door } from './Door.ts';
import { SLOW_SECONDS } from './Faults.ts';
import type { World } from './World.ts';

const HOST = 'localhost';
// biome-ignore lint/suspicious/noExplicitAny: a browser's socket has an event class for each of them
type Heard = ((event: any) => void) | null;

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

/**
 * The world for a client in the same process: put its two functions into the engine's `transport`, and requests and
 * sockets reach the world without a network. Answers come as microtasks.
 */
export function localTransport(world: World) {
  return {
    async http({ url }: { url: string }): Promise<HttpReply> {
      const address = url.replace(/^\w+:\/\/[^/]*/, '').replace(/^(?!\/)/, '/');
      const fault = world.faults.strike(address);
      if (fault?.kind === 'down') throw new Error('The network is down');
      if (fault?.kind === 'silent') await new Promise(() => {});
      if (fault?.kind === 'slow') await pause(world, fault.seconds);
      if (fault?.kind === 'html') return { status: 200, body: '<html></html>' };
      const page = fault?.kind === 'missing' ? undefined : await world.get(address, HOST);
      return page ?? { status: 404, body: '' };
    },
    socket: () => new LocalSocket(world),
  };
}

function pause(world: World, seconds = SLOW_SECONDS): Promise<void> {
  return new Promise((done) => world.game.clock.after(seconds * 1000, done));
}

/** The client's end of a connection, in the manner of a browser's socket. */
class LocalSocket implements HostSocket {
  binaryType: BinaryType = 'arraybuffer';
  readyState: HostSocket['readyState'] = CONNECTING;
  onopen: Heard = null;
  onmessage: Heard = null;
  onclose: Heard = null;
  onerror: Heard = null;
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
    queueMicrotask(() => this[name]?.(event));
  }
}
