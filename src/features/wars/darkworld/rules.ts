import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { BossTemp } from '#core/tables/templates';

/** The kind of its maps. */
export const DARK_MAP = 55;

/** What the first value of a request asks for. */
export const DarkOp = { LEAVE: 1, FLOOR: 3, BOX: 4 } as const;
export const INVITE = 20;

/** From 1 on, in the order of the templates. */
export const floors = (): readonly BossTemp[] => TemplateManager.getShadowBossList();
export const floorOfMap = (map: number): number => floors().findIndex(({ mapid }) => mapid === map) + 1;

/** "Floor,Boss" */
export const namesOf = ({ name }: BossTemp): [floor: string, boss: string] => {
  const [floor, boss = floor] = name.split(',');
  return [floor, boss];
};

/** The hijacking level that a floor asks for; nothing for a floor that isn't open to anybody. */
export function needOf(floor: number): number | undefined {
  const condition = TemplateManager.getConfigValue3<number[]>(`SHADOW_CONDITION_CONFIG${floor}`);
  return condition && (condition[3] ?? 0);
}

/** How strong the shadow of a floor is. Dark power stands against it. */
export const shadowOf = (floor: number): number =>
  parseNotation(TemplateManager.getConfigValue('SHADOW_PLATE_VALUE'), 'numbers')[floor - 1] ?? 0;

interface Tier {
  /** Relatives beside the player. */
  count: number;
  /** In tenths of a percent. */
  permille: number;
}

/** What a family deals more that stays together, rising. */
export const damageTiers = (): Tier[] =>
  parseNotation(TemplateManager.getConfigValue('DARK_PVP_DAMAGE'), 'rows').map(([count, permille = 0]) => ({
    count,
    permille,
  }));

/** With so many relatives there, the player included. */
export const familyDamage = (members: number): number =>
  damageTiers().findLast(({ count }) => count <= members - 1)?.permille ?? 0;
