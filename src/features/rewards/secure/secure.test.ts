/*
 * Plays the quiz in a running game from the first tap to the reward, once with all answers right
 * and once with the first one wrong. It checks the stored state, the jade gained and that the red
 * point is gone. Claims that come too early or twice must add nothing.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { LeisureMsgProxy, SecureStep } from '../../quiz/garden/LeisureMsgProxy.ts';
import { QUESTIONS } from './questions.ts';

const LOOK = 1900;
const RIGHT = QUESTIONS.map(({ right }) => right);

// The 0 makes the second row wrong only while the first question's right answer isn't 0.
it.each([
  ['all', RIGHT, 100],
  ['all but one', [0, ...RIGHT.slice(1)], 50],
])('pays once for who knows %s', async (_, answers, reward) => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await game.open('SecureView');
  await game.advance(700);
  const jade = held(game.player, StaticData.TID_JADE_ID);
  // Nothing is answered yet, so status is still 0 and this claim must pay nothing.
  LeisureMsgProxy.sendAntiFraud(SecureStep.TAKE);
  game.tap('getBtn');
  await game.advance(LOOK);
  for (const answer of answers) {
    game.tap(`answerBtn_${answer}`);
    await game.advance(LOOK);
  }
  expect(App.leisure.secureInfo).toMatchObject({ status: 1, right: reward === 100 ? 2 : 1 });
  game.tap('getBtn');
  await game.advance(LOOK);
  // START sets know again but leaves status at 2, so the TAKE after it is refused.
  for (const step of [SecureStep.START, SecureStep.TAKE]) LeisureMsgProxy.sendAntiFraud(step);
  await game.advance(LOOK);
  expect(held(game.player, StaticData.TID_JADE_ID) - jade).toBe(reward);
  expect(RedPointUtils.checkNewSecure()).toBe(false);
});
