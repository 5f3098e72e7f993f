/*
 * Builds the server's side of one companion line: it joins up to five growth books (stars, levels,
 * two kinds of pills, advances) over one state per player. Each book's write callback stores the
 * new numbers in that state, then `tell` works out powers and attributes afresh and sends them.
 * The follower that others see is shown again when the skin in use changes. Callers get the joined
 * requests and the functions that read, choose or fill up the line.
 */
import type { Companion } from '#core/companions/Companion';
import { stepOf, typeOfSkins } from '#core/companions/lines';
import { addAttributes, attributesAt, partsOf, raiseByShares } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { SHARED } from '#core/growth/Look';
import { Incoming } from '#core/tables/messages';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { tellAttributes } from '#server/core/records';
import type { WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { followerGives, type LineState } from '../growth/lines.ts';
import { lineOf, showFollower, tellLine } from './lineBooks.ts';

type Numbers = Record<string, number>;
type Rows = Pick<Companion, 'raise'> &
  Partial<Pick<Companion, 'level' | 'levels' | 'soulPills' | 'pctPills' | 'advance'>>;

export interface LineBook extends Required<Pick<WorldFeature, 'requests' | 'attributes'>> {
  raise: GrowthBook['raise'];
  wear(player: Player, skin: number): void;
  /** The power of each skin that the player has. */
  powers(player: Player): Numbers;
  tell(player: Player): void;
  /** For roles that start further on: raises what such players have, and lets the best of these skins follow. */
  grown(player: Player, skins: readonly number[]): void;
}

interface LineOptions {
  /** New skins of these are not put to use at once. */
  waits?: (skin: number) => boolean;
  /** Runs when the skins have changed. */
  changed?: (player: Player) => void;
  /** The share by which something else strengthens the skins. */
  strengthened?: (player: Player) => number;
}

/** Answers all raising along a companion line. */
export function lineBook(
  rows: Rows,
  { waits = () => false, changed, strengthened }: LineOptions = {},
): LineBook {
  const type = typeOfSkins(rows.raise.master);
  // Looked up afresh on each call, and made blank on a player's first one. Don't hold on to its
  // `sgradeDict`, because `welcome` puts a new object in its place.
  const state = (player: Player) => lineOf(player, type);
  const row = (growth: Growth) => growth as Growth<LineState>;
  const skins = row(rows.raise);

  // The write callbacks use `tell`, a constant set further down, so none may run before `lineBook`
  // has got that far.
  const raise = growthBook(skins, {
    state,
    write(player, grades) {
      // Must be found before the new grades are stored, since a skin counts as new only while it
      // has no stars. Number keys come in rising order, so if 3 and 5 arrive together and both
      // qualify, 3 is put to use.
      const line = state(player);
      // An ordinary one doesn't push aside what the player has chosen above it, such as a partner who fights.
      const fresh = Object.keys(grades)
        .map(Number)
        .find(
          (skin) => !line.sgradeDict[skin] && !waits(skin) && stepOf(type, skin) >= stepOf(type, line.use),
        );
      Object.assign(line.sgradeDict, grades);
      if (fresh) line.use = fresh;
      tell(player);
      if (fresh) showFollower(player, type);
      changed?.(player);
    },
  });
  const levels =
    rows.levels &&
    growthBook(row(rows.levels), {
      state,
      ways: rows.level && [row(rows.level)],
      // Levels belong to the line as a whole, so grade and points come under the one shared key. A
      // first level with no skin held brings the first skin too, before `tell`, so that the
      // message already has it.
      write(player, { [SHARED]: grade }, { [SHARED]: gp }) {
        Object.assign(state(player), { grade, gp });
        if (grade && !Object.keys(state(player).sgradeDict).length) welcome(player);
        tell(player);
      },
    });
  const pills = (growth: Growth, field: 'snum' | 'pctPills') =>
    growthBook(row(growth), {
      state,
      // The count is the new total, which replaces the old one.
      write(player, { [SHARED]: count }) {
        state(player)[field] = count;
        tell(player);
      },
    });
  const soulPills = rows.soulPills && pills(rows.soulPills, 'snum');
  const pctPills = rows.pctPills && pills(rows.pctPills, 'pctPills');
  const advance =
    rows.advance &&
    growthBook(row(rows.advance), {
      state,
      write(player, steps) {
        Object.assign(state(player).advanceDict, steps);
        // `tell` doesn't carry advances, so the steps go out in a message of their own.
        player.send(Incoming.ImmortalMsgProxy.immAdvance, { [type]: steps });
        tell(player);
      },
    });
  const books = [raise, levels, soulPills, pctPills, advance].filter((book) => book !== undefined);

  // Takes the place of the star book's own sum when something strengthens the skins: each skin
  // with stars is worked out again with the extra share, and its `p1` goes into `cap`.
  function strongerBy(player: Player, more: number): Numbers {
    const sum: Numbers = { cap: 0 };
    for (const skin of partsOf(skins)) {
      const stars = skins.grade(state(player), skin);
      const given = stars > 0 ? followerGives(skins.master, skin, stars, more) : undefined;
      sum.cap += given?.p1 ?? 0;
      addAttributes(sum, given);
    }
    return sum;
  }

  function attributes(player: Player): Numbers {
    const more = strengthened?.(player) ?? 0;
    const sum = more ? strongerBy(player, more) : raise.attributes(player);
    // The star book is already in the sum, with or without the extra share. Percentage pills stay
    // out because they raise the finished sum, so they must come last.
    for (const book of books)
      if (book !== raise && book !== pctPills) addAttributes(sum, book.attributes(player));
    const pills = rows.pctPills && row(rows.pctPills);
    return pills ? raiseByShares(sum, attributesAt(pills, SHARED, state(player).pctPills)) : sum;
  }

  const powers = (player: Player) =>
    Object.fromEntries(
      partsOf(skins).flatMap((skin) => {
        // Skins without stars are left out. These powers leave out the extra share, which counts
        // only in the line's `cap`.
        const grade = skins.grade(state(player), skin);
        return grade > 0 ? [[skin, attributesAt(skins, skin, grade)?.p1 ?? 0]] : [];
      }),
    );
  const tell = (player: Player) => tellLine(player, type, powers(player), attributes(player).cap ?? 0);

  /** Spirits come with their first level, in their plainest shape. */
  function welcome(player: Player): void {
    const [first] = partsOf(skins);
    Object.assign(state(player), { use: first, sgradeDict: { [first]: 1 } });
    showFollower(player, type);
  }

  // A skin without stars changes nothing and sends nothing. `use` must be set first, as both calls
  // after it read it.
  function wear(player: Player, skin: number): void {
    if (!state(player).sgradeDict[skin]) return;
    state(player).use = skin;
    tell(player);
    showFollower(player, type);
  }

  return {
    requests: joinRequests(...books),
    attributes,
    raise: raise.raise,
    wear,
    powers,
    tell,
    // Any listed skin still without stars gets one, or `wear` would refuse it. The last skin that
    // doesn't wait is worn, so the list should run from least to best: of 3, 5 and 7 with 7
    // waiting, 5 follows; if all wait, 3 does.
    grown(player, found) {
      if (!found.length) return;
      raise.grown(player, found);
      for (const skin of found) if (!state(player).sgradeDict[skin]) state(player).sgradeDict[skin] = 1;
      for (const book of books) if (book !== raise) book.grown(player);
      wear(player, found.findLast((skin) => !waits(skin)) ?? found[0]);
      changed?.(player);
      tellAttributes(player);
    },
  };
}
