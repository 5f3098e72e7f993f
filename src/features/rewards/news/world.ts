/*
 * Plays the server's side of the road and the surveys. Requests come in with values of unknown
 * type, are checked against the player's chapter and grade, and change records kept for each
 * player, which are told to the client at login and after a change. Rewards taken and functions
 * announced are kept as bits, numbered by tid.
 */
import { Incoming, Outgoing } from '#core/tables/messages';
import { NumberUtil } from '#core/text/NumberUtil';
import { StringUtil } from '#core/text/StringUtil';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, text, whole } from '#server/values';
import { feedBack } from './activity.ts';
import { Opens } from './opens.ts';
import { PreviewRequest } from './PreviewMsgProxy.ts';
import { Survey } from './QuestionnaireVipMsgProxy.ts';

const functions = () => Object.values(templates.functiontemp ?? {});

const previews = mirror('previews', Incoming.PreviewMsgProxy.message96, () => ({
  /** Bits of 32 in each number: rewards taken, and functions announced. */
  open: [] as number[],
  broad: [] as number[],
}));

/** What was answered: the questionnaire (1), and the questions of the feedback (3). */
const surveys = mirror('surveys', Incoming.QuestionnaireVipMsgProxy.questionVipUpdate, () => ({
  s_1: 0,
  s_3: 0,
}));
const opinions = slice('opinions', () => ({
  questionnaire: null as { grade: number; words: string } | null,
  feedback: [] as string[][],
}));
const MOST_WORDS = 500;
const MOST_QUESTIONS = 20;

export default defineWorld({
  activities: [
    activityBook(feedBack, {
      // Who has only just arrived has nothing to say yet.
      runs: { every: 7, days: 5, first: 3 },
      describe: 'feed_back_4',
      detail: 'news_feedback_note',
      p4: '1,3',
      bags: [],
    }),
  ],

  requests: {
    [Outgoing.QuestionnaireVipMsgProxy.sendAnswer]: hearAnswer,
    // Any request other than CLAIM counts as an announcement.
    [Outgoing.PreviewMsgProxy.sendGetFuncOpen]: (player, request, index) => {
      if (request === PreviewRequest.CLAIM) claim(player, whole(index));
      else announce(player, whole(index));
    },
  },

  login: {
    counters: (player) => {
      previews.tell(player);
      surveys.tell(player);
    },
  },

  /** The gift of the last function waits. */
  grown: (player) => {
    // With tids 0, 1 and 2 reached, open becomes 3 (gifts 0 and 1 taken) and broad becomes 7 (all
    // three announced), so the gift of 2 is left. With nothing reached both lists stay empty.
    const reached = functions().filter((row) => isReached(player, row.open));
    const ids = reached.map(({ tid }) => tid);
    Object.assign(previews(player), { open: withBit([], ids.slice(0, -1)), broad: withBit([], ids) });
  },
});

/**
 * A gift already taken gets its own notice; an unknown tid or a function not yet reached gets the
 * general one. The bit is set before the goods are given, so a repeated request ends at the check.
 */
function claim(player: Player, index: number): void {
  const { open } = previews(player);
  const row = functions().find(({ tid }) => tid === index);
  const isTaken = NumberUtil.getBitByArr(open, index) === 1;
  if (!row || isTaken || !isReached(player, row.open)) {
    player.notice(isTaken ? 'public127' : '406');
    return;
  }
  previews(player).open = withBit(open, [index]);
  previews.tell(player);
  give(player, row.reward, { show: true });
}

/**
 * An unknown or unreached function is passed over without a notice. Announcing one twice changes
 * nothing, since the bit is merely set again.
 */
function announce(player: Player, index: number): void {
  if (!functions().some(({ tid, open }) => tid === index && isReached(player, open))) return;
  previews(player).broad = withBit(previews(player).broad, [index]);
  previews.tell(player);
}

/**
 * All the conditions have to be met, and meeting the need exactly is enough. Every kind but LEVEL
 * is measured by the chapter.
 */
function isReached(player: Player, open: string): boolean {
  const { grade, chapter } = role(player);
  return StringUtil.analysisConf2(open).every(
    ([kind, need]) => (kind === Opens.LEVEL ? grade : chapter) >= need,
  );
}

/**
 * Works on a copy and fills up with zeros as far as the word needed. Index 37 goes to word 37 >> 5
 * = 1 and bit 37 & 31 = 5, so an empty list becomes 0, 32.
 */
function withBit(bits: readonly number[], indexes: readonly number[]): number[] {
  const all = [...bits];
  for (const index of indexes) {
    const word = index >> 5;
    while (all.length <= word) all.push(0);
    all[word] |= 1 << (index & 31);
  }
  return all;
}

/** Opinions are kept with the player, for those who run the game. */
function hearAnswer(player: Player, survey: unknown, grade: unknown, _: unknown, answers: unknown): void {
  if (survey === Survey.QUESTIONNAIRE) {
    opinions(player).questionnaire = {
      grade: whole(grade, 1, 5),
      words: text(record(answers).c, MOST_WORDS),
    };
    surveys.change(player, { s_1: 1 });
  } else if (survey === Survey.FEEDBACK) {
    // No more than 20 answers of up to 500 characters are kept, whatever the request holds. A new
    // feedback replaces the one before.
    const given = Object.values(record(answers)).slice(0, MOST_QUESTIONS).map(record);
    opinions(player).feedback = given.map(({ name, desc }) => [
      text(name, MOST_WORDS),
      text(desc, MOST_WORDS),
    ]);
    surveys.change(player, { s_3: 1 });
  } else player.notice('406');
}
