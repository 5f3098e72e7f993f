/*
 * Plays the great looks through a started game: taps on the real pages, requests to the test
 * server, and checks of what was sent, what the state became and what is visible. `start` opens
 * the frame on a tab and clears the log of requests, so a test sees what its own steps send.
 * `game` and `tips` are shared by the helpers; a test has to start a game before it looks for
 * parts or taps.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { DisplayObject, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import type { GreatPage } from '#widgets/growth/looks/GreatPage';
import { goodsOfSkins } from '../../companions/core/sample/carried.ts';
import type { NineImmortalsFrame } from './NineImmortalsFrame.ts';
import { calNineCap, calTenMountCap } from './powers.ts';
import { NINE_MEDICINE } from './sample/arts.ts';
import { trails } from './sample/greats.ts';

ownRows();

const { WEAPON_SKIN, WEAPON } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;
const [immortals, knives] = trails;
/**
 * Indexes of tabs, not of `trails`: the knives come second there but have tab 2. Tab 1 is passed
 * over, as no test here opens it.
 */
const [IMMORTALS, , KNIVES] = [0, 1, 2];

let game: TestGame;
let tips: string[];
beforeEach(() => {
  tips = [];
});

/** Before the chapters that leave great looks, but on a day on which they are open. */
async function start(tab: number, startAs: StartAs = {}): Promise<GreatPage> {
  game = await startGame({ startAs: { day: 10, chapter: 15, ...startAs } });
  // Tips are collected instead of shown, so that tests can compare their texts.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const frame = await game.open<NineImmortalsFrame>(UIConst.NINE_IMMORTAL, tab);
  // The frame may be open before its page is there, hence the wait.
  const page = await game.until(() => frame.currView as unknown as GreatPage | null, 'the page');
  await game.advance(100);
  game.sent.length = 0;
  return page;
}

const partOf = (part: string) => findPart(game.stage, part);
const textOf = (part: string) => (partOf(part) as { text?: string })?.text;
/**
 * A part that does not exist counts as not visible.
 */
const isThere = (part: string) => partOf(part)?.visible ?? false;

async function tap(part: string | DisplayObject): Promise<void> {
  game.tap(part);
  // Gives the request, its answer and the redraw time to happen before the test goes on.
  await game.advance(200);
}

it('activates a great look by one of its goods, raises it, and wears it for all to see', async () => {
  const [{ token, part }] = knives;
  // Two tokens: one activates the knife and one raises it to grade 2, after which none is left for
  // a red dot.
  const page = await start(KNIVES, { goods: `${token}x2` });
  expect([page.currTemp?.name, page.stepBtn.label, isThere('wearBtn')]).toEqual([
    'Grinning Edge',
    'Activate',
    false,
  ]);
  // Taken before the activation, so that the gain in attack can be seen.
  const { atk } = attributesOf(game.player);
  await tap('stepBtn');
  expect(game.sent).toEqual([[Ask.activateImmSkin, WEAPON, part]]);
  expect([page.currGrade, page.stepBtn.label]).toEqual([1, 'Upgrade']);
  expect(attributesOf(game.player).atk).toBeGreaterThan(atk);

  await tap('wearBtn');
  expect([App.playerVo.w, isThere('wearBtn')]).toEqual(['10526', false]);
  await tap('stepBtn');
  // Once the look is active, `stepBtn` no longer acts at once; the raise is confirmed with a
  // second button.
  await tap('upgradeBtn');
  expect([page.currGrade, RedPointUtils.checkKnifeByTemp(page.currTemp!)]).toEqual([2, false]);
  // What the ordinary weapons have, eat and list is their own.
  expect(App.imm.getImmInfoByType(WEAPON)?.upList[0].some(({ subType }) => subType === part)).toBe(false);
  expect(game.warnings).toEqual([]);
});

it('keeps the last choice when one is tapped that is still to come, and shows nothing where all are', async () => {
  await start(IMMORTALS);
  const list = partOf('itemList.itemList') as List;
  await tap(list.getRendererAt(2) as DisplayObject);
  const name = textOf('sceneView.nameLab');
  // The look still to come is the last row of the list.
  const secret = (list.dataProvider?.length ?? 0) - 1;
  // Scrolls far down and lays out at once, so that the last row has a renderer to tap.
  (partOf('itemList.itemScroller') as unknown as { scrollH: number }).scrollH = 1000;
  game.stage.layoutNow();
  await tap(list.getRendererAt(secret) as DisplayObject);
  expect([textOf('sceneView.nameLab'), list.selectedIndex, tips]).toEqual([
    name,
    2,
    [Language.getString('nineimmortal11')],
  ]);

  // Hides the whole line in its templates; the frame is then closed and opened again to draw from
  // them.
  for (const { temp } of App.imm.getImmInfoByType(WEAPON)?.upList[1] ?? []) temp.hide = 1;
  App.ui.close(UIConst.NINE_IMMORTAL);
  const frame = await game.open<NineImmortalsFrame>(UIConst.NINE_IMMORTAL);
  await game.until(() => frame.currView, 'the page');
  await game.advance(100);
  expect(['stepBtn', 'wearBtn', 'costLine', 'medianBtn', 'seeBtn'].filter(isThere)).toEqual([]);
});

it('learns the art of the knives: talents open one after the other, and slots take each look once', async () => {
  const [weapon] = goodsOfSkins(WEAPON_SKIN);
  // The token is for the knife, the weapon's goods for an ordinary look to place, and the souls
  // for the skill and talents.
  await start(KNIVES, { goods: `${knives[0].token}x1|${weapon}x1|${StaticData.KNIFE_SOUL}x9` });
  await tap('stepBtn');
  // Asked for directly, because the open page deals with knives and not with ordinary weapons.
  App.socket.sendArgs(Ask.activateImmSkin, WEAPON, 1);
  await game.advance(100);
  expect(RedPointUtils.knifeSkillRedPoint()).toBe(true);
  await tap('skillBtn');
  await tap('raiseBtn');
  expect(App.skinManager.ksgrade).toBe(1);

  const talents = partOf('talentList') as List;
  const talent = (index: number) => tap(talents.getRendererAt(index) as DisplayObject);
  // The second talent is tried while the first has no grade, so a tip must come instead of the
  // list.
  await talent(1);
  await tap('placeBtn');
  expect(tips).toEqual([Language.getString('looks_talent_before')]);
  // The first talent is free to begin with.
  await talent(0);
  game.sent.length = 0;
  await tap('raiseBtn');
  expect([game.sent, App.skinManager.knifeTalentDic]).toEqual([[[Ask.sendKnifeTalent, 1]], { 1: 1 }]);
  // No power tells of that.
  expect(game.textOf('nowLines')).toContain('True Knife Damage 50');

  // Sent past the page: a placement for talent 99 must leave the slots as they are.
  App.socket.sendArgs(Ask.sendKnifeTalent, 99, 1);
  await game.advance(100);
  expect(App.skinManager.weaponSetDic).toEqual({});
  // The first talent now has a grade, so the second opens. Its slot is keyed by the talent and
  // holds the look: `{ 2: 1 }`.
  await talent(1);
  await tap('placeBtn');
  await tap('selectBtn');
  expect(App.skinManager.weaponSetDic).toEqual({ 2: 1 });
  expect(isThere('selectBtn')).toBe(false);
  expect(App.skinManager.calWeaponCap(WEAPON_SKIN)).toBeGreaterThan(0);
  // Look 1 already lies in slot 2, so asking for it in slot 4 as well must change nothing.
  App.socket.sendArgs(Ask.sendKnifeTalent, 4, 1);
  await game.advance(100);
  expect(App.skinManager.weaponSetDic).toEqual({ 2: 1 });
});

it('feeds an immortal as long as there is medicine', async () => {
  const medicine = NINE_MEDICINE;
  const [{ token, part }] = immortals;
  await start(IMMORTALS, { goods: `${token}x1|${medicine}x3` });
  // No medicine is offered before the look is active.
  expect(isThere('medianBtn')).toBe(false);
  await tap('stepBtn');
  // Read after the activation, so that the later gain comes from the medicine alone.
  const power = App.skinManager.calSingleCap(WEAPON_SKIN, part);
  await tap('medianBtn');
  await tap('allUseBtn');
  // One tap eats the whole stack of 3, counted under the look that ate it.
  expect(App.skinManager.mediansDic).toEqual({ [part]: 3 });
  expect(App.skinManager.calSingleCap(WEAPON_SKIN, part)).toBeGreaterThan(power);
  // Token and medicine are both used up, so nothing is left to call for a tap.
  expect(RedPointUtils.checkNineStepRedPoint()).toBe(false);
});

test('powers add up what a look gives, what it ate, and its worships', async () => {
  game = await startGame();
  const given = { tid: 0, p1: 40 };
  // Without given attributes the grade adds nothing, which leaves the worth of one worship here
  // and of one dose below.
  const bonus = calNineCap(undefined, 5, 1);
  const dose = calNineCap(undefined, 5, 0, 1);
  expect([bonus > 0, dose > 0]).toEqual([true, true]);
  expect(calNineCap(given, 3, 2, 4)).toBe(3 * 40 + 2 * bonus + 4 * dose);
  // Worships and medicines that are left out count as none: 3 * 40 = 120.
  expect(calTenMountCap(given, 3)).toBe(120);

  // Of what lies in the slots of the knives, immortals count here, and each a little less than its power.
  const { skinManager } = App;
  // Simple powers by number: 501 is worth 100 and 502 is worth 200.
  vi.spyOn(skinManager, 'calXianSingleCap').mockImplementation((_master, part) => 100 * (part - 500));
  // Look 3 is an ordinary weapon, 601 a knife and 0 an empty slot, so 501 and 502 remain: about
  // 63.1 + 117.7 = 180.8.
  skinManager.weaponSetDic = { 2: 3, 6: 501, 10: 502, 4: 601, 8: 0 };
  expect(skinManager.calXianCap(WEAPON_SKIN)).toBeCloseTo(100 ** 0.9 + 200 ** 0.9);

  // Without a template for the bonuses the whole power is 0, even the part that the grade would
  // give.
  vi.spyOn(TemplateManager.upgradeTempCate, 'getTempByParams').mockReturnValue(undefined);
  expect(calNineCap(given, 3, 2, 4)).toBe(0);
});

it('shows the lines that the server has switched on', async () => {
  await start(IMMORTALS);
  // A function, so that the second call sees the tabs as they are after the switch.
  const tabs = () => ['nineImmortalsBtn', 'tenMountBtn', 'demonKnifeBtn', 'evilWingBtn'].filter(isThere);
  expect(tabs()).toHaveLength(4);
  // Switch 1099 is the one that `isOpenByKnife` asks for; once it is off, the knives lose their
  // tab and the others stay.
  game.receive(Incoming.CommonMsgProxy.switch, { 1099: null });
  await game.advance(100);
  expect(tabs()).toEqual(['nineImmortalsBtn', 'tenMountBtn', 'evilWingBtn']);
  expect(RedPointUtils.upgradeRedPoint(42)).toBe(false);
});

it('is closed on the first days, and its goods wait until then', async () => {
  const [{ token, part }] = immortals;
  // The chapter is the same as in `start`, so it is the day that keeps the looks closed.
  game = await startGame({ startAs: { day: 1, chapter: 15, goods: `${token}x1` } });
  expect([RedPointUtils.checkNineCond(), RedPointUtils.checkNineLogoRedpoint()]).toEqual([false, false]);
  const [stack] = App.goods.getGoodsListByBagType(1).filter(({ tid }) => tid === token);
  // Uses the goods directly, without a page; the look must stay inactive and the token must not be
  // spent.
  App.socket.sendArgs(Outgoing.GoodsMsgProxy.useGoods, stack.id, 1);
  await game.advance(100);
  expect(App.imm.getImmInfoByType(WEAPON)?.sgradeDict[part]).toBeUndefined();
  expect(App.goods.getGoodsCount(token)).toBe(1);
});
