import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Amount } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';

/** The kind of map on which its lords are fought. */
export const MOUNTAIN_MAP = 941;

/** The day of a lord, by which its defeat is known; 0 for the masters of a period. */
export const dayOf = ({ tid }: Pick<BossTemp, 'tid'>): number => UpgradeTemplate.getGradeByTid(tid);

/** What a victory brings: a type of previews. */
export const SPOILS = 3;

/** What a setting says for a period, counted from 1. */
export const settingAt = (name: string, period: number): number =>
  Number(String(TemplateManager.getConfigValue(name) ?? '').split(',')[period - 1]) || 0;

/** For whoever has beaten all lords of a period. */
export const greatReward = (period: number): Amount[] => [
  { tid: settingAt(ConfigConst.FFMOUNTAIN_REW, period), count: 5 },
  ...(period === 1 ? [{ tid: StaticData.TID_GOODS_333118000, count: 1 }] : []),
];
