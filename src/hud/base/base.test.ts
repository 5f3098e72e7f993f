/*
 * Starts a fresh game for each test, then drives bars, popups and entry buttons through it with
 * taps, events and advanced time, checking what is on display afterwards. `Shelf` logs its
 * building steps and also serves as the owner that `EntryButtons` needs; `Strip` is a popup with
 * three bare buttons. The entry tests change local flags that the `show` and `dot` rules read,
 * then dispatch the event named by the entries or call `update`, and look again.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Button, columns, Group } from '#engine';
import { goBack } from '#scene/goBack';
import type { MapData } from '#scene/MapData';
import { SceneType } from '#scene/SceneType';
import { startGame, type TestGame } from '#test/startGame';
import { BarView } from './BarView.ts';
import { BaseBottomLeftPopUi } from './BaseBottomLeftPopUi.ts';
import { BaseBottomPopUi } from './BaseBottomPopUi.ts';
import { EntryButtons } from './EntryButtons.ts';
import type { Entry } from './entries.ts';

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

const { dispatch } = DispatcherManager;

class Shelf extends BarView {
  readonly calls: string[];

  constructor() {
    super('Shelf');
    // The list exists only once the base constructor has returned. If that constructor ran
    // `initSkin`, the push there would throw.
    this.calls = [];
  }

  override initSkin(): void {
    super.initSkin();
    this.calls.push('skin');
  }

  override initView(): void {
    this.calls.push('view');
  }
}

it('builds a bar when a map first shows it, and keeps it while it is hidden', () => {
  const bar = new Shelf();
  App.uiset.addBar(bar);
  bar.completeSkin();
  // Completing the skin of a bar that is not yet shown must build nothing.
  expect(bar.calls).toEqual([]);

  bar.show();
  bar.show();
  expect(bar.calls).toEqual(['skin', 'view']);
  expect(bar.parent).toBe(LayerManager.instance.uiLayer);

  App.ui.$enterMap(5, ['MainToolBar']);
  expect(bar.parent).toBeNull();
  App.ui.$enterMap(6);
  expect(bar.parent).toBe(LayerManager.instance.uiLayer);
  // Coming back runs `initSkin` a second time but not `initView`, so whatever a bar does in
  // `initSkin` has to bear repeating.
  expect(bar.calls).toEqual(['skin', 'view', 'skin']);
});

class Strip extends BaseBottomPopUi {
  override initBtnGroup(): void {
    for (let i = 0; i < 3; i++) this.selectBtnGroup.addChild(new Button());
  }
}

it('opens a strip of buttons above a button, which a tap elsewhere, "Back" or a fight closes', () => {
  const left = App.ui.popup(null, BaseBottomLeftPopUi, null, { x: 120, y: 700 });
  expect([left.top, left.right, left.barbg.width]).toEqual([615, 306, 86]);

  let strip: Strip | undefined;
  const opener = game.stage.addChild(new Button());
  Object.assign(opener, { width: 60, height: 60, x: 120, y: 700 });
  opener.addEventListener('touchTap', () => {
    // `strip` still holds the old popup after it was disposed, so its flag decides whether this
    // tap closes it or opens a new one.
    if (strip && !strip.destory) strip.dispose();
    else strip = App.ui.popup(null, Strip, null, { x: opener.x, y: opener.y });
  });
  game.tap(opener);
  expect([strip?.x, strip?.top, strip?.barbg.width]).toEqual([120, 615, 210]);
  game.tap(strip?.selectBtnGroup.getChildAt(1) as Button);
  expect(strip?.destory).toBe(false);
  // If this touch closed the strip before the opener's handler ran, the handler would open
  // another, and the flag below would be false.
  game.tap(opener);
  expect(strip?.destory).toBe(true);

  game.tap(opener);
  expect(strip?.destory).toBe(false);
  game.stage.touch('begin', 10, 10);
  game.stage.touch('end', 10, 10);
  expect(strip?.destory).toBe(true);

  game.tap(opener);
  goBack();
  expect(strip?.destory).toBe(true);

  const enter = (type?: number) => {
    // Without an argument, `type` still overwrites the one from `chapterMap` with undefined.
    // Entering such a map leaves the strip open; only the boss type closes it.
    App.scene.$enter({ data: { ...chapterMap(100_002), nodes: {}, type } as unknown as MapData });
  };
  game.tap(opener);
  enter();
  expect(strip?.destory).toBe(false);
  enter(SceneType.CHAPTER_BOSS);
  expect(strip?.destory).toBe(true);
});

it('shows the buttons of open features in order, and opens what a tap asks for', async () => {
  const open = { harp: true, drum: false, flute: true };
  const opened = vi.fn();
  const row = (type: keyof typeof open): Entry => ({
    bar: 'top',
    type,
    open: () => opened(type),
    show: () => open[type],
    events: [GEvent.GOODS_UPDATE],
  });
  const bar = new Shelf();
  const container = new Group();
  container.layout = columns();
  // The places run against the order of the list: 10, 20 and 30 must give harp, drum, flute. The
  // first entry passes its own `show`, yet must stay away because its screen cannot be opened.
  const buttons = new EntryButtons({
    owner: bar,
    entries: [
      { ...row('harp'), type: 'none', open: 'NoFrame' as never },
      { ...row('flute'), place: 30 },
      { ...row('drum'), place: 20 },
      { ...row('harp'), place: 10 },
    ],
    place: () => container,
  });
  const shown = () => container.children.map((button) => (button as { btnType?: string }).btnType);
  expect(shown()).toEqual(['harp', 'flute']);

  const harp = buttons.allBtns.harp;
  open.drum = true;
  open.harp = false;
  dispatch(GEvent.GOODS_UPDATE);
  // An event is answered only after time has passed, whereas `update` below takes effect at once.
  await game.advance(20);
  expect(shown()).toEqual(['drum', 'flute']);
  expect(buttons.allBtns.harp).toBeUndefined();
  open.harp = true;
  buttons.update('harp');
  expect(shown()).toEqual(['harp', 'drum', 'flute']);
  // A button that was merely hidden comes back as the same object. One that was disposed, as
  // below, leaves the container until the next `update`.
  expect(buttons.allBtns.harp).toBe(harp);

  harp?.dispose();
  expect(shown()).toEqual(['drum', 'flute']);
  buttons.update();
  expect(shown()).toEqual(['harp', 'drum', 'flute']);

  game.stage.addChild(container);
  game.tap(buttons.allBtns.harp as never);
  expect(opened.mock.calls).toEqual([['harp']]);
});

it('asks what lies behind a screen once that has closed', async () => {
  const asked = vi.fn(() => true);
  const bar = new Shelf();
  App.layer.addToLayer(bar, LayerManager.UI);
  const { allBtns } = new EntryButtons({
    owner: bar,
    entries: [{ bar: 'top', type: 'harp', open: () => {}, dot: asked, events: [GEvent.GOODS_UPDATE] }],
    // The button has to stand inside a `BarView`, since `waitsBehindScreen` holds work back only
    // for parts with such an ancestor.
    place: () => bar,
  });
  expect(allBtns.harp?.parent).toBe(bar);
  await game.open(UIConst.BAG);
  await game.advance(100);
  // Building the button and opening the screen may already have asked the rule, so the count
  // starts here.
  asked.mockClear();
  for (let wave = 0; wave < 5; wave++) {
    dispatch(GEvent.GOODS_UPDATE);
    await game.advance(100);
  }
  expect(asked).not.toHaveBeenCalled();
  App.ui.close(UIConst.BAG);
  await game.advance(100);
  // Five waves of events lead to one question, not five: `BehindScreens` keeps waiting work in a
  // set and hands it on once no screen is open.
  expect(asked).toHaveBeenCalledOnce();
});

it('lights a button by its rule, tells its group, and forgets what was seen', async () => {
  let lit = true;
  const heard = vi.fn();
  // Has to listen before the buttons are built, because the first call it expects, with true,
  // comes from building them.
  DispatcherManager.addListener(`${GEvent.UPDATE_TOPBUTTON_GROUP_REDPOINT}harp`, heard);
  const events = [GEvent.GOODS_UPDATE];
  const { allBtns } = new EntryButtons({
    owner: new Shelf(),
    entries: [
      { bar: 'top', type: 'harp', open: () => {}, dot: () => lit, events },
      { bar: 'top', type: 'drum', open: () => {}, dot: 'checkShopRedPoint', litAtFirst: true, events },
    ],
    place: () => null,
  });
  expect([allBtns.harp?.showRedPoint, allBtns.drum?.showRedPoint]).toEqual([true, true]);
  lit = false;
  dispatch(GEvent.GOODS_UPDATE);
  await game.advance(20);
  expect(allBtns.harp?.redPointImg.visible).toBe(false);
  expect(heard.mock.calls).toEqual([[true], [false]]);
  // The same event darkened the harp, but `litAtFirst` keeps the drum lit until it is tapped.
  expect(allBtns.drum?.showRedPoint).toBe(true);
  allBtns.drum?.dispatch('touchTap');
  expect(allBtns.drum?.showRedPoint).toBe(false);
});
