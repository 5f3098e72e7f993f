/*
 * The server's side of both tendon kinds. Each has a state that is mirrored to the client and a
 * growth book that raises it by the same rules the client uses, and the world definition joins the
 * two for requests, login, attributes and drops.
 */
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import { beastTrail } from './sample.ts';
import { tendons, wildTendons } from './tendons.ts';

const { SkillMsgProxy: Tell } = Incoming;

type Grades = Record<string, number>;

const own = mirror('tendons', Tell.tendonsInfo, (): Grades => ({ cap: 0 }));
const wild = mirror('wildTendons', Tell.wildTendonsInfo, (): Grades => ({}));

const ownBook = growthBook(tendons, {
  state: own,
  // The levels go into the state first, because the power sent along as cap is worked out from
  // that state.
  write(player, levels) {
    Object.assign(own(player), levels);
    own.change(player, { ...levels, cap: ownBook.power(player) });
  },
});
const wildBook = growthBook(wildTendons, { state: wild, write: wild.change });

export default defineWorld({
  requests: { ...ownBook.requests, ...wildBook.requests },
  login: {
    counters: (player) => {
      own.tell(player);
      wild.tell(player);
    },
  },
  attributes(player) {
    const sum = ownBook.attributes(player);
    // Adds by name, as both kinds can give the same attribute.
    for (const [name, value] of Object.entries(wildBook.attributes(player)))
      sum[name] = (sum[name] ?? 0) + value;
    return sum;
  },
  grown(player) {
    ownBook.grown(player, undefined, eagerShare(player));
    // Strictly behind the player: a beast from chapter 5 counts from chapter 6 on.
    const found = beastTrail.filter(({ from }) => from < role(player).chapter);
    wildBook.grown(
      player,
      found.map(({ part }) => part),
      eagerShare(player),
    );
  },
  drops: risingDrops(beastTrail, { road: 0.3, boss: 25 }),
});
