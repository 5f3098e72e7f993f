import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { waivers } from '#core/gates/waivers';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { hasOpenTab, isAnyTabRed, tabEvents } from '#widgets/base/tabs';
import type { Entry } from '../base/entries.ts';

export const RightType = {
  COPIES: 'tower',
  ARENA: 'arena',
  BOSSES: 'boss',
  MONSTER_CAMP: 'monster_camp',
  CROSS_CRAFT: 'cross_craft',
  AWAKE: 'awake',
  SHARE: 'share',
} as const;

const CROSS_CRAFT_SWITCH = 1063;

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

/** A way to places that are tabs of one screen, and lit when one of these is. */
const hub = (way: Way): Entry => ({
  ...screen({ ...way, isOffered: () => hasOpenTab(way.open) && (way.isOffered?.() ?? true) }),
  dot: () => isAnyTabRed(way.open),
  // Features bring their tabs, so they are known later than this row.
  get events() {
    return tabEvents(way.open);
  },
});

/** The places to fight at, from above. */
export const rightEntries: Entry[] = [
  hub({ type: RightType.COPIES, family: 'realm', label: 'right_copies', open: UIConst.CAMPAIGN }),
  hub({ type: RightType.ARENA, family: 'battle', label: 'right_arena', open: UIConst.SPORTS }),
  hub({ type: RightType.BOSSES, family: 'battle', label: 'right_bosses', open: UIConst.BOSS }),
  screen({
    type: RightType.MONSTER_CAMP,
    family: 'battle',
    label: 'right_monster_camp',
    open: UIConst.MONSTER_CAMP,
    isOffered: () => hasOpenTab(UIConst.MONSTER_CAMP) && !isCrossCraft(),
    events: [GEvent.HIJACKING_INFO],
  }),
  hub({
    type: RightType.CROSS_CRAFT,
    family: 'clan',
    label: 'right_cross_craft',
    open: UIConst.DRAGON_CRAFT,
    isOffered: isCrossCraft,
    effect: true,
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
