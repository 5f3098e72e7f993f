import { type OpenWindow, type WindowState, windowState } from '#core/time/windowState';

/** When an auction begins or ends on each day: a row of seconds, with the kind before them. */
export type Hours = readonly (readonly number[])[];

/** The times of a kind, which may stand in several rows. */
export const timesOf = (hours: Hours, kind: number): number[] =>
  hours.filter(([of]) => of === kind).flatMap(([, ...times]) => times);

/** The windows of a kind. The last second still counts. */
export function windowsOf(starts: Hours, ends: Hours, kind: number): OpenWindow[] {
  const until = timesOf(ends, kind);
  return timesOf(starts, kind).map((st, index) => ({ st, ct: (until[index] ?? st) - st + 1 }));
}

/** How the auction stands at a second of the day; the number of the open window, counted from 1, else 0. */
export function stateAt(windows: readonly OpenWindow[], second: number): WindowState & { number: number } {
  const state = windowState(second, windows);
  const number = state.state === 'open' && state.window ? windows.indexOf(state.window) + 1 : 0;
  return { ...state, number };
}
