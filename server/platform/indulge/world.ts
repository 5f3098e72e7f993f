import { Incoming, Outgoing } from '#core/tables/messages';
import { dateOf } from '#core/time/dayStart';
import { AgeClass, ageClassOf } from '#platform/game/indulge/ageLimits';
import { CheckCard } from '#platform/game/indulge/CheckCard';
import { role } from '../../core/records.ts';
import { defineWorld, slice } from '../../defineWorld.ts';
import type { Player } from '../../Player.ts';

/** An age for each class that an account can start in. */
const YEARS: Record<string, number> = { 1: 30, 2: 7, 3: 12, 4: 17 };
const MINORS_SECONDS = 90 * 60;
/** Age limits, registration and playing time. For everybody else they are off. */
const SWITCHES = { 44: { grade: 0 }, 1131: { grade: 0 }, 6044: { grade: 0 } };

/** Of an identity the world keeps the day of birth and nothing else. */
const identity = slice('identity', () => ({ born: '', isCounted: false, since: 0 }));

export default defineWorld({
  requests: {
    [Outgoing.IndulgeMsgProxy.sendIndulgeRegister]: (player, _1, _2, _3, name, number) => {
      // A wrong number must not get into the log, so nothing that quotes what it refuses reads it.
      const isValid = typeof number === 'string' && CheckCard.checkIdCard(number);
      const hasName = typeof name === 'string' && name.trim() !== '';
      if (isValid && hasName) identity(player).born ||= birthday(number);
      tell(player);
    },
    /** What the client has learned from its platform. This world believes its own register. */
    [Outgoing.PlayerMsgProxy.sendPlayerAgeStatus]: () => {},
  },

  login: {
    switches: (player) => {
      if (identity(player).isCounted) player.send(Incoming.CommonMsgProxy.switch, SWITCHES);
    },
    counters: (player) => {
      const own = identity(player);
      own.since = player.game.clock.second();
      if (own.born || own.isCounted) tell(player);
    },
  },

  /** Each day brings its own playing time. */
  newDay: (player) => {
    const { born, isCounted } = identity(player);
    if (born || isCounted) tell(player);
  },

  starts: {
    /** An account under the law's limits: of a player in age class 1 to 4, or 0 for one who must register first. */
    minor: (player, text) => {
      const year = new Date(player.game.clock.now()).getUTCFullYear();
      Object.assign(identity(player), {
        isCounted: true,
        born: YEARS[text] ? `${year - YEARS[text]}-01-01` : '',
      });
    },
  },
});

/** Who the player is, how long it has played today, and when a minor has to stop. */
function tell(player: Player): void {
  const { born, isCounted, since } = identity(player);
  const now = player.game.clock.second();
  const played = role(player).onlinedaytime + now - Math.max(since, player.game.clock.today());
  const age = born ? ageClassOf(yearsSince(born, now)) : AgeClass.UNKNOWN;
  const left = MINORS_SECONDS - played;
  player.send(Incoming.IndulgeMsgProxy.indulgeUpdate, {
    isInAAS: isCounted && age !== AgeClass.ADULT,
    t: played,
    ...(age > AgeClass.ADULT && { end: left > 0 ? now + left : 0 }),
    ...(born && { age }),
  });
}

/** "1990-01-31" of an identity number, old or new. */
function birthday(number: string): string {
  const digits = number.length === 15 ? `19${number.slice(6, 12)}` : number.slice(6, 14);
  return digits.replace(/(....)(..)(..)/, '$1-$2-$3');
}

function yearsSince(born: string, second: number): number {
  const today = dateOf(second);
  const isBefore = today.slice(4) < born.slice(4);
  return Number.parseInt(today, 10) - Number.parseInt(born, 10) - (isBefore ? 1 : 0);
}
