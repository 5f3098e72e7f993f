type Warn = (...values: unknown[]) => void;

let report: Warn = (...values) => console.warn(...values);

/** Where the engine reports what it caught: a failed listener, a missing image. The game points it to its own log. */
export const engineLog = {
  warn(...values: unknown[]): void {
    report(...values);
  },
  set(fn: Warn): void {
    report = fn;
  },
};
