import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { Claims } from './Claims.ts';

declare module '#core/App' {
  interface Services {
    claims: Claims;
  }
}

export default defineFeature({
  services: { claims: Claims },
  setup() {
    // It hears presses from the first one on.
    App.claims;
  },
});
