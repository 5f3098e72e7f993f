import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import type { PalaceBoss } from '../state/records/PalaceBossInfo.ts';
import { type LuckyRewardFrame, showRolls } from './LuckyRewardFrame.ts';
import { PalaceBossUIView } from './PalaceBossUIView.ts';

/** The palace in its hours: many players, bosses that return, and a roll for the greatest one's goods. */
export class MapPalaceBossObiter extends DungeonObiter {
  private uiView: PalaceBossUIView | null = null;
  private rolls: LuckyRewardFrame | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.uiView = new PalaceBossUIView();
    this.uiView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.PALACE_BOSS_SELECTED, ({ id }: PalaceBoss) => this.choose(id));
    this.listen(GEvent.MY_TEAM_UPDATE, this.fightersChanged);
    this.listen(GEvent.SHOW_PLACE_REWARD, () => {
      this.rolls = showRolls(this.rolls);
    });
    this.listen(GEvent.PALACE_LEAVE, () => App.scene.resultsReturn());
  }

  override dispose(): void {
    GObj.disposeObject(this.uiView);
    GObj.disposeObject(this.rolls);
    this.uiView = this.rolls = null;
    super.dispose();
  }
}
