/*
 * Plays through the armour in one running game: forging, both suits, the look of a place, and the
 * gifts. Presses go through the real views, `game.receive` stands for the server's answers, and
 * `game.sent` holds what the client asked for. The parts build on each other's state, so their
 * order matters: a message changes just the entries it names, and the rest stays as an earlier
 * part left it.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { HarmonyGoods } from '../state/goods.ts';
import { armourGives, armourSteps, PIECES } from './growth.ts';
import { HarmonyArmorStepItem } from './HarmonyArmorStepItem.ts';
import { armourGifts } from './rules.ts';

const { HarmonyMsgProxy: Tell } = Incoming;
const { HarmonyMsgProxy: Ask } = Outgoing;

/**
 * Pieces count from 1, so `all(4)` is `{ 1: 4, ..., 10: 4 }`. A later key in a spread can then set
 * one piece apart.
 */
const all = (value: number) =>
  Object.fromEntries(Array.from({ length: PIECES }, (_, index) => [index + 1, value]));

it('is forged piece by piece, and its suits follow the slowest one', async () => {
  const game = await startGame({ startAs: { day: 40, chapter: 300 } as never });
  const { harmony } = App;
  const tips = vi.spyOn(App.msgtip, 'show');
  // Far more than needed: a step costs 2 * (step + 1) chimes, so the first takes 2.
  await game.hold(HarmonyGoods.CHIME, 999);
  const before = harmony.stepInfo[3] ?? 0;
  await game.open('HarmonyArmorView');
  await game.advance(500);
  // Rows count from 0 and pieces from 1, so row 2 is piece 3.
  await game.press('itemList.2');
  await game.advance(300);
  await game.press('upgradeBtn');
  await game.advance(300);
  expect(harmony.stepInfo[3]).toBe(before + 1);
  await game.press('closeBtn');

  // Nine of ten are not enough.
  game.receive(Tell.harmonyArmorStepInfo, { steps: { ...all(4), 7: 3 }, stepSuit: { 1: 3 } });
  // Piece 7 is still at 3. The suit at level 3 asks for ten pieces at step 4 and finds nine.
  expect([harmony.getSuitStep(4), RedPointUtils.checkArmorStepSuitRed()]).toEqual([9, false]);
  await game.press('suitBtn');
  await game.advance(300);
  expect([game.textOf('currLab'), game.textOf('nextLab')]).toEqual(['Lv.3 (active)', 'Step 4 (9/10)']);
  // Empties the list in place, so that the check below sees nothing but this press.
  game.sent.length = 0;
  await game.press('upBtn');
  expect([tips.mock.lastCall?.[0], game.sent]).toEqual(['Wear ten pieces of step 4 first', []]);
  // Names piece 7 alone. The gate opens because the other nine are still at 4.
  game.receive(Tell.harmonyArmorStepInfo, { steps: { 7: 4 } });
  await game.press('upBtn');
  expect(game.sent).toContainEqual([Ask.armorStepSuitUpgrade]);
  // At the highest level there is no next one.
  game.receive(Tell.harmonyArmorStepInfo, { stepSuit: { 1: 10 } });
  // Level 10 is the suit's `maxgrade` in the sample content.
  expect([!!findPart(game.stage, 'maxLabel'), !!findPart(game.stage, 'nextGroup')]).toEqual([true, false]);

  // Both suits are empty here, so the ratio shows the grade suit alone: level 10 gives 1 + 10 /
  // 100 = 1.1.
  const worn = { stepInfo: all(5), gradeInfo: all(20), stepSuitInfo: {}, gradeSuitInfo: {} };
  const [plain, finer] = [worn, { ...worn, gradeSuitInfo: { 1: 10 } }].map((one) => armourGives(one).p1);
  expect(finer / plain).toBeCloseTo(1.1, 2);
  // The grade suit rises ten grades at a time.
  const isSuitDue = (grade: number) => {
    game.receive(Tell.harmonyArmorStepInfo, { grades: all(grade), gradeSuit: { 1: 1 } });
    return RedPointUtils.checkArmorGradeSuitRed();
  };
  // From suit level 1 the next one asks for grade 10 * (1 + 1) = 20 on all pieces.
  expect([isSuitDue(19), isSuitDue(20)]).toEqual([false, true]);

  // A place shows what it waits for, until its piece is there.
  const cell = GObj.create(HarmonyArmorStepItem);
  game.stage.addChild(cell);
  const temp = templateOf(armourSteps, 3)!;
  const icons = (step: number) => {
    game.receive(Tell.harmonyArmorStepInfo, { steps: { 3: step } });
    cell.setData({ temp, type: 1 });
    return [cell.typeIcon.visible && cell.typeIcon.source, cell.itemView.source];
  };
  // Unforged, piece 3 shows the frame numbered 2001 + 2. Once forged, that icon is hidden and the
  // picture of the piece takes over.
  expect(icons(0)).toEqual(['harmonyarmor_json.harmonyarmor_2003_png', null]);
  expect(icons(1)).toEqual([false, expect.stringContaining('armorequip/3.png')]);
  cell.dispose();

  // Gifts are sold once, to whose suit is far enough.
  const [first] = armourGifts();
  const price = Number(first.cost.split(',')[1]);
  await game.hold(StaticData.TID_JADE_ID, price);
  await game.open('HarmonyArmorRewardFrame');
  await game.advance(500);
  // 16 letters hold the suit and its level, and leave out the rest of the title.
  const titles = () =>
    [0, 1].map((row) => game.textOf(`itemList.${row}.titleLab`)).map((title) => title?.slice(0, 16));
  game.receive(Tell.harmonyArmorStepInfo, { stepSuit: { 1: 0 }, gradeSuit: { 1: 0 } });
  await game.press('itemList.0.buyBtn');
  expect(tips).toHaveBeenLastCalledWith('Your suit level is too low');
  expect(titles()).toEqual(['Step suit Lv.1 (', 'Grade suit Lv.1 ']);
  game.receive(Tell.harmonyArmorStepInfo, { stepSuit: { 1: 1 } });
  await game.advance(100);
  await game.press('itemList.0.buyBtn');
  expect(game.sent).toContainEqual([Ask.getArmorGift, '1']);
  game.receive(Tell.harmonyArmorStepInfo, { gifts: { gift_1: 1 } });
  await game.advance(100);
  // Gift 1 is bought and has left the top. Gift 2 comes first among those left, which all wait for
  // their suit.
  expect(titles()[0]).toBe('Grade suit Lv.1 ');
  // Whoever has looked at them is called again once his suit has opened another one.
  await game.hold(StaticData.TID_JADE_ID, 5000);
  const isCalled = (level: number) => {
    game.receive(Tell.harmonyArmorStepInfo, { stepSuit: { 1: level } });
    return RedPointUtils.checkArmorGiftRed();
  };
  // The entries run from left to right, and each level builds on the last. No gift has target 2,
  // but level 3 opens gift 3, whose 600 jade are covered by the 5000.
  expect([RedPointUtils.checkArmorGiftRed(), isCalled(2), isCalled(3)]).toEqual([false, false, true]);
  expect(game.warnings).toEqual([]);
});
