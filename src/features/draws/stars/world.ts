/*
 * Runs the star houses on the server as four activities that share one calendar: the draws, the
 * player's own goals, the goals of the realm and the star shop. A draw goes through one of two
 * draw books, which counts houses and stars for the player, then adds the houses to the realm and
 * tells everybody online there. The size of the town is the players' houses plus one for every 600
 * seconds of the run. Login and a new day send the current numbers again.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { drawBook } from '#server/core/drawBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { starShop, starTasks, starTown, townTasks } from './activities.ts';
import { BRICK, GOLDEN_PRICE, House, lights } from './goods.ts';
import { finds, LEVELS, ownGoals, PREVIEW, townGoals, treasures } from './sample.ts';

const { thestarsPerson, thestarsServer } = Incoming.TheStarsMsgProxy;

/**
 * Used by all four activities, so that they begin and end together.
 */
const runs = { days: 5, every: 21, first: 8, shown: 1 };
const OVER = 's4';
/** Bricks that lie there on the first day. */
const FIRST_BRICKS = 2;
/** Seconds in which the others build a house. */
const PACE = 600;

/** `act`: p1 houses, p2 stars, p3 whether the first bricks were found. */
const town = activityBook(starTown, {
  name: 'stars',
  runs,
  describe: 'star_town',
  detail: 'star_town_rules',
  backbanner: 'star-formation',
  sort: 1,
  p4: String(PREVIEW),
  bags: [{ need: Number.MAX_SAFE_INTEGER }],
  // The options come from the client, so they are narrowed down: anything but the golden type
  // means a plain house, and any count but 10 means one.
  claim: ({ player, options }) => {
    const { type, count } = record(options ?? {});
    if (!town.isRunning(player)) player.notice(OVER);
    else books[type === House.GOLDEN ? 1 : 0].draw(player, whole(count ?? 1) === 10 ? 10 : 1);
  },
});
const own = activityBook(starTasks, {
  name: 'starTasks',
  runs,
  describe: 'star_tasks',
  backbanner: 'house',
  sort: 2,
  bags: ownGoals,
});
const together = activityBook(townTasks, {
  name: 'starTown',
  runs,
  describe: 'star_together',
  backbanner: 'pagoda',
  sort: 3,
  bags: townGoals.map((goal) => ({ ...goal, progress: grown })),
  // The others go on building while somebody is away.
  ripens: true,
});
const shop = activityBook(starShop, {
  name: 'starShop',
  runs,
  describe: 'star_shop',
  backbanner: 'stars',
  sort: 4,
  p1: LEVELS,
  bags: treasures,
  // The treasures are sorted by level, so the first one not taken tells the level. With the first
  // four taken it is the fifth, hence "2"; with all taken it stays at "5".
  own: (_player, { taken }) => {
    const open = treasures.find((_, place) => !taken[place]);
    return { p2: String(open?.conditions[0].value ?? LEVELS) };
  },
});

/** Houses of the players of a realm in a run, and in the one before. */
const built = slice('starTown', () => ({ start: 0, houses: 0, before: { start: 0, houses: 0 } }));

/**
 * The first house of a new run moves the old count to before and starts again at 0, so the final
 * size of the last run can still be read.
 */
function build(player: Player, houses: number): void {
  const { start } = together.state(player);
  const realm = built(player.realm);
  if (realm.start !== start) {
    const before = { start: realm.start, houses: realm.houses };
    Object.assign(realm, { start, houses: 0, before });
  }
  realm.houses += houses;
}

/** Those of the player's run, in which others build, too. */
function housesOf(player: Player): number {
  const { start, end } = together.state(player);
  const realm = built.seen(player.realm);
  // Finds the run by its start, in the current count or the one before; if neither fits, no player
  // has built in it and the count is 0.
  const own = [realm, realm.before].find((run) => run?.start === start)?.houses ?? 0;
  const until = Math.min(player.game.clock.second(), end);
  // The clock is capped at the end of the run. After 3599 seconds the others have built 5 houses,
  // after 3600 it is 6.
  return own + Math.max(0, Math.floor((until - start) / PACE));
}

/** How far the town is: as the player has seen it, and once nobody builds any more, as it stood in the end. */
function grown(player: Player): number {
  // During the run this is the number that tellTown stored last, so the goals agree with what was
  // sent. Afterwards it is counted anew, which also covers those who were offline at the end.
  const { act, end } = together.state(player);
  return player.game.clock.second() > end ? housesOf(player) : (act.p1 ?? 0);
}

/**
 * Stores the number before sending it, because the goals of the town read their progress from
 * there.
 */
function tellTown(player: Player): void {
  if (!town.isShown(player)) return;
  const houses = housesOf(player);
  together.change(player, ({ act }) => {
    act.p1 = houses;
  });
  player.send(thestarsServer, { houses });
}

/**
 * Follows the order of House, and claim picks by position: 0 has to be the plain kind and 1 the
 * golden one.
 */
const books = Object.values(House).map((kind) =>
  drawBook({
    name: `starHouse${kind}`,
    prizes: () => finds[kind],
    price: (_player, count) =>
      kind === House.PLAIN ? `${BRICK},${count}` : `${StaticData.TID_JADE_ID},${GOLDEN_PRICE * count}`,
    // The realm's count is raised before anybody is told, otherwise the message would lack the new
    // houses. One draw of ten counts as 10 houses and ten times the stars of its kind.
    taken: (player, { length }) => {
      town.change(player, ({ act }) => {
        act.p1 = (act.p1 ?? 0) + length;
        act.p2 = (act.p2 ?? 0) + length * lights[kind];
      });
      own.earn(player, length);
      shop.earn(player, length * lights[kind]);
      build(player, length);
      for (const one of player.game.players.online()) if (one.realm === player.realm) tellTown(one);
    },
    // Sends the player's totals together with what was found, one entry for each place drawn.
    won: (player, places) => {
      tellOwn(player, { found: places.map((place) => amountsOf(finds[kind][place].goods)[0]) });
    },
  }),
);

function tellOwn(player: Player, news: object = {}): void {
  const { p1: houses = 0, p2: stars = 0 } = town.state(player).act;
  player.send(thestarsPerson, { houses, stars, ...news });
}

/**
 * Runs at each login and each new day, so p3 has to be set for the first bricks to be given only
 * once.
 */
function begin(player: Player): void {
  tellOwn(player);
  tellTown(player);
  if (!town.isRunning(player) || town.state(player).act.p3) return;
  town.change(player, ({ act }) => {
    act.p3 = 1;
  });
  give(player, `${BRICK},${FIRST_BRICKS}`);
}

export default defineWorld({
  activities: [town, own, together, shop],
  newDay: begin,
  /** The town grows all day, and opens gifts for everybody. */
  setup: (game) => {
    // Keeps pace with the houses of the others, so that players online see the town grow without
    // building.
    game.clock.every(PACE * 1000, () => game.players.online().forEach(tellTown));
  },
  login: { counters: begin },
  deeds: bossFinds({
    name: 'starBricks',
    every: 1,
    goods: `${BRICK},1`,
    isOn: (player) => town.isRunning(player),
  }),
});
