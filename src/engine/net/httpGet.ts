import { clock } from '../clock/index.ts';
import { request, SilenceError, textOf } from './request.ts';

export interface HttpGetOptions {
  /** Sends to a server that stays silent. An error comes at once and counts double, so it is met by fewer. */
  tries?: number;
  /** Milliseconds that each send may take. */
  timeout?: number;
  /** Milliseconds between an error and the next send. */
  pause?: number;
}

export type HttpAnswer = { ok: true; text: string } | { ok: false; error: string };

const FORM = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** Asks again until there is an answer or the tries are spent. Always answers, never throws. */
export async function httpGet(url: string, options: HttpGetOptions = {}): Promise<HttpAnswer> {
  const { tries = 5, timeout = 5000, pause = 100 } = options;
  let error = '';
  for (let spent = 1; spent <= tries; spent++) {
    try {
      return { ok: true, text: textOf(await request(url, { headers: FORM, timeout })) };
    } catch (reason) {
      error = (reason as Error).message;
      if (reason instanceof SilenceError) continue;
    }
    if (++spent <= tries) await new Promise<void>((done) => clock.setTimeout(done, pause));
  }
  return { ok: false, error };
}
