/*
 * Plays the skill buttons in a started game: taps and server messages go in, and slots, covers,
 * seconds and tips are checked. Each test calls start first, because it fills game and told, which
 * they share. A tap queues a skill, attack takes the next one as a fight would, and game.advance
 * moves the time on, so that a cooldown can be read at a chosen moment.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { Label, Rectangle } from '#engine';
import type { BattleAttr } from '#scene/battle/BattleAttr';
import { NEVER_CAST, SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { startGame, type TestGame } from '#test/startGame';
import { MessageTipManager } from '#widgets/dialogs/MessageTipManager';
import type { BaseSkillBtn } from './BaseSkillBtn.ts';
import { CoolCover } from './CoolCover.ts';
import { MainSkillPopUI } from './MainSkillPopUI.ts';
import { MythicalAnBtn } from './MythicalAnBtn.ts';
import { SkillToolView } from './SkillToolView.ts';
import { WarSkillBtn } from './WarSkillBtn.ts';

/**
 * Serves both as the id of the skill and as its specialSkillType.
 */
const MYTHICAL = 996;

let game: TestGame;
let told: string[];

afterEach(() => {
  vi.restoreAllMocks();
  // What provide has set would otherwise outlive its test. The test of the row counts on starting
  // without godwill.
  for (const name of ['family', 'godwill']) Reflect.deleteProperty(App, name);
});

async function start(...values: Parameters<typeof startGame>): Promise<PlayerSKillAI> {
  game = await startGame(...values);
  told = [];
  App.playerVo.newbie = true;
  // Tips are collected in told instead of being shown, so a test can compare their texts in order.
  vi.spyOn(MessageTipManager.instance, 'show').mockImplementation((text) => void told.push(text));
  return PlayerSKillAI.instance;
}

function skill(fields: Partial<SkillAttackVO>): SkillAttackVO {
  return Object.assign(new SkillAttackVO(), fields);
}

/** The player's next attacks. */
const attack = () => PlayerSKillAI.instance.getSkillAttack({ cdrate: 0 } as BattleAttr)?.skill?.id;

it('draws a cover only when it has changed by what can be seen', async () => {
  await start();
  const shade = new Rectangle();
  const cover = new CoolCover(shade, new Label());
  const draw = (share: number) => {
    cover.progress = share;
    return [shade.visible, shade.scaleY];
  };
  expect(draw(0.5)).toEqual([true, 0.5]);
  // A step of 0.005 is too small to be drawn, so the shade stays at 0.5. The step to 0.52 is large
  // enough.
  expect(draw(0.505)).toEqual([true, 0.5]);
  expect(draw(0.52)).toEqual([true, 0.52]);
  // So small a share counts as none: the shade hides and progress reads 0. The 0.52 after it must
  // be drawn again, although it was also the last share seen.
  expect(draw(0.005)[0]).toBe(false);
  expect(cover.progress).toBe(0);
  expect(draw(0.52)).toEqual([true, 0.52]);
  expect(draw(Number.NaN)[0]).toBe(false);
});

it('casts a skill from its slot with the next attack, once', async () => {
  const ai = await start({ startAs: { level: 20 } });
  const bar = game.stage.addChild(GObj.create(SkillToolView));
  expect(ai.auto).toBe(false);
  const [first, second] = bar.itemList;
  expect(bar.itemList.map(({ data }) => data !== null)).toEqual([true, true, true, false, false, false]);
  // A cell is 55 wide and the gap is 10, so the second one starts at 65.
  expect([first.x, second.x]).toEqual([0, 65]);

  game.tap(second);
  // The skill is already waiting for the next attack, so this tap brings only a tip.
  game.tap(second);
  expect(told).toEqual([Language.getString('skilltool1')]);
  await game.advance(2000);
  // Waiting isn't cooling: two seconds later the cover is still full, because the cooldown starts
  // with the attack.
  expect(second.progress).toBe(1);
  expect(attack()).toBe(second.data?.id);
  await game.advance((second.data?.atkcd ?? 0) / 2);
  expect(second.progress).toBeCloseTo(0.5, 1);
  // The queue gave the skill up with the first attack, and without auto nothing else is cast.
  expect(attack()).toBeUndefined();

  DispatcherManager.dispatch(GEvent.SKILL_ATTACK_AUTO, true);
  expect(ai.auto).toBe(true);
});

it('lets a skill that was placed in the middle of a run cool down first', async () => {
  await start({ startAs: { level: 20 } });
  const bar = game.stage.addChild(GObj.create(SkillToolView));
  const [changed] = App.skill.getCanWithActSkillList();
  game.receive(Incoming.SkillMsgProxy.skillMountInfo, [changed]);
  // Looks for a nearly full cover rather than for a certain slot, so the test holds wherever the
  // new skill lands.
  const cooling = bar.itemList.filter(({ progress }) => progress > 0.9);
  expect(cooling.map(({ data }) => data?.id)).toEqual([changed]);
});

it('shows the skills in the order that they have in the book', async () => {
  await start({ startAs: { level: 20 } });
  const bar = game.stage.addChild(GObj.create(SkillToolView));
  // The slice makes a copy, since reverse works in place and would turn the book's own list.
  const turned = App.skill.skillInalyInfo.slice(0, 3).reverse();
  game.receive(Incoming.SkillMsgProxy.skillMountInfo, turned);
  expect(bar.itemList.slice(0, 3).map(({ data }) => data?.id)).toEqual(turned);
});

it('puts the war ship first, and only god will where harmony rules', async () => {
  const ai = await start();
  ai.skillDict[1] = skill({ id: 1, isWarShipSkill: true, specialSkillType: 7 });
  ai.skillDict[2] = skill({ id: 2, isGodWillSkill: true, specialSkillType: 8 });
  ai.skillDict[MYTHICAL] = skill({ id: MYTHICAL, specialSkillType: MYTHICAL });
  // Each call builds a new row, so it shows the conditions that hold at that moment.
  const shown = () => {
    const row = game.stage.addChild(GObj.create(MainSkillPopUI));
    return row.skillGroup.children.map((button) => button.constructor.name);
  };
  expect(shown()).toEqual(['WarSkillBtn', 'MythicalAnBtn']);
  provide({ godwill: () => ({ checkCond: () => true }) });
  expect(shown()).toEqual(['WarSkillBtn', 'GodWillBtn', 'MythicalAnBtn']);
  // Harmony takes away the war ship and the mythical animals, though both are still in skillDict.
  App.scene.row = { harmony: true };
  expect(shown()).toEqual(['GodWillBtn']);
});

it('says why the war ship skill cannot be called', async () => {
  const ai = await start();
  const shipInfo = { grade: 0 };
  provide({ family: () => ({ shipInfo }) });
  ai.skillDict[1] = skill({ id: 1, cd: 20, atkTime: NEVER_CAST, isWarShipSkill: true, specialSkillType: 7 });
  const button = show(new WarSkillBtn(ai.skillDict[1]));
  const tap = () => {
    told = [];
    game.tap(button);
    return told;
  };
  // Away from the map of the ships a tap does nothing and gives no reason either.
  expect(tap()).toEqual([]);
  App.scene.row = { warShip: true };
  expect(tap()).toEqual([Language.getString('skill060')]);
  shipInfo.grade = 3;
  // Holds for a single read, so the next tap finds the player in his usual form and is accepted.
  vi.spyOn(App.playerVo, 'isBs', 'get').mockReturnValueOnce(true);
  expect(tap()).toEqual([Language.getString('flash55')]);
  // The tap stands before the list because the elements are evaluated in order: the queue is read
  // after it.
  expect([tap(), ai.skillList]).toEqual([[], [1]]);
  expect(tap()).toEqual([Language.getString('familywarship31')]);
  expect(attack()).toBe(1);
  await game.advance(5000);
  // Of 20 seconds 5 have passed, which leaves 15, or 0.75 of the cover.
  expect([button.cdLab.text, button.coverBmp.scaleY]).toEqual(['15', expect.closeTo(0.75, 1)]);
});

it('calls the mythical animals, lets them stay, and then cools down', async () => {
  const ai = await start();
  // Never called yet: nothing to wait for.
  const animals = skill({ id: MYTHICAL, cd: 30, p3: 10, atkTime: NEVER_CAST, specialSkillType: MYTHICAL });
  ai.skillDict[MYTHICAL] = animals;
  const button = show(new MythicalAnBtn(animals));
  await game.advance(100);
  expect([button.cdLab.text, button.coverBmp.visible]).toEqual(['', false]);
  game.tap(button);
  expect([ai.skillList, game.sent]).toEqual([[MYTHICAL], [[1015, 2]]]);
  await game.advance(5000);
  // The animals stay for p3 = 10 seconds. After 5 of them the label counts the rest of the stay,
  // and no cover is drawn yet.
  expect([button.cdLab.text, button.coverBmp.visible]).toEqual(['5', false]);
  game.tap(button);
  expect(told).toEqual([Language.getString('godwill29')]);
  await game.advance(15_000);
  // Now 20 of the 30 seconds are over, so 10 are left. The cover measures only the 20 that follow
  // the stay, which makes 10 / 20 = 0.5.
  expect([button.cdLab.text, button.coverBmp.scaleY]).toEqual(['10', expect.closeTo(0.5, 1)]);
  await game.advance(10_000);
  expect([button.cdLab.text, button.coverBmp.visible, button.isCd]).toEqual(['', false, false]);
});

function show<Button extends BaseSkillBtn>(button: Button): Button {
  return game.stage.addChild(button);
}
