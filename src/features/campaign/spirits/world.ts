/*
 * Runs the server's side of both dungeons: daily counts, teams, sweeps, purchases, and the fights
 * in their rooms. Each dungeon keeps its own counts per player, while a single TeamBook serves
 * both. A fight takes its course through roomOf: the refusal check guards the entrance, came notes
 * which prize is at stake, and won or lost uses up a try and hands the player back to the team
 * book. Map ids from the client are resolved by lairAt, which rejects those that belong to neither
 * dungeon.
 */
import type { MapData } from '#content/define';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { journey } from '#server/core/journey';
import { isOfToday, type RoomRow } from '#server/core/mapRoom';
import { maySweep } from '#server/core/rooms';
import { isCaptain, type Team, TeamBook, type TeamRefusal } from '#server/core/teamBook';
import { templates } from '#server/core/templates';
import { VictoryCards } from '#server/core/victoryCards';
import { vipPrivilege } from '#server/core/vip';
import { leaveWord } from '#server/core/word';
import { defineWorld, type Mirror, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { isKin } from '../../family/state/sample/families.ts';
import { TeamOp } from '../state/records/teams.ts';
import { darkCave, dungeons, godSpirit, revivalPrice, type SpiritRow } from './rules.ts';
import { madeFor } from './sample.ts';

const { CampaignMsgProxy: Ask } = Outgoing;
const { CampaignMsgProxy: Tell } = Incoming;

const SIZE = 3;
const CHALLENGES = 2;
const HELPS = 5;
const PURCHASES = 3;
const PRICE = 50;
const REVIVALS = 3;

/** The limits of both dungeons, by the names that the client knows them by. */
const limits = {
  helpMax: HELPS,
  ...Object.fromEntries(
    dungeons.flatMap(({ limits: { size, most, buys, price, revivals } }) => [
      [size, SIZE],
      [most, CHALLENGES],
      [buys, PURCHASES],
      [price, PRICE],
      [revivals, REVIVALS],
    ]),
  ),
};

/** A new day brings all of these back. */
const daily = () => ({
  bigAwardCount: CHALLENGES,
  helpCount: HELPS,
  buyCount: PURCHASES,
  reviveCount: REVIVALS,
});
type Counts = ReturnType<typeof daily> & { maxPassDiff: number };
/**
 * With a maxPassDiff of 0 only the first boss is open, and none can be swept.
 */
const fresh = (): Counts => ({ ...daily(), maxPassDiff: 0 });

/**
 * Keyed by the kind of team, so a request's kind leads straight to its counts. Calling a book with
 * a player reads them, and change alters them.
 */
const counts: Record<number, Mirror<Counts>> = {
  [godSpirit.kind]: mirror('godSpirit', Tell.challenge, fresh),
  [darkCave.kind]: mirror('darkCave', Tell.darkCaveChallenge, fresh),
};

const bossesOf = ({ table }: SpiritRow) => Object.values(templates[table] ?? {});

/** The boss of a map, with the dungeon that it guards. */
function lairAt(mapId: number) {
  // The index of the boss doubles as its difficulty, so the order of the templates decides what
  // has to be beaten first. Throwing here spares the callers a check for -1.
  for (const row of dungeons) {
    const index = bossesOf(row).findIndex(({ mapid }) => mapid === mapId);
    if (index >= 0) return { row, index, boss: bossesOf(row)[index], book: counts[row.kind] };
  }
  throw new BadRequest('there is no such lair');
}

const triesLeft = ({ bigAwardCount, helpCount }: Counts) => bigAwardCount + helpCount;

/**
 * With a maxPassDiff of 2, bosses 0 to 2 may be fought. Either kind of try is enough, so a player
 * without great rewards can still help.
 */
function mayFight(player: Player, mapId: number): boolean {
  const { index, book } = lairAt(mapId);
  return index <= book(player).maxPassDiff && triesLeft(book(player)) > 0;
}

/** Whether the next victory brings the great reward, or that of a helper. */
const isGreat = (player: Player, mapId: number) => lairAt(mapId).book(player).bigAwardCount > 0;

/** The same for those who fight: midnight changes nothing about it. */
const fightsForGreat = new WeakMap<Player, boolean>();

/**
 * Without the third argument, or when it is undefined, the present counts decide between the two
 * prizes. Fights pass what was noted at their beginning.
 */
function prizesFor(player: Player, mapId: number, great = isGreat(player, mapId)): Amount[] {
  const { row, index } = lairAt(mapId);
  return amountsOf(TemplateManager.getPreviewByTypeId(great ? row.prizes : row.helpPrizes, index + 1));
}

function useTry(player: Player, mapId: number): void {
  const { book } = lairAt(mapId);
  // The great rewards go first and the helps after them. A day of 2 and 5 therefore has seven
  // tries, and the helps never fall below 0.
  const { bigAwardCount, helpCount } = book(player);
  if (bigAwardCount > 0) book.change(player, { bigAwardCount: bigAwardCount - 1 });
  else book.change(player, { helpCount: Math.max(0, helpCount - 1) });
}

// Teams: one book for both, since a player has one team at most

/** Notices of the client, by the results that it knows. */
const Result = { GONE: 2, FULL: 3, STARTED: 4, CLOSED: 5, IN_TEAM: 6, LEFT: 11, ENDED: 13, REMOVED: 14 };
const REFUSALS: Partial<Record<TeamRefusal, number>> = {
  gone: Result.GONE,
  full: Result.FULL,
  started: Result.STARTED,
  closed: Result.CLOSED,
  inTeam: Result.IN_TEAM,
};
/** For the others the client has no result. */
const NOTICES: Partial<Record<TeamRefusal, TextKey>> = {
  notCaptain: 'campaign48',
  taken: 'teammsg5',
  away: 'teammsg9',
};
const ENDS = { left: Result.LEFT, dissolved: Result.ENDED, removed: Result.REMOVED };
/** Others wait for the last bosses that a player has reached. */
const NEWEST = 2;

/**
 * The message is made for its receiver, because captain says whether he himself leads the team. A
 * quick team travels under another name, fakeTeam.
 */
function tellTeam(player: Player, team: Team): void {
  const captain = Number(isCaptain(player, team));
  const own = { teamId: team.id, mapId: team.mapId, captain, playerList: team.members };
  player.send(Tell.godSpiritTeam, team.isQuick ? { fakeTeam: own } : { myTeamInfo: own });
}

const tellInvitations = (player: Player): void =>
  player.send(
    Tell.invite,
    Object.fromEntries(teams.invitations(player).map((team) => [team.id, teams.offer(team)])),
  );

const teams: TeamBook = new TeamBook({
  size: SIZE,
  maps: (player) =>
    dungeons.flatMap((row) => {
      // With a maxPassDiff of 3, bosses 0 to 3 are open and the last two of them, 2 and 3, are
      // offered. A beginner has just boss 0.
      const { maxPassDiff } = counts[row.kind](player);
      const open = bossesOf(row).slice(0, maxPassDiff + 1);
      return open.slice(-NEWEST).map(({ mapid = 0 }) => mapid);
    }),
  mayFight,
  // No team means that the player's own has ended for him. The client gets the reason as a result,
  // and an end without one counts as having left.
  changed: (player, team, end) => {
    if (!team) {
      player.send(Tell.godTeamResult, { result: ENDS[end ?? 'left'] });
      return;
    }
    tellTeam(player, team);
  },
  // This message is what brings the client to the map: the server doesn't move the player here,
  // since he may still decline.
  started: (player) => player.send(Tell.enter, {}),
  invited: tellInvitations,
  declined: (captain, { name }) => leaveWord(captain, 'team_declined', name),
  uninvited: (player, { id: teamId }) => player.send(Tell.dissolveTeam, { teamId }),
  listed: tellTeams,
  // A refusal goes out as a result code if the client has one, otherwise as a text. One that is in
  // neither table stays silent.
  refused: (player, why) => {
    const [result, notice] = [REFUSALS[why], NOTICES[why]];
    if (result) player.send(Tell.godTeamResult, { result });
    else if (notice) player.notice(notice);
  },
});

/** Seconds until somebody invites a player who looked for a team and has found none. That happens once. */
const NOTICED = 20;
const noticed = new WeakSet<Player>();

/**
 * The player is marked before the wait begins, so looking at the list repeatedly starts no second
 * timer. Since 20 seconds can change a lot, the team, his right to fight there and his being
 * without a team are all looked up when the time is over.
 */
function notice(player: Player): void {
  if (noticed.has(player)) return;
  noticed.add(player);
  player.game.clock.after(NOTICED * 1000, () => {
    const team = teams.open(player).find(({ mapId }) => mayFight(player, mapId));
    if (team && !teams.teamOf(player)) teams.ask(player, team);
  });
}

/** The teams that a player was told of last: those that are gone are struck from his list. */
const told = new WeakMap<Player, readonly number[]>();

function tellTeams(player: Player): void {
  const open = teams.open(player);
  // Teams he was told of before are first set to null, and the open ones then overwrite their
  // entries. If he knew 4 and 7 and now 7 and 9 are open, he gets null for 4 and offers for 7 and
  // 9. The null is needed because an entry merely left out wouldn't say that the team is gone.
  const gone = (told.get(player) ?? []).map((id) => [id, null]);
  told.set(
    player,
    open.map(({ id }) => id),
  );
  const teamMap = {
    ...Object.fromEntries(gone),
    ...Object.fromEntries(open.map((one) => [one.id, teams.offer(one)])),
  };
  player.send(Tell.godSpiritTeam, { teamMap });
  player.send(Tell.familyList, { guests: teams.free(player, ({ id }) => isKin(player, id)) });
}

/** After a lost connection the client may still believe in a team. One whose fight is over comes back. */
function tellOwn(player: Player): void {
  // Resuming comes first, so that the lookup below finds the team as it stands afterwards. If
  // there is none, the client is told that he has left, which clears a team it may still show.
  teams.resume(player);
  const team = teams.teamOf(player);
  if (team) tellTeam(player, team);
  else player.send(Tell.godTeamResult, { result: Result.LEFT });
  tellInvitations(player);
}

// Purchases and sweeps

function buy(player: Player, row: SpiritRow): void {
  // Paying stands last among the conditions because it takes the points as it answers. Any check
  // after it could refuse a purchase already paid for.
  const book = counts[row.kind];
  const { bigAwardCount, buyCount } = book(player);
  if (bigAwardCount >= CHALLENGES) player.notice('arena7');
  else if (buyCount <= 0) player.notice('arena8');
  else if (!pay(player, { tid: StaticData.TID_POINT_ID, count: PRICE })) player.notice('moneyType6');
  else book.change(player, { bigAwardCount: bigAwardCount + 1, buyCount: buyCount - 1 });
}

function sweep(player: Player, mapId: number): void {
  if (!maySweep(player)) return;
  const { row, index, book } = lairAt(mapId);
  const { maxPassDiff, bigAwardCount } = book(player);
  // Only a beaten boss can be swept, and only for a great reward; the helps don't count here. With
  // a maxPassDiff of 3 the last one allowed is index 2.
  const may = index < maxPassDiff && bigAwardCount > 0 && vipPrivilege(player, row.sweep) > 0;
  if (!may) {
    player.notice('campaign71');
    return;
  }
  // The prizes must be worked out before the try is used. With one great reward left, the opposite
  // order would find 0 and give the helper's prize.
  give(player, prizesFor(player, mapId), { show: true });
  useTry(player, mapId);
  deed(player, Deed.BOSS);
}

// Cards at the end of the dark cave

const cards = new VictoryCards(
  [
    { tid: StaticData.TID_GOLD_ID, count: 3000 },
    { tid: StaticData.TID_GOODS_2, count: 4 },
    { tid: StaticData.TID_GOODS_1, count: 3 },
    { tid: StaticData.TID_POINT_ID, count: 20 },
  ],
  (player, userId, award) => player.send(Tell.rollValue, { userId, award }),
);

/**
 * Tells the player whose cards are on the table before dealing them. Without a team there is
 * nobody to share with, so nothing is dealt.
 */
function deal(player: Player): void {
  const team = teams.teamOf(player);
  if (!team) return;
  const rollInfos = team.members.map(({ uid, sex, name, head, hfrm }) => ({
    userId: uid,
    sex,
    nickname: name,
    head,
    hf: hfrm,
  }));
  player.send(Tell.rollInfo, { rollInfos });
  cards.deal(player, team);
}

const roomOf = (row: SpiritRow): RoomRow => ({
  refusal: (player, { mapId }) => (mayFight(player, mapId) ? undefined : 'campaign42'),
  // The foe grows with the team, but more slowly than its size: the factor is 1 for one player,
  // 1.6 for two and 2.2 for three.
  foes: (player, { mapId }) => {
    const { boss, index } = lairAt(mapId);
    const members = teams.teamOf(player)?.members.length ?? 1;
    return [foeOf(boss, madeFor(row, index), 0.4 + 0.6 * members)];
  },
  // Members of a team get the same key and so meet in one room; a player without a team gets a key
  // that nobody else has.
  shared: (player) => teams.teamOf(player)?.id ?? `alone ${player.id}`,
  company: (player) => teams.company(player),
  // The count is checked before paying, so no jade is taken once the day's revivals are used up.
  // False means that nothing was paid or counted.
  paidRevival: (player) => {
    const book = counts[row.kind];
    const { reviveCount } = book(player);
    if (reviveCount <= 0 || !pay(player, { tid: StaticData.TID_JADE_ID, count: revivalPrice(row) }))
      return false;
    book.change(player, { reviveCount: reviveCount - 1 });
    return true;
  },
  // Fixes the kind of prize on arrival, because the new day could renew the counts in the middle
  // of a fight.
  came: (player, { mapId }) => void fightsForGreat.set(player, isGreat(player, mapId)),
  reward: (player, { mapId }) => prizesFor(player, mapId, fightsForGreat.get(player)),
  // A run that began before midnight costs none of the new day's tries. Only a victory over the
  // furthest boss opens the next, so repeating an earlier one moves nothing. The cards are dealt
  // before teams.back, since deal still has to find the team.
  won: (player, { mapId }: MapData, run) => {
    const { index, book } = lairAt(mapId);
    const { maxPassDiff } = book(player);
    if (isOfToday(player, run)) useTry(player, mapId);
    // Behind the last one there is none, but it counts as beaten.
    if (index === maxPassDiff) book.change(player, { maxPassDiff: maxPassDiff + 1 });
    if (row === darkCave) deal(player);
    deed(player, Deed.BOSS);
    teams.back(player);
  },
  // A defeat costs a try just as a victory does, but opens no boss and deals no cards.
  lost: (player, { mapId }, run) => {
    if (isOfToday(player, run)) useTry(player, mapId);
    teams.back(player);
  },
});

export default defineWorld({
  login: {
    // The limits go first, then the counts that are measured against them, and the team last.
    counters: (player) => {
      player.send(Tell.godSpiritTeam, limits);
      for (const { kind } of dungeons) counts[kind].tell(player);
      tellOwn(player);
    },
  },
  leave: (player) => teams.lost(player),
  // The daily values don't contain maxPassDiff, so the bosses a player has reached stay open.
  newDay: (player) => {
    for (const { kind } of dungeons) counts[kind].change(player, daily());
  },

  requests: {
    // The kind is checked for every request, but the map and the other id only by the operations
    // that use them, as the client sends 0 or nothing otherwise. An operation missing from the
    // table is ignored without an error.
    [Ask.teamOperation]: (player, op, mapId, kind, other) => {
      const row = dungeons.find((one) => one.kind === whole(kind));
      if (!row) throw new BadRequest('there are no such teams');
      const operations: Record<number, () => void> = {
        [TeamOp.FOUND]: () => teams.found(player, whole(mapId)),
        // Joining goes by the team's id alone; the map that the client sends along isn't used.
        [TeamOp.JOIN]: () => teams.join(player, whole(Number(other))),
        [TeamOp.LEAVE]: () => teams.leave(player),
        [TeamOp.INVITE]: () => teams.invite(player, whole(Number(other))),
        [TeamOp.START]: () => teams.start(player),
        [TeamOp.SWEEP]: () => sweep(player, whole(mapId)),
        [TeamOp.BUY]: () => buy(player, row),
        [TeamOp.LIST]: () => {
          teams.show(player);
          notice(player);
        },
        [TeamOp.REFUSE]: () => teams.refuse(player, whole(Number(other))),
        [TeamOp.QUICK]: () => teams.quick(player, whole(mapId)),
      };
      operations[whole(op)]?.();
    },
    // Carries no kind, so the cave is fixed here; the purchase itself follows the same rules as
    // that of the god spirits.
    [Ask.darkCaveTeamBuyCount]: (player) => buy(player, darkCave),
    [Ask.rollOperation]: (player) => cards.open(player),
  },

  rooms: { [godSpirit.map]: roomOf(godSpirit), [darkCave.map]: roomOf(darkCave) },

  // Sets how far a player has come from his journey. The root brings the first bosses early: with
  // six bosses, a journey of 0.36 gives 5 * 0.6 = 3, so bosses 0 to 3 are open.
  grown: (player) => {
    for (const row of dungeons) {
      const reached = Math.round((bossesOf(row).length - 1) * Math.sqrt(journey(player)));
      counts[row.kind].change(player, { maxPassDiff: reached });
    }
  },
});
