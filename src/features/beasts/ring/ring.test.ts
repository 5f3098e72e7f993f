/*
 * Plays the cloak ring through a started game, with screens, requests and the records of the world
 * together. The first test is one long path: each step leaves stars, goods or open windows that
 * the next one builds on, so its steps cannot change places. The others start games of their own
 * and feed messages or requests in directly, to check how news, refusals and the grades of a set
 * are handled.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held, pay } from '#server/core/bag';
import { attributesOf, looks } from '#server/core/records';
import { startGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { CloakOp } from './growth.ts';
import { CLOAKS_FROM, cloakTrail, MOTHS, POLISH } from './sample.ts';

ownRows();

const { sendUpgrade, sendStar, sendActivateTotal, sendEat } = Outgoing.LordOfRingMsgProxy;
const [WATCHMAN, BAKER] = [1, 2];
const NIGHT_SHIFT = 1;
/**
 * Cloaks are given to a grown player only from sets whose chapter is below his own. At exactly
 * CLOAKS_FROM that is none, so the tests begin without a cloak.
 */
const startAs = { chapter: CLOAKS_FROM, vip: 7 };

test('a cloak is found, worn, starred and fed, and its set rises with it', async () => {
  const game = await startGame({ startAs });
  const { lordOfRingManager: ring } = App;
  const { lordOfRingTogRedPoint: calls } = RedPointUtils;
  /** Takes away what has been found on the road meanwhile. */
  const clearUp = () => {
    // Pays back whatever is held of each, so that red points and drops from the road cannot
    // disturb the counts that follow.
    for (const tid of [...cloakTrail.map((cloak) => cloak.tid), POLISH, MOTHS])
      pay(game.player, { tid, count: held(game.player, tid) });
    return game.advance(100);
  };
  // Without goods nothing can be raised, which gives the red point a known start.
  await clearUp();
  expect(calls()).toBe(false);
  await game.open(UIConst.ROLE);
  App.ui.open('LordOfRingTab');
  await game.until(() => App.ui.hasUI('LordOfRingFrame') && game.part('upStarBtn'), 'the cloaks');
  await game.advance(300);

  // Where it comes from is shown to whoever lacks it.
  const sources = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  await game.press('upStarBtn');
  expect([game.sent, sources.mock.lastCall]).toEqual([[], [cloakTrail[0].tid]]);
  // Three pieces are enough for two stars: one for the first, two for the second further down.
  await game.hold(cloakTrail[0].tid, 3);
  expect(calls()).toBe(true);
  const tip = vi.spyOn(App.activateTip, 'show');
  const { hp } = attributesOf(game.player);
  await game.press('upStarBtn');
  // The list names only what the last press has sent. The request for wearing, made in between, is
  // likewise missing from the next list of stars.
  expect([game.sent, ring.getPartLv(WATCHMAN)]).toEqual([[[sendStar, CloakOp.STAR, WATCHMAN]], 1]);
  expect(tip).toHaveBeenCalledWith(233, 'Watchman’s Cloak', expect.any(Number), 'cape_watchman', 'cloak');
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  await game.press('wearBtn');
  expect([App.playerVo.ring, looks(game.player).ring]).toEqual(['cape_watchman', 'cape_watchman']);
  expect(game.part('wearBtn')).toBeUndefined();

  // Two more pieces make the second star.
  await game.press('upStarBtn');
  await game.press('upgradeBtn');
  expect([game.sent, ring.getPartLv(WATCHMAN)]).toEqual([[[sendStar, CloakOp.STAR, WATCHMAN]], 2]);
  await game.press('closeBtn');

  await game.hold(MOTHS, 30);
  await game.press('eatBtn');
  // Of 30 moths the cloak takes 20 in one request. The red point is then off although ten moths
  // are left.
  expect([game.sent, ring.getHaveEatCount(WATCHMAN)]).toEqual([[[sendEat, 1, WATCHMAN, 20]], 20]);
  expect(RedPointUtils.lordOfEatRedPoint(WATCHMAN)).toBe(false);
  await game.hold(MOTHS, 0);

  await game.hold(POLISH, 10);
  await game.press('upgBtn');
  expect([game.sent, ring.getUpgLv()]).toEqual([[[sendUpgrade, 3, 1]], 3]);

  // The set asks for two cloaks. Until then it tells what it will give.
  expect(RedPointUtils.lordOfSkillActivate(NIGHT_SHIFT)).toBe(false);
  await game.press('skillCmp');
  expect([game.sent, !!game.part('phaseList')]).toEqual([[], true]);
  await game.press('closeBtn');
  // The second cloak of the trail is the baker's, number 2, and stands at place 1 of the list,
  // which counts from 0.
  await game.hold(cloakTrail[1].tid, 1);
  await game.press('partList.1');
  await game.press('upStarBtn');
  // Two cloaks with a star meet the first grade, which asks for 2. The second asks for 3, so 1 is
  // the highest on offer.
  expect([ring.getHaveActivate(NIGHT_SHIFT), ring.showCanTotalLv(NIGHT_SHIFT)]).toEqual([2, 1]);
  await game.press('skillCmp');
  expect([game.sent, ring.getTotalData(NIGHT_SHIFT)]).toEqual([[[sendActivateTotal, 1, NIGHT_SHIFT]], 1]);
  // What it gives now is shown at once.
  expect(game.textOf('phaseList.0.needLab')).toBe(Language.getString('store081'));
  await game.press('closeBtn');
  await clearUp();
  // The 3 fits the stars, two on the watchman's cloak and one on the baker's, while only two
  // cloaks are owned.
  expect([calls(), ring.getTotalPartsNum()]).toEqual([false, 3]);

  // The player goes on where the way began.
  await game.press('closeBtn');
  await game.until(() => App.ui.hasUI(UIConst.ROLE), 'the role screen');
  expect(game.warnings).toEqual([]);
});

test('news of a cloak says nothing else, and what a message leaves out stays', async () => {
  const game = await startGame({ startAs });
  const { lordOfRingManager: ring } = App;
  const tip = vi.spyOn(App.activateTip, 'show').mockImplementation(() => {});
  // A message with an a_ key only announces: the 3 beside it is not taken over as a star, and two
  // such keys bring one tip. Cloak 7 is the third of the second set, 4 + 3.
  game.receive(1112, { 7: 3, a_7: 1, a_8: 1 });
  expect([tip.mock.calls.length, tip.mock.calls[0][1], ring.getPartLv(7)]).toEqual([1, 'Storm Lining', 0]);
  game.receive(1112, { 7: 3, gat_7: 12 });
  // Names cloak 8 alone. The stars and the 12 moths of cloak 7 have to outlast it.
  game.receive(1112, { 8: 1 });
  expect([ring.getPartLv(7), ring.getHaveEatCount(7), ring.getTotalEatCount()]).toEqual([3, 12, 12]);
  expect(tip).toHaveBeenCalledOnce();
});

test('nobody wears what they do not have', async () => {
  const game = await startGame({ startAs });
  const tips = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  // Sent straight through the socket, past the screen, so it is the world that has to refuse.
  App.socket.sendArgs(sendStar, CloakOp.WEAR, BAKER);
  await game.advance(100);
  expect([App.playerVo.ring, tips.mock.lastCall?.[0]]).toEqual(['', Language.getString('public010')]);
});

test('no set skips a grade, and a hidden one never calls', async () => {
  const game = await startGame({ startAs: { ...startAs, cloaks: 1 } });
  const { lordOfRingManager: ring } = App;
  const second = ring.getSkillTemp(NIGHT_SHIFT, 2);
  const first = ring.getSkillTemp(NIGHT_SHIFT, 1);
  // Three cloaks of the first set with one star each, just what its second grade asks for.
  game.receive(1112, { 1: 1, 2: 1, 3: 1 });
  expect(ring.showCanTotalLv(NIGHT_SHIFT)).toBe(2);
  // The row is changed in place, so the manager meets the new number at once: with 9 asked for,
  // three cloaks reach only the first grade.
  Object.assign(second ?? {}, { p1: 9 });
  expect(ring.showCanTotalLv(NIGHT_SHIFT)).toBe(1);
  expect(RedPointUtils.lordOfTotalRedPoint(NIGHT_SHIFT)).toBe(true);
  // The mark on the first grade silences the whole set, even though a grade is still waiting to be
  // taken.
  Object.assign(first ?? {}, { hide: 1 });
  expect(RedPointUtils.lordOfTotalRedPoint(NIGHT_SHIFT)).toBe(false);
});
