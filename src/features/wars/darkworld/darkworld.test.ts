/*
 * Plays the dark world through a started game and compares what the client's manager holds with
 * the server's war. The first test goes the whole way from the camp page to the boxes, and its
 * steps need the ones before them. The others look at the ember, at the offer of a boss that has
 * come back, and at the family bonus.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { amountsOf } from '#core/goods/enough';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { warOf } from '#server/core/rooms';
import { counted } from '#test/counted';
import { startGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { chapterFor } from '../../character/rebirth/sample.ts';
import { rankOf } from '../hijacking/world.ts';
import { DARK_TAB } from './entry.ts';
import { DARK_MAP, familyDamage, needOf } from './rules.ts';
import { shafts } from './sample.ts';

const { DarkWorldMsgProxy: Tell } = Incoming;
const { DarkWorldMsgProxy: Ask } = Outgoing;
/** What a rebirth asks for, by its kind. */
const EMBERS = 18;

it('leads down to a boss, and to the boxes that it leaves', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100 } });
  const { darkWorldManager: dark } = App;
  await game.open(UIConst.MONSTER_CAMP, DARK_TAB);
  await game.advance(500);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === DARK_MAP, 'the floor');
  await game.advance(5000);
  const war = warOf(game.player)!;
  const [boss] = war.posts;
  expect(war.warriors.get(game.player.id)!.damage).toBeGreaterThan(0);
  expect(dark.getPlayerCount()).toBe(war.warriors.size);

  await game.press('bossBtn');
  await game.press('itemGroup.0.gotoBtn');
  expect(App.player.playerHandler?.selectedFoe?.data?.id).toBe(boss.id);

  // Relatives come when they are called.
  await game.press('inviteBtn');
  await game.press('yesBtn');
  expect(game.sent).toEqual([[Ask.inviteDarkWorldMap, 20, war.map.mapId]]);
  expect(dark.getPlayerCount()).toBe(war.warriors.size);

  // Set straight on the server's boss: with the player as owner and one point of life left, the
  // next blow ends the fight and the spoils are his.
  boss.owner = game.player.id;
  boss.attr.lefthp = 1;
  await game.advance(3000);
  expect(Object.keys(dark.rewardObj ?? {}).length).toBeGreaterThan(2);
  expect([dark.getEnterHpData(1)?.h, counted(Deed.BOSS)]).toEqual([0, 1]);
  const boxes = dark.getBoxDatasByIndex(0);
  expect(boxes.length).toBe(3);
  // One for everybody, and it is gone for all.
  for (const { id } of boxes.slice(0, 2)) App.socket.sendArgs(Ask.requestOpenBox, 4, 0, '', id);
  // Both requests went out, yet only the first box is gone: whoever has opened one gets no second.
  await game.advance(300);
  expect(dark.getBoxDatasByIndex(0)).toEqual(boxes.slice(1));
  expect(game.warnings).toEqual([]);
});

it('leaves an ember to whoever stands before the peak, and is led here for it', async () => {
  const { REVOLVE_LIFE_NORMAL_LEVEL: last } = MaxLevel;
  const game = await startGame({ startAs: { day: 30, chapter: chapterFor(last + 1) } });
  expect(standing.rebirth()).toBe(last);
  SwitchHelps.switchByCondType(EMBERS);
  const camp = await game.until(() => App.ui.getUIById(UIConst.MONSTER_CAMP), 'the Dark World');
  expect((camp as unknown as TabFrame).tabIndex).toBe(DARK_TAB);
  // Floors count from 1, indexes from 0. A floor without a condition needs Infinity and so counts
  // as closed.
  const open = shafts.filter((_, index) => rankOf(game.player) >= (needOf(index + 1) ?? Infinity));
  // `goods[1]` is the list for the time after the rebirth. Only there do embers occur, and only
  // from the third floor on.
  const spoils = open.flatMap(({ goods }) => amountsOf(goods[1]));
  expect(spoils.map(({ tid }) => tid)).toContain(StaticData.FENG_HUANG_HUO);
});

it('offers the way to a boss that has come back, once', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100 } });
  const { darkWorldManager: dark } = App;
  const isUp = { h: 5, i: 10, r: 0 };
  // Clears the offer before each message, so the result shows what this message alone brought
  // about: the floor offered, or 0.
  const offeredBy = (message: object) => {
    dark.autoBoss = 0;
    game.receive(Tell.darkBossHp, message);
    return dark.autoBoss;
  };
  expect(offeredBy({ 1: isUp })).toBe(0);
  App.privilege.privilegeCheckDict.selectList_3 = { 12: 1 };
  expect(offeredBy({ 1: isUp, type: 3 })).toBe(0);
  expect(offeredBy({ 1: isUp, 2: isUp })).toBe(0);
  expect(offeredBy({ 1: { ...isUp, h: 0 } })).toBe(0);
  // The very message that gave 0 before the privilege was set. With a `type`, two floors at once
  // or a boss without life, no offer came.
  expect(offeredBy({ 1: isUp })).toBe(1);
});

it('lets families deal more that stay together', async () => {
  await startGame();
  // Members include the player: 2 mean one relative and earn nothing, 3 mean two relatives and
  // reach 50 permille, that is 5 percent.
  expect([0, 1, 2, 3, 6, 11].map(familyDamage)).toEqual([0, 0, 0, 50, 100, 200]);
});
