import { type OpenWindow, type WindowState, windowState } from '#core/time/windowState';

/** Seconds of the day by the kinds of auctions. */
export type Hours = Readonly<Record<number, readonly number[] | undefined>>;

/** Of rows that begin with a kind, which may have several. */
export function hoursOf(rows: readonly (readonly number[])[]): Hours {
  const hours: Record<number, number[]> = {};
  for (const [kind, ...times] of rows) hours[kind] = [...(hours[kind] ?? []), ...times];
  return hours;
}

/** From each beginning to the end in the same place, whose last second still counts. */
export function windowsOf(starts: readonly number[] = [], ends: readonly number[] = []): OpenWindow[] {
  return starts.map((st, index) => ({ st, ct: (ends[index] ?? st) - st + 1 }));
}

/** How the auction stands at a second of the day; the number of the open window, counted from 1, else 0. */
export function stateAt(windows: readonly OpenWindow[], second: number): WindowState & { number: number } {
  const state = windowState(second, windows);
  const number = state.state === 'open' && state.window ? windows.indexOf(state.window) + 1 : 0;
  return { ...state, number };
}
