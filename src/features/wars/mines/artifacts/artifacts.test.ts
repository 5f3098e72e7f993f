/*
 * Plays one artifact from loose pieces to a taught skill through the real screen, then summons in
 * the attic. Each step presses a button and checks both the message sent and the state that comes
 * back, so the steps build on each other and cannot be reordered.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import { ArtifactOp } from '../protocol.ts';
import { artifactPieces } from './sample.ts';

const { message31041: ask } = Outgoing.DragonMsgProxy;
const {
  DRAGON_GSYB: INGOTS,
  DRAGON_YGJH: ESSENCE,
  DRAGON_ARTIFACT_TYPE_1: SHARED,
  CROSS_CRAFT_OPEN_CHAPTER,
} = StaticData;
const [SLIPPER, TEAPOT] = [1, 2];
/**
 * Pieces are numbered through all artifacts: the slice from 3 to 6 belongs to the second one, and
 * the messages below name its pieces 4, 5 and 6.
 */
const PIECES = 3;

test('an artifact is put together, fed and taught; the attic has its pieces', async () => {
  const game = await startGame({ startAs: { chapter: CROSS_CRAFT_OPEN_CHAPTER } });
  const { dragon } = App;
  const calls = () => RedPointUtils.checkArtifactsItemRed(134, SHARED);
  // Sets the goods and pieces to none, so the red point starts out unlit.
  for (const tid of [INGOTS, ESSENCE, ...artifactPieces.map((piece) => piece.tid)]) await game.hold(tid, 0);
  expect([
    calls(),
    dragon._artifactsInfoDict[SLIPPER]?.advan,
    dragon._artifactsInfoDict[TEAPOT]?.advan,
  ]).toEqual([false, 1, 0]);
  // Kept from before any piece is fitted, to show at the end that the power has grown.
  const { cap } = attributesOf(game.player);

  // The first piece calls, and the last one makes it whole.
  for (const { tid } of artifactPieces.slice(PIECES, 2 * PIECES)) await game.hold(tid, 1);
  expect(calls()).toBe(true);
  await game.open(UIConst.DRAGON_CRAFT, 1);
  await game.advance(300);
  for (let piece = 0; piece < PIECES; piece++) {
    // Checked before each piece is fitted: even with two of the three in, the artifact itself is
    // not ready.
    expect(RedPointUtils.checkArtifactsAdvanRed(TEAPOT, true)).toBe(false);
    await game.press(`pieceList.${piece}`);
    await game.press('upgradeBtn');
    expect(game.sent).toEqual([[ask, ArtifactOp.ITEM, PIECES + piece + 1]]);
    await game.press('closeBtn');
  }
  await game.press('activateBtn');
  expect([game.sent, dragon._artifactsInfoDict[TEAPOT]?.advan]).toEqual([
    [[ask, ArtifactOp.ACTIVATE, TEAPOT]],
    1,
  ]);
  await game.press('advanBtn');
  expect([game.sent, dragon._artifactsInfoDict[TEAPOT]?.skillLv, calls()]).toEqual([
    [[ask, ArtifactOp.ADVANCE, TEAPOT]],
    1,
    false,
  ]);
  expect(attributesOf(game.player).critplusfere).toBe(2);

  // Each essence brings 10 points. One is spent by the single feeding, which leaves 12, and the
  // rest goes at once: 13 * 10 = 130 points, enough for grade 3.
  await game.hold(ESSENCE, 13);
  await game.press('singUpBtn');
  expect([game.sent, held(game.player, ESSENCE)]).toEqual([[[ask, ArtifactOp.RAISE, TEAPOT]], 12]);
  await game.press('autoUpBtn');
  expect(game.sent[0]).toEqual([ask, ArtifactOp.RAISE_ALL, TEAPOT]);
  expect([held(game.player, ESSENCE), dragon._artifactsInfoDict[TEAPOT]]).toMatchObject([
    0,
    { grade: 3, gp: 130 },
  ]);
  expect(attributesOf(game.player).cap).toBeGreaterThan(cap);

  await game.press('summonBtn');
  // Exactly the price of ten draws, so none are left afterwards.
  await game.hold(INGOTS, 50);
  await game.press('tenBtn.drawBtn');
  expect([game.sent, held(game.player, INGOTS)]).toEqual([[[ask, ArtifactOp.SUMMON, 10]], 0]);
  // Ten cards land one after the other, and the buttons come back once all have been seen.
  await game.advance(1300 + 10 * 100 + 300);
  expect(game.part('cardGroup')?.visible).toBe(true);
  // The group of cards is removed by itself once this time has passed.
  await game.advance(2500);
  expect(game.part('cardGroup')).toBeUndefined();
  await game.hold(StaticData.TID_JADE_ID, 40);
  await game.press('oneGlodBtn.drawBtn');
  // A lesson may have begun meanwhile, whose hand taps, too.
  expect(game.sent[0]).toEqual([ask, ArtifactOp.SUMMON_JADE, 1]);
  expect(game.warnings).toEqual([]);
});
