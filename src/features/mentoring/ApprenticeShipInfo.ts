import type { WallEntry } from './protocol.ts';

/** The wall of those who look for a mentor or for pupils, as far as it was shown. */
export class ApprenticeShipInfo {
  page = 0;
  totlePage = 0;
  /** 1 for a page, 2 for somebody who was searched for. */
  state = 0;
  infoList: WallEntry[] = [];
  /** The second at which the player's own notice was hung; 0 without one. */
  sendtime = 0;
}
