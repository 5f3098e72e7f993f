/*
 * Ties the gods and their forms into the server's world through one defineWorld call. Requests,
 * seal use, login, leaving and deeds are passed on to the god and form books, while attributes,
 * rank, shown rows and drops are worked out here from those books and the sample tables. Gods are
 * numbered from 1 by their place in sampleGods, so table lookups shift by one. The chapter a
 * player has reached decides which gods grown hands out, and hasFormsOpen decides whether forms
 * come along.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes, attributesAt } from '#core/growth/attributes';
import { chapterOfRival } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { isBossDeed } from '#server/core/deed';
import { raisedPart } from '#server/core/growthBook';
import { role, tellAttributes, turnup } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { godSteps } from './growth/gods.ts';
import { endForm, formAttributes, formRequests, growForms, remember, tellForms } from './sample/formBooks.ts';
import { essenceOf, FORM_GOODS, formGods } from './sample/forms.ts';
import { godAttributes, godRequests, gods, growGods, tellGods, useSeal } from './sample/godBooks.ts';
import {
  ARTIFACT_STAR,
  ARTIFACT_STEP,
  artifactGoods,
  GODS_CHAPTER,
  INCENSE,
  pieceGoods,
  gods as sampleGods,
  sealOf,
} from './sample/gods.ts';

/**
 * Index 0 is god 1, hence the shift. A god whose from is 4 has a seal whose from is 6.
 */
const seals = sampleGods.map(({ from }, index) => ({ tid: sealOf(index + 1), from: from + 2 }));
/**
 * An essence is numbered by its place in formGods, but its chapter comes from the god named there,
 * so the two numbers may differ.
 */
const essences = formGods.map((god, index) => ({
  tid: essenceOf(index + 1),
  from: sampleGods[god - 1].from,
}));
/** Seals are of one kind. */
const SEALS = Math.floor(sealOf(1) / 100_000);

/** Gods whom players of a chapter have called. */
const calledBy = (chapter: number) =>
  sampleGods.flatMap(({ from, hide }, index) => (!hide && from < chapter ? index + 1 : []));

/** Forms open to old players, and to some others at once. */
function hasFormsOpen(player: Player): boolean {
  const [day, realm] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_OPEN),
    'numbers',
  );
  // Day and realm must both be reached; a high enough vipGrade opens the forms without either.
  const isOld = player.day >= day && turnup(player)[1] >= realm;
  return isOld || role(player).vipGrade >= StaticData.FLASH_VIP;
}

/** Gods with all that belongs to them, and goods to raise more. */
function gather(player: Player, count: number): void {
  // A count of 3 gives gods 1, 2 and 3; a count beyond the table gives them all, since slice stops
  // at the end.
  const all = sampleGods.map((_, index) => index + 1).slice(0, count);
  growGods(player, all);
  growForms(player);
  for (const tid of [...seals, ...essences, ...artifactGoods].map(({ tid }) => tid))
    give(player, { tid, count: 30 });
  for (const tid of [INCENSE, ...pieceGoods, ARTIFACT_STAR, ARTIFACT_STEP, ...Object.values(FORM_GOODS)])
    give(player, { tid, count: 300 });
  // Comes after the growing and giving, so that it works from the finished state.
  tellAttributes(player);
}

export default defineWorld({
  requests: { ...godRequests, ...formRequests },
  uses: {
    // The key is a goods tid divided by 100,000 and rounded down, so one entry serves every seal
    // of that kind; utid tells them apart.
    [SEALS]: (player, { template: { utid = 0 }, count }) => useSeal(player, utid, count),
  },
  login: {
    player(player) {
      // Ends a form before tellForms runs, so the player is told the state after that.
      endForm(player);
      tellGods(player);
      tellForms(player);
    },
  },
  leave: endForm,
  deeds(player, kind, count) {
    if (isBossDeed(kind)) remember(player, count);
  },
  attributes(player) {
    // A fresh object for each call: both books are added into it, and neither book's own sums are
    // touched.
    const sum: Record<string, number> = {};
    addAttributes(sum, godAttributes(player));
    addAttributes(sum, formAttributes(player));
    return sum;
  },
  ranks: { [RankType.godwill_rank]: (player) => godAttributes(player).cap },
  // Gods at step 0 or below are left out. Keys of gwStepDic are strings, so they become numbers
  // for the row, and a god without a grade or a raised part shows 0.
  shown: (player) => ({
    godwillstage: Object.entries(gods(player).gwStepDic)
      .filter(([, step]) => step > 0)
      .map(([god, step]) => ({
        subtype: Number(god),
        step,
        sg: gods(player).skillgrade,
        grade: gods(player).gwGradeDic[god] ?? 0,
        cap: raisedPart(player, MasterType.GOD_STEP, Number(god))?.power ?? 0,
      })),
  }),
  // A made-up rival has no books to read, so strength and day give a chapter, and each god called
  // by then stands at step 1 with the rounded p1 of that step.
  shownOfMadeUp: ({ strength }, _level, { day }) => ({
    godwillstage: calledBy(chapterOfRival(strength, day)).map((god) => ({
      subtype: god,
      step: 1,
      sg: 1,
      grade: 1,
      cap: Math.round(attributesAt(godSteps, god, 1)?.p1 ?? 0),
    })),
  }),
  starts: { gods: (player, count) => gather(player, whole(Number(count) || 1, 1, sampleGods.length)) },
  // The comparison in calledBy is strict: a god whose from is 3 comes once the chapter is 4.
  // Hidden gods are never handed out here, though gather can include them.
  grown(player) {
    growGods(player, calledBy(role(player).chapter));
    if (hasFormsOpen(player)) growForms(player);
  },
  drops: [
    { goods: [INCENSE], from: GODS_CHAPTER, road: 20, boss: 100, count: 5 },
    { goods: pieceGoods, from: GODS_CHAPTER, road: 4, boss: 100, count: 2 },
    ...risingDrops(seals, { boss: 20 }),
    ...risingDrops(essences, { road: 2, boss: 60, count: 2 }),
    ...risingDrops(artifactGoods, { boss: 15 }),
    { goods: [ARTIFACT_STAR], from: artifactGoods[0].from, road: 2, boss: 60, count: 3 },
    { goods: [ARTIFACT_STEP], from: artifactGoods[0].from, boss: 30 },
    { goods: Object.values(FORM_GOODS), from: GODS_CHAPTER + 2, road: 4, boss: 80, count: 3 },
  ],
});
