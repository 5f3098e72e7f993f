import { qixiShop } from './activities.ts';
import { QixiFrame } from './QixiFrame.ts';

/** The shop under the bridge. */
export class QixiShopFrame extends QixiFrame {
  protected override readonly activities = [qixiShop];
}
