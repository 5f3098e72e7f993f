import {
  appendFileSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmdirSync,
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
  // Half of a line had room.
  appendFileSync(path, '["a",{"coi');
  renameSync(path, `${path}.away`);
  mkdirSync(path);
  records.set('a', { coins: 2 });
  records.set('b', { coins: 3 });
  expect(records.get('b')).toEqual({ coins: 3 });
  expect(console.error).toHaveBeenCalledTimes(1);
  rmdirSync(path);
  renameSync(`${path}.away`, path);
  vi.advanceTimersByTime(10_000);
  expect(stored()).toEqual({ a: { coins: 2 }, b: { coins: 3 } });
});

it('keeps a damaged file aside, and takes from it what can still be read', () => {
  const records = new RecordFile(path);
  records.set('a', { coins: 1 });
  const damaged = `${readFileSync(path, 'utf8')}["b",{"coins":\u0000\u0000\n["c",{"coins":3}]\n`;
  appendFileSync(path, damaged.slice(readFileSync(path, 'utf8').length));
  expect(stored()).toEqual({ a: { coins: 1 }, c: { coins: 3 } });
  const [copy] = readdirSync(dirname(path)).filter((name) => name.includes('damaged'));
  expect(readFileSync(join(dirname(path), copy), 'utf8')).toBe(damaged);
});
