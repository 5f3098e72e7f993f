import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { CampaignManager, type CampaignMembers } from './CampaignManager.ts';
import { CampaignMsgProxy } from './CampaignMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    campaign: CampaignManager & CampaignMembers;
  }
}

export default defineFeature({
  services: { campaign: CampaignManager },
  proxies: [CampaignMsgProxy],
  frames: { [UIConst.CP_RESULTS]: () => import('./results/ResultsCpFrame.ts') },
});
