/** How an element looks, and where it stands on the wheel: each one feeds the next, clockwise. */
interface ElementLook {
  /** A thing by its name in `relic/`. */
  relic: string;
  hue: number;
  place: readonly [x: number, y: number];
}

/** By the numbers of the elements, from 1 on: metal, wood, water, fire and earth. */
export const LOOKS: readonly ElementLook[] = [
  { relic: 'gold-nuggets', hue: 0xe8c27a, place: [306, 308] },
  { relic: 'bonsai-tree', hue: 0x7fc46a, place: [84, 156] },
  { relic: 'drop', hue: 0x5aa8e8, place: [138, 308] },
  { relic: 'flame', hue: 0xf0764a, place: [222, 62] },
  { relic: 'stone-pile', hue: 0xb9a38c, place: [360, 156] },
];

export const lookOf = (element: number): ElementLook => LOOKS[element - 1] ?? LOOKS[0];
