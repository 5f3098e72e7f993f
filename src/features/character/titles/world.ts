/*
 * Keeps the titles of each player on the server, as grades and ends by title id. Titles come by
 * goods, by goals or by lendTitle, and those with an end leave once it is reached, at login or at
 * the check made each minute for players online. A change is written to the slice first; then the
 * client is told the states of the titles concerned and, where the sum may have changed, its
 * attributes.
 */
import { addAttributes } from '#core/growth/attributes';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Deed } from '#server/core/deed';
import { heads, looks, role, tellAttributes } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { TAKE_OFF, WEAR } from './operations.ts';
import { type Goal, titles, titleTrail } from './sample.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Whether a title that runs out is still earned: then it lasts on. */
    keepsTitle?: (player: Player, title: number) => boolean;
  }
}

/** Title goods by the first digits of their ids. */
const TITLE_GOODS = 5009;
const DAY = 86_400;
const MINUTE = 60_000;

const own = slice('titles', () => ({
  grades: {} as Record<string, number>,
  /** The second at which a title is lost. */
  ends: {} as Record<string, number>,
}));

/** The way to looks that ends with so many titles. */
const BY_TITLES = 5;

/**
 * The chapter a player is in doesn't count as reached: in chapter 6 this gives 5.
 */
const reached: Record<Goal[0], (player: Player) => number> = {
  chapter: (player) => role(player).chapter - 1,
  vip: (player) => role(player).vipGrade,
};

/**
 * Each grade counts in full: Tea Taster at grade 2 adds twice its p1 of 64 to cap, so 128, and its
 * attributes two times. Titles without an attribute row are passed over.
 */
function attributes(player: Player): Record<string, number> {
  const sum: Record<string, number> = { cap: 0 };
  for (const [title, grade] of Object.entries(own(player).grades)) {
    const given = templates.attrtemp?.[templates.appelltemp?.[title]?.attrid ?? 0];
    if (!given) continue;
    sum.cap += (given.p1 ?? 0) * grade;
    for (let times = 0; times < grade; times++) addAttributes(sum, given);
  }
  return sum;
}

/**
 * The ids have to be numbers, as includes compares strictly. A title that isn't held is sent with
 * isact, date and grade 0, which is how the client learns of a loss. The cap is that of all titles
 * held together.
 */
function tell(player: Player, changed: readonly number[]): void {
  const { grades, ends } = own(player);
  const states = titles
    .filter(({ tid }) => changed.includes(tid))
    .map(({ tid, goal }) => [
      tid,
      {
        value: goal ? reached[goal[0]](player) : 0,
        isact: grades[tid] ? 1 : 0,
        date: ends[tid] ?? 0,
        grade: grades[tid] ?? 0,
      },
    ]);
  player.send(Incoming.AppellMsgProxy.appellInfoUpdate, {
    cap: attributes(player).cap,
    ...Object.fromEntries(states),
  });
}

/** How far the players were when their clients last heard of it. */
const told = new WeakMap<Player, string>();
const progressOf = (player: Player) =>
  Object.values(reached)
    .map((far) => far(player))
    .join();

/** Titles for what the player has reached meanwhile. Their progress is told in any case. */
function catchUp(player: Player): void {
  told.set(player, progressOf(player));
  const { grades } = own(player);
  const due = titles.filter(({ tid, goal }) => goal && !grades[tid] && reached[goal[0]](player) >= goal[1]);
  for (const { tid } of due) grades[tid] = 1;
  tell(
    player,
    titles.filter(({ goal }) => goal).map(({ tid }) => tid),
  );
  if (due.length) tellAttributes(player);
}

/**
 * Title 0 stands for wearing none; grades has no such entry, so the grade falls back to 1.
 */
function wear(player: Player, title: number): void {
  // The figure changes with the looks, and reads the grade then.
  role.change(player, { apgrade: own(player).grades[title] ?? 1 });
  looks.change(player, { apid: title });
}

/** Gives a title that has to be earned again and again. */
export function lendTitle(player: Player, title: number): void {
  const { grades, ends } = own(player);
  const isNew = !grades[title];
  const days = titles.find(({ tid }) => tid === title)?.days ?? 1;
  grades[title] = 1;
  // Lending again starts the term anew from now; it doesn't add to what is left, as using goods
  // does.
  ends[title] = player.game.clock.second() + days * DAY;
  tell(player, [title]);
  if (isNew) tellAttributes(player);
}

function dropExpired(player: Player): void {
  const now = player.game.clock.second();
  const lent = own.seen(player).ends;
  const over = Object.keys(lent).filter((title) => lent[title] <= now);
  if (!over.length) return;
  const keeps = player.game.contributions('keepsTitle');
  const isKept = (title: string) => keeps.some((keep) => keep(player, Number(title)));
  const gone: string[] = [];
  // A title that is still earned is lent for another term. The others are gathered and removed
  // together, so the client is told of them once.
  for (const title of over) {
    if (isKept(title)) lendTitle(player, Number(title));
    else gone.push(title);
  }
  if (!gone.length) return;
  const { grades, ends } = own(player);
  for (const title of gone) {
    delete grades[title];
    delete ends[title];
    if (looks(player).apid === Number(title)) wear(player, 0);
  }
  tell(player, gone.map(Number));
  tellAttributes(player);
}

export default defineWorld({
  requests: {
    // A player can wear only a title he holds, and take off only the one he wears; any other
    // request changes nothing.
    [Outgoing.AppellMsgProxy.sendAppellAct]: (player, op, title) => {
      const chosen = whole(title, 1);
      if (op === WEAR && own(player).grades[chosen]) wear(player, chosen);
      else if (op === TAKE_OFF && looks(player).apid === chosen) wear(player, 0);
    },
  },
  /** The first one gives the title, further ones raise it. */
  uses: {
    // Nothing is written before the checks, so a refused use changes no grade. With a term, every
    // scroll adds its days to the old end, or to now if there is none: two scrolls of a new
    // seven-day title, used together, give 14 days and grade 2.
    [TITLE_GOODS]: (player, { template, count }) => {
      const title = titles.find(({ tid }) => tid === Number(template.p1));
      const { grades, ends } = own(player);
      const grade = (title && grades[title.tid]) ?? 0;
      if (!title || grade + count > MaxLevel.BIG_APPELL_MAX_LEVEL) return false;
      grades[title.tid] = grade + count;
      if (title.days) {
        const from = ends[title.tid] ?? player.game.clock.second();
        ends[title.tid] = from + count * title.days * DAY;
      }
      if (looks(player).apid === title.tid) wear(player, title.tid);
      tell(player, [title.tid]);
      tellAttributes(player);
      return true;
    },
  },
  login: {
    // Expired titles go first, then the goals are checked, and only then is the client told about
    // every title. catchUp also fills told, without which the deeds handler does nothing.
    counters: (player) => {
      dropExpired(player);
      catchUp(player);
      tell(
        player,
        titles.map(({ tid }) => tid),
      );
    },
  },
  setup: (game) => {
    game.clock.every(MINUTE, () => game.players.online().forEach(dropExpired));
  },
  attributes,
  lookWays: { [BY_TITLES]: (player) => Object.keys(own.seen(player).grades).length },
  experience: (player) =>
    titles.reduce((sum, { tid, lessons = 0 }) => sum + (own(player).grades[tid] ? lessons : 0), 0),
  journeyCards: {
    collection7: (player) => {
      const { head, frame, chatBubble } = heads(player);
      const [titles, ...looks] = [own(player).grades, head, frame, chatBubble].map(
        (owned) => Object.keys(owned).length,
      );
      return { appell: titles, head: looks[0], hfarme: looks[1], chat_bubble: looks[2] };
    },
  },
  // Goals are looked at again only if a figure has moved since the client last heard of it;
  // otherwise the deed causes no message here.
  deeds: (player, kind) => {
    if (kind !== Deed.RISE && kind !== Deed.CHARGE) return;
    if (told.has(player) && told.get(player) !== progressOf(player)) catchUp(player);
  },
  drops: risingDrops(titleTrail, { boss: 9 }),
});
