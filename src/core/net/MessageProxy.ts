import { ObjectUtil } from '../ObjectUtil.ts';

/**
 * The network side of one feature. `addEvent` registers its handlers, static senders build its requests. A
 * handler first brings the state up to date, then raises events.
 */
export class MessageProxy {
  /** Initial values of the change flags, which stand on the proxy under the names 0, 1, 2 … */
  protected _changeProperties: unknown[] = [];
  private _isOpen = false;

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
    this._isOpen = false;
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
