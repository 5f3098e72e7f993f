/*
 * Gives TypeScript code the type of the plugin written in JavaScript.
 */
import type { Plugin } from 'vite';

export const ownPlaces: Plugin;
