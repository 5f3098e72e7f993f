/*
 * Runs the tomb on the server. `begin` opens a run for a player: it grants free draws and fills
 * the niches. Choices are kept through `keepChoice`, and `prizesOf` turns the stored positions
 * back into prizes for the draw, its message and the check before it. A request for a draw passes
 * the checks, goes through `draws`, and then earns points for the boxes. In the player's state, p2
 * counts the free draws left and p5 holds the choices.
 */
import { type Chosen, chosenAt, placesOf } from '#activities/choices/choices';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { bossFinds } from '#server/core/bossFinds';
import { keepChoice } from '#server/core/choices';
import { drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { tomb, tombBoxes } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

const KEY = 318801601;
/**
 * Keys by number of draws: ten at once cost nine.
 */
const KEYS = { 1: 1, 10: 9 } as const;
/** On the first day there are two draws for nothing, later one a day. */
const WELCOME = 2;

interface Tier {
  /** Of each of its niches. */
  weight: number;
  /**
   * Each entry is an id and an amount. A choice is stored as a position in this list, counted from
   * one, so a change of order changes what stands in niches already chosen.
   */
  goods: readonly string[];
}

/** From the burial chamber down to the gate. Each has more to choose from than it has niches. */
const tiers: readonly Tier[] = [
  {
    weight: 1,
    goods: [
      `${TID_STAR_1},8`,
      `${EUQIP_EVO},6`,
      `${TID_JADE_ID},500`,
      `${ENCHANT_STONE},16`,
      `${Known.IMM_43},20`,
      `${Known.TID_FASHION_ID},24`,
    ],
  },
  {
    weight: 4,
    goods: [
      `${TID_STAR_1},2`,
      `${ENCHANT_STONE},4`,
      `${TID_JADE_ID},120`,
      `${Known.IMM_47},8`,
      `${Known.IMM_41},8`,
      `${Known.TID_MOUNT},12`,
    ],
  },
  {
    weight: 9,
    goods: [
      `${Known.IMM_43},3`,
      `${Known.IMM_45},3`,
      `${TID_GOODS_2},20`,
      `${Known.TID_FASHION_ID},5`,
      `${TID_GOODS_1},10`,
      `${Known.ZHU_STORE},5`,
      `${ENCHANT_STONE},1`,
      `${Known.JI_STORE},5`,
    ],
  },
  {
    weight: 12,
    goods: [
      `${TID_GOLD_ID},12000`,
      `${TID_GOODS_2},10`,
      `${TID_GOODS_1},5`,
      `${Known.TID_MOUNT},3`,
      `${Known.IMM_41},1`,
      `${Known.TID_HORN_ID},2`,
      `${Known.IMM_45},1`,
      `${TID_JADE_ID},15`,
    ],
  },
];

/** All but the best tier are filled: whoever comes chooses three prizes, and draws. */
function furnished(): Chosen[] {
  // One counter for each tier, so that niches of the same tier get different goods: the second
  // tier's three niches receive 1, 2 and 3. Position 0 in the best tier means that nothing is
  // chosen yet.
  const next = tiers.map(() => 1);
  return placesOf(tomb).map(({ tier }) => ({ pos_: tier === 1 ? 0 : next[tier - 1]++ }));
}

/** On the last day nobody draws any more, but the boxes can still be opened. */
const runs = { days: 5, every: 14, first: 7, shown: 1 };

/**
 * The bags carry what each tier has to choose from, in the order that positions refer to. Their
 * `need` is a number nobody reaches, and a claim is handled as a choice.
 */
const book = activityBook(tomb, {
  name: 'tomb',
  runs,
  describe: 'tomb_title',
  detail: 'tomb_rules',
  backbanner: 'chest_7',
  p1: KEY,
  p4: `${KEYS[1]},${KEYS[10]}`,
  bags: tiers.map(({ goods }) => ({ goods: goods.join('|'), need: Number.MAX_SAFE_INTEGER })),
  claim: keepChoice,
});

/**
 * Points are draws, as the request below earns them. Eleven draws reach the boxes at 3 and 10, but
 * not the one at 30. Both books share `runs`, so they begin and end together.
 */
const boxes = activityBook(tombBoxes, {
  name: 'tomb_boxes',
  runs,
  describe: 'tomb_title',
  bags: [
    { need: 3, goods: `${KEY},1` },
    { need: 10, goods: `${KEY},2|${TID_GOODS_2},20` },
    { need: 30, goods: `${KEY},4|${ENCHANT_STONE},5` },
    { need: 80, goods: `${KEY},8|${TID_STAR_1},4` },
    { need: 200, goods: `${KEY},15|${EUQIP_EVO},8` },
  ],
});

/** What stands in the niches; nothing where one is empty. */
const prizesOf = (player: Player): Prize[] =>
  placesOf(tomb).map(({ place, tier }) => {
    // Tiers count from one, the array from zero.
    const { weight, goods } = tiers[tier - 1];
    const { pos_ } = chosenAt({ type: tomb.type, actData: book.state(player).act }, place);
    // Position 0 looks at index -1 and finds nothing. Such a niche keeps its weight, so the
    // request has to turn a draw away while one is empty.
    return { goods: goods[pos_ - 1] ?? '', weight, great: tier === 1 };
  });

/**
 * Ten at once are never free, even when free draws are left.
 */
const isFree = (player: Player, count: number) => count === 1 && (book.state(player).act.p2 ?? 0) > 0;

const draws = drawBook({
  name: 'tomb',
  prizes: prizesOf,
  // No price at all stands for a free draw. The count is narrowed to 1 or 10, because KEYS has no
  // other entries.
  price: (player, count) => (isFree(player, count) ? undefined : `${KEY},${KEYS[count === 10 ? 10 : 1]}`),
  taken: (player, places) => {
    // Asks the same question as `price`, with the number of places as the count. With p2 at 1, a
    // single draw costs nothing and sets it to 0; the next one costs a key.
    if (isFree(player, places.length))
      book.change(player, ({ act }) => {
        act.p2 = (act.p2 ?? 0) - 1;
      });
  },
  won: (player, places) => {
    const prizes = prizesOf(player);
    // One entry for each drawn place, in the order given. A prize is a single pair of id and
    // amount, so the first is all there is.
    const list = places.map((index) => {
      const [{ tid, count }] = amountsOf(prizes[index].goods);
      return { index, item: tid, count };
    });
    player.send(Incoming.FunnyMsgProxy.treasureTombWon, { list });
  },
});

/** Each niche of a tier is opened equally often, whatever stands in it. */
function rates() {
  // With three, three, four and five niches the weights add up to 3 + 12 + 36 + 60 = 111. A niche
  // of the best tier then has 1000 / 111, rounded to 9, which is 0.9 percent; one of the lowest
  // has 10.8. Goods nobody has chosen are listed too.
  const places = placesOf(tomb);
  const all = places.reduce((sum, { tier }) => sum + tiers[tier - 1].weight, 0);
  return tiers.flatMap(({ weight, goods }) =>
    amountsOf(goods.join('|')).map(({ tid, count }) => ({
      tid,
      per: Math.round((1000 * weight) / all) / 10,
      num: count,
    })),
  );
}

/** The first visit of a run, and each new day. */
function begin(player: Player, free = 0): void {
  // Safe to repeat: once p5 is set, a call without free draws changes nothing, so both the login
  // and the page may ask. A first visit gives two draws even if a new day brings it about, not
  // three. Later days add to what is left, so unused draws pile up within the state.
  if (!book.isShown(player)) return;
  const { p5 } = book.state(player).act;
  if (p5 && !free) return;
  book.change(player, ({ act }) => {
    act.p2 = p5 ? (act.p2 ?? 0) + free : WELCOME;
    act.p5 ??= furnished();
  });
}

const tell = (player: Player, news: object) => player.send(Incoming.FunnyMsgProxy.treasureTombTold, news);
/**
 * Looked up by the word the client sends. The first one answers with no message of its own; it
 * just makes sure that the run has begun.
 */
const answers: Record<string, ((player: Player) => void) | undefined> = {
  own_choice_grid_1: (player) => begin(player),
  own_choice_person_1: (player) =>
    tell(player, { record: { name: player.name, tlist: draws.own(player).map(({ tid }) => tid) } }),
  own_choice_all: (player) => tell(player, { rates: rates() }),
};

export default defineWorld({
  activities: [book, boxes],
  // On the day on which it is only on show there is nothing to draw.
  newDay: (player) => begin(player, book.isRunning(player) ? 1 : 0),
  login: { counters: (player) => begin(player) },
  requests: {
    [Outgoing.FunnyMsgProxy.sendOptionalGrand]: (player, what) => {
      // The word comes from outside. `hasOwn` keeps names that every object inherits, such as
      // `toString`, from passing as an answer.
      const answer = Object.hasOwn(answers, String(what)) && answers[String(what)];
      if (!answer) throw new BadRequest('nobody knows that');
      answer(player);
    },
    [Outgoing.FunnyMsgProxy.sendTreasireTomb]: (player, bag, times) => {
      // The order matters: first whether the bag is the book's first one and the run is on, then
      // whether each niche is filled, and only then the draw, which costs keys.
      if (ActivityBook.of([book], whole(bag))?.place !== 0 || !book.isRunning(player)) player.notice('s4');
      else if (prizesOf(player).some(({ goods }) => !goods)) player.notice('optionalbuy12');
      else {
        // Whatever is not 10 counts as a single draw.
        const count = whole(times) === 10 ? 10 : 1;
        // Points come only after a draw that went through, and count draws, not keys: ten for nine
        // keys earn 10.
        if (draws.draw(player, count)) boxes.earn(player, count);
      }
    },
  },
  deeds: bossFinds({
    name: 'tombKeys',
    every: 2,
    goods: `${KEY},1`,
    // Running, not merely shown: keys stop on the last day, when they can no longer be spent.
    isOn: (player) => book.isRunning(player),
  }),
});
