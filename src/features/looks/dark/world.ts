/*
 * Joins the dark series to the server: requests, login, attributes, drops, and the start of roles
 * that begin further on. Raising is left to the books; the handler here only places suits and
 * changes the form.
 */
import { DarkOp } from '#core/tables/DarkOp';
import { Outgoing } from '#core/tables/messages';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  attributes,
  darkLines,
  grownParts,
  partBook,
  place,
  skillBook,
  suitBook,
  takeForm,
  tellDark,
} from './sample/books.ts';
import { darkTrail } from './sample.ts';

const { PlayerMsgProxy: Ask } = Outgoing;

const others = {
  requests: {
    [Ask.sendDarkSuitUp]: (player: Player, op: unknown, one: unknown, seat: unknown) => {
      // Skill 0 is a valid request for the form and ends it; an op that is neither of the two does
      // nothing here.
      if (op === DarkOp.PLACE) place(player, whole(one, 1), whole(seat, 1));
      else if (op === DarkOp.FORM) takeForm(player, whole(one));
    },
  },
};

export default defineWorld({
  requests: joinRequests(partBook, suitBook, skillBook, others),
  joins: joinRequests(...darkLines.map(({ book }) => book)),
  login: { player: tellDark },
  attributes,
  grown(player) {
    const { chapter } = role(player);
    // Strictly less: a role in chapter 30 gets nothing yet, one in chapter 31 has the first suit.
    const found = darkTrail.filter(({ from }) => from < chapter);
    if (!found.length) return;
    grownParts(
      player,
      found.flatMap(({ parts }) => parts),
    );
    // The index picks the look, so the array must keep the order of darkLines: cloths, weapons,
    // wings.
    for (const [index, line] of darkLines.entries())
      line.grown(
        player,
        found.map(({ cloth, weapon, wings }) => [cloth, weapon, wings][index]),
      );
    suitBook.grown(player);
    skillBook.grown(player);
    // Comes last because place refuses a suit that has no level yet. In chapter 120 suits 1 and 2
    // go to seats 1 and 2.
    for (const index of found.keys()) place(player, index + 1, index + 1);
  },
  drops: darkTrail.flatMap(({ from, threads, tokens }) => [
    // All parts once, so that everybody has a cloth to begin with.
    ...threads.map((thread) => ({ goods: [thread], from, to: from, boss: 100 })),
    ...threads.map((thread) => ({ goods: [thread], from: from + 1, boss: 6 })),
    ...tokens.map((token) => ({ goods: [token], from, boss: 4 })),
  ]),
});
