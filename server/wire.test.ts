/*
 * Checks each direction against the MessagePack library itself: `unpackMessage` must read what its
 * `encode` writes, and its `decode` must read what `packMessage` writes. Broken frames must yield
 * undefined.
 */
import { decode, encode } from '@msgpack/msgpack';
import { expect, it } from 'vitest';
import { constant } from './Packer.ts';
import { packMessage, unpackMessage } from './wire.ts';

const many = Array.from({ length: 70_000 }, (_, index) => index);
const numbers = [0, -1, 127, 128, -33, 40_000, -40_000, 3e9, -3e9, 2 ** 50, -(2 ** 50), 0.5, 1e300];
const record = Object.fromEntries(many.slice(0, 300).map((id) => [id, { id, on: id % 2 === 0 }]));
/**
 * Lengths count bytes, not characters: 200 of '云' take 600, too many for a one-byte length, and
 * 70,000 are too many for two.
 */
const texts = ['', 'short', 'Grün', 'x'.repeat(100), '云'.repeat(200), 'y'.repeat(70_000)];

it('reads whatever a client can say', () => {
  for (const message of [[7], [7, null, true, numbers], [7, record], [7, texts], [7, many]])
    expect(unpackMessage(encode(message))).toEqual(message);
});

it('says whatever the world can say, without fields that have no value', () => {
  for (const body of [null, true, numbers, record, texts, many, Object.fromEntries(many.entries())])
    expect(decode(packMessage(7, body))).toEqual([7, body]);
  expect(decode(packMessage(7))).toEqual([7]);
  const odd = many.slice(0, 20).map((id) => [id, id % 2 ? id : undefined]);
  // `toEqual` would overlook keys that hold undefined; the strict form proves they were left out.
  expect(decode(packMessage(7, { id: undefined, odd: Object.fromEntries(odd) }))).toStrictEqual([
    7,
    { odd: Object.fromEntries(odd.filter(([, value]) => value)) },
  ]);
  const list = constant([{ count: 5 }]);
  for (const place of [1, 2])
    expect(decode(packMessage(7, { place, list }))).toEqual([7, { place, list: [{ count: 5 }] }]);
});

it('drops a frame that promises more than it holds, before room is made for it', () => {
  const before = process.memoryUsage().heapUsed;
  // Five bytes that announce an array of 0x01ffffff, or 33,554,431, values.
  const huge = [0xdd, 1, 255, 255, 255];
  // The nested one-element arrays owe just one value at a time, so the depth limit stops them; the
  // empty frame ends in the caught RangeError of `getUint8`.
  const frames = [
    Array(60).fill(huge).flat(),
    Array(60_000).fill(0x91),
    [0x92, 1, 0xdb, 255, 255, 255, 255],
    [0xdf, 255, 255, 255, 255],
    [0x92, 1],
    [0xc1],
    [],
  ];
  expect(frames.map((frame) => unpackMessage(Uint8Array.from(frame)))).toEqual(frames.map(() => undefined));
  expect(process.memoryUsage().heapUsed - before).toBeLessThan(50_000_000);
});
