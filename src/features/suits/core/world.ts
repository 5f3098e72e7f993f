/*
 * At login, passes on the player's suits without the outcome of the last enchanting.
 */
import { defineWorld } from '#server/defineWorld';
import { suits } from './sample/suits.ts';

export default defineWorld({
  login: {
    counters: (player) => {
      // Nobody has just enchanted anything.
      const { enchantList, enchantSussce, ...record } = suits(player);
      suits.change(player, record);
    },
  },
});
