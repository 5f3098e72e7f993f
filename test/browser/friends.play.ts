import { CloseReason } from '#server/Session';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=chapter:60,level:1,day:3,family:1';

/** Two friends meet in the dark cave: one invites the other, who loses his connection in the fight, and both share the prizes. */
export default async function friends(visit: Visit): Promise<void> {
  await arrive(visit);
  const friend = visit.friend('friend');
  await arrive(friend);
  const [host, guest] = visit.world.game.players.online();

  await openCave(visit);
  await visit.tap('currView.creatBtn');
  await visit.tap('currView.teamPanel.seatList.1');
  // Real relatives come first.
  await visit.read('playerList.0.nameLab', new RegExp(guest.name));
  await visit.tap('playerList.0.inviteBtn');
  await visit.picture('invites');
  await friend.tap('godSpiritInviteBtn');
  await friend.read('teamList.0.nameLab', new RegExp(host.name));
  await friend.picture('invited');
  await friend.tap('teamList.0.acceptBtn');
  await friend.read('currView.teamPanel.seatList', /^/);
  await friend.picture('team');

  // The full team sets off by itself.
  await friend.read('exitLab');
  friend.expected.push(/^Not connected/);
  const { session } = guest;
  session?.close(CloseReason.SILENT);
  await until(() => !!guest.session && guest.session !== session, 'the friend to come back', 30);
  await friend.picture('back');
  // Cards and result close by themselves, so that neither can wait for the other.
  await Promise.all(
    [visit, friend].map(async (one) => {
      await one.turnCard();
      await one.leaveResult();
    }),
  );
  for (const one of [visit, friend]) await one.read('currView.challengeLab', /1\/2/);
  const isAt = (seat: number, { name }: { name: string }) =>
    visit.read(`currView.teamPanel.seatList.${seat}.nameLab`, new RegExp(name));
  await isAt(0, host);
  // Somebody else may have taken the second seat before the friend has seen the invitation.
  await Promise.any([isAt(1, guest), isAt(2, guest)]);
}

async function arrive(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
}

async function openCave(visit: Visit): Promise<void> {
  await visit.tap('bossBtn');
  await visit.openTab('darkCaveBtn');
}
