import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { BossTemp } from '#core/tables/templates';

/** The kind of map on which its lords are fought. */
export const MOUNTAIN_MAP = 941;

/** The day of a lord, by which its defeat is known; 0 for the masters of a period. */
export const dayOf = ({ tid }: Pick<BossTemp, 'tid'>): number => UpgradeTemplate.getGradeByTid(tid);

/** What a victory brings: a type of previews. */
export const SPOILS = 3;
