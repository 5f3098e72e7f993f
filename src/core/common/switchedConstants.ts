import { TemplateManager } from '../data/TemplateManager.ts';
import { neighbour } from '../neighbours.ts';
import { StaticData } from '../tables/StaticData.ts';

const TOWER_TOP = 60;

const vip = neighbour('vip', { checkVipFirstSwich: (): void => {} });
const campaign = neighbour('campaign', { animalMaxLevel: TOWER_TOP });

const gradeOf = (id: number) => TemplateManager.getSwitchObjById(id)?.grade;

/** What follows from a function switch when it changes. */
const followers: Record<number, () => void> = {
  1047: () => {
    const isShort = gradeOf(1047) === 2;
    StaticData.GOAL_RANK_DAY_NUM = isShort ? 5 : 7;
    StaticData.GOAL_SHOP_DAY_NUM = isShort ? 6 : 8;
  },
  4002: () => vip.checkVipFirstSwich(),
  6018: () => {
    campaign.animalMaxLevel = gradeOf(6018) || TOWER_TOP;
  },
};

/** Derives anew what depends on the switches that changed. */
export function updateStaticDate(ids: readonly number[]): void {
  for (const id of ids) followers[id]?.();
}
