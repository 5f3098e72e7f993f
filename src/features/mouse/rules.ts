import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';
import { DAY_SECONDS } from '#core/time/dayStart';

/** The kind of map on which the guards of the mouse stand. */
export const MOUSE_MAP = 942;

export const COPIES = 5;
/** Stages of a copy, and prizes of its wheel. */
export const STAGES = 10;
export const ALL_DRAWN = 2 ** STAGES - 1;

/** The event's second variant has stronger guards, of which VIPs can be rid at once. */
export const SECOND = 2;

/** Each copy opens a day later; who has the VIP grade need not wait. */
export const EARLY = [0, 3, 4, 5, 6] as const;
export const opensAt = (start: number, copy: number): number => start + (copy - 1) * DAY_SECONDS;

/** The stage that comes next, counted through all copies from 0 on. A cleared copy stays at its last one. */
export const stageOf = (copy: number, cleared: number): number =>
  STAGES * (copy - 1) + Math.min(cleared, STAGES - 1);

export const guardOf = (stage: number): BossTemp | undefined =>
  TemplateManager.getGoldMousePveBossList()[stage];

export function powerOf(variant: number, stage: number): number {
  const { GOLD_MOUSE_CAP_CONFIG: first, GOLD_MOUSE_CAP_CONFIG_1: second } = ConfigConst;
  const powers = parseNotation(TemplateManager.getConfigValue(variant === SECOND ? second : first), 'rows');
  return powers[stage]?.[1] ?? 0;
}

/** The VIP grade that sweeps a stage; 0 for none. The master of a copy wants to be seen. */
export function sweepConf(variant: number, stage: number): number {
  const isMaster = stage % STAGES === STAGES - 1;
  return variant === SECOND && !isMaster ? 5 + Math.floor(stage / STAGES) : 0;
}

export const spoilsKey = (stage: number): string => `609_${stage + 1}`;

/** A prize of a copy's wheel, by its place from 1 on. */
export const prizeKey = (variant: number, copy: number, place: number): string =>
  `605_${copy}_${place}${variant === SECOND ? '_1' : ''}`;

/** What a turn of a copy's wheel costs. */
export const drawPrice = (copy: number): Amount | undefined =>
  amountsOf(String(TemplateManager.getConfigValue(ConfigConst.GOLD_MOUSE_DRAW_COST)).split('|')[copy - 1])[0];

/** The places of a mask, from 0 on. */
export const placesIn = (mask: number): number[] =>
  Array.from({ length: STAGES }, (_, place) => place).filter((place) => hasBit(mask, place));
