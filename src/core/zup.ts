import { reportError } from '#boot/reportError';

/** A page may be open for days. */
const MOST_LINES = 5000;

/** The game's logger. `$logList` keeps the last lines for the log viewer and the log download. */
export const zup = {
  $logList: [] as string[],

  warn(...values: unknown[]) {
    const line = toLine(values);
    if (zup.$logList.length >= MOST_LINES) zup.$logList.splice(0, MOST_LINES / 2);
    zup.$logList.push(line);
    console.warn(line);
    if (values.some((value) => value instanceof Error)) reportError(line);
  },

  debug(...values: unknown[]) {
    console.debug(toLine(values));
  },
};

function toLine(values: unknown[]): string {
  return values
    .map((value) => (value instanceof Error ? (value.stack ?? value.message) : String(value)))
    .join(' ');
}
