/*
 * Plays the platform gifts against a started game and its server side. Perks are gathered from the
 * server's features, claimed as a player would claim them, and checked for being given once and
 * only to those the platform has vouched for. The last test compares the jade held before and
 * after a request for a reward.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { held } from '#server/core/bag';
import { allFeatures } from '#server/features';
import { vouch } from '#server/platform/vouched';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { canTakeGift, goodsOfGift } from '#widgets/gifts/Gift';
import type { Perk } from './perk.ts';

const rows = allFeatures.flatMap(({ perks = {} }) => Object.entries(perks));
/**
 * Only entries with a type are claimable perks here; the type guard also narrows the rows for
 * it.each below.
 */
const perks = rows.filter((entry): entry is [string, Perk] => 'type' in entry[1]);

it('knows each platform gift by a number of its own', () => {
  const numbers = perks.map(([, { set, type }]) => `${set}.${type}`);
  // Keeps a number whose first position is not its own, which is a repeat: of 1.5, 1.29 and 1.5
  // the last remains, and the test fails naming it.
  expect(numbers.filter((number, index) => numbers.indexOf(number) !== index)).toEqual([]);
});

it.each(perks)('gives %s to whom the platform names, and once', async (name, gift) => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const claim = async () => {
    gift.claim();
    await game.advance(700);
    return gift.isTaken();
  };
  expect(goodsOfGift(gift).length).toBeGreaterThan(0);
  if (gift.needs) {
    // Without the platform's word the claim must fail; the same claim is repeated after vouching,
    // so only that differs.
    expect(await claim()).toBe(false);
    vouch(game.player, gift.needs);
  }
  const before = game.sent.length;
  expect([await claim(), canTakeGift(gift)]).toEqual([true, false]);
  expect(game.sent.length).toBeGreaterThan(before);

  // A perk without a frame of its own has nothing more to look at.
  if (!App.uiset.isRegistered(name)) return;
  await game.open(name);
  await game.advance(700);
  // After the claim the button may remain only for a gift marked as staying.
  expect(!!findPart(game.stage, 'getBtn')).toBe(!!gift.stays);
});

it.each([
  ['anybody', false, 50],
  ['whom the platform names', true, 80],
])('gives %s his reward for a favourite, whichever he asks for', async (_who, isNamed, jade) => {
  const { player } = await startGame({ startAs: { chapter: 20 } });
  if (isNamed) vouch(player, 'isXinYue');
  const before = held(player, StaticData.TID_JADE_ID);
  // Both players send the same request, so the difference between 50 and 80 comes from the
  // vouching alone.
  player.game.answer(player, Outgoing.PlayerMsgProxy.sendPrivilegeReward, [1, 1]);
  expect(held(player, StaticData.TID_JADE_ID) - before).toBe(jade);
});
