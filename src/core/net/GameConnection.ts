import { decode, encode } from '@msgpack/msgpack';
import { clock, type EngineEvent, now, onOnline, Socket, SocketEvents } from '#engine';
import { Incoming } from '../tables/messages.ts';
import { zup } from '../zup.ts';

/** The first message of a connection: it proves who is there. */
const LOGIN = 0;
const HEARTBEAT = 31001;
const ANSWER = Incoming.CommonMsgProxy.heartbeat;
const BEAT_EVERY = 4000;
const SILENCE = 8000;
/** The same after a sleep, in which the server may have hung up without being heard: nobody taps in vain for long. */
const SILENCE_AWAKE = 3000;
/** After so many milliseconds a request was answered, or the connection is known to be lost. */
export const LOST_WITHIN = SILENCE + 2 * BEAT_EVERY;
/** Some networks never say that an address can't be reached. */
const LONGEST_WAY = 15000;
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 15000;

export interface ConnectionListener {
  /** The connection stands; `again` when it was lost before. */
  connected(again: boolean): void;
  lost(): void;
  message(id: number, body: unknown): void;
}

/**
 * The way to the game server: log-in by key, heartbeat, and a new try with growing pauses after a loss. It runs
 * on page timers, so that a hidden tab keeps its connection.
 */
export class GameConnection {
  private readonly socket = new Socket();
  private url = '';
  private key = '';
  private pause = FIRST_PAUSE;
  private retry: number | undefined;
  private beating: number | undefined;
  private connecting: number | undefined;
  /** When the oldest heartbeat without an answer was sent. */
  private asked: number | undefined;
  /** How many requests have gone out since `open`. Whether they arrived the server tells after a loss. */
  said = 0;
  /** When anything came in last. */
  private heard = 0;
  /** How many messages have come since `open`: the server tells again what was lost with a connection. */
  private count = 0;
  /** This server answers heartbeats: the log-in behind which they wait is over. */
  private answers = false;
  private lastBeat = 0;
  /** All that the server answers to what was sent before has come in. */
  private answeredTo = 0;
  private patience = SILENCE;
  private everOpen = false;

  constructor(private readonly listener: ConnectionListener) {
    this.socket.addEventListener(SocketEvents.OPEN, this.opened, this);
    this.socket.addEventListener(SocketEvents.MESSAGE, this.received, this);
    this.socket.addEventListener(SocketEvents.CLOSE, this.closed, this);
    onOnline(() => this.hurry());
  }

  get isOpen(): boolean {
    return this.socket.connected;
  }

  /**
   * Whether an answer to what was sent at a time may still be on its way, or lost without anybody knowing yet. The answer to
   * a later heartbeat says that it isn't.
   */
  mayAnswer(time: number): boolean {
    return this.isOpen && this.answers && this.answeredTo < time;
  }

  open(url: string, key: string): void {
    this.close();
    this.url = url;
    this.key = key;
    this.everOpen = false;
    this.count = this.said = 0;
    this.connect();
  }

  /** Ends the connection for good. */
  close(): void {
    this.stopRetry();
    this.hangUp();
  }

  stopRetry(): void {
    clock.clearTimeout(this.retry);
    this.retry = undefined;
  }

  send(frame: Uint8Array): boolean {
    const isSent = this.socket.send(frame);
    if (isSent) this.said++;
    return isSent;
  }

  private connect(): void {
    this.connecting = clock.setTimeout(() => this.closed(), LONGEST_WAY);
    this.socket.connect(this.url);
  }

  private hangUp(): void {
    clock.clearTimeout(this.connecting);
    clock.clearInterval(this.beating);
    this.socket.close();
  }

  private opened(): void {
    clock.clearTimeout(this.connecting);
    this.pause = FIRST_PAUSE;
    this.asked = undefined;
    this.answers = false;
    this.patience = SILENCE;
    this.lastBeat = now();
    this.socket.send(encode(this.count ? [LOGIN, this.key, this.count, this.said] : [LOGIN, this.key]));
    clock.clearInterval(this.beating);
    this.beating = clock.setInterval(() => this.beat(), BEAT_EVERY);
    const again = this.everOpen;
    this.everOpen = true;
    this.listener.connected(again);
  }

  /** A tab that sleeps beats late; only a heartbeat that stays without an answer tells of a loss. */
  private beat(): void {
    const time = now();
    if (this.isLost(time)) {
      this.closed();
      return;
    }
    if (time - this.lastBeat >= SILENCE) this.patience = SILENCE_AWAKE;
    this.lastBeat = time;
    this.asked ??= time;
    this.send(encode([HEARTBEAT, this.count]));
  }

  /** What others say still comes in when nothing goes out any more, so that it proves little. */
  private isLost(time: number): boolean {
    const { asked, heard, patience, answers } = this;
    if (asked === undefined) return false;
    return time - Math.max(asked, heard) >= patience || (answers && time - asked >= SILENCE + BEAT_EVERY);
  }

  private received(event: EngineEvent<Uint8Array | string>): void {
    const message = readFrame(event.data);
    this.heard = now();
    this.count++;
    this.patience = SILENCE;
    if (message?.[0] === ANSWER) {
      this.answeredTo = this.asked ?? this.answeredTo;
      this.asked = undefined;
      this.answers = true;
    }
    if (message) this.listener.message(message[0], message[1]);
  }

  /** The network is back: nobody waits for the end of a pause that its absence has made long. */
  private hurry(): void {
    if (this.retry === undefined) return;
    this.stopRetry();
    this.pause = FIRST_PAUSE;
    this.connect();
  }

  private closed(): void {
    this.hangUp();
    this.stopRetry();
    this.retry = clock.setTimeout(() => {
      this.retry = undefined;
      this.connect();
    }, this.pause);
    this.pause = Math.min(this.pause * 2, LONGEST_PAUSE);
    this.listener.lost();
  }
}

function readFrame(frame: Uint8Array | string): [id: number, body: unknown] | undefined {
  try {
    const message = typeof frame === 'string' ? undefined : decode(frame);
    if (Array.isArray(message) && Number.isInteger(message[0])) return message as [number, unknown];
  } catch {
    // Logged below, with everything else that is no message.
  }
  zup.warn('The game server sent what is no message.');
  return undefined;
}
