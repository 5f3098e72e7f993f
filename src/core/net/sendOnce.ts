import { clock, now } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { isDoubleTap, lastTap } from '../screens/secondTap.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { Incoming } from '../tables/messages.ts';
import type { Owner } from '../time/later.ts';
import { SocketManager } from './SocketManager.ts';

/** How the server says no. */
export const REFUSALS = [Incoming.CommonMsgProxy.serverAlert, Incoming.CommonMsgProxy.alertForm];

/** Raised once the server has answered what the player did: a purchase, a draw, a claim. */
export const DEED_DONE = 'deedDone';

/** Raised when nothing comes of an order for real money: the player has thought again, or may not pay so much. */
export const NOT_PAID = 'notPaid';

const ENDS = [KsEvent.GAME_RECONNECTION, NOT_PAID];

const SECOND = 1000;

/** Who waits for an answer. */
const waiting = new WeakSet<Owner>();

/** Whether a request of this owner is still out. */
export const isWaiting = (owner: Owner): boolean => waiting.has(owner);

/** The last tap that has sent something, and when that went out or was answered. */
let deed = { stay: 0, tapped: 0, at: 0 };

interface Options {
  /** For so long an answer is waited for at most. */
  seconds?: number;
  /** Whoever taps on and on means it, as where something is raised or claimed: nothing but the answer is waited for. */
  isQuick?: boolean;
}

/**
 * Sends a request of a screen unless the last one still waits for its answer, so that a second tap pays nothing twice.
 * Nor does it when that answer is there already, or has just brought something else under the finger: one that has stayed
 * where it was sends nothing more for a moment, whoever asks.
 * The wait ends with an event of the answer, a refusal, a payment that isn't made, a reconnection, or after some seconds
 * without any, unless the connection has fallen silent: the request may have been met there. It counts for its owner alone: a new screen waits for
 * nobody. Answers whether the request went out.
 */
export function sendOnce(
  owner: Owner,
  request: () => void,
  answer: string | readonly string[],
  { seconds = 5, isQuick = false }: Options = {},
): boolean {
  if (waiting.has(owner)) return false;
  const { stay = 0, at: tapped = 0 } = lastTap() ?? {};
  const isSecond = stay > 0 && stay === deed.stay && tapped > deed.tapped;
  if (isSecond && !isQuick && isDoubleTap(deed.at)) return false;
  const own = { stay, tapped, at: now() };
  if (stay) deed = own;
  waiting.add(owner);
  const events = [answer].flat();
  const end = () => {
    waiting.delete(owner);
    clock.clearTimeout(timer);
    for (const event of events) DispatcherManager.removeListener(event, done);
    for (const event of ENDS) DispatcherManager.removeListener(event, end);
    for (const id of REFUSALS) SocketManager.instance.removeEventListener(id, end, owner);
  };
  const done = () => {
    own.at = now();
    end();
    DispatcherManager.dispatch(DEED_DONE);
  };
  const sent = now();
  const expire = () => {
    if (SocketManager.instance.mayAnswer(sent)) timer = clock.setTimeout(expire, SECOND);
    else end();
  };
  let timer = clock.setTimeout(expire, seconds * SECOND);
  for (const event of events) DispatcherManager.addListener(event, done);
  for (const event of ENDS) DispatcherManager.addListener(event, end);
  for (const id of REFUSALS) SocketManager.instance.addEventListener(id, end, owner);
  request();
  return true;
}
