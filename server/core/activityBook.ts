import type { Activity } from '#activities/Activity';
import {
  type ActData,
  type ActivityRecord,
  type BagCondition,
  type BagRecord,
  BagStatus,
} from '#activities/records';
import { type Amount, amountsOf, type Cost } from '#core/goods/enough';
import { onceFor } from '#core/onceFor';
import { Incoming } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { DayWindow, Run } from '../Calendar.ts';
import { type Slice, slice } from '../defineWorld.ts';
import type { GameServer } from '../GameServer.ts';
import { constant } from '../Packer.ts';
import type { Player } from '../Player.ts';
import { checkGoods, give, pay } from './bag.ts';
import { leftFrom, sendLeft } from './mailBook.ts';
import { englishOf } from './tongue.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Timed activities: `activityBook(row, …)`. */
    activities?: ActivityBook[];
  }
}

/** A bag of an activity, as it is offered. It is claimed once the progress reaches the need, or bought. */
export interface BagOffer {
  /** Goods and money that it gives. */
  goods?: Cost;
  need?: number;
  /** In currency units: the bag is bought with real money. */
  price?: number;
  /** Goods or money of the game that each claim costs. */
  cost?: Cost;
  /** How far the player is with it, where that isn't what the book counts. */
  progress?: (player: Player) => number;
  /** How often it can be taken: once unless told otherwise, without a limit for `Infinity`. */
  times?: number;
  /** What was bought waits in the bag until it is claimed. Such a bag is bought once. */
  kept?: boolean;
  /**
   * It comes by mail when nobody fetches it: so does what asks for something, or was paid for. For the others, such as a
   * gift that opens by a condition of its own, it is said here; `false` for what is gone with its hour.
   */
  isOwed?: boolean;
  /** Who may take it. */
  allowed?: (player: Player) => boolean;
  /** Its place for the client, such as a day; the one in the list when absent. */
  sort?: number;
  /** What the page reads where the type has conditions of its own. Otherwise price, cost or need. */
  conditions?: readonly BagCondition[];
  p1?: number | string;
  p2?: number | string;
  /** The title, by the key of its text. */
  p4?: number | TextKey;
  bagTitle?: TextKey;
}

/** The definition of a record, beside what the book works out. */
type Definition = Partial<
  Pick<ActivityRecord, 'sort' | 'p1' | 'p2' | 'p3' | 'p4' | 'p5' | 'backbanner' | 'backicon'> &
    Record<'describe' | 'detail' | 'backname', TextKey>
>;

/** One claim of a player. */
export interface Claim {
  player: Player;
  bag: BagOffer;
  /** The bag's place in the activity. */
  place: number;
  count: number;
  options?: unknown;
  /** With real money. */
  paid?: boolean;
}

export interface BookOptions extends Definition {
  /** Opens it at once in `--open=name`. The row's slot without its "Vo" when absent, else its type. */
  name?: string;
  /** Tells books of the same type and group from each other. */
  place?: number;
  /**
   * Every day when absent. So many `shown` days follow, in which what was reached can still be claimed, and for so many
   * `ahead` of it the activity is only announced.
   */
  runs?: DayWindow & { shown?: number; ahead?: number };
  /** By their places. A function answers the same throughout a run. */
  bags: readonly BagOffer[] | ((player: Player) => readonly BagOffer[]);
  /** An offer that is opened by `trigger` stays for so many seconds, also when they go beyond the end of the run. */
  lasts?: number;
  /** The deeds that bring progress. */
  counts?: readonly number[];
  /** What the record says of the player in fields of its own, where its kind keeps more there than in `actData`. */
  own?: (player: Player, state: Readonly<RunState>) => Definition;
  /** A page asks how things stand: what others have changed meanwhile is brought up to date. */
  asked?: (player: Player) => void;
  /** What a bag gives of all that it offers, where the player has chosen. */
  gives?: (claim: Claim) => Cost;
  /** What a taken bag does beside its goods. */
  taken?: (claim: Claim) => void;
  /**
   * Progress grows with time alone, and nobody notes it while the player is away: what he can claim is worked out once
   * more when the run is over. `state` still answers as it ended.
   */
  ripens?: boolean;
  /** What a run that is over owes the player beside its bags: draws that weren't made, levels that weren't claimed. */
  owes?: (player: Player) => Cost | undefined;
  /** What goes on in the next run, of what the client has as `actData`: way that was paid for and led nowhere yet. */
  keeps?: (act: Readonly<ActData>) => ActData;
  /** In place of the usual claim: a draw, a choice. It answers the player in any case, and changes the state by `change`. */
  claim?: (claim: Claim, book: ActivityBook) => void;
}

/** Seconds in which a run goes on, and in which it is on show. */
interface Times {
  startTime: number;
  endTime: number;
  showStart: number;
  showEnd: number;
}

/** A player's state in one run. */
interface RunState {
  /** The second at which the run began: another run begins anew. */
  start: number;
  /** The last second in which something counts. */
  end: number;
  /** Times taken, by the places of the bags. */
  taken: Record<number, number>;
  /** What the client has as `actData`. `p1` is the progress. */
  act: ActData;
  /**
   * What was reached or paid for and waits, by the places of the bags: it comes by mail when the run is over. There is none
   * as long as the player wasn't there.
   */
  owed?: Record<number, Amount[]>;
}

const NO_LIMIT = 9999;
const BAGS = 1000;
const PLACES = 100;
/** At most so many runs are remembered in `known`: some activities begin another one each day. */
const MOST_KNOWN = 100;
const GROUPS = 1000;

/** Milliseconds between two steps that a client hears of. */
const PAUSE = 3000;

const LACKING = 'public015';
const NOT_REACHED = 'funny2';
const ENDED = 's4';
const GONE = 'public035';
const TAKEN = 'public127';

/** Older records hold the runs of all books together. */
const former = slice('activities', () => ({ runs: {} as Record<number, RunState> }));

/** The names of all books, by the ids of their records. A bag that two of them have would be sold by the first one alone. */
const owners = new Map<number, string>();

/** Players whose ended runs are being settled. Meanwhile `state` answers with those, and begins no new ones. */
const ending = new WeakSet<Player>();

/** How a bag stands, of which clients hear when it changes. */
type Standing = Pick<BagRecord, 'status' | 'haveGet' | 'haveFinish'>;

interface Described {
  standings: readonly Standing[];
  record: ActivityRecord;
}

/** Sends what was reached or paid for in the runs that are over and wasn't fetched. */
export function endRuns(player: Player, books = booksOf(player.game)): void {
  if (Object.keys(former.seen(player).runs).length) {
    for (const book of booksOf(player.game)) book.keep(player);
    former(player).runs = {};
  }
  const over = books.filter((book) => book.isOver(player));
  ending.add(player);
  try {
    const left = over.map((book) => ({ book, goods: book.settle(player) }));
    for (const { book, goods } of left) leftFrom(book.title, () => sendLeft(player, goods));
  } finally {
    ending.delete(player);
  }
}

export const booksOf = onceFor((game: GameServer): readonly ActivityBook[] =>
  game.contributions('activities').flat(),
);

/**
 * The server's side of a timed activity: when it runs, what its bags ask and give, and which deeds count. It tells the
 * client, checks each claim and pays it once, and sells what costs money:
 *
 *     activities: [
 *       activityBook(celebrity, {
 *         runs: { every: 7, days: 2 },
 *         describe: 'celebrity_title',
 *         counts: [Deed.BOSS],
 *         bags: [{ need: 10, goods: '101001601,50' }, { price: 6, goods: '301901601,5' }],
 *       }),
 *     ],
 */
export const activityBook = (row: Activity, options: BookOptions): ActivityBook =>
  new ActivityBook(row, options);

export class ActivityBook {
  readonly name: string;
  /** The id of its record. Those of its bags follow from it. */
  readonly id: number;
  /** How long it is on show. */
  readonly window: DayWindow;
  /** What of the record is the same for everybody. */
  private readonly definition: Definition;
  private readonly runs: Slice<RunState>;
  /** What the clients know of their bags: three numbers each, since everybody has hundreds. */
  private readonly told = new WeakMap<Player, number[]>();
  /** Who will hear of small steps soon. */
  private readonly waiting = new WeakSet<Player>();
  /** The runs that players are in, by their beginnings: mostly all are in the same. */
  private readonly known = new Map<number, Times>();

  constructor(
    readonly row: Activity,
    readonly options: BookOptions,
  ) {
    const { name, place = 0, runs = { days: 1, every: 1 } } = options;
    this.definition = definitionOf(options);
    const slot = row.slot as string | undefined;
    this.name =
      name ?? slot?.replace(/Vo$/i, '') ?? [row.type, this.group || [], place || []].flat().join('_');
    this.id = (row.type * GROUPS + this.group) * PLACES + place;
    const other = owners.get(this.id);
    if (other)
      throw new Error(
        `"${this.name}" and "${other}" are activities of type ${row.type} and group ${this.group}: one needs another place`,
      );
    owners.set(this.id, this.name);
    if (typeof options.bags !== 'function')
      for (const { goods } of options.bags) checkGoods(`The activity "${this.name}"`, goods);
    this.runs = slice(`activity_${this.id}`, (): RunState => ({ start: 0, end: 0, taken: {}, act: {} }));
    const { first = 1, shown = 0, ahead = 0 } = runs;
    this.window = { ...runs, first: first - ahead, days: ahead + runs.days + shown };
  }

  /** The book that a bag belongs to, and its place there. */
  static of(books: readonly ActivityBook[], bag: number): { book: ActivityBook; place: number } | undefined {
    const book = books.find(({ id }) => id === Math.floor(bag / BAGS));
    return book && { book, place: bag % BAGS };
  }

  /** What letters call it. One word mostly names a tab, such as "Today", and says nothing elsewhere. */
  get title(): TextKey | undefined {
    const { describe, backname } = this.options;
    return [backname, describe].find((key) => key && englishOf(key).includes(' '));
  }

  /** What clients call the bag at that place. */
  bagId(place: number): number {
    return this.id * BAGS + place;
  }

  /** While it runs, bags are bought and progress counts. */
  isRunning(player: Player): boolean {
    const { startTime, endTime } = this.times(player);
    const now = player.game.clock.second();
    return startTime <= now && now <= endTime;
  }

  /** While it is on show, what was reached can be claimed. */
  isShown(player: Player): boolean {
    const { showStart, showEnd } = this.times(player);
    const now = player.game.clock.second();
    return showStart <= now && now <= showEnd;
  }

  bags(player: Player): readonly BagOffer[] {
    const { bags } = this.options;
    return typeof bags === 'function' ? bags(player) : bags;
  }

  /** The player's state in the present run. It is changed by `change` alone. */
  state(player: Player): Readonly<RunState> {
    const times = this.times(player);
    const run = this.lastRun(player);
    const isEnding = ending.has(player);
    if (!isEnding && isOver(run, times, player)) endRuns(player);
    // The calendar tells when a run begins, so a new state is only stored once something changes it.
    if (!run.start || (run.start !== times.startTime && !isEnding))
      Object.assign(run, {
        start: times.startTime,
        end: times.endTime,
        taken: {},
        act: (!isEmpty(run.act) && this.options.keeps?.(run.act)) || {},
        owed: undefined,
      });
    return run;
  }

  /** The state for whoever changes it, so that it is stored. */
  keep(player: Player): RunState {
    this.lastRun(player);
    return this.runs(player);
  }

  /** The last run that the player was in, as long as nobody has asked for the present one. */
  private lastRun(player: Player): RunState {
    const run = this.runs.seen(player) as RunState;
    if (run.start) return run;
    const known = former.seen(player).runs[this.id];
    return known ? Object.assign(run, { end: this.times(player).endTime }, structuredClone(known)) : run;
  }

  /** Whether a run is over in which the player was, and he hasn't got yet what he has left there. */
  isOver(player: Player): boolean {
    return isOver(this.lastRun(player), this.times(player), player);
  }

  /** All that a run owes the player who didn't fetch it. It owes it once. */
  settle(player: Player): Amount[] {
    const { ripens, owes } = this.options;
    const { turns } = player.game;
    const what = `the end of ${this.name}`;
    if (ripens) turns.run(what, () => this.noteOwed(player, this.bags(player), this.standings(player)));
    const others = turns.run(what, () => amountsOf(owes?.(player))) ?? [];
    const state = this.keep(player);
    const bags = Object.values(state.owed ?? {}).flat();
    delete state.owed;
    return amountsOf([...bags, ...others]);
  }

  private noteOwed(player: Player, bags: readonly BagOffer[], standings: readonly Standing[]): void {
    if (!ending.has(player) && !this.isShown(player)) return;
    const owed: RunState['owed'] = {};
    for (const [place, { status }] of standings.entries()) {
      const bag = bags[place];
      const isOwed = bag.isOwed ?? !!(bag.need || bag.kept);
      // A bag that was paid for is owed even if it isn't offered today.
      if (status !== BagStatus.CLAIMABLE || !isOwed || !(bag.kept || (bag.allowed?.(player) ?? true)))
        continue;
      const goods = this.options.gives?.({ player, bag, place, count: 1 }) ?? bag.goods;
      owed[place] = amountsOf(goods, this.timesWaiting(player, place));
    }
    const { ripens, owes } = this.options;
    // An empty record says that the player took part: more may turn out to be owed when the run is over.
    const next = ripens || owes || Object.keys(owed).length ? owed : undefined;
    if (!next && !this.state(player).owed) return;
    if (JSON.stringify(next) !== JSON.stringify(this.state(player).owed)) this.keep(player).owed = next;
  }

  /** How often a bag can be claimed now. Each time takes its need again: 30 points pay a need of 10 three times. */
  private timesWaiting(player: Player, place: number): number {
    const bag = this.bags(player)[place];
    if (bag.kept || !bag.need) return 1;
    return Math.min(this.left(player, place), Math.floor(this.progressOf(player, bag) / bag.need));
  }

  /** Changes the player's state and tells the client what follows. */
  change(player: Player, change: (state: RunState) => void): void {
    this.state(player);
    change(this.keep(player));
    this.tell(player);
  }

  /** The player comes closer to the bags. What opens one is told at once, the steps between now and then. */
  earn(player: Player, points: number): void {
    if (!this.isRunning(player)) return;
    this.state(player);
    const { act } = this.keep(player);
    act.p1 = (act.p1 ?? 0) + points;
    const known = this.told.get(player);
    if (this.standings(player).some((bag, place) => bag.status !== known?.[FIELDS.length * place])) {
      this.tell(player);
    } else if (!this.waiting.has(player)) {
      this.waiting.add(player);
      player.game.clock.after(PAUSE, () => {
        this.waiting.delete(player);
        if (this.isShown(player)) this.tell(player);
      });
    }
  }

  /** Opens an offer for as long as it `lasts`, once a run. Its page may show it at once. */
  trigger(player: Player): void {
    if (!this.isRunning(player) || this.state(player).act.p3) return;
    this.change(player, ({ act }) => Object.assign(act, { p1: player.game.clock.second(), p2: 1, p3: 1 }));
    // The client is asked to show it only now, and not at each log-in.
    this.keep(player).act.p2 = 0;
  }

  /** Tells how things stand now, to a page that opens. */
  ask(player: Player): void {
    if (!this.isShown(player)) return;
    this.options.asked?.(player);
    this.tell(player);
  }

  /** The same to all of a realm who are there, for what they reach together. */
  askAll({ game, realm }: Player): void {
    for (const one of game.players.online(realm.id)) this.ask(one);
  }

  /** Answers a claim, as far as the client may make it. */
  claim(player: Player, place: number, count = 1, options?: unknown): void {
    const bag = this.bags(player)[place];
    if (!bag || !this.isShown(player)) {
      player.notice(GONE);
      return;
    }
    const claim = { player, bag, place, count, options };
    if (this.options.claim) this.options.claim(claim, this);
    else this.takeUsual(claim);
  }

  /** Hands over a bag that is paid for, and counts it as long as there is a run to count it in. */
  take(claim: Claim): void {
    const { player, bag, place, count, paid } = claim;
    // Paid for after the day on which the bag was offered: by now another one may have its place.
    const isLate = !!bag.kept && !!paid && !(bag.allowed?.(player) ?? true);
    const isOn = this.isShown(player) && !isLate;
    // A bag keeps one purchase until it is claimed. What is bought beyond that is handed over at once.
    const isFull = isOn && !!bag.kept && !!paid && !!this.state(player).taken[place];
    const isKept = isOn && !!bag.kept && !!paid && !isFull;
    const counted = ({ taken }: RunState) => {
      taken[place] = (taken[place] ?? 0) + count;
    };
    if (isOn && !isFull) this.change(player, counted);
    const goods = isKept ? undefined : (this.options.gives?.(claim) ?? bag.goods);
    if (goods) give(player, goods, { show: true, times: count });
    this.options.taken?.(claim);
  }

  /** The price in currency units, unless the player can't buy the bag. */
  priceOf(player: Player, place: number): number | undefined {
    const bag = this.bags(player)[place];
    const isOpen = bag && this.isRunning(player) && (bag.allowed?.(player) ?? true);
    const isKept = bag?.kept && this.left(player, place) === 1;
    return isOpen && !isKept && this.left(player, place) > 0 ? bag.price : undefined;
  }

  /** The record, as the client files it. */
  record(player: Player): ActivityRecord {
    const { standings, record } = this.isUntouched(player)
      ? this.untouched(this.times(player))
      : this.described(player);
    this.told.set(player, numbersOf(standings));
    this.noteOwed(player, this.bags(player), standings);
    return record;
  }

  /** Whether the record says nothing that is this player's own. */
  private isUntouched(player: Player): boolean {
    const { own, bags } = this.options;
    if (own || typeof bags === 'function' || bags.some(({ progress }) => progress)) return false;
    const { taken, act } = this.state(player);
    return isEmpty(taken) && isEmpty(act);
  }

  /** The record for all who have done nothing in this run: the same for everybody, so it is made once. */
  private readonly untouched = onceFor((times: Times): Described => {
    const bags = this.options.bags as readonly BagOffer[];
    const standings = bags.map((bag) => standingOf(bag, 0, 0));
    return { standings, record: constant(this.recordOf(times, bags, standings, {})) };
  });

  private described(player: Player): Described {
    const standings = this.standings(player);
    const state = this.state(player);
    const own = this.options.own?.(player, state);
    return {
      standings,
      record: this.recordOf(this.times(player), this.bags(player), standings, state.act, own),
    };
  }

  private recordOf(
    times: Times,
    bags: readonly BagOffer[],
    standings: readonly Standing[],
    actData: ActData,
    own?: Definition,
  ): ActivityRecord {
    return {
      id: this.id,
      type: this.row.type,
      p3: this.group,
      ...this.definition,
      ...own,
      ...times,
      actData,
      bagList: bags.map((bag, place) => ({
        id: this.bagId(place),
        sort: bag.sort ?? place,
        ...standings[place],
        ...fixedPartOf(bag),
      })),
    };
  }

  private tell(player: Player): void {
    const bags = this.bags(player);
    const standings = this.standings(player, bags);
    const known = this.told.get(player);
    const numbers = numbersOf(standings);
    const isNews = (place: number) =>
      FIELDS.some(
        (_, field) => numbers[FIELDS.length * place + field] !== known?.[FIELDS.length * place + field],
      );
    const changed = standings.flatMap((bag, place) => (isNews(place) ? [[this.bagId(place), bag]] : []));
    this.told.set(player, numbers);
    this.noteOwed(player, bags, standings);
    const state = this.state(player);
    const own = this.options.own?.(player, state);
    player.send(Incoming.FunnyMsgProxy.funnyUserUpdate, {
      [this.id]: { ...own, actData: state.act, bags: Object.fromEntries(changed) },
    });
  }

  private get group(): number {
    return Number(this.options.p3 ?? [this.row.group ?? 0].flat()[0]);
  }

  /** The run that is on, or the next one. Whoever has an open offer stays in the run that it belongs to. */
  private runFor(player: Player): Run {
    const run = player.game.calendar.run(this.name, player.opened);
    const { lasts } = this.options;
    if (!lasts) return run;
    const { start, act } = this.runs.seen(player);
    const end = (act.p1 ?? 0) + lasts;
    const now = player.game.clock.second();
    if (!act.p3 || now > end || start === run.start) return run;
    return { start, end: run.start <= now ? run.end : end };
  }

  private times(player: Player): Times {
    const { start, end } = this.runFor(player);
    const known = this.known.get(start);
    if (known?.showEnd === end) return known;
    const { shown = 0, ahead = 0 } = this.options.runs ?? {};
    const times = {
      startTime: start + ahead * DAY_SECONDS,
      endTime: end - shown * DAY_SECONDS,
      showStart: start,
      showEnd: end,
    };
    if (this.known.size > MOST_KNOWN) this.known.clear();
    this.known.set(start, times);
    return times;
  }

  private left(player: Player, place: number): number {
    return timesOf(this.bags(player)[place]) - (this.state(player).taken[place] ?? 0);
  }

  /** Checks a claim, has it paid for, and hands the bag over. */
  takeUsual(claim: Claim): void {
    const { player, bag, place, count } = claim;
    const refusal = this.refusal(claim);
    if (refusal) player.notice(refusal);
    else if (bag.cost && !pay(player, bag.cost, count)) player.notice(LACKING);
    else this.take({ ...claim, place });
  }

  private refusal({ player, bag, place, count }: Claim): TextKey | undefined {
    if (this.left(player, place) < count) return TAKEN;
    if (bag.kept && this.left(player, place) === 1) return undefined;
    if (bag.price || !(bag.allowed?.(player) ?? true)) return NOT_REACHED;
    if ((bag.need ?? 0) * count > this.progressOf(player, bag)) return NOT_REACHED;
    return bag.cost && !this.isRunning(player) ? ENDED : undefined;
  }

  private progressOf(player: Player, { progress }: BagOffer): number {
    return progress?.(player) ?? this.state(player).act.p1 ?? 0;
  }

  private standings(player: Player, bags = this.bags(player)): Standing[] {
    const { taken, act } = this.state(player);
    return bags.map((bag, place) =>
      standingOf(bag, taken[place] ?? 0, bag.progress?.(player) ?? act.p1 ?? 0),
    );
  }
}

function definitionOf({
  name,
  place,
  runs,
  bags,
  lasts,
  counts,
  own,
  asked,
  gives,
  taken,
  ripens,
  owes,
  keeps,
  claim,
  ...definition
}: BookOptions): Definition {
  return definition;
}

const FIELDS = ['status', 'haveGet', 'haveFinish'] as const;
function numbersOf(standings: readonly Standing[]): number[] {
  const numbers: number[] = [];
  for (const { status, haveGet, haveFinish } of standings) numbers.push(status, haveGet, haveFinish);
  return numbers;
}

/** What of a bag is the same for everybody. */
const fixedPartOf = onceFor((bag: BagOffer) => {
  const { goods, need = 0, p1, p2, p4, bagTitle } = bag;
  return {
    totalGet: Math.min(timesOf(bag), NO_LIMIT),
    totalFinish: need,
    conditionList: constant(conditionsOf(bag)),
    rewardList: constant(amountsOf(goods).map(({ tid, count }) => ({ tempId: tid, count }))),
    p1,
    p2,
    p4,
    bagTitle,
  };
});

const isEmpty = (record: object): boolean => {
  for (const _ in record) return false;
  return true;
};

const standingOf = (bag: BagOffer, haveGet: number, haveFinish: number): Standing => ({
  status: statusOf(bag, haveGet, haveFinish),
  haveGet,
  haveFinish,
});

/** How often it is taken. What waits in a bag is taken twice: bought, and claimed. */
const timesOf = ({ times = 1, kept }: BagOffer): number => (kept ? 2 : times);

function statusOf(bag: BagOffer, taken: number, progress: number): BagStatus {
  const { price, cost, need = 0, kept } = bag;
  if (taken >= timesOf(bag)) return BagStatus.DONE;
  if (kept && taken) return BagStatus.CLAIMABLE;
  return !price && !cost && progress >= need ? BagStatus.CLAIMABLE : BagStatus.UNMET;
}

function conditionsOf({ conditions, price, cost, need = 0 }: BagOffer): BagCondition[] {
  if (conditions) return [...conditions];
  if (price === undefined && cost)
    return amountsOf(cost).map(({ tid, count }) => ({ value: tid, p1: count }));
  return [{ value: price ?? need }];
}

const isOver = ({ owed, start }: RunState, { startTime, showEnd }: Times, player: Player): boolean =>
  !!owed && (start !== startTime || player.game.clock.second() > showEnd);
