/*
 * Sends one JSON request with a limit of ten seconds and hands the parsed reply to a callback. The
 * outcome travels through that callback, while the returned promise carries no value.
 */
import { type RequestOptions, request, textOf } from '#engine';
import { readReply } from './replies.ts';

interface PostOptions {
  url: string;
  requestType?: 'GET' | 'POST';
  data?: object;
}

const TIMEOUT = 10_000;
const HEADERS = {
  'Content-type': 'application/json',
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'POST, PUT, GET, OPTIONS, DELETE',
  'Access-Control-Allow-Headers':
    'Origin, X-Requested-With, Content-Type, Accept, client_id, uuid, Authorization',
};

/** Sends a record as JSON and calls back with the one that comes back, or with nothing. */
export class LoadPostHttp {
  static async send<Reply extends object>(
    { url, requestType = 'POST', data }: PostOptions,
    callback: (reply: Reply | undefined) => void,
    receiver?: unknown,
  ): Promise<void> {
    const options: RequestOptions = { method: requestType, headers: HEADERS, timeout: TIMEOUT };
    if (data) options.body = JSON.stringify(data);
    // A failed request becomes an undefined text instead of a rejection, so the callback still
    // runs and the caller learns of it there.
    const text = await request(url, options).then(textOf, () => undefined);
    callback.call(receiver, readReply<Reply>(text));
  }
}
