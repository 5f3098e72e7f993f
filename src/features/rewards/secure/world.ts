/*
 * Handles the quiz requests on the server and keeps each player's progress in secureInfo. START
 * sets know, ANSWER moves status from 0 to 1 and records the result in right, and TAKE moves
 * status from 1 to 2 and hands out the reward. These updates go through change, which also tells
 * the client.
 */
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import type { SecureInfo } from '../../quiz/garden/LeisureManager.ts';
import { SecureStep } from '../../quiz/garden/LeisureMsgProxy.ts';
import { QUESTIONS } from './questions.ts';

const secure = mirror(
  'secureInfo',
  Incoming.LeisureMsgProxy.secureInfo,
  (): Required<SecureInfo> => ({ know: false, status: 0, right: 0 }),
);

/** The client forgets what it knew, so that it hears all of it. */
function change(player: Player, fields: SecureInfo): void {
  Object.assign(secure(player), fields);
  secure.tell(player);
}

function answer(player: Player, answers: unknown): void {
  const { know, status } = secure(player);
  // Answers count once, after START; with status at 1 or 2 another try can't alter right.
  if (!know || status) {
    player.notice('public127');
    return;
  }
  const given = Array.isArray(answers) ? answers : [];
  // The check runs over the questions, so entries beyond the last question don't matter.
  const isAllRight = QUESTIONS.every(({ right }, place) => whole(given[place], 0, 2) === right);
  change(player, { status: 1, right: isAllRight ? 2 : 1 });
}

function take(player: Player): void {
  const { status, right } = secure(player);
  if (status !== 1) {
    player.notice(status ? 'public127' : '406');
    return;
  }
  // Status becomes 2 before the reward goes out, so a later TAKE stops at the check above.
  change(player, { status: 2 });
  const rewards = String(templates.configtemp?.[ConfigConst.ANTIFRAUD_REWARD]?.value ?? '').split('|');
  // With a value of 'a|b', right 1 gives a and right 2 gives b.
  give(player, rewards[right - 1], { show: true });
}

export default defineWorld({
  requests: {
    [Outgoing.LeisureMsgProxy.sendAntiFraud]: (player, step, _, __, answers) => {
      if (step === SecureStep.START) change(player, { know: true });
      else if (step === SecureStep.ANSWER) answer(player, answers);
      else if (step === SecureStep.TAKE) take(player);
      else player.notice('406');
    },
  },

  login: { counters: secure.tell },
});
