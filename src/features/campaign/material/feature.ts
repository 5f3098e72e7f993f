/*
 * Plugs the copies of materials into the campaign screen with a tab, a red dot, a jump from tasks
 * and an observer for their maps. Functions from the rules become members of App.campaign, where
 * other code calls them. The dot and the fulfilment of the deed both rest on isDue, but the dot
 * has two further conditions.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { CopyTab, copyTab } from '../hub/copyTab.ts';
import { checkCond, checkMaterialChallenge, getMaterialLv, isDue, isOpenToday } from './rules.ts';
import { MATERIAL_MAP } from './scene.ts';
import './parts.ts';

const rules = { checkCond, getMaterialLv, checkMaterialChallenge, isOpenToday };

/**
 * This merge must list the same functions as the rules object above, or the type of App.campaign
 * and its real members drift apart.
 */
declare module '../state/CampaignManager.ts' {
  interface CampaignMembers {
    checkCond: typeof checkCond;
    getMaterialLv: typeof getMaterialLv;
    checkMaterialChallenge: typeof checkMaterialChallenge;
    /** Whether the player can still use one of today's tries of a copy of materials. */
    isOpenToday: typeof isOpenToday;
  }
}

/** The sects guard these copies, once there are any. */
const sect = neighbour('martialArt', { info: { fid: 1 } });

export default defineFeature({
  campaign: () => rules,
  tabs: {
    [UIConst.CAMPAIGN]: [
      copyTab(CopyTab.MATERIAL, {
        id: 'MaterialFrame',
        label: 'copy_materials',
        sign: 'wooden-crate',
        // The dynamic import leaves the frame unloaded until the view is asked for.
        view: () => import('./MaterialFrame.ts'),
        dot: {
          // The answer depends on the tries left and on the player's power, hence the two events
          // below.
          rule: () => RedPointUtils.checkCampaignRedPoint(),
          events: [GEvent.CAMP_INFO_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  fulfilments: {
    // Nobody needs a sect to fight there, only the dot waits for one.
    [Deed.STORES]: {
      screen: UIConst.CAMPAIGN,
      tab: CopyTab.MATERIAL,
      when: () => App.campaign.mtcampList.some(isDue),
    },
  },
  jumps: { [way.stores]: () => SwitchHelps.openCampaign(CopyTab.MATERIAL) },
  maps: { [MATERIAL_MAP]: { server: true, observer: () => import('#scene/observers/DungeonObiter') } },
  rules: {
    checkCampaignRedPoint: () => {
      // The fid of 1 given to neighbour above passes this test; a fid of 0 keeps the dot dark.
      if (standing.chapter() < StaticData.CAMPAIGN_CH || !(sect.info.fid > 0)) return false;
      return App.campaign.mtcampList.some(isDue);
    },
  },
});
