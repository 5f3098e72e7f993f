/*
 * Runs the combat talisman on the server. The slice forge holds a player's grades; one growthBook
 * for each growth writes into it, and after a write tell works out what follows and sends the
 * result to the client. Requests, gifts at the start and growth by chapter all end up in that same
 * state. Code that changes it without a book has to call tell itself, as wear and the start do.
 */
import { addAttributes, attributesAt, partsOf, raiseByShares } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { SHARED } from '#core/growth/Look';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { CombatOp } from '../frame/requests.ts';
import { CombatTalentVo, CombatTalismanVo } from '../frame/TalismanManager.ts';
import {
  type CombatState,
  combatTalisman,
  OWN_SHAPE,
  smelting,
  smeltingAll,
  stageAt,
  talismanSkill,
  talismanSkins,
  talismanTalents,
} from './growth.ts';
import { MATERIALS, tokenOf, trail } from './sample.ts';

type Numbers = Record<string, number>;

const { combatCultivateUpdate } = Incoming.TalismanMsgProxy;
const { combatTailsmanCultivate } = Outgoing.TalismanMsgProxy;

/** It eats a pill for each of these grades. */
const GRADES_A_PILL = { ordinary: 1, percent: 4 } as const;

/**
 * The factory builds new objects at each call, so two states made by it never share a gp or a
 * skinStar; the spreads turn the class instances into plain objects.
 */
const forge = slice(
  'combat talisman',
  (): CombatState => ({
    combattalismenvo: { ...new CombatTalismanVo() },
    combatTalentVo: { ...new CombatTalentVo() },
  }),
);

/** What one of the growths gives, all of its parts together. */
function given(growth: Growth<CombatState>, player: Player, parts = partsOf(growth)): Numbers {
  const sum: Numbers = { cap: 0 };
  for (const part of parts) {
    const attributes = attributesAt(growth, part, growth.grade(forge(player), part));
    addAttributes(sum, attributes);
    sum.cap += attributes?.p1 ?? 0;
  }
  return sum;
}

/**
 * The percent pills are left out of the loop and come last, because they raise what the others
 * have gathered; taken earlier, they would miss whatever is added after them. Their row counts in
 * tenths of a percent, so its 5 is half a percent.
 */
function attributes(player: Player): Numbers {
  const sum: Numbers = {};
  for (const growth of [smelting, talismanSkins, talismanTalents, talismanSkill, combatTalisman.soulPills])
    addAttributes(sum, given(growth, player));
  const { pctPills } = combatTalisman;
  return raiseByShares(sum, attributesAt(pctPills, SHARED, pctPills.grade(forge(player), SHARED)));
}

/** Reckons what follows from the grades, and tells the client how the talisman is now. */
function tell(player: Player): void {
  const { combattalismenvo: own, combatTalentVo } = forge(player);
  const spent = Object.values(combatTalentVo.gradeDict).reduce((sum, grade) => sum + grade, 0);
  const powers = Object.keys(own.skinStar).map((skin) => [
    skin,
    given(talismanSkins, player, [Number(skin)]).cap,
  ]);
  // With g 13 and 5 grades spent on talents, tp is 8, maxa 13 and maxb floor(13 / 4) = 3. While
  // the talisman sleeps use stays 0, then it turns to the own shape, and a skin once chosen is
  // kept. In skinCap the own shape is filled from smelting, not from the skins.
  Object.assign(own, {
    stg: stageAt(own.g),
    use: own.use || (own.g && OWN_SHAPE),
    ttp: own.g,
    tp: own.g - spent,
    maxa: Math.floor(own.g / GRADES_A_PILL.ordinary),
    maxb: Math.floor(own.g / GRADES_A_PILL.percent),
    skinCap: { ...Object.fromEntries(powers), [OWN_SHAPE]: given(smelting, player).cap },
    cap: attributes(player).cap,
  } satisfies Partial<CombatTalismanVo>);
  combatTalentVo.cap = given(talismanTalents, player).cap;
  const { bigSkillDic, ...combattalismenvo } = own;
  player.send(combatCultivateUpdate, { combattalismenvo, combatTalentVo, bigSkillDic });
}

const bookOf = (
  growth: Growth<CombatState>,
  write: (state: CombatState, grades: Numbers, points: Numbers) => void,
  ways?: readonly Growth<CombatState>[],
) =>
  growthBook(growth, {
    state: forge,
    ways,
    // The order matters: stage, points left and pill limits are stored values, and they stay as
    // they were until tell has run on the new grades.
    write(player, grades, points) {
      write(forge(player), grades, points);
      tell(player);
    },
  });

const smelter = bookOf(
  smelting,
  ({ combattalismenvo }, { 1: g }, { 1: gp }) => Object.assign(combattalismenvo, { g, gp: { 1: gp } }),
  [smeltingAll],
);
const skins = bookOf(talismanSkins, ({ combattalismenvo }, stars) =>
  Object.assign(combattalismenvo.skinStar, stars),
);
const talents = bookOf(talismanTalents, ({ combatTalentVo }, grades) =>
  Object.assign(combatTalentVo.gradeDict, grades),
);
const skill = bookOf(talismanSkill, ({ combattalismenvo }, grades) =>
  Object.assign(combattalismenvo.bigSkillDic, grades),
);
const pills = bookOf(combatTalisman.soulPills, ({ combattalismenvo }, { [SHARED]: count }) => {
  combattalismenvo.snum_1 = count;
});
const percent = bookOf(combatTalisman.pctPills, ({ combattalismenvo }, { [SHARED]: count }) => {
  combattalismenvo.snuma_1 = count;
});

/** Its own shape is there as soon as it is awake, another one with its first star. */
function wear(player: Player, skin: number): void {
  const { combattalismenvo: own } = forge(player);
  // A skin without an entry is turned down like one with 0 stars, and the client gets no answer
  // from here.
  if (skin === OWN_SHAPE ? !own.g : !own.skinStar[skin]) return;
  own.use = skin;
  tell(player);
}

const raising = joinRequests(smelter, skins, talents, skill, pills, percent);

/** From here on the foes leave what it is made of. */
const OPENS = 24;

export default defineWorld({
  requests: {
    // Wearing shares its message with the ways of raising, so it is picked out by op before the
    // joined books get the rest.
    [combatTailsmanCultivate](player, op, subType, ...more) {
      if (op === CombatOp.WEAR) wear(player, whole(subType));
      else raising[combatTailsmanCultivate](player, op, subType, ...more);
    },
  },
  attributes,
  ranks: { [RankType.rank_combat]: (player) => forge(player).combattalismenvo.cap },
  login: { counters: tell },
  starts: {
    /** Begins with the talisman smelted so far at least, and with something to go on. */
    talisman(player, grade) {
      const own = forge(player).combattalismenvo;
      // A grade that is already higher stays. gp is then set to the total for the grade, since
      // oreToNext subtracts it from the running total of the next one.
      own.g = Math.max(own.g, whole(Number(grade), 0, smelting.top(1)));
      own.gp = { 1: smelting.points?.total(1, own.g) ?? 0 };
      give(
        player,
        [...Object.values(MATERIALS), ...trail.map(({ skin }) => tokenOf(skin))].map((tid) => ({
          tid,
          count: 40,
        })),
      );
      tell(player);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    if (chapter < OPENS || player.day < StaticData.COMBAT_OPEN_DAY) return;
    // Smelting goes first, for its grade sets the pill limits and the talent points that the
    // others use up.
    smelter.grown(player, undefined, eagerShare(player));
    // Strictly below: a skin from chapter 34 counts only from chapter 35 on.
    const found = trail.filter(({ from }) => from < chapter).map(({ skin: one }) => one);
    for (const book of [pills, percent, skill]) book.grown(player);
    skins.grown(player, found);
    // The loop has no body: it raises one talent until raise refuses, so earlier talents take the
    // points first.
    for (const talent of partsOf(talismanTalents)) while (talents.raise(player, talent));
  },
  drops: [
    { goods: [MATERIALS.ore], from: OPENS, road: 6, boss: 100, count: 4 },
    { goods: [MATERIALS.pill], from: OPENS + 6, road: 0.5, boss: 20 },
    { goods: [MATERIALS.percent], from: OPENS + 12, boss: 12 },
    { goods: [MATERIALS.core], from: OPENS + 8, boss: 25 },
    ...risingDrops(
      trail.map(({ skin: one, from }) => ({ tid: tokenOf(one), from })),
      { road: 0.2, boss: 10 },
    ),
  ],
});
