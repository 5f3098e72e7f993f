/*
 * Tests a record file on a real disk, in a fresh temporary folder for each test. What counts is
 * mostly what a second instance finds when it opens the same path or a copy, as a restarted
 * process would, and not what the first still holds in memory. The console is muted and watched,
 * since some tests also check how often it was used.
 */
import {
  appendFileSync,
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmdirSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RecordFile } from './RecordFile.ts';

let path = '';

beforeEach(() => {
  path = join(mkdtempSync(join(tmpdir(), 'records-')), 'world.jsonl');
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const stored = () => {
  const records = new RecordFile(path);
  return Object.fromEntries(records.keys('').map((key) => [key, records.get(key)]));
};

it('goes on while the disk takes nothing, says so once, and writes all of it afterwards', () => {
  vi.useFakeTimers();
  const records = new RecordFile(path);
  records.set('a', { coins: 1 });
  records.save();
  // Half of a line had room.
  appendFileSync(path, '["a",{"coi');
  // A folder in the file's place makes the append fail, whatever rights the user has.
  renameSync(path, `${path}.away`);
  mkdirSync(path);
  records.set('a', { coins: 2 });
  records.save();
  records.set('b', { coins: 3 });
  // Doesn't reach the disk: after the first failure `save` returns at once, so one error is logged
  // and not two.
  records.save();
  expect(records.get('b')).toEqual({ coins: 3 });
  expect(console.error).toHaveBeenCalledTimes(1);
  rmdirSync(path);
  renameSync(`${path}.away`, path);
  // Covers the retry after 5 s, which cuts off the half line before it appends `a` and `b`.
  vi.advanceTimersByTime(10_000);
  expect(stored()).toEqual({ a: { coins: 2 }, b: { coins: 3 } });
});

it('keeps a damaged file aside, and takes from it what can still be read', () => {
  const records = new RecordFile(path);
  records.set('a', { coins: 1 });
  records.save();
  const damaged = `${readFileSync(path, 'utf8')}["b",{"coins":\u0000\u0000\n["c",{"coins":3}]\n`;
  appendFileSync(path, damaged.slice(readFileSync(path, 'utf8').length));
  // Only the line of `b` fails to parse and is dropped; `c` is in the older form.
  expect(stored()).toEqual({ a: { coins: 1 }, c: { coins: 3 } });
  const [copy] = readdirSync(dirname(path)).filter((name) => name.includes('damaged'));
  expect(readFileSync(join(dirname(path), copy), 'utf8')).toBe(damaged);
});

it('has all that was saved, whenever the process ends, also while it is written anew', async () => {
  const records = new RecordFile(path);
  const text = 'x'.repeat(20_000);
  const keys = Array.from({ length: 30 }, (_, index) => `player/${index}`);
  let isRewritten = false;
  // The turns write about 600 * 2 * 20,000 = 24 million letters, of which 30 * 20,000 = 600,000
  // count in the end. So a rewrite is due at about 4,000,000 + 2 * 600,000 = 5.2 million, and the
  // file stays far below the sum.
  for (let turn = 1; turn <= 600; turn++) {
    // Two change together, or neither does.
    for (const key of [keys[turn % 30], keys[(turn * 7 + 1) % 30]]) records.set(key, { turn, text }, 'bag');
    records.save();
    isRewritten ||= existsSync(`${path}.new`);
    // The rewrite gets on only while the test waits here, so saves fall into the middle of it.
    if (turn % 3 === 0) await new Promise((next) => setImmediate(next));
    if (turn % 20) continue;
    const copy = `${path}.${turn}`;
    copyFileSync(path, copy);
    const found = new RecordFile(copy);
    for (const key of records.keys('')) expect(found.get(key, 'bag')).toEqual(records.get(key, 'bag'));
  }
  expect([isRewritten, statSync(path).size < 10_000_000]).toEqual([true, true]);
  expect(console.warn).not.toHaveBeenCalled();
});

it('reads files that have a record a line, and writes the parts that change', () => {
  writeFileSync(path, '["player/1",{"id":1,"slices":{"bag":{"coins":1},"mail":{"read":2}}}]\n');
  const records = new RecordFile(path);
  records.set('player/1', { coins: 5 }, 'bag');
  records.save();
  const again = new RecordFile(path);
  expect([again.get('player/1'), ...['bag', 'mail'].map((part) => again.get('player/1', part))]).toEqual([
    { id: 1 },
    { coins: 5 },
    { read: 2 },
  ]);
});
