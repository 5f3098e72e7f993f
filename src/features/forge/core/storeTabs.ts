/*
 * Holds the fixed part of each tab of the forge: position, button, label, gates and the dot with
 * the events that refresh it. The features that own the tabs spread a row and add id and view.
 * Rules of single slots count these ways from 1, so `index` 0 here is way 1 in `slotRules`, and
 * `index` 6 is way 7.
 */
import { chapter, rebirth, switchOn } from '#core/gates/gates';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';

/** What the server can switch off. */
export const SWITCHES = { stars: 45, goldenStars: 1110, evolution: 1090 };
/** Stars show their dot to the reborn alone. */
const STARS_FROM = 4;

/**
 * Shared by every dot, since goods, points, master phases and rebirths can each change what is
 * possible. A tab adds the events of its own record fields on top.
 */
const events = [
  GEvent.GOODS_UPDATE,
  GEvent.POINT_CHANGE,
  GEvent.STORE_MASTER_UPDATE,
  GEvent.REVOLVELIFE_UPDATE,
];

/**
 * The ways of the forge, in the order that others name them by. The feature that owns one adds its view, which extends
 * `ForgeView`:
 *
 *     tabs: { [UIConst.STORE]: [{ ...storeTabs.gems, id: 'GemView', view: () => import('./GemView.ts') }] }
 */
export const storeTabs = {
  strengthen: {
    index: 0,
    button: 'intensifyBtn',
    label: 'forge_strengthen',
    dot: {
      rule: anyRed('checkIntensifyRedPoint', ['updateRedHandler', 'intensifymaster']),
      events: [...events, GEvent.INTENSIFY_UPDATE],
    },
  },
  gems: {
    index: 1,
    button: 'gemBtn',
    label: 'forge_gems',
    // Gates are made by a function, so the chapter is read from `StaticData` when the tab asks and
    // not while this module loads.
    gates: () => [chapter(StaticData.GEM_CH)],
    dot: {
      rule: anyRed('checkGemRedPoint', ['updateRedHandler', 'gemmaster']),
      events: [...events, GEvent.GEM_UPDATE],
    },
  },
  goldenStars: {
    index: 2,
    button: 'upstarBtn',
    label: 'forge_golden_stars',
    // Needs both the switch and the chapter; the gate on the switch is given no text, unlike those
    // in `pieceRecipe`.
    gates: () => [gate(() => isopen(SWITCHES.goldenStars)), chapter(StaticData.STARUP_CH)],
    dot: { rule: anyRed('checkStoreUpRedPoint'), events: [...events, GEvent.STORE_UP_UPDATE] },
  },
  compose: {
    index: 3,
    button: 'forgeBtn',
    label: 'forge_compose',
    // The dot below uses the shared events alone, as composing has no field of its own in the
    // forge's message.
    gates: () => [chapter(StaticData.FORGE_CH)],
    dot: { rule: anyRed('checkForgeRedPoint'), events },
  },
  casting: {
    index: 4,
    button: 'castingSoulBtn',
    label: 'forge_casting',
    gates: () => [rebirth(StaticData.CASTINGSOUL)],
    dot: {
      rule: anyRed('checkCastSoulRedPoint'),
      events: [...events, GEvent.GET_CASTSOUL_INFO, GEvent.GET_CASTSOUL_ITEM_INFO],
    },
  },
  evolution: {
    index: 5,
    button: 'evoBtn',
    label: 'forge_evolution',
    // Casting and evolution open by rebirth, not by chapter.
    gates: () => [switchOn(SWITCHES.evolution), rebirth(StaticData.STORE_EVO_REVOLVE_GRADE)],
    dot: {
      rule: anyRed('checkStoreEvoRp'),
      events: [...events, GEvent.STORE_EVO_UPDATE, GEvent.STORE_EVOMAS_UPDATE],
    },
  },
  stars: {
    index: 6,
    button: 'casetBtn',
    label: 'forge_stars',
    // The only tab that asks for a switch, a chapter and a rebirth together. These gates decide
    // about the tab and are separate from the rebirth test in the dot's rule.
    gates: () => [
      gate(() => isopen(SWITCHES.stars)),
      chapter(StaticData.STARUP_CH),
      rebirth(StaticData.ZHULING),
    ],
    dot: {
      // Wrapped in a function so that the rebirth is read at each check. At rebirth 3 it answers
      // false without asking the other rules; from 4 on, either a possible star or a waiting
      // master phase lights the dot.
      rule: () =>
        standing.rebirth() >= STARS_FROM &&
        anyRed('checkUpstarRedPoint', ['updateRedHandler', 'upstarmaster'])(),
      events: [...events, GEvent.UPSTAR_UPDATE],
    },
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
