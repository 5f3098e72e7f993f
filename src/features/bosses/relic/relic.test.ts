/*
 * Plays the relic through a started game with its server. The early tests tap their way through
 * the real windows and share the `game` and `view` made in `beforeAll`, so their order matters.
 * The later ones start games of their own and mostly send operations straight to the server, then
 * strike in the map room to set the damage exactly. The helpers read `App` rather than `game`,
 * which is why they serve both kinds of test.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import type { Button } from '#engine';
import { entriesOf } from '#hud/base/entries';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import type { MapRoom } from '#server/core/mapRoom';
import { enterRoom, leaveRoom } from '#server/core/rooms';
import type { Player } from '#server/Player';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Office } from '../../family/state/protocol.ts';
import { admit, familyOf } from '../../family/state/sample/families.ts';
import { bonusOn, COMMON, RELIC_MAP, RelicOp, STAR, spoilsOf, tierOf } from './rules.ts';
import type { SouthRelicBossView } from './SouthRelicBossView.ts';
import type { RelicBoss } from './SouthRelicManager.ts';
import { SouthRelicMsgProxy } from './SouthRelicMsgProxy.ts';
import { SouthRelicShopView } from './shop/SouthRelicShopView.ts';

let game: TestGame;
/**
 * Not constant: `fight` replaces it, because the window is looked up anew after the return from
 * the map.
 */
let view: SouthRelicBossView;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 30, chapter: 240 } });
  App.southRelic.funnyOp[COMMON] = true;
  view = await game.open<SouthRelicBossView>(UIConst.SOUTH_RELIC);
  await game.advance(300);
});

/**
 * Gives undefined once the boss has fallen, although `bossInfo` still holds him with 0 life. Loops
 * and checks below depend on this difference.
 */
const own = () => App.southRelic.getIsHaveBoss();
/**
 * Searched anew for each tap, since the list is sorted by state and life and a boss can change
 * rows. Only the first five rows are looked at, and the `!` hides the undefined that comes back
 * for a boss further down.
 */
const rowOf = (boss: RelicBoss) =>
  [0, 1, 2, 3, 4].find((row) => (view.bossList.dataProvider?.source[row] as RelicBoss)?.tid === boss.tid)!;

/** Goes to a boss, and comes back when the minute is over or he has fallen. */
async function fight(boss: RelicBoss): Promise<void> {
  game.tap(findPart(game.stage, `bossList.${rowOf(boss)}.challengeBtn`)!);
  const isThere = () => App.scene.sceneType === RELIC_MAP;
  // Waits at most 20 steps of 500, so a fight that never begins fails at the check below instead
  // of hanging.
  for (let i = 0; i < 20 && !isThere(); i++) await game.advance(500);
  expect(isThere()).toBe(true);
  // 300 steps of 500 are 150 seconds, well over the minute a fight lasts. A result window is
  // confirmed as soon as it appears.
  for (let i = 0; i < 300 && isThere(); i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  const isBack = () => App.ui.getUIById(UIConst.SOUTH_RELIC) as unknown as SouthRelicBossView | undefined;
  view = await game.until(isBack, 'the way back');
  // The window may be back before the boss's new state has arrived, so both are awaited before a
  // caller reads his life.
  await game.until(() => App.southRelic.bossInfo[boss.tid], 'the news');
  await game.advance(2000);
}

// Covers the edges as well: 50 is the last place with a tier, while 51 and 0 both give 0.
it.each([
  [1, 2],
  [3, 3],
  [10, 4],
  [50, 5],
  [51, 0],
  [0, 0],
])('place %i is of tier %i', (place, tier) => expect(tierOf(place)).toBe(tier));

it('brings somebody to a light, takes a challenge for each fight, and pays once when he has fallen', async () => {
  const lights = App.goods.getGoodsCount(StaticData.SOUTH_RELIC_SOMMON);
  game.tap(view.summonBtn);
  await game.until(own, 'somebody');
  await game.advance(300);
  expect(App.goods.getGoodsCount(StaticData.SOUTH_RELIC_SOMMON)).toBe(lights - 1);
  expect([view.summonBtn.visible, view.helpBtn.visible]).toEqual([false, true]);
  const boss = own()!;

  // How many fights it takes is left open. Whatever the number, the challenges left and the deeds
  // counted must agree with it: after 2 fights, 3 of the 5 challenges remain.
  let fights = 0;
  while (own()) {
    await fight(boss);
    fights++;
  }
  expect([App.southRelic.southRelicInfo.count, counted(Deed.BOSS)]).toEqual([5 - fights, fights]);
  expect(App.southRelic.bossInfo[boss.tid]).toMatchObject({ curHp: 0, rank: 1 });

  const [stars] = spoilsOf(COMMON, boss.level, 1, true).filter(({ tid }) => tid === STAR);
  const { starAddPer } = App.southRelic;
  // Without a bonus above 0 the sum at the end would also be right if the bonus were never added.
  expect(starAddPer).toBeGreaterThan(0);
  const claimBtn = () => findPart(game.stage, `bossList.${rowOf(boss)}.getBtn`) as Button;
  // Whoever has had all rewards of the day is not called.
  for (const curCount of [10, 0]) {
    // With 10 of 10 rewards used the button carries no dot, with 0 of 10 it does. The order
    // matters, as the last round leaves the client with rewards to claim.
    game.receive(Incoming.CampaignMsgProxy.rewardCount, { [COMMON]: { maxCount: 10, curCount } });
    await game.advance(300);
    expect(!!claimBtn().icon).toBe(!curCount);
  }
  const claim = claimBtn();
  // Tapped twice in a row with no time between, so that a second payment would show in the exact
  // total below.
  game.tap(claim);
  game.tap(claim);
  await game.until(() => App.goods.getGoodsCount(STAR), 'the stars');
  await game.advance(1000);
  expect(App.goods.getGoodsCount(STAR)).toBe(stars.count + bonusOn(stars.count, starAddPer));
  // A claimed boss stays in `bossInfo` as a key with null, which is why `bossesOf` filters out
  // empty entries.
  expect(App.southRelic.bossInfo[boss.tid]).toBeNull();
});

it('sells level by level, and opens the next one to whoever has bought all', async () => {
  give(game.player!, { tid: STAR, count: 1000 });
  // The stars are given on the server, so the test waits until the client knows of them. It asks
  // for at least 1000 because the stars claimed before are still there.
  await game.until(() => App.goods.getGoodsCount(STAR) >= 1000, 'the stars');
  const shop = App.ui.popup(UIConst.SOUTH_RELIC, SouthRelicShopView);
  await game.advance(300);
  // One entry of the level is the great reward, which is claimed and not bought, so it is left out
  // of the count.
  const wares = App.southRelic.getShopInfoByLevel(1).length - 1;
  for (let index = 0; index < wares; index++) {
    // Checked before each purchase: the point may only light up after the last ware is bought.
    expect(RedPointUtils.checkSouthrelicShopPoint()).toBe(false);
    game.tap(findPart(game.stage, `shopGroup.${index}.buyBtn`)!);
    await game.advance(500);
  }
  expect([RedPointUtils.checkSouthrelicShopPoint(), shop.nextGroup.visible]).toEqual([true, false]);
  game.tap(shop.getBtn);
  await game.until(() => shop.nextGroup.visible, 'the end of the level');
  game.tap(shop.unLockBtn);
  await game.until(() => Number(App.funny.southRelicShop?.p2) === 2, 'the next level');
  // The new level starts with nothing bought, so there is neither a reward to claim nor a further
  // level to unlock.
  expect([shop.nextGroup.visible, shop.getBtn.visible]).toEqual([false, false]);
});

it('shows to its caller what a relative takes of it, blow by blow', async () => {
  const game = await startGame({ startAs: { day: 30, chapter: 240, family: Office.LEADER } });
  const friend = await game.friend({ family: 0 });
  // The friend has to be in the same family before help is asked for, as the call goes to
  // relatives.
  admit(game.player, familyOf(game.player)!, friend.player.id);
  App.southRelic.funnyOp[COMMON] = true;
  await game.open(UIConst.SOUTH_RELIC);
  await game.advance(300);
  await game.press('summonBtn');
  const boss = own()!;
  await game.press('helpBtn');
  await game.press('yesBtn');
  friend.does(() => SouthRelicMsgProxy.southRelicBoss(RelicOp.HELP, null, null, boss.tid));
  // The list begins with level 1 at index 0, hence the `- 1`.
  const { mapid = 0 } = TemplateManager.getSouthRelicBossList()[boss.level - 1];
  const room = enterRoom(friend.player, mapid, 1, 1) as MapRoom;
  // Deals a share of the boss's full life, not of what is left. 0.4 leaves 0.6, and the following
  // 1 is more than that, so his life has to stop at 0.
  const strike = (share: number) =>
    game.world.game.turns.run('a blow', () =>
      room.hit(friend.player, mapid * 10 + 1, 10_000, boss.initHp * share),
    );
  strike(0.4);
  await game.advance(300);
  expect(own()!.curHp / boss.initHp).toBeCloseTo(0.6);
  strike(1);
  await game.advance(300);
  expect([own(), App.southRelic.bossInfo[boss.tid]?.curHp]).toEqual([undefined, 0]);
});

it('is as hard to whoever helps as if the boss had come for him', async () => {
  const game = await startGame({ startAs: { day: 30, chapter: 240, family: Office.LEADER } });
  // The friend stands at chapter 60 and the caller at 240, so the two differ clearly in strength.
  const friend = await game.friend({ chapter: 60, family: 0 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  // Sends an operation straight to the server as the given player, past windows and buttons.
  const ask = (player: Player, op: RelicOp, boss?: number) =>
    game.world.game.answer(player, Outgoing.SouthRelicMsgProxy.southRelicBoss, [op, null, null, boss]);
  ask(game.player, RelicOp.SUMMON);
  ask(game.player, RelicOp.ASK_HELP);
  await game.advance(300);
  const { tid, level, initHp } = own()!;
  const { mapid = 0 } = TemplateManager.getSouthRelicBossList()[level - 1];
  ask(friend.player, RelicOp.HELP, tid);
  // The friend enters first on purpose. When the caller then strikes for half of `initHp`, exactly
  // half must be gone, whatever the friend's entry has set up.
  enterRoom(friend.player, mapid, 1, 1);
  ask(game.player, RelicOp.FIGHT, tid);
  const room = enterRoom(game.player, mapid, 1, 1) as MapRoom;
  game.world.game.turns.run('a blow', () => room.hit(game.player, mapid * 10 + 1, 10_000, initHp / 2));
  await game.advance(300);
  expect(own()!.curHp / initHp).toBeCloseTo(0.5);
});

it('calls nobody to bring a light when no challenge is left', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 100 } });
  // Only the count of challenges changes between the two calls. At 0 both ways to a dot are
  // closed, fighting and summoning, and nobody has fallen who could have left something.
  const isLit = (count: number) => {
    game.receive(Incoming.SouthRelicMsgProxy.southRelicPlayerInfo, { count });
    return RedPointUtils.checkSouthRelicPoint();
  };
  expect([isLit(1), isLit(0)]).toEqual([true, false]);
});

it('strikes the boss whose fight has begun, whichever is chosen meanwhile', async () => {
  const game = await startGame({ startAs: { day: 30, chapter: 240, family: Office.LEADER } });
  const friend = await game.friend({ family: 0 });
  admit(game.player, familyOf(game.player)!, friend.player.id);
  const ask = (player: Player, op: RelicOp, boss?: number) =>
    game.world.game.answer(player, Outgoing.SouthRelicMsgProxy.southRelicBoss, [op, null, null, boss]);
  ask(game.player, RelicOp.SUMMON);
  ask(friend.player, RelicOp.SUMMON);
  ask(friend.player, RelicOp.ASK_HELP);
  await game.advance(300);
  const boss = own()!;
  // Entries can be null, hence the `?.` before `userId`.
  const other = Object.values(App.southRelic.bossInfo).find((one) => one?.userId === friend.player.id)!;
  ask(game.player, RelicOp.FIGHT, boss.tid);
  const { mapid = 0 } = TemplateManager.getSouthRelicBossList()[boss.level - 1];
  const room = enterRoom(game.player, mapid, 1, 1) as MapRoom;
  // Chosen after the fight with the first boss has begun. The blow that follows must still land on
  // him and leave the friend's boss untouched.
  ask(game.player, RelicOp.HELP, other.tid);
  game.world.game.turns.run('a blow', () => room.hit(game.player, mapid * 10 + 1, 10_000, boss.initHp / 2));
  await game.advance(300);
  const lives = [boss, other]
    .map(({ tid }) => App.southRelic.bossInfo[tid]!)
    .map((one) => one.curHp / one.initHp);
  // The struck boss stands at about 0.5 and the other at 1, so a limit of 0.6 tells them apart.
  expect(lives.map((life) => life < 0.6)).toEqual([true, false]);
});

it('sends by mail what a fallen one has left when the event ends, once, and takes him off the list', async () => {
  const { player, world } = await startGame({ startAs: { day: 30, chapter: 240 } });
  const ask = (op: RelicOp, boss?: number) =>
    world.game.answer(player, Outgoing.SouthRelicMsgProxy.southRelicBoss, [op, null, null, boss]);
  ask(RelicOp.SUMMON);
  // Gives the pending messages a chance to reach the client before `own` is read, as this test
  // does not advance a game.
  await new Promise((done) => setImmediate(done));
  const boss = own()!;
  ask(RelicOp.FIGHT, boss.tid);
  const { mapid = 0 } = TemplateManager.getSouthRelicBossList()[boss.level - 1];
  const room = enterRoom(player, mapid, 1, 1) as MapRoom;
  const foe = mapid * 10 + 1;
  world.game.turns.run('a blow', () => room.hit(player, foe, 10_000, boss.initHp));
  leaveRoom(player);

  // Counts the entries of stars in the mails, not their amount, so 1 means they were sent once.
  const stars = () =>
    mailBook(player)
      .mails.flatMap(({ goods }) => goods)
      .filter(({ tid }) => tid === STAR).length;
  // The boss has fallen, but as long as the event runs his spoils wait to be claimed and no mail
  // goes out.
  expect(stars()).toBe(0);
  world.game.moveBy(3 * 86_400_000);
  await new Promise((done) => setImmediate(done));
  expect([stars(), own()]).toEqual([1, undefined]);
  // Claiming after the mail must pay nothing more. The two further days show that no second mail
  // follows, and `held` that no stars went straight into the bag.
  ask(RelicOp.CLAIM, boss.tid);
  world.game.moveBy(2 * 86_400_000);
  expect([stars(), held(player, STAR)]).toEqual([1, 0]);
});

it('sends at once what one leaves that falls after the last midnight', async () => {
  const { player, world } = await startGame({ startAs: { day: 31, chapter: 240 } });
  const { clock } = world.game;
  const ask = (op: RelicOp, boss?: number) =>
    world.game.answer(player, Outgoing.SouthRelicMsgProxy.southRelicBoss, [op, null, null, boss]);
  // Moves to 20 seconds before midnight. At ten in the morning, 36,000 seconds into the day, that
  // is a step of 86,400 - 36,000 - 20 = 50,380 seconds, turned into milliseconds.
  world.game.moveBy((clock.today() + 86_400 - clock.second() - 20) * 1000);
  ask(RelicOp.SUMMON);
  await new Promise((done) => setImmediate(done));
  const boss = own()!;
  ask(RelicOp.FIGHT, boss.tid);
  const { mapid = 0 } = TemplateManager.getSouthRelicBossList()[boss.level - 1];
  const room = enterRoom(player, mapid, 1, 1) as MapRoom;
  // 25 seconds on, it is 5 seconds past midnight while the fight is still going on.
  world.game.moveBy(25_000);
  const stars = () =>
    mailBook(player)
      .mails.flatMap(({ goods }) => goods)
      .filter(({ tid }) => tid === STAR).length;
  const before = stars();
  world.game.turns.run('a blow', () => room.hit(player, mapid * 10 + 1, 10_000, boss.initHp));
  // No mail at midnight, because the boss was still alive, and one as soon as he falls.
  expect([before, stars()]).toEqual([0, 1]);
});

it('leads to its shop on days without a relic, as long as there are stars', async () => {
  const shop = entriesOf('top').find(({ label }) => label === 'relic_shop')!;
  const shown: boolean[] = [];
  // On day 9 a relic is open, so the shop entry stays hidden despite the stars. On day 11 none is,
  // and the stars alone decide.
  for (const [day, stars] of [
    [9, 5],
    [11, 5],
    [11, 0],
  ]) {
    const game = await startGame({ startAs: { day, chapter: 200 } });
    await game.hold(STAR, stars);
    shown.push(shop.show!());
  }
  expect(shown).toEqual([false, true, false]);
});
