import { EventDispatcher, Events } from '../events/index.ts';
import { bytesOf, type RequestError, request, textOf } from './request.ts';

/** A request that raises `COMPLETE` or `ERROR`. The same object can send again and again, one at a time. */
export class HttpRequest extends EventDispatcher {
  responseType: 'text' | 'bytes' = 'text';
  /** Milliseconds after which a silent server counts as an error; 0 waits as long as the host does. */
  timeout = 0;
  response: string | Uint8Array | null = null;
  /** The answer's HTTP status; 0 when there was none. */
  status = 0;

  private url = '';
  private method: 'GET' | 'POST' = 'GET';
  private readonly headers: Record<string, string> = {};
  private sending: AbortController | null = null;

  open(url: string, method: 'GET' | 'POST' = 'GET'): void {
    this.url = url;
    this.method = method;
  }

  setRequestHeader(name: string, value: string): void {
    this.headers[name] = value;
  }

  /** Sends; an answer that is still awaited is given up. */
  async send(body?: string | Uint8Array): Promise<void> {
    this.abort();
    const sending = new AbortController();
    this.sending = sending;
    this.response = null;
    this.status = 0;
    const { method, timeout } = this;
    let error = '';
    try {
      const headers = { ...this.headers };
      const reply = await request(this.url, { method, headers, body, timeout, signal: sending.signal });
      if (this.sending !== sending) return;
      this.status = reply.status;
      this.response = this.responseType === 'text' ? textOf(reply) : bytesOf(reply);
    } catch (reason) {
      if (this.sending !== sending) return;
      error = (reason as RequestError).message;
      this.status = (reason as RequestError).status;
    }
    this.sending = null;
    if (error) this.dispatch(Events.ERROR, error);
    else this.dispatch(Events.COMPLETE, this.response);
  }

  /** Gives up the request under way; no event follows. */
  abort(): void {
    this.sending?.abort();
    this.sending = null;
  }

  dispose(): void {
    this.abort();
    this.removeAllListeners();
  }
}
