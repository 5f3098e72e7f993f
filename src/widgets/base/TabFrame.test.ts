import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { resources, type ToggleButton, theme } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Frame } from '../look/index.ts';
import { BaseUI } from './BaseUI.ts';
import { TabFrame } from './TabFrame.ts';

class First extends BaseUI {}
class Second extends BaseUI {
  given: unknown[] = [];
  override preData(...params: unknown[]) {
    this.given = params;
  }
}

class Hall extends TabFrame {
  declare firstBtn: ToggleButton;
  declare secondBtn: ToggleButton;
  declare thirdBtn: ToggleButton;
  declare doorBtn: ToggleButton;
}

/** Where tabs without a view have led. */
const left: string[] = [];

let open = { second: true, third: false };
let lit = false;
const hall = defineFeature({
  frames: { Hall: async () => Hall },
  tabs: {
    Hall: [
      {
        id: 'Third',
        index: 5,
        button: 'thirdBtn',
        view: async () => First,
        gates: () => [gate(() => open.third)],
      },
      { id: 'Door', index: 6, button: 'doorBtn', opens: () => left.push('Door') },
      { id: 'First', index: 0, button: 'firstBtn', view: async () => First },
      {
        id: 'Second',
        index: 1,
        button: 'secondBtn',
        view: async () => Second,
        gates: () => [gate(() => open.second, 'public035')],
        dot: { rule: () => lit, events: [GEvent.GOODS_UPDATE] },
      },
    ],
  },
});

let game: TestGame;
beforeEach(async () => {
  open = { second: true, third: false };
  lit = false;
  game = await startGame({ feature: hall });
  theme.add({ Hall: Frame({ family: 'realm', tabs: true }) });
  resources.createGroup('Hall', []);
});

const shown = (frame: Hall, type: typeof First) =>
  game.until(() => frame.currView instanceof type && frame.currView, type.name);

it('opens with the tab that is asked for, and gives its view the parameters', async () => {
  const frame = await game.open<Hall>('Hall', 1, 'sword');
  const view = (await shown(frame, Second)) as Second;
  expect(view.given).toEqual(['sword']);
  expect(frame.secondBtn.selected).toBe(true);
  App.ui.open('First');
  // Also when the frame is open.
  await shown(frame, First);
  expect(view.stage).toBeNull();
});

it('is opened by the id of a tab, unless the tab refuses', async () => {
  open.second = false;
  expect(App.ui.open('Second')).toBe(false);
  open.second = true;
  const frame = await game.open<Hall>('Second', 0, 'sword');
  expect(((await shown(frame, Second)) as Second).given).toEqual([0, 'sword']);
});

it('refuses a tab with the reason, without leaving the one on show', async () => {
  const frame = await game.open<Hall>('Hall');
  await shown(frame, First);
  open.second = false;
  game.tap(frame.secondBtn);
  expect([frame.firstBtn.selected, frame.secondBtn.selected]).toEqual([true, false]);
  open.second = true;
  game.tap(frame.secondBtn);
  await shown(frame, Second);
});

it('hides a tab that is closed without a word, and lights the others', async () => {
  const frame = await game.open<Hall>('Hall');
  expect([frame.thirdBtn.visible, frame.secondBtn.icon]).toEqual([false, null]);
  open.third = lit = true;
  DispatcherManager.dispatch(GEvent.SWITCH_CHANGE);
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  expect([frame.thirdBtn.visible, frame.secondBtn.icon]).toEqual([true, StaticData.RED_POINT_PNG]);
  // One that would refuse calls nobody, until it opens.
  const isLit = (second: boolean) => {
    open.second = second;
    DispatcherManager.dispatch(GEvent.CHAPTER_CHANGE);
    return !!frame.secondBtn.icon;
  };
  expect([isLit(false), isLit(true)]).toEqual([false, true]);
});

it('leads to another screen by a tab without a view, once for each tap', async () => {
  const frame = await game.open<Hall>('Hall');
  await shown(frame, First);
  game.tap(frame.doorBtn);
  frame.showTab(6);
  expect([left, frame.firstBtn.selected]).toEqual([['Door', 'Door'], true]);
});
