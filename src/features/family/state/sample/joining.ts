import { personOf } from '#core/chat/sample/people';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { DateUtil } from '#core/text/DateUtil';
import { pay } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import { Office } from '../protocol.ts';
import { FOUNDING, nameFault, waitToJoin } from '../rules.ts';
import {
  admit,
  demandOf,
  dropOldRequests,
  type Family,
  familiesOf,
  familyOf,
  found,
  hasPlace,
  hasPlaceToSpare,
  isMember,
  isOfficer,
  isPlayed,
  kin,
  membersOf,
  officeOf,
  release,
  strangersTo,
  tellAll,
  tellFamily,
  tellOfficers,
  tellRequests,
} from './families.ts';

const { FamilyMsgProxy: Tell } = Incoming;

/** Milliseconds until a family answers somebody. */
export const THINKS = 4000;
/** So many made-up people wait for an answer, and no more come by themselves. */
const MOST_WAIT = 3;

/** The family of whoever holds an office that may do this; others read that they can't. */
export function asOfficer(player: Player, office: number = Office.DEPUTY): Family | undefined {
  const family = familyOf(player);
  if (family && officeOf(player) >= office) return family;
  player.notice(family ? 'famadmin13' : 'dragoncraft52');
  return undefined;
}

export function tellList(player: Player): void {
  letDecide(player);
  const list = Object.values(familiesOf(player.realm)).map((family) => {
    const members = membersOf(player, family);
    const demand = demandOf(player, family);
    return {
      familyId: family.id,
      name: family.name,
      grade: family.grade,
      useBadge: family.badge,
      bossName: members.find(({ office }) => office === Office.LEADER)?.name ?? '',
      membersNum: members.length,
      isLimitCap: demand > 0,
      limitCap: demand,
      isAsked: player.id in family.requests,
    };
  });
  player.send(Tell.familyListInfo, { list: list.sort((a, b) => b.grade - a.grade) });
}

export function join(player: Player, id: string): void {
  const { exits, left } = kin(player);
  const wait = waitToJoin(exits, left, player.game.clock.second());
  const family = Object.hasOwn(familiesOf(player.realm), id) ? familiesOf(player.realm)[id] : undefined;
  if (isMember(player)) player.notice('family_has_one');
  else if (!family) player.notice('family_gone');
  else if (wait >= 0) player.notice('famSel21', DateUtil.format1(wait));
  else if (!hasPlace(family)) player.notice('famadmin35');
  else if (attributesOf(player).cap < demandOf(player, family)) player.notice('family06');
  else if (family.autoPermit) admit(player, family, player.id);
  else {
    family.requests[player.id] ??= player.game.clock.second();
    player.notice('family_asked');
    tellList(player);
    tellOfficers(player, family);
  }
}

/**
 * Made-up officers look at the player's requests after a moment. Where all are real players, they wait for them. It begins
 * whenever he looks at the families: the server may have stopped before anybody could answer.
 */
function letDecide(player: Player): void {
  const asked = () => Object.values(familiesOf(player.realm)).filter(({ requests }) => player.id in requests);
  if (!asked().length) return;
  player.game.clock.after(THINKS, () => {
    for (const family of asked()) {
      // Nobody may have to be asked any more, and he be strong enough by now.
      takeWaiting(player, family);
      if (isMember(player)) return;
      const members = membersOf(player, family);
      if (!members.some(({ office, madeUp }) => madeUp && office >= Office.DEPUTY)) continue;
      if (hasPlace(family)) return admit(player, family, player.id);
      delete family.requests[player.id];
      leaveWord(player, 'family_refused', family.name);
      tellList(player);
    }
  });
}

/** What it takes to join. Whoever waits is taken in now, if nobody has to be asked any more. */
export function setTerms(player: Player, limitCap: number, autoPermit: number): void {
  const family = asOfficer(player);
  if (!family) return;
  // Everybody has that much, and as a demand it would stand for the strength of the members.
  Object.assign(family, { limitCap: limitCap > 1 ? limitCap : 0, autoPermit });
  takeWaiting(player, family, () => true);
  tellAll(player, family);
}

/** Whoever is called may take any place. Others whom nobody plays leave some to friends. */
function takeWaiting(player: Player, family: Family, isCalled = (_uid: number) => false): void {
  if (!family.autoPermit) return;
  dropOldRequests(player, family);
  for (const uid of Object.keys(family.requests).map(Number)) {
    const person = personOf(player, uid);
    const mayCome = person?.role || isCalled(uid) ? hasPlace(family) : hasPlaceToSpare(family);
    if (!person || !mayCome || person.power < demandOf(player, family)) continue;
    if (person.role) leaveWord(person.role, 'family_admitted', family.name);
    admit(player, family, uid);
  }
}

export function decide(player: Player, uid: number, isWanted: boolean): void {
  const family = asOfficer(player);
  if (!family) return;
  if (!family.requests[uid]) {
    player.notice('family_answered');
    tellRequests(player);
    return;
  }
  if (isWanted && !hasPlace(family)) {
    player.notice('famadmin35');
    return;
  }
  delete family.requests[uid];
  const applicant = player.game.players.get(uid);
  if (applicant) leaveWord(applicant, isWanted ? 'family_admitted' : 'family_refused', family.name);
  if (isWanted) admit(player, family, uid);
  else if (applicant) tellList(applicant);
  tellAll(player, family);
}

export function foundOwn(player: Player, name: string): void {
  const taken = isTaken(player, name);
  if (isMember(player)) player.notice('family_has_one');
  else if (nameFault(name) || taken) player.notice(nameFault(name) ?? 'family_name_taken');
  else if (!pay(player, FOUNDING)) player.notice('public015');
  else admit(player, found(player.realm, { name }), player.id, Office.LEADER);
}

export const isTaken = (player: Player, name: string): boolean =>
  Object.values(familiesOf(player.realm)).some((one) => one.name.toLowerCase() === name.toLowerCase());

export function leave(player: Player): void {
  const family = familyOf(player);
  if (family) release(player, family, player.id);
  else tellFamily(player);
}

/** Somebody without a family asks to join the player's. Whoever was called may take the places of friends, too. */
export function letKnock(player: Player, isCalled = false): void {
  const family = familyOf(player);
  if (!player.session || !family || !isOfficer(player)) return;
  if (dropOldRequests(player, family)) tellOfficers(player, family);
  const waiting = Object.keys(family.requests).filter((id) => !isPlayed(player, Number(id)));
  const comesAnyway = hasPlaceToSpare(family) && waiting.length < MOST_WAIT;
  const strangers = (isCalled ? hasPlace(family) : comesAnyway) ? strangersTo(player, family) : [];
  if (!strangers.length) return;
  const now = player.game.clock.second();
  const { id } = strangers[seededRandom(now + player.id).index(strangers.length)];
  family.requests[id] = now;
  takeWaiting(player, family, (uid) => isCalled && uid === id);
  tellOfficers(player, family);
}
