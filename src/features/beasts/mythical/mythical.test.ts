/*
 * Plays the feature through a started game, from the taps in the views to the requests and the
 * answers of the server. Each test starts its own game at a chapter that decides which animals the
 * player already has. The helpers turn an animal into its pieces and raise a part through its
 * popup.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { isWithinReach } from '#guide/arrow/isWithinReach';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SkillFamily } from '#scene/battle/SkillAttackVO';
import { give } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { mythicalAnimals, mythicalParts, partsOfAnimal } from './growth.ts';
import type { MythicalAniView } from './MythicalAniView.ts';
import type { MythicalPartItem } from './MythicalPartItem.ts';
import { animalTrail } from './sample.ts';

ownRows();

const { requestAmUpg, requestAmPart, requestGo } = Outgoing.MythicalMsgProxy;
/**
 * Ids follow the order of the animals in sample.ts, counted from 1.
 */
const [HARE, TIGER, FOX] = [1, 2, 3];

/**
 * Part ids start at 1 and the trail at index 0. The tiger has the parts 7 to 12, found at 6 to 11.
 */
const pieces = (animal: number, count: number) =>
  partsOfAnimal(animal).map((part) => ({ tid: animalTrail[part - 1].tid, count }));

/** The parts on the wheel. */
const cellsOf = (view: MythicalAniView) => (view as unknown as { _partVec: MythicalPartItem[] })._partVec;

/** Taps a part, raises it in its popup, and answers what was asked for. */
async function raisePart(game: TestGame, view: MythicalAniView, place: number): Promise<unknown> {
  game.tap(cellsOf(view)[place]);
  await game.advance(500);
  await game.press('upgradeBtn');
  // An empty list gives undefined, which is how a raise that sends nothing shows.
  const [request] = game.sent;
  await game.press('closeBtn');
  return request;
}

// Chapter 45 lies before 48, where the first animal begins, so the player starts with none.
test('an animal wakes with all its parts, takes a place, and comes when it is called', async () => {
  const game = await startGame({ startAs: { chapter: 45, vip: 7 } });
  const tips: string[] = [];
  // Tips are collected instead of shown, so that their texts can be compared.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  expect(RedPointUtils.checkMaEnterRed()).toBe(false);
  // One piece for each part pays for level 1 exactly; level 2 would take two more.
  give(game.player, pieces(HARE, 1));
  await game.advance(100);
  expect(RedPointUtils.checkMaEnterRed()).toBe(true);
  const view = await game.open<MythicalAniView>(UIConst.MYTHICAL_ANI);
  await game.advance(300);
  await game.press('stopAniBox');
  // The dot of a part is on its cell, and a finger there takes hold of the wheel.
  expect(isWithinReach(cellsOf(view)[0].cell)).toBe(true);
  // The first level asks for all parts at 1, and they are still at 0.
  await game.press('activeBtn');
  expect(tips).toEqual([Language.getString('ma_8')]);

  // The place counts from 0 along the wheel, the part id from 1. The dot has to last until the
  // sixth part is raised.
  for (const [place, part] of partsOfAnimal(HARE).entries()) {
    expect(RedPointUtils.checkMaTopRed(HARE)).toBe(true);
    expect(await raisePart(game, view, place)).toEqual([requestAmPart, 1, part, 1]);
  }
  // The next level costs more than there is.
  expect(await raisePart(game, view, 0)).toBeUndefined();
  expect(tips.at(-1)).toBe(Language.getString('imm22'));

  // The number is taken out before the animal wakes, to compare with it afterwards.
  const { hp } = attributesOf(game.player);
  await game.press('activeBtn');
  expect([game.sent.at(-1), App.ma.getAniLv(HARE)]).toEqual([[requestAmUpg, 1, HARE, 1], 1]);
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  // The dot leads to a free place, and the place to the skill.
  const skill = () => App.skill.getSkillVo()[SkillFamily.MYTHICAL];
  // No pieces are left to raise anything, so the dot comes from the free place alone.
  expect([RedPointUtils.checkMaEnterRed(), skill()]).toEqual([true, undefined]);
  await game.press('goBtn');
  await game.press('bestBtn');
  expect([App.ma.getAllGoStatus(), RedPointUtils.checkMaEnterRed()]).toEqual([
    [{ subType: HARE }, null, null],
    false,
  ]);
  expect(skill()).toBeDefined();
  expect(game.warnings).toEqual([]);
});

// Chapter 180 is past 48, 80 and 140 but not 220: the first three animals are awake, and the bear
// sleeps.
test('an animal stands in one place only, and none that sleeps', async () => {
  const game = await startGame({ startAs: { chapter: 180 } });
  // An empty slot reads as 0.
  const go = () => App.ma.getAllGoStatus().map((slot) => slot?.subType ?? 0);
  const place = async (seat: number, animal: number) => {
    App.socket.sendArgs(requestGo, 1, seat, animal);
    await game.advance(100);
    return go();
  };
  // The hare was put in place 1 at the start, so this moves it and leaves place 1 free.
  expect(await place(3, HARE)).toEqual([0, 0, HARE]);
  expect(await place(1, HARE)).toEqual([HARE, 0, 0]);
  expect(await place(2, TIGER)).toEqual([HARE, TIGER, 0]);
  // Animal 0 clears the place.
  expect(await place(1, 0)).toEqual([0, TIGER, 0]);
  expect(App.ma.getAniLv(4)).toBe(0);
  // The server refuses a sleeping animal and leaves the places as they were.
  expect(await place(1, 4)).toEqual([0, TIGER, 0]);
  // Only the tiger still stands in a place, so the power is its own.
  expect(App.ma.goPower).toBe(App.ma.getAniCap(TIGER));
  expect(App.ma.getGoStatus(FOX)).toBe(false);
});

test('the wheel stands as the player has left it, and a level waits for the lowest part', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await game.open(UIConst.MYTHICAL_ANI);
  await game.advance(300);
  await game.press('stopAniBox');
  // The choice is kept in App.ma, not in the view, and so outlives closing it.
  expect(App.ma.model).toBe('HAND');
  await game.press('closeBtn');
  const view = await game.open<MythicalAniView>(UIConst.MYTHICAL_ANI);
  await game.advance(300);
  expect(view.stopAniBox.selected).toBe(true);

  const levels = Object.fromEntries(partsOfAnimal(HARE).map((part) => [part, 10]));
  // Message 1161 carries part levels and 1160 those of animals. Sent straight to the client, they
  // set up a state without playing up to it.
  game.receive(1161, levels);
  // From level 5 the next one asks for the last of the needs, 10.
  game.receive(1160, { [HARE]: 5 });
  await game.press('itemList.0');
  expect(game.textOf('descLab')).toBe('With all parts at Lv.10 (6/6) it rises to Lv.6');
  // Only one part is named; the other five keep their 10, hence 5/6.
  game.receive(1161, { [partsOfAnimal(HARE)[0]]: 9 });
  expect(game.textOf('descLab')).toBe('With all parts at Lv.10 (5/6) it rises to Lv.6');
  // Level 6 is the top, as there are six needs, so the laurels take the place of the button.
  game.receive(1160, { [HARE]: 6 });
  expect([!!game.part('maxGrade'), game.part('activeBtn')]).toEqual([true, undefined]);
  expect(mythicalParts.top(1)).toBe(10);
});

test('a secret animal comes in with its first piece, and the chosen one stays chosen', async () => {
  const game = await startGame({ startAs: { chapter: 45 } });
  // With the tiger hidden, the fox moves up to index 1 of the list.
  Object.assign(templateOf(mythicalAnimals, TIGER) ?? {}, { hide: 1 });
  await game.open(UIConst.MYTHICAL_ANI);
  await game.advance(300);
  await game.press('itemList.1');
  const name = game.textOf('nameLab');
  expect(name).toBe(templateOf(mythicalAnimals, FOX)?.name);
  give(game.player, pieces(TIGER, 1));
  await game.advance(100);
  expect(game.textOf('nameLab')).toBe(name);
  // The tiger is back at index 1, while the fox had stayed chosen though its index changed.
  await game.press('itemList.1');
  expect(game.textOf('nameLab')).toBe(templateOf(mythicalAnimals, TIGER)?.name);
});
