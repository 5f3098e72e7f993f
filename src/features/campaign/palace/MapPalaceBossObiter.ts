import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import type { PalaceBoss } from '../state/records/PalaceBossInfo.ts';
import { type LuckyRewardFrame, showRolls } from './LuckyRewardFrame.ts';
import { PalaceBossUIView } from './PalaceBossUIView.ts';
import { isRollDue, tokens } from './rules.ts';

/**
 * Seconds that a player without tokens may stay once the dice for the greatest boss's goods have begun to roll: by then he
 * has seen who has won them. A team may need him a while longer.
 */
const LINGER = { alone: 45, team: 100 } as const;

/** The palace in its hours: many players, bosses that return, and a roll for the greatest one's goods. */
export class MapPalaceBossObiter extends DungeonObiter {
  private uiView: PalaceBossUIView | null = null;
  private rolls: LuckyRewardFrame | null = null;
  private lingered = 0;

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
    this.listen(KsEvent.HEARTBEAT, this.leadOut);
  }

  /** Without tokens there is next to nothing to win, and the road waits. */
  private leadOut(): void {
    this.lingered = tokens() > 0 || isRollDue() ? 0 : this.lingered + 1;
    if (this.lingered < (App.team.myTeam.tid > 0 ? LINGER.team : LINGER.alone)) return;
    this.lingered = 0;
    msgTip(Language.getString('palace_over'));
    DispatcherManager.dispatch(GEvent.PALACE_LEAVE);
  }

  override dispose(): void {
    GObj.disposeObject(this.uiView);
    GObj.disposeObject(this.rolls);
    this.uiView = this.rolls = null;
    super.dispose();
  }
}
