/*
 * Plays the mirror through a started game, from ten draws to the first box, and checks how the end
 * of the event is worked out from its configured days.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { wholeLook } from '../../character/fashion/sample/fashions.ts';
import type { FairyHonourView } from './FairyHonourView.ts';
import { treasures } from './rules.ts';

const JADE = StaticData.TID_JADE_ID;

it('draws for jade, and gives a piece of the set for the honour', async () => {
  const game = await startGame({ startAs: { day: 3, chapter: 30 } });
  // Ten draws cost 900, so 50 must be left, which shows that the price for ten was taken.
  await game.hold(JADE, 950);
  const view = await game.open<FairyHonourView>(UIConst.FAIRY_HONOUR);
  const results = () => App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  game.tap(view.tenBtn.drawBtn);
  await game.advance(500);
  expect(results().map(({ goodsList }) => goodsList.dataProvider?.length)).toEqual([10]);
  // The result window lies in the top layer and is removed before the boxes below are tapped.
  results()[0].dispose();
  const { fairyHonourInfo: info } = App.fairyHonour;
  expect([heldCount(JADE), info.score, info.tscore, info.record.length]).toEqual([50, 10, 10, 10]);

  // The first box is reached, the second one not yet.
  const [robe, wings] = treasures();
  // The cast gives the children a `boxBtn`; typing it as `never` lets it pass wherever `tap` wants
  // a button.
  const boxes = view.stepBar.boxGroup.children as unknown as { boxBtn: never }[];
  // Ten honour meets the first need of 10 but not the second of 30. Both boxes are tapped, yet the
  // mask must end as 1, the bit of box 0.
  for (const { boxBtn } of boxes.slice(0, 2)) {
    game.tap(boxBtn);
    await game.advance(500);
  }
  // All the silk that was shown, which makes the robe.
  expect([heldCount(robe.tid), heldCount(wings.tid), info.step]).toEqual([robe.count, 0, 1]);
  expect(robe.count).toBe(amountsOf(wholeLook(robe.tid))[0].count);
});

// Empty, unreadable and zero values fall back to 7 days.
it.each([
  ['', 7],
  ['x', 7],
  ['0', 7],
  ['3', 3],
])('ends after the days that "%s" tells', async (days, expected) => {
  const { TemplateManager } = await import('#core/data/TemplateManager');
  const { DateUtil } = await import('#core/text/DateUtil');
  const { FairyHonourManager } = await import('./FairyHonourManager.ts');
  const { vi } = await import('vitest');
  vi.spyOn(TemplateManager, 'getConfigValue').mockReturnValue(days);
  // The opening is set to 86,400,000 ms, one day after zero. With "3" the end is therefore 4 days,
  // or 345,600 seconds.
  vi.spyOn(DateUtil, 'getOpenServerZeroClock').mockReturnValue(86_400_000);
  expect(new FairyHonourManager().funnyEndTime()).toBe(86_400 * (1 + expected));
  vi.restoreAllMocks();
});
