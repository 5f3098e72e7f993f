/*
 * Tests the widgets in a running game that is started anew before each test. Time moves only where
 * a test advances the game, and touches are sent through the stage or by the game's own tap. Where
 * pictures matter, the icon cache is replaced, so that they arrive at once or exactly when the
 * test lets them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { IconCache } from '#core/visual/IconCache';
import {
  ArrayCollection,
  Button,
  columns,
  Events,
  Group,
  List,
  Scroller,
  type Stage,
  Texture,
  theme,
} from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Popup } from '../look/index.ts';
import { ArrowList } from './ArrowList.ts';
import { BaseItemRenderer } from './BaseItemRenderer.ts';
import { frameAt } from './frameAt.ts';
import { GeneralStarView } from './GeneralStarView.ts';
import { HeadCell } from './HeadCell.ts';
import { IconManager } from './IconManager.ts';
import { ImageIcon } from './ImageIcon.ts';
import { Loading } from './Loading.ts';
import { MeanEffect } from './MeanEffect.ts';
import { PopUI } from './PopUI.ts';
import { TimeLabel } from './TimeLabel.ts';

let game: TestGame;
let stage: Stage;
beforeEach(async () => {
  game = await startGame();
  stage = game.stage;
});

/** Pictures arrive at once, each 80 × 10. */
function withPictures(): void {
  // Answers within the call itself, so a test can read sizes and sources right after setting them.
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) =>
    answer?.call(receiver, Texture.from({ width: 80, height: 10 }), url),
  );
}

it('ends a popup by its close button and by a tap beside it', () => {
  class Note extends PopUI {
    /**
     * Only declared, so that this class makes no field of its own that could put undefined over
     * the button from the skin.
     */
    declare closeBtn: Button;
  }
  // The skin goes by the name of the class, and has to be known before the popup opens.
  theme.add({ Note: Popup({}) });
  const first = App.ui.popup(null, Note);
  stage.layoutNow();
  expect(first.x).toBeGreaterThan(0);
  game.tap(first.closeBtn);
  expect(first.disposed).toBe(true);

  const second = App.ui.popup(null, Note);
  // The corner at 2, 2 lies beside the popup, which stands further in.
  stage.touch('begin', 2, 2);
  stage.touch('end', 2, 2);
  expect(second.disposed).toBe(true);
});

it('lets no touch through while the game waits', () => {
  const button = new Button();
  const tapped = vi.fn();
  button.addEventListener(Events.TOUCH_TAP, tapped);
  App.layer.addToLayer(button, LayerManager.STAGE_TOP);
  Loading.instance.show();
  // Shown twice but hidden once: the calls must not add up, or the button would stay blocked
  // below.
  Loading.instance.show();
  game.tap(button);
  Loading.instance.hide();
  expect(tapped).not.toHaveBeenCalled();
  game.tap(button);
  expect(tapped).toHaveBeenCalledOnce();
});

// Eight frames of 100 ms make a loop of 800 ms. At 850 the index is 8, which wraps to 0 without an
// end; with one loop, 800 is already over, while 799 still shows the last frame.
it.each([
  { elapsed: 0, loops: 0, frame: 0 },
  { elapsed: 850, loops: 0, frame: 0 },
  { elapsed: 799, loops: 1, frame: 7 },
  { elapsed: 800, loops: 1, frame: -1 },
  { elapsed: 900, loops: 2, frame: 1 },
])('shows frame $frame of 8 after $elapsed ms in $loops loops', ({ elapsed, loops, frame }) => {
  expect(frameAt(elapsed, 100, 8, loops)).toBe(frame);
});

it('raises the end of an animation once, and none for one without end', async () => {
  withPictures();
  const ended = vi.fn();
  const effect = GObj.create(MeanEffect);
  effect.addEventListener(Events.COMPLETE, ended);
  effect.start('aperture_mc', 100, 1);
  await game.advance(2000);
  expect(ended).toHaveBeenCalledOnce();
  // Playing again after the end must not raise the event a second time.
  effect.play();
  await game.advance(2000);
  expect(ended).toHaveBeenCalledOnce();
  effect.dispose();
});

it('rests between two runs of an animation without end', async () => {
  withPictures();
  const effect = game.stage.addChild(GObj.create(MeanEffect));
  effect.rest = 1000;
  effect.start('aperture_mc', 100);
  let seen = '';
  for (let step = 0; step < 50; step++) {
    // Fifty steps of 100 ms write one digit each, 1 while the picture shows and 0 while it rests.
    await game.advance(100);
    seen += effect.getChildAt(0)?.alpha;
  }
  // A rest of 1000 ms gives about ten zeros; one more or less is allowed for where the steps fall.
  // The last 1 proves that a third run begins.
  expect(seen).toMatch(/1+0{9,11}1+0{9,11}1/);
  effect.dispose();
});

it('spares weak devices the animations that the configuration lists', () => {
  withPictures();
  // Set before the factory is asked, as the effect must find the device weak when it is made and
  // played.
  vi.spyOn(App.tavrelSDK, 'isOptimizeEnvir').mockReturnValue(true);
  const frames = vi.spyOn(App.enterFrame, 'registeEnterFrame');
  const spared = App.uiEffFactory.getUIEffect('uieffect_snow');
  spared.play();
  // A spared effect takes no room and never asks for frames, so it costs nothing while it plays.
  expect([spared.width, frames.mock.calls.length]).toEqual([0, 0]);
  const shown = App.uiEffFactory.getUIEffect('aperture_mc');
  expect(shown.width).toBeGreaterThan(0);
  shown.dispose();
});

it('lights the stars of the next tier when a row is full', () => {
  const row = new GeneralStarView();
  Object.assign(row, {
    maxStar: 10,
    open_star_key: ['first', 'second'],
    close_star_key: 'off',
    star_width: 20,
    gap: 2,
  });
  // Sets the count and reads the whole row back as one string of picture keys.
  const shown = (count: number) => {
    row.currStar = count;
    return row.children.map((star) => (star as ImageIcon).source).join(' ');
  };
  // Writes the expected row in short: first twice and off once gives "first first off".
  const stars = (...parts: [key: string, times: number][]) =>
    parts.flatMap(([key, times]) => new Array(times).fill(key)).join(' ');
  expect(shown(7)).toBe(stars(['first', 7], ['off', 3]));
  // A full row stays in its own tier; the next begins with the eleventh star.
  expect(shown(10)).toBe(stars(['first', 10]));
  // 13 is one full row of ten and three stars of the second tier.
  expect(shown(13)).toBe(stars(['second', 3], ['off', 7]));
  // 23 would be three stars of a third tier, but there are only two keys, so the last one goes on.
  expect(shown(23)).toBe(stars(['second', 3], ['off', 7]));
  // Three stars to the left, each 20 wide with a gap of 2, make 66.
  expect(row.getChildAt(3)?.x).toBe(66);
});

it('shows a late picture only where it is still wanted', () => {
  const answers: (() => void)[] = [];
  const texture = Texture.from({ width: 9, height: 9 });
  // Holds each answer back, so that the test decides when a picture arrives.
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) => {
    answers.push(() => answer?.call(receiver, texture, url));
  });
  const released = vi.spyOn(IconCache.instance, 'clearIcon');
  const icon = new ImageIcon();
  const arrived = vi.fn();
  icon.loadCompleteCall(arrived);
  icon.source = 'icons/a.png';
  icon.source = 'icons/b.png';
  // The first picture arrives after the source has moved on to the second, and must not show.
  answers[0]();
  expect(icon.texture).toBeNull();
  answers[1]();
  expect([icon.texture, arrived.mock.calls.length]).toEqual([texture, 1]);
  icon.source = null;
  expect(icon.texture).toBeNull();
  icon.dispose();
  // Each address asked for is given back once, also the one whose picture was never shown.
  expect(released.mock.calls.map(([url]) => url)).toEqual(['icons/a.png', 'icons/b.png']);
});

it('finds money by type, and a picture for every kind of thing', () => {
  expect(IconManager.getTidByMoneyType(6)).toBe(101201601);
  // Type 18 has a picture among the money icons, yet no goods stand for it.
  expect(IconManager.getTidByMoneyType(18)).toBeNull();
  expect(IconManager.getSmallIcon(101201601)).toBe('game_json.icon_jade_png');
  expect(IconManager.getgameIcon(2, 5)).toMatch(/icons\/head\/2_5\.png$/);
});

it('shows a head in its frame, and nobody without one', () => {
  withPictures();
  const cell = GObj.create(HeadCell);
  cell.setData(5, 1, 2, 1, 2);
  expect([cell.headImg.source, cell.frameImg.source]).toEqual([
    IconManager.getgameIcon(2, 5),
    IconManager.getFrameIcon(2),
  ]);
  cell.clear();
  // An empty cell falls back to the head for nobody, and its frame goes altogether.
  expect([cell.headImg.source, cell.frameImg.source]).toEqual([IconManager.getgameIcon(0, 0), null]);
});

it('keeps a cell whose view leaves and comes back, until it is taken from its place', () => {
  const view = new Group();
  const cell = view.addChild(new BaseItemRenderer());
  stage.addChild(view);
  // Here the cell leaves the stage only along with its view and keeps its parent, unlike below,
  // where it is taken out itself.
  view.removeFromParent();
  stage.addChild(view);
  expect([cell.disposed, cell.parent]).toEqual([false, view]);
  cell.removeFromParent();
  expect(cell.disposed).toBe(true);
});

it('scrolls a list by arrows, which tell of dots out of sight', async () => {
  class Row extends BaseItemRenderer<number> {
    constructor() {
      super();
      this.width = this.height = 50;
    }
  }
  const list = new List();
  list.layout = columns();
  list.itemRenderer = Row;
  list.dataProvider = new ArrayCollection(Array.from({ length: 10 }, (_, i) => i));
  const scroller = Object.assign(new Scroller(), { viewport: list, width: 200, height: 50 });
  const [back, on] = [new Button(), new Button()];
  for (const part of [scroller, back, on]) stage.addChild(part);
  // Made only for its effect on the parts it is given; nothing needs to hold it here.
  new ArrowList<number>({ scroller, back, on, dot: (item) => item === 9 });
  stage.layoutNow();
  // At the start there is nothing to go back to, and the item with the dot is out of sight further
  // on, so that arrow wears it.
  expect([back.visible, on.visible, !!on.icon]).toEqual([false, true, true]);
  // The touch begins and doesn't end: the arrow is held down for the whole second.
  on.dispatch(Events.TOUCH_BEGIN);
  await game.advance(1000);
  // Ten rows of 50 are 500 wide in a room of 200, so 300 is the far end. The last item is in sight
  // there, and its dot needs no arrow.
  expect([scroller.scrollH, back.visible, on.visible, on.icon]).toEqual([300, true, false, null]);
});

it('counts down, and says when it is over', async () => {
  const label = new TimeLabel();
  // The text for afterwards doesn't go through the format, so the word "left" tells the two states
  // apart.
  label.countTo(App.clock.serverSecond + 2, { over: 'public035', format: (seconds) => `${seconds} left` });
  expect(label.text).toBe('2 left');
  // One second more than the countdown needs.
  await game.advance(3000);
  expect(label.text).not.toContain('left');
});
