/*
 * Describes how the souls' armour, its suit and the rings grow, as rules that read a soul record.
 * Parts advance and evolve for goods, the suit rises without a cost once its parts have evolved,
 * and rings take one piece at a time. Grades come from the record and tops and costs from the
 * templates, while gates ask for the record through `who`, so the same rules work on whichever
 * state it supplies.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { grownAttributes } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { SoulRecord } from '../SoulVo.ts';
import { evolvers, ringBonus, soulTemplate, suitMembers } from '../souls.ts';

const { SoulMsgProxy: Ask } = Outgoing;
const { SOUL_ARMOUR_ADVANCE, SOUL_ARMOUR_EVOLUTION, SOUL_ARMOUR_SUIT, SOUL_RING } = MasterType;

/**
 * App.soul is looked up at each call, not once when the module loads.
 */
const state = (): SoulRecord => App.soul;
const costGoods = (master: number, part: number) =>
  parseNotation(soulTemplate(master, part)?.cost, 'numbers');
/** It never comes for nothing. */
const price = (grade: number, base: number) => Math.max(growthCurve('cost', grade, base), 1);

/** The parts of the armour, activated and advanced. */
export const armourParts: Growth<SoulRecord> = {
  master: SOUL_ARMOUR_ADVANCE,
  state,
  // A part without an entry stands at grade 0, which means that it is not yet activated.
  grade: ({ soulArwourInfo }, part) => soulArwourInfo.advanceGradeDic[part] ?? 0,
  // Without a template the top is 0, so such a part has no grade to rise to.
  top: (part) => soulTemplate(SOUL_ARMOUR_ADVANCE, part)?.maxgrade ?? 0,
  cost: (part, grade) => {
    // The template's cost holds the goods first and the base count second; a missing base counts
    // as 1. The base then grows with the grade.
    const [tid = 0, base = 1] = costGoods(SOUL_ARMOUR_ADVANCE, part);
    return { tid, count: price(grade, base) };
  },
  evenly: true,
  send: Ask.sendSoulArmourAdvance,
  event: GEvent.SOUL_ARMOU_ADVANCED,
  texts: { top: 'store009', sent: (grade) => (grade ? '485' : '486') },
};

/** Once all parts have advanced far enough, each of them evolves. */
export const armourEvolution: Growth<SoulRecord> = {
  master: SOUL_ARMOUR_EVOLUTION,
  state,
  grade: ({ soulArwourInfo }, part) => soulArwourInfo.evolveGradeDic[part] ?? 0,
  top: (part) => soulTemplate(SOUL_ARMOUR_EVOLUTION, part)?.maxgrade ?? 0,
  // Only the goods are taken from the template here. The count grows from a fixed base of 1.
  cost: (part, grade) => ({ tid: costGoods(SOUL_ARMOUR_EVOLUTION, part)[0] ?? 0, count: price(grade, 1) }),
  gates: (who, part, grade) => [
    gate(() => evolvers(who.stateOf(armourEvolution), grade, part).all, 'soularmour10'),
  ],
  evenly: true,
  send: Ask.sendSoulArmourEvolution,
  event: GEvent.SOUL_ARMOU_ADVANCED,
  texts: { top: 'soularmour11', sent: 'soularmour12' },
};

/** The only one there is. */
export const SUIT = 1;

/** The suit rises once all parts have evolved beyond it. Its templates begin with grade 0. */
export const armourSuit: Growth<SoulRecord> = {
  master: SOUL_ARMOUR_SUIT,
  parts: [SUIT],
  state,
  grade: ({ soulArwourInfo }) => soulArwourInfo.suitGrade,
  // As grades begin with 0, the highest is one less than the template's maxgrade: 10 there makes 9
  // the top. Without a template the top is 0.
  top: () => (soulTemplate(SOUL_ARMOUR_SUIT, SUIT, 0)?.maxgrade ?? 1) - 1,
  cost: () => undefined,
  gates: (who, _part, grade) => [gate(() => suitMembers(who.stateOf(armourSuit), grade).all, 'soularmour10')],
  // The attributes are those of the template for grade 0, grown along the curve to the grade asked
  // for, so no attributes are read from later templates.
  attributes: (_part, grade) =>
    grownAttributes(soulTemplate(SOUL_ARMOUR_SUIT, SUIT, 0)?.attrid, (value) =>
      growthCurve('attribute', grade, value),
    ),
  send: Ask.sendSoulArmourSuit,
  event: [GEvent.SOUL_ARMOU_SUITUPGRADE, GEvent.SOUL_ARMOU_ADVANCED],
  texts: { top: 'soularmour11' },
};

/** Rings beside the armour. The suit that they make up strengthens all of them. */
export const soulRings: Growth<SoulRecord> = {
  master: SOUL_RING,
  state,
  grade: ({ soulArwourInfo }, ring) => soulArwourInfo.ringGradeDic[ring] ?? 0,
  top: (ring) => soulTemplate(SOUL_RING, ring)?.maxgrade ?? 0,
  // The count stays 1 at any grade, unlike the prices of the armour.
  cost: (ring) => ({ tid: costGoods(SOUL_RING, ring)[0] ?? 0, count: 1 }),
  send: Ask.sendSoulRingAdcance,
  event: GEvent.SOUL_RING_ADVANCED,
  texts: { top: 'public014' },
};

/** What a ring gives with what the suit of all rings adds. */
export const ringAttributes = (ring: number, grade: number, suitGrade: number) =>
  grownAttributes(
    soulTemplate(SOUL_RING, ring)?.attrid,
    (value) => growthCurve('attribute', grade, value) * (1 + ringBonus(suitGrade)),
  );
