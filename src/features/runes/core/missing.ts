import { errorNull } from '#core/globals';

const reported = new Set<string>();

/** Reports, once for each, what the data of runes lack. Whoever asks shows the rest. */
export function reportMissing(what: string): void {
  if (reported.has(what)) return;
  reported.add(what);
  errorNull(what);
}
