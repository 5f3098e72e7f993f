/*
 * Registers the relic shop's activity as a feature.
 */
import { defineFeature } from '#core/contributions';
import { relicShop } from './activity.ts';

export default defineFeature({ activities: [relicShop] });
