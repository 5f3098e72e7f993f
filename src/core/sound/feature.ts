/*
 * Registers `SoundManager` as the service `sound` and declares its type for `App`.
 */
import { defineFeature } from '../contributions.ts';
import { SoundManager } from './SoundManager.ts';

declare module '#core/App' {
  interface Services {
    sound: SoundManager;
  }
}

export default defineFeature({ services: { sound: SoundManager } });
