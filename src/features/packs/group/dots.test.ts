/*
 * Lets a simulated newcomer play through frames of the game and prints a diary of the visits. A
 * row gives the day, the frames and the jade to start with; refusals and complaints are gathered
 * along the way. These are printed and not asserted: the closing check looks at game warnings
 * alone.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame } from '#test/startGame';
import { loadAllCode } from '../../../../test/hour/allCode.ts';
import { popup, screen } from '../../../../test/hour/eyes.ts';
import { Newcomer } from '../../../../test/hour/Newcomer.ts';
import { mascots } from '../eggs/activities.ts';

it.each([
  [16, ['OptionalBuyFrame', 'CombineFrame', 'OptionalGemFrame', 'DayShopFrame', 'GroupPurchaseFrame', 'WorkFunnyFrame', 'TeamBuyFrame', 'TenTimesFrame', 'BigShotFrame'], 0],
  [16, ['TeamBuyFrame', 'OptionalBuyFrame', 'BigShotFrame'], 2000],
  [9, [UIConst.PACKS, 'AllTogetherFrame', UIConst.COMPOSE_FUNNY, 'BigShotFrame'], 2000],
  [27, [UIConst.MERGE_AREA], 2000],
])('%i', async (day, frames, jade) => {
  const game = await startGame({ startAs: { day: day as number, chapter: 60 } });
  await loadAllCode();
  App.scene.watched = false;
  App.scene.enterWorld();
  await game.advance(1000);
  await game.hold(StaticData.TID_JADE_ID, jade as number);
  const refusals: string[] = [];
  const notice = game.player.notice.bind(game.player);
  // The wrapper notes the key and still passes the notice on, so the player gets it as usual.
  game.player.notice = (key, ...values) => { refusals.push(key); notice(key, ...values); };
  const out: string[] = [];
  for (const frame of frames as string[]) {
    App.ui.closeAll();
    const one = new Newcomer(game, refusals);
    await game.open(frame, frame === UIConst.PACKS ? mascots.type : undefined);
    await game.advance(500);
    // A visit lasts at most 90 turns and ends early once neither popup nor screen is found.
    for (let s = 0; s < 90 && (popup() ?? screen()); s++) await one.play(1);
    out.push(`${frame}: ${one.diary.join(' > ')}`, ...one.complaints);
  }
  console.log(day, jade, `\n${out.join('\n')}`, refusals);
  expect(game.warnings).toEqual([]);
}, 600000);
