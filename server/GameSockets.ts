import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { Door } from './Door.ts';
import type { World } from './World.ts';

const PATH = '/game';
const LARGEST_FRAME = 64 * 1024;
/** How long a new connection may take to say who is there. */
const LOGIN_MS = 10_000;
/** Codes from here on are the application's own. */
const FIRST_CLOSE_CODE = 4000;

/** The sockets of the game server. */
export class GameSockets {
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: LARGEST_FRAME });

  constructor(
    private readonly world: World,
    private readonly silenceMs: number,
  ) {}

  /** Answers whether the address is the game's. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    if (request.url?.replace(/\?.*/s, '') !== PATH) return false;
    if (this.world.faults.strike(PATH)) socket.destroy();
    else this.sockets.handleUpgrade(request, socket, head, (client) => this.welcome(client));
    return true;
  }

  close(): void {
    for (const client of this.sockets.clients) client.terminate();
    this.sockets.close();
  }

  private welcome(client: WebSocket): void {
    const door = new Door(this.world.game, {
      send: (frame) => client.send(frame),
      close: (reason) => client.close(FIRST_CLOSE_CODE + reason),
    });
    const hangUp = () => door.fellSilent();
    let patience = setTimeout(hangUp, LOGIN_MS);
    client.on('error', (error) => console.warn('A game socket failed:', error.message));
    client.on('message', (data: Buffer, isBinary) => {
      clearTimeout(patience);
      patience = setTimeout(hangUp, this.silenceMs);
      door.receive(isBinary ? data : undefined);
    });
    client.on('close', () => {
      clearTimeout(patience);
      door.lost();
    });
  }
}
