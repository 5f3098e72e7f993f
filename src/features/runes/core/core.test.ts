/*
 * Tests the rune feature against a started test game, from incoming messages to full requests and
 * their answers. Several tests share one pattern: copy the runes, compute the forecast from the
 * copies, send the request, let the answer arrive, and compare. The copies matter because the
 * answer changes the live records in place. Choices come from seeded rolls, so each run takes the
 * same path. Others check the texts for the screens, refused requests, slots after a reload and
 * choices that outlive their rune.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Bag } from '#core/goods/bags';
import { CHIP, goldFormOf, isGoldRune } from '#core/goods/runes';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { getRuneGradeByExp, getTotalExp, runeRandomAttrs } from '#scene/formulas/runes';
import { startGame, type TestGame } from '#test/startGame';
import { composed, fed, mixed, mixedFactor, starred } from './outcomes.ts';
import { RuneMsgProxy } from './RuneMsgProxy.ts';
import { runeLines } from './runeLines.ts';
import {
  gradeOf,
  isChip,
  isLocked,
  kindOf,
  type Rune,
  randomAttributes,
  starsOf,
  templateOf,
} from './runes.ts';
import { EXTRA_COUNT, randomId, runeId } from './sample/runes.ts';

const raised = { chapter: 101, runes: 100 };
/**
 * Reads the bag anew with each call, since every request may change it. Chips count as runes there
 * and are left out.
 */
const inBag = () => App.rune.allRunesList.filter((rune) => !isChip(rune));
const byId = (id: number) => App.goods.getGoodsInfoByGoodsId(id);

/** As it is now, whatever becomes of it. */
const copyOf = ({ id, tid, quality, p1, p2, p3, p4, p5, p6, p7 }: GoodsInfo): Rune => ({
  id,
  tid,
  quality,
  p1,
  p2,
  p3,
  p4,
  p5,
  p6,
  p7,
});
/**
 * An empty list gives undefined, which callers have to expect.
 */
const pick = (rolls: Rolls, from: readonly GoodsInfo[]) => from[rolls.index(from.length)];

/** A rune that no server knows, for what screens say of it. */
function shown(tid: number, fields: Partial<GoodsInfo>): GoodsInfo {
  // The id is the same in each call, so p1, p5 and p6 are emptied before the given fields are laid
  // over them.
  App.goods.changeStacks([{ id: 7_000_000, tid, count: 1 }]);
  return Object.assign(byId(7_000_000)!, { p1: undefined, p5: '', p6: '' }, fields);
}

/** Lets the server answer, and says what it refused. */
async function answered(game: TestGame, ask: () => void): Promise<void> {
  ask();
  // The answer comes with game time, not with the call; without this step the checks would still
  // see the old state.
  await game.advance(100);
}

const texts = (lines: readonly { text: string }[]) => lines.map(({ text }) => text);

test('messages fill the state and raise their events', async () => {
  const game = await startGame();
  const events: string[] = [];
  for (const event of [GEvent.RUNE_SITE, GEvent.RUNE_SYNTHESIS, GEvent.UPDATE_COMPOSE_HIGH_RUNE])
    DispatcherManager.addListener(event, () => events.push(event));
  game.receive(115, { r: 0, p: 10, po: { 3: 7004 } });
  const { rune } = App;
  expect([rune.runeCount, rune.pointCount, rune.setRunes, rune.setSymbol[2]]).toEqual([
    10,
    0,
    { 3: 7004 },
    7004,
  ]);
  // splice(0) empties the array that the listeners push into, so the next check sees new events
  // alone.
  expect(events.splice(0)).toEqual([GEvent.RUNE_SITE, GEvent.RUNE_SYNTHESIS]);
  // Slot 12 joins slot 3 instead of replacing it, and po and mar2 each raise RUNE_SITE.
  game.receive(115, { po: { 12: 7001 }, mar2: 2, cap: 0 });
  expect([rune.openGoldRuneNum, rune.setRunes]).toEqual([2, { 3: 7004, 12: 7001 }]);
  expect(events.splice(0)).toEqual([GEvent.RUNE_SITE, GEvent.RUNE_SITE, GEvent.RUNE_SYNTHESIS]);
  game.receive(618, { changeAttr: [{ attr: 1, grade: 2, op: 3 }], itemId: 9 });
  // No changeAttr this time: the attribute from the message before has to go.
  game.receive(618, { itemId: 10 });
  expect([rune.composeRuneAttrs, rune.itemId, events.length]).toEqual([[], 10, 2]);
  game.receive(549, { 1: 4, 2: 0, 4: 6 });
  expect([rune.engraved1, rune.engraved2, rune.engraved4]).toEqual([4, 0, 6]);
  game.receive(128, { runes: [{ id: 5, tid: runeId(1, 2), count: 1, btype: 1 }] });
  // The rune was unknown to the bag, so addRuneGoods has to store it there before it can list it.
  // The lists match because the bag held no runes before.
  expect(rune.allRunesList).toEqual(rune.synthesised);
});

test('grades ask for ever more experience, and are found again by it', async () => {
  await startGame();
  for (const tid of [runeId(1, 2), runeId(1, 6), goldFormOf(runeId(1, 4))]) {
    const rune = shown(tid, {});
    // Total experience for the grades 0 to 300, with the grade as index.
    const steps = Array.from({ length: 301 }, (_, grade) => getTotalExp(rune, grade));
    // Grade 0 has no predecessor and passes by itself.
    expect(steps.every((total, grade) => !grade || total > steps[grade - 1])).toBe(true);
    expect(steps.map((total) => getRuneGradeByExp(total, rune))).toEqual([...steps.keys()]);
    // One point short of grade 40 is still grade 39.
    expect(getRuneGradeByExp(steps[40] - 1, rune)).toBe(39);
  }
});

test('each screen says of a rune what it has to', async () => {
  await startGame();
  const tid = runeId(1, 3);
  // Replaces the rune's own attributes with round numbers, so that the expected texts can be
  // worked out by hand.
  TemplateManager.allTemplateData!.attrtemp![templateOf({ tid }).attributes] = {
    tid: 1,
    atk: 100,
    atkmax: 100,
    decrate: 5,
  };
  // Three appended attributes, 101 to 103. At grade 20 the first is open, while the others name
  // grades 40 and 60.
  const open = [1, 2, 3].map((place) => {
    TemplateManager.allTemplateData!.attrtemp![100 + place] = { tid: 100 + place, desc: `Gift ${place}` };
    return 100 + place;
  });
  const random = TemplateManager.allTemplateData!.attrtemp!;
  random[101_000] = { tid: 101_000, hp: 100 };
  const rune = shown(tid, {
    p1: 4,
    p2: 0,
    p3: 20,
    p4: 1,
    p5: open.join(),
    p6: '101000,3|5|101000,1,1',
    p7: 70,
  });

  const bag = runeLines(rune, 'bag');
  expect(bag).toMatchObject({ grade: 'Grade 20/80', power: 'Power 70', locked: true, factor: '' });
  expect(bag.stars).toEqual({ most: templateOf(rune).mostStars, lit: 4, tier: 2, big: false });
  // Attack 100 reads +300 here and in 'info', but +100 in 'chooser'. The rate of 5 is 0.5%; 'bag'
  // triples it to 1.5%, the other two styles show it as it is.
  expect(texts(bag.base)).toEqual(['Attack +300', 'Damage Reduction +1.5%']);
  expect(texts(bag.appended)).toEqual(['Gift 1', 'Gift 2 (opens at grade 40)', 'Gift 3 (opens at grade 60)']);
  expect(texts(bag.random)).toEqual([expect.stringMatching(/^Sturdy Lv\.3: HP \+\d+$/)]);
  expect(texts(runeLines(rune, 'info').base)).toEqual(['Attack +300', 'Damage Reduction +0.5%']);
  const chooser = runeLines(rune, 'chooser');
  expect([texts(chooser.base), chooser.random]).toEqual([['Attack  +100', 'Damage Reduction +0.5%'], []]);

  // Twenty appended attributes are more than 'info' shows: all its lines together stop at 14.
  rune.p5 = Array.from({ length: 20 }, () => 101).join();
  const info = runeLines(rune, 'info');
  expect(info.base.length + info.appended.length + info.random.length).toBe(14);

  // For a golden rune p1 holds the factor in hundredths: 104 reads 1.04 and lights four stars.
  const gold = shown(goldFormOf(tid), { p1: 104, p3: 10 });
  expect(runeLines(gold, 'highBag')).toMatchObject({
    factor: 'Gold factor 1.04',
    grade: 'Grade 10/300',
    stars: { lit: 4, tier: 4 },
  });
  gold.p1 = 20;
  // The same golden rune lights ten stars in 'highBag' and has none at all in 'bag'.
  expect([runeLines(gold, 'highBag').stars?.lit, runeLines(gold, 'bag').stars]).toEqual([10, undefined]);

  // The points of a chip do not come from p7: it is 5 here, and the text says 200.
  const chip = runeLines(shown(CHIP, { p7: 5 }), 'bag');
  expect([chip.grade, chip.power, texts(chip.base)]).toEqual(['', '200 points', ['Used to compose runes']]);
});

test('what strengthening foretells comes true', async () => {
  const game = await startGame({ startAs: raised });
  const rolls = seededRandom(1);
  for (let round = 0; round < 30; round++) {
    // Inlaid runes take part as well, so both places of a request are tried.
    const rune = pick(rolls, [...inBag(), ...App.rune.inlaidRunes]);
    const food = App.rune.allRunesList
      .filter((one) => one !== rune && !isLocked(one))
      .slice(0, 1 + rolls.index(3));
    // Taken before the request, because afterwards the rune itself has the new grade and
    // experience.
    const [before, cap] = [copyOf(rune), App.rune.getGrade(rune)];
    if (!food.length) break;
    if (gradeOf(before) >= cap) continue;
    const { experience, grade } = fed(before, food);
    const ids = App.rune.getIds(food);
    // The bag number of the rune serves as the place in the request.
    await answered(game, () => RuneMsgProxy.sendUpGrade(rune.btype, rune.id, ids));
    expect([gradeOf(rune), ids.some(byId)]).toEqual([grade, false]);
    // Below the cap all experience is kept; at the cap, what exceeds the total for that grade is
    // cut off.
    expect(rune.p2).toBe(grade < cap ? experience : Math.min(experience, getTotalExp(rune, cap)));
    expect(Number(rune.p7)).toBeGreaterThanOrEqual(Number(before.p7));
  }
  // The slots count what they hold.
  expect(App.rune.runegrade).toBe(App.rune.getTotalGrade());
});

test('what stars foretell comes true', async () => {
  const goods = [2, 3, 4, 5, 6].map((quality) => `${runeId(quality, quality)}x9`).join('|');
  const game = await startGame({ startAs: { chapter: 30, goods } });
  const rolls = seededRandom(2);
  let raises = 0;
  for (let round = 0; round < 30; round++) {
    const rune = pick(rolls, inBag());
    // Stars take material of the same template, so the rune itself must be left out by its id.
    const alike = inBag().filter(({ tid, id }) => tid === rune.tid && id !== rune.id);
    const food = alike.slice(0, 1 + rolls.index(2));
    const most = templateOf(rune).mostStars;
    if (!food.length || starsOf(rune) >= most) continue;
    // The forecast may run past what the template allows, and is cut to that.
    const stars = Math.min(starred(copyOf(rune), food), most);
    // Summed before the request: the experience of the material passes to the rune, and the
    // material is gone afterwards.
    const learnt = [rune, ...food].reduce((sum, { p2 }) => sum + Number(p2), 0);
    await answered(game, () => RuneMsgProxy.sendUpstar(1, rune.id, App.rune.getIds(food)));
    expect([starsOf(rune), Number(rune.p2), App.rune.getIds(food).some(byId)]).toEqual([
      stars,
      learnt,
      false,
    ]);
    raises++;
  }
  // Rounds without material or with full stars are skipped; this makes sure that at least nine
  // were really compared.
  expect(raises).toBeGreaterThan(8);
});

test('each grade makes an attribute that came by luck stronger', async () => {
  await startGame({ startAs: { chapter: 10 } });
  for (const attr of Array.from({ length: EXTRA_COUNT }, (_, extra) => randomId(extra))) {
    const [{ attrValue }] = AttributeUtil.getAttrAsObjArrayByAttrId(attr);
    const values = Array.from({ length: 60 }, (_, index) =>
      Number(runeRandomAttrs(index + 1, attrValue, attr)),
    );
    // Equality holds only for strictly rising values: 5, 5, 6 would lose a 5 in the set, and 5, 7,
    // 6 would be reordered by the sort.
    expect([...new Set(values)].sort((a, b) => a - b)).toEqual(values);
  }
});

test('what composing foretells comes true, as often as it says', async () => {
  const game = await startGame({
    startAs: { chapter: 101, runes: 150, goods: `${StaticData.TID_GOODS_17}x200` },
  });
  const rolls = seededRandom(3);
  let [hoped, came, kinds] = [0, 0, 0];
  for (let round = 0; round < 100; round++) {
    const first = pick(rolls, inBag());
    const second = pick(
      rolls,
      inBag().filter((one) => one !== first),
    );
    // With a single rune left there is no partner, and the rounds end early.
    if (!second) break;
    const sides = [copyOf(first), copyOf(second)] as const;
    const [result, promised, [least, most]] = [composed(...sides), mixed(...sides), mixedFactor(...sides)];
    await answered(game, () => RuneMsgProxy.composeGoleRune(1, first.id, second.id));
    const made = byId(App.rune.itemId)!;
    expect([made.tid, gradeOf(made), made.p2]).toEqual([result?.tid, result?.grade, result?.experience]);
    expect(isGoldRune(made) && starsOf(made) >= least && starsOf(made) <= most).toBe(true);
    // The second side is used up by the composition.
    expect(byId(sides[1].id)).toBeUndefined();
    const gained = new Map(randomAttributes(made).map(({ attr, grade }) => [attr, grade]));
    for (const { attr, grade, before, success } of promised) {
      const now = gained.get(attr) ?? 0;
      // An attribute either reaches the promised grade or stays at the one before; one that the
      // new rune lacks counts as 0.
      expect([grade, before]).toContain(now);
      // What has been checked is taken out, so anything left at the end is an attribute that
      // nobody promised.
      gained.delete(attr);
      if (success === 100) continue;
      // A chance of 40 adds 0.4 to the hoped sum, while came grows by 1 for each success.
      hoped += success / 100;
      came += Number(now === grade);
      kinds++;
    }
    expect(gained.size).toBe(0);
  }
  expect(kinds).toBeGreaterThan(60);
  // Compares the averages, not single rolls: over 200 uncertain attributes, 90 hoped and 105 come
  // differ by 0.075 each, which passes.
  expect(Math.abs(came - hoped) / kinds).toBeLessThan(0.1);
});

test('no rune is lost to a request that can not be met', async () => {
  const game = await startGame({ startAs: raised });
  const [target, locked, other] = inBag().filter((rune) => gradeOf(rune) === 0 && !isGoldRune(rune));
  await answered(game, () => RuneMsgProxy.sendBind(1, [locked.id]));
  expect(isLocked(locked)).toBe(true);
  const count = App.rune.allRunesList.length;
  const [worn] = App.rune.inlaidRunes;
  // Each list breaks a rule: locked, partly locked, the target itself, one rune twice, an inlaid
  // one, an unknown id, nothing. A list with one bad entry is refused as a whole, so other stays
  // in the bag too.
  for (const food of [
    [locked.id],
    [other.id, locked.id],
    [target.id],
    [other.id, other.id],
    [worn.id],
    [1e9],
    [],
  ])
    await answered(game, () => RuneMsgProxy.sendUpGrade(1, target.id, food));
  await answered(game, () => RuneMsgProxy.sendUpstar(1, target.id, [other.id]));
  await answered(game, () => RuneMsgProxy.composeGoleRune(1, locked.id, other.id));
  await answered(game, () => RuneMsgProxy.composeGoleRune(2, worn.id, other.id));
  await answered(game, () => RuneMsgProxy.sendInlayRune(target.id, 11));
  // One check covers all requests so far: had any been accepted, the count or the target's
  // experience would differ.
  expect([App.rune.allRunesList.length, target.p2]).toEqual([count, 0]);
  // The same request again, after a reconnection, finds its material gone.
  await answered(game, () => RuneMsgProxy.sendUpGrade(1, target.id, [other.id]));
  const { p2 } = target;
  await answered(game, () => RuneMsgProxy.sendUpGrade(1, target.id, [other.id]));
  // The first request used up one rune; its repetition took nothing and added no experience.
  expect([App.rune.allRunesList.length, target.p2]).toEqual([count - 1, p2]);
  await answered(game, () => RuneMsgProxy.sendUnlocked(1, [locked.id]));
  expect(isLocked(locked)).toBe(false);
});

test('runes come to their slots, and give way to others of their kind', async () => {
  const game = await startGame({
    startAs: { chapter: 4, goods: `${runeId(1, 4)}|${runeId(2, 4)}|${runeId(9, 4)}` },
  });
  expect(App.rune.setRunes).toEqual({ 1: 7001, 2: 7002 });
  // Read before the exchanges, to show below that the player's power follows the runes.
  const power = App.player.playerAttrsInfo.cap;
  const [flame, lotus, sun] = [1, 2, 9].map((kind) => inBag().find((rune) => rune.tid === runeId(kind, 4))!);
  const before = App.rune.runeIn(1)!;
  await answered(game, () => RuneMsgProxy.sendInlayRune(lotus.id, 1));
  expect(lotus.btype, 'another slot holds this kind').toBe(Bag.MAIN);
  await answered(game, () => RuneMsgProxy.sendInlayRune(flame.id, 1));
  // The same kind may replace itself in its own slot, and the former rune returns to the bag.
  expect([App.rune.runeIn(1), flame.btype, before.btype]).toEqual([flame, Bag.RUNES, Bag.MAIN]);
  await answered(game, () => RuneMsgProxy.sendInlayRune(sun.id, 1));
  expect([App.rune.setSymbol[0], flame.btype, kindOf(sun)]).toEqual([7009, Bag.MAIN, 7009]);
  expect(App.player.playerAttrsInfo.cap).not.toBe(power);
  await startGame({ reload: game });
  // Compared by id, since the reloaded game need not hold the same record objects.
  expect([App.rune.runeIn(1)?.id, App.rune.setRunes]).toEqual([sun.id, { 1: 7009, 2: 7002 }]);
});

test('what leaves the bag while it is chosen leaves the choice, too', async () => {
  await startGame({ startAs: raised });
  const [first, second, third] = inBag();
  Object.assign(App.rune, { selectedGoods: [first, second], selectedRunes: { 1: first, 2: third } });
  // A count of 0 removes the rune. Nothing here calls checkChoice, so the change of the bag itself
  // has to set it off.
  App.goods.changeStacks([{ id: first.id, count: 0 }]);
  expect([App.rune.selectedGoods, App.rune.selectedRunes]).toEqual([[second], { 2: third }]);
});
