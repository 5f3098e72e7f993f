import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import type { Amount } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart, theTimes } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { PILL_RULE, pillLimit } from '../skills/pillLimit.ts';
import type { SkillManager } from '../skills/SkillManager.ts';

const { SkillMsgProxy: Ask } = Outgoing;

/** What the requests of the big skills ask for that have no number of their own. */
export const ArtOp = { ACTIVATE: 1, DEPLOY: 2, ORB: 3, PILLS: 4 } as const;

/** What is known of the big skills. */
export type ArtRecord = Pick<
  SkillManager,
  | 'bigSkillDic'
  | 'bigSkillCultivateDic'
  | 'bigSkillCultivateGp'
  | 'bigSkillStarDic'
  | 'bigSkillballDic'
  | 'bigSkillPillDic'
>;

const state = (): ArtRecord => App.skill;
const isActive = (record: ArtRecord, art: number) => !!record.bigSkillDic[art];
const goodsOf = ({ cost }: UpgradeTemp) => Number.parseInt(String(cost), 10) || 0;

/** Only what fights can grow. */
const activeFirst = (who: Raiser, growth: Growth<ArtRecord>, art: number) =>
  gate(() => isActive(who.stateOf(growth), art), 'arts_learn_first');

/** Each big skill is activated by its scroll. */
export const bigSkills: Growth<ArtRecord> = {
  master: MasterType.BIG_SKILL,
  state,
  grade: (record, art) => Number(isActive(record, art)),
  top: () => 1,
  cost: (art) => ({ tid: goodsOf(templateOf(bigSkills, art) ?? { tid: 0 }), count: 1 }),
  // It gives the skill.
  attributes: () => undefined,
  send: [Ask.message31071, ArtOp.ACTIVATE, thePart],
  event: GEvent.BIG_SKILL_NEW,
};

/** Further scrolls of the same kind are its stars. The first one comes with the activation. */
export const artStars: Growth<ArtRecord> = {
  master: MasterType.BIG_SKILL_STAR,
  state,
  grade: ({ bigSkillStarDic }, art) => bigSkillStarDic[art] ?? 0,
  top: (art) => templateOf(artStars, art)?.maxgrade ?? 0,
  cost: (art) => ({ tid: goodsOf(templateOf(artStars, art) ?? { tid: 0 }), count: 1 }),
  gates: (who, art) => [activeFirst(who, artStars, art)],
  attributes: (art, stars) =>
    AttributeUtil.multiAttrAdd2([
      times(templateOf(artStars, art)?.attrid, stars),
      ...passivesOf(art)
        .filter((passive) => passive.star <= stars)
        .map(({ attributes }) => TemplateManager.getAttriTempsById(attributes)),
    ]),
  send: [Ask.sendBigSkillStar, 1, thePart],
  event: GEvent.BIG_SKILL_STAR,
};

/** What a big skill gives for good from a star on. */
export function passivesOf(art: number): { star: number; attributes: number }[] {
  return parseNotation(templateOf(artStars, art)?.p5, 'rows').map(([star, attributes]) => ({
    star,
    attributes,
  }));
}

/** Cultivation gathers points, a few at a time. */
export const cultivation: Growth<ArtRecord> = {
  master: MasterType.BIG_SKILL_BALL,
  // Its orbs have templates of the same system.
  get parts() {
    return partsOf(bigSkills);
  },
  state,
  grade: ({ bigSkillCultivateDic }, art) => bigSkillCultivateDic[art] ?? 0,
  top: (art) => templateOf(cultivation, art)?.maxgrade ?? 0,
  cost: (art) => ({ tid: goodsOf(templateOf(cultivation, art) ?? { tid: 0 }), count: 1 }),
  gates: (who, art) => [activeFirst(who, cultivation, art)],
  points: {
    have: ({ bigSkillCultivateGp }, art) => bigSkillCultivateGp[art] ?? 0,
    total: (_art, grade) => grade * (grade + 3),
    gain: () => [1, 3],
  },
  send: [Ask.sendBigSkillCultivate, 2, thePart],
  event: GEvent.BIG_SKILL_CULTIVATE,
};

const MOST_AT_ONCE = 200;

/** The same, as far as the goods go. */
export const cultivateAll: Growth<ArtRecord> = {
  ...cultivation,
  get parts() {
    return partsOf(bigSkills);
  },
  send: [Ask.sendBigSkillCultivate, 3, thePart],
  atOnce: MOST_AT_ONCE,
  fills: true,
};

/** The orbs of a big skill, by their ids. */
export function orbsOf(art: number): number[] {
  return parseNotation(templateOf(cultivation, art)?.p6, 'numbers');
}

export const orbTemplate = (tid: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getGradeTempByTId(tid);

/** What the next level of an orb takes. */
export const orbCost = (goods: number, level: number): Amount => ({
  tid: goods,
  count: growthCurve('cost', level),
});

/** Each big skill has three orbs, which rise on their own. */
export const orbs: Growth<ArtRecord> = {
  master: MasterType.BIG_SKILL_BALL,
  get parts() {
    const arts = partsOf(bigSkills);
    return partsOf({ master: MasterType.BIG_SKILL_BALL } as Growth).filter((orb) => !arts.includes(orb));
  },
  state,
  grade: ({ bigSkillballDic }, orb) => bigSkillballDic[orb] ?? 0,
  top: () => MaxLevel.BIG_SKILL_MAX_LEVEL,
  cost: (orb, level) => orbCost(goodsOf(templateOf(orbs, orb) ?? { tid: 0 }), level),
  gates: (who, orb) => [activeFirst(who, orbs, Number(templateOf(orbs, orb)?.p1))],
  send: [Ask.message31071, ArtOp.ORB, thePart],
  event: GEvent.BIG_SKILL,
};

/** Pills that all big skills share: common ones, and those that raise the aptitude. */
export const Pill = { COMMON: 1, APTITUDE: 2 } as const;

const pillGoods = (pill: number) =>
  pill === Pill.COMMON ? StaticData.TID_GOODS_302801601 : StaticData.TID_GOODS_302801602;

/** The name under which the record counts them. */
export const pillKey = (pill: number) =>
  `${pill === Pill.COMMON ? 'gat' : 'pat'}_${GoodsTemplate.subType(pillGoods(pill))}`;

const starsOf = ({ bigSkillStarDic }: ArtRecord) =>
  Object.values(bigSkillStarDic).reduce((sum, stars) => sum + stars, 0);

export const artPills: Growth<ArtRecord> = {
  master: MasterType.BIG_SKILL,
  parts: Object.values(Pill),
  state,
  grade: ({ bigSkillPillDic }, pill) => bigSkillPillDic[pillKey(pill)] ?? 0,
  top: () => PILL_RULE.most,
  limit: (who) => pillLimit(starsOf(who.stateOf(artPills))),
  cost: (pill) => ({ tid: pillGoods(pill), count: 1 }),
  attributes: (pill, eaten) => times(TemplateManager.getGoodsTempsById(pillGoods(pill))?.p1, eaten),
  send: [Ask.message31071, ArtOp.PILLS, thePart, theTimes],
  atOnce: PILL_RULE.most,
  fills: true,
  event: GEvent.BIG_SKILL_PILL,
  texts: { top: 'fashion24', limit: 'fashion24' },
};

/** An attribute template so many times. */
function times(id: unknown, count: number): AttrTemp | undefined {
  const { tid = 0, ...given } = TemplateManager.getAttriTempsById(Number(id) || 0) ?? {};
  const grown = Object.entries(given).map(([name, value]) => [name, Number(value) * count || 0]);
  return count > 0 ? { tid, ...Object.fromEntries(grown) } : undefined;
}
