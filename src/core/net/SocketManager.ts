import { encode } from '@msgpack/msgpack';
import { ListenerList } from '#engine';
import type { Callback } from '../Callback.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { ComConst } from '../tables/ComConst.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { ClockManager } from '../time/ClockManager.ts';
import { EnterFrameManager } from '../time/EnterFrameManager.ts';
import { zup } from '../zup.ts';
import { ARRIVED } from './arrived.ts';
import { type ConnectionListener, GameConnection } from './GameConnection.ts';

/** The server's last message of the log-in sequence. */
export const LOGIN_SEQUENCE_END = 31001;

interface Asker {
  view?: { disposed: boolean };
}

/** More than any screen asks while it opens. */
const MOST_QUESTIONS = 50;

const notice = neighbour('connectionNotice', { lost: (): void => {}, back: (): void => {} });

/** The game server: requests by id with up to five values, and handlers by the id of what comes in. */
export class SocketManager implements ConnectionListener {
  /** Proves to the game server who connects; from the log-in server. */
  loginKey = '';

  private readonly handlers = new Map<number, ListenerList<never>>();
  private readonly connection = new GameConnection(this);
  private resuming = false;
  /** The server has told all that a log-in brings, so that the game goes on with it alone. */
  private playing = false;
  /** The screen that opens just now. */
  private asker: Asker | null = null;
  /** What screens have asked, by the number of the request; without one it never went out. */
  private questions: { frame: Uint8Array; number: number; asker: Asker }[] = [];
  /** So many requests had arrived when the connection was lost. */
  private arrived = Number.MAX_VALUE;

  static get instance(): SocketManager {
    return instanceOf(SocketManager);
  }

  addEventListener(id: number, handler: Callback, receiver: unknown): void {
    const list = this.handlers.get(id) ?? new ListenerList<never>();
    this.handlers.set(id, list);
    list.add(handler, receiver);
  }

  removeEventListener(id: number, handler: Callback, receiver: unknown): void {
    this.handlers.get(id)?.remove(handler, receiver);
  }

  /**
   * Sends a request. Its values are written down at once: a list that is emptied afterwards has been sent whole.
   * An empty position travels as null, and those after the last used one not at all.
   */
  sendArgs(id: number, ...values: unknown[]): void {
    while (values.length && values.at(-1) === undefined) values.pop();
    const frame = encode([id, ...values.map((value) => value ?? null)], { ignoreUndefined: true });
    if (this.asker) this.ask(frame, this.asker);
    else if (!this.connection.send(frame)) zup.warn(`Not connected: request ${id} was not sent.`);
  }

  /**
   * Opens a screen, which asks for what it shows. What the connection has lost of that is asked again as long as the screen
   * is there, or it would stay empty. What a player does by a tap he repeats himself if he still wants it.
   */
  asking<View extends { disposed: boolean }>(open: () => View): View {
    const before = this.asker;
    const asker: Asker = {};
    this.asker = asker;
    try {
      asker.view = open();
      return asker.view as View;
    } finally {
      this.asker = before;
    }
  }

  private ask(frame: Uint8Array, asker: Asker): void {
    const isSent = this.connection.send(frame);
    const number = isSent ? this.connection.said : Number.POSITIVE_INFINITY;
    // Some ask every second until they have an answer.
    const others = this.questions.filter((question) => String(question.frame) !== String(frame));
    this.questions = [...others, { frame, number, asker }].slice(-MOST_QUESTIONS);
  }

  private askAgain(): void {
    const lost = this.questions.filter(
      ({ number, asker }) => number > this.arrived && asker.view?.disposed === false,
    );
    this.questions = [];
    this.arrived = Number.MAX_VALUE;
    for (const { frame, asker } of lost) this.ask(frame, asker);
  }

  isConnected(): boolean {
    return this.connection.isOpen;
  }

  /** Whether the server may still answer what was asked at a time, by `now()`. */
  mayAnswer(time: number): boolean {
    return this.connection.mayAnswer(time);
  }

  openGame(ip: string, port: number | string, gateurl?: string): void {
    this.resuming = false;
    this.connection.open(gateurl || `${ComConst.ISHTTPS ? 'wss' : 'ws'}://${ip}:${port}`, this.loginKey);
  }

  /** Ends the tries of an earlier connection; the one under way goes on. */
  stop(): void {
    this.connection.stopRetry();
  }

  /** Leaves the game server for good. */
  leave(): void {
    this.connection.close();
  }

  connected(again: boolean): void {
    ClockManager.instance.beginVisit();
    this.resuming = again;
  }

  lost(): void {
    EnterFrameManager.instance.resting = this.playing;
    if (ComConst.GAME_REPLACE) this.connection.close();
    else notice.lost();
  }

  message(id: number, body: unknown): void {
    // Told twice, the first answer counts: the second try to connect has lost nothing more.
    if (id === ARRIVED) this.arrived = Math.min(this.arrived, Number(body));
    this.handlers.get(id)?.run(body as never);
    if (id !== LOGIN_SEQUENCE_END) return;
    notice.back();
    EnterFrameManager.instance.resting = false;
    this.playing = true;
    if (this.resuming) {
      // What was lost comes first, or screens would be told how things stood without it.
      this.askAgain();
      DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
    }
    this.resuming = false;
  }
}
