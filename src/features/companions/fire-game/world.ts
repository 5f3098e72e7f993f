import { seededRandom } from '#core/seededRandom';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import { role } from '#server/core/records';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { lineOf } from '../core/sample/lineBooks.ts';
import { powerOf, welcome } from '../core/world.ts';
import { isComplete } from './flameOf.ts';
import {
  BUY_PRICE,
  buysADay,
  type FlameGame,
  floorPower,
  Guess,
  gameBy,
  isLesson,
  MORE_A_DAY,
} from './games.ts';

const { FIRE } = MasterType;
const { ImmortalMsgProxy: Ask } = Outgoing;
const { FIRE_MORE_MAX } = StaticData;

/** A guess comes back after so many seconds. */
const RECOVERY = 1800;
/** How often a hand wins, in percent. */
const LUCK = 50;
const [LOST, WON] = [0, 1];
const GOLD = 100_201_601;
const JADE = 101_201_601;

const arena = slice('flame games', () => ({
  fireCatch: FIRE_MORE_MAX,
  fireCatchBought: 0,
  /** Since when the next guess is on its way. */
  since: 0,
  /** How fond the flames are of the player, by their games. */
  feels: {} as Record<number, number>,
  seed: 0,
}));

/** Adds the guesses that have come back by now. Answers the seconds until the next one. */
function recover(player: Player): number {
  const own = arena(player);
  const now = player.game.clock.second();
  if (own.fireCatch >= FIRE_MORE_MAX) return 0;
  const back = Math.min(Math.floor((now - own.since) / RECOVERY), FIRE_MORE_MAX - own.fireCatch);
  own.fireCatch += back;
  own.since += back * RECOVERY;
  return own.fireCatch >= FIRE_MORE_MAX ? 0 : own.since + RECOVERY - now;
}

function tell(player: Player, more: { result?: number } = {}): void {
  const time = recover(player);
  const { fireCatch, fireCatchBought, feels } = arena(player);
  const told = Object.entries(feels).map(([game, feel]) => [`feel_${game}`, feel]);
  player.send(Incoming.ImmortalMsgProxy.firemoraInfo, {
    fireCatch,
    fireCatchBought,
    time,
    ...more,
    ...Object.fromEntries(told),
  });
}

/** The lesson is for those who have no flame yet; afterwards the floors open with the power of all flames. */
function mayPlay(player: Player, { temp, floor }: FlameGame): boolean {
  if (role(player).chapter < StaticData.FIRE_OPEN_CH) return false;
  const isNew = !lineOf(player, FIRE).use;
  return isLesson(temp) ? isNew : powerOf(player, FIRE) >= floorPower(floor);
}

/** A guess against the flame. One that has made up its mind waits to be taken along. */
function guess(player: Player, game: FlameGame, mode: number): void {
  const own = arena(player);
  const feel = own.feels[game.subType] ?? 0;
  recover(player);
  const price = mode === Guess.SURE ? { tid: JADE, count: game.jade } : { tid: GOLD, count: game.point };
  const stars = lineOf(player, FIRE).sgradeDict[game.skin] ?? 0;
  const canCome = feel < game.need && !isComplete(game, stars);
  const isReady = mode !== Guess.ASK && own.fireCatch > 0 && canCome;
  if (!isReady || !mayPlay(player, game) || !pay(player, price)) {
    tell(player);
    return;
  }
  const rolls = seededRandom(own.seed || player.id);
  const hasWon = mode === Guess.SURE || isLesson(game.temp) || rolls.chance(LUCK);
  own.seed = rolls.seed;
  if (own.fireCatch === FIRE_MORE_MAX) own.since = player.game.clock.second();
  own.fireCatch--;
  if (hasWon) own.feels[game.subType] = feel + 1;
  tell(player, { result: hasWon ? WON : LOST });
}

export default defineWorld({
  requests: {
    [Ask.sendImmFireMoraY](player, subType, floor, mode) {
      const game = gameBy(whole(subType));
      if (game && game.floor === floor) guess(player, game, whole(mode, Guess.ASK, Guess.SURE));
      else tell(player);
    },
    [Ask.sendImmFireMoraTime]: (player) => tell(player),
    [Ask.sendImmFireMoraBuyCount](player) {
      const own = arena(player);
      recover(player);
      const isSold = own.fireCatchBought < buysADay(vipPrivilege(player, MORE_A_DAY));
      if (isSold && own.fireCatch < FIRE_MORE_MAX && pay(player, { tid: JADE, count: BUY_PRICE })) {
        own.fireCatch++;
        own.fireCatchBought++;
      }
      tell(player);
    },
    [Ask.sendImmFireMoraClaim](player, subType) {
      const game = gameBy(whole(subType));
      const own = arena(player);
      if (game && (own.feels[game.subType] ?? 0) >= game.need) {
        own.feels[game.subType] = 0;
        welcome(player, FIRE, game.skin);
      }
      tell(player);
    },
  },
  login: { counters: (player) => tell(player) },
  newDay(player) {
    arena(player).fireCatchBought = 0;
    tell(player);
  },
});
