import { defineFeature } from '#core/contributions';
import { ApprenticeshipManager } from './ApprenticeshipManager.ts';

declare module '#core/App' {
  interface Services {
    apprentice: ApprenticeshipManager;
  }
}

export default defineFeature({ services: { apprentice: ApprenticeshipManager } });
