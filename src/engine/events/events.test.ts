/*
 * Checks the order in which listeners hear an event, and what happens when they stop it, prevent
 * it, fail, or change the list while it runs. Most tests let listeners write into an array or
 * counter and compare that after `dispatch`, which works because dispatching is synchronous.
 */
import { afterEach, expect, test } from 'vitest';
import { EngineEvent, EventDispatcher, engineLog } from './index.ts';

/**
 * A plain dispatcher has no parent, so bubbling would end at the target. This one names its parent
 * through `eventParent`, from which the path is built.
 */
class Node extends EventDispatcher {
  constructor(private readonly up: Node | null = null) {
    super();
  }
  protected override get eventParent() {
    return this.up;
  }
}

// The report function is shared by the whole module; without this, later warnings would land in
// the array of a test that is over.
afterEach(() => engineLog.set((...values) => console.warn(...values)));

test('capture comes down, the event goes up, priorities decide within an object', () => {
  const heard: string[] = [];
  const parent = new Node();
  const child = new Node(parent);
  const note = (text: string) => () => void heard.push(text);
  parent.addEventListener('tap', note('parent'));
  parent.addEventListener('tap', note('parent captures'), undefined, true);
  child.addEventListener('tap', note('child'));
  child.addEventListener('tap', note('child first'), undefined, false, 5);
  // Priority -1 does not put it behind the 5 above: capturing listeners have a list of their own,
  // which runs first.
  child.addEventListener('tap', note('child captures'), undefined, true, -1);
  child.dispatch('tap', undefined, true);
  expect(heard).toEqual(['parent captures', 'child captures', 'child first', 'child', 'parent']);

  heard.length = 0;
  // Without bubbling the parent hears nothing, not even by capture, but the child's own capturing
  // listener still runs.
  child.dispatch('tap');
  expect(heard).toEqual(['child captures', 'child first', 'child']);
});

test('stopping silences the other listeners of the same object and its ancestors', () => {
  const heard: string[] = [];
  const parent = new Node();
  const child = new Node(parent);
  child.addEventListener('tap', () => heard.push('late'));
  parent.addEventListener('tap', () => heard.push('parent'));
  // Added last, but priority 10 puts it ahead of 'late'.
  child.addEventListener('tap', (event) => event.stop(), undefined, false, 10);
  child.dispatch('tap', undefined, true);
  expect(heard).toEqual([]);
});

test('the same function counts once for each receiver, and receivers are kept apart', () => {
  const counter = { count: 0 };
  const other = { count: 0 };
  function add(this: { count: number }) {
    this.count++;
  }
  const source = new EventDispatcher();
  source.addEventListener('x', add, counter);
  // Ignored as a duplicate, its new priority included.
  source.addEventListener('x', add, counter, false, 3);
  source.addEventListener('x', add, other);
  source.dispatch('x');
  source.removeEventListener('x', add, counter);
  // Receivers are compared by identity, so an empty object matches none and `other` stays: it
  // counts 2, `counter` 1.
  source.removeEventListener('x', add, {});
  source.dispatch('x');
  expect([counter.count, other.count]).toEqual([1, 2]);
});

test('listeners may come and go while an event runs', () => {
  const heard: string[] = [];
  const source = new EventDispatcher();
  const gone = () => heard.push('gone');
  // This listener leaves the list before it is called. Removing `gone` then empties the list and
  // drops it from the table, so the new listener goes into a fresh one, which the current run
  // never sees.
  source.once('x', () => {
    heard.push('once');
    source.removeEventListener('x', gone);
    source.addEventListener('x', () => heard.push('new'));
  });
  source.addEventListener('x', gone);
  source.dispatch('x');
  expect(heard).toEqual(['once']);
  source.dispatch('x');
  expect(heard).toEqual(['once', 'new']);
});

test('a failed listener is reported and the others still hear', () => {
  const warnings: unknown[][] = [];
  engineLog.set((...values) => warnings.push(values));
  const source = new EventDispatcher();
  let heard = 0;
  // It runs before the counting listener, so a count of 1 proves that the run went on after the
  // error.
  source.addEventListener('x', () => {
    throw new Error('broken');
  });
  source.addEventListener('x', () => heard++);
  source.dispatch('x');
  expect(heard).toBe(1);
  expect(warnings).toEqual([['A listener failed.', new Error('broken')]]);
});

test('only a cancelable event can be prevented', () => {
  const source = new EventDispatcher();
  source.addEventListener('x', (event) => event.preventDefault());
  expect(source.dispatch('x', undefined, false, true)).toBe(false);
  // Events are not cancelable by default, so `preventDefault` has no effect here.
  expect(source.dispatchEvent(new EngineEvent('x'))).toBe(true);
});
