/*
 * Holds what is fixed about the five tabs of the great looks, so that separate features can each
 * add a view to a shared order. Three of them carry a red dot, and two are shown behind a gate.
 */
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { anyRed, type RedRule } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';

const { GOODS_UPDATE, IMM_INFO_UPDATE } = GEvent;
const [KNIVES, WINGS] = [1099, 1100];

/**
 * `satisfies` checks the rows against this and still keeps their keys, so a misspelled page is a
 * type error.
 */
type Row = Omit<TabRow, 'id' | 'view'> & { index: number };

/**
 * A rule is a name, or a name with its argument. Each dot listens to the two common events besides
 * its own.
 */
const dot = (events: readonly string[], ...rules: RedRule[]) => ({
  rule: anyRed(...rules),
  events: [GOODS_UPDATE, IMM_INFO_UPDATE, ...events],
});

/**
 * The pages of the great looks, in the order that others name them by. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.NINE_IMMORTAL]: [{ ...nineTabs.cloths, id: 'DarkClothView', view: () => import('./DarkClothView.ts') }] }
 */
export const nineTabs = {
  immortals: {
    index: 0,
    button: 'nineImmortalsBtn',
    label: 'looks_immortals',
    sign: 'winged-sword',
    dot: dot(
      [GEvent.NINE_RANK_INFO, GEvent.NINE_WORSHIP_INFO],
      'checkNineStepRedPoint',
      ['checkNineRankRedPoint', 42],
      ['checkAdvanceStatusByType', 9],
    ),
  },
  mounts: { index: 1, button: 'tenMountBtn', label: 'looks_mounts', sign: 'horse-head' },
  knives: {
    index: 2,
    button: 'demonKnifeBtn',
    label: 'looks_knives',
    sign: 'bloody-sword',
    // The switch is asked inside the function, so the answer isn't fixed when the module loads.
    gates: () => [gate(() => isopen(KNIVES))],
    dot: dot(
      [GEvent.DEMON_KNIFE_SKILL, GEvent.DEMON_KNIFE_TALENT],
      ['upgradeRedPoint', 42],
      ['checkAdvanceStatusByType', 11],
    ),
  },
  wings: {
    index: 3,
    button: 'evilWingBtn',
    label: 'looks_wings',
    sign: 'bat-wing',
    gates: () => [gate(() => isopen(WINGS))],
    dot: dot(
      [GEvent.EVIL_WING_SKILL, GEvent.EVIL_WING_TALENT],
      ['upgradeRedPoint', 46],
      ['checkAdvanceStatusByType', 12],
    ),
  },
  cloths: { index: 4, button: 'darkClothBtn', label: 'looks_cloths', sign: 'cloak' },
} satisfies Record<string, Row>;
