/** Who the player is to the platform that the game runs on. */
export class PlatformInfo {
  channel_id = '';
  openid = '';
  session_key = '';
  offerId = '';
  trovPlayerId = '';
  materialID = '';
  /** A present waits at the end of the first lesson. */
  enterGameGift = '';
}
