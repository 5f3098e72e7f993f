import { GApp } from '#core/GApp';

/** What the game server says of a player's time. */
export class IndulgeVo {
  /** The server counts this player. */
  isInAAS = false;
  /** The server has checked who the player is. */
  isRegistered = false;
  /** Seconds online at the server's last word, and the game time of that word. */
  initTime = 0;
  time = 0;
  /** Seconds online when last looked at by the badge in the bar. */
  totalTime = 0;

  /** Seconds online now. */
  get onlineSeconds(): number {
    return this.initTime + Math.floor((GApp.timer - this.time) / 1000);
  }
}
