/*
 * Plays the exclusive cards through a started test game: state messages go in, views are opened
 * and pressed, and what the client keeps, sends or shows is compared. The first tests read
 * App.exclusive straight after a message; the later ones go through the windows, and some also ask
 * the server's records. Card numbers start at 1, while places in cardList, goodsList and cardGoods
 * start at 0, hence the - 1 in many paths.
 */
import { describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { cardGoods, OWN } from './sample.ts';

ownRows();

const STATE = 30002;
const [RAISE, ORDER, BUY] = [30117, 30106, 27];
const COURTYARD = 2;
const JADE = 101_201_601;

const card = (subType: number) => {
  const found = App.exclusive.tidDict[subType];
  if (!found) throw new Error(`There is no card ${subType}`);
  return found;
};
const far = (): Promise<TestGame> => startGame({ startAs: { chapter: 40, day: 8, vip: 5 } });

describe('what is known of the cards', () => {
  it('keeps what a message leaves out, and a sale that was announced', async () => {
    const game = await startGame();
    game.receive(STATE, { cap: 900, open: [COURTYARD], [COURTYARD]: 2, award: { [COURTYARD]: 77 }, fans: 5 });
    expect(card(COURTYARD)).toMatchObject({ grade: 2, open: true, getTime: 77, chargeTime: 0 });
    // A cap of 0 does not overwrite the 900, and open and fans are kept because the message lacks
    // them. Award times are the exception: without award, getTime falls from 77 back to 0.
    game.receive(STATE, { cap: 0, [COURTYARD]: 3 });
    expect(card(COURTYARD)).toMatchObject({ grade: 3, open: true, getTime: 0 });
    expect([App.exclusive.curCap, App.exclusive.fans]).toEqual([900, 5]);
    game.receive(STATE, { charge: { [COURTYARD]: 80 } });
    expect(card(COURTYARD)).toMatchObject({ grade: 3, isCharge: true });
  });

  it('has only cards whose owner is known, the own one first', async () => {
    TemplateManager.upgradeTempCate.removeSubType(MasterType.EXCLUSIVE_CARD_RANK, COURTYARD);
    await startGame();
    const { exclusive } = App;
    expect(exclusive.allinfoDict.length).toBe(cardGoods.length);
    // The own card comes first whatever its VIP, then the others by falling VIP. The hidden card
    // of this group has VIP 8 too, so the single 8 below shows that it is left out.
    const ranked = exclusive.getP1ExclusiveVoS(1, true).sort(exclusive.rankSort);
    expect(ranked.map(({ rankVo }) => rankVo.vip).slice(1)).toEqual([8, 7, 6, 4, 2, 1]);
    expect([ranked[0].isMy, ranked[0].subType]).toEqual([true, OWN]);
    expect([exclusive.divStr('a|b|c|d'), exclusive.divStr('a|b'), exclusive.getP1ExclusiveVoS(9)]).toEqual([
      'c',
      '',
      [],
    ]);
  });

  it('knows whether all looks of a card are worn', async () => {
    const game = await startGame();
    const { exclusive } = App;
    const { temp } = card(COURTYARD);
    // Two looks in one list: the first is head image 3, the second 201. Wearing one of them is not
    // enough, so the answer turns true only once apid matches as well.
    temp.p6 = `${MasterType.HEAD_IMAGE}003000001,201`;
    App.playerVo.currentHead = 3;
    expect(exclusive.getIsUse(COURTYARD)).toBe(false);
    App.playerVo.apid = 201;
    expect(exclusive.getIsUse(COURTYARD)).toBe(true);
    temp.p6 = `${MasterType.FASHION}003000001`;
    App.player.fashionUse = 3;
    expect(exclusive.getIsUse(COURTYARD)).toBe(true);
    temp.p6 = '';
    expect([exclusive.getIsUse(COURTYARD), exclusive.getIsUse(999), game.warnings]).toEqual([
      false,
      false,
      [],
    ]);
  });
});

it('activates a card with its goods, and adds what its owner is worth', async () => {
  const game = await far();
  const notice = vi.spyOn(App.msgtip, 'show');
  game.receive(STATE, { [COURTYARD]: 0 });
  await game.hold(cardGoods[COURTYARD - 1], 1);
  // One piece is the whole cost of a raise, so holding it lights the card's dot and, through its
  // group, the one of the feature.
  expect([card(COURTYARD).isRed, RedPointUtils.checkExclusiveRed()]).toEqual([true, true]);
  await game.open(UIConst.EXCLUSIVE);
  await game.advance(300);
  const { grade } = card(COURTYARD);
  const { cap } = attributesOf(game.player);
  await game.press(`cardList.${COURTYARD - 1}`);
  await game.press('upBtn');
  await game.press('upgradeBtn');
  expect(game.sent).toEqual([[RAISE, 1, COURTYARD]]);
  expect(card(COURTYARD).grade).toBe(grade + 1);
  expect(attributesOf(game.player).cap).toBeGreaterThan(cap);
  game.tap('closeBtn');
  await game.advance(500);

  // The last one is still to come.
  const chosen = game.textOf('nameLab');
  // The eighth card is the one with hide in the sample. Pressing it brings a notice, and the name
  // shown before must stay.
  await game.press('cardList.7');
  expect([notice.mock.lastCall?.[0], game.textOf('nameLab')]).toEqual([
    Language.getString('exclusive17'),
    chosen,
  ]);
});

it('tells what fans add to the own card, up to a limit', async () => {
  const game = await startGame();
  game.receive(STATE, { fans: 150, [OWN]: 1 });
  await game.open(UIConst.EXCLUSIVE);
  await game.advance(300);
  await game.press(`cardList.${OWN - 1}`);
  await game.press('fansBtn');
  expect([game.textOf('nameLab'), game.textOf('moreLab')]).toEqual(['Fans: 150', 'Up to 100 fans count']);
  // Of the 150 fans 100 count, so 600 HP are 6 for each; all of them would make 900.
  expect(game.textOf('attrLab')).toContain('HP  +600');
  // The VIP grade is that of other owners.
  expect(game.part('vipGroup')).toBeUndefined();
});

it('raises a card with a saying while it is the chosen one', async () => {
  const game = await far();
  await game.open(UIConst.EXCLUSIVE);
  await game.advance(300);
  await game.press('groupList.1');
  await game.press('cardList.0.upBtn');
  expect(game.part('upgradeBtn')).toBeDefined();
});

describe('the shop', () => {
  it('sells cards for jade, one a week', async () => {
    const game = await far();
    await game.open('ExclusiveShopView');
    await game.hold(JADE, 1000);
    const details = vi.spyOn(App.goods, 'showGoodsDetails').mockImplementation(() => {});
    for (const part of ['itemView', 'subjectView']) {
      // Place 0 is card 2, because the player's own card is not for sale.
      await game.press(`goodsList.0.${part}`);
      expect([details.mock.lastCall?.[0].tid, game.sent]).toEqual([cardGoods[COURTYARD - 1], []]);
      details.mockClear();
    }
    await game.press('goodsList.0.buyBtn');
    const [[id]] = game.sent;
    expect([id, App.goods.getGoodsCount(cardGoods[COURTYARD - 1])]).toEqual([BUY, 1]);
    const notice = vi.spyOn(App.msgtip, 'show');
    await game.press('goodsList.0');
    expect([game.sent, notice.mock.lastCall?.[0]]).toEqual([[], Language.getString('34')]);
    // One more would be good for nothing.
    game.receive(STATE, { [COURTYARD + 1]: 9 });
    // Grade 9 and one piece in hand reach the top grade of 10, so the row gives up its buy button.
    await game.hold(cardGoods[COURTYARD], 1);
    await game.press('goodsList.1');
    expect([game.sent, game.part('goodsList.1.buyBtn'), game.textOf('goodsList.1.soldOutImg')]).toEqual([
      [],
      undefined,
      'You have enough',
    ]);
  });

  it('sells each bundle once a sale, and keeps it in its list', async () => {
    const game = await far();
    const { exclusive } = App;
    const [first] = exclusive.getP1ExclusiveBuy();
    await game.open('ExclusiveShopBView');
    await game.advance(1100);
    expect(game.textOf('bundleList.0.timeLab')).toContain('On sale for');
    await game.press('bundleList.0.buyBtn');
    // The template holds whole currency units and the order hundredths: a bundle at 12 is ordered
    // as 1200. levelId carries the number of the card.
    const order = { total_fee: 100 * Number(first.temp.p7), subject: 10, levelId: first.subType };
    expect(game.sent[0]).toEqual([ORDER, order]);
    // Called once before the payment, for an order to pay, and once after it, when a second order
    // must come back undefined.
    const payment = () => makeOrder(game.player, order.subject, order.levelId, order.total_fee);
    const { cp_orderno } = payment() as { cp_orderno: string };
    payOut(game.world.game, cp_orderno);
    await game.advance(300);
    expect(payment()).toBeUndefined();
    expect([first.isCharge, first.isBuy]).toEqual([true, true]);
    // The bought bundle stays in the plain list; passing true leaves it out.
    expect([
      exclusive.getP1ExclusiveBuy().includes(first),
      exclusive.getP1ExclusiveBuy(true).includes(first),
    ]).toEqual([true, false]);
    expect([game.part('bundleList.0.buyBtn'), !!game.part('bundleList.0.boughtImg')]).toEqual([
      undefined,
      true,
    ]);

    // Another week sells others. A sale that the server has yet to end has no button any more.
    game.player.game.moveBy(7 * 24 * 3600 * 1000);
    // The move is 604,800,000 ms, a week. The bought sale loses its isBuy, and the first row must
    // show the card that the list now begins with.
    await game.advance(1100);
    const [next] = exclusive.getP1ExclusiveBuy();
    const row = () => [game.textOf('bundleList.0.titleLab'), !!game.part('bundleList.0.buyBtn')];
    const title = Language.getString('exclusive11', next.rankVo.name);
    expect([first.isBuy, ...row()]).toEqual([false, title, true]);
    // getTime is the end of the sale in server seconds. Set one second back, it leaves the row and
    // its title in place but takes the button away.
    next.getTime = App.clock.serverSecond - 1;
    await game.advance(1100);
    expect([game.textOf('bundleList.0.timeLab'), ...row()]).toEqual([
      Language.getString('exclusive13'),
      title,
      false,
    ]);
  });
});
