/*
 * Plays the feature through a started game: presses buttons, then compares the messages sent, the
 * goods left and the state of the manager. The first test follows one goddess through the holds
 * between her, her pieces and her skill; the second feeds server messages straight in. The
 * expected numbers come from the prices and stage lengths in growth.ts and sample.ts, so they
 * change with these.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import { GoddessOp, goddessPieces, piecesOf } from './growth.ts';
import { GODDESS_FROM, giftOf, STARDUST } from './sample.ts';

const { requestBodyData, requestEquipData, requestSkillData } = Outgoing.GoddessWarMsgProxy;
const { goddessUpgrade } = Incoming.GoddessWarMsgProxy;
const MOON = 1;

/**
 * Sets gifts and stardust to nothing first, so that no dot is lit and the counts below are exact.
 */
const enter = async () => {
  const game = await startGame({ startAs: { day: 20, chapter: GODDESS_FROM } });
  for (const goods of [giftOf(1), giftOf(2), STARDUST]) await game.hold(goods, 0);
  await game.open(UIConst.FAIRYLAND, 1);
  await game.advance(500);
  return game;
};

test('a goddess and what she wears take turns to rise, and her skill follows', async () => {
  const game = await enter();
  const { goddessWar, goods } = App;
  // Kept to compare the growth of the player's power with the manager's own count at the end.
  const { cap } = attributesOf(game.player);
  expect(RedPointUtils.checkAllGoddessWarAllRedPoint()).toBe(false);
  await game.hold(giftOf(MOON), 150);
  expect(RedPointUtils.checkGoddess(MOON)).toBe(true);
  // The first offering wakes her, the others go on to the end of her first stage.
  await game.press('oneKeyUpLvBtn');
  expect(game.sent).toEqual(new Array(2).fill([requestBodyData, GoddessOp.OFFER_ALL, MOON]));
  // Level 100 begins with 990 experience, which is 99 gifts of 10 each, so 51 of 150 remain.
  expect([goddessWar.getBodyLevel(MOON), goods.getGoodsCountByGoodsId(giftOf(MOON))]).toEqual([100, 51]);
  // Gifts are left, but her limit is 100 * (1 + 0) while her pieces have no stage behind them.
  expect([game.part('oneKeyUpLvBtn'), RedPointUtils.checkGoddess(MOON)]).toEqual([undefined, false]);

  // Six levels of a piece cost 100 + 200 + ... + 600 = 2100, and she wears four.
  await game.hold(STARDUST, 4 * 2100);
  for (const [place, piece] of piecesOf(MOON).entries()) {
    // The lowest piece decides, so the skill has to wait until the fourth one is at level 6, where
    // floor((6 - 1) / 5) gives 1.
    expect(RedPointUtils.checkGoddessSkill(MOON)).toBe(false);
    await game.press(`equipList.${place}`);
    for (let level = 1; level <= 6; level++) {
      await game.press('upgradeBtn');
      await game.advance(200);
    }
    expect(game.sent).toEqual([[requestEquipData, 1, piece]]);
    await game.press('closeBtn');
  }
  expect(goods.getGoodsCountByGoodsId(STARDUST)).toBe(0);
  const worn = piecesOf(MOON).map((piece) => attributesAt(goddessPieces, piece, 6)?.p1 ?? 0);
  expect(Math.min(...worn)).toBeGreaterThan(0);
  await game.press('skillBtn');
  await game.press('upBtn');
  expect([game.sent, goddessWar.getSkillLevel(MOON)]).toEqual([[[requestSkillData, 1, MOON]], 1]);
  await game.press('closeBtn');
  // Skill level 1 would need the pieces' stage to be above 1.
  expect(RedPointUtils.checkGoddessSkill(MOON)).toBe(false);

  // This gift brings level 101. The other 50 pay for 25 levels at two each, hence 126.
  await game.press('upLvBtn');
  expect(game.sent).toEqual([[requestBodyData, GoddessOp.OFFER, MOON]]);
  await game.press('oneKeyUpLvBtn');
  expect(game.sent.length).toBe(1);
  // In the second stage a level takes two offerings.
  expect(goddessWar.getBodyLevel(MOON)).toBe(126);
  expect([goddessWar.canActive(MOON), goddessWar.canActive(2)]).toEqual([true, false]);
  expect(attributesOf(game.player).cap - cap).toBe(goddessWar.getCap());
  expect(game.warnings).toEqual([]);
});

test('messages join what is known, unless they have nothing but the power', async () => {
  const game = await enter();
  const { goddessWar, player } = App;
  game.receive(goddessUpgrade, { 1: 7, gp_1: 65, cap: 30 });
  // Without gp_1 in the message, the 65 from before must stay.
  game.receive(goddessUpgrade, { 1: 7, 2: 3 });
  expect([goddessWar.getBodyLevel(1), goddessWar.getBodyExp(1), goddessWar.getBodyLevel(2)]).toEqual([
    7, 65, 3,
  ]);
  expect(player.playerAttrsInfo.godStage).toBe(7);
  // With nothing but cap the records are emptied, and a missing level reads as 1.
  game.receive(goddessUpgrade, { cap: 0 });
  expect([goddessWar.getBodyLevel(1), goddessWar.getBodyExp(1), goddessWar.getCap()]).toEqual([1, 0, 0]);
});
