import { defineFeature } from '#core/contributions';
import { battleSkills } from './families.ts';
import { PlayerSKillAI } from './PlayerSKillAI.ts';

export default defineFeature({
  battleSkills,
  setup() {
    // It has to hear the first skills that come with the log-in.
    void PlayerSKillAI.instance;
  },
});
