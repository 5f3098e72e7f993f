/*
 * Plays the dialogs and notices of this folder in a started game, by touches, game events and a
 * clock that each test moves on by hand. The dialogs are shared instances, so each test begins
 * with a new game. Much of what is checked concerns order: which question or notice gives way,
 * which one waits, and what must not run after a dialog has closed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DebugTool } from '#core/debug/DebugTool';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type DisplayObject, page, Rectangle, resources, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from './Alert.ts';
import { BubbleBar } from './BubbleBar.ts';
import { CommonNoitceBar } from './CommonNoitceBar.ts';
import { LogView } from './LogView.ts';
import { MessageTipManager } from './MessageTipManager.ts';
import { ReOpenAlert } from './ReOpenAlert.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

/**
 * Sorted by x, the labels come in the order in which the player reads them, so the tests also fix
 * which button stands left. `filter` makes a new array, so sorting changes nothing in the dialog.
 */
const labels = () => {
  const { yesBtn, noBtn } = Alert.instance;
  const shown = [yesBtn, noBtn].filter((button) => button.visible);
  return shown.sort((a, b) => a.x - b.x).map((button) => button.label);
};
const closeBtn = () => (Alert.instance as unknown as { closeBtn: Button }).closeBtn;
/**
 * A touch in the corner of the stage, outside the dialog.
 */
const beside = () => {
  game.stage.touch('begin', 5, 5);
  game.stage.touch('end', 5, 5);
};

test('a question shows the buttons it asks for', () => {
  Alert.show('Leave?');
  expect([Alert.instance.titleLab.text, ...labels()]).toEqual(['Notice', 'Cancel', 'OK']);
  // The flags are bits, joined by `|`; the last texts replace the usual labels of the two buttons.
  Alert.show('Leave?', 'Map', Alert.YES | Alert.NO, null, null, null, null, 'Go', 'Stay', true);
  expect([Alert.instance.titleLab.text, ...labels()]).toEqual(['Map', 'Go', 'Stay']);
  Alert.show2({ text: 'Gone', flag: Alert.YES });
  expect(labels()).toEqual(['OK']);
  const { yesBtn, width } = Alert.instance;
  // A single button is centred: 108 is its width, and half of what remains lies on each side.
  expect(yesBtn.x).toBe((width - 108) / 2);
});

test('a question is about the screen that it comes from', async () => {
  await game.open(UIConst.BAG);
  Alert.show('Sell all?');
  expect(Alert.instance.titleLab.text).toBe('Bag');
  // With OK alone it is a message and no question, so the title doesn't come from the open bag.
  Alert.show('The server rests soon.', null, Alert.YES);
  expect(Alert.instance.titleLab.text).toBe('Notice');
});

test('only its buttons run calls, and a call may ask the next question', () => {
  const calls: unknown[][] = [];
  const receiver = { name: 'copy' };
  const ask = (text: string) => {
    // A `function` and no arrow, since `this` has to be the receiver that was handed to `show`.
    const confirm = function (this: unknown, ...values: unknown[]) {
      calls.push([this, ...values]);
      // Asked from within the call. If the dialog closed after its call instead of before, it
      // would take this new question away with it.
      Alert.show('Sure?', null, Alert.YES, () => calls.push(['sure']));
    };
    Alert.show(text, null, null, confirm, receiver, [1, 2], () => calls.push(['no']));
  };
  ask('Enter?');
  game.tap(closeBtn());
  ask('Enter?');
  beside();
  // Neither the close button nor a touch beside the dialog counts as an answer: both calls stay
  // unused.
  expect([calls, Alert.instance.parent]).toEqual([[], null]);

  ask('Enter?');
  game.tap(Alert.instance.yesBtn);
  expect(Alert.instance.contextLab.text).toBe('Sure?');
  game.tap(Alert.instance.yesBtn);
  expect(calls).toEqual([[receiver, 1, 2], ['sure']]);
  expect(Alert.instance.parent).toBeNull();
});

test('one channel takes leaving the dialog for a no', () => {
  vi.spyOn(App as { tavrelSDK?: object }, 'tavrelSDK', 'get').mockReturnValue({ isFKGame: () => true });
  const no = vi.fn();
  Alert.show2({ cancelCall: no });
  game.tap(closeBtn());
  expect(no).toHaveBeenCalledTimes(1);
  // With `unableCloseEvent` the close button no longer stands for a no, so the count stays at 1.
  Alert.show2({ cancelCall: no, unableCloseEvent: true });
  game.tap(closeBtn());
  expect(no).toHaveBeenCalledTimes(1);
});

test('the countdown stands on the button and closes the dialog without a call', async () => {
  const yes = vi.fn();
  Alert.show('A parade passes', null, Alert.YES, yes, null, null, null, 'Watch', null, false, false, 3);
  expect(labels()).toEqual(['Watch (3)']);
  await game.advance(1000);
  expect(labels()).toEqual(['Watch (2)']);
  Alert.show('Another one');
  // Longer than the 2 seconds that the first countdown had left. It must have ended with its
  // dialog, or it would close this one.
  await game.advance(3000);
  expect([labels(), Alert.instance.parent !== null]).toEqual([['Cancel', 'OK'], true]);
  Alert.show2({ countdown: 2, confirmCall: yes });
  await game.advance(2000);
  expect(Alert.instance.parent).toBeNull();
  // Running out closes the dialog, but doesn't choose OK for the player.
  expect(yes).not.toHaveBeenCalled();
});

test('a question that needs an answer gets it before the next one is asked', async () => {
  const answers: string[] = [];
  const say = (word: string) => () => answers.push(word);
  const withdrawn = say('withdrawn');
  const follow = { text: 'Follow?', confirmCall: say('yes'), cancelCall: say('no'), needsAnswer: true };
  // With 0 the question waits for a tap on OK, which gives 'yes'. With 2 it runs out after two
  // seconds, which gives 'no', since `needsAnswer` is set.
  for (const countdown of [0, 2]) {
    // A server that has begun anew asks once more.
    for (let i = 0; i < 2; i++) Alert.show2({ ...follow, countdown });
    Alert.show2({ text: 'Leave?', confirmCall: withdrawn });
    Alert.show2({ text: 'It is over', flag: Alert.YES, confirmCall: say('read') });
    // Takes a waiting question out of the line, found by its confirm call. 'Leave?' is therefore
    // never shown, and 'It is over' comes next.
    Alert.hide(withdrawn);
    expect(Alert.instance.contextLab.text).toBe('Follow?');
    if (countdown) await game.advance(2000);
    else game.tap(Alert.instance.yesBtn);
    expect(Alert.instance.contextLab.text).toBe('It is over');
    await game.advance(500);
    game.tap(Alert.instance.yesBtn);
    expect(Alert.instance.parent).toBeNull();
  }
  // Each round gives one answer to 'Follow?', although it was asked twice, and then one 'read'.
  expect(answers).toEqual(['yes', 'read', 'no', 'read']);
});

test('what the question counts may change while it is open', () => {
  const refresh = vi.fn();
  const left = { text: '3 left', thisObj: null };
  Alert.instance.show(left, refresh);
  DispatcherManager.dispatch(GEvent.CAMPAIGN_NUM);
  game.tap(Alert.instance.noBtn);
  // The second event comes after the dialog has closed. Its listener must be gone by then, so
  // `refresh` has run just once.
  DispatcherManager.dispatch(GEvent.CAMPAIGN_NUM);
  expect(refresh).toHaveBeenCalledTimes(1);
});

test('a message grows the dialog, with markup or with icons in a line', () => {
  const icon = Texture.from({ width: 20, height: 20 });
  // Only the icon for `{point}` can be found. `{none}` has no picture and must stay in the text as
  // it was written.
  vi.spyOn(resources, 'get').mockImplementation(
    (key) => key === 'game_json.icon_gold_png' && (icon as never),
  );
  const { height } = Alert.instance;
  Alert.show('A long story. '.repeat(60));
  expect(Alert.instance.height).toBeGreaterThan(height + 100);

  Alert.show('Pay 5 {point} or {none}?');
  const row = Alert.instance.children.at(-1) as unknown as { children: DisplayObject[] };
  expect(row.children.map((part) => (part as { text?: string }).text ?? 'icon')).toEqual([
    'Pay 5 ',
    'icon',
    ' or {none}?',
  ]);
  // The row of text and icons takes the place of the label, which is emptied, and the height that
  // the long story needed is given back.
  expect([Alert.instance.height, Alert.instance.contextLab.text]).toEqual([height, '']);

  Alert.show('<b>Bold</b> words');
  expect(Alert.instance.contextLab.text).toBe('Bold words');
  // The row must leave with its message, or it would lie over the next text.
  expect(Alert.instance.children).not.toContain(row);
});

test('the newest notice takes the place of the one before, and leaves nothing behind', async () => {
  const { msgTxt, contentGroup } = MessageTipManager.instance;
  const layer = App.layer.topLayer;
  for (let i = 0; i < 200; i++) msgTip(`<b>${i}</b>`);
  // The notice sets plain text, so the tags stay visible, and 200 calls leave a single child on
  // the layer.
  expect([msgTxt.text, layer.numChildren]).toEqual(['<b>199</b>', 1]);
  await game.advance(500);
  msgTip('Not enough Jade');
  // An empty text returns at once and leaves the notice before it untouched.
  msgTip('');
  // A notice takes 150 ms to come, rests 1000 and leaves in 150. After 1000 ms it is still resting
  // at full alpha; 400 ms later, at 1400, its 1300 are over and it is gone.
  await game.advance(1000);
  expect([msgTxt.text, contentGroup.alpha]).toEqual(['Not enough Jade', 1]);
  await game.advance(400);
  expect(layer.numChildren).toBe(0);
});

test('a notice lies above what stops the game', () => {
  App.connectionNotice.ended('Maintenance');
  msgTip('Go back once more');
  // The notice layer is covered now, so the notice has to join that layer, as its last child, to
  // be seen.
  expect(App.layer.noticeLayer.children.at(-1)).toBe(MessageTipManager.instance);
});

test('looks that were won together are shown one after the other', async () => {
  const { activateTip } = App;
  activateTip.show(24, 'Lake Robe', 1200, '20003', 'body', 1);
  // Comes while the first look is still shown, so it has to wait and must not replace it.
  activateTip.showStatic(null, 'Fox', 800, '');
  expect(activateTip.nameLab.text).toBe('Lake Robe');
  await game.advance(2600);
  expect([activateTip.nameLab.text, activateTip.fightView.fightCap]).toEqual(['Fox', 800]);
  await game.advance(2600);
  expect(activateTip.parent).toBeNull();
  // Over what somebody reads a line says it.
  Alert.show('A long story');
  // An open dialog keeps the large display away; the same news passes as a floating notice.
  activateTip.showStatic(null, 'Fox', 800, '');
  expect([activateTip.parent, MessageTipManager.instance.msgTxt.text]).toEqual([null, 'Now yours! Fox']);
});

test('the log shows its lines as they were written', () => {
  const { logArr } = DebugTool.instance;
  logArr.push({ type: 0, info: ["<a href='event:x'>gift</a>"] });
  const view = App.ui.popup(null, LogView);
  // Pushed after the view was opened, so it can appear only through the LOG_UPDATE that follows.
  logArr.push({ type: 2, info: ['Lost'] });
  DispatcherManager.dispatch(GEvent.LOG_UPDATE);
  // The first entry keeps its link as plain text, and the line break belongs to it and not to the
  // red part.
  expect(view.descTxt.textFlow).toEqual([
    { text: "<a href='event:x'>gift</a>\n" },
    { text: 'Lost', color: 0xd50000 },
  ]);
});

test('a lost connection covers the game until it is back; an ended one asks for a new start', async () => {
  // Replaced, so that the tap below is counted without loading the page anew.
  const reload = vi.spyOn(page, 'reload').mockImplementation(() => {});
  const { connectionNotice } = App;
  const below = vi.fn();
  Alert.show2({ confirmCall: below });
  connectionNotice.lost();
  // This tap must not reach the dialog, which lies under the notice. The same tap works once
  // `back` has run.
  game.tap(Alert.instance.yesBtn);
  connectionNotice.back();
  expect(below).not.toHaveBeenCalled();
  game.tap(Alert.instance.yesBtn);
  expect(below).toHaveBeenCalled();

  game.receive(10000);
  // After the message received above, `back` no longer takes the notice away: its button is still
  // needed below.
  connectionNotice.back();
  // A story tells on, or a popup that was on its way arrives.
  const cover = Object.assign(new Rectangle(), { left: 0, right: 0, top: 0, bottom: 0 });
  // Fills the whole stage on another layer. The button must still take the tap, so the notice has
  // to lie above this.
  App.layer.addToLayer(cover, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  game.tap(connectionNotice.reloadBtn);
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a blocking text waits for its time to end', async () => {
  ReOpenAlert.instance.show('One moment');
  ReOpenAlert.instance.show('Two moments');
  ReOpenAlert.hide(3000);
  // Just short of the 3000 ms. The 200 that follow bring it to 3100, when the text must be gone.
  await game.advance(2900);
  expect([ReOpenAlert.instance.contextLab.text, !!ReOpenAlert.instance.parent]).toEqual([
    'Two moments',
    true,
  ]);
  await game.advance(200);
  expect(ReOpenAlert.instance.parent).toBeNull();
});

test('texts pass one after the other, in a ring', async () => {
  const bar = game.stage.addChild(new CommonNoitceBar());
  const label = bar.contentGroup.children[0] as DisplayObject & { text: string };
  bar.contents = ['One', '<b>Two</b>'];
  const seen: string[] = [];
  for (let i = 0; i < 300; i++) {
    await game.advance(100);
    // Notes a text only when it differs from the last one seen, so the 300 looks over 30 seconds
    // shrink to the order of the texts.
    if (seen.at(-1) !== label.text) seen.push(label.text);
  }
  expect(seen.slice(0, 4)).toEqual(['One', 'Two', 'One', 'Two']);

  // One that fits is never cut, and a single one stays.
  bar.contents = ['Three'];
  // Gives the ring before it time to end. The 100 looks that follow then catch any movement or
  // fading of the single text.
  await game.advance(10_000);
  for (let i = 0; i < 100; i++) {
    await game.advance(100);
    expect([label.text, label.x, label.alpha]).toEqual(['Three', 0, 1]);
  }
  bar.dispose();
});

test('the water of a flask is as wide as the flask at its height', () => {
  const picture = Texture.from({ width: 800, height: 100 });
  // Hands the picture over at once, so the bar is complete without waiting for a load.
  vi.spyOn(App.iconCache, 'getIcon').mockImplementation((url, loaded, receiver) =>
    loaded?.call(receiver as never, picture, url),
  );
  const bar = new BubbleBar();
  bar.progress = 50;
  bar.setData(50, 'water', 'surface', 10);
  const [body, surface] = (bar.children[1] as unknown as { children: DisplayObject[] }).children;
  // Half full, the surface lies at the middle, where the flask is widest: full scale, and no shift
  // from the left.
  expect([body.y, surface.scaleX, surface.x]).toEqual([50, 1, 0]);
  bar.progress = 120;
  // 120 is held at 100, so the body stands at 0 and not at -20. At the very top the surface has no
  // width left and sits at the centre, 50.
  expect([body.y, surface.scaleX, surface.x]).toEqual([0, 0, 50]);
});
