/** An event with many listeners, against the smallest library that does only that. Runs on Node and in a page. */
import EventEmitter from 'eventemitter3';
import { EventDispatcher } from '../events/index.ts';
import { type Figure, ratio } from './compare.ts';

const LISTENERS = 100;
const EVENTS = 20_000;

class Counter {
  count = 0;
  add(): void {
    this.count++;
  }
}

export async function bench(): Promise<Figure[]> {
  const dispatcher = new EventDispatcher();
  const emitter = new EventEmitter();
  for (let i = 0; i < LISTENERS; i++) {
    const counter = new Counter();
    dispatcher.addEventListener('event', counter.add, counter);
    emitter.on('event', counter.add.bind(counter));
  }
  const value = await ratio(
    () => {
      for (let i = 0; i < EVENTS; i++) dispatcher.dispatch('event', i);
    },
    () => {
      for (let i = 0; i < EVENTS; i++) emitter.emit('event', i);
    },
  );
  return [{ name: 'event with 100 listeners, against eventemitter3', value, unit: '×', bound: 1.5 }];
}
