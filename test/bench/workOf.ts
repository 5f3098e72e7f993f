import { existsSync, readFileSync } from 'node:fs';

/**
 * Milliseconds that the first thread of a process has worked. On a busy machine the time on the wall says how long it
 * waited for a processor; where the system doesn't tell, that must do.
 */
export function workOf(pid = process.pid): number {
  const file = `/proc/${pid}/schedstat`;
  return existsSync(file) ? Number(readFileSync(file, 'utf8').split(' ')[0]) / 1e6 : performance.now();
}
