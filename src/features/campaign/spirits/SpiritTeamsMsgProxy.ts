import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { goWithTeam } from './challenges.ts';

/** Leads the player along when his team sets off, whatever he looks at meanwhile. */
export class SpiritTeamsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    DispatcherManager.addListener(GEvent.GOD_SPIRIT_ENTER, goWithTeam);
  }

  protected override removeEvent(): void {
    DispatcherManager.removeListener(GEvent.GOD_SPIRIT_ENTER, goWithTeam);
  }
}
