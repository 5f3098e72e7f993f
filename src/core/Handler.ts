/*
 * Binds a method to its receiver for a later call, with whatever values that call passes on.
 */
import { GObj } from './GObj.ts';

type Method = (...values: never[]) => unknown;

/** A receiver and its method, kept together to be called later. */
export class Handler {
  private receiver: unknown = null;
  private method: Method | null = null;

  static create(receiver: unknown, method: Method): Handler {
    const handler = GObj.create(Handler);
    handler.receiver = receiver;
    handler.method = method;
    return handler;
  }

  execute(...values: unknown[]): void {
    this.method?.apply(this.receiver, values as never[]);
  }

  /**
   * After this, `execute` finds no method and does nothing, even for a caller that still holds the
   * handler.
   */
  dispose(): void {
    this.receiver = null;
    this.method = null;
  }
}
