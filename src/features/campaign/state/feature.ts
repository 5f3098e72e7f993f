import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { CampaignManager } from './CampaignManager.ts';
import { CampaignMsgProxy } from './CampaignMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    campaign: CampaignManager;
  }
}

export default defineFeature({
  services: { campaign: CampaignManager },
  proxies: [CampaignMsgProxy],
  frames: { [UIConst.CP_RESULTS]: async () => (await import('./results/ResultsCpFrame.ts')).ResultsCpFrame },
});
