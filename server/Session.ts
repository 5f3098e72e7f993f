import type { Player } from './Player.ts';
import { packMessage } from './wire.ts';

/** The way to one client: a socket, or in tests the game itself. */
export interface Link {
  send(frame: Uint8Array): void;
  close(reason: CloseReason): void;
}

/** Why the server ends a connection. Sockets close with 4000 + the code. */
export const CloseReason = { REPLACED: 0, BAD_KEY: 1, SILENT: 2, STOPPED: 3 } as const;
export type CloseReason = (typeof CloseReason)[keyof typeof CloseReason];

/** A player's open connection. */
export class Session {
  private open = true;

  constructor(
    readonly player: Player,
    private readonly link: Link,
  ) {}

  /** Takes one request of the client. */
  receive(id: number, values: unknown[] = []): void {
    if (this.open) this.player.game.answer(this.player, id, values);
  }

  send(id: number, body?: unknown): void {
    if (!this.open) return;
    // Packed at once, so that a later change of the record does not change what was said.
    const frame = packMessage(id, body);
    this.player.game.turns.afterwards(() => this.link.send(frame));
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
}
