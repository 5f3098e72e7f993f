import { FIRST_ROBE } from '#content/looks';
import { addAttributes, attributesAt, partsOf, raiseByShares, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { type Attire, lookGives, SHARED } from '#core/growth/Look';
import type { Mirror, WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { whole } from '../values.ts';
import { type GrowthBook, growthBook } from './growthBook.ts';
import { joinRequests } from './joinRequests.ts';
import { looks } from './records.ts';

type Grades = Record<string, number>;

interface LookBookOptions {
  /** The player's record of them. */
  record: Mirror<Grades>;
  /** The field by which everybody sees the one in use. */
  seen: 'b' | 'm' | 'w' | 'wing';
  /** The field for the power of all of them together. */
  power: string;
  /** What else makes one of them give more. */
  factor?: (player: Player, part: number) => number;
  /** Whoever has none in use puts on the first that comes. */
  wornAtOnce?: true;
}

export interface LookBook extends Required<Pick<WorldFeature, 'requests' | 'attributes'>> {
  raise: GrowthBook['raise'];
  /** For roles that start further on: raises what such players have, and puts on the first of them. */
  grown(player: Player, parts: readonly number[]): void;
  /** Puts one on; 0 takes it off. */
  wear(player: Player, part: number): void;
  /** Tells the client the power of one anew, once its factor has changed. */
  retell(player: Player, part: number): void;
}

/** Answers all that players do with things to wear or ride: activates, raises and strengthens them, and puts them on. */
export function lookBook(
  look: Attire,
  { record, seen, power, factor = () => 1, wornAtOnce }: LookBookOptions,
): LookBook {
  const { raise, soulPills, pctPills } = look;

  const givenBy = (player: Player, part: number) =>
    lookGives(look, record(player), part, factor(player, part));

  /** What all of them give, raised by the pills that they share. */
  function attributes(player: Player): Grades {
    const sum: Grades = { cap: 0 };
    for (const part of partsOf(raise)) {
      const given = givenBy(player, part);
      sum.cap += given.p1 ?? 0;
      addAttributes(sum, given);
    }
    return raiseByShares(sum, attributesAt(pctPills, SHARED, pctPills.grade(record(player), SHARED)));
  }

  const tell = (player: Player, changed: Grades, parts: readonly number[]) => {
    Object.assign(record(player), changed);
    const powers = Object.fromEntries(parts.map((part) => [`scap_${part}`, givenBy(player, part).p1 ?? 0]));
    record.change(player, { ...changed, ...powers, [power]: attributes(player).cap });
  };
  const bookOf = (growth: Growth<Grades>, field: (part: string) => string) =>
    growthBook(growth, {
      state: record,
      write(player, grades) {
        const entries = Object.entries(grades);
        const changed = Object.fromEntries(entries.map(([part, grade]) => [field(part), grade]));
        tell(player, changed, growth === pctPills ? [] : entries.map(([part]) => Number(part)));
        if (wornAtOnce && growth === raise && !record(player).use) wear(player, Number(entries[0][0]));
      },
    });
  const book = bookOf(raise, (part) => part);
  const eat = joinRequests(
    bookOf(soulPills, (part) => `snum_${part}`),
    bookOf(pctPills, () => look.pctPill.field),
  );

  function wear(player: Player, part: number): void {
    if (part && !record(player)[part]) return;
    record.change(player, { use: part });
    const bare = seen === 'b' ? FIRST_ROBE : '';
    looks.change(player, { [seen]: part ? String(templateOf(raise, part)?.p5 ?? '') : bare });
  }

  return {
    requests: {
      ...book.requests,
      [look.eat]: (player, op, kind, count = 1, part = undefined) =>
        eat[look.eat](player, op, kind, count, part),
      [look.wear]: (player, part) => wear(player, whole(part, 1)),
      ...(look.takeOff && { [look.takeOff]: (player: Player) => wear(player, 0) }),
    },
    attributes,
    raise: book.raise,
    grown(player, parts) {
      book.grown(player, parts);
      const fresh = parts.filter((part) => !record(player)[part]);
      tell(player, Object.fromEntries(fresh.map((part) => [part, 1])), fresh);
      if (parts.length) wear(player, parts[0]);
    },
    wear,
    retell: (player, part) => tell(player, {}, [part]),
  };
}
