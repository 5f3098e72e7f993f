/** The wheel that gives a draw for every so much recharged. */
export class OneTwelfthData {
  /** Draws that the player may make. */
  canGetAward = 0;
  totalMoney = 0;
  count = 0;
  /** The goods of the last prize; −1 for none. */
  award = -1;
  /** What has to be recharged for a draw. */
  eachMoney = 100;
  /** Prizes already won, by their goods. */
  packageIDList: Record<number, number> = {};
}
