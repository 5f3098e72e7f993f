/*
 * Turns a model's name into the looks of a god. A table holds colours and traits under a word, and
 * the lookup cuts that word out of the name, finds its row and lays it over a few defaults. The
 * result is partial: `well`, for one, has no skin, so whoever draws the person has to fill the
 * gaps.
 */
import type { Person } from './human.ts';

/** The gods by the word in their names, `god_storm`. Whatever follows it changes nothing. */
const GODS: Readonly<Record<string, Partial<Person>>> = {
  storm: {
    robe: '#3f5f9a',
    trim: '#f2c84b',
    inner: '#dfeaf6',
    hair: '#23304a',
    skin: '#e8c8ae',
    rank: 6,
    beard: true,
    halo: '#9fd0ff',
    bulk: 1.15,
  },
  well: {
    robe: '#7cc9cf',
    trim: '#2b7f8f',
    inner: '#f4fbfa',
    hair: '#1f3d4f',
    rank: 5,
    woman: true,
    halo: '#bff2ee',
  },
  dawn: {
    robe: '#f0b06a',
    trim: '#b5452f',
    inner: '#fff2d8',
    hair: '#7a3b22',
    rank: 6,
    halo: '#ffe08a',
  },
  river: {
    robe: '#2f6f63',
    trim: '#cfe6c8',
    inner: '#eef6ea',
    hair: '#e4e7ea',
    skin: '#ecd0b8',
    rank: 5,
    beard: true,
    halo: '#9fe0b8',
  },
  star: {
    robe: '#5a4394',
    trim: '#f3d894',
    inner: '#efe6ff',
    hair: '#2a1d4a',
    rank: 7,
    woman: true,
    halo: '#d9c2ff',
  },
  ember: {
    robe: '#a8362a',
    trim: '#f29a3c',
    inner: '#2a1818',
    hair: '#3a1410',
    skin: '#d99a76',
    rank: 7,
    beard: true,
    halo: '#ffab5c',
    bulk: 1.2,
  },
  jade: {
    robe: '#4fae7c',
    trim: '#f0f4e0',
    inner: '#e8f8ec',
    hair: '#14382c',
    rank: 6,
    woman: true,
    halo: '#c4f2a8',
  },
  nameless: {
    robe: '#e9e6df',
    trim: '#8d8a99',
    inner: '#4a4658',
    hair: '#f4f4f6',
    skin: '#d8d4dc',
    rank: 7,
    halo: '#ffffff',
  },
};

/** Gods are a little larger than people. */
const SIZE = 1.12;

export function godOf(model: string): Partial<Person> | undefined {
  // The word ends at the first character outside a to z, so `god_storm_2` finds `storm`.
  const god = GODS[/god_([a-z]+)/.exec(model)?.[1] ?? ''];
  // The row is spread last, so `woman: true` in it wins over the default here. An unknown god
  // stays undefined.
  return god && { size: SIZE, woman: false, ...god };
}
