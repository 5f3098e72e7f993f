import { openSdk } from './openSdk.ts';

/** What the Wanba platform knows of its player. */
export interface PlatformUserRecord {
  openid?: string;
  openkey?: string;
  /** Where the player came from. */
  pf?: string;
  qua?: string;
  vipLevel?: number;
  /** Where the player keeps the game: on top of the list, on the desktop. */
  isTop?: boolean;
  isDesktop?: boolean;
}

export function platformUser(): PlatformUserRecord {
  return openSdk().getUserInfo() ?? {};
}
