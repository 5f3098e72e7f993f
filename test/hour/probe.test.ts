/*
 * Plays an hour, or M minutes, and writes the table and what each reload changed to a text file;
 * it expects nothing of the numbers.
 */
import { writeFileSync } from 'node:fs';
import { it } from 'vitest';
import { playHour, tableOf } from './playHour.ts';

it('probe', { timeout: 300_000 }, async () => {
  const r = await playHour(Number(process.env.M ?? 60));
  // Books are compared as JSON text, and 600 characters of each side are shown.
  const diff = r.reloads.map(([a, b]) =>
    Object.keys(a)
      .filter((k) => JSON.stringify((a as any)[k]) !== JSON.stringify((b as any)[k]))
      .map(
        (k) =>
          `${k}: ${JSON.stringify((a as any)[k]).slice(0, 600)}\n   ${JSON.stringify((b as any)[k]).slice(0, 600)}`,
      )
      .join('\n'),
  );
  writeFileSync(
    '/tmp/probe.txt',
    [tableOf(r.table), ...r.complaints, ...r.warnings, JSON.stringify(r.lessons), ...diff].join('\n'),
  );
});
