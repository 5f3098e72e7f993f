/*
 * Checks the client's store of goods from two sides. The first part feeds it server messages by
 * hand and looks at counts, events, popups and the choice of gear to wear or smelt; the second
 * sends real requests to the sample world and waits until the bag shows their effect. Both share
 * `game` and `goods`, which are set anew before each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { collectFeatures } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Bag, wornBag } from '#core/goods/bags';
import { enough, shortOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Label } from '#engine';
import { give } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { NewGoodsUIEffect } from '#widgets/effects/NewGoodsUIEffect';
import { gameFeatures } from '../../../gameFeatures.ts';
import { pieceAt } from '../../companions/core/sample/suit.ts';
import type { GoodsManager } from './GoodsManager.ts';
import { GoodsMsgProxy } from './GoodsMsgProxy.ts';
import { gearFor } from './sample/gear.ts';

const SWORD = 2001;
const { TID_GOLD_ID: COINS, TID_POINT_ID: GOLD, TID_GOODS_2: WHETSTONE } = StaticData;

let game: TestGame;
let goods: GoodsManager;

/** The counts of some goods, as screens ask for them. */
const counts = (...tids: number[]) => tids.map((tid) => goods.getGoodsCount(tid));
/**
 * Only for goods that are there: the `!` hides an undefined result, which would fail at the first
 * use.
 */
const held = (tid: number) => goods.getGoodsInfoByGoodsId(goods.getGoodsIdByTid(tid))!;

describe('what the server tells', () => {
  // A record as the server sends it; bag 1 is the main bag unless a test names another.
  const stack = (id: number, tid: number, count = 1, btype = 1) => ({ id, tid, count, btype });
  let heard: unknown[];

  // The listeners come after the start, so `heard` holds only what the test itself sets off.
  beforeEach(async () => {
    game = await startGame();
    goods = App.goods;
    heard = [];
    // Each entry is the event's name followed by its values, so one comparison covers order,
    // number and content.
    const hear = (event: string) =>
      DispatcherManager.addListener(event, (...values) => heard.push([event, ...values]));
    [GEvent.GOODS_UPDATE, GEvent.EQUIP_BAG_UPDATE, GEvent.COLOR_EQUIP_BAG_UPDATE].forEach(hear);
  });

  it('tells of the rarest find by its name and of the others together, and then leaves the map alone', async () => {
    const kinds = Object.values(TemplateManager.allTemplateData!.itemtemp!).slice(0, 8);
    // Ids start at `first`, so each call brings new stacks of the same eight kinds.
    const find = (first: number) =>
      game.receive(
        31009,
        kinds.map(({ tid }, i) => stack(first + i, tid)),
      );
    // Sorted by height, because the rarest stands at the top. `Reflect.get` reads the label past
    // the type checker.
    const lines = () =>
      App.layer.topLayer.children
        .filter((line) => line instanceof NewGoodsUIEffect)
        .sort((a, b) => a.y - b.y)
        .map((line) => (Reflect.get(line, 'goodsLab') as Label).text);
    // The first kind is left out because it is forgotten below. On equal quality the earlier one
    // stays, as in the stable sort of the notices.
    const rarest = kinds.slice(1).reduce((best, kind) => (kind.qua > best.qua ? kind : best)).name;
    find(1);
    goods.forgetNotices([{ tid: kinds[0].tid } as GoodsInfo]);
    goods.playInBagEffect();
    // Eight kinds less the forgotten one make seven: one by its name and six together.
    expect(lines()).toEqual([`${rarest} ×1`, 'Other finds ×6']);
    await game.advance(NewGoodsUIEffect.LASTS + 50);
    // Both rounds fall into the pause of 12000 after the first show. The first sets the timer, the
    // second finds it running, and their finds pile up.
    for (const first of [11, 21]) {
      find(first);
      goods.playInBagEffect();
      await game.advance(2000);
      expect(lines()).toEqual([]);
    }
    await game.advance(7000);
    expect(lines()).toHaveLength(2);
    // Now all eight kinds have come twice. The rarest takes its own line, and the other seven make
    // 7 × 2 = 14.
    expect(lines()[1]).toBe('Other finds ×14');
  });

  // The first message replaces whole bags, the second changes single stacks. A change may name
  // only the fields that differ, and a count of 0 removes the stack.
  it('fills the bags, and each change is told once', () => {
    game.receive(31008, {
      1: [stack(1, WHETSTONE, 5), stack(2, 200101010)],
      13: [stack(3, WHETSTONE, 70, 13)],
    });
    // The 70 in bag 13 do not count: screens ask for what is in the main bag.
    expect(counts(WHETSTONE, 200101010, 999)).toEqual([5, 1, 0]);
    game.receive(31009, [{ id: 1, count: 2 }, { id: 2, btype: 2 }, stack(4, WHETSTONE, 1)]);
    // Stack 1 has gone down to 2 and stack 4 adds 1. The sword has moved into bag 2, so it no
    // longer counts.
    expect(counts(WHETSTONE, 200101010)).toEqual([3, 0]);
    expect(goods.getRoleWearEquip()[SWORD].id).toBe(2);
    game.receive(31009, [{ id: 1, count: 0 }]);
    expect([goods.getGoodsInfoByGoodsId(1), ...counts(WHETSTONE)]).toEqual([undefined, 1]);
    // One event for each message, with all its ids, however many stacks it changed. The event for
    // worn gear comes only where a piece moved into its bag.
    expect(heard).toEqual([
      [GEvent.GOODS_UPDATE, [1, 2, 3]],
      [GEvent.GOODS_UPDATE, [1, 2, 4]],
      [GEvent.EQUIP_BAG_UPDATE],
      [GEvent.GOODS_UPDATE, [1]],
    ]);
  });

  // A bag that arrives empty must be emptied here, too, or pieces from before the new log-in would
  // still seem worn.
  it('forgets at a new log-in what is gone meanwhile', () => {
    game.receive(31008, { 1: [stack(1, WHETSTONE, 5)], 2: [stack(2, 200101010, 1, 2)] });
    game.receive(31008, { 1: [stack(9, WHETSTONE, 2)], 2: [] });
    expect([...counts(WHETSTONE), goods.getGoodsListByBagType(2)]).toEqual([2, []]);
  });

  it('says what a cost lacks, money included', () => {
    game.receive(31008, { 1: [stack(1, WHETSTONE, 5)] });
    App.playerVo.point = 30;
    // Twice the cost is 4 of the 5 whetstones and exactly the 30 gold, so an equal amount is
    // enough.
    expect(enough(`${WHETSTONE},2|${GOLD},15`, 2)).toBe(true);
    // Three times needs 9 whetstones, which is 4 too many, and 45 gold. Only the first thing that
    // lacks is named.
    expect(shortOf(`${WHETSTONE},3|${GOLD},15`, 3)).toEqual({ tid: WHETSTONE, count: 4 });
    // Either entry alone could be paid from 30. Entries of the same goods are added up, so 40
    // leaves 10 missing.
    expect(
      shortOf([
        { tid: GOLD, count: 20 },
        { tid: GOLD, count: 20 },
      ]),
    ).toEqual({ tid: GOLD, count: 10 });
  });

  // A screen that hears of the change may ask such a record at once, so the record has to be up to
  // date by then.
  it('lets records count anew before any screen hears of the change', () => {
    const counted = (tids: ReadonlySet<number>) => heard.push(['counted', ...tids, ...counts(...tids)]);
    collectFeatures({ ...gameFeatures, './features/looks/feature.ts': { goodsCounted: counted } });
    game.receive(31009, [stack(1, WHETSTONE, 5)]);
    // The usual features come back before the comparison, so a failure there does not leave the
    // changed set to later tests.
    collectFeatures(gameFeatures);
    expect(heard).toEqual([
      ['counted', WHETSTONE, 5],
      [GEvent.GOODS_UPDATE, [1]],
    ]);
  });

  it('opens the popup that fits the goods, as soon as its feature has come', () => {
    const opened: unknown[] = [];
    vi.spyOn(App.ui, 'popupByName').mockImplementation(async (_owner, name, shown, own) => {
      opened.push([(shown as GoodsInfo).tid, name, own]);
      return null;
    });
    const there = vi.spyOn(App.ui, 'hasPopup');
    // The same goods are shown with the special popups there and then without them; the details
    // window steps in for a missing one.
    for (const isThere of [true, false]) {
      there.mockReturnValue(isThere);
      for (const tid of [500100001, 500200001, 501400001]) goods.showGoodsDetailsTid(tid);
    }
    expect(opened).toEqual([
      [500100001, 'TreasureBoxFrame', false],
      [500200001, 'GoodsDetailsFrame', false],
      [501400001, 'RedBagFrame', false],
      [500100001, 'GoodsDetailsFrame', false],
      [500200001, 'GoodsDetailsFrame', false],
      [501400001, 'GoodsDetailsFrame', false],
    ]);
  });

  describe('a recharge card', () => {
    const PAST = 1000;
    const card = { p1: 1, p2: 10, p3: 3, p4: 0 };

    // `p4` here is the end time on the stack, not the one in the condition. A refused card sends
    // nothing, and each case tells exactly one message.
    it.each([
      ['in time', card, 2 ** 31, true, ['487']],
      ['that has run out', card, PAST, false, ['public149']],
      ['without a time of its own', card, undefined, true, ['487']],
      ['for a higher level', { ...card, p2: 20 }, 2 ** 31, false, ['public143', 20]],
      ['for a higher VIP grade', { ...card, p1: 3 }, 2 ** 31, false, ['public148', 10]],
    ])('%s is used or refused', (_what, condition, p4, used, text) => {
      const told: string[] = [];
      vi.spyOn(App.msgtip, 'show').mockImplementation((notice) => void told.push(notice));
      // Between the two levels asked for: 10 lets the card through, 20 refuses it.
      App.playerVo.grade = 15;
      game.receive(31009, [{ ...stack(7, 506000001), p4 }]);
      goods.getRechargeCard(condition, 7, 1);
      expect(game.sent).toEqual(used ? [[30257, 7, 1]] : []);
      const [key, ...values] = text;
      expect(told).toEqual([Language.getString(key as TextKey, ...values)]);
    });
  });

  // Ways are divided by bars and their fields by commas; the tab is there only when a third field
  // is. A comma alone does not make a sentence a way.
  it('reads the ways in a source text, and leaves sentences alone', () => {
    expect(GoodsTemplate.gotoInfo('Boss hunts,BossFrame|Sect shop,ShopFrame,2')).toEqual([
      { name: 'Boss hunts', frame: 'BossFrame' },
      { name: 'Sect shop', frame: 'ShopFrame', tab: 2 },
    ]);
    expect(GoodsTemplate.gotoInfo('Bosses, tasks and events')).toEqual([]);
    // Handed to `map` as it is, so `sourceText` must work without its class and ignore the index
    // that comes along.
    expect(
      ['Boss hunts,BossFrame|Sect shop,ShopFrame,2', 'Bosses, tasks'].map(GoodsTemplate.sourceText),
    ).toEqual(['Boss hunts, Sect shop', 'Bosses, tasks']);
  });

  describe('equipment', () => {
    // Quality 1 to 8, of levels that a new player can wear
    const sword = (quality: number, level = 1) => gearFor(SWORD, level, quality);

    beforeEach(() => {
      App.playerVo.grade = 15;
    });

    // Swords 1 and 2 are equally strong, and the first wins. The third is stronger but of level
    // 100, so it is passed over.
    it('proposes the strongest piece that can be worn, where it beats the worn one', () => {
      game.receive(31008, { 1: [stack(1, sword(3)), stack(2, sword(3)), stack(3, sword(8, 100))] });
      expect(goods.searchMoreEquip(SWORD)?.id).toBe(1);
      // An equal piece is now worn. Only a stronger one counts as better, so there is nothing to
      // propose.
      game.receive(31009, [stack(4, sword(3), 1, 2)]);
      expect(goods.searchMoreEquip(SWORD)).toBeUndefined();
    });

    // Second case: the sword of quality 8 stays as the strongest good one, though it cannot be
    // worn yet. Of the two of quality 3 the first stays because the player should put it on, which
    // leaves 1 and 3.
    it.each([
      ['all below quality 6', [sword(5), sword(5, 100)], [1, 2], sword(6)],
      ['no piece that beats the worn one', [sword(2), sword(3), sword(3), sword(8, 100)], [1, 3], sword(1)],
      ['but the strongest of the better ones', [sword(6), sword(7), sword(6)], [1, 3]],
      ['and that one when the worn is as good', [sword(7)], [1], sword(7)],
      ['never gear of the reborn', [200121060], []],
      ['nothing that partners would wear', [pieceAt(0, 2), pieceAt(0, 3), pieceAt(1, 1)], [1]],
      ['what partners have outgrown', [pieceAt(0, 2), pieceAt(1, 1)], [1], pieceAt(0, 4)],
    ])('smelts %s', (_what, bag, spare, worn = sword(1)) => {
      // The kind is the front of the id: 200101010 / 100000 gives 2001, the sword. Partners'
      // pieces thus land in their own bag, where the comparison looks for them.
      const place = wornBag(Math.floor(worn / 100_000));
      const wears = [stack(99, worn, 1, place)];
      game.receive(31008, { 1: bag.map((tid, index) => stack(index + 1, tid)), [place]: wears });
      expect(
        goods
          .getCanSmeltingEquip()
          .map(({ id }) => id)
          .sort(),
      ).toEqual(spare);
    });
  });
});

describe('at the sample world', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { level: 15, goods: `${WHETSTONE}x10` } });
    goods = App.goods;
  });

  // 10 whetstones less 4 leave 6, and the coins rise by four times the price in the template.
  it('sells, for the price of the goods', async () => {
    const [coins] = counts(COINS);
    const { id, templateInfo } = held(WHETSTONE);
    GoodsMsgProxy.sellGoods(id, 4);
    await game.until(() => goods.getGoodsCount(WHETSTONE) === 6, 'the sale');
    expect(counts(COINS)).toEqual([coins + 4 * templateInfo!.revGold!]);
  });

  // The first move fills an empty place. The second has to bring the plain sword back into the
  // bag, hence one plain and no better one there.
  it('puts a piece on in exchange for the worn one, and the power rises', async () => {
    const [plain, better] = [gearFor(SWORD, 1, 1), gearFor(SWORD, 1, 2)];
    GoodsMsgProxy.movieItem(Bag.MAIN, Bag.EQUIPMENT, held(plain).id);
    await game.until(() => goods.getRoleWearEquip()[SWORD], 'the sword');
    const power = App.player.totalCap;
    GoodsMsgProxy.movieItem(Bag.MAIN, Bag.EQUIPMENT, held(better).id);
    await game.until(() => App.player.totalCap > power, 'more power');
    expect([goods.getRoleWearEquip()[SWORD].tid, ...counts(plain, better)]).toEqual([better, 1, 0]);
  });

  // There is one key, so the request for two boxes must fail as a whole. The second request uses
  // the key and leaves one chest.
  it('opens a box only with its key, and tells what was in it', async () => {
    const [chest, key] = [500100003, 300300001];
    GoodsMsgProxy.useGoods(held(chest).id, 2);
    GoodsMsgProxy.useGoods(held(chest).id, 1);
    await game.until(() => goods.getGoodsCount(key) === 0, 'the key to be used');
    expect(counts(chest, StaticData.EUQIP_EVO)).toEqual([1, 5]);
  });

  // The bag is full before and after smelting: what had been waiting takes the cells that became
  // free.
  it('keeps what finds no cell until there is room', async () => {
    const piece = gearFor(2002, 1, 2);
    give(game.player, { tid: piece, count: 200 });
    await game.until(() => goods.getGoodsCount(piece) > 0, 'the gear');
    expect(App.player.isBagFull(false)).toBe(true);
    const [first] = counts(piece);
    goods.onekeySmeltingEquip();
    await game.until(() => goods.getGoodsCount(piece) !== first, 'the second half');
    expect(App.player.isBagFull(false)).toBe(true);
  });

  // All 10 go into the warehouse and stop counting, 3 new ones arrive, and the return makes 13 and
  // leaves no empty stack behind.
  it('stores items, and joins them with what is there', async () => {
    const store = (op: 1 | 2, bag: number) =>
      GoodsMsgProxy.sendHouseData(
        op,
        goods.getGoodsListByBagType(bag).find(({ tid }) => tid === WHETSTONE)!.id,
      );
    store(1, Bag.MAIN);
    await game.until(() => !goods.getGoodsCount(WHETSTONE), 'the storing');
    give(game.player, { tid: WHETSTONE, count: 3 });
    await game.until(() => goods.getGoodsCount(WHETSTONE) === 3, 'new ones');
    store(2, Bag.WAREHOUSE);
    await game.until(() => goods.getGoodsCount(WHETSTONE) === 13, 'the return');
    expect(goods.getGoodsListByBagType(Bag.WAREHOUSE)).toEqual([]);
  });

  it('sells missing material only at its price', async () => {
    const ask = (price: number) => App.socket.sendArgs(30013, price, StaticData.IMM_41, 1);
    // The low offer goes out first, so it has been dealt with by the time the good one brings
    // something; the exact count would show if both had.
    ask(1);
    ask(80);
    await game.until(() => goods.getGoodsCount(StaticData.IMM_41) > 0, 'the purchase');
    expect(counts(StaticData.IMM_41)).toEqual([2]);
  });

  it('takes away what has expired', async () => {
    const jar = 300200001;
    expect(goods.getGoodsEndTime(held(jar).id)).toBeGreaterThan(0);
    // A little more than an hour in milliseconds, past the end of the jar's time.
    await game.advance(3700_000);
    expect(counts(jar)).toEqual([0]);
  });
});
