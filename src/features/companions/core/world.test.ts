/*
 * Plays the companion features from the client's requests to the server's answers and back. A test
 * starts a game in a given state, sends requests through the client proxies or changes the player
 * on the server directly, lets time pass with answer(), and then compares App.imm with what is
 * expected. The current game sits in one shared variable that start() replaces, so a test has to
 * start its own before it uses line() or answer().
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import { MasterType } from '#core/tables/MasterType';
import { give, held, stacksOf } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { attributesOf, role } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { outputOf } from '#widgets/dialogs/outputs';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import letters from '../skins/world.ts';
import lessons from '../upgrade/world.ts';
import { ImmortalMsgProxy } from './ImmortalMsgProxy.ts';
import { BattleOp, StudyOp } from './requests.ts';
import { GOODS, tokenOf } from './sample/companions.ts';
import { MATERIALS, studyTasks } from './sample/growths.ts';
import { lineOf } from './sample/lineBooks.ts';
import companions, { welcome } from './world.ts';

const { PARTNER, PET, ZEDLING, ZEDLING_JIAN_ARRAY } = MasterType;

let game: TestGame;
const start = async (startAs: StartAs) => {
  game = await startGame({ startAs });
};
const line = (type: number) => App.imm.getImmInfoByType(type);
/**
 * Requests and their replies need game time to pass; an expectation placed before this would still
 * see the old client state.
 */
const answer = () => game.advance(100);

it('brings the first pet and the first partner on the way', async () => {
  await start({ chapter: 7 });
  // Setting the chapter alone brings nobody. The companions are handed out while the server
  // handles a deed, so one is reported after the change.
  const reach = async (chapter: number) => {
    role.change(game.player, { chapter });
    deed(game.player, Deed.CHAPTER_BOSS);
    await answer();
    return [line(PET)?.use, line(PARTNER)?.use, App.playerVo.petName];
  };
  expect(await reach(7)).toEqual([0, 0, '']);
  expect(await reach(8)).toEqual([1, 0, 'Ginger Fox']);
  expect(await reach(10)).toEqual([1, 1, 'Ginger Fox']);
  expect(game.warnings).toEqual([]);
});

it('tells whoever lacks something for a companion where it is found', async () => {
  await start({ chapter: 9 });
  const drops = [companions, lessons, letters].flatMap((world) => world.drops ?? []);
  const goods = new Set(drops.flatMap((drop) => drop.goods));
  const isTold = (tid: number) => !!outputOf(tid) || !!TemplateManager.getGoodsTempsById(tid)?.outsrc;
  // Without a lower bound the next check would also pass on an empty list of drops.
  expect(goods.size).toBeGreaterThan(50);
  expect([...goods].filter((tid) => !isTold(tid))).toEqual([]);
});

it('raises a pet as far as its food goes, and puts on whoever comes out of the bag', async () => {
  await start({ chapter: 9 });
  const { food } = GOODS[PET];
  const { grade = 0, gp = 0, cap = 0 } = line(PET) ?? {};
  const power = attributesOf(game.player).cap;
  // Tops the food up to exactly 100, whatever the start has handed out, because the sums below
  // count on that number.
  give(game.player, { tid: food, count: 100 - held(game.player, food) });
  ImmortalMsgProxy.upImm(PET);
  await answer();
  expect(line(PET)?.grade).toBe(grade + 1);
  const left = held(game.player, food);
  ImmortalMsgProxy.autoUpImm(PET);
  await answer();
  expect(held(game.player, food)).toBe(0);
  // All 100 pieces of food together are worth 1000 points, so 10 each.
  expect(line(PET)?.gp).toBe(gp + 1000);
  // Proves that the single raise stopped at one grade with food to spare; otherwise the automatic
  // one would have had nothing to do.
  expect(left).toBeGreaterThan(0);
  expect(line(PET)?.cap).toBeGreaterThan(cap);
  expect(attributesOf(game.player).cap).toBeGreaterThan(power);

  give(game.player, { tid: tokenOf(PET, 3), count: 2 });
  const token = stacksOf(game.player, Bag.MAIN).find(({ tid }) => tid === tokenOf(PET, 3));
  await answer();
  // Both tokens go in one use: the first brings the rabbit, the second gives it another star,
  // hence 2 stars and no token left.
  GoodsMsgProxy.useGoods(token?.id ?? 0, 2);
  await answer();
  expect([line(PET)?.use, line(PET)?.sgradeDict[3], held(game.player, tokenOf(PET, 3))]).toEqual([3, 2, 0]);
  expect(App.playerVo).toMatchObject({ pet: 'rabbit_31', petName: 'Snow Rabbit' });
});

it.each([
  [PET, 501],
  [PARTNER, 501],
])('lets a new ordinary companion of type %i wait while a special one follows', async (type, special) => {
  await start({ chapter: 20 });
  const own = lineOf(game.player, type);
  // Writes the server's book directly, so that the special one is already followed before the
  // ordinary one arrives.
  Object.assign(own, { use: special, sgradeDict: { ...own.sgradeDict, [special]: 1 } });
  welcome(game.player, type, 5);
  await answer();
  expect([line(type)?.use, line(type)?.sgradeDict[5]]).toEqual([special, 1]);
});

it('has a partner who fights by herself studied, won and equipped', async () => {
  await start({ chapter: 20 });
  // Read once and used to the end, so the checks below also require that replies write into this
  // same object instead of putting a new one in its place.
  const battle = App.imm.immBattleInfo;
  // One after the other
  ImmortalMsgProxy.sendBattleHime(StudyOp.BEGIN, 502);
  // Although 502 was asked for first, 501 is the one found in study afterwards.
  ImmortalMsgProxy.sendBattleHime(StudyOp.BEGIN, 501);
  await answer();
  expect(battle.battleHimeStudyInfo).toEqual({ 501: 1 });
  const tasks = App.imm.getTaskList(501);
  expect(tasks).toHaveLength(3);
  const keys = tasks.map(({ taskTemplate }) => Number(taskTemplate.p2));
  // Claiming a task and the partner before any deed is done must change nothing: no task is marked
  // and she has no star.
  ImmortalMsgProxy.sendBattleHime(StudyOp.TASK, keys[0]);
  ImmortalMsgProxy.activateImmSkin(PARTNER, 501);
  await answer();
  expect([battle.battleHimeActiveInfo, line(PARTNER)?.sgradeDict[501]]).toEqual([{}, undefined]);

  // Reports each task's deed with its full amount, after which the same two kinds of request
  // succeed.
  for (const { type, maxValue } of studyTasks.filter(({ p1 }) => p1 === 501))
    deed(game.player, Number(type), Number(maxValue));
  for (const key of keys) ImmortalMsgProxy.sendBattleHime(StudyOp.TASK, key);
  ImmortalMsgProxy.activateImmSkin(PARTNER, 501);
  await answer();
  expect([line(PARTNER)?.use, App.imm.curFereSkill]).toEqual([501, 501]);

  const { helm, mail, gloves, boots } = MATERIALS;
  give(
    game.player,
    [helm, mail, gloves, boots].map((tid) => ({ tid, count: 1 })),
  );
  const pieces = [1, 2, 3, 4];
  // Puts on three of the four pieces. The mastery asked for next has to fail, and the same request
  // works once piece 1 is on as well.
  for (const piece of pieces.slice(1)) ImmortalMsgProxy.sendImmBattle(BattleOp.EQUIP, piece);
  ImmortalMsgProxy.sendImmBattle(BattleOp.MASTER, 1);
  await answer();
  expect(battle.battleHimeMasterInfo).toEqual({});
  ImmortalMsgProxy.sendImmBattle(BattleOp.EQUIP, 1);
  ImmortalMsgProxy.sendImmBattle(BattleOp.MASTER, 1);
  await answer();
  expect(battle.battleHimeMasterInfo).toEqual({ 1: 1 });
  expect(App.imm.getImmBattleCap(501)).toBeGreaterThan(line(PARTNER)?.scapDict[501] ?? 0);
});

it('lets companions stand in open places alone, each in one', async () => {
  await start({ chapter: 60, vip: 1, companions: 3 });
  ImmortalMsgProxy.sendGodPetWork(0, 0, { 1: 1, 2: 2, 3: 3, 4: 501, 10: 4 });
  await answer();
  // The last place waits for a higher VIP grade, or for god pets: there are four.
  expect(App.imm.godPetWork).toEqual({ 1: 1, 2: 2, 3: 3, 4: 501, 10: 4 });
  // Two requests that must leave five pets at work: one pet in two places, and 601 in place 1. Of
  // the partners' request after them, place 1 is filled and place 5 is not.
  ImmortalMsgProxy.sendGodPetWork(0, 0, { 1: 1, 2: 1 });
  ImmortalMsgProxy.sendGodPetWork(0, 0, { 1: 601 });
  ImmortalMsgProxy.sendImmBattle(BattleOp.AID, 0, { 1: 1, 5: 2 });
  await answer();
  expect(App.imm.petWorkCount()).toBe(5);
  expect(App.imm.fereWork).toEqual({ 1: 1 });

  // The same array is asked for twice. Before it is activated its three places stay at 0;
  // afterwards 1 and 2 stand in it, and its power is the sum of theirs.
  ImmortalMsgProxy.sendJianArray(3, 1, 0, 0, { 1: 1, 2: 2 });
  await answer();
  expect(App.imm._jianDict[1]).toEqual({ 1: 0, 2: 0, 3: 0 });
  ImmortalMsgProxy.sendJianActivity(1, 1);
  ImmortalMsgProxy.sendJianArray(3, 1, 0, 0, { 1: 1, 2: 2 });
  await answer();
  expect(line(ZEDLING_JIAN_ARRAY)?.sgradeDict).toEqual({ 1: 1 });
  expect(App.imm._jianDict[1]).toEqual({ 1: 1, 2: 2, 3: 0 });
  expect(App.imm._jianCapDict[1]).toBe((line(ZEDLING)?.scapDict[1] ?? 0) + (line(ZEDLING)?.scapDict[2] ?? 0));
});

it('keeps everything over a reload', async () => {
  await start({ chapter: 120, companions: 9 });
  ImmortalMsgProxy.sendGodPetWork(0, 0, { 1: 1 });
  ImmortalMsgProxy.sendEvopet(501_001);
  await answer();
  // Collects the state as a deep copy. Plain references could change along with the live objects,
  // and the comparison after the reload would then prove nothing.
  const seen = () => {
    const { _immInfoDict, godPetWork, immLifeInfo, immBattleInfo, godPetSkillGrade } = App.imm;
    const lines = Object.entries(_immInfoDict).map(([type, one]) => {
      const { grade, gp, use, cap, sgradeDict, advanceDict, evoInfo } = one ?? {};
      return [type, grade, gp, use, cap, { ...sgradeDict }, { ...advanceDict }, { ...evoInfo }];
    });
    return structuredClone([lines, godPetWork, { ...immLifeInfo }, { ...immBattleInfo }, godPetSkillGrade]);
  };
  const before = seen();
  game = await startGame({ reload: game });
  expect(seen()).toEqual(before);
  expect(App.activateTip.parent).toBeNull();
});
