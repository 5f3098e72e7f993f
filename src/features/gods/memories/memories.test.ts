/*
 * Plays the memories and the skills of forms through a started game: records are set on the
 * server's side, the client is reloaded, then buttons are pressed and the shown texts read. The
 * tests cover waking and raising a memory, its preview and change, the skill popups with their
 * limits, and the strike formula. A fresh game before each test keeps the player's records apart.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { FigureView } from '#widgets/figure/FigureView';
import { formTemplate, passivesOf } from '../core/forms.ts';
import { passives } from '../core/growth/forms.ts';
import { ownForms } from '../core/sample/formBooks.ts';
import { AbhijnanaPayPopUi } from './AbhijnanaPayPopUi.ts';
import { formGives } from './FlashAttrView.ts';
import { FlashMainMasView } from './FlashMainMasView.ts';
import { FlashMainPavSkill } from './FlashMainPavSkill.ts';
import { FlashMainSkillView, strikeAt } from './FlashMainSkillView.ts';

ownRows();

/**
 * Serves as the id of the form and, in the first test, also matches the memory read at
 * abhijnanaDict[1].
 */
const TIGER = 1;

let game: TestGame;
const has = (path: string) => !!game.part(path);
/** The server knows the player with this. */
const comeBackWith = async (record: object) => {
  // Assigning replaces whole fields: a given upInfo drops the levels of other forms, while fields
  // not named stay. The reload has to come after it, so that the client starts from the changed
  // record.
  Object.assign(ownForms(game.player), record);
  game = await startGame({ reload: game });
};

beforeEach(async () => {
  game = await startGame({ startAs: { day: 10, chapter: 280, vip: 9, gods: 5 } });
});

it('wakes a memory, and raises its skill with what bosses leave', async () => {
  // One level short of the 5 that the memory asks of its form, so there is no dot yet.
  await comeBackWith({ upInfo: { [TIGER]: 4 } });
  await game.open('AbhijnanaView');
  expect([RedPointUtils.checkAbhijnana(), game.textOf('flashLab')]).toEqual([
    false,
    'Thunder Tiger  level 4/5',
  ]);
  await comeBackWith({ upInfo: { [TIGER]: 5 } });
  await game.open('AbhijnanaView');
  expect(RedPointUtils.checkAbhijnana()).toBe(true);
  await game.press('wakeBtn');
  // Waking takes the button away, and the dot goes out because there are no points to raise the
  // skill with yet.
  expect([App.flash.abhijnanaDict[1].grade, has('wakeBtn'), RedPointUtils.checkAbhijnana()]).toEqual([
    1,
    false,
    false,
  ]);
  // Twenty bosses bring exactly the 20 points that the first raise costs, which is why none are
  // left after it.
  deed(game.player, Deed.BOSS, 20);
  await game.advance(200);
  expect([RedPointUtils.checkAbhijnana(), game.textOf('pointsLab')]).toEqual([true, '20/20']);
  await game.press('upBtn');
  expect([App.flash.abhijnanaDict[1].skillLv, App.flash.abhijnanaNum, game.textOf('nowTxt')]).toEqual([
    1,
    0,
    'Strikes +5%',
  ]);
  expect(game.warnings).toEqual([]);
});

it('previews the chosen memory', async () => {
  await game.open('AbhijnanaView');
  await game.advance(100);
  // The cards count from 0 and the memories from 1, so card 1 is memory 2.
  await game.press('itemList.1');
  // Set after the frame has opened, so the calls made while opening aren't recorded.
  const shown = vi.spyOn(FigureView.prototype, 'updatePart');
  await game.press('showBtn');
  expect(shown).toHaveBeenLastCalledWith(App.flash.abhijnanaDict[2].model);
});

// Skill level, then the figure's scale at 900 and at 1500 milliseconds. By 2100 the popup has
// closed itself.
it.each([
  [1, 1.4, 2],
  [2, 1.2, 1.6],
])('shows how the player becomes a memory whose skill is at %i', async (skillLv, first, last) => {
  const memory = App.flash.abhijnanaDict[1];
  // Set on the client's record alone, which is enough because the popup is handed this very
  // record.
  memory.skillLv = skillLv;
  const popup = App.ui.popup(null, AbhijnanaPayPopUi, memory);
  const figure = popup.avaGroup.children[0] as DisplayObject;
  expect(figure.visible).toBe(false);
  await game.advance(900);
  expect([figure.visible, figure.scaleX]).toEqual([true, first]);
  await game.advance(600);
  expect(figure.scaleX).toBe(last);
  await game.advance(600);
  expect(popup.disposed).toBe(true);
});

it('raises what a form knows as far as the form has come', async () => {
  const [hide] = passivesOf(TIGER);
  // The empty records start the passive and the shared strike at 0, with the form at 3 and its
  // mastery at 2.
  await comeBackWith({ upInfo: { [TIGER]: 3 }, msInfo: {}, masInfo: { [TIGER]: 2 }, mainSkillInfo: {} });
  App.ui.popup(UIConst.FLASH, FlashMainPavSkill, hide);
  // Nothing is learned yet, so this is what level 1 will give. Levels add 60 here: 120 at the
  // second, 180 at the third.
  expect([game.textOf('currAttrLab'), has('upBtn')]).toEqual(['HP +60', true]);
  await game.press('upBtn');
  await game.press('upBtn');
  expect([App.flash.getMsLv(hide), game.textOf('currAttrLab'), game.textOf('nextAttrLab')]).toEqual([
    2,
    'HP +120',
    'HP +180',
  ]);
  // It says what it waits for in place of its button.
  expect([game.textOf('gradeTxt'), has('upBtn')]).toEqual(['Raise Thunder Tiger to level 5 first', false]);
  await game.press('closeBtn');

  App.ui.popup(UIConst.FLASH, FlashMainMasView, TIGER);
  await game.press('upBtn');
  // The mastery goes from 2 to 3 and so catches up with the form, which has to reach 4 before the
  // next raise.
  expect([App.flash.getMasLv(TIGER), game.textOf('gradeTxt'), has('upBtn')]).toEqual([
    3,
    'Raise Thunder Tiger to level 4 first',
    false,
  ]);
  await game.press('closeBtn');

  App.ui.popup(UIConst.FLASH, FlashMainSkillView, 1);
  await game.press('upBtn');
  // Emptied after the first raise, so the check below proves that the second press sends nothing
  // and the strike stays at level 1.
  game.sent.length = 0;
  await game.press('upBtn');
  expect([App.flash.getMainSkillLv(1), game.sent]).toEqual([1, []]);
  // The level, and twice as much as at first for what is known.
  expect(formGives(TIGER).maxhp ?? formGives(TIGER).hp).toBeGreaterThan(120);
});

it('gives the attack that a passive skill tells', () => {
  const [, claws] = passivesOf(TIGER);
  // The words are split from the numbers, so that both can be checked to tell the same attack of
  // 12.
  const { desc, ...given } = passives.attributes!(claws, 2)!;
  expect([desc, given]).toEqual(['Attack +12', expect.objectContaining({ atk: 12, atkmax: 12 })]);
});

it('tells how hard the forms strike', () => {
  // Fixed numbers in the rows keep the result independent of the tables: 2 * 2 + 5 = 9 percent,
  // and 100 * 2 + 300 = 500 damage.
  Object.assign(formTemplate(MasterType.FLASH_MAIN_SKILL, 1)!, { p1: 100, p2: 20 });
  Object.assign(formTemplate(MasterType.FEATURE_BATTLE_SKILL, StaticData.FLASH_SKILL_ID)!, {
    p1: 50,
    p3: 300,
  });
  expect(strikeAt(2)).toEqual([9, 500]);
});
