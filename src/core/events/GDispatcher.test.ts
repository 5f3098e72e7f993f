/*
 * Checks that a throwing listener does not stop the one registered after it, and that its failure
 * is logged once.
 */
import { expect, it, vi } from 'vitest';
import { GDispatcher } from './GDispatcher.ts';

it('a listener that fails is logged and silences nobody', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const bus = new GDispatcher();
  const heard: number[] = [];
  const fail = () => {
    throw new Error('broken');
  };
  for (const listener of [fail, (value: number) => heard.push(value)])
    bus.$addEventListener('any', listener, null);
  bus.$dispatchEvent('any', [7]);
  expect([heard, warn.mock.calls.length]).toEqual([[7], 1]);
  // The logged text has to lead back to the file that threw.
  expect(warn.mock.calls[0][0]).toContain('GDispatcher.test');
  warn.mockRestore();
});
