/*
 * Spreads the template tables over a fixed number of JSON texts and names each by a hash of its
 * content.
 */
import { createHash } from 'node:crypto';
import type { World } from '../collect.ts';

const PARTS = 4;

/** The template tables as files of about the same size. Their names change with what is in them. */
export function templateParts(templates: World['templates']): Map<string, string> {
  const parts = Array.from({ length: PARTS }, () => ({ size: 0, tables: {} as Record<string, unknown> }));
  const tables = Object.entries(templates).map(([name, rows]) => ({
    name,
    rows,
    size: JSON.stringify(rows).length,
  }));
  // The largest table goes first, each into the part that is smallest so far: sizes 9, 5, 4, 3 and
  // 2 end as 9, 5, 4 and 5. Tables are never split.
  for (const { name, rows, size } of tables.sort((a, b) => b.size - a.size)) {
    const smallest = parts.reduce((a, b) => (b.size < a.size ? b : a));
    smallest.tables[name] = rows;
    smallest.size += size;
  }
  return new Map(
    parts.map(({ tables }, i) => {
      const text = JSON.stringify(tables);
      const print = createHash('sha256').update(text).digest('hex').slice(0, 16).toUpperCase();
      return [`tempInfos${i + 1}_${print}.json`, text];
    }),
  );
}
