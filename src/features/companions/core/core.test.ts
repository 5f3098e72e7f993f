/*
 * Drives the companion service through a started game. Server messages go in by `game.receive` or
 * `tell`, and the tests then read `App.imm`, the events that were fired, the tip that was shown or
 * the requests that were sent. The first message about a line counts as the log-in and only sets a
 * baseline, so tests of news send one before the message they are about. Some tests write into
 * template rows first, to have numbers of their own.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { App } from '#core/App';
import { familyOf } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { ActivateTipManager } from '#widgets/dialogs/ActivateTipManager';
import { pets, weapons } from './companions.ts';
import { ImmortalMsgProxy } from './ImmortalMsgProxy.ts';
import { goodsOfSkins } from './sample/carried.ts';

ownRows();

const { WEAPON, WEAPON_SKIN, FASHION, MOUNT, PARTNER, PET, PET_SKIN, FIRE, ZEDLING, SPIRIT } = MasterType;
const { ImmortalMsgProxy: Told } = Incoming;
const { ImmortalMsgProxy: Ask } = Outgoing;
/**
 * Skin 2 stands in the millions behind the master type, which is why the grade told as `skg_2` is
 * expected for this key.
 */
const SKIN = WEAPON_SKIN * 1_000_000_000 + 2_000_001;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

const line = (type: number) => App.imm.getImmInfoByType(type);
const tell = (type: number, body: object) => game.receive(Told.immData, { [type]: body });

/** The names of these events, with their values, in the order in which they come. */
function hear(...events: string[]): unknown[] {
  // The array is handed out empty and fills as events fire, so `hear` has to come before the
  // messages it shall record.
  const heard: unknown[] = [];
  for (const event of events)
    DispatcherManager.addListener(event, (...values) => heard.push([event, ...values]));
  return heard;
}

it('takes what the server tells of skins that there are', () => {
  const heard = hear(GEvent.IMM_INFO_UPDATE);
  // Nested objects may hold further keys under `toMatchObject`, but arrays must match whole. So it
  // is `openSkinTypes` that shows skin 99 was dropped, while skin 3 stays in spite of its grade 0.
  tell(WEAPON, { 1: 7, cap: 0, use: 2, skg_2: 3, skg_3: 0, skg_99: 5, snume_1: 4, skcap_2: 90 });
  expect(line(WEAPON_SKIN)).toMatchObject({
    immType: WEAPON,
    grade: 7,
    use: 2,
    snum41: 4,
    dataInitDone: true,
    sgradeDict: { 2: 3, 3: 0 },
    scapDict: { 2: 90 },
    openSkinTypes: ['2', '3'],
  });
  expect(line(WEAPON)?.upDict[2].grade).toBe(3);
  // The second key has master type 1 in the same layout; −1 sets its answer apart from a grade of
  // 0.
  expect([App.imm.getUpgradeGrade(SKIN), App.imm.getUpgradeGrade(1_001_000_001)]).toEqual([3, -1]);
  expect(heard).toEqual([[GEvent.IMM_INFO_UPDATE, WEAPON]]);
});

it('welcomes a skin that comes into use, and not those of the log-in', () => {
  const heard = hear(GEvent.IMM_ACTIVATE, GEvent.IMM_LEVEL_UP, GEvent.IMM_INFO_UPDATE);
  tell(PET, { 1: 3, gp_1: 40, use: 1, skg_1: 1 });
  expect(App.activateTip).toBeInstanceOf(ActivateTipManager);
  expect(App.activateTip.parent).toBeNull();
  let seen: object = {};
  // The values are copied during the event, because the record goes on changing: `gp` is still 40
  // here and becomes 90 afterwards.
  DispatcherManager.addListener(GEvent.IMM_LEVEL_UP, () => {
    const { grade = 0, gp = 0, use = 0 } = line(PET) ?? {};
    seen = { grade, gp, use };
  });
  tell(PET, { 1: 4, gp_1: 90, use: 2, skg_1: 1, skg_2: 1 });
  expect(App.activateTip.nameLab.text).toBe('Moss Turtle');
  // Whoever hears of a level sees it with the skin in use, and not yet what it took.
  expect(seen).toEqual({ grade: 4, gp: 40, use: 2 });
  // Zeros for level and experience do not overwrite what is known, so 4 and 90 stay, and the
  // message fires only the update.
  tell(PET, { 1: 0, gp_1: 0, use: 2, skg_2: 1 });
  expect(line(PET)).toMatchObject({ grade: 4, gp: 90 });
  expect(heard.map((event) => (event as unknown[])[0])).toEqual([
    ...[GEvent.IMM_LEVEL_UP, GEvent.IMM_INFO_UPDATE],
    ...[GEvent.IMM_ACTIVATE, GEvent.IMM_LEVEL_UP, GEvent.IMM_INFO_UPDATE],
    GEvent.IMM_INFO_UPDATE,
  ]);
});

it.each([
  ['a weapon', weapons, 1],
  ['a pet that evolves, with its talents', pets, 501],
])('names the power of a new skin as its page does: %s', (_, { type, raise }, skin) => {
  // Without this baseline the skin would pass for one from the log-in, and no tip would name it.
  tell(type, { 1: 1 });
  tell(type, { use: skin, [`skg_${skin}`]: 1 });
  expect(App.activateTip.fightView.fightCap).toBe(attributesAt(raise, skin, 1)?.p1);
});

it('counts the goods that raise a skin, and knows when it can rise', () => {
  // The empty place skips the goods of the first skin, so `second` raises the skin that `skin`
  // reads.
  const [, second] = goodsOfSkins(WEAPON_SKIN);
  const skin = () => line(WEAPON)?.upDict[2];
  game.receive(Incoming.GoodsMsgProxy.goodsUpdate, [{ id: 1, tid: second, count: 2, btype: 1 }]);
  expect(skin()).toMatchObject({ count: 2, isRed: true, isUpRed: false });
  // The rebirths let it rise further.
  tell(WEAPON, { skg_2: 10 });
  // Without rebirths the limit is 10, so at grade 10 the goods in hand no longer mark the skin.
  // Four rebirths lift the limit to 20, and the mark returns.
  expect(skin()?.isRed).toBe(false);
  game.receive(Incoming.PlayerMsgProxy.revolveLifeInfoo, { 1: 4 });
  expect(skin()?.isRed).toBe(true);
  expect(App.goods.getgetUpgradeGradeMax(second)).toBe(false);
});

it('has fashions and mounts among the companions, and a limit that rises with the rebirths', () => {
  game.receive(Incoming.PlayerMsgProxy.mountInfoHandker, { 1: 2, use: 1 });
  expect(line(MOUNT)).toMatchObject({ use: 1, sgradeDict: { 1: 2 } });
  expect(line(FASHION)?.upList[0].filter(({ hide }) => !hide)).toHaveLength(13);
  // A limit holds until the next step is reached: 3 rebirths still give 10, and the fourth gives
  // 20.
  expect([0, 3, 4, 99].map((rebirth) => App.imm.updateImmMaxUpLv(rebirth))).toEqual([10, 10, 20, 50]);
});

// Skins 500 and 501 stand on either side of a border between two families, for partners as for
// pets.
test.each([
  [PARTNER, 500, ImmortalSonType.FERE],
  [PARTNER, 501, ImmortalSonType.FERE_FIGHT],
  [PET, 500, ImmortalSonType.PET],
  [PET, 501, ImmortalSonType.PET_EVO],
  [PET, 601, ImmortalSonType.PET_GOD],
  [FIRE, 999, ImmortalSonType.FIRE],
  [ZEDLING, 1, ImmortalSonType.SWORD],
])('skin %i/%i belongs to family %i', (type, skin, family) => {
  expect(familyOf(type, skin)).toBe(family);
  // Pets that evolve stand among the ordinary ones.
  expect(Object.keys(line(PET)?.upList ?? {})).toEqual(['0', '2']);
});

// The count is given second but sent last: 4 ends the partners' request and 3 that of the spirits.
// A bare type falls back to 5, 1 and 1. For spirits the third value is replaced, so 9 becomes 2.
// Fashions have no pill request, so nothing is sent.
test.each([
  [[PET], [Ask.usePill3, 5, 1, 1]],
  [
    [PARTNER, 4, 1, 6],
    [Ask.usePill4, 6, 1, 4],
  ],
  [
    [SPIRIT, 3, 9, 6],
    [Ask.usePill7, 6, 2, 3],
  ],
  [[FASHION], undefined],
])('pills of %j are asked for as %j', (values, request) => {
  ImmortalMsgProxy.usePill(...(values as [number, number?, number?, 6?]));
  expect(game.sent[0]).toEqual(request);
});

it('links the evolution of each pet, and takes its look from what is finished', () => {
  const { evoNode = {} } = line(PET) ?? {};
  // The nodes are taken by their numbers and named for the checks below. The links run both ways:
  // node 2 stands before node 9, and node 9 after node 2.
  const { 9: change, 10: great, 2: stride } = evoNode[501];
  expect(Object.keys(evoNode[501])).toHaveLength(10);
  expect(change.preNode).toContain(stride);
  expect(stride.nextNode).toContain(change);
  expect(great.preNode.map(({ evoType }) => evoType)).toEqual([9, 8]);
  expect(Object.keys(stride.getCostInfo() ?? {})).toHaveLength(1);

  // What the log-in tells is no news.
  game.receive(Told.petEvoUpdate, { 501002: 3 });
  // 501002 is node 2 of skin 501. At grade 3 it is finished, so no cost is left to list.
  expect([stride.isFinish, stride.getCostGInfo()]).toEqual([true, []]);
  expect(App.imm.getImmAvatar(PET, 501)).toBe('lion_5');
  // The power told here is the 67 that the tip shows once node 9 is finished.
  tell(PET, { skg_501: 4, skcap_501: 67 });
  game.receive(Told.petEvoUpdate, { 501009: 1 });
  expect([App.imm.getImmEvoStatus(PET, 501), App.imm.getImmAvatar(PET, 501)]).toEqual([1, 'lion_3']);
  const { nameLab, fightView } = App.activateTip;
  expect([nameLab.text, fightView.fightCap]).toEqual(['Ember Cub', 67]);
});

it('wakes the skill of a god pet while four pets work for it', () => {
  tell(PET, { use: 601, skg_601: 1, skg_1: 1, skg_2: 1 });
  const work = (workers: object) =>
    game.receive(Told.godPetWorkInfo, {
      gbmk: workers,
      onecap_1: 30,
      onecap_2: 50,
      onecap_601: 900,
      onecap_501: 70,
    });
  // Place 4 is empty, so no skill wakes. Pets 501 and 2 are idle, and their powers come strongest
  // first: 70, then 50.
  work({ 1: 1, 2: 3, 3: 4 });
  // God pets never work, so they wait for no place.
  expect([App.imm.curPetSkill, App.imm.petCapNot]).toEqual([0, [70, 50]]);
  // The power at work is 30 + 50 + 70 = 150; pet 3 adds nothing, since no power was told for it.
  work({ 1: 1, 2: 2, 3: 3, 4: 501 });
  expect([App.imm.curPetSkill, App.imm.petCapNot, App.imm.getWorkPetCap()]).toEqual([601, [], 150]);
});

it('keeps the arrays, and proposes the strongest who stand in no other one', () => {
  tell(ZEDLING, { skg_1: 1, skg_2: 1, skg_3: 1, skg_4: 0, skg_5: 1 });
  const capMap = { 1: 10, 2: 40, 3: 30, 5: 40 };
  // Place 9 and array 7 do not exist and are dropped, while places that the message leaves out are
  // filled with 0.
  game.receive(Told.jianArray, { gbmk_1: { 1: 2, 9: 1 }, jianArr_1: 40, gbmk_7: { 1: 1 }, capMap, cap: 40 });
  expect(App.imm._jianDict).toEqual({
    1: { 1: 2, 2: 0, 3: 0 },
    2: { 1: 0, 2: 0, 3: 0, 4: 0 },
    3: { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 },
  });
  // Zedling 2 keeps its place, and the free ones go to 5 with 40 and 3 with 30.
  expect(App.imm.ImmJianArr(MasterType.ZEDLING_JIAN_ARRAY, 1)).toEqual({ 1: 2, 2: 5, 3: 3 });
  // Zedling 2 stands in the first array and 4 has no star, so only three are proposed for four
  // places.
  expect(App.imm.ImmJianArr(MasterType.ZEDLING_JIAN_ARRAY, 2)).toEqual({ 1: 5, 2: 3, 3: 1 });
  // A message without `gbmk_1` empties that array, yet the power noted for it stays at 40.
  game.receive(Told.jianArray, { capMap, cap: 0 });
  expect([App.imm._jianDict[1], App.imm._jianCapDict]).toEqual([{ 1: 0, 2: 0, 3: 0 }, { 1: 40 }]);
});

it('counts the tiers of a bond by all talismans that are held', () => {
  const talismans = (count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, 1]));
  game.receive(Told.immLifeFere, { immLifePetTalisGrade: talismans(5) });
  // Talismans alone are not enough: pet 2 has no star yet, so its bond is at 0.
  expect(App.imm.getImmlifeStatus(PET, 2)).toBe(0);
  tell(PET, { skg_1: 1, skg_2: 1 });
  expect([1, 2].map((pet) => App.imm.getImmlifeStatus(PET, pet))).toEqual([0, 2]);
  expect(App.imm.getImmAvatar(PET, 2)).toBe('turtle_4');
  expect([App.imm.getImmlifeCap(PET, 2, 1), App.imm.getImmlifeCap(PET, 2, 9)]).toEqual([35, undefined]);
  expect(App.imm.getImmlifeStatus(FIRE, 1)).toBeUndefined();
});

it('adds to the power of a skin no more advances than it has stars', () => {
  tell(PET, { skg_1: 1, skcap_1: 100 });
  const power = () => App.imm.getImmCap(PET, 1);
  game.receive(Told.immAdvance, { [PET]: { 1: 2 } });
  const full = power();
  // Nine advances give the same power as two, so what goes beyond the stars of the skin is cut
  // off.
  game.receive(Told.immAdvance, { [PET]: { 1: 9 } });
  expect(full).toBeGreaterThan(100);
  expect(power()).toBe(full);
});

it('strengthens each line by its own field of a realm', () => {
  const realm = TemplateManager.upgradeTempCate.getTempByParams(MasterType.TURN_UP, 1, 1);
  // The numbers are thousandths, so 10 adds 0.01. Weapons and flames have no field here and get 0.
  Object.assign(realm ?? {}, { p6: '1,10|2,20|3,30' });
  const added = [PARTNER, MasterType.WINGS, PET, WEAPON, FIRE].map((type) => App.imm.getAttrAdd(1, type));
  expect(added).toEqual([0.01, 0.02, 0.03, 0, 0]);
  expect(App.imm.getAttrAdd(0, PARTNER)).toBe(0);
});

it('counts goods for every skin that they raise', async () => {
  const skins = TemplateManager.upgradeTempCate.getSubTempByMasType(PET_SKIN);
  const shared = Number(skins?.[1][1]?.cost);
  // Pet 2 now costs the same goods as pet 1, so one stack has to count in full for both.
  Object.assign(skins?.[2][1] ?? {}, { cost: String(shared) });
  const { ImmortalVO } = await import('./ImmortalVO.ts');
  // The record is built again so that it starts from the changed rows.
  Object.assign(App.imm._immInfoDict, { [PET]: new ImmortalVO(PET) });
  game.receive(Incoming.GoodsMsgProxy.goodsUpdate, [{ id: 1, tid: shared, count: 3, btype: 1 }]);
  expect([1, 2, 3].map((pet) => line(PET)?.upDict[pet].count)).toEqual([3, 3, 0]);
});
