import { skinsIn, stepOf, typeOfSkins } from '../companions/lines.ts';
import { contributedTable } from '../contributions.ts';
import { growthCurve } from '../data/growthCurve.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { type Gate, gate } from '../gates/passes.ts';
import { GConfig } from '../tables/GConfig.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { AttrTemp, UpgradeTemp } from '../tables/templates.ts';
import type { AttributeTemplate } from '../text/AttributeTemplate.ts';
import { AttributeUtil } from '../text/AttributeUtil.ts';
import type { TextKey } from '../text/TextTable.ts';
import { attributesAt, partsOf, templateOf } from './attributes.ts';
import { type Growth, type Raiser, thePart, theTimes } from './Growth.ts';
import { pillCap } from './pillCap.ts';

/** Grades by sub type, and under names of their own the pills: `snum_<sub type>`. */
type Grades = Record<string, number>;

/** Things to wear or ride, and companions that follow: of each kind one is in use. */
export interface Wearable<State extends object = object> {
  /** The growth system of their templates. */
  master: number;
  /** Beyond the ordinary ones: their step among those of the same templates. */
  step?: number;
  state(): State;
  event: string;
  /** The part of a figure that they change, and whether men and women wear their own. */
  part: string;
  sexed?: true;
  /** Nobody asks for a sex: their models are named without one. */
  unsexed?: true;
  /** They are seen by themselves, and not on the player. */
  alone?: true;
  /** The model of a template, where it isn't its `p5`. */
  model?(template: UpgradeTemp): string | undefined;
  /** The one in use, and the requests that choose and take it off. The first one ends with the one that is chosen. */
  worn(): number;
  wear: number | readonly number[];
  takeOff?: number;
  /** Activates and raises them, with their own goods. */
  raise: Growth<State>;
  /** What the player reads in the popup that raises one, where that isn't the usual. */
  upTexts?: Growth['texts'];
  /** What that popup says besides, as markup. */
  raiseNote?(part: number): string;
  /** The fighting power of one, as the server tells it. */
  power(state: State, part: number): number;
  /** The key of the button that puts one on. */
  wearText: TextKey;
}

/**
 * A line of great looks: they stand above the ordinary ones of their type, from whose templates they are told by their
 * step.
 */
export interface GreatLook<State extends object = object> extends Wearable<State> {
  step: number;
  /** The companion type whose record keeps them. */
  type: number;
  /** The war order that rewards raising them. */
  warOrder: number;
  /** What the player reads of one that is still to come. */
  hidden: TextKey;
}

/** Those that eat pills. A row for each kind, which its pages, their dots and the server read. */
export interface Look<State extends object = object> extends Wearable<State> {
  /** Pills that strengthen one of them, or with `shared` the whole kind by plain attributes. */
  soulPills: Growth<State>;
  shared?: true;
  soulPill(): number;
  /** Pills that strengthen all of them in percent: their part is `SHARED`. */
  pctPills: Growth<State>;
  pctPill: { tid: () => number };
}

interface LookOptions {
  /** The growth system of their templates, which is their companion type, too. */
  master: number;
  state: () => Grades;
  event: string;
  part: string;
  sexed?: true;
  worn: () => number;
  wear: number;
  takeOff?: number;
  /** What activates and raises them. */
  send: Growth['send'];
  /** How many of its goods activate one. */
  first?: (template: UpgradeTemp) => number;
  gates?: (who: Raiser, template: UpgradeTemp) => readonly (Gate | false)[];
  /** From the `attrid` of a template to its attributes. */
  attributes?: number;
  /** Attributes in percent are the same at every grade. */
  evenRates?: true;
  /** The request for pills of both kinds. */
  eat: number;
  /** Pills that one of them eats: so many a grade as `p2` says. */
  soulPill: () => number;
  /** Pills that strengthen all of them in percent: the field that counts them, and the configuration of cap and rate. */
  pctPill: { tid: () => number; field: string; cap: string; rate: string };
  wearText: TextKey;
}

/** Things to wear or ride that the player's own record keeps. */
export type Attire = LookOptions & Look<Grades>;

declare module '../contributions.ts' {
  interface Feature {
    /** Things to wear or ride, by names of their own. */
    looks?: Record<string, Wearable>;
  }
}

/** One request covers as many pills as anybody may eat. */
const MOST_PILLS = 1000;
/** All share these pills: there is one part. */
export const SHARED = 1;

/**
 * What the player wears or rides:
 *
 *     export const fashions = defineLook({ master: MasterType.FASHION, part: AvatarConsts.PART_BODY, … });
 *
 * Companions have rows of their own, made by `defineCompanion`.
 */
export function defineLook(options: LookOptions): Attire {
  const { master, state, event, soulPill, pctPill, eat, gates, attributes = 0, evenRates } = options;
  const { first = needOf } = options;
  const common = { master, state, event };

  const raise: Growth<Grades> = {
    ...common,
    get parts() {
      return skinsIn(master, 0);
    },
    grade: (grades, part) => grades[part] ?? 0,
    top: (part) => templateOf(raise, part)?.maxgrade ?? 0,
    cost(part, grade) {
      const template = templateOf(raise, part);
      return template && { tid: Number(template.cost), count: (grade ? needOf : first)(template) };
    },
    gates(who, part, grade) {
      const template = templateOf(raise, part);
      return template && !grade ? (gates?.(who, template) ?? []) : [];
    },
    attributes: (part, grade) => grown((templateOf(raise, part)?.attrid ?? 0) + attributes, grade, evenRates),
    send: options.send,
    texts: { top: 'fashion2' },
  };

  const pills = { ...common, atOnce: MOST_PILLS, fills: true } as const;
  const perGrade = (part: number) => Number(templateOf(raise, part)?.p2) || 0;
  const soulPills: Growth<Grades> = {
    ...pills,
    grade: (grades, part) => grades[`snum_${part}`] ?? 0,
    top: (part) => perGrade(part) * raise.top(part),
    // Before it is activated, the limit is that of its first grade.
    limit: (who, part) => perGrade(part) * Math.max(raise.grade(who.stateOf(soulPills), part), 1),
    cost: () => ({ tid: soulPill(), count: 1 }),
    gates: (who, part) => [gate(() => raise.grade(who.stateOf(soulPills), part) > 0, 'fashion32')],
    attributes: (_part, count) => grown(attributesOfPill(soulPill()), count),
    send: [eat, 1, 1, theTimes, thePart],
    texts: { top: 'fashion24', limit: 'mount06' },
  };

  const cap = (total: number) => {
    const [step = 0, , most] = parseNotation(TemplateManager.getConfigValue(pctPill.cap), 'numbers');
    return pillCap(total, { base: 5, step, add: 10, most });
  };
  const total = (who: Raiser) => {
    const grades = who.stateOf(pctPills);
    return partsOf(raise).reduce((sum, part) => sum + raise.grade(grades, part), 0);
  };
  const pctPills: Growth<Grades> = {
    ...pills,
    parts: [SHARED],
    grade: (grades) => grades[pctPill.field] ?? 0,
    top: () => cap(Number.MAX_SAFE_INTEGER),
    limit: (who) => cap(total(who)),
    cost: () => ({ tid: pctPill.tid(), count: 1 }),
    gates: (who) => [gate(() => total(who) > 0, 'fashion32')],
    /** In tenths of a percent, for each attribute that the pill strengthens. */
    attributes(_part, count) {
      const rate = parseNotation(TemplateManager.getConfigValue(pctPill.rate), 'number');
      const { tid = 0, ...given } = TemplateManager.getAttriTempsById(attributesOfPill(pctPill.tid())) ?? {};
      const raised = Object.entries(given).filter(([, value]) => Number(value) > 0);
      return { tid, ...Object.fromEntries(raised.map(([name]) => [name, rate * count])) };
    },
    send: [eat, 1, 2, theTimes],
    texts: { top: 'fashion24', limit: 'fashion24' },
  };
  const power = (grades: Grades, part: number) => grades[`scap_${part}`] ?? 0;
  return { ...options, raise, soulPills, pctPills, power };
}

/** The ordinary looks of a master type. */
export function lookBy(master: number): Look | undefined {
  return wearableBy(master) as Look | undefined;
}

/** Those that one of them belongs to. */
export function wearableBy(master: number, part = 0): Wearable | undefined {
  const step = stepOf(typeOfSkins(master), part);
  return Object.values(contributedTable('looks')).find(
    (look) => look.master === master && (look.step ?? 0) === step,
  );
}

/** What one of them gives with the pills that it has eaten. A factor raises all but what counts in percent. */
export function lookGives<State extends object>(
  { raise, soulPills, shared }: Look<State>,
  state: State,
  part: number,
  factor = 1,
  grade = raise.grade(state, part),
): AttributeTemplate {
  const eaten = shared ? 0 : soulPills.grade(state, part);
  const sum = AttributeUtil.multiAttrAdd2([
    attributesAt(raise, part, grade),
    attributesAt(soulPills, part, eaten),
  ]);
  for (const name of ['p1', ...Object.keys(PlayerAttribute.ATTR_NAMES)])
    if (sum[name]) sum[name] = Math.round(sum[name] * factor);
  return sum;
}

/** What a figure shows of it: the model of a template, with the sex that its art has. */
export function modelOf({ sexed, unsexed, model }: Wearable, template: UpgradeTemp, sex: number): string {
  const own = model ? model(template) : template.p5;
  return `${own || GConfig.AVATAR_DEFAULT}${unsexed ? '' : (sexed && sex) || StaticData.SEX_BOY}`;
}

const needOf = ({ p1 }: UpgradeTemp) => Number(p1) || 1;
const attributesOfPill = (tid: number) => Number(TemplateManager.getGoodsTempsById(tid)?.p1) || 0;

/** An attribute template at a grade, or so many times. */
function grown(id: number, times: number, evenRates = false): AttrTemp | undefined {
  const template = TemplateManager.getAttriTempsById(id);
  if (!template || times <= 0) return undefined;
  const grow = (name: string, value: unknown) => {
    const stays =
      typeof value !== 'number' || name === 'tid' || (evenRates && name in PlayerAttribute.ATTR_RATE_NAMES);
    return stays ? value : growthCurve('attribute', times, value);
  };
  return Object.fromEntries(
    Object.entries(template).map(([name, value]) => [name, grow(name, value)]),
  ) as AttrTemp;
}
