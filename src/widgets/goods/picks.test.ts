/*
 * Checks how Picks limits the ticked cells of a list, with real taps on its boxes.
 */
import { expect, it } from 'vitest';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { List } from '#engine';
import { startGame } from '#test/startGame';
import { PickCell } from './PickCell.ts';
import { Picks } from './Picks.ts';

it.each([
  ['one at a time', 1, [2], [1]],
  ['two, of which the first gives way', 2, [0, 2], [1, 2]],
])('ticks %s', async (_what, most, first, then) => {
  const game = await startGame();
  const list = game.stage.addChild(new List());
  list.itemRenderer = PickCell;
  const picks = new Picks(list, { most });
  picks.show(goodsList('300100001,1|300100002,1|300100003,1'));
  // Lays the list out now, since tick needs the cells.
  game.stage.layoutNow();
  const tick = (place: number) => game.tap((list.getRendererAt(place) as PickCell).pickBox);
  tick(0);
  tick(2);
  expect(picks.picked).toEqual(first);
  // At the limit the oldest tick gives way: with two allowed, 0 and 2 become 1 and 2.
  tick(1);
  expect(picks.picked).toEqual(then);
  // A second tap takes the tick away again.
  tick(1);
  expect(picks.picked).toEqual(then.filter((place) => place !== 1));
  GObj.disposeObject(list);
});
