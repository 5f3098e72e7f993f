/*
 * Plays the feature in a started game: goods are handed out on the server side, parts are tapped
 * by name, and then messages, state and texts on screen are compared. Each test starts a fresh
 * game through openGuides, far enough along for the view to open. The steps within a test build on
 * each other, since grades and goods carry over from one tap to the next.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { UP_GOODS } from '../core/sample/guides.ts';
import { modelOf, tokenOf } from './guides.ts';
import type { GuideEntry } from './SoulGuideItem.ts';

const { SoulMsgProxy: Ask, ChatMsgProxy: Chat } = Outgoing;

/**
 * Gives undefined for a part that isn't on the stage, so a missing popup fails the comparison
 * rather than throwing.
 */
const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as Label | undefined)?.text;
/**
 * Reads the list's data and not its cells, so guides scrolled out of sight count too.
 */
const listed = (game: TestGame) =>
  [...(findPart(game.stage, 'itemList') as List).dataProvider!.source].map(
    (one) => (one as GuideEntry).guide,
  );

/**
 * Taps the parts one after another and lets the game run for 500 after each, so that a popup
 * opened by one tap is there for the next.
 */
async function tap(game: TestGame, ...parts: string[]): Promise<void> {
  for (const part of parts) {
    game.tap(part);
    await game.advance(500);
  }
}

async function openGuides(): Promise<TestGame> {
  const game = await startGame({ startAs: { day: 10, chapter: 24 } });
  await game.open('SoulGuideView');
  await game.advance(100);
  return game;
}

/**
 * Hands out the goods that call each of the guides, the same count for each, and lets the news
 * reach the client.
 */
async function find(game: TestGame, guides: readonly number[], count: number): Promise<void> {
  give(
    game.player,
    guides.map((guide) => ({ tid: tokenOf(guide), count })),
  );
  await game.advance(100);
}

test('guides are called by their goods, stay on show, and some are a secret until then', async () => {
  const game = await openGuides();
  // Guide 7 isn't listed yet; it appears further down, once its goods are there.
  expect(listed(game)).toEqual([1, 2, 3, 4, 5, 6]);
  // Emptied so that the comparison sees only what the next tap sends, which is nothing, as there
  // are no goods for guide 1.
  game.sent.length = 0;
  await tap(game, 'activationBtn');
  expect(game.sent).toEqual([]);
  // Two of each: for guide 2 one goes into activating it and one into raising it.
  await find(game, [2, 7], 2);
  // Goods alone don't make the view rebuild its list, so index 1 is still guide 2. The activation
  // then brings the new order, with 7 in front.
  await tap(game, 'itemList.1', 'activationBtn');
  expect(game.sent).toEqual([[Ask.sendSoulGuideUpgrade, 1, 2]]);
  // Whoever can be activated comes first, then who can be raised.
  expect(listed(game)).toEqual([7, 2, 1, 3, 4, 5, 6]);
  expect(textOf(game, 'sceneView.nameLab')).toBe('River Singer');

  // The guide is active now, so the first tap opens the popup and the second raises it to grade 2.
  await tap(game, 'activationBtn', 'upgradeBtn');
  // The red point stays on, because guide 7 could still be activated.
  expect([App.soul.soulGuideInfo.gradeDic, RedPointUtils.checkSoulGuideUpResPoint()]).toEqual([
    { 2: 2 },
    true,
  ]);
  await tap(game, 'closeBtn', 'showBtn');
  expect(game.sent.at(-1)).toEqual([
    Chat.sendItemShow,
    expect.objectContaining({ mt: MasterType.SOUL_GUIDE, st: 2, gr: 2, pro: '1', sumCap: 1, star: 0, sw: 0 }),
  ]);
  expect(game.warnings).toEqual([]);
});

test('the skill of a guide grows with the soul years up to its own limit', async () => {
  const game = await openGuides();
  // The limit is the third number in p5 of guide 1 at grade 1. Reading it from the table keeps the
  // test right when the number changes.
  const [limit] = String(TemplateManager.upgradeTempCate.getTempByParams(MasterType.SOUL_GUIDE, 1, 1)?.p5)
    .split(',')
    .map(Number)
    .slice(2);
  const effects: (string | undefined)[] = [];
  // Half the limit gives half the effect, the limit gives all of it, and twice the limit gives no
  // more.
  for (const year of [limit / 2, limit, 2 * limit]) {
    App.soul.info.soulYear = year;
    await tap(game, 'skillIcon');
    effects.push(textOf(game, 'currAttrLab'));
    // Closed each time, so that the next tap opens the popup anew with the new year.
    await tap(game, 'closeBtn');
  }
  expect(effects).toEqual(['100% Attack +5 ', '100% Attack +10 (MAX)', '100% Attack +10 (MAX)']);
});

test('a suit is activated, rises and evolves with its guides', async () => {
  const game = await openGuides();
  const tip = vi.spyOn(App.msgtip, 'show');
  await find(game, [1, 2, 3], 2);
  // Index 0 is a different guide each time: one just activated falls behind those that still can
  // be, so guides 1, 2 and 3 get their turn.
  for (const _ of [1, 2, 3]) {
    await tap(game, 'itemList.0', 'activationBtn');
  }
  // The suit isn't active yet, so trying to evolve it only brings a tip.
  await tap(game, 'suitBtn', 'btn2', 'activationBtn');
  expect(tip).toHaveBeenLastCalledWith(Language.getString('soul79'));
  const { soulGuideInfo } = App.soul;
  expect(RedPointUtils.checkSoulEvoAllRedPoint()).toBe(false);
  await tap(game, 'btn1', 'activationBtn');
  // Activating the suit is what makes its evolution possible.
  expect([soulGuideInfo.suitGradeDic, RedPointUtils.checkSoulEvoAllRedPoint()]).toEqual([{ 1: 1 }, true]);
  // Suit and guides all stand at grade 1, so the target is 2 and none of the three guides has
  // reached it.
  expect(textOf(game, 'conLab')).toBe('Ferrymen Lv.2 (0/3)');
  game.sent.length = 0;
  await tap(game, 'activationBtn');
  expect(game.sent).toEqual([]);

  // Power and health are noted before the evolution, to compare with what they are afterwards.
  const power = Number(textOf(game, 'fightView.capView'));
  const { hp } = App.player.playerAttrsInfo;
  await tap(game, 'btn2', 'activationBtn');
  expect(game.sent).toEqual([[Ask.sendSoulEvolutLv, 1]]);
  expect(App.soul.getSoulEvolutLv(1)).toBe(1);
  // The first evolution has a factor of 1.05, and the view shows the product rounded down.
  expect(Number(textOf(game, 'fightView.capView'))).toBe(Math.floor(1.05 * power));
  expect(textOf(game, 'attrLab')).toContain('Soul Damage +2,000 (105%)');
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  expect(game.warnings).toEqual([]);
});

test('a guide that rises with the souls gives more, learns, and looks otherwise', async () => {
  const game = await openGuides();
  await find(game, [1], 1);
  give(game.player, { tid: UP_GOODS, count: 30 });
  await game.advance(100);
  // The goods for a rise are there, but guide 1 isn't active yet, so nothing calls for attention.
  expect(RedPointUtils.checkSoulUpAllRedPoint()).toBe(false);
  await tap(game, 'itemList.0', 'activationBtn', 'upBtn', 'previewBtn');
  expect(textOf(game, 'numView')).toBe('120%');
  // Noted before the rises, which change both the model and the stored power.
  const [model, power] = [modelOf(1), App.soul.soulGuideInfo.capDic[1]];
  await tap(game, 'closeBtn', 'upgradeBtn', 'upgradeBtn');
  expect([modelOf(1) === model, App.soul.soulGuideInfo.capDic[1] > power]).toEqual([false, true]);
  // Two rises have brought one skill each, and the factor went from 120% in the preview to 140%.
  expect([App.soul.getSoulUpSkillList(1), textOf(game, 'sceneView.valueLab')]).toEqual([[11, 12], '140%']);
  // Three more rises lead from level 2 to the top at 5.
  for (const _ of [3, 4, 5]) await tap(game, 'upgradeBtn');
  // At the top there is nothing more to do, or to look forward to.
  expect([findPart(game.stage, 'upgradeBtn'), findPart(game.stage, 'previewBtn')]).toEqual([
    undefined,
    undefined,
  ]);
  // Starting again from the same game shows that the level was kept and not just held by the
  // client.
  const again = await startGame({ reload: game });
  expect([App.soul.getSoulUpLv(1), again.warnings]).toEqual([5, []]);
});
