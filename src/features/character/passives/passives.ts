import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import type { Growth, Raiser } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { Learnt } from '../skills/growth.ts';

const { SkillMsgProxy: Ask } = Outgoing;

/** Every tenth level adds a little to everything. */
const force: Curve = (level, base) => Math.floor((base * level) / 10);

/** What counts for "all attributes". */
export const ALL = ['hp', 'atk', 'atkmax', 'def', 'redef', 'hit', 'dodge', 'crit', 'recr'] as const;

const attribute = (id: unknown) => TemplateManager.getAttriTempsById(Number(id) || 0);

/** How much a passive skill adds to all attributes at a level. */
export function forceAt({ attrid }: UpgradeTemp, level: number): number {
  return growthCurve(force, level, Number(attribute(attrid)?.p2) || 0);
}

/** Books that stand in for a skill's own goods, once it is learnt and good enough. */
function universalGoods({ qua = 1 }: UpgradeTemp, level: number): number | undefined {
  if (level <= 0 || qua < GoodsQuality.QUALITY_5) return undefined;
  return qua === GoodsQuality.QUALITY_5 ? StaticData.TID_GOODS_10 : StaticData.TID_GOODS_11;
}

/** The goods that a raise from a level takes, and what the player has for it. */
export function stockFor(template: UpgradeTemp, level: number) {
  const own = heldCount(Number(template.cost));
  const universal = universalGoods(template, level);
  return {
    own,
    total: own + (universal ? heldCount(universal) : 0),
    need: growthCurve('cost', level),
  };
}

export interface SkillStage {
  level: number;
  attributes: number;
}

/** What the skill gives once and for all at certain levels. */
export function stagesOf({ p6 }: UpgradeTemp): SkillStage[] {
  return parseNotation(p6, 'rows').map(([level, attributes]) => ({ level, attributes }));
}

const grown = (values: [name: string, value: number][]): AttrTemp => ({
  tid: 0,
  ...Object.fromEntries(values),
});

function givenAt(template: UpgradeTemp | undefined, level: number): AttrTemp | undefined {
  if (!template || level <= 0) return undefined;
  const { tid: _tid, p2: _force, ...first } = attribute(template.attrid) ?? {};
  const all = forceAt(template, level);
  const reached = stagesOf(template).filter((stage) => stage.level <= level);
  return AttributeUtil.multiAttrAdd2([
    grown(
      Object.entries(first).map(([name, value]) => [name, growthCurve('attribute', level, Number(value))]),
    ),
    grown(ALL.map((name) => [name, all])),
    attribute(template.p7),
    ...reached.map(({ attributes }) => attribute(attributes)),
  ]);
}

/** Passive skills are learnt and raised with the same goods. Books that fit nothing else are used up first. */
export const passiveSkills: Growth<Learnt> = {
  master: MasterType.PASSIVE_SKILL,
  state: () => App.skill._pasSkillInfos,
  grade: (learnt, skill) => learnt[skill]?.lv ?? 0,
  top: () => MaxLevel.PAS_MAX_LEVEL,
  cost(skill, level, who) {
    const template = templateOf(passiveSkills, skill);
    if (!template) return undefined;
    const need = growthCurve('cost', level);
    const universal = universalGoods(template, level);
    const books = universal ? Math.min(who.held(universal), need) : 0;
    return [
      { tid: universal ?? 0, count: books },
      { tid: Number(template.cost), count: need - books },
    ];
  },
  gates: (who) => [gate(() => who.chapter() >= StaticData.ENCIRCLE_CH, 'public044', StaticData.ENCIRCLE_CH)],
  attributes: (skill, level) => givenAt(templateOf(passiveSkills, skill), level),
  evenly: true,
  send: Ask.sendUpPasSkill,
  event: GEvent.PAS_SKILLINFO_UPDATE,
};

/** The realm that all passive skills make up together, and its points. */
export interface SkillRealm {
  realmGrade: number;
  realmGp: number;
}

/** There is one for grade 0, too. */
export function realmTemplate(grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.PASSIVE_REALM, 1, grade);
}

/** What a grade adds for each kind of passive skills. */
export function realmAttributes(grade: number): (AttrTemp | undefined)[] {
  return parseNotation(realmTemplate(grade)?.p5, 'rows').map(([id]) => attribute(id));
}

/** Points since the present grade, and those that lead to the next one; nothing beyond the last. */
export function realmProgress(who: Pick<Raiser, 'stateOf'>): { have: number; need?: number } {
  const { realmGrade: grade = 0, realmGp: points = 0 } = who.stateOf(skillRealm);
  const reached = realmTemplate(grade)?.needgp ?? 0;
  const next = realmTemplate(grade + 1);
  return { have: points - reached, need: next && (next.needgp ?? 0) - reached };
}

/** Advancing spends nothing: the points stay. */
export const skillRealm: Growth<SkillRealm> = {
  master: MasterType.PASSIVE_REALM,
  parts: [1],
  state: () => App.skill,
  grade: ({ realmGrade }) => realmGrade || 0,
  top: () => {
    const { 1: grades = {} } =
      TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.PASSIVE_REALM) ?? {};
    return Math.max(...Object.keys(grades).map(Number), 0);
  },
  cost: () => undefined,
  gates: (who) => [
    gate(() => {
      const { have, need } = realmProgress(who);
      return need !== undefined && have >= need;
    }, 'skill059'),
  ],
  attributes: (_part, grade) => AttributeUtil.multiAttrAdd2(realmAttributes(grade)),
  send: [Ask.encircleAdvance],
  event: GEvent.SKILL_REALM_UPDATE,
};
