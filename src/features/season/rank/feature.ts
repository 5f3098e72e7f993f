/*
 * Declares a feature without options; importing it also registers the rank's part.
 */
import { defineFeature } from '#core/contributions';
import './parts.ts';

export default defineFeature({});
