/*
 * Checks the order of loads, plays and stops that `EffectSound` asks of its sound object. Spies
 * write each call to `told`, and no load ends until a test dispatches its event.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Events, type Sound } from '#engine';
import { ComConst } from '../tables/ComConst.ts';
import { EffectSound } from './EffectSound.ts';

let player: EffectSound;
/** Everything that the sound object was told, in short. */
let told: string[];

beforeEach(() => {
  player = new EffectSound();
  told = [];
  const sound = player.sound as Sound;
  vi.spyOn(sound, 'load').mockImplementation(async (url) => void told.push(`load ${url.split('/').at(-1)}`));
  vi.spyOn(sound, 'play').mockImplementation(() => {
    told.push('play');
    return { stop: () => told.push('stop') } as never;
  });
});

/**
 * The handlers read the sound's name from the end of this URL.
 */
const answer = (event: typeof Events.COMPLETE | typeof Events.ERROR, name: string) =>
  player.sound?.dispatch(event, `${ComConst.RES_URL}sounds/${name}`);
const loaded = (name: string) => answer(Events.COMPLETE, name);

it('loads a sound once and starts it anew each time', () => {
  player.play('');
  player.play('a');
  loaded('a');
  player.play('a');
  expect(told).toEqual(['load a', 'play', 'stop', 'play']);
});

// The sound object holds one file: `b` replaces `a`, so the last play loads `a` again.
it('plays at once what was loaded ahead, and never something else', () => {
  player.play('a', true);
  player.play('a', true);
  loaded('a');
  player.play('a');
  player.play('b', true);
  loaded('b');
  player.play('a');
  expect(told).toEqual(['load a', 'play', 'load b', 'load a']);
});

// Unless the error ends the preload, `a` would count as merely fetched and stay silent.
it('is heard again after a sound that could not be loaded ahead', () => {
  player.play('lost', true);
  answer(Events.ERROR, 'lost');
  player.play('a');
  loaded('a');
  expect(told).toEqual(['load lost', 'load a', 'play']);
});
