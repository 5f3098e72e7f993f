/*
 * Keeps a room open until the server starts the copy. Each player list redraws the seats, and
 * TEAM_YMG_ENTER leads into the map whose id came with the popup. Closing in any other way, a
 * reconnection included, also tells the server that the player has left; isGone marks the one case
 * where it must not.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type List } from '#engine';
import { enterMap } from '#scene/enterMap';
import { PopUI } from '#widgets/base/PopUI';
import type { Seat, SeatPlayer } from '#widgets/teams/PlayerSeat';
import { CopyTab } from '../hub/copyTab.ts';
import { TeamCopyMsgProxy } from './TeamCopyMsgProxy.ts';

const SEATS = 3;

/** The room before the map, where the others come in. Whoever closes it doesn't wait any longer. */
export class TeamMatchFrame extends PopUI {
  declare seatList: List;
  private mapId = 0;
  private players: readonly SeatPlayer[] = [];
  private isGone = false;

  protected override draw(mapId: number): void {
    this.mapId = mapId;
    // There are always SEATS entries: with two players, the third seat has an undefined player and
    // stays free.
    const seats = Array.from({ length: SEATS }, (_, index): Seat => ({ player: this.players[index] }));
    this.seatList.dataProvider = new ArrayCollection(seats);
  }

  override initEvent(): void {
    this.listen(GEvent.ROOM_PLAYER_LIST, this.__playersHandler);
    this.listen(GEvent.TEAM_YMG_ENTER, this.__enterHandler);
    this.listen(KsEvent.GAME_RECONNECTION, this.dispose);
  }

  override dispose(): void {
    if (this.destory) return;
    if (!this.isGone) TeamCopyMsgProxy.roomExit();
    super.dispose();
  }

  private __playersHandler(players: readonly SeatPlayer[] = []): void {
    this.players = players;
    this.redraw();
  }

  private __enterHandler(): void {
    // isGone is still false here, so dispose() gives up the place in the room.
    if (!App.scene.isCanSwitc()) {
      this.dispose();
      return;
    }
    // Must be set before dispose(), which would otherwise send roomExit for a player on the way
    // into the map.
    this.isGone = true;
    enterMap(this.mapId, { back: [UIConst.CAMPAIGN, CopyTab.TEAM_COPY] });
    this.dispose();
  }
}
