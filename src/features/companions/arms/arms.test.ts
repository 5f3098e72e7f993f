/*
 * Plays the weapon and wing pages through the screen: activating, raising, wearing, refining,
 * pills, groups and red points, and the lesson that teaches refining. `start` opens a page and
 * gathers the tips shown, and `tap` presses a part and lets the game settle. Results are checked
 * in the client's records, on the labels and partly in the server's own line. Goods are given in
 * exact numbers, because many checks depend on where they run out.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { MainToolBar } from '#hud/main/MainToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { PlayerHandler } from '#scene/fighters/PlayerHandler';
import { give } from '#server/core/bag';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { FirstLookTip } from '#widgets/tips/cards/FirstLookTip';
import { weapons, wings } from '../core/companions.ts';
import { pillsOfSkins, trailOf } from '../core/sample/carried.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { NoviceCelestialSoldierUpgrade } from './lessons.ts';

ownRows();

const { WEAPON, WINGS } = MasterType;
/**
 * The names come from the order in which the sample lists its goods, so a new entry at the front
 * would shift them.
 */
const [{ tid: WILLOW }, { tid: NEEDLE }] = trailOf(WEAPON);
const [{ tid: LEAVES }] = trailOf(WINGS);
const { IMM_41, IMM_45 } = StaticData;

let game: TestGame;
let tips: string[];
beforeEach(() => {
  tips = [];
});

/**
 * The tips are caught before the page opens, so that those from opening it count too. The stub
 * also keeps them off the screen.
 */
async function start(page: 'ArtifactView' | 'PinionView', startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs });
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(page);
  await game.advance(100);
}

const partOf = (part: string) => findPart(game.stage, part);
const textOf = (part: string) => (partOf(part) as { text?: string })?.text;
const labelOf = (part: string) => (partOf(part) as { label?: string })?.label;
/**
 * A button's red point is told by its icon: no icon, or no button, counts as dark.
 */
const isLit = (part: string) => !!(partOf(part) as { icon?: unknown })?.icon;
const line = (type: number) => App.imm.getImmInfoByType(type)!;

/**
 * Half a second of game time passes, in which answers arrive and popups open or close.
 */
async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(500);
}

it('activates weapons, raises them and carries another one, which everybody sees', async () => {
  // Three goods for the first weapon pay for activating it and two raises, so the fourth attempt
  // below must fail.
  await start('ArtifactView', { goods: `${WILLOW}x3|${NEEDLE}x1` });
  // The map is entered so that the player has a figure whose weapon can be checked.
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  // Looks the figure up at each call, since the weapon's model changes as the test goes on.
  const onMap = () =>
    (Reflect.get(App.scene.scene ?? {}, '_playerHandler') as PlayerHandler).avatar?.getPart(
      AvatarConsts.PART_WEAPON,
    )?.model;
  await tap('activationBtn');
  expect([line(WEAPON).sgradeDict, App.playerVo.w]).toEqual([{ 1: 1 }, '10002']);
  await tap('itemList.1');
  expect(textOf('sceneView.nameLab')).toBe('Tea Needle');
  await tap('activationBtn');
  // Activating the second weapon also puts it on. The model on the map is the worn look with a 1
  // added: `10003` becomes `100031`.
  expect([App.playerVo.w, onMap()]).toEqual(['10003', '100031']);
  await tap('itemList.0');
  await tap('wearBtn');
  // Back to the first weapon by `wearBtn`, which changes what is used, the look and the figure
  // together.
  expect([line(WEAPON).use, App.playerVo.w, onMap()]).toEqual([1, '10002', '100021']);

  // One that the player has leads on to a popup, where the last of its goods goes.
  await tap('activationBtn');
  await tap('upgradeBtn');
  await tap('upgradeBtn');
  expect([line(WEAPON).sgradeDict[1], tips]).toEqual([3, ['Raising…', 'Raising…']]);
  expect(Number(textOf('sceneView.valueLab'))).toBe(line(WEAPON).scapDict[1]);
  const sources = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  await tap('upgradeBtn');
  // The goods are used up, so the tap must lead to where one more is found.
  expect(sources).toHaveBeenCalledWith(WILLOW, 1);

  // A second start from the same game shows that grade and choice were kept by the server and not
  // only by the client.
  const again = await startGame({ reload: game });
  await again.until(() => line(WEAPON).sgradeDict[1] === 3, 'the weapon');
  expect([line(WEAPON).use, App.playerVo.w]).toEqual([1, '10002']);
});

it('refines all of them together, as far as the goods go', async () => {
  await start('ArtifactView', { goods: `${IMM_41}x25` });
  await tap('refinementBtn');
  await tap('refinementBtn');
  // Nothing is carried yet, so refining is refused with a tip although the goods are there.
  expect(tips).toEqual([Language.getString('pinion4', 'Weapons')]);
  give(game.player, { tid: WILLOW, count: 1 });
  await tap('closeBtn');
  await tap('activationBtn');
  // One weapon is enough to light the button, since the 25 goods are still unspent.
  expect(isLit('refinementBtn')).toBe(true);
  await tap('refinementBtn');
  expect(textOf('culPro.proBar.labelDisplay')).toBe('0/100');
  // By now the popup is open, so this tap meets the button of the same name inside it, and one
  // press spends all the goods.
  await tap('refinementBtn');
  await game.advance(1000);
  // A hundred for the first level, ten more for each that follows.
  expect([line(WEAPON).grade, line(WEAPON).gp, textOf('culPro.proBar.labelDisplay')]).toEqual([
    2,
    250,
    '40/120',
  ]);
  // All goods are gone, so the dot is out, and the name carries the level.
  expect([textOf('sceneView.nameLab'), isLit('refinementBtn')]).toEqual(['Weapon Lv.2', false]);
  // Without goods it makes room for where they come from.
  await tap('refinementBtn');
  expect(partOf('culPro')).toBeUndefined();
});

it('keeps great wings of somebody who has no others, and refines them', async () => {
  await start('PinionView', { goods: `${IMM_45}x10` });
  // The server's line is set directly to hold nothing but the great wings, and the request is sent
  // without a button, so only the server's handling is tested.
  const own = lineOf(game.player, WINGS);
  own.sgradeDict = { 501: 2 };
  App.socket.sendArgs(Outgoing.ImmortalMsgProxy.autoUpImm, WINGS);
  await game.advance(200);
  // Ten goods give the 100 points of the first level. The great wings must still be there with
  // their grade untouched.
  expect([own.grade, own.sgradeDict]).toEqual([1, { 501: 2 }]);
});

it('tells pills for one pair of wings from those for all', async () => {
  const [, { pill, percent }] = pillsOfSkins;
  await start('PinionView', { goods: `${LEAVES}x2|${pill}x3|${percent}x12` });
  await tap('pillBtn');
  await tap('useBtn');
  // Without wings the pills can be looked at, but using one only gives a tip.
  expect(tips).toEqual([Language.getString('imm12')]);
  await tap('closeBtn');
  await tap('activationBtn');
  // The first tap activates the wings, the second opens the popup in which they are raised to
  // grade 2.
  await tap('activationBtn');
  await tap('upgradeBtn');
  await tap('closeBtn');
  await tap('pillBtn');
  await tap('allUseBtn');
  await tap('closeBtn');
  // Three pills were held, yet the limit lets only 2 be eaten. They count in `snum`, those in
  // percent in `snum45`.
  expect([line(WINGS).snum, labelOf('pillBtn')]).toEqual([2, 'Pills 2/2']);
  await tap('pctPillBtn');
  await tap('allUseBtn');
  await tap('closeBtn');
  // The same with the other kind: 10 of the 12 are eaten, and the label shows the limit as
  // reached.
  expect([line(WINGS).snum45, labelOf('pctPillBtn')]).toEqual([10, 'Talent 10/10']);
});

it('lights its tab for a group that has come together, until that is joined', async () => {
  await start('ArtifactView', { chapter: 12, goods: `${NEEDLE}x1` });
  await tap('activationBtn');
  // The point must show on the tab as well as on the button, so that the player finds the way from
  // outside the page.
  expect([isLit('soldierBtn'), isLit('groupBtn')]).toEqual([true, true]);
  await tap('groupBtn');
  await tap('upgradeBtn');
  // Joining the group puts out the rule itself and the button's dot.
  expect([RedPointUtils.treasureWeap(), isLit('groupBtn')]).toEqual([false, false]);
});

it('offers no pills to somebody without a weapon', async () => {
  await start('ArtifactView');
  await tap('pillBtn');
  // The popup must not open at all, so its button is checked along with the tip.
  expect([tips, partOf('useBtn')]).toEqual([[Language.getString('artifact8')], undefined]);
});

// Compares grade 1 with grade 7: the weapon's rate stays at 1, while that of the wings grows from
// 1 to 7.
it('gives rates of weapons at every grade alike, those of wings grade by grade', async () => {
  await startGame({ startAs: {} });
  const [LAMP, FINS] = [5, 6];
  const rates = (grade: number) => [
    attributesAt(weapons.raise, LAMP, grade)?.crdamrate,
    attributesAt(wings.raise, FINS, grade)?.decrate,
  ];
  expect([rates(1), rates(7)]).toEqual([
    [1, 1],
    [1, 7],
  ]);
  const [one, seven] = [1, 7].map((grade) => Number(attributesAt(weapons.raise, LAMP, grade)?.hp));
  // The weapon's other attributes do grow with the grade, so the constant rate above is not due to
  // a grade that is ignored.
  expect(seven).toBe(7 * one);
});

it('never raises what does not rise by its goods', async () => {
  await start('ArtifactView', { goods: `${WILLOW}x3` });
  const { temp } = line(WEAPON).upDict[1];
  // A price of -1 marks what cannot be raised by goods. It is set before activating, so that the
  // state after it is already reckoned with it.
  temp.needgp = -1;
  await tap('activationBtn');
  // Two of the three goods are left, so it is not for want of goods that the point stays dark.
  expect([line(WEAPON).upDict[1].isRed, canRaise(weapons.raise, 1)]).toEqual([false, false]);
  await tap('activationBtn');
  // The second tap gives a tip where otherwise the popup with `upgradeBtn` would open.
  expect([tips, partOf('upgradeBtn')]).toEqual([[Language.getString('imm21')], undefined]);
});

it.each([
  ['a newcomer', { chapter: 1 }, false],
  ['somebody further on', { chapter: StaticData.ARTIFACT_CH }, true],
  ['a noble player', { chapter: 1, vip: StaticData.IMM_ARTIFACT_VIP }, true],
])('lights the tab of %s as weapons begin to count', async (_who, startAs, isRed) => {
  // The goods are the same in all rows, so only the chapter or the noble rank can make the
  // difference. Either of them is enough.
  await startGame({ startAs: { ...startAs, goods: `${WILLOW}x5|${IMM_41}x5` } });
  expect(RedPointUtils.checkArtifact(WEAPON)).toBe(isRed);
});

it('has the first wings put on as soon as a boss has left them', async () => {
  game = await startGame({ startAs: { chapter: 4 } });
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  App.specialTips.setup();
  // The wings arrive during play and not with the start, as the card answers to goods that are
  // new.
  await game.hold(LEAVES, 1);
  expect(RedPointUtils.checkArtifact(WINGS)).toBe(true);
  // Searches anew at each call, because the card appears only some time after the goods.
  const card = () => App.layer.toolsLayer.children.find((child) => child instanceof FirstLookTip);
  await game.until(card, 'the card');
  game.tap(card()?.confirmBtn as never);
  await game.advance(300);
  // Confirming the card activates the wings and puts them on in one go, which also puts out the
  // red point.
  expect([App.imm.getImmInfoByType(WINGS)?.use, RedPointUtils.checkArtifact(WINGS)]).toEqual([1, false]);
});

// Follows the arrow from the main bar to the refining popup and taps whatever it points at, so a
// wrong target breaks the chain.
it('shows a newcomer how to refine', async () => {
  game = await startGame({ startAs: { chapter: 15, goods: `${WILLOW}x1|${IMM_41}x10|${IMM_45}x10` } });
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  const LESSON = 900_041;
  // The lesson is registered under its number first, since `do` knows it by nothing else.
  App.guide.addNoviceClass(LESSON, NoviceCelestialSoldierUpgrade);
  App.guide.do(LESSON);
  await game.advance(100);
  // Read afresh after each tap, because the arrow moves on to another button.
  const target = () => NoviceArrowManager.instance.arrowView?.target as { label?: string } | null;
  expect(target()).toBe(MainToolBar.instance.roleBtn);
  game.tap(MainToolBar.instance.roleBtn);
  await game.until(() => App.ui.getUIById(UIConst.ROLE), 'the screen');
  await game.advance(300);
  const seen = [target()?.label];
  for (let step = 0; step < 2; step++) {
    game.tap(target() as never);
    await game.advance(300);
    seen.push(target()?.label);
  }
  // The labels are those of the tab, of the button on the page and of the button in the popup, in
  // that order.
  expect(seen).toEqual(['Weapon', 'Refine', 'Weapon Upgrade']);
  const before = line(WEAPON).gp;
  game.tap(target() as never);
  // The last tap refines for real: the lesson is over, and the points have grown.
  await game.advance(100);
  expect(App.guide.isNoviceing).toBe(false);
  expect(line(WEAPON).gp).toBeGreaterThan(before);
});
