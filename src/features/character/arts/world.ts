/*
 * Keeps each player's arts on the server and answers the requests about them. Every growth has a
 * book, and what a book raises is written into the player's record, sent to the client and
 * followed by the new power. Deployment is no growth and is handled apart. The rest fills in arts
 * by chapter, gives health back in fights, and sets where scrolls, essence, shards and pills drop.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { partsOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, held } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { bigSkillScrolls, FIRST_BIG_SKILL } from '../skills/sample/greater.ts';
import {
  ArtOp,
  type ArtRecord,
  artPills,
  artStars,
  bigSkills,
  cultivateAll,
  cultivation,
  orbs,
  pillKey,
} from './arts.ts';
import { ESSENCE, shards } from './sample.ts';

const { SkillMsgProxy: In } = Incoming;
const { SkillMsgProxy: Ask } = Outgoing;

type Grades = Record<string, number>;

/**
 * A new player knows the first art with one star, and it fights.
 */
const arts = slice('arts', () => ({
  bigSkillDic: { [FIRST_BIG_SKILL]: 1 } as Grades,
  bigSkillStarDic: { [FIRST_BIG_SKILL]: 1 } as Grades,
  bigSkillCultivateDic: {} as Grades,
  bigSkillCultivateGp: {} as Grades,
  bigSkillballDic: {} as Grades,
  bigSkillPillDic: {} as Grades,
  fights: FIRST_BIG_SKILL,
}));

/** Keeps new grades in a table of the record, and sends them. */
function writeTo(table: keyof ArtRecord, message: number) {
  // Sends the changed grades alone, not the whole table. The arts are told afterwards, because
  // their message carries the power, which has to count the new grades.
  return (player: Player, grades: Grades) => {
    Object.assign(arts(player)[table], grades);
    player.send(message, grades);
    tellArts(player);
  };
}

const activation = growthBook(bigSkills, {
  state: arts,
  // An activated art gets its first star at once. It has to stand in bigSkillDic before writeTo
  // runs, since that ends with telling which arts are known.
  write: (player, grades) => {
    const stars = Object.fromEntries(Object.keys(grades).map((art) => [art, 1]));
    Object.assign(arts(player).bigSkillDic, grades);
    writeTo('bigSkillStarDic', In.bigSkillStarInfo)(player, stars);
  },
});
const stars = growthBook(artStars, { state: arts, write: writeTo('bigSkillStarDic', In.bigSkillStarInfo) });
const orbBook = growthBook(orbs, { state: arts, write: writeTo('bigSkillballDic', In.bigSkillInfo) });
const pills = growthBook(artPills, {
  state: arts,
  // The book counts pills by their number, but the record by pillKey, so the keys are exchanged
  // before writing.
  write: (player, eaten) =>
    writeTo('bigSkillPillDic', In.bigSkillPillInfo)(
      player,
      Object.fromEntries(Object.entries(eaten).map(([pill, count]) => [pillKey(Number(pill)), count])),
    ),
});
const practice = growthBook(cultivation, {
  state: arts,
  ways: [cultivateAll],
  // Points are stored and sent before the grades, so both are in the record by the time the power
  // is told.
  write: (player, grades, points) => {
    Object.assign(arts(player).bigSkillCultivateGp, points);
    tellPoints(player, points);
    writeTo('bigSkillCultivateDic', In.bigSkillCultivateInfo)(player, grades);
  },
});
const books: GrowthBook<ArtRecord>[] = [activation, stars, orbBook, pills, practice];

function attributes(player: Player): Grades {
  // The power starts at 0, so tellArts has a number to send even if no book adds any.
  const sum: Grades = { cap: 0 };
  for (const book of books)
    for (const [name, value] of Object.entries(book.attributes(player))) sum[name] = (sum[name] ?? 0) + value;
  return sum;
}

function tellPoints(player: Player, points: Grades): void {
  // Points and grades travel in the same message, and the prefix keeps them apart: 12 points of
  // art 5 go out as gp_5.
  const named = Object.entries(points).map(([art, sum]) => [`gp_${art}`, sum]);
  player.send(In.bigSkillCultivateInfo, Object.fromEntries(named));
}

/** Which big skills there are, their power, and the one that fights. */
function tellArts(player: Player): void {
  const { bigSkillDic, fights } = arts(player);
  player.send(In.skillMapInfo, { [fights]: 1 });
  player.send(In.newbigSkillInfo, { ...bigSkillDic, cap: attributes(player).cap });
}

/** The kind of big skill that gives back a share of what its caster lacks. */
const HEALING = 2;

const requests = joinRequests(...books);
const ENOUGH_TO_CULTIVATE = 12;
const [, second] = bigSkillScrolls;

export default defineWorld({
  requests: {
    ...requests,
    // Replaces the joined handler of the same number and passes everything but deployment on to
    // it. The call reaches the constant above, not this function again.
    [Ask.message31071]: (player, op, art, ...more) => {
      if (op !== ArtOp.DEPLOY) requests[Ask.message31071](player, op, art, ...more);
      else if (arts(player).bigSkillDic[whole(art)]) {
        arts(player).fights = whole(art);
        tellArts(player);
      } else player.notice('arts_learn_first');
    },
  },
  attributes,
  // Gives nothing for an art that does not fight. The effect is in thousandths: one star counts p2
  // alone, each further star adds p4, and an effect of 250 returns 250 of 1000 lacking.
  regains: (player, skill, lacks) => {
    const { fights, bigSkillStarDic } = arts.seen(player);
    if (skill !== fights) return 0;
    const { p2, p4, p6 } =
      TemplateManager.upgradeTempCate?.getTempByParams(MasterType.BIG_SKILL, skill, 1) ?? {};
    const effect = Number(p2) + Number(p4) * ((bigSkillStarDic[skill] ?? 1) - 1);
    return Number(p6) === HEALING ? (effect / 1000) * lacks : 0;
  },
  login: {
    // Sends the whole tables, as later messages bring changes only.
    counters: (player) => {
      const record = arts(player);
      player.send(In.bigSkillStarInfo, record.bigSkillStarDic);
      player.send(In.bigSkillInfo, record.bigSkillballDic);
      player.send(In.bigSkillPillInfo, record.bigSkillPillDic);
      tellPoints(player, record.bigSkillCultivateGp);
      player.send(In.bigSkillCultivateInfo, record.bigSkillCultivateDic);
      tellArts(player);
    },
  },
  grown: (player) => {
    const { chapter } = role(player);
    if (chapter < ENOUGH_TO_CULTIVATE) return;
    const known = bigSkillScrolls.filter(({ from }) => from < chapter).map(({ skill }) => skill);
    const record = arts(player);
    // The arts are made known before the books below grow them, because stars and cultivation are
    // gated by activation. Stars already earned are kept.
    for (const art of known) {
      record.bigSkillDic[art] = 1;
      record.bigSkillStarDic[art] ??= 1;
    }
    stars.grown(player, known);
    practice.grown(player, known);
    // Three orbs belong to each art, so two known arts take the first six. This counts on the orbs
    // being listed art by art, in the order in which arts become known.
    orbBook.grown(player, partsOf(orbs).slice(0, known.length * shards.length));
  },
  measures: { [Measure.BIG_SKILLS]: (player) => Object.keys(arts(player).bigSkillDic).length },
  claimed: {
    // Whoever is to learn another art next has its scroll.
    turnup: (player, { tid }) => {
      // Holding the scroll counts as well as knowing the art, so no second one is given.
      const isKnown = arts(player).bigSkillDic[second.skill] || held(player, second.tid);
      if (tid === lessonTask.bigSkills - 1 && !isKnown) give(player, { tid: second.tid, count: 1 });
    },
  },
  drops: [
    ...risingDrops(
      bigSkillScrolls.map(({ tid, from }) => ({ tid, from: from || second.from })),
      { boss: 12 },
    ),
    { goods: [ESSENCE], from: ENOUGH_TO_CULTIVATE, road: 2, boss: 60 },
    { goods: shards, from: ENOUGH_TO_CULTIVATE, road: 3, boss: 80 },
    { goods: [StaticData.TID_GOODS_302801601], from: 20, boss: 25 },
    { goods: [StaticData.TID_GOODS_302801602], from: 40, boss: 10 },
  ],
});
