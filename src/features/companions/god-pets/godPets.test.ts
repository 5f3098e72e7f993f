/*
 * Plays the god pet pages in a started game: each test opens one page, taps parts by name and then
 * compares what the page shows with what `App.imm` and the server's player hold. `start` must run
 * first in each test, since the helpers read the `game` that it sets. Time moves only by
 * `advance`, so a check right after a change needs a step of time before it.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { giveVipPoints } from '#server/core/vip';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { climbs } from '../../campaign/tower/world.ts';
import { tokenOf } from '../core/sample/companions.ts';
import { MATERIALS } from '../core/sample/growths.ts';
import { petsAtWork } from '../core/sample/work.ts';

const { PET } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;
/**
 * The pages by their position, as `game.open` takes them.
 */
const [GODS, GEAR, WORK] = [0, 1, 2];
const DRAGON = 601;

let game: TestGame;
let tips: string[];
beforeEach(() => {
  tips = [];
});

/**
 * The order counts: the spy is there before the page opens, so tips from the opening are caught
 * too, and the sent messages are emptied last, so that a test sees only its own. What a test
 * passes in `startAs` wins over day 10 and chapter 60.
 */
async function start(page: number, startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs: { day: 10, chapter: 60, ...startAs } });
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open('GodPets', page);
  await game.advance(100);
  game.sent.length = 0;
}

const partOf = (part: string) => findPart(game.stage, part);
/**
 * Gives undefined if the part isn't there, just as if it had no text.
 */
const textOf = (part: string) => (partOf(part) as { text?: string })?.text;
const stars = (god: number) => App.imm.getStartGrade(PET, god);
const line = () => App.imm.getImmInfoByType(PET)!;

async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(500);
}

it('wins a god pet and gives it stars, which raise its skill', async () => {
  await start(GODS);
  // What it would begin with
  expect(Number(textOf('sceneView.valueLab'))).toBeGreaterThan(0);
  expect(RedPointUtils.checkGodPetRp()).toBe(false);
  give(game.player, { tid: tokenOf(PET, DRAGON), count: 3 });
  await game.advance(100);
  expect(RedPointUtils.checkGodPetRp()).toBe(true);
  for (let star = 1; star <= 3; star++) {
    await tap('upgradeBtn');
    expect(stars(DRAGON)).toBe(star);
  }
  // Stars alone don't put the god pet in use.
  expect(line().use).not.toBe(DRAGON);
  await tap('skillBtn');
  expect(textOf('skillName')).toBe('Spring Tide');
  await tap('upBtn');
  expect(App.imm.godPetSkillGrade[DRAGON]).toBe(2);
  // The template is passed because the Dragon isn't in use: without it the rule would look at the
  // pet that is.
  expect(RedPointUtils.checkGodPetSkill(line().stempDict[DRAGON])).toBe(false);
});

it('raises what god pets wear, the lowest first, as floors of the tower open it', async () => {
  await start(GEAR);
  expect(partOf('oneKeyBtn')).toBeUndefined();
  // Positions count from 0 and slots from 1, so this is slot 2, as the grades below show.
  await tap('equipGroup.1');
  expect(tips).toEqual([Language.getString('immpet23', 2)]);
  climbs.change(game.player, { [`cg_${StaticData.GOD_PET_A_INDEX}`]: 4 });
  // Gives only the difference, so exactly 100 are held whatever the start brought.
  give(game.player, { tid: MATERIALS.cloudIron, count: 100 - held(game.player, MATERIALS.cloudIron) });
  await game.advance(100);
  await tap('equipGroup.1');
  await tap('upBtn');
  expect(App.imm.godPetGradeinfo).toEqual({ 2: 1 });
  await tap('closeBtn');
  game.sent.length = 0;
  await tap('oneKeyBtn');
  await tap('oneKeyBtn');
  // Slot 2 is at grade 1 by now, so the first tap raises only 1 and 3. Then all three are equal,
  // and the second tap takes them all to 2.
  expect(game.sent).toEqual([
    [Ask.sendGodPetEquip, [1, 3]],
    [Ask.sendGodPetEquip, [1, 2, 3]],
  ]);
  expect(App.imm.godPetGradeinfo).toEqual({ 1: 2, 2: 2, 3: 2 });
  expect(textOf('sceneView.valueLab')).toBe(String(App.imm.godPetCap));
  // The master waits for all six.
  expect(RedPointUtils.checkGodPetSkillRedPoint()).toBe(false);
});

it('lets a god pet follow once four pets work for it', async () => {
  await start(WORK, { companions: 4 });
  await tap('onWorkBtn');
  expect(tips).toEqual([Language.getString('immpet22')]);
  expect(RedPointUtils.checkGodPetMergeRp()).toBe(true);
  await tap('workBtn');
  expect(petsAtWork(game.player)).toBe(9);
  await tap('workBtn');
  // With nobody left to send, a further tap only tells so.
  expect(tips.at(-1)).toBe(Language.getString('imm188'));
  await tap('onWorkBtn');
  expect([line().use, App.imm.curPetSkill]).toEqual([DRAGON, DRAGON]);
});

it('sends pets to work one by one, and merges a god pet with the one in use', async () => {
  await start(WORK, { companions: 4 });
  // A tab of the frame has the same name.
  await tap('pageGroup.children.0.mergeBtn');
  const atWork = () => Object.values(App.imm.godPetWork);
  await tap('itemGroup.2');
  await tap('itemGroup.0');
  const both = atWork();
  await tap('itemGroup.2');
  // Numeric keys are listed in ascending order, so `both[0]` is the pet in the lower place. The
  // second tap on its card takes it back, and the other one stays where it was.
  expect([both.length, atWork()]).toEqual([2, [both[1]]]);
  await tap('oneKeyBtn');
  expect(atWork()).toHaveLength(9);
  const power = attributesOf(game.player).cap;
  await tap('mergeBtn');
  expect(App.imm.hadPetMerge).toBe(DRAGON);
  expect(textOf('mergedLab')).toContain('Azure Dragon');
  // The merged god gives its own attributes once more, through `attributes` in world.ts.
  expect(attributesOf(game.player).cap).toBeGreaterThan(power);
  expect(game.warnings).toEqual([]);
});

it('offers the places at work that a VIP grade opens, at once', async () => {
  await start(WORK);
  await tap('workBtn');
  const isLit = () => ['workBtn', 'mergeBtn'].map((part) => !!(partOf(part) as Button).icon);
  expect([isLit(), petsAtWork(game.player)]).toEqual([[false, false], 4]);
  giveVipPoints(game.player, 3000);
  // No tap here: the news of the VIP grade alone must light the buttons.
  await game.advance(200);
  expect(isLit()).toEqual([true, true]);
});

/** The VIP grade, and the places that the player sees. */
test.each([
  [0, 6],
  [3, 8],
  [5, 10],
])('at VIP %i there are %i places at work', async (vip, count) => {
  // Follows `shownSlots`: six places show in any case, 7 and 8 once place 6 is open, 9 and 10 once
  // 6 and 8 are. So eight places at VIP 3 mean that 6 is open there and 8 isn't yet.
  await start(WORK, { vip });
  game.receive(Incoming.ImmortalMsgProxy.godPetWorkInfo, {});
  expect((partOf('workerList') as unknown as { children: unknown[] }).children).toHaveLength(count);
});
