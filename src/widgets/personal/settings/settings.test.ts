/*
 * Plays the settings against a running test game: taps go to the real panel, game.sent shows what
 * was asked of the server, and the answers come back through the game's own events. Each test
 * starts with a new game and open settings. Where an answer is needed the test waits for its
 * effect, and where the panel must act by itself it checks right after the tap.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { GameSetFrame } from './GameSetFrame.ts';
import { PowerSaver } from './PowerSaver.ts';
import type { ReNameFrame } from './ReNameFrame.ts';

let game: TestGame;
let frame: GameSetFrame;
let panel: ReNameFrame;

beforeEach(async () => {
  game = await startGame({ startAs: { day: 1 } });
  await openSettings();
});

/**
 * Has to run again after a new game or a closed frame, since frame and panel would otherwise still
 * point to the old ones.
 */
async function openSettings(): Promise<void> {
  frame = await game.open<GameSetFrame>(UIConst.SETNAME);
  panel = frame.setNameView!;
}

/** The floating notice. */
const notice = () => App.msgtip.msgTxt.text;
const settle = () => game.advance(200);

it('renames for a card, and keeps the old name when the new one is refused', async () => {
  expect([panel.nameInput.text, panel.renameCarQty.text]).toEqual(['Wandering Cloud', '×1']);
  panel.nameInput.text = 'SilentRiver';
  game.sent.length = 0;
  game.tap(panel.renameBtn);
  // The second tap falls into the wait for the answer and must not send another request.
  game.tap(panel.renameBtn);
  expect(game.sent).toHaveLength(1);
  await game.until(() => App.playerVo.name === 'SilentRiver', 'the new name');
  expect(held(game.player, StaticData.TID_RENAME_CARD)).toBe(0);
  // Without a card it costs jade.
  expect(panel.renameCarQty.text).toBe('×200');

  panel.nameInput.text = 'official';
  game.tap(panel.renameBtn);
  await game.until(() => panel.nameInput.text === 'SilentRiver', 'the old name');
  expect(findPart(game.stage, 'contextLab')).toMatchObject({ text: expect.stringMatching(/\w/) });
  // The refused name costs nothing: had it been charged, 200 of the jade would be gone.
  expect(held(game.player, StaticData.TID_JADE_ID)).toBe(500);
});

it('names the family that the player is in now', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
  await openSettings();
  expect(panel.familyNameLab.text).toBe(`Family: ${App.family.info.name}`);
  App.socket.sendArgs(Outgoing.FamilyMsgProxy.sendExitFamily);
  await settle();
  expect(panel.familyNameLab.text).toBe('Family: None');
});

it('asks nothing of the server for no name, or the same', () => {
  game.sent.length = 0;
  // The field still holds the present name, so this tap is passed over without a notice. The
  // notice checked below comes from the blank name.
  game.tap(panel.renameBtn);
  panel.nameInput.text = '  ';
  game.tap(panel.renameBtn);
  expect([game.sent, notice()]).toEqual([[], 'The name must not be empty']);
});

it('keeps every switch at the server, ticked when that has answered', async () => {
  const boxes = ['skillBtn', 'teamCheckBtn', 'smallBtn', 'femaleCheckBtn'] as const;
  expect(boxes.map((name) => panel[name].selected)).toEqual([true, true, false, false]);
  game.sent.length = 0;
  for (const name of boxes) game.tap(panel[name]);
  // Picks the kind and the settings out of each message and skips its number and the name. Kind 2
  // is the change of character, kind 1 everything else.
  expect(game.sent.map(([, kind, , settings]) => [kind, settings])).toEqual([
    [1, { ult: 0 }],
    [1, { auto_agree: 1 }],
    [1, { option: 2 }],
    [2, { sex: 2 }],
  ]);
  await game.until(() => panel.femaleCheckBtn.selected, 'the answers');
  expect(boxes.map((name) => panel[name].selected)).toEqual([false, false, true, true]);
  expect([App.player.isAuto, App.player.isTeam, App.playerVo.sex]).toEqual([false, true, 2]);
  // A second tap on the emblem takes it off.
  game.tap(panel.smallBtn);
  await game.until(() => !panel.smallBtn.selected, 'no emblem');
});

it('shows less of battles at once, but not twice in a moment', async () => {
  const { setCache } = App;
  game.tap(panel.middleBtn);
  expect(notice()).toBe('Display set to Medium');
  // Level 2 hides the effects and followers of others only. The player's own go at level 3, so
  // getIsShieldAll is still false.
  expect([setCache.shield, setCache.getIsShieldAll(), setCache.setCacheVo]).toEqual([
    2,
    false,
    { isShieldSkills: false, isShieldOthersSkills: true, isShieldPetName: false, isShieldOtherPetName: true },
  ]);
  // Closing the settings is no way around the wait.
  App.ui.close(frame);
  await openSettings();
  game.tap(panel.hideBtn);
  // The refusal leaves index 1, which is level 2, although the panel is a new one: the time of the
  // last change is kept in setCache.
  expect([notice(), panel.selectIndex, panel.middleBtn.selected]).toEqual(['Please wait a moment', 1, true]);
  await game.advance(5000);
  // Nobody has noticed yet that the connection is lost.
  game.silence('requests');
  game.tap(panel.hideBtn);
  // The level holds at once, with no answer from the server.
  expect([setCache.shield, setCache.getIsShieldAll()]).toEqual([3, true]);
  expect(game.sent.at(-1)).toEqual([30058, 1, null, { disable_effect: 3 }]);
  await game.loseConnection();
  expect([setCache.shield, panel.hideBtn.selected]).toEqual([3, true]);

  setCache.settingChange(1);
  await settle();
  // settingChange alone left shield at 3, so the 2 from the server differs and is applied. An
  // equal level would be passed over. The wait doesn't concern levels that arrive this way.
  game.receive(71, { disable_effect: 2 });
  expect([setCache.shield, panel.middleBtn.selected]).toEqual([2, true]);
});

it('shows the log after ten taps on the title', () => {
  const bar = () => findPart(game.stage, 'togBtn');
  // Nine taps, which must not be enough. The tenth follows below.
  for (let tap = 1; tap < 10; tap++) game.tap(frame.titleLab);
  expect(bar()).toBeUndefined();
  game.tap(frame.titleLab);
  game.tap(bar() as DisplayObject);
  expect(findPart(game.stage, 'descTxt')).toBeDefined();
});

it('rests while nobody plays, until the next touch', async () => {
  const { setCache, layer } = App;
  // With the switch off, even 200 seconds without a touch bring no rest.
  await game.advance(200_000);
  expect(setCache.powerSav).toBe(false);
  PowerSaver.instance.choose(true);
  game.stage.touch('begin', 5, 5);
  game.stage.touch('end', 5, 5);
  // The touch began the count anew: 170 seconds are too short, and 182 are enough.
  await game.advance(170_000);
  expect(setCache.powerSav).toBe(false);
  await game.advance(12_000);
  expect([setCache.powerSav, layer.uiLayer.visible]).toEqual([true, false]);
  game.stage.touch('begin', 5, 5);
  game.stage.touch('end', 5, 5);
  expect([setCache.powerSav, layer.uiLayer.visible]).toEqual([false, true]);
  PowerSaver.instance.choose(false);
});
