import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { GreatLook } from '#core/growth/Look';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import type { AttrTemp } from '#core/tables/templates';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { fashions, mounts, tellAttributes } from '#server/core/records';
import { type Mirror, mirror, type WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { lineOf } from '../../../companions/core/sample/lineBooks.ts';
import { freshState, type GreatState, type Numbers } from '../greatState.ts';
import { type Worshipped, worshipBonus } from '../powers.ts';

const { ImmortalMsgProxy: Tell } = Incoming;

/** What is kept beside the grades of the great looks, which stand with those of the ordinary ones. */
export const greats = mirror('greatLooks', Tell.nineRankInfo, freshState);

interface LineOptions {
  look: GreatLook;
  /** The field that tells the power of all of them. */
  cap?: string;
  /** What strengthens single ones. */
  medicines?: readonly Growth<GreatState>[];
  worships?: { received: 'nineWcount' | 'tenMountkWcount'; line: Worshipped };
}

export interface GreatLine extends Required<Pick<WorldFeature, 'attributes'>> {
  look: GreatLook;
  /** Answers their raising. Others own the requests: they go into the `joins` of a world. */
  book: GrowthBook;
  gradesOf(player: Player): Numbers;
  /** Tells what they are worth now, and grades that have changed. */
  tell(player: Player, changed?: Numbers): void;
  /** The power of one of them; 0 for whoever doesn't have it. */
  powerOf(player: Player, part: number): number;
  /** Adds worships that one of them has received. */
  worshipped(player: Player, part: number, times?: number): void;
  /** For roles that start further on: gives them these, and raises them as such players have. */
  grown(player: Player, parts: readonly number[]): void;
}

/** Types whose grades the player's own records have. */
const RECORDS: Readonly<Record<number, Mirror<Numbers> | undefined>> = {
  [MasterType.MOUNT]: mounts,
  [MasterType.FASHION]: fashions,
};

/** Keeps a line of great looks, and answers its raising. */
export function greatLine({ look, cap, medicines = [], worships }: LineOptions): GreatLine {
  const { master, type, raise } = look;
  const record = RECORDS[master];
  const gradesOf = (player: Player): Numbers => record?.(player) ?? lineOf(player, type).sgradeDict;

  /** What one of them gives: by its grade, its medicines, and its worships. */
  function givenBy(player: Player, part: number): Numbers {
    const sum: Numbers = { cap: 0 };
    const grade = gradesOf(player)[part];
    if (!grade) return sum;
    const state = greats(player);
    const add = (given: AttrTemp | undefined, times = 1) => {
      sum.cap += Math.round((given?.p1 ?? 0) * times);
      const grown = Object.entries(given ?? {}).map(([name, value]) => [
        name,
        Math.round(Number(value) * times),
      ]);
      addAttributes(sum, Object.fromEntries(grown));
    };
    add(attributesAt(raise, part, grade));
    for (const medicine of medicines) add(attributesAt(medicine, part, medicine.grade(state, part)));
    if (worships) add(worshipBonus(worships.line), state[worships.received][part] ?? 0);
    return sum;
  }

  function attributes(player: Player): Numbers {
    const sum: Numbers = { cap: 0 };
    for (const part of partsOf(raise)) addAttributes(sum, givenBy(player, part));
    return sum;
  }

  function tell(player: Player, changed: Numbers = {}): void {
    const power = cap ? { [cap]: attributes(player).cap } : {};
    if (record) record.change(player, { ...changed, ...power });
    else {
      const grades = Object.entries(changed).map(([part, grade]) => [`skg_${part}`, grade]);
      player.send(Tell.immData, { [type]: { ...Object.fromEntries(grades), ...power } });
    }
  }

  const book = growthBook(raise, {
    // All lines of a type share its record.
    state: (player) => record?.(player) ?? lineOf(player, type),
    write(player, grades) {
      Object.assign(gradesOf(player), grades);
      tell(player, grades);
    },
  });

  return {
    look,
    book,
    gradesOf,
    attributes,
    tell,
    powerOf: (player, part) => givenBy(player, part).cap,
    worshipped(player, part, times = 1) {
      if (!worships) return;
      const received = greats(player)[worships.received];
      greats.change(player, { [worships.received]: { ...received, [part]: (received[part] ?? 0) + times } });
      tell(player);
      tellAttributes(player);
    },
    grown(player, parts) {
      const grades = gradesOf(player);
      for (const part of parts) grades[part] ||= 1;
      book.grown(player, parts);
      tell(player, Object.fromEntries(parts.map((part) => [part, grades[part]])));
    },
  };
}

/** Answers the raising of what is kept beside their grades. */
export function besideBook(
  growth: Growth<GreatState>,
  field: keyof GreatState,
  line?: GreatLine,
): GrowthBook<GreatState> {
  return growthBook(growth, {
    state: greats,
    write(player, grades) {
      const now = greats(player)[field];
      const value = typeof now === 'number' ? Object.values(grades)[0] : { ...now, ...grades };
      greats.change(player, { [field]: value });
      line?.tell(player);
    },
  });
}
