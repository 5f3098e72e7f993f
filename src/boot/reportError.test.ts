/*
 * Runs `reportError` against a stubbed `sendBeacon` that collects what is sent.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { reportError } from './reportError.ts';
import { tavrel } from './tavrel.ts';

// The texts already told stay in the module's set, so they count for later tests too.
afterEach(() => {
  vi.unstubAllGlobals();
  tavrel.errorReport = undefined;
});

// Without an address the first text isn't remembered; later the repeated one and 19 faults fill
// the 20 places.
it('tells the host of each failure once, and of no more than help', () => {
  const sent: string[] = [];
  vi.stubGlobal('navigator', { sendBeacon: (_address: string, text: string) => sent.push(text) });
  reportError('before anybody asked for it');
  tavrel.errorReport = 'https://play.example/statistics/error';
  for (let frame = 0; frame < 1000; frame++) reportError('the same in each frame');
  expect(sent).toEqual(['the same in each frame']);
  for (let fault = 0; fault < 1000; fault++) reportError(`fault ${fault}`);
  expect(sent.length).toBeLessThan(50);
});
