/*
 * Plays casting and the souls through a started game, from the taps on the screen to the record
 * and the bag that come back. Each test first sets the grades with castAll and the goods with own,
 * because a new player already holds stones and breaths. Changes reach the client only as the game
 * advances, hence the waits between a step and its check.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { hasDot } from '#guide/tasks/litThings';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { forge } from '../core/sample/forge.ts';
import { SLOTS } from '../core/slots.ts';
import { LUCK_STONES, SOUL_POINTS, SOUL_STONES } from './casting.ts';
import { canCast } from './rules.ts';

const CASTING = 4;
const { LANG_HUN, HU_HUN, ZHU_STORE, THREE_SOUL_ID } = StaticData;
const [SLOT] = SLOTS;

const caster = (rebirth = 6) => startGame({ startAs: { chapter: 200, level: 200, rebirth } });

/**
 * Sets a count exactly: whatever is held is paid away first, so what the player started with can't
 * blur the sums.
 */
async function own(game: TestGame, tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

/**
 * Grades and points have to agree, so the points follow the same formula as pointsFor: grade 20
 * stands for 20 * 39 = 780. The keys of the slots begin after 2000, which makes the points of the
 * first one gp_1.
 */
const castAll = (game: TestGame, grade: number) =>
  forge.change(game.player, {
    soulInfo: Object.fromEntries(
      SLOTS.flatMap((slot) => [
        [slot, grade],
        [`gp_${slot - 2000}`, grade * (grade + 19)],
      ]),
    ),
  });

test('a soul stone brings points, and luck stones the rest of the grade', async () => {
  const game = await caster();
  castAll(game, 20);
  // Better luck stones would fill the gap that the pebbles leave, and the tap that must fail would
  // go through.
  for (const tid of [HU_HUN, StaticData.LONG_HUN, StaticData.JI_STORE, StaticData.JUE_STORE])
    await own(game, tid, 0);
  await own(game, LANG_HUN, 2);
  await own(game, ZHU_STORE, 3);
  await game.open(UIConst.STORE, CASTING);
  const points = () => App.store.soulInfo.gp_1;
  const before = points();
  game.tap('buildBtn');
  await game.advance(200);
  const won = points() - before;
  expect(won).toBeGreaterThanOrEqual(8);
  expect(won).toBeLessThanOrEqual(12);
  expect(App.store.soulInfo[SLOT]).toBe(20);

  // 60 points lead to the next grade, and each pebble is worth 5.
  game.sent.length = 0;
  game.tap('rebuildBtn');
  await game.advance(200);
  // After 8 to 12 points, 48 to 52 are still missing. That takes 10 or 11 pebbles, and only 3 are
  // there, so nothing may be sent.
  expect(game.sent).toEqual([]);
  await own(game, ZHU_STORE, 30);
  game.tap('rebuildBtn');
  await game.advance(200);
  expect(App.store.soulInfo[SLOT]).toBe(21);
  expect(App.goods.getGoodsCount(ZHU_STORE)).toBe(30 - Math.ceil((60 - won) / 5));
  expect(App.goods.getGoodsCount(LANG_HUN)).toBe(0);
});

test('what is put together is worth more than what it is made of', async () => {
  await startGame();
  const weights = parseNotation(TemplateManager.getConfigValue(ConfigConst.EQUIP_CASTING_LUCK), 'numbers');
  // Least and most are added up, which gives 20, 100 and 500. This is twice the mean, and does no
  // harm as long as soul stones are compared with each other.
  const worth = new Map<number, number>([
    ...SOUL_STONES.map((stone, kind) => [stone, SOUL_POINTS[kind][0] + SOUL_POINTS[kind][1]] as const),
    ...LUCK_STONES.map((stone, kind) => [stone, weights[kind]] as const),
  ]);
  const made = App.compose.getComposeByType(1).filter(({ nmat }) => worth.has(nmat));
  // Of the six stones, the plainest of either kind are not put together from others.
  expect(made).toHaveLength(4);
  for (const { nmat, mat1 = 0, ct1 = 0 } of made)
    expect(worth.get(nmat)).toBeGreaterThan(ct1 * (worth.get(mat1) ?? 0));
});

test('the lowest slot says how much of a soul can be taken', async () => {
  const game = await caster();
  forge.change(game.player, { soulItem: { 1: 38 } });
  castAll(game, 4);
  await own(game, THREE_SOUL_ID[0], 10);
  // The first meal needs grade 5 in the lowest slot, so grade 4 keeps the soul shut although ten
  // breaths are held.
  expect(RedPointUtils.checkSoulRedPoint(1)).toBe(false);
  castAll(game, 25);
  await game.advance(100);
  expect(RedPointUtils.checkSoulRedPoint(1)).toBe(true);
  await game.open(UIConst.STORE, CASTING);
  await game.advance(100);
  game.tap('soulList.0');
  await game.advance(100);
  game.tap('useAllBtn');
  await game.advance(200);
  // Grade 25 lies between the meals of 20 and 40, and the one at 20 allows 40. From 38 that leaves
  // room for two, so 8 of the 10 breaths remain.
  expect(App.store.soulItem[1]).toBe(40);
  expect(App.goods.getGoodsCount(THREE_SOUL_ID[0])).toBe(8);
  expect(RedPointUtils.checkSoulRedPoint(1)).toBe(false);
});

test('dots lead through all slots, so that the souls beside them open', async () => {
  const game = await caster();
  castAll(game, 4);
  for (const tid of [...SOUL_STONES, ...LUCK_STONES, ...THREE_SOUL_ID]) await own(game, tid, 0);
  await own(game, THREE_SOUL_ID[0], 1);
  // Three or four lead each slot on.
  await own(game, LANG_HUN, 45);
  await game.open(UIConst.STORE, CASTING);
  // From 92 points to the 120 of grade 5 a slot lacks 28, so ten slots use up 40 stones at most.
  // Each tap takes a stone, which is why both loops come to an end.
  for (let slot = SLOTS.findIndex(canCast); slot >= 0; slot = SLOTS.findIndex(canCast)) {
    game.tap(`slotList.${slot}`);
    await game.advance(500);
    for (; hasDot(game.part('buildBtn')!); await game.advance(500)) game.tap('buildBtn');
  }
  expect(RedPointUtils.checkSoulRedPoint(1)).toBe(true);
});

test('casting waits for the peak at its normal end', async () => {
  const game = await caster(MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL);
  castAll(game, MaxLevel.CASTATTR_NORMAL_LEVEL);
  await own(game, LANG_HUN, 5);
  await game.open(UIConst.STORE, CASTING);
  game.sent.length = 0;
  game.tap('buildBtn');
  expect(game.sent).toEqual([]);
  const [next, waits] = ['nextLab', 'topLab'].map((name) => game.textOf(`nowNext.${name}`));
  expect([next, waits]).toEqual(['', Language.getString('528')]);
  // The point for casting lights for souls too, so the breaths have to go before it can speak for
  // the slots alone.
  for (const tid of THREE_SOUL_ID) await own(game, tid, 0);
  expect(RedPointUtils.checkCastSoulRedPoint()).toBe(false);
});

test('the role screen shows the same masters', async () => {
  const game = await caster();
  forge.change(game.player, {
    intensifyMasterPhase: 1,
    intensifyInfo: Object.fromEntries(SLOTS.map((slot) => [slot, 400])),
  });
  await game.open(UIConst.ROLE);
  game.tap('specialEquipArrMortal.0');
  await game.advance(100);
  game.tap('activationBtn');
  await game.advance(100);
  expect(App.store.intensifyMasterPhase).toBe(2);
});
