/*
 * Carries out what a family's leader and deputies decide: its name, notice, offices, emblems and
 * who has to go. Nearly all of it starts with asOfficer, which already tells a player why he may
 * not, so a missing family simply ends the call. The family's record is then changed in place and
 * tellAll passes it on. Recruiting asks mayRecruit instead and ends in letKnock, where a stranger
 * may ask to join.
 */
import { Channel } from '#core/chat/channels';
import { speaker } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { pay } from '#server/core/bag';
import { tellLine } from '#server/core/news';
import { tellAttributes } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import { Log, Office } from '../protocol.ts';
import { emblemTemplate, gradeTemplate, nameFault } from '../rules.ts';
import {
  type Family,
  familyOf,
  kin,
  log,
  mayRecruit,
  membersOf,
  officeOf,
  relativesOnline,
  release,
  tellAll,
  tellFamily,
} from './families.ts';
import { asOfficer, isTaken, letKnock, THINKS } from './joining.ts';
import { RECRUITING } from './words.ts';

/**
 * Payment is the last test, so a bad name or a wait that still runs costs nothing. isTaken ignores
 * case and looks at the player's own family too, so changing only capitals counts as taken.
 */
export function rename(player: Player, name: string): void {
  const family = asOfficer(player, Office.LEADER);
  const now = player.game.clock.second();
  const [wait = 0] = waits();
  const count = Number(TemplateManager.getConfigValue(ConfigConst.FAMILY_RENAME_COST));
  if (!family) return;
  if (nameFault(name) || isTaken(player, name)) player.notice(nameFault(name) ?? 'family_name_taken');
  else if (family.renamed + wait > now) player.notice('family_wait');
  else if (!pay(player, { tid: StaticData.TID_POINT_ID, count })) player.notice('public015');
  else {
    Object.assign(family, { name, renamed: now });
    tellAll(player, family);
  }
}

/**
 * Waits in the clock's seconds, separated by commas: the first is for the name, the second for the
 * notice. A value of '600,60' would give [600, 60].
 */
const waits = (): number[] =>
  TemplateManager.getConfigValue(ConfigConst.FAMILY_CHANGENAME_TIME).split(',').map(Number);

/**
 * An unchanged text ends the call early and doesn't start the wait anew. A refusal for time keeps
 * the old notice and its time, yet still runs tellAll.
 */
export function post(player: Player, notice: string): void {
  const family = asOfficer(player, Office.LEADER);
  const now = player.game.clock.second();
  if (!family || notice === family.notice) return;
  if (family.noticed + (waits()[1] ?? 0) > now) player.notice('family_wait');
  else Object.assign(family, { notice, noticed: now });
  tellAll(player, family);
}

/**
 * letKnock looks up session, family and office again after the pause, so whoever has lost one of
 * them by then brings nobody in. Being called lets the stranger take any free place, even while
 * others wait.
 */
export function recruit(player: Player): void {
  const family = familyOf(player);
  if (!family || !mayRecruit(player)) {
    player.notice(family ? 'family08' : 'dragoncraft52');
    return;
  }
  kin(player).recruits++;
  const line = {
    ...speaker(player),
    op: Channel.WORLD,
    text: inTongueOf(player, RECRUITING.replace('{}', family.name)),
  };
  tellLine(player.realm, line);
  tellFamily(player);
  // Words reach people.
  player.game.clock.after(THINKS, () => letKnock(player, true));
}

/** What a member reads who has another office. */
const APPOINTED: Record<number, TextKey> = {
  [Office.LEADER]: 'family_leads',
  [Office.DEPUTY]: 'family_assists',
  [Office.MEMBER]: 'family_dismissed',
};

/**
 * The leader can't change his own office here; he gives it up by naming another member.
 */
export function appoint(player: Player, uid: number, office: number): void {
  const family = asOfficer(player, Office.LEADER);
  if (!family || !(uid in family.offices) || uid === player.id) return;
  const most = Number(gradeTemplate(family.grade)?.p2 ?? 0);
  // A function because the deputies are counted again after the offices have changed.
  const hasOffice = () => Object.values(family.offices).filter((one) => one === Office.DEPUTY).length < most;
  if (office === Office.DEPUTY && !hasOffice()) {
    player.notice('family_offices_full', most);
    return;
  }
  family.offices[uid] = office;
  if (office === Office.LEADER) {
    // The successor already has his new office, so a deputy who rises leaves his place to the old
    // leader. At grade 1 there is one such place: if a plain member takes over while a deputy
    // serves, the old leader becomes a member.
    family.offices[player.id] = hasOffice() ? Office.DEPUTY : Office.MEMBER;
    log(family, { type: Log.LEADER, name: membersOf(player).find(({ id }) => id === uid)?.name });
  }
  const member = player.game.players.get(uid);
  if (member) leaveWord(member, APPOINTED[office], family.name);
  tellAll(player, family);
}

export function expel(player: Player, uid: number): void {
  const family = asOfficer(player);
  if (!family || !(uid in family.offices)) return;
  // Only somebody of a lower office can be sent away: deputies expel members, and nobody can expel
  // himself.
  if (family.offices[uid] >= officeOf(player)) {
    player.notice('famadmin13');
    return;
  }
  release(player, family, uid, Log.EXPELLED);
  const member = player.game.players.get(uid);
  if (member) leaveWord(member, 'family_expelled', family.name);
}

/**
 * The callback does the spending itself and returns false if it couldn't. Attributes and family
 * are told after either result.
 */
export function raise(player: Player, what: (family: Family) => boolean): void {
  const family = asOfficer(player, Office.LEADER);
  if (!family) return;
  if (!what(family)) player.notice('family_funds_short');
  for (const one of relativesOnline(player)) tellAttributes(one);
  tellAll(player, family);
}

export function useEmblem(player: Player, id: number): void {
  const family = asOfficer(player, Office.LEADER);
  const today = player.game.clock.today();
  // Choosing the emblem already worn changes nothing and doesn't use up the day's change.
  if (!family || family.badge === id) return;
  if (!family.badges[id]) player.notice('famadmin43');
  else if (family.badgeDay === today) player.notice('famadmin45');
  else {
    Object.assign(family, { badge: id, badgeDay: today });
    for (const one of relativesOnline(player)) tellAttributes(one);
  }
  tellAll(player, family);
}

export function buyEmblem(player: Player, id: number): void {
  const family = asOfficer(player, Office.LEADER);
  const [first] = (emblemTemplate(id)?.cost ?? '').split('|');
  const [tid, count] = first.split(',').map(Number);
  // A price reads 'tid,count', and only the part before the first bar is charged. An emblem that
  // comes with a grade has no cost: the empty text becomes [0], count stays undefined, and it
  // can't be bought.
  if (!family || !count || family.badges[id]) return;
  if (pay(player, { tid, count })) family.badges[id] = 1;
  else player.notice('public015');
  tellAll(player, family);
}
