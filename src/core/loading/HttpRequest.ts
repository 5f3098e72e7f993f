import { httpGet } from '#engine';

type Complete = (text: string | null) => void;

/** Asks for a text, again and again if need be, and answers once: with the text, or with null in the end. */
export class HttpRequest {
  private live = false;

  static send(url: string, complete: Complete, receiver?: unknown): void {
    new HttpRequest().send(url, complete, receiver);
  }

  /** Does nothing while an earlier request of this object is under way. */
  async send(url: string, complete: Complete, receiver?: unknown): Promise<void> {
    if (this.live) return;
    this.live = true;
    const answer = await httpGet(url);
    this.live = false;
    complete.call(receiver, answer.ok ? answer.text : null);
  }
}
