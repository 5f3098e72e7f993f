/*
 * Keeps a player's part levels, part stars and group levels on the server and answers the requests
 * that raise them. Three mirrored records together make up the `PartRecord` that all three growth
 * books read as their state. Stars and groups are written straight to their records, while levels
 * pass through `write`, which stores experience and power beside them. Attributes are summed over
 * the three books, and at login each record is told to the player.
 */
import { addAttributes, attributesAt } from '#core/growth/attributes';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { mirror, type WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { FeedOp, type PartCollection, type PartRecord } from './partCollection.ts';

type Grades = Record<number, number>;

interface BookOptions {
  /** Tells what is kept of the collection. */
  name: string;
  /** The messages of levels, stars and groups. */
  messages: readonly [levels: number, stars: number, groups: number];
  /** The power of a part's level, where it gives more than its template says. */
  power?(part: number, level: number): number;
}

export interface PartBooks
  extends Required<Pick<WorldFeature, 'requests' | 'attributes'>>,
    Pick<WorldFeature, 'login'> {
  state(player: Player): PartRecord;
  /** Raises parts as far as players of this chapter have, and their groups with them. */
  grown(player: Player, parts: readonly number[]): void;
  /** Lets parts have levels and stars, and groups levels, whatever that costs. */
  put(player: Player, have: Partial<Record<'levels' | 'stars' | 'groups', Grades>>): void;
}

/** The server's side of a `partCollection`. */
export function partBooks(
  { levels, stars, groups }: PartCollection,
  {
    name,
    messages: [levelMessage, starMessage, groupMessage],
    power = (part, level) => attributesAt(levels, part, level)?.p1 ?? 0,
  }: BookOptions,
): PartBooks {
  const fresh = (): Record<string, number> => ({});
  const partLevels = mirror(`${name}Levels`, levelMessage, fresh);
  const partStars = mirror(`${name}Stars`, starMessage, fresh);
  const groupLevels = mirror(`${name}Groups`, groupMessage, fresh);
  const state = (player: Player): PartRecord => ({
    partUpgData: partLevels(player),
    partStarData: partStars(player),
    groupUpgData: groupLevels(player),
  });

  // Each part fills three keys of the one level record: part 7 at level 3 with 40 experience
  // becomes `7: 3`, `gp_7: 40` and `cap_7: power(7, 3)`. A part missing from `points` gets 0
  // experience, so callers have to pass points for every part they grade.
  function write(player: Player, grades: Grades, points: Grades): void {
    const entries = Object.entries(grades).flatMap(([part, level]) => [
      [part, level],
      [`gp_${part}`, points[Number(part)] ?? 0],
      [`cap_${part}`, power(Number(part), level)],
    ]);
    partLevels.change(player, Object.fromEntries(entries));
  }

  const feeding = growthBook(levels, { state, write });
  const starring = growthBook(stars, { state, write: partStars.change });
  const rising = growthBook(groups, { state, write: groupLevels.change });
  // Object keys are strings, hence `Number`. Integer keys come in ascending order, so this is the
  // lowest message number that the feeding book answers.
  const [feed] = Object.keys(feeding.requests).map(Number);

  return {
    state,
    requests: {
      ...joinRequests(feeding, starring, rising),
      // Stands after the spread so that it replaces the joined handler of the same message. With
      // `FeedOp.GROUP` the last value is a group and no part, so it is turned into that group's
      // members; any other op goes on to the feeding book's own handler.
      [feed](player, op, part) {
        if (op !== FeedOp.GROUP) feeding.requests[feed](player, op, part);
        else feeding.raiseAll(player, groups.members(whole(part, 1)));
      },
    },
    attributes(player) {
      const sum: Record<string, number> = {};
      for (const book of [feeding, starring, rising]) addAttributes(sum, book.attributes(player));
      return sum;
    },
    login: {
      counters(player) {
        for (const record of [partLevels, partStars, groupLevels]) record.tell(player);
      },
    },
    grown(player, parts) {
      // Stars go first because the others lean on them: a part's levels are gated on having a
      // star, and groups take the stars of their parts as the level they count.
      starring.grown(player, parts);
      feeding.grown(player, parts);
      rising.grown(player);
    },
    put(player, { levels: given = {}, stars: found = {}, groups: raised = {} }) {
      // Only levels are given, so the experience is set to the total at which each level begins.
      // Without it the `gp_` keys would fall to 0 and disagree with the levels.
      const points = Object.entries(given).map(([part, level]) => [
        part,
        levels.points?.total(Number(part), level) ?? 0,
      ]);
      partStars.change(player, found);
      write(player, given, Object.fromEntries(points));
      groupLevels.change(player, raised);
    },
  };
}
