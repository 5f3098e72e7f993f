/*
 * Plays the beasts through a started game, with presses on the real view and answers from the
 * game's server side. The cases cover the split of a total into level and star, feeding up to a
 * new shape and its skill, waiting for a VIP grade, the top, and showing a beast in the chat. Each
 * test starts a game of its own, so nothing carries over between them.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { ELF_SPIRIT } from '#core/goods/money';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import { animalsExperience } from './beasts.ts';
import { BEASTS_FROM } from './sample.ts';

const { getUpgradeData, getSkillData } = Outgoing.AnimalsMsgProxy;
const { message1100 } = Incoming.AnimalsMsgProxy;
/**
 * The numbers of the beasts; the tests also count on the list showing them in this order, one
 * place lower.
 */
const [CARP, SPARK, FAWN] = [1, 2, 3];
/**
 * The first skill of the carp, as '10000' in the last test bears out. It merely happens to equal
 * STAR_11.
 */
const LEAP = 11;
/**
 * The total with which level 1 begins, and with it the carp's second shape.
 */
const STAR_11 = 11;

// Totals on both sides of a level's edge. A full level keeps its ten stars, so 10 is still level 0
// and only 11 is level 1; a plain division by ten would give [1, 0] for 10.
test.each([
  [0, [0, 0]],
  [1, [0, 1]],
  [10, [0, 10]],
  [11, [1, 1]],
  [20, [1, 10]],
  [21, [2, 1]],
])('a total of %i is told as level and star', async (total, told) => {
  const { levelAndStar } = await import('./beasts.ts');
  expect(levelAndStar(total)).toEqual(told);
});

test('a beast drinks until it takes on its next shape, and learns what that has to teach', async () => {
  const game = await startGame({ startAs: { chapter: BEASTS_FROM } });
  const { checkAnimalsEnterRedPoint: calls } = RedPointUtils;
  const { animalsManager: beasts } = App;
  // Empties the purse first, so that the amounts given below are exact.
  pay(game.player, { tid: ELF_SPIRIT, count: held(game.player, ELF_SPIRIT) });
  // Some spirit, but no star for it
  give(game.player, { tid: ELF_SPIRIT, count: animalsExperience(1) - 1 });
  await game.advance(100);
  expect(calls()).toBe(false);
  // Together with the spirit given before, this makes exactly animalsExperience(STAR_11), so
  // feeding to that star must leave 0.
  give(game.player, { tid: ELF_SPIRIT, count: 1 + animalsExperience(STAR_11) - animalsExperience(1) });
  await game.advance(100);
  expect(calls()).toBe(true);
  await game.open(UIConst.ANIMALS);
  await game.advance(300);
  // Unfed, the carp can't be shown to others, and at its first shape there is nothing to leaf back
  // to.
  expect([game.textOf('nameLab'), game.part('showBtn'), game.part('lastBtn')]).toEqual([
    Language.getString('am_1', 'Pond Carp', 0),
    undefined,
    undefined,
  ]);

  // The next shape is in sight, and no other.
  await game.press('nextBtn');
  expect([game.textOf('lvLimit'), game.part('upgradeBtn'), game.part('nextBtn')]).toEqual([
    Language.getString('am_3', 'Carp of the Gate', 1),
    undefined,
    undefined,
  ]);
  await game.press('lastBtn');

  const { hp } = attributesOf(game.player);
  // Clears what opening the view may have sent, so that the first entry is that of the first
  // press.
  game.sent.length = 0;
  // Bounded at 20 presses, so a beast that stops growing fails the test instead of holding it up
  // for good.
  for (let presses = 0; presses < 20 && beasts.getUpgLv(CARP) < STAR_11; presses++)
    await game.press('upgradeBtn');
  expect(game.sent[0]).toEqual([getUpgradeData, 3, CARP]);
  expect([beasts.getAnimalLvAndStar(CARP), App.playerVo.elf_spirit]).toEqual([[1, 1], 0]);
  // The server side must count the new stars in the player's attributes, not just store them.
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);
  expect(game.textOf('nameLab')).toBe(Language.getString('am_1', 'Leaping Carp', 1));

  // The dot leads to the skill.
  expect([calls(), RedPointUtils.checkAnimalsSkillRedPoint(CARP, LEAP)]).toEqual([true, true]);
  // At level 1 the first skill can be learnt, and its popup holds the button for it.
  await game.press('skillList.0');
  await game.press('upBtn');
  expect(game.sent.at(-1)).toEqual([getSkillData, 1, LEAP]);
  // With the skill learnt and the spirit spent, no reason for a dot remains.
  expect([beasts.getSkillLv(LEAP), calls()]).toEqual([1, false]);
  expect(game.warnings).toEqual([]);
});

test('a beast waits for its VIP grade, and at the top there is nothing left to drink', async () => {
  const game = await startGame({ startAs: { chapter: BEASTS_FROM, vip: 0, elves: 5000 } });
  await game.open(UIConst.ANIMALS);
  await game.advance(300);
  // The list counts from 0, so beast 3 is entry 2.
  await game.press(`itemList.${FAWN - 1}`);
  expect([game.textOf('lvLimit'), game.part('upgradeBtn')]).toEqual([
    Language.getString('am_4', 4),
    undefined,
  ]);
  // Only the spark's keys are sent; the carp's total must still read 0 afterwards.
  game.receive(message1100, { [SPARK]: 60, [`gp_${SPARK}`]: animalsExperience(60) });
  expect([App.animalsManager.getUpgLv(SPARK), App.animalsManager.getUpgLv(CARP)]).toEqual([60, 0]);
  await game.press(`itemList.${SPARK - 1}`);
  // At a total of 60 the sign of the top takes the place of the button and the bar.
  expect([!!game.part('maxLab'), game.part('upgradeBtn'), game.part('upgProgress')]).toEqual([
    true,
    undefined,
    undefined,
  ]);
});

test('a beast is shown to the world as it is', async () => {
  const game = await startGame({ startAs: { chapter: 195 } });
  const { animalsManager: beasts } = App;
  // Learnt before the view opens, so that the shown status begins with a 1.
  App.socket.sendArgs(getSkillData, 1, LEAP);
  await game.open(UIConst.ANIMALS);
  await game.advance(300);
  await game.press('itemList.0');
  await game.press('showBtn');
  const { item: shown } = App.chat.chatList.at(-1) ?? {};
  expect(shown).toMatchObject({
    mt: 230,
    st: CARP,
    gr: beasts.getUpgLv(CARP),
    cap: beasts.getCap(CARP),
    sumCap: 1000,
    sw: 1,
    multiNum: beasts.getMultiNum(),
    skillStatus: '10000',
  });
  // Five numbers, one for each teacher, the first above zero at this chapter.
  expect(beasts.getMultiNum()).toMatch(/^[1-9]\d*(\|\d+){4}$/);
  // A skill without an owner gives null, not undefined.
  expect(beasts.getUpgSubTypeBySkill(99)).toBeNull();

  // Whatever somebody else's client says
  await App.ui.popupByName(
    null,
    'AnimalsShowPopui',
    { ...(shown as object), gr: 34, skillStatus: '9x1' },
    '<b>Mei</b>',
  );
  await game.advance(300);
  expect(game.textOf('ownerLab')).toBe(Language.getString('am_6', '<b>Mei</b>'));
  // The total of 34 is three full levels and four stars. The odd skillStatus must pass without a
  // warning.
  expect(game.textOf('levelLab')).toBe('Lv.3, star 4');
  expect(game.warnings).toEqual([]);
});
