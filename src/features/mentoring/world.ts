import { Channel } from '#core/chat/channels';
import { company } from '#core/chat/sample/people';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';

interface Pupil {
  uid: number;
  /** The second at which he came. */
  since: number;
  /** How far he has grown, and the mentor's rewards taken for it, by bits. */
  growth: number;
  taken: number;
}

export const mentorship = slice('mentorship', () => ({
  /** The mentor's id: the player's own for a mentor, 0 for whoever has none. */
  mentor: 0,
  /** Of a mentor alone. */
  pupils: [] as Pupil[],
}));

/** Roles of the player's mentorship who are there, he among them. */
function circleOf(player: Player): Player[] {
  const { players } = player.game;
  const { mentor } = mentorship(player);
  const head = mentor === player.id ? player : players.get(mentor);
  const pupils = head ? mentorship(head).pupils : [];
  const ids = [mentor, ...pupils.map(({ uid }) => uid), player.id];
  return players.online().filter(({ id }) => ids.includes(id));
}

export default defineWorld({
  hearers: { [Channel.APPRENTICE]: circleOf },

  starts: {
    /** `mentor:3`: with so many pupils. */
    mentor: (player, count) => {
      const since = player.game.clock.second();
      const pupils = company(player.realm)
        .slice(-whole(Number(count) || 1, 1, 6))
        .map(({ id: uid }) => ({ uid, since, growth: 0, taken: 0 }));
      Object.assign(mentorship(player), { mentor: player.id, pupils });
    },
  },
});
