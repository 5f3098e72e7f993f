import { Channel } from '#core/chat/channels';
import { company, type Person, personOf, powerOfMadeUp, speaker, townsfolk } from '#core/chat/sample/people';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { forgetTalk } from '#server/core/news';
import { attributesOf, looks } from '#server/core/records';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { scriptLevel } from '../../../god-script/board/world.ts';
import { letFly } from '../../../social/redBags/sample/flyingBags.ts';
import { type CoupleInfo, Proposal } from '../protocol.ts';
import { Letter } from './letter.ts';

/** Somebody to marry. */
export type { Person as Partner } from '#core/chat/sample/people';
export { personOf } from '#core/chat/sample/people';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Runs for whoever has just married, or is single again; with two roles, for each of them. */
    coupled?: (player: Player) => void;
    /** Runs for both before their marriage ends, while what they have done together still counts. */
    uncoupling?: (player: Player) => void;
    /** Fighting power that a player has from the marriage. */
    bonds?: (player: Player) => number;
  }
}

const Tell = Incoming.CpMsgProxy;

/** Whoever has divorced stays alone for a while. */
const WAIT = DAY_SECONDS;
/** In the red bag that flies over a wedding. */
const WEDDING_POT = 400;

export const marriage = slice('marriage', () => ({
  /** The partner's id; 0 for whoever is single. */
  partner: 0,
  /** The second of the wedding. */
  since: 0,
  /** 1 for whoever proposed, 2 for whoever was asked. */
  wooer: 0,
  /** The second of the last divorce. */
  parted: 0,
}));

export function partnerOf(player: Player): Person | undefined {
  const { partner } = marriage(player);
  return partner ? personOf(player, partner) : undefined;
}

/** Full days since the wedding. */
export const marriedDays = (player: Player): number =>
  Math.floor((player.game.clock.second() - marriage(player).since) / DAY_SECONDS);

/**
 * What the partner has: asked of the role, or reckoned for a made-up player, who does a little more each day.
 *
 *     const stars = ofPartner(player, (role) => tokens(role).own[kind], ({ strength }, days) => strength * days) ?? 0;
 */
export function ofPartner<Answer>(
  player: Player,
  played: (role: Player) => Answer,
  reckoned: (one: MadeUpPlayer, days: number) => Answer,
): Answer | undefined {
  const { role, madeUp } = partnerOf(player) ?? {};
  if (role) return played(role);
  return madeUp && reckoned(madeUp, marriedDays(player));
}

/** Everybody to whom a role is married. */
const takenIn = (realm: Realm): Set<number> =>
  new Set(realm.game.players.of(realm.id).map((one) => marriage(one).partner));

/** Who would say yes: of the other sex, free, and about as strong as the player. */
export function suitorsOf(player: Player): MadeUpPlayer[] {
  const own = attributesOf(player).cap;
  const taken = takenIn(player.realm);
  const distance = (one: MadeUpPlayer) => Math.abs(Math.log(powerOfMadeUp(one, player) / own));
  return company(player.realm)
    .filter(({ id, sex }) => sex !== player.sex && !taken.has(id))
    .sort((a, b) => distance(a) - distance(b));
}

/** Made-up couples, the strongest first. Whoever talks in the chat may still look for somebody. */
export function madeUpCouples(realm: Realm): (readonly [MadeUpPlayer, MadeUpPlayer])[] {
  const single = new Set(company(realm).map(({ id }) => id));
  const settled = townsfolk(realm).filter(({ id }) => !single.has(id));
  const [men, women] = [1, 2].map((sex) => settled.filter((one) => one.sex === sex));
  return men.slice(0, women.length).map((man, index) => [man, women[index]] as const);
}

/** The role that is married to a made-up player. */
export const playedSpouseOf = (realm: Realm, id: number): Player | undefined =>
  realm.game.players.of(realm.id).find((one) => marriage.seen(one).partner === id);

/** The name of whoever is married to a made-up player. */
export function spouseOf(realm: Realm, id: number): string | undefined {
  const role = playedSpouseOf(realm, id);
  const couple = madeUpCouples(realm).find((two) => two.some((one) => one.id === id));
  return role?.name ?? couple?.find((one) => one.id !== id)?.name;
}

/** Why two can't marry, if so. */
export function obstacle(player: Player, uid: number): Proposal | undefined {
  const now = player.game.clock.second();
  const other = personOf(player, uid);
  const isTaken = other?.role ? marriage(other.role).partner > 0 : !!spouseOf(player.realm, uid);
  const isYoung = (one: Player) => scriptLevel(one) < StaticData.GODSCRIPT_MARRIAGE_LV;
  const waits = (one: Player) => marriage(one).parted > 0 && marriage(one).parted + WAIT > now;
  if (!other) return Proposal.NOBODY;
  if (uid === player.id) return Proposal.IMPOSSIBLE;
  if (marriage(player).partner) return Proposal.HAS_PARTNER;
  if (isTaken) return Proposal.OTHER_HAS_PARTNER;
  if (isYoung(player)) return Proposal.LOW;
  if (other.role && isYoung(other.role)) return Proposal.OTHER_LOW;
  return waits(player) || (other.role && waits(other.role)) ? Proposal.DIVORCED : undefined;
}

/** Marries two who have found each other. Ask `obstacle` first. */
export function wed(wooer: Player, uid: number): void {
  const other = personOf(wooer, uid);
  if (!other) return;
  bind(wooer, uid, 1);
  if (other.role) bind(other.role, wooer.id, 2);
  // Whoever is there sees the wedding.
  if (!wooer.session) leaveWord(wooer, 'couple_wed', other.name);
  if (other.role && !other.role.session) leaveWord(other.role, 'couple_wed', wooer.name);
  letFly(wooer.realm, [speaker(wooer), other.card], WEDDING_POT);
}

/** The same for somebody whom a made-up player has asked. */
export function accept(asked: Player, wooer: number): void {
  const other = personOf(asked, wooer);
  if (other?.role) wed(other.role, asked.id);
  else if (other) {
    bind(asked, wooer, 2);
    letFly(asked.realm, [other.card, speaker(asked)], WEDDING_POT);
  }
}

function bind(player: Player, partner: number, wooer: number, since = player.game.clock.second()): void {
  Object.assign(marriage(player), { partner, wooer, since });
  for (const run of player.game.contributions('coupled')) run(player);
  tellCouple(player);
}

/** Has a role begin as married for so many days. */
export function beginMarried(player: Player, days: number): void {
  const [{ id }] = suitorsOf(player);
  bind(player, id, 1, player.game.clock.second() - days * DAY_SECONDS);
}

/** Ends a marriage for both. Whoever is left reads by whom. */
export function part(player: Player): void {
  const { role } = partnerOf(player) ?? {};
  for (const one of role ? [player, role] : [player])
    for (const run of player.game.contributions('uncoupling')) run(one);
  release(player);
  if (!role || marriage(role).partner !== player.id) return;
  release(role, player.name);
  if (!role.session)
    sendMail(role, { title: String(Letter.LEFT), text: String(Letter.LEFT_TEXT), params: [player.name] });
}

function release(player: Player, name?: string): void {
  Object.assign(marriage(player), { partner: 0, since: 0, wooer: 0, parted: player.game.clock.second() });
  forgetTalk(player, Channel.MARRIAGE);
  player.send(Tell.updataCpdivorce, { name });
  for (const run of player.game.contributions('coupled')) run(player);
  tellCouple(player);
}

export function tellCouple(player: Player): void {
  const { since: ct, wooer } = marriage(player);
  const partner = partnerOf(player);
  const bonds = player.game.contributions('bonds').map((power) => power(player));
  const info: CoupleInfo = {
    isWed: partner ? 1 : 0,
    body: looks(player).b,
    cap: bonds.reduce((sum, power) => sum + power, 0),
    ...(partner && {
      ct,
      wooer,
      partner: partner.id,
      partnerName: partner.name,
      partnerBody: partner.body,
      partnerSex: partner.sex,
      ol: Number(!partner.role || !!partner.role.session),
    }),
  };
  player.send(Tell.updataCpInfo, info);
  // It stands over the player's head, for the others, too.
  const partnerName = partner?.name ?? '';
  if (looks.seen(player).partnerName !== partnerName) looks.change(player, { partnerName });
}
