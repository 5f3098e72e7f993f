import type { Raiser } from '#core/growth/Growth';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';

type CapName = {
  [Name in keyof typeof MaxLevel]: (typeof MaxLevel)[Name] extends number ? Name : never;
}[Exclude<keyof typeof MaxLevel, 'prototype'>];

/** Whether somebody is past the normal rebirths, where all ways of the forge go on. */
export const isPastNormal = ({ rebirth }: Pick<Raiser, 'rebirth'>): boolean =>
  rebirth() > MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL;

/** A cap for the normal rebirths and a higher one for afterwards, by their names. */
export function capByRebirth(normal: CapName, peak: CapName): (who: Pick<Raiser, 'rebirth'>) => number {
  return (who) => MaxLevel[isPastNormal(who) ? peak : normal];
}

/** A text with a grade that counts anew above the normal cap, where the key that ends in "_1" stands. */
export function peakText(key: TextKey, grade: number, normal: number, ...more: (string | number)[]): string {
  return grade > normal
    ? Language.getString(`${key}_1`, grade - normal, ...more)
    : Language.getString(key, grade, ...more);
}
