/*
 * Checks the god ranks from the server message down to the popup and the raise button. The first
 * two tests feed `godRankUpdate` straight to the client. The last one plays through the test
 * server, where a boss deed brings the first rank and a tap the second. Its steps build on each
 * other, so their order matters.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { role, turnup } from '#server/core/records';
import { startGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { GodRankSkillView } from './GodRankSkillView.ts';
import { effectOf, godSkill } from './ranks.ts';

ownRows();

const { godRankUpdate } = Incoming.GodRankMsgProxy;
const { GOD_RANK_OPEN_CHAPTER } = StaticData;

test.each([
  [{ g_0: 1, g_2: 1 }, 2],
  [{ g_0: 1, [`g_${StaticData.GOD_RANK_GRADE}`]: 1, g_1: null }, 1],
  [{}, 0],
])('counts the ranks of %j', async (ranks, reached) => {
  const game = await startGame();
  // Three ranks are reached beforehand, so the second message must replace the count, not add to
  // it. A null entry and the key one past the last rank count for nothing.
  game.receive(godRankUpdate, { g_0: 1, g_1: 1, g_2: 1 });
  game.receive(godRankUpdate, ranks);
  expect(App.godRank.info.currPro).toBe(reached);
});

test('says what a god skill does with what was gathered, and which rank it takes', async () => {
  const game = await startGame();
  Object.assign(effectOf(godSkill(2)) ?? {}, { moneycritdam: 20, cardcritdam: 3 });
  // The line shows 20 for each of 5 jade, hence +100.
  App.playerVo.useJade = 5;
  game.receive(godRankUpdate, { g_0: 1, g_1: 1, g_2: 1 });
  const shown = (rank: number) => {
    const popup = App.ui.popup(null, GodRankSkillView, rank);
    return [popup.currAttrLab.text, popup.descLab.visible];
  };
  expect(shown(2)).toEqual([`${effectOf(godSkill(2))?.desc}Critical damage +100`, false]);
  expect(shown(3)).toEqual([effectOf(godSkill(3))?.desc, true]);
});

test('the first rank comes by itself, the others as far as the realm has grown', async () => {
  const game = await startGame({ startAs: { level: 50 } });
  const { player } = game;
  // 9 clears the 4 and 8 that the first two ranks ask for, but not the 12 of the third.
  turnup.change(player, { 1: 9 });
  deed(player, Deed.CHAPTER_BOSS);
  await game.advance(100);
  expect(App.godRank.info.currPro).toBe(0);
  role.change(player, { chapter: GOD_RANK_OPEN_CHAPTER });
  deed(player, Deed.CHAPTER_BOSS);
  await game.until(() => App.godRank.info.currPro === 1, 'the first rank');

  await game.open('GodRankFrame');
  const { atk, hp } = App.player.playerAttrsInfo;
  expect(RedPointUtils.checkGodRankRedPoint()).toBe(true);
  // Drops what was sent so far, so that only the request of the tap is compared.
  game.sent.length = 0;
  game.tap('ascendBtn');
  await game.until(() => App.godRank.info.currPro === 2, 'the second rank');
  expect(game.sent).toEqual([[Outgoing.GodRankMsgProxy.sendActGodRank, 1, 1, 0, 1]]);
  // The second rank gives 160 hp times 3 and no attack.
  expect([App.player.playerAttrsInfo.atk - atk, App.player.playerAttrsInfo.hp - hp]).toEqual([0, 480]);
  expect(RedPointUtils.checkGodRankRedPoint()).toBe(false);
  game.tap('ascendBtn');
  await game.advance(100);
  expect(App.godRank.info.currPro).toBe(2);
  expect(game.warnings).toEqual([]);
});
