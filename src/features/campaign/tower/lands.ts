/** Where the floors of a page lie in the painted land: four turns of a road, from below to above. */
const TURNS = [500, 406, 311, 216];
const PLACES = [408, 323, 238, 153, 68];
const WAVE = [0, 8, -4, 8, 0];

export const STOPS: readonly number[] = TURNS.flatMap((y, turn) => {
  const xs = turn % 2 ? [...PLACES].reverse() : PLACES;
  return xs.flatMap((x, index) => [x, y + WAVE[index]]);
});

/** What stands around each tower. */
export const LANDS = [
  'pagoda-pine-beasts',
  'pavilion-willow-spirits',
  'rock-pine-golems',
  'pagoda-willow-partners',
  'gate-rock-flames',
  'pagoda-rock-night',
];
