/*
 * Plays the soul bones through a started game: server messages go in with `game.receive`, taps go
 * to parts of the stage, and the outcome is read from `App.soulBone`, the server's player, the
 * list of sent requests and the red-point rules. Goods are set before a screen is used, and game
 * time is advanced after taps so that answers and views can follow. The long tests run in order,
 * each step building on the state that the last one left.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { boneFeeding, boneGroups, boneStages, getSoulBoneGradeExp } from './growth.ts';
import { ESSENCES, MARROW, tokenId } from './sample.ts';

ownRows();

const { SoulBoneMsgProxy: Tell } = Incoming;
const { SoulBoneMsgProxy: Ask } = Outgoing;
/**
 * Bones are numbered from 1 in the order of the sample: four beasts with five bones each. So the
 * cranes are 1 to 5, and the Dragon Tail, fifth bone of the fourth beast, is 3 * 5 + 5 = 20.
 */
const CRANES = [1, 2, 3, 4, 5];
const [SKULL, SECRET] = [1, 20];
const OPEN = { chapter: 29, day: 3 };

/**
 * Sets the amount rather than adding to it: whatever the player holds is paid away first, then
 * `count` is given. Holding 10 and then 11 therefore leaves 11, not 21.
 */
async function hold(game: TestGame, tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

async function see(game: TestGame, screen: string, ...params: unknown[]): Promise<void> {
  await game.open(screen, ...params);
  await game.advance(300);
}

/**
 * Gives undefined when the part is not on the stage, so an expectation fails with a readable
 * difference instead of a thrown error.
 */
const textOf = (game: TestGame, part: string) => (findPart(game.stage, part) as Label | undefined)?.text;

test('a message says only what has changed, and its event comes once', async () => {
  const game = await startGame();
  const heard = vi.fn();
  for (const event of [GEvent.SOUL_BONE_STEP_INFO, GEvent.SOUL_BONE_GRADE_INFO, GEvent.SOUL_BONE_GROUP_INFO])
    DispatcherManager.addListener(event, () => heard(event));
  // The number behind the prefix is the bone: `g_12` fills `stepGradeDic[12]`, and `scap_12_5`
  // fills `stepCapDic[12]`, without its last number. `c` and `exp_12` leave nothing in the record.
  game.receive(Tell.soulBoneStepInfo, { g_12: 3, scap_12_5: 4500, c: 1, exp_12: 9 });
  game.receive(Tell.soulBoneGradeInfo, { g_7: 2, scap_7: 80, gp_7: 30 });
  // Carries only new experience: 30 becomes 50, while grade 2 and the cap of 80 must survive from
  // the message before.
  game.receive(Tell.soulBoneGradeInfo, { gp_7: 50 });
  game.receive(Tell.soulBoneGroupInfo, {});
  game.receive(Tell.soulBoneGroupInfo);
  expect(App.soulBone.soulBoneInfo).toEqual({
    stepGradeDic: { 12: 3 },
    stepCapDic: { 12: 4500 },
    gradeDic: { 7: 2 },
    gradeCapDic: { 7: 80 },
    gradeExpDic: { 7: 50 },
    groupGradeDic: {},
    groupCapDic: {},
  });
  // Two grade messages make two events, but the two group messages, one empty and one without a
  // body, make only one between them.
  expect(heard.mock.calls.flat()).toEqual([
    GEvent.SOUL_BONE_STEP_INFO,
    ...[GEvent.SOUL_BONE_GRADE_INFO, GEvent.SOUL_BONE_GRADE_INFO],
    GEvent.SOUL_BONE_GROUP_INFO,
  ]);
});

test('a bone is activated, fed and raised, and its group rises with all of its bones', async () => {
  const game = await startGame({ startAs: OPEN });
  // Three tokens of each kind; those of the skull pay for both its activation and its second
  // stage.
  for (const bone of CRANES) await hold(game, tokenId(bone), 3);
  await see(game, UIConst.SOUL);
  game.tap('soulBoneBtn');
  await game.advance(500);
  expect(findPart(game.stage, 'advanceBtn')).toBeUndefined();
  const { hp } = attributesOf(game.player);
  // Drops the requests sent so far, so that the next check sees just what the tap causes.
  game.sent.length = 0;
  game.tap('activeBtn');
  await game.advance(300);
  expect(game.sent).toEqual([[Ask.sendSoulBoneStep, 1, SKULL]]);
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  // From now on the same press leads to what raises it.
  await game.advance(200);
  game.tap('activeBtn');
  await game.advance(300);
  game.tap('upgradeBtn');
  await game.advance(300);
  expect(boneStages.grade(App.soulBone, SKULL)).toBe(2);
  game.tap('closeBtn');
  await game.advance(300);

  // Marrow goes in piece by piece, or as much of it as the grade takes.
  const pieces = getSoulBoneGradeExp(0) / 10;
  // `pieces` is the marrow that takes a bone from grade 0 to 1, at 10 experience each. The rule
  // wants strictly more than that: exactly `pieces` stays dark, one more lights it.
  const template = templateOf(boneFeeding, SKULL) as UpgradeTemp;
  await hold(game, MARROW, pieces);
  expect(RedPointUtils.checkSingleSoulBoneGradePoint(template)).toBe(false);
  await hold(game, MARROW, pieces + 1);
  expect(RedPointUtils.checkSingleSoulBoneGradePoint(template)).toBe(true);
  game.tap('advanceBtn');
  await game.advance(300);
  game.tap('feedBtn');
  await game.advance(500);
  expect(App.soulBone.soulBoneInfo.gradeExpDic[SKULL]).toBe(10);
  // One piece is already eaten, so filling the grade takes `pieces - 1` more. Of the `pieces + 1`
  // held at first, one is left, and experience starts again at 0.
  game.tap('upgradeBtn');
  await game.advance(500);
  const { gradeDic, gradeExpDic } = App.soulBone.soulBoneInfo;
  expect([gradeDic[SKULL], gradeExpDic[SKULL], held(game.player, MARROW)]).toEqual([1, 0, 1]);

  game.tap('closeBtn');
  await game.advance(300);
  game.tap('groupBtn');
  await game.advance(300);
  // The group is at grade 0, and its gate names the stage needed for the next grade, 0 + 1.
  const need = Language.getString('bones_behind', 1);
  const tips = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  game.tap('upgradeBtn');
  expect(tips).toHaveBeenCalledWith(need);
  // Only the skull is active, hence 1/5. The bonus shown is that of grade 1, (50 + 10 * 0) / 10 =
  // 5 percent, although the group has not risen yet.
  expect([textOf(game, 'conditionLab'), textOf(game, 'attrLab1')]).toEqual([
    'Bones activated: 1/5',
    'Bone attributes +5%',
  ]);
  // The other four reach stage 1 by message alone, without tokens. The skull keeps its stage 2, as
  // a message leaves unnamed bones as they were.
  for (const bone of CRANES.slice(1)) game.receive(Tell.soulBoneStepInfo, { [`g_${bone}`]: 1 });
  expect(RedPointUtils.checkSoulBoneGroupPoint()).toBe(true);
  expect(textOf(game, 'conditionLab')).toBe('Bones activated: 5/5');
  expect(game.warnings).toEqual([]);
});

// To leave grade 2, every bone must have reached stage 3: one bone at 2 holds the group back, five
// at 3 let it go. In the last row the group is at its top grade of 30, so even full bones cannot
// carry it on.
test.each([
  [{ 1: 3, 2: 3, 3: 3, 4: 3, 5: 2 }, 2, false],
  [{ 1: 3, 2: 3, 3: 3, 4: 3, 5: 3 }, 2, true],
  [{ 1: 30, 2: 30, 3: 30, 4: 30, 5: 30 }, 30, false],
])('bones at %j carry their group beyond grade %i: %s', async (stages, grade, rises) => {
  await startGame();
  // Writes the record directly, without a message or its event; the rule reads it afresh when
  // called.
  Object.assign(App.soulBone.soulBoneInfo, { stepGradeDic: stages, groupGradeDic: { 1: grade } });
  const group = templateOf(boneGroups, 1) as UpgradeTemp;
  expect(RedPointUtils.checkSoulBoneSingleGroup(group)).toBe(rises);
});

test('a secret bone joins the list once there is one, and legs without bones stay closed', async () => {
  const game = await startGame({ startAs: OPEN });
  await see(game, UIConst.SOUL_BONE);
  // Copies the list's source, so that `heads` below keeps what was shown at that moment.
  const listed = () => [...((findPart(game.stage, 'itemGroup') as List).dataProvider?.source ?? [])];
  game.tap('tabBtn_4');
  expect(listed()).not.toContain(SECRET);
  // One token is enough to make a hidden bone known, even at stage 0. The tab is left and entered
  // again before the list is read.
  await hold(game, tokenId(SECRET), 1);
  game.tap('tabBtn_1');
  game.tap('tabBtn_4');
  // What can be activated comes first.
  expect(listed()[0]).toBe(SECRET);

  const bones = TemplateManager.upgradeTempCate.getSubTempByMasType(130) ?? {};
  // Moves all bones of place 4 to place 3 in the loaded templates, which leaves `bonesAt(4)`
  // empty. Pressing that tab must then give a tip and keep the list of the first tab.
  for (const { 1: bone } of Object.values(bones)) if (Number(bone.p3) === 4) bone.p3 = 3;
  const tips = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  game.tap('tabBtn_1');
  const heads = listed();
  game.tap('tabBtn_4');
  expect([tips.mock.lastCall, listed()]).toEqual([[Language.getString('soulbone18')], heads]);
});

test('the forge turns over what it has made, for the price on its buttons', async () => {
  const game = await startGame({ startAs: OPEN });
  // Ten pieces of work cost 10 * 10 = 100, so 105 leaves 5: too little for even one more, and both
  // buttons go dark.
  await hold(game, ESSENCES[0], 105);
  await see(game, UIConst.SOUL_BONE, 2);
  expect(findPart(game.stage, 'itemGroup')).toBeUndefined();
  const lit = () => ['oneBtn', 'tenBtn'].map((name) => !!(game.part(`${name}.drawBtn`) as Button).icon);
  expect(lit()).toEqual([true, true]);
  game.sent.length = 0;
  game.tap('tenBtn.drawBtn');
  // A second press while the first is still under way must not send or pay again: just one request
  // is expected.
  game.tap('tenBtn.drawBtn');
  await game.advance(3000);
  expect(game.sent).toEqual([[Ask.sendSoulBoneStore, 1, 10]]);
  const cards = () => findPart(game.stage, 'cardGroup') as unknown as { children: { fontFlag: boolean }[] };
  expect(cards().children.map(({ fontFlag }) => fontFlag)).toEqual(Array.from({ length: 10 }, () => true));
  expect([held(game.player, ESSENCES[0]), lit()]).toEqual([5, [false, false]]);
  // With 5 essences left, the press sends nothing, so the count of requests stays at 1.
  game.tap('oneBtn.drawBtn');
  expect(game.sent).toHaveLength(1);
  // Exactly the price is enough. The single card replaces the ten from before, and nothing is left
  // over.
  await hold(game, ESSENCES[0], 10);
  game.tap('oneBtn.drawBtn');
  await game.advance(1000);
  expect([cards().children.length, held(game.player, ESSENCES[0])]).toEqual([1, 0]);
  expect(game.warnings).toEqual([]);
});
