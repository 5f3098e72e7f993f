/*
 * Plays the hallows through a started game: buttons are pressed, and then the messages sent, the
 * player's records and the texts on the page are compared. The first test follows one hallow from
 * its lights to its sixth level, and each step builds on the state the last one left. The other
 * two go past the buttons, one with requests that must be refused, one with messages as the server
 * would send them.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import { HallowOp, hallowLights, hallows, lightsOf } from './growth.ts';
import { HALLOWS_FROM, hallowTrail, INCENSE } from './sample.ts';

const { requestPartData, requestHallowData, requesetSkillData } = Outgoing.HallowsMsgProxy;
const [BELL, MIRROR] = [1, 2];
/**
 * In the order of a hallow's lights: above, below, left, right. The loop pairs both lists by
 * place.
 */
const DISHES = ['topItem', 'bottomItem', 'leftItem', 'rightItem'];

test('a hallow wakes in the light of four, teaches its skill, and rises by what it is given', async () => {
  // Chapter 72 is not yet beyond the first hallow's own chapter, so nothing is lit or awake at the
  // start.
  const game = await startGame({ startAs: { chapter: HALLOWS_FROM } });
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const { checkHallowsTogBtn: calls } = RedPointUtils;
  // What the first bosses have left.
  for (const tid of [INCENSE, ...hallowTrail.map((light) => light.tid)]) await game.hold(tid, 0);
  expect(calls()).toBe(false);
  await game.open('HallowsFrame');
  await game.advance(300);
  await game.press('activateBtn');
  // Without its lights a hallow sends nothing at all, and the player gets a single tip.
  expect([game.sent, tips]).toEqual([[], [Language.getString('hallows_asleep')]]);

  for (const [place, light] of lightsOf(BELL).entries()) {
    // Lights are numbered from 1 and the trail is counted from 0, hence the - 1.
    await game.hold(hallowTrail[light - 1].tid, 1);
    expect(calls()).toBe(true);
    await game.press(DISHES[place]);
    await game.press('upgradeBtn');
    // The list holds the newest message alone, though others went out in earlier rounds.
    expect(game.sent).toEqual([[requestPartData, 1, light]]);
    await game.press('closeBtn');
    expect(game.textOf('remainNum')).toBe(`Lights ${place + 1}/4`);
  }

  // Read after the lights are lit and before the hallow wakes, so that the gain measured at the
  // end leaves out the lights.
  const { hp, cap } = attributesOf(game.player);
  await game.press('activateBtn');
  expect(game.sent).toEqual([[requestHallowData, HallowOp.WAKE, BELL]]);
  expect([App.hallows.getIsCultivate(BELL), game.part('activateBtn')]).toEqual([true, undefined]);
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);
  await game.press('skillBtn');
  // One that sleeps says what it will give.
  expect(game.textOf('currAttrLab')).toMatch(/^Dodge \+6\n/);
  await game.press('upBtn');
  expect([game.sent, App.hallows.getSkillLevel(BELL)]).toEqual([[[requesetSkillData, 1, BELL]], 1]);
  await game.press('closeBtn');
  expect([calls(), game.textOf('skillInfoLabel')]).toEqual([false, 'Dodge +12']);

  await game.hold(INCENSE, 30);
  await game.press('singUpBtn');
  // One piece of the 30 is fed here, and the other 29 go with the next button.
  expect([game.sent, App.goods.getGoodsCountByGoodsId(INCENSE)]).toEqual([
    [[requestHallowData, HallowOp.FEED, BELL]],
    29,
  ]);
  await game.press('autoUpBtn');
  expect(game.sent).toEqual([[requestHallowData, HallowOp.FEED_ALL, BELL]]);
  expect([App.goods.getGoodsCountByGoodsId(INCENSE), App.hallows.getSelfLevel(BELL)]).toEqual([0, 6]);
  // What the page shows is what the player has got.
  const gained = attributesOf(game.player).cap - cap;
  // The page counts the lights in and `gained` does not, so the difference has to be just what the
  // lights gave.
  expect(App.hallows.powerOf(BELL) - gained).toBe(lightsPower());
  expect(game.warnings).toEqual([]);
});

/** What its lights gave before it woke. */
const lightsPower = () =>
  lightsOf(BELL).reduce((sum, light) => sum + Number(hallowLights.attributes?.(light, 1)?.p1), 0);

test('nobody is fed who sleeps', async () => {
  // Gives five of each light and 20 * 5 = 100 incense. The requests thus do not fail for want of
  // goods: the lights are held, but none is lit.
  const game = await startGame({ startAs: { chapter: HALLOWS_FROM, lights: 5 } });
  App.socket.sendArgs(requestHallowData, HallowOp.FEED_ALL, MIRROR);
  App.socket.sendArgs(requestHallowData, HallowOp.WAKE, MIRROR);
  await game.advance(100);
  expect(App.hallows.getSelfLevel(MIRROR)).toBe(0);
});

test('a message holds all there is, and the last level fills the bar', async () => {
  const game = await startGame({ startAs: { chapter: HALLOWS_FROM } });
  game.receive(1063, { 1: 4, 2: 4, 3: 4, 4: 4 });
  // Leaves out lights 2 to 4, which therefore fall back to 0 instead of keeping their 4.
  game.receive(1063, { 1: 5 });
  expect([1, 2].map((light) => App.hallows.getSubPartLevel(light))).toEqual([5, 0]);
  game.receive(1062, { [BELL]: hallows.top(BELL) });
  await game.open('HallowsFrame');
  await game.advance(300);
  expect([game.part('autoUpBtn'), game.part('singUpBtn')]).toEqual([undefined, undefined]);
  expect(RedPointUtils.checkUpgradeRed(BELL)).toBe(false);
});
