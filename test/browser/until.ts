import { busy } from '../busy.ts';

/** Waits for something at the server, or for what takes a while. */
export async function until(
  done: () => boolean | Promise<boolean>,
  what: string,
  seconds = 10,
): Promise<void> {
  for (const end = Date.now() + 1000 * seconds * busy(); !(await done()); ) {
    if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
    await new Promise((next) => setTimeout(next, 100));
  }
}
