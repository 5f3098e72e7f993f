import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '../base/PopUI.ts';
import type { Guest } from './GuestItem.ts';

/** Those who can be invited, and when there are others. */
export interface GuestList {
  guests: () => readonly Guest[];
  ask?: () => void;
  event?: string;
  /** After which it asks again: somebody may have joined a team. */
  teamEvent?: string;
}

/** Whom to invite into the own team: `App.ui.popup(UIConst.CAMPAIGN, GuestPopui, null, { guests, ask, event })`. */
export class GuestPopui extends PopUI {
  declare playerList: List;
  private offer: GuestList | null = null;
  private readonly invited = new Set<unknown>();

  /** Elsewhere there is another team to invite into, if any. And dice wait for nobody. */
  override initEvent(): void {
    this.listen([GEvent.SCENE_SWITCH, GEvent.SHOW_PLACE_REWARD], this.dispose);
  }

  protected override draw(offer: GuestList): void {
    this.offer = offer;
    if (!offer) return;
    if (offer.event) this.listen(offer.event, this.update);
    if (offer.teamEvent) this.listen(offer.teamEvent, () => offer.ask?.());
    offer.ask?.();
    // Only the answer can say that there is nobody.
    if (!offer.ask || offer.guests().length) this.update();
  }

  private update(): void {
    const guests = (this.offer?.guests() ?? []).map(
      (guest): Guest => ({
        ...guest,
        isInvited: this.invited.has(guest.player.uid),
        invite: () => this.invite(guest),
      }),
    );
    this.playerList.dataProvider = new ArrayCollection(guests);
  }

  /** Whoever was asked stays marked when the list comes anew. */
  private invite({ player: { uid }, invite }: Guest): boolean {
    const isOut = invite() !== false;
    if (isOut) this.invited.add(uid);
    return isOut;
  }
}
