/** A value for each of some parts, under the keys that flat messages have: `g_3`. */
export const keyed = (prefix: string, values: Record<string, number>): Record<string, number> =>
  Object.fromEntries(Object.entries(values).map(([part, value]) => [`${prefix}_${part}`, value]));
