/*
 * Turns a knight's template into the parts of his figure, and picks and orders the knights that an
 * order lists.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import type { Subject } from '#widgets/figure/SubjectView';
import { knightLevels, knightsOf } from './growth.ts';

/** A knight as he stands there, with what he carries. */
export function figureOf(knight: number): NonNullable<Subject['figure']> {
  const [body, weapon] = parseNotation(templateOf(knightLevels, knight)?.p6, 'texts');
  return { [AvatarConsts.PART_BODY]: body, [AvatarConsts.PART_WEAPON]: weapon };
}

/** Secret ones are listed once the player has them, or their goods. */
function isListed(knight: number): boolean {
  // The row of level 1 holds both the flag that hides him and the goods whose possession reveals
  // him. Without such a row he counts as not hidden.
  const entry = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.KNIGHT_ENTRY, knight, 1);
  return (App.knight.knightInfos[knight] ?? 0) > 0 || !entry?.hide || heldCount(Number(entry.cost)) > 0;
}

/**
 * A knight without a `sort` value counts as 0, and equal values keep the order of `knightsOf`.
 */
export const listedKnights = (type: number): number[] =>
  knightsOf(type)
    .filter(isListed)
    .sort((a, b) => (templateOf(knightLevels, a)?.sort ?? 0) - (templateOf(knightLevels, b)?.sort ?? 0));
