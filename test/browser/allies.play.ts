/*
 * Three browser visits join one game and go through a chain of group fights, with the taps made on
 * their pages, while blows, jumps of the clock and the wedding are put straight into the server's
 * game. Each scene brings the friends into one room with `meet`, ends the fight by `fell` or by
 * moving time, and then checks what each page shows. The scenes must run in this order, since
 * later ones build on what earlier ones leave: the team formed in the palace still gives its bonus
 * in the hunt. The third friend takes part in the first two scenes only.
 */
import { equal } from 'node:assert/strict';
import { StaticData } from '#core/tables/StaticData';
import type { MapRoom } from '#server/core/mapRoom';
import { roomOf } from '#server/core/rooms';
import type { Player } from '#server/Player';
import { wed } from '../../src/features/couple/core/sample/couples.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = `?startAs=chapter:60,day:30,family:1,goods:${StaticData.KILL_BOSS_TOKEN}x9`;
const MINUTE = 60_000;
/** A team makes its members stronger. */
const BONUS = /\d0%/;

interface Friend {
  visit: Visit;
  player: Player;
}

/** Friends form each kind of team, meet in the fight, and all of them read what comes of it. */
export default async function allies(visit: Visit): Promise<void> {
  const friends: Friend[] = [];
  // The empty name stands for the visit that was passed in. Arrivals are awaited one by one, since
  // two at once could make `at(-1)` pair both friends with the same player.
  for (const name of ['', 'guest', 'third']) {
    const one = name ? visit.friend(name) : visit;
    await arrive(one);
    // Whoever came last stands last.
    friends.push({ visit: one, player: one.world.game.players.online().at(-1)! });
  }
  await searchCompany(friends);

  await joinFromTheList(friends);

  // From here on each scene is written for a host and one guest.
  await friends[2].visit.page.close();
  const two = friends.slice(0, 2) as [Friend, Friend];
  await rollInThePalace(...two);

  await callToTheBridge(...two);

  await huntTheBeast(...two);

  await raid(...two);
}

async function arrive(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  // The pattern matches any text, even an empty one, so this waits only for the item itself.
  await visit.read('headItem', /^/);
}

/**
 * Runs the same act on all pages at once. Results keep the order of the friends, and one failure
 * fails the whole step.
 */
const all = <T>(friends: Friend[], act: (visit: Visit) => Promise<T>): Promise<T[]> =>
  Promise.all(friends.map(({ visit }) => act(visit)));

async function meet(...friends: Friend[]): Promise<void> {
  await all(friends, (visit) => visit.read('exitLab'));
  const rooms = () => friends.map(({ player }) => roomOf(player));
  // The rooms are looked up anew at each check. Without `room &&`, friends who are in no room at
  // all would count as having met, because undefined equals undefined.
  await until(() => rooms().every((room) => room && room === rooms()[0]), 'all to meet');
}

/** Fells one of the foes at once. */
function fell({ player }: Friend, place = 1): void {
  // The cast hides a missing room, so call this only after `meet`.
  const room = roomOf(player) as MapRoom;
  // A foe's id is the map's id with the place as last digit: map 1203 and place 3 give 12033.
  player.game.turns.run('a blow', () => room.hit(player, room.map.mapId * 10 + place, 1, 1e12));
}

/** All ask in the same moment, and the time of the fight runs out. */
async function searchCompany(friends: Friend[]): Promise<void> {
  await all(friends, async (visit) => {
    await visit.tap('bossBtn');
    await visit.openTab('taleBtn');
  });
  await all(friends, (visit) => visit.tap('currView.enterBtn'));
  await meet(...friends);
  friends[0].player.game.moveBy(15 * MINUTE);
  await all(friends, (visit) => visit.leaveResult());
  await all(friends, (visit) => visit.read('currView.enterBtn'));
}

/** Once all seats are taken the team sets off by itself. */
async function joinFromTheList(friends: Friend[]): Promise<void> {
  const [host, ...guests] = friends;
  await all(friends, (visit) => visit.openTab('psBtn'));
  await host.visit.tap('currView.creatBtn');
  await all(guests, async (visit) => {
    // The host's name must stand in the first row before the tap, or a guest could tap too early.
    await visit.read('currView.teamPanel.teamList.0.nameLab', new RegExp(host.player.name));
    await visit.tap('currView.teamPanel.teamList.0.invitateBtn');
  });
  await meet(...friends);
  fell(host);
  await all(friends, (visit) => visit.leaveResult());
  await all(friends, (visit) => visit.read('currView.challengeLab', /1\/2/));
  await all(friends, (visit) => visit.tap('closeBtn'));
}

async function rollInThePalace(host: Friend, guest: Friend): Promise<void> {
  const friends = [host, guest];
  await all(friends, async (visit) => {
    await visit.tap('mulBossBtn');
    await visit.tap('PalaceBossFrameBtn');
    await visit.tap('currView.gotoBtn');
  });
  await meet(host, guest);
  await host.visit.tap('teamBtn');
  await host.visit.tap('inviteBtn');
  await host.visit.read('playerList.0.nameLab', new RegExp(guest.player.name));
  await host.visit.tap('playerList.0.inviteBtn');
  await guest.visit.tap('teamBtn');
  await guest.visit.read('teamPanel.teamList.0.nameLab', new RegExp(host.player.name));
  await guest.visit.tap('teamPanel.teamList.0.invitateBtn');
  // The host has opened two screens, the team and the list of players, and the guest only one.
  for (const { visit } of [host, host, guest]) await visit.tap('closeBtn');
  // The pattern needs a digit before the zero, so 10% passes and a bare 0% does not.
  await all(friends, (visit) => visit.read('addHurtTxt', BONUS));
  fell(host, 3);
  await all(friends, (visit) => visit.tap('rollBtn'));
  // A sixth of 60,000 ms is ten seconds, which pass at once after both have rolled.
  host.player.game.moveBy(MINUTE / 6);
  const [one, other] = await all(friends, (visit) => visit.read('itemList.0.pointLab', /Won by/));
  // Both pages must show the same result, whoever has won.
  equal(one, other);
  await host.visit.picture('rolled');
  await all(friends, (visit) => visit.tap('closeBtn'));
  // The winner sees his prize.
  const winner = friends.find(({ player }) => one.includes(player.name));
  await winner?.visit.tap('confirmBtn');
  host.player.game.moveBy(60 * MINUTE);
  await all(friends, (visit) => visit.read('currView.tokenLab'));
  await all(friends, (visit) => visit.tap('closeBtn'));
}

async function callToTheBridge(host: Friend, guest: Friend): Promise<void> {
  const friends = [host, guest];
  host.player.game.turns.run('a wedding', () => wed(host.player, guest.player.id));
  // Both pages must know of the wedding before the host opens the next screen.
  await all(friends, (visit) => visit.read('timeTxt', /Married/));
  await host.visit.openTab('copyBtn');
  await host.visit.tap('currView.enterBtn');
  // The host's entry alone does not start it: the guest has to say yes first.
  await guest.visit.tap('yesBtn');
  await meet(host, guest);
  host.player.game.moveBy(5 * MINUTE);
  await all(friends, (visit) => visit.leaveResult());
  await all(friends, (visit) => visit.tap('closeBtn'));
}

/** They are still the team that they were in the palace. */
async function huntTheBeast(host: Friend, guest: Friend): Promise<void> {
  const friends = [host, guest];
  const { game } = host.player;
  game.turns.run('its hours', () => game.calendar.openNow('season_beast_1'));
  await all(friends, async (visit) => {
    await visit.tap('buttons.allBtns.season');
    await visit.tap('placeList.4');
    await visit.tap('currView.challengeBtn');
  });
  await meet(host, guest);
  await all(friends, (visit) => visit.read('addHurtTxt', BONUS));
  // This time the guest strikes, yet the count must rise for both.
  fell(guest);
  await all(friends, (visit) => visit.leaveResult());
  await all(friends, (visit) => visit.read('currView.ppTxt', /1\/4/));
  await all(friends, closeScreens);
}

async function raid(host: Friend, guest: Friend): Promise<void> {
  const friends = [host, guest];
  await host.visit.tap('buttons.allBtns.battle_all');
  await host.visit.tap('buttons.allBtns.funnycopy');
  await host.visit.tap('currView.teamBtn');
  await host.visit.tap('creatBtn');
  await host.visit.tap('teamPanel.seatList.1');
  await host.visit.read('playerList.0.nameLab', new RegExp(guest.player.name));
  await host.visit.tap('playerList.0.inviteBtn');
  await host.visit.tap('closeBtn');
  await guest.visit.tap('godSpiritInviteBtn');
  await guest.visit.tap('teamList.0.acceptBtn');
  // Seats count from 0, so this is the second one. The host starts only once the guest is seen
  // sitting there.
  await host.visit.read('teamPanel.seatList.1.nameLab', new RegExp(guest.player.name));
  await host.visit.tap('startBtn');
  await host.visit.tap('yesBtn');
  await meet(host, guest);
  fell(host);
  await all(friends, (visit) => visit.turnCard());
  await all(friends, (visit) => visit.leaveResult());
  await all(friends, (visit) => visit.read('currView.triesView.countLab', /2\/3/));
}

/** The way back from a fight may open a screen a moment after another was closed. */
async function closeScreens(visit: Visit): Promise<void> {
  // The first tap comes before any check, so at least one screen must be open. The pause of a
  // second lets a late screen appear before the loop decides whether to go on.
  do {
    await visit.tap('closeBtn');
    await visit.page.waitForTimeout(1000);
  } while (await visit.reaches('closeBtn'));
}
