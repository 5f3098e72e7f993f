/*
 * Registers the panel under its name, with its code loaded by a dynamic import.
 */
import { defineFeature } from '#core/contributions';

export default defineFeature({
  popups: { GMOrderFrame: () => import('./GMOrderFrame.ts') },
});
