import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import type { ActivityBook } from './activityBook.ts';

interface Options<State> {
  name: string;
  /** The activity, or one of several that run together. */
  book: () => ActivityBook;
  /** Of a run that begins at that second. */
  fresh: (player: Player, start: number) => State;
}

/** What a player does in one run of an activity, beside what its book counts: `part(player).points`. */
export function runPart<State extends object>({ name, book, fresh }: Options<State>) {
  const parts = slice(name, () => ({ start: 0, state: null as State | null }));
  return (player: Player): State => {
    const own = parts(player);
    const { start } = book().state(player);
    if (!own.state || own.start !== start) Object.assign(own, { start, state: fresh(player, start) });
    return own.state as State;
  };
}
