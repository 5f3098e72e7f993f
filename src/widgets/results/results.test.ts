/*
 * Plays through the ways a ResultFrame closes, on a game whose clock the test moves by hand: by
 * its own countdown, by its button, by a tap elsewhere once three seconds have passed, and not at
 * all while a prize is read. The calls of `next` are never reset, so each count includes those of
 * the frames before.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { startGame } from '#test/startGame';
import { ResultFrame } from './ResultFrame.ts';

it('shows what a fight has brought, four goods a row, and leaves by itself', async () => {
  const game = await startGame({ startAs: {} });
  const tid = Object.keys(TemplateManager.allTemplateData?.itemtemp ?? {})[0];
  const goods = goodsList(Array(6).fill(`${tid},2`).join('|'));
  const next = vi.fn();
  const open = () => App.ui.popup(null, ResultFrame, { title: 'Won', goods, seconds: 3, next });
  const frame = open();
  const rows = frame.rowList.dataProvider;
  expect([rows?.source.map((row) => (row as object[]).length), frame.confirmBtn.label]).toEqual([
    [4, 2],
    'Confirm (3s)',
  ]);
  await game.advance(2000);
  expect([frame.confirmBtn.label, next.mock.calls.length]).toEqual(['Confirm (1s)', 0]);
  await game.advance(1000);
  expect([frame.destory, next.mock.calls.length]).toEqual([true, 1]);

  // The button isn't held back by the three seconds, so this works right after opening.
  game.tap(open().confirmBtn);
  expect(next).toHaveBeenCalledTimes(2);

  // Who was about to tap something else when the fight ended still reads what it has brought.
  const last = App.ui.popup(null, ResultFrame, { title: 'Won', goods, next });
  game.tap(last.titleLab);
  game.stage.touch('begin', 5, 5);
  game.stage.touch('end', 5, 5);
  expect(next).toHaveBeenCalledTimes(2);
  await game.advance(3000);
  game.tap(last.titleLab);
  expect(next).toHaveBeenCalledTimes(3);

  // Nor is he carried on while he reads what a prize is good for.
  const read = open();
  await game.advance(1000);
  // A tap on a cell starts the wait anew with 60 seconds instead of 3.
  game.tap('rowList.0.goodsList.0');
  await game.advance(10_000);
  expect(read.stage).not.toBeNull();
});
