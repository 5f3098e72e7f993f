import { EngineEvent } from './EngineEvent.ts';
import type { EventMap } from './EventMap.ts';
import { ListenerList } from './ListenerList.ts';

type Listeners = Map<string, ListenerList<EngineEvent>>;
type Listener = (event: EngineEvent) => void;

/** Whatever raises events. Display objects pass bubbling events on to their parents. */
export class EventDispatcher {
  // Most objects are never listened to: the tables are made with the first listener.
  private listeners: Listeners | null = null;
  private capturing: Listeners | null = null;

  /** Listeners of higher priority run first. With `capture` a parent hears before the target does. */
  addEventListener<K extends keyof EventMap>(
    type: K,
    fn: (event: EventMap[K]) => void,
    receiver?: unknown,
    capture?: boolean,
    priority?: number,
  ): void;
  addEventListener<T>(
    type: string,
    fn: (event: EngineEvent<T>) => void,
    receiver?: unknown,
    capture?: boolean,
    priority?: number,
  ): void;
  addEventListener(type: string, fn: unknown, receiver?: unknown, capture = false, priority = 0): void {
    this.addRecord(type, fn as Listener, receiver, capture, priority, false);
  }

  /** Hears the event one time. */
  once<K extends keyof EventMap>(
    type: K,
    fn: (event: EventMap[K]) => void,
    receiver?: unknown,
    capture?: boolean,
    priority?: number,
  ): void;
  once<T>(
    type: string,
    fn: (event: EngineEvent<T>) => void,
    receiver?: unknown,
    capture?: boolean,
    priority?: number,
  ): void;
  once(type: string, fn: unknown, receiver?: unknown, capture = false, priority = 0): void {
    this.addRecord(type, fn as Listener, receiver, capture, priority, true);
  }

  removeEventListener(type: string, fn: (event: never) => void, receiver?: unknown, capture = false): void {
    const table = capture ? this.capturing : this.listeners;
    const list = table?.get(type);
    if (!list) return;
    list.remove(fn as Listener, receiver);
    if (!list.length) table?.delete(type);
    this.listenersChanged(type);
  }

  hasEventListener(type: string): boolean {
    return !!this.listeners?.get(type)?.length || !!this.capturing?.get(type)?.length;
  }

  /** Raises an event; false when a listener has prevented it. */
  dispatch(type: string, data?: unknown, bubbles = false, cancelable = false): boolean {
    // An event nobody can hear costs nothing.
    if (!bubbles && !this.listeners && !this.capturing) return true;
    return this.dispatchEvent(new EngineEvent(type, data, bubbles, cancelable));
  }

  dispatchEvent(event: EngineEvent): boolean {
    event.target = this;
    if (event.bubbles) this.dispatchAlongPath(event);
    else {
      this.hear(event, true);
      if (!event.stopped) this.hear(event, false);
    }
    return !event.defaultPrevented;
  }

  /** The next object on the way of a bubbling event. */
  protected get eventParent(): EventDispatcher | null {
    return null;
  }

  /** Called after listeners of a name have come or gone. */
  protected listenersChanged(_type: string): void {}

  protected removeAllListeners(): void {
    const types = [...(this.listeners?.keys() ?? []), ...(this.capturing?.keys() ?? [])];
    for (const table of [this.listeners, this.capturing])
      for (const list of table?.values() ?? []) list.clear();
    this.listeners = this.capturing = null;
    for (const type of types) this.listenersChanged(type);
  }

  private addRecord(
    type: string,
    fn: Listener,
    receiver: unknown,
    capture: boolean,
    priority: number,
    once: boolean,
  ): void {
    const table = (capture ? this.capturing : this.listeners) ?? new Map<string, ListenerList<EngineEvent>>();
    if (capture) this.capturing = table;
    else this.listeners = table;
    const list = table.get(type) ?? new ListenerList<EngineEvent>();
    table.set(type, list);
    list.add(fn, receiver, priority, once);
    this.listenersChanged(type);
  }

  /** Down from the outermost parent to the target, then up again. The path stands even if a listener moves objects. */
  private dispatchAlongPath(event: EngineEvent): void {
    const path: EventDispatcher[] = [];
    for (let object: EventDispatcher | null = this; object; object = object.eventParent) path.push(object);
    for (let i = path.length - 1; i >= 0 && !event.stopped; i--) path[i].hear(event, true);
    for (let i = 0; i < path.length && !event.stopped; i++) path[i].hear(event, false);
  }

  private hear(event: EngineEvent, capture: boolean): void {
    const list = (capture ? this.capturing : this.listeners)?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    list.run(event, event);
  }
}
