import { TemplateManager } from '#core/data/TemplateManager';
import type { BossTemp } from '#core/tables/templates';

type Boss = Pick<BossTemp, 'attrid'> | undefined;

const attributesOf = (boss: Boss) => TemplateManager.getAttriTempsById(boss?.attrid ?? 0);

/** The power that a boss asks for. */
export const powerOf = (boss: Boss): number => Number(attributesOf(boss)?.p1) || 0;
export const lifeOf = (boss: Boss): number => Number(attributesOf(boss)?.hp) || 1;
/** The VIP grade that wins without going there. */
export const vipOf = (boss: Boss): number => Number(attributesOf(boss)?.p3) || 0;
