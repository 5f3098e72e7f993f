/*
 * Runs the beasts on the server: it keeps the stars, spirit and skills of each player, answers
 * requests to raise them and adds up their attributes. Two mirrors hold the numbers, and the two
 * growth books read them through one joined record, since skills depend on the beasts' totals. The
 * same record feeds what others are shown about a beast. Chapters and drops bring the elf spirit
 * in.
 */
import { starsOf } from '#core/companions/stars';
import { Bag } from '#core/goods/bags';
import { ELF_SPIRIT } from '#core/goods/money';
import { addAttributes, partsOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { give, goodsTemplate, stacksOf } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { lineOf } from '../../companions/core/sample/lineBooks.ts';
import { type BeastRecord, levelAndStar, skillStatus, TEACHERS } from './beasts.ts';
import { beastPower, beastSkills, divineBeasts } from './growth.ts';
import { BEASTS_FROM } from './sample.ts';

const { message1100, animalsSkill } = Incoming.AnimalsMsgProxy;
type Numbers = Record<string, number>;

const totals = mirror('divineBeasts', message1100, (): Numbers => ({}));
const skills = mirror('beastSkills', animalsSkill, (): Numbers => ({}));
/**
 * Joins both mirrors into the shape that the growths expect, the same one that the client's
 * manager has.
 */
const state = (player: Player): BeastRecord => ({ upgData: totals(player), skillData: skills(player) });

const feeding = growthBook(divineBeasts, {
  state,
  // Points arrive by beast number and get the prefix that divineBeasts reads: 50 points for beast
  // 1 become gp_1: 50. Without it they would overwrite the stars of the same beast.
  write(player, grades, points) {
    const fed = Object.entries(points).map(([beast, spirit]) => [`gp_${beast}`, spirit]);
    totals.change(player, { ...grades, ...Object.fromEntries(fed) });
  },
});
const lessons = growthBook(beastSkills, { state, write: skills.change });

/** The stars of those who teach the skills of beasts, the worn gear last. */
function teachers(player: Player): number[] {
  // Gear whose template has no star adds 0.
  const gear = stacksOf(player, Bag.EQUIPMENT).reduce(
    (sum, { tid }) => sum + (Number(goodsTemplate(tid)?.star) || 0),
    0,
  );
  // The order matters, as the numbers are later joined with bars and carry no names.
  return [...TEACHERS.map((line) => starsOf(line, lineOf(player, line).sgradeDict)), gear];
}

export default defineWorld({
  requests: joinRequests(feeding, lessons),
  attributes(player) {
    const sum: Numbers = {};
    for (const book of [feeding, lessons]) addAttributes(sum, book.attributes(player));
    return sum;
  },
  // The highest level among the beasts: totals of 12, 31 and 0 give 31, so stage 3. The leading 0
  // keeps Math.max from yielding -Infinity without beasts.
  marks: (player) => {
    const beasts = partsOf(divineBeasts).map((beast) => totals(player)[beast] ?? 0);
    return { beastStage: levelAndStar(Math.max(0, ...beasts))[0] };
  },
  itemShows: {
    [MasterType.BEAST]: (player, beast) => ({
      cap: beastPower(state(player), beast),
      sumCap: 1000,
      multiNum: teachers(player).join('|'),
      skillStatus: skillStatus(state(player), beast),
    }),
  },
  login: {
    // Both halves are told at login, because the client needs stars and skills together to judge a
    // skill.
    counters(player) {
      totals.tell(player);
      skills.tell(player);
    },
  },
  starts: {
    /** `elves:5000` gives so much elf spirit. */
    elves: (player, text) => give(player, { tid: ELF_SPIRIT, count: whole(Number(text), 1, 9_999_999) }),
  },
  // Nothing happens up to chapter 36. Beasts are fed before the lessons, whose gate reads the
  // beasts' totals. In chapter 37 the gift at the end is 370 elf spirit.
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= BEASTS_FROM) return;
    feeding.grown(player, undefined, eagerShare(player));
    // They cost nothing once a beast is big enough.
    for (const skill of partsOf(beastSkills)) lessons.grown(player, [skill], 1);
    give(player, { tid: ELF_SPIRIT, count: 10 * chapter });
  },
  drops: [
    { goods: [ELF_SPIRIT], from: BEASTS_FROM, to: 79, boss: 100, road: 6, count: 60 },
    { goods: [ELF_SPIRIT], from: 80, to: 199, boss: 100, road: 6, count: 80 },
    { goods: [ELF_SPIRIT], from: 200, boss: 100, road: 6, count: 150 },
  ],
});
