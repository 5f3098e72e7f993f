import { TemplateManager } from '#core/data/TemplateManager';
import { HijackingConst } from '#core/tables/HijackingConst';
import { MasterType } from '#core/tables/MasterType';
import type { BossTemp, UpgradeTemp } from '#core/tables/templates';

/** The kinds of its maps: against bosses only, and against other players, too. */
export const PVE_MAP = 45;
export const PVP_MAP = 46;

/** Each level has so many stages. */
export const STAGES = 10;

/** What the first values of its requests ask for. */
export const LadderOp = { CLIMB: 1, SKILL: 4 } as const;
export const DrawKind = { GOODS: 1, JADE: 2 } as const;

/** All stages climbed so far, as the level and the stage reached there. */
export const levelAndStage = (progress: number): [level: number, stage: number] =>
  progress > 0 ? [Math.ceil(progress / STAGES), ((progress - 1) % STAGES) + 1] : [0, 0];

/** The level that the next challenge aims at, beyond the last one for whoever has climbed all. */
export const targetOf = (progress: number): number => Math.floor(progress / STAGES) + 1;

/** What a level asks for: its cost, and in `p8` the fighting power. */
export const levelTemplate = (level: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.HIJACKING_LEVEL, level, 0);

/** In percent. Whoever has failed is luckier the next time, and the first stages are a gift. */
export const chanceOf = (progress: number, blessing: number): number =>
  progress < 3 ? 100 : Math.min(100, 60 + 10 * blessing);

/** Bosses whose spoils somebody carries off in a day: whoever just stays there all day shall not be ahead of all others. */
export const MOST_HAULS = 12;

export const MOST = HijackingConst.C_MAX_HJ_LEVEL * STAGES;

/** The boss maps, the first layer first. */
export const bossMaps = (): BossTemp[] =>
  TemplateManager.getOtherCampList().filter(({ type }) => type === PVE_MAP || type === PVP_MAP);
