import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { PlayerSeat, type Seat, type SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { Invited } from './records.ts';

/** Places for people who came by the player's link. A tap on a vacant one shares the game. */
export const seatsOf = (friends: readonly Invited[]): Seat[] =>
  friends.map((friend) =>
    friend.uid ? { player: friend as SeatPlayer } : { invite: () => App.share.share() },
  );

/** One of them, with the head that was last seen. */
export class SharePlayerItem extends PlayerSeat {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.UPDATE_OTHER_INFO, this.dataChanged);
  }

  override dataChanged(): void {
    const { player } = this.data ?? {};
    const { head, sex } = App.chat.playerInfoList[player?.uid ?? 0]?.basicInfo ?? {};
    if (player && head && sex) Object.assign(player, { head, sex });
    super.dataChanged();
  }
}
