import type { Callback } from '../Callback.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import { SocketManager } from './SocketManager.ts';

/**
 * The network side of one feature. `addEvent` registers its handlers, static senders build its requests. A
 * handler first brings the state up to date, then raises events.
 */
export class MessageProxy {
  /** Initial values of the change flags, which stand on the proxy under the names 0, 1, 2 … */
  protected _changeProperties: unknown[] = [];
  private _isOpen = false;
  private readonly heard: (readonly [id: number, handler: Callback])[] = [];

  get isOpen(): boolean {
    return this._isOpen;
  }

  open(): void {
    if (this._isOpen) return;
    this.addEvent();
    this._isOpen = true;
  }

  close(): void {
    if (!this._isOpen) return;
    this.removeEvent();
    for (const [id, handler] of this.heard.splice(0)) {
      SocketManager.instance.removeEventListener(id, handler, this);
    }
    this._isOpen = false;
  }

  /** Hears a message until the proxy closes. One without a body changes nothing, and the handler is spared it. */
  protected hear<Body>(id: number, handler: (body: Body) => void): void {
    this.hearSignal(id, (body?: Body) => {
      if (body !== undefined && body !== null) handler.call(this, body);
    });
  }

  /** Hears a message that says all by its id. */
  protected hearSignal(id: number, handler: Callback): void {
    this.heard.push([id, handler]);
    SocketManager.instance.addEventListener(id, handler, this);
  }

  protected addEvent(): void {}

  protected removeEvent(): void {}

  protected oto(source: object | null | undefined, target: object): void {
    ObjectUtil.oto(source, target);
  }

  protected beginChange(): void {
    Object.assign(this, this._changeProperties);
  }

  protected commitChange(): void {}
}
