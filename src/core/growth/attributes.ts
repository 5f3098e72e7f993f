import { getCap } from '../data/fightingPower.ts';
import { attributeCurve, growthCurve } from '../data/growthCurve.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { onceFor } from '../onceFor.ts';
import type { AttrTemp, UpgradeTemp } from '../tables/templates.ts';
import type { Growth } from './Growth.ts';

const NONE: object = {};

const idsIn = onceFor((table: object): readonly number[] => Object.keys(table).map(Number));

/** The parts that a growth names, or has by its templates. */
export const partsOf = ({ master, parts }: Growth): readonly number[] =>
  parts ?? idsIn(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? NONE);

/** The template that stands for a part: the one of grade 1, unless each grade has its own. */
export function templateOf(
  { master, subType }: Pick<Growth, 'master' | 'subType'>,
  part: number,
  grade = 1,
): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, subType?.(part) ?? part, grade);
}

/** Adds the attributes of a template to a sum. Its other fields stay out. */
export function addAttributes(sum: Record<string, number>, template: object | undefined): void {
  const given = template as Record<string, unknown>;
  for (const name in given) {
    const value = given[name];
    if (typeof value === 'number' && isAttribute(name)) sum[name] = (sum[name] ?? 0) + value;
  }
}

/** A copy of a template, some of its numbers changed. Power is reckoned often, so it makes no lists on the way. */
function changed(
  template: AttrTemp,
  isChanged: (name: string) => boolean,
  change: (value: number, name: string) => number,
): AttrTemp {
  const copy: Record<string, unknown> = { ...template };
  for (const name in copy) {
    const value = copy[name];
    if (typeof value === 'number' && isChanged(name)) copy[name] = change(value, name);
  }
  return copy as unknown as AttrTemp;
}

/** The attributes of a template, each grown as the function says, in whole numbers. */
export function grownAttributes(
  id: number | undefined,
  grow: (value: number, name: string) => number,
): AttrTemp | undefined {
  const template = TemplateManager.getAttriTempsById(id ?? 0);
  return (
    template &&
    changed(
      template,
      (name) => name !== 'tid',
      (value, name) => Math.round(grow(value, name)),
    )
  );
}

/** The same, with the fighting power that they come to in `p1`, however they round. */
export function ratedAttributes(...values: Parameters<typeof grownAttributes>): AttrTemp | undefined {
  const grown = grownAttributes(...values);
  return grown && { ...grown, p1: getCap(grown) };
}

/** Raises a sum, whose power stands in `cap`, by shares in tenths of a percent. */
export function raiseByShares(
  sum: Record<string, number>,
  shares: AttrTemp | undefined,
): Record<string, number> {
  for (const [name, share] of Object.entries(shares ?? {})) {
    const field = name === 'p1' ? 'cap' : name;
    if (sum[field]) sum[field] = Math.round(sum[field] * (1 + Number(share) / 1000));
  }
  return sum;
}

const attributes = new Map<string, boolean>();

function isAttribute(name: string): boolean {
  let known = attributes.get(name);
  if (known === undefined) {
    known = !/^(tid|type|p\d)$/.test(name);
    attributes.set(name, known);
  }
  return known;
}

/** What templates say of parts at their grades, for as long as they are the same. The power of many is reckoned all day. */
const known = new WeakMap<object, WeakMap<Growth, Map<string, AttrTemp>>>();
/** Whoever asks for more of one growth begins anew. */
const MOST_KNOWN = 2000;

function knownOf(growth: Growth): Map<string, AttrTemp> {
  const tables = TemplateManager.allTemplateData ?? known;
  const growths = known.get(tables) ?? new WeakMap<Growth, Map<string, AttrTemp>>();
  known.set(tables, growths);
  const given = growths.get(growth) ?? new Map<string, AttrTemp>();
  growths.set(growth, given);
  if (given.size > MOST_KNOWN) given.clear();
  return given;
}

/** What a part gives at a grade. Its `p1` is the fighting power. Others have the same record, so it stays as it is. */
export function attributesAt(growth: Growth, part: number, grade: number): AttrTemp | undefined {
  if (grade <= 0) return undefined;
  if (growth.attributes) {
    const given = growth.attributes(part, grade);
    return given && { tid: 0, ...given };
  }
  const all = knownOf(growth);
  const key = `${part}_${grade}`;
  const given = all.get(key) ?? Object.freeze(givenByTemplates(growth, part, grade));
  if (given) all.set(key, given);
  return given;
}

function givenByTemplates(growth: Growth, part: number, grade: number): AttrTemp | undefined {
  const { attrid = 0, qua = 1 } = templateOf(growth, part) ?? {};
  const first = TemplateManager.getAttriTempsById(attrid);
  if (!first) return undefined;
  const curve = attributeCurve(growth.master);
  return changed(
    first,
    (name) => isAttribute(name) || name === 'p1',
    (value) => growthCurve(curve, grade, value, qua),
  );
}
