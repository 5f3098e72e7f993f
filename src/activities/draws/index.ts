/** The looks of pages that draw, for skins. */
export * from './look.tsx';
