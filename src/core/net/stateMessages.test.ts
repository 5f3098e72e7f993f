/*
 * Checks how a message changes a record, first by the field rules alone and then through a proxy
 * built from a table. The second test feeds messages straight into the socket's handlers and notes
 * each event together with the record as it stood then.
 */
import { afterEach, expect, it } from 'vitest';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { forgetServices } from '../services.ts';
import { applyFields } from './applyFields.ts';
import { SocketManager } from './SocketManager.ts';
import { stateMessages } from './stateMessages.ts';

// The handlers live in the socket service, so a fresh one keeps them from reaching the next test.
afterEach(forgetServices);

it('takes fields by name, number and rule, and says which', () => {
  const album = { power: 5, pages: 3, grades: {} as Record<string, number>, stars: { a: 1 }, owner: '' };
  // Parsed from text because that makes "__proto__" an ordinary key of the body, while an object
  // literal would set the prototype instead.
  const body = JSON.parse(
    '{"cap":0,"pages":0,"g_415":"7.9","g_2_3":1,"g_x":9,"stars":{"b":2},"owner":"Yun","__proto__":{"x":1}}',
  );
  const taken = applyFields(body, album, {
    '*': {},
    cap: { to: 'power', except: 'zero' },
    pages: {},
    'g_#': { into: 'grades', whole: true },
    'g_#_#': { into: 'grades' },
    stars: { merge: true },
  });
  expect(album).toEqual({
    power: 5,
    pages: 0,
    grades: { 415: 7, '2_3': 1 },
    g_x: 9,
    stars: { a: 1, b: 2 },
    owner: 'Yun',
  });
  // The zero of "cap" is excepted, so it is neither taken nor named, whereas the zero of "pages"
  // counts.
  expect(taken).toEqual(['pages', 'g_415', 'g_2_3', 'g_x', 'stars', 'owner']);
  expect(Object.getPrototypeOf(album)).toBe(Object.prototype);
});

it('makes a proxy of a table, which hears nothing while it is closed', () => {
  const album = { pages: 1, stars: 2 } as Record<string, number>;
  const guests = { 7: 'Yun' } as Record<string, string>;
  const AlbumProxy = stateMessages({
    1: { record: () => album, event: { pages: 'album', stars: 'album', price: 'shop' } },
    2: { record: () => guests, replace: true, event: 'guests' },
  });
  const heard: unknown[] = [];
  for (const name of ['album', 'shop', 'guests']) {
    DispatcherManager.addListener(name, () => heard.push([name, { ...album }]));
  }
  const proxy = new AlbumProxy();
  const { instance: socket } = SocketManager;
  proxy.open();
  // Opening twice must not register the handlers twice, or each event below would be heard double.
  proxy.open();
  socket.message(1, { pages: 2, stars: 3 });
  socket.message(2, { 8: 'Lan' });
  socket.message(1, undefined);
  socket.message(1, null);
  proxy.close();
  socket.message(1, { pages: 9 });
  proxy.open();
  socket.message(1, { price: 4 });
  // Two changed fields that share an event raise it once. The 9 sent while the proxy was closed
  // never shows: pages is still 2 at the end.
  expect(heard).toEqual([
    ['album', { pages: 2, stars: 3 }],
    ['guests', { pages: 2, stars: 3 }],
    ['shop', { pages: 2, stars: 3, price: 4 }],
  ]);
  expect(guests).toEqual({ 8: 'Lan' });
});
