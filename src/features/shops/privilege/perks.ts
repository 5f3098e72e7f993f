import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';

/** One thing that a card allows or brings. Its text has the key `card_perk_<type>_<id>`. */
export interface PrivilegeVo {
  /** 1 is in force by itself. From 3 on it names the list in which the player ticks the perk. */
  type: number;
  id: number;
  num: number;
  isCheck: boolean;
}

/** What a configuration text lists: type, id, value, whether it can be ticked, and whether it is hidden. */
export function perksOf(entry: string): PrivilegeVo[] {
  return parseNotation(TemplateManager.getConfigValue(entry), 'rows')
    .filter((fields) => fields.length >= 3 && fields[4] !== 1)
    .map(([type, id, num, isCheck]) => ({ type, id, num, isCheck: !!isCheck }));
}

/** Only perks with a value have it in their text. */
export function perkText({ type, id, num }: PrivilegeVo): string {
  const key = `card_perk_${type}_${id}` as TextKey;
  return num ? Language.getString(key, num) : Language.getString(key);
}
