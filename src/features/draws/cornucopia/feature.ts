/*
 * Registers the two activities and their proxy; importing the parts registers those too.
 */
import { defineFeature } from '#core/contributions';
import { cornucopia, lottery } from './activities.ts';
import { CornucopiaMsgProxy } from './CornucopiaMsgProxy.ts';
import './parts.ts';

export default defineFeature({ activities: [cornucopia, lottery], proxies: [CornucopiaMsgProxy] });
