/*
 * Contributes the lucky draw to the game as a feature.
 */
import { defineFeature } from '#core/contributions';
import { luckyDraw } from './activities.ts';

export default defineFeature({ activities: [luckyDraw] });
