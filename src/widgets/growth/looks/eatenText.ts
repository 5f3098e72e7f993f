import { Language } from '#core/text/Language';

export type PillsName = 'looks_soul_pills' | 'looks_gift_pills';

/** What stands on a button for pills: their name, and how many were eaten of those that may be. */
export function eatenText(name: PillsName, { grade, limit }: { grade: number; limit: number }): string {
  return Language.getString(name, Math.min(grade, limit), limit);
}
