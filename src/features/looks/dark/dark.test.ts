/*
 * Plays the dark series through a whole started game: making a cloth, forming a suit, sending it
 * into battle, turning dark and raising a skill. Each test starts its own game through start,
 * startInSuit or startGame, then taps or sends requests and waits until the state shows the
 * answer. The variables game and tips are shared and replaced at a new start, so helpers such as
 * textOf look at the latest game. Time moves only as the tests advance it, and several
 * expectations rest on the sums of those steps.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { DarkOp } from '#core/tables/DarkOp';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Group } from '#engine';
import { litThings } from '#guide/tasks/litThings';
import { DarkSeriesBtn } from '#hud/skills/DarkSeriesBtn';
import { MainSkillPopUI } from '#hud/skills/MainSkillPopUI';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { BattleAttr } from '#scene/battle/BattleAttr';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { HIGHER, HIGHER_MAP } from '../../bosses/relic/rules.ts';
import { darkTrail } from './sample.ts';

/**
 * The tests follow the first cloth of the trail with the weapon and wings that go with it.
 */
const [{ threads, tokens, cloth, weapon, wings }] = darkTrail;
const { PlayerMsgProxy: Ask } = Outgoing;

let game: TestGame;
let tips: string[];

async function start(startAs: StartAs): Promise<void> {
  // Day 10 is only a default: startAs is spread after it and may bring its own day.
  game = await startGame({ startAs: { day: 10, ...startAs } });
  tips = [];
  // Tips are collected instead of shown, so a test can compare all that was said, in order.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}
afterEach(() => vi.restoreAllMocks());

/** A role that has just found all that the first suit needs, and uses it. */
async function startInSuit(): Promise<void> {
  // Goods are written as id, x and count, joined by bars: 7x1|8x1 stands for one each of 7 and 8.
  await start({ chapter: 30, goods: [...threads, ...tokens].map((tid) => `${tid}x1`).join('|') });
  // The keys count from 0 but parts from 1, so key 0 raises part 1.
  for (const part of threads.keys()) App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.PART, part + 1);
  App.socket.sendArgs(Ask.sendFashionActionOrUp, cloth);
  App.socket.sendArgs(Outgoing.ImmortalMsgProxy.activateImmSkin, 41, weapon);
  App.socket.sendArgs(Outgoing.ImmortalMsgProxy.activateImmSkin, 45, wings);
  // The wings are asked for last, so the wait is for them.
  await game.until(() => App.darkSeries.getDarkWingLevel(wings) === 1, 'the suit');
}

/**
 * Gives undefined when nothing stands at the path, so a missing label fails the comparison instead
 * of throwing.
 */
const textOf = (path: string) => (findPart(game.stage, path) as { text?: string } | undefined)?.text;
const told = (...keys: TextKey[]) => keys.map((key) => Language.getString(key));

it('makes a cloth of ten parts, and wears it', async () => {
  const goods = threads.map((thread) => `${thread}x1`).join('|');
  await start({ chapter: 30, goods });
  await game.open(UIConst.NINE_IMMORTAL, 4);
  await game.advance(500);
  expect(textOf('sceneView.nameLab')).toBe('Raven Silk');
  game.tap('activateBtn');
  // With all parts at level 0 the cloth can't have its first grade, which needs level 1 of each;
  // the tap only brings the tip.
  expect(tips).toEqual(told('darkSeries_14'));

  for (const place of threads.keys()) {
    // Checked before each part, the tenth included: while one part is at 0 the lowest is 0, and
    // the dot must stay dark.
    expect(RedPointUtils.darkFashionOneUpRedPoint(cloth)).toBe(false);
    game.tap(`equipGroup.${place}`);
    await game.advance(300);
    game.tap('upBtn');
    await game.until(() => App.darkSeries.getDarkFashionPartLevel(place + 1) === 1, `part ${place}`);
    await game.advance(300);
    game.tap('closeBtn');
    await game.advance(300);
  }
  expect(textOf('descTxt1')).toBe('All parts Lv.1 (10/10)');
  // The worth shown for a cloth that isn't owned yet counts it as grade 1, so it must not change
  // once the cloth is made.
  const promised = textOf('sceneView.valueLab');
  // Emptied here so that the comparison below sees just the two requests that follow.
  game.sent.length = 0;
  game.tap('activateBtn');
  await game.until(() => App.darkSeries.getDarkFashionLevel(cloth) === 1, 'the cloth');
  await game.advance(100);
  // The check for more than 0 keeps two empty or zero labels from passing as equal.
  expect([Number(promised) > 0, textOf('sceneView.valueLab')]).toEqual([true, promised]);
  game.tap('turnedBtn');
  await game.until(() => App.player.fashionUse === cloth, 'the look');
  expect(game.sent).toEqual([
    [Ask.sendFashionActionOrUp, cloth],
    [Ask.sendFashionUse, cloth],
  ]);
  expect([App.playerVo.b, App.player.playerAttrsInfo.sdpower]).toEqual(['20705', 15]);
  expect(game.warnings).toEqual([]);
});

it('forms a suit, sends it into the fight, and lets the player turn dark', async () => {
  await startInSuit();
  const { darkSeries } = App;
  // No suit fights yet, but one can be formed, so the skill is absent while the dot is lit.
  expect([darkSeries.isDarkSkill, RedPointUtils.darkSuitAllRedPoint()]).toEqual([false, true]);
  await game.open(UIConst.DARK_SUIT);
  await game.advance(500);

  // Wings never stand above their cloth.
  game.tap('partList.2');
  await game.advance(300);
  game.tap('upgradeBtn');
  // Wings at grade 1 need their cloth at 2 and it stands at 1, so no goods are spent and the tip
  // names cloth and grade.
  expect(tips).toEqual([Language.getString('darkSeries_10', 'Raven Silk', 2)]);
  expect(darkSeries.getDarkWingLevel(wings)).toBe(1);
  game.tap('closeBtn');
  await game.advance(300);

  game.tap('upgradeBtn');
  await game.until(() => darkSeries.getDarkSuitLevel(1) === 1, 'the suit');
  game.tap('DarkBattleViewBtn');
  await game.advance(500);
  expect(textOf('battleLabel')).toBe('In battle: 0/3');
  // Seats count from 0, so this is the second one, and the suit's id turns up in the middle of the
  // three places below.
  game.tap('seatList.1');
  await game.advance(500);
  game.tap('battleBtn');
  await game.until(() => darkSeries.isDarkSkill, 'the place');
  expect([darkSeries.getBattleInfoArr(), textOf('battleLabel')]).toEqual([[0, 1, 0], 'In battle: 1/3']);
  App.ui.closeAll();

  const ai = PlayerSKillAI.instance;
  // A cooldown rate of 0 is all that the choice of a skill is given here of the fighter's values.
  const attack = () => ai.getSkillAttack({ cdrate: 0 } as BattleAttr)?.skill?.id;
  const { skillGroup } = game.stage.addChild(GObj.create(MainSkillPopUI));
  // Found by its class, as the place of the button in the group isn't fixed by this test.
  const dark = skillGroup.children.find((button) => button instanceof DarkSeriesBtn)!;
  game.tap(dark);
  await game.until(() => darkSeries.bsTatus, 'the form');
  await game.advance(100);
  expect([App.playerVo.bs, App.player.playerAttrsInfo.isbs]).toEqual(['shade', 1]);
  // What was asked for first, and then the blows of the form.
  expect([attack(), attack(), attack()]).toEqual([863, 852, 852]);
  // A second tap while the form lasts must be answered with a tip.
  game.tap(dark);
  expect(tips.at(-1)).toBe(Language.getString('flash55'));

  // Long enough for the form to end by itself; the body and its mark in the attributes have to be
  // cleared together.
  await game.advance(21_000);
  expect([darkSeries.bsTatus, App.playerVo.bs, App.player.playerAttrsInfo.isbs]).toEqual([false, '', 0]);
  // The end of the form doesn't make it ready again, so this tap brings a different tip.
  game.tap(dark);
  expect(tips.at(-1)).toBe(Language.getString('godwill29'));
  expect(game.warnings).toEqual([]);
});

it('comes back in the own body after a reload', async () => {
  await start({ chapter: 60 });
  // The FORM request takes a skill to turn dark and 0 to turn back, as the later tests do.
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.FORM, 852);
  await game.until(() => App.darkSeries.bsTatus, 'the form');
  game = await startGame({ reload: game });
  // Taking the method out of the object loses its this, hence the call with darkSeries below.
  const { bsTatus, cdTime, getBattleInfoArr } = App.darkSeries;
  expect([bsTatus, App.playerVo.bs || '', getBattleInfoArr.call(App.darkSeries)]).toEqual([
    false,
    '',
    [1, 0, 0],
  ]);
  // The form is dropped by the reload but its cooldown isn't; cdTime is a moment on the server's
  // clock, not a span.
  expect(cdTime).toBeGreaterThan(App.clock.serverTime);
});

it('leaves the body of a form alone that follows the dark one', async () => {
  await start({ chapter: 150, vip: 9, gods: 3 });
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.FORM, 852);
  await game.advance(1000);
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.FORM, 0);
  // The dark form began 1 second before it was ended, so the next form starts at about 10 seconds.
  // The 11 that follow reach 21, past the dark form's natural end, while the new form still has to
  // run.
  await game.advance(9000);
  App.flash.playSkill();
  // By now the dark form would have ended by itself.
  await game.advance(11_000);
  // An end left over from the dark form would have wiped the tiger by now.
  expect([App.playerVo.bs, App.player.playerAttrsInfo.isbs]).toEqual(['tiger', 1]);
  await game.advance(5000);
  expect([App.playerVo.bs, App.player.playerAttrsInfo.isbs]).toEqual(['', 0]);
});

it('has the player dark on the higher relic, whatever cooldown he brings, and takes none for it', async () => {
  game = await startGame({ startAs: { day: 30, chapter: 290, vip: 15 }, opensAll: true });
  const { darkSeries, southRelic } = App;
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.FORM, 852);
  await game.advance(25_000);
  // The form is over and its cooldown still runs, which is the state to carry into the relic.
  expect([darkSeries.bsTatus, darkSeries.cdTime > App.clock.serverTime]).toEqual([false, true]);
  southRelic.funnyOp[HIGHER] = true;
  await game.open('SouthRelicHigherView');
  await game.advance(800);
  await game.press('summonBtn');
  await game.advance(1000);
  await game.press('bossList.0.challengeBtn');
  await game.until(() => App.scene.sceneType === HIGHER_MAP, 'the relic');
  await game.advance(1000);
  // Dark again without a request, although the cooldown hadn't passed.
  expect([darkSeries.bsTatus, App.playerVo.bs]).toEqual([true, 'shade']);
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.FORM, 0);
  await game.advance(300);
  // Leaving the form here must leave no cooldown behind, neither the old one nor a new one.
  expect([darkSeries.bsTatus, darkSeries.cdTime > App.clock.serverTime]).toEqual([false, false]);
});

it('asks for the levels of all suits before a skill rises', async () => {
  await startInSuit();
  const { darkSeries } = App;
  await game.open(UIConst.DARK_SUIT);
  await game.advance(500);
  game.tap('skillList.0');
  await game.advance(300);
  // The popup shows the skill at level 0 and what its first level needs.
  expect([textOf('currAttrLab'), textOf('gradeTxt')]).toEqual(['Not learnt yet', 'Needs suit level 1']);
  game.tap('upBtn');
  // The sum of suit levels is 0 and 1 is needed, so the tap is refused with that number.
  expect(tips).toEqual([Language.getString('darkSeries_9', 1)]);
  App.socket.sendArgs(Ask.sendDarkSuitUp, DarkOp.SUIT, 1);
  await game.until(() => darkSeries.getDarkSuitAllLevel() === 1, 'the suit');
  await game.advance(100);
  // The same button works now without reopening the popup, so it has to follow the new suit level.
  game.tap('upBtn');
  await game.until(() => darkSeries.getDarkSkillLevel(1) === 1, 'the skill');
  expect(game.warnings).toEqual([]);
});

it('has nobody to send into the fight before the first suit', async () => {
  await start({ chapter: 30 });
  await game.open('DarkBattleView');
  await game.advance(100);
  await game.press('bestBtn');
  // With no suit formed, the choice of the best must end in a tip and not in an empty lineup.
  expect(tips).toEqual(told('seats_nobody'));
});

it('has the hand go through the parts of the cloth on show, and to the other cloth after them', async () => {
  // Two parts each for two cloths: enough to raise something in both, but to finish neither.
  const goods = darkTrail
    .slice(0, 2)
    .flatMap((one) => one.threads.slice(0, 2).map((thread) => `${thread}x1`));
  await start({ chapter: 100, goods: goods.join('|') });
  const frame = await game.open(UIConst.NINE_IMMORTAL, 4);
  await game.advance(500);
  const shown = ['equipGroup', 'itemList'].map((name) => findPart(game.stage, name) as Group);
  const lit = litThings(frame).flatMap((thing) => shown.filter((list) => list.contains(thing)));
  // The two parts of the cloth on show come first, and only then the lineup that leads to the
  // other cloth.
  expect(lit.map(({ name }) => name)).toEqual(['equipGroup', 'equipGroup', 'itemList']);
});

it('keeps the chosen cloth when one is tapped that is still to come', async () => {
  await start({ chapter: 31 });
  await game.open(UIConst.NINE_IMMORTAL, 4);
  await game.advance(500);
  game.tap('itemList.itemList.3');
  // The tap is refused with a tip, and the scene must still name the cloth chosen before.
  expect([tips, textOf('sceneView.nameLab')]).toEqual([told('imm168'), 'Raven Silk']);
});
