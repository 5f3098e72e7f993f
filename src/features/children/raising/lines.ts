import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { pairOf } from '#core/growth/pairs';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { childAges, childGrowth, childLooks, childSkills, lineOf, skillsOf } from './growth.ts';

/** A kind of child in the line of a page, and what that page raises. */
export interface ChildEntry {
  temp: UpgradeTemp;
  masType: number;
}

export const kindOf = ({ temp }: ChildEntry): number => UpgradeTemplate.getSubTypeByTid(temp.tid);

const lookOf = (kind: number) => childLooks.grade(App.child.childInfo, kind);
const cardsOf = ({ cost }: UpgradeTemp) => heldCount(Number(cost));

/** Some children nobody knows of before their card is there. */
const isKnown = (temp: UpgradeTemp): boolean =>
  !temp.hide || cardsOf(temp) > 0 || lookOf(UpgradeTemplate.getSubTypeByTid(temp.tid)) > 0;

function knownKinds(): UpgradeTemp[] {
  return partsOf(childLooks).flatMap((kind) => {
    const temp = templateOf(childLooks, kind);
    return temp && isKnown(temp) ? temp : [];
  });
}

// Order

/** What puts some children before others: the more of it, the further ahead. */
type Sign = (entry: ChildEntry) => number;

const isActive: Sign = (entry) => Number(App.child.childIsActivation(kindOf(entry)));

/** Of the player's children the best come first, of the others those that come most easily. */
const quality =
  (template: (entry: ChildEntry) => UpgradeTemp | undefined): Sign =>
  (entry) => {
    const qua = template(entry)?.qua ?? 0;
    return isActive(entry) ? qua : -qua;
  };

const SKIN_ORDER: readonly Sign[] = [
  (entry) => Number(isActive(entry) && cardsOf(entry.temp) > 0),
  isActive,
  quality(({ temp }) => temp),
];

const ageOf = (entry: ChildEntry) => childAges.grade(App.child.childInfo, kindOf(entry));
const ageTemplate = (entry: ChildEntry) => templateOf(childAges, kindOf(entry));

const AGE_ORDER: readonly Sign[] = [
  (entry) => Number(!ageOf(entry) && isActive(entry) && heldCount(Number(ageTemplate(entry)?.cost)) > 0),
  (entry) => Number(ageOf(entry) > 0 && childLines.age.isDue(kindOf(entry))),
  isActive,
  quality(ageTemplate),
];

// Lines

/** One of the ways in which children are raised, with a page of its own. */
export interface ChildLine {
  masType: number;
  order: readonly Sign[];
  /** Whether something can be done for a kind of child. */
  isDue(kind: number): boolean;
  /** Which of the known ones it lists, where that isn't all of them. */
  lists?(temp: UpgradeTemp): boolean;
}

export const childLines: Record<'look' | 'age' | 'growth' | 'skills', ChildLine> = {
  look: {
    masType: MasterType.CHILD,
    order: [(entry) => Number(childLines.look.isDue(kindOf(entry))), ...SKIN_ORDER.slice(1)],
    isDue: (kind) => canRaise(childLooks, kind),
  },
  age: {
    masType: MasterType.CHILD_AGE,
    order: AGE_ORDER,
    isDue: (kind) => canRaise(childAges, kind),
  },
  growth: {
    masType: MasterType.CHILD_GROWTH,
    order: SKIN_ORDER,
    isDue: (kind) => canRaise(childGrowth, lineOf(kind)),
    lists: ({ tid, hide, p7 }) => !!Number(p7) && (!hide || lookOf(UpgradeTemplate.getSubTypeByTid(tid)) > 0),
  },
  skills: {
    masType: MasterType.CHILD_SKILL,
    order: SKIN_ORDER,
    isDue: isSkillDue,
  },
};

export const lineBy = (masType: number): ChildLine | undefined =>
  Object.values(childLines).find((line) => line.masType === masType);

/** Growth raises what it has brought by itself. A skill that is missing ends the search. */
function isSkillDue(kind: number): boolean {
  for (const skill of skillsOf(kind)) {
    if (!templateOf(childSkills, skill)) return false;
    if (canRaise(childSkills, pairOf(kind, skill))) return true;
  }
  return false;
}

export const isAnyDue = ({ isDue }: ChildLine): boolean =>
  knownKinds().some(({ tid }) => isDue(UpgradeTemplate.getSubTypeByTid(tid)));

/** The children that a page lists, in its order. */
export function childStrip({ masType, order, lists = () => true }: ChildLine): ChildEntry[] {
  if (!TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.CHILD)) return [];
  return knownKinds()
    .filter(lists)
    .map((temp) => ({ temp, masType }))
    .sort((a, b) => order.map((sign) => sign(b) - sign(a)).find((difference) => difference) ?? 0);
}
