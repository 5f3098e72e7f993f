import { instanceOf } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { type EventListener, GDispatcher } from './GDispatcher.ts';
import { TavrelTest } from './TavrelTest.ts';

/** The event bus of the game: names of `GEvent` and `KsEvent`, delivered at once and in order. */
export class DispatcherManager extends GDispatcher {
  private timed = false;

  static get instance(): DispatcherManager {
    return instanceOf(DispatcherManager);
  }

  static dispatch(name: string, ...values: unknown[]): void {
    const bus = DispatcherManager.instance;
    if (bus.timed) bus.$dispatchEventTest(name, values);
    else bus.$dispatchEvent(name, values);
  }

  static addListener(name: string, listener: EventListener, receiver?: unknown): void {
    DispatcherManager.instance.$addEventListener(name, listener, receiver);
  }

  static removeListener(name: string, listener: EventListener, receiver?: unknown): void {
    DispatcherManager.instance.$removeEventListener(name, listener, receiver);
  }

  init(): void {
    this.$setTest(GConfig.$DEBUG);
    TavrelTest.addTest(this);
  }

  /** Else a game that is over would stay in memory with all that has listened. */
  end(): void {
    TavrelTest.removeTest(this);
  }

  /** As the plain delivery, but slow listeners are named in the log. */
  $dispatchEventTest(name: string, values: unknown[]): void {
    this.deliver(name, (record) => TavrelTest.execAssess(record.listener, record.receiver, values));
  }

  $setTest(flag: boolean): void {
    this.timed = flag;
  }
}
