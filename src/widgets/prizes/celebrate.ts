import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { EffectData } from '#core/tables/EffectData';
import type { PrizeCell } from './PrizeCell.ts';

const FIREWORK = { interval: 100, x: 40, y: -210 };

/** Lets what was won shine, and lights a firework when something great is among it. */
export function celebrate(cells: readonly PrizeCell[], won: readonly number[], great: string): void {
  for (const place of new Set(won)) cells[place]?.playWinning();
  const { interval, x, y } = FIREWORK;
  if (parseNotation(great, 'numbers').some((place) => won.includes(place)))
    App.uiEffFactory.showEffect(EffectData.BIG_AWARD_MC, interval, x, y);
}
