import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { Callouts } from './Callouts.ts';

declare module '#core/App' {
  interface Services {
    callouts: Callouts;
  }
}

export default defineFeature({
  services: { callouts: Callouts },
  setup() {
    // Nobody asks for it: it looks after the dots by itself.
    App.callouts;
  },
});
