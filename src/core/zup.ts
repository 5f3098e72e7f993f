/** The game's logger. `$logList` keeps every line for the log viewer and the log download. */
export const zup = {
  $logList: [] as string[],

  warn(...values: unknown[]) {
    const line = toLine(values);
    zup.$logList.push(line);
    console.warn(line);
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
