/*
 * Plays the hijacking feature through from the outside: a game is started at a chosen progress,
 * buttons are pressed, time is moved on by hand, and both the client's state and the server's war
 * are compared with what is expected. The war is reached through warOf and altered directly where
 * waiting for a natural outcome would take too long or depend on luck. Since time only passes
 * through advance and until, a step that needs an answer or a closed window must be followed by
 * one of them.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { RoleHandler } from '#scene/fighters/RoleHandler';
import { MapMsgProxy } from '#scene/MapMsgProxy';
import type { ContestObiter } from '#scene/observers/ContestObiter';
import { SceneType } from '#scene/SceneType';
import { give, held } from '#server/core/bag';
import { warOf } from '#server/core/rooms';
import { counted } from '#test/counted';
import { startGame } from '#test/startGame';
import { MOST_HAULS, PVE_MAP, PVP_MAP } from './rules.ts';
import { COIN, KEY } from './sample.ts';

const { HijackingMsgProxy: Tell } = Incoming;

it('reads how far the player has come', async () => {
  const game = await startGame();
  const { hijacking } = App;
  // Collects the outcomes announced by the event, so that a message which should announce nothing
  // can be told from one which should.
  const results: boolean[] = [];
  DispatcherManager.addListener(GEvent.HIJACKING_STATUS, (isWon: boolean) => results.push(isWon));
  const take = (message: object) => {
    game.receive(Tell.hijacking, message);
    return [hijacking.serverLv, hijacking.curHjLevel, hijacking.curIndexLevel, hijacking.target];
  };
  // The 25 stages are 10 + 10 + 5: level 3, stage 5, and the target is still 3. With 30 the third
  // level is full, so the target moves on to 4 while the level stays 3.
  expect(take({ 0: 25, 1: 10, 2: 10, 3: 5 })).toEqual([25, 3, 5, 3]);
  expect(take({ 0: 30, 1: 10, 2: 10, 3: 10, act: 1 })).toEqual([30, 3, 10, 4]);
  // Progress stays at 30 and gp_1 arrives with 2: this counts as a failed try, and the 2 is kept
  // as curBlessingNum.
  expect(take({ 0: 30, 1: 10, 2: 10, 3: 10, act: 1, gp_1: 2 })).toEqual([30, 3, 10, 4]);
  // A total without the stages of the levels changes nothing.
  expect(take({ 0: 99 })).toEqual([30, 3, 10, 4]);
  // Two outcomes for four messages: the first and the last one have no act and announce none.
  expect([results, hijacking.curBlessingNum]).toEqual([[true, false], 2]);
  // A full rank still belongs to itself: 10 gives stage 10 of index 0, and only 11 opens index 1
  // with stage 1. Zero is the one case with stage 0.
  const grades = [0, 10, 11, 20, 21].map((level) => hijacking.getGradeIndex(level));
  expect(grades).toEqual([
    [0, 0],
    [0, 10],
    [1, 1],
    [1, 10],
    [2, 1],
  ]);
});

it('leads up the ranks, and to a hideout where all who help are paid', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100, hijacking: 2 } });
  await game.hold(COIN, 100);
  await game.open(UIConst.HIJACKING, 0);
  await game.press('hijackingBtn');
  // The climb leads from stage 2 to 3 and takes 3 of the 100 coins.
  expect([App.hijacking.serverLv, held(game.player, COIN)]).toEqual([3, 97]);
  await game.press('skillBtn_1');
  await game.press('upBtn');
  expect(App.hijacking.getSkillLevel(1)).toBe(1);
  App.ui.closeAll();
  await game.advance(500);

  await game.hold(KEY, 1);
  await game.open(UIConst.HIJACKING, 1);
  await game.advance(300);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === PVE_MAP, 'the hideout');
  await game.advance(3000);
  const war = warOf(game.player)!;
  // The single key has been spent on the first hideout.
  expect(held(game.player, KEY)).toBe(0);
  // Taken after entering, so that only coins won in the fight count.
  const before = held(game.player, COIN);
  const friend = await game.friend();
  // Empties what the friend has heard before, so that the comparison below rests on messages from
  // the fight.
  friend.heard.length = 0;
  // Caps the life of the bosses so that they can fall within the 15 seconds below; those already
  // weaker keep what they have.
  for (const post of war.posts) post.attr.lefthp = Math.min(post.attr.lefthp, 20_000);
  await game.advance(15_000);
  // The friend must be told the same state of the bosses as the player's own client holds.
  expect(friend.told(Tell.updateBossHp)).toEqual(App.hijacking.boss_hp);
  expect(held(game.player, COIN)).toBeGreaterThan(before + 11);
  // Each paid boss uses up one haul and counts as one deed, so both numbers must agree.
  expect(counted(Deed.BOSS)).toBe(MOST_HAULS - App.hijacking.haulsLeft);
  // Whoever leaves finds the bosses as he has left them.
  expect(App.hijacking.boss_hp?.[0]).toMatch(/^[01]_\d+$/);
  expect(game.warnings).toEqual([]);
});

it('calls nobody back to the hideout who can carry no more today, and asks him before it takes a key', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100, hijacking: 2 } });
  await game.hold(KEY, 2);
  await game.open(UIConst.HIJACKING, 1);
  await game.advance(300);
  // A function, because the answer is compared before the hauls are used up and again afterwards.
  const calls = () => RedPointUtils.checkHijackCampBoss(App.hijacking.getEnemyListDates()[0].tid);
  expect(calls()).toBe(true);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === PVE_MAP, 'the hideout');
  await game.advance(3000);
  const war = warOf(game.player)!;
  // Runs until the hauls of the day are used up. The limit of 120 rounds keeps a failure from
  // turning into an endless loop.
  for (let second = 0; second < 120 && App.hijacking.haulsLeft > 0; second++) {
    // A fallen boss returns at once instead of after his usual wait. One that stands is brought
    // down to 1 life, but only after the player has struck him, so that the player is among those
    // who are paid.
    for (const post of war.posts)
      if (post.backAt) post.backAt = war.now;
      else if (post.strikers.has(game.player.id)) post.attr.lefthp = Math.min(post.attr.lefthp, 1);
    await game.advance(1000);
  }
  expect(App.hijacking.haulsLeft).toBe(0);
  App.scene.enterChapter();
  // Gives the bosses time to return, which the next check relies on.
  await game.advance(70_000);
  App.ui.closeAll();
  await game.advance(500);
  await game.open(UIConst.HIJACKING, 1);
  await game.advance(300);
  // The boss is up and one key is left, so the missing call can only come from the hauls.
  expect([App.hijacking.bossState(0)?.isUp, calls()]).toEqual([true, false]);
  await game.press('challengeBtn');
  // The question comes before the price: he is still in the chapter and has his key until he says
  // yes.
  expect([App.scene.sceneType, held(game.player, KEY)]).toEqual([SceneType.CHAPTER, 1]);
  await game.press('yesBtn');
  await game.advance(3000);
  expect([App.scene.sceneType, held(game.player, KEY)]).toEqual([PVE_MAP, 0]);
});

it('opens a strongbox for jade once a day', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100 } });
  await game.hold(StaticData.TID_JADE_ID, 500);
  await game.open(UIConst.HIJACKING, 2);
  await game.advance(300);
  expect(game.textOf('drawEnableNum')).toContain('1');
  await game.press('drawBtn1.drawBtn');
  await game.advance(1500);
  expect(game.part('okBtn')).toBeDefined();
  App.ui.closeAll();
  await game.advance(1000);
  await game.open(UIConst.HIJACKING, 2);
  await game.advance(300);
  expect(game.textOf('drawEnableNum')).toContain('0');
  await game.press('drawBtn1.drawBtn');
  // No message goes out for the second try: the client itself refuses it once the free number is
  // 0.
  expect(game.sent).toEqual([]);
});

it('lets players take bosses from each other, and calls to the best hideout that is open', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100, hijacking: 60 } });
  const { hijacking } = App;
  const calls = hijacking.getEnemyListDates().map(({ tid }) => RedPointUtils.checkHijackCampBoss(tid));
  // Only the best open hideout calls. The player holds no key here, which the first one would ask
  // for.
  expect(calls).toEqual([false, false, true, false]);
  await game.open(UIConst.HIJACKING, 1);
  await game.advance(300);
  // Chooses the second hideout. The cast is needed because the type of a part knows no
  // selectedIndex.
  (game.part('enemyList') as unknown as { selectedIndex: number }).selectedIndex = 1;
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === PVP_MAP, 'the hideout');
  await game.advance(6000);
  const war = warOf(game.player)!;
  const own = war.warriors.get(game.player.id)!;
  // Bosses that nobody owns are left out of the count.
  const owners = Object.values(hijacking.curBelong).filter(Boolean);
  expect([own.damage > 0, owners.length > 0]).toEqual([true, true]);
  // The list of enemies turns him to one of them.
  await game.press('nearBtn');
  await game.press('itemGroup.0.selectEnemy');
  expect(App.player.playerHandler?.selectedFoe).toBeInstanceOf(RoleHandler);
  // Whoever falls loses what he has, and can pay for standing up.
  const [boss] = war.posts;
  // With 1 life and no protection left, the next blow fells him.
  Object.assign(own, { life: 1, safeUntil: 0 });
  // Hands him a boss, so that there is something to lose when he falls.
  Object.assign(boss, { owner: game.player.id });
  for (let second = 0; second < 60 && own.life > 0; second++) await game.advance(1000);
  expect([own.life, App.hijacking.deadTieme > 0, boss.owner === game.player.id]).toEqual([0, true, false]);
  await game.press('revivieBtn');
  await game.press('yesBtn');
  // Standing up again has set deadTieme back to 0.
  expect([own.life > 0, App.hijacking.deadTieme]).toEqual([true, 0]);
  expect(game.warnings).toEqual([]);
});

it('takes whoever was without connection back into the fight as it stands, and home once it is over', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100, hijacking: 2 } });
  await game.hold(KEY, 2);
  await game.open(UIConst.HIJACKING, 1);
  await game.advance(300);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === PVE_MAP, 'the hideout');
  // The second friend gets a name of his own, so that the two are different players.
  const friends = [await game.friend(), await game.friend({}, 'Morning Drum')];
  for (const friend of friends) {
    // The first hideout costs each of them a key as well.
    give(friend.player, { tid: KEY, count: 1 });
    friend.does(() => MapMsgProxy.mapEnter(App.scene.mapId, 0, 0));
  }
  await game.advance(3000);
  // He falls, and stands up again while he hears nothing. One of the others has gone home.
  const own = warOf(game.player)!.warriors.get(game.player.id)!;
  Object.assign(own, { life: 1, safeUntil: 0 });
  for (let second = 0; second < 60 && own.life > 0; second++) await game.advance(1000);
  // The steps inside happen while the player is cut off, so he can learn of them only after he is
  // back.
  await game.loseConnection(async () => {
    friends[0].does(() => MapMsgProxy.mapExit());
    await game.advance(62_000);
  });
  await game.advance(1000);
  const { roleDict } = App.scene.scene!.obiter as ContestObiter;
  const seen = friends.map(({ player }) => player.id in roleDict);
  // He stands, the button for revival is gone, the friend who left has vanished and the other is
  // still there. A client that kept its old picture would fail on all of these but the last.
  expect([own.life > 0, game.part('revivieBtn'), seen]).toEqual([true, undefined, [false, true]]);

  // When all have been away for so long, nobody is led into a new fight, which costs another key.
  friends[1].leave();
  // The other friend has left too, so the hideout stays empty for the whole 70 seconds.
  await game.loseConnection(() => game.advance(70_000));
  await game.advance(3000);
  // Of two keys one was spent on the first entry. The other must still be there, as coming back
  // may not buy a new fight.
  expect([App.scene.sceneType, held(game.player, KEY)]).toEqual([SceneType.CHAPTER, 1]);
});
