import { clock } from '../clock/index.ts';
import { FILE_SILENCE, RequestError, request, SilenceError } from './request.ts';
import type { HttpReply } from './transport.ts';

/** After so many seconds the socket knows of the outage as well, and its return has what was given up asked for again. */
const PATIENCE = 14_000;
const PAUSE = 2000;

/**
 * A file, which is asked for again for a while when there is no connection, or when the server has no time: that says
 * nothing of the file.
 */
export async function requestFile(url: string): Promise<HttpReply> {
  for (let waited = 0; ; waited += PAUSE) {
    try {
      return await request(url, { silence: FILE_SILENCE });
    } catch (error) {
      if (waited >= PATIENCE || !mayPass(error)) throw error;
    }
    await new Promise<void>((done) => clock.setTimeout(done, PAUSE));
  }
}

const mayPass = (error: unknown) =>
  error instanceof RequestError &&
  !(error instanceof SilenceError) &&
  (error.status === 0 || error.status >= 500);
