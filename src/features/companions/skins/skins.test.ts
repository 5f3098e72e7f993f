/*
 * Plays the star page and the skin popup in a started game: the tests set a chapter, put tokens in
 * the bag where they need them, tap parts by their ids and compare texts, sent messages and the
 * state in `App`. Tokens go in through the server's bag while stars are read from `App.imm`, so a
 * wait that ends shows that the change has come round. Timing matters: `advance` lets a gift or a
 * popup settle, and `until` waits for the result of a tap before the next step.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, stacksOf } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { tokenOf } from '../core/sample/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;
const { ChatMsgProxy: Chat } = Outgoing;

const stars = (type: number, skin: number) => App.imm.getStartGrade(type, skin);
const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as { text?: string })?.text;
const labelOf = (game: TestGame, part: string) => (findPart(game.stage, part) as { label?: string })?.label;

/**
 * The skin is optional: without one the popup chooses for itself, which the test of the new
 * companion relies on.
 */
async function showSkins(game: TestGame, type: number, skin?: number): Promise<void> {
  await App.ui.popupByName(null, 'ImmortalSkinView', type, skin);
  await game.advance(100);
}

/**
 * Skins count from 1, so the index is raised by one: these are the tokens of pet skins 1 to 60.
 * Skin 601 is not among them.
 */
const tokens = Array.from({ length: 60 }, (_, skin) => tokenOf(PET, skin + 1));

/** Pets get their stars later than these players, who know few of them yet. */
async function showStars(game: TestGame): Promise<void> {
  // The chapter and the bag are set before the page opens, so that it is built from them. With
  // each of these tokens at 0, a test knows exactly what it gives afterwards.
  App.playerVo.chapter = StaticData.PET_OPEN;
  // What the road has left in the bag is nobody's concern here.
  for (const { tid } of stacksOf(game.player)) if (tokens.includes(tid)) await game.hold(tid, 0);
  await game.open('PetStars');
}

async function own(game: TestGame, type: number, skin: number, count: number): Promise<void> {
  give(game.player, { tid: tokenOf(type, skin), count });
  await game.advance(100);
}

// Without this the silenced `OutputAlert.show` would stay silenced in the tests that follow.
afterEach(() => vi.restoreAllMocks());

it('gives one companion star after star, and a skill with some of them', async () => {
  const game = await startGame({ startAs: { chapter: 30 } });
  await showStars(game);
  await own(game, PET, 1, 2);
  game.tap('itemList.1');
  expect(textOf(game, 'sceneView.nameLab')).toBe('Ginger Fox');
  // Taken before the first star, as the later comparison needs the value from before the skills
  // and stars count.
  const { hp } = App.player.playerAttrsInfo;
  // Each turn waits for its star before the next tap; two tokens were given for the two turns.
  for (const star of [2, 3]) {
    game.tap('upstarBtn');
    await game.until(() => stars(PET, 1) === star, `star ${star}`);
    // It keeps its place, though others may rise before it now.
    expect(textOf(game, 'sceneView.nameLab')).toBe('Ginger Fox');
  }
  await game.advance(100);
  // A lock that isn't on the stage is found as undefined. At star 3 the first skill therefore
  // reads false, being learnt, and the second true.
  const shades = [0, 1].map((place) => findPart(game.stage, `skillGroup.${place}.cell.lockImg`));
  expect(shades.map((shade) => !!shade)).toEqual([false, true]);
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  game.tap('skillGroup.1');
  await game.advance(100);
  expect(textOf(game, 'gradeTxt')).toBe(Language.getString('immstar1', 8));
});

it('says what a star lacks, and where there is more of it', async () => {
  const game = await startGame({ startAs: { chapter: 30 } });
  const lacking = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  await showStars(game);
  // Empties the log in place, so that the check below sees only what the tap sends.
  game.sent.length = 0;
  expect(RedPointUtils.checkSkinUpgrade(PET, null, true)).toBe(false);
  game.tap('upstarBtn');
  // The bag holds none of the pet tokens, so the alert names the token of the skin in use and the
  // one piece that is lacking, and no message goes out.
  expect([lacking.mock.calls, game.sent]).toEqual([
    [[tokenOf(PET, App.imm.getImmInfoByType(PET)!.use), 1]],
    [],
  ]);
});

it('shows a companion to the world under the name that it has', async () => {
  const game = await startGame({ startAs: { chapter: 30 } });
  // Names are kept under the type and the skin joined by an underscore, here skin 1 of the pets.
  App.imm._immRenameDict[`${PET}_1`] = 'Sir_Fox';
  await showStars(game);
  await game.advance(100);
  game.tap('itemList.1');
  game.sent.length = 0;
  game.tap('showBtn');
  // Takes the first message after the log was emptied, split into its id and its first argument.
  const [[id, item]] = game.sent;
  expect(id).toBe(Chat.sendItemShow);
  expect(JSON.stringify(item)).toContain('Sir_Fox');
});

it('opens on a new companion, welcomes it, and lets another one follow', async () => {
  const game = await startGame({ startAs: { chapter: 14 } });
  await own(game, PET, 3, 1);
  // True while the rabbit's token lies unspent; at the end of the test, with the rabbit activated,
  // the same check is false.
  expect(RedPointUtils.checkPetSkinCanActivate()).toBe(true);
  await showSkins(game, PET);
  expect([textOf(game, 'sceneView.nameLab'), labelOf(game, 'starBtn')]).toEqual(['Snow Rabbit', 'Activate']);
  game.tap('starBtn');
  await game.until(() => stars(PET, 3) === 1, 'the rabbit');
  await game.advance(100);
  expect(App.activateTip.nameLab.text).toBe('Snow Rabbit');
  App.activateTip.removeFromParent();
  // Just after its activation the rabbit offers no `doBtn`, while the fox, opened next, does and
  // comes into use by it.
  expect([labelOf(game, 'starBtn'), findPart(game.stage, 'doBtn')]).toEqual(['Star Up', undefined]);
  await showSkins(game, PET, 1);
  game.tap('doBtn');
  await game.until(() => App.imm.getImmInfoByType(PET)?.use === 1, 'the fox');
  expect(RedPointUtils.checkPetSkinCanActivate()).toBe(false);
});

it('lets some partners come to players of a certain rank only', async () => {
  const game = await startGame({ startAs: { chapter: 14 } });
  const LOTUS = 6;
  await own(game, PARTNER, LOTUS, 1);
  await showSkins(game, PARTNER, LOTUS);
  game.sent.length = 0;
  game.tap('starBtn');
  // The token is in the bag, so it is the rank alone that holds the tap back: the label says why
  // and nothing is sent.
  expect([textOf(game, 'conLab'), game.sent]).toEqual(['Can be activated from rebirth 12 on', []]);
  expect(RedPointUtils.checkSkinCanActiate()).toBe(false);
  // Nothing but the rank changes between the two checks, which shows that 12 itself is enough.
  App.player.revolveLifeInfo.grade = 12;
  expect(RedPointUtils.checkSkinCanActiate()).toBe(true);
});

it('leads from a partner who is won by her study to that study', async () => {
  const game = await startGame({ startAs: { chapter: 50 } });
  await game.open(UIConst.IMM_FERE);
  await showSkins(game, PARTNER, 501);
  expect(labelOf(game, 'doBtn')).toBe('Study');
  await game.press('doBtn');
  // This partner has no `starBtn`: the study is the way to her, and the press has opened it.
  expect([App.ui.hasUI(UIConst.IMM_BATTLE), findPart(game.stage, 'starBtn')]).toEqual([true, undefined]);
  expect(textOf(game, 'sceneView.nameLab')).toBe('Iron Orchid');
});

test.each([
  [PET, 30, ['Pets', 'Evolved', 'God Pets']],
  [PET, 5, []],
  [PARTNER, 30, ['Partner', 'Battle Partners']],
  [FIRE, 30, []],
  [ZEDLING, 30, []],
])('companions of type %i at level %i have the pages %j', async (type, level, pages) => {
  const game = await startGame({ startAs: { chapter: 30 } });
  const line = lineOf(game.player, type);
  // The level goes both into the player's line and into the record that `App.imm` holds, so the
  // two agree when the popup opens.
  line.grade = App.imm.getImmInfoByType(type)!.grade = level;
  await showSkins(game, type);
  // A page button that isn't on the stage adds nothing to the list, so an empty list means that no
  // tabs are shown.
  const labels = [1, 2, 3].flatMap((page) => labelOf(game, `pageBtn${page}`) ?? []);
  expect(labels).toEqual(pages);
});

it('goes on to what all skins of a family can do, page by page', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await own(game, PET, 601, 1);
  await showSkins(game, PET, 1);
  game.tap('pageBtn3');
  expect(textOf(game, 'sceneView.nameLab')).toBe('Azure Dragon');
  // Turning the page has spent nothing: the token goes only with the tap on `starBtn`.
  expect(held(game.player, tokenOf(PET, 601))).toBe(1);
  game.tap('starBtn');
  await game.until(() => stars(PET, 601) > 0, 'the dragon');
  expect(game.warnings).toEqual([]);
});
