/*
 * Plays the calling, teaching and placing of gods in a started game, pressing parts of the screens
 * by name and reading back both the state in App.godwill and the texts on view. The tests share
 * the variable game, which start fills anew at the head of each test, so nothing may touch it
 * before start has been awaited. Goods and deeds are brought in with give and deed for
 * game.player, and time is advanced afterwards so that the client has the news before it is looked
 * at.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { entriesOf, isLit, isShown } from '#hud/base/entries';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SkillFamily } from '#scene/battle/SkillAttackVO';
import { give } from '#server/core/bag';
import { deed } from '#server/core/deed';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { callTasks, GODS_CHAPTER, INCENSE, pieceGoods, sealOf } from '../core/sample/gods.ts';

/**
 * Ids of gods, as used for the keys of the dictionaries and the values of battleDic. They are not
 * list positions: WELL has the id 2 but stands at itemList.1.
 */
const [STORM, WELL, NAMELESS] = [1, 2, 8];

let game: TestGame;
const start = async (startAs: StartAs) => {
  game = await startGame({ startAs });
};

it('recruits a god: calls him, does what he asks, and breaks his seal', async () => {
  await start({ chapter: GODS_CHAPTER });
  const entry = entriesOf('top').find(({ type }) => type === TopButtonType.GODWILL_CALL)!;
  expect([isShown(entry), isLit(entry)]).toEqual([true, true]);
  await game.open(UIConst.GOD_WILL_CALL);
  await game.advance(100);
  // Before the call has begun there are no tasks on view, hence the undefined row; pressing
  // startBtn brings them.
  expect([game.textOf('nameLab'), game.part('taskList.0')]).toEqual(['Storm Marshal', undefined]);
  await game.press('startBtn');
  // The names depend on the order of the tasks in callTasks, and the same order gives the rows:
  // bosses is taskList.0, road is taskList.1 and incense is taskList.2.
  const [bosses, road, incense] = callTasks.filter(({ p1 }) => p1 === STORM);
  // What lies in the bag counts at once, and is taken with the claim.
  expect([isLit(entry), !!game.part('taskList.2'), game.part('startBtn')]).toEqual([true, true, undefined]);
  // Counted before the claim, because the claim takes the incense out of the bag and the
  // difference must come to incense.maxValue.
  const held = App.goods.getGoodsCount(INCENSE);
  deed(game.player, Number(bosses.type), Number(bosses.maxValue));
  await game.advance(200);
  await game.press('taskList.0.actionBtn');
  // One press on the first row has settled the incense task as well: the bag is lighter, the third
  // row has lost its button, and the entry goes dark until the road is done.
  expect([isLit(entry), held - App.goods.getGoodsCount(INCENSE)]).toEqual([false, incense.maxValue]);
  expect(game.part('taskList.2.actionBtn')).toBeUndefined();
  deed(game.player, Number(road.type), Number(road.maxValue));
  await game.advance(200);
  await game.press('taskList.1.actionBtn');
  // The last claim completes the tasks, and activateBtn is pressed after the state for this god
  // has arrived and the view has had three seconds to follow.
  await game.until(() => App.godwill.gwCallStateInfo[STORM], 'the answer');
  await game.advance(3000);
  await game.press('activateBtn');
  expect([App.godwill.gwStepDic[STORM], App.godwill.getGodWillActivate()]).toEqual([1, 1]);
  await game.advance(200);
  await game.press('goBtn');
  expect([App.ui.hasUI(UIConst.GOD_WILL), game.textOf('sceneView.nameLab')]).toEqual([true, 'Storm Marshal']);

  // He fights once he has a place, and the player the skill that calls him.
  expect([App.skill.getSkillVo()[SkillFamily.GOD_WILL], App.godwill.getBattleCount()]).toEqual([
    undefined,
    0,
  ]);
  await game.press('battleBtn');
  await game.press('skillBtn');
  await game.press('bestBtn');
  // battleDic maps a place to the id of a god, so { 1: STORM } means that the god with the id 1
  // stands in place 1.
  expect([App.godwill.skillgrade, App.godwill.battleDic]).toEqual([1, { 1: STORM }]);
  expect(App.skill.getSkillVo()[SkillFamily.GOD_WILL]).toBeDefined();
  expect(game.warnings).toEqual([]);
});

it('teaches and dresses a god, and leaves those who have not come alone', async () => {
  await start({ chapter: GODS_CHAPTER + 1 });
  await game.open('GroomView');
  await game.advance(100);
  // A god without an entry counts as grade 0, and the grade is noted first so that one press can
  // be measured as exactly one more.
  const grade = App.godwill.gwGradeDic[STORM] ?? 0;
  give(game.player, [{ tid: INCENSE, count: 500 }, ...pieceGoods.map((tid) => ({ tid, count: 20 }))]);
  await game.advance(200);
  await game.press('oneKeyCultureBtn');
  expect(App.godwill.gwGradeDic[STORM]).toBe(grade + 1);
  // A copy, since the live object may change in place and would then be compared with itself. Rows
  // count from 0 and worn pieces from 1, so equipList.0 belongs to worn[1].
  const worn = { ...App.godwill.gwEquipDic[STORM] };
  await game.press('equipList.0');
  await game.press('upBtn');
  expect(App.godwill.gwEquipDic[STORM]?.[1]).toBe((worn[1] ?? 0) + 1);
  await game.press('closeBtn');

  // Others wait to be called.
  await game.press('itemList.itemList.1');
  expect([game.textOf('sceneView.nameLab'), game.part('oneKeyCultureBtn')]).toEqual(['Well Lady', undefined]);
  await game.press('activateBtn');
  await game.until(() => App.ui.hasUI(UIConst.GOD_WILL_CALL), 'the stairs');
  await game.advance(500);
  expect(game.textOf('nameLab')).toBe('Well Lady');
});

it('lists a hidden god as soon as his seal is there', async () => {
  await start({ chapter: 60 });
  await game.open('AdvancedView');
  await game.advance(100);
  // A function, so that the length is read anew after the seal has come: 7 before and 8 after.
  const count = () =>
    (game.part('itemList.itemList') as unknown as { dataProvider: { length: number } }).dataProvider.length;
  expect(count()).toBe(7);
  give(game.player, { tid: sealOf(NAMELESS), count: 1 });
  await game.advance(200);
  expect(count()).toBe(8);
  App.ui.open('AdvancedView', NAMELESS);
  await game.advance(500);
  await game.press('stepBtn');
  expect([App.godwill.gwStepDic[NAMELESS], !!game.part('previewBtn')]).toEqual([1, true]);
  await game.press('previewBtn');
  expect([game.textOf('sceneView.nameLab'), game.part('btn_left')]).toEqual(['Sky Without Name', undefined]);
});

it('places gods where the VIP grade allows it, and each only once', async () => {
  await start({ chapter: 120, vip: 3, gods: 4 });
  const { godwill } = App;
  // Empty places hold 0 and are filtered out. Four gods are owned but three are placed, so the
  // fourth is left over and the next place would be 4.
  expect([Object.values(godwill.battleDic).filter(Boolean), godwill.getNextBattlePos()]).toEqual([
    [1, 2, 3],
    4,
  ]);
  expect(RedPointUtils.checkGodWillCond(4)).toBe(false);
  await game.open('GodBattleView');
  await game.advance(100);
  expect(game.textOf('sceneView.noteLab')).toBe(Language.getString('godwill22', 3, 5));
  // Written straight into the dictionary without a message. With place 2 free, god 4 has somewhere
  // to go, while STORM, who already stands in place 1, does not count.
  App.godwill.battleDic[2] = 0;
  expect([RedPointUtils.checkGodWillCond(4), RedPointUtils.checkGodWillCond(STORM)]).toEqual([true, false]);
  // Whoever is sent elsewhere leaves his place.
  game.sent.length = 0;
  // The arguments are the place and then the god: god 1 moves from place 1 to place 2. Place 1
  // must fall back to 0, or he would stand twice.
  App.socket.sendArgs(884, 2, STORM);
  await game.advance(200);
  expect([godwill.battleDic[1], godwill.battleDic[2], godwill.checkGodWillUp(WELL)]).toEqual([
    0,
    STORM,
    false,
  ]);
  // God 4 is sent to place 5 and must not arrive; a missing entry and a 0 both count as empty.
  App.socket.sendArgs(884, 5, 4);
  await game.advance(200);
  expect(godwill.battleDic[5] ?? 0).toBe(0);
});

it('says why somebody in battle is not to be chosen for another place', async () => {
  await start({ day: 10, chapter: 120, gods: 3 });
  App.socket.sendArgs(884, 1, STORM);
  await game.open('GodBattleView');
  await game.advance(300);
  await game.press('seatList.1');
  // The spy is set after the seat has been chosen, so that the last message can come from the
  // press on the god alone.
  const said = vi.spyOn(App.msgtip, 'show');
  await game.press('itemList.0');
  expect(said.mock.lastCall?.[0]).toBe(Language.getString('seats_placed'));
});
