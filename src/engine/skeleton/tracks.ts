/*
 * Reads the value of a track at a given time. The key that is due is looked up first; numbers and
 * colours then move on towards the next key by its ease, while steps keep its value. Tracks need
 * at least one key, in rising order.
 */
import { Ease } from '../tween/index.ts';
import type { Key } from './SkeletonData.ts';

/** The last key that is due, or the first. */
function keyAt<V>(keys: Key<V>[], time: number): number {
  let index = keys.length - 1;
  while (index > 0 && keys[index][0] > time) index--;
  return index;
}

/** Goes from key to key by `mix(from, to, share)`. */
function moveAt(keys: Key[], time: number, mix: (from: number, to: number, share: number) => number): number {
  const index = keyAt(keys, time);
  const [at, value, ease = 'linear'] = keys[index];
  const next = keys[index + 1];
  // Also covers a time before the first key, which gives that key's value.
  if (!next || time <= at || ease === 'hold') return value;
  return mix(value, next[1], Ease[ease]((time - at) / (next[0] - at)));
}

const between = (from: number, to: number, share: number) => from + (to - from) * share;

function betweenColours(from: number, to: number, share: number): number {
  let colour = 0;
  for (const shift of [16, 8, 0]) {
    const channel = between((from >> shift) & 0xff, (to >> shift) & 0xff, share);
    // An ease may lead beyond either end; without the limits a channel would spill into its
    // neighbours.
    colour |= Math.min(Math.max(Math.round(channel), 0), 0xff) << shift;
  }
  return colour;
}

export const numberAt = (keys: Key[], time: number): number => moveAt(keys, time, between);
export const colourAt = (keys: Key[], time: number): number => moveAt(keys, time, betweenColours);
export const stepAt = <V>(keys: Key<V>[], time: number): V => keys[keyAt(keys, time)][1];
