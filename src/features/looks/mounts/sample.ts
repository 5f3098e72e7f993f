/*
 * Builds the harness pieces as sample content: one item and one attribute row for each pairing of
 * part and make, with pictures and German names. The order of the lists carries meaning, since a
 * position in them goes into ids, worth and translations.
 */
import { type Row, reserveIds } from '#content/define';
import { wholeWorth } from '#content/worth';
import { PIECES } from './harness.ts';

const PARTS = [
  ['Saddle', 'saddle'],
  ['Bit', 'horseshoe'],
  ['Blanket', 'rolled-cloth'],
  ['Hoof Irons', 'anvil-impact'],
  ['Girth', 'belt-buckles'],
  ['Bell', 'ringing-bell'],
] as const;

/** By quality, what the pieces are made of. */
const MAKES = ['Hide', 'Bronze', 'Silver', 'Gold', 'Cloud'] as const;
const QUALITIES = [3, 4, 5, 6, 7];

const attributes = reserveIds('attrtemp', 'harness');

/** A piece by its place and make, both from 0 on. */
export const pieceAt = (place: number, make: number): number => PIECES[place] * 100_000 + make + 1;

const pieces = PARTS.flatMap(([noun, icon], place) =>
  MAKES.map((material, make) => {
    // Ten ids are set aside for each place: place 2 with make 3 gets the base plus 23. An eleventh
    // make would run into the next place.
    const attribute = attributes + 10 * place + make;
    // The worth grows evenly with the make: 14, 27, 40, 53 and 66.
    const given = wholeWorth(14 + 13 * make);
    return {
      attribute: { tid: attribute, ...given },
      item: {
        tid: pieceAt(place, make),
        name: `${material} ${noun}`,
        icon,
        qua: QUALITIES[make],
        p1: attribute,
        p2: Number(given.p1),
        desc: 'Made for a mount that no stable holds.',
      },
    };
  }),
);

export const harnessGoods: Row[] = pieces.map(({ item }) => item);
export const harnessAttributes: Row[] = pieces.map(({ attribute }) => attribute);
export const harnessPictures = Object.fromEntries(
  PARTS.map(([, icon], place) => [`icons/looks/harness_${place + 1}.png`, `icons/sign/${icon}.png`]),
);
/** The chapters from which on bosses leave pieces of a make. */
export const MADE_FROM = [30, 60, 100, 160, 230] as const;

/**
 * Both lists must keep the order of PARTS and MAKES, as they are joined by index: "Hide Saddle"
 * becomes "Ledersattel".
 */
const NOUNS_DE = ['Sattel', 'Gebiss', 'Decke', 'Hufeisen', 'Gurt', 'Glocke'];
const MAKES_DE = ['Leder', 'Bronze', 'Silber', 'Gold', 'Wolken'];
export const harnessPhrases: Record<string, string> = {
  ...Object.fromEntries(
    PARTS.flatMap(([noun], place) =>
      MAKES.map((make, index) => [`${make} ${noun}`, MAKES_DE[index] + NOUNS_DE[place].toLowerCase()]),
    ),
  ),
  'Made for a mount that no stable holds.': 'Gemacht für ein Reittier, das kein Stall hält.',
};
