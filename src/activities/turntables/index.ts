/** The looks of wheels whose spins are given, for skins. */
export * from './look.tsx';
