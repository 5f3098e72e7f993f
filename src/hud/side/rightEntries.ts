import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { waivers } from '#core/gates/waivers';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { hasOpenTab, isAnyTabRed } from '#widgets/base/tabs';
import type { Entry } from '../base/entries.ts';

export const RightType = {
  COPIES: 'tower',
  ARENA: 'arena',
  BOSSES: 'boss',
  MONSTER_CAMP: 'monster_camp',
  CROSS_CRAFT: 'cross_craft',
  /** Comes with its feature, and takes the place of the monster camp. */
  AWAKE: 'awake',
  SHARE: 'share',
} as const;

const CROSS_CRAFT_SWITCH = 1063;

const isAwake = () => !!App.rightToolsBar.getBtnByType(RightType.AWAKE);

function isCrossCraft(): boolean {
  const isReached = standing.chapter() >= StaticData.CROSS_CRAFT_OPEN_CHAPTER;
  return isopen(CROSS_CRAFT_SWITCH) && (isReached || waivers.getGodUpg() || waivers.getMonsterCampAct());
}

interface Way extends Omit<Entry, 'bar' | 'show'> {
  open: ScreenId;
  isOffered?: () => boolean;
}

/** A way that is there as soon as its screen is open to the player. */
const screen = ({ open, isOffered, ...entry }: Way): Entry => ({
  ...entry,
  bar: 'right',
  open,
  show: () => isFrameOpen(open) && (isOffered?.() ?? true),
});

/** The places to fight at, from above. */
export const rightEntries: Entry[] = [
  screen({
    type: RightType.COPIES,
    family: 'realm',
    label: 'right_copies',
    open: UIConst.CAMPAIGN,
    isOffered: () => hasOpenTab(UIConst.CAMPAIGN),
    dot: 'checkCampaignRedPoint',
    events: [GEvent.CAMP_INFO_UPDATE],
  }),
  screen({
    type: RightType.ARENA,
    family: 'battle',
    label: 'right_arena',
    open: UIConst.SPORTS,
    isOffered: () => hasOpenTab(UIConst.SPORTS),
    dot: () => isAnyTabRed(UIConst.SPORTS),
    events: [
      ...[GEvent.MARTIALT_INFO, GEvent.ARENA_INFO, GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES],
      ...[GEvent.CROSS_ARENA_INFO, GEvent.CP_ARENA_INFO_UPDATE, GEvent.STAGE_BOX_STATE_UPDATE],
    ],
  }),
  screen({
    type: RightType.BOSSES,
    family: 'battle',
    label: 'right_bosses',
    open: UIConst.BOSS,
    isOffered: () => hasOpenTab(UIConst.BOSS),
    dot: ['checkBossRedPoint', 0],
    events: [GEvent.CAMP_INFO_UPDATE, GEvent.TALE_INFO_UPDATE],
  }),
  screen({
    type: RightType.MONSTER_CAMP,
    family: 'battle',
    label: 'right_monster_camp',
    open: UIConst.MONSTER_CAMP,
    isOffered: () => hasOpenTab(UIConst.MONSTER_CAMP) && !isAwake() && !isCrossCraft(),
    events: [GEvent.HIJACKING_INFO],
  }),
  screen({
    type: RightType.CROSS_CRAFT,
    family: 'clan',
    label: 'right_cross_craft',
    open: UIConst.DRAGON_CRAFT,
    isOffered: isCrossCraft,
    effect: true,
    dot: 'checkDragonAllRedPoint',
    events: [
      ...[GEvent.DRAGON_CRAFT_MINE_INFO, GEvent.DRAGON_CRAFT_ATTACK_COUNT, GEvent.DRAGON_CRAFT_SCORE_EVENT],
      ...[GEvent.DRAGON_ARTIFACE_BIG, GEvent.DRAGON_ARTIFACE_SMALL, GEvent.GOODS_UPDATE],
    ],
  }),
  {
    bar: 'right',
    type: RightType.SHARE,
    family: 'clan',
    label: 'right_share',
    open: () => void App.ui.openMain('WxFirstShareFrame'),
    show: () => App.rightToolsBar.isSharing(),
    events: [GEvent.PRIVILEGE_REWARD_UPDATE],
  },
];
