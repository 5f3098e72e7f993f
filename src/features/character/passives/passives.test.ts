/*
 * Checks passive skills in a running game: which books count for a skill, learning and raising by
 * button, advancing the realm, and the red dots that lead the player on. Each test starts its own
 * game with just the goods it needs, and then raises the chapter where the gate matters. Waiting
 * goes through the game's clock, since answers and pages arrive later.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import type { DisplayObject } from '#engine';
import { hasDot } from '#guide/tasks/litThings';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { role, tellAttributes } from '#server/core/records';
import { counted } from '#test/counted';
import { startGame, type TestGame } from '#test/startGame';
import type { SealedBookFrame } from '../skills/SealedBookFrame.ts';
import type { EncircleView } from './EncircleView.ts';
import { passiveSkills, stockFor } from './passives.ts';

const { SkillMsgProxy: Ask } = Outgoing;
const { ENCIRCLE_CH, TID_GOODS_1, TID_GOODS_10, TID_GOODS_11 } = StaticData;

/** One of each kind: for attack, defence and support, and a special one. */
const [ATTACK, DEFENCE, SUPPORT, SPECIAL] = [1, 7, 13, 19];

/**
 * The tab's page may be missing, or there without its parts, right after the tab is chosen.
 * Waiting for tabBtn1 makes sure that the skin's parts can be used.
 */
async function openPassives(game: TestGame): Promise<EncircleView> {
  const frame = await game.open<SealedBookFrame>(UIConst.SEALEDBOOK);
  frame.showTab(1);
  const shown = () => frame.currView as EncircleView | null;
  return game.until(() => (shown()?.tabBtn1 ? shown() : null), 'the page');
}

// The three kinds of goods come in amounts of 3, 20 and 100, so the total tells which were
// counted. Support skills have quality 5 and add the 20 from level 1 on, but not at level 0;
// special ones have quality 6 and add the 100; defence, at quality 4, has only its own 3.
test.each([
  [DEFENCE, 1, 3],
  [SUPPORT, 0, 3],
  [SUPPORT, 1, 3 + 20],
  [SPECIAL, 1, 3 + 100],
])('counts the books that fit skill %i from level %i on', async (skill, level, total) => {
  await startGame({ startAs: { goods: `${TID_GOODS_1}x3|${TID_GOODS_10}x20|${TID_GOODS_11}x100` } });
  const template = templateOf(passiveSkills, skill);
  // A missing template would make the left side undefined and fail the comparison.
  expect(template && stockFor(template, level)).toEqual({ own: 3, total, need: 1 });
});

test('learns a skill, raises all of a kind with one press, and advances their realm', async () => {
  const game = await startGame({ startAs: { goods: `${TID_GOODS_1}x40` } });
  role.change(game.player, { chapter: ENCIRCLE_CH });
  // Who has come that far has earned a title.
  tellAttributes(game.player);
  await game.advance(100);
  const page = await openPassives(game);
  expect(page.tabBtn1.icon).toBeTruthy();
  // The list needs its layout before its first renderer can be fetched and tapped.
  game.stage.layoutNow();
  game.tap(page.itemList.getRendererAt(0) as DisplayObject);
  const { hp, atk } = App.player.playerAttrsInfo;
  // Forgets the messages sent so far, so that the check below sees only what the button sends.
  game.sent.length = 0;
  game.tap('levelUpBtn');
  const levels = () => Object.values(App.skill._pasSkillInfos).map(({ grade }) => grade);
  await game.until(() => levels().includes(1), 'the skill');
  expect(game.sent).toEqual([[Ask.sendUpPasSkill, ATTACK]]);
  // The first skill gives atk and atkmax only. Its share for all attributes is still floor(1 × 1 /
  // 10) = 0 at level 1, so hp must not move.
  expect(App.player.playerAttrsInfo.atk).toBeGreaterThan(atk);
  expect(App.player.playerAttrsInfo.hp).toBe(hp);
  game.tap('closeBtn');

  for (let press = 0; press < 6; press++) {
    page.upgradeBtn.press();
    await game.advance(200);
  }
  // Each press raises all six attack skills by one level. The one learnt before ends at 1 + 6 = 7,
  // the others at 6, which makes 7 + 5 × 6 = 37 raises, the number of deeds counted below.
  expect(levels()).toEqual([7, 6, 6, 6, 6, 6]);
  expect(counted(Deed.SKILL)).toBe(37);
  // At 10 points a level for quality 3, 37 levels make 370 points: enough for grade 1, which asks
  // for 200, but not for grade 2 with 500.
  expect(RedPointUtils.checkEncircleCanAdvanced()).toBe(true);
  game.tap(page.advanceBtn);
  await game.until(() => App.skill.realmGrade === 1, 'the realm');
  expect(raiseState(passiveSkills, ATTACK).is).toBe('ready');
  expect(game.warnings).toEqual([]);
});

// Learning takes the skill's own goods, as no other book counts at level 0. The second level is
// then paid by the single TID_GOODS_10, and nothing is left for a third.
test('one press raises the skill that has books, though the others lack theirs', async () => {
  const game = await startGame({ startAs: { goods: `${TID_GOODS_1}x1|${TID_GOODS_10}x1` } });
  role.change(game.player, { chapter: ENCIRCLE_CH });
  const level = () => App.skill._pasSkillInfos[SUPPORT]?.grade;
  App.socket.sendArgs(Ask.sendUpPasSkill, SUPPORT);
  await game.until(() => level() === 1, 'the skill');
  const page = await openPassives(game);
  // The page opens on the support tab, index 2 counted from 0, because the only skill that can be
  // raised is there.
  expect([page.btnIndex, !!page.upgradeBtn.icon]).toEqual([2, true]);
  game.tap(page.upgradeBtn);
  await game.until(() => level() === 2, 'the second level');
  expect(RedPointUtils.checkEncircleCanUpgrade()).toBe(false);
});

test('dots lead through all kinds of skills', async () => {
  const game = await startGame({ startAs: { goods: `${TID_GOODS_1}x200` } });
  role.change(game.player, { chapter: ENCIRCLE_CH });
  await game.advance(100);
  const page = await openPassives(game);
  const tabs = [page.tabBtn1, page.tabBtn2, page.tabBtn3, page.tabBtn4];
  // Follows the dots as a player would: press the button while it has a dot, then go to the first
  // tab that still shows one. The loop ends when no tab has a dot.
  for (let tab: DisplayObject | undefined = tabs[0]; tab; tab = tabs.find(hasDot)) {
    game.tap(tab);
    // The wait comes before the dot is read, both after changing tabs and after each press, so
    // that the dot reflects the new state.
    for (await game.advance(500); hasDot(page.upgradeBtn); await game.advance(500)) game.tap(page.upgradeBtn);
  }
  const levels = Object.values(App.skill._pasSkillInfos).map(({ grade }) => grade);
  expect(levels.length).toBe(24);
  expect(Math.max(...levels) - Math.min(...levels)).toBeLessThan(7);
});
