/*
 * Turns a model's name into the looks of a person: guides come from a table, armoured souls are
 * worked out from their grade. Other names give undefined.
 */
import { mix, qualityColour } from './canvas.ts';
import type { Person } from './human.ts';

/** Those who guide souls, by the word in their names, `guide_lantern`; once they have risen they are `guide_lantern_2`. */
const GUIDES: Readonly<Record<string, Partial<Person>>> = {
  lantern: { woman: true, robe: '#f2d9a4', trim: '#c2452f', inner: '#fff6e2', hair: '#3a2226', rank: 3 },
  singer: { woman: true, robe: '#8fd0dc', trim: '#2a6f9a', inner: '#f2fbfd', hair: '#24405c', rank: 4 },
  oars: {
    hat: true,
    beard: true,
    robe: '#8a9a6a',
    trim: '#5a4630',
    inner: '#efe6d0',
    hair: '#d9d6cc',
    rank: 2,
  },
  scribe: { woman: true, robe: '#40508c', trim: '#e6d7a0', inner: '#dfe6fb', hair: '#171a2e', rank: 4 },
  comet: { robe: '#d98a4a', trim: '#3a2f6a', inner: '#fff0dc', hair: '#f0d9a8', rank: 5, bulk: 1.08 },
  regent: { woman: true, robe: '#e9ecff', trim: '#7a86d8', inner: '#ffffff', hair: '#c9d2f6', rank: 6 },
  walker: {
    mask: true,
    hat: true,
    robe: '#5f6672',
    trim: '#2c3038',
    inner: '#c9ccd2',
    hair: '#1d1f26',
    rank: 2,
  },
  sleeve: { woman: true, robe: '#f0a9bc', trim: '#7a2b4f', inner: '#fff2f5', hair: '#5a1f3a', rank: 6 },
  door: {
    robe: '#a3302c',
    trim: '#f0c04c',
    inner: '#2a1414',
    hair: '#ece4da',
    rank: 7,
    beard: true,
    bulk: 1.15,
  },
};
/**
 * Spread last over a guide, so its rank wins over the one in the table.
 */
const RISEN: Partial<Person> = { rank: 7, halo: '#ffe9a8', size: 1.08 };

/** The armour of the souls, from iron to gold: `soularmour_4`. */
function armoured(grade: number): Partial<Person> {
  // Colours repeat after seven grades, and the trim runs two steps ahead: grade 4 takes 5 and 7,
  // grade 5 takes 6 and 1. The rank gains one for every three grades up to 7, reached at grade 9,
  // where the halo begins too.
  const colour = mix(qualityColour(1 + (grade % 7)), '#c9d2dc', grade < 7 ? 0.35 : 0.1);
  return {
    woman: false,
    armour: colour,
    trim: qualityColour(1 + ((grade + 2) % 7)),
    inner: '#f4f1e6',
    robe: mix(colour, '#232a3c', 0.62),
    hair: '#1d202b',
    rank: 4 + Math.min(Math.floor(grade / 3), 3),
    halo: grade > 8 ? '#bfe2ff' : undefined,
  };
}

export function soulFolk(model: string): Partial<Person> | undefined {
  // The word stops at an underscore, so `guide_lantern_2` gives `lantern` and marks it as risen.
  const [, word, risen] = /guide_([a-z]+)(_2)?/.exec(model) ?? [];
  const [, grade] = /soularmour_(\d+)/.exec(model) ?? [];
  if (grade) return armoured(Number(grade));
  // Later spreads win: `woman` is false unless the table says otherwise, and without `_2` the last
  // spread adds nothing.
  return GUIDES[word] && { woman: false, ...GUIDES[word], ...(risen && RISEN) };
}
