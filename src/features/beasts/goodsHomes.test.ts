/*
 * Takes each entry of the contributed goodsHomes table through one started game: it holds a
 * matching item, opens its details, presses homeBtn and expects that button to be gone. What one
 * kind leaves open carries over to the next, and the warnings are checked once, after all kinds.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import { startGame } from '#test/startGame';

it('the details of goods lead to the screen where they are used', async () => {
  const game = await startGame({ startAs: { chapter: 200, day: 30, vip: 8 } });
  const goods = Object.keys(TemplateManager.allTemplateData?.itemtemp ?? {});
  for (const [kind, home] of Object.entries(contributedTable('goodsHomes'))) {
    // An id of nine digits that starts with the kind is preferred to a shorter or longer one.
    // Without a match this becomes NaN, which equals no tid.
    const tid = Number(
      goods.find((id) => id.length === 9 && id.startsWith(kind)) ?? goods.find((id) => id.startsWith(kind)),
    );
    await game.hold(tid, 1);
    const held = App.goods.getGoodsListByBagType(Bag.MAIN).find((one) => one.tid === tid);
    if (!held) throw new Error(`There are no goods of the kind ${kind}`);
    App.goods.showGoodsDetails(held);
    await game.advance(300);
    await game.press('homeBtn');
    // They stay where a screen is closed.
    expect([home, game.part('homeBtn')]).toEqual([home, undefined]);
  }
  expect(game.warnings).toEqual([]);
});
