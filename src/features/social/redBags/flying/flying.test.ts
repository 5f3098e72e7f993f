/*
 * Tests the flying red bags, first with messages fed straight to the client, then in a sample
 * world that lets bags fly and pays for them. The first kind checks what flies, when it is seen
 * and what a tap sends. The second checks the gold, the shares and the records after a catch,
 * including those of friends in the same world. Time passes only through the test's game, so the
 * order of receiving, advancing and tapping is part of each case.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { company, speakerOf } from '#core/chat/sample/people';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { SceneType } from '#scene/SceneType';
import { held, stacksOf } from '#server/core/bag';
import type { Friend } from '#test/Friend';
import { startGame, type TestGame } from '#test/startGame';
import { letFly, luck, tendFlying } from '../sample/flyingBags.ts';
import { Giver } from './FlyRedBagInfo.ts';
import { FlyRedBagView } from './FlyRedBagView.ts';

const [CELEBRITIES, NEWLYWEDS] = [1080, 638];
const [CATCH, CATCH_WEDDING, USE] = [964, 616, 30257];
const GOLD = StaticData.TID_POINT_ID;
const RED_ENVELOPE = 501_400_001;

/**
 * The first bag view in the scene layer, or undefined when none hangs there.
 */
const flying = () =>
  App.layer.sceneLayer.children.find((child): child is FlyRedBagView => child instanceof FlyRedBagView);
const names = () => App.FlyRedBag.bags.map(({ redBagId, get }) => [redBagId, get]);

/**
 * A bag is visible only in a chapter scene, so the tests that look at one must get there first.
 */
async function onTheRoad(game: TestGame): Promise<void> {
  App.scene.watched = false;
  App.scene.enterWorld();
  while (App.scene.sceneType !== SceneType.CHAPTER) await game.advance(100);
}

it('lets each bag of a celebrity fly once, and again only when it has been away', async () => {
  const game = await startGame();
  const seen: string[] = [];
  // The method is taken off its object here, so the wrapper must call it with `App.FlyRedBag` as
  // `this`.
  const show = App.FlyRedBag.addShowList;
  App.FlyRedBag.addShowList = (id) => {
    seen.push(id);
    show.call(App.FlyRedBag, id);
  };
  const bag = (uid: string, get = 0) => ({ uid, name1: 'Mei', get });
  // Each row has an offer and the ids that should fly because of it. In the first, 'b' has been
  // caught already, so only 'a' flies; the same offer again lets nothing fly. The empty offer
  // makes both forgotten, and so 'a' and 'b' both fly in the last row.
  const offers = [
    [[bag('a'), bag('b', 1)], 'a'],
    [[bag('a'), bag('b', 1)], ''],
    [[bag('a', 1)], ''],
    [[], ''],
    [[bag('a'), bag('b')], 'a,b'],
  ] as const;
  for (const [rmd, fresh] of offers) {
    seen.length = 0;
    // The name holds markup on purpose: the line must show it escaped.
    game.receive(CELEBRITIES, { rmd, not: [{ text: '[name]: [count]', name: '<b>Bao', count: rmd.length }] });
    expect([seen.join(), names()]).toEqual([fresh, rmd.map(({ uid, get }) => [uid, get])]);
    expect(App.FlyRedBag.newNoticeList).toEqual([`[&lt;b&gt;Bao]: ${rmd.length}`]);
  }
  // Without `rmd` the two bags stay, and an empty `not` does not wipe the line.
  game.receive(CELEBRITIES, { not: [] });
  expect([names().length, App.FlyRedBag.newNoticeList.length]).toEqual([2, 1]);
});

it('drifts over the map while nothing else wants the player, and is caught by a tap', async () => {
  const game = await startGame({ startAs: { chapter: 4 } });
  await onTheRoad(game);
  // Both givers use the id '5', so the bags must be told apart by more than their id.
  const wedding = { uid: '5', name1: 'Mei', name2: 'Bao' };
  game.receive(NEWLYWEDS, { rmd: [wedding] });
  game.receive(CELEBRITIES, { rmd: [{ uid: '5', name1: 'Lin' }] });
  const first = flying()!;
  expect([first.nameLab.text, first.isVisible]).toEqual(['Mei & Bao', true]);
  await game.advance(3000);
  const { x } = first;
  await game.open(UIConst.BAG);
  // Behind an open window `hang` returns before it adds to the age, so these three seconds use up
  // none of the bag's time.
  await game.advance(3000);
  expect([x < 400, first.x, first.visible]).toEqual([true, x, false]);
  App.ui.closeAll();
  await game.advance(100);
  game.sent.length = 0;
  game.tap(first);
  // No time passes between the tap and this line: the next bag has to follow at once.
  const second = flying()!;
  expect([first.disposed, second.nameLab.text]).toEqual([true, 'Lin']);
  await game.advance(3000);
  game.tap(second);
  const asked = game.sent.filter(([id]) => id === CATCH || id === CATCH_WEDDING);
  expect(asked).toEqual([
    [CATCH_WEDDING, null, null, null, '5'],
    [CATCH, 1, null, null, '5'],
  ]);

  // Whoever looks away misses it, and one that is gone leaves the map.
  game.receive(NEWLYWEDS, { rmd: [wedding, { ...wedding, uid: '6' }, { ...wedding, uid: '7' }] });
  // Only '7' is left on offer, and yet a bag must be flying: a view whose bag is gone makes room
  // for one that is still there.
  game.receive(NEWLYWEDS, { rmd: [{ ...wedding, uid: '7' }] });
  expect(flying()?.disposed).toBe(false);
  // A bag stays for 540 sixtieths of a second, which is 9 seconds, so 12 are enough for it to go
  // untouched.
  await game.advance(12_000);
  expect(flying()).toBeUndefined();
});

it('pays whoever is quick enough, once', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const { player } = game;
  // The condition yields the bags themselves once there are two, and `until` passes them on.
  const bags = await game.until(() => App.FlyRedBag.bags.length === 2 && App.FlyRedBag.bags, 'both bags');
  expect(bags.map(({ type, name2 }) => [type, !!name2])).toEqual([
    [Giver.CELEBRITY, false],
    [Giver.NEWLYWEDS, true],
  ]);
  const gold = held(player, GOLD);
  for (const bag of bags) {
    const before = held(player, GOLD);
    App.FlyRedBag.catchBag(bag);
    await game.advance(100);
    const after = held(player, GOLD);
    // The second catch of the same bag must leave the gold at `after`. The bag itself stays in the
    // list, with `get` at 1.
    App.FlyRedBag.catchBag(bag);
    await game.advance(100);
    expect([after > before, held(player, GOLD)]).toEqual([true, after]);
  }
  expect(App.FlyRedBag.bags.map(({ get }) => get)).toEqual([1, 1]);
  const { myRecords, totalOrd } = App.chat.redbagInfo;
  expect([myRecords.length, totalOrd]).toEqual([2, held(player, GOLD) - gold]);
  const { newNoticeList, noticeList } = App.FlyRedBag;
  expect([newNoticeList[0], noticeList[0]].every((line) => line.includes(player.name))).toBe(true);
});

it('is gone for whoever comes too late, and stays with those who were there', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const [bag] = await game.until(() => App.FlyRedBag.bags.length === 2 && App.FlyRedBag.bags, 'both bags');
  const others: Friend[] = [];
  // Ten guests take all the shares. The player, who had none, then loses the bag from his list,
  // while a guest keeps it as caught.
  for (let share = 0; share < 10; share++) others.push(await game.friend({}, `Guest ${share}`));
  for (const other of others) other.does(() => App.FlyRedBag.catchBag(bag));
  await game.advance(100);
  expect(names()).toEqual([['2', 0]]);
  expect(others[0].told(CELEBRITIES)).toMatchObject({ rmd: [{ uid: bag.redBagId, get: 1 }] });
});

it('hands out a red bag from the own bag, for others to catch', async () => {
  const game = await startGame({ startAs: { chapter: 20, goods: `${RED_ENVELOPE}x1` } });
  const { player, world } = game;
  const { id, count } = stacksOf(player).find(({ tid }) => tid === RED_ENVELOPE)!;
  world.game.answer(player, USE, [id, 1]);
  await game.advance(100);
  const own = App.FlyRedBag.bags.find(({ name1 }) => name1 === player.name);
  expect([own?.itemId, own?.level]).toEqual([RED_ENVELOPE, 2]);
  // A stack that is used up may be gone from the bag altogether, which counts as 0.
  expect(stacksOf(player).find((stack) => stack.id === id)?.count ?? 0).toBe(count - 1);
  // All hear of the luck of players, and of nobody else's.
  const friend = await game.friend({}, 'Ash');
  friend.does(() => App.FlyRedBag.catchBag(own!));
  await game.advance(120_000);
  const caught = App.FlyRedBag.newNoticeList.filter((line) => line.includes(`from [${player.name}]`));
  expect([caught.length, caught[0]?.includes('Ash')]).toEqual([1, true]);
  // More than five minutes have passed since the bag was handed out, and by now it has left the
  // list.
  await game.advance(200_000);
  expect(App.FlyRedBag.bags.some(({ name1 }) => name1 === player.name)).toBe(false);
});

it('has nobody catch his own gold', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const { realm } = game.player;
  const couple = company(realm).slice(0, 2);
  // With every chance coming true, the couple would be among the takers if nothing kept them out.
  const comes = vi.spyOn(luck, 'chance').mockReturnValue(true);
  letFly(realm, couple.map(speakerOf), 100);
  tendFlying(realm);
  // `luck` is shared, so it is restored before an expectation can throw.
  comes.mockRestore();
  // The defaults turn a bag that never flew into zero takers, so the test fails on the count and
  // not on a missing object.
  const { takers = [] } =
    realm.slice('flyingBags', () => ({ bags: [] as { takers: number[] }[] })).bags.at(-1) ?? {};
  expect([takers.length, couple.some(({ id }) => takers.includes(id))]).toEqual([10, false]);
});
