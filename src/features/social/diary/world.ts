/*
 * Keeps one diary for each realm and answers requests to read, to write and to claim gifts.
 * Reading and writing both begin with `writeForOthers`, which adds the day's lines of made-up
 * players if they are still due. An entry then goes through the checks in `write`, onto the
 * realm's page, and into the activity's book if it is the player's first that day. Pages are
 * shared by the realm, while blocked writers are filtered out for each reader.
 */
import { company } from '#core/chat/sample/people';
import { isBlocked } from '#core/chat/world';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { role } from '#server/core/records';
import { saidTo } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import type { Realm } from '#server/Realm';
import { text } from '#server/values';
import { diary } from './activity.ts';
import { DiaryCode, type DiaryLine, LONGEST_ENTRY } from './protocol.ts';
import { ENTRIES } from './sample/entries.ts';

const { DiaryMsgProxy: Ask } = Outgoing;
const { DiaryMsgProxy: Tell } = Incoming;
const { TID_JADE_ID: JADE, TID_GOODS_2 } = StaticData;

const WEEK = 7;
const KEPT = 40;
/** Lines that made-up players write on the first day, and on each later one. */
const [AT_FIRST, A_DAY] = [9, 3];

/** The lines of a realm, the latest first, and the day on which made-up players wrote last. */
const pages = slice('diary', () => ({ day: 0, lines: [] as (DiaryLine & { uid: number })[] }));
/** The last day on which the player wrote something. */
const own = slice('diaryOwn', () => ({ day: 0 }));
const mayWrite = pace<Player>(5, 60_000);

const book: ActivityBook = activityBook(diary, {
  runs: { days: WEEK, every: WEEK },
  describe: 'diary_title',
  backbanner: 'notebook',
  bags: [
    { need: 1, goods: '500100001,1' },
    { need: 2, goods: `${TID_GOODS_2},5` },
    { need: 4, goods: `500100002,1|${JADE},20` },
    { need: 6, goods: `500100004,1|${JADE},50` },
  ],
  claim: (claim) => {
    const { player, bag, place } = claim;
    // A fetched gift is refused before the days are looked at, so a second claim is answered with
    // CLAIMED.
    const { act, taken } = book.state(player);
    if (taken[place]) answer(player, DiaryCode.CLAIMED);
    else if ((act.p1 ?? 0) < (bag.need ?? 0)) answer(player, DiaryCode.NOT_REACHED);
    else book.take({ ...claim, count: 1 });
  },
});

/**
 * `tellDiary` is handed over while the module loads, which works above its declaration because
 * functions are hoisted. `answer` is a constant and can only be called later.
 */
export default defineWorld({
  activities: [book],
  requests: {
    [Ask.sendDiaryList]: tellDiary,
    // Trimming comes last, so an entry of nothing but blanks ends up empty and is dropped by
    // `write` without an answer.
    [Ask.sendFriendListReq]: (player, _1, _2, _3, words) => write(player, text(words, LONGEST_ENTRY).trim()),
  },
  /** Whoever starts further on has written yesterday, and a gift waits. */
  grown: (player) => book.earn(player, 1),
});

const answer = (player: Player, code: number) => player.send(Tell.diaryResult, { code });

function write(player: Player, words: string): void {
  if (!words) return;
  const { realm, game, day } = player;
  // The pace is asked last, so entries refused for the first two reasons never reach it.
  if (role(player).isforb) player.notice('chat_silenced');
  else if (!book.isRunning(player)) player.notice('public035');
  else if (!mayWrite(player, game.clock.now())) answer(player, DiaryCode.LATER);
  else {
    // The others go first. Otherwise their lines for today would later land above this one, though
    // it was written before.
    writeForOthers(realm);
    add(realm, { uid: player.id, n: player.name, s: words });
    // The old day must be compared before it is overwritten below. A second entry on the same day
    // is kept, but earns nothing.
    if (own(player).day !== day) book.earn(player, 1);
    own(player).day = day;
    answer(player, DiaryCode.DONE);
  }
}

/**
 * The newest line goes to the front and the list is cut to 40, so a 41st pushes out the oldest.
 */
function add(realm: Realm, line: DiaryLine & { uid: number }): void {
  const { lines } = pages(realm);
  lines.unshift(line);
  lines.splice(KEPT);
}

/** What somebody writes whom the player has blocked is not for his eyes. */
function tellDiary(player: Player): void {
  writeForOthers(player.realm);
  // Filtering makes a new list; the realm's page keeps the line for everybody else.
  const lines = pages(player.realm).lines.filter(({ uid }) => !isBlocked(player, uid));
  player.send(
    Tell.diaryList,
    lines.map(({ uid, n, s }) => ({ n, s: saidTo(player, uid, s) })),
  );
}

function writeForOthers(realm: Realm): void {
  const today = realm.game.clock.today();
  const page = pages(realm);
  if (page.day === today) return;
  // Day 0 means that nobody has written yet, which gives nine lines. Later days give three, and
  // days on which nobody looked are not made up for.
  const most = page.day ? A_DAY : AT_FIRST;
  page.day = today;
  // The seed is made of day and realm, so the same company gives the same picks.
  const rolls = seededRandom(today + realm.id);
  // Copies, because the loop takes out whatever it picks, so that no person or entry comes twice
  // in a day. Both need at least nine for the first day.
  const [people, entries] = [[...company(realm)], [...ENTRIES]];
  for (let count = 0; count < most; count++) {
    const [{ id: uid, name: n }] = people.splice(rolls.index(people.length), 1);
    const [s] = entries.splice(rolls.index(entries.length), 1);
    add(realm, { uid, n, s });
  }
}
