/** The looks that all screens share, from the first one on. Plain data, like the parts they are made of. */
export { controls } from './controls.tsx';
export * from './frames.tsx';
export * from './inputs.tsx';
export { color, mix, plates, quality } from './tokens.ts';
