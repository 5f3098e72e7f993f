import { ARRIVED } from '#core/net/arrived';
import { Outgoing } from '#core/tables/messages';
import type { Player } from './Player.ts';
import { Told } from './Told.ts';
import { packMessage } from './wire.ts';

/** The way to one client: a socket, or in tests the game itself. */
export interface Link {
  send(frame: Uint8Array): void;
  close(reason: CloseReason): void;
}

/** Why the server ends a connection. Sockets close with 4000 + the code. */
export const CloseReason = { REPLACED: 0, BAD_KEY: 1, SILENT: 2, STOPPED: 3 } as const;
export type CloseReason = (typeof CloseReason)[keyof typeof CloseReason];

const HEARTBEAT = Outgoing.CommonMsgProxy.message31001;

/** A player's open connection. */
export class Session {
  readonly told: Told;
  private open = true;
  private answers = false;

  constructor(
    readonly player: Player,
    private readonly link: Link,
    /** How many messages the page at its other end has heard by earlier connections. */
    readonly heard = 0,
    /** And how many it has sent by them. */
    said = 0,
  ) {
    this.told = new Told(heard, said);
  }

  /** Takes one request of the client. */
  receive(id: number, values: unknown[] = []): void {
    if (!this.open) return;
    this.told.requests++;
    if (id === HEARTBEAT) this.told.heard(Number(values[0]));
    this.answers = id !== HEARTBEAT;
    this.player.game.answer(this.player, id, values);
    this.answers = false;
  }

  send(id: number, body?: unknown): void {
    if (!this.open) return;
    // Packed at once, so that a later change of the record does not change what was said.
    this.sendFrame(packMessage(id, body), this.answers);
  }

  /** Tells what an earlier connection has lost. */
  resume({ unheard, requests }: Told): void {
    for (const frame of [...unheard, packMessage(ARRIVED, requests)]) this.sendFrame(frame, true);
  }

  close(reason: CloseReason): void {
    if (!this.open) return;
    this.lost();
    this.player.game.turns.afterwards(() => this.link.close(reason));
  }

  /** The client is gone. */
  lost(): void {
    if (!this.open) return;
    this.open = false;
    this.player.game.left(this.player);
  }

  private sendFrame(frame: Uint8Array, isAnswer: boolean): void {
    this.player.game.turns.afterwards(() => {
      this.told.add(frame, isAnswer);
      this.link.send(frame);
    });
  }
}
