import type { Feature } from '#core/contributions';

/** Every feature of the game: whoever adds a `feature.ts` has joined. */
export const gameFeatures = import.meta.glob<Feature>('./**/feature.ts', { eager: true, import: 'default' });
