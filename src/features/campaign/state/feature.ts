import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { CampaignManager } from './CampaignManager.ts';
import { CampaignMsgProxy } from './CampaignMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    campaign: CampaignManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    couple_copy_over: 0;
    couple_copy_together: 0;
    fight_lost: 0;
    fight_lost_advice: 0;
    fight_won: 0;
    way_companions: 0;
    way_forge: 0;
    way_gear: 0;
    way_skills: 0;
  }
}

export default defineFeature({
  services: { campaign: CampaignManager },
  proxies: [CampaignMsgProxy],
  frames: { [UIConst.CP_RESULTS]: async () => (await import('./results/ResultsCpFrame.ts')).ResultsCpFrame },
});
