import { personOf } from '#core/chat/sample/people';
import type { Ranking } from '#core/ranks/world';
import { Incoming } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { refill } from '#core/time/refill';
import { contest } from '#server/core/contest';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { familiesOf, familyOf } from '../../../family/state/sample/families.ts';
import { PLACES, tower } from '../rules.ts';
import { leagueLetter, leaguePrize, lifeOn, PRIZED_LEAGUES, placeLetter, playerPrize } from '../sample.ts';

const Tell = Incoming.WulinLeagueMsgProxy;

/** The tower is climbed anew each week. */
export const WINDOW = 'league_tower';
export const WEEK = 7;

/** Weeks whose towers are remembered. */
const KEPT = 8;

/** So many storeys do made-up players climb in a week. */
const FOLK_STOREYS = 20;
/** How much of a boss they take before it falls. */
const WOUNDS = 0.6;
const CLIMBERS = 12;
/** What the best of them comes to in a week. A whole boss counts a thousand. */
const BEST_SCORE = 9000;
/** All of them count for their leagues. */
const RANKED = 50;

interface Tower {
  storey: number;
  /** How much of its boss is left, from 1 down to 0. */
  left: number;
  /** Who has beaten the bosses, the latest first. */
  firsts: { uid: number; storey: number }[];
}

const towers = slice('league_towers', () => ({ all: {} as Record<string, Tower> }));

export const climber = slice('league_climb', () => ({
  /** The week that it belongs to, by its end. */
  end: 0,
  /** The last storey that is finished. */
  storey: 0,
  tries: tower.tries,
  since: 0,
  bought: 0,
  /** The last week for which the share of the player's league was paid. */
  paid: 0,
}));

export const race = contest({
  name: WINDOW,
  book: { name: WINDOW, isRunning: () => true, options: {} },
  rivals: ({ strength }, share) => BEST_SCORE * strength ** 2 * share,
  places: RANKED,
  prize: (place) => (place <= PLACES ? playerPrize(place) : undefined),
  letter: placeLetter,
});

export const weekOf = (player: Player) => player.game.calendar.run(WINDOW, player.opened);

/** The week before, whose best hold the seats. */
export function lastWeek(player: Player) {
  const { start, end } = weekOf(player);
  return { start: start - WEEK * DAY_SECONDS, end: end - WEEK * DAY_SECONDS };
}

/** The tower as it stands now: others have climbed on. */
export function towerOf(player: Player): Tower {
  const { start, end } = weekOf(player);
  const { all } = towers(player.realm);
  // Those of the last weeks stay for players who haven't been there to claim what they reached.
  for (const old of Object.keys(all)) if (Number(old) < start - KEPT * WEEK * DAY_SECONDS) delete all[old];
  all[end] ??= { storey: 1, left: 1, firsts: [] };
  const own = all[end];
  const climbed = 1 + (FOLK_STOREYS * (player.game.clock.second() - start)) / (end - start);
  const folk = madeUpPlayers(player.realm, CLIMBERS);
  while (own.storey < Math.floor(climbed)) fall(own, folk[(own.storey * 5) % CLIMBERS].id);
  if (own.storey === Math.floor(climbed)) own.left = Math.min(own.left, 1 - WOUNDS * (climbed % 1));
  return own;
}

/** The boss falls, and the next one waits a storey higher. */
export function fall(own: Tower, by: number): void {
  own.firsts.unshift({ uid: by, storey: own.storey });
  own.storey++;
  own.left = 1;
}

/** How far the player is in this week's tower. */
export function climbOf(player: Player) {
  const own = climber(player);
  const { end } = weekOf(player);
  if (own.end !== end) Object.assign(own, { end, storey: 0 });
  const { tries: count, since } = own;
  const now = refill({ count, most: tower.tries, since, period: tower.period }, player.game.clock.second());
  Object.assign(own, { tries: now.count, since: now.since });
  return { own, left: now.left };
}

/** The boss whom the player may challenge stands one storey above the last one that he has finished. */
export const mayFight = (player: Player): boolean => {
  const { storey } = climbOf(player).own;
  return storey < tower.storeys && towerOf(player).storey === storey + 1;
};
export const mayClaim = (player: Player): boolean => {
  const { storey } = climbOf(player).own;
  return storey < tower.storeys && towerOf(player).storey > storey + 1;
};

export function tellTower(player: Player): void {
  const { own, left } = climbOf(player);
  const { storey, left: life } = towerOf(player);
  const [first] = race.ranking(player).list;
  const holder = first && personOf(player, Number(first.uid));
  player.send(Tell.wushenTowerInfo, {
    et: weekOf(player).end,
    storey,
    my_storey: own.storey,
    num: own.tries,
    today_buy_num: own.bought,
    reply_time: left && player.game.clock.second() + left,
    boss_hp: life < 1 ? Math.ceil(life * lifeOn(storey)) : -1,
    ws_user: holder
      ? {
          user_id: holder.id,
          name: holder.name,
          sex: holder.sex,
          fc: holder.power,
          head: holder.card.head,
          usehf: holder.card.hfrm,
          score: first.score,
          storey: storey - 1,
        }
      : { user_id: 0 },
  });
}

export const tellTowerToAll = (player: Player): void =>
  player.game.players.online(player.realm.id).forEach(tellTower);

/** Leagues by what their members have gathered in the tower. */
export function leagueRanking(player: Player, run = weekOf(player)): Ranking {
  const { list: climbers } = race.ranking(player, run);
  const list = Object.values(familiesOf(player.realm))
    .map(({ id, name, offices }) => ({
      uid: id,
      name,
      rank: 0,
      score: climbers.reduce((sum, { uid, score }) => sum + (uid in offices ? score : 0), 0),
    }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((league, index) => ({ ...league, rank: index + 1 }));
  const own = list.find(({ uid }) => uid === familyOf(player)?.id);
  return { list, place: own?.rank ?? 0, score: own?.score ?? 0 };
}

/** Who has beaten which boss. */
export function records(player: Player): Ranking {
  const list = towerOf(player).firsts.map(({ uid, storey }, index) => ({
    uid,
    name: personOf(player, uid)?.name ?? '',
    rank: index + 1,
    score: storey,
  }));
  return { list, place: 0, score: climbOf(player).own.storey };
}

/** Pays for the week that is over: the player's own place, and the share of his league. */
export function settle(player: Player): void {
  race.settle(player);
  const own = climber(player);
  const last = lastWeek(player);
  if (own.paid >= last.end) return;
  own.paid = last.end;
  // Only who has fought has a share.
  if (!race.ranking(player, last).score) return;
  const { place } = leagueRanking(player, last);
  if (!place || place > PRIZED_LEAGUES) return;
  const { title, text } = leagueLetter;
  sendMail(player, { title: String(title), text: String(text), params: [place], goods: leaguePrize(place) });
}
