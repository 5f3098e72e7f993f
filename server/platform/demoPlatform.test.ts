import { expect, test, vi } from 'vitest';
import { demoPlatform } from './demoPlatform.js';

test("where the game's server doesn't believe it, the platform says so before anybody tries", async () => {
  const call = vi.fn(async () => true);
  const ask = vi.fn(async (_title: string) => true);
  const platform = demoPlatform({ isClosed: true, ask, call }) as Record<
    string,
    (...values: unknown[]) => unknown
  >;
  const answered = vi.fn();
  await platform.gamePay({ cp_orderno: '1', object_name: 'Jade', total_fee: 100 }, answered);
  await platform.bindPhone188(answered);
  await platform.openURL('pretend:BLUE_DIAMOND_URL');
  await platform.previewImage('code.png');
  // Only paying and linking a phone take a callback; the page and the picture show their refusal
  // by title alone.
  expect(answered.mock.calls).toEqual([[{ retCode: 2 }], [{ retCode: 2 }]]);
  expect(ask.mock.calls.map(([title]) => title)).toEqual([
    'Nothing for sale',
    ...Array(3).fill('No platform here'),
  ]);
  expect(call).not.toHaveBeenCalled();
});
