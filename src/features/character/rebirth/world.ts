import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { riseLevel } from '#server/core/levels';
import { rebirth, role, turnup } from '#server/core/records';
import { measuresOf } from '#server/core/taskBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { conditionsOf, LIFE, peak, type RebirthState, rebirths, rebirthTemplate } from './rebirth.ts';
import { chapterFor } from './sample.ts';

/** What the conditions compare, by their kinds. */
const measures: Record<number, number | undefined> = {
  1: Measure.LEVEL,
  5: Measure.CHAPTERS,
  7: Measure.SKILL_LEVELS,
  8: Measure.PASSIVE_LEVELS,
};
const REALM = 16;

function stateOf(player: Player): RebirthState {
  const { 1: grade, v1, v2, v3, v4, peak: set } = rebirth(player);
  return { grade, progress: [v1, v2, v3, v4], isPeak: !!set };
}

const book: GrowthBook = growthBook<RebirthState>(rebirths, {
  state: stateOf,
  write: (player, { [LIFE]: grade }) => {
    rise(player, grade);
    // Experience that waited for a peak counts now.
    riseLevel(player);
    give(player, String(rebirthTemplate(grade)?.p6 ?? ''), { show: true });
  },
});
const peakBook = growthBook<RebirthState>(peak, {
  state: stateOf,
  write: (player) => rebirth.change(player, { peak: 1 }),
});

function rise(player: Player, grade: number): void {
  rebirth(player)[1] = grade;
  rebirth.change(player, { 1: grade, cap: book.power(player), ...progressOf(player) });
}

/** How far the conditions of the next grade are. Goods count where they lie: the client sees them itself. */
function progressOf(player: Player): Record<'v1' | 'v2' | 'v3' | 'v4', number> {
  const known = measuresOf(player);
  const values = conditionsOf(rebirthTemplate(rebirth(player)[1] + 1)).map(({ kind }) =>
    kind === REALM ? turnup(player)[1] : (known[measures[kind] ?? 0]?.(player) ?? 0),
  );
  const [v1 = 0, v2 = 0, v3 = 0, v4 = 0] = values;
  return { v1, v2, v3, v4 };
}

/**
 * A role that starts further on was reborn as soon as the chapters allowed it, unless it starts with a grade of its own.
 * What grows only after a rebirth calls this first.
 */
export function riseByNow(player: Player): void {
  let { 1: grade } = rebirth(player);
  const mayRise = () => chapterFor(grade + 1) < role(player).chapter;
  if (!grade) while (grade < MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL && mayRise()) grade++;
  if (grade) rise(player, grade);
}

export default defineWorld({
  requests: joinRequests(book, peakBook),
  attributes: book.attributes,
  measures: { [Measure.REBIRTH]: (player) => rebirth(player)[1] },

  deeds: (player, kind) => {
    if (kind !== Deed.RISE) return;
    const progress = progressOf(player);
    const own = rebirth(player);
    const names = Object.keys(progress) as (keyof typeof progress)[];
    if (names.some((name) => own[name] !== progress[name])) rebirth.change(player, progress);
  },

  grown: riseByNow,

  drops: [
    { goods: [StaticData.FENG_HUANG_HUO], from: 180, boss: 12 },
    { goods: [StaticData.QIAN_CHENG_MENG], from: 180, boss: 12 },
  ],
});
