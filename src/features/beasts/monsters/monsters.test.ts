/*
 * Plays the monsters feature from end to end, with presses on one side and the messages and
 * holdings they lead to on the other. Before each test `play` starts a new game into the shared
 * `game` and swaps the shared `tips` for an empty list, and a test that needs another start calls
 * it again. The tests go from raising monsters and their types, through the draws at the door, to
 * the parades and who may start one. The expected lists take it that `game.sent` holds what
 * followed the latest press, so a test that presses nothing empties the list by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { MONSTER_FRAME, monsterLevels, monsterStars, monsterTypes, RAISE_ALL } from './growth.ts';
import type { MonsterIcon } from './MonsterIcon.ts';
import type { Parade } from './MonsterManager.ts';
import type { MonsterParadeView } from './MonsterParadeView.ts';
import { HONEY_CAKE, MASH, MONSTERS_FROM, MOON_CAKE, monsters } from './sample.ts';

ownRows();

const { monsterGradeUpdate, message31043 } = Incoming.MonsterMsgProxy;
/**
 * One message serves several requests, told apart by its first value: in these tests 1 and 2 draw
 * with honey and moon cakes, 3 raises a type and 4 starts a parade. `Ask` gathers the messages not
 * named here.
 */
const { sendMonsterGrade, sendMonsterStar, message31030, ...Ask } = Outgoing.MonsterMsgProxy;
const { TID_JADE_ID: JADE } = StaticData;
/**
 * The number 101 follows from the numbering in the sample: a hundred for type 1, plus place 0,
 * plus 1.
 */
const [FIRE, MATCH] = [1, 101];
const [card] = monsters.map(({ goods }) => goods);

let game: TestGame;
let tips: string[];

async function play(start: StartAs): Promise<void> {
  game = await startGame({ startAs: start });
  tips = [];
  // The spy comes after the start, so tips shown while the game starts are not in the list. It
  // also replaces the real display, and the tests read the texts from `tips` instead.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

beforeEach(() => play({ chapter: MONSTERS_FROM }));

test('a monster moves in with its first card, and rises ten levels with each star', async () => {
  const dots = () => [RedPointUtils.checkMonsterOne(MATCH), RedPointUtils.checkMonsterTypeGroup(FIRE)];
  await game.hold(MASH, 500);
  // Food alone lights nothing, for nobody has moved in yet who could eat it. One card is enough to
  // light the monster, its type and the whole page.
  expect(dots()).toEqual([false, false]);
  await game.hold(card, 1);
  expect([...dots(), RedPointUtils.checkMonsterPoint()]).toEqual([true, true, true]);
  await game.open('MonsterView');
  await game.advance(300);
  await game.press('partList.0');
  // The same button does two things: without a star the press spends the card and brings star 1,
  // with a star it feeds and brings level 1.
  await game.press('upgradeBtn');
  expect([game.sent, App.monster.monsterStarInfo[MATCH]]).toEqual([[[sendMonsterStar, MATCH]], 1]);
  await game.press('upgradeBtn');
  expect([game.sent, App.monster.monsterUpInfo[MATCH]]).toEqual([[[sendMonsterGrade, MATCH]], 1]);

  // Star 1 allows ten levels, so a monster put at level 10 is full. The next level needs a second
  // star, but the only card is spent, hence a tip and no message.
  game.receive(monsterGradeUpdate, { monsterUpInfo: { [MATCH]: 10 } });
  await game.press('upgradeBtn');
  expect([game.sent, tips]).toEqual([[], [Language.getString('monster13')]]);
  // Whoever lacks food as well is shown where to get that.
  await game.hold(MASH, 0);
  await game.press('upgradeBtn');
  expect([game.part('starView'), tips.length]).toEqual([undefined, 2]);
});

test('one press lets in all who wait, the next ones give all of them stars and food', async () => {
  const cards = monsters.slice(0, 3).map(({ goods }) => goods);
  for (const goods of cards) await game.hold(goods, 1);
  await game.hold(MASH, 5000);
  await game.open('MonsterView');
  await game.advance(300);
  const levels = () => Object.values(App.monster.monsterUpInfo);
  const press = async () => {
    // The label is read before the press, since the press itself can change what the button offers
    // next.
    const label = (game.part('oneKeyBtn') as Button).label;
    await game.press('oneKeyBtn');
    return [label, game.sent];
  };
  const [wake, raise] = [Language.getString('knight45'), Language.getString('public051')];
  expect(await press()).toEqual([wake, [101, 102, 103].map((monster) => [sendMonsterStar, monster])]);
  // The request to raise all is sent for the types first, and no monster may gain a level from it.
  // The levels rise with the next press, which names the master of the levels.
  App.socket.sendArgs(RAISE_ALL, monsterTypes.master);
  await game.advance(600);
  expect(levels()).toEqual([]);
  expect(await press()).toEqual([raise, [[RAISE_ALL, monsterLevels.master]]]);
  // With one star each, all three stop at level 10 however much food is left. That is why the
  // following press, with 50 more cards of each, turns to the stars.
  expect(levels()).toEqual([10, 10, 10]);
  for (const goods of cards) await game.hold(goods, 50);
  expect(await press()).toEqual([raise, [[RAISE_ALL, monsterStars.master]]]);
  expect(Math.min(...Object.values(App.monster.monsterStarInfo))).toBeGreaterThan(1);
});

test('a type rises with the levels of its monsters, and makes all of them stronger', async () => {
  await play({ chapter: 60, monsters: 9 });
  // Stars make room for levels, ten for each, so that one monster can supply the levels its whole
  // type lacks.
  for (let star = 0; star < 5; star++) App.socket.sendArgs(sendMonsterStar, MATCH);
  await game.advance(200);
  const level = monsterTypes.grade(App.monster, FIRE);
  const need = App.monster.MonsterTypeLimit(FIRE, level + 1) ?? 0;
  // The gap is worked out once and then counted down, one request for each missing level. A type
  // going from level 0 to 1 needs 12 levels in all, so with 9 present the loop would send 3. Where
  // no further level exists, `need` is 0 and nothing is sent.
  for (let missing = need - App.monster.getMonsterLv(FIRE); missing > 0; missing--)
    App.socket.sendArgs(sendMonsterGrade, MATCH);
  await game.advance(200);
  const powers = () => [
    App.monster.getMonsterCar(MATCH),
    App.monster.totalCap,
    attributesOf(game.player).cap,
  ];
  // The powers are taken after the levels have been fed and before the type is raised, so the
  // growth found below comes from the type alone: in the one monster, in all monsters together and
  // in the player as a whole.
  const before = powers();
  await game.open('MonsterView');
  await game.advance(300);
  await game.press('upgradeBtn');
  expect(game.sent).toEqual([[message31030, 3, FIRE]]);
  for (const [index, power] of powers().entries()) expect(power).toBeGreaterThan(before[index]);

  const types = templateOf(monsterTypes, FIRE)!;
  const own = types.p6;
  // Pairs of level and threshold, split by bars. Levels 1 and 2 give 10 and 30, and level 3, which
  // has no pair, gives undefined. The template's own value is put back afterwards.
  types.p6 = '1,10|2,30';
  expect([1, 2, 3].map((at) => App.monster.MonsterTypeLimit(FIRE, at))).toEqual([10, 30, undefined]);
  types.p6 = own;
});

test('the door takes cakes, for great monsters also jade, and never more than was agreed to', async () => {
  await game.hold(HONEY_CAKE, 0);
  await game.hold(MOON_CAKE, 9);
  await game.open('MonsterSummonView');
  await game.advance(300);
  const isLit = (button: string) => !!(game.part(`${button}.drawBtn`) as { icon?: unknown }).icon;
  const priceOf = (button: string) => game.textOf(`${button}.costLine.costList.0.costLab`);
  // Nine moon cakes light the button for one guest but not the one for ten. With no honey cake at
  // all, the price is shown for a single draw.
  expect([priceOf('oneBtn'), isLit('oneBtn'), isLit('oneGlodBtn'), isLit('tenBtn')]).toEqual([
    '0/1',
    false,
    true,
    false,
  ]);
  await game.hold(HONEY_CAKE, 25);
  await game.advance(100);
  // From ten cakes on the same button draws ten at once: its price reads 25/10, and the press
  // leaves 15.
  expect([priceOf('oneBtn'), isLit('oneBtn')]).toEqual(['25/10', true]);
  await game.press('oneBtn.drawBtn');
  expect([game.sent, held(game.player, HONEY_CAKE)]).toEqual([[[message31030, 1, 10]], 15]);
  await game.advance(5000);
  if (game.part('closeImg')) await game.press('closeImg');

  // Nine moon cakes are none for ten guests.
  await game.hold(JADE, 1000);
  // The question names 900 jade for the ten guests, and nothing is sent until the player has
  // agreed.
  await game.press('tenBtn.drawBtn');
  expect([game.textOf('contextLab'), game.sent]).toEqual([Language.getString('monster28', 900), []]);
  await game.press('yesBtn');
  // Jade pays for all ten, not just for the one cake that is missing: the nine cakes stay, and
  // 1000 jade become 100.
  expect([game.sent, held(game.player, MOON_CAKE), held(game.player, JADE)]).toEqual([
    [[message31030, 2, 10]],
    9,
    100,
  ]);
  expect(App.monster.won).toHaveLength(10);
  // The list at the door can hold guests of other players too, so it is narrowed to the player's
  // own name before its first ten entries are compared, in order, with what was won.
  const own = App.monster.monsterSummonInfo.filter(({ name }) => name === game.player.name);
  expect(own.slice(0, 10).map(({ gid }) => gid)).toEqual(App.monster.won.map(({ tid }) => tid));
  await game.advance(5000);
  if (game.part('closeImg')) await game.press('closeImg');
  await game.press('tenBtn.drawBtn');
  // The 100 jade left don't cover another 900. The press must lead away from the frame without
  // sending a draw.
  await game.until(() => !App.ui.getUIById(MONSTER_FRAME), 'the way to more jade');
  expect(game.sent.filter(([id]) => id === message31030)).toEqual([]);
});

test.each([
  ['greets whoever waits at the door', false],
  ['follows nobody home', true],
])('a new monster %s', async (_what, isGone) => {
  await game.hold(MOON_CAKE, 10);
  await game.open('MonsterSummonView');
  await game.advance(300);
  // Ten cakes cover this draw, and still it has to be confirmed with a second press.
  await game.press('tenBtn.drawBtn');
  await game.press('yesBtn');
  // Leaving right after the request means that the answer finds the page gone. The greeting with
  // its `closeImg` must then not pop up elsewhere.
  if (isGone) await game.press('MonsterViewBtn');
  await game.advance(5000);
  expect(!!game.part('closeImg')).toBe(!isGone);
});

const parade = (uid: number, drift = [MATCH]): Parade => ({ uid, name: `Nr. ${uid}`, endTime: 0, drift });
/**
 * A parade is known by its `monsterParadeVo` property, and the result is undefined while none is
 * on the top layer.
 */
const onShow = () =>
  App.layer.stageTopLayer.children.find((view) => 'monsterParadeVo' in view) as MonsterParadeView | undefined;
async function come(...parades: Parade[]): Promise<void> {
  for (const one of parades) game.receive(message31043, one);
  await game.until(onShow, 'the parade');
  // Whatever was sent before the parade came into view is dropped, so that the later checks see
  // just what the parade itself sends.
  game.sent.length = 0;
}

test('monsters march three abreast, the best ones first, until all have passed', async () => {
  const seven = [201, 107, 101, 102, 103, 104, 105];
  // Eight numbers go in and seven monsters march, because 999 belongs to nobody in the sample.
  await come(parade(7, [...seven, 999]));
  const view = onShow()!;
  const places = view.paradeGp.children.map(({ x, y }) => [x, y]);
  // Places 3 to 5 are the second row of three, each a good step lower and 40 further left than the
  // one before it, which makes the row slant.
  expect([places.length, places[3], places[4], places[5]]).toEqual([7, [300, 0], [260, 178], [220, 353]]);
  expect([view.paradeGp.width, view.countDown]).toEqual([535, 60]);
  expect(view.paradeGp.children[0]).toMatchObject({ uid: 7 });
  // After 59 seconds the parade is still there and has claimed nothing. The claim goes out by
  // itself once everyone has passed, here within 74 seconds, and without the closing 0 that an
  // early leave adds.
  await game.advance(59_000);
  expect([onShow(), game.sent]).toEqual([view, []]);
  await game.advance(15_000);
  expect([onShow(), game.sent]).toEqual([undefined, [[Ask.sendAwardMonsterParade, 7, 'Nr. 7']]]);
});

test('one parade follows the other, each is claimed once, and its question ends with it', async () => {
  // Both arrive together, but the second has to wait its turn: number 8 comes into view some time
  // after number 7 has been left.
  await come(parade(7), parade(8));
  const first = onShow()!;
  await game.press('closeBtn');
  expect(game.textOf('contextLab')).toBe(Language.getString('monster19'));
  // The map changes while the player still thinks. That's no reason to leave.
  App.scene.enterChapter();
  await game.advance(3000);
  // The question and the barrage type 4 belong to the parade on show. A change of map must leave
  // all of them alone, while leaving the parade ends them together and sets the type back to 0.
  expect([onShow(), App.barrage.curType]).toEqual([first, 4]);
  await game.press('yesBtn');
  expect([game.part('contextLab'), App.barrage.curType]).toEqual([undefined, 0]);
  const claims = () => game.sent.filter(([id]) => id === Ask.sendAwardMonsterParade);
  expect([claims(), onShow()]).toEqual([[[Ask.sendAwardMonsterParade, 7, 'Nr. 7', 0]], undefined]);
  await game.advance(3000);
  // Giving the waiting parade the player's own uid turns it into their own, for which closing asks
  // nothing and claims nothing.
  expect(onShow()?.monsterParadeVo?.uid).toBe(8);
  // One's own is left without a question, and without pay.
  onShow()!.monsterParadeVo!.uid = App.playerVo.uid;
  await game.press('closeBtn');
  expect([claims(), onShow()]).toEqual([[], undefined]);
});

test('the parade of somebody else waits until a page has closed', async () => {
  await game.open('MonsterView');
  // The message is handed over directly instead of through `come`, which would wait for a parade
  // that can't show while the page is open.
  game.receive(message31043, parade(7));
  await game.advance(5000);
  expect(onShow()).toBeUndefined();
  App.ui.closeAll();
  await game.advance(3000);
  await game.until(onShow, 'the parade');
});

/**
 * Reports a won stage inside a turn of the server, which is what sets parades off in the tests
 * below. It reads `game` when called, so it also works after a reload.
 */
const fight = () => game.world.game.turns.run('a fight', () => deed(game.player, Deed.STAGE));

test('watchers throw beans, say something, and are paid once', async () => {
  await play({ chapter: 60, parade: 1 });
  fight();
  const view = await game.until(onShow, 'the parade');
  const { uid, name } = view.monsterParadeVo!;
  game.sent.length = 0;
  const before = held(game.player, MASH);
  const throwBeans = () => {
    // The marching group is moved back to the start, so that its first monster can be tapped
    // wherever the march has got to.
    view.paradeGp.x = 0;
    game.tap((view.paradeGp.children[0] as MonsterIcon).portraitImg);
  };
  // Two throws right after each other count as one: a single message goes out, and the mash
  // arrives.
  throwBeans();
  throwBeans();
  await game.advance(300);
  expect(game.sent).toEqual([[Ask.sendScatterBeans, uid]]);
  expect(held(game.player, MASH)).toBeGreaterThan(before);
  await game.advance(2000);

  // Without any text the button gives a tip and sends nothing.
  await game.press('sendBtn');
  expect([game.sent, tips]).toEqual([[], [Language.getString('411')]]);
  view.sendLab.text = '<b>Hurray';
  await game.press('sendBtn');
  // The text goes out just as typed, unclosed tag included, and the barrage must still show it as
  // one line.
  expect([game.sent, tips.length]).toEqual([[[Ask.sendBarrage, uid, '<b>Hurray']], 1]);
  expect(App.barrage.curView.children).toHaveLength(1);
  // It passes over the monsters, not behind them.
  expect(App.layer.stageTopLayer.children.at(-1)).toBe(App.barrage.curView);

  await game.press('closeBtn');
  // Cakes are counted before the parade is left and mash after it. The closing check thus proves
  // that neither claim brought honey cakes, and that the second claim and the late shout brought
  // no more mash.
  const cakes = held(game.player, HONEY_CAKE);
  await game.press('yesBtn');
  expect(game.sent).toEqual([[Ask.sendAwardMonsterParade, uid, name, 0]]);
  const paid = held(game.player, MASH);
  App.socket.sendArgs(Ask.sendAwardMonsterParade, uid, name);
  App.socket.sendArgs(Ask.sendBarrage, uid, 'Once more');
  await game.advance(300);
  expect([held(game.player, MASH), held(game.player, HONEY_CAKE)]).toEqual([paid, cakes]);
});

test('a parade that ended with its page is followed by another, one that was only cut off from the server is not', async () => {
  await play({ chapter: 60, parade: 1 });
  fight();
  await game.until(onShow, 'the parade');
  await game.loseConnection();
  // The page has lost its connection but still shows the parade, so another fight must not add a
  // second one.
  fight();
  await game.advance(1000);
  expect(App.monster.monsterParadeInfo).toHaveLength(1);

  // Reloading gives a new page on the same world. The old parade is gone with its page, and the
  // next fight may bring another.
  game = await startGame({ reload: game });
  expect(onShow()).toBeUndefined();
  fight();
  await game.until(onShow, 'another parade');
});

test('parades pass on the road at their hours, but nobody sees one in the first hour', async () => {
  const { game: server } = game.world;
  server.calendar.openNow('parade_1');
  /** Six minutes on the road. */
  const comes = async () => {
    // The list is emptied before each stretch, so the length returned counts the new arrivals
    // alone.
    App.monster.monsterParadeInfo = [];
    for (let minute = 0; minute < 6; minute++) {
      server.moveBy(60_000);
      fight();
    }
    await game.advance(100);
    return App.monster.monsterParadeInfo.length;
  };
  expect(await comes()).toBe(0);
  // The time of creation is in seconds, so this makes the player an hour older. The next six
  // minutes then bring one parade, and the six after that none, for some time has to pass in
  // between.
  game.player.record.created -= 3600;
  expect([await comes(), await comes()]).toEqual([1, 0]);
});

test('the first collectors may start one parade a day', async () => {
  App.socket.sendArgs(message31030, 4);
  await game.advance(200);
  // A request sent past the buttons is refused as well, with a tip and without a parade.
  expect([App.monster.mayParade, onShow(), tips]).toEqual([
    false,
    undefined,
    [Language.getString('monster21')],
  ]);
  await play({ chapter: 300, day: 1 });
  // Alone at the top on the first day, the player has one parade to give. Starting it brings the
  // count to 0.
  expect([App.monster.yRank, App.monster.parterCount, App.monster.mayParade]).toEqual([1, 1, true]);
  await game.open('MonsterView');
  await game.advance(300);
  await game.press('rankBtn');
  await game.press('paradeBtn');
  await game.press('yesBtn');
  const view = await game.until(onShow, 'the parade');
  expect([view.monsterParadeVo?.name, App.monster.parterCount]).toEqual([game.player.name, 0]);
});

test('whoever rises among the first collectors may start a parade at once', async () => {
  await play({ chapter: 100, day: 30, monsters: 60 });
  expect([App.monster.yRank > 3, App.monster.mayParade]).toEqual([true, false]);
  await game.open('MonsterView');
  await game.advance(300);
  await game.press('oneKeyBtn');
  await game.advance(1500);
  // The new place arrives with the answer to the raise, so the right to a parade follows without a
  // reload.
  expect([App.monster.yRank <= 3, App.monster.mayParade]).toEqual([true, true]);
});

test('all who wait at the door see whom others have met', async () => {
  const friend = await game.friend({ monsters: 5 });
  await game.open('MonsterSummonView');
  friend.send(message31030, 2, 10);
  await game.advance(300);
  const names = App.monster.monsterSummonInfo.map(({ name }) => name);
  // The friend's ten guests show up in the player's list at the door, while `won`, which is for
  // one's own draws, stays empty.
  expect([names.slice(0, 10), App.monster.won]).toEqual([new Array(10).fill(friend.player.name), []]);
});
