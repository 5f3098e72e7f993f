import { type Amount, amountsOf, shortOf } from '#core/goods/enough';
import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import { type Growth, type Raiser, requestOf } from '#core/growth/Growth';
import { costOf, headroom, raiseState } from '#core/growth/raiseState';
import type { WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { whole } from '../values.ts';
import { held, pay } from './bag.ts';
import { deed } from './deed.ts';
import { rebirth, role, tellAttributes, turnup } from './records.ts';
import './templates.ts';

type Grades = Record<number, number>;

interface BookOptions<State extends object> {
  /** The player's record, in the shape that the growth reads: mostly a `mirror`. */
  state: (player: Player) => State;
  /** Writes new grades into the record and tells the client. */
  write: (player: Player, grades: Grades) => void;
  /** What tasks count a raise as, one of `Deed`. */
  deed?: number;
}

export interface GrowthBook extends Required<Pick<WorldFeature, 'requests' | 'attributes'>> {
  /** Raises a part as the player's own request does: checked and paid. Answers whether it went. */
  raise(player: Player, part: number, times?: number): boolean;
  /** Raises parts in turn, those that are behind first, as far as goods and money go. */
  raiseAll(player: Player, parts: readonly number[]): boolean;
  /** The fighting power of all parts together. */
  power(player: Player): number;
}

const LACKING = 'public015';

const records = new Map<Growth, (player: Player) => object>();

/** A player, as whoever checks a raise sees it. */
export function raiserOf(player: Player): Raiser {
  return {
    chapter: () => role(player).chapter,
    level: () => role(player).grade,
    realm: () => turnup(player)[1],
    rebirth: () => rebirth(player)[1],
    vip: () => role(player).vipGrade,
    held: (tid) => held(player, tid),
    stateOf: <State extends object>(growth: Growth<State>) => {
      const record = records.get(growth);
      if (!record) throw new Error(`No growthBook keeps the growth of master type ${growth.master}`);
      return record(player) as State;
    },
  };
}

/** How far a player has raised something, and the fighting power that it gives; nothing for what isn't there. */
export function raisedPart(
  player: Player,
  master: number,
  part: number,
): { grade: number; power: number } | undefined {
  for (const [growth, record] of records) {
    if (growth.master !== master || !partsOf(growth).includes(part)) continue;
    const grade = growth.grade(record(player), part);
    return grade > 0 ? { grade, power: attributesAt(growth, part, grade)?.p1 ?? 0 } : undefined;
  }
  return undefined;
}

/**
 * Answers all raising of a growth: checks it as the client does, takes the cost, writes the grades down and counts what
 * they give. Its members go into the `defineWorld` of the feature:
 *
 *     const book = growthBook(wings, { state: album, write: album.change });
 *     export default defineWorld({ requests: book.requests, attributes: book.attributes });
 */
export function growthBook<State extends object>(
  growth: Growth<State>,
  { state, write, deed: counts }: BookOptions<State>,
): GrowthBook {
  records.set(growth, state);
  const [id, ...first] = requestOf(growth);

  function take(player: Player, grades: Grades, raised: number, cost: readonly Amount[]): boolean {
    if (!raised || !pay(player, cost)) return false;
    write(player, grades);
    tellAttributes(player);
    if (counts) deed(player, counts, raised);
    return true;
  }

  function raise(player: Player, part: number, times = 1): boolean {
    const { is, grade, times: covered, cost } = raiseState(growth, part, times, raiserOf(player));
    if (is === 'ready') return take(player, { [part]: grade + covered }, covered, cost);
    // The client checks before it asks. If it knew less than we do, it waits for an answer all the same.
    player.notice(is === 'short' ? LACKING : 'skill006');
    return false;
  }

  function raiseAll(player: Player, parts: readonly number[]): boolean {
    const who = raiserOf(player);
    const grades: Grades = {};
    let raised = 0;
    let total: Amount[] = [];
    let open = parts.map((part) => ({ part, ...headroom(growth, part, who) })).filter(({ room }) => room > 0);
    while (open.length) {
      const next = open.reduce((least, one) => (one.grade < least.grade ? one : least));
      const sum = amountsOf([...total, ...costOf(growth, next.part, next.grade, 1, who)]);
      const affordable = !shortOf(sum, 1, who.held);
      if (affordable) {
        total = sum;
        raised++;
        next.room--;
        grades[next.part] = ++next.grade;
      }
      if (!affordable || !next.room) open = open.filter((one) => one !== next);
    }
    if (!raised) player.notice(LACKING);
    return take(player, grades, raised, total);
  }

  function attributes(player: Player): Record<string, number> {
    const sum: Record<string, number> = { cap: 0 };
    for (const part of partsOf(growth)) {
      const given = attributesAt(growth, part, growth.grade(state(player), part));
      sum.cap += given?.p1 ?? 0;
      addAttributes(sum, given);
    }
    return sum;
  }

  return {
    requests: {
      [id]: (player, ...values) => {
        if (first.some((value, index) => value !== values[index])) return;
        const [part, times] = [...(growth.single ? [1] : []), ...values.slice(first.length)];
        if (partsOf(growth).includes(whole(part)))
          raise(player, whole(part), whole(times ?? 1, 1, growth.atOnce ?? 1));
      },
    },
    attributes,
    raise,
    raiseAll,
    power: (player) => attributes(player).cap,
  };
}
