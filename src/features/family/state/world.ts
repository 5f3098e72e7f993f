import { Incoming } from '#core/tables/messages';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';

const family = mirror('family', Incoming.FamilyMsgProxy.familyInfoUpdate, () => ({
  isJoin: false,
  familyId: '',
  name: '',
  grade: 0,
}));

export const isMember = (player: Player): boolean => family(player).isJoin;

export default defineWorld({
  login: { player: family.tell },
  starts: {
    /** `family:1` makes the player a member. */
    family: (player) =>
      family.change(player, { isJoin: true, familyId: 'first', name: 'First Lantern', grade: 1 }),
  },
});
