import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { funnyTeams, teamPopup } from './copy.ts';

/** After a reload nobody stays in a team that he doesn't see: the others would wait for him. */
function leaveUnseen(): void {
  const { isInCopy } = App.campaign.funnyCopyInfo;
  const team = funnyTeams.own();
  if (team && !team.isGone && !teamPopup.isOpen && !isInCopy) funnyTeams.leave();
}

export class FunnyTeamsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    DispatcherManager.addListener(GEvent.SEND_OVER, leaveUnseen);
  }

  protected override removeEvent(): void {
    DispatcherManager.removeListener(GEvent.SEND_OVER, leaveUnseen);
  }
}
