import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { Scene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { combatTalisman, talismanSkins } from './growth.ts';

/** The other shapes of the talisman: secret ones show only once the player has them, or their token. */
export function shapes(): LookRecord[] {
  return partsOf(talismanSkins).flatMap((subType) => {
    const temp = templateOf(talismanSkins, subType);
    if (!temp) return [];
    const grade = talismanSkins.grade(talismanSkins.state(), subType);
    const count = heldCount(Number(temp.cost));
    const hide = !!temp.hide && grade <= 0 && count <= 0;
    const isRed = canRaise(talismanSkins, subType);
    return hide ? [] : [{ temp, subType, grade, count, hide, isRed, isAllRed: isRed }];
  });
}

/** How the talisman looks now: as the shape that it wears, or in that of its stage. */
export function wornShape(): Scene {
  const { use, stg } = talismanSkins.state().combattalismenvo;
  const template =
    templateOf(talismanSkins, use) ??
    TemplateManager.upgradeTempCate?.getTempByParams(MasterType.COMBAT_TALISMAN_MODEL_STAGE, stg, 1);
  return template ? { name: template.name, figure: figureOf(combatTalisman, template) } : {};
}

/** The one that is worn comes first, then those that can rise, then the player's others. */
export function datasSortHandler(a: LookRecord, b: LookRecord): number {
  const worn = combatTalisman.worn();
  const rank = ({ subType, isRed, grade }: LookRecord) =>
    subType === worn ? 0 : isRed ? 1 : grade > 0 ? 2 : 3;
  return rank(a) - rank(b) || (a.temp.sort ?? 0) - (b.temp.sort ?? 0);
}
