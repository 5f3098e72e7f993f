/** The shared looks, for skins: plain data like the parts they are made of. */
export * from './frames.tsx';
export * from './goods.tsx';
export * from './inputs.tsx';
export { color, mix, plates, quality } from './tokens.ts';
