import { chapter, rebirthTurn } from '#core/gates/gates';
import { StaticData } from '#core/tables/StaticData';
import type { TabRow } from '#widgets/base/tabs';

/** The suits in the order that others name them by. The feature that owns one adds its view, which extends `SuitView`. */
export const suitTabs = {
  immortal: {
    index: 0,
    button: 'immortalBtn',
    label: 'suits_immortal',
    gates: () => [chapter(StaticData.IMMORTAL_SUIT)],
  },
  god: {
    index: 1,
    button: 'godBtn',
    label: 'suits_god',
    gates: () => [chapter(StaticData.GODSUIT_CH)],
  },
  devil: {
    index: 2,
    button: 'devilBtn',
    label: 'suits_devil',
    gates: () => [rebirthTurn(StaticData.DEVIL_OPEN_TURN_GRADE)],
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
