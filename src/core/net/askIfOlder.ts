import { GApp } from '../GApp.ts';

export const FIVE_MINUTES = 300_000;

/**
 * Asks the server for something that the game may know already: only when it has never come, or came more than `age`
 * milliseconds ago by `GApp.timer`. Answers whether it asked.
 */
export function askIfOlder(stamp: number | undefined, request: () => void, age = FIVE_MINUTES): boolean {
  const old = stamp === undefined || GApp.timer - stamp > age;
  if (old) request();
  return old;
}
