/*
 * Makes up the sample data for advances: one template and one set of attributes for each step of
 * each companion type and number of advances. `steps` is the common source, so a template and its
 * attributes share one `attrid`. Pictures and phrases come from the same list of skills, which
 * therefore sets their order and numbering.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { MasterType } from '#core/tables/MasterType';
import { followers, MOST_ADVANCES } from '../core/sample/companions.ts';
import { MATERIALS } from '../core/sample/growths.ts';

/** A skill for each advance, and the sign that stands for it. */
const WAKE_SKILLS = [
  ['First Light', 'sunrise', 'Erstes Licht'],
  ['Open Eyes', 'eye-target', 'Offene Augen'],
  ['Steady Heart', 'heart-beats', 'Festes Herz'],
  ['Second Wind', 'wind-slap', 'Zweiter Atem'],
  ['Awakening', 'third-eye', 'Erwachen'],
] as const;

/** What makes the blows of each companion type harder. */
const BLOWS: Readonly<Record<number, string>> = {
  [MasterType.PARTNER]: 'fereatk',
  [MasterType.PET]: 'petatk',
  [MasterType.FIRE]: 'firedamup',
  [MasterType.ZEDLING]: 'bladeatkp',
};
/** In tenths of a percent, for each advance. */
const HARDER = 5;

/** Companions differ by how often they advance: the templates are those of this number. */
const KINDS = [...new Set(Object.values(followers).flatMap((all) => all.map(({ star }) => star)))]
  .filter((star) => star <= MOST_ADVANCES)
  .sort();

/**
 * Dearer goods join as the steps rise. For `star` 5, step 2 costs 4 knots, step 3 costs 6 knots
 * and 3 silk, and step 5 costs 10 knots, 5 silk and 2 seals. Kinds are parted by `|`, goods and
 * count by a comma.
 */
function costOf(star: number, step: number): string {
  const cost = [[MATERIALS.knot, 2 * step]];
  if (step > 2) cost.push([MATERIALS.silk, step]);
  if (step > 4) cost.push([MATERIALS.seal, star - 3]);
  return cost.map((row) => row.join(',')).join('|');
}

const attributes = reserveIds('attrtemp', 'companion advances');
/**
 * An id is made of the type's position, the number of advances and the step: position 2, 4
 * advances and the third step give 200 + 40 + 2 = 242 above the reserved start. This stays unique
 * while `star` is below 10. Number-like keys are listed in ascending order, so the position
 * follows the type's number, not the order in `BLOWS`.
 */
const steps = Object.entries(BLOWS).flatMap(([type, blow], line) =>
  KINDS.flatMap((star) =>
    WAKE_SKILLS.slice(0, star).map(([name], index) => ({
      attrid: attributes + 100 * line + 10 * star + index,
      type: Number(type),
      blow,
      star,
      name,
      step: index + 1,
    })),
  ),
);

/**
 * `p3` is what a single step adds, the same for all of them, whereas the attributes below hold the
 * total.
 */
export const advanceTemplates: Row[] = steps.map(({ type, star, name, step, attrid }) => ({
  tid: upgradeId(LINES[type]?.advance ?? 0, star, step),
  name,
  attrid,
  maxgrade: star,
  p3: HARDER,
  p5: costOf(star, step),
}));
/**
 * The third step has 3 * 5 = 15 here, which already includes the two before it.
 */
export const advanceAttributes: Row[] = steps.map(({ blow, step, attrid }) => ({
  tid: attrid,
  ...wholeWorth(1.2 * step, { [blow]: HARDER * step }),
}));

/**
 * Numbered from 1, as the grades of the skills are.
 */
export const wakePictures: Record<string, string> = Object.fromEntries(
  WAKE_SKILLS.map(([, icon], index) => [`icons/wakeskill/${index + 1}.png`, `icons/skill/${icon}.png`]),
);
export const wakePhrases: Record<string, string> = Object.fromEntries(
  WAKE_SKILLS.map(([name, , inGerman]) => [name, inGerman]),
);
