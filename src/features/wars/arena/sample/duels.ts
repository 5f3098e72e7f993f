import { type Person, personOf, townsfolk } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import type { Ranking } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { refill } from '#core/time/refill';
import { mirrorOf } from '#features/campaign/mirror/sample/image';
import { give, pay } from '#server/core/bag';
import { canHaveEnded, isForsaken } from '#server/core/duel';
import { sendMail } from '#server/core/mailBook';
import { attributesOf, hasSilverCard, role } from '#server/core/records';
import { vipPrivilege } from '#server/core/vip';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { scrollOf } from '../../../character/titles/sample.ts';
import type { ArenaNews, Rival } from '../protocol.ts';
import { fightPreview, firstOfBand, MORE_CHALLENGES, numberOf, PLACE_BOX, SWEEP_VIP } from '../rules.ts';
import { Letter } from './templates.ts';

// The arena of a server: a line in which whoever wins takes the place of the beaten.

const Tell = Incoming.ArenaMsgProxy;

/** Opponents to choose from, out of those before the player: half of them, but so many at least. */
const OFFERED = 4;
const LEAST = 8;
const SHOWN = 50;

/** Everybody's place, the first one first. */
const line = slice('arenaLine', () => ({ order: [] as number[] }));

export const duelist = slice('arena', () => ({
  tries: StaticData.ARENA_FIGHT_COUNT,
  since: 0,
  bought: 0,
  rivals: [] as number[],
  fight: { uid: 0, from: 0 },
  /** Of all days. */
  wins: 0,
  /** Who has taken his place, until he reads it. */
  beatenBy: 0,
}));

function orderOf(realm: Realm): number[] {
  const book = line(realm);
  if (!book.order.length) book.order = townsfolk(realm).map(({ id }) => id);
  return book.order;
}

const placeOf = (player: Player) => orderOf(player.realm).indexOf(player.id) + 1;

const mostTries = (player: Player) => StaticData.ARENA_FIGHT_COUNT + vipPrivilege(player, MORE_CHALLENGES);

function refillTries(player: Player): void {
  const own = duelist(player);
  const most = mostTries(player);
  const period = StaticData.ARENA_COUNT_TIME;
  const { count, since } = refill(
    { count: own.tries, most, since: own.since, period },
    player.game.clock.second(),
  );
  Object.assign(own, { tries: count, since });
}

const rivalOf = ({ id: uid, name, sex, card, power: cap, body: b }: Person, rank: number): Rival => ({
  uid,
  name,
  sex,
  cap,
  b,
  rank,
  head: card.head ?? 1,
  hfrm: card.hfrm ?? 1,
});

export function tellArena(player: Player): void {
  refillTries(player);
  const { tries, since, bought, rivals } = duelist(player);
  const order = orderOf(player.realm);
  const porson = rivals.flatMap((uid) => {
    const person = personOf(player, uid);
    return person ? rivalOf(person, order.indexOf(uid) + 1) : [];
  });
  porson.sort((one, other) => one.rank - other.rank);
  player.send(Tell.arenaInfo, { count: tries, buy: bought, time: since, myRank: placeOf(player), porson });
}

/** Where somebody without a place begins: behind all who are clearly stronger. */
function entrance(player: Player): number {
  const own = attributesOf(player).cap;
  const order = orderOf(player.realm);
  const ahead = order.findLastIndex((id) => (personOf(player, id)?.power ?? 0) > own);
  return Math.min(order.length, ahead + 1 + OFFERED);
}

/** Others to challenge. The one right before the player is always among them: mostly he is the weakest. */
export function findRivals(player: Player, luck = Math.random): void {
  const order = orderOf(player.realm);
  const place = placeOf(player);
  const end = place ? place - 1 : entrance(player);
  const ahead = order.slice(Math.max(0, end - Math.max(LEAST, Math.ceil(end / 2))), end);
  const next = ahead.pop();
  const others = ahead.length >= OFFERED - 1 ? ahead : [...ahead, ...order.slice(place, place + LEAST)];
  while (others.length > OFFERED - (next ? 1 : 0)) others.splice(Math.floor(luck() * others.length), 1);
  duelist(player).rivals = next ? [...others, next] : others;
  tellArena(player);
}

/** The button of the arena shows whether any of them can be beaten, also to whoever has never been there. */
export function greetDuelist(player: Player): void {
  tellBeaten(player);
  if (duelist(player).rivals.length) tellArena(player);
  else findRivals(player, seededRandom(player.id).roll);
}

/** One of those whom the player was offered, if there is a challenge left. */
function chosen(player: Player, uid: number): Person | undefined {
  refillTries(player);
  const own = duelist(player);
  const person = own.rivals.includes(uid) ? personOf(player, uid) : undefined;
  if (person && own.tries > 0) return person;
  if (person) player.notice('arena9');
  else tellArena(player);
  return undefined;
}

export function challenge(player: Player, uid: number): void {
  const rival = chosen(player, uid);
  if (!rival) return;
  // Whoever goes for the next one has left the last one.
  endDuel(player, false);
  const own = duelist(player);
  own.tries--;
  own.fight = { uid, from: player.game.clock.second() };
  tellArena(player);
  const news: ArenaNews = { copy: mirrorOf(rival, player) };
  player.send(Tell.message31059, news);
}

/** Whoever may spare himself the fights beats those at once who are no stronger. */
export function sweep(player: Player, uid: number): void {
  const rival = chosen(player, uid);
  if (!rival) return;
  const maySweep = hasSilverCard(player) || role(player).vipGrade >= SWEEP_VIP;
  const hasWon = maySweep && rival.power <= attributesOf(player).cap;
  const news: ArenaNews = { sweep: hasWon ? { uid } : {} };
  player.send(Tell.message31059, news);
  if (!hasWon) return;
  duelist(player).tries--;
  win(player, uid, true);
}

/** Each fight ends once. */
export function endDuel(player: Player, hasWon: boolean): void {
  const own = duelist(player);
  const { uid, from } = own.fight;
  const rival = personOf(player, uid)?.power ?? 0;
  if (!uid || !canHaveEnded(player, { from, rival }, hasWon)) return;
  own.fight = { uid: 0, from: 0 };
  if (hasWon) win(player, uid, false);
  else give(player, amountsOf(TemplateManager.getPreviewByKey(fightPreview(false))));
}

/** A page that was lost in the middle of a duel never told its end. Whoever comes back to the arena has lost that one. */
export function endForsakenDuel(player: Player): void {
  const { uid, from } = duelist(player).fight;
  if (!isForsaken(player, { from })) return;
  endDuel(player, false);
  if (uid && !duelist(player).fight.uid) player.notice('fight_over_meanwhile');
}

function win(player: Player, uid: number, show: boolean): void {
  const order = orderOf(player.realm);
  const place = placeOf(player);
  const to = order.indexOf(uid);
  duelist(player).wins++;
  if (to >= 0 && (!place || to < place - 1)) {
    if (place) order.splice(place - 1, 1);
    order.splice(to, 0, player.id);
    const beaten = player.game.players.get(uid);
    if (beaten) {
      duelist(beaten).beatenBy = player.id;
      tellBeaten(beaten);
    }
    tellMoved(player, order.slice(to + 1, place || undefined));
  }
  give(player, amountsOf(TemplateManager.getPreviewByKey(fightPreview(true))), { show });
  findRivals(player);
}

/** Tells a player who has beaten him last, at once or when he comes back. */
function tellBeaten(player: Player): void {
  const own = duelist(player);
  if (!own.beatenBy || !player.session) return;
  leaveWord(player, 'arena_beaten', personOf(player, own.beatenBy)?.name ?? '', placeOf(player));
  own.beatenBy = 0;
}

/** Whoever stood between the two places has moved back by one. */
function tellMoved({ game, realm }: Player, moved: readonly number[]): void {
  const those = new Set(moved);
  for (const one of game.players.online(realm.id)) if (those.has(one.id)) tellArena(one);
}

export function buyChallenge(player: Player): void {
  refillTries(player);
  const own = duelist(player);
  const price = { tid: StaticData.TID_JADE_ID, count: numberOf(ConfigConst.ARENA_BUY_CONSUME) };
  if (own.tries >= mostTries(player)) player.notice('arena7');
  else if (own.bought >= numberOf(ConfigConst.ARENA_BUY_COUNT)) player.notice('arena8');
  else if (!pay(player, price)) player.notice('moneyType6');
  else {
    own.tries++;
    own.bought++;
  }
  tellArena(player);
}

/** Pays for the place. In the night somebody stronger from behind may take it. */
export function endArenaDay(player: Player): void {
  const place = placeOf(player);
  duelist(player).bought = 0;
  if (!place) return;
  const prize = TemplateManager.getPreviewByTypeId(PLACE_BOX, firstOfBand(place));
  const title = place === 1 ? `|${scrollOf(StaticData.APPELL_ARENA)},1` : '';
  if (prize) sendMail(player, { ...Letter.place, params: [place], goods: prize + title });
  const order = orderOf(player.realm);
  const follower = order[place] ? personOf(player, order[place]) : undefined;
  if (follower?.madeUp && follower.power > attributesOf(player).cap)
    order.splice(place - 1, 2, follower.id, player.id);
}

export function arenaRanking(player: Player): Ranking {
  const list = orderOf(player.realm)
    .slice(0, SHOWN)
    .flatMap((id, index): RankVO | [] => {
      const person = personOf(player, id);
      if (!person) return [];
      const { uid, rank, cap, ...seat } = rivalOf(person, index + 1);
      return { ...seat, uid, rank, vip: person.vip, score: cap };
    });
  return { list, place: placeOf(player), score: attributesOf(player).cap };
}
