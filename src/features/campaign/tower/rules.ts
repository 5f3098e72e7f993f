import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { PAGE } from './scene.ts';

/** What the server keeps of the towers, by a prefix and the tower's number from 1. A missing one is 0. */
export type Climbs = Readonly<Record<string, number | string | undefined>>;

const countOf = (climbs: Climbs, name: string, tower: number) => Number(climbs[`${name}_${tower}`]) || 0;

/** Floors cleared. */
export const clearedIn = (climbs: Climbs, tower: number) => countOf(climbs, 'cg', tower);
export const usedIn = (climbs: Climbs, tower: number) => countOf(climbs, 'mc1', tower);
export const boughtIn = (climbs: Climbs, tower: number) => countOf(climbs, 'mcb1', tower);
export const isSwept = (climbs: Climbs, tower: number) => countOf(climbs, 'mc2', tower) > 0;

/** Challenges that everybody has in a day. */
function freeTries(tower: number): number {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.TENTACLES_MOP_COUNT1), 'rows');
  return rows[tower - 1]?.[1] || StaticData.ANIMAL_MAX_CHALLENGE_TIME;
}

/** Challenges left today, with those that come with the VIP grade. */
export function remainCount(climbs: Climbs, tower: number, extra: number): number {
  return Math.max(0, freeTries(tower) + boughtIn(climbs, tower) - usedIn(climbs, tower) + extra);
}

/** The first towers count their challenges; the others can be climbed as long as one wins. */
export const isCounted = (tower: number) => tower <= 2;

const PRICE = 50;

/** What one more challenge costs in jade, and how many there are to buy in a day. */
export function purchaseOf(tower: number): { price: number; max: number } {
  const offers = TemplateManager.getConfigValue3<Record<string, { cost?: string; max?: number }>>(
    ConfigConst.TENTACLES_MOP_COUNT1_BUY,
  );
  const { cost = '', max = 0 } = offers?.[tower] ?? {};
  return { price: Number.parseInt(cost.split(',')[1], 10) || PRICE, max };
}

/** Where the screen stands: the page of the next floor, or the last one, and the floors cleared on it. */
export function pageOf(cleared: number, floors: number): { page: number; passed: number } {
  const pages = Math.ceil(floors / PAGE);
  const page = Math.max(1, Math.min(Math.ceil((cleared + 1) / PAGE), pages));
  return { page, passed: Math.min(PAGE, Math.max(0, cleared - (page - 1) * PAGE)) };
}

export const powerOf = (boss: BossTemp | undefined): number =>
  Number(TemplateManager.getAttriTempsById(boss?.attrid ?? 0)?.p1) || 0;

export const firstSpoils = (tower: number, floor: number) => `525_${tower}_${floor}`;
export const laterSpoils = (tower: number, floor: number) => `526_${tower}_${floor}`;
export const pageSpoils = (tower: number, page: number) => `526_${10 * tower + page}`;

/** What the first victory on a floor brings; the last floor of a page brings its great reward as well. */
export function spoilsOf(tower: number, floor: number): Amount[] {
  const great = floor % PAGE ? '' : TemplateManager.getPreviewByKey(pageSpoils(tower, floor / PAGE));
  return [TemplateManager.getPreviewByKey(firstSpoils(tower, floor)), great].flatMap((text) =>
    amountsOf(text ?? ''),
  );
}

/** What a sweep brings: all cleared floors once more. */
export function sweepSpoils(tower: number, cleared: number): Amount[] {
  const floors = Array.from({ length: cleared }, (_, index) => laterSpoils(tower, index + 1));
  return amountsOf(floors.flatMap((key) => amountsOf(TemplateManager.getPreviewByKey(key) ?? '')));
}
