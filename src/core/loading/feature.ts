import { defineFeature } from '../contributions.ts';
import { LoaderManager } from './LoaderManager.ts';

declare module '#core/App' {
  interface Services {
    loader: LoaderManager;
  }
}

export default defineFeature({ services: { loader: LoaderManager } });
