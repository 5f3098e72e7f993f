/*
 * Plays the advance page and the percent pill popup against a started game with its sample server.
 * Taps go through the screen, and the results are read from the labels, from the client's records
 * and from the messages sent. Goods are put straight into the player's bag, so a test decides
 * exactly what can be afforded. The first test walks a skin through all its advances, and the
 * others cover eating pills and running out of them.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { SHARED } from '#core/growth/Look';
import { canRaise, costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { pets } from '../core/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';

const { PET } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;
const advance = pets.advance!;

/**
 * A part that is not on the screen gives `undefined` instead of an error, so a check for a text
 * also fails when its part is missing.
 */
const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as { text?: string })?.text;
const wakeOf = (skin: number) => App.imm.getWakeGrade(PET, skin);

afterEach(() => vi.restoreAllMocks());

it('wakes a skill with each advance, until there is none left', async () => {
  const game = await startGame({ startAs: { chapter: 14 } });
  await game.open('PetAdvance');
  await game.advance(100);
  // The stub records which goods the page reports as lacking and keeps the real dialog from
  // covering the button.
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  const chosen = lineOf(game.player, PET).use;
  const top = advance.top(chosen);
  const power = textOf(game, 'valueLab');
  // Starts at the count that the player already has, so it holds for a skin that has advanced
  // before.
  for (let step = wakeOf(chosen); step < top; step++) {
    const cost = costOf(advance, chosen, step);
    const lack = cost.find(({ tid, count }) => held(game.player, tid) < count);
    // The first tap comes before the goods are there and must report what is lacking; the second,
    // after they are given, must advance.
    game.tap('advancedBtn');
    // Of several goods the first one that lacks.
    expect(lacking.mock.lastCall?.[0]).toBe(lack?.tid);
    give(game.player, cost);
    await game.advance(100);
    expect(RedPointUtils.checkImmAdvancedRedPointByType(PET)).toBe(true);
    game.tap('advancedBtn');
    // The count changes only when the server's answer is in, so the loop waits for it before it
    // reckons the next price.
    await game.until(() => wakeOf(chosen) === step + 1, `advance ${step + 1}`);
    await game.advance(100);
  }
  expect(textOf(game, 'valueLab')).not.toBe(power);
  expect([textOf(game, 'activDesc'), findPart(game.stage, 'skillGroup.0.cell.lockImg')]).toEqual([
    Language.getString('imm21'),
    undefined,
  ]);
  // Emptied in place, so that what is sent from here on stands alone: at the last advance a tap
  // must send nothing.
  game.sent.length = 0;
  game.tap('advancedBtn');
  expect(game.sent).toEqual([]);
  game.tap('skillGroup.0');
  await game.advance(100);
  // An awake skill has nothing left to wait for, so the popup's line about the needed advance is
  // empty.
  expect(textOf(game, 'gradeTxt')).toBe('');
});

/** Owned pills, those eaten, and how many "use all" sends. */
test.each([
  [3, 0, 3],
  [200, 4, undefined],
])('with %i pills and %i eaten, eats as many as it may', async (owned, eaten, expected) => {
  // In the first row the bag is the limit, and all 3 pills go. In the second the limit is, and
  // `undefined` stands for what is left below it, which depends on the player's stars.
  const game = await startGame({ startAs: { chapter: 40 } });
  const line = lineOf(game.player, PET);
  // Server and client must agree on the pills eaten: one reckons with its own line, the other
  // draws from its record.
  line.pctPills = App.imm.getImmInfoByType(PET)!.snum47 = eaten;
  const pill = StaticData.PET_PCTPILL;
  // Gives only the difference, so the bag ends up with exactly `owned` pills whatever the start
  // has put there.
  give(game.player, { tid: pill, count: owned - held(game.player, pill) });
  await App.ui.popupByName(null, 'ImmortalPctPillView', PET);
  await game.advance(100);
  const stars = App.imm.getTotalStarLv(PET);
  // Ten more pills for each full ten stars: 23 stars add 20, and the label names 30 as the next
  // step.
  const limit = StaticData.IMM_DEAU_PCT_NUM + 10 * Math.floor(stars / 10);
  expect(textOf(game, 'useedTxt')).toBe(Language.getString('imm5', eaten, limit));
  expect(textOf(game, 'limitLab1')).toContain(String(10 * (Math.floor(stars / 10) + 1)));
  game.sent.length = 0;
  game.tap('allUseBtn');
  expect(game.sent).toEqual([[Ask.usePill3, 6, 1, expected ?? limit - eaten]]);
  await game.advance(100);
  // Nothing can be raised afterwards in either row, once because the bag is empty and once because
  // the limit is reached.
  expect([App.imm.getImmInfoByType(PET)?.snum47, canRaise(pets.pctPills, SHARED)]).toEqual([
    eaten + (expected ?? limit - eaten),
    false,
  ]);
});

it('leads to more pills when there are none', async () => {
  const game = await startGame({ startAs: { chapter: 40 } });
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  const popup = await App.ui.popupByName(null, 'ImmortalPctPillView', PET);
  await game.advance(100);
  game.tap('useBtn');
  // The popup must name the missing pill and also close itself.
  expect([lacking.mock.calls, popup?.disposed]).toEqual([[[StaticData.PET_PCTPILL, 1]], true]);
});
