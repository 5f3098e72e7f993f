import { Incoming } from '#core/tables/messages';
import type { Arrival, Counts, GameServer } from './GameServer.ts';
import { Code } from './names.ts';
import type { Player } from './Player.ts';
import { CloseReason, type Link, type Session } from './Session.ts';
import { packMessage, unpackMessage } from './wire.ts';

/** The first message: who is there. */
const LOGIN = 0;

/** Milliseconds of a log-in until others have their turn. */
const PIECE = 10;

/** The first message, with the key, is short. Longer ones are refused until the key has been checked. */
const LONGEST_LOGIN = 200;

/** Where frames come in. The first one has to bring a good login key; whatever follows is the player's. */
export class Door {
  private session?: Session;
  private arrival?: Arrival;

  constructor(
    private readonly game: GameServer,
    private readonly link: Link,
  ) {}

  get isOpen(): boolean {
    return this.session !== undefined;
  }

  /** Whose login key a first message brings. */
  ownerOf(frame: Uint8Array | undefined): Player | undefined {
    return this.game.players.ownerOf(keyIn(frame));
  }

  /** Takes the first message of somebody whom others shall not wait for. Answers whether it is to be called again. */
  letIn(frame: Uint8Array | undefined): boolean {
    this.arrival ??= this.game.arrive(keyIn(frame), this.link, ...countsIn(frame));
    this.session = this.arrival?.session;
    if (!this.session) this.refuse();
    return this.arrival?.goOn(PIECE) ?? false;
  }

  receive(frame: Uint8Array | undefined): void {
    if (!this.session) {
      this.session = this.game.connect(keyIn(frame), this.link, ...countsIn(frame));
      if (!this.session) this.refuse();
      return;
    }
    const message = frame && unpackMessage(frame);
    if (message) this.session.receive(message[0], message.slice(1));
    else this.game.turns.blame(`Player ${this.session.player.id} sent what is no message`);
  }

  /** The client says nothing any more. */
  fellSilent(): void {
    if (this.session) this.session.close(CloseReason.SILENT);
    else this.link.close(CloseReason.BAD_KEY);
  }

  /** The wire is gone. */
  lost(): void {
    this.session?.lost();
  }

  private refuse(): void {
    this.link.send(packMessage(Incoming.CommonMsgProxy.gameFault, { c: Code.EXPIRED }));
    this.link.close(CloseReason.BAD_KEY);
  }
}

const keyIn = (frame: Uint8Array | undefined): unknown => loginIn(frame)?.[1];

const countsIn = (frame: Uint8Array | undefined): Counts =>
  (loginIn(frame)?.slice(2, 4) ?? []).map((count) =>
    Number.isSafeInteger(count) && Number(count) > 0 ? Number(count) : 0,
  ) as Counts;

function loginIn(frame: Uint8Array | undefined): unknown[] | undefined {
  const message = frame && frame.length <= LONGEST_LOGIN ? unpackMessage(frame) : undefined;
  return message?.[0] === LOGIN ? message : undefined;
}
