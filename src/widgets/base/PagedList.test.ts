/*
 * Runs a `PagedList` over a growing array and notes which pages it asks for. `answer` adds items
 * and raises the event that makes the list read them; `toEnd` scrolls to the bottom and lets time
 * pass.
 */
import { expect, it } from 'vitest';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { Events, ItemRenderer, List, Scroller } from '#engine';
import { startGame } from '#test/startGame';
import { BaseUI } from './BaseUI.ts';
import { PagedList } from './PagedList.ts';

const TOTAL = 25;

class Row extends ItemRenderer {
  constructor() {
    super();
    // Ten rows overflow the window of 300, while three fill only 150 of it and leave nothing to
    // scroll.
    this.height = 50;
  }
}

async function listOf(repeats: boolean) {
  const game = await startGame();
  const view = game.stage.addChild(GObj.create(BaseUI));
  const scroller = view.addChild(Object.assign(new Scroller(), { width: 200, height: 300 }));
  scroller.viewport = Object.assign(new List(), { itemRenderer: Row });
  const items: number[] = [];
  const asked: number[] = [];
  const answer = (count: number) => {
    for (let i = 0; i < count; i++) items.push(items.length);
    DispatcherManager.dispatch('page');
  };
  const ask = (page: number) => void asked.push(page);
  new PagedList(view, scroller, {
    items: () => items,
    total: () => TOTAL,
    ask,
    events: 'page',
    size: 10,
    repeats,
  });
  const toEnd = async () => {
    // Without a fresh layout `maxScrollV` would still be that of the rows before the last answer.
    game.stage.layoutNow();
    scroller.scrollV = scroller.maxScrollV;
    scroller.dispatch(Events.CHANGE);
    await game.advance(100);
  };
  return { game, asked, answer, toEnd };
}

it('asks for each page once, as the end comes into sight, until all are there', async () => {
  const { game, asked, answer, toEnd } = await listOf(false);
  answer(10);
  await game.advance(100);
  expect(asked).toEqual([]);
  await toEnd();
  await toEnd();
  expect(asked).toEqual([2]);
  answer(10);
  await toEnd();
  answer(5);
  await toEnd();
  // With 10 rows the next page is 10 / 10 + 1 = 2, with 20 it is 3; at 25 the total is reached and
  // nothing is asked.
  expect(asked).toEqual([2, 3]);
});

it('asks at every movement at the end where it is told to, and by itself where nothing can move', async () => {
  const { game, asked, answer, toEnd } = await listOf(true);
  answer(3);
  await game.advance(100);
  // Three rows can't scroll, so the list asks by itself after its short wait: floor(3 / 10) + 1 =
  // 1.
  expect(asked).toEqual([1]);
  answer(17);
  asked.length = 0;
  await toEnd();
  await toEnd();
  expect(asked.length).toBeGreaterThan(1);
  expect(new Set(asked)).toEqual(new Set([3]));
});
