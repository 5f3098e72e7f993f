/*
 * Answers the requests of the immortal suit on the server and tells what the suit gives its owner.
 * Three growth books, for merging, steps and the step master, share one suits record with the
 * enchantments. A change goes into that record first; the power is then reckoned from it and sent
 * along through suits.change. The same books and the same roll also fit out a player who starts
 * further on.
 */
import { addAttributes } from '#core/growth/attributes';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, held, pay } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { eagerShare, journey } from '#server/core/journey';
import { role, tellAttributes } from '#server/core/records';
import { measuresOf } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, text, whole } from '#server/values';
import { levelFor } from '../core/levelFor.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { suits } from '../core/sample/suits.ts';
import { keysOf, meets, PLACES, ROLLS, rollOf, STONES } from './enchanting.ts';
import {
  IMMORTAL_PARTS,
  immortalMerge,
  immortalStepMaster,
  immortalSteps,
  mergeMasterTop,
} from './growth.ts';
import { CLOUD_SILK, enchantRolls, HEAVEN_DEW, QUALITIES } from './sample.ts';

const { SuperSuitMsgProxy: Ask } = Outgoing;
const STEP = 0;
const LESSON_SILK = 4;
/** The power of an enchantment is its worth times this. */
const POWER = 5;

/**
 * Seed 0 stands for a player who has not rolled yet; the first roll then starts from the player's
 * id.
 */
const luck = slice('enchanting', () => ({ seed: 0 }));

/**
 * The type is written out because write refers to the book itself, which TypeScript could not
 * infer.
 */
const merging: GrowthBook<SuperSuitRecord> = growthBook(immortalMerge, {
  state: suits,
  write: (player, grades) => {
    // Object.assign changes the record's own object, so the power asked for below already counts
    // the new grades.
    const immorGradeinfo = Object.assign(suits(player).immorGradeinfo, grades);
    const lowest = Math.min(...IMMORTAL_PARTS.map((part) => immorGradeinfo[part] ?? 0));
    // The merge master is not raised by hand: it follows the lowest part, up to its top. Nine
    // parts at 5 and one at 3 give 3, and a part without a grade holds it at 0.
    const immorMaster = { 1: Math.min(lowest, mergeMasterTop()) };
    suits.change(player, { immorGradeinfo, immorMaster, mergeCap: merging.power(player) });
  },
});

const steps: GrowthBook<SuperSuitRecord> = growthBook(immortalSteps, {
  state: suits,
  write: (player, grades) => {
    const immorStepGradeInfo = Object.assign(suits(player).immorStepGradeInfo, grades);
    // evoluCap covers parts and master together, so both books write the same joint sum.
    suits.change(player, { immorStepGradeInfo, evoluCap: stepPower(player) });
  },
});

const stepMaster: GrowthBook<SuperSuitRecord> = growthBook(immortalStepMaster, {
  state: suits,
  write: (player, grades) => {
    const immorStepMasterGrade = Object.assign(suits(player).immorStepMasterGrade, grades);
    suits.change(player, { immorStepMasterGrade, evoluCap: stepPower(player) });
  },
});

const stepPower = (player: Player): number => steps.power(player) + stepMaster.power(player);

/** Whether the player has climbed high enough for a module. */
const isOpen = (player: Player, module: number): boolean =>
  (measuresOf(player)[Measure.FAIRY_CLIMB]?.(player) ?? 0) >= (levelFor(module) ?? Number.POSITIVE_INFINITY);

function enchantmentsGive(player: Player): Record<string, number> {
  // Starting cap at 0 gives a player without enchantments a power of 0 instead of undefined.
  const sum: Record<string, number> = { cap: 0 };
  for (const places of Object.values(suits(player).immorEnchantInfo))
    for (const { qt, et, ev } of Object.values(places ?? {})) {
      addAttributes(sum, { [et]: ev });
      // An enchantment of quality 3 is worth 5 and adds 5 * 5 = 25.
      sum.cap += POWER * (QUALITIES[qt]?.worth ?? 0);
    }
  return sum;
}

/** Any of the attributes that a place can have; the better, the rarer. */
function roll(place: number, rolls: Rolls): number {
  const keys = keysOf(place);
  const key = keys[rolls.index(keys.length)];
  // The odds add up to 100. A draw of 70 goes to 30, then 2, then below zero at the third entry,
  // which is quality 2.
  let at = rolls.roll(QUALITIES.reduce((sum, { odds }) => sum + odds, 0));
  const quality = QUALITIES.findIndex(({ odds }) => {
    at -= odds;
    return at < 0;
  });
  return Number(enchantRolls.find(({ t3, qt }) => t3 === key && qt === Math.max(quality, 0))?.tid);
}

/**
 * Changes the record without telling the client, so callers follow it with suits.change. An id
 * that stands for no roll leaves the place as it was.
 */
function setEnchantment(player: Player, part: number, place: number, id: number): void {
  const held = rollOf(id);
  if (!held) return;
  const { immorEnchantInfo } = suits(player);
  immorEnchantInfo[part] = { ...immorEnchantInfo[part], [place]: held };
}

export default defineWorld({
  requests: {
    // Merging and steps answer the same request, so their handlers can't both be spread in here;
    // the kind picks the book. A step before its module is open is dropped without an answer.
    [Ask.sendImmorStep]: (player, kind, part) => {
      if (kind !== STEP) merging.requests[Ask.sendImmorStep](player, kind, part);
      else if (isOpen(player, 1)) steps.requests[Ask.sendImmorStep](player, kind, part);
    },
    ...stepMaster.requests,

    /** Rolls until the place has what was asked for, or the stones are gone. */
    [Ask.sendImmorEnchantOneKey]: (player, part, place, count, goal) => {
      const [chosen, at] = [whole(part, 1, IMMORTAL_PARTS.length), whole(place, 1, PLACES.length)];
      // The least of what was asked and what the stones pay for. At one stone a roll, 50 asked
      // with 30 held makes 30.
      const most = Math.min(
        whole(count, 1, Math.max(...ROLLS)),
        Math.floor(held(player, StaticData.ENCHANT_STONE) / STONES),
      );
      if (!most || !isOpen(player, 2)) return player.notice('public015');
      const { quality, type } = record(goal);
      const wanted = { quality: whole(quality), type: type ? text(type) : undefined };
      const rolls = seededRandom(luck(player).seed || player.id);
      const enchantList: number[] = [];
      let enchantSussce = false;
      // Stops at the first roll that meets the goal, so a winner is the last in the list.
      while (enchantList.length < most && !enchantSussce) {
        const id = roll(at, rolls);
        enchantList.push(id);
        const enchantment = rollOf(id);
        enchantSussce = !!enchantment && meets(enchantment, wanted);
      }
      // Kept for the next request, which goes on from here instead of repeating the same rolls.
      luck(player).seed = rolls.seed;
      if (!pay(player, { tid: StaticData.ENCHANT_STONE, count: STONES * enchantList.length })) return;
      const { immorEnchantInfo } = suits(player);
      const last = enchantList.at(-1) ?? 0;
      // Whoever misses the goal keeps what is better than the last roll.
      const kept = immorEnchantInfo[chosen]?.[at]?.qt ?? -1;
      // An empty place counts as -1 and takes any roll. Without the goal, quality 3 gives way to
      // another 3 but not to a 2; a roll that meets the goal goes in whatever was there.
      if (enchantSussce || (rollOf(last)?.qt ?? 0) >= kept) setEnchantment(player, chosen, at, last);
      suits.change(player, {
        immorEnchantInfo,
        enchantCap: enchantmentsGive(player).cap,
        enchantSussce,
        enchantList,
      });
      // Comes after the place is set, because the attributes are summed from the record.
      tellAttributes(player);
    },
  },

  attributes: (player) => {
    const sum: Record<string, number> = {};
    const all = [merging, steps, stepMaster].map((book) => book.attributes(player));
    // Books and enchantments can give the same attribute, so values are added by key and not
    // overwritten.
    for (const given of [...all, enchantmentsGive(player)])
      for (const [key, value] of Object.entries(given)) sum[key] = (sum[key] ?? 0) + value;
    return sum;
  },

  measures: {
    [Measure.IMMORTAL_SUIT]: (player) =>
      Object.values(suits(player).immorGradeinfo).reduce((sum, grade) => sum + grade, 0),
  },

  claimed: {
    // Whoever is to merge next shall not have to wait for the silk.
    turnup: (player, { tid }) => {
      // The silk comes with the task numbered just before the lesson.
      if (tid === lessonTask.immortalSuit - 1) give(player, { tid: CLOUD_SILK, count: LESSON_SILK });
    },
  },

  drops: [
    { goods: [CLOUD_SILK], from: StaticData.IMMORTAL_SUIT, boss: 100 },
    { goods: [HEAVEN_DEW], from: StaticData.IMMORTAL_SUIT, boss: 60 },
    { goods: [StaticData.ENCHANT_STONE], from: StaticData.IMMORTAL_SUIT, boss: 100, count: 2 },
  ],

  grown: (player) => {
    if (role(player).chapter < StaticData.IMMORTAL_SUIT) return;
    merging.grown(player, undefined, eagerShare(player));
    if (isOpen(player, 1)) {
      steps.grown(player, undefined, eagerShare(player));
      // After the parts, because the step master waits for them.
      stepMaster.grown(player);
    }
    if (!isOpen(player, 2)) return;
    // Seeded by the chapter, so that the same start gives the same enchantments.
    const rolls = seededRandom(role(player).chapter);
    // A journey of 0.25 has the root 0.5 and enchants 5 of the 10 parts.
    const enchanted = Math.round(IMMORTAL_PARTS.length * Math.sqrt(journey(player)));
    for (const part of IMMORTAL_PARTS.slice(0, enchanted))
      for (const place of PLACES) setEnchantment(player, part, place, roll(place, rolls));
    suits.change(player, { enchantCap: enchantmentsGive(player).cap });
  },
});
