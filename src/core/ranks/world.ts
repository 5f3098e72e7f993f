import { robeOf } from '#content/looks';
import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { cards, heads, lastPowerOf, looks, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { looking } from '#server/Keeper';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { text, whole } from '#server/values';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { RankType } from '../tables/RankType.ts';
import { StaticData } from '../tables/StaticData.ts';
import { CHAPTERS } from '../tasks/sample/chapters.ts';
import type { RankVO } from './records.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Rankings by their keys, with what counts in each. */
    ranks?: Record<string, (player: Player) => number>;
    /** Rankings in which made-up players stand, too, with what one of a strength has on a day of the server. */
    rivals?: Record<string, (strength: number, day: number, asker: Player) => number>;
    /** Rankings that their feature keeps itself. */
    rankings?: Record<string, (player: Player) => Ranking>;
    /** Rankings that come by a message of their own, a page at a time. */
    rankPages?: Record<string, (player: Player, page: number) => void>;
    /** Runs when a player looks at a ranking and stands first there. */
    leads?: (player: Player, type: string) => void;
  }
}

const { RankMsgProxy: Ask, TaskMsgProxy: AskTask } = Outgoing;
const { RankMsgProxy: Tell, TaskMsgProxy: TellTask } = Incoming;

const PLACES = 50;
const CHAPTER_PLACES = 20;
const RIVALS = 24;
const QUALITIES = 7;
/** Heads and their frames that made-up players choose from. */
const HEADS = 6;
const FRAMES = 4;
/** The VIP grade that brings the first title. */
const FIRST_TITLE = 4;
const PETS = ['fox', 'crane', 'panda', 'deer', 'tiger'];
/** The made-up player with this index has left the realm: his place in the rankings stays vacant. */
const LEFT = 6;

type Seat = Omit<RankVO, 'rank' | 'score'>;

interface Entrant {
  /** Nobody, where a made-up player has left. */
  who?: Player | MadeUpPlayer;
  score: number;
}

export interface Ranking {
  /** First place first. A vacant place is left out. */
  list: RankVO[];
  place: number;
  score: number;
  /** What all have together, also those who are too many for the list. */
  sum?: number;
  /** The activity whose ranking it is, where several share a key or clients tell its runs apart. */
  aid?: number;
}

export default defineWorld({
  ranks: {
    [RankType.cap]: lastPowerOf,
    [RankType.grade]: (player) => role(player).grade,
    [RankType.rank_main_chapter]: (player) => Math.min(role(player).chapter, CHAPTERS),
  },

  rivals: {
    [RankType.rank_main_chapter]: chapterOfRival,
  },

  requests: {
    [Ask.getRankList]: (player, type) => tellPage(player, text(type, 50), 1),
    [Ask.sendRankList]: (player, type, page) => tellPage(player, text(type, 50), page),
    [Ask.sendTreasureHeavenRank]: (player) => tellRanking(player, RankType.treasure_heaven_rank),
    [AskTask.getRankList]: tellChapters,
    [Ask.sendGeneralRank]: (player, _1, _2, _3, type) => tellGeneral(player, text(type, 50)),
    [Ask.sendGeneralRankSoringTwo]: (player, activity, type) =>
      tellGeneral(player, text(type, 50), whole(Number(activity))),
  },
});

/** How far made-up players have come on a day of the server. */
export function chapterOfRival(strength: number, day: number): number {
  return Math.min(Math.ceil((20 + 30 * Math.sqrt(day)) * strength ** 2), CHAPTERS);
}

/** A ranking to look at, such as the best of the last round: whoever asks has no place in it. */
export const withoutAsker = (list: RankVO[] = []): Ranking => ({ list, place: 0, score: 0 });

/** A ranking that nobody keeps yet has made-up players alone, or nobody. */
export function rankingOf(player: Player, type: string): Ranking {
  const { game } = player;
  const kept = game.contributions('rankings').find((rankings) => Object.hasOwn(rankings, type));
  if (kept) return kept[type](player);
  const scoreOf = game.contributions('ranks').find((ranks) => Object.hasOwn(ranks, type))?.[type];
  const rivals = game.contributions('rivals').find((rivals) => Object.hasOwn(rivals, type))?.[type];
  // Names come from outside: one that nobody knows costs nothing.
  if (!scoreOf && !rivals) return withoutAsker();
  return rankPlayers(
    player,
    type,
    scoreOf ?? (() => 0),
    rivals && (({ strength }) => rivals(strength, player.day, player)),
  );
}

/** Ranks the roles of a realm by a score, and the made-up players with them. Whoever has none has no place. */
export function rankPlayers(
  player: Player,
  type: string,
  scoreOf: (player: Player) => number,
  scoreOfRival?: (rival: MadeUpPlayer) => number,
): Ranking {
  const score = looking(() => scoreOf(player));
  const own = score > 0 ? [{ who: player, score }] : [];
  const { sorted: roles, of, sum } = rolesOf(player.realm, type, scoreOf);
  const rivals = rivalsOf(player.realm, scoreOfRival).filter((rival) => rival.score > 0);
  // The list shows only the best. The kept scores may hold an older one of the asker, which `own` replaces.
  const before = of.get(player);
  const best = roles
    .slice(0, PLACES + 1)
    .filter((role) => role !== before)
    .map(({ who, score }) => ({ who, score }));
  const ahead = countAhead(roles, { who: player, score }) - (before && before.score > score ? 1 : 0);
  let list: RankVO[] | undefined;
  return {
    // Put together when it is first read: many callers only want the place.
    get list() {
      list ??= listOf([...best, ...rivals, ...own], player);
      return list;
    },
    place: own.length && ahead + rivals.filter((rival) => rival.score > score).length + 1,
    score,
    sum: sum - (before?.score ?? 0) + score + sumOf(rivals.filter(({ who }) => who)),
  };
}

const sumOf = (entrants: readonly Entrant[]): number => entrants.reduce((sum, { score }) => sum + score, 0);

/**
 * Equal scores stand in the same order whoever asks, so that each place is somebody's: older roles first, and made-up
 * players, whose ids are the highest, last.
 */
const inOrder = (one: Entrant, other: Entrant): number => other.score - one.score || idOf(one) - idOf(other);
const idOf = ({ who }: Entrant): number => who?.id ?? Number.MAX_SAFE_INTEGER;

const listOf = (entrants: Entrant[], asker: Player): RankVO[] =>
  entrants
    .sort(inOrder)
    .slice(0, PLACES)
    .flatMap(({ who, score }, index) => {
      if (!who) return [];
      // The asker may have changed his dress a moment ago.
      return { ...(who === asker ? seatOf(asker) : dressOf(who)), rank: index + 1, score };
    });

/** How many of those in order stand before somebody. */
function countAhead(entrants: readonly Entrant[], own: Entrant): number {
  let [from, to] = [0, entrants.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (inOrder(entrants[middle], own) < 0) from = middle + 1;
    else to = middle;
  }
  return from;
}

/** The roles of a realm are looked through anew after so long. Whoever asks always stands where he is now. */
const FRESH_MS = 5000;
/** On each half hour all scores are reckoned anew: events begin and end then, and may reset them. */
const HALF_HOUR = 1_800_000;

interface Scored extends Entrant {
  who: Player;
  /** `player.changes` as the score was reckoned. While it stays the same, as for all who are away, the score holds. */
  changes: number;
}

interface Scores {
  until: number;
  halfHour: number;
  of: Map<Player, Scored>;
  /** Those who have any, the best first. */
  sorted: readonly Scored[];
  sum: number;
}

const lists = new WeakMap<Realm, Map<string, Scores>>();

function rolesOf(realm: Realm, type: string, scoreOf: (player: Player) => number): Scores {
  const { players, clock } = realm.game;
  const own = lists.get(realm) ?? new Map<string, Scores>();
  lists.set(realm, own);
  const now = clock.now();
  const halfHour = Math.floor(now / HALF_HOUR);
  const last = own.get(type);
  if (last && last.until > now) return last;
  const of = last?.halfHour === halfHour ? last.of : new Map<Player, Scored>();
  looking(() => {
    for (const player of players.of(realm.id)) {
      const { changes } = player;
      if (of.get(player)?.changes !== changes)
        of.set(player, { who: player, score: scoreOf(player), changes });
    }
  });
  const sorted = [...of.values()].filter(({ score }) => score > 0).sort(inOrder);
  const scores = { until: now + FRESH_MS, halfHour, of, sorted, sum: sumOf(sorted) };
  own.set(type, scores);
  return scores;
}

/** The score that a player has from this very moment on shows at once, to whoever asks. */
export function renewScore(player: Player, type: string): void {
  const scores = lists.get(player.realm)?.get(type);
  scores?.of.delete(player);
  if (scores) scores.until = 0;
}

function rivalsOf(realm: Realm, scoreOf?: (rival: MadeUpPlayer) => number): Entrant[] {
  if (!scoreOf) return [];
  return madeUpPlayers(realm, RIVALS).map((rival, index) => ({
    who: index === LEFT ? undefined : rival,
    score: scoreOf(rival),
  }));
}

const seats = new WeakMap<Player | MadeUpPlayer, { seat: Seat; changes: number }>();

/** What somebody wears, and who goes with him: looked up once until something changes. */
export function dressOf(one: Player | MadeUpPlayer): Readonly<Seat> {
  const changes = 'realm' in one ? one.changes : 0;
  const known = seats.get(one);
  if (known?.changes === changes) return known.seat;
  const seat = 'realm' in one ? seatOf(one) : seatOfRival(one);
  seats.set(one, { seat, changes });
  return seat;
}

/** The stronger, the finer the dress; neighbours don't look alike. */
function seatOfRival({ id, name, sex, vip, strength }: MadeUpPlayer): Seat {
  const quality = Math.ceil(strength * QUALITIES) - (id % 2);
  const dress = {
    b: robeOf(id, strength),
    w: 10000 + quality,
    wing: quality > 3 ? 30004 + (id % 4) : '',
  };
  const company = {
    pet: `${PETS[id % PETS.length]}_${quality}`,
    fere: `lady_${quality}`,
    fire: `flame_${quality}`,
    sword: `swordling_${quality}`,
  };
  return {
    uid: id,
    name,
    sex,
    vip,
    head: 1 + (id % HEADS),
    hfrm: Math.ceil(strength * FRAMES),
    apid: vip < FIRST_TITLE ? 0 : StaticData.APPELL_VIP_4 + vip - FIRST_TITLE - (vip % 2),
    cards: [1, 2, 3].slice(0, vip / 3),
    ...dress,
    ...company,
  };
}

const seatOf = (player: Player): Seat => looking(() => dressed(player));

function dressed(player: Player): Seat {
  const { id, name, sex } = player;
  const { currentHead, currentFrame } = heads(player);
  const { apid, b, w, wing, pet, fere, fire, treasure } = looks(player);
  const { o1, o2, o3 } = cards(player);
  return {
    uid: id,
    name,
    sex,
    vip: role(player).vipGrade,
    head: currentHead,
    hfrm: currentFrame,
    apid,
    cards: [o1, o2, o3].flatMap((owned, index) => (owned ? index + 1 : [])),
    b,
    w,
    wing,
    pet: bare(pet),
    fere: bare(fere),
    fire: bare(fire),
    sword: bare(treasure),
  };
}

/** The models of those who follow a player end with a sex, which rankings leave out. */
const bare = (model: string) => model.slice(0, -1);

function tellPage(player: Player, type: string, page: unknown): void {
  const own = player.game.contributions('rankPages').find((pages) => Object.hasOwn(pages, type));
  if (own) own[type](player, whole(page ?? 1, 0, 1000));
  else tellRanking(player, type);
}

function tellRanking(player: Player, type: string): void {
  if (type === RankType.rank_main_chapter) {
    tellChapters(player);
    return;
  }
  const { list, place, score } = rankingOf(player, type);
  player.send(Tell.rankUpdateData, { type, list, order: place, score });
  if (place === 1) for (const leads of player.game.contributions('leads')) leads(player, type);
}

function tellGeneral(player: Player, rankType: string, aid?: number): void {
  const { list, place, score, aid: own } = rankingOf(player, rankType);
  player.send(Tell.generalRankUpdate, {
    rankType,
    aid: aid ?? own,
    rank: list,
    myrank: place,
    myscore: score,
  });
}

function tellChapters(player: Player): void {
  const { list, place, score } = rankingOf(player, RankType.rank_main_chapter);
  // Here no place is left vacant.
  const best = list
    .slice(0, CHAPTER_PLACES)
    .map(({ rank: _, score, ...player }, index) => [index + 1, { ...player, chapter: score }] as const);
  const vacant = (list.at(-1)?.rank ?? 0) - list.length;
  const rank = place && (list.findIndex(({ uid }) => uid === player.id) + 1 || place - vacant);
  player.send(TellTask.taskChapterRankUpdate, { my: String(rank), ...Object.fromEntries(best) });
  player.send(TellTask.message1110, { ...seatOf(player), rank, chapter: score });
}
