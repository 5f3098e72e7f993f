/*
 * Plays the level page of the pet in a running game: holding and tapping the raise buttons, the
 * call for food, the moving bar, learning skills, and renaming. Each test starts a game of its
 * own, brings goods into the bag on the server's side, taps what the player would tap, and
 * compares messages, state and what is on the stage. Time moves only when a test advances it or
 * waits for a state, so the waits belong to what is tested.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { costToNext, pointsProgress } from '#core/growth/pointsProgress';
import { costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { pets } from '../core/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import type { ImmortalView } from './ImmortalView.ts';
import type { ImmRenameView } from './ImmRenameView.ts';

const { PET } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;

/**
 * Looked up anew at each call, so a value taken before a raise can be compared with the one after
 * it.
 */
const pet = () => App.imm.getImmInfoByType(PET)!;
const foodOf = () => costOf(pets.level, SHARED, 0)[0].tid;

async function openPage(chapter: number): Promise<{ game: TestGame; page: ImmortalView }> {
  const game = await startGame({ startAs: { chapter } });
  await game.open(UIConst.IMM_PET);
  await game.advance(100);
  // Forgets what was sent while the page opened, so the tests count their own messages from zero.
  game.sent.length = 0;
  return { game, page: findPart(game.stage, 'currView') as ImmortalView };
}

/**
 * Sets how much food is held instead of adding to it: with 30 in the bag and a count of 10 it
 * gives -20. The wait lets the page take notice.
 */
async function feed(game: TestGame, count: number): Promise<void> {
  give(game.player, { tid: foodOf(), count: count - held(game.player, foodOf()) });
  await game.advance(100);
}

// Takes the spies on alerts and login off again, or they would stay in place for the next test.
afterEach(() => vi.restoreAllMocks());

it('raises a companion for as long as its button is held, five times a second at most', async () => {
  const { game, page } = await openPage(20);
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  const { gp, grade } = pet();
  await feed(game, 2500);
  const { x, y, width, height } = page.autoUpBtn.getBoundsIn(game.stage);
  const place = [x + width / 2, y + height / 2] as const;
  game.stage.touch('begin', ...place);
  await game.advance(450);
  // Two messages within 450 milliseconds of holding: they are spaced out, not sent with every
  // frame.
  expect(game.sent).toEqual(Array(2).fill([Ask.autoUpImm, PET]));
  await game.advance(1000);
  game.stage.touch('end', ...place);
  // The last of the goods ended it, without a word.
  expect([game.sent.length, lacking.mock.calls]).toEqual([3, []]);
  // Each of the goods is worth 10 points, so 2500 of them make 25,000 and leave none.
  expect([pet().gp - gp, held(game.player, foodOf())]).toEqual([25_000, 0]);
  expect(pet().grade).toBeGreaterThan(grade + 10);

  game.tap(page.singUpBtn);
  const { need, have } = pointsProgress(pets.level, SHARED);
  // With an empty bag a tap tells what is lacking for the level. Points are turned into goods and
  // rounded up: 95 missing points would ask for 10. No fourth message goes out.
  expect(lacking.mock.calls).toEqual([[foodOf(), Math.ceil((need - have) / 10)]]);
  expect(game.sent).toHaveLength(3);
});

it('calls to its food once that makes a whole level', async () => {
  const { game, page } = await openPage(20);
  // The goods for a whole level from where the pet stands now.
  const [{ count }] = costToNext(pets.level, SHARED);
  const calls = async (food: number) => {
    await feed(game, food);
    return [RedPointUtils.checkPetCanUpgrade(), page.autoUpBtn.icon !== null];
  };
  // One short of the level neither the rule nor the button calls; with the exact count both do.
  // The smaller amount has to come first, as the calls share one game.
  expect([await calls(count - 1), await calls(count)]).toEqual([
    [false, false],
    [true, true],
  ]);
});

it('fills the bar for each level gained, and ends with the truth', async () => {
  const { game, page } = await openPage(20);
  const shown = () => [page.culPro.proBar.labelDisplay?.text, page.culPro.proBar.value];
  const { grade } = pet();
  // Taken before the raise, because the bar is expected to finish the old level's numbers first.
  const { need, have } = pointsProgress(pets.level, SHARED);
  await feed(game, Math.ceil((need - have) / 10));
  game.tap(page.singUpBtn);
  await game.until(() => pet().grade === grade + 1, 'the level');
  const { text, percent } = pointsProgress(pets.level, SHARED);
  await game.advance(100);
  // The level is already gained, but the bar still runs: its text shows the old level as full, and
  // its value is about halfway. A precision of -1 allows a distance of less than 5 from 50.
  expect(shown()).toEqual([`${need}/${need}`, expect.closeTo(50, -1)]);
  await game.advance(300);
  // After 300 milliseconds more the bar has settled on the real progress within the new level.
  expect(shown()).toEqual([text, percent]);
});

it('teaches one skill after the other, and a special one with all of them', async () => {
  const { game } = await openPage(60);
  const skills = pets.skills!;
  const slots = partsOf(skills);
  // Places count from 1 and the special skill is the last, so the number of places is also its
  // own.
  const special = slots.length;
  const known = () => pet().fereSkill;
  expect([known()[special], RedPointUtils.checkImmSkill2(PET, skills.master)]).toEqual([undefined, false]);
  // Raises the level in the server's record and in the client's copy alike, so that the level each
  // skill asks for holds nobody up on either side.
  lineOf(game.player, PET).grade = pet().grade = 200;
  // Leaves out the special skill, which has no cost and cannot be raised by hand.
  for (const slot of slots.slice(0, -1)) {
    // Some skills may be known already, so each is raised by one from wherever it stands.
    const level = known()[slot] ?? 0;
    give(game.player, costOf(skills, slot, level));
    await game.advance(100);
    expect(RedPointUtils.checkImmSkill1(PET, slot, templateOf(skills, slot)!)).toBe(true);
    // The list counts from 0 and the places from 1.
    game.tap(`skillGroup.${slot - 1}`);
    await game.advance(100);
    game.tap('upBtn');
    await game.until(() => known()[slot] === level + 1, `skill ${slot}`);
    game.tap('closeBtn');
    await game.advance(300);
  }
  // Nobody asked for this one: it came with the last of the others.
  expect(known()[special]).toBe(1);
  game.tap(`skillGroup.${special - 1}`);
  await game.advance(100);
  // The popup of a special skill has no button to raise it and shows no level.
  expect(findPart(game.stage, 'upBtn')).toBeUndefined();
  expect(findPart(game.stage, 'gradeTxt')).toMatchObject({ text: '' });
});

it('refuses names that nobody could read, and lets the player go on', async () => {
  const { game } = await openPage(20);
  const popup = (await App.ui.popupByName(UIConst.IMM_PET, 'ImmRenameView', PET, 1)) as ImmRenameView;
  // The prompt for a code becomes the code itself, so the alerts can be compared by number.
  vi.spyOn(App.login, 'getMsgPrompt').mockImplementation(String);
  const told = vi.spyOn(Alert, 'show2').mockImplementation(() => {});
  const names = ['', '  ', 'Mr Fox', 'Füchse', 'Fox', 'FoxOfTheHills'];
  for (const name of names) {
    popup.newNameText.text = name;
    game.tap(popup.sureBtn);
  }
  // Empty names and mere blanks give 1001. A space inside or an umlaut gives 1002, three letters
  // are too few with 1003, and the thirteen of the last name go beyond `LONGEST_NAME`, 12, with
  // 1004.
  expect(told.mock.calls.map(([{ text }]) => text)).toEqual(['1001', '1001', '1002', '1002', '1003', '1004']);
  // Nothing was sent, and the popup is still open for another try.
  expect([game.sent, popup.destory]).toEqual([[], false]);
});

it('calls a companion as the player likes, for good', async () => {
  const { game } = await openPage(20);
  const { use } = pet();
  const popup = (await App.ui.popupByName(UIConst.IMM_PET, 'ImmRenameView', PET, use)) as ImmRenameView;
  // The blanks around the name are cut off before it is sent, and the underscore is allowed.
  popup.newNameText.text = ' Sir_Fox ';
  game.tap(popup.sureBtn);
  await game.advance(100);
  expect(game.sent).toEqual([[Ask.sendImmRename, 1, use, 'Sir_Fox']]);
  expect(findPart(game.stage, 'sceneView.nameLab')).toMatchObject({ text: 'Sir_Fox' });
  // Starts again from the state of the first game, to show that the name was kept and not merely
  // displayed.
  const later = await startGame({ reload: game });
  expect(App.imm.getNewName(PET, use)).toBe('Sir_Fox');
  expect(later.warnings).toEqual([]);
});
