import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { CardsObiter } from '#scene/observers/CardsObiter';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import { membersOf } from '#widgets/teams/teams';
import { FunnyCopyMsgProxy, type TurnedCard } from './FunnyCopyMsgProxy.ts';

/** The copy of the activity, for one player or a team. */
export class MapFunnyCopyObiter extends CardsObiter {
  protected override addEvent(): void {
    super.addEvent();
    // A new page comes here by itself: until the end nobody leaves his team.
    App.campaign.funnyCopyInfo.isInCopy = true;
    this.listen(GEvent.FUNNY_COPY_ROLL_END, ({ uid, award }: TurnedCard) => this.turnCard(uid, award));
  }

  /** All members, as far as a team may have them, or else the player alone. */
  protected takers(): readonly SeatPlayer[] {
    const { myTeamInfo, teamMax } = App.campaign.funnyCopyInfo;
    if (myTeamInfo) return membersOf(myTeamInfo).slice(0, teamMax);
    const { uid, sex, name, currentHead: head, currentFrame: hfrm } = App.playerVo;
    return [{ uid, sex, name, head, hfrm, cap: App.player.totalCap }];
  }

  protected openCard(): void {
    FunnyCopyMsgProxy.rollOperation(1, 1);
  }
}
