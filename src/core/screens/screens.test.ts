/*
 * Plays the screen manager as a player would: each test starts a game, mostly with small frames or
 * popups registered as a feature, then opens, taps and closes, and reads what `App.ui` reports.
 * The first half covers loading, failing, replacing and stacking screens. The second half covers
 * which taps count, as `secondTap.ts` decides from place, time and what a button says. Time moves
 * through `game.advance`, so the pauses are chosen against the limits there: 300 ms for a double
 * tap, 500 ms for a button that nobody has read yet.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Button, Events, Group, ItemRenderer, page, Scroller, Shape } from '#engine';
import { transport } from '#engine/net/transport';
import { startGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';
import { PopUI } from '#widgets/base/PopUI';

/**
 * The same error serves several stages: whoever calls it decides whether a screen breaks in its
 * constructor or later, as it is handed its data.
 */
const fail = () => {
  throw new Error('a record that is missing');
};
class Sound extends BaseUI {}
class Unrelated extends BaseUI {}
/**
 * The field initializer runs during `new`, so no instance ever comes of it.
 */
class Unmade extends BaseUI {
  readonly record = fail();
}
/**
 * This one can be constructed: the function is only assigned here, and throws once the manager
 * hands over the parameters.
 */
class Unfed extends BaseUI {
  override preData = fail;
}

/** They find nothing to show. */
class Empty extends BaseUI {
  override initData(): void {
    this.dispose();
  }
}
class Emptied extends BaseUI {
  override preData(): void {
    this.dispose();
  }
}

const button = () => Object.assign(new Shape().fillRect(0, 0, 60, 20, 0), { touchEnabled: true });

it('popups close as they lead to a frame or a tab, also one that is open, and to a map', async () => {
  const frames = { Sound: async () => Sound, Other: async () => Unrelated };
  const game = await startGame({ feature: defineFeature({ frames }) });
  // Stacks two popups and taps a button in the upper one, so the result shows whether the lower
  // one goes too, and which frames are open afterwards.
  const lead = async (go: () => void) => {
    const [below, above] = [new PopUI(), new PopUI()];
    const way = above.addChild(button());
    way.addEventListener(Events.TOUCH_TAP, go);
    for (const popup of [below, above]) App.ui.pop(null, '', popup);
    game.tap(way);
    await game.advance(400);
    return [below.destory, above.destory, App.ui.hasUI('Sound'), App.ui.hasUI('Other')];
  };
  // The control: a tap that leads nowhere leaves both popups alone.
  expect(await lead(() => {})).toEqual([false, false, false, false]);
  expect(await lead(() => App.ui.open('Sound'))).toEqual([true, true, true, false]);
  // Elsewhere the way to an open frame closes it.
  expect(await lead(() => App.ui.open('Sound'))).toEqual([true, true, true, false]);
  // Neither frame coexists, so `Other` takes the place of `Sound`.
  expect(await lead(() => App.ui.open('Other'))).toEqual([true, true, false, true]);
  expect(await lead(() => App.ui.closeAll())).toEqual([true, true, false, false]);
});

it('a popup that is asked for twice before its code is there comes once, with what it was given', async () => {
  const given: unknown[] = [];
  class Letter extends PopUI {
    protected override draw(from: string): void {
      given.push(from);
    }
  }
  const game = await startGame({ feature: defineFeature({ popups: { Letter: async () => Letter } }) });
  const open = (from: string) => App.ui.popupByName(null, 'Letter', from);
  // All three calls start before the code is there. The two for Ann share one popup, while Ben's
  // differs in its argument and gets his own.
  const [first, again, other] = await Promise.all([open('Ann'), open('Ann'), open('Ben')]);
  expect([given, again === first, other === first]).toEqual([['Ann', 'Ben'], true, false]);
  expect(await open('Ann')).not.toBe(first);

  // A quick second tap on goods.
  const goods = { tid: StaticData.TID_JADE_ID, count: 0 };
  // Each call gets its own copy of the goods, so the requests must be matched by content and not
  // by identity.
  const [details, second] = await Promise.all(
    [1, 2].map(() => App.ui.popupByName(null, 'Letter', { ...goods })),
  );
  expect(second).toBe(details);
  await game.advance(100);
});

it('a popup that fails as it takes its data hears no more of the game', async () => {
  const heard = vi.fn();
  class Broken extends PopUI {
    /**
     * The listener is registered before `draw` throws, so a popup given up halfway has to be taken
     * off the dispatcher again.
     */
    override initEvent(): void {
      this.listen('rain', heard);
    }
    protected override draw = fail;
  }
  await startGame({ feature: defineFeature({ popups: { Broken: async () => Broken } }) });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await App.ui.popupByName(null, 'Broken')).toBeNull();
  DispatcherManager.dispatch('rain');
  expect(heard).not.toHaveBeenCalled();
});

it.each([
  ['is made', Unmade],
  ['takes its parameters', Unfed],
])('a frame that fails as it %s leaves the way to others open', async (_when, Broken) => {
  const frames = { Broken: async () => Broken, Sound: async () => Sound };
  const game = await startGame({ feature: defineFeature({ frames }) });
  const notice = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  App.ui.open('Broken', 1);
  await game.until(() => notice.mock.calls.length, 'the notice');
  // Besides the notice, no frame may count as open, or the one opened next would meet a leftover.
  expect([notice.mock.lastCall?.[0], App.ui.existUI]).toEqual([
    Language.getString('screen_not_loaded'),
    false,
  ]);
  expect(await game.open('Sound')).toBeInstanceOf(Sound);
});

it.each([
  ['comes once there is a connection', 1],
  ['asks for a new page when an update has taken its code away', Number.POSITIVE_INFINITY],
])('a frame %s', async (_what, failures) => {
  let calls = 0;
  const load = async () => {
    // With 1 the first call throws and the second delivers; with infinity no call ever succeeds,
    // as when the file is gone for good.
    if (++calls <= failures) throw new TypeError('Failed to fetch dynamically imported module');
    return Sound;
  };
  const game = await startGame({ feature: defineFeature({ frames: { Sound: load } }) });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(page, 'address', 'get').mockReturnValue('/');
  const reload = vi.spyOn(page, 'reload').mockImplementation(() => {});
  const { http } = transport;
  let isOffline = true;
  // Only the page's own address is played here, as the sign of a connection; other calls go
  // through to the previous `http`.
  transport.http = async (call) => {
    if (call.url !== '/') return http(call);
    if (isOffline) throw new TypeError('Failed to fetch');
    return { status: 200, body: '' };
  };
  App.ui.open('Sound');
  await game.advance(3000);
  // While the page cannot be reached, the code is not asked for again and the frame still counts
  // as opening.
  expect([calls, App.ui.isOpening]).toEqual([1, true]);
  isOffline = false;
  await game.advance(3000);
  if (failures === 1) expect(App.ui.hasUI('Sound')).toBe(true);
  else {
    expect(game.textOf('contextLab')).toContain('updated');
    game.tap('yesBtn');
    expect(reload).toHaveBeenCalledOnce();
  }
  vi.restoreAllMocks();
});

it.each([
  ['is made', Empty],
  ['takes its parameters', Emptied],
])('a frame that ends as it %s leaves nothing behind', async (_when, Ended) => {
  const made = vi.fn(async () => Ended);
  const game = await startGame({ feature: defineFeature({ frames: { Ended: made } }) });
  let isToldOpen = false;
  // Keeps the last thing told, so a frame reported open must also have been reported gone.
  App.ui.setExistFrame((exists) => {
    isToldOpen = exists;
  });
  App.ui.open('Ended', 1);
  await game.until(() => made.mock.calls.length, 'the frame');
  await game.advance(500);
  const ended = App.layer.uiLayer.children.filter((child) => child instanceof Ended);
  expect([App.ui.existUI, App.ui.isOpening, isToldOpen, ended]).toEqual([false, false, false, []]);
});

it('the way to a screen that lies under another one brings it to light', async () => {
  const frames = { Sound: async () => Sound, Other: { load: async () => Unrelated, coexists: true } };
  const game = await startGame({ feature: defineFeature({ frames }) });
  const below = await game.open('Sound');
  const open = async (id: string) => {
    App.ui.open(id);
    await game.advance(300);
    return ['Sound', 'Other'].filter((one) => App.ui.hasUI(one));
  };
  expect(await open('Other')).toEqual(['Sound', 'Other']);
  // `Sound` is open but covered, so opening it closes `Other` instead of `Sound`. Only the next
  // call, with `Sound` in front, closes it.
  expect(await open('Sound')).toEqual(['Sound']);
  expect(App.ui.getUIById('Sound')).toBe(below);
  expect(await open('Sound')).toEqual([]);
});

it('what was to follow a screen does so when that one is closed, and never another time', async () => {
  const frames = { Sound: async () => Sound, Other: async () => Unrelated, Third: async () => Unrelated };
  const game = await startGame({ feature: defineFeature({ frames }) });
  const open = () => game.until(() => !App.ui.isOpening && App.ui.getExistUIFrame()?.id, 'a screen');
  App.ui.openObiterClose('Sound', 'Other');
  expect(await open()).toBe('Sound');
  App.ui.close('Sound');
  expect(await open()).toBe('Other');

  // Another frame comes in between, either before `Sound` is there or after. In both cases the
  // plan to open `Other` must lapse, so a later visit to `Sound` ends with nothing open.
  const passedBy = async (isThere: boolean) => {
    App.ui.openObiterClose('Sound', 'Other');
    if (isThere) await open();
    await game.open('Third');
    await game.open('Sound');
    App.ui.close('Sound');
    await game.advance(300);
    return App.ui.existUI;
  };
  expect([await passedBy(false), await passedBy(true)]).toEqual([false, false]);
});

// At 150 ms the second tap is within the 300 of a double tap and must not close what the first
// opened; at 600 it counts, and a way to an open frame closes it.
it.each([
  ['two quick taps open it once', 150, true],
  ['a tap after a look at it closes it again', 600, false],
])('a way to a frame that stays within reach: %s', async (_name, pause, isOpen) => {
  const game = await startGame({ feature: defineFeature({ frames: { Sound: async () => Sound } }) });
  const way = game.stage.addChild(button());
  way.addEventListener(Events.TOUCH_TAP, () => App.ui.open('Sound'));
  game.tap(way);
  await game.advance(pause);
  game.tap(way);
  await game.advance(500);
  expect(App.ui.hasUI('Sound')).toBe(isOpen);
  // What the game taps itself afterwards, such as a hint that nobody has followed, counts.
  const tapped = vi.fn();
  way.addEventListener(Events.TOUCH_TAP, tapped);
  way.dispatch(Events.TOUCH_TAP, undefined, true);
  expect(tapped).toHaveBeenCalled();
});

// Meaning decides, not the exact label. Numbers are dropped, so both "Raise" labels say the same
// and the tap at 100 ms counts. A gold button also means the id of its row: "¥ 30" goes from "¥ 1"
// to "¥ 2" and is stopped at 400 ms, before the 500 of an unread button. "Claim" is not gold, so
// its row does not matter.
it.each([
  ['a button that says something else by now', 'Attack', 'Give Up', [1, 1], 400, 1],
  ['a button that has said so for a while', 'Attack', 'Give Up', [1, 1], 600, 2],
  ['the next grade', 'Raise to 9 for 950K', 'Raise to 10 for 1.1M', [1, 1], 100, 2],
  ['what can be claimed in the next row', 'Claim', 'Claim', [1, 2], 100, 2],
  ['what costs something in the next row', '¥ 30', '¥ 30', [1, 2], 400, 1],
  ['the same goods', '¥ 30', '¥ 30', [1, 1], 100, 2],
])('one more tap on %s', async (_what, before, after, [id, next], pause, count) => {
  const game = await startGame();
  const row = game.stage.addChild(new ItemRenderer());
  row.data = { id };
  const kind = before.startsWith('¥') ? 'gold' : 'primary';
  const way = row.addChild(Object.assign(new Button(), { kind, label: before, width: 100, height: 40 }));
  // The change comes in answer to the tap, after the stage has noted the old meaning on the way
  // down.
  const tapped = vi.fn(() => {
    way.label = after;
    row.data = { id: next };
  });
  way.addEventListener(Events.TOUCH_TAP, tapped);
  game.tap(way);
  await game.advance(pause);
  game.tap(way);
  expect(tapped).toHaveBeenCalledTimes(count);
});

// The label changes at 700 ms. A tap at 750 is the first to notice, which makes it unread until
// 1050, so it is stopped. Otherwise the look at about 800 notices, and by 1300 its 300 ms are
// over.
it.each([
  [750, 1],
  [1300, 2],
])('what a slow answer has brought under the finger, %i ms after the first tap', async (pause, count) => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'Enter', width: 100, height: 40 }));
  const tapped = vi.fn();
  way.addEventListener(Events.TOUCH_TAP, tapped);
  game.tap(way);
  await game.advance(700);
  way.label = 'Challenge';
  await game.advance(pause - 700);
  game.tap(way);
  expect(tapped).toHaveBeenCalledTimes(count);
});

it('whoever taps on and on presses nothing that he has not read', async () => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'Enter', width: 100, height: 40 }));
  const tapped = vi.fn(() => (way.label = 'Challenge'));
  way.addEventListener(Events.TOUCH_TAP, tapped);
  // The taps at 200 to 1200 ms all fail, since from the one at 400 on each moves the limit to 300
  // ms after itself. The last sets it to 1500, and the tap at 1900 counts.
  for (let i = 0; i < 7; i++) {
    game.tap(way);
    await game.advance(200);
  }
  expect(tapped).toHaveBeenCalledOnce();
  await game.advance(500);
  game.tap(way);
  expect(tapped).toHaveBeenCalledTimes(2);
});

it('whoever taps every now and then waits for one tap, not for several', async () => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'A', width: 100, height: 40 }));
  const tapped = vi.fn(() => (way.label += 'A'));
  way.addEventListener(Events.TOUCH_TAP, tapped);
  // Taps come at 0, 450, 900 and so on. The one at 450 is below 500 and moves the limit only to
  // 750, so 900 counts; thus every other tap does, three of six.
  for (let i = 0; i < 6; i++) {
    game.tap(way);
    await game.advance(450);
  }
  expect(tapped).toHaveBeenCalledTimes(3);
});

it('the first tap after a while counts, whatever the button has come to say', async () => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'Fight', width: 100, height: 40 }));
  const tapped = vi.fn();
  way.addEventListener(Events.TOUCH_TAP, tapped);
  game.tap(way);
  // The place of a tap is watched for 6000 ms and then forgotten, so the later tap has nothing to
  // be compared with.
  await game.advance(8000);
  way.label = 'Claim';
  await game.advance(8000);
  game.tap(way);
  expect(tapped).toHaveBeenCalledTimes(2);
});

it('a list follows each pull from the same spot, whatever has come to lie there', async () => {
  const game = await startGame();
  const rows = new Group();
  const tapped = vi.fn();
  // Labels alternate, so a pull can bring a different one to the same spot. Twenty rows of 100 in
  // a window of 300 leave 1700 to scroll, room enough for three pulls.
  for (let row = 0; row < 20; row++) {
    const look = { label: 'AB'[row % 2], y: 100 * row, width: 200, height: 100 };
    rows.addChild(Object.assign(new Button(), look)).addEventListener(Events.TOUCH_TAP, tapped);
  }
  const list = Object.assign(new Scroller(), { width: 200, height: 300, viewport: rows });
  game.stage.addChild(list);
  const places: number[] = [];
  for (let pull = 0; pull < 3; pull++) {
    game.stage.touch('begin', 100, 250);
    for (let y = 230; y >= 150; y -= 20) game.stage.touch('move', 100, y);
    await game.advance(200);
    game.stage.touch('end', 100, 150);
    await game.advance(100);
    places.push(list.scrollV);
  }
  expect(places[0]).toBeLessThan(places[1]);
  expect(places[1]).toBeLessThan(places[2]);
  expect(tapped).not.toHaveBeenCalled();
});

it('a button that changes under the second tap is not pressed', async () => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'Buy', width: 100, height: 40 }));
  const tapped = vi.fn();
  way.addEventListener(Events.TOUCH_TAP, tapped);
  game.tap(way);
  await game.advance(200);
  game.stage.touch('begin', 50, 20);
  await game.advance(100);
  // The finger went down on "Buy", but the meaning is read at the tap, when it lifts. That is 300
  // ms after the first tap, too early for "Go" to count.
  way.label = 'Go';
  game.stage.touch('end', 50, 20);
  expect(tapped).toHaveBeenCalledOnce();
});
