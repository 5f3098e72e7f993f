/*
 * Plays the server's side of the feature. Two mirrors keep each player's animal levels with the
 * places, and the part levels; the growth books read both through state and write back through the
 * mirror of their own. Around them stand the requests, the login, the start of advanced players
 * and the drops.
 */
import { addAttributes, partsOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { firstDrops, risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  GoOp,
  type GoSlot,
  type MythicalRecord,
  mythicalAnimals,
  mythicalParts,
  partsOfAnimal,
  places,
} from './growth.ts';
import { animalTrail } from './sample.ts';

const { mythicalUpg, message1161 } = Incoming.MythicalMsgProxy;

/** Bosses leave the parts of an animal over so many chapters each: together before the next one comes. */
const APART = 5;

/**
 * The places live in the same record as the levels, under go beside the numeric ids.
 */
const levels = mirror('mythicalAnimals', mythicalUpg, (): MythicalRecord['upgData'] => ({ go: [] }));
const partLevels = mirror('mythicalParts', message1161, (): MythicalRecord['upgPartData'] => ({}));
/**
 * Both books get both records, because an animal's next level depends on the levels of its parts.
 */
const state = (player: Player): MythicalRecord => ({
  upgData: levels(player),
  upgPartData: partLevels(player),
});

const animals = growthBook(mythicalAnimals, { state, write: levels.change });
const parts = growthBook(mythicalParts, { state, write: partLevels.change });

/** Somebody takes a place, and leaves the one that it had. Nobody, 0, leaves it free. */
function place(player: Player, seat: number, animal: number): void {
  // Only an animal with a level may go along. 0 passes this check, since it clears a place.
  if (animal && !levels(player)[animal]) {
    player.notice('public010');
    return;
  }
  // Builds the whole list anew. If animal 1 moves from seat 1 to seat 3, index 2 takes it and
  // index 0 becomes null; whoever stood in seat 3 drops out and is not swapped.
  const go = Array.from({ length: places() }, (_, index): GoSlot | null => {
    const slot = levels(player).go?.[index] ?? null;
    // Seats count from 1, the list from 0.
    if (index === seat - 1) return animal ? { subType: animal } : null;
    return slot?.subType === animal ? null : slot;
  });
  levels.change(player, { go });
}

export default defineWorld({
  requests: {
    ...joinRequests(animals, parts),
    [Outgoing.MythicalMsgProxy.requestGo](player, op, seat, animal) {
      // Whom the player calls comes by itself: the client knows who goes along.
      if (op === GoOp.PLACE) place(player, whole(seat, 1, places()), whole(animal ?? 0));
    },
  },
  // Both books add into the same sum, so animals and parts count together.
  attributes(player) {
    const sum: Record<string, number> = {};
    for (const book of [animals, parts]) addAttributes(sum, book.attributes(player));
    return sum;
  },
  login: {
    counters(player) {
      partLevels.tell(player);
      levels.tell(player);
    },
  },
  starts: {
    /** `seasons:20` gives so many of all pieces. */
    seasons(player, text) {
      // The count is held to 1 to 999 and applies to each of the 24 pieces.
      const count = whole(Number(text), 1, 999);
      give(
        player,
        animalTrail.map(({ tid }) => ({ tid, count })),
      );
    },
  },
  grown(player) {
    const { chapter } = role(player);
    // The chapter has to be past the one where the pieces begin: at 80 the tiger is not there yet,
    // at 81 it is. The first part speaks for all six, which share their chapter.
    const found = partsOf(mythicalAnimals).filter(
      (animal) => animalTrail[partsOfAnimal(animal)[0] - 1].from < chapter,
    );
    if (!found.length) return;
    // Parts grow before the animals, whose levels ask for them.
    parts.grown(player, found.flatMap(partsOfAnimal));
    animals.grown(player, found);
    // The first animal that is awake takes seat 1, so such a player does not start without
    // company.
    const [first] = found.filter((animal) => levels(player)[animal]);
    if (first) place(player, 1, first);
  },
  drops: [...firstDrops(animalTrail, APART), ...risingDrops(animalTrail, { boss: 30, road: 0.3 })],
});
