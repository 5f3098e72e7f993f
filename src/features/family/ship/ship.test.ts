/*
 * Plays the family ship from end to end: a started game presses the real buttons, the server part
 * answers, and the tests compare the server's records with what the client then knows. Tests often
 * write straight into the ship's record from `shipSlice`; as nothing is sent by that, `tellCrew`
 * has to follow before the client can show it. Time moves when a test calls `advance`, which also
 * gives messages the time to arrive. The expected numbers come from the rules in the server part,
 * such as 10 experience for a piece of timber.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Group, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { give, held } from '#server/core/bag';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { Member } from '../state/protocol.ts';
import { admit, familiesOf, familyOf, release } from '../state/sample/families.ts';
import { Stage, Store } from './protocol.ts';
import { activationPrice } from './rules.ts';
import { hours, sailor, shipSlice, tellCrew } from './sample/fleet.ts';
import { TIMBER, weekGoodsOf } from './sample/templates.ts';

// Follows one ship from nothing to grade 2, so each step rests on the numbers that the one before
// has left.
it('is built by an officer, fed by all, and raised once it has learnt enough', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 10 } });
  const ship = shipSlice(game.player);
  // The sample family may own a ship already; this takes it back to an unbuilt one.
  Object.assign(ship, { grade: 0, gp: 0, week: 0, seats: {} });
  tellCrew(game.player);
  const { tid, count } = activationPrice();
  // Five more than the price, so that the 5 left over prove that exactly the price was paid.
  await game.hold(tid, count + 5);
  await game.open(UIConst.BATTLESHIP);
  await game.press('pageBtn2');
  // Before the ship is built the second page has no deck to show.
  expect(game.part('deckScroller')).toBeUndefined();
  await game.press('activeBtn');
  expect([App.family.shipInfo.grade, held(game.player, tid)]).toEqual([1, 5]);
  // Made-up members come aboard by themselves.
  expect([App.family.shipInfo.battleSeats, App.family.shipInfo.shieldSeats]).toEqual([2, 1]);

  await game.hold(TIMBER, 37);
  expect(RedPointUtils.checkWarShipStorePoint()).toBe(true);
  await game.advance(200);
  await game.press('oneKeyBtn');
  // One press stores all 37 pieces, which makes 37 * 10 = 370 experience and puts out the red
  // point.
  expect([held(game.player, TIMBER), App.family.shipInfo.gp, RedPointUtils.checkWarShipStorePoint()]).toEqual(
    [0, 370, false],
  );
  await game.advance(200);
  await game.press('upBtn');
  // Rising to grade 2 costs 200, and the remaining 170 is kept for the next grade.
  expect([App.family.shipInfo.grade, App.family.shipInfo.gp]).toEqual([2, 170]);

  expect(RedPointUtils.checkWarShipWeekPoint()).toBe(true);
  await game.press('weekBtn');
  await game.press('weekList.0.actionBtn');
  // `status` is a set of bits: taking the first reward sets bit 0, which reads as 1.
  expect([App.family.shipInfo.status, RedPointUtils.checkWarShipWeekPoint()]).toEqual([1, false]);
});

it('seats whom its officer has chosen, whatever others do meanwhile, and has seats for more once it has risen', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 10 } });
  const family = familyOf(game.player)!;
  const friend = await game.friend();
  admit(game.player, family, friend.player.id);
  give(friend.player, { tid: TIMBER, count: 5 });
  await game.open(UIConst.BATTLESHIP);
  // Reads the names on the deck seat by seat. Child 0 of the deck is the floor, so seat 0 is child
  // 1, and the seat pressed below as child 3 is `crew()[2]`.
  const crew = () =>
    (game.part('deckGroup') as Group).children
      .slice(1)
      .map((_, seat) => game.textOf(`deckGroup.children.${seat + 1}.nameLab`));
  await game.press('pageBtn2');
  expect(crew()).toHaveLength(4);
  await game.press('deckGroup.children.3');
  const members = game.part('memberList') as List;
  await game.press('memberList.4');
  const { name } = members.selectedItem as Member;
  // Another member stores timber while the popup is open, which sends the ship anew to the whole
  // family. The selection made before must survive that.
  friend.does(() => FamilyMsgProxy.warShipStore(Store.TIMBER, 5));
  await game.advance(300);
  await game.press('takeBtn');
  expect(crew()[2]).toBe(name);

  await game.press('pageBtn1');
  // More than enough experience for the next grade, so that the press on `upBtn` can't fail for
  // want of it.
  shipSlice(game.player).gp = 5000;
  tellCrew(game.player);
  await game.advance(100);
  await game.press('upBtn');
  await game.press('pageBtn2');
  // The new grade opens more seats, and the chosen member still sits where he was put.
  expect([crew().length, crew()[2]]).toEqual([App.family.getFamilyWarShipConfig(), name]);
});

it('fights in its hours as often as a day allows, and shares what it wins', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 8 } });
  const ship = shipSlice(game.player);
  expect(ship.grade).toBeGreaterThan(0);
  expect(RedPointUtils.checkBattleshipRed()).toBe(false);
  hours.open(game.world.game, '1');
  // Lets the news of the opened hours reach the client before the red point is read.
  await game.advance(1500);
  expect(RedPointUtils.checkBattleshipRed()).toBe(true);
  // Copies the numbers before the fight, since `ship` is the live record and changes with it.
  const { score, won } = ship;
  await game.open(UIConst.BATTLESHIP, 1);
  await game.press('matchBtn');
  await game.advance(4000);
  await game.until(() => App.ui.getUIById(UIConst.BATTLESHIP_COMBAT), 'the fight');
  const fight = App.battleahip.battleshipList.at(-1)!;
  expect(fight.myInfoVo.familyname).toBe(familyOf(game.player)!.name);
  expect(fight.myAtkList.length).toBeGreaterThan(3);
  // One fight adds exactly its own score and chests to the ship, and leaves 2 of the day's 3.
  expect([ship.score - score, ship.won - won, App.battleahip.atk_count]).toEqual([fight.score, fight.win, 2]);
  // Uses up the day, so the red point has to go out although the hours are still open.
  ship.fights = 3;
  tellCrew(game.player);
  await game.advance(100);
  expect(RedPointUtils.checkBattleshipRed()).toBe(false);
});

// The fight is reported in the direct answer to the request, which is swallowed here. The client
// must therefore learn of it after the loss of the connection, from the reports sent on coming
// back.
it('shows the fight that was fought while the connection was lost', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 8 } });
  hours.open(game.world.game, '1');
  await game.advance(1500);
  await game.open(UIConst.BATTLESHIP, 1);
  // The answer gets lost.
  game.player.session!.send = () => {};
  await game.press('matchBtn');
  await game.loseConnection();
  await game.advance(2000);
  await game.until(() => App.ui.getUIById(UIConst.BATTLESHIP_COMBAT), 'the fight');
  // The fight was counted once, not repeated.
  expect(App.battleahip.atk_count).toBe(2);
});

it('sails along where the family fights, and fires by itself', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  await game.open(UIConst.MONSTER);
  await game.advance(300);
  const broadside = () => Object.values(PlayerSKillAI.instance.skillDict).find((one) => one.isWarShipSkill)!;
  // `Number.MAX_VALUE` marks the ship's skill as not fired yet; `isLoaded` relies on the same
  // value.
  expect([App.skill.isWarShipScene, broadside().atkTime]).toEqual([false, Number.MAX_VALUE]);
  App.player.isAuto = true;
  await game.press('atkBtn');
  await game.until(() => App.skill.isWarShipScene, 'the ghost');
  const isLoaded = () => broadside().atkTime === Number.MAX_VALUE;
  // Waits up to 30 seconds for the first shot; the limit keeps a ship that stays silent from
  // blocking the test.
  for (let second = 0; second < 30 && isLoaded(); second++) await game.advance(1000);
  expect(isLoaded()).toBe(false);
});

it('shares the chests of what was won since somebody came, once', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  const { player } = game;
  const family = familyOf(player)!;
  const ship = shipSlice(player);
  // Five unopened chests, and enough in the week for all four rewards.
  Object.assign(ship, { won: 5, week: 5000 });
  release(player, family, player.id);
  await game.advance(100);
  // What waited for him is still his, once.
  for (const step of [0, 3]) expect(isLeft(player, weekGoodsOf(step))).toBe(true);
  // All four bits are set on leaving, so the same rewards can't be taken again in another family
  // that week.
  expect(sailor(player).claimed).toBe(0b1111);
  expect([App.family.shipInfo.grade, App.family.shipInfo.awardCount]).toEqual([0, 0]);
  admit(player, family, player.id);
  // The five chests won before he came back are not his; these two are.
  ship.won += 2;
  tellCrew(player);
  await game.advance(100);
  expect(App.family.shipInfo.awardCount).toBe(2);
  const timber = held(player, TIMBER);
  // Asks twice on purpose. The first request opens both chests, at 3 timber each, and the second
  // finds none left: 6, not 12.
  for (let press = 0; press < 2; press++) FamilyMsgProxy.warShipStore(Store.CHESTS);
  await game.advance(100);
  expect([held(player, TIMBER) - timber, App.family.shipInfo.awardCount]).toEqual([6, 0]);
  // Without an office one can only take a seat oneself, and from nobody stronger.
  const [[key, uid]] = Object.entries(ship.seats);
  // The member 0 means emptying the seat. Someone without an office may do that for his own seat,
  // so the sitter stays.
  FamilyMsgProxy.warShipStage(Stage.SEAT, Number(key), 0);
  await game.advance(100);
  expect(ship.seats[key]).toBe(uid);
});

it('is sent out by made-up officers in the hours of the fights, for all who play', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  // The friend starts without a family and joins another one than the player's, so two ships are
  // watched.
  const friend = await game.friend({ family: 0 });
  const other = Object.values(familiesOf(game.player.realm)).find((one) => one !== familyOf(game.player))!;
  admit(friend.player, other, friend.player.id);
  const chests = () => shipSlice(friend.player).won;
  const before = chests();
  hours.open(game.world.game, '1');
  // Made-up leaders sail every 30 minutes; 31 make sure that one round falls into the open hours.
  await game.advance(31 * 60_000);
  expect([App.battleahip.atk_count, App.battleahip.battleshipList.length > 1]).toEqual([2, true]);
  // Several days are needed, as one day may not win the three chests expected at the end.
  for (let day = 0; day < 4; day++) {
    game.world.game.moveBy(DAY_SECONDS * 1000);
    await game.advance(5000);
  }
  expect(chests() - before).toBeGreaterThan(2);
});
