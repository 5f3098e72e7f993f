/*
 * Keeps a player's soul bones on the server and tells the client about them. Requests to grow
 * arrive through three growth books, whose write steps store the new grades in one shared record
 * and then send the tables that changed. The powers in those messages are reckoned from that same
 * record, so storing has to come before telling. Forges are drawn from through books of their own,
 * with prizes read from configuration. The rest turns the record into attributes, repeats the
 * tables at login, and sets up starts, grown players and drops.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { drawBook, type Prize } from '#server/core/drawBook';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { keyed } from '#server/core/keyed';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { CHANCES, type Chance, FORGES, type Forge, priceOf } from './forges.ts';
import { allGives, gradeGives, groupGives, stageGives } from './gives.ts';
import { boneFeeding, boneGrades, boneGroups, boneStages } from './growth.ts';
import { boneTrail, ESSENCES, FORGE_PRICE, firstBones, MARROW } from './sample.ts';

/**
 * The tables are named from the client's side: the server sends what is Incoming there and handles
 * what is Outgoing.
 */
const { SoulBoneMsgProxy: Tell } = Incoming;
const { SoulBoneMsgProxy: Ask } = Outgoing;

type Numbers = Record<string, number>;

const bones = slice('soulBones', () => ({
  soulBoneInfo: {
    stepGradeDic: {} as Numbers,
    gradeDic: {} as Numbers,
    gradeExpDic: {} as Numbers,
    groupGradeDic: {} as Numbers,
  },
}));

/**
 * Only parts with an entry in the record get a power; one whose gives have no p1 is told as 0.
 */
const powers = (parts: Numbers, gives: (part: number) => Numbers): Numbers =>
  Object.fromEntries(Object.keys(parts).map((part) => [part, gives(Number(part)).p1 ?? 0]));

function tellStages(player: Player): void {
  const record = bones(player);
  const { stepGradeDic } = record.soulBoneInfo;
  player.send(Tell.soulBoneStepInfo, {
    ...keyed('g', stepGradeDic),
    ...keyed(
      'scap',
      powers(stepGradeDic, (bone) => stageGives(record, bone)),
    ),
  });
}

function tellGrades(player: Player): void {
  const record = bones(player);
  const { gradeDic, gradeExpDic } = record.soulBoneInfo;
  player.send(Tell.soulBoneGradeInfo, {
    ...keyed('g', gradeDic),
    ...keyed('gp', gradeExpDic),
    ...keyed(
      'scap',
      powers(gradeDic, (bone) => gradeGives(record, bone)),
    ),
  });
}

/** What a group gives rises with its bones. */
function tellGroups(player: Player): void {
  const record = bones(player);
  const { groupGradeDic } = record.soulBoneInfo;
  player.send(Tell.soulBoneGroupInfo, {
    ...keyed('g', groupGradeDic),
    ...keyed(
      'scap',
      powers(groupGradeDic, (group) => groupGives(record, group)),
    ),
  });
}

const stages = growthBook(boneStages, {
  state: bones,
  // Only the grades handed over are replaced, the others stay. Groups are told as well, since
  // their powers are reckoned from the same record.
  write(player, grades) {
    Object.assign(bones(player).soulBoneInfo.stepGradeDic, grades);
    tellStages(player);
    tellGroups(player);
  },
});

const feeding = growthBook(boneFeeding, {
  state: bones,
  ways: [boneGrades],
  write(player, grades, points) {
    const { gradeDic, gradeExpDic } = bones(player).soulBoneInfo;
    for (const [bone, grade] of Object.entries(grades)) {
      gradeDic[bone] = grade;
      // The book hands over points as a running total, but the record keeps only those beyond the
      // present grade. With 120 points and a grade that begins at 100, 20 are stored.
      gradeExpDic[bone] = points[Number(bone)] - (boneFeeding.points?.total(Number(bone), grade) ?? 0);
    }
    tellGrades(player);
    tellGroups(player);
  },
});

const groups = growthBook(boneGroups, {
  state: bones,
  write(player, grades) {
    Object.assign(bones(player).soulBoneInfo.groupGradeDic, grades);
    tellGroups(player);
  },
});

/** What is as rare as this is told to everybody. */
const GREAT = 50;

/** What a forge makes, at the chances that its page shows. */
function prizesOf(forge: Forge): Prize[] {
  // Goods that share a chance split its weight evenly: a value of 100 for two goods gives each a
  // weight of 50. Whether a prize is great depends on the undivided value, so these two are not,
  // although each weighs 50.
  const chances = parseNotation(TemplateManager.getConfigValue(CHANCES[forge]), 'json') as Chance[];
  return chances.flatMap(({ value, goods = '' }) => {
    const all = goods.split('|');
    return all.map((one) => ({
      goods: one,
      weight: Number(value) / all.length,
      great: Number(value) <= GREAT,
    }));
  });
}

function forgeBook(forge: Forge) {
  return drawBook({
    name: `bones${forge}`,
    prizes: () => prizesOf(forge),
    price: (_player, count) => priceOf(forge, count),
    // Places are indexes into the list of prizes, so it is built here by the same function, which
    // has to keep its order between the draw and this lookup.
    won(player, places) {
      const prizes = prizesOf(forge);
      const list = places.flatMap((place) => amountsOf(prizes[place].goods));
      player.send(Tell.soulBoneStoreInfo, { list });
    },
  });
}
const forges = { 1: forgeBook(1), 2: forgeBook(2) };

const { SOUL_OPEN_CH: OPENS, SOUL_BONE_DAY } = StaticData;

export default defineWorld({
  requests: {
    ...joinRequests(stages, feeding, groups),
    [Ask.sendSoulBoneStore](player, forge, count) {
      const chosen = FORGES.find((one) => one === forge);
      // Both values come from the client. Looking the forge up in FORGES narrows it to a key that
      // the books below the chances have, and only single draws and tens pass.
      if (!chosen || (count !== 1 && count !== 10)) throw new BadRequest('no such forge, or no such number');
      forges[chosen].draw(player, count);
    },
  },
  attributes(player) {
    // The power p1 travels as cap; the remaining values are passed on under their own names.
    const { p1, ...given } = allGives(bones(player));
    return { ...given, cap: p1 };
  },
  login: {
    counters(player) {
      tellStages(player);
      tellGrades(player);
      tellGroups(player);
    },
  },
  starts: {
    /** `bones:50` gives so much of everything that bones are made of and raised with. */
    bones(player, text) {
      // With `bones:50` the player gets 50 of each bone, 500 of the marrow, and 50 times the forge
      // price of each essence.
      const count = whole(Number(text), 1, 999);
      give(player, [
        ...boneTrail.map(({ tid }) => ({ tid, count })),
        { tid: MARROW, count: 10 * count },
        ...ESSENCES.map((tid) => ({ tid, count: FORGE_PRICE * count })),
      ]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= OPENS || player.day < SOUL_BONE_DAY) return;
    // Bones are numbered by their place in the trail, from 1. The comparison is strict: with bones
    // from chapters 3, 5 and 8, a player in chapter 5 has found only bone 1.
    const found = boneTrail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));
    stages.grown(player, found);
    feeding.grown(player, found);
    groups.grown(player);
  },
  drops: [
    // The first boss leaves a whole set.
    ...firstBones.map((tid) => ({ goods: [tid], from: OPENS, to: OPENS, boss: 100 })),
    { goods: [ESSENCES[0]], from: OPENS, boss: 100, road: 3, count: 5 },
    { goods: [ESSENCES[1]], from: 45, boss: 60, count: 5 },
    { goods: [MARROW], from: OPENS, boss: 100, road: 5, count: 4 },
    ...risingDrops(boneTrail, { boss: 40 }),
  ],
});
