/** The looks of pages with called bosses, for skins. */
export * from './look.tsx';
