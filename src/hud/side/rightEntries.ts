import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { waivers } from '#core/gates/waivers';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { RedRule } from '#redpoint/anyRed';
import type { Entry } from '../base/entries.ts';
import { privileges } from './activities.ts';

export const RightType = {
  BOSS: 'campaign',
  ARENA: 'arena',
  MANY_BOSSES: 'boss',
  MONSTER_CAMP: 'monster_camp',
  CROSS_CRAFT: 'cross_craft',
  /** Comes with its feature, and takes the place of the two before it. */
  AWAKE: 'awake',
  SHARE: 'share',
} as const;

const CROSS_CRAFT_SWITCH = 1063;
const FIRST_SHARE = 24;

const isAwake = () => !!App.rightToolsBar.getBtnByType(RightType.AWAKE);

function isCrossCraft(): boolean {
  const isReached = standing.chapter() >= StaticData.CROSS_CRAFT_OPEN_CHAPTER;
  return isopen(CROSS_CRAFT_SWITCH) && (isReached || waivers.getGodUpg() || waivers.getMonsterCampAct());
}

let isSharingOver = false;

/** Once it was over, sharing doesn't come back. */
function isSharing(): boolean {
  const isEarly = standing.chapter() < StaticData.WX_FIRST_SHARE_CHARTER;
  isSharingOver ||= !App.tavrelSDK.isWXShare || !isEarly || hasBit(privileges.rewardState, FIRST_SHARE);
  return !isSharingOver;
}

const screen = (type: string, open: Entry['open'], id: string, label: string, dot?: RedRule): Entry => ({
  bar: 'right',
  type,
  label,
  open,
  show: () => App.uiset.isRegistered(id) && isFrameOpen(id),
  dot,
});
