/*
 * Plays the armour screens through a started test game: the tests tap named parts of the stage,
 * let the clock run, then compare the state in App.soul, the texts on show and the messages sent.
 * startGame sets the chapter and souls that a test starts with. openArmour and tap do the waiting,
 * so the tests read as a run of taps.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { game as sample } from '#content/load';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, resources } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { give } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { soulRings } from '../core/growth/armour.ts';

// Undoes the spies on resources and App.msgtip, so they do not reach into the next test.
afterEach(() => void vi.restoreAllMocks());

/**
 * Positions in the list, counted from 0; the part numbers in App.soul count from 1, so position 0
 * is part 1.
 */
const PARTS = Array.from({ length: StaticData.SOUL_ARMOUR_MAXCOUNT }, (_, index) => index);
const { SoulMsgProxy: Ask, ChatMsgProxy: Chat } = Outgoing;

const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as { text?: string })?.text;
const labelOf = (game: TestGame, part: string) => (findPart(game.stage, part) as { label?: string })?.label;
/**
 * Object keys are texts and toContain compares strictly, so they are turned into numbers.
 */
const strikes = () => Object.keys(PlayerSKillAI.instance.skillDict).map(Number);

async function openArmour(game: TestGame, page?: number): Promise<void> {
  await game.open('SoulArmourView', ...(page === undefined ? [] : [page]));
  await game.advance(100);
}

/**
 * Waits after each tap, because a part named later may only appear once the earlier tap has been
 * worked through.
 */
async function tap(game: TestGame, ...parts: string[]): Promise<void> {
  for (const part of parts) {
    game.tap(part);
    await game.advance(500);
  }
}

test('parts advance until they can evolve, and their suit rises and fights', async () => {
  const game = await startGame({ startAs: { chapter: 24, souls: '60' } });
  const { soulArwourInfo: armour } = App.soul;
  // The first strike is read from the table, not written here; further down the second one is
  // expected to be one higher.
  const firstStrike = Number(
    TemplateManager.upgradeTempCate.getTempByParams(MasterType.SOUL_ARMOUR_SUIT, 1, 0)?.p1,
  );
  await openArmour(game);
  await tap(game, 'pageBtn2');
  // The evolution page is still gated here, so its button must not be on the stage.
  expect(findPart(game.stage, 'evolutionBtn')).toBeUndefined();
  const { hp } = App.player.playerAttrsInfo;
  for (const part of PARTS) {
    await tap(game, `itemGroup.${part}`);
    expect(labelOf(game, 'upgradeBtn')).toBe(Language.getString('public012'));
    // Checked before each part rises, the last one too, so seven parts at grade 2 must not bring
    // the strike yet.
    expect(strikes()).not.toContain(firstStrike);
    // The first tap activates the part, the second takes it to grade 2.
    await tap(game, 'upgradeBtn', 'upgradeBtn', 'closeBtn');
  }
  expect(Object.values(armour.advanceGradeDic)).toEqual(PARTS.map(() => 2));
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  expect(strikes()).toContain(firstStrike);

  await tap(game, 'pageBtn2');
  expect(RedPointUtils.checkSoulSuitAdvanceRedPoint()).toBe(false);
  for (const part of PARTS) await tap(game, `itemGroup.${part}`, 'evolutionBtn');
  // Now the parts are behind again.
  expect(textOf(game, 'conditionLab')).toBe(Language.getString('soularmour13', 5, 0, PARTS.length));
  // All parts stand at 2 while evolving again asks for 5, so 0 of them count and the cost gives
  // way to the condition.
  expect(findPart(game.stage, 'costLine')).toBeUndefined();
  game.sent.length = 0;
  await tap(game, 'evolutionBtn');
  expect(game.sent).toEqual([]);
  await tap(game, 'masterBtn', 'upgradeBtn');
  expect([armour.suitGrade, armour.evolveGradeDic[8]]).toEqual([1, 1]);
  expect(strikes()).toContain(firstStrike + 1);
  expect(armour.evolveAllCap).toBeGreaterThan(armour.evolveCap);

  // A second start from the first game shows that the grades outlast a reload. App.soul is read
  // anew, since the earlier references belong to the first start.
  const again = await startGame({ reload: game });
  const { suitGrade, evolveGradeDic } = App.soul.soulArwourInfo;
  expect([suitGrade, evolveGradeDic[8]]).toEqual([1, 1]);
  expect([...game.warnings, ...again.warnings]).toEqual([]);
});

test('dots call for the parts in turns, since all of them lead to the first evolution', async () => {
  const game = await startGame({ startAs: { chapter: 24, souls: '8' } });
  await openArmour(game);
  // Gives part numbers from 1, hence the - 1 when a list position is tapped. It is worked out anew
  // each round, because a raise can change which parts are due.
  const due = () =>
    PARTS.map((part) => part + 1).filter((part) => RedPointUtils.checkSoulArmourOneAdvanceRedPoint(part));
  while (due().length) await tap(game, `itemGroup.${due()[0] - 1}`, 'upgradeBtn', 'closeBtn');
  expect(Object.values(App.soul.soulArwourInfo.advanceGradeDic)).toEqual(PARTS.map(() => 2));
  expect(game.warnings).toEqual([]);
});

test('a ring tells where it comes from, rises piece by piece, and strengthens the others', async () => {
  const game = await startGame({ startAs: { chapter: 24 } });
  vi.spyOn(resources, 'get').mockImplementation((key) => sample.world.json[key] as never);
  const tokens = [1, 2, 3, 4].map((ring) => (soulRings.cost(ring, 0, {} as never) as { tid: number }).tid);
  await openArmour(game);
  await tap(game, 'itemList.0');
  expect(labelOf(game, 'upgradeBtn')).toBe(Language.getString('mount14'));
  expect(textOf(game, 'gotoGroup.children.0.nameLab')).toBe('Chapter bosses');
  give(
    game.player,
    tokens.map((tid) => ({ tid, count: 2 })),
  );
  await game.advance(100);
  // The goods have come, so missing fell to 0 and the ways were taken away without the popup being
  // reopened.
  expect(findPart(game.stage, 'gotoGroup.children.0')).toBeUndefined();
  await tap(game, 'upgradeBtn');
  const { ringCapDic } = App.soul.soulArwourInfo;
  // Kept as a number before the other three rings rise, to compare with once the suit has reached
  // grade 1.
  const alone = ringCapDic[1];
  await tap(game, 'closeBtn');
  for (const ring of [1, 2, 3]) await tap(game, `itemList.${ring}`, 'upgradeBtn', 'closeBtn');
  expect([App.soul.soulArwourInfo.ringSuitGrade, ringCapDic[1] >= alone]).toEqual([1, true]);
  expect(textOf(game, 'bonusLab')).toBe(Language.getString('armour_ring_bonus', 5));
  expect(game.warnings).toEqual([]);
});

test('rings are shown to the world by those who may, and seen as plain as they are', async () => {
  const game = await startGame({ startAs: { chapter: StaticData.CHAT_CH + 20, souls: '5' } });
  await openArmour(game);
  await tap(game, 'itemList.0', 'upgradeBtn');
  game.sent.length = 0;
  App.chat.horn = 1;
  await tap(game, 'showBtn', 'yesBtn', 'closeBtn');
  const [id, item] = game.sent[0];
  expect([id, item]).toEqual([
    Chat.sendItemShow,
    expect.objectContaining({ mt: MasterType.SOUL_RING, st: 1, sw: 0 }),
  ]);

  // Hands the popup a record by name: '7' is read as 7, 'x' and '<b>' become 0, and the title
  // keeps its tags as plain characters.
  const show = (shown: object) =>
    App.ui.popupByName(UIConst.CHAT, 'SoulArmourRingPopUi', { mt: MasterType.SOUL_RING, ...shown });
  const popup = await show({
    st: '2',
    gr: '7',
    star: 'x',
    cap: '<b>',
    pro: "<font color='#f00'>Mine</font>",
  });
  await game.advance(100);
  expect(['sceneView.nameLab', 'suitTitleLab'].map((part) => textOf(game, part))).toEqual([
    'Ring of Ashes',
    "<font color='#f00'>Mine</font>",
  ]);
  expect(findPart(game.stage, 'upgradeBtn')).toBeUndefined();
  expect(popup?.disposed).toBe(false);
  // The number 99 has no ring template, so draw disposes of the popup.
  expect((await show({ st: 99, gr: 1 }))?.disposed).toBe(true);
  expect(game.warnings).toEqual([]);
});

test('the page on show goes by the gate, whoever asks', async () => {
  const game = await startGame({ startAs: { chapter: 24 } });
  await openArmour(game, 1);
  // Page 1 was asked for, but decomposeBtn belongs to the first page, so that is the one on show.
  expect([findPart(game.stage, 'evolutionBtn'), !!findPart(game.stage, 'decomposeBtn')]).toEqual([
    undefined,
    true,
  ]);
  game.sent.length = 0;
  await tap(game, 'itemGroup.0', 'upgradeBtn');
  expect(game.sent).not.toContainEqual([Ask.sendSoulArmourAdvance, 1]);
  await tap(game, 'closeBtn', 'decomposeBtn');
  await game.until(() => App.ui.hasUI(UIConst.BAG), 'the bag');
});

test('whoever taps on and on hears that buttons can be held, and these leave no other part far behind', async () => {
  const game = await startGame({ startAs: { chapter: 24, souls: '500' } });
  // Records the hints without showing them, so timesTold can count them by their words.
  const told = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  const timesTold = (text: 'growth_behind' | 'growth_hold') =>
    told.mock.calls.filter(([words]) => words === Language.getString(text)).length;
  await openArmour(game);
  await tap(
    game,
    'pageBtn2',
    'itemGroup.0',
    ...Array<string>(7).fill('upgradeBtn'),
    'closeBtn',
    'itemGroup.1',
  );
  expect([timesTold('growth_hold'), timesTold('growth_behind')]).toEqual([1, 0]);
  // Three seconds of holding stop at grade 5, as the other parts lag behind; holding again brings
  // just one grade more, to 6. The two holds together account for the 2 hints counted below.
  for (const grade of [5, 6]) {
    game.part('upgradeBtn')?.dispatch(Events.TOUCH_BEGIN);
    await game.advance(3000);
    game.part('upgradeBtn')?.dispatch(Events.TOUCH_END);
    expect(App.soul.soulArwourInfo.advanceGradeDic[2]).toBe(grade);
  }
  expect([timesTold('growth_hold'), timesTold('growth_behind')]).toEqual([1, 2]);
});
