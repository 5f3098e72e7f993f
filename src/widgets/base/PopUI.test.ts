/*
 * Checks when a `PopUI` calls `draw`: once its parts are there and it has been given its data, in
 * whichever order these come, and never after its disposal. `drawn` collects the arguments of each
 * call and is emptied before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Label } from '#engine';
import { startGame } from '#test/startGame';
import { PopUI } from './PopUI.ts';

let drawn: unknown[][];

class Notice extends PopUI {
  textLab!: Label;

  override initView(): void {
    this.textLab = new Label();
    this.addChild(this.textLab);
  }

  protected override draw(text = 'nothing', times = 1): void {
    // Would throw if `draw` ran before `initView` had made the label.
    this.textLab.text = text;
    drawn.push([text, times]);
  }

  again(): void {
    this.redraw();
  }
}

beforeEach(async () => {
  await startGame();
  drawn = [];
});

it('draws what it was opened with, once, and again when asked', () => {
  const notice = App.ui.popup(null, Notice, null, 'rain', 3);
  expect([drawn, notice.textLab.text]).toEqual([[['rain', 3]], 'rain']);
  notice.again();
  expect(drawn).toEqual([
    ['rain', 3],
    ['rain', 3],
  ]);
});

it('draws without anything to show', () => {
  App.ui.popup(null, Notice);
  // An empty list of arguments still counts as given, so `draw` runs with its defaults.
  expect(drawn).toEqual([['nothing', 1]]);
});

it('waits for its parts', () => {
  const notice = new Notice();
  notice.preData('snow');
  expect(drawn).toEqual([]);
  notice.completeSkin();
  expect(drawn).toEqual([['snow', 1]]);
  GObj.disposeObject(notice);
  notice.again();
  expect(drawn).toEqual([['snow', 1]]);
});
