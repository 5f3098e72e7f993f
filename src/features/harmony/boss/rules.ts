import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The type of the boss's map, and the map. */
export const HARMONY_MAP = 971;
export const HARMONY_MAP_ID = 97_101;
/** Seconds of a fight. */
export const FIGHT_LASTS = 60;
/** There gods strike, and every blow counts so many times. */
export const MIGHT = 5000;
/** Damage stages are counted in these. */
export const DAMAGE_UNIT = 100_000_000;
/** Previews: what the boss leaves, and what a stage of damage brings. */
export const Preview = { BOSS: 1232, STAGE: 1235 } as const;
/** The rankings of the day, and the best of the one before. */
export const HarmonyRank = {
  FAMILIES: 'harmony_family',
  PERSONS: 'harmony_person',
  LAST: 'harmony_last',
} as const;

const numbers = (key: string) => parseNotation(TemplateManager.getConfigValue(key), 'numbers');

/** From when to when it can be fought, in seconds after midnight, and for how long it rests before its refresh. */
export const hours = (): [from: number, to: number, blocked: number] => {
  const [from = 0, to = 0, blocked = 0] = numbers(ConfigConst.HARMONY_BOSS_TIME);
  return [from, to, blocked];
};

export const baseCount = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.HARMONY_BOSS_BASE_COUNT)) || 1;

/** Attacks that somebody of this VIP grade may buy in a day, and the price of one. */
export function purchases(vip: number): { limit: number; price: number } {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.HARMONY_BOSS_CONFIG), 'rows');
  const open = rows.filter(([, , least = 0]) => least <= vip).map(([count]) => count);
  return { limit: Math.max(0, ...open), price: rows.at(-1)?.[1] ?? 0 };
}

export const stageTargets = (): number[] => numbers(ConfigConst.HARMONY_BOSS_DAMAGE);
export const stagePreview = (target: number | string): string => `${Preview.STAGE}_${target}`;
/** The preview of what the first of a damage ranking wins: goods by maps, as JSON. */
export const FIRST_PLACE = '3_40';
