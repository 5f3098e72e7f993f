/*
 * Keeps the server's side of the devils: who may fight or seal one, what it brings and how far
 * each player has come. Two tracks share the same steps behind one interface; the first stores its
 * counts in a slice of its own, the second in the state of a recurring activity. A devil falls
 * either in a room on its map or from afar by VIP grade, and both ways end in seal, which calls
 * the track's tried. The number sealed is also the index of the next devil, so spoils have to be
 * worked out before that number rises.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { usedToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { vipOf } from '../core/strength.ts';
import { devils } from './activity.ts';
import { DEVIL_MAP, GROUP, TRIES, UNLIMITED } from './rules.ts';
import { madeFor, opens } from './sample.ts';

/** Days for which more than usual drops from the devils of a group. */
const RUSH = 10;
const EVERY = 14;

const own = slice('devils', () => ({ sealed: 0, used: 0 }));

const book = activityBook(devils, {
  name: 'devils',
  describe: 'devil_again',
  runs: { days: 7, every: EVERY, first: 5 },
  bags: [],
  own: (player) => ({ p1: phaseOf(player) }),
});

/** Every other time the other seven break out. */
function phaseOf(player: Player): number {
  // Runs are counted in blocks of 14 days since the opening: days 0 to 13 give phase 1, days 14 to
  // 27 phase 2, and day 28 phase 1 again.
  const run = Math.floor((player.game.clock.second() - player.opened) / DAY_SECONDS / EVERY);
  return 1 + (run % 2);
}

/** A row of devils, as the server keeps it. */
interface Track {
  bosses: (player: Player) => BossTemp[];
  sealed: (player: Player) => number;
  used: (player: Player) => number;
  isOpen: (player: Player) => boolean;
  spoils: (player: Player, index: number) => readonly (string | undefined)[];
  tried: (player: Player, won: boolean, tries?: number) => void;
}

const preview = (key: string) => TemplateManager.getPreviewByKey(key);

/**
 * Each finished group moves the end by 10 days, always counted from the opening: with 0 to 6
 * sealed it is day 10, with 7 to 13 day 20.
 */
const rushEnd = (player: Player) =>
  player.opened + DAY_SECONDS * RUSH * (1 + Math.trunc(own(player).sealed / GROUP));

const first: Track = {
  // The order of these values is the order of the fights, because the sealed count indexes them.
  bosses: () => Object.values(templates.subduebosstemp ?? {}),
  sealed: (player) => own(player).sealed,
  used: (player) => own(player).used,
  isOpen: (player) => role(player).chapter >= opens,
  spoils: (player, index) => [
    preview(`623_${index + 1}`),
    rushEnd(player) > player.game.clock.second() ? preview(`624_${1 + Math.trunc(index / GROUP)}`) : '',
  ],
  tried: (player, won, tries = 1) => {
    own(player).used += tries;
    if (won) own(player).sealed++;
    // Comes last, so that the message carries the counts just changed.
    tell(player);
  },
};

const second: Track = {
  bosses: (player) => {
    const phase = phaseOf(player);
    // Phase 2 takes entries 7 to 13. The sealed count starts within this slice, so spoils adds the
    // same offset: index 0 in phase 2 reads 633_8.
    return Object.values(templates.newsubduebosstemp ?? {}).slice(GROUP * (phase - 1), GROUP * phase);
  },
  sealed: (player) => book.state(player).act.p1 ?? 0,
  used: (player) => book.state(player).act.p2 ?? 0,
  isOpen: (player) => book.isRunning(player) && role(player).chapter >= opens,
  spoils: (player, index) => {
    const phase = phaseOf(player);
    return [preview(`633_${index + 1 + GROUP * (phase - 1)}`), preview(`634_${phase}`)];
  },
  tried: (player, won, tries = 1) => {
    // What is won after the end doesn't count for the next time.
    if (!book.isRunning(player)) return;
    book.change(player, ({ act }) => {
      act.p2 = (act.p2 ?? 0) + tries;
      if (won) act.p1 = (act.p1 ?? 0) + 1;
    });
  },
};

function tell(player: Player): void {
  const { sealed, used } = own(player);
  player.send(Incoming.FuDevilMsgProxy.fuDevilReturn, {
    chapter: sealed,
    left: Math.max(0, TRIES - used),
    drop: rushEnd(player),
  });
}

/**
 * Undefined once all devils of the track are sealed, as the count then points past the end.
 */
const currentOf = (player: Player, track: Track): BossTemp | undefined =>
  track.bosses(player)[track.sealed(player)];

function refusalOf(player: Player, track: Track): TextKey | undefined {
  // Comes before the count of tries, so a finished or closed track gives the same answer whatever
  // the player has used.
  if (!track.isOpen(player) || !currentOf(player, track)) return 'public035';
  return track.used(player) < TRIES || role(player).vipGrade >= UNLIMITED ? undefined : 'boss4';
}

const spoilsOf = (player: Player, track: Track): Amount[] =>
  amountsOf(track.spoils(player, track.sealed(player)).flatMap((goods) => amountsOf(goods ?? '')));

function seal(player: Player, track: Track, tries?: number): void {
  deed(player, Deed.BOSS);
  // Without tries the value passed is undefined, and the default of 1 in tried applies.
  track.tried(player, true, tries);
}

function sealFromAfar(player: Player, track: Track, chapter: number): void {
  // Inside a room nothing is sealed from afar; otherwise the next devil could change in the middle
  // of a fight. A missing boss always has a refusal too, so the grade check below never meets one.
  const refusal = roomOf(player) ? '35' : refusalOf(player, track);
  const boss = currentOf(player, track);
  if (refusal) player.notice(refusal);
  else if (role(player).vipGrade < vipOf(boss)) player.notice('507', vipOf(boss));
  else if (chapter === track.sealed(player) + 1) {
    give(player, spoilsOf(player, track));
    seal(player, track);
  }
}

/** The track whose next devil waits on a map. */
const trackAt = (player: Player, mapId: number): Track | undefined =>
  [first, second].find((track) => currentOf(player, track)?.mapid === mapId);

/** Whom each player fights: the event may be over, and its devils gone, before he has won. */
const fights = new WeakMap<Player, { track: Track; spoils: Amount[] }>();

export default defineWorld({
  activities: [book],
  login: { counters: tell },
  newDay: (player) => {
    // Only the tries begin anew; what is sealed stays. The reset precedes tell, so the client
    // hears of a full day.
    own(player).used = 0;
    tell(player);
    if (book.isShown(player))
      book.change(player, ({ act }) => {
        act.p2 = 0;
      });
  },

  requests: {
    [Outgoing.FuDevilMsgProxy.fuDevilSend]: (player, chapter) =>
      sealFromAfar(player, first, whole(chapter, 1)),
  },
  /** Bags of activities have far greater numbers. */
  operation: (player, none, chapter, zero) => {
    const isMeant =
      (none ?? null) === null && zero === 0 && typeof chapter === 'number' && chapter > 0 && chapter <= GROUP;
    if (isMeant) sealFromAfar(player, second, chapter);
    // A request of this shape counts as handled even when the sealing itself was refused.
    return isMeant;
  },

  rooms: {
    [DEVIL_MAP]: {
      refusal: (player, { mapId }) => {
        const track = trackAt(player, mapId);
        // Only the map of a track's next devil finds a track, so devils already sealed or further
        // on can't be entered.
        return track ? refusalOf(player, track) : '214';
      },
      came: (player, { mapId }) => {
        const track = trackAt(player, mapId)!;
        // Track and spoils are fixed on arrival. The handlers for winning and losing read them
        // from here and don't search by map again, which would fail once the event has closed.
        fights.set(player, { track, spoils: spoilsOf(player, track) });
      },
      foes: (player, { mapId }) => [foeOf(currentOf(player, trackAt(player, mapId)!)!, madeFor(mapId))],
      reward: (player) => fights.get(player)!.spoils,
      won: (player, _map, run) => seal(player, fights.get(player)!.track, usedToday(player, run)),
      // A defeat costs tries as well, but leaves the sealed count alone.
      lost: (player, _map, run) => fights.get(player)!.track.tried(player, false, usedToday(player, run)),
    },
  },

  /** `devils:5`: so many sealed. */
  starts: {
    devils: (player, count) => {
      own(player).sealed = whole(Number(count), 0, 2 * GROUP);
    },
  },
});
