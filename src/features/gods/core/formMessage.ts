import { GEvent } from '#core/tables/GEvent';
import type { FormRecord } from './forms.ts';

const { FLASH_UP, FLASH_MAIN, FLASH_MAS, FLASH_PAV_SKILL, FLASH_MAIN_SKILL, FLASH_GOD, FLASH_GOD_ITEM } =
  GEvent;
const { FLASH_TAL_SKILL, FLASH_TRA, FLASH_TRA_SKILL, ABHIJNANA_UPDATE } = GEvent;

type Table = {
  [Name in keyof FormRecord]: FormRecord[Name] extends number ? never : Name;
}[keyof FormRecord];

/** The tables of the record by the prefixes that their keys have in a message, `up_3`, and who hears of them. */
export const TABLES: Readonly<Record<string, readonly [into: Table, ...events: string[]]>> = {
  up: ['upInfo', FLASH_UP, ABHIJNANA_UPDATE],
  mas: ['masInfo', FLASH_MAS],
  help: ['helpInfo', FLASH_UP],
  ms: ['msInfo', FLASH_MAS, FLASH_PAV_SKILL],
  main: ['mainSkillInfo', FLASH_MAIN_SKILL],
  god: ['godInfo', FLASH_GOD],
  item: ['godItemInfo', FLASH_GOD_ITEM],
  tal: ['talSkillInfo', FLASH_TAL_SKILL],
  tra: ['traInfo', FLASH_TRA],
  skill: ['traSkillInfo', FLASH_TRA_SKILL],
  memory: ['abhijnanaInfo', ABHIJNANA_UPDATE],
  art: ['abhijnanaSkillInfo', ABHIJNANA_UPDATE],
};

/** The plain fields. The button of the form stands on the skill bar as soon as one is in use. */
export const FIELDS = {
  use: [FLASH_MAIN, FLASH_MAIN_SKILL],
  ot: [FLASH_MAIN],
  cd: [FLASH_MAIN],
  cdtime: [FLASH_MAIN],
  _helpCap: [FLASH_UP],
  allbs: [FLASH_MAIN],
  abhijnanaNum: [ABHIJNANA_UPDATE],
} as const;

/** What a message says of changes in a record. */
export function messageOf(changes: Partial<FormRecord>): Record<string, unknown> {
  const prefixes = Object.entries(TABLES).map(([prefix, [into]]) => [into, prefix] as const);
  return Object.fromEntries(
    Object.entries(changes).flatMap(([name, value]) => {
      const prefix = prefixes.find(([into]) => into === name)?.[1];
      return prefix
        ? Object.entries(value as object).map(([part, grade]) => [`${prefix}_${part}`, grade])
        : [[name, value]];
    }),
  );
}
