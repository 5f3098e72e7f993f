import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';

/** The kind of map on which ancestors put somebody to the test. */
export const ANCESTOR_MAP = 921;

/** What the requests about trials ask for: the daily sweep of a group, or one trial to be won at once. */
export const TrialOp = { SWEEP: 2, DUEL: 3 } as const;

/** From so many ancestors on that have no trial left, their group can be swept. */
export const SWEPT_FROM = 5;

/** The trials of each ancestor. */
export const stagesOfAll = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.ANCESTOR_COLLECTION_CUSTOM)) || 0;

/** Who waits in a trial, counted from 1. */
export const guardOf = (ancestor: number, stage: number): BossTemp | undefined =>
  TemplateManager.getAncestorBossList().find(({ sonType, grade }) => sonType === ancestor && grade === stage);

export const powerOf = (guard: BossTemp | undefined): number =>
  Number(TemplateManager.getAttriTempsById(guard?.attrid ?? 0)?.p1) || 0;

/** What a trial brings, and what a sweep brings of an ancestor. */
export const trialPrize = (guard: BossTemp | undefined): string => String(guard?.pre ?? '');
export const sweepPrize = (ancestor: number): string => `253_${ancestor}`;

export const prizeOf = (preview: string): Amount[] =>
  amountsOf(TemplateManager.getPreviewByKey(preview) ?? '');
