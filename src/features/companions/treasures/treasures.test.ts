/*
 * Plays the groups and the flame's gear through a started game: it taps parts on the stage, lets
 * time pass, and reads the texts, the client's state and the requests sent. `start` must come
 * first in each test, because the helpers all work on the shared `game`. Grades are either put in
 * place by messages, to reach a case quickly, or earned by taps, to see client and server agree.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { headroom } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { hasDot } from '#guide/tasks/litThings';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { trailOf } from '../core/sample/carried.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { masterSkill } from './flameGear.ts';
import { treasureWeapons, weaponGroups } from './groups.ts';
import { FLAME_GOODS, GROUP_GOODS } from './sample.ts';

const { WEAPON, FIRE, TREASURE_WEAPON, WEAPON_GROUP } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;

let game: TestGame;
let tips: string[];
// The tips are gathered across a whole test, so each begins with an empty list.
beforeEach(() => {
  tips = [];
});

async function start(startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs });
  // Set after the game has started, so messages shown during the start are not among the tips.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

const partOf = (part: string) => findPart(game.stage, part);
/**
 * Undefined both for a part that isn't found and for one without text.
 */
const textOf = (part: string) => (partOf(part) as { text?: string })?.text;

async function tap(part: string): Promise<void> {
  game.tap(part);
  // Gives the request, its answer and the redraw time to pass before the next line looks.
  await game.advance(500);
}

describe('groups of weapons', () => {
  // The weapons of the first three places, which are the members of 'Garden Blades'.
  const [first, second, third] = trailOf(WEAPON).map(({ tid }) => tid);

  // Sets the grades on both sides: in the server's record, and in the client by a message whose
  // keys read `skg_1`, `skg_2`. With only one of them the button and the server's answer could
  // disagree.
  async function gather(grades: Record<number, number>): Promise<void> {
    Object.assign(lineOf(game.player, WEAPON).sgradeDict, grades);
    const told = Object.entries(grades).map(([part, grade]) => [`skg_${part}`, grade]);
    game.receive(Incoming.ImmortalMsgProxy.immData, { [WEAPON]: Object.fromEntries(told) });
    await game.advance(100);
  }

  async function openGroups(): Promise<void> {
    await App.ui.popupByName(UIConst.ROLE, 'BaoJianPopUi', WEAPON);
    await game.advance(200);
  }

  it('are activated by all of their members, and rise with them for a seal', async () => {
    await start({ goods: `${first}x1|${second}x1|${third}x1` });
    // Two of the three members: enough for the pair, not for the treasure group.
    await gather({ 1: 1, 2: 1 });
    await openGroups();
    // A pair is complete, and so it is on show.
    expect(textOf('sceneView.nameLab')).toBe('Twin Edges');
    // Treasure groups come first in the row, so 0 is 'Garden Blades'.
    await tap('itemList.0');
    expect(textOf('descLab')).toBe('Collected 2/3');
    await tap('upgradeBtn');
    // At grade 0 a refused tap gives this text; from grade 1 on it is another, as seen below.
    expect(tips).toEqual([Language.getString('combination05')]);

    await gather({ 3: 1 });
    // The dot is lit though no seal was given, since activation costs nothing.
    expect([textOf('descLab'), RedPointUtils.treasureWeap()]).toEqual(['Collected 3/3', true]);
    const before = attributesOf(game.player).cap;
    await tap('upgradeBtn');
    // The power is kept among the grades and is taken out, so the rest can be compared exactly.
    const { cap, ...grades } = App.imm.treasureWeapInfo;
    // The power on the server has grown by just what the group reports.
    expect([grades, cap > 0, attributesOf(game.player).cap]).toEqual([{ 1: 1 }, true, before + cap]);
    expect([textOf('sceneView.nameLab'), RedPointUtils.treasureWeap()]).toEqual([
      'Garden Blades Lv.1',
      false,
    ]);

    // At grade 1 the members have to stand at 2, and they are still at 1.
    await tap('upgradeBtn');
    expect(tips.at(-1)).toBe(Language.getString('imm147'));
    // All members now reach 2, yet the dot stays off for want of a seal.
    await gather({ 1: 2, 2: 2, 3: 3 });
    expect(RedPointUtils.treasureWeap()).toBe(false);
    give(game.player, { tid: GROUP_GOODS.weapons, count: 1 });
    await game.advance(100);
    expect(RedPointUtils.treasureWeap()).toBe(true);
    await tap('upgradeBtn');
    expect(App.imm.treasureWeapInfo).toMatchObject({ 1: 2 });

    // Starts again from the saved game, to show that the server has kept the grade.
    const again = await startGame({ reload: game });
    await again.until(() => App.imm.treasureWeapInfo[1] === 2, 'the group');
  });

  it('answer by the number of the group, each kind with a request of its own', async () => {
    await start();
    await gather({ 1: 2, 2: 2, 3: 2 });
    // No group system has the master type 55, so the answer is false and not an error.
    expect([RedPointUtils.allPinionRedHandler(WEAPON_GROUP), RedPointUtils.allPinionRedHandler(55)]).toEqual([
      true,
      false,
    ]);
    await openGroups();
    // Drops the requests sent so far, which leaves only those of the two taps below.
    game.sent.length = 0;
    await tap('itemList.0');
    await tap('upgradeBtn');
    // Place 2 is the first plain group, after the two treasure groups.
    await tap('itemList.2');
    await tap('upgradeBtn');
    // The plain kinds share one request and so name their master type; a treasure request needs
    // the group only.
    expect(game.sent).toEqual([
      [Ask.treasureWeap, 1],
      [Ask.sendArmsGroup, WEAPON_GROUP, 1],
    ]);
    expect([App.imm.treasureWeapInfo[1], App.player.artifactInfo[1]]).toEqual([1, 1]);
  });

  it('end at their highest grade, and hide until a member is there', async () => {
    await start();
    const { tid } = headroom(treasureWeapons, 1) && { tid: TREASURE_WEAPON * 1e9 + 1e6 + 1 };
    // Written straight into the client's state, as raising it twenty times would add nothing. 20
    // is the highest grade in the sample.
    App.imm.treasureWeapInfo[1] = 20;
    await gather({ 1: 20, 2: 20, 3: 20 });
    expect(RedPointUtils.checkSingleTreasureWeapPoint({ tid })).toBe(false);
    await openGroups();
    await tap('itemList.0');
    // At the top the button and its cost are taken off the stage, so they can't be found.
    expect([partOf('upgradeBtn'), partOf('consumeGroup'), textOf('nowNext.topLab')]).toEqual([
      undefined,
      undefined,
      Language.getString('public014'),
    ]);
    // The plain groups have no highest grade in their templates; this limit comes from `MaxLevel`.
    expect(headroom(weaponGroups, 1).limit).toBe(100);
  });
});

describe("the emperor's flame", () => {
  // Numbers the grades from 1, so `pieces(5, 5)` gives `{ 1: 5, 2: 5 }`.
  const pieces = (...grades: number[]) =>
    Object.fromEntries(grades.map((grade, index) => [index + 1, grade])) as Record<string, number>;

  // A master at 4 needs all six pieces at 5 or more. Five grades leave the sixth piece without an
  // entry, which must count as 0 and not be passed over. In the last case the pieces don't stand
  // above him either, and he has no grade left.
  test.each([
    ['all stand above the master', pieces(5, 5, 5, 5, 5, 5), 4, true],
    ['they stand where he stands', pieces(5, 5, 5, 5, 5, 5), 5, false],
    ['one is missing', pieces(9, 9, 9, 9, 9), 4, false],
    ['one was never raised', pieces(9, 9, 9, 9, 9, 0), 0, false],
    ['he is at the top', pieces(30, 30, 30, 30, 30, 30), 30, false],
  ])('lets the master of its gear rise while %s: %j, %i', async (_case, worn, master, may) => {
    // Late enough in the game for the gear to be open; otherwise the rule would be false in every
    // case.
    await start({ day: 10, chapter: 60 });
    game.receive(Incoming.ImmortalMsgProxy.fireEquip, {
      fireEquipDict: { ...worn, cap: 9 },
      fireMasterDict: { 1: master },
    });
    await game.advance(100);
    expect(RedPointUtils.checkMasterGrade()).toBe(may);
  });

  it('wears what is raised piece by piece, and burns hotter with the master', async () => {
    await start({ day: 10, chapter: 60 });
    const flames = lineOf(game.player, FIRE).sgradeDict;
    expect(Object.keys(flames).length).toBeGreaterThan(1);
    await game.open('ImmEmperorFireEquipView');
    await game.advance(100);
    // A game begun this late may already hold grades, so later checks count from these.
    const [grade, master] = [App.imm.fireEquipDict[6] ?? 0, App.imm.fireMasterDict[1] ?? 0];
    expect(textOf('skillNumber')).toBe(`+${master}`);
    await tap('masterBtn');
    // The pieces don't all stand above the master yet, so the tap brings one message and no rise.
    expect(tips).toHaveLength(1);
    give(game.player, { tid: FLAME_GOODS, count: 99 });
    await game.advance(100);
    // Two grades for each piece, so that all of them pass the master and he can rise by one.
    for (const piece of [0, 1, 2, 3, 4, 5]) {
      await tap(`itemGroup.${piece}`);
      await tap('upBtn');
      await tap('upBtn');
      await tap('closeBtn');
    }
    expect(App.imm.fireEquipDict[6]).toBe(grade + 2);
    await tap('masterBtn');
    expect([App.imm.fireMasterDict[1], textOf('skillNumber')]).toEqual([master + 1, `+${master + 1}`]);
    // The label groups its digits, so the sum is formatted the same way.
    expect(textOf('sceneView.valueLab')).toBe(
      (App.imm.fireEquipDict.cap + App.imm.fireMasterDict.cap).toLocaleString('en-US'),
    );
    expect(game.warnings).toEqual([]);
  });

  it('has dots that lead through all pieces, and not again and again to the first', async () => {
    await start({ day: 10, chapter: 60 });
    await game.open('ImmEmperorFireEquipView');
    give(game.player, { tid: FLAME_GOODS, count: 30 });
    await game.advance(100);
    // The first piece with a dot, counted from 0 as the list does, while the rule counts from 1.
    const due = () => [0, 1, 2, 3, 4, 5].find((piece) => RedPointUtils.checkFrieEquip(piece + 1));
    // Follows the dots as a player would. It ends when no piece is lit, at the latest when the 30
    // coals can't pay for another grade.
    for (let piece = due(); piece !== undefined; piece = due()) {
      await tap(`itemGroup.${piece}`);
      // The dot on the button is read anew after each tap, and the popup is closed once it has
      // gone out.
      while (hasDot(partOf('upBtn')!)) await tap('upBtn');
      await tap('closeBtn');
    }
    const grades = [1, 2, 3, 4, 5, 6].map((piece) => App.imm.fireEquipDict[piece]);
    // No piece may be two grades ahead of another, which would happen if the dots kept leading to
    // the first.
    expect(Math.max(...grades) - Math.min(...grades)).toBeLessThan(2);
  });

  it('tells its heat with one decimal at most', async () => {
    await start();
    // The sample gives 5 tenths of a percent per grade: grade 1 makes 0.5, and grade 2 makes 1,
    // not 1.0, because the rounded text is turned back into a number.
    expect([1, 2, 3].map((grade) => masterSkill(grade).match(/[\d.]+%/)?.[0])).toEqual([
      '0.5%',
      '1%',
      '1.5%',
    ]);
  });
});
