/*
 * Registers `IconCache` as the `iconCache` service and adds its type to `Services`.
 */
import { defineFeature } from '../contributions.ts';
import { IconCache } from './IconCache.ts';

declare module '#core/App' {
  interface Services {
    iconCache: IconCache;
  }
}

export default defineFeature({ services: { iconCache: IconCache } });
