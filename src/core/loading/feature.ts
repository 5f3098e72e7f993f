/*
 * Offers the loader as a service and, at setup, has the engine complete addresses through
 * `ResourceUrls`.
 */
import { defineFeature } from '../contributions.ts';
import { LoaderManager } from './LoaderManager.ts';
import { ResourceUrls } from './ResourceUrls.ts';

declare module '#core/App' {
  interface Services {
    loader: LoaderManager;
  }
}

export default defineFeature({ services: { loader: LoaderManager }, setup: ResourceUrls.use });
