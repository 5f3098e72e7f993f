/*
 * Hands `addressOf` bare requests, made of a socket address and an `X-Forwarded-For` header, and
 * compares what it answers.
 */
import type { IncomingMessage } from 'node:http';
import { expect, it } from 'vitest';
import { addressOf } from './addressOf.ts';

const from = (remoteAddress: string, named?: string) =>
  addressOf({
    socket: { remoteAddress },
    headers: { 'x-forwarded-for': named },
  } as unknown as IncomingMessage);

// The header counts only when the socket is local, and then its last name. `2001:db8::1:0:0:9`
// gets two zero groups, then keeps four.
it.each([
  ['192.0.2.7', undefined, '192.0.2.7'],
  ['192.0.2.7', '198.51.100.1', '192.0.2.7'],
  ['127.0.0.1', undefined, '127.0.0.1'],
  ['127.0.0.1', '10.0.0.1, 198.51.100.1', '198.51.100.1'],
  ['::ffff:127.0.0.1', '198.51.100.1:4711', '198.51.100.1'],
  ['::1', '2001:db8:7:1::99', '2001:db8:7:1'],
  ['2001:db8:7:1:a:b:c:d', undefined, '2001:db8:7:1'],
  ['2001:db8::1:0:0:9', undefined, '2001:db8:0:0'],
])('knows strangers by the address that they cannot choose: %s, which names %s', (remote, named, known) => {
  expect(from(remote, named)).toBe(known);
});
