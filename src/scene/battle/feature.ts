/*
 * Registers the rows that damageCreate reads as the `damage` contributions.
 */
import { defineFeature } from '#core/contributions';
import { sources } from './damage/sources.ts';

export default defineFeature({ damage: sources });
