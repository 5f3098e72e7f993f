/*
 * Runs the goods details against a started game: goods arrive as messages, the popup opens on
 * them, and the tests read its labels, taps its buttons and look at what was sent. Other features
 * are absent at first, so their defaults count until a test provides them. Powers are checked
 * through kindOf without a popup, on templates and upgrade rows that the tests write into the
 * loaded tables.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { App, provide } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { Color } from '#core/tables/Color';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '../../dialogs/Alert.ts';
import { GoodsDetailsFrame } from './GoodsDetailsFrame.ts';
import { kindOf, type Section } from './goodsKinds.ts';

const { TID_GOODS_2: WHETSTONE } = StaticData;
/**
 * Its id / 100000000 is 2, the kind of gear.
 */
const SWORD = 200101010;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
// What a test provides lies on App and would reach the tests after it, which count on the
// defaults.
afterEach(() => {
  for (const name of ['superSuit', 'talisman', 'knight', 'handbook', 'imm'])
    Reflect.deleteProperty(App, name);
});

/**
 * Sends a row for goods 7 and returns the entry that the game made of it. Later calls update the
 * same goods, and fields left out, such as tid, keep their value; count goes back to 1 unless it
 * is given.
 */
const held = (stack: object): GoodsInfo => {
  game.receive(31009, [{ id: 7, count: 1, btype: 1, ...stack }]);
  return App.goods.getGoodsInfoByGoodsId(7)!;
};
const open = (goods: GoodsInfo, showButtons = true) =>
  App.ui.popup(null, GoodsDetailsFrame, null, goods, showButtons);

it('sells out of the bag, asks first for precious goods, and closes when all are gone', () => {
  const details = open(held({ tid: WHETSTONE, count: 6 }));
  const { countPicker, moneyLab, sellBtn } = details.sellView;
  // Nine is more than the six that are there, so the picker stops at 6 and the price is for 6.
  countPicker.selectedCount = 9;
  const price = TemplateManager.getGoodsTempsById(WHETSTONE)?.revGold ?? 0;
  expect([countPicker.selectedCount, moneyLab.text]).toEqual([6, (6 * price).toLocaleString('en-US')]);
  countPicker.selectedCount = 4;
  game.tap(sellBtn);
  // The second tap comes before the answer, and after something that a foe has left.
  game.receive(31009, [{ id: 8, tid: SWORD, count: 1, btype: 1 }]);
  game.tap(sellBtn);
  const { sellGoods } = Outgoing.GoodsMsgProxy;
  expect(game.sent).toEqual([[sellGoods, 7, 4]]);
  // The answer to the sale: 6 - 4 = 2 are left, and the open popup has to follow without being
  // opened again.
  game.receive(31009, [{ id: 7, count: 2 }]);
  expect([countPicker.maxCount, details.ownedLab.text, details.goodsItem.numTxt.text]).toEqual([
    2,
    'Owned: 2',
    '2',
  ]);
  // Whoever taps on after the answer keeps the others.
  game.tap(sellBtn);
  expect(game.sent).toHaveLength(1);
  game.receive(31009, [{ id: 7, count: 0 }]);
  expect(details.disposed).toBe(true);

  const precious = open(held({ tid: SWORD + 60 }));
  // Forgets the sale above, so that the next checks see just what this popup sends.
  game.sent.length = 0;
  game.tap(precious.sellView.sellBtn);
  expect(game.sent).toEqual([]);
  game.tap(Alert.instance.yesBtn);
  expect(game.sent).toEqual([[sellGoods, 7, 1]]);
  expect(open(held({}), false).sellView.visible).toBe(false);
});

it('counts down the time of goods that expire', async () => {
  // 90 seconds are 00:01:30. Waiting 91 seconds then passes the end by one.
  const { timeLab } = open(held({ tid: WHETSTONE, endTime: App.clock.serverSecond + 90 }));
  expect([timeLab.text, timeLab.textColor]).toEqual(['Expires in 00:01:30', Color.B]);
  await game.advance(91_000);
  expect([timeLab.text, timeLab.textColor]).toEqual(['Expired', Color.C]);
  // An end time of 0 means that the goods do not expire.
  expect(open(held({ endTime: 0 })).timeLab.visible).toBe(false);
});

it('tells the attributes of gear, with those that this piece alone has', () => {
  const { p1 } = TemplateManager.getGoodsTempsById(SWORD)!;
  const sections = (goods: GoodsInfo) =>
    (open(goods, false).sectionList.dataProvider!.source as Section[]).map(({ title }) => title);
  expect(sections(held({ tid: SWORD }))).toEqual(['Basic Attributes']);
  // An entry is factor, attribute and element. The second has an element and gets another wording,
  // but both stand in one section.
  expect(sections(held({ p8: `2,${p1},0|3,${p1},1` }))).toEqual(['Basic Attributes', 'Random Attributes']);
  expect(sections(held({ tid: WHETSTONE, p8: '' }))).toEqual([]);
});

it('tells the least that a crystal has which is only shown, and all of one that is there', () => {
  const AGED = 1000200002;
  // Takes the markup out and joins the lines with single spaces, so that a section can be compared
  // as one text.
  const told = (goods: GoodsInfo) =>
    (open(goods, false).sectionList.dataProvider!.source as Section[]).map(({ content }) =>
      content
        .replace(/<[^>]*>/g, '')
        .split(/\s+/)
        .join(' '),
    );
  // The id / 100000000 is 10, a crystal that grows with its age. Without a year it counts as the
  // 100 years of its template, and without a power that line is left out.
  expect(told(held({ tid: AGED }))).toEqual(['HP +4', 'HP +40 At least 100 years']);
  // Fusion counts ten crystals, so power 4 becomes 40. The known year replaces the least one.
  expect(told(held({ tid: AGED, year: 500, fight: 4 }))).toEqual([
    'HP +6 Power 4',
    'HP +60 Fusion Power 40 500 years',
  ]);
});

/** Goods that a later feature brings, of a kind that is known here. */
function sample(tid: number, template: Partial<ItemTemp>): GoodsInfo {
  // The template has to be in the table before the goods arrive, as they are described by it.
  const { itemtemp = {} } = TemplateManager.allTemplateData ?? {};
  itemtemp[tid] = { tid, name: 'Sample', icon: 0, qua: 5, ...template };
  return held({ tid });
}

/**
 * Builds the id of a first grade row: master 77 and sub 4 give 77004000001. Rows from several
 * calls are needed side by side.
 */
const upgrade = (master: number, sub: number, row: object) => {
  const tid = master * 1e9 + sub * 1e6 + 1;
  TemplateManager.upgradeTempCate.setup({ [tid]: { tid, ...row } });
};

it('adds what the player has reached to the power of talismans, knights and the devil suit', () => {
  Object.assign(TemplateManager.allTemplateData!.attrtemp!, {
    9001: { tid: 9001, p1: 10 },
    9003: { tid: 9003, p1: 30 },
  });
  upgrade(77, 4, { attrid: 9001 });
  upgrade(60, 4, { p2: 25 });
  upgrade(116, 2, { attrid: 9003 });
  const aid = sample(304000001, { p7: '68,1', p2: 500 });
  const powerOf = (goods: GoodsInfo) => kindOf(goods).power?.(goods);
  // The type is int(304000001 / 1000000) % 10 = 4. At level 0 the bonus is row 9001, so 500 + 10 =
  // 510.
  expect(powerOf(aid)).toEqual({ value: 510, addition: 10 });
  provide({
    talisman: () => ({ tailsmanAuxTypeInfos: { 4: 2 } }),
    knight: () => ({ knightTypeInfos: { 4: 3 } }),
    superSuit: () => ({ devilMasterAddVal: () => 0.255 }),
  });
  // Level 2 moves on to row 9001 + 2 = 9003, so 500 + 30 = 530. The same function sees the new
  // level because neighbours are looked up when they are used.
  expect(powerOf(aid)).toEqual({ value: 530, addition: 30 });
  const knight = sample(304000002, { p7: '69,1', p2: 501 });
  // 25 * 3 / 10 = 7.5 percent, and 501 * 1.075 = 538.575 is cut to 538.
  expect(powerOf(knight)).toEqual({ value: 538, addition: 7.5, isPercent: true });
  const devil = sample(343002001, {});
  // Part 343002 - 343000 = 2 has row 9003 with 30. 30 * 1.255 = 37.65 is cut to 37, while 25.5
  // percent is rounded to 26.
  expect(powerOf(devil)).toEqual({ value: 37, addition: 26, isPercent: true });
});

it('shows the skills that come with a companion', () => {
  // The template's p1 of 3 picks the entry, whose p8 names two skills, 801 and 802.
  provide({ imm: () => ({ getImmInfoByType: () => ({ stempDict: { 3: { p8: '5,801|10,802' } } }) }) });
  const { showcase, lookGroup } = open(sample(305000001, { p7: '210005,30001', p1: 3, p2: 900 }), false);
  expect([showcase.skillList.dataProvider?.length, showcase.visible, lookGroup.visible]).toEqual([
    2,
    true,
    true,
  ]);
});
