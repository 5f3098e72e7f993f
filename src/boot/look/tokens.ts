/** The colours and measures of the game. */
export const color = {
  panel: [0x22303c, 0x161f28],
  panelLine: 0x8d7142,
  /** The gold around frames. */
  edge: 0xb08c4e,
  panelGroove: 0x10171e,
  panelInner: 0x3a4652,
  card: 0x0f171e,
  cardLine: 0x35424e,
  chosen: 0x2b3a47,
  text: 0xebe6d5,
  quiet: 0x9fb0bd,
  title: 0xe8c27a,
  good: 0x63d2b4,
  red: 0xe0432f,
  short: 0xff7a5c,
} as const;

/** The colours of what can be pressed: from, to, line, text. */
export const plates = {
  /** What the player should do next. */
  jade: { from: 0x35a58a, to: 0x1d6b5b, line: 0x9fdcc9, text: 0xebe6d5 },
  /** Whatever costs money. */
  gold: { from: 0xd9a441, to: 0x9a6a22, line: 0xf4dba4, text: 0xfff6e2 },
  slate: { from: 0x3d4d5b, to: 0x2a3743, line: 0x73818d, text: 0xebe6d5 },
} as const;

/** Border and inner glow of goods, by quality; the first stands for none. */
export const quality = [
  0x5a6671, 0x9aa7b0, 0x5fb56a, 0x4c93d9, 0xa66be0, 0xe39a3b, 0xd9503f, 0xe8c27a,
] as const;

/** Mixes two colours; a share of 0 gives the first, 1 the second. */
export function mix(first: number, second: number, share: number): number {
  const channel = (shift: number) => {
    const from = (first >> shift) & 255;
    return Math.round(from + (((second >> shift) & 255) - from) * share) << shift;
  };
  return channel(16) | channel(8) | channel(0);
}
