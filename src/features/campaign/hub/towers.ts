import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

/** A tower of the beasts in their list. */
export interface TowerEntry {
  /** From 0. */
  index: number;
  /** Floors cleared. */
  passCount: number;
  con: number;
  conval: number;
}

/** Floors that count as a tower done, unless the configuration says otherwise. */
const FLOORS = 20;

const companions = neighbour('imm' as string, { checkPetFereActivity: (): number => 0 });

/** Floors cleared of a tower, from 1 on. */
const cleared = (tower: number) => Number(App.campaign.animalDatas[`cg_${tower}`]) || 0;

/** Floors with which a tower, from 0 on, is done: the towers that it waits for need as many. */
function floorsOf(index: number): number {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.TENTACLES_BOSS_LEVEL), 'rows');
  return rows[index]?.[1] || FLOORS;
}

/** How many towers, from the first one on, must be done before this one opens. */
export function towersBefore(tower: number): number {
  const rules = TemplateManager.getConfigValue3<Record<string, unknown>>(ConfigConst.TENTACLES_CONSTRAINT);
  const list = rules?.open ? String(rules[tower] ?? '') : '';
  return list ? list.split(',').length : 0;
}

export function isOpenAnimalsTower({ index, con, conval }: TowerEntry): boolean {
  const tower = index + 1;
  if (!CondHelp.isReach(con, conval)) return false;
  if (tower === StaticData.FIGHT_FERE_A_INDEX) return checkFightMapEnable();
  const floors = floorsOf(index);
  return Array.from({ length: towersBefore(tower) }, (_, k) => k + 1).every((k) => cleared(k) >= floors);
}

/** Open towers come first, and of those the ones with floors left. */
export function sortAt(a: TowerEntry, b: TowerEntry): number {
  const rank = (entry: TowerEntry) => {
    if (!isOpenAnimalsTower(entry)) return 2;
    return entry.passCount < floorsOf(entry.index) ? 0 : 1;
  };
  return rank(a) - rank(b) || (a.index < b.index ? -1 : 1);
}

/** The top floor of a tower, from 1 on. */
export function maxLevel(tower: number): number {
  const { animalSceneList, animalBossDict, animalMaxLevel } = App.campaign;
  const floors = animalSceneList.length ? Object.keys(animalBossDict[tower] ?? {}).length : 0;
  return Math.min(floors, animalMaxLevel);
}

/** The VIP grade and the extra tries that come with it; nothing for lower grades. */
export function getVipCount(key: typeof ConfigConst.VIP_EXTRA_COUNT_2): number[] | undefined {
  const rows = parseNotation(TemplateManager.getConfigValue(key), 'rows');
  return rows.findLast(([grade]) => standing.vip() >= grade);
}

export const AnimslsVipCount = (): number => getVipCount(ConfigConst.VIP_EXTRA_COUNT_2)?.[1] ?? 0;

export const isAnimalsTowerMop = (tower: number): boolean => cleared(tower) >= FLOORS;

/** Whether any floor of any tower is cleared. */
export const isAtkAnimal = (): boolean =>
  Object.keys(App.campaign.animalDatas).some(
    (key) => key.startsWith('cg_') && Number(App.campaign.animalDatas[key]) > 0,
  );

/** The partners' tower is there while they have something going on. */
export const checkFightMapEnable = (): boolean => companions.checkPetFereActivity() > 0;
