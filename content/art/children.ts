/*
 * Looks up how a child is dressed by the name inside its model, and gives a partial `Person`;
 * fields that neither the table nor the defaults set are left to the caller.
 */
import type { Person } from './human.ts';

/** The children of the players by the word in their names, `child_willow`. */
const CHILDREN: Readonly<Record<string, Partial<Person>>> = {
  dumpling: { robe: '#e9563f', trim: '#ffd98a', inner: '#fff1da', hair: '#2a1d18', rank: 2, bulk: 1.25 },
  willow: { woman: true, robe: '#8fca7c', trim: '#3f7f4c', inner: '#f6fbe8', hair: '#3a2a1c', rank: 1 },
  spark: { robe: '#f2a13c', trim: '#a8362a', inner: '#fff3d6', hair: '#b8452c', rank: 3 },
  drizzle: {
    woman: true,
    hat: true,
    robe: '#7fb8e8',
    trim: '#2f5f9a',
    inner: '#eef7ff',
    hair: '#2a3a5c',
    rank: 2,
  },
  thunder: { robe: '#7a5cc4', trim: '#f2d05a', inner: '#efe6ff', hair: '#2a1d4a', rank: 4, bulk: 1.08 },
  moon: {
    woman: true,
    robe: '#eef0fa',
    trim: '#8f9ae0',
    inner: '#ffffff',
    hair: '#cfd6ee',
    rank: 4,
    halo: '#dfe6ff',
  },
};

/**
 * The name is found anywhere in the model and ends at the first character that is no small letter,
 * so `child_willow2` gives willow. The child's own values are spread last and win over the
 * defaults: willow stays a woman. An unknown name gives undefined.
 */
export function childOf(model: string): Partial<Person> | undefined {
  const child = CHILDREN[/child_([a-z]+)/.exec(model)?.[1] ?? ''];
  return child && { woman: false, young: true, skin: '#fde4cf', ...child };
}
