/*
 * Builds the server side of three fairs that share one timetable and one scheme of prizes. Two of
 * them go through ranked, which ties a draw to two races: the draw ranks its players, and the area
 * race works on that ranking to order whole servers. The third is a plain draw without a contest.
 * Each ranked fair also brings two extra activities that show what the places pay, and in the end
 * all three are joined into one world.
 */
import type { Activity } from '#activities/Activity';
import type { DrawRules } from '#activities/draws/DrawRules';
import type { RankKey } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { drawActivity } from '#server/core/drawActivity';
import type { Prize } from '#server/core/drawBook';
import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld, type WorldFeature } from '#server/defineWorld';
import {
  autumn,
  autumnAreas,
  autumnPlayers,
  mill,
  spring,
  springAreas,
  springPlayers,
} from './activities.ts';
import { areaRace } from './areas.ts';
import { letters } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** The fair is there every second week. */
const runs = { days: 5, every: 14, first: 9, shown: 1 };
/** Its number among the festivals, and so the points that come with each draw. */
const gift = `${Known.TIPS_GOODS_102401601},6`;

/**
 * Used for both races and for the number of prize records, so that the places with a prize are
 * also the ones listed.
 */
const PLACES = 10;
/** The points from which on players and servers are ranked. */
const LEAST = { players: 100, areas: 50 };

interface Stall {
  row: Activity & { draw: DrawRules };
  name: 'autumn' | 'spring' | 'mill';
  banner: string;
  sort: number;
  prizes: readonly Prize[];
}

/**
 * The keys of the texts are derived from the name: a stall called mill needs season_mill and
 * season_mill_rules.
 */
const definition = ({ name, banner, sort }: Stall) => ({
  name,
  runs,
  gift,
  sort,
  backbanner: banner,
  describe: `season_${name}` as const,
  detail: `season_${name}_rules` as const,
});

/** A draw for which players race each other, and servers do. */
function ranked(
  stall: Stall,
  { players, areas, rank }: { players: Activity; areas: Activity; rank: RankKey },
): WorldFeature {
  // Tickets would come when the fair is over.
  const prizeOf = (place: number) => `${TID_JADE_ID},${660 - 60 * place}|${ENCHANT_STONE},${24 - 2 * place}`;
  // Place 1 brings 100 of each and place 10 brings 10; an eleventh would fall to 0, so PLACES
  // can't grow without a new formula.
  const areaPrize = (place: number) =>
    `${TID_JADE_ID},${110 - 10 * place}|${TID_GOODS_2},${110 - 10 * place}`;
  const { world, contest, book } = drawActivity(stall.row, {
    ...definition(stall),
    prizes: stall.prizes,
    contest: {
      places: PLACES,
      least: LEAST.players,
      letter: letters.players,
      prize: prizeOf,
      // The draw and the race refer to each other. This works because race is read only when the
      // function is called, after both constants are set.
      settled: (player, run) => race.settled(player, run),
    },
  });
  const race = areaRace({
    players: (player, run) => contest!.ranking(player, run),
    run: (player) => {
      // The run of the draw includes the days on which it is only shown; the race has to end
      // before them, here one day earlier.
      const { start, end } = player.game.calendar.run(book.name, player.opened);
      return { start, end: end - runs.shown * DAY_SECONDS };
    },
    places: PLACES,
    least: LEAST.areas,
    prize: areaPrize,
    letter: letters.areas,
  });
  /** What the places bring stands in records of its own. */
  const prizes = (row: Activity, who: string, prize: (place: number) => string) =>
    activityBook(row, {
      name: `${stall.name}_${who}`,
      runs,
      p3: 0,
      describe: `season_${stall.name as 'autumn' | 'spring'}_ranks`,
      bags: Array.from({ length: PLACES }, (_, place) => ({ goods: prize(place + 1), need: Infinity })),
      // With a need of Infinity no score reaches these bags. They are there to be looked at, and a
      // claim is answered with a notice alone.
      claim: ({ player }) => player.notice('406'),
    });
  return {
    ...world,
    activities: [
      ...(world.activities ?? []),
      prizes(players, 'players', prizeOf),
      prizes(areas, 'areas', areaPrize),
    ],
    rankings: { ...world.rankings, [rank]: race.ranking },
  };
}

/** Twelve prizes, of which the first and the seventh are great. One draw is worth about what it costs. */
const usual = (ticket: number, share = 1): Prize[] => [
  { goods: `${TID_STAR_1},5`, weight: share, great: true },
  { goods: `${TID_GOODS_2},18`, weight: 18 },
  { goods: `${Known.IMM_41},3`, weight: 12 },
  { goods: `${TID_GOLD_ID},18000`, weight: 14 },
  { goods: `${ENCHANT_STONE},2`, weight: 6 },
  { goods: `${Known.IMM_45},2`, weight: 12 },
  { goods: `${EUQIP_EVO},4`, weight: share, great: true },
  { goods: `${TID_GOODS_1},10`, weight: 14 },
  { goods: `${Known.TID_FASHION_ID},5`, weight: 12 },
  { goods: `${ticket},2`, weight: 3 },
  { goods: `${Known.JI_STORE},4`, weight: 10 },
  { goods: `${Known.TID_MOUNT},5`, weight: 12 },
];

const autumnWorld = ranked(
  { row: autumn, name: 'autumn', banner: 'oak-leaf', sort: 1, prizes: usual(Known.TID_304201601) },
  { players: autumnPlayers, areas: autumnAreas, rank: RankType.yuanbao_area_rank },
);

/**
 * The share of 0.8 is the weight of each great prize: 0.8 out of 114.6 here, against 1 out of 115
 * in autumn.
 */
const springWorld = ranked(
  { row: spring, name: 'spring', banner: 'cherry', sort: 2, prizes: usual(Known.TID_303901601, 0.8) },
  { players: springPlayers, areas: springAreas, rank: RankType.xianyu_area_rank },
);

const millStall: Stall = {
  row: mill,
  name: 'mill',
  banner: 'wheat',
  sort: 3,
  prizes: usual(Known.TID_GOODS_13, 0.6),
};
/**
 * Without a contest there is no ranking to add, so the world of the draw is used as it comes.
 */
const { world: millWorld } = drawActivity(mill, { ...definition(millStall), prizes: millStall.prizes });

export default defineWorld(joinWorlds(autumnWorld, springWorld, millWorld));
