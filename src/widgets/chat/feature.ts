/*
 * Exports a feature definition that contributes nothing of its own.
 */
import { defineFeature } from '#core/contributions';

export default defineFeature({});
