/*
 * Plays the camps from the player's side and the server's at once: a test acts through the
 * interface or a friend's messages, changes the server's room directly to shorten a fight, and
 * then compares what client, server and onlookers know. The first tests run in order on one shared
 * game, so each has to bring the player home and close the windows for the next. The later ones
 * that need a clean start replace that game.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { MapMsgProxy } from '#scene/MapMsgProxy';
import { SceneType } from '#scene/SceneType';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { enterRoom, leaveRoom, warOf } from '#server/core/rooms';
import type { WarRoom } from '#server/core/warRoom';
import type { Friend } from '#test/Friend';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import { MonsterCampMsgProxy, SeniorOp } from './MonsterCampMsgProxy.ts';
import { Camp, CampTab, Preview } from './rules.ts';
import { inner, mapOfLair } from './sample.ts';

const { MonsterCampMsgProxy: Tell } = Incoming;
const { TID_GOLD_ID: GOLD, TID_JADE_ID: JADE } = StaticData;

/**
 * Tests that call startGame themselves overwrite this, and whatever follows them sees the new
 * game.
 */
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200, rebirth: 8, family: 1, devil: 1 } });
}, 60_000);

/**
 * Enters by the same way as a player, through the tab and its button, and returns the server's
 * room so that the test can change the fight.
 */
async function challenge(tab: number, type: number): Promise<WarRoom> {
  await game.open(UIConst.MONSTER_CAMP, tab);
  await game.advance(500);
  await game.press('challengeBtn');
  await game.advance(4000);
  expect(App.scene.sceneType).toBe(type);
  return warOf(game.player)!;
}

/** Leaves the player with the first boss, and that with little life. */
function nearlyWon({ posts: [boss], warriors }: WarRoom) {
  // The owner's share goes by this field, while the shared goods go to the strikers; setting both
  // earns the player both.
  boss.owner = game.player.id;
  // With one point of life left, the next blow that does damage fells the boss.
  boss.attr.lefthp = 1;
  boss.strikers.add(game.player.id);
  return warriors.get(game.player.id)!;
}

/** The camps open again there. */
async function isHome(): Promise<void> {
  await game.advance(3000);
  // Besides the chapter map a window must be open: the camps have come back. It is closed again,
  // so that the next test starts without it.
  expect([App.scene.sceneType, App.ui.existUI]).toEqual([SceneType.CHAPTER, true]);
  App.ui.closeAll();
  await game.advance(500);
}

it('leads into the mountains, where players take bosses from each other, and some bring luck', async () => {
  const { monsterCamp: camp } = App;
  const war = await challenge(CampTab.OUTER, Camp.FAR);
  // The client's numbers are held against the server's room: as many members as warriors, and an
  // owner's entry for every post.
  expect([camp.memberCount, Object.keys(camp.bossBelongDic).length]).toEqual([
    war.warriors.size,
    war.posts.length,
  ]);
  // The list of enemies tells how many have come with each, and turns the player to one.
  await game.press('nearBtn');
  expect(game.textOf('itemGroup.0.fam')).toMatch(/\(\d+ here\)|^$/);
  await game.press('itemGroup.0.selectEnemy');

  const [boss] = war.posts;
  // This plays the server's part and names a boss of this room as lucky, without waiting for luck.
  game.receive(Tell.monscampBossUpdate, { lucky: boss.id });
  await game.advance(300);
  await game.press('gotoBtn');
  // The tap has to go all the way: the window dispatches the boss, and the player's figure then
  // has it as its target.
  expect(App.player.playerHandler?.selectedFoe?.data?.id).toBe(boss.id);

  const before = held(game.player, GOLD);
  // The notice is opened a second time and left untouched, so that the boss falls while it still
  // stands on the screen.
  game.receive(Tell.monscampBossUpdate, { lucky: boss.id });
  nearlyWon(war);
  await game.advance(3000);
  // Nobody is led to a fallen one.
  expect(game.part('gotoBtn')).toBeUndefined();
  expect(held(game.player, GOLD)).toBeGreaterThan(before);
  await game.press('rewardBtn');
  // The panel hands over the list that the map's observer has filled, so an entry here shows that
  // the reward reached it.
  expect(game.part('goodsList.0')).toBeDefined();
  App.ui.closeAll();
  // Their comments stay in the mountains.
  expect(App.barrage.curType).toBe(1);
  App.scene.enterChapter();
  await isHome();
  // CampObiter.dispose sets the type back when the map is left.
  expect(App.barrage.curType).toBe(0);
});

it('shows the way to a devil by itself, and leaves again unless somebody touches the screen', async () => {
  // The invitation is left alone for 32 seconds, after which the window of the camps must open
  // without a tap.
  const call = async () => {
    await App.ui.popupByName(null, 'MonsterDevilEnterPopui');
    await game.advance(32_000);
    await game.until(() => App.ui.getUIById(UIConst.MONSTER_CAMP), 'the devils');
  };
  await call();
  // Nothing is touched for 16 seconds, so the window closes by itself.
  await game.advance(16_000);
  expect(App.ui.getUIById(UIConst.MONSTER_CAMP)).toBeUndefined();
  await call();
  // Tapping any button would count as a touch; after the same 16 seconds the window is still
  // there.
  game.tap('helpBtn');
  await game.advance(16_000);
  expect(App.ui.getUIById(UIConst.MONSTER_CAMP)).toBeDefined();
  App.ui.closeAll();
  await game.advance(500);
});

it('lets families hunt a devil in its hours, once', async () => {
  const { monsterCamp: camp } = App;
  const [devil] = camp.getDevilList();
  expect([camp.isDevilOpen(), camp.checkAtkDevil()]).toEqual([true, true]);
  // Both belong to the server but not to the hunt: the first will look at the devils, the second
  // will not.
  const [onlooker, passer] = [await game.friend(), await game.friend({}, 'Reed')];
  const war = await challenge(CampTab.DEVIL, Camp.DEVIL);
  // The family reads where its help is needed.
  passer.player.record.language = 'de_de';
  camp.inviteFamily();
  await game.advance(300);
  const reads = ({ heard }: Friend, words: string) => JSON.stringify(heard).includes(words);
  expect(reads(onlooker, 'I could use a hand here: Crooked Sumu.')).toBe(true);
  expect(reads(passer, 'Ich könnte hier Hilfe brauchen: Krummer Sumu.')).toBe(true);
  // Somebody else has wounded it and leaves: whoever looks at the devils sees that, and all see it fall.
  onlooker.does(() => MonsterCampMsgProxy.getDevilBossInfo(0));
  const { attr } = war.posts[0];
  // Half its life gives the 0.5 that is expected below.
  attr.lefthp = attr.maxhp / 2;
  const hunter = await game.friend({}, 'Dawn Crane');
  war.enter(hunter.player);
  war.leave(hunter.player);
  // A ratio of life to full life keeps the expectations free of the devil's actual strength.
  const livesFor = (friend: Friend) => {
    const { hp, inithp } = friend.told<typeof camp.devilBossInfo>(Tell.monsterDevilBoss)![devil.tid];
    return hp / inithp;
  };
  // The wound is told to the one who looked; the other still has the full life he was told before.
  expect([onlooker, passer].map(livesFor)).toEqual([expect.closeTo(0.5), 1]);
  nearlyWon(war);
  await game.advance(2500);
  // The fall, unlike the wound, reaches both.
  expect([onlooker, passer].map(livesFor)).toEqual([0, 0]);
  expect(game.part('group1.0')).toBeDefined();
  expect(camp.devilBossInfo[devil.tid].hp).toBe(0);
  await game.press('confirmBtn');
  await isHome();
  // He catches his breath before the next one.
  expect(camp.checkAtkDevil()).toBe(false);
  // Moving the stored time back by the whole wait has the same effect as letting it pass.
  camp.lasterEnterDevilTime -= camp.enterDevilCd;
  // With the wait over, the grade of the family decides about the second devil, so the expectation
  // is worked out from the same data.
  expect(camp.checkAtkDevil()).toBe(camp.getDevilList()[1].templateInfo.conval! <= App.family.info.grade);
  // As the next hunt begins, it stands again for all who are there.
  game.world.game.moveBy(1_801_000);
  // The world has moved on by half an hour and one second; now the next hunt is opened by hand.
  game.world.game.calendar.openNow('devil_1');
  await game.advance(100);
  expect([onlooker, passer].map(livesFor)).toEqual([1, 1]);
});

it('lets those who have been reborn fight elders, as often as they have challenges', async () => {
  const { monsterCamp: camp } = App;
  const before = camp.senior_vip_times;
  const onlooker = await game.friend();
  onlooker.does(() => MonsterCampMsgProxy.sendSeniorVip(SeniorOp.LOOK));
  // Clears the time of the last visit, so that an earlier fight cannot hold this one up.
  camp.lasterEnterTime = 0;
  const war = await challenge(CampTab.SENIOR, Camp.SENIOR);
  await game.hold(JADE, 200);
  await game.press('moreBtn');
  await game.press('yesBtn');
  // One inspiration has been bought: 200 jade less 50 leaves 150.
  expect([camp.senior_vip_hurt, held(game.player, JADE)]).toEqual([1, 150]);
  await game.press('closeBtn');
  nearlyWon(war);
  await game.advance(2500);
  // One challenge is spent, and the first elder has no life left on the client either.
  expect([camp.senior_vip_times, camp.senior_vip_boss[0].curHp]).toEqual([before - 1, 0]);
  expect(camp.senior_vip_winner[1]).toBe(game.player.name);
  const isNamed = expect.objectContaining({ senior_vip_winner: { 1: game.player.name } });
  expect(onlooker.heard).toContainEqual([Tell.seniorVipBoss, isNamed]);
  await game.press('confirmBtn');
  await isHome();
  expect(game.warnings).toEqual([]);
});

it('lets others pay once a day to pass', async () => {
  const { monsterCamp: camp } = App;
  const points = 5;
  give(game.player, { tid: StaticData.TID_POINT_ID, count: points });
  // The first round asks and takes 2 of the 5 points. The second, on the same day, must cost
  // nothing, and as no question comes up there is no button to confirm.
  for (const price of [2, 0]) {
    camp.lasterEnterTime = 0;
    const before = held(game.player, StaticData.TID_POINT_ID);
    await game.open(UIConst.MONSTER_CAMP, CampTab.SENIOR);
    await game.advance(500);
    await game.press('itemList.1');
    await game.press('challengeBtn');
    if (price) await game.press('yesBtn');
    await game.advance(4000);
    expect([App.scene.sceneType, before - held(game.player, StaticData.TID_POINT_ID)]).toEqual([
      Camp.SENIOR,
      price,
    ]);
    App.scene.enterChapter();
    await isHome();
  }
});

// The columns are the second of the day, whether a hunt is on, and the end and beginning that are
// reported. At 13:30 both give 75,600, the start of the evening hunt: the end is then that of the
// pause. At 21:30 the end is tomorrow's first start, while the beginning stays at today's last.
it.each([
  // In the hours, at their last second, between them, and after the last ones.
  ['13:00', 46_800, true, 48_600, 46_800],
  ['13:29', 48_599, true, 48_600, 75_600],
  ['13:30', 48_600, false, 75_600, 75_600],
  ['21:30', 77_400, false, DAY_SECONDS + 46_800, 75_600],
])('knows at %s when devils are there', (_time, second, isOpen, end, begin) => {
  const { monsterCamp: camp, clock } = App;
  // Each pair is a start and a length in seconds: 46,800 and 1,800 give a hunt from 13:00 to
  // 13:30.
  TemplateManager.setConfigValue(ConfigConst.YS_MOUNTAIN_RANGE_OPEN_TIME, '46800,1800|75600,1800');
  // Midnight has to be taken before the clock is set, since the rows count from it.
  const midnight = dayStart(clock.serverSecond);
  // The clock is set in milliseconds, though it is read in seconds above.
  clock.serverTime = 1000 * (midnight + second);
  expect([
    camp.isDevilOpen(),
    camp.getDevilEndTime() - midnight,
    camp.getDevilBeginTime() - midnight,
  ]).toEqual([isOpen, end, begin]);
});

it('leads whoever was without connection when his devil fell home, and sends him his share', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200, family: 1, devil: 1 } });
  const friend = await game.friend({ family: 1 });
  const { tid } = App.monsterCamp.getDevilList()[0];
  App.scene.enter(tid);
  friend.does(() => MapMsgProxy.mapEnter(tid, 0, 0));
  await game.advance(4000);
  const war = warOf(game.player)!;
  const [boss] = war.posts;
  nearlyWon(war);
  await game.loseConnection(async () => {
    // The friend strikes the last blow while the player is cut off. The player still counts as a
    // striker, because nearlyWon has entered him.
    friend.does(() => MapMsgProxy.mapAttack(friend.player.id, 0, [{ id: boss.id, v: 9 } as never], 1));
    await game.advance(2000);
  });
  expect([boss.attr.lefthp, warOf(friend.player)?.isOver]).toEqual([0, true]);
  await game.advance(3000);
  const share = TemplateManager.getPreviewByTypeId(Preview.DEVIL_ALL, 1) as string;
  expect([App.scene.sceneType, isLeft(game.player, share)]).toEqual([SceneType.CHAPTER, true]);
});

it('sends the next hunters after a devil though somebody has closed his game in the last hunt', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200, family: 1, devil: 1 } });
  const friend = await game.friend({ family: 1 });
  const { tid } = App.monsterCamp.getDevilList()[0];
  // Both enter on the server directly, without a client's map.
  for (const player of [friend.player, game.player]) enterRoom(player, tid, 0, 0);
  const war = warOf(game.player)!;
  friend.leave();
  nearlyWon(war);
  war.hit(game.player, war.posts[0].id, 1, 9);
  leaveRoom(game.player);
  // The record of the fallen devil is emptied, so that it can be hunted again at once.
  game.player.realm.slice('campDevils', () => ({ fellIn: {} })).fellIn = {};
  expect(enterRoom(game.player, tid, 0, 0)?.isFighting(game.player)).toBe(true);
});

it('has bosses that are as hard for each, whoever came first', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 40 } });
  const friends = [await game.friend({ chapter: 200 }), await game.friend({}, 'Reed')];
  // The friends come in one after the other, the stronger first, and each strikes once with his
  // highest attack.
  const shares = friends.map(({ player }) => {
    enterRoom(player, mapOfLair(inner[0]), 0, 0);
    const war = warOf(player)!;
    const [{ id, attr }] = war.posts;
    const before = attr.lefthp;
    war.hit(player, id, 1, attributesOf(player).atkmax);
    return (before - attr.lefthp) / attr.maxhp;
  });
  // Shares of the boss's life are compared, not points of damage: 4 and 3 percent would give 0.75
  // and pass.
  expect(shares[1] / shares[0]).toBeGreaterThan(0.5);
  // Clients reckon with the defence that they are told.
  const [first, late] = friends.map(
    (one) => one.told<{ attr: { def: number } }[]>(Incoming.MapMsgProxy.mapBossNodes)![0].attr.def,
  );
  // The one who came later is weaker, and is told less than half the defence.
  expect(late).toBeLessThan(first / 2);
});

it('shows whoever looks at a devil that others have brought it down', async () => {
  game = await startGame({ startAs: { day: 20, chapter: 200, family: 1, devil: 1 } });
  const friend = await game.friend({ family: 1 });
  const { tid } = App.monsterCamp.getDevilList()[0];
  await game.open(UIConst.MONSTER_CAMP, CampTab.DEVIL);
  await game.advance(500);
  const mayFight = [!!game.part('challengeBtn')];
  friend.does(() => MapMsgProxy.mapEnter(tid, 0, 0));
  // The friend needs just one more blow, while the player merely has the window open.
  warOf(friend.player)!.posts[0].attr.lefthp = 1;
  await game.advance(5000);
  // The button is looked up again without reopening the window, so the change must have come by
  // itself.
  mayFight.push(!!game.part('challengeBtn'));
  expect([mayFight, !!game.part('hadKill')]).toEqual([[true, false], true]);
});
