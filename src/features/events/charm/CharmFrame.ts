import { ActivityFrame } from '#activities/ActivityFrame';
import { charmRank, charmSending, charmShop } from './activities.ts';

/** The feast of roses: who is given the most, who gives the most, and what charm buys. */
export class CharmFrame extends ActivityFrame {
  protected override readonly activities = [charmRank, charmSending, charmShop];
}
