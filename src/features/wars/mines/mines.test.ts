/*
 * Plays the mines through against a sample server, partly by pressing buttons and partly by
 * sending requests directly. The helpers at the top advance the game's clock until something
 * appears, open a mine by floor and index, and list the mines that the client knows. The tests
 * then compare what was sent, what the client shows and what the server keeps, and the first one
 * carries its state from step to step, so its order matters.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Office } from '../../family/state/protocol.ts';
import { admit, familyOf } from '../../family/state/sample/families.ts';
import { DragonMsgProxy } from './DragonMsgProxy.ts';
import { Attack, CareOp, type DragonKVo, FamilyOp, MineOp, Outcome } from './protocol.ts';
import { floors, minesOf } from './rules.ts';
import { holdingAt, holdingOf, miner, seize } from './sample/mines.ts';
import { count, payRanks } from './sample/scores.ts';
import { Letter } from './sample/templates.ts';

const { DRAGON_CRAFT } = UIConst;
const { DragonMsgProxy: Ask } = Outgoing;
const { DRAGON_GSYB: INGOTS, DRAGON_DOOR_ID } = StaticData;
const HOUR = 3600;
const { CROSS_DRGRON_PERSONAL: DAY_RANK, CROSS_DRGRON_WEEK: WEEK_RANK } = RankType;

async function run(game: TestGame, found: () => unknown, seconds = 90): Promise<void> {
  // Half a second passes at each step, so 90 seconds allow up to 180 steps, and the loop ends
  // early once the thing is found. The check after it makes a timeout fail the test.
  for (let i = 0; i < 2 * seconds && !found(); i++) await game.advance(500);
  expect(found()).toBeTruthy();
}

/** Goes to a mine in the list, and opens it. */
async function visit(game: TestGame, { floor, index }: Pick<DragonKVo, 'floor' | 'index'>): Promise<void> {
  // Floors and mines count from 1 but the lists from 0: floor 3, index 5 presses stepList.2 and
  // quaList.4.
  await game.press(`stepList.${floor - 1}`);
  await game.press(`quaList.${index - 1}`);
}

/**
 * Floors without information count as empty.
 */
const holders = () =>
  Object.values(App.dragon.stepAllInfo).flatMap((floor) => Object.values(floor ?? {}) as DragonKVo[]);

test('a mine is found, taken and paid for, and a stronger holder is fought for his', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, mines: 1 } });
  const { dragon } = App;
  // Starting from 0 lets any later sum of ingots be traced to the mines.
  await game.hold(INGOTS, 0);
  expect(RedPointUtils.checkDragonAllRedPoint()).toBe(true);
  await game.open(DRAGON_CRAFT);
  await game.advance(300);

  await game.press('onkeyBtn');
  await run(game, () => game.part('attackBtn'), 10);
  expect(game.sent).toEqual([[Ask.sendKuangOperator, MineOp.FIND]]);
  await game.press('attackBtn');
  const { floor, index } = dragon.dragonMineInfo();
  // The first entry is already the attack and no longer the search. The slice leaves out what
  // follows the index.
  expect(game.sent[0].slice(0, 4)).toEqual([Ask.sendKuangOperator, MineOp.ATTACK, floor, index]);
  // buyc is the number of attacks left: 5 after this one, 4 after the rival, 1 once one is bought,
  // and 6 again on the new day.
  expect([dragon.holdsMine, dragon.buyc, game.textOf('textLabel')]).toEqual([
    true,
    5,
    Language.getString('dragoncraft79'),
  ]);
  await game.press('confirmBtn');
  await game.press('closeBtn');

  // Whoever is about as strong has to be fought.
  const power = App.player.totalCap;
  // The rival is weaker than the player, yet too strong to be beaten without a fight. With a power
  // of 1000 and a coefficient of 1.2, say, that means from 834 to 999. The player himself and his
  // family are left out.
  const rival = holders().find(
    ({ cap, userid, fid }) =>
      cap < power &&
      cap * dragon.getCapCoe() > power &&
      userid !== game.player.id &&
      fid !== App.family.info.familyId,
  );
  await visit(game, rival!);
  await game.press('attackBtn');
  // The player still holds the first mine, so he is asked to choose. This button gives the old one
  // up, which is why the attack goes out as Attack.MOVE.
  await game.press('okBtn');
  const target = { def: rival!.userid, atktype: Attack.MOVE };
  expect(game.sent[0]).toEqual([
    Ask.sendKuangOperator,
    MineOp.ATTACK,
    rival!.floor,
    rival!.index,
    null,
    target,
  ]);
  await run(game, () => App.scene.sceneType === DRAGON_DOOR_ID, 5);
  // Emptied so that the report of the fight must have been sent after the map had opened.
  game.sent.length = 0;
  // The result is looked for on the whole stage, since it opens over the map of the fight.
  await run(game, () => findPart(game.stage, 'textLabel'));
  expect(game.sent).toContainEqual([Ask.message31040, CareOp.FOUGHT, 1]);
  expect(dragon.dragonMineInfo()).toMatchObject({ floor: rival!.floor, index: rival!.index, hp: 100 });
  await game.press('confirmBtn');
  await run(game, () => game.part('famillyBtn'), 20);

  await game.advance(1000);
  await game.press('famillyBtn');
  await game.press('inviteBtn');
  expect(game.sent).toContainEqual([Ask.getFamillyInfo, FamilyOp.CALL, rival!.floor]);
  // The player's own mine counts as one, so more than one means that a relative has followed the
  // call.
  expect(dragon.stepInfo[rival!.floor]?.fcount).toBeGreaterThan(1);

  // Two hours later it is over, if nobody stronger has come before, and all that it has brought is paid.
  const before = held(game.player, INGOTS);
  expect(before).toBeGreaterThan(0);
  // Five seconds beyond the two hours make sure that the end has passed.
  game.player.game.moveBy(2 * HOUR * 1000 + 5000);
  await game.advance(1000);
  const paid = held(game.player, INGOTS);
  expect(paid).toBeGreaterThan(before);
  // The client has to show the same sum as the server keeps.
  expect(dragon.getProfileByTid(INGOTS)).toBe(paid);
  expect([dragon.holdsMine, dragon.buyc]).toEqual([false, 4]);

  // A score of 100 is put in on the server, and claiming its prize brings 10 ingots.
  count(game.player, 100);
  await game.press('rankBtn');
  await game.press('itemList.0.getBtn');
  expect([game.sent, dragon.status]).toEqual([[[Ask.getDayScore, 100]], [100]]);
  expect(held(game.player, INGOTS)).toBe(paid + 10);
  expect(game.part('itemList.0.getBtn')).toBeUndefined();
  await game.press('closeBtn');

  // Without an attack left one is offered, and none is made.
  miner(game.player).left = 0;
  // The attacks were set to 0 on the server alone, so the client has to ask for the floors to
  // learn of it.
  App.socket.sendArgs(Ask.message31040, CareOp.FLOORS);
  await game.advance(300);
  await visit(game, { floor: 1, index: 1 });
  await game.press('attackBtn');
  // The road goes on meanwhile.
  expect(game.sent.filter(([id]) => id === Ask.sendKuangOperator)).toEqual([]);
  // The purchase has to be paid for, so the player is given the jade first.
  await game.hold(StaticData.TID_JADE_ID, 30);
  await game.press('yesBtn');
  const bought = game.sent.filter(([id]) => id === Ask.message31040);
  // remain counts the purchases still open, and so differs from buyc, the attacks in hand.
  expect([bought, dragon.buyc, dragon.remain]).toEqual([[[Ask.message31040, CareOp.BUY]], 1, 4]);
  await game.press('closeBtn');

  // At the end of the day all go home, and the night brings a letter for the place that one has come to.
  game.player.game.moveBy(10 * HOUR * 1000);
  // Gives the client time to learn that the day is over before the page is read.
  await game.advance(2000);
  expect([dragon.isWar, game.textOf('lastRound.titleLab')]).toEqual([false, 'Best of last week']);
  expect(mailBook(game.player).mails).toContainEqual(
    expect.objectContaining({ text: Letter[DAY_RANK].text, goods: [{ tid: INGOTS, count: 15 }] }),
  );
  expect([dragon.buyc, dragon.status, dragon.dragonMineInfo().dayscore]).toEqual([6, [], 0]);
  expect(game.warnings).toEqual([]);
});

test('who looks at the floors of the family sees relatives come, and his own mine end', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, mines: 1, family: Office.LEADER } });
  const friend = await game.friend({ family: 0 });
  // The friend must belong to the player's family, or his mine would not count among the
  // relatives.
  admit(game.player, familyOf(game.player)!, friend.player.id);
  await game.open(DRAGON_CRAFT);
  await game.advance(300);
  await game.press('famillyBtn');
  const relatives = () => App.dragon.dragonFamillyInfo().points.reduce((sum, { fcount }) => sum + fcount, 0);
  const takeMine = (): number => {
    // Takes the first mine that the client believes to be free. The place counts from 0, so the
    // index is one higher.
    const free = floors()
      .flatMap((floor) => minesOf(floor).map((_, place) => ({ floor, index: place + 1 })))
      .find(({ floor, index }) => !App.dragon.stepAllInfo[floor]?.[index]);
    DragonMsgProxy.sendKuangOperator(MineOp.ATTACK, free!.floor, free!.index, null, {});
    return free!.floor;
  };
  const before = relatives();
  // The same steps run as the friend, while the player's page stays open and has to follow by
  // itself.
  friend.does(() => void takeMine());
  await game.advance(300);
  expect([relatives() - before, game.textOf('currLabel')]).toEqual([1, undefined]);
  const floor = takeMine();
  await game.advance(300);
  // Taking a mine opens the result over the page, so it is confirmed before the label is read.
  await game.press('confirmBtn');
  expect([relatives() - before, game.textOf('currLabel')]).toEqual([2, `My mine is on floor ${floor}`]);
  game.player.game.moveBy(2 * HOUR * 1000 + 5000);
  await game.advance(1000);
  // The friend's mine ends at about the same time, so rows of floors or the empty land are both
  // right. What must be gone is the line about the player's own mine.
  expect([!!game.part('gotoBtn') || !!game.part('landBg'), game.textOf('currLabel')]).toEqual([
    true,
    undefined,
  ]);
});

test('whoever holds a mine keeps it when he beats the holder of a protected one', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, mines: 1 } });
  const { player } = game;
  DragonMsgProxy.askFloors();
  await game.advance(300);
  // The weakest holder outside the family is taken as the target.
  const { userid, floor, index } = holders()
    .filter((one) => one.userid && one.fid !== App.family.info.familyId)
    .sort((one, other) => one.cap - other.cap)[0];
  // findIndex counts from 0 and the mines from 1, hence the added 1.
  const free = minesOf(1).findIndex((_, place) => !holdingAt(player, 1, place + 1)) + 1;
  seize(player, 1, free);
  // Without protection so weak a holder could be beaten at once, and there would be no fight to
  // observe.
  holdingAt(player, floor, index)!.ptype = 1;
  DragonMsgProxy.sendKuangOperator(MineOp.ATTACK, floor, index, null, { def: userid });
  await game.advance(1500);
  // What the page asks as it opens ends no fight that goes on.
  DragonMsgProxy.askFloors();
  await game.advance(3500);
  // The victory is reported by hand, since this test does not play the fight on a page.
  DragonMsgProxy.fought(true);
  await game.advance(300);
  // The outcome is a raid, and the mine held before is still the player's.
  expect([App.dragon._dragonResultVo.type, holdingOf(player)?.floor, holdingOf(player)?.index]).toEqual([
    Outcome.RAIDED,
    1,
    free,
  ]);
});

test('whoever holds the best mine within reach finds another one to raid', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, mines: 1 } });
  DragonMsgProxy.sendKuangOperator(MineOp.SEIZE);
  await game.advance(300);
  const { floor, index } = holdingOf(game.player)!;
  DragonMsgProxy.sendKuangOperator(MineOp.FIND);
  await game.advance(300);
  // The found mine is read from the client, which keeps its floor and its index in separate
  // fields.
  const found = { floor: App.dragon._kPointInfo.floor, index: App.dragon._kIndex };
  expect([App.dragon._pcount, holdingOf(game.player)]).toMatchObject([1, { floor, index }]);
  expect(found).not.toEqual({ floor, index });
  // What seizes by itself gives up none for one that is no better.
  DragonMsgProxy.sendKuangOperator(MineOp.SEIZE);
  await game.advance(300);
  expect(holdingOf(game.player)).toMatchObject({ floor, index });
});

test('what counts in the mines is told by the configuration and by what is held', async () => {
  const game = await startGame();
  const { dragon } = App;
  App.playerVo.uid = 7;
  const type = 'cross_drgron_week';
  // A type that the configuration does not know gives zeros instead of failing.
  expect([dragon.getValueFromType(type), dragon.getValueFromType('none')]).toEqual([
    { count: 50, cond: 500 },
    { count: 0, cond: 0 },
  ]);
  // Puts a single template with the given attributes in place and strips the markup from the
  // answer, so the plain words can be compared.
  const skill = (gives: object, p1 = 0) => {
    TemplateManager.set({ attrtemp: { 5: { tid: 5, desc: 'A {} B {}', ...gives } } } as never);
    return dragon.getArtifactSkillDesc({ tid: 1, attrid: 5, p1 }, 3, 'red').replace(/<[^>]+>/g, '');
  };
  // A gap for which there is no value stays as {}, and a template without a description gives an
  // empty text.
  expect([
    skill({ fortwaratk: 2, fortwardz: 10 }),
    skill({ forwarslay: 15 }),
    skill({ critpluspet: 2 }, 1),
    skill({ desc: undefined }),
  ]).toEqual(['A 493 B {}', 'A 9.5 B {}', 'A 6 B 0', '']);
  expect(game.warnings).toEqual([]);
});

test('whoever comes back weeks later is paid for his places, though others have dug meanwhile', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60 } });
  const { player: absent } = await game.friend();
  count(absent, 5000);
  const { day } = absent.realm;
  // The getter is replaced, so the realm counts as 20 days further without playing them through.
  vi.spyOn(absent.realm, 'day', 'get').mockReturnValue(day + 20);
  // Another player scores on the later day, which must not wipe out the places earned before.
  count(game.player, 1);
  payRanks(absent);
  const letters = mailBook(absent).mails.map(({ text }) => text);
  // Both the day's and the week's letter have to arrive, in whatever order and among others.
  expect(letters).toEqual(expect.arrayContaining([Letter[DAY_RANK].text, Letter[WEEK_RANK].text]));
});
