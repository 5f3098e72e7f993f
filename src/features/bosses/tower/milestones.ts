import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

const numbersOf = (name: string): number[] => parseNotation(TemplateManager.getConfigValue(name), 'numbers');

/** The floors whose boxes can be claimed, from below. */
export const stageFloors = (): number[] => numbersOf(ConfigConst.ZHENYAOTA_STAGE_REWARD);

/** The floors where a mount waits. */
export const mountFloors = (): number[] => numbersOf(ConfigConst.ZHENYAOTA_MOUNT);

/** From these floors on the tower can be raided, and floors be won at once. */
export const raidFrom = (): number => numbersOf(ConfigConst.TOWER_REAP)[0] || 0;
export const winFrom = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.YAOSHOUTA_REAP), 'number');

/** What stands at a milestone: its floor, for how many it was meant, and how those who passed are told. */
export type Milestone = readonly [floor: number, first: number, cap: number, offset: number];

const FIELDS = 4;

/** Nothing stands for entries that can't be read. */
export function milestones(): (Milestone | undefined)[] {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.ZHENYAOTA_RANK_NUM), 'rows');
  return rows.map((row) => (row.length === FIELDS ? (row as unknown as Milestone) : undefined));
}

/** Whether a box waits for somebody who has come to a floor and taken so many, and which milestone he looks at. */
export function stageOf(
  floors: readonly number[],
  taken: number,
  floor: number,
): { isDue: boolean; next: number } {
  const isOpen = taken < floors.length;
  return {
    isDue: isOpen && floor >= floors[taken],
    next: isOpen ? taken : floors.filter((stage) => stage <= floor).length,
  };
}

/** How many have passed, as players are told. */
export const passedBy = ([, , cap, offset]: Milestone, count: number): number =>
  Math.min(cap, count + offset);
