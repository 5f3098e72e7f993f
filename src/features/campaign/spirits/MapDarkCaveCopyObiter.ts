/*
 * Connects the cards of the dark cave to the roll messages: opening a card only sends a request,
 * and the card turns when an event brings that member's award.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { CardsObiter } from '#scene/observers/CardsObiter';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';

interface RollValue {
  userId: number | string;
  award?: Record<string, number>;
}

/** The dark cave, with a card for each member. */
export class MapDarkCaveCopyObiter extends CardsObiter {
  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.GOD_SPIRIT_ROLL_VALUE, ({ userId, award }: RollValue) => {
      if (award) this.turnCard(userId, award);
    });
  }

  protected takers(): readonly SeatPlayer[] {
    const { rollInfos } = App.campaign.rollInfo;
    // Taking the entries out empties the shared list, so a second call doesn't return the same
    // members again.
    return rollInfos.splice(0).map(({ userId, nickname, sex, head, hf }) => ({
      uid: userId,
      name: nickname,
      sex,
      head,
      hfrm: hf,
    }));
  }

  protected openCard(): void {
    CampaignMsgProxy.rollOperation(1, 1);
  }
}
