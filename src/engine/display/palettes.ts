import type { StageMember } from './StageMember.ts';

/** Above all real colours. */
const FIRST = 0x1000000;

const palettes = new Map<string, readonly number[]>();

/** The number that stands for the nth colour of whatever palette an object lies in. */
export function colorRole(index: number): number {
  return FIRST + index;
}

export function isRole(color: number | undefined): boolean {
  return color !== undefined && color >= FIRST;
}

/** The first one holds where no container names any. */
export function addPalette(name: string, colors: readonly number[]): void {
  palettes.set(name, colors);
}

/** The name of the palette that holds where the object is. */
export function paletteAt(object: StageMember): string | undefined {
  for (let up = object.parent; up; up = up.parent)
    if (up.palette && palettes.has(up.palette)) return up.palette;
  return palettes.keys().next().value;
}

/** What a role comes to at the place where the object is; a real colour is itself. */
export function colorAt(object: StageMember, color: number): number {
  if (color < FIRST) return color;
  return palettes.get(paletteAt(object) ?? '')?.[color - FIRST] ?? 0xffffff;
}
