import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { anyRed, type RedRule } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { TabRow } from '#widgets/base/tabs';
import { FOLLOWERS, type FollowerRow } from './followers.ts';

type Row = Omit<TabRow, 'id' | 'view'> & { index: number };
type Load = TabRow['view'];

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;
const [EVOLUTION, BATTLES] = [1062, 1091];

interface Options {
  /** What lights its dot, and the events that may do so besides the usual ones. */
  rules: readonly RedRule[];
  events?: readonly string[];
  /** The server's switch without which nobody sees it. */
  needs?: number;
}

/** A tab asks the gates of the way to its frame, and wears its dot only while it can be chosen. */
function tabOf({ way }: FollowerRow, row: Row, { rules, events = [], needs }: Options): Row {
  const isRed = anyRed(...rules);
  const isThere = () => !needs || isopen(needs);
  return {
    ...row,
    gates: () => [gate(isThere), ...way.gates(row.index)],
    dot: {
      rule: () => isThere() && way.isOpen(row.index) && isRed(),
      events: [GEvent.GOODS_UPDATE, GEvent.IMM_INFO_UPDATE, ...events],
    },
  };
}

const canRise = {
  [PARTNER]: 'checkCanUpgrade',
  [PET]: 'checkPetCanUpgrade',
  [FIRE]: 'checkFireCanUpgrade',
  [ZEDLING]: 'checkZedlinCanUpgrade',
} as const;

/** What else the page for the levels of a companion leads to. */
const BESIDE_LEVELS = [
  'checkImmortalSkinRedPointByType',
  'checkImmortalPillRedPointByType',
  'checkPctPill',
  'checkFetterRedPoint',
  'checkImmLifePoint',
] as const;

/** The pages that every companion has. */
const shared = {
  levels: (follower: FollowerRow) => {
    const { type, warOrder } = follower.row;
    const rules: RedRule[] = [
      canRise[type as keyof typeof canRise],
      ['checkImmSkill2', type, 0],
      () => BESIDE_LEVELS.some((rule) => RedPointUtils[rule](type)),
    ];
    // The war order of the pets lights their button in the hub alone.
    if (type !== PET) rules.push(['checkAdvanceStatusByType', warOrder]);
    const row = { index: 0, button: 'immBtn', label: 'companions_levels' } as const;
    const { IMM_FETTER_UPDATE, IMM_LIFE_FERE, IMM_LIFE_PET, CHAPTER_CHANGE } = GEvent;
    return tabOf(follower, row, {
      rules,
      events: [IMM_FETTER_UPDATE, IMM_LIFE_FERE, IMM_LIFE_PET, CHAPTER_CHANGE],
    });
  },
  stars: (follower: FollowerRow) =>
    tabOf(
      follower,
      { index: 1, button: 'equipBtn', label: 'companions_stars' },
      { rules: [['checkSkinUpgrade', follower.row.type, null, true]] },
    ),
  advance: (follower: FollowerRow) =>
    tabOf(
      follower,
      { index: 2, button: 'advanBtn', label: 'companions_advance' },
      { rules: [['checkImmAdvancedRedPointByType', follower.row.type]] },
    ),
};

/**
 * Brings a page that every companion has to all four frames. Its file exports a class for each: `PetStars` …
 *
 *     tabs: companionPages('stars', () => import('./starPages.ts'))
 */
export function companionPages(page: keyof typeof shared, view: Load): Record<string, TabRow[]> {
  const name = page[0].toUpperCase() + page.slice(1);
  return Object.fromEntries(
    Object.entries(FOLLOWERS).map(([follower, one]) => [
      one.row.frame,
      [{ ...shared[page](one), id: follower + name, view }],
    ]),
  );
}

/**
 * The pages that one of the frames has alone, in the order that others name them by. The feature that owns a page adds
 * its view:
 *
 *     tabs: { [UIConst.IMM_PET]: [{ ...companionTabs.evolution, id: 'ImmortalEvoView', view: … }] }
 */
export const companionTabs = {
  suit: tabOf(
    FOLLOWERS.Partner,
    { index: 3, button: 'fettersBtn', label: 'companions_suit' },
    {
      rules: ['checkImmortalSuitRedPoint'],
      events: [GEvent.IMM_EQUIP_BAG_UPDATE, GEvent.TURNUP_GRADE_UPDATE, GEvent.REVOLVELIFE_UPDATE],
    },
  ),
  battle: tabOf(
    FOLLOWERS.Partner,
    { index: 4, button: 'battleBtn', label: 'companions_battle' },
    {
      rules: ['checkImmBattlePoint'],
      events: [
        GEvent.IMMORTAL_BATTLE_EQUIP_INFO,
        GEvent.IMMORTAL_BATTLE_MASTER_INFO,
        GEvent.FERE_WORK_INFO,
        GEvent.VIP_INFO_UPDATE,
      ],
      needs: BATTLES,
    },
  ),
  evolution: tabOf(
    FOLLOWERS.Pet,
    { index: 3, button: 'evoBtn', label: 'companions_evolution' },
    { rules: [['checkEvoPageRp', PET]], events: [GEvent.PET_EVO_UPDATE], needs: EVOLUTION },
  ),
  gods: tabOf(
    FOLLOWERS.Pet,
    { index: 4, button: 'mergeBtn', label: 'companions_gods' },
    {
      rules: ['checkGodPetRp', 'checkGodPetMergeRp'],
      events: [
        GEvent.PET_CP_INFO,
        GEvent.GOD_PET_SKILL_INFO,
        GEvent.GOD_PET_WORK_INFO,
        GEvent.GOD_PET_EQUIP_UP,
        GEvent.GOD_PET_SKILL_UP,
        GEvent.UPDATE_ANIMAL_DATAS,
      ],
    },
  ),
  // The emperor fire and zedlings
  arrays: { index: 3, button: 'jianBtn', label: 'companions_arrays' },
} satisfies Record<string, Row>;
