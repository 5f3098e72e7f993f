/*
 * Writes the cards of the journey on the server and keeps what they need. `travels` holds the
 * bosses beaten and the best places, fed by deeds and by each new day. `lookBack` runs at login,
 * on a new day and after a rise, and while the activity is shown it puts a fresh set of cards into
 * `p5`. The cards come from all features that contribute to `journeyCards`, and this one
 * contributes, too.
 */
import { rankingOf } from '#core/ranks/world';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { Deed, isBossDeed } from '#server/core/deed';
import { raisedAll } from '#server/core/growthBook';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { roadTrip } from './activity.ts';
import type { RoadCard } from './cards.ts';

/** The topics in the order in which they are told. Those that nobody knows anything of are left out. */
const TOPICS = [
  'create_role',
  'main_customs',
  'collection1',
  'collection2',
  'collection3',
  'collection4',
  'collection5',
  'collection6',
  'collection7',
  'rank_data1',
  'rank_data2',
  'family_data',
  'over',
];

/** What a player gathers: the fields of a card, each with its growth system and what is told of it. */
type Gathered = Record<string, readonly [master: number, told: 'owned' | 'best']>;

/**
 * The field names must be those that the text rules in `cards.ts` read for the same topic, or the
 * text lacks a value. `owned` and `best` choose which number of the growth system is told.
 */
const gatherings: Record<string, Gathered> = {
  collection1: {
    pet: [MasterType.PET_SKIN, 'owned'],
    sxian: [MasterType.PARTNER_SKIN, 'owned'],
    fire: [MasterType.FIRE_SKIN, 'owned'],
    sword: [MasterType.ZEDLING_SKIN, 'owned'],
  },
  collection2: {
    istep: [MasterType.MOUNT, 'best'],
    wstep: [MasterType.WING_SKIN, 'best'],
    cstep: [MasterType.FASHION, 'best'],
  },
  collection3: { sstep: [MasterType.SPIRIT_SKIN, 'best'], wrstep: [MasterType.SOUL_RING, 'best'] },
  collection4: { sguide: [MasterType.SOUL_GUIDE, 'best'], sbone: [MasterType.SOUL_BONE_GRADE, 'best'] },
  collection5: {
    fsoldier: [MasterType.KNIGHT_CARD, 'owned'],
    cavalry: [MasterType.BEAST, 'owned'],
    dtool: [MasterType.HALLOW, 'owned'],
    wwizard: [MasterType.MONSTER_COLLECTION_LEVEL, 'owned'],
  },
  collection6: {
    godcount: [MasterType.GOD_STEP, 'owned'],
    godacount: [MasterType.GOD_EQUIPMENT, 'owned'],
    stransformation: [MasterType.FLASH_COMPANION, 'owned'],
  },
};

/** Whoever has none of it is told nothing. */
function gathered(player: Player, type: string): object | undefined {
  const raised = Object.entries(gatherings[type]).map(([field, [master, told]]) => {
    const all = raisedAll(player, master);
    return { field, value: all[told], power: all.power };
  });
  // One value above zero is enough for the card. The others are then told as 0.
  if (!raised.some(({ value }) => value)) return undefined;
  const power = raised.reduce((sum, one) => sum + one.power, 0);
  const values = Object.fromEntries(raised.map(({ field, value }) => [field, value]));
  // The key of the summed power ends in the last character of the topic: `collection3` gives
  // `ctcap3`. This works for one digit only; a `collection10` would give `ctcap0`.
  return { ...values, [`ctcap${type.slice(-1)}`]: power };
}

/** What a road is told by that nobody else writes down. */
const travels = slice('journey', () => ({ bosses: 0, power: 0, chapters: 0 }));

const book = activityBook(roadTrip, {
  runs: { first: 30, days: 3, every: 30 },
  describe: 'journey_name',
  bags: [{ goods: `${StaticData.TID_JADE_ID},300|500100003,2|500100002,5`, isOwed: true }],
});

export default defineWorld({
  activities: [book],
  journeyCards: {
    ...Object.fromEntries(
      Object.keys(gatherings).map((type) => [type, (player: Player) => gathered(player, type)]),
    ),
    // The road begins on the day kept as `opened`, or on that of the creation if there is none.
    // Both times are in seconds, as the card expects.
    create_role: ({ record, game }) => ({
      ctime: record.opened ?? record.created,
      lday: game.clock.second(),
    }),
    main_customs: (player) => ({ chapter: role(player).chapter, kboss: travels(player).bosses }),
    rank_data1: (player) => ({ trank: travels(player).power }),
    rank_data2: (player) => ({ wrank: travels(player).chapters }),
    // An empty object still counts as known, so the closing card is told to everyone.
    over: () => ({}),
  },

  deeds: (player, kind, count) => {
    // Bosses are counted at all times, not just while the journey is shown, since they can't be
    // counted afterwards.
    if (isBossDeed(kind)) travels(player).bosses += count;
    if (kind === Deed.RISE) lookBack(player);
  },
  // Sets the count instead of adding to it: chapter 40 means 39 bosses, one for each chapter left
  // behind.
  grown: (player) => {
    travels(player).bosses = role(player).chapter - 1;
  },

  login: { tasks: lookBack },
  newDay: (player) => {
    // `lookBack` stops early while the journey isn't shown, so the places of such days have to be
    // kept here. On days when it is shown they are compared twice, which changes nothing.
    rememberPlaces(player);
    lookBack(player);
  },
});

function lookBack(player: Player): void {
  if (!book.isShown(player)) return;
  rememberPlaces(player);
  // The cards are built anew as a whole, so a topic that has become known in the meantime takes
  // its place in the order.
  book.change(player, ({ act }) => Object.assign(act, { p5: cardsOf(player) }));
}

/** The best ones count, on whatever day they were held. */
function rememberPlaces(player: Player): void {
  const own = travels(player);
  // A place of 0 means none, and must not win as the smallest number. From 12 and 7 comes 7, from
  // 0 and 12 comes 12, and from 12 and 0 it stays 12.
  const best = (before: number, type: string) => {
    const { place } = rankingOf(player, type);
    return before && place ? Math.min(before, place) : before || place;
  };
  own.power = best(own.power, RankType.cap);
  own.chapters = best(own.chapters, RankType.rank_main_chapter);
}

function cardsOf(player: Player): RoadCard[] {
  // If two features contribute the same topic, the later one replaces the earlier.
  const known = Object.assign({}, ...player.game.contributions('journeyCards'));
  return TOPICS.flatMap((type) => {
    // A topic is skipped if no feature contributes it or if its function returns nothing. One that
    // is contributed but not listed in `TOPICS` is never told.
    const pkg = known[type]?.(player);
    return pkg ? [{ type, pkg }] : [];
  });
}
