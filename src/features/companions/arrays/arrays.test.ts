/*
 * Plays the array pages through a started test game: taps buttons by the ids of their parts, lets
 * time run, then compares the places, the tips, the sent messages and the red dots. Each test
 * calls `start` itself, because the game and the spy on tips exist only after that. Some tests
 * change the client's dictionaries directly to reach a state without playing up to it. The table
 * of cases holds the red dot and the one-press choice to the same answer.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { DamageVO } from '#scene/battle/DamageVO';
import { damageCreate } from '#scene/battle/damageCreate';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';

const { FIRE_ARRAY, ZEDLING, ZEDLING_JIAN_ARRAY: JIAN } = MasterType;
const { sendFireArray } = Outgoing.ImmortalMsgProxy;

/**
 * Set by `start`, so nothing may use it before that call.
 */
let game: TestGame;
/**
 * Texts of the tips shown since the game started, oldest first; emptied before each test.
 */
let tips: string[];
beforeEach(() => {
  tips = [];
});

/**
 * The caller's settings are spread last and so win over day 10 and chapter 60. The spy comes after
 * the start, so tips from the start itself aren't collected, and later ones are recorded instead
 * of shown.
 */
async function start(startAs: StartAs): Promise<void> {
  game = await startGame({ startAs: { day: 10, chapter: 60, ...startAs } });
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

/**
 * Gives undefined for a part that isn't there, so a missing label fails a comparison rather than
 * throwing.
 */
const textOf = (part: string) => (findPart(game.stage, part) as { text?: string })?.text;
/**
 * The keys are place numbers, which JavaScript lists in ascending order, so the first entry is
 * place 1. A 0 is an empty place.
 */
const places = (array = 1) => Object.values(App.imm._jianDict[array]);

/**
 * Runs the game on by 500 after the tap, so that what it sets off can show before the next check.
 */
async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(500);
}

it('wakes an array, and fills it with the strongest by one press', async () => {
  await start({ companions: 8 });
  await game.open('ImmJianView');
  await game.advance(100);
  // A place in an array that still sleeps answers with a tip, and there is no button to fill it
  // yet.
  await tap('itemGroup.0');
  expect([tips, findPart(game.stage, 'onKeyBtn')]).toEqual([[Language.getString('public010')], undefined]);
  await tap('activityBtn');
  // Once awake, the array has free companions and empty places, so the dot stays on although the
  // button for waking is gone.
  expect([findPart(game.stage, 'activityBtn'), RedPointUtils.checkJianItemRedPoint(JIAN, 1)]).toEqual([
    undefined,
    true,
  ]);
  await tap('onKeyBtn');
  // Strongest first: 6 is stronger than 5, and 5 than 4.
  expect(places()).toEqual([6, 5, 4]);
  expect(textOf('sceneView.valueLab')).toBe(String(App.imm._jianCapDict[1]));
  expect(RedPointUtils.checkJianRedPoint(JIAN)).toBe(false);
  // Forgets the messages so far, so that the second press can be shown to send nothing.
  game.sent.length = 0;
  await tap('onKeyBtn');
  expect([tips.at(-1), game.sent]).toEqual([Language.getString('imm188'), []]);
});

it('lets the player choose who stands where', async () => {
  await start({ companions: 8, vip: 3 });
  await game.open('ImmJianView');
  // Wakes and fills the first array, turns to the second, wakes it too and opens the popup for its
  // second place.
  for (const button of ['activityBtn', 'onKeyBtn', 'jianBtn2', 'activityBtn', 'itemGroup.1'])
    await tap(button);
  // The weakest who is free comes first, then those who stand in the other array.
  const names = [0, 3].map((row) => textOf(`itemGroup.${row}.nameLab`));
  // Three are free and fill rows 0 to 2. Row 3 is the weakest of those placed in the first array,
  // which is 4.
  expect(names).toEqual(['Reed Needle', 'Thunder Quill']);
  expect(textOf('itemGroup.3.placeLab')).toBe('In: Three Stars');
  await tap('itemGroup.3.placeBtn');
  // Taking 4 for place 2 also empties the place that it held in the first array.
  expect([places(2), places(1)]).toEqual([
    [0, 4, 0, 0],
    [6, 5, 0],
  ]);
  // The choice is made; another one puts somebody else there, or nobody.
  expect(findPart(game.stage, 'placeBtn')).toBeUndefined();
  // Now the popup is for place 1. Row 3 is still 4, which changes places with the empty one: [0,
  // 4, 0, 0] becomes [4, 0, 0, 0].
  await tap('itemGroup.0');
  await tap('itemGroup.3.placeBtn');
  expect(places(2)).toEqual([4, 0, 0, 0]);
  // The same row once more, but 4 already stands in this very place, so the press takes it out.
  await tap('itemGroup.0');
  await tap('itemGroup.3.placeBtn');
  expect(places(2)).toEqual([0, 0, 0, 0]);
});

// The second array asks for grade 3. At grade 2 the tip names that grade and the scene still shows
// the first array.
it('keeps the last array in view where another one asks for a VIP grade', async () => {
  await start({ companions: 8, vip: 2 });
  await game.open('ImmJianView');
  await tap('jianBtn2');
  expect([tips, textOf('sceneView.nameLab')]).toEqual([[Language.getString('public087', 3)], 'Three Stars']);
});

it('says how many zedlings open the arrays', async () => {
  await start({});
  const { sgradeDict } = App.imm.getImmInfoByType(ZEDLING)!;
  // Leaves the player one zedling, so the condition reads 1 of 2.
  for (const zedling of Object.keys(sgradeDict).slice(1)) delete sgradeDict[zedling];
  App.ui.open(UIConst.IMM_ZEDLING, 3);
  await game.until(() => findPart(game.stage, 'conditionLab'), 'the condition');
  expect([textOf('conditionLab'), findPart(game.stage, 'openGroup')]).toEqual([
    expect.stringContaining('1/2'),
    undefined,
  ]);
  expect(RedPointUtils.checkJianRedPoint(JIAN)).toBe(false);
});

/** Powers by zedling, who stands in the array, and who in another one. */
test.each([
  ['a free place', [0, 2, 3], [], true],
  ['the strongest in place', [6, 5, 4], [], false],
  ['them in another order', [4, 6, 5], [], false],
  ['somebody stronger free', [6, 5, 3], [], true],
  ['him in another array', [6, 5, 3], [4], false],
])('with %s, the dot and the press say the same', async (_case, here, elsewhere, changes) => {
  await start({ companions: 8 });
  const { _jianDict: dict, _jianIonfoDict: holders } = App.imm;
  // Grade 1 wakes the array. Asleep, it would show no dot for its places, or one for being ready
  // to wake.
  App.imm.setSkinGrade(App.imm.getImmInfoByType(JIAN)!.stempDict[1]!.tid, 1);
  dict[1] = Object.fromEntries(here.map((skin, index) => [index + 1, skin]));
  // A 0 is nobody and must not be entered as a holder.
  for (const skin of here) if (skin) holders[skin] = 1;
  for (const skin of elsewhere) holders[skin] = 2;
  const best = Object.values(App.imm.ImmJianArr(JIAN, 1) ?? {});
  // Compares who is chosen and not where they stand: 4, 6, 5 against a best of 6, 5, 4 is no
  // change.
  const differs = best.some((skin) => !here.includes(skin));
  expect([RedPointUtils.checkJianItemRedPoint(JIAN, 1), differs]).toEqual([changes, changes]);
});

it('feeds the emperor’s flame, which strikes along', async () => {
  await start({ companions: 8 });
  await game.open('FireArrayView');
  const power = attributesOf(game.player).cap;
  // The attacker bears the player's own id, since the flame adds nothing to the blows of anybody
  // else.
  const strike = () => {
    const own = Object.assign(new BattleAttr(), { ...App.player.playerAttrsInfo, id: App.playerVo.uid });
    return damageCreate(false, new DamageVO(), own, new BattleAttr(), null, false, 0, 0);
  };
  // Before it is fed the flame is at stage 0, where its strike is 0.
  expect([textOf('sceneView.nameLab'), strike().emperor]).toEqual(['Ring of Flames', 0]);
  game.sent.length = 0;
  await tap('onKeyBtn');
  // One press sends a single message with all four places.
  expect(game.sent).toEqual([[sendFireArray, 1, { 1: 7, 2: 4, 3: 3, 4: 6 }]]);
  expect([textOf('sceneView.nameLab'), textOf('stageLab')]).toEqual([
    'Void Flame',
    Language.getString('imm21'),
  ]);
  expect(attributesOf(game.player).cap).toBeGreaterThan(power);
  const { emperor, v } = strike();
  expect(emperor).toBeGreaterThan(0);
  // The flame is an addition: it must stay under 3% of the value `v` of the same strike.
  expect(emperor).toBeLessThan(0.03 * v);
  expect(RedPointUtils.checkJianRedPoint(FIRE_ARRAY)).toBe(false);
  await tap('skillDesBtn');
  expect(textOf('skillName')).toBe('Void Flame');
  expect(game.warnings).toEqual([]);
});
