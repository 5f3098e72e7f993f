import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { onceFor } from '#core/onceFor';
import { MasterType } from '#core/tables/MasterType';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import {
  getGodArtiquipAttr,
  godWillAttr,
  godWillEquipAiAttr,
  godWillEquipAttr,
  godWillStepAttr,
} from './curves.ts';

const {
  GOD,
  GOD_STEP,
  GOD_EQUIPMENT,
  GOD_ARTIFACT,
  GOD_ARTIFACT_STAR,
  GOD_ARTIFACT_STEP,
  GOD_ARTIFACT_SKILL,
} = MasterType;

/** By sub type; what is missing counts as 0. */
export type Numbers = Record<string, number>;

/** How far the gods of a player are, as client and server both know it. */
export interface GodRecord {
  /** By god: his step, 0 as long as he hasn't come; the grade of his culture, and all its experience. */
  gwStepDic: Numbers;
  gwGradeDic: Numbers;
  gwGpDic: Numbers;
  /** By god, the levels of his pieces. */
  gwEquipDic: Record<string, Numbers | undefined>;
  /** By god, the phase of his master. */
  masterDic: Numbers;
  /** By place in battle, who stands there; 0 for nobody. */
  battleDic: Numbers;
  /** The grade of the skill that calls them. */
  skillgrade: number;
  /** By call: above 0 once it has begun, and once its god has answered. */
  godwillCallInfo: Numbers;
  gwCallStateInfo: Numbers;
  /** By the key of a call's task, above 0 once its reward is taken. */
  godwillTaskInfo: Numbers;
  /** By artifact: its step, its stars, and all experience of these. */
  grStepDic: Numbers;
  grGradeDic: Numbers;
  grGpDic: Numbers;
}

export const freshGods = (): GodRecord => ({
  gwStepDic: {},
  gwGradeDic: {},
  gwGpDic: {},
  gwEquipDic: {},
  masterDic: {},
  battleDic: {},
  skillgrade: 0,
  godwillCallInfo: {},
  gwCallStateInfo: {},
  godwillTaskInfo: {},
  grStepDic: {},
  grGradeDic: {},
  grGpDic: {},
});

export const godTemplate = (master: number, part: number | string, grade = 1): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, part, grade);

const attributes = (id: number | string | undefined) => TemplateManager.getAttriTempsById(Number(id ?? 0));

/** The artifact of a god; 0 for none. */
export const artifactOf = (god: number): number => Number(godTemplate(GOD, god)?.p3) || 0;

export const godOfArtifact = (artifact: number): number =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(GOD) ?? {})
    .map(Number)
    .find((god) => artifactOf(god) === artifact) ?? 0;

/** So many pieces belong to a full phase of the master. */
export const PIECES = 6;

/** How many pieces of a god are ready for a phase. */
export const getEquipCount = (
  { gwEquipDic }: Pick<GodRecord, 'gwEquipDic'>,
  god: number,
  phase: number,
): number => Object.values(gwEquipDic[god] ?? {}).filter((level) => level >= phase).length;

// Attributes, in groups

/** 1 plain attributes with the fighting power, 2 rates, 3 what a piece of equipment gives its god's companion. */
export type AttrGroup = 1 | 2 | 3;
export type AttrGroups = Record<AttrGroup, AttrTemp>;

const isRate = (name: string) => name in PlayerAttribute.ATTR_RATE_NAMES;

const NOTHING: AttrTemp = { tid: 0 };

const spliced = onceFor((template: AttrTemp): Readonly<AttrGroups> => {
  const values = Object.entries(template).filter(
    ([name, value]) => typeof value === 'number' && name !== 'tid' && name !== 'type',
  );
  const group = (rates: boolean): AttrTemp => ({
    tid: 0,
    ...Object.fromEntries(values.filter(([name]) => isRate(name) === rates)),
  });
  return { 1: group(false), 2: group(true), 3: { tid: 0 } };
});

export const spliceAttr = (template: AttrTemp | undefined): Readonly<AttrGroups> =>
  spliced(template ?? NOTHING);

/** Each value grown, in whole numbers. */
function grow<More extends unknown[]>(
  record: AttrTemp,
  curve: (value: number, ...more: More) => number,
  ...more: More
): AttrTemp {
  const grown: Record<string, unknown> = { ...record };
  for (const name in grown) {
    const value = grown[name];
    if (typeof value === 'number' && name !== 'tid') grown[name] = Math.round(curve(value, ...more));
  }
  return grown as unknown as AttrTemp;
}

const sum = (...records: readonly (AttrTemp | undefined)[]): AttrTemp => AttributeUtil.multiAttrAdd2(records);

/** What a god gives at a step. */
export function stepAttr(god: number, step: number, phase = 0): AttrGroups | undefined {
  const template = godTemplate(GOD_STEP, god);
  if (!template) return undefined;
  const groups = spliceAttr(attributes(template.attrid));
  const grown = (group: AttrGroup) => grow(groups[group], godWillStepAttr, step, phase);
  return { ...groups, 1: grown(1), 2: grown(2) };
}

/** What a piece of his equipment gives at a level. */
export function equipAttr(piece: number, level: number): AttrGroups | undefined {
  const template = godTemplate(GOD_EQUIPMENT, piece);
  if (!template) return undefined;
  const groups = spliceAttr(attributes(template.attrid));
  const companion = grow(spliceAttr(attributes(template.p1))[1], godWillEquipAiAttr, level);
  return {
    1: sum(grow(groups[1], godWillEquipAttr, level), companion),
    2: grow(groups[2], godWillEquipAttr, level),
    3: companion,
  };
}

/** The same of all pieces that a god wears. */
const wornBy = ({ gwEquipDic }: Pick<GodRecord, 'gwEquipDic'>, god: number): (AttrGroups | undefined)[] =>
  Object.entries(gwEquipDic[god] ?? {}).map(([piece, level]) => equipAttr(Number(piece), level));

/** Of one group. */
export const calEuipTotal = (
  record: Pick<GodRecord, 'gwEquipDic'>,
  god: number,
  group: AttrGroup,
): (AttrTemp | undefined)[] => wornBy(record, god).map((given) => given?.[group]);

/** All that a god gives of one group: by culture, step and equipment. The other groups stay as his template has them. */
export function groomAttr(
  record: GodRecord,
  god: number,
  group: AttrGroup,
  worn = wornBy(record, god),
): AttrGroups | undefined {
  const template = godTemplate(GOD, god);
  if (!template) return undefined;
  const { [god]: grade = 0 } = record.gwGradeDic;
  const groups = spliceAttr(attributes(template.attrid));
  const step = stepAttr(god, record.gwStepDic[god] ?? 0, record.masterDic[god] ?? 0);
  const all = sum(
    grow(groups[group], godWillAttr, grade),
    step?.[group],
    ...worn.map((given) => given?.[group]),
  );
  return { ...groups, [group]: all };
}

// Artifacts

/** The level of an artifact's skill at a step. */
export function artifactSkillLevel(artifact: number, step: number): number {
  if (step < 2) return step;
  const top = godTemplate(GOD_ARTIFACT_SKILL, artifact)?.maxgrade ?? 0;
  for (let level = top; level > 0; level--)
    if (Number(godTemplate(GOD_ARTIFACT_SKILL, artifact, level)?.p5) <= step) return level;
  return 0;
}

/** The first level whose rate makes the god himself stronger. */
const STRENGTHENS = 4;

/** Whether the skill has come so far that the artifact gives its god's attributes once more. */
function doubles(artifact: number, reached: number): boolean {
  const top = godTemplate(GOD_ARTIFACT_SKILL, artifact)?.maxgrade ?? 0;
  let rate = 0;
  for (let level = STRENGTHENS; level <= Math.min(top, reached); level++)
    rate += (Number(godTemplate(GOD_ARTIFACT_SKILL, artifact, level)?.p6) || 0) / 1000;
  return rate !== 0;
}

/** What the artifact of a god gives; nothing before it is activated. */
export function godArtifactAttr(record: GodRecord, god: number, group: AttrGroup): AttrTemp | undefined {
  const artifact = artifactOf(god);
  const { [artifact]: step = 0 } = record.grStepDic;
  if (!artifact || !step) return undefined;
  const own = attributes(godTemplate(GOD, god)?.attrid);
  const { [artifact]: stars = 0 } = record.grGradeDic;
  const base = attributes((godTemplate(GOD_ARTIFACT_STEP, artifact)?.attrid ?? -1) + 1);
  return sum(
    base && grow(base, godWillStepAttr, step, 0),
    stars ? grow(spliceAttr(own)[group], godWillAttr, stars) : undefined,
    doubles(artifact, artifactSkillLevel(artifact, step)) ? own : undefined,
  );
}

const powerAfter = (template: UpgradeTemp | undefined): number =>
  template?.attrid === undefined ? 0 : (attributes(template.attrid + 1)?.p1 ?? 0);

/** The fighting power of a god's artifact. */
export function calGodArtifactStepCap(record: GodRecord, god: number): number {
  const artifact = artifactOf(god);
  const { [artifact]: step = 0 } = record.grStepDic;
  if (!artifact || !step) return 0;
  const star = godTemplate(GOD_ARTIFACT_STAR, artifact);
  const stars = getGodArtiquipAttr(Number(star?.p6) || 0, record.grGradeDic[artifact] ?? 0, powerAfter(star));
  const top = godTemplate(GOD_ARTIFACT_SKILL, artifact)?.maxgrade ?? 0;
  let skill = 0;
  for (let level = 1; level <= top; level++) {
    const template = godTemplate(GOD_ARTIFACT_SKILL, artifact, level);
    if (!template || Number(template.p5) > step) break;
    skill += powerAfter(template);
  }
  return powerAfter(godTemplate(GOD_ARTIFACT, artifact)) * step + stars + skill;
}

/** How the stars of an artifact are counted: those of a step, and the highest of all. */
export function starGrades(artifact: number): { perStep: number; top: number } {
  const grades = parseNotation(godTemplate(GOD_ARTIFACT_STAR, artifact)?.p5, 'numbers');
  return { perStep: grades[0] ?? 1, top: grades.at(-1) ?? 0 };
}

/** All that a god gives, with his artifact. Its `p1` is the fighting power. */
export function godGives(record: GodRecord, god: number): AttrTemp {
  if (!record.gwStepDic[god]) return { tid: 0 };
  const worn = wornBy(record, god);
  const groups = ([1, 2] as const).map((group) => groomAttr(record, god, group, worn)?.[group]);
  return sum(...groups, godArtifactAttr(record, god, 1));
}
