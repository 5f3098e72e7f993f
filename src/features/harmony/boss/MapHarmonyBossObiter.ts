/*
 * Sets up the map of the boss fight: three side panels for leader, time and first prize, and the
 * end of the fight once the time view reports it. The panels belong to this object, which disposes
 * of them when the map is left.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { HarmonyMvpHeadView } from './HarmonyMvpHeadView.ts';
import { HarmonyMvpTimeView } from './HarmonyMvpTimeView.ts';
import { MulTiBoss1STRewardView } from './MulTiBoss1STRewardView.ts';

const WHOLE = 100;

/** The place of the boss that only gods can hurt. */
export class MapHarmonyBossObiter extends DungeonObiter {
  private headView: HarmonyMvpHeadView | null = null;
  private timeView: HarmonyMvpTimeView | null = null;
  private firstView: MulTiBoss1STRewardView | null = null;

  protected override init(): void {
    super.init();
    // If the scene isn't watched the three fields stay null, and dispose meets them like that.
    if (!App.scene.watched) return;
    this.headView = new HarmonyMvpHeadView();
    this.headView.show();
    this.timeView = new HarmonyMvpTimeView();
    this.timeView.show();
    this.firstView = new MulTiBoss1STRewardView(App.scene.mapId);
    this.firstView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.GOLD_RAT_OVER, this.timeOver);
  }

  /** The boss leaves, and the player waits for the server's word. */
  private timeOver(): void {
    // The target is let go before the bosses are cleared, so that the player's handler doesn't
    // hold on to one that is gone.
    if (this._playerHandler) this._playerHandler.selectedFoe = null;
    this.waiting = true;
    this.clearBosses();
  }

  override dispose(): void {
    super.dispose();
    GObj.disposeObject(this.headView);
    GObj.disposeObject(this.timeView);
    GObj.disposeObject(this.firstView);
    this.headView = this.timeView = this.firstView = null;
    // This value outlives the map, so it is put back for the next visit.
    App.harmony.harmonyBossInfo.roll = WHOLE;
  }
}
