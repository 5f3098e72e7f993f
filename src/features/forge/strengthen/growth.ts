import { App } from '#core/App';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { type Amount, amountsOf } from '#core/goods/enough';
import { templateOf } from '#core/growth/attributes';
import type { Attributes, Growth, Raiser } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { capByRebirth } from '../core/caps.ts';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { StarOp } from '../core/operations.ts';
import { isAttackSlot, SLOTS, slotNumber } from '../core/slots.ts';

const { StoreMsgProxy: Ask } = Outgoing;

/** From the attributes of a template to those of an attack slot, and of one that adds to life. */
const KIND = 100_000;
/** The upper attack, where a slot has the lower one alone. */
const UPPER = 1.105;

const gold: Curve = (grade, base) => base * (grade + 1) ** 1.25;
const stones: Curve = (grade) => 2 + Math.floor(grade / 8);

/** What strengthening adds to a slot at a grade, before it is rounded. */
export function strengthened(
  slot: number,
  grade: number,
): { key: 'atk' | 'hp'; value: number; power: number } {
  const { attrid = 0 } = templateOf(strengthening, slot) ?? {};
  const isAttack = isAttackSlot(slot);
  const base = TemplateManager.getAttriTempsById(attrid + KIND * (isAttack ? 1 : 2));
  const key = isAttack ? 'atk' : 'hp';
  const at = (value: unknown) => growthCurve('attribute', grade, Number(value) || 0);
  return { key, value: at(base?.[key]), power: at(base?.p1) };
}

/** The attack that players read: between the lower and the upper one. */
export const shownAttack = (lower: number): number => Math.round((lower + UPPER * lower) / 2);

function strengthenedAttributes(slot: number, grade: number): Attributes {
  const { key, value, power } = strengthened(slot, grade);
  const upper = key === 'atk' && { atkmax: Math.round(UPPER * value) };
  return { [key]: value, ...upper, p1: power };
}

/** Each slot rises for coins and whetstones. */
export const strengthening: Growth<ForgeRecord> = {
  master: MasterType.STRENGTHEN,
  parts: SLOTS,
  subType: () => 1,
  state: () => App.store,
  grade: ({ intensifyInfo }, slot) => intensifyInfo[slot] ?? 0,
  top: () => MaxLevel.INTENSIFY_MAX_LEVEL,
  limit: capByRebirth('INTENSIFY_NORMAL_LEVEL', 'INTENSIFY_MAX_LEVEL'),
  gates: (who) => [
    gate(() => who.chapter() >= StaticData.INTENSIFY_ENABLE_LV, 'public044', StaticData.INTENSIFY_ENABLE_LV),
  ],
  cost: (slot, grade) => [
    {
      tid: StaticData.TID_GOLD_ID,
      count: growthCurve(gold, grade, Number(templateOf(strengthening, slot)?.cost)),
    },
    { tid: StaticData.TID_GOODS_2, count: growthCurve(stones, grade) },
  ],
  attributes: strengthenedAttributes,
  evenly: true,
  send: [Ask.sendInstensify, slotNumber],
  event: GEvent.INTENSIFY_UPDATE,
  sound: SoundIds.STORE,
  texts: { limit: '528' },
};

/** What a star gives, and the way to it; nothing where there is no such star. */
export const starTemplate = (star: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.STAR_UP, 1, star);

const VIP_LUCK = 51;

/** How much luck a VIP grade adds, in per mille. */
export function vipLuck(vip: number): number {
  const template = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.VIP_GRADE, 1, vip);
  return parseNotation(template?.p5, 'rows').find(([key]) => key === VIP_LUCK)?.[1] ?? 0;
}

const chanceOf = (star: number, who: Pick<Raiser, 'vip'>) =>
  (Number(starTemplate(star)?.p2) + vipLuck(who.vip())) / 10;
const priceOf = (star: number): Amount[] => amountsOf(starTemplate(star)?.cost);

/** Stars are tried for, one at a time. They strengthen the piece that is worn in the slot. */
export const stars: Growth<ForgeRecord> = {
  master: MasterType.STAR_UP,
  parts: SLOTS,
  subType: () => 1,
  state: () => App.store,
  grade: ({ upstarInfo }, slot) => upstarInfo[slot] ?? 0,
  top: () => MaxLevel.UPSTAR_MAX_LEVEL,
  limit: capByRebirth('UPSTAR_NORMAL_LEVEL', 'UPSTAR_MAX_LEVEL'),
  gates: (who) => [
    gate(() => who.chapter() >= StaticData.STARUP_CH, 'public044', StaticData.STARUP_CH),
    gate(() => who.rebirth() >= StaticData.ZHULING, '412', turnOf(StaticData.ZHULING)),
  ],
  cost: (_slot, star) => priceOf(star + 1),
  chance: (_slot, star, who) => chanceOf(star + 1, who),
  attributes: () => undefined,
  evenly: true,
  send: [Ask.message31017, StarOp.TRY, slotNumber],
  event: [GEvent.UPSTAR_UPDATE, GEvent.UPSTAR_FAIL],
  sound: SoundIds.STORE,
  texts: { limit: '528' },
};

/** Points that make a star sure, for the goods that it takes on average. */
export function sureStarPoints(star: number): number {
  const [{ count } = { count: 0 }] = priceOf(star);
  return 20 * Math.floor((count * 1000) / (Number(starTemplate(star)?.p2) || 1000));
}

/** The same with points for luck. */
export const sureStars: Growth<ForgeRecord> = {
  ...stars,
  chance: undefined,
  cost: (_slot, star) => [
    ...priceOf(star + 1),
    { tid: StaticData.TID_POINT_ID, count: sureStarPoints(star + 1) },
  ],
  send: [Ask.message31017, StarOp.TRY, slotNumber, 1],
};

/** From this star on there are perfect ones. */
export const PERFECT_FROM = 10;

/** What a perfect star costs a slot with so many. */
export function perfectPrice(star: number): Amount {
  const prices = parseNotation(TemplateManager.getConfigValue(ConfigConst.UP_PERFERSTAR_COST_NUM), 'numbers');
  return { tid: StaticData.TID_STAR_1, count: prices[star] ?? prices.at(-1) ?? 0 };
}

/** Perfect stars take stones of their own, and never fail. */
export const perfectStars: Growth<ForgeRecord> = {
  ...stars,
  chance: undefined,
  gates: (who, slot, star) => [...(stars.gates?.(who, slot, star) ?? []), gate(() => star >= PERFECT_FROM)],
  cost: (_slot, star) => perfectPrice(star),
  send: [Ask.message31017, StarOp.PERFECT, slotNumber],
};
