/*
 * Plays the battle partners through in a running game: winning one by her study, being refused,
 * dressing her, and giving her helpers. Each test starts a game of its own, taps parts by their
 * path, and waits for the state to change before it checks red points, texts and buttons. The
 * helpers below read the shared game and tips, so start has to run first.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { deed } from '#server/core/deed';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { MATERIALS, studyTasks } from '../core/sample/growths.ts';

ownRows();

const { PARTNER } = MasterType;
const [ORCHID, LANCER] = [501, 502];

let game: TestGame;
let tips: string[];
/**
 * Tips are caught in a fresh list instead of being shown, so a test can check exactly which ones
 * the player would get.
 */
const start = async (startAs: StartAs) => {
  game = await startGame({ startAs });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
};
// Gives App.msgtip its own show back before the next test puts a spy on it.
afterEach(() => vi.restoreAllMocks());

/**
 * Gives undefined for a part that is not on view, which is how the tests check that a button is
 * gone.
 */
const part = (path: string) => findPart(game.stage, path);
const textOf = (path: string) => (part(path) as { text?: string } | undefined)?.text;
/**
 * A partner who is not won has no entry and counts as grade 0.
 */
const grade = (partner: number) => App.imm.getImmInfoByType(PARTNER)?.sgradeDict[partner] ?? 0;
const template = (partner: number) => App.imm.getImmortalsBattleTemp()[partner];

it('wins a partner by her study, and leads to the page where she fights', async () => {
  await start({ chapter: 50 });
  expect(RedPointUtils.checkImmBattleStudyPoint()).toBe(true);
  await game.open(UIConst.IMM_BATTLE);
  await game.advance(100);
  // Before the study begins the partner is already shown, but there is no task in the list yet.
  expect([textOf('sceneView.nameLab'), part('taskGroup.0')]).toEqual(['Iron Orchid', undefined]);
  game.tap('studyBtn');
  await game.until(() => !part('studyBtn'), 'the study');
  await game.advance(100);
  // Until something is done, there is nothing to tell of.
  expect([RedPointUtils.checkImmBattleStudyPoint(), part('activeBtn')]).toEqual([false, undefined]);
  // Brings each of her tasks to its maxValue in one go, so all three can be activated afterwards.
  for (const { type, maxValue } of studyTasks.filter(({ p1 }) => p1 === ORCHID))
    deed(game.player, Number(type), Number(maxValue));
  await game.advance(100);
  // Each turn activates one task, and the wait grows with it: task 0 needs more than 0 entries,
  // task 2 more than 2. The button that wins her must stay away until all three are active.
  for (const task of [0, 1, 2]) {
    expect([RedPointUtils.checkImmBattleStudyPoint(), part('activeBtn')]).toEqual([true, undefined]);
    game.tap(`taskGroup.${task}.actionBtn`);
    await game.until(
      () => Object.keys(App.imm.immBattleInfo.battleHimeActiveInfo).length > task,
      `task ${task}`,
    );
    await game.advance(100);
    expect(part(`taskGroup.${task}.actionBtn`)).toBeUndefined();
  }
  game.tap('activeBtn');
  await game.until(() => grade(ORCHID) === 1, 'the partner');
  await game.advance(500);
  expect(App.ui.hasUI(UIConst.IMM_FERE)).toBe(true);
  // Winning her has deployed her too, so goBtn is gone and curFereSkill names her.
  expect([textOf('currView.skillName'), part('currView.goBtn')]).toEqual(['Seven Schools', undefined]);
  expect([App.imm.curFereSkill, RedPointUtils.checkSingleImmBattleStudyPoint(template(LANCER))]).toEqual([
    ORCHID,
    true,
  ]);

  // From there leads the way back, to the one who is next.
  await game.press('currView.itemList.itemList.1');
  // The second partner is not won yet, so this button leads to her study and the page closes.
  await game.press('currView.goBtn');
  expect([App.ui.hasUI(UIConst.IMM_FERE), textOf('sceneView.nameLab')]).toEqual([false, 'Storm Lancer']);
  expect(part('studyBtn')).toBeDefined();
  // And from the study that is done, at once, to her who was won.
  await game.press('battleList.itemList.0');
  expect([part('taskGroup.0.actionBtn'), textOf('nextLab')]).toEqual([
    undefined,
    'Next to be won: Storm Lancer',
  ]);
  await game.press('toHerBtn');
  expect(App.ui.hasUI(UIConst.IMM_FERE)).toBe(true);
  expect(game.warnings).toEqual([]);
});

it('shows nobody who is still hidden, or whose turn has not come', async () => {
  await start({ chapter: 50 });
  // Hides the third partner in the template itself. The change outlives the taps, so the last line
  // of the test takes it back.
  template(503).hide = 1;
  await game.open(UIConst.IMM_BATTLE);
  await game.advance(100);
  game.tap('battleList.itemList.1');
  game.tap('battleList.itemList.2');
  // The order follows the taps: the second partner's turn has not come, and the third is hidden.
  // Neither tap moves the choice away from the first.
  expect(tips).toEqual((['imm165', 'imm168'] as const).map((key) => Language.getString(key)));
  expect(textOf('sceneView.nameLab')).toBe('Iron Orchid');
  template(503).hide = 0;
});

it('dresses a partner piece by piece, and her master follows', async () => {
  // Foes leave no pieces yet.
  await start({ chapter: 40 });
  await game.open('ImmortalBattleView');
  await game.advance(100);
  game.tap('attrBtn');
  await game.advance(100);
  expect(textOf('attrDesc')).toBe('Activate a battle companion to gain attributes.');
  game.tap('closeBtn');
  await game.advance(400);

  const { helm, mail, gloves, boots } = MATERIALS;
  // One material of each kind is enough to make each piece once, and leaves nothing for a second
  // stage.
  give(
    game.player,
    [helm, mail, gloves, boots].map((tid) => ({ tid, count: 1 })),
  );
  await game.advance(100);
  // Checked before each piece is made: the partner has a red point for what can still be made, but
  // the master has none until all four pieces are there. Pieces count from 1 and cells from 0, so
  // piece 1 is itemGroup.0.
  for (const piece of [1, 2, 3, 4]) {
    expect([
      RedPointUtils.checkSingleImmBattlePoint(template(ORCHID)),
      RedPointUtils.checkImmbattleMasterPoint(template(ORCHID)),
    ]).toEqual([true, false]);
    game.tap(`itemGroup.${piece - 1}`);
    await game.advance(100);
    game.tap('upBtn');
    await game.until(() => App.imm.immBattleInfo.battleHimeEquipInfo[piece] === 1, `piece ${piece}`);
    game.tap('closeBtn');
    await game.advance(400);
  }
  game.tap('masterBtn');
  await game.advance(100);
  game.tap('upBtn');
  await game.until(() => App.imm.immBattleInfo.battleHimeMasterInfo[1] === 1, 'the master');
  game.tap('closeBtn');
  await game.advance(400);
  // The materials are used up and the master is raised, so nothing is left to do for her.
  expect(RedPointUtils.checkSingleImmBattlePoint(template(ORCHID))).toBe(false);
  game.tap('attrBtn');
  await game.advance(100);
  // Four pieces, and what she would bring herself.
  expect(textOf('attrDesc')).toContain('HP +70');
});

it('lets ordinary partners help the one who fights, the strongest first', async () => {
  await start({ chapter: 50, vip: 3, companions: 4 });
  await game.open('ImmortalBattleView');
  await game.advance(100);
  // Nobody is deployed at the start, so there is neither a red point for helpers nor a button to
  // choose them.
  expect(RedPointUtils.ImmBattleRedPoint(PARTNER)).toBe(false);
  expect(part('aidBtn')).toBeUndefined();
  game.tap('goBtn');
  await game.until(() => App.imm.curFereSkill === ORCHID, 'the orchid');
  await game.advance(600);
  expect([RedPointUtils.ImmBattleRedPoint(PARTNER), part('goBtn')]).toEqual([true, undefined]);
  game.tap('aidBtn');
  await game.advance(100);
  // The fourth seat asks for more than the VIP 3 of this player, which is why only three helpers
  // are expected below.
  expect(textOf('itemGroup.3.condLab')).toBe('VIP 5');
  game.tap('oneKeyBtn');
  await game.until(() => App.imm.fereWorkCount === 3, 'the helpers');
  await game.advance(100);
  // Seats are the keys and partners the values: the strongest, 6, takes the first seat.
  expect(App.imm.fereWork).toEqual({ 1: 6, 2: 5, 3: 4 });
  // Empties both lists in place, so that the next check sees only what the second tap causes.
  game.sent.length = tips.length = 0;
  game.tap('oneKeyBtn');
  // With the best helpers already at work, the tap brings a tip and sends no request.
  expect([tips, game.sent]).toEqual([[Language.getString('imm188')], []]);
  expect(RedPointUtils.ImmBattleRedPoint(PARTNER)).toBe(false);

  // Whoever else is there can take her place.
  game.tap('closeBtn');
  await game.advance(500);
  game.tap('itemList.itemList.1');
  await game.advance(500);
  expect(part('aidBtn')).toBeUndefined();
  game.tap('goBtn');
  await game.until(() => App.imm.curFereSkill === LANCER, 'the lancer');
  game.tap('closeBtn');
  await game.advance(500);
  // Opened anew without naming anyone, the page starts with the partner who is deployed now.
  await game.open('ImmortalBattleView');
  await game.advance(100);
  expect(textOf('sceneView.nameLab')).toBe('Storm Lancer');
});
