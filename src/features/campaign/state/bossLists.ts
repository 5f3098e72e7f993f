import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';

export interface BossListRow {
  templates: () => readonly BossTemp[];
  /** What all of the list have as `type`; that of each template when absent. */
  type?: number;
  /** Challenges at first, where the template names none. */
  attacks?: () => number;
  /** Leaves templates out. */
  takes?: (template: BossTemp) => boolean;
  order?: (a: BossTemp, b: BossTemp) => number;
}

/** Bosses and seasons fought in teams. */
const TEAM = 35;

/** A material copy that the server can switch off. */
const SWITCHED_MATERIAL = 8;

/** Every list of bosses and copies that the player can challenge. */
export const bossLists = {
  oneBossList: {
    templates: TemplateManager.getOneBossList,
    type: 5,
    attacks: () => StaticData.ONE_BOSS_NUM,
  },
  vipBossList: {
    templates: TemplateManager.getVipBossList,
    type: 28,
    attacks: () => StaticData.VIP_BOSS_NUM,
  },
  psBossList: { templates: TemplateManager.getPsBossList, type: TEAM },
  umbraBossList: { templates: TemplateManager.getUmbraBossList, type: TEAM },
  umbraNewBossList: { templates: TemplateManager.getNewUmbraBossList, type: TEAM },
  funnyCopyBossList: { templates: TemplateManager.getFunnyCopyBossList, type: TEAM },
  taleBossList: { templates: TemplateManager.getTaleBossList, type: 4 },
  mtcampList: {
    templates: TemplateManager.getMtcampList,
    attacks: () => StaticData.ONE_BOSS_NUM,
    takes: ({ type }) => type !== SWITCHED_MATERIAL || isopen(1006),
    order: mtcampSoft,
  },
  fairyBossList: { templates: TemplateManager.getFairyBossList, type: 36 },
  turnupBossList: {
    templates: TemplateManager.getTurnupBossList,
    type: 26,
    attacks: () => StaticData.ONE_BOSS_NUM,
  },
  animalBossList: {
    templates: TemplateManager.getAnimalBossList,
    type: 34,
    attacks: () => StaticData.ANIMAL_BOSS_NUM,
  },
  ffmBossList: { templates: TemplateManager.getFFMountainBossList },
  seasonBossList: { templates: TemplateManager.getSeasonbosstemp, type: TEAM },
} satisfies Record<string, BossListRow>;

/** Material copies: what opens first stands first. */
function mtcampSoft(a: BossTemp, b: BossTemp): number {
  return (a.conval ?? 0) - (b.conval ?? 0) || a.tid - b.tid;
}
