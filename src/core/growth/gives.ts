import { addAttributes } from './attributes.ts';
import type { Attributes } from './Growth.ts';

type Numbers = Record<string, number>;

// What things give together. The fighting power stands in `p1`, as in the templates.

export function sum(...parts: readonly (object | undefined)[]): Numbers {
  const all: Numbers = {};
  for (const part of parts) {
    addAttributes(all, part);
    all.p1 = (all.p1 ?? 0) + (Number((part as Numbers | undefined)?.p1) || 0);
  }
  return all;
}

/** The same, each `factor` times as much, in whole numbers. */
export const times = (record: Attributes | undefined, factor: number): Numbers =>
  Object.fromEntries(
    Object.entries(record ?? {}).flatMap(([name, value]) =>
      typeof value === 'number' && name !== 'tid' ? [[name, Math.round(value * factor)]] : [],
    ),
  );
