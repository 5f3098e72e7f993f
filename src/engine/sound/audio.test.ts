/*
 * Plays real sound channels on a fake page and a fake loudspeaker, and notes which of them start.
 * The page's touches reach the listeners of audio.ts, which alone decide whether a channel gets a
 * context.
 */
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

it('plays nothing on a loudspeaker that is closed, and all that comes after the next touch', async () => {
  const page = Object.assign(new EventTarget(), { hidden: false });
  const begun: string[] = [];
  let now = '';
  const part = () => ({ connect() {}, start: () => begun.push(now), gain: {} });
  const loudspeaker = {
    state: 'suspended',
    resume: async () => {
      loudspeaker.state = 'running';
    },
    createGain: part,
    createBufferSource: part,
  };
  vi.stubGlobal('document', page);
  vi.stubGlobal('AudioContext', function AudioContext() {
    return loudspeaker;
  });
  // Imported only after the stubs, because audio.ts looks for both globals as it loads and adds
  // its listeners then.
  const { SoundChannel } = await import('./SoundChannel.ts');
  const play = (moment: string) => {
    now = moment;
    new SoundChannel({} as AudioBuffer, 0, 1);
  };
  const touch = () => page.dispatchEvent(new Event('pointerdown'));

  play('before a touch');
  touch();
  play('with the touch');
  // Lets the handler of resume() clear isOpening; else the interrupted loudspeaker would still
  // count as open.
  await Promise.resolve();
  loudspeaker.state = 'interrupted';
  play('after a call');
  touch();
  play('with the next touch');
  expect(begun).toEqual(['with the touch', 'with the next touch']);
});
