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
import { checkCond, checkMaterialChallenge, getMaterialLv, isDue } from './rules.ts';
import { MATERIAL_MAP } from './scene.ts';
import './parts.ts';

const rules = { checkCond, getMaterialLv, checkMaterialChallenge, isDue };

declare module '../state/CampaignManager.ts' {
  interface CampaignMembers {
    checkCond: typeof checkCond;
    getMaterialLv: typeof getMaterialLv;
    checkMaterialChallenge: typeof checkMaterialChallenge;
    /** Whether one of its copies of materials can be fought now. */
    isDue: typeof isDue;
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
        view: () => import('./MaterialFrame.ts'),
        dot: {
          rule: () => RedPointUtils.checkCampaignRedPoint(),
          events: [GEvent.CAMP_INFO_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
        },
      }),
    ],
  },
  fulfilments: {
    [Deed.STORES]: { screen: UIConst.CAMPAIGN, when: () => RedPointUtils.checkCampaignRedPoint() },
  },
  jumps: { [way.stores]: () => SwitchHelps.openCampaign(CopyTab.MATERIAL) },
  maps: { [MATERIAL_MAP]: { server: true, observer: () => import('#scene/observers/DungeonObiter') } },
  rules: {
    checkCampaignRedPoint: () => {
      if (standing.chapter() < StaticData.CAMPAIGN_CH || !(sect.info.fid > 0)) return false;
      return App.campaign.mtcampList.some(isDue);
    },
  },
});
