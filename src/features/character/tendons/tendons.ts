import { App } from '#core/App';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { addAttributes, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { stageOf } from '#core/growth/stageOf';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp } from '#core/tables/templates';

const { SkillMsgProxy: Ask } = Outgoing;

type Grades = Record<string, number>;

/** Seven points, and the level that completes them. */
const SERIES = 8;

const coins: Curve = (level, base) => base * (level + 1) ** 1.2;

/** How many series of a tendon are complete, and how many points of the next one are lit. */
export function seriesOf(level: number): { series: number; lit: number } {
  const { stage, step } = stageOf(level, SERIES);
  return { series: stage, lit: level >= MaxLevel.TENDONS_MAX_LEVEL ? SERIES - 1 : step };
}

/** What complete series give. */
export function seriesBonus(tendon: number, series: number): AttrTemp | undefined {
  return TemplateManager.getAttriTempsById(Number(templateOf(tendons, tendon)?.p4) + series);
}

/** Raised by coins, one point after the other. */
export const tendons: Growth<Grades> = {
  master: MasterType.TENDON,
  state: () => App.skill.tendonsGradeDict,
  grade: (levels, tendon) => levels[tendon] ?? 0,
  top: () => MaxLevel.TENDONS_MAX_LEVEL,
  gates(who, tendon) {
    const { needgrade = 0 } = templateOf(tendons, tendon) ?? {};
    return [gate(() => who.rebirth() >= needgrade, 'tendons02', rebirthName(needgrade))];
  },
  cost: (tendon, level) => ({
    tid: StaticData.TID_GOLD_ID,
    count: growthCurve(coins, level, Number(templateOf(tendons, tendon)?.cost)),
  }),
  attributes: (tendon, level) =>
    together(grown(templateOf(tendons, tendon)?.attrid, level), seriesBonus(tendon, seriesOf(level).series)),
  send: Ask.sendUpTendons,
  event: GEvent.TENDONS_GRADE_UPDATE,
  texts: { top: 'tendons05' },
};

const rebirthName = (grade: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.REBIRTH_GRADE, 1, grade)?.name ?? String(grade);

/** Its first grade only unlocks a wild tendon. From then on it goes from stage to stage. */
export function wildStage(total: number): { stage: number; grade: number } {
  const { stage, step } = stageOf(Math.max(total - 1, 0), StaticData.WILD_TENDONS_STAGE_MAX_GRADE);
  return { stage, grade: step };
}

/** Who has come to the last grade of a stage breaks through to the next one. */
export function isBreakthrough(total: number): boolean {
  const { WILD_TENDONS_MAX_GRADE: top, WILD_TENDONS_STAGE_MAX_GRADE: size } = StaticData;
  const { stage, grade } = wildStage(total);
  return total > 0 && grade === size - 1 && stage < Math.floor(top / size);
}

function breakthroughPrice(total: number): number {
  const prices = parseNotation(TemplateManager.getConfigValue(ConfigConst.wild_totem_whole_ten_cost), 'rows');
  return prices[wildStage(total).stage]?.[1] ?? 0;
}

/** What a stage gives. */
export function stageBonus(tendon: number, stage: number): AttrTemp | undefined {
  return TemplateManager.getAttriTempsById(Number(templateOf(wildTendons, tendon)?.p2) + stage);
}

/** Unlocked by what beasts leave, then raised by coins, with a dearer step at the end of each stage. */
export const wildTendons: Growth<Grades> = {
  master: MasterType.WILD_TENDON,
  state: () => App.skill.wildTendonsGradeDict,
  grade: (grades, tendon) => grades[tendon] ?? 0,
  top: (tendon) =>
    Math.min(templateOf(wildTendons, tendon)?.maxgrade ?? 0, StaticData.WILD_TENDONS_MAX_GRADE),
  cost(tendon, total) {
    const { cost, p3 } = templateOf(wildTendons, tendon) ?? {};
    if (!total) return cost;
    if (isBreakthrough(total)) return { tid: StaticData.TID_POINT_ID, count: breakthroughPrice(total) };
    return { tid: StaticData.TID_GOLD_ID, count: growthCurve(coins, total - 1, Number(p3)) };
  },
  attributes(tendon, total) {
    const { attrid = 0 } = templateOf(wildTendons, tendon) ?? {};
    return together(
      grown(attrid, total - 1) ?? grown(attrid + 1, total - 1),
      stageBonus(tendon, wildStage(total).stage),
    );
  },
  send: Ask.sendWildTendons,
  event: GEvent.WILD_TENDONS_UPDADE,
};

/** Attributes as many times as there are grades. */
function grown(attributes: number | undefined, grade: number): AttrTemp | undefined {
  const first = TemplateManager.getAttriTempsById(attributes ?? 0);
  if (!first) return undefined;
  const entries = Object.entries(first).map(([name, value]) => [
    name,
    typeof value === 'number' ? growthCurve('attribute', grade, value) : value,
  ]);
  return Object.fromEntries(entries);
}

/** The sum of both, with their fighting power. */
function together(...gifts: readonly (AttrTemp | undefined)[]): AttrTemp {
  const sum: Record<string, number> = {};
  for (const gift of gifts) addAttributes(sum, gift);
  return { tid: 0, ...sum, p1: gifts.reduce((power, gift) => power + (Number(gift?.p1) || 0), 0) };
}
