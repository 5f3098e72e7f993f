/*
 * Runs the server's side of the egg event. Five activity books share one calendar: eggs, awards,
 * packs, hammers and the treasury. A blow goes from the egg book's claim to the draw book of its
 * metal, which adds blows, shells and contest points; shells are then spent in the treasury, floor
 * by floor. The player's blows, shells, floor and purchases live in one slice, read through nestOf
 * so that a new run starts empty. After a change the client is told the new state by the tell
 * functions.
 */
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { type ActivityBook, activityBook, type Claim } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { Deed } from '#server/core/deed';
import { drawBook } from '#server/core/drawBook';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { eggAwards, eggHammers, eggPacks, eggTreasury, goldEggs } from './activities.ts';
import { letter } from './notices.ts';
import { awards, eggs, FLOORS, HAMMERS, PREVIEW, treasury } from './sample.ts';

const { goldEggsInfo, shellEggsInfo } = Incoming.GoldEggsMsgProxy;

/**
 * A run starts on day 2 and lasts 4 days, through day 5; the next one starts 14 days after it, on
 * day 16.
 */
const runs = { days: 4, every: 14, first: 2 };
/**
 * Keys of the texts that tell a player why a claim was refused.
 */
const OVER = 's4';
const UNREACHED = 'funny2';
const SOLD_OUT = 'goldEggs20';
const LACKING = 'goldEggs19';
/**
 * A need that no count gets to, for bags whose claims are decided by the functions here instead.
 */
const UNREACHABLE = Number.MAX_SAFE_INTEGER;
const BIG = 2;

/** The player's part in the present run. */
const nest = slice('goldEggs', () => ({
  start: 0,
  /** Blows by the metals, counted from 1. */
  blows: {} as Record<number, number>,
  shells: 0,
  floor: 0,
  bought: {} as Record<number, number>,
}));

/**
 * Use this rather than the slice itself, which may still hold the last run. What it returns is the
 * stored object, so callers change the player's state by writing to it.
 */
function nestOf(player: Player) {
  const own = nest(player);
  // All of its books run together, and this one waits until the shells of the last run are spent.
  const { start } = treasuryBook.state(player);
  // The first call in a new run clears everything at once. The object is kept and only its fields
  // are replaced, since the slice holds on to it.
  if (own.start !== start) Object.assign(own, { start, blows: {}, shells: 0, floor: 0, bought: {} });
  return own;
}

const eggBook: ActivityBook = activityBook(goldEggs, {
  name: 'goldEggs',
  runs,
  describe: 'egg_title',
  backbanner: 'nest',
  p4: String(PREVIEW),
  bags: HAMMERS.map((hammer, index) => {
    // Only the goods' ids go to the client, taken from the first three eggs of the metal.
    const [best, good, fair] = eggs[index].map(({ goods }) => amountsOf(goods)[0].tid);
    return {
      need: UNREACHABLE,
      conditions: [{ value: index + 1, p1: hammer, p2: best, p3: good, p4: fair }],
    };
  }),
  claim: ({ player, place, count }) => {
    // Place is the index of the hammer and so picks the draw book of the same metal. A count other
    // than 10 is played as a single blow.
    if (!eggBook.isRunning(player)) player.notice(OVER);
    else draws[place].draw(player, count === 10 ? 10 : 1);
  },
});

function isEarned(player: Player, place: number): boolean {
  const [{ value, p2 }] = awards[place].conditions;
  // A metal that was never struck has no entry and counts as 0, which is below the lowest
  // threshold of 1.
  return (nestOf(player).blows[value] ?? 0) >= p2;
}

const awardBook: ActivityBook = activityBook(eggAwards, {
  name: 'goldEggAwards',
  runs,
  describe: 'egg_award',
  bags: awards.map((award) => ({ ...award, need: UNREACHABLE })),
  // What was earned but not fetched. Awards already taken are left out, so nothing is paid twice.
  owes: (player) =>
    awards.flatMap(({ goods }, place) =>
      isEarned(player, place) && !awardBook.state(player).taken[place] ? amountsOf(goods) : [],
    ),
  claim: (claim, book) => {
    const { player, place } = claim;
    // Asked first, because a taken award is also an earned one and would otherwise be given again.
    // The count is set to 1 whatever the claim says.
    if (book.state(player).taken[place]) player.notice('public127');
    else if (!isEarned(player, place)) player.notice(UNREACHED);
    else book.take({ ...claim, count: 1 });
  },
});

/**
 * The first pack has no price: its value becomes 0 and it costs nothing. Worth is taken out of the
 * pack and travels as p1 in the conditions.
 */
const packBook = activityBook(eggPacks, {
  name: 'goldEggPacks',
  runs,
  describe: 'egg_packs_name',
  backbanner: 'anvil',
  bags: [
    { goods: `${HAMMERS[0]},1` },
    { goods: `${HAMMERS[0]},6|${StaticData.TID_JADE_ID},60`, price: 6, worth: 3, times: 3 },
    { goods: `${HAMMERS[1]},15|${StaticData.TID_JADE_ID},300`, price: 30, worth: 4, times: 3 },
    { goods: `${HAMMERS[2]},30|${StaticData.TID_JADE_ID},980`, price: 98, worth: 5, times: 2 },
  ].map(({ worth, ...pack }) => ({ ...pack, conditions: [{ value: pack.price ?? 0, p1: worth }] })),
  taken: ({ player }) => tellPacks(player),
});

/**
 * Two hammers for each step: gold for 2 bosses, platinum for 5, and diamond for both 10 and 20,
 * because the index stops at 2.
 */
const bosses = [2, 5, 10, 20];
const hammerBook = activityBook(eggHammers, {
  name: 'goldEggHammers',
  // Those that nobody has fetched come by mail while there is still an egg to smash.
  runs: { ...runs, days: runs.days - 1 },
  describe: 'egg_hammers_name',
  backbanner: 'hammer',
  // The lines are joined in the order of the bags and put into the player's own language.
  own: (player) => ({ p4: inTongueOf(player, bosses.map((need) => `Beat ${need} bosses`).join('|')) }),
  counts: [Deed.BOSS],
  bags: bosses.map((need, index) => ({ need, goods: `${HAMMERS[Math.min(index, 2)]},2` })),
});

/**
 * Here owes does more than list: spendShells takes the shells and records the purchases as it
 * goes. A second call finds nothing left to buy and returns an empty list.
 */
const treasuryBook: ActivityBook = activityBook(eggTreasury, {
  name: 'goldEggTreasury',
  runs,
  describe: 'egg_tower_name',
  backbanner: 'pagoda',
  bags: treasury.map((bag) => ({ ...bag, need: UNREACHABLE })),
  // Nobody loses shells: they are spent for whoever hasn't.
  owes: spendShells,
  claim: buyTreasure,
});

const isBig = ({ conditions: [{ p1 }] }: (typeof treasury)[number]) => p1 === BIG;

/** Why the player doesn't get that treasure now. A floor's great prize is free once all else there is sold. */
function refusalOf(player: Player, place: number): TextKey | undefined {
  // The checks go from floor to stock to rank to price, and the first that fails names the reason.
  // Floor counts from 0 but the bags' value from 1, hence the + 1.
  const { floor, shells, bought } = nestOf(player);
  const bag = treasury[place];
  const isHere = ({ conditions: [{ value }] }: typeof bag) => value === floor + 1;
  const isLeft = ({ conditions: [{ p2 }] }: typeof bag, at: number) => p2 > (bought[at] ?? 0);
  if (!isHere(bag)) return OVER;
  if (!isLeft(bag, place)) return SOLD_OUT;
  // With limits of 2, 2 and 1 and purchases of 2, 2 and 0, one ware is still left and the great
  // prize stays closed.
  if (isBig(bag) && treasury.some((one, at) => isHere(one) && !isBig(one) && isLeft(one, at)))
    return UNREACHED;
  return shells < priceOf(bag) ? LACKING : undefined;
}

/**
 * Great prizes have no p3 and cost 0, so they pass the price check even with no shells at all.
 */
const priceOf = ({ conditions: [condition] }: (typeof treasury)[number]): number =>
  'p3' in condition ? condition.p3 : 0;

/**
 * Checks nothing itself: ask refusalOf first, or the shells can fall below zero.
 */
function takeTreasure(player: Player, place: number): Amount[] {
  const own = nestOf(player);
  const bag = treasury[place];
  own.shells -= priceOf(bag);
  own.bought[place] = (own.bought[place] ?? 0) + 1;
  // The great prize opens the next floor. On the last one the floor stays, so its bags are found
  // sold out from then on.
  if (isBig(bag) && own.floor < FLOORS - 1) own.floor++;
  return amountsOf(bag.goods);
}

/** Buys whatever the shells are enough for, from floor to floor. */
function spendShells(player: Player): Amount[] {
  // Takes the first treasure in the table's order that isn't refused, not the dearest. With 4
  // shells on a fresh third floor it buys one ware for 3, and the last shell buys nothing.
  const place = treasury.findIndex((_, index) => !refusalOf(player, index));
  // The purchase has to come before the next round, which then sees fewer shells and perhaps a new
  // floor. It ends when all is refused, after 30 purchases at the latest.
  return place < 0 ? [] : [...takeTreasure(player, place), ...spendShells(player)];
}

function buyTreasure({ player, place }: Claim): void {
  // Once the run is over nobody buys by hand; shells that are left go through spendShells.
  const refusal = treasuryBook.isRunning(player) ? refusalOf(player, place) : OVER;
  if (refusal) {
    player.notice(refusal);
    return;
  }
  // The shells are taken before the goods are given, and the client is told last, so it gets the
  // new numbers.
  give(player, takeTreasure(player, place), { show: true });
  tellEggs(player);
  tellTreasury(player);
}

/**
 * The first place gets 600 jade and 20 stones, the tenth 60 and 2, and the places from 11 to 30
 * the same as the tenth.
 */
const race = contest({
  name: 'goldEggs',
  book: eggBook,
  places: 30,
  letter,
  need: () => 10,
  prize: (place) =>
    // By then there is no egg left for a hammer.
    `${StaticData.TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${StaticData.ENCHANT_STONE},${place > 10 ? 2 : 22 - 2 * place}`,
});

/** An egg leaves as many shells, and brings as many points, as its metal is dear. */
const draws = eggs.map((prizes, index) =>
  drawBook({
    name: `goldEggs${index}`,
    prizes: () => prizes,
    price: (_player, count) => `${HAMMERS[index]},${count}`,
    // Ten diamond eggs add 10 blows, 30 shells and 30 points. The points must be earned before
    // tellEggs, whose message carries the score.
    taken: (player, { length }) => {
      const own = nestOf(player);
      const metal = index + 1;
      own.blows[metal] = (own.blows[metal] ?? 0) + length;
      own.shells += length * metal;
      race.earn(player, length * metal);
      tellEggs(player);
    },
    won: (player, places) =>
      player.send(shellEggsInfo, {
        list: places.map((place) => amountsOf(prizes[place].goods)[0]),
      }),
  }),
);

/**
 * Sends the blows of all metals struck so far together, because the client replaces its whole set
 * with them. The keys carry the book's id.
 */
function tellEggs(player: Player): void {
  const { blows, shells } = nestOf(player);
  const { id } = eggBook;
  player.send(goldEggsInfo, {
    type: goldEggs.type,
    ...Object.fromEntries(
      Object.entries(blows).map(([metal, count]) => [`goldEggHammer_${id}_${metal}`, count]),
    ),
    [`goldEggScore_${id}`]: race.score(player),
    [`goldEggShell_${id}`]: shells,
  });
}

function tellPacks(player: Player): void {
  player.send(goldEggsInfo, { type: eggPacks.type, ...packBook.state(player).taken });
}

/**
 * Purchases are stored by place, but the client knows bags by id, so the place is looked up in the
 * bag list. The floor goes out as counted here, from 0.
 */
function tellTreasury(player: Player): void {
  const { floor, bought } = nestOf(player);
  const { bagList = [] } = treasuryBook.record(player);
  player.send(goldEggsInfo, {
    type: eggTreasury.type,
    [`goldEggTreasureFloor_${treasuryBook.id}`]: floor,
    ...Object.fromEntries(
      Object.entries(bought).map(([place, count]) => [
        `goldEggTreasureGetCount_${bagList[Number(place)].id}`,
        count,
      ]),
    ),
  });
}

/**
 * Runs at login and on a new day. The contest is settled before the check, since its prizes are
 * due when the event is no longer shown.
 */
function begin(player: Player): void {
  race.settle(player);
  if (!eggBook.isShown(player)) return;
  tellEggs(player);
  tellTreasury(player);
}

export default defineWorld({
  activities: [eggBook, awardBook, packBook, hammerBook, treasuryBook],
  newDay: begin,
  login: { counters: begin },
  rankings: { [RankType.GOLD_EGG_RANK]: race.board },
});
