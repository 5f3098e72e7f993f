import { zup } from '../zup.ts';
import { DispatcherManager } from './DispatcherManager.ts';

/** Joins repeated requests to raise one event: the last values are delivered, once. @protocol */
export class GeventQueueUtil {
  readonly queue = new Map<string, unknown[]>();

  addQueue(name: string, values: unknown[]): void {
    if (this.queue.has(name)) zup.debug(`减少计算：${name}`);
    this.queue.set(name, values);
  }

  /** Raises what is queued. What a listener queues again during the run is taken as delivered. */
  __handlerQueue(): void {
    const delivered: string[] = [];
    for (const [name, values] of this.queue) {
      if (delivered.includes(name)) continue;
      delivered.push(name);
      DispatcherManager.instance.$dispatchEvent(name, values);
    }
    for (const name of delivered) this.queue.delete(name);
  }
}
