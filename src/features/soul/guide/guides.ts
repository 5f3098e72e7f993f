import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { guideSuits, soulGuides, soulUps } from '../core/growth/guides.ts';
import { guidesOf, soulTemplate } from '../core/souls.ts';

const { getSubTypeByTid } = UpgradeTemplate;

export const gradeOf = (guide: number): number => soulGuides.grade(App.soul, guide);
/** The goods that call a guide, and raise it. */
export const tokenOf = (guide: number) => costOf(soulGuides, guide, 0)[0]?.tid ?? 0;
const isHeld = (guide: number) => heldCount(tokenOf(guide)) > 0;

/** Some stay a secret until the player has one of them, or what calls them. */
export const isKnown = (guide: number): boolean =>
  templateOf(soulGuides, guide)?.hide !== 1 || gradeOf(guide) > 0 || isHeld(guide);

/** All guides that the player knows of: first those who can be activated, then those who can be raised. */
export function knownGuides(): number[] {
  const rankOf = (guide: number) => {
    const grade = gradeOf(guide);
    if (!isHeld(guide) || grade >= soulGuides.top(guide)) return 2;
    return grade ? 1 : 0;
  };
  const sortOf = (guide: number) => templateOf(soulGuides, guide)?.sort ?? 0;
  return partsOf(soulGuides)
    .filter(isKnown)
    .sort((a, b) => rankOf(a) - rankOf(b) || sortOf(a) - sortOf(b));
}

/** The line in which a guide rises with the souls. */
export const lineOf = (guide: number): number => Number(templateOf(soulGuides, guide)?.p3) || 0;

/** How a guide looks: as its goods say, until it has risen. */
export function modelOf(guide: number): string {
  const line = lineOf(guide);
  const risen = soulUps.grade(App.soul, line) > 0 && soulTemplate(MasterType.SOUL_UP, line)?.p5;
  const goods = TemplateManager.getGoodsTempsById(tokenOf(guide));
  return String(risen || (parseNotation(goods?.p7, 'texts')[0] ?? '').split(',')[1] || '');
}

/** The suit that a guide belongs to. */
export function suitOf(guide: number): number {
  const [tid = 0] = parseNotation(templateOf(soulGuides, guide)?.p6, 'numbers');
  return getSubTypeByTid(tid);
}

export const membersOf = (suit: number): number[] => guidesOf(templateOf(guideSuits, suit));

/** All suits of which the player knows somebody. */
export function knownSuits(): number[] {
  const suits = partsOf(guideSuits).map((suit) => templateOf(guideSuits, suit) as UpgradeTemp);
  return suits
    .filter((suit) => !App.soul.isHideSuit(suit))
    .sort(UpgradeTemplate.smallToLargeBySort)
    .map(({ tid }) => getSubTypeByTid(tid));
}
