import { chapter, day, switchOn } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';

const COMBAT = 1080;

/** What may meet the condition of a legend. */
export const STANDING_EVENTS = [
  GEvent.CHAPTER_CHANGE,
  GEvent.LEVEL_CHANGE,
  GEvent.REVOLVELIFE_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.VIP_INFO_UPDATE,
];

/**
 * The pages of mounts and talismans, in the order that others name them by. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.TALISMAN]: [{ ...talismanTabs.aux, id: 'AuxView', view: () => import('./AuxView.ts') }] }
 */
export const talismanTabs = {
  mount: {
    index: 0,
    button: 'flyBtn',
    label: 'talismans_mounts',
    sign: 'horse-head',
    dot: { rule: anyRed('checkMountRedPoint'), events: [GEvent.GOODS_UPDATE, GEvent.MOUNT_UPDATE] },
  },
  aux: {
    index: 1,
    button: 'auxBtn',
    label: 'talismans_aids',
    sign: 'scroll-unfurled',
    gates: () => [chapter(StaticData.TALISMAN_AUX_CH)],
  },
  legend: {
    index: 2,
    button: 'legendBtn',
    label: 'talismans_legends',
    sign: 'book-aura',
    dot: {
      rule: anyRed('checkTalismanLegend'),
      events: [GEvent.TALISMAN_LEGEND_INFO_UPDATE, ...STANDING_EVENTS],
    },
  },
  combat: {
    index: 3,
    button: 'combatBtn',
    label: 'talismans_combat',
    sign: 'rune-stone',
    gates: () => [switchOn(COMBAT), day(StaticData.COMBAT_OPEN_DAY)],
    dot: {
      rule: anyRed('checkCombatTalismenPoint'),
      events: [
        GEvent.GOODS_UPDATE,
        GEvent.COMBAT_CULTIVATE_UPDATE,
        GEvent.COMBAT_SKILL_UPDATE,
        GEvent.COMBAT_TALENT_SKILL,
      ],
    },
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
