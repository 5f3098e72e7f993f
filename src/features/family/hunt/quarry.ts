import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';
import { QUARRY, quarryType } from './scene.ts';

/** The beasts of the hunting ground, the weakest first. */
export const quarry = (): BossTemp[] =>
  Array.from({ length: QUARRY }).flatMap(
    (_, index) => TemplateManager.getOtherCampByType(quarryType(index)) ?? [],
  );

/** What it costs to stand up again at once. */
export function rebirthCost(): Amount {
  const [first] = amountsOf(TemplateManager.getConfigValue(ConfigConst.FamilyHUNT_REBIRTH_COST) ?? '');
  return first ?? { tid: 0, count: 0 };
}

/** Seconds until the fallen stand up by themselves. */
export const rebirthSeconds = (): number =>
  Number.parseInt(TemplateManager.getConfigValue(ConfigConst.FamilyHUNT_REBIRTH) ?? '', 10) || 0;
