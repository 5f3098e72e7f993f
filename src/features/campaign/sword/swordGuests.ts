import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Guest } from '#widgets/teams/GuestItem';
import type { SwordGuest } from '../state/records/SwordRaidsInfo.ts';

const FAMILY = 1;

type Members = () => readonly SwordGuest[];

/** Takes somebody into the team, as long as there are invitations of his kind. Those who wait there need theirs. */
function select(guest: SwordGuest, members: Members): boolean {
  const { familInviteCount, serverInviteCount } = App.campaign.swordInfo;
  const needed = members().filter(({ type }) => type === guest.type).length;
  const isLeft = (guest.type === FAMILY ? familInviteCount : serverInviteCount) > needed;
  if (isLeft) DispatcherManager.dispatch(GEvent.SWORD_SELECT_MEMBER, guest);
  else msgTip(Language.getString('sword34'));
  return isLeft;
}

/** Whom the player can invite: members of his family, and others of the server. */
export const guestsOf = (isFree: (guest: SwordGuest) => boolean, members: Members): Guest[] =>
  App.campaign.swordInfo.guests.filter(isFree).map((guest) => ({
    player: guest,
    note: Language.getString('sword23', guest.familyname || Language.getString('public030')),
    invite: () => select(guest, members),
  }));
