/*
 * Registers the row of a copy under the name that its skin uses.
 */
import { registerPart } from '#engine';
import { CampaignItemView } from './CampaignItemView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    CampaignItemView: CampaignItemView;
  }
}

registerPart('CampaignItemView', CampaignItemView);
