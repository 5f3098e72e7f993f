/*
 * Keeps the server side of a handbook in two mirrored records per player, card totals and skill
 * levels. The two growth books read both records through one shared state, yet each writes back
 * only its own. The attributes are worked out from the same records on demand, so nothing computed
 * is stored here. The world definition at the end joins requests, login, growth and drops around
 * them.
 */
import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { firstDrops, risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { bookCards, bookSkills, type HandbookRecord, skillBonus, skillOfCard } from './growth.ts';
import { foundBy, herbTrail } from './sample.ts';

type Numbers = Record<string, number>;

const In = Incoming.HandbookMsgProxy;

/**
 * The default is a function, so a player without a record gets an object of his own.
 */
const totals = mirror('handbookCards', In.message878, (): Numbers => ({}));
const levels = mirror('handbookSkills', In.handbookUpdate, (): Numbers => ({}));

const state = (player: Player): HandbookRecord => ({
  totals: totals(player),
  bookSkillDict: levels(player),
});
const cards = growthBook(bookCards, { state, write: totals.change });
const skills = growthBook(bookSkills, { state, write: levels.change });

/** Each card as its skill makes it stronger. */
function gives(player: Player): Numbers {
  // The cap starts at 0 because the loop adds to it, and a player without cards still gets a
  // number.
  const sum: Numbers = { cap: 0 };
  for (const card of partsOf(bookCards)) {
    const skill = skillOfCard(card);
    // A skill without a record counts as level 0. A bonus of 20 makes the factor 1.2, and a value
    // of 50 becomes 60.
    const factor = 1 + skillBonus(skill, levels(player)[skill] ?? 0) / 100;
    const given = Object.entries(attributesAt(bookCards, card, totals(player)[card] ?? 0) ?? {}).map(
      ([name, value]) => [name, typeof value === 'number' ? Math.round(value * factor) : value],
    );
    const raised = Object.fromEntries(given);
    // Takes p1 after the skill's factor and rounding, so the power agrees with the attributes
    // added below.
    sum.cap += raised.p1 ?? 0;
    addAttributes(sum, raised);
  }
  return sum;
}

export default defineWorld({
  requests: joinRequests(cards, skills),
  attributes: gives,
  login: {
    counters: (player) => {
      totals.tell(player);
      levels.tell(player);
    },
  },
  grown: (player) => {
    // Cards also take in what the player's chapter has found; skills grow without such a list.
    cards.grown(player, foundBy(role(player).chapter));
    skills.grown(player);
  },
  drops: [...firstDrops(herbTrail), ...risingDrops(herbTrail, { boss: 20 })],
});
