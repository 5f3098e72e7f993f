/*
 * Plays the nursery from both ends: most tests start a game with a chosen chapter and bag, push
 * server state in with the child update, then open pages and press buttons. They compare the
 * requests sent, the tips shown and the records in App.child. The expected numbers come from the
 * tables in sample.ts, so changing a price, a top grade or the order of the children there changes
 * what has to be expected here.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { TextInput } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { ChildVO } from './ChildVO.ts';
import { childSkills } from './growth.ts';
import { childLines, childStrip, kindOf } from './lines.ts';
import { BOOKS, CAKE, cardOf, RIBBON } from './sample.ts';

const { ChildMsgProxy: Ask, ImmortalMsgProxy: AskName } = Outgoing;
const TELL = Incoming.ChildMsgProxy.childInfoUpdate;
/**
 * A kind is the place of the child in the list of sample.ts, counted from 1, so these six must
 * follow that order.
 */
const [DUMPLING, WILLOW, SPARK, DRIZZLE, THUNDER, MOONBEAM] = [1, 2, 3, 4, 5, 6];
const [BOOK] = BOOKS.map(({ tid }) => tid);
/**
 * The same chapter as CHILDREN_FROM, the first in which the nursery is open.
 */
const CHAPTER = 61;

/**
 * Writes the bag as the start options read it: a cake three times becomes 398900021x3, and several
 * goods are joined by bars.
 */
const bag = (...list: readonly (readonly [tid: number, count: number])[]) =>
  list.map(([tid, count]) => `${tid}x${count}`).join('|');
const kindsOn = (line: keyof typeof childLines) => childStrip(childLines[line]).map(kindOf);
/**
 * Silences the tips and keeps their calls for reading. The hook below restores the real method
 * before the next test.
 */
const tips = () => vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
beforeEach(() => vi.restoreAllMocks());

/** Shows a page of the nursery, which opens for the first one. */
async function turnTo(game: TestGame, page: string): Promise<void> {
  // Only the first page goes through game.open. Once the window is there, later pages are opened
  // within it.
  if (App.ui.getUIById(UIConst.CHILD_AGE)) App.ui.open(page);
  else await game.open(page);
  await game.advance(300);
}

it('knows what a child is worth before anybody has raised it', async () => {
  await startGame();
  const fight = (fields: Partial<ChildVO>) => Object.assign(GObj.create(ChildVO), fields).fight;
  // The last three are the p1 of skills 1, 3 and 4, which are Dumpling's own, and the first is the
  // worth of the look. Together they make 204.
  expect(fight({ tid: cardOf(DUMPLING) })).toBe(42 + 48 + 48 + 66);
  // A cap that is already known wins over the computed worth. A tid that belongs to no card, or
  // none at all, gives 0.
  expect([fight({ tid: cardOf(DUMPLING), cap: 5 }), fight({ tid: 1 }), fight({})]).toEqual([5, 0, 0]);
  // A card that names no kind looks like the first one.
  const nameless = Object.assign(GObj.create(ChildVO), { tid: StaticData.TID_GOODS_2 });
  expect([nameless.subType, nameless.childName]).toEqual([0, 'Dumpling']);
  expect(Object.assign(nameless, { name: 'Bo' }).childName).toBe('Bo');
});

it('puts those first for whom something can be done, and keeps secrets', async () => {
  const goods = bag([cardOf(WILLOW), 1], [CAKE, 1]);
  const game = await startGame({ startAs: { chapter: CHAPTER, goods } });
  // Three kinds are activated, so they come before Dumpling and Thunder in the lists below.
  // Moonbeam is secret and not activated, so it is missing altogether.
  game.receive(TELL, { skinUpGradeInfo: { [WILLOW]: 1, [SPARK]: 1, [DRIZZLE]: 1 } });
  game.receive(TELL, { upGradeInfo: { [SPARK]: 12, [DRIZZLE]: 1 } });
  expect(kindsOn('skills')).toEqual([WILLOW, SPARK, DRIZZLE, DUMPLING, THUNDER]);
  expect(kindsOn('age')).toEqual([WILLOW, SPARK, DRIZZLE, DUMPLING, THUNDER]);
  // Only these two have a growth in sample.ts, so the line has no place for the others.
  expect(kindsOn('growth')).toEqual([SPARK, THUNDER]);
  // 96 is the top of the ages, twelve months for each of eight years, so nothing is left to do for
  // Sparky here.
  game.receive(TELL, { upGradeInfo: { [WILLOW]: 3, [SPARK]: 96 } });
  expect(kindsOn('age')[0]).toBe(DRIZZLE);
  // Being activated is enough to lift the secret.
  game.receive(TELL, { skinUpGradeInfo: { [MOONBEAM]: 1 } });
  expect(kindsOn('look')).toContain(MOONBEAM);
});

it('tells why a child can not be raised, and asks for nothing', async () => {
  // Cakes, ribbons and books are plentiful, but there is no card of any child. That is what makes
  // the look run out of materials further down.
  const goods = bag([CAKE, 3], [RIBBON, 40], [BOOK, 9]);
  const game = await startGame({ startAs: { chapter: CHAPTER, goods } });
  const told = tips();
  async function refusal(view: string, button: string): Promise<string | undefined> {
    // Forgets the tip of the press before. Otherwise a button that says nothing would seem to
    // repeat the last refusal.
    told.mockClear();
    await turnTo(game, view);
    await game.advance(500);
    await game.press(button);
    expect(game.sent).toEqual([]);
    return told.mock.lastCall?.[0];
  }
  const FIRST = 'Activate this child first';
  expect(await refusal('ChildAgeView', 'oneKeyBtn')).toBe(FIRST);
  expect(await refusal('ChildUpGradeView', 'upBtn')).toBe(FIRST);
  expect(await refusal('ChildSkillView', 'cultureBtn')).toBe(FIRST);
  // 10 is the top of the looks and 96 that of the ages, so both lines refuse for the same reason.
  const kinds = { [DUMPLING]: 10, [SPARK]: 10 };
  game.receive(TELL, { skinUpGradeInfo: kinds, upGradeInfo: { [DUMPLING]: 96, [SPARK]: 96 } });
  expect(await refusal('ChildUpGradeView', 'upBtn')).toBe('Highest grade');
  expect(await refusal('ChildAgeView', 'cultureBtn')).toBe('Highest grade');
  // The first grade of growth asks for 12 months. With 11 the child is one month short.
  game.receive(TELL, { upGradeInfo: { [SPARK]: 11 } });
  expect(await refusal('ChildGrowUpView', 'upBtn')).toBe('That comes at the age of 1');
  // The look drops to 1, so there is room again but no card to pay with, while 8 is the top of
  // growth.
  game.receive(TELL, { skinUpGradeInfo: { [SPARK]: 1 }, childGrowInfo: { [SPARK]: 8 } });
  expect(await refusal('ChildUpGradeView', 'upBtn')).toBe('Not enough materials');
  expect(await refusal('ChildGrowUpView', 'upBtn')).toBe('Highest grade');
});

it('brings up a child from its first letter to its last lesson', async () => {
  const goods = bag([cardOf(SPARK), 2], [CAKE, 30], [RIBBON, 40], [BOOK, 4]);
  const game = await startGame({ startAs: { chapter: CHAPTER, goods } });
  const before = attributesOf(game.player).cap;
  // Counted before the first press, because the cakes are spent further down.
  const cakes = heldCount(CAKE);
  const { childInfo } = App.child;
  const asked = () => game.sent.at(-1);
  expect(RedPointUtils.checkAllChildUpGradeRedPoint()).toBe(true);

  await turnTo(game, 'ChildUpGradeView');
  await game.press('upBtn');
  // Each step compares the request with the record, so it shows both that the right thing was
  // asked and that the answer arrived.
  expect([asked(), childInfo.skinUpGradeInfo[SPARK]]).toEqual([[Ask.sendChildSkinUpGrade, SPARK], 1]);

  await turnTo(game, 'ChildAgeView');
  await game.press('cultureBtn');
  expect([asked(), childInfo.upGradeInfo[SPARK]]).toEqual([[Ask.sendChildUpGrade, 1, SPARK], 1]);
  await game.press('oneKeyBtn');
  // The 2 asks for all steps at once. Each month costs one cake, so the grade ends at the number
  // of cakes held at first: one from the single press, the rest from this one.
  expect([asked(), childInfo.upGradeInfo[SPARK]]).toEqual([[Ask.sendChildUpGrade, 2, SPARK], cakes]);
  // The child is far below 96 months, but no cake is left, so the red point must go out.
  expect(RedPointUtils.checkChildAgeRedPoint(SPARK)).toBe(false);

  await turnTo(game, 'ChildGrowUpView');
  await game.press('upBtn');
  expect([asked(), childInfo.childGrowInfo[SPARK]]).toEqual([[Ask.sendChildGrow, SPARK], 1]);

  await turnTo(game, 'ChildSkillView');
  await game.press('cultureBtn');
  // Skill 3 is the first in Sparky's own list and is read from the first book.
  expect(asked()).toEqual([Ask.sendChildSkillUpGrade, SPARK, 3]);
  const lessons = childInfo.skillUpGradeInfo[`cs_${SPARK}`];
  // One lesson of skill 3 is worth its p1 of 48. As nothing else is learnt, the sum in cap is 48
  // as well.
  expect(lessons).toMatchObject({ actg_3: 1, scap_3: 48, cap: 48 });

  const child = childInfo.getChildVo(SPARK);
  // A precision of -1 allows a difference of less than 5, which leaves room for rounding.
  expect(attributesOf(game.player).cap - before).toBeCloseTo(child?.fight ?? 0, -1);
  expect(childInfo.shareCap).toBe(Math.round((child?.fight ?? 0) / 10));
  expect(game.warnings).toEqual([]);
});

it('teaches what growth has brought only as far as the child has grown', async () => {
  const game = await startGame({ startAs: { chapter: CHAPTER, goods: bag([BOOKS[1].tid, 30]) } });
  // Kind and skill share one number: 3 times 10,000 plus 10 is 30010, the first skill that
  // Sparky's growth brings.
  const [grown, part] = [10, 10_000 * SPARK + 10];
  game.receive(TELL, { skinUpGradeInfo: { [SPARK]: 1 }, childGrowInfo: { [SPARK]: 2 } });
  const top = (who = { stateOf: () => App.child.childInfo }) => childSkills.limit?.(who as never, part);
  expect(top()).toBe(2);
  game.receive(TELL, { skillUpGradeInfo: { [`cs_${SPARK}`]: { [`actg_${grown}`]: 2 } } });
  const told = tips();
  await turnTo(game, 'ChildSkillView');
  // Places count from 0. Sparky's own three skills fill 0 to 2, so the first grown one stands at
  // 3.
  await game.press('skillList.3');
  await game.press('cultureBtn');
  expect([game.sent, told.mock.lastCall?.[0]]).toEqual([[], "Raise it through the child's growth"]);
  // What can't be raised any more tells of nothing that comes next.
  const tellsNext = () => ['nextTitleLab', 'nextAttrLab'].map((part) => !!game.part(part));
  expect(tellsNext()).toEqual([true, true]);
  // 99 lies beyond the top of 8, so no next grade can be found.
  game.receive(TELL, { skillUpGradeInfo: { [`cs_${SPARK}`]: { [`actg_${grown}`]: 99 } } });
  await game.advance(100);
  expect(tellsNext()).toEqual([false, false]);
});

it('has one child stand by, with its talent, under a name of its own', async () => {
  // Activates the first two kinds, Dumpling and Willow, without having any of them stand by.
  const game = await startGame({ startAs: { chapter: CHAPTER, child: 2 } });
  const talent = () => attributesOf(game.player).childatk ?? 0;
  await game.open('ChildAgeView', App.child.childInfo.getChildVo(WILLOW)?.skinTemp?.tid);
  await game.advance(300);
  expect(game.textOf('sceneView.nameLab')).toBe('Little Willow');
  expect(talent()).toBe(0);
  await game.press('battleBtn');
  // 400 is what Willow lends in sample.ts. It counts only from the moment the position is 1.
  expect([talent(), App.child.childInfo.getChildVo(WILLOW)?.position]).toEqual([400, 1]);

  await turnTo(game, 'ChildUpGradeView');
  game.tap('itemList.1');
  // The first name is refused, so the label keeps the old one. The second is accepted.
  for (const [name, called] of [
    ['admin', 'Little Willow'],
    ['Meimei', 'Meimei'],
  ]) {
    await game.press('renameBtn');
    const field = game.part('newNameText') as TextInput;
    field.text = name;
    await game.press('sureBtn');
    // The request goes out for both names, so it is the server that turns the first one down. The
    // 4 tells it that a child is meant.
    expect(game.sent).toEqual([[AskName.sendImmRename, 4, WILLOW, name]]);
    expect(game.textOf('sceneView.nameLab')).toBe(called);
  }
});
