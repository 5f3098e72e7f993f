/*
 * Runs the server's side of both activities. The fans' gift goes out by mail as soon as the
 * platform vouches for the player, while the survey is paid through a claim that carries the
 * answers.
 */
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { sendMail } from '#server/core/mailBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { vouches } from '#server/platform/vouched';
import { record, text } from '#server/values';
import { fansReward, talkPlanning } from './activities.ts';
import { letter } from './letter.ts';

const { TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_GOODS_2: PILLS } = StaticData;

const GIFT = `${JADE},50|${PILLS},10|${GOLD},20000`;
const THANKS = `${JADE},30|${PILLS},5`;

// Only the platform knows who follows the page.

const friends = slice('friendsOfThePage', () => ({ isPaid: false }));

/**
 * Progress stays at 0 against a need of 1, so playing never fulfils the bag; thank marks it as
 * taken instead.
 */
const fans = activityBook(fansReward, {
  name: 'fans',
  runs: { days: 7, every: 28, first: 10 },
  describe: 'fans_title',
  detail: 'fans2',
  bags: [{ goods: GIFT, need: 1, progress: () => 0 }],
});

/**
 * Runs on login and when something is vouched, so it must bear repeated calls. isPaid is kept per
 * player and not per run, and nothing here resets it: a later run sends no second gift.
 */
function thank(player: Player): void {
  const own = friends(player);
  if (own.isPaid || !fans.isRunning(player) || !vouches(player, 'getIsFocus')) return;
  own.isPaid = true;
  fans.change(player, ({ taken }) => {
    taken[0] = 1;
  });
  sendMail(player, { ...letter, goods: GIFT });
}

// What players write is kept with them, for those who plan.

const QUESTIONS = ['survey_most', 'survey_least', 'survey_next'];
const MOST_WORDS = 500;
const LEAST_WORDS = 10;

const plans = slice('plans', () => ({ answers: [] as string[] }));

/**
 * Only the first bag has goods. The others exist to carry a question, and their need is out of
 * reach so that they can't be claimed.
 */
const survey = activityBook(talkPlanning, {
  name: 'survey',
  runs: { days: 4, every: 28, first: 20 },
  describe: 'talkPlannig_1',
  detail: 'survey_story',
  bags: QUESTIONS.map((desc, index) => ({
    ...(index ? { need: Number.MAX_SAFE_INTEGER } : { goods: THANKS }),
    conditions: [{ value: 0, p8: JSON.stringify({ desc }) }],
  })),
  claim: (claim, book) => {
    const { player, options } = claim;
    const given = record(options ?? {});
    // A missing answer becomes '' and fails the length check like a short one.
    const answers = QUESTIONS.map((_, index) => text(given[index + 1] ?? '', MOST_WORDS).trim());
    if (answers.some(({ length }) => length < LEAST_WORDS)) player.notice('feed_back_6');
    else {
      // Must come before takeUsual, while taken[0] still tells whether this is the first claim.
      // Later claims leave the stored answers alone.
      if (!book.state(player).taken[0]) plans(player).answers = answers;
      book.takeUsual({ ...claim, count: 1 });
    }
  },
});

export default defineWorld({
  activities: [fans, survey],
  vouched: thank,
  login: { counters: thank },
});
