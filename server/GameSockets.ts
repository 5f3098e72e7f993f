import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { addressOf } from './addressOf.ts';
import { Door } from './Door.ts';
import { Allowance, Line, Rounds } from './Line.ts';
import type { Player } from './Player.ts';
import { pace } from './pace.ts';
import type { World } from './World.ts';

const PATH = '/game';
const LARGEST_FRAME = 64 * 1024;
/** More than any player can tap, with all that the client asks for by itself. */
const mayTalk = pace<WebSocket>(100, 1000);
/** A client that lets so many bytes lie reads nothing any more. */
const MOST_UNSENT = 4_000_000;
/** So many messages wait here, and the others on their way. */
const LONGEST_LINE = 20;
/** Whoever comes after so many begins anew. */
const MOST_ALLOWANCES = 20_000;
/** How long a new connection may take to say who is there. */
const LOGIN_MS = 10_000;
/** Codes from here on are the application's own. */
const FIRST_CLOSE_CODE = 4000;

/** This machine, whichever port the page came from. */
const HERE = ['localhost', '127.0.0.1', '[::1]'];

/** The sockets of the game server. */
export class GameSockets {
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: LARGEST_FRAME });
  private readonly rounds = new Rounds();
  /** By players, and by the addresses of those who are not known yet. */
  private readonly allowances = new Map<Player | string, Allowance>();

  constructor(
    private readonly world: World,
    private readonly silenceMs: number,
    /** Other web hosts whose pages may play here. */
    private readonly origins: readonly string[] = [],
  ) {}

  /** Answers whether the address is the game's. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    if (request.url?.replace(/\?.*/s, '') !== PATH) return false;
    // Nobody else listens yet, and what nobody hears ends the process.
    socket.on('error', () => socket.destroy());
    if (this.world.faults.strike(PATH)) socket.destroy();
    else if (!this.isWelcome(request)) socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    else
      this.sockets.handleUpgrade(request, socket, head, (client) => this.welcome(client, addressOf(request)));
    return true;
  }

  close(): void {
    for (const client of this.sockets.clients) client.terminate();
    this.sockets.close();
  }

  /** Browsers name the page that connects. Those of strangers have no business here. */
  private isWelcome({ headers: { origin, host } }: IncomingMessage): boolean {
    if (!origin || this.origins.includes(origin)) return true;
    const page = URL.canParse(origin) ? new URL(origin).hostname : '';
    return page !== '' && [...HERE, host?.replace(/:\d+$/, '')].includes(page);
  }

  private allowanceOf(owner: Player | string): Allowance {
    if (this.allowances.size > MOST_ALLOWANCES) this.allowances.clear();
    const allowance = this.allowances.get(owner) ?? new Allowance();
    this.allowances.set(owner, allowance);
    return allowance;
  }

  private welcome(client: WebSocket, address: string): void {
    const door = new Door(this.world.game, {
      send: (frame) => {
        client.send(frame);
        if (client.bufferedAmount > MOST_UNSENT) end('reads nothing');
      },
      close: (reason) => client.close(FIRST_CLOSE_CODE + reason),
    });
    const line = new Line(this.rounds, this.allowanceOf(address), () => client.resume());
    const receive = (frame: Buffer | undefined) => {
      const player = door.isOpen ? undefined : door.ownerOf(frame);
      if (!player) return door.receive(frame);
      line.allowance = this.allowanceOf(player);
      line.addLogin(() => client.readyState === client.OPEN && door.letIn(frame));
    };
    const hangUp = () => door.fellSilent();
    let patience = setTimeout(hangUp, LOGIN_MS);
    const { turns } = this.world.game;
    const end = (why: string) => {
      if (client.readyState === client.OPEN) turns.blame(`A game socket was ended: the client ${why}`);
      client.terminate();
    };
    client.on('error', (error) => turns.blame(`A game socket failed: ${error.message}`));
    client.on('message', (data: Buffer, isBinary) => {
      // What had arrived before the end is still told.
      if (client.readyState !== client.OPEN) return;
      if (!mayTalk(client, performance.now())) return end('sends without pause');
      clearTimeout(patience);
      patience = setTimeout(hangUp, this.silenceMs);
      line.add(() => receive(isBinary ? data : undefined));
      if (line.length > LONGEST_LINE) client.pause();
    });
    client.on('close', () => {
      clearTimeout(patience);
      line.add(() => door.lost());
    });
  }
}
