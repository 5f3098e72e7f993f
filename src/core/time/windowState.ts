import { DAY_SECONDS } from './dayStart.ts';

/** When something is open: from a second of the day or the week on, for so many seconds. */
export interface OpenWindow {
  st: number;
  ct: number;
}

export interface WindowState {
  /** Before the next window, in one, fallen and about to return, or after the last one of the day. */
  state: 'before' | 'open' | 'down' | 'over';
  /** Seconds until that changes. */
  left: number;
  /** The one that is open, or comes next. */
  window?: OpenWindow;
}

interface Options {
  /** What opens there has fallen. */
  isDown?: boolean;
  /** In a window, what has fallen returns whenever so many seconds of the day are full: 3600 for each hour. */
  returns?: number;
  /** When a day or a week of the windows began, on the clock that `second` is read from. */
  since?: number;
  /** After so many seconds the windows come again: a day, or `WEEK_SECONDS`. */
  period?: number;
}

export const WEEK_SECONDS = 7 * DAY_SECONDS;

/**
 * How a boss or an event stands that has its hours. `second` is one of the day, and so are the windows'. What has a
 * week of its own says when one began: `windowState(serverSecond, windows, { since, period: WEEK_SECONDS })`.
 */
export function windowState(
  second: number,
  windows: readonly OpenWindow[],
  { isDown = false, returns = 0, since = 0, period = DAY_SECONDS }: Options = {},
): WindowState {
  const now = modulo(second - since, period);
  const sorted = [...windows].sort((a, b) => a.st - b.st);
  const open = sorted.find(({ st, ct }) => st <= now && now < st + ct);
  if (open && isDown && returns) return { state: 'down', left: returns - (now % returns), window: open };
  if (open && !isDown) return { state: 'open', left: open.st + open.ct - now, window: open };
  const next = sorted.find(({ st }) => st > now);
  const window = next ?? sorted[0];
  const left = window ? window.st - now + (next ? 0 : period) : 0;
  return { state: isDown ? 'down' : next ? 'before' : 'over', left, window };
}

/** Never below 0, so that a beginning that lies ahead counts, too. */
const modulo = (value: number, period: number) => ((value % period) + period) % period;
