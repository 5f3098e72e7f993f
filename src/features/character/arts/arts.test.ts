/*
 * Plays the great arts through a started game: taps and messages go in, and the tests compare the
 * requests sent, the client's records, the red dots and what the pages draw. Goods for a case are
 * handed over at the start, so each test holds just what its steps can spend. Some tests go
 * through the server and wait for its answer; others feed messages straight to the client, which
 * changes what the client knows but not the server's record. Waiting with until after a tap
 * matters, because the result arrives later than the tap.
 */
import { expect, test, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { raiseState } from '#core/growth/raiseState';
import { GuideConst } from '#core/tables/GuideConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { DisplayObject, Image } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { MainToolBar } from '#hud/main/MainToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import type { MapData } from '#scene/MapData';
import { regainedBy } from '#server/core/mapFighters';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { bigSkillScrolls, FIRST_BIG_SKILL } from '../skills/sample/greater.ts';
import type { ArtPage } from './ArtPage.ts';
import { ArtOp, artPills, Pill } from './arts.ts';
import type { BigSkillCultivateView } from './BigSkillCultivateView.ts';
import type { BigSkillFrame } from './BigSkillFrame.ts';
import type { BigSkillUpStarView } from './BigSkillUpStarView.ts';
import type { BigSkillView } from './BigSkillView.ts';
import { ESSENCE, shards } from './sample.ts';

const { SkillMsgProxy: Ask } = Outgoing;
const { SkillMsgProxy: In } = Incoming;
const { TID_GOODS_302801602: GIFT_PILL } = StaticData;
const [first, second] = bigSkillScrolls;

/**
 * Takes the frame that is already open, so that a test can move from tab to tab in one game. It
 * waits until the tab has changed and its view is there, since views are loaded on demand. The
 * cast is not checked at run time: the caller has to name the page type that belongs to the tab
 * number.
 */
async function openPage<Page extends ArtPage>(game: TestGame, tab: number): Promise<Page> {
  const frame = (App.ui.getUIById('BigSkillFrame') ?? (await game.open('BigSkillFrame'))) as BigSkillFrame;
  frame.showTab(tab);
  await game.advance(300);
  return game.until(() => (frame.tabIndex === tab ? (frame.currView as Page | null) : null), 'the page');
}

test('activates an art by its scroll, and sends it into the fight', async () => {
  const game = await startGame({ startAs: { goods: `${second.tid}x1` } });
  const page = await openPage<BigSkillView>(game, 0);
  expect(page.selectedtemp?.name).toBe(second.name);
  expect(RedPointUtils.checkBigSkillRedPoint()).toBe(true);
  // Emptied in place, so that the list compared below starts with the first tap.
  game.sent.length = 0;
  game.tap(page.gotoFight);
  await game.until(() => App.skill.getStauasBySubType(second.skill) === 1, 'the art');
  expect(RedPointUtils.checkBigSkillRedPoint()).toBe(false);
  expect(App.skill.bigSkillStarDic[second.skill]).toBe(1);
  // The same button as before: once the art is known, it asks for deployment instead of
  // activation.
  game.tap(page.gotoFight);
  await game.until(() => App.skill.getCurrentGoFightTemp()?.name === second.name, 'the change');
  expect(game.sent).toEqual([
    [Ask.message31071, ArtOp.ACTIVATE, second.skill],
    [Ask.message31071, ArtOp.DEPLOY, second.skill],
  ]);
  // The first art has left the fight and now reads 1, as the second did between its activation and
  // its deployment.
  expect(App.skill.getStauasBySubType(first.skill)).toBe(1);
  const fighting = Object.values(PlayerSKillAI.instance.skillDict).filter(({ isMapSkill }) => isMapSkill);
  expect(fighting.map(({ id }) => id)).toEqual([second.skill]);
  // It gives back a quarter of what its caster lacks, and only while it fights.
  expect([first, second].map(({ skill }) => regainedBy(game.player, skill, 1000))).toEqual([0, 250]);
  expect(game.warnings).toEqual([]);
});

test('cultivates as far as the essence goes, and raises the orbs one by one', async () => {
  const game = await startGame({ startAs: { goods: `${ESSENCE}x40|${shards[1]}x1` } });
  const page = await openPage<BigSkillCultivateView>(game, 1);
  // Read before anything is raised, to compare with the sum after the orb.
  const { hp } = App.player.playerAttrsInfo;
  game.tap(page.cultivateBtn);
  await game.until(() => App.skill.bigSkillCultivateGp[FIRST_BIG_SKILL] > 0, 'the first points');
  game.tap(page.oneKeycultivateBtn);
  await game.until(() => !App.goods.getGoodsCount(ESSENCE), 'the last essence');
  // Forty essences bring at least one point each, and grade 5 stands at 5 * (5 + 3) = 40 points,
  // so even the poorest luck passes grade 4.
  expect(App.skill.bigSkillCultivateDic[FIRST_BIG_SKILL]).toBeGreaterThan(4);
  expect(page.oneKeycultivateBtn.icon).toBeNull();

  // The one shard in the bag is that of the second orb, so the other two buttons stay without a
  // mark.
  expect([page.goodsBtn1, page.goodsBtn2, page.goodsBtn3].map(({ icon }) => !!icon)).toEqual([
    false,
    true,
    false,
  ]);
  game.tap(page.goodsBtn2);
  // Sub type 12 is the second orb of the first art: 10 * (0 + 1) + 1 + 1.
  await game.until(() => App.skill.bigSkillballDic[12] === 1, 'the orb');
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  // Essence and shard are both spent by now, so neither half of the rule can hold.
  expect(RedPointUtils.checkBigSkillCultivateRedPoint()).toBe(false);
});

test('tells whoever would deepen an art that waits to be learnt', async () => {
  // The scroll would pay for a star and the essence for cultivation, so the missing activation is
  // what refuses both.
  const game = await startGame({ startAs: { goods: `${second.tid}x1|${ESSENCE}x9` } });
  const notices = vi.spyOn(App.msgtip, 'show');
  for (const [tab, button] of [
    [1, 'cultivateBtn'],
    [2, 'upStarBtn'],
  ] as const) {
    const page = await openPage<ArtPage>(game, tab);
    page.itemList.selectedIndex = 1;
    await game.advance(100);
    await game.press(button);
    // The empty list shows that the client refuses by itself, before any request goes out.
    expect([notices.mock.lastCall?.[0], game.sent]).toEqual(['Learn this art first', []]);
    // Without this, the notice of the first tab could pass for that of the second.
    notices.mockClear();
  }
});

// Each row gives the stars, then how many pictures show the present tier, and that tier. With 11
// stars one picture is of tier 2 and the other nine are still of tier 1; with 20 all ten are of
// tier 2.
test.each([
  [0, [0, 0]],
  [10, [10, 1]],
  [11, [1, 2]],
  [20, [10, 2]],
  [21, [1, 3]],
])('shows %i stars in rows of ten, the present one over the last', async (stars, [lit, tier]) => {
  const game = await startGame();
  game.receive(In.newbigSkillInfo, { [FIRST_BIG_SKILL]: 1 });
  game.receive(In.bigSkillStarInfo, { [FIRST_BIG_SKILL]: stars });
  const page = await openPage<BigSkillUpStarView>(game, 2);
  const pictures = page.starGroup.children.map((star) => (star as Image).source);
  const own = pictures.filter((source) => source === `game_json.big_star_${tier}_png`);
  expect([pictures.length, own.length]).toEqual([10, lit]);
  // Up to ten stars there is no earlier row to show through, so no picture of a lower tier is
  // expected.
  expect(pictures.filter((source) => source === `game_json.big_star_${tier - 1}_png`)).toHaveLength(
    tier > 1 ? 10 - lit : 0,
  );
});

test('takes more pills with every ten stars', async () => {
  const game = await startGame({ startAs: { goods: `${GIFT_PILL}x30` } });
  // Sets the stars on the client alone and reads the limit that follows from them. The limit
  // counts the stars of all arts together, and here the first art is the one that has any.
  const limit = (stars: number) => {
    game.receive(In.bigSkillStarInfo, { [FIRST_BIG_SKILL]: stars });
    return raiseState(artPills, Pill.APTITUDE).limit;
  };
  expect([limit(9), limit(10), limit(30)]).toEqual([10, 20, 40]);
  // Back to the single star that the server's record holds, so that both sides agree on a limit of
  // 10.
  limit(1);
  App.socket.sendArgs(Ask.message31071, ArtOp.PILLS, Pill.APTITUDE, 30);
  // Thirty are asked for, ten are allowed, so twenty stay in the bag.
  await game.until(() => App.goods.getGoodsCount(GIFT_PILL) === 20, 'the pills');
  // Pills are left, but the limit is reached, and that alone keeps the dot away.
  expect(RedPointUtils.checkBigSkillSoul2RedPoint()).toBe(false);
});

test('teaches to activate the art that waits', async () => {
  const game = await startGame({ startAs: { chapter: 7, goods: `${second.tid}x1` } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  // The tasks at hand are reported as done along with the new lesson, so that none of them
  // competes for the arrow.
  game.receive(4, { turnup: [...done, { tid: lessonTask.bigSkills, pro: 1, isComp: 0 }] });
  // Looked up anew at each call, as the target changes with every step.
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject;
  await game.advance(500);
  expect(App.guide.currNovice?.tid).toBe(GuideConst.ID_BIG_SKILLS);
  expect(pointed()).toBe(MainToolBar.instance.roleBtn);
  const seen: string[] = [];
  // Each round taps what the arrow shows and notes where it goes next. The list therefore lacks
  // the first target, and its last entry, closeBtn, is pointed at but not tapped here.
  for (let step = 0; step < 3; step++) {
    const last = pointed();
    game.tap(last);
    await game.until(() => pointed() && pointed() !== last, 'the next arrow');
    seen.push(pointed().name);
  }
  expect(seen).toEqual(['bigSkillBtn', 'openBtn', 'closeBtn']);
  await game.until(() => App.skill.getStauasBySubType(second.skill), 'the art');
  expect([findPart(game.stage, 'openBtn'), findPart(game.stage, 'gotoFight')?.visible]).toEqual([
    undefined,
    true,
  ]);
  expect(App.ui.getUIById(UIConst.ROLE)).toBeFalsy();
});
