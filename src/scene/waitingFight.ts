import { ownNumber } from '#core/reserve';

/** At the log-in the server tells of a fight that the player has left by losing his page or his connection. */
export const WAITING_FIGHT = ownNumber('message', 'waiting fight');

/**
 * The server has nothing for the player to do on the map that he has come to: he goes home again, without a word. It
 * names the map where he may have left it meanwhile.
 */
export const NOT_ADMITTED = ownNumber('message', 'not admitted');

export interface WaitingFight {
  map: number;
  /** Its foe comes to the player on the road, which has a map of its own. */
  onRoad: boolean;
  /** It is over, and has brought nothing. */
  isLost: boolean;
}
