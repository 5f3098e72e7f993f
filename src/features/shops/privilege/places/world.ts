/*
 * Plays the server's side of the training places: it checks a request, starts the training and
 * hands out the goods at its end. Each player has a slice with one record per place, and what
 * changes there is told to the client as a whole. A timer ends a training while the game runs, and
 * the login catches up on those that ended before.
 */
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { raiserOf } from '#server/core/growthBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { tenPrivileges } from '../ten/world.ts';
import { PLACES, TRAINING_GOODS, TRAINING_HOURS } from './rules.ts';

const A_DAY = 2;
const fresh = () => ({ startTime: 0, endTime: 0, sonTypes: [] as number[], count1: A_DAY });
type Place = ReturnType<typeof fresh>;

const state = slice('childPlaces', () => ({
  places: Object.fromEntries(Object.keys(PLACES).map((type) => [type, fresh()])) as Record<number, Place>,
}));

const tell = (player: Player) => player.send(Incoming.SupremeMsgProxy.childAlone, state(player));

/** Who has trained long enough comes back with goods. */
function comeBack(player: Player): void {
  const now = player.game.clock.second();
  for (const place of Object.values(state(player).places)) {
    // An empty `sonTypes` marks a place as settled, so goods are given once though `endTime` stays
    // in the past.
    if (!place.sonTypes.length || place.endTime > now) continue;
    place.sonTypes = [];
    give(player, templates.previewtemp?.[TRAINING_GOODS], { show: true });
  }
  tell(player);
}

function awaitChild(player: Player, { endTime }: Place): void {
  // A place never used has `endTime` 0, so nothing is left and no timer starts.
  const left = endTime - player.game.clock.second();
  if (left > 0) player.game.clock.after(1000 * left, () => comeBack(player));
}

export default defineWorld({
  requests: {
    [Outgoing.SupremeMsgProxy.sendChildAlone]: (player, type, kind) => {
      const { places } = state(player);
      const place = places[whole(type)];
      const now = player.game.clock.second();
      const { endTime, grade } = tenPrivileges(player);
      const isOpen = place && endTime >= now && grade >= PLACES[whole(type)];
      const isFree = !Object.values(places).some(({ sonTypes }) => sonTypes[0] === kind);
      if (!isOpen || !raiserOf(player).raised(MasterType.CHILD, whole(kind))) player.notice('406');
      else if (!isFree) player.notice('places_training');
      else if (!place.count1) player.notice('places_tired');
      else {
        place.count1--;
        // A place in use is taken over, and the child before gets no goods. Its older timer finds
        // the later `endTime` and passes over the place.
        Object.assign(place, { startTime: now, endTime: now + 3600 * TRAINING_HOURS, sonTypes: [kind] });
        awaitChild(player, place);
        tell(player);
      }
    },
  },
  login: {
    counters: (player) => {
      // Settles what is due first; the loop then sets timers for the rest.
      comeBack(player);
      for (const place of Object.values(state(player).places)) awaitChild(player, place);
    },
  },
  newDay: (player) => {
    for (const place of Object.values(state(player).places)) place.count1 = A_DAY;
    tell(player);
  },
});
