/*
 * Plays whole games against a server that can fall silent, and checks what goes out or is told
 * after the connection is lost. Each test silences one side, acts before the loss is noticed, and
 * then loses the connection. Whether the requests or only the answers went missing decides what
 * may be sent again.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { startGame } from '#test/startGame';
import { whenConnected } from './whenConnected.ts';

/** Half a second in which the game doesn't know yet that it is alone. */
const UNNOTICED = 500;

it('tells once what was won just before the connection was lost', async () => {
  const game = await startGame({ startAs: { chapter: 60, goods: 'all' } });
  const won = vi.spyOn(App.goods, 'showWon');
  await game.open(UIConst.EMAIL);
  await game.advance(1000);
  game.silence('answers');
  game.tap('claimAllBtn');
  await game.advance(UNNOTICED);
  expect(won).not.toHaveBeenCalled();
  for (let time = 0; time < 2; time++) await game.loseConnection();
  expect(won).toHaveBeenCalledOnce();
});

it('asks again what a screen has asked in vain, and nothing that the player has done', async () => {
  const game = await startGame({ startAs: { chapter: 120, day: 8 } });
  game.silence('requests');
  await game.open(UIConst.EMAIL);
  await game.advance(UNNOTICED);
  // Drops what the screen asked while opening, so that the claim is the next thing in the list.
  game.sent.length = 0;
  game.tap('claimAllBtn');
  // Takes the claim out and leaves the list empty: whatever is found there later went out after
  // the loss.
  const [claim] = game.sent.splice(0);
  await game.loseConnection();
  const { requestEmailDetal } = Outgoing.EmailMsgProxy;
  expect(game.sent).toContainEqual([requestEmailDetal, null, 1]);
  expect(game.sent).not.toContainEqual(claim);
});

it.each([
  ['requests', 1],
  ['answers', 0],
] as const)(
  'when the %s are lost, what follows from a victory goes out again %i times',
  async (loses, times) => {
    const game = await startGame({ startAs: { chapter: 60 } });
    game.silence(loses);
    const { displayHideMark } = Outgoing.CommonMsgProxy;
    whenConnected(() => App.socket.sendArgs(displayHideMark, 2, 1));
    await game.advance(UNNOTICED);
    game.sent.length = 0;
    // A lost request goes out after the first loss and counts as arrived at the second, so it is
    // sent once more, not twice. Where only the answer was lost, the server's count covers it
    // already.
    for (let time = 0; time < 2; time++) await game.loseConnection();
    expect(game.sent.filter(([id]) => id === displayHideMark)).toHaveLength(times);
  },
);
