/*
 * Plays the last day of the fair against a test server: it draws by tens until the score stands at
 * 100, claims for it, looks at both rankings, and then passes midnight to read the mail. The two
 * tests share one game and one view from the setup and must run in this order, because the second
 * relies on the points of the first.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import { FunnyTreasureView } from './FunnyTreasureView.ts';
import { letters } from './notices.ts';

const { TID_304201601: TICKET } = StaticData;
const FAIR = 6;
const RUN = 6000;

let game: TestGame;
let view: FunnyTreasureView;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 13, chapter: 60 } });
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 0, false, FAIR);
  const shown = () => (frame.currView instanceof FunnyTreasureView ? frame.currView : undefined);
  view = await game.until(shown, 'the fair');
});

it('pays for points, and ranks players and servers', async () => {
  await game.hold(TICKET, 100);
  for (let draws = 0; draws < 10; draws++) {
    game.tap(view.tenBtn.drawBtn);
    // Only the first draw asks for a confirmation, so the press on yes is made once.
    if (!draws) await game.press('yesBtn');
    await game.advance(RUN);
    for (const child of [...App.layer.topLayer.children])
      if (child instanceof TreasureResultFrame) child.dispose();
  }
  expect(view.draws.score).toBe(100);
  await game.press('rankBtn');
  // Counted after the draws, since they use up tickets and can also win some.
  const before = heldCount(TICKET);
  // 50 points, then 100; then there is nothing to claim.
  for (let press = 0; press < 3; press++) await game.press('getBtn');
  expect([heldCount(TICKET) - before, view.draws.ladder.next?.need]).toEqual([8, 200]);

  await game.press('areaBtn');
  expect([game.textOf('rankList.0.nameLab'), game.textOf('myRankLab')]).toEqual([
    expect.stringMatching(/^S\d/),
    expect.stringMatching(/\d$/),
  ]);
});

it('sends what the server has won when the fair is over', async () => {
  const { clock } = game.world.game;
  // Moves to one second past the next midnight: at 01:00 that is 86400 - 3600 + 1 = 82801 seconds,
  // given in milliseconds.
  game.world.game.moveBy((clock.today() + DAY_SECONDS - clock.second() + 1) * 1000);
  await game.advance(1000);
  const mails = mailBook(game.player).mails.map(({ text }) => text);
  expect(mails).toContain(String(letters.areas.text));
});
