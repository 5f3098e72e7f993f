/*
 * Registers `ConfigManager` as the `config` service and adds its type to `Services`.
 */
import { defineFeature } from '../contributions.ts';
import { ConfigManager } from './ConfigManager.ts';

declare module '#core/App' {
  interface Services {
    config: ConfigManager;
  }
}

export default defineFeature({ services: { config: ConfigManager } });
