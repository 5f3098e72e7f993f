/*
 * Checks the goods cell in a started game: what its count says, in which colour and size, which
 * border it wears, what a tap opens and when gear is marked. Each test gets its own game and an
 * empty cell on its stage, then sets `data` and reads the cell's parts. Tests about the bag feed
 * it through `game.receive` and afterwards call `updateCount` or set `data` again, which makes the
 * cell read the bag anew.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { startGame, type TestGame } from '#test/startGame';
import { FittedEffect } from './FittedEffect.ts';
import { GoodsItemView } from './GoodsItemView.ts';

const { TID_GOODS_2: WHETSTONE } = StaticData;
const SWORD = 200101010;
/** The first of fourteen goods, one of each quality. */
const SPIRIT_STONE = 300100001;

let game: TestGame;
let cell: GoodsItemView;
beforeEach(async () => {
  game = await startGame();
  cell = game.stage.addChild(GObj.create(GoodsItemView));
});

/**
 * The fields go on after `tid`, so they win over whatever setting the id may have filled in.
 */
function goods(tid: number, fields: Partial<GoodsInfo> = {}): GoodsInfo {
  const info = GObj.create(GoodsInfo);
  info.tid = tid;
  return Object.assign(info, fields);
}
/**
 * Place and width of the borders now on the cell. The layout has to run first, for the width
 * follows from the insets at left and right.
 */
const border = () => {
  game.stage.layoutNow();
  const playing = cell.children.filter((child) => child instanceof FittedEffect);
  return playing.map(({ x, y, width }) => [x, y, width]);
};

it.each([
  [1, ''],
  [2, '2'],
  [99_999, '99,999'],
])('writes a count of %i as "%s"', (count, text) => {
  cell.data = goods(WHETSTONE, { count });
  expect(cell.numTxt.text).toBe(text);
  cell.showNumTxt = false;
  expect(cell.numTxt.text).toBe('');
});

it('shows what a recipe needs, red when short, and plain counts in their own colour again', () => {
  const plain = cell.numTxt.textColor;
  const shown = () => [cell.numTxt.text, cell.numTxt.textColor];
  game.receive(31009, [{ id: 1, tid: WHETSTONE, count: 3, btype: 1 }]);
  cell.data = goods(WHETSTONE, { needCount: 5 });
  expect(shown()).toEqual(['3/5', Color.C]);
  game.receive(31009, [{ id: 1, count: 5 }]);
  cell.updateCount();
  expect(shown()).toEqual(['5/5', Color.xebe6d5]);
  // Short again, so the cell is red when the plain count comes: this shows that the colour is
  // reset and not just left over.
  game.receive(31009, [{ id: 1, count: 3 }]);
  cell.updateCount();
  cell.data = goods(WHETSTONE, { count: 8 });
  expect(shown()).toEqual(['8', plain]);
  cell.specialNumTxt = "<font color='#ffffff'>MAX</font>";
  expect(shown()).toEqual(['MAX', plain]);
});

it('writes counts as large on a smaller cell, and rather shorter', () => {
  // The count has (62 - 9) × 0.7 = 37.1 of room, too little for "50,000". Its own scale of 1 / 0.7
  // undoes that of the cell, which gives the 100.
  const scale = 0.7;
  Object.assign(cell, { scaleX: scale, scaleY: scale });
  const shown = (count: number) => {
    cell.data = goods(WHETSTONE, { count });
    return [cell.numTxt.text, Math.round(100 * cell.numTxt.scaleY * scale)];
  };
  expect([shown(12), shown(50_000)]).toEqual([
    ['12', 100],
    ['50K', 100],
  ]);
});

it('keeps long numbers within the cell', () => {
  cell.data = goods(WHETSTONE, { needCount: 1_250_000 });
  game.receive(31009, [{ id: 1, tid: WHETSTONE, count: 987_654_321, btype: 1 }]);
  cell.updateCount();
  game.stage.layoutNow();
  // The label hangs at the right edge and grows to the left, so an x below 0 would mean that it
  // sticks out.
  expect(cell.numTxt.x).toBeGreaterThan(0);
});

it('wears the border of its quality, each of its own', () => {
  const borders = [4, 9, 13, 11, 12].map((quality) => {
    cell.data = goods(SPIRIT_STONE + quality - 1);
    return border();
  });
  // The border of quality 9 reaches out by 10 on both sides: 62 + 2 × 10 = 82.
  expect(borders).toEqual([[], [[-10, -17, 82]], [], [[0, 0, 62]], [[0, 0, 62]]]);
  const golden = cell.children.find((child) => child instanceof FittedEffect);
  // Qualities 11 and 12 have borders of the same place and size, so only the object itself tells
  // that the old one has gone.
  cell.data = goods(SPIRIT_STONE + 10);
  expect(cell.children).not.toContain(golden);

  cell.showEffect = false;
  expect(border()).toEqual([]);
  cell.showEffect = true;
  cell.data = null;
  expect([border(), cell.qualityDisplay.source, cell.iconDisplay.visible]).toEqual([
    [],
    'core_json.quality_1_png',
    false,
  ]);
});

it('opens the details of its goods by a tap on the icon', () => {
  const details = vi.spyOn(App.goods, 'showGoodsDetails').mockImplementation(() => {});
  game.tap(cell);
  expect(details).not.toHaveBeenCalled();
  cell.data = goods(WHETSTONE);
  game.tap(cell.iconDisplay);
  // From here on a tap must add nothing, so the list of calls below holds just one.
  cell.setTouchEnabled(false);
  game.tap(cell.iconDisplay);
  expect(details.mock.calls).toEqual([[cell.data, false]]);
});

it('marks gear in the bag that beats the worn piece', () => {
  // Among the marks only `better` sits at a left of 3.
  const isMarked = () => cell.children.some(({ visible, left }) => visible && left === 3);
  App.playerVo.grade = 15;
  game.receive(31009, [{ id: 1, tid: SWORD, count: 1, btype: 1 }]);
  cell.data = App.goods.getGoodsInfoByGoodsId(1);
  expect(isMarked()).toBe(true);
  // The same sword once more, now with btype 2: an equal piece doesn't count as better.
  game.receive(31009, [{ id: 2, tid: SWORD, count: 1, btype: 2 }]);
  cell.data = App.goods.getGoodsInfoByGoodsId(1);
  expect(isMarked()).toBe(false);
});
