import type { ActivityBook, Claim } from '#server/core/activityBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { leftBehind } from './leftBehind.ts';

interface Options<State> {
  name: string;
  /** Activities that run together. Their bags ask the part by `progress`. */
  books: () => readonly ActivityBook[];
  /** Of a run that begins at that second. */
  fresh: (player: Player, start: number) => State;
}

/**
 * What a player does in one run of some activities: `part(player).points`. Another run begins anew; what was reached in
 * the last one and not fetched comes by mail.
 */
export function runPart<State extends object>({ name, books, fresh }: Options<State>) {
  const parts = slice(name, () => ({ start: 0, state: null as State | null }));
  let late: { book: ActivityBook; left: ReturnType<typeof leftBehind> }[] | undefined;
  /** The last run is looked through: its bags still ask how it stood. */
  let isEnding = false;

  const followed = () => {
    late ??= books().map((book) => ({
      book,
      left: leftBehind({
        book,
        isReached: (player, _, { progress, price, cost, need = 0 }) =>
          !price && !cost && (progress?.(player) ?? 0) >= need,
      }),
    }));
    return late;
  };

  function part(player: Player): State {
    const own = parts(player);
    if (isEnding && own.state) return own.state;
    isEnding = true;
    const [start] = followed().map(({ left }) => left.follow(player).start);
    isEnding = false;
    if (!own.state || own.start !== start) Object.assign(own, { start, state: fresh(player, start) });
    return own.state as State;
  }

  return Object.assign(part, {
    /** For the `taken` of each of the books. */
    took: (book: ActivityBook, { player, place }: Claim) =>
      followed()
        .find((one) => one.book === book)
        ?.left.took(player, place),
  });
}
