import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';

/** The id of an emblem by its template. */
export const emblemOf = ({ tid }: Pick<UpgradeTemp, 'tid'>): number => UpgradeTemplate.getSubTypeByTid(tid);
