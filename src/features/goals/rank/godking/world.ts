/*
 * Runs the contest on the sample server. Kills and boss deeds earn points, made-up rivals fill the
 * board, and settling is hooked to both login and the new day.
 */
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { contest } from '#server/core/contest';
import { Deed, isBossDeed } from '#server/core/deed';
import { defineWorld } from '#server/defineWorld';
import { godkingRank } from './activity.ts';
import { GOD_KING } from './key.ts';
import { letter } from './sample.ts';

const PLACES = 20;
/** What a place asks for, and what the strongest of the made-up players have in the end. */
const LEAST = 300;
const BEST = 9000;
const BOSS_WORTH = 10;

const book = activityBook(godkingRank, {
  runs: { every: 7, days: 4, first: 9 },
  p5: LEAST,
  describe: 'godking_title',
  detail: 'godking_detail',
  bags: [],
});

/**
 * Place 1 brings 550, 4 and 210 of the three goods, place 11 brings 50, 1 and 110. Without the cut
 * after 10 the first amount would be 0 at place 12.
 */
const prizeOf = (place: number) =>
  `${StaticData.TID_JADE_ID},${place > 10 ? 50 : 600 - 50 * place}|500100004,${place > 3 ? 1 : 5 - place}|${StaticData.TID_GOODS_2},${220 - 10 * place}`;

const throne = contest({
  name: 'godKing',
  book,
  // At a strength of 0.5 and a share of 0.5 a rival has 9000 * 0.5 * 0.25 = 1125.
  rivals: ({ strength }, share) => BEST * share * strength ** 2,
  places: PLACES,
  need: () => LEAST,
  prize: prizeOf,
  letter,
});

export default defineWorld({
  activities: [book],
  login: { counters: throne.settle },
  newDay: throne.settle,
  // A kill counts 1 and a boss deed 10, so three boss deeds earn 30. Other deeds earn nothing.
  deeds: (player, kind, count) => {
    if (kind === Deed.KILL) throne.earn(player, count);
    else if (isBossDeed(kind)) throne.earn(player, BOSS_WORTH * count);
  },
  rankings: { [GOD_KING]: throne.board },
});
