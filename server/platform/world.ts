import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { CHARGES } from '#platform/game/charges';
import { CheckCard } from '#platform/game/indulge/CheckCard';
import { give } from '../core/bag.ts';
import { role } from '../core/records.ts';
import { defineWorld, slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { record, whole } from '../values.ts';
import { makeOrder } from './orders.ts';

const { PlayerMsgProxy: Own, IndulgeMsgProxy: Indulge } = Outgoing;
const CHARGE_REPLY = 31201;
const VIDEO_REWARD = 808;
const PUSH = 140;

const RECHARGE = 1;
const JADE_OF_A_VIDEO = 10;

/** Age classes, by the years that they begin with. */
const CLASSES = [
  { from: 18, age: 1 },
  { from: 16, age: 4 },
  { from: 8, age: 3 },
  { from: 0, age: 2 },
];
const ADULT = 1;
const YEARS = { 1: 30, 2: 7, 3: 12, 4: 17 } as const;

const MINORS_SECONDS = 90 * 60;
/** Age limits, registration and playing time: on for the accounts that play a minor. */
const MINORS_SWITCHES = { 44: { grade: 0 }, 1131: { grade: 0 }, 6044: { grade: 0 } };

/** Of an identity the world keeps the day of birth and nothing else. */
const identity = slice('identity', () => ({ born: '', isCounted: false }));
const videos = slice('videos', () => ({ today: 0 }));

export default defineWorld({
  sales: {
    [RECHARGE]: {
      name: 'Jade',
      price: (_player, id) => (CHARGES[id] ? Number(id) : undefined),
      deliver: (player, id) => give(player, [{ tid: StaticData.TID_JADE_ID, count: CHARGES[id].jade }]),
    },
  },

  requests: {
    [Own.sendCreatCharge]: (player, order) => {
      const { total_fee, subject, levelId = 0 } = record(order);
      const id = typeof levelId === 'string' ? levelId.slice(0, 100) : whole(levelId);
      const payment = makeOrder(player, whole(subject), id, whole(total_fee, 1));
      player.send(CHARGE_REPLY, payment ? { c: 1, p: payment } : { c: 0 });
    },
    [Indulge.sendIndulgeRegister]: (player, _1, _2, _3, name, number) => {
      // A wrong number must not get into the log, so no helper that quotes it reads it.
      const isValid = typeof number === 'string' && CheckCard.checkIdCard(number);
      if (isValid && typeof name === 'string' && name.trim()) identity(player).born = birthday(number);
      tellTime(player);
    },
    // What the client has learned from its platform.
    [Own.sendPlayerAgeStatus]: () => {},
    [PUSH]: () => {},
    [VIDEO_REWARD]: (player) => {
      const watched = videos(player);
      watched.today++;
      give(player, [{ tid: StaticData.TID_JADE_ID, count: JADE_OF_A_VIDEO }], { show: true });
      tellVideos(player);
    },
  },

  login: {
    switches: (player) => {
      if (identity(player).isCounted) player.send(Incoming.CommonMsgProxy.switch, MINORS_SWITCHES);
    },
    counters: (player) => {
      const { born, isCounted } = identity(player);
      if (born || isCounted) tellTime(player);
      if (videos(player).today) tellVideos(player);
    },
  },

  newDay: (player) => {
    videos(player).today = 0;
  },

  starts: {
    /** An account with the law's limits: of a minor in class 2, 3 or 4, or 0 for somebody who must register. */
    minor: (player, text) => {
      const years = YEARS[Number(text) as keyof typeof YEARS];
      const year = new Date(player.game.clock.now()).getUTCFullYear() - (years ?? 0);
      Object.assign(identity(player), { isCounted: true, born: years ? `${year}-01-01` : '' });
    },
  },
});

/** How long the player has played today, and when a minor has to stop. */
function tellTime(player: Player): void {
  const { born, isCounted } = identity(player);
  const now = player.game.clock.second();
  const age = born ? ageClass(born, now) : undefined;
  const played = role(player).onlinedaytime;
  const isMinor = age !== undefined && age !== ADULT;
  const left = MINORS_SECONDS - played;
  player.send(Incoming.IndulgeMsgProxy.indulgeUpdate, {
    isInAAS: isCounted && age !== ADULT,
    t: played,
    ...(isMinor && { end: left > 0 ? now + left : 0 }),
    ...(age !== undefined && { age }),
  });
}

function tellVideos(player: Player): void {
  player.send(Incoming.PlayerMsgProxy.exorcismUpdate, { todayPlayNum: videos(player).today });
}

/** "1990-01-31" of an identity number, old or new. */
function birthday(number: string): string {
  const digits = number.length === 15 ? `19${number.slice(6, 12)}` : number.slice(6, 14);
  return digits.replace(/(....)(..)(..)/, '$1-$2-$3');
}

function ageClass(born: string, second: number): number {
  const [now, then] = [new Date(second * 1000), new Date(born)];
  const hadBirthday = [now, then].map((date) => date.getUTCMonth() * 100 + date.getUTCDate());
  const years = now.getUTCFullYear() - then.getUTCFullYear() - (hadBirthday[0] < hadBirthday[1] ? 1 : 0);
  return CLASSES.find(({ from }) => years >= from)?.age ?? ADULT;
}
