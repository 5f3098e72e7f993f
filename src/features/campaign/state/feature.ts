/*
 * Registers the campaign's service, message proxy and red point rules, and adds their types to the
 * shared interfaces. The results frame is given as a function, so its module loads when that is
 * first called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { CampaignManager, type CampaignMembers } from './CampaignManager.ts';
import { CampaignMsgProxy } from './CampaignMsgProxy.ts';
import { bossRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    campaign: CampaignManager & CampaignMembers;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBossRedPoint(kind?: 0 | 1 | 2 | 3): boolean;
    checkVipBossRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { campaign: CampaignManager },
  proxies: [CampaignMsgProxy],
  rules: bossRules,
  frames: { [UIConst.CP_RESULTS]: () => import('./results/ResultsCpFrame.ts') },
});
