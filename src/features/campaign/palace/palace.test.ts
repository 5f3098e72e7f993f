/*
 * Plays the palace through from the client's side: opening hours, buying and spending tokens, the
 * dice, and the way home. Each test starts its own game, moves time on by hand and feeds in
 * messages such as 547 with game.receive as if the server had sent them. Taps and waits depend on
 * each other, since a part can be tapped only after enough time has passed for it to appear.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { fightWins } from '#server/core/fightWins';
import type { MapRoom } from '#server/core/mapRoom';
import { enterRoom, roomOf } from '#server/core/rooms';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { LuckyRewardFrame } from './LuckyRewardFrame.ts';
import { PalaceBossWinPopUi } from './PalaceBossRewardFrame.ts';
import { PalaceBossTeamFrame } from './PalaceBossTeamFrame.ts';
import { tokens } from './rules.ts';
import { PALACE_PAGE, Roll } from './scene.ts';

let game: TestGame;
const tips: string[] = [];

/**
 * The spy is set after the start, so tips shown while the game starts are not recorded. The list
 * is shared by the tests and therefore emptied first.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

// Without this, a pinned clock or a scripted Math.random would carry over into the next test.
beforeEach(() => vi.restoreAllMocks());

/**
 * Seconds since midnight: at(12, 30) is 45000.
 */
const at = (hour: number, minute = 0, second = 0) => hour * 3600 + minute * 60 + second;

// The opening that counts is the running one or else the next. At 13:00 the noon one is already
// over, so 18:00 counts; at 19:00 both are over and noon counts again, for the next day.
it.each([
  [at(11, 59, 59), at(12), false],
  [at(12, 30), at(12), true],
  [at(13), at(18), false],
  [at(19), at(12), false],
])('at %i the hours from %i count, open: %s', async (now, start, isOpen) => {
  game = await startGame();
  vi.spyOn(App.clock, 'todaySecond', 'get').mockReturnValue(now);
  const { pbInfo } = App.campaign;
  expect([pbInfo.openInfo.st, pbInfo.isOpen]).toEqual([start, isOpen]);
});

it('takes other hours from the server, in their order', async () => {
  game = await startGame();
  // 64800 (18:00) comes before 3600 (01:00) in the text, so the expected order shows that the
  // client sorts by start.
  game.receive(530, { PALACE_BOSS_OPEN_TIME: '64800,60|3600,60' });
  expect(App.campaign.pbInfo.open_time_arr.map(({ st }) => st)).toEqual([3600, 64_800]);
});

it('sells tokens, fights the bosses for them, and ends with the hour', async () => {
  await play({ chapter: 60 });
  game.world.game.calendar.openNow('palace_1');
  await game.advance(1500);
  await game.open(UIConst.BOSS, PALACE_PAGE);
  await game.advance(300);
  // Two is the daily supply of free tokens. The red point also needs open hours and a player who
  // is still outside.
  expect([tokens(), RedPointUtils.checkPalaceBoss()]).toEqual([2, true]);
  // The purse is emptied first, so that the 30 points given next are all there is and the
  // remainder shows the price.
  pay(game.player!, { tid: StaticData.TID_POINT_ID, count: held(game.player!, StaticData.TID_POINT_ID) });
  give(game.player!, { tid: StaticData.TID_POINT_ID, count: 30 });
  await game.advance(100);
  game.tap(findPart(game.stage, 'currView.addBtn')!);
  game.tap(Alert.instance.yesBtn);
  await game.advance(500);
  // One token more makes 2 + 1 = 3, the price of 25 leaves 30 - 25 = 5 points, and 5 - 1 = 4
  // purchases remain.
  expect([tokens(), App.playerVo.point, App.campaign.pbInfo.can_buy_count]).toEqual([3, 5, 4]);
  game.tap(findPart(game.stage, 'gotoBtn')!);
  await game.until(() => App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID, 'the palace');
  const before = tokens();
  await game.advance(2000);
  // Waits for the first boss to fall, which costs a token. The limit of 400 rounds, 200 seconds of
  // game time, ends the loop if none does.
  for (let i = 0; i < 400 && tokens() === before; i++) await game.advance(500);
  expect([tokens(), counted(Deed.BOSS)]).toEqual([before - 1, 1]);
  // An hour on, the opening is over and the room closes by itself.
  game.world.game.moveBy(3_600_000);
  await game.advance(2000);
  await game.until(() => App.scene.mapId !== StaticData.PALACE_BOSS_MAP_ID, 'the way home');
  // The team's damage bonus must not outlast the stay in the palace.
  expect([App.player.playerAttrsInfo.hurtadd, findPart(game.stage, 'addHurtTxt')]).toEqual([0, undefined]);
});

it('leads out once the last token is used up', async () => {
  await play({ chapter: 60, palace: 1 });
  App.scene.enter(StaticData.PALACE_BOSS_MAP_ID);
  await game.until(() => App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID, 'the palace');
  const isOpen = () => game.part('diceLab') !== undefined;
  App.ui.popup(null, PalaceBossWinPopUi, null, {});
  await game.advance(100);
  // Until the dice have fallen there is something to wait for.
  const waited = isOpen();
  // The result of the dice closes the popup but leaves the player on the map.
  game.receive(547, { uroll: 55, name_roll: 'Su Ling' });
  await game.advance(100);
  expect([waited, isOpen(), App.scene.mapId]).toEqual([true, false, StaticData.PALACE_BOSS_MAP_ID]);
  game.tap('closeBtn');
  App.ui.popup(null, PalaceBossWinPopUi, null, {});
  await game.advance(100);
  // The dice have fallen by now, so confirming leads out.
  game.tap('confirmBtn');
  await game.advance(1000);
  await game.until(() => App.scene.mapId !== StaticData.PALACE_BOSS_MAP_ID, 'the way home');
});

it('has whoever is alone there without tokens back on the road soon after the dice', async () => {
  await play({ chapter: 60, palace: 1 });
  // All tokens go before he enters, so no boss can bring him anything more.
  pay(game.player!, { tid: StaticData.KILL_BOSS_TOKEN, count: tokens() });
  App.scene.enter(StaticData.PALACE_BOSS_MAP_ID);
  await game.until(() => App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID, 'the palace');
  game.receive(547, { uroll: 55, name_roll: 'Su Ling' });
  // He sees who has won them.
  await game.advance(15_000);
  const sawThem = App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID;
  // Together with the 15 seconds before, this allows 65 seconds for the way out.
  await game.advance(50_000);
  expect([sawThem, App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID]).toEqual([true, false]);
});

it('tells whoever was gone what has fallen to him meanwhile', async () => {
  await play({ chapter: 60, palace: 1 });
  const friend = await game.friend();
  App.scene.enter(StaticData.PALACE_BOSS_MAP_ID);
  await game.until(() => game.part('haveTxt'), 'the palace');
  const room = enterRoom(friend.player, StaticData.PALACE_BOSS_MAP_ID, 0, 0) as MapRoom;
  // A foe's id is ten times the map's id plus its place, counted from 1. The huge damage fells it
  // with one blow.
  const fell = (boss: number) => room.hit(friend.player, 10 * StaticData.PALACE_BOSS_MAP_ID + boss, 1, 1e9);
  // The friend fells the first two bosses, which uses up both tokens of the absent player. The
  // third is spared, because its fall would start the dice.
  await game.loseConnection(() => [1, 2].map(fell));
  expect([tokens(), game.textOf('noteLab')]).toEqual([0, 'Your last token is used up. You got:']);
  expect((game.part('goodsList') as List).dataProvider?.length).toBeGreaterThan(0);
});

it('tells of it as goods when the fight is over by then', async () => {
  await play({ chapter: 60, palace: 1 });
  const won = [{ tid: StaticData.TID_GOLD_ID, count: 5 }];
  const said = vi.fn();
  const wins = fightWins(said);
  const show = vi.spyOn(App.goods, 'showWon');
  // Two wins of 5 pile up while the connection is lost and must come out as a single entry of 10.
  // The callback for a running fight stays silent.
  await game.loseConnection(() => [1, 2].map(() => wins.tell(game.player, won)));
  wins.isBack(game.player);
  await game.advance(2000);
  expect([said.mock.calls.length, show.mock.calls]).toEqual([0, [[[{ ...won[0], count: 10 }]]]]);
});

it('rolls for ten seconds, and then tells who has won', async () => {
  await play({ chapter: 60 });
  const teams = App.ui.popup(null, PalaceBossTeamFrame);
  game.receive(547, { uroll: 55, name_roll: App.playerVo.name, vip_name_roll: 'Su Ling' });
  // Nor do the teams hide them.
  expect(teams.destory).toBe(true);
  // Four of the ten seconds pass before the frame opens, so it has to count from the message and
  // show 6 seconds, not 10.
  await game.advance(4000);
  const frame = App.ui.popup(null, LuckyRewardFrame);
  await game.advance(50);
  // No card slides over the dice.
  App.specialTips.setup();
  game.receive(31009, [{ id: 900, tid: 500100001, count: 4, btype: 1 }]);
  const cards = () => App.layer.toolsLayer.children.length;
  expect(cards()).toBe(0);
  const states = () =>
    (frame.itemList.dataProvider as { source: { rewardStatus: number; vip: number }[] }).source.map(
      ({ rewardStatus, vip }) => [rewardStatus, vip],
    );
  // Each pair is the reward status and the VIP grade of the prize: 1 while the dice roll, 2 once
  // they lie still.
  expect([frame.timeLab.text, states()]).toEqual([
    'Rolling ends in 6s',
    [
      [1, 0],
      [1, 8],
    ],
  ]);
  await game.advance(7000);
  expect([frame.timeLab.visible, states()]).toEqual([
    false,
    [
      [2, 0],
      [2, 8],
    ],
  ]);
  // The card held back during the roll appears only after the frame has closed.
  game.tap('closeBtn');
  await game.advance(100);
  expect(cards()).toBe(1);
  // The player won just the normal roll, so the goods list holds that prize and not the VIP one.
  const [{ tid }] = TemplateManager.getPreviewGInfo(Roll.NORMAL, App.campaign.pbInfo.week || 1);
  expect((game.part('goodsList') as List).dataProvider).toMatchObject({ source: [{ tid }] });
});

it('names whoever the dice have favoured last, also when nobody plays him', async () => {
  await play({ chapter: 60, palace: 1 });
  App.scene.enter(StaticData.PALACE_BOSS_MAP_ID);
  await game.until(() => App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID, 'the palace');
  const room = roomOf(game.player) as MapRoom;
  const foes = Reflect.get(room, 'foes') as { id: number; attr: { lefthp: number } }[];
  // Each throws higher than the one before, and the player first.
  let thrown = 0;
  // The cap keeps the value below 1, as with the real function. At 0.99 a die shows 1 + 99 = 100,
  // while 1 would give 101.
  vi.spyOn(Math, 'random').mockImplementation(() => Math.min(thrown++ / 1000, 0.99));
  // Only the fall of the last boss starts the roll.
  const { id, attr } = foes.at(-1)!;
  room.hit(game.player, id, 1, attr.lefthp);
  // Winners are entered among the heroes ten seconds after the roll, so a shorter wait would find
  // the list empty.
  await game.advance(11_000);
  const [hero] = App.campaign.pbInfo.bigNames;
  expect([!!hero, hero === game.player.name]).toEqual([true, false]);
});
