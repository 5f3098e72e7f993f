/*
 * Contributes the draw alone, since the pool's tasks and shop are activities of the hall.
 */
import { defineFeature } from '#core/contributions';
import { godPool } from './activities.ts';

export default defineFeature({ activities: [godPool] });
