import { Language } from '#core/text/Language';

export type PillsName = 'looks_soul_pills' | 'looks_gift_pills';

const NAMES = { looks_soul_pills: 'looks_pills', looks_gift_pills: 'looks_gift' } as const;

/** From here on a small button has no room for the name beside both numbers. */
const MANY = 100;

/** What stands on a button for pills: their name, and how many were eaten of those that may be, if any. */
export function eatenText(name: PillsName, { grade, limit }: { grade: number; limit: number }): string {
  if (!limit) return Language.getString(NAMES[name]);
  return Language.getString(grade < MANY ? name : '112', Math.min(grade, limit), limit);
}
