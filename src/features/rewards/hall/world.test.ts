/*
 * Plays the turn of a day with the ground world and the hall together, and checks how much jade
 * has reached the player by mail, once for somebody still connected and once for somebody who
 * left.
 */
import { expect, it } from 'vitest';
import { amountsOf } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { clock } from '#engine';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import hall from './world.ts';

const HOUR = 3600_000;

it.each([
  ['is there at midnight, with the packs for his time online', false, 80],
  ['has left before', true, 70],
])('sends the stones that a day has broken by mail to somebody who %s', (_who, leaves, jade) => {
  // It begins at noon: right before midnight there would be no time for the packs.
  const game = new GameServer({ clock, features: [ground, hall] });
  const player = game.createRole(1, 'Wanderer');
  const enter = () => game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  enter();
  deed(player, Deed.BOSS, 10);
  if (leaves) game.left(player);
  game.moveBy(24 * HOUR);
  if (leaves) enter();
  // The goods of all mails are pooled first, because the jade may be spread over several of them.
  const goods = amountsOf(mailBook(player).mails.flatMap((mail) => mail.goods));
  game.stop();
  expect(goods.find(({ tid }) => tid === StaticData.TID_JADE_ID)?.count).toBe(jade);
});
