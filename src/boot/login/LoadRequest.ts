import { httpGet } from '#engine';

type Callback = (text: string | undefined) => void;

/** A request to the login server that is sent again until it is answered. One object carries one request at a time. */
export class LoadRequest {
  /** A failure counts for the send and for itself, a silence of five seconds once; at this count it is over. */
  static readonly errorMax = 6;

  private pending = false;

  static send(url: string, callback: Callback, receiver?: unknown): void {
    void new LoadRequest().send(url, callback, receiver);
  }

  /** Calls back once: with the reply, or with nothing when all tries have failed. */
  async send(url: string, callback: Callback, receiver?: unknown): Promise<void> {
    if (this.pending) return;
    this.pending = true;
    const answer = await httpGet(url, { tries: LoadRequest.errorMax - 1 });
    this.pending = false;
    callback.call(receiver, answer.ok ? answer.text : undefined);
  }
}
