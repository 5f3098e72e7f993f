/** The looks that all screens share, from the first one on. Plain data, like the parts they are made of. */
export { controls } from './controls.tsx';
export { type FamilyName, families, familyColor } from './families.ts';
export * from './frames.tsx';
export * from './inputs.tsx';
export { FamilyPlate } from './plates.tsx';
export { color, mix, plates, quality } from './tokens.ts';
