/*
 * Runs the server side of the basket and of the triggered boxes. The basket offers five large eggs
 * and three small ones per stage, and its state holds which places were taken and, in act.p1, the
 * last stage hatched. From these two, hatched and broken decide which eggs are open. Boxes are
 * kept by the deed that triggers them, and deeds hands each deed to its box.
 */
import { amountsOf } from '#core/goods/enough';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { mascots, triggerBox } from './activities.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;

/** How many small eggs each mascot needs, and what it brings. */
const EGGS: readonly (readonly [eggs: number, goods: string])[] = [
  [1, `${TID_GOODS_2},15|${IMM_41},3`],
  [2, `${IMM_43},4|${IMM_47},4|${TID_JADE_ID},30`],
  [4, `${ENCHANT_STONE},3|${TID_GOODS_1},20|${TID_JADE_ID},80`],
  [7, `${TID_STAR_1},3|${EUQIP_EVO},2|500100003,2`],
  [10, `${TID_STAR_1},8|${EUQIP_EVO},5|500100004,4`],
];

/** The small ones of a stage, by what they cost. */
const SMALL = {
  0: `${TID_GOODS_2},5|${TID_GOODS_1},3`,
  6: `${TID_JADE_ID},90|${IMM_43},3|${IMM_45},3`,
  30: `${TID_JADE_ID},400|${TID_STAR_1},2|${ENCHANT_STONE},2`,
};
/**
 * The order gives the places within a stage, with the free egg first.
 */
const PRICES = [0, 6, 30] as const;
/** Out of reach for now. */
const NEVER = 99_999;

const basket: ActivityBook = activityBook(mascots, {
  name: 'mascot',
  runs: { days: 3, every: 14, first: 9 },
  describe: 'mascot',
  backbanner: 'nest',
  // The order is part of the state: large eggs take places 0 to 4, small ones 5 to 19, three for
  // each stage. Putting a bag in between would shift what players have already taken.
  bags: (player) => [...EGGS.map((_, place) => eggAt(player, place)), ...smallEggs(player)],
  // Those for which enough small eggs were broken hatch also when nobody looks.
  owes: (player) =>
    EGGS.slice(hatched(player)).flatMap(([eggs, goods]) => (broken(player) >= eggs ? amountsOf(goods) : [])),
  // The last mascot that has hatched.
  taken: ({ player, place }) => {
    // Small eggs are taken too, but they do not move the stage.
    if (place >= EGGS.length) return;
    basket.change(player, ({ act }) => {
      act.p1 = place + 1;
    });
  },
});

const hatched = (player: Player) => basket.state(player).act.p1 ?? 0;

/**
 * Counts over all stages, so the numbers in EGGS are running totals. Free eggs alone make 1, 2 and
 * 3 by the third stage, where 4 are needed: that mascot takes at least one paid egg.
 */
function broken(player: Player): number {
  const { taken } = basket.state(player);
  return Object.keys(taken).filter((place) => Number(place) >= EGGS.length).length;
}

function eggAt(player: Player, place: number): BagOffer {
  const [eggs, goods] = EGGS[place];
  // The owl at place 1 needs the hen hatched and two eggs broken. Many broken eggs do not let a
  // stage be skipped.
  const isReady = hatched(player) >= place && broken(player) >= eggs;
  return {
    goods,
    need: isReady ? 0 : NEVER,
    conditions: [{ value: 0, p1: place + 1, p2: 1, p3: eggs }],
  };
}

function smallEggs(player: Player): BagOffer[] {
  return EGGS.flatMap((_, place) => {
    // The same rule as isRevealed: place 1 is stage 2 and opens with p1 at 1. Without p2 in its
    // conditions, a bag counts as a small egg.
    const isOpen = hatched(player) >= place;
    return PRICES.map((price) => ({
      price,
      goods: SMALL[price],
      allowed: () => isOpen,
      need: isOpen ? 0 : NEVER,
      conditions: [{ value: price, p1: place + 1 }],
    }));
  });
}

// Boxes that a deed triggers, once a day

const LASTS = 2 * 3600;
/** Open as soon as it is triggered. */
const TRIGGERED = '5,1';

/**
 * LASTS goes in twice: p3 is what endOf counts with in the game, lasts is for the server book. The
 * place also shifts the run, so box 1 starts on day 9 and box 2 on day 10.
 */
const box = (place: number, name: 'victor' | 'smith', backbanner: string, price: number, goods: string) =>
  activityBook(triggerBox, {
    place,
    name: `trigger_${name}`,
    describe: `trigger_${name}`,
    backbanner,
    p1: 0,
    p3: LASTS,
    lasts: LASTS,
    p4: TRIGGERED,
    runs: { days: 1, every: 7, first: 8 + place },
    bags: [{ price, goods, conditions: [{ value: price, p7: `trigger_${name}` }] }],
  });

const boxes: Record<number, ActivityBook | undefined> = {
  [Deed.CHAPTER_BOSS]: box(1, 'victor', 'strongbox', 6, `${TID_JADE_ID},120|500100003,1`),
  [Deed.STRENGTHEN]: box(2, 'smith', 'anvil', 12, `${TID_JADE_ID},240|${ENCHANT_STONE},3`),
};

export default defineWorld({
  activities: [basket, ...Object.values(boxes).filter((book) => !!book)],
  // A deed without a box does nothing.
  deeds: (player, kind) => boxes[kind]?.trigger(player),
});
