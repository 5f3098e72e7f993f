import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { FightEnd } from '../../../campaign/state/CampaignManager.ts';
import { SouthRelicRightView } from './SouthRelicRightView.ts';

/** The hall in which a boss of the relic waits. */
export class MapSouthRelicObiter extends DungeonObiter {
  private rightView: SouthRelicRightView | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.rightView = new SouthRelicRightView();
    this.rightView.show();
  }

  /** Whoever hasn't brought it down has wounded it: there is nothing to be had yet. */
  protected override showResult(result: Parameters<DungeonObiter['showResult']>[0]): void {
    if (result.goods?.length) super.showResult(result);
    else App.campaign.resultCamp(FightEnd.SOUTH_RELIC);
  }

  override dispose(): void {
    GObj.disposeObject(this.rightView);
    this.rightView = null;
    super.dispose();
  }
}
