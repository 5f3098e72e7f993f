/*
 * Runs the carnival on the server: it counts what players do, decides which goals are reached,
 * pays them out and reports the state to the client. Deeds, spending and won tales change the
 * player's slice through count, noteGear or the boss groups, and tell sends the kinds concerned.
 * stateOf is the one judge of a goal, used for reports and claims alike. Two reward books handle
 * goals and levels, both on request and when the days run out. Limited rewards are counted per
 * realm, so one player's claim is also sent to the others online.
 */
import { Bag } from '#core/goods/bags';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { goodsTemplate, stacksOf } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import type { Lapse } from '#server/core/lapses';
import { cards, gearGroups, role } from '#server/core/records';
import { rewardBook } from '#server/core/rewardBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { groupOf } from '../../bosses/shura/rules.ts';
import { Days, goalsOf, goodsOf, Kind, levelGoods, levels, needOf, State } from './goals.ts';

const { revelryInfo, upgradeAwardStateHnadler } = Incoming.RevelryMsgProxy;

const carnival = slice('carnival', () => ({
  /** Claimed goals, as `kind_goal`. */
  claimed: {} as Record<string, 1>,
  /** Goals for gear that were reached, by the same names: better gear may be of a lower quality. */
  reached: {} as Record<string, 1>,
  /** Groups of the bosses of tales of which the player has defeated one. */
  bosses: {} as Record<number, 1>,
  /** How much of each kind that only counts. The first wins count as 1. */
  counts: {} as Partial<Record<Kind, number>>,
  /** Bits of the claimed levels: for everybody, and for owners of the gold card. */
  levels: [0, 0],
}));

/** How many rewards the players of a realm have taken, by their goals as `kind_goal`. */
const quotas = slice('carnivalQuotas', () => ({ taken: {} as Record<string, number> }));

const KINDS = Object.values(Kind);
/**
 * Kinds whose report includes the number of rewards taken. The client tests exactly these for what
 * is left, so a further limited kind has to be added here too.
 */
const QUOTAS: readonly Kind[] = [Kind.BOSS, Kind.EQUIP, Kind.GOD_SUIT];
/** What changes with the gear, of which nobody tells in detail. */
const GEAR: readonly Kind[] = [Kind.EQUIP, Kind.GOD_SUIT, Kind.SKIN];
/**
 * Kinds that report their count and their claims together under one key.
 */
const STAGES: readonly Kind[] = [Kind.POINTS, Kind.JADE, Kind.TREASURE];
const MONEY: Record<number, Kind | undefined> = {
  [StaticData.TID_POINT_ID]: Kind.POINTS,
  [StaticData.TID_JADE_ID]: Kind.JADE,
};

/**
 * A fraction, counted from the start of the day on which the server opened. Opened at 18:00, it
 * gives 1.25 at 06:00 the next morning.
 */
const daysSince = (player: Player) => (player.game.clock.second() - dayStart(player.opened)) / DAY_SECONDS;
/** The first wins are over before the rest, and their tabs are gone with them. */
const daysOf = (kind?: Kind): number => {
  if (kind === Kind.SECT) return Days.SECT;
  return kind === Kind.HARRY ? Days.HARRY : Days.CARNIVAL;
};
const isOn = (player: Player, kind?: Kind) => daysSince(player) < daysOf(kind);
/**
 * The last second that still counts. One second later daysSince equals daysOf, and isOn turns
 * false.
 */
const endOf = (player: Player, kind?: Kind) => dayStart(player.opened) + daysOf(kind) * DAY_SECONDS - 1;

/** How far the player is with a goal. */
function progress(player: Player, kind: Kind, id: number): number {
  const { bosses, counts } = carnival(player);
  // Without p the least quality or step is 0, so every piece in the bag counts.
  const { p = 0 } = goalsOf(kind).get(id) ?? {};
  // The goal names one boss, but a win over any boss of its group counts, because talesWon stores
  // the group.
  if (kind === Kind.BOSS) return bosses[groupOf(id)] ?? 0;
  // Flattened to 0 or 1, since a suit goal without c or target needs just 1 by needOf.
  if (kind === Kind.SKIN) return Math.sign(gearGroups(player).suitInfo[id] ?? 0);
  // A piece without a known quality counts as 0 and so meets only goals that ask for nothing.
  if (kind === Kind.EQUIP)
    return stacksOf(player, Bag.EQUIPMENT).filter(({ tid }) => (goodsTemplate(tid)?.qua ?? 0) >= p).length;
  if (kind === Kind.GOD_SUIT)
    return stacksOf(player, Bag.COLOR_EQUIPMENT).filter(({ tid }) => (goodsTemplate(tid)?.step ?? 0) >= p)
      .length;
  return counts[kind] ?? 0;
}

/** How many rewards of a goal are gone. */
const taken = (player: Player, kind: Kind, id: number): number =>
  Math.min(goalsOf(kind).get(id)?.sum ?? 0, quotas.seen(player.realm).taken[`${kind}_${id}`] ?? 0);

/**
 * Claimed comes before reached, so a paid goal stays CLAIMED even though its progress still
 * suffices. The state says nothing about rewards left; the reward book checks that separately.
 */
function stateOf(player: Player, kind: Kind, id: number): number {
  const goal = goalsOf(kind).get(id);
  // A goal that is no longer in the config is OPEN and cannot be claimed, even if the slice still
  // has an entry for it.
  if (!goal) return State.OPEN;
  const { claimed, reached } = carnival(player);
  if (claimed[`${kind}_${id}`]) return State.CLAIMED;
  const isReached = reached[`${kind}_${id}`] || progress(player, kind, id) >= needOf(goal);
  return isReached ? State.REACHED : State.OPEN;
}

/** What the gear has reached stays so, whatever is worn later. */
function noteGear(player: Player): void {
  // Has to run while the gear in question is worn, since stateOf looks at the present bags.
  // Running it again does no harm: goals already noted stay REACHED, and claimed ones are skipped.
  const { reached } = carnival(player);
  for (const kind of GEAR)
    for (const id of goalsOf(kind).keys())
      if (stateOf(player, kind, id) === State.REACHED) reached[`${kind}_${id}`] = 1;
}

/** What the client hears of a kind. Where it counts itself, it only wants to know what was claimed. */
function report(player: Player, kind: Kind): object {
  const ids = [...goalsOf(kind).keys()];
  const states = Object.fromEntries(ids.map((id) => [id, stateOf(player, kind, id)]));
  // The client's dots for counted kinds ask for OPEN together with a high enough count. A goal
  // that is reached but unclaimed is therefore sent as 0 here, not as REACHED.
  const claimed = Object.fromEntries(ids.map((id) => [id, states[id] === State.CLAIMED ? State.CLAIMED : 0]));
  const count = carnival(player).counts[kind] ?? 0;
  // For gold with 2600 spent and the first goal claimed, this gives `8_key` with le holding 2 for
  // goal 1 and 0 for the rest, and num 2600.
  if (STAGES.includes(kind)) return { [`${kind}_key`]: { le: claimed, num: count } };
  if (kind === Kind.KILLS) return { [kind]: claimed, _multiboss: count };
  // A first win has the single goal 0, so its state goes out bare instead of in a table.
  if (kind === Kind.SECT || kind === Kind.HARRY) return { [kind]: states[0] };
  if (!QUOTAS.includes(kind)) return { [kind]: states };
  return {
    [kind]: states,
    [`${kind}_key`]: Object.fromEntries(ids.map((id) => [id, taken(player, kind, id)])),
  };
}

/**
 * Merges the reports into one message. They do not overwrite each other, because their keys carry
 * the kind, and _multiboss comes from the kills alone.
 */
function tell(player: Player, kinds: readonly Kind[] = KINDS): void {
  player.send(revelryInfo, Object.assign({}, ...kinds.map((kind) => report(player, kind))));
}

/**
 * Each kind stops at its own end, so a sect win on the fifth day changes nothing while spending
 * still counts. It tells the client itself; callers need not.
 */
function count(player: Player, kind: Kind, more = 1): void {
  if (!isOn(player, kind)) return;
  const { counts } = carnival(player);
  counts[kind] = (counts[kind] ?? 0) + more;
  tell(player, [kind]);
}

/**
 * The book works on what is claimable at the moment, so requests and the final settlement pass the
 * same tests for state and rewards left.
 */
const goals = rewardBook<{ kind: Kind; id: number }>({
  claimable: (player) =>
    KINDS.flatMap((kind) =>
      [...goalsOf(kind)].flatMap(([id, { sum = 0 }]) => {
        // A limited goal drops out once the realm has taken its sum, even for players who reached
        // it earlier.
        const isLeft = !sum || taken(player, kind, id) < sum;
        return stateOf(player, kind, id) === State.REACHED && isLeft ? { kind, id } : [];
      }),
    ),
  goods: (_player, { kind, id }) => goodsOf(goalsOf(kind).get(id) ?? {}),
  claimed: (player, all) => {
    const { taken } = quotas(player.realm);
    for (const { kind, id } of all) {
      const goal = `${kind}_${id}`;
      carnival(player).claimed[goal] = 1;
      // Unlimited goals are counted as well, but the reports leave that out: taken is capped by
      // the sum, which is 0 for them.
      taken[goal] = (taken[goal] ?? 0) + 1;
    }
    const kinds = all.map(({ kind }) => kind);
    tell(player, kinds);
    // Of these there are so many for all.
    const shared = kinds.filter((kind) => QUOTAS.includes(kind));
    if (!shared.length) return;
    // The claiming player was told just above with all claimed kinds; the others need only the
    // limited ones, whose remaining number has changed.
    for (const one of player.game.players.online(player.realm.id)) if (one !== player) tell(one, shared);
  },
  refusal: 'funny2',
});

const levelRewards = rewardBook<{ place: number; line: number }>({
  claimable: (player) => {
    const { grade } = role(player);
    const claimed = carnival(player).levels;
    const lines = cards(player).o2 ? [0, 1] : [0];
    // Pairs each reached level with the lines whose bit is not set. With levels 10, 20, 30, 45 and
    // a grade of 30, the places 0, 1 and 2 qualify.
    return levels().flatMap((level, place) =>
      lines.flatMap((line) => (grade >= level && !hasBit(claimed[line], place) ? { place, line } : [])),
    );
  },
  goods: (_player, { place, line }) => levelGoods(place, line),
  claimed: (player, taken) => {
    const own = carnival(player);
    // Each mask takes up the places of its own line only, so a claim for everybody does not mark
    // the gold card's reward as claimed.
    own.levels = own.levels.map((mask, line) =>
      withBits(
        mask,
        taken.filter((one) => one.line === line).map(({ place }) => place),
      ),
    );
    tellLevels(player);
  },
  refusal: 'funny2',
});

function tellLevels(player: Player): void {
  // The order in the slice is the order of the lines: 0 for everybody, 1 for the gold card.
  const [get_status_0, get_status_1] = carnival(player).levels;
  player.send(upgradeAwardStateHnadler, { get_status_0, get_status_1 });
}

/**
 * Deeds that count directly towards a kind. Wearing and improving gear are left out, since
 * progress reads those goals from the gear itself.
 */
const WINS: Record<number, Kind | undefined> = {
  [Deed.SEAT]: Kind.SECT,
  [Deed.THRONE]: Kind.HARRY,
  [Deed.DRAW]: Kind.TREASURE,
};

const firstWin = (kind: Kind): Lapse => ({
  name: 'revelry_title',
  until: (player) => endOf(player, kind),
  // Limited to the one kind, because the other goals can still be reached and claimed until their
  // own end.
  claim: (player) => goals.settle(player, (one) => one.kind === kind),
});

/**
 * The lapses settle what is still claimable at the end of each period. The handlers below feed the
 * counts during the carnival and check isOn, directly or through count, before they change
 * anything.
 */
export default defineWorld({
  lapses: {
    carnivalSect: firstWin(Kind.SECT),
    carnivalHarry: firstWin(Kind.HARRY),
    carnivalGoals: {
      name: 'revelry_title',
      until: (player) => endOf(player),
      claim: (player) => goals.settle(player),
    },
    carnivalLevels: {
      name: 'revelry_title',
      until: (player) => endOf(player),
      claim: (player) => levelRewards.settle(player),
    },
  },
  login: {
    counters: (player) => {
      // Notes the gear first, so that what is worn at login stays reached even if it is taken off
      // later. The reports go out after the carnival as well.
      if (isOn(player)) noteGear(player);
      tell(player);
      tellLevels(player);
    },
  },
  screenData: { open_carnival: (player) => tell(player) },

  requests: {
    [Outgoing.RevelryMsgProxy.sendgetAward]: (player, kind, id) => {
      // First wins are claimed without an id, which becomes 0, the number under which goalsOf
      // keeps their single goal.
      const asked = { kind: whole(kind), id: whole(id ?? 0) };
      // The kind is whatever the client sent. An unknown one gets the eight days of the carnival
      // and then matches no claimable goal.
      if (isOn(player, asked.kind as Kind))
        goals.claim(player, (one) => one.kind === asked.kind && one.id === asked.id);
      else player.notice('s4');
    },
    [Outgoing.RevelryMsgProxy.sendUpgradeAward]: (player) => {
      if (isOn(player)) levelRewards.claim(player);
      else player.notice('s4');
    },
  },

  talesWon: (player, boss, times) => {
    if (!isOn(player)) return;
    // Marked before the report, which reads it through progress. Repeated wins keep it at 1, while
    // the kills below grow by the number of wins.
    carnival(player).bosses[groupOf(boss)] = 1;
    tell(player, [Kind.BOSS]);
    count(player, Kind.KILLS, times);
  },
  spent: (player, amounts) => {
    // Amounts of other goods have no entry in MONEY and are passed over.
    for (const { tid, count: amount } of amounts) if (MONEY[tid]) count(player, MONEY[tid], amount);
  },
  deeds: (player, deed, times) => {
    const kind = WINS[deed];
    // The kinds start at 1, so a found kind is never falsy.
    if (kind) count(player, kind, times);
    else if (isOn(player) && (deed === Deed.WEAR || deed === Deed.RISE)) {
      // Noted before telling, so the reached goals are stored by the time the gear can change
      // again.
      noteGear(player);
      tell(player, GEAR);
    }
  },

  /** Some of the first goals wait to be claimed, others lie behind the player. */
  grown: (player) => {
    const share = journey(player);
    // Replaces these three counts and leaves the first wins and the luck as they are. A share of
    // 0.5 gives 15 kills, 3000 gold and 2000 jade, enough for the first two default goals of each.
    Object.assign(carnival(player).counts, {
      [Kind.KILLS]: Math.round(30 * share),
      [Kind.POINTS]: Math.round(6000 * share),
      [Kind.JADE]: Math.round(4000 * share),
    });
  },
});
