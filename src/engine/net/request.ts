import { clock } from '../clock/index.ts';
import { type HttpReply, transport } from './transport.ts';

export interface RequestOptions {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string | Uint8Array;
  /** Milliseconds until the whole answer must be there. */
  timeout?: number;
  /**
   * Milliseconds that may pass without a further piece of the answer: for files, however slow the line. One that has
   * not begun yet waits for its turn as long as others arrive.
   */
  silence?: number;
  signal?: AbortSignal;
}

/** How long the next piece of a file may take. */
export const FILE_SILENCE = 20_000;

/** Files that have not begun to arrive: a piece of another one starts their patience anew. */
const waiting = new Set<() => void>();

/** Why a request has no usable answer. `status` is 0 when none came. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly status = 0,
  ) {
    super(message);
    // Where it was noticed says nothing about the cause, and would fill the log.
    this.stack = undefined;
  }
}

/** The server said nothing for too long. */
export class SilenceError extends RequestError {}

/** One request. No connection, an error status and a silent server all end in a `RequestError`. */
export async function request(url: string, options: RequestOptions = {}): Promise<HttpReply> {
  const { method = 'GET', headers = {}, body, timeout, silence, signal } = options;
  const limit = timeout ?? silence ?? 0;
  const abort = new AbortController();
  let timer = 0;
  const startTimer = () => {
    clock.clearTimeout(timer);
    if (limit)
      timer = clock.setTimeout(() => abort.abort(new SilenceError(`no answer within ${limit} ms`)), limit);
  };
  const withdraw = () => abort.abort(new RequestError('withdrawn'));
  const aborted = new Promise<never>((_, reject) => {
    abort.signal.addEventListener('abort', () => reject(abort.signal.reason));
  });
  signal?.addEventListener('abort', withdraw);
  startTimer();
  if (silence) waiting.add(startTimer);
  try {
    const onData = () => {
      if (!silence) return;
      waiting.delete(startTimer);
      startTimer();
      for (const startOther of waiting) startOther();
    };
    const call = transport.http({ url, method, headers, body, signal: abort.signal, onData });
    const reply = await Promise.race([call, aborted]);
    if (reply.status >= 400) throw new RequestError(`status ${reply.status}`, reply.status);
    return reply;
  } catch (error) {
    throw error instanceof RequestError ? error : new RequestError(`no connection: ${error}`);
  } finally {
    waiting.delete(startTimer);
    clock.clearTimeout(timer);
    signal?.removeEventListener('abort', withdraw);
  }
}

export function textOf({ body }: HttpReply): string {
  return typeof body === 'string' ? body : new TextDecoder().decode(body);
}

export function bytesOf({ body }: HttpReply): Uint8Array {
  return typeof body === 'string' ? new TextEncoder().encode(body) : body;
}
