/** The days on which the player has recharged, and what that brings. */
export class EvDayReChgVO {
  /** How many such days there were. */
  cd = 0;
  /** Boxes taken for so many days, the first day in bit 0. */
  hr = 0;
  /** 1 while the reward of today waits. */
  r = 0;
  /** The day of the server on which the player recharged last. */
  day = 0;
}
