/*
 * Keeps each player's passive skill levels and realm on the server and ties them to requests,
 * attributes, login and automatic growth. Both growth books read the same per-player slice, and
 * their write callbacks store the new levels before they tell the client. Realm practice is
 * derived from the learnt skills, so a skill write works it out again and reports the realm too.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { Deed } from '#server/core/deed';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { eagerShare, journey } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Learnt } from '../skills/growth.ts';
import { passiveSkills, type SkillRealm, skillRealm } from './passives.ts';
import { pointsOf } from './sample.ts';

const { SkillMsgProxy: In } = Incoming;

const passives = slice('passives', () => ({ learnt: {} as Learnt, realmGrade: 0, realmGp: 0 }));

const book: GrowthBook<Learnt> = growthBook(passiveSkills, {
  state: (player) => passives(player).learnt,
  write: (player, levels) => {
    const own = passives(player);
    for (const [skill, lv] of Object.entries(levels)) own.learnt[skill] = { lv };
    // Has to follow the loop, because the sum reads the levels that were just stored.
    own.realmGp = practiceOf(player);
    tellSkills(player, Object.keys(levels));
    tellRealm(player);
  },
  deed: Deed.SKILL,
});

const realm = growthBook<SkillRealm>(skillRealm, {
  state: passives,
  // The realm's level arrives under key 1; this write leaves the practice points untouched.
  write: (player, { 1: grade }) => {
    passives(player).realmGrade = grade;
    tellRealm(player);
  },
});

/** Better skills teach more. */
function practiceOf(player: Player): number {
  // Level times points, summed: level 10 at 2 points and level 5 at 3 points give 20 + 15 = 35.
  return Object.entries(passives(player).learnt).reduce((sum, [skill, known]) => {
    const { tid = 0 } = templateOf(passiveSkills, Number(skill)) ?? {};
    return sum + (known?.lv ?? 0) * pointsOf(UpgradeTemplate.getQualityByTid(tid));
  }, 0);
}

function tellSkills(player: Player, changed: readonly string[]): void {
  const levels = changed.map((skill) => [skill, passives(player).learnt[skill]?.lv ?? 0]);
  player.send(In.pasSkillInfo, { cap: book.power(player), ...Object.fromEntries(levels) });
}

function tellRealm(player: Player): void {
  const { realmGrade: grade, realmGp: gp } = passives(player);
  player.send(In.realmInfo, { grade, gp });
}

const { ENCIRCLE_CH, TID_GOODS_1, TID_GOODS_10, TID_GOODS_11 } = StaticData;

export default defineWorld({
  shown: (player) => ({
    encircle: Object.fromEntries(
      Object.entries(passives(player).learnt).map(([skill, known]) => [skill, known?.lv ?? 0]),
    ),
  }),

  requests: { ...book.requests, ...realm.requests },

  attributes: (player) => {
    const sum = book.attributes(player);
    // Adds by name, so 100 from the skills and 20 from the realm give 120; a name that only the
    // realm has starts from 0.
    for (const [name, value] of Object.entries(realm.attributes(player)))
      sum[name] = (sum[name] ?? 0) + value;
    return sum;
  },

  measures: {
    [Measure.PASSIVE_LEVELS]: (player) =>
      Object.values(passives(player).learnt).reduce((sum, skill) => sum + (skill?.lv ?? 0), 0),
  },

  login: {
    counters: (player) => {
      tellSkills(player, Object.keys(passives(player).learnt));
      tellRealm(player);
    },
  },

  /** Nobody learns all of them at once: the further somebody is, the more there are. */
  grown: (player) => {
    if (role(player).chapter < ENCIRCLE_CH) return;
    const skills = partsOf(passiveSkills);
    // A journey of 0.25 with 16 skills gives 0.5 × 16 / 2 = 4 known skills.
    const known = Math.ceil((Math.sqrt(journey(player)) * skills.length) / 2);
    const kinds = 4;
    const perKind = skills.length / kinds;
    // Takes one skill from each quarter in turn: 16 skills come in the order 0, 4, 8, 12, 1, 5.
    // The number of skills must divide by 4, or the indexes turn into fractions.
    const inTurn = skills.map((_, index) => skills[(index % kinds) * perKind + Math.floor(index / kinds)]);
    book.grown(player, inTurn.slice(0, known), eagerShare(player));
    // Runs after the skills have grown and stops at the first raise that returns a falsy value.
    while (realm.raise(player, 1));
  },

  drops: [
    { goods: [TID_GOODS_1], from: ENCIRCLE_CH, road: 3, boss: 100, count: 2 },
    { goods: [TID_GOODS_10], from: 30, boss: 20 },
    { goods: [TID_GOODS_11], from: 80, boss: 12 },
  ],
});
