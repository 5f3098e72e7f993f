/*
 * Plays the server's side of the rain. Three windows a day open and close in the calendar, and at
 * each change every online player's book is asked, which leads to `renew`. That clears what was
 * taken once per rain and notes the rain's beginning in `p2`. Claims pass through the same renewal
 * first.
 */
import { StaticData } from '#core/tables/StaticData';
import { dayStart } from '#core/time/dayStart';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { rain } from './activities.ts';

const HOUR = 3600;
const LASTS = 900;
/**
 * For 12 this gives 43200 to 44100, in seconds of the day.
 */
const rains = [12, 18, 21].map((hour) => ({
  name: `red_rain_${hour}`,
  openTime: hour * HOUR,
  endTime: hour * HOUR + LASTS,
}));

const { TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_GOODS_2: PILLS } = StaticData;

/** How many packets of a kind fall in a rain, and how they look. */
const KINDS = [
  [10, `${GOLD},800`],
  [4, `${PILLS},1`],
  [2, `${JADE},8`],
] as const;

/**
 * One offer for each single packet, 10 + 4 + 2 = 16 in all. The condition carries the kind,
 * counted from 1.
 */
const packets: BagOffer[] = KINDS.flatMap(([count, goods], kind) =>
  Array.from({ length: count }, () => ({
    goods,
    need: 1,
    // What nobody catches is gone with the rain.
    isOwed: false,
    // 1 during a rain and 0 otherwise, against a need of 1: a packet can't be reached once the
    // rain is over.
    progress: (player: Player) => Number(!!rainNow(player)),
    conditions: [{ value: kind + 1 }],
  })),
);

/** The second at which the rain that is on began. */
function rainNow({ game: { calendar } }: Player): number | undefined {
  // The rains never overlap, so the first open one is the only one.
  const open = rains.find(({ name }) => calendar.isOpen(name));
  return open && calendar.run(open.name).start;
}

/** Each rain brings new packets. */
function renew(player: Player): void {
  const start = rainNow(player);
  // `p2` tells whether this rain was already dealt with. Without that check every ask would empty
  // `taken` again, and packets could be caught twice in a rain.
  if (!start || !book.isShown(player) || book.state(player).act.p2 === start) return;
  book.change(player, (state) => Object.assign(state, { taken: {}, act: { p2: start } }));
}

/** As seconds of the day. */
const hoursOf = ({ game: { calendar } }: Player) =>
  rains
    .map(({ name }) => calendar.run(name))
    .map(({ start, end }) => [start - dayStart(start), end - dayStart(start)].join())
    .join('|');

/**
 * `renew` names `book` above this line, which works because it only runs after the module has
 * loaded.
 */
const book = activityBook(rain, {
  name: 'red_rain',
  runs: { days: 2, every: 8, first: 6 },
  describe: 'rain_title',
  detail: 'rain_rules',
  backbanner: 'envelopes',
  // Each rain becomes a pair, joined by bars: `43200,44100|64800,65700|75600,76500`.
  own: (player) => ({ p4: hoursOf(player) }),
  bags: packets,
  asked: renew,
  claim: (claim) => {
    // Has to come before the claim, or the first catch of a rain would be held against what was
    // taken in the last one.
    renew(claim.player);
    book.takeUsual(claim);
  },
});

export default defineWorld({
  activities: [book],
  windows: (game) => {
    const tell = () => {
      for (const player of game.players.online()) book.ask(player);
    };
    return Object.fromEntries(
      rains.map(({ name, ...rest }) => [name, { ...rest, opens: tell, closes: tell }]),
    );
  },
  login: { counters: renew },
});
